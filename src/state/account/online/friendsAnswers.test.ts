import { CampaignStateHelper } from '@/guide/campaignState';
import { processCampaign } from '@/guide/processCampaign';
import { ScenarioStateHelper } from '@/guide/scenarioState';
import { PlayingScenarioBranch } from '@/guide/stepIds';
import type { CampaignId, GuideInput } from '@/model/campaign';
import { guideOfSteps } from '../../../../test/guide/game';
import type { Device } from '../../../../test/sync/device';
import { World } from '../../../../test/sync/world';
import { campaignGuideActions, type GuideScreenActions } from '../../guide/guideActions';

vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));
vi.mock('@/platform/crypto', async () => ({ newId: (await import('node:crypto')).randomUUID }));

const HUB = '$play_scenario';
/** What is recorded after it counts before the next scenario. */
const BREAK = '$campaign_setup';
const guide = guideOfSteps({ a: [{ id: HUB, type: 'input', input: { type: 'play_scenario', no_resolutions: true } }] });

function played(device: Device, id: Required<CampaignId>) {
  const answers = device.connection?.views.guide(id.serverId);
  if (!answers) throw new Error('The answers are not there');
  const actions = campaignGuideActions(device.writer(id), guide, {} as GuideScreenActions);
  return new CampaignStateHelper(answers, undefined, {}, actions, 1);
}

type Player = (campaign: () => CampaignStateHelper, scenario: () => ScenarioStateHelper) => void;
const trauma =
  (code: string, kind: string): Player =>
  (_, scenario) => {
    scenario().setChoice(HUB, PlayingScenarioBranch.RECORD_TRAUMA);
    scenario().setStringChoices('$record_trauma#1', { [code]: ['record_trauma'] });
    scenario().setStringChoices('$record_trauma#1_effects_trauma', { [code]: [kind] });
  };
const note =
  (...texts: string[]): Player =>
  (_, scenario) => {
    for (const [i, text] of texts.entries()) {
      scenario().setChoice(i ? `${HUB}#${i}` : HUB, PlayingScenarioBranch.CAMPAIGN_LOG);
      scenario().setText(`$campaign_log#${i + 1}`, text);
    }
  };
const end: Player = (_, scenario) => scenario().setChoice(HUB, PlayingScenarioBranch.RESOLUTION);

test.each<[what: string, players: Player[], trauma: object, notes: string[]]>([
  [
    'trauma and notes between two scenarios',
    [
      (campaign) =>
        campaign().setInterScenarioInvestigatorData('01001', { physical: 1, mental: 0 }, BREAK, { mental: 0 }),
      (campaign) => {
        campaign().setInterScenarioInvestigatorData('01002', { mental: 2 }, BREAK);
        campaign().setInterScenarioCampaignLogEntries(['Met'], BREAK);
      },
      (campaign) => {
        campaign().setInterScenarioCampaignLogEntries(['Left'], BREAK);
        campaign().setInterScenarioInvestigatorData('01001', { physical: 0, mental: 3 }, BREAK, { physical: 0 });
      },
    ],
    { '01001': { physical: 1, mental: 3 }, '01002': { mental: 2 } },
    ['Met', 'Left'],
  ],
  [
    'trauma during a scenario',
    [trauma('01001', 'physical'), trauma('01002', 'mental'), note('Met')],
    { '01001': { physical: 1 }, '01002': { mental: 1 } },
    ['Met'],
  ],
  [
    'notes while another player ends the scenario',
    [note('Met', 'Left'), end, note('Found')],
    {},
    ['Met', 'Found', 'Left'],
  ],
])('friends who were apart keep each other’s %s', async (_, players, expected, notes) => {
  for (const seed of [1, 2]) {
    const world = await new World(seed).start();
    const [id] = await world.sharedCampaign();
    const [phone] = world.devices;
    played(phone, id).startScenario(BREAK);
    played(phone, id).startScenario('a');
    await world.pass(5000);
    for (const device of world.devices) device.setOnline(false);
    for (const [i, device] of world.devices.entries()) {
      const campaign = () => played(device, id);
      players[i]?.(campaign, () => new ScenarioStateHelper('a', campaign()));
      await world.pass(60_000);
    }
    for (const device of world.devices) device.setOnline(true);
    await world.pass(60_000);
    for (const device of world.devices) {
      const { campaignLog } = processCampaign(guide, played(device, id), undefined, undefined, 'en');
      expect(campaignLog.campaignData.investigatorData).toMatchObject(expected);
      const texts = campaignLog.sections.campaign_notes?.entries.flatMap((entry) =>
        entry.type === 'freeform' ? entry.text.split('\n') : [],
      );
      expect(texts?.toSorted()).toEqual(notes.toSorted());
    }
    world.end();
  }
});

test('the first answer counts, its player can change it, and an undo from afar takes back no other', async () => {
  const world = await new World().start();
  const [phone, , friend] = world.devices;
  const [id] = await world.sharedCampaign();
  const answer = (step: string, count: number): GuideInput => ({ type: 'count', scenario: 'a', step, count });
  const play = async (on: typeof phone, ...moves: (GuideInput | 'undo')[]) => {
    for (const move of moves) {
      const writer = on.writer(id);
      void (move === 'undo' ? writer.undo('a') : writer.setInput(move, 1));
    }
    await world.pass(5000);
  };
  const backOnline = async (...expected: GuideInput[]) => {
    phone.setOnline(true);
    await world.pass(10_000);
    for (const device of [phone, friend])
      expect(device.connection?.views.guide(id.serverId)?.inputs(() => true)).toEqual(expected);
    phone.setOnline(false);
  };
  phone.setOnline(false);
  await play(friend, answer('x', 4));
  await play(phone, answer('x', 0));
  await backOnline(answer('x', 4));
  await play(phone, 'undo', answer('x', 1), answer('x', 2));
  await backOnline(answer('x', 2));
  await play(phone, 'undo');
  await play(friend, 'undo', answer('x', 5));
  await backOnline(answer('x', 5));
  world.end();
});
