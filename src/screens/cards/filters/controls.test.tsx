/*
 * Tests the filter controls by pressing them and comparing what they report. The controls own no
 * state, so a small host component holds the filters, hands them down and takes every change back
 * in, which lets a second press start from the result of the first. The values that the controls
 * report are gathered in one array in order of arrival, without their setting names, and the tests
 * compare that array. The last test needs no drawing and checks the row order of the enemy
 * toggles.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { type ReactNode, useState } from 'react';
import { defaultFilterState, type FilterRange, type FilterState } from '@/model/filters';
import type { OnFilterChange } from '@/state/cards/filterSet';
import { FactionChooser } from './FactionChooser';
import { SliderChooser } from './SliderChooser';
import { sortToggles } from './TwoColumnSort';
import { enemyToggles } from './valueNames';

// Without this, controls of an earlier case would stay in the document and the label queries would
// find two.
afterEach(cleanup);

interface ScreenProps {
  first: Partial<FilterState>;
  draw: (filters: FilterState, onFilterChange: OnFilterChange) => ReactNode;
  written: unknown[];
}

function Screen({ first, draw, written }: ScreenProps) {
  const [filters, setFilters] = useState({ ...defaultFilterState, ...first });
  return draw(filters, (key, value) => {
    written.push(value);
    // One click can bring two changes, so each builds on the state before it; spreading `filters`
    // here would lose the first.
    setFilters((old) => ({ ...old, [key]: value }));
  });
}

/** Draws a control over filters that follow its changes, and notes these. */
function show(first: Partial<FilterState>, draw: ScreenProps['draw']) {
  const written: unknown[] = [];
  render(<Screen first={first} draw={draw} written={written} />);
  return written;
}

// From [3, 5], three presses lower the upper end to 4, then to 3, and the third takes the lower
// end along to [2, 2]. At the limit of 6 a press on + must report nothing, not the same range
// again.
test.each<[FilterRange, string, string, number, FilterRange[]]>([
  [[3, 3], 'Min', '+', 1, [[4, 4]]],
  [
    [3, 5],
    'Max',
    '−',
    3,
    [
      [3, 4],
      [3, 3],
      [2, 2],
    ],
  ],
  [[0, 6], 'Max', '+', 1, []],
])('from %j, %s %s', (cost, end, sign, presses, expected) => {
  const written = show({ cost }, (filters, onFilterChange) => (
    <SliderChooser
      label="Cost"
      max={6}
      values={filters.cost}
      setting="cost"
      enabled
      toggleName="costEnabled"
      onFilterChange={onFilterChange}
      onToggleChange={() => {}}
    />
  ));
  // Looked up afresh for each press, since the control is drawn again after a change. The sign for
  // less is the typographic minus, not a hyphen.
  const button = () => screen.getByLabelText(end).querySelector(`[aria-label="${sign}"]`) as Element;
  for (let i = 0; i < presses; i++) fireEvent.click(button());
  expect(written).toEqual(expected);
});

// The boxes keep an order of their own, whatever the order of `factions`. In these cases
// Multiclass comes with neutral, and mythos alone gives no box.
test.each([
  [['mythos'], []],
  [
    ['rogue', 'seeker'],
    ['Seeker', 'Rogue'],
  ],
  [
    ['mystic', 'seeker', 'guardian', 'rogue', 'survivor', 'neutral', 'mythos'],
    ['Guardian', 'Seeker', 'Rogue', 'Mystic', 'Survivor', 'Neutral', 'Multiclass', 'Mythos'],
  ],
])('classes on offer for %j', (factions, expected) => {
  show({}, (filters, onFilterChange) => (
    <FactionChooser
      factions={factions}
      selection={filters.factions}
      multiClass={false}
      onFilterChange={onFilterChange}
    />
  ));
  // `queryAllByRole` gives an empty array where `getAllByRole` would throw, and the first case
  // expects no boxes.
  expect(screen.queryAllByRole('checkbox').map((button) => button.getAttribute('aria-label'))).toEqual(expected);
});

test('cards of several classes are not a class', () => {
  const written = show({ factions: ['rogue'] }, ({ factions, multiClass }, onFilterChange) => (
    <FactionChooser
      factions={['rogue', 'neutral']}
      selection={factions}
      multiClass={multiClass}
      onFilterChange={onFilterChange}
    />
  ));
  fireEvent.click(screen.getByLabelText('Multiclass'));
  fireEvent.click(screen.getByLabelText('Rogue'));
  // Each click reports the classes and then the multiclass flag: ['rogue'] and true, then [] and
  // true. The flag survives the removal of the last class.
  expect(written).toEqual([['rogue'], true, [], true]);
});

test('opposite enemy filters share a row', () => {
  // Compared as strings, '0', '01', '1' and '11' rise in this order; the toggles without a `sort`
  // follow by label.
  const labels = sortToggles(enemyToggles(), 'en').map(({ label }) => label);
  expect(labels.slice(0, 6)).toEqual(['Elite', 'Non-Elite', 'Hunter', 'Non-Hunter', 'Alert', 'Aloof']);
});
