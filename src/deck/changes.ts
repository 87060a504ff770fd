import type { Card, CardsMap } from '@/model/card';
import {
  ACE_OF_RODS_CODE,
  ARCANE_RESEARCH_CODE,
  DOWN_THE_RABBIT_HOLE_CODE,
  PARALLEL_AGNES_CODE,
  PARALLEL_JIM_CODE,
  PARALLEL_SKIDS_CODE,
} from '@/model/cardCodes';
import { type Deck, type DeckMeta, getExtraDeckSlots, type Slots } from '@/model/deck';
import { type Customizations, customizationXp, getCards } from './customizations';
import type { DeckChanges } from './deckChanges';
import { costUpgrade } from './upgradeCost';
import { DeckValidation } from './validation';

/** Compares a version of a deck with the one before it. */

interface ChangedDeck {
  cards: CardsMap;
  /** Made for the new version. */
  validation: DeckValidation;
  deck: Deck;
  meta: DeckMeta;
  slots: Slots;
  ignoreDeckLimitSlots: Slots;
  listSeparator: string;
  customizations: Customizations;
  previousDeck: Deck | undefined;
  previousCustomizations: Customizations;
}

/** Codes of both maps: those of the first, then the new ones of the second. */
const codesOf = (a: Slots, b: Slots) => [...new Set([...Object.keys(a), ...Object.keys(b)])];

function exiledSlots(exiled: string | undefined): Slots {
  // Written like an extra deck: one code for each copy.
  return getExtraDeckSlots({ extra_deck: exiled ?? '' });
}

/** Copies of a permanent card that this version can't be without, since the one before had them. */
export function lockedCopies(card: Card, deck: Deck | undefined, previousDeck: Deck | undefined): number {
  if (!card.permanent || card.exile) return 0;
  const exiled = exiledSlots(deck?.exile_string)[card.code] ?? 0;
  return Math.max((previousDeck?.slots[card.code] ?? 0) - exiled, 0);
}

/** Nothing for the first version of a deck. */
export function getDeckChanges({
  cards,
  validation,
  deck,
  meta,
  slots,
  ignoreDeckLimitSlots,
  listSeparator,
  customizations,
  previousDeck,
  previousCustomizations,
}: ChangedDeck): DeckChanges | undefined {
  if (!previousDeck) return undefined;
  const previousMeta = previousDeck.meta ?? {};
  const previousBackCode = previousMeta.alternate_back || previousDeck.investigator_code;
  const previousBack = cards[previousBackCode];
  if (!previousBack) return undefined;

  const previousSlots = previousDeck.slots ?? {};
  const previousIgnored = previousDeck.ignoreDeckLimitSlots ?? {};
  const exiled = exiledSlots(deck.exile_string);
  const previousSize = new DeckValidation(previousBack, previousSlots, previousMeta).getDeckSize();

  const changed: Slots = {};
  const unchanged: Slots = { ...previousSlots };
  const keptLower: Slots = {};
  const keepsLower = [PARALLEL_AGNES_CODE, PARALLEL_SKIDS_CODE].includes(validation.investigator.code);
  for (const code of codesOf(slots, previousSlots)) {
    const ignoreDelta = (ignoreDeckLimitSlots[code] ?? 0) - (previousIgnored[code] ?? 0);
    let delta = (slots[code] ?? 0) + (exiled[code] ?? 0) - (previousSlots[code] ?? 0);
    if (code === ACE_OF_RODS_CODE) {
      // Copies that come in outside the deck limit are free.
      delta -= ignoreDelta;
    } else if (ignoreDelta > 0 && keepsLower) {
      keptLower[code] = ignoreDelta;
    }
    if (delta) changed[code] = delta;
    if (delta < 0) unchanged[code] = (unchanged[code] ?? 0) + delta;
  }

  const extraChanged: Slots = {};
  if (previousBackCode === PARALLEL_JIM_CODE) {
    const extra = getExtraDeckSlots(meta);
    const previousExtra = getExtraDeckSlots(previousMeta);
    for (const code of codesOf(extra, previousExtra)) {
      const delta = (extra[code] ?? 0) - (previousExtra[code] ?? 0);
      if (delta) extraChanged[code] = delta;
    }
  }

  const customized: Slots = {};
  for (const code of Object.keys(slots)) {
    const xp = customizationXp(customizations[code]) - customizationXp(previousCustomizations[code]);
    if (xp > 0) customized[code] = xp;
  }

  const upgrade = {
    cards,
    slots,
    sizeGrowth: validation.getDeckSize() - previousSize,
    exiled,
    changed,
    extraChanged,
    unchanged,
    keptLower,
    customized,
    /** Copies that the rules of the new version no longer allow. */
    invalidCards: validation.getInvalidCards(
      getCards(cards, previousSlots, previousIgnored, listSeparator, customizations),
    ),
  };
  const changes = costUpgrade(upgrade, false);
  if (!slots[DOWN_THE_RABBIT_HOLE_CODE] || !slots[ARCANE_RESEARCH_CODE]) return changes;
  const rabbitHoleFirst = costUpgrade(upgrade, true);
  return rabbitHoleFirst.spentXp < changes.spentXp ? rabbitHoleFirst : changes;
}
