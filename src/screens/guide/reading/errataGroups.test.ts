/*
 * Checks how the cards of one erratum are merged into lines by name.
 */
import { cardsMap, makeCard } from '../../../../test/cards';
import { errataGroups } from './errataGroups';

test('cards of one name share a line, and unknown ones have none', () => {
  const cards = cardsMap([
    makeCard('01014', { name: 'Rat', position: 14, cycle_code: 'core' }),
    makeCard('01012', { name: 'Rat', position: 12, cycle_code: 'core' }),
    makeCard('z0001', { name: 'Eel', position: undefined, cycle_code: 'fan', pack_code: 'zdm' }),
  ]);
  // The Rats come as 14 and then 12, yet the range runs from lowest to highest. The fan card takes
  // its pack code as glyph, and its missing position counts as 0.
  expect(errataGroups(['01014', 'gone', 'z0001', '01012'], cards)).toEqual([
    { name: 'Rat', glyph: 'core', positions: '12 - 14' },
    { name: 'Eel', glyph: 'zdm', positions: '0' },
  ]);
});
