import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Deck, OpenDeckEdits } from '@/model/deck';
import { cardDatabase } from '@/state/cards/database';
import { store } from '@/state/store/store';
import { makeCard, makeInvestigator } from '../../../test/cards';
import { useDeckEditState } from './useDeckEditState';
import { useParsedDeck, useParsedDeckWithFetch } from './useParsedDeck';

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const id = { uuid: 'd', local: true };
const deck: Deck = {
  ...id,
  name: 'Deck',
  investigator_code: 'inv',
  slots: { a: 1, b: 1 },
  date_creation: '',
  date_update: '',
};

beforeEach(() => {
  vi.useFakeTimers();
  cardDatabase().playerCards.storePlayerCards([makeInvestigator('inv'), makeCard('a'), makeCard('b')]);
  store.dispatch({ type: 'NEW_DECK_AVAILABLE', id, deck });
});
afterEach(() => {
  vi.useRealTimers();
});

const edit = (updates: Partial<OpenDeckEdits>) => act(() => store.dispatch({ type: 'UPDATE_DECK_EDIT', id, updates }));
/**
 * Matches the parse delay in `useParsedDeck`; a shorter step would leave the old parse in place.
 */
const rest = () => act(() => vi.advanceTimersByTime(200));

test('all screens over a deck share one parse, a moment after the last change', () => {
  // This hook holds the deck open and creates its edits; the second one only reads them.
  const first = renderHook(() => useParsedDeckWithFetch(id, 'deck', 'edit'), { wrapper });
  const second = renderHook(() => useParsedDeck(id, 'cards'), { wrapper });
  const both = () => [first, second].map(({ result }) => result.current.parsedDeck);
  const [before, shared] = both();
  expect(before?.normalCardCount).toBe(2);
  // `toBe` compares identity, so an equal result from a second parse would fail.
  expect(shared).toBe(before);

  edit({ slots: { a: 2, b: 1 } });
  // Before the delay ends, the new slots are in the edits but the parse is still the old one. The
  // mode is the one the first screen chose, as the second passed none.
  expect(second.result.current).toMatchObject({ mode: 'edit', dirty: true, parsedDeck: before });
  rest();
  const [after, sharedAfter] = both();
  // Two copies of a and one of b.
  expect(after?.normalCardCount).toBe(3);
  expect(sharedAfter).toBe(after);
});

test('what is unsaved outlives a refresh and a second screen, and ends with the last one', () => {
  const open = () => renderHook(() => useDeckEditState(useParsedDeckWithFetch(id, 'deck')), { wrapper });
  const first = open();
  expect(first.result.current).toMatchObject({ hasPendingEdits: false, mode: 'view' });
  edit({ slots: { a: 2, b: 1 } });
  // Replaces the stored deck with a new object that has the same slots, as a refresh would. The
  // edits must still hold the second copy of a, hence the addition of 1 expected below.
  act(() => store.dispatch({ type: 'UPDATE_DECK', id, deck: { ...deck, name: 'New name' } }));
  const second = open();
  second.unmount();
  expect(first.result.current).toMatchObject({
    hasPendingEdits: true,
    mode: 'edit',
    slotDeltas: { additions: { a: 1 } },
  });
  // The second screen's closing left the edits alone; closing the last holder removes them.
  first.unmount();
  expect(store.getState().deckEdits.edits).toEqual({});
});
