import type { StandaloneScenarioInfo } from '@/guide/load';
import type { WeaknessSet } from '@/model/campaign';
import type { Deck } from '@/model/deck';
import { withAssigned } from '@/model/weaknessSet';
import { chaosBagText } from './ChaosBagTextLine';
import { type CampaignDraft, newDraft, planOf, weaknessSetOf, withMember } from './campaignDraft';
import { type ChoiceGroup, cycleChoice, cycleGroups, standaloneGroups } from './pickerGroups';

const standalone = {
  type: 'standalone',
  id: { campaignId: 'side', scenarioId: 's' },
  name: 'S',
  hasGuide: true,
} as const;
const own = { customBag: { skull: 1 }, customLog: { counts: ['Mine'] } };

test.each<[string, Partial<CampaignDraft>, object]>([
  ['at first', {}, { name: 'My The Night of the Zealot Campaign', guided: true, lacksName: false }],
  [
    'a cycle by hand',
    { ...own, choice: cycleChoice('eoe'), guidedSwitch: false, difficulty: 'expert' },
    { guided: false, chaosBag: { frost: 3 } },
  ],
  ['the linked campaign', { choice: cycleChoice('tde'), guidedSwitch: false }, { guided: true, isLinked: true }],
  ['a standalone', { choice: standalone, guidedSwitch: false }, { guided: true, name: 'S' }],
  [
    'a custom campaign',
    { ...own, choice: cycleChoice('custom') },
    { guided: false, lacksName: true, chaosBag: own.customBag, campaignLog: own.customLog },
  ],
])('the form for %s', (_, fields, plan) => {
  expect(planOf({ ...newDraft(), ...fields })).toMatchObject(plan);
});

test('a second deck made for an investigator takes the place of the first', () => {
  const [first, second] = [{ name: '1' }, { name: '2' }] as Deck[];
  const party = [{ code: 'a', deck: first }, { code: 'b' }];
  expect(withMember(party, { code: 'a', deck: second })).toEqual([{ code: 'a', deck: second }, { code: 'b' }]);
});

test('only weaknesses of decks that stay in the party count as dealt', () => {
  const deals = (code: string) => (set: WeaknessSet) => withAssigned(set, [code]);
  const party = [{ code: 'a', dealt: deals('w1') }, { code: 'b', dealt: deals('w2') }, { code: 'c' }];
  expect(weaknessSetOf(party.slice(1), ['core'])).toEqual({ packCodes: ['core'], assignedCards: { w2: 1 } });
});

test('a bag is written in the order of its tokens', () => {
  expect(chaosBagText({ skull: 1, '-1': 1, '0': 2, '+1': 1, tablet: 0 }, ', ')).toBe('+1, 0, 0, -1, [skull]');
});

const codesOf = ({ choices }: ChoiceGroup) => choices.map((one) => (one.type === 'campaign' ? one.code : one.name));

test.each([
  [{}, ['core']],
  [{ no_core: true, dwlc: true, ptcp: true }, ['dwl']],
  [{ no_core: true, rcore: true, tde: true, eoec: true }, ['core', 'tde', 'tdea', 'tdeb', 'eoe']],
])('the collection %j owns %j', (collection, owned) => {
  expect(cycleGroups(collection, false).map(codesOf)[0]).toEqual(owned);
  expect(cycleGroups(collection, true).map(({ title }) => title)).toEqual(['My Campaigns']);
});

test('standalones are grouped by kind, then by campaign in the order of the campaigns', () => {
  const entry = (name: string, campaign: string, campaignPosition: number, specialGroup?: string) =>
    ({ ...standalone, name, code: name, campaign, campaignPosition, specialGroup }) as StandaloneScenarioInfo;
  const groups = standaloneGroups([
    entry('A', 'newer', 9),
    entry('B', 'core', 1),
    entry('C', 'side', 5, 'challenge'),
    entry('D', 'side', 5),
    { type: 'campaign', id: 'fof', code: 'fof', name: 'F', campaign: 'side', campaignPosition: 0 },
  ]);
  expect(groups.map((group) => [group.title, ...codesOf(group)])).toEqual([
    ['Standalone', 'D', 'fof'],
    ['Challenge Scenarios', 'C'],
    ['Night of the Zealot', 'B'],
    ['Unknown campaign', 'A'],
  ]);
});
