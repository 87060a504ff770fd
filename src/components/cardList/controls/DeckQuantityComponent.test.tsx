/*
 * Presses the buttons of the real component over the real store, with the clock standing still
 * until a test moves it. A test opens a deck edit through show, presses, looks at what is drawn,
 * then lets the time pass and looks at what the store holds. The store, the id and the badge flag
 * are shared by the tests, so each test has to leave them as it found them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Deck } from '@/model/deck';
import { deckEditActions } from '@/state/decks/deckEditActions';
import { store } from '@/state/store/store';
import { DeckQuantityComponent, type DeckQuantityProps } from './DeckQuantityComponent';

/**
 * Hoisted because vi.mock is lifted above the imports and its factory needs this object. The flag
 * is read at each call of toggleButtonMode, so a test can set it before it renders.
 */
const badge = vi.hoisted(() => ({ instead: false }));
vi.mock('@/ui/metrics', async (original) => ({ ...(await original<object>()), toggleButtonMode: () => badge.instead }));
vi.useFakeTimers();
const id = { uuid: 'd', local: true };
const edits = () => store.getState().deckEdits.edits.d;

function show(deck: Partial<Deck>, props: Partial<DeckQuantityProps> = {}) {
  const saved = { uuid: 'd', local: true, name: 'D', investigator_code: '01001', slots: {}, ...deck } as Deck;
  // The edit has to be open before the first render, since the component reads its count from
  // there.
  store.dispatch(deckEditActions.startDeckEdit(id, saved, true, 'edit'));
  render(
    <Provider store={store}>
      <DeckQuantityComponent deckId={id} code="c" limit={2} {...props} />
    </Provider>,
  );
}
afterEach(() => {
  badge.instead = false;
  store.dispatch(deckEditActions.finishDeckEdit(id));
});

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * 100 ms is well beyond the delay of 20 ms before a press is stored; act lets React draw the
 * result.
 */
const rest = () => act(() => void vi.advanceTimersByTime(100));

test('quick presses build on each other and show before the deck hears of them', () => {
  show({}, { limit: 3 });
  for (let i = 0; i < 4; i++) press('+');
  expect(screen.getByText('×3')).toBeTruthy();
  expect(edits()?.slots).toEqual({});
  rest();
  expect(edits()?.slots).toEqual({ c: 3 });
});

test('quick taps on the badge, which small iPhones have, build on each other while the first ones are stored', () => {
  badge.instead = true;
  show({});
  // With a limit of 2 the third tap goes round to 0. Each text is read before the clock moves, so
  // it is the count that the tap itself drew, not the stored one.
  const shown = [0, 1, 2, 3, 4].map(() => {
    fireEvent.click(screen.getByRole('button'));
    const text = screen.getByRole('button').textContent;
    act(() => void vi.advanceTimersByTime(70));
    return text;
  });
  expect(shown).toEqual(['×1', '×2', '×0', '×1', '×2']);
  rest();
  rest();
  expect(edits()?.slots).toEqual({ c: 2 });
});

test.each([
  ['below the limit', 1, { side: {}, slots: { c: 2 } }],
  ['with its limit reached, where the copy would get lost', 2, undefined],
])('a copy moves to a deck %s', (_, count, expected) => {
  show({ slots: { c: count }, sideSlots: { c: 1 } }, { mode: 'side' });
  const button = screen.queryByRole('button', { name: 'Move to deck' });
  expect(!!button).toBe(!!expected);
  // With 2 copies and a limit of 2 there is no button and nothing to press. With 1 copy the test
  // goes on to 2 in the deck and an empty side deck.
  if (!button) return;
  fireEvent.click(button);
  rest();
  expect(edits()).toMatchObject(expected ?? {});
});

test('an extra deck takes one copy, and copies outside the deck limit are not counted', () => {
  // The limit is still the 2 that show passes; the mode alone lowers it to 1, so one press is
  // enough to disable the button.
  show({}, { mode: 'extra' });
  press('+');
  rest();
  expect(screen.getByRole('button', { name: '+' }).getAttribute('aria-disabled')).toBe('true');
  expect(edits()?.meta.extra_deck).toBe('c');
});
