import { useEffect, useMemo, useState } from 'react';
import { equalsFilter } from '@/carddb/filterQuery';
import { c, INVESTIGATOR_CARDS_QUERY, NO_CUSTOM_CARDS_QUERY, parallelsQuery } from '@/carddb/queries';
import { and, type Sql, sql } from '@/carddb/sql';
import type { Card, CardsMap } from '@/model/card';
import { INVESTIGATOR_SIDE_CARDS } from '@/model/cardCodes';
import type { SortType } from '@/model/sort';
import { useSettingValue } from '../settings/settings';
import { useSame } from '../useSame';
import { cardDatabase } from './database';
import { usePlayerCards } from './playerCards';
import { readAgain } from './readAgain';
import { useTabooSetId } from './tabooSets';
import { useCardData } from './useCardData';

/** Whole cards that match a condition, for screens that show a few of them. Long lists read light rows instead. */

const NO_CODES: readonly string[] = [];
const NO_CARDS: Card[] = [];

export type CardsResult = [cards: Card[], loading: boolean];

interface CardsQuery {
  /** Without one nothing is read, and what was read before stays. */
  query: Sql | undefined;
  sort?: readonly SortType[];
  tabooSetOverride?: number;
  /** Also loading while the cards are still those of the query before. */
  guaranteeResults?: boolean;
}

export function useCardsFromQuery({ query, sort, tabooSetOverride, guaranteeResults }: CardsQuery): CardsResult {
  const tabooSetId = useTabooSetId(tabooSetOverride);
  const asked = useSame(query);
  const sortKeys = sort?.join();
  const cardData = useCardData();
  const [answer, setAnswer] = useState<{ query?: Sql; cards: Card[]; loading: boolean }>({
    cards: NO_CARDS,
    loading: true,
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: new card data is read anew
  useEffect(() => {
    if (!asked) return;
    let wanted = true;
    readAgain(
      () => cardDatabase().getCards(asked, tabooSetId, sortKeys ? (sortKeys.split(',') as SortType[]) : undefined),
      () => wanted,
    ).then(
      (cards) => cards && setAnswer({ query: asked, cards, loading: false }),
      (error: unknown) => console.error('Cards could not be read', error),
    );
    return () => {
      wanted = false;
    };
  }, [asked, tabooSetId, sortKeys, cardData]);
  return [answer.cards, answer.loading || (!!guaranteeResults && answer.query !== asked)];
}

/** "player" cards come in the order of the codes; others may be named by their other side too. */
export function useCardList(
  codes: readonly string[],
  kind: 'player' | 'encounter',
  tabooSetOverride?: number,
): CardsResult {
  const isPlayer = kind === 'player';
  const [byCode, reading] = usePlayerCards(isPlayer ? codes : NO_CODES, tabooSetOverride);
  const [found, searching] = useCardsFromQuery({
    query: isPlayer ? undefined : equalsFilter(codes, 'code'),
    tabooSetOverride,
  });
  return useMemo(() => {
    if (!codes.length) return [NO_CARDS, false];
    if (!isPlayer) return [found, searching];
    // those that were read for other codes may be there already
    return [byCode ? codes.flatMap((code) => byCode[code] ?? []) : NO_CARDS, reading];
  }, [codes, isPlayer, byCode, reading, found, searching]);
}

export function useCardMap(
  codes: readonly string[],
  kind: 'player' | 'encounter',
  tabooSetOverride?: number,
): [cards: CardsMap, loading: boolean] {
  const [cards, loading] = useCardList(codes, kind, tabooSetOverride);
  return [useMemo(() => Object.fromEntries(cards.map((card) => [card.code, card])), [cards]), loading];
}

export const useInvestigators = (codes: readonly string[], tabooSetOverride?: number): CardsMap =>
  useCardMap(codes, 'player', tabooSetOverride)[0];

/** Loading until the database has answered: a card that is missing then doesn't exist. */
export function useSingleCard(
  code: string | undefined,
  kind: 'player' | 'encounter',
  tabooSetOverride?: number,
): [card: Card | undefined, loading: boolean] {
  const isPlayer = kind === 'player';
  const codes = useMemo(() => (code ? [code] : NO_CODES), [code]);
  const [byCode, reading] = usePlayerCards(isPlayer ? codes : NO_CODES, tabooSetOverride);
  const [found, searching] = useCardsFromQuery({
    query: isPlayer ? undefined : equalsFilter(codes, 'code'),
    tabooSetOverride,
    guaranteeResults: true,
  });
  if (!code) return [undefined, false];
  // Asked for the back of a card, the database also finds the card that it is the back of.
  const card = isPlayer
    ? byCode?.[code]
    : (found.find((one) => one.code === code) ?? found.find(({ linked_card }) => linked_card?.code === code));
  return [card, !card && (isPlayer ? reading : searching)];
}

/** Fan-made investigators only when the user shows them. */
export function useAllInvestigators(tabooSetOverride?: number, sort?: readonly SortType[]): CardsResult {
  const showCustom = useSettingValue('custom_content');
  const query = showCustom ? INVESTIGATOR_CARDS_QUERY : and(INVESTIGATOR_CARDS_QUERY, NO_CUSTOM_CARDS_QUERY);
  return useCardsFromQuery({ query, sort, tabooSetOverride });
}

/** Later look-ups by code find these cards at once. */
function useStored([cards, loading]: CardsResult): CardsResult {
  useEffect(() => cardDatabase().playerCards.storePlayerCards(cards), [cards]);
  return [cards, loading];
}

/** The other versions of an investigator. */
export const useParallelInvestigators = (
  investigatorCode: string | undefined,
  tabooSetOverride?: number,
): CardsResult =>
  useStored(
    useCardsFromQuery({ query: investigatorCode ? parallelsQuery(investigatorCode) : undefined, tabooSetOverride }),
  );

function requiredCodes(front: Card, back: Card): string[] {
  const required = back.deck_requirements?.card ?? [];
  return [
    ...new Set([
      ...required.flatMap(({ code, alternates }) => [...(code ? [code] : []), ...alternates]),
      ...(INVESTIGATOR_SIDE_CARDS[front.code]?.front?.codes ?? []),
      ...(INVESTIGATOR_SIDE_CARDS[back.code]?.back?.codes ?? []),
    ]),
  ];
}

/** The cards that come with the two sides of an investigator. */
export function useRequiredCards(
  front: Card | undefined,
  back: Card | undefined,
  tabooSetOverride?: number,
): CardsResult {
  const codes = useMemo(() => (front && back ? requiredCodes(front, back) : undefined), [front, back]);
  const query = codes?.length ? sql`${c.code} IN (${codes})` : undefined;
  const [cards, loading] = useStored(useCardsFromQuery({ query, tabooSetOverride, guaranteeResults: true }));
  if (!codes) return [NO_CARDS, true];
  return codes.length ? [cards, loading] : [NO_CARDS, false];
}
