/*
 * Checks the class patterns, the picture crops and the investigator rows, mostly through what ends
 * up in the rendered page. The crop cases call `cropOf` directly and compare numbers. For the
 * portrait the navigation is replaced by a spy, so a tap is judged by the screen and the
 * properties it asks for.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Text, View } from 'react-native';
import { shell } from '@/ui/navigation/shell';
import { makeCard, makeInvestigator } from '../../../test/cards';
import { AnimatedCompactInvestigatorRow } from './AnimatedCompactInvestigatorRow';
import { CompactInvestigatorRow } from './CompactInvestigatorRow';
import { cropOf } from './crops';
import { FactionPattern } from './FactionPattern';
import { InvestigatorImage } from './InvestigatorImage';

// `screen` searches the whole document, so what one test rendered must be gone before the next.
afterEach(cleanup);

test('a pattern is cut where the band is narrow and stretched where it is wide; each has a name of its own', () => {
  const { container } = render(
    <View>
      <FactionPattern faction="guardian" width={300} height={48} />
      <FactionPattern faction="guardian" width={400} height={57} />
      <FactionPattern faction="rogue" width={400} height={48} />
    </View>,
  );
  const patterns = [...container.querySelectorAll('pattern')];
  // The guardian pattern is made for 344 by 48. A band of 300 leaves it unscaled, one of 400 by 57
  // stretches it both ways. The rogue pattern doesn't stretch and keeps its 360 in a band of 400.
  expect(patterns.map((pattern) => [pattern.getAttribute('width'), pattern.getAttribute('patternTransform')])).toEqual([
    ['344', 'scale(1 1)'],
    ['400', `scale(${400 / 344} ${57 / 48})`],
    ['360', 'scale(1 1)'],
  ]);
  // Two patterns here belong to the same class but differ in scale; with a shared id one band
  // would be filled with the other's pattern.
  const filled = [...container.querySelectorAll('svg > path')].map((path) => path.getAttribute('fill'));
  expect(filled).toEqual(patterns.map(({ id }) => `url(#${id})`));
  expect(new Set(filled).size).toBe(3);
});

// Only the listed fields are compared. For the asset the size is enough: 170 by 210 can't come
// from the box for `yithian`, which is 190 by 150.
test.each([
  ['an investigator', { card: makeCard('01001') }, { top: -36, left: -20 }],
  ['one with its face elsewhere', { card: makeCard('02004') }, { top: -36 * 0.92, left: -10 }],
  [
    'an asset in another body',
    { card: makeCard('1', { type_code: 'asset' }), yithian: true },
    { width: 170, height: 210 },
  ],
  ['a picture alone', {}, { top: -36 * 0.6, left: -20 * 3.9 }],
])('the piece of the picture that shows %s', (_, picture, expected) => {
  expect(cropOf('small', picture)).toMatchObject(expected);
});

test('a tap on a portrait opens the card; without a card nothing can be pressed', () => {
  const push = vi.spyOn(shell, 'push').mockImplementation(() => {});
  render(<InvestigatorImage card={makeCard('01001')} backCard={makeCard('90001')} componentId="here" />);
  fireEvent.click(screen.getByRole('button'));
  expect(push).toHaveBeenCalledWith(
    'here',
    'Card',
    expect.objectContaining({ id: '01001', back_id: '90001', showSpoilers: true }),
    expect.anything(),
  );
  // Without this the button of the first portrait would still be found below.
  cleanup();
  render(<InvestigatorImage componentId="here" image="https://example.com/a.jpg" />);
  expect(screen.queryByRole('button')).toBeNull();
});

// The empty name gives way to the card's own, "Card 1", while the empty description counts as
// given and keeps "Second" out.
test('an empty description takes the place of the second name, an empty name does not', () => {
  render(
    <CompactInvestigatorRow
      investigator={makeInvestigator('1', { subname: 'Second' })}
      width={300}
      name=""
      description=""
    />,
  );
  expect(screen.getByText('Card 1')).toBeTruthy();
  expect(screen.queryByText('Second')).toBeNull();
});

// The `open` property alone decides whether the content shows, so a disabled row can still be
// opened from outside.
test('a disabled row cannot be pressed, yet opens', () => {
  const toggle = vi.fn();
  const row = (open: boolean, disabled: boolean) => (
    <AnimatedCompactInvestigatorRow width={300} name="Row" open={open} toggleOpen={toggle} disabled={disabled}>
      <Text>Inside</Text>
    </AnimatedCompactInvestigatorRow>
  );
  const { rerender } = render(row(false, true));
  expect([screen.queryByText('Inside'), screen.queryByRole('button')]).toEqual([null, null]);
  rerender(row(true, true));
  expect(screen.getByText('Inside')).toBeTruthy();
  rerender(row(true, false));
  fireEvent.click(screen.getByRole('button'));
  expect(toggle).toHaveBeenCalledOnce();
});
