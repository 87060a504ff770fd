/*
 * Checks the number of copies in each starter deck and the cards that go with a chosen deck size.
 */
import { specialMetaSlots } from './meta';
import { starterDecks } from './starterDecks';

test('starter decks are whole decks', () => {
  for (const slots of Object.values(starterDecks.cards)) {
    // Without a start value, `reduce` throws on an empty deck.
    expect(Object.values(slots ?? {}).reduce((sum, count) => sum + count)).toBe(33);
  }
  const size = starterDecks.meta['06002']?.deck_size_selected ?? '';
  expect(starterDecks.cards['06002']).toMatchObject(
    specialMetaSlots('06002', { key: 'deck_size_selected', value: size }) ?? {},
  );
});
