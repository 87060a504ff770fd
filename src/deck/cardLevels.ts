import type { Card } from '@/model/card';
import {
  PARALLEL_AGNES_CODE,
  PARALLEL_SKIDS_CODE,
  SHREWD_ANALYSIS_CODE,
  UNIDENTIFIED_UNTRANSLATED,
} from '@/model/cardCodes';
import { type Collection, cardInCollection } from '@/model/collection';
import { getExtraDeckSlots, type OpenDeckEdits, type Slots } from '@/model/deck';
import { DeckValidation } from './validation';

/** The levels of one card in a deck, and what happens to the lower ones when a higher one comes in. */

interface LevelsInDeck {
  /** Every version of the card. */
  versions: readonly Card[];
  investigator: Card;
  edits: OpenDeckEdits;
  /** The investigator's extra deck. */
  extra: boolean;
}

const level = ({ xp = 0 }: Card) => xp;

export const levelCounts = (edits: OpenDeckEdits, extra: boolean): Slots =>
  extra ? getExtraDeckSlots(edits.meta) : edits.slots;

/** The versions that the deck may hold, lowest first, each in one printing. */
export function eligibleLevels({ versions, investigator, edits, extra }: LevelsInDeck): Card[] {
  const counts = levelCounts(edits, extra);
  const hidden = new Set(
    versions.flatMap(({ code, duplicate_of_code }) =>
      duplicate_of_code ? [counts[code] ? duplicate_of_code : code] : [],
    ),
  );
  const validation = new DeckValidation(investigator, counts, edits.meta, extra ? { side_deck: true } : {});
  return versions
    .filter((card) => !hidden.has(card.code) && validation.canIncludeCard(card))
    .sort((a, b) => level(a) - level(b));
}

export const isOwned = (card: Card, inCollection: Collection): boolean =>
  (card.pack_code === 'core' && !inCollection.no_core) || cardInCollection(card, inCollection);

/** Without those that the deck keeps outside its limit. */
const countedCopies = ({ code }: Card, edits: OpenDeckEdits, extra: boolean) =>
  (levelCounts(edits, extra)[code] ?? 0) - (extra ? 0 : (edits.ignoreDeckLimitSlots[code] ?? 0));

/** The next lower level with a copy that counts: it leaves when one of the given card comes in. */
function replacedLevel(
  eligible: readonly Card[],
  card: Card,
  { edits, extra }: Pick<LevelsInDeck, 'edits' | 'extra'>,
): Card | undefined {
  return eligible.findLast(
    (other) => other.code !== card.code && level(other) < level(card) && countedCopies(other, edits, extra) > 0,
  );
}

const KEEPING: Readonly<Record<string, readonly string[]>> = {
  [PARALLEL_SKIDS_CODE]: ['#gambit#', '#fortune#'],
  [PARALLEL_AGNES_CODE]: ['#spell#'],
};

/** The investigator may pay a higher level in full and keep the lower one, outside the deck limit. */
export const keepsLowerLevel = (investigatorCode: string, card: Card): boolean =>
  !!KEEPING[investigatorCode]?.some((trait) => card.real_traits_normalized?.includes(trait));

/**
 * What one more copy of a level does: the limit for it, and the lower level that gives up a copy. Nothing at the limit,
 * where no copy comes in and none may leave.
 */
export function raiseLevel(
  eligible: readonly Card[],
  card: Card,
  investigatorCode: string,
  inDeck: Pick<LevelsInDeck, 'edits' | 'extra'>,
): { limit: number; replaced?: Card } | undefined {
  const limit = card.deck_limit ?? 2;
  if ((levelCounts(inDeck.edits, inDeck.extra)[card.code] ?? 0) >= limit) return undefined;
  return {
    limit,
    replaced: keepsLowerLevel(investigatorCode, card) ? undefined : replacedLevel(eligible, card, inDeck),
  };
}

/** More counted copies over all levels than the card allows. */
export function tooManyCopies(eligible: readonly Card[], { edits, extra }: Pick<LevelsInDeck, 'edits' | 'extra'>) {
  const limit = extra ? 1 : (eligible[0]?.deck_limit ?? 2);
  return eligible.reduce((sum, card) => sum + countedCopies(card, edits, extra), 0) > limit;
}

/** With Shrewd Analysis in the deck, two copies of this card become two random upgrades for the price of one. */
export const isShrewdCard = ({ code }: Card, slots: Slots): boolean =>
  (slots[SHREWD_ANALYSIS_CODE] ?? 0) > 0 && UNIDENTIFIED_UNTRANSLATED.has(code);

const cost = ({ xp = 0, extra_xp = 0 }: Card) => xp + extra_xp;
export const upgradeCost = (base: Card, upgrade: Card): number => cost(upgrade) - cost(base);

/** Two picks, each from all of them. */
export const drawUpgrades = (upgrades: readonly Card[], random: () => number): Card[] =>
  [0, 1].flatMap(() => upgrades[Math.floor(random() * upgrades.length)] ?? []);
