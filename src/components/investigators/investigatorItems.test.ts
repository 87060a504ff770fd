/*
 * Feeds five fixed cards to the section builder and compares its whole output, flattened to one
 * string, so a wrong order, title or count fails the same assertion. The second test turns one
 * card down through one condition of `isOffered` at a time.
 */
import { expect, test } from 'vitest';
import type { Card } from '@/model/card';
import { SORT_BY_FACTION, SORT_BY_PACK, SORT_BY_TITLE, type SortType } from '@/model/sort';
import { investigatorItems, isOffered } from './investigatorItems';

const card = (name: string, pack_code: string, more: Partial<Card> = {}) =>
  ({ code: name, name, pack_code, pack_name: pack_code, faction_name: 'Guardian', ...more }) as Card;
/**
 * The builder doesn't sort, so cards that share a section have to stand together here. Eve's empty
 * pack code keeps her behind the button even when everything counts as owned.
 */
const investigators = [
  card('Ann', 'core'),
  card('Bob', 'far'),
  card('Cid', 'far'),
  card('Dan', 'box', { cycle_code: 'investigator', cycle_name: 'Starter decks' }),
  card('Eve', ''),
];

interface Situation {
  sort: SortType;
  collection?: Record<string, boolean>;
  ignoreCollection?: boolean;
  expanded?: string;
}
/** One word for each row: a title, a name, or the number behind the button at a section's end. */
function rows({ sort, collection = {}, ignoreCollection = false, expanded }: Situation): string {
  // The key has to equal the section id that the builder makes from the sort keys and the title,
  // as in `faction-Guardian`.
  const flags = expanded ? { [expanded]: true } : {};
  return investigatorItems({ investigators, sort: [sort], collection, ignoreCollection, expanded: flags })
    .map((item) => {
      if (item.type === 'header') return item.title.toUpperCase();
      return item.type === 'investigator' ? item.card.name : item.count;
    })
    .join(' ');
}

// By pack, Ann, Bob and Cid count as owned; Dan's section takes its cycle's name and holds back 1,
// and Eve has no pack name, hence "N/A 1".
test.each<[string, Situation, string]>([
  ['one section by title', { sort: SORT_BY_TITLE }, 'ALL INVESTIGATORS Ann 4'],
  ['by pack', { sort: SORT_BY_PACK, collection: { far: true } }, 'CORE Ann FAR Bob Cid STARTER DECKS 1 N/A 1'],
  ['expanded', { sort: SORT_BY_FACTION, expanded: 'faction-Guardian' }, 'GUARDIAN Ann Bob Cid Dan Eve 0'],
  [
    'everything counts as owned',
    { sort: SORT_BY_TITLE, ignoreCollection: true },
    'ALL INVESTIGATORS Ann Bob Cid Dan 1',
  ],
  ['no core set', { sort: SORT_BY_TITLE, collection: { no_core: true } }, 'ALL INVESTIGATORS 5'],
])('%s', (_, situation, shown) => {
  expect(rows(situation)).toBe(shown);
});

test('offers investigators by search, code and kind', () => {
  const parallel = card('Ann', 'par', { altArtInvestigator: true, traits: 'Medic.' });
  expect(isOffered(parallel, { searchTerm: '' })).toBe(false);
  const offered = (more: object) =>
    isOffered(parallel, { searchTerm: '', includeParallelInvestigators: true, ...more });
  // The words match in different fields: "medic" in the traits, "guard" in the faction name.
  expect(offered({ searchTerm: 'medic guard' })).toBe(true);
  expect(offered({ searchTerm: 'nurse' })).toBe(false);
  expect(offered({ filterInvestigators: ['Ann'] })).toBe(false);
  expect(offered({ onlyInvestigators: ['Bob'] })).toBe(false);
  expect(offered({ filterInvestigator: () => false })).toBe(false);
});
