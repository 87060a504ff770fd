/*
 * Plays small made-up guides against a store in memory and checks what the guide's actions and the
 * sync write to it. Answers go through state helpers into the store, processCampaign computes the
 * campaign from them, and syncCampaignChanges carries the outcome into the campaign's record.
 * Helpers hold the guide state they were made with, so the tests make a new one for each step.
 */
import type { GuideStep } from '@/content/guides/stepTypes';
import { CampaignStateHelper } from '@/guide/campaignState';
import { processCampaign } from '@/guide/processCampaign';
import { ScenarioStateHelper } from '@/guide/scenarioState';
import type { Campaign } from '@/model/campaign';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { guideOfSteps, INVESTIGATORS, smallGuide } from '../../../test/guide/game';
import { deviceWriter } from '../campaigns/deviceWriter';
import { createAppStore } from '../store/createStore';
import { CampaignGuideStateLocal, SingleCampaignLocal } from '../store/localModels';
import { campaignGuideActions, type GuideScreenActions, syncCampaignChanges } from './guideActions';

/**
 * Throws, so a test fails if an action turns to the screen when it shouldn't.
 */
const unexpected = () => {
  throw new Error('not part of this test');
};
const screenActions: GuideScreenActions = {
  showChooseDeck: unexpected,
  removeDeck: unexpected,
  addInvestigator: unexpected,
  removeInvestigator: unexpected,
  confirmUndo: unexpected,
  knowsItsShare: unexpected,
  takeBackUpgrade: unexpected,
};

const who: GuideStep = { id: 'who', type: 'input', input: { type: 'scenario_investigators' } };
/**
 * A step that ends its scenario with the given resolution, which lets a test tell from the results
 * which branch was taken.
 */
const played = (id: string, resolution: string): GuideStep => ({
  id,
  effects: [{ type: 'scenario_data', setting: 'scenario_status', status: 'resolution', resolution }],
});
/**
 * Scenario 'a' branches on whether it is a replay. The first play runs '_first' and ends with R1;
 * its effects allow a replay, set the difficulty, add one skull and give 2 experience. The replay
 * runs '_second', ends with R2 and has no effects, so anything counted twice would show.
 */
const guide = guideOfSteps(
  {
    a: [
      {
        id: 'again',
        type: 'branch',
        condition: {
          type: 'campaign_data',
          campaign_data: 'scenario_replayed',
          scenario: 'a',
          options: [
            { boolCondition: true, steps: ['_second'] },
            {
              boolCondition: false,
              steps: ['_first'],
              effects: [
                { type: 'campaign_data', setting: 'replay_scenario', scenario: 'a' },
                { type: 'campaign_data', setting: 'difficulty', value: 'hard' },
                { type: 'add_chaos_token', tokens: ['skull'] },
                { type: 'earn_xp', investigator: 'all', bonus: 2 },
              ],
            },
          ],
        },
      },
      played('_first', 'R1'),
      played('_second', 'R2'),
    ],
  },
  { setup: ['who'], steps: [who] },
);

/** A guided campaign in a store of its own. */
function play(playedGuide = guide) {
  const { store } = createAppStore(memoryKeyValue());
  const writer = deviceWriter(store.dispatch, { campaignId: 'c' });
  store.dispatch({
    type: 'NEW_CAMPAIGN',
    uuid: 'c',
    name: 'Campaign',
    cycleCode: 'small',
    chaosBag: {},
    campaignLog: {},
    weaknessSet: { packCodes: [], assignedCards: {} },
    deckIds: [],
    investigatorIds: ['01001'],
    guided: true,
    now: new Date(),
  });
  // Read from the store on each call, so it shows the writes made since the last one.
  const record = () => store.getState().campaigns_2.all.c as Campaign;
  const campaign = () => new SingleCampaignLocal(record(), [], new Date());
  // Built from the store's present state on each call. A helper kept from before an answer would
  // still read the old inputs.
  const state = () =>
    new CampaignStateHelper(
      new CampaignGuideStateLocal(store.getState().guides.all.c ?? { uuid: 'c', inputs: [] }, new Date()),
      undefined,
      Object.fromEntries(INVESTIGATORS.map((card) => [card.code, card])),
      campaignGuideActions(writer, playedGuide, screenActions),
      campaign().guideVersion,
    );
  const process = () => processCampaign(guide, state(), undefined, undefined, 'en');
  return { store, writer, record, state, process, sync: () => syncCampaignChanges(writer, campaign(), process()) };
}

test('the version of the script is kept with the first answer', () => {
  const { record, state } = play();
  expect(record().guideVersion).toBe(-1);
  // Starting the setup is already an answer, and it takes the version from -1 to 2.
  state().startScenario('$campaign_setup');
  expect(record().guideVersion).toBe(2);
});

test('what the guide computed reaches the record of the campaign, each replay with its own resolution', async () => {
  const { store, writer, record, state, sync } = play();
  state().startScenario('$campaign_setup');
  // The setup waits for this choice at its 'who' step and isn't completed without it.
  new ScenarioStateHelper('$campaign_setup', state()).setStringChoices('who', { '01001': ['chosen'] });
  state().startScenario('a');
  // 'a#1' is the second play of 'a'. Both end up under the scenario code 'a', told apart by R1 and
  // R2.
  state().startScenario('a#1');
  await sync();
  // One skull and 2 experience after two plays: the effects of the first are counted once.
  expect(record()).toMatchObject({
    difficulty: 'hard',
    chaosBag: { skull: 1 },
    investigatorData: { '01001': { availableXp: 2 } },
    scenarioResults: [
      { scenarioCode: '$campaign_setup', resolution: '', interlude: true },
      { scenario: 'a', scenarioCode: 'a', resolution: 'R1', interlude: true },
      { scenario: 'a', scenarioCode: 'a', resolution: 'R2', interlude: true },
    ],
  });

  // a friend left the campaign last, and reads it in another language
  const translated = record().scenarioResults?.map((result) => ({ ...result, scenario: 'Prolog' })) ?? [];
  // Only the shown names differ now, while codes and resolutions stay the same.
  await writer.set('scenarioResults', translated);
  const before = store.getState();
  await sync();
  // Compares identity, not content: the sync must find nothing to write, or devices with different
  // languages would keep overwriting each other's names.
  expect(store.getState()).toBe(before);
});

test('a scenario starts with a clear chaos bag, an interlude leaves it as it is, and both keep the difficulty', () => {
  const { store, writer, state } = play(smallGuide);
  const results = () => store.getState().campaigns_2.chaosBagResults.c;
  // These writes aren't awaited, so they have to reach the store before the calls return; the
  // expectations below read it straight away.
  void writer.setBlessCurse(2, 1);
  void writer.setTarot('judgement');
  void writer.setDifficultyOverride('expert');
  state().startScenario('$campaign_setup');
  expect(results()).toMatchObject({ blessTokens: 2, tarot: 'judgement' });
  state().startScenario('one');
  // The 2 bless and 1 curse tokens are gone along with the tarot card, and only 'expert' is left
  // of the three writes.
  expect(results()).toMatchObject({ blessTokens: 0, curseTokens: 0, tarot: undefined, difficulty: 'expert' });
});

test('answers can be taken back one by one, or a scenario as a whole', () => {
  const { state, process } = play();
  state().startScenario('$campaign_setup');
  // A function, so that undo works on a helper that knows the choice recorded just before.
  const answer = () => new ScenarioStateHelper('$campaign_setup', state());
  answer().setStringChoices('who', { '01001': ['chosen'] });
  expect(process().scenarios[0]?.type).toBe('completed');
  answer().undo();
  // The choice is gone but the start remains, so the setup is open again with nothing in it left
  // to take back.
  expect(process().scenarios[0]).toMatchObject({ type: 'started', closeOnUndo: true });
  // Takes away the start as well, which undoing the choice left in place.
  state().resetScenario('$campaign_setup');
  expect(process().scenarios[0]?.type).toBe('playable');
});
