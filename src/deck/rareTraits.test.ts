/*
 * Checks which new cards a deck of two books and one tool rules out, by trait counts and by the
 * exemptions that override them.
 */
import { cardsMap, makeCard, makeInvestigator } from '../../test/cards';
import { forbiddenByTraits } from './rareTraits';

const seeker = { faction_code: 'seeker' };
const cards = cardsMap([
  makeCard('book', { ...seeker, real_traits: 'Item. Tome.' }),
  makeCard('tool', { ...seeker, real_traits: 'Item. Tool.' }),
]);

test.each([
  ['Item. Tome.', {}, true],
  ['Item. Tool.', {}, false],
  ['Item. Charm.', {}, false],
  ['Item.', { xp: 3 }, false],
  ['Item.', { faction_code: 'survivor' }, false],
  ['Item.', { subtype_code: 'weakness' }, false],
])('a card with the traits "%s" and %o', (real_traits, fields, forbidden) => {
  // Item stands on 3 copies, Tome on 2 and Tool on 1, so only the first row has both its traits
  // twice.
  const isForbidden = forbiddenByTraits(makeInvestigator('zci_00001'), { book: 2, tool: 1 }, cards);
  expect(isForbidden(makeCard('new', { ...seeker, real_traits, ...fields }))).toBe(forbidden);
});
