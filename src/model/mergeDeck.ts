import equal from 'fast-deep-equal';
import { type Deck, type DeckMeta, encodeExtraDeckSlots, getExtraDeckSlots, type Slots } from './deck';
import { firstWins, ifBothChanged, lastWins, type Merge, mapOf, put, recordOf, sum } from './merging';

/** Copies of a card: those that either side added stay, those that either took out go. Two that add the same agree. */
const copies: Merge<number> = (from = 0, mine = 0, newest = 0) => {
  const [own, others] = [mine - from, newest - from];
  if (own > 0 && others > 0) return Math.max(mine, newest);
  if (own < 0 && others < 0) return Math.min(mine, newest) || undefined;
  return (own ? mine : newest) || undefined;
};
const slots = mapOf(copies);

const extraDeck = ifBothChanged<string>((from, mine, newest) => {
  const slotsOf = (extra_deck = '') => getExtraDeckSlots({ extra_deck });
  return encodeExtraDeckSlots(slots(slotsOf(from), slotsOf(mine), slotsOf(newest)) ?? {});
});
const metaBy = (choice: Choice): Merge<DeckMeta> => {
  const options = mapOf<string>(choice);
  return (from, mine, newest) => {
    const merged = options(from, mine, newest);
    if (!merged?.extra_deck) return merged;
    return { ...merged, extra_deck: extraDeck(from?.extra_deck, mine?.extra_deck, newest?.extra_deck) ?? '' };
  };
};

/** Which of two choices holds. */
type Choice = typeof lastWins;
const mergeFieldsBy = (choice: Choice) =>
  recordOf<Deck>({
    name: choice,
    description_md: choice,
    tags: choice,
    taboo_id: choice,
    meta: metaBy(choice),
    slots,
    sideSlots: slots,
    ignoreDeckLimitSlots: slots,
    xp_adjustment: choice,
    date_update: (_, mine = '', newest = '') => (Date.parse(mine) > Date.parse(newest) ? mine : newest),

    // Whose record it is and where it stands: only an upload or an upgrade settles these, and each happens once.
    uuid: firstWins,
    id: firstWins,
    local: firstWins,
    user_id: firstWins,
    investigator_code: firstWins,
    previousDeckId: firstWins,
    nextDeckId: firstWins,
    scenarioCount: firstWins,
    date_creation: firstWins,
    // What the upgrade granted. What it took may be marked later.
    xp: firstWins,
    exile_string: choice,
    // Counts saves, by whoever stores the deck.
    version: firstWins,
    // Computed from the cards, see below.
    spentXp: lastWins,
    problem: lastWins,
  });

const mergeFields = { mineIsLater: mergeFieldsBy(lastWins), newestIsLater: mergeFieldsBy(firstWins) };

/** A change that waited for the network may be older than what has arrived since. One that isn't saved yet is made now. */
const isOlder = (from: Deck, mine: Deck, newest: Deck) =>
  mine.date_update !== from.date_update && Date.parse(mine.date_update) < Date.parse(newest.date_update);

const sameCards = (a: Deck, b: Deck) =>
  equal([a.slots, a.meta ?? {}, a.taboo_id ?? 0], [b.slots, b.meta ?? {}, b.taboo_id ?? 0]);

/**
 * Lays the changes of one version of a deck over its newest record: card by card, choice by choice, and the later
 * choice holds. Can be repeated.
 *
 * Spent experience and the deck's problem follow from the cards, which the model can't look up. Cards that both sides
 * bought were paid for by both; the next save from an open deck computes them anew.
 */
export function mergeDeck(from: Deck, mine: Deck, newest: Deck): Deck {
  const merge = isOlder(from, mine, newest) ? mergeFields.newestIsLater : mergeFields.mineIsLater;
  const merged = { ...(merge(from, mine, newest) ?? newest) };
  if (!sameCards(mine, merged)) {
    const known = sameCards(newest, merged) ? newest : undefined;
    put(merged, 'spentXp', known ? known.spentXp : sum(from.spentXp, mine.spentXp, newest.spentXp));
    put(merged, 'problem', (known ?? mine).problem);
  }
  put(merged, 'ignoreDeckLimitSlots', within(merged.slots, merged.ignoreDeckLimitSlots));
  return merged;
}

/** Lays the changes of the version that was upgraded over the upgrade, which began without them. */
export function mergeIntoUpgrade(from: Deck, upgraded: Deck, newest: Deck): Deck {
  const { name, description_md, tags, taboo_id, meta, slots, sideSlots, ignoreDeckLimitSlots } = mergeDeck(
    from,
    upgraded,
    newest,
  );
  const changed = { name, description_md, tags, taboo_id, meta, slots, sideSlots, ignoreDeckLimitSlots };
  const paid = (newest.spentXp ?? 0) - (from.spentXp ?? 0);
  return { ...upgraded, ...changed, ...(paid && { xp: (upgraded.xp ?? 0) - paid }) };
}

/** No more copies stand outside the deck limit than there are. */
const within = (all: Slots, ignored: Slots | undefined): Slots | undefined =>
  ignored &&
  Object.fromEntries(Object.entries(ignored).map(([code, count]) => [code, Math.min(count, all[code] ?? 0)]));
