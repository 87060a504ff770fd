import { type DependencyList, useEffect, useMemo, useReducer, useRef, useState } from 'react';
import { codesToParse } from '@/deck/edits';
import type { CardsMap } from '@/model/card';
import { type DeckId, takesFanMade } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { realWeaknesses, type WeaknessCards } from '@/model/weaknessSet';
import { useSettingValue } from '../settings/settings';
import { cardDatabase, usePlayerCardState } from './database';
import { readAgain } from './readAgain';
import { useTabooSetId } from './tabooSets';

/** Whole cards by code for decks and campaigns. What was read once is there at once. */

type PlayerCardsResult = [
  /** Those found; nothing until all are read. */
  cards: CardsMap | undefined,
  loading: boolean,
  /** The database doesn't have them all. */
  missing: boolean,
  /** Set once they can't be read: asks for them again. */
  tryAgain: (() => void) | undefined,
];

function knownCards(codes: readonly string[], tabooSetId: number): CardsMap | undefined {
  const known = cardDatabase().playerCards.getExistingCards(tabooSetId);
  if (!codes.every((code) => known.has(code))) return undefined;
  return Object.fromEntries(codes.map((code) => [code, known.get(code)]));
}

/** For an action that can't go on without them. */
export const readPlayerCards = (codes: readonly string[], tabooSetId: number): Promise<CardsMap> =>
  cardDatabase().playerCards.getPlayerCards(codes, tabooSetId);

/** Keep the list the same object while it holds the same codes. */
export function usePlayerCards(codes: readonly string[], tabooSetOverride?: number): PlayerCardsResult {
  const tabooSetId = useTabooSetId(tabooSetOverride);
  // after a download everything is read anew
  const generation = usePlayerCardState();
  const [attempt, tryAgain] = useReducer((count: number) => count + 1, 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const request = useMemo(() => ({ known: knownCards(codes, tabooSetId) }), [codes, tabooSetId, generation, attempt]);
  const [failed, setFailed] = useState<object>();
  const [answer, setAnswer] = useState<{ request: object; cards: CardsMap }>();
  useEffect(() => {
    if (request.known) return;
    let wanted = true;
    readAgain(
      () => cardDatabase().playerCards.getPlayerCards(codes, tabooSetId),
      () => wanted,
    ).then(
      (cards) => cards && setAnswer({ request, cards }),
      (error: unknown) => {
        console.error('Cards could not be read', error);
        if (wanted) setFailed(request);
      },
    );
    return () => {
      wanted = false;
    };
  }, [request, codes, tabooSetId]);

  const current = request.known ?? (answer?.request === request ? answer.cards : undefined);
  // the former cards stay until the new ones are there
  const shown = useRef(current);
  if (current) shown.current = current;
  const cards = shown.current;
  const missing = codes.length > 0 && !(cards && codes.every((code) => cards[code]));
  return [cards, !current, missing, failed === request ? tryAgain : undefined];
}

/** The codes are made again when one of the dependencies changes. */
export function usePlayerCardsFunc(
  makeCodes: () => readonly string[],
  dependencies: DependencyList,
  tabooSetOverride?: number,
): PlayerCardsResult {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
  return usePlayerCards(useMemo(makeCodes, dependencies), tabooSetOverride);
}

/** Each change of a campaign makes new models of the same records, which have the same cards. */
export const useLatestDeckCards = (deck: LatestDeckModel | undefined): PlayerCardsResult =>
  // a deck without a taboo list has none, whatever the settings name
  usePlayerCardsFunc(
    () => (deck ? codesToParse(deck) : []),
    [deck?.deck, deck?.previousDeck],
    deck?.deck.taboo_id ?? 0,
  );

export const useLatestDecksCards = (
  decks: readonly LatestDeckModel[] | undefined,
  tabooSetOverride?: number,
): PlayerCardsResult =>
  usePlayerCardsFunc(
    () => [...new Set((decks ?? []).flatMap((deck) => codesToParse(deck)))],
    [decks],
    tabooSetOverride,
  );

/** The basic weaknesses by code, with those that hold the place of one if asked for; nothing until they are read. */
export function useWeaknessCards(includePlaceholders: boolean, fanMade = true): WeaknessCards | undefined {
  const { playerCards } = usePlayerCardState();
  const weaknesses = (playerCards.get(useTabooSetId()) ?? playerCards.get(0))?.weaknessCards;
  return useMemo(
    () => (!weaknesses || includePlaceholders ? weaknesses : realWeaknesses(weaknesses, fanMade)),
    [includePlaceholders, fanMade, weaknesses],
  );
}

/** Those that can be drawn for a deck. */
export const useDrawableWeaknesses = (deck?: DeckId): WeaknessCards | undefined =>
  useWeaknessCards(false, useSettingValue('custom_content') && takesFanMade(deck));
