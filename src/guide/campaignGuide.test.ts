/*
 * Tests the guide on a small handmade script, then the loading functions on the real content. The
 * first tests share one guide, which is possible because no question changes it. They cover log
 * texts, rules and scenario lookup; the later ones cover merging the side campaign, inserting play
 * steps and loading by language.
 */
import type { InputStep } from '@/content/guides/stepTypes';
import type { CampaignScript, LogEntrySet } from '@/content/guides/types';
import { guideOf } from '../../test/guide/game';
import { CampaignUpdateRequiredError } from './campaignGuide';
import { combineCampaignLog, getCampaignGuide, getStandaloneScenarios } from './load';
import { insertCustomPlayScenarioStep } from './sideScenarios';

const script: CampaignScript = {
  campaign: {
    id: 'small',
    name: 'Small',
    version: 1,
    campaign_log: [
      { id: 'campaign_notes', title: 'Campaign Notes' },
      { id: 'supplies', title: 'Supplies', type: 'supplies' },
      { id: 'fates', title: 'Fates' },
      { id: '$input_value', title: 'Any' },
    ],
    scenarios: ['one'],
    setup: [],
    rules: [{ title: 'Zeal', steps: [] }],
  },
  scenarios: [
    {
      id: 'one',
      scenario_name: 'One',
      full_name: 'One',
      header: '',
      setup: [],
      rules: [{ title: 'Äther', steps: [] }],
    },
  ],
};
/**
 * No texts are given for "fates", so its entries can be found only as card codes or through the
 * shared section "$input_value".
 */
const log: LogEntrySet = {
  campaignId: 'small',
  sections: [
    { section: 'campaign_notes', entries: [{ id: 'him', masculine_text: 'he won.', feminine_text: 'she won.' }] },
    { section: '$input_value', entries: [{ id: 'lost', text: 'lost' }] },
  ],
  supplies: [{ id: 'rope', name: 'Rope' }],
};
const guide = guideOf(script, log);

// In "fate_of_02040" the five digits are enough to make the entry a card, and the whole id is
// returned as its code.
test.each([
  ['supplies', 'rope', { type: 'supplies', section: 'Supplies', supply: { id: 'rope', name: 'Rope' } }],
  ['campaign_notes', '$count', { type: 'section_count', section: 'Campaign Notes' }],
  ['fates', 'fate_of_02040', { type: 'card', section: 'Fates', code: 'fate_of_02040' }],
  ['campaign_notes', 'him', { type: 'text', section: 'Campaign Notes', text: 'he won.', feminineText: 'she won.' }],
  // found among the entries that all sections share
  ['fates', 'lost', { type: 'text', section: 'Fates', text: 'lost' }],
])('the log entry %s, %s', (section, id, entry) => {
  // toEqual ignores properties that are undefined, so the missing nonbinary text of "him" needs no
  // mention in the table.
  expect(guide.logEntry(section, id)).toEqual(entry);
});

// The last message contains "textSection(undefined)" because "fates" has no texts, and its ending
// shows that the shared section was searched as well.
test.each([
  ['nowhere', 'x', 'Could not find section: nowhere'],
  ['supplies', 'x', 'Could not find Supply: x'],
  ['fates', 'x', 'Could not find section(fates), id(x), textSection(undefined), checked input value too'],
])('the unknown log entry %s, %s', (section, id, message) => {
  expect(() => guide.logEntry(section, id)).toThrow(message);
});

// German sorts Ä with A, Swedish places it after Z. The same two rules, one from the campaign and
// one from the scenario, thus come in opposite orders.
test('rules are sorted in the language of the app', () => {
  const titles = (lang: string) => guide.scenarioRules(lang, 'one').map(({ title }) => title);
  expect([titles('de'), titles('sv')]).toEqual([
    ['Äther', 'Zeal'],
    ['Zeal', 'Äther'],
  ]);
});

test('a scenario that no script holds needs an update of the app', () => {
  // The lookup uses only the part before "#"; the number is kept as the replay attempt.
  expect(guide.findScenario('one#2')).toMatchObject({ id: { scenarioId: 'one', replayAttempt: 2 }, side: false });
  expect(() => guide.findScenario('two')).toThrow(CampaignUpdateRequiredError);
});

test("the side campaign's log texts come after the campaign's own", () => {
  const texts = (section: string, ...ids: string[]) => ({ section, entries: ids.map((id) => ({ id, text: id })) });
  const own = { campaignId: 'a', sections: [texts('x', '1'), texts('y', '2')], supplies: [] };
  const side = { campaignId: 'side', sections: [texts('z', '3'), texts('x', '4')], supplies: [{ id: 's', name: 's' }] };
  // Section "x" exists on both sides and gains entry 4 at its end, while "z" is appended as new.
  // The id and the supplies remain the campaign's own, so the side's supply "s" doesn't appear.
  expect(combineCampaignLog(own, side)).toEqual({
    campaignId: 'a',
    sections: [texts('x', '1', '4'), texts('y', '2'), texts('z', '3')],
    supplies: [],
  });
});

test("a side scenario's play question offers the campaign's branches first", () => {
  const play = (branch: string): InputStep => ({
    id: '$play_scenario',
    type: 'input',
    input: { type: 'play_scenario', branches: [{ id: branch }] },
  });
  const campaign = { ...script.campaign, side_scenario_steps: [{ id: 'tax' }, play('theirs')] };
  const scenario = { id: 's', scenario_name: '', full_name: '', header: '', setup: [] };
  // Reduces each step to something comparable: a play question to the ids of its branches, another
  // step to its own id.
  const branchesOf = (...steps: InputStep[]) =>
    insertCustomPlayScenarioStep(campaign, { ...scenario, steps }).steps?.map((step) =>
      step.type === 'input' && step.input.type === 'play_scenario' ? step.input.branches?.map(({ id }) => id) : step.id,
    );
  // With a play question of its own, the scenario ends up with one merged question instead of two.
  // Without steps it still receives both steps of the campaign.
  expect([branchesOf(play('own')), branchesOf()]).toEqual([
    ['tax', ['theirs', 'own']],
    ['tax', ['theirs']],
  ]);
});

test('languages without content of their own read English; campaigns without a script have no guide', async () => {
  const guides = await Promise.all(['uk', 'en'].map((lang) => getCampaignGuide('dwl', lang)));
  expect(guides.map((one) => one?.campaignName())).toEqual(['The Dunwich Legacy', 'The Dunwich Legacy']);
  // toBe compares identity: a second request must return the very same guide, not an equal one.
  expect(await getCampaignGuide('dwl', 'en')).toBe(guides[1]);
  expect(await getCampaignGuide('of_a_later_version', 'en')).toBeUndefined();
});

test('standalones come by name', async () => {
  const standalones = await getStandaloneScenarios('en');
  expect(standalones.find(({ code }) => code === 'fof')).toEqual({
    type: 'campaign',
    id: 'fof',
    name: 'Fortune and Folly',
    code: 'fof',
    campaign: 'side',
    campaignPosition: 0,
  });
  // The sort without a comparison function goes by character codes, so the expected order is not
  // that of a language.
  expect(standalones.map(({ name }) => name)).toEqual(standalones.map(({ name }) => name).sort());
});
