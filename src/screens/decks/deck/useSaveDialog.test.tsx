/*
 * Tests what a save writes when it follows close on another change, or when the earlier version is
 * gone. The hook runs on the real store: edits are dispatched or pressed, `saveEdits` is called,
 * and the stored deck is read back. The tests share the store and the card database, so the deck
 * and its cards are stored anew before each one.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { DeckQuantityComponent } from '@/components/cardList/controls/DeckQuantityComponent';
import { useParsedDeckWithFetch } from '@/components/decks/useParsedDeck';
import type { Card } from '@/model/card';
import type { Deck } from '@/model/deck';
import { cardDatabase } from '@/state/cards/database';
import { store } from '@/state/store/store';
import { makeCard, makeInvestigator } from '../../../../test/cards';
import { useSaveDialog } from './useSaveDialog';

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const id = { uuid: 'new', local: true };
const old = { uuid: 'old', local: true };
/**
 * `spentXp` is 3, the price of its one card `a`. It names `old` as its earlier version, which each
 * test that cares about it stores or deletes itself.
 */
const deck: Deck = {
  ...id,
  name: 'Deck',
  investigator_code: 'inv',
  slots: { a: 1 },
  xp: 6,
  spentXp: 3,
  previousDeckId: old,
  date_creation: '',
  date_update: '',
};
/**
 * Reads the store at each call, so that `waitFor` sees the save arrive.
 */
const stored = () => store.getState().decks.all[id.uuid];
const { playerCards } = cardDatabase();

/**
 * Without a campaign id a save deals no weaknesses.
 */
function open() {
  return renderHook(() => useSaveDialog(useParsedDeckWithFetch(id, 'deck', 'edit'), undefined, vi.fn(), vi.fn()), {
    wrapper,
  });
}

beforeEach(() => {
  playerCards.storePlayerCards([makeInvestigator('inv'), makeCard('a', { xp: 3, taboo_set_id: 0 })]);
  store.dispatch({ type: 'NEW_DECK_AVAILABLE', id, deck });
});

test("a save right after another taboo list was chosen has that list's cost", async () => {
  // The earlier version holds no cards, so the full price of `a` counts as spent: 3 without a
  // taboo list, 3 + 2 = 5 with list 5.
  const previous: Deck = { ...deck, uuid: old.uuid, slots: {}, previousDeckId: undefined, nextDeckId: id };
  store.dispatch({ type: 'NEW_DECK_AVAILABLE', id: old, deck: previous });
  // Holds back the cards of the new list until the save has been asked for. A promise runs its
  // executor at once, so `answer` is already the real one when it is called.
  let answer: (cards: Card[]) => void = () => {};
  vi.spyOn(cardDatabase(), 'getCards').mockReturnValue(
    new Promise((done) => {
      answer = done;
    }),
  );
  const { result } = open();
  act(() => store.dispatch({ type: 'UPDATE_DECK_EDIT', id, updates: { tabooSetChange: 5 } }));
  act(() => result.current.saveEdits());
  await act(async () => answer([makeCard('a', { xp: 3, extra_xp: 2, taboo_set_id: 5 })]));
  await waitFor(() => expect(stored()).toMatchObject({ taboo_id: 5, spentXp: 5 }));
});

test('a deck whose earlier version is gone keeps what it spent when it is saved', async () => {
  // With no earlier version left to compare with, the stored 3 must survive; the new name only
  // gives the save something to do.
  store.dispatch({ type: 'DELETE_DECK', id: old, deleteAllVersions: false });
  const { result } = open();
  act(() => store.dispatch({ type: 'UPDATE_DECK_EDIT', id, updates: { nameChange: 'New' } }));
  act(() => result.current.saveEdits());
  await waitFor(() => expect(stored()).toMatchObject({ name: 'New', spentXp: 3 }));
});

test('a save takes along the press just before it, beside earlier changes', async () => {
  const { result } = open();
  render(<DeckQuantityComponent deckId={id} code="a" limit={2} />, { wrapper });
  act(() => store.dispatch({ type: 'UPDATE_DECK_EDIT', id, updates: { nameChange: 'New' } }));
  // Takes the one copy of `a` to zero, which removes its slot: hence the empty `slots` below. The
  // save follows directly, and the name changed before must not get lost.
  fireEvent.click(screen.getByRole('button', { name: '−' }));
  act(() => result.current.saveEdits());
  await waitFor(() => expect([stored()?.name, stored()?.slots]).toEqual(['New', {}]));
});
