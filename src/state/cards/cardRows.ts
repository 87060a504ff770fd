import { useCallback, useLayoutEffect, useMemo, useState } from 'react';
import type { Sql } from '@/carddb/sql';
import type { Card, PartialCard } from '@/model/card';
import type { SortType } from '@/model/sort';
import { cardDatabase } from './database';
import { readAgain } from './readAgain';
import { useCardData } from './useCardData';
import { useMounted } from './useMounted';

/** What long card lists read: light rows of all cards that match, and whole cards in batches as the user scrolls. */

export interface RowsRequest {
  query: Sql;
  sorts: readonly SortType[];
  tabooSetId: number;
  /** Names are sorted without their quotes. */
  ignoreQuotes: boolean;
}

interface Rows {
  cards: readonly PartialCard[];
  /** Until then the cards are those of an older request. */
  loading: boolean;
  /** It was tried several times in vain. */
  failed: boolean;
  retry: () => void;
}

const NO_ROWS: readonly PartialCard[] = [];

interface Answer {
  request?: RowsRequest;
  cards: readonly PartialCard[];
  failed?: RowsRequest;
}

/** Reads whenever the request is another object, without waiting for the screen to be drawn. Rows in another order than asked for aren't shown. */
export function useRows(request: RowsRequest | undefined): Rows {
  const [answer, setAnswer] = useState<Answer>({ cards: NO_ROWS });
  const [attempt, setAttempt] = useState(0);
  const cardData = useCardData();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt reads again, and so does new card data
  useLayoutEffect(() => {
    if (!request) {
      // the rows of an earlier search aren't those of the next
      setAnswer((old) => (old.request ? { cards: NO_ROWS } : old));
      return;
    }
    let wanted = true;
    const { ignoreQuotes, query, tabooSetId, sorts } = request;
    readAgain(
      () => cardDatabase().getPartialCards(ignoreQuotes, query, tabooSetId, sorts),
      () => wanted,
    ).then(
      (cards) => cards && setAnswer({ request, cards }),
      (error: unknown) => {
        console.error('The card list could not be read', error);
        setAnswer((old) => ({ ...old, failed: request }));
      },
    );
    return () => {
      wanted = false;
    };
  }, [request, attempt, cardData]);
  const failed = !!request && answer.failed === request;
  const usable = request && answer.request?.sorts.join() === request.sorts.join();
  return {
    cards: usable ? answer.cards : NO_ROWS,
    loading: !!request && answer.request !== request && !failed,
    failed,
    retry: useCallback(() => {
      setAnswer((old) => ({ ...old, failed: undefined }));
      setAttempt((count) => count + 1);
    }, []),
  };
}

/** A new list asks for what fills the screen first, and at once for some more. */
const FIRST_BATCH = 30;
const BATCH = 100;

interface CardFetcher {
  /** By row id; `null` when the database has no such card. */
  cards: ReadonlyMap<string, Card | null>;
  failed: boolean;
  /** Reads the next cards of the list; absent when all are there. */
  fetchMore?: () => void;
}

const nothingRead = (cardData: object) => ({
  cardData,
  cards: new Map() as CardFetcher['cards'],
  asked: new Set<string>(),
});

/** Whole cards for the rows of a list: the first at once, more when asked. Cards that were read once are kept. */
export function useCardFetcher(rows: readonly PartialCard[], loading: boolean): CardFetcher {
  const cardData = useCardData();
  const [read, setRead] = useState(() => nothingRead(cardData));
  if (read.cardData !== cardData) setRead(nothingRead(cardData));
  const { cards, asked } = read;
  const [failed, setFailed] = useState(false);
  const open = useMounted();

  const fetch = useCallback(
    (size: number) => {
      const ids: string[] = [];
      for (const { id } of rows) {
        if (!asked.has(id)) ids.push(id);
        if (ids.length === size) break;
      }
      if (!ids.length) return;
      for (const id of ids) asked.add(id);
      setFailed(false);
      readAgain(
        () => cardDatabase().getCardsByIds(ids),
        () => open.current,
      ).then(
        (found) => {
          if (!found) return;
          const byId = new Map(found.map((card) => [card.id, card]));
          const answers = ids.map((id) => [id, byId.get(id) ?? null] as const);
          setRead((now) => (now.asked === asked ? { ...now, cards: new Map([...now.cards, ...answers]) } : now));
        },
        (error: unknown) => {
          console.error('Cards of the list could not be read', error);
          for (const id of ids) asked.delete(id);
          setFailed(true);
        },
      );
    },
    [rows, asked],
  );
  useLayoutEffect(() => {
    if (loading) return;
    fetch(FIRST_BATCH);
    fetch(BATCH);
  }, [fetch, loading]);
  const complete = useMemo(() => rows.every(({ id }) => cards.has(id)), [rows, cards]);
  const fetchMore = useCallback(() => fetch(BATCH), [fetch]);
  return { cards, failed, fetchMore: complete ? undefined : fetchMore };
}
