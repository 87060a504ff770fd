/*
 * Runs sample campaigns through withTitles and then filterCampaigns, and checks how tokenRows
 * splits a number of tokens into rows. The search cases share one titled list that is built once,
 * while the scenario cases build a campaign each and look only at the scenario name it ends up
 * with.
 */
import type { StandaloneScenarioInfo } from '@/guide/load';
import type { MiniCampaignModel } from '@/model/views';
import { filterCampaigns, withTitles } from './filterCampaigns';
import { tokenRows } from './SimpleChaosBagItem';

const id = { campaignId: 'side', scenarioId: 'bad_blood' };
/**
 * Damaged is a standalone without an id, so withTitles drops it and no search can find it. Newer
 * has an id that matches no scenario, and stays in the list without a title.
 */
const CAMPAIGNS = withTitles(
  [
    { name: 'Old', cycleCode: 'core', archived: true },
    { name: 'Friday', cycleCode: 'core' },
    { name: 'Once', cycleCode: 'standalone', standaloneId: id },
    { name: 'Newer', cycleCode: 'standalone', standaloneId: { ...id, scenarioId: 'unknown' } },
    { name: 'Damaged', cycleCode: 'standalone' },
    { name: 'Mine', cycleCode: 'custom' },
  ] as MiniCampaignModel[],
  [{ type: 'standalone', id, name: 'Bad Blood' } as StandaloneScenarioInfo],
);

// The words of a term may be spread over name and title: 'ZEAL fri' finds Friday through both. Old
// comes first in the input but after Friday in the result, because archived campaigns go last; the
// final value is true only when a match was held back.
test.each([
  ['', false, ['Friday', 'Once', 'Newer', 'Mine'], true],
  ['zeal night', true, ['Friday', 'Old'], false],
  ['ZEAL fri', false, ['Friday'], false],
  ['blood', false, ['Once'], false],
  ['old', false, [], true],
  ['custom', true, [], false],
])('"%s" with archived ones shown: %s', (term, showArchived, names, someHidden) => {
  const [shown, hidden] = filterCampaigns(CAMPAIGNS, term, showArchived);
  expect([shown.map(({ campaign }) => campaign.name), hidden]).toEqual([names, someHidden]);
});

// A stored name in another language gives way to the app's own name for the code, be it from the
// cycle, the setup entry or a standalone. The code 'custom' is known to none of these, so the
// stored 'Our own' is shown.
test.each([
  ['core', 'torch', 'Vestigium', 'The Gathering'],
  ['tde', 'beyond_the_gates_of_sleep', 'Traumtor', 'Beyond the Gates of Sleep'],
  ['core', '$campaign_setup', 'Vorbereitung', 'Campaign Setup'],
  ['core', 'bad_blood', 'Böses Blut', 'Bad Blood'],
  ['core', 'custom', 'Our own', 'Our own'],
])('the last scenario of a friend who plays %s in another language: %s', (cycleCode, scenarioCode, scenario, shown) => {
  const campaign = { cycleCode, latestScenarioResult: { scenario, scenarioCode } } as MiniCampaignModel;
  const side = { type: 'standalone', id, code: 'bad_blood', name: 'Bad Blood' } as StandaloneScenarioInfo;
  expect(withTitles([campaign], [side])[0]?.scenario).toBe(shown);
});

// The row length depends on the count: 16 tokens go in rows of six, 10 in rows of four, and no
// tokens give no rows.
test.each([
  [16, [6, 6, 4]],
  [10, [4, 4, 2]],
  [2, [1, 1]],
  [0, []],
])('%i tokens lie in rows of %j', (count, lengths) => {
  expect(tokenRows(Array(count).fill('0')).map((row) => row.length)).toEqual(lengths);
});
