/*
 * Checks the search, the tag offers and the hiding against one small list of decks, with plain
 * objects for cards. The last deck names an investigator that the map lacks, which is how a card
 * still being loaded looks to the filter.
 */
import { expect, test } from 'vitest';
import type { Card } from '@/model/card';
import type { MiniDeckModel } from '@/model/views';
import { filterDecks, hideDecks, offeredTags } from './filterDecks';

const deck = (name: string, investigator: string, ...tags: string[]): MiniDeckModel => ({
  id: { uuid: name, local: true },
  name,
  investigator,
  tags,
  date_update: '',
});
const decks = [
  deck('On the Road', 'g'),
  deck('Alone', 'g', 'solo'),
  deck('For two', 's', 'solo', 'beginner'),
  deck('With friends', 's', 'guardian', 'multiplayer'),
  deck('Loading', 'unknown'),
];
const card = (name: string, faction_code: string) => ({ name, faction_code }) as Card;
const investigators = { g: card('Wendy', 'guardian'), s: card('Rex', 'seeker') };
const found = (term: string, ...tags: string[]) =>
  filterDecks(decks, investigators, term, tags).map(({ name }) => name);

// "wendy road" matches across investigator and deck name together. "On the Road" has no tags, so
// it counts as guardian through Wendy; "Alone" has a tag of its own and doesn't.
test('search and tags narrow the decks down; one whose investigator is not known yet stays', () => {
  expect(found('wendy road')).toEqual(['On the Road', 'Loading']);
  expect(found('', 'guardian')).toEqual(['On the Road', 'With friends', 'Loading']);
  expect(found('', 'solo', 'beginner')).toEqual(['For two', 'Loading']);
});

test('offers the tags that decks carry, then those that go with a chosen one', () => {
  expect(offeredTags(decks, [])).toEqual(['beginner', 'guardian', 'multiplayer', 'solo']);
  expect(offeredTags(decks, ['solo'])).toEqual(['beginner']);
});

test('hides decks and tells each reason once', () => {
  const [shown, reasons] = hideDecks(decks, ({ investigator }) => (investigator === 's' ? 'other' : undefined));
  expect([shown.length, reasons]).toEqual([3, ['other']]);
});
