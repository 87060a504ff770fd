/*
 * Runs deck actions against a store made anew for each test, and compares the decks they return
 * with those stored by uuid. Upgrades are the main subject: versions of a deck are separate
 * records linked in both directions, and saving, deleting and taking back must keep these links
 * right. The last test covers edits of an open deck, which are kept apart from the saved decks.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Deck, getDeckId, type Slots } from '@/model/deck';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '../store/createStore';
import { deckActions } from './deckActions';
import { deckEditActions } from './deckEditActions';

let { store } = createAppStore(memoryKeyValue());
beforeEach(() => {
  store = createAppStore(memoryKeyValue()).store;
});
const create = (slots: Slots) =>
  store.dispatch(deckActions.saveNewDeck({ name: 'Deck', investigatorCode: '01001', slots, problem: 'too_few_cards' }));
const stored = (deck: Deck) => store.getState().decks.all[getDeckId(deck).uuid];

test('saves what is given and keeps the rest', async () => {
  const deck = await create({ a: 1 });
  // An empty name counts as none, so `Deck` stays, whereas an empty problem is stored and replaces
  // `too_few_cards`.
  const saved = await store.dispatch(deckActions.saveDeckChanges(deck, { name: '', sideSlots: { b: 1 }, problem: '' }));
  expect(saved).toMatchObject({ name: 'Deck', slots: { a: 1 }, sideSlots: { b: 1 }, problem: '', version: '0.2' });
  expect(stored(deck)).toEqual({ ...saved, scenarioCount: 0 });
});

test('an upgrade takes the exiled copies out and links both versions', async () => {
  const deck = await create({ a: 2, b: 1 });
  // The counts are the copies exiled: both of `a` go and are named one by one in `exile_string`,
  // while 0 leaves `b` in the deck.
  const next = await store.dispatch(deckActions.saveDeckUpgrade(deck, 3, { a: 2, b: 0 }));
  expect(stored(next)).toMatchObject({ slots: { b: 1 }, xp: 3, exile_string: 'a,a', previousDeckId: getDeckId(deck) });
  expect(stored(deck)).toMatchObject({ slots: { a: 2, b: 1 }, nextDeckId: getDeckId(next) });
});

test('all versions of a deck go, whichever of them is shown', async () => {
  const deck = await create({});
  const second = await store.dispatch(deckActions.saveDeckUpgrade(deck, 0, {}));
  await store.dispatch(deckActions.saveDeckUpgrade(second, 0, {}));
  // Starts from the middle version, so the deletion has to follow the links both back to the first
  // and on to the third.
  await store.dispatch(deckActions.deleteDeck(getDeckId(second), true));
  expect(store.getState().decks.all).toEqual({});
});

test('an upgrade can be taken back until somebody changes it', async () => {
  const deck = await create({ a: 1 });
  // Passes the update time the caller last saw; the upgrade goes only if the stored deck still has
  // it.
  const takeBack = ({ date_update }: Deck, version: Deck) =>
    store.dispatch(deckActions.takeBackUpgrade(getDeckId(version), date_update));
  const first = await store.dispatch(deckActions.saveDeckUpgrade(deck, 2, {}));
  // The entries are evaluated in order, so the store is read after the upgrade was taken back. The
  // older deck has lost its link and can be upgraded again below.
  expect([await takeBack(first, first), stored(first), stored(deck)?.nextDeckId]).toEqual([true, undefined, undefined]);

  const second = await store.dispatch(deckActions.saveDeckUpgrade(deck, 2, {}));
  // Gives the following save a later time. With equal times the change would go unnoticed and the
  // upgrade would be taken back.
  await new Promise((resolve) => setTimeout(resolve, 2));
  await store.dispatch(deckActions.saveDeckChanges(second, { slots: { a: 2 } }));
  // `second` is the deck from before the change and still carries the old time, hence the refusal.
  expect([await takeBack(second, second), stored(second)?.slots]).toEqual([false, { a: 2 }]);
});

test('a copy starts anew', async () => {
  // These extra fields are only in this object, not in the store, so the copy's side slots show
  // that it is made from the deck handed over.
  const source: Deck = { ...(await create({ a: 1 })), sideSlots: { b: 1 }, xp: 5, spentXp: 3, tags: 'solo' };
  const copy = await store.dispatch(deckActions.saveClonedDeck(source, 'Copy'));
  expect(stored(copy)).toMatchObject({
    name: 'Copy',
    slots: { a: 1 },
    sideSlots: { b: 1 },
    spentXp: 0,
    version: '0.2',
  });
  expect([copy.uuid === source.uuid, copy.xp, copy.tags]).toEqual([false, undefined, undefined]);
});

test('a choice for an open deck brings the cards it forces', async () => {
  const deck = await create({});
  const id = getDeckId(deck);
  store.dispatch(deckEditActions.startDeckEdit(id, deck, true));
  store.dispatch(deckEditActions.updateDeckMeta(id, '02004', [{ key: 'alternate_back', value: '90049' }]));
  const edits = () => store.getState().deckEdits.edits[id.uuid];
  expect(edits()).toMatchObject({ slots: { '90052': 1 }, meta: { alternate_back: '90049', extra_deck: '90053' } });
  // A key without a value takes the choice back.
  store.dispatch(deckEditActions.updateDeckMeta(id, '02004', [{ key: 'alternate_back' }]));
  expect(edits()?.meta.alternate_back).toBeUndefined();
});
