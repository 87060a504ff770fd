/*
 * Renders card rows against one shared store and reads the outcome from the text of each render's
 * own container, where an icon shows up as a character of the icon font. The tests depend on their
 * order: the colorblind setting turned on in the second one stays on for those after it. The last
 * test calls levelGlyph directly, without rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '@/state/store/createStore';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { makeCard } from '../../../test/cards';
import { levelGlyph } from './CardCostIcon';
import { CardSearchResult } from './CardSearchResult';

const { store } = createAppStore(memoryKeyValue());
const show = (row: ReactNode) => render(<Provider store={store}>{row}</Provider>).container.textContent ?? '';
const glyph = (name: string) => String.fromCodePoint(KelmoraIcon.glyphs.get(name) ?? 0);

test('a double tap opens a card once', () => {
  const now = vi.spyOn(performance, 'now');
  const onPressId = vi.fn();
  const card = makeCard('dog');
  show(<CardSearchResult id="a.dog" card={card} onPressId={onPressId} />);
  const pressAt = (time: number) => {
    now.mockReturnValue(time);
    act(() => void fireEvent.click(screen.getByRole('button')));
  };
  // The press at 6800 is still ignored although it comes 1800 ms after the one that opened the
  // card. The one at 7800, 1000 ms after the last ignored press, gets through.
  for (const time of [5000, 5900, 6800]) pressAt(time);
  expect(onPressId.mock.calls).toEqual([['a.dog', card]]);
  pressAt(7800);
  expect(onPressId).toHaveBeenCalledTimes(2);
});

test('names the class of a card where its colours do not tell', () => {
  const asset = makeCard('dog', { type_code: 'asset', faction_code: 'seeker' });
  const skill = makeCard('wit', { type_code: 'skill', faction_code: 'seeker' });
  // Splitting gives one part more than there are glyphs: two glyphs make three parts, hence 2.
  const count = (text: string, name: string) => text.split(glyph(name)).length - 1;
  expect(count(show(<CardSearchResult card={asset} />), 'seeker')).toBe(0);
  expect(count(show(<CardSearchResult card={{ ...asset, faction2_code: 'rogue' }} />), 'rogue')).toBe(1);
  // Has to follow the first count, which expects no seeker glyph while the setting is off.
  act(() => void store.dispatch({ type: 'SET_MISC_SETTING', setting: 'colorblind', value: true }));
  expect(count(show(<CardSearchResult card={asset} />), 'seeker')).toBe(1);
  // the one in its badge
  expect(count(show(<CardSearchResult card={skill} />), 'seeker')).toBe(1);
});

test('a taboo list’s change of price shows as marks', () => {
  const card = makeCard('dog', { taboo_set_id: 5, extra_xp: 2 });
  expect(show(<CardSearchResult card={card} />)).toContain(`••${glyph('tablet')}`);
  expect(show(<CardSearchResult card={{ ...card, taboo_placeholder: true }} />)).not.toContain(glyph('tablet'));
});

// An xp of 0 is a level of its own, unlike a missing xp; customization options lead to level_none
// even with xp 0.
test.each([
  [{ xp: 0 }, 'level_0'],
  [{ xp: 5 }, 'level_5'],
  [{}, 'level_none'],
  [{ xp: 0, customization_options: [{ index: 0 }] }, 'level_none'],
])('the badge of %o', (card, name) => expect(levelGlyph(card)).toBe(name));
