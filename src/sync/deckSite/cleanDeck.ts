import { type Deck, getDeckId, parseTags } from '@/model/deck';
import { readDeck } from '@/model/readDeck';
import { isRecord, text, whole } from '@/model/reading';
import { parseJson } from './http';

/** The record of a deck as the website sends it; nothing when it is beyond repair. */
export function cleanDeck(sent: unknown): Deck | undefined {
  if (!isRecord(sent) || !sent.id || !text(sent.name)) return undefined;
  const { previous_deck, next_deck, xp_spent, local: _local, uuid: _uuid, ...fields } = sent;
  const link = (id: unknown) => (whole(id) ? getDeckId({ id: whole(id), user_id: whole(sent.user_id) }) : undefined);
  const meta = typeof sent.meta === 'string' ? parseJson(sent.meta) : sent.meta;
  const deck = readDeck({
    ...fields,
    spentXp: xp_spent,
    ignoreDeckLimitSlots: isRecord(sent.ignoreDeckLimitSlots) ? sent.ignoreDeckLimitSlots : {},
    meta: isRecord(meta) ? meta : {},
    tags: parseTags(text(sent.tags)).join(' ') || undefined,
    previousDeckId: link(previous_deck),
    nextDeckId: link(next_deck),
  });
  // Equal to what comes back from the device's storage, or each start's first refresh would write every deck anew.
  return deck && (Object.fromEntries(Object.entries(deck).filter(([, value]) => (value ?? null) !== null)) as Deck);
}

/** A ring of versions has no latest one, so no list would show it: it is opened between its highest and lowest id. */
export function withoutLoops(decks: readonly Deck[]): Deck[] {
  const all = new Map(decks.map((deck) => [deck.id, deck]));
  const closesRing = (deck: Deck, link: 'previousDeckId' | 'nextDeckId', end: typeof Math.max) => {
    const ring = new Set<number>();
    let id = deck.id;
    for (; id !== undefined && !ring.has(id); id = all.get(id)?.[link]?.id) ring.add(id);
    return id === deck.id && id === end(...ring);
  };
  return decks.map((deck) => {
    const opened = { ...deck };
    if (closesRing(deck, 'nextDeckId', Math.max)) delete opened.nextDeckId;
    if (closesRing(deck, 'previousDeckId', Math.min)) delete opened.previousDeckId;
    return opened;
  });
}
