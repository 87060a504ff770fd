/*
 * Compares the list of the sort dialog as text, with "|" for the header between chosen and other
 * keys.
 */
import { OTHER, selectedSorts, sortItems } from './sortItems';

test.each([
  ['the chosen keys first', ['type', 'slot'], false, 'type slot | faction cost cycle pack title xp id'],
  [
    'encounter sets in their own mode',
    ['encounter_set'],
    true,
    'encounter_set | type slot faction cost cycle pack title xp id',
  ],
  [
    'encounter sets while they are chosen',
    ['encounter_set'],
    false,
    'encounter_set | type slot faction cost cycle pack title xp id',
  ],
  ['none chosen', [], true, '| type slot faction cost cycle pack title xp id encounter_set'],
] as const)('lists %s', (_, selection, mythosMode, items) => {
  const listed = sortItems([...selection], mythosMode);
  expect(listed.map((item) => (item === OTHER ? '|' : item)).join(' ')).toBe(items);
  // The way back must give the selection in its order, also when it is empty and the header comes
  // first.
  expect(selectedSorts(listed)).toEqual(selection);
});
