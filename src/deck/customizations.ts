/*
 * Turns the customization strings in a deck's meta into choices for each card, and builds the
 * deck's card list with those choices applied. `parseCustomizations` matches stored decisions to
 * the card's own options, for this version and the one before. Its current result goes to
 * `getCards`, and the two results together let `customizationXp` show what was newly spent.
 */
import type { Card, CardsMap } from '@/model/card';
import {
  type CustomizationChoice,
  type CustomizationDecision,
  isFilledIn,
  parseCustomizationDecision,
  processAdvancedChoice,
  withCustomizations,
} from '@/model/customizations';
import type { DeckMeta, Slots } from '@/model/deck';

/** The customizations of a deck, and its cards as they change them. */

/** Card code to the card's options in their order. */
export type Customizations = Readonly<Record<string, CustomizationChoice[] | undefined>>;

/**
 * A card without choices counts as 0, so all the boxes of a newly added card are charged.
 */
export const customizationXp = (choices: readonly CustomizationChoice[] | undefined): number =>
  (choices ?? []).reduce((sum, { xp_spent }) => sum + xp_spent, 0);

/** The customizations of this version of a deck and those of the version before. */
export function parseCustomizations(
  meta: DeckMeta,
  slots: Slots,
  cards: CardsMap,
  previousMeta: DeckMeta | undefined,
  previousSlots: Slots | undefined,
): [current: Customizations, previous: Customizations] {
  const current: Record<string, CustomizationChoice[]> = {};
  const previous: Record<string, CustomizationChoice[]> = {};
  // Both results follow the current slots, so a card that has left the deck is missing from
  // `previous` too.
  for (const [code, count] of Object.entries(slots)) {
    const options = count && cards[code]?.customization_options;
    if (!options) continue;

    const key = `cus_${code}`;
    const decisions = firstByIndex(parseCustomizationDecision(meta[key]));
    // Decisions count as earlier ones only if that version held a copy. Otherwise meta left over
    // from a removed card would lock XP.
    const earlier = firstByIndex(
      (previousSlots?.[code] ?? 0) > 0 ? parseCustomizationDecision(previousMeta?.[key]) : [],
    );
    current[code] = options.flatMap((option) => {
      const decision = decisions.get(option.index);
      // An option with a price appears only once it has a decision. Those without one are listed
      // with 0 XP.
      if (!decision && option.xp) return [];
      const xp_spent = decision?.spent_xp ?? 0;
      const locked = earlier.get(option.index);
      // Paid options stay editable while boxes or a choice are still open. `unlocked` needs the
      // exact price, so 1 of 2 XP is not enough.
      const progress = {
        option,
        xp_spent,
        xp_locked: locked?.spent_xp ?? 0,
        editable: !locked || locked.spent_xp < (option.xp ?? 0) || !isFilledIn(option, locked.choice),
        unlocked: xp_spent === option.xp,
      };
      return processAdvancedChoice(progress, decision?.choice, cards);
    });
    previous[code] = options.flatMap((option) => {
      const decision = earlier.get(option.index);
      if (!decision && option.xp) return [];
      const xp_spent = decision?.spent_xp ?? 0;
      // What the earlier version spent is all locked, and nothing in it can be edited.
      const progress = { option, xp_spent, xp_locked: xp_spent, editable: false, unlocked: xp_spent === option.xp };
      return processAdvancedChoice(progress, decision?.choice, cards);
    });
  }
  return [current, previous];
}

function firstByIndex(decisions: CustomizationDecision[]): Map<number, CustomizationDecision> {
  // A map keeps the last entry for a key, so reversing lets the first decision for an index win.
  // This reverses the given array itself, so don't pass one that is read again.
  return new Map(decisions.reverse().map((decision) => [decision.index, decision]));
}

/** The deck's cards as customized, one entry a copy, without the copies that stand outside the deck limit. */
export function getCards(
  cards: CardsMap,
  slots: Slots,
  ignoreDeckLimitSlots: Slots,
  listSeparator: string,
  customizations: Customizations,
): Card[] {
  return Object.entries(slots).flatMap(([code, count]) => {
    const card = cards[code];
    // May fall to zero or below, which must be caught before it is used as an array length.
    const copies = count - (ignoreDeckLimitSlots[code] ?? 0);
    if (!card || copies <= 0) return [];
    // Every copy is the same object, so changing one entry would change them all.
    return Array<Card>(copies).fill(withCustomizations(card, listSeparator, customizations[code]));
  });
}
