/*
 * Drives the upgrade hook against a real store kept in memory, to check that interrupted work is
 * taken up again without granting anything twice. The cases share `setUp`, which stores one deck
 * and hands out helpers that press, fail, restart and read. Progress is kept in the store, while
 * the press history and the error belong to the rendered hook.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import type { Deck } from '@/model/deck';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '../store/createStore';
import { LatestDeckLocal } from '../store/localModels';
import { deckActions } from './deckActions';
import { useDeckUpgradeAction } from './useDeckUpgradeAction';

afterEach(() => {
  vi.restoreAllMocks();
});

async function setUp() {
  const { store } = createAppStore(memoryKeyValue());
  const first = await store.dispatch(
    deckActions.saveNewDeck({ name: 'Deck', investigatorCode: '01001', slots: { exiled: 2, lost: 1 } }),
  );
  const failWrite = vi.spyOn(deckActions, 'saveDeckChanges');
  const onSaved = vi.fn();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const start = () => renderHook(() => useDeckUpgradeAction<string>('campaign', onSaved), { wrapper });
  let { result } = start();
  const versions = () => Object.values(store.getState().decks.all);
  const latest = () => versions().find(({ nextDeckId }) => !nextDeckId) as Deck;
  return {
    first,
    onSaved,
    versions,
    latest,
    error: () => result.current.error,
    // Renders the hook anew over the same store, so the press history and error are gone but the
    // begun change stays; `result` is reassigned so that the other helpers follow.
    restart: () => {
      result = start().result;
    },
    failNextWrite: () => failWrite.mockReturnValueOnce(() => Promise.reject(new Error('No room'))),
    upgrade: (deck: Deck, xp = 3) =>
      act(() =>
        result.current.upgradeDeck(
          new LatestDeckLocal(deck),
          xp,
          { won: 1, lost: 0 },
          { won: 1 },
          { exiled: 1 },
          'step',
        ),
      ),
    save: (deck: Deck) =>
      act(() => result.current.changeDeck(new LatestDeckLocal(deck), 2, { won: 1, lost: -1, never: -1 })),
  };
}

/**
 * One of the 2 `exiled` copies is taken, the count of 0 removes `lost`, and `won` is set to 1.
 */
const UPGRADED = { slots: { exiled: 1, won: 1 }, ignoreDeckLimitSlots: { won: 1 }, xp: 3 };

test('a burst of presses makes one version, with the story cards', async () => {
  const { first, upgrade, versions, latest, onSaved } = await setUp();
  expect(await upgrade(first)).toBe(true);
  expect(await upgrade(latest())).toBe(false);
  expect(versions()).toHaveLength(2);
  expect(latest().slots).toEqual(UPGRADED.slots);
  expect(onSaved.mock.calls).toMatchObject([[UPGRADED, 'step']]);
});

// The new version was made with 3 XP, so a retry with 5 leaves an adjustment of 5 - 3 = 2, and one
// with 3 leaves 0.
test.each([
  ['the old version', 3, 0],
  ['the new version', 3, 0],
  ['the old version', 5, 2],
])(
  'after half a failure and a restart, a retry with %s and %i XP does only what is missing',
  async (given, xp, xp_adjustment) => {
    const { first, upgrade, versions, latest, onSaved, error, failNextWrite, restart } = await setUp();
    // The version itself is still made; the write that adds the story cards fails after it.
    failNextWrite();
    expect(await upgrade(first)).toBe(false);
    expect(error()).toBe('No room');
    expect(onSaved).not.toHaveBeenCalled();

    restart();
    expect(await upgrade(given === 'the old version' ? first : latest(), xp)).toBe(true);
    expect(versions()).toHaveLength(2);
    expect(latest()).toMatchObject({ ...UPGRADED, xp_adjustment });
    expect(error()).toBeUndefined();
    expect(onSaved).toHaveBeenCalledOnce();
  },
);

test('a version that has a next one is not upgraded again', async () => {
  const { first, upgrade, versions, error } = await setUp();
  await upgrade(first);
  // Past the 1000 ms of `BURST`, so the refusal has to come from the upgrade and not from the
  // press guard.
  const later = performance.now() + 2000;
  vi.spyOn(performance, 'now').mockReturnValue(later);
  expect(await upgrade(first)).toBe(false);
  expect(error()).toMatch('already been upgraded');
  expect(versions()).toHaveLength(2);
});

test.each([
  ['upgrade', 2, UPGRADED],
  ['save', 1, { slots: { exiled: 2, won: 1 }, xp_adjustment: 2 }],
] as const)('when recording the %s fails, a retry only records it', async (kind, count, expected) => {
  const actions = await setUp();
  const { latest, onSaved, error } = actions;
  onSaved.mockRejectedValueOnce(new Error('Not recorded'));
  // The answer is not checked because it differs: an upgrade answers true before `onSaved` has
  // settled, a save waits for it and answers false.
  await actions[kind](latest());
  expect(error()).toBe('Not recorded');
  actions.restart();
  // A repeated save counts from the deck kept in `begun`: `won` is 0 + 1 and the adjustment 0 + 2.
  // Counted from the saved deck, they would become 2 and 4.
  expect(await actions[kind](latest())).toBe(true);
  expect(onSaved).toHaveBeenCalledTimes(2);
  expect(actions.versions()).toHaveLength(count);
  expect(latest()).toMatchObject(expected);
  expect(latest().slots).toEqual(expected.slots);
});
