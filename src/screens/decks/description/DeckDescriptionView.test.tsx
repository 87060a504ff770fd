/*
 * Checks when typed notes reach the deck's pending edits, and when they can be typed at all.
 * `show` stores a deck, starts its edit and renders the view; the tests then press and type like a
 * user and read the edits from the store. The store is shared, so the edit is finished after each
 * test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Deck } from '@/model/deck';
import { deckEditActions } from '@/state/decks/deckEditActions';
import { store } from '@/state/store/store';
import { DeckDescriptionView } from './DeckDescriptionView';

const id = { uuid: 'd', local: true };
const deck: Deck = {
  ...id,
  name: 'Deck',
  investigator_code: 'inv',
  slots: {},
  description_md: 'Old notes',
  date_creation: '',
  date_update: '',
};
const edits = () => store.getState().deckEdits.edits.d;
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });

/**
 * The deck and its edit are in the store before the view renders, so its first render already
 * finds both.
 */
function show(shown = deck) {
  store.dispatch({ type: 'NEW_DECK_AVAILABLE', id, deck: shown });
  store.dispatch(deckEditActions.startDeckEdit(id, shown, true));
  return render(
    <Provider store={store}>
      <DeckDescriptionView componentId="notes" id={id} />
    </Provider>,
  );
}
afterEach(() => void store.dispatch(deckEditActions.finishDeckEdit(id)));

test('typed notes outlive a refresh of the deck, and leaving keeps them', () => {
  const { unmount } = show();
  press('Edit');
  type('New notes');
  // The refresh brings different notes on purpose: if the view took them over, the text box would
  // lose what was typed.
  const refreshed = { ...deck, description_md: 'Notes from elsewhere' };
  act(() => {
    store.dispatch({ type: 'UPDATE_DECK', id, deck: refreshed });
    store.dispatch(deckEditActions.followDeck(id, refreshed, true));
  });
  expect(screen.getByRole<HTMLTextAreaElement>('textbox').value).toBe('New notes');
  // Typed text stays within the view until the user leaves or saves; only the unmount below puts
  // it into the edits.
  expect(edits()?.descriptionChange).toBeUndefined();
  unmount();
  expect(edits()?.descriptionChange).toBe('New notes');
});

test('clearing the notes is a change like any other', () => {
  show();
  press('Edit');
  type('');
  press('Save');
  expect(screen.queryByText('Old notes')).toBeNull();
  // An empty string is a change, while undefined means none, so the old notes must not come back.
  expect(edits()?.descriptionChange).toBe('');
});

test('the notes of a website deck are only read while nobody is signed in there', () => {
  // Without `local` and with a numeric id this is a website deck; the test sets up no sign-in, so
  // the notes show but the button doesn't.
  show({ ...deck, local: undefined, id: 7, user_id: 3 });
  expect(screen.getByText('Old notes')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull();
});
