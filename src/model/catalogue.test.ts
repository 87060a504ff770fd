/*
 * Pins what the catalogue answers for a cycle code: starting bags, log titles, scenario lists and
 * rewards. Recorded results and log headings are then matched back to the cycle's own entries.
 * Expected names are English, so the cases depend on translate yielding English texts.
 */
import { scenarioRewards } from '@/content/catalogue/scenarios';
import {
  campaignName,
  campaignScenarios,
  completedScenario,
  getCampaignLog,
  getChaosBag,
  withOwnTitles,
} from './catalogue';

/**
 * A missing bag sums to 0, so it shows up as a wrong total and not as a thrown error.
 */
const tokens = (cycle: string, difficulty: string) =>
  Object.values(getChaosBag(cycle, difficulty) ?? {}).reduce((sum, count) => sum + count, 0);

// toEqual tells a count of 0 from an absent key, so a bag listing -6 with 0 would fail.
test('a bag holds only the tokens that it has', () => {
  expect(getChaosBag('eoe', 'expert')).toEqual({
    '0': 1,
    '-1': 1,
    '-2': 2,
    '-3': 1,
    '-4': 2,
    '-5': 1,
    '-7': 1,
    frost: 3,
    skull: 2,
    cultist: 1,
    tablet: 1,
    auto_fail: 1,
    elder_sign: 1,
  });
  expect(getChaosBag('fhv', 'standard')).not.toHaveProperty('auto_fail');
  // An unknown difficulty gives an empty bag for tde but undefined for core; callers have to cope
  // with both.
  expect(getChaosBag('tde', 'nonsense')).toEqual({});
  expect(getChaosBag('core', 'nonsense')).toBeUndefined();
});

test('a return starts like its base', () => {
  expect(tokens('rttic', 'hard')).toBe(21);
  expect(getCampaignLog('rttfa')).toEqual({
    sections: ['Campaign Notes'],
    counts: ["Yig's Fury"],
    investigatorSections: ['Supplies'],
  });
});

// Plain objects inherit "constructor", so lookups by code must accept own keys only.
test.each(['custom', 'newer', 'constructor'])(
  'the code "%s" has no name and no scenarios, and starts plainly',
  (code) => {
    expect([campaignName(code), campaignScenarios(code), tokens(code, 'standard'), getCampaignLog(code)]).toEqual([
      undefined,
      [],
      16,
      { sections: ['Campaign Notes'] },
    ]);
  },
);

// The number is a position in the list, so these cases fix the order too.
test.each([
  ['rtdwl', 0, { code: 'dwl_prologue', name: 'Prologue', interlude: true }],
  ['rtdwl', 5, { code: 'return_to_essex_county_express', name: 'Return to Essex County Express', pack_code: 'rtdwl' }],
  ['rttfa', 1, { code: 'return_to_the_untamed_wilds', name: 'Return to The Untamed Wilds', pack_code: 'tfa' }],
  ['rttic', 5, { code: 'zreturn_to_devil_reef', name: 'Return to Devil Reef', pack_code: 'def' }],
  [
    'rttcu',
    0,
    {
      code: 'disappearance_at_the_twilight_estate',
      name: 'Prologue: Return to Disappearance at the Twilight Estate',
      pack_code: 'tcu',
      legacy_codes: ['tcu_prologue'],
    },
  ],
])('the list of %s follows from its base at %i', (cycle, index, scenario) => {
  expect(campaignScenarios(cycle)[index]).toEqual(scenario);
});

test.each([
  ['return_to_threads_of_fate', ['threads_of_fate', 'wilds', 'eztli', 'poison']],
  ['bayou', ['rougarou']],
  ['zreturn_to_devil_reef', []],
])('rewards of %s', (code, rewards) => expect(scenarioRewards(code)).toEqual(rewards));

// The tcu results match by code, by legacy code and, as "custom" is no code of the cycle, by name.
// A name completes one scenario at most, even if others share it.
test.each([
  [
    'tcu',
    [
      { scenario: '', scenarioCode: 'the_witching_hour' },
      { scenario: '', scenarioCode: 'at_deaths_doorstep_23' },
      { scenario: 'The Secret Name', scenarioCode: 'custom' },
    ],
    ['the_witching_hour', 'at_deaths_doorstep', 'the_secret_name'],
  ],
  ['eoe', [{ scenario: 'Fatal Mirage', scenarioCode: 'fatal_mirage' }], ['fatal_mirage']],
  ['eoe', [{ scenario: 'Fatal Mirage', scenarioCode: 'custom' }], ['fatal_mirage']],
])('in %s, %j completes %j', (cycle, results, codes) => {
  // completedScenario remembers the scenario objects themselves, so the list passed in must be the
  // one filtered below.
  const scenarios = campaignScenarios(cycle);
  const completed = completedScenario(
    results.map((result) => ({ ...result, resolution: '' })),
    scenarios,
  );
  expect(scenarios.filter(completed).map(({ code }) => code)).toEqual(codes);
});

const heading = (title: string, custom?: boolean) => ({ title, notes: [], custom });
// Titles are replaced by position among the headings that aren't custom, so a custom one may stand
// anywhere. Two headings against the three of core leave the log unchanged.
test.each([
  [
    'core',
    ['Notizen', 'Verhört', 'Entkommen', '+Haustiere'],
    ['Campaign Notes', 'Cultists We Interrogated', 'Cultists Who Got Away', '+Haustiere'],
  ],
  [
    'core',
    ['+Haustiere', 'Notizen', 'Verhört', 'Entkommen'],
    ['+Haustiere', 'Campaign Notes', 'Cultists We Interrogated', 'Cultists Who Got Away'],
  ],
  ['core', ['Notizen', 'Verhört'], ['Notizen', 'Verhört']],
  ['custom', ['Tagebuch'], ['Tagebuch']],
])('the log of a friend who plays %s in another language: %j', (cycle, titles, shown) => {
  const sections = titles.map((title) => heading(title, title.startsWith('+') || undefined));
  expect(withOwnTitles(cycle, { sections }).sections?.map(({ title }) => title)).toEqual(shown);
});
