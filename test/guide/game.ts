/*
 * Keeps the answers to a guided campaign in memory and lets the real guide engine compute the
 * campaign from them. An answer given to a state helper reaches one of the actions, becomes a
 * guide input and passes through the `guides` reducer into a private store. Helpers are built from
 * the stored answers at each request, so one fetched before an answer should be fetched again
 * afterwards. The rest builds small guides and logs that need no shipped content.
 */
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { GuideStep } from '@/content/guides/stepTypes';
import type { CampaignScript, GuideCampaign, LogEntrySet } from '@/content/guides/types';
import { CampaignGuide } from '@/guide/campaignGuide';
import { GuidedCampaignLog } from '@/guide/campaignLog';
import { type CampaignGuideActions, CampaignStateHelper } from '@/guide/campaignState';
import type { EffectsWithInput } from '@/guide/effectGroups';
import { getCampaignGuide } from '@/guide/load';
import { type ProcessedCampaign, processCampaign } from '@/guide/processCampaign';
import { ScenarioStateHelper } from '@/guide/scenarioState';
import type { CampaignId, GuideInput, GuideState, TarotReading } from '@/model/campaign';
import type { Card } from '@/model/card';
import { getDeckId } from '@/model/deck';
import { type GuidesState, guides } from '@/state/store/guidesSlice';
import { CampaignGuideStateLocal } from '@/state/store/localModels';
import { makeInvestigator } from '../cards';

const EMPTY_SIDE: CampaignScript = {
  campaign: { id: 'side', name: 'Side', version: 1, campaign_log: [], scenarios: [], setup: [] },
  scenarios: [],
};

/** A guide for one script, with no texts but those given. */
export const guideOf = (campaign: CampaignScript, log?: LogEntrySet): CampaignGuide =>
  new CampaignGuide(
    campaign,
    log ?? { campaignId: campaign.campaign.id, sections: [], supplies: [] },
    {},
    EMPTY_SIDE,
    {},
  );

/** The guide that the app has for a campaign. */
export async function shippedGuide(campaignId: string): Promise<CampaignGuide> {
  const guide = await getCampaignGuide(campaignId, 'en');
  // An id without a guide fails here by name, so callers get a guide and never have to check for a
  // missing one.
  if (!guide) throw new Error(`No guide for ${campaignId}`);
  return guide;
}

/**
 * Factions and traits differ so that conditions can tell the three apart: only 01001 has the trait
 * "Detective", and only 01002 is a seeker.
 */
export const INVESTIGATORS = [
  makeInvestigator('01001', { health: 9, sanity: 5, faction_code: 'guardian', real_traits: 'Agency. Detective.' }),
  makeInvestigator('01002', { health: 5, sanity: 9, faction_code: 'seeker', real_traits: 'Miskatonic.' }),
  makeInvestigator('60101', { health: 6, sanity: 8, faction_code: 'mystic', real_traits: 'Sorcerer.' }),
];

/** For players who answer by chance: they lose many investigators before a campaign ends. */
export const CROWD = Array.from({ length: 40 }, (_, position) =>
  makeInvestigator(`${90001 + position}`, { health: 7, sanity: 7, faction_code: 'guardian', real_traits: 'Agency.' }),
);

export interface GameOptions {
  guide: CampaignGuide;
  investigators?: Card[];
  guideVersion?: number;
  standalone?: string;
  tarotReading?: TarotReading;
}

/** A guided campaign as the device keeps it: answers go through the store's own reducer. */
export class GuideGame {
  /**
   * Each game has this same id but a store of its own, so a linked game's answers don't mix with
   * these.
   */
  readonly id: CampaignId = { campaignId: 'a-campaign' };
  /**
   * May be set after construction, since `state()` reads the other game's answers anew at each
   * call.
   */
  linked?: GuideGame;
  /** Called after each answer and each undo. */
  onChange?: () => void;
  private store: GuidesState = { all: {} };
  /**
   * The last result of `process()`, handed back to the engine as the starting point of the next
   * one.
   */
  private latest?: ProcessedCampaign;
  /**
   * Undoing doesn't lower this, so an id for a custom scenario isn't given out twice in one game.
   */
  private customScenarios = 0;

  constructor(readonly options: GameOptions) {}

  /**
   * Before the first input the store has no entry for this campaign; an empty state then stands
   * in, without being written to the store.
   */
  get answers(): GuideState {
    return this.store.all[this.id.campaignId] ?? { uuid: this.id.campaignId, inputs: [] };
  }

  private dispatch(action: Parameters<typeof guides>[1]) {
    // The store is replaced before `onChange` runs, so a listener that calls `process()` sees the
    // new answers.
    this.store = guides(this.store, action);
    this.onChange?.();
  }

  /**
   * An arrow property, because `actions()` takes it off the object and passes it on bare, where a
   * method would lose `this`. The fixed date keeps equal runs equal.
   */
  record = (input: GuideInput) =>
    this.dispatch({ type: 'GUIDE_SET_INPUT', campaignId: this.id, input, now: new Date(0) });

  private actions(): CampaignGuideActions {
    const { record } = this;
    // Actions that a game doesn't support throw, so a test that strays into them fails at once.
    const unexpected = () => {
      throw new Error('The game has no roster to change');
    };
    return {
      showChooseDeck: unexpected,
      removeDeck: unexpected,
      addInvestigator: unexpected,
      removeInvestigator: unexpected,
      startScenario: (scenario, embarkData) => record({ type: 'start_scenario', scenario, embarkData }),
      startSideScenario: record,
      setCount: (step, count, scenario) => record({ type: 'count', step, scenario, count }),
      setDecision: (step, decision, scenario) => record({ type: 'decision', step, scenario, decision }),
      setSupplies: (step, supplies, scenario) => record({ type: 'supplies', step, scenario, supplies }),
      // Only the deck's id is stored; without a deck, `deckId` stays undefined.
      setNumberChoices: async (step, choices, deck, scenario) =>
        record({ type: 'choice_list', step, scenario, choices, deckId: deck && getDeckId(deck) }),
      setStringChoices: (step, choices, scenario) => record({ type: 'string_choices', step, scenario, choices }),
      setChoice: (step, choice, scenario) => record({ type: 'choice', step, scenario, choice }),
      setCampaignLink: (step, decision, scenario) => record({ type: 'campaign_link', step, scenario, decision }),
      setText: (step, text, scenario) => record({ type: 'text', step, scenario, text }),
      resetScenario: (scenarioId) =>
        this.dispatch({ type: 'GUIDE_RESET_SCENARIO', campaignId: this.id, scenarioId, now: new Date(0) }),
      setInterScenarioData: (investigatorData, scenario, campaignLogEntries) =>
        record({ type: 'inter_scenario', scenario, investigatorData, campaignLogEntries }),
      undo: (scenarioId) =>
        this.dispatch({ type: 'GUIDE_UNDO_INPUT', campaignId: this.id, scenarioId, now: new Date(0) }),
      // Undoes at once, with no question to the player.
      confirmUndo: (_, undo) => undo(),
      knowsItsShare: () => false,
      takeBackUpgrade: async () => false,
      setBinaryAchievement: unexpected,
      setCountAchievement: unexpected,
      newScenarioId: () => `custom-${++this.customScenarios}`,
    };
  }

  /**
   * Builds a new helper at each call, from the current answers unless `replay` passes others.
   * Investigators are keyed by code, so of two with the same code only the later would remain.
   */
  state(answers = this.answers): CampaignStateHelper {
    const { investigators = INVESTIGATORS, tarotReading, guideVersion = -1 } = this.options;
    const linked = this.linked && new CampaignGuideStateLocal(this.linked.answers, new Date(0));
    return new CampaignStateHelper(
      new CampaignGuideStateLocal(answers, new Date(0)),
      tarotReading,
      Object.fromEntries(investigators.map((card) => [card.code, card])),
      this.actions(),
      guideVersion,
      linked,
    );
  }

  /** The campaign as the app shows it, computed on top of what it showed before. */
  process(): ProcessedCampaign {
    const { guide, standalone } = this.options;
    // The previous result must go in before it is overwritten; this is what tests the step-by-step
    // computation.
    this.latest = processCampaign(guide, this.state(), standalone, this.latest, 'en');
    return this.latest;
  }

  /** The campaign as a newly started app computes it from the given answers. */
  replay(answers = this.answers): ProcessedCampaign {
    const { guide, standalone } = this.options;
    // Passes no previous result and leaves `latest` alone, so its outcome can be compared with
    // that of `process()`.
    return processCampaign(guide, this.state(answers), standalone, undefined, 'en');
  }

  /**
   * Computes the whole campaign at each call, so the scenario returned reflects the answers up to
   * now.
   */
  scenario(id: string) {
    const scenario = this.process().scenarios.find((entry) => entry.id.encodedScenarioId === id);
    if (!scenario) throw new Error(`No scenario ${id}`);
    return scenario;
  }

  /** Answers of one scenario are recorded and read here. */
  at = (scenarioId: string) => new ScenarioStateHelper(scenarioId, this.state());
}

/**
 * Also the base of `guideOfSteps`, so a change to these log sections reaches the guides built
 * there too.
 */
const oneScenario: CampaignScript = {
  campaign: {
    id: 'small',
    name: 'Small',
    version: 2,
    campaign_log: [
      { id: 'campaign_notes', title: 'Campaign Notes' },
      {
        id: 'tally',
        title: 'Tally',
        type: 'count',
        calendar: [
          { time: 3, symbol: 'a' },
          { entry: 'day', symbol: 'b' },
        ],
      },
      { id: 'supplies', title: 'Supplies', type: 'supplies' },
      {
        id: 'crew',
        title: 'Crew',
        type: 'partner',
        partners: [
          { code: '08001', name: 'Ann', health: 2, sanity: 3, resolute_health: 5 },
          { code: '08002', name: 'Bob', health: 2, sanity: 3 },
        ],
      },
      { id: 'hidden', title: 'Hidden', hidden: true },
    ],
    scenarios: ['one'],
    setup: [],
  },
  scenarios: [{ id: 'one', scenario_name: 'One', full_name: 'Scenario I: One', header: 'Scenario I', setup: [] }],
};

export const smallGuide = guideOf(oneScenario);

/** The log after some effects in the middle of a scenario, which all of the investigators play, 01002 in the lead. */
export function logAfter(...groups: (GuideEffect | EffectsWithInput)[]): GuidedCampaignLog {
  const state = new GuideGame({ guide: smallGuide }).state();
  // Each log is laid on top of the one before, so groups take effect in the order given.
  const next = (effects: EffectsWithInput[], previous?: GuidedCampaignLog) =>
    new GuidedCampaignLog(effects, smallGuide, state, false, previous, 'one');
  // One effect with "$input_value" serves all codes of its group's input: the first group marks
  // three investigators as playing, the second makes 01002 the lead and starts the scenario.
  const start = next([
    {
      input: INVESTIGATORS.map(({ code }) => code),
      effects: [{ type: 'scenario_data', setting: 'playing_scenario', investigator: '$input_value' }],
    },
    {
      input: ['01002'],
      effects: [
        { type: 'scenario_data', setting: 'lead_investigator', investigator: '$input_value' },
        { type: 'scenario_data', setting: 'scenario_status', status: 'started' },
      ],
    },
  ]);
  // A bare effect is wrapped into a group without input. With no groups at all, the result is the
  // starting log.
  return groups.reduce((log, group) => next(['effects' in group ? group : { effects: [group] }], log), start);
}

/** A guide of plain scenarios "a", "b" and so on, whose setup is the given steps; each ends after them. */
export function guideOfSteps(scenarios: Record<string, GuideStep[]>, header?: Partial<GuideCampaign>): CampaignGuide {
  // Steps whose id starts with "_" stay out of the setup but remain in `steps`, for other steps to
  // lead to: "x" and "_y" give the setup ["x"]. `header` is spread last and so overrides the rest,
  // even the list of scenarios.
  const { campaign } = oneScenario;
  return guideOf({
    campaign: { ...campaign, scenarios: Object.keys(scenarios), ...header },
    scenarios: Object.entries(scenarios).map(([id, steps]) => ({
      id,
      scenario_name: id,
      full_name: `Scenario ${id}`,
      header: '',
      type: 'interlude',
      setup: steps.filter(({ id: stepId }) => !stepId.startsWith('_')).map(({ id: stepId }) => stepId),
      steps,
    })),
  });
}
