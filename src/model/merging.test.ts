/*
 * Exercises the merges chosen for campaign notes, scenario results and investigator fields.
 * Arguments are the common starting value, my version and the newest one, optionally followed by
 * whether mine may have arrived before. Swapping the last two versions can change the order of
 * entries, since the newest one sets it.
 */
import type { CampaignNotes } from './campaign';
import { campaignFields, investigatorFields } from './campaignFields';

const notes = (...sections: [title: string, ...notes: string[]][]): CampaignNotes => ({
  sections: sections.map(([title, ...entries]) => ({ title, notes: entries })),
});

test('notes of two players come together, also when they are sent twice', () => {
  const { merge } = campaignFields.campaignNotes;
  const from = notes(['Log', 'The house stands', 'Lita is lost']);
  const mine = notes(['Log', '~The house stands', 'Lita is lost', 'I was late'], ['Mine']);
  const theirs = notes(['Log', 'The house stands', 'They were early']);
  expect(merge(from, mine, theirs)).toEqual(
    notes(['Log', '~The house stands', 'They were early', 'I was late'], ['Mine']),
  );
  // Sent again, because the answer was lost.
  const merged = merge(from, mine, theirs);
  expect(merge(from, mine, merged)).toEqual(merged);
  expect(merge(from, mine, from)).toEqual(mine);
});

// Doom starts at 2: 3 + 4 - 2 = 5, while 1 + 0 - 2 = -1 is raised to 0. In the last row both sides
// already say 3, so it stays 3 instead of becoming 4.
test.each([
  ['add up', [3, 0], [4, 0], [5, 0], false],
  ['never fall below none', [1, 0], [0, 0], [0, 0], false],
  ['count once when they are sent again, whatever the other counts beside them', [3, 0], [3, 1], [3, 1], true],
])('the counts of two players %s', (_, mine, theirs, expected, isSent) => {
  const log = ([doom, doubt]: number[]): CampaignNotes => ({
    counts: [
      { title: 'Doom', count: doom },
      { title: 'Doubt', count: doubt },
    ],
  });
  expect(campaignFields.campaignNotes.merge(log([2, 0]), log(mine), log(theirs), isSent)).toEqual(log(expected));
});

test('a section comes back when one player removes it while another writes in it', () => {
  const { merge } = campaignFields.campaignNotes;
  const [from, written, removed] = [notes(['A'], ['B']), notes(['A', 'New'], ['B']), notes(['B'])];
  // The newest notes no longer have a place for "A", so it returns at the end. In the reverse case
  // they still hold it, and it stays first.
  expect(merge(from, written, removed)).toEqual(notes(['B'], ['A', 'New']));
  expect(merge(from, removed, written)).toEqual(notes(['A', 'New'], ['B']));
});

test('a result that was corrected keeps its place, and two scenarios of their own are two', () => {
  const { merge } = campaignFields.scenarioResults;
  const result = (scenarioCode: string, xp: number, scenario = '') => ({ scenario, scenarioCode, resolution: 'R', xp });
  const [mine, theirs] = [result('custom', 1, 'Mine'), result('custom', 1, 'Theirs')];
  // Both share the code "custom", yet their differing scenario names keep them apart.
  expect(merge([], [mine], [theirs])).toEqual([theirs, mine]);
  expect(merge([result('a', 1)], [result('a', 2)], [result('a', 1), result('b', 3)])).toEqual([
    result('a', 2),
    result('b', 3),
  ]);
});

test('experience that two players earned adds up, and trauma is merged field by field', () => {
  // 4 + 3 - 1: the starting point is contained in both values and counts once.
  expect(investigatorFields.availableXp.merge(1, 3, 4)).toBe(6);
  expect(investigatorFields.killed.merge(false, false, true)).toBe(true);
});
