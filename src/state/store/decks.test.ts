/*
 * Checks the stored decks, their selectors and the working copies of open decks by sending actions
 * through a complete store and looking at the resulting state. Each test gets a new store on
 * key-value storage in memory, so nothing carries over between them. Small builders make the decks
 * and actions, and `run` sends them in order.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import type { StoreAction } from '@/model/actions';
import { type Deck, type DeckId, getDeckId } from '@/model/deck';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from './createStore';
import { getMyDecksState, makeBaseDeckSelector, makeLatestDeckSelector } from './deckSelectors';

/**
 * The first store only gives the variable its type and value; `beforeEach` replaces it before a
 * test uses it.
 */
let { store } = createAppStore(memoryKeyValue());
beforeEach(() => {
  store = createAppStore(memoryKeyValue()).store;
});
/**
 * Returns the state after the last action. Without actions it would give the current state.
 */
const run = (...actions: StoreAction[]) => {
  for (const action of actions) store.dispatch(action);
  return store.getState();
};

/**
 * The decks share one date, so their order in a list depends on a date only where a test sets
 * another one.
 */
const date = '2026-01-01T00:00:00.000Z';
const fields = { name: 'Deck', investigator_code: '01001', slots: {}, date_creation: date, date_update: date };
/**
 * Local decks are known by `uuid`, those of the deck website by a numeric `id`, which becomes a
 * uuid such as '7' in the state. The user id 9 is what the list test expects to find again.
 */
const local = (uuid: string, more: Partial<Deck> = {}): Deck => ({ ...fields, local: true, uuid, ...more });
const website = (id: number, more: Partial<Deck> = {}): Deck => ({ ...fields, id, user_id: 9, ...more });
const id = (uuid: string): DeckId => ({ uuid, local: true });
const add = (...decks: Deck[]): StoreAction[] =>
  decks.map((deck) => ({ type: 'NEW_DECK_AVAILABLE', id: getDeckId(deck), deck }));
/**
 * Three versions linked in both directions: 1, then 2, then 3.
 */
const chain = [
  local('1', { nextDeckId: id('2') }),
  local('2', { previousDeckId: id('1'), nextDeckId: id('3') }),
  local('3', { previousDeckId: id('2') }),
];

// Both ways into the store must give the same counts: decks added one at a time, and a whole
// backup at once.
test.each<[string, (...decks: Deck[]) => StoreAction[]]>([
  ['new', add],
  ['from a backup', (...decks) => [{ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [], decks, guides: [] }]],
])('decks count the versions before them, also one that is gone: %s', (_, store) => {
  // The version before b isn't stored, yet b counts 1 because it names one.
  const { all } = run(...store(...chain, local('b', { previousDeckId: id('gone') }))).decks;
  expect(Object.values(all).map((deck) => [deck.uuid, deck.scenarioCount])).toEqual([
    ['1', 0],
    ['2', 1],
    ['3', 2],
    ['b', 1],
  ]);
});

test('an update without a change leaves the state as it is', () => {
  const before = run(...add(...chain)).decks;
  // The deck is a new object with equal content, and `toBe` compares identity, so this fails if
  // the reducer merely builds an equal state.
  expect(run({ type: 'UPDATE_DECK', id: id('3'), deck: { ...chain[2] } as Deck }).decks).toBe(before);
});

test('a chain that leads back into itself ends', () => {
  // The decks name each other as previous version. They are added twice because the loop is closed
  // only once both are stored; the second round then walks it, and would never finish if the walk
  // didn't notice the repeat.
  const loop = [local('1', { previousDeckId: id('2') }), local('2', { previousDeckId: id('1') })];
  expect(Object.keys(run(...add(...loop, ...loop)).decks.all)).toEqual(['1', '2']);
});

test.each([
  [false, ['1', '2']],
  [true, []],
])('deleting the latest version, all versions: %s', (deleteAllVersions, left) => {
  // Deleting only 3 leaves 1 and 2, and 2 must lose its link to 3, or it would no longer count as
  // a latest version. With all versions deleted the last check holds because 2 itself is gone.
  const state = run(...add(...chain), { type: 'DELETE_DECK', id: id('3'), deleteAllVersions });
  expect(Object.keys(state.decks.all)).toEqual(left);
  expect(state.decks.all['2']?.nextDeckId).toBeUndefined();
});

test('a new list of the deck website replaces its decks and no others', () => {
  const timestamp = new Date(5000);
  const list = (...decks: Deck[]) => run({ type: 'SET_MY_DECKS', decks, timestamp, lastModified: 'now' }).decks;
  // The local deck has to survive both the lists and the empty list at the end.
  run(...add(local('mine')));
  // the older version comes later in the list
  const older: DeckId = { uuid: '6', local: false, id: 6, vodarozer_user: 9 };
  // Deck 7 comes before 6, the version it was made from, and must still count 1, so the count
  // can't depend on the order of the list.
  const first = list(website(7, { previousDeckId: older }), website(6));
  expect(first).toMatchObject({ vodarozErUser: 9, dateUpdated: 5000, lastModified: 'now' });
  expect(first.all['7']?.scenarioCount).toBe(1);
  // The same list again must keep the stored object, since `toBe` wants the identical deck and not
  // an equal one.
  expect(list(website(7, { previousDeckId: older }), website(6)).all['7']).toBe(first.all['7']);

  // An empty list takes away the website's decks and with them the known user, while the local
  // deck stays.
  const emptied = list();
  expect(Object.keys(emptied.all)).toEqual(['mine']);
  expect(emptied.vodarozErUser).toBeUndefined();
});

test('a deck counts as uploaded until its last campaign goes', () => {
  const campaign = (serverId: number) => ({ campaignId: `c${serverId}`, serverId });
  const remove = (serverId: number) =>
    run({ type: 'REMOVE_UPLOAD_DECK', deckId: id('1'), campaignId: campaign(serverId) });
  const campaigns = () => store.getState().decks.syncedDecks?.['1']?.campaignId.map(({ serverId }) => serverId);
  // Deck 1 is uploaded to the campaigns with server ids 1 and 2. Removing the first leaves [2];
  // removing the second gives undefined and not an empty list.
  run({ type: 'SET_UPLOADED_DECKS', uploadedDecks: { 1: { deckId: id('1'), campaignId: [1, 2].map(campaign) } } });
  remove(1);
  expect(campaigns()).toEqual([2]);
  remove(2);
  expect(campaigns()).toBeUndefined();
});

test('selectors find both ends of a chain, and list the latest versions, newest first', () => {
  const newer = local('new', { date_update: '2026-02-01T00:00:00.000Z' });
  const state = run(...add(...chain, newer));
  const [base, latest] = [makeBaseDeckSelector(), makeLatestDeckSelector()];
  // The first version has no base deck: the selector gives undefined when the deck is the end of
  // the chain itself.
  expect([base(state, id('3'))?.uuid, base(state, id('1')), latest(state, id('1'))?.uuid]).toEqual([
    '1',
    undefined,
    '3',
  ]);
  // Versions 1 and 2 are left out because a newer one follows them. The deck from February comes
  // before 3, which is from January.
  expect(getMyDecksState(state).myDecks.map((deck) => deck.id.uuid)).toEqual(['new', '3']);
});

describe('open deck', () => {
  // No `mode` is given, so the copy starts in the one that `freshEdits` chooses.
  const open = (deck: Deck, editable = true): StoreAction => ({
    type: 'START_DECK_EDIT',
    id: getDeckId(deck),
    deck,
    editable,
  });
  // Reads the store at the time of the call, so it can be used again after further actions.
  const edits = () => store.getState().deckEdits.edits.deck;
  type Counts = Extract<StoreAction, { type: 'UPDATE_DECK_EDIT_COUNTS' }>;

  // Each row gives the copies of card a and how many of them are ignored for the limit, then a
  // change and both counts after it. What a row leaves out comes from the action below, which by
  // default sets `slots`.
  test.each<[string, [main: number, ignored: number], Partial<Counts>, [main?: number, ignored?: number]]>([
    [
      'more ignored copies bring more copies',
      [1, 1],
      { countType: 'ignoreDeckLimitSlots', operation: 'inc', limit: 3 },
      [2, 2],
    ],
    ['fewer copies leave fewer ignored ones', [3, 2], { operation: 'set', value: 1 }, [1, 1]],
    ['the last copy leaves the map', [1, 1], { operation: 'dec' }, [undefined, 0]],
    ['the limit holds', [1, 0], { operation: 'inc', limit: 1 }, [1, 0]],
    ['without a limit it is 2', [2, 0], { operation: 'inc' }, [2, 0]],
    ['a set count has no limit', [2, 0], { operation: 'set', value: 5, limit: 2 }, [5, 0]],
  ])('%s', (_, [main, ignored], change, expected) => {
    run(open(local('deck', { slots: { a: main }, ignoreDeckLimitSlots: { a: ignored } })), {
      type: 'UPDATE_DECK_EDIT_COUNTS',
      id: id('deck'),
      countType: 'slots',
      operation: 'set',
      code: 'a',
      ...change,
    });
    // A count that left its map reads as undefined, which is why the row for the last copy expects
    // undefined next to a 0.
    expect([edits()?.slots.a, edits()?.ignoreDeckLimitSlots.a]).toEqual(expected);
  });

  test('the extra deck is counted in the meta', () => {
    const add = (code: string, operation: 'inc' | 'dec'): StoreAction => ({
      type: 'UPDATE_DECK_EDIT_COUNTS',
      id: id('deck'),
      countType: 'extra',
      operation,
      code,
    });
    // Starts with one a, adds b twice and takes a away, which leaves 'b,b'. The unrelated meta
    // field must come through unchanged.
    run(
      open(local('deck', { meta: { extra_deck: 'a', other: 'x' } })),
      add('b', 'inc'),
      add('b', 'inc'),
      add('a', 'dec'),
    );
    expect(edits()?.meta).toEqual({ extra_deck: 'b,b', other: 'x' });
  });

  describe('whose stored record changes', () => {
    // The record as the working copy first sees it. `edit` makes an unsaved change to it, and
    // `renamed` stands for a change that arrives from elsewhere.
    const saved = local('deck', { slots: { a: 1 } });
    const follow = (deck: Deck): StoreAction => ({ type: 'FOLLOW_DECK', id: id('deck'), deck, editable: true });
    const edit: StoreAction = { type: 'UPDATE_DECK_EDIT', id: id('deck'), updates: { slots: { a: 2 }, mode: 'edit' } };
    const renamed = { ...saved, name: 'New name', slots: { a: 0, b: 1 } };

    test('follows it, in the same mode, while nothing is unsaved', () => {
      // Switching the mode alone doesn't count as unsaved work, so the new slots are taken over
      // and the mode stays.
      run(open(saved), { type: 'UPDATE_DECK_EDIT', id: id('deck'), updates: { mode: 'edit' } }, follow(renamed));
      expect(edits()).toMatchObject({ slots: { b: 1 }, mode: 'edit', saved: renamed });
    });

    test('keeps what is unsaved until it is saved, also when the record comes back', () => {
      // The record changes, returns to its old content with another date, and is opened by a
      // second screen; the unsaved two copies of a must outlast all of it.
      run(open(saved), edit, follow(renamed), follow({ ...saved, date_update: 'later' }), open(renamed));
      expect(edits()).toMatchObject({ slots: { a: 2 }, mode: 'edit', editable: true });
      // Only the write gives up the edits: the copy now shows the saved deck and is back in view
      // mode.
      run({ type: 'UPDATE_DECK', id: id('deck'), deck: renamed, isWrite: true });
      expect(edits()).toMatchObject({ slots: { b: 1 }, mode: 'view' });
    });

    test('closes when a newer version was made from it', () => {
      // The edits are kept, but they can't be continued, because the deck now has a next version.
      run(open(saved), edit, follow({ ...saved, nextDeckId: id('next') }));
      expect(edits()).toMatchObject({ slots: { a: 2 }, editable: false });
    });

    test('ends with the last screen that shows it', () => {
      const close: StoreAction = { type: 'FINISH_DECK_EDIT', id: id('deck') };
      // Two screens open the deck and one closes it, so the edits must remain. The second close
      // removes the copy.
      run(open(saved), edit, open(saved), close);
      expect(edits()?.slots).toEqual({ a: 2 });
      run(close);
      expect(edits()).toBeUndefined();
    });
  });

  test('new options drop the hands that were drafted, and keep their size', () => {
    const meta: StoreAction = {
      type: 'UPDATE_DECK_EDIT',
      id: id('deck'),
      updates: { meta: { faction_selected: 'rogue' } },
    };
    // Changing the name must leave the drafted hand alone. Only the update with new `meta` drops
    // `current`, and the size of 5 stays for the next draft.
    run(
      { type: 'SET_CURRENT_DRAFT_SIZE', id: id('deck'), size: 5 },
      { type: 'SET_CURRENT_DRAFT', id: id('deck'), current: ['a'] },
      { type: 'UPDATE_DECK_EDIT', id: id('deck'), updates: { nameChange: 'x' } },
    );
    expect(store.getState().decks.draft.deck).toEqual({ size: 5, current: ['a'] });
    expect(run(meta).decks.draft.deck).toEqual({ size: 5 });
  });
});
