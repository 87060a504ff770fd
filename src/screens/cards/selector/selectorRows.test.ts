/*
 * Checks the labels by which screen readers tell switches apart. Three cards share the name
 * "Folio", so they get the long label, while "Lamp" stands alone and keeps its name.
 */
import { makeCard } from '../../../../test/cards';
import { selectorRows } from './selectorRows';

const CARDS = [
  makeCard('a', { name: 'Folio', subname: 'Deciphered', xp: 4, pack_name: 'Mill' }),
  makeCard('b', { name: 'Folio', xp: 0, pack_name: 'Core' }),
  makeCard('c', { name: 'Folio', xp: 0, pack_name: 'Mill' }),
  makeCard('d', { name: 'Lamp', xp: 1, pack_name: 'Core' }),
];

test.each([
  [false, ['Folio, Deciphered, Level 4, Mill', 'Folio, Level 0, Core', 'Folio, Level 0, Mill', 'Lamp']],
  [true, ['Folio', 'Lamp']],
])('cards of one name are told apart where several are listed (only the first: %s)', (uniqueName, labels) => {
  // With `uniqueName` only card 'a' remains of the three, so its short name is enough.
  const rows = selectorRows(CARDS, { loading: false, sorted: false, term: '', uniqueName });
  expect(rows).toMatchObject(labels.map((label) => ({ label })));
});
