import { expect, test } from 'vitest';
import type { Deck } from './deck';
import { hasExperienceOf } from './scenarioResults';

const result = { scenario: 'A', scenarioCode: 'a', resolution: 'R1', xp: 3 };
const previousDeckId = { uuid: 'first', local: true };

test.each<[string, string[] | undefined, Partial<Deck>, boolean]>([
  ['the version that played', ['second'], { uuid: 'second', previousDeckId }, false],
  ['the version made after it', ['first'], { uuid: 'second', previousDeckId }, true],
  ['a new deck in place of the old one', ['other'], { uuid: 'second' }, false],
  ['any deck after a result of an earlier release', undefined, { uuid: 'second', previousDeckId }, false],
])('%s has the experience: %s', (_, playedDecks, deck, expected) => {
  expect(hasExperienceOf({ ...result, playedDecks }, { local: true, ...deck } as Deck)).toBe(expected);
});
