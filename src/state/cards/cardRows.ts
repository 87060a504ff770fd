import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { Sql } from '@/carddb/sql';
import type { Card, PartialCard } from '@/model/card';
import type { SortType } from '@/model/sort';
import { cardDatabase } from './database';
import { readAgain } from './readAgain';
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt reads again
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
  }, [request, attempt]);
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

/** Whole cards for the rows of a list: the first at once, more when asked. Cards that were read once are kept. */
export function useCardFetcher(rows: readonly PartialCard[], loading: boolean): CardFetcher {
  const [cards, setCards] = useState<CardFetcher['cards']>(new Map());
  const [failed, setFailed] = useState(false);
  const asked = useRef(new Set<string>());
  const open = useMounted();

  const fetch = useCallback(
    (size: number) => {
      const ids: string[] = [];
      for (const { id } of rows) {
        if (!asked.current.has(id)) ids.push(id);
        if (ids.length === size) break;
      }
      if (!ids.length) return;
      for (const id of ids) asked.current.add(id);
      setFailed(false);
      readAgain(
        () => cardDatabase().getCardsByIds(ids),
        () => open.current,
      ).then(
        (found) => {
          if (!found) return;
          const byId = new Map(found.map((card) => [card.id, card]));
          setCards((old) => new Map([...old, ...ids.map((id) => [id, byId.get(id) ?? null] as const)]));
        },
        (error: unknown) => {
          console.error('Cards of the list could not be read', error);
          for (const id of ids) asked.current.delete(id);
          setFailed(true);
        },
      );
    },
    [rows],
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
