/*
 * Computes the log state that follows from a single guide effect. A type check tells which effects
 * count, and applyEffect sends each one on: log sections and supplies to the section effects,
 * tokens, scenario, campaign and scarlet key changes to the functions below, the rest to the
 * investigator effects. Each step returns a new state and leaves the given one intact. Scenario
 * data is held twice, by scenario id and as the latest data, and the latter is what a prelude
 * hands on to the scenario that continues it.
 */
import type {
  CampaignDataEffect,
  ChaosTokenEffect,
  GuideEffect,
  ScarletKeyEffect,
  ScenarioDataEffect,
} from '@/content/guides/effectTypes';
import { CHAOS_BAG_TOKEN_COUNTS, type ChaosBag } from '@/model/chaosBag';
import { DIFFICULTIES } from '@/model/cycles';
import type { EffectInput, EffectLog } from './effectGroups';
import { applyInvestigatorEffect } from './investigatorEffects';
import {
  EMPTY_SCENARIO_DATA,
  type GuideCampaignData,
  type GuideScenarioData,
  type LogState,
  type ScarletData,
  type ScarletKeyStatus,
  withKey,
} from './logState';
import {
  campaignLog,
  campaignLogCards,
  campaignLogCount,
  campaignLogInvestigatorCount,
  freeformCampaignLog,
  gainSupplies,
  loseSupplies,
} from './sectionEffects';

/** The effects that change the computed campaign; the others are only shown, or turned into these before they apply. */
const CAMPAIGN_LOG_EFFECTS: ReadonlySet<string> = new Set<GuideEffect['type']>([
  'campaign_log',
  'campaign_log_count',
  'campaign_log_investigator_count',
  'campaign_log_cards',
  'freeform_campaign_log',
  'scenario_data',
  'campaign_data',
  'add_chaos_token',
  'remove_chaos_token',
  'trauma',
  'add_card',
  'set_card_count',
  'remove_card',
  'replace_card',
  'earn_xp',
  'upgrade_decks',
  'save_decks',
  'gain_supplies',
  'lose_supplies',
  'partner_status',
  'scarlet_key',
  'backup_state',
]);

/**
 * Goes by the set alone, so a type that gets a case in applyEffect needs an entry there as well to
 * be counted.
 */
export const isCampaignLogEffect = (effect: GuideEffect): boolean => CAMPAIGN_LOG_EFFECTS.has(effect.type);

/** The state after one effect. Effects of a scenario write under `scenarioId`, also after a restored backup. */
export function applyEffect(
  log: EffectLog,
  effect: GuideEffect,
  answers: EffectInput,
  scenarioId: string | undefined,
): LogState {
  const { state } = log;
  switch (effect.type) {
    case 'campaign_log':
      return campaignLog(state, effect, answers);
    case 'campaign_log_count':
      return campaignLogCount(state, effect, answers);
    case 'campaign_log_investigator_count':
      return campaignLogInvestigatorCount(log, effect, answers);
    case 'campaign_log_cards':
      return campaignLogCards(log, effect, answers);
    case 'freeform_campaign_log':
      return freeformCampaignLog(state, effect, answers);
    case 'gain_supplies':
      return gainSupplies(state, effect, answers);
    case 'lose_supplies':
      return loseSupplies(log, effect);
    case 'scenario_data':
      return scenarioData(state, effect, answers, scenarioId);
    case 'campaign_data':
      return campaignData(state, effect);
    case 'scarlet_key':
      return scarletKey(state, effect, answers);
    case 'add_chaos_token':
    case 'remove_chaos_token':
      return { ...state, chaosBag: changeTokens(state.chaosBag, effect) };
    default:
      // A type that neither switch knows, backup_state among them, leaves the state as it is.
      return applyInvestigatorEffect(log, effect, answers) ?? state;
  }
}

const withCampaignData = (state: LogState, changes: Partial<GuideCampaignData>): LogState => ({
  ...state,
  campaignData: { ...state.campaignData, ...changes },
});

/**
 * Takes one step per listed token, so a token listed twice is added or removed twice.
 */
function changeTokens(before: Readonly<ChaosBag>, { type, tokens = [], whole }: ChaosTokenEffect): ChaosBag {
  const bag = { ...before };
  for (const token of tokens) {
    const count = bag[token] ?? 0;
    // A token at its limit isn't added again unless whole is set, which lifts the limit. Removing
    // doesn't use this value.
    const added = whole || count < CHAOS_BAG_TOKEN_COUNTS[token] ? 1 : 0;
    const changed = type === 'add_chaos_token' ? count + added : count - 1;
    // A count that reaches 0 is deleted instead of stored. Removing a token the bag doesn't hold
    // gives -1 and ends the same way.
    if (changed > 0) bag[token] = changed;
    else delete bag[token];
  }
  return bag;
}

function scenarioData(
  state: LogState,
  effect: ScenarioDataEffect,
  { input }: EffectInput,
  scenarioId: string | undefined,
): LogState {
  if (scenarioId === undefined) throw new Error('Cannot set scenario_data effects outside of scenarios.');
  const before = state.scenarioData[scenarioId] ?? EMPTY_SCENARIO_DATA;
  // Writes the data under its scenario and as the latest in one go, so that the two don't drift
  // apart.
  const stored = (data: GuideScenarioData): LogState => ({
    ...state,
    scenarioData: withKey(state.scenarioData, scenarioId, data),
    latestScenarioData: data,
  });

  // Handled ahead of the input checks below, because a status comes from the effect itself and
  // needs no answer.
  if (effect.setting === 'scenario_status') {
    const { nextScenario, scenarioStatus } = state.campaignData;
    const status: Partial<GuideCampaignData> = { scenarioStatus: withKey(scenarioStatus, scenarioId, effect.status) };
    switch (effect.status) {
      // Starting makes this scenario's data the latest and lifts the block on side scenarios. The
      // queue is used from its end: with a and b queued, starting b leaves a, while starting a
      // scenario that isn't last leaves both.
      case 'started':
        return withCampaignData(
          { ...state, latestScenarioData: before },
          {
            ...status,
            noSideScenario: false,
            nextScenario: nextScenario.at(-1) === scenarioId ? nextScenario.slice(0, -1) : nextScenario,
          },
        );
      // The resolution is kept with the scenario's data, the status with the campaign's; both have
      // to land in the same new state.
      case 'resolution':
        return withCampaignData(stored({ ...before, resolution: effect.resolution }), status);
      default:
        return withCampaignData(state, status);
    }
  }

  if (effect.setting === 'add_investigator') {
    if (effect.investigator !== '$fixed_investigator') {
      throw new Error('add_investigator should always be $fixed_investigator');
    }
    const playing = before.playingScenario ?? [];
    // Appends to those already playing, whereas the playing_scenario setting replaces the whole
    // list.
    return stored({ ...before, playingScenario: [...playing, { investigator: effect.fixed_investigator }] });
  }

  if (effect.investigator !== '$input_value') throw new Error('investigator_status should always be $input_value');
  // A missing answer is an error, but an empty list is accepted as an answer.
  if (!input) throw new Error('input required for scenarioData effect');
  switch (effect.setting) {
    case 'investigator_status': {
      const investigatorStatus = { ...before.investigatorStatus };
      // Investigators who aren't in the answer keep the status they had.
      for (const code of input) investigatorStatus[code] = effect.investigator_status;
      return stored({ ...before, investigatorStatus });
    }
    case 'playing_scenario':
      return stored({ ...before, playingScenario: input.map((investigator) => ({ investigator })) });
    case 'lead_investigator':
      // Takes the first answer; an empty list leaves the scenario without a leader.
      return stored({ ...before, leadInvestigator: input[0] });
    default:
      return stored(before);
  }
}

function campaignData(state: LogState, effect: CampaignDataEffect): LogState {
  const data = state.campaignData;
  // Spreads the existing scarlet data first, since withCampaignData would otherwise replace the
  // whole object with the few changed fields.
  const withScarlet = (changes: Partial<ScarletData>) =>
    withCampaignData(state, { scarlet: { ...data.scarlet, ...changes } });
  const { unlockedLocations, unlockedDossiers } = data.scarlet;

  switch (effect.setting) {
    case 'result':
      return withCampaignData(state, { result: effect.value });
    case 'difficulty':
      // A value outside the known difficulties is ignored and the current one stays.
      return DIFFICULTIES.includes(effect.value) ? withCampaignData(state, { difficulty: effect.value }) : state;
    case 'set_scenarios':
      return withCampaignData(state, { scenarios: effect.scenarios });
    case 'skip_scenario':
      return withCampaignData(state, { scenarioStatus: withKey(data.scenarioStatus, effect.scenario, 'skipped') });
    case 'replay_scenario': {
      // The first replay finds no count and stores 1.
      const count = (data.scenarioReplayCount[effect.scenario] ?? 0) + 1;
      return withCampaignData(state, {
        scenarioReplayCount: withKey(data.scenarioReplayCount, effect.scenario, count),
      });
    }
    case 'next_scenario':
      return nextScenario(state, effect.scenario, effect.prelude_continuation);
    case 'swap_chaos_bag':
      // The bag in use is put aside and the one put aside comes into use, or an empty bag with
      // initialize. Both sides read the old state, so two plain swaps in a row restore the
      // starting position.
      return { ...state, chaosBag: effect.initialize ? {} : state.swapChaosBag, swapChaosBag: state.chaosBag };
    case 'redirect_experience':
      return withCampaignData(state, { redirect_experience: effect.investigator_count ?? '' });
    case 'unlock_map':
      return withScarlet({ showMap: true });
    case 'unlock_location':
      return withScarlet({ unlockedLocations: [...unlockedLocations, effect.value] });
    case 'lock_location':
      return withScarlet({ unlockedLocations: unlockedLocations.filter((id) => id !== effect.value) });
    case 'unlock_dossier':
      return withScarlet({ unlockedDossiers: [...unlockedDossiers, effect.value] });
    case 'hide_dossier':
      return withScarlet({ unlockedDossiers: unlockedDossiers.filter((id) => id !== effect.value) });
    case 'embark':
      return withScarlet(embark(data.scarlet, effect));
    default:
      return state;
  }
}

/**
 * Adds the scenario at the end of the queue, the end from which a started scenario is taken off.
 */
function nextScenario(state: LogState, scenario: string, prelude: boolean | undefined): LogState {
  const queued = withCampaignData(state, { nextScenario: [...state.campaignData.nextScenario, scenario] });
  if (!prelude) return queued;
  const { playingScenario, leadInvestigator } = state.latestScenarioData;
  // After a prelude the same players and leader go on, but with no statuses yet. This replaces
  // anything already stored under the coming scenario, and side scenarios stay blocked until a
  // scenario starts.
  const continued: GuideScenarioData = { investigatorStatus: {}, playingScenario, leadInvestigator };
  return withCampaignData(
    { ...queued, scenarioData: withKey(state.scenarioData, scenario, continued) },
    { noSideScenario: true },
  );
}

function embark(
  { visitedLocations, location: left }: ScarletData,
  { location, transit, may_return }: { location?: string; transit?: boolean; may_return?: boolean },
): Partial<ScarletData> {
  // Without a destination this just marks that a journey is due; a later effect with a location
  // clears the mark.
  if (!location) return { embark: true };
  // A stop in transit becomes the current location but isn't recorded as visited.
  const visited = transit ? visitedLocations : [...visitedLocations, location];
  // With may_return the place being left is struck from the visited ones: going from A to B with A
  // visited gives A and B, then just B.
  return {
    embark: false,
    location,
    visitedLocations: may_return ? visited.filter((id) => id !== left) : visited,
  };
}

function scarletKey(state: LogState, effect: ScarletKeyEffect, { input }: EffectInput): LogState {
  const { scarlet } = state.campaignData;
  const holder = input?.[0];
  // Read before the status is replaced, so that a theft can remember whom the key belonged to.
  const investigator = scarlet.keyStatus[effect.scarlet_key]?.investigator;
  const become = (status: ScarletKeyStatus) =>
    withCampaignData(state, {
      scarlet: { ...scarlet, keyStatus: withKey(scarlet.keyStatus, effect.scarlet_key, status) },
    });
  switch (effect.bearer_type) {
    case 'investigator':
      return holder ? become({ investigator: holder }) : state;
    case 'enemy':
      return effect.enemy_code ? become({ enemy: effect.enemy_code }) : state;
    // Here the answer names the thief, who is stored as the enemy beside the earlier investigator.
    // If X holds the key and Y steals it, the status has X as investigator and Y as enemy; a
    // return then leaves X alone.
    case 'steal':
      return holder ? become({ investigator, enemy: holder }) : state;
    case 'return':
      return become({ investigator });
    default:
      return state;
  }
}
