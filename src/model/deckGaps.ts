import { type Deck, getDeckId } from './deck';

/**
 * Where a single version of a local deck was lost, those on both sides of it still name it: they are joined, or the
 * newest version would no longer be the one that the deck's campaign plays with.
 */
export function joinOverGaps(decks: readonly Deck[], isThere: (uuid: string) => boolean): Deck[] {
  const all = new Map(decks.map((deck) => [getDeckId(deck).uuid, deck]));
  const isLost = (id: Deck['nextDeckId']) => !!id && !isThere(id.uuid);
  const heirs = new Map(
    decks.filter((deck) => deck.local && isLost(deck.previousDeckId)).map((deck) => [deck.previousDeckId?.uuid, deck]),
  );
  for (const { uuid } of decks.filter((deck) => deck.local && isLost(deck.nextDeckId)).map(getDeckId)) {
    const before = all.get(uuid) as Deck;
    const heir = heirs.get(before.nextDeckId?.uuid);
    heirs.delete(before.nextDeckId?.uuid);
    const after = heir && all.get(getDeckId(heir).uuid);
    if (!after || leadsTo(all, after, uuid)) continue;
    all.set(uuid, { ...before, nextDeckId: getDeckId(after) });
    all.set(getDeckId(after).uuid, { ...after, previousDeckId: getDeckId(before) });
  }
  return [...all.values()];
}

/** Joined into a circle, a deck would have no latest version. */
function leadsTo(all: ReadonlyMap<string, Deck>, from: Deck, uuid: string): boolean {
  const seen = new Set<Deck>();
  for (let deck: Deck | undefined = from; deck && !seen.has(deck); deck = all.get(deck.nextDeckId?.uuid ?? '')) {
    if (getDeckId(deck).uuid === uuid) return true;
    seen.add(deck);
  }
  return false;
}
