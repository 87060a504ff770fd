/*
 * Finds the steps of one pass of a scenario by id and walks them with the recorded answers.
 * setupSteps gets its opening ids from scenarioStepIds and starts from the campaign log as it was
 * when the scenario began; expandSteps makes the same kind of walk from given ids and a given log.
 * Both hand this object to walkSteps as the source of steps. It keeps no answers itself: they come
 * in as an argument.
 */
import type { GuideStep } from '@/content/guides/stepTypes';
import type { GuideCustomData, GuideResolution, GuideScenario } from '@/content/guides/types';
import type { CampaignDifficulty } from '@/model/cycles';
import { getFixedStep, scenarioStepIds } from './builtInSteps';
import type { CampaignGuide } from './campaignGuide';
import type { GuidedCampaignLog } from './campaignLog';
import type { CampaignStateHelper } from './campaignState';
import { splitRepetition } from './scenarioId';
import type { ScenarioStateHelper } from './scenarioState';
import { type ScenarioStep, type ScenarioSteps, type Walk, walkSteps } from './stepFlow';
import { ASIDE_STEP_IDS } from './stepIds';
import type { EngineStep } from './steps';

/** One scenario of a campaign, as it stands when the scenario begins. */
export class ScenarioGuide implements ScenarioSteps {
  constructor(
    /** Encoded: a replay has an id of its own. */
    readonly id: string,
    private readonly scenario: GuideScenario,
    readonly sideScenario: boolean,
    readonly campaignGuide: CampaignGuide,
    readonly scenarioStartCampaignLog: GuidedCampaignLog,
    private readonly standalone: boolean,
  ) {}

  scenarioId = (): string => this.scenario.id;
  scenarioIcon = (): string => this.scenario.icon ?? this.scenario.id;
  scenarioName = (): string => this.scenario.scenario_name;
  fullScenarioName = (): string => this.scenario.full_name;
  scenarioHeader = (): string => this.scenario.header;
  scenarioType = (): NonNullable<GuideScenario['type']> => this.scenario.type ?? 'scenario';
  scenarioCard = (): string | undefined => this.scenario.chaos_bag_card;
  scenarioCustomData = (): GuideCustomData | undefined => this.scenario.custom;
  allowSideScenario = (): boolean => !!this.scenario.allow_side_scenario;
  resolutions = (): GuideResolution[] => this.scenario.resolutions ?? [];
  resolution = (id: string): GuideResolution | undefined => this.resolutions().find((one) => one.id === id);

  /**
   * An unknown difficulty gets the back text, like the harder ones.
   */
  scenarioCardText(difficulty: CampaignDifficulty | undefined): string | undefined {
    const { chaos_bag_card_text, chaos_bag_card_back_text } = this.scenario;
    return difficulty === 'easy' || difficulty === 'standard' ? chaos_bag_card_text : chaos_bag_card_back_text;
  }

  /**
   * The scenario is searched first, so it can replace a shared step by using the same id.
   */
  private scriptStep(baseId: string): GuideStep | undefined {
    const hasBaseId = (step: GuideStep) => step.id === baseId;
    return this.scenario.steps?.find(hasBaseId) ?? this.campaignGuide.sharedSteps().find(hasBaseId);
  }

  /**
   * Built-in steps are not looked up here: their ids pass only if the base id is in
   * ASIDE_STEP_IDS. For "x#2" the test is made on "x".
   */
  canRecord(id: string): boolean {
    const { baseId } = splitRepetition(id);
    return ASIDE_STEP_IDS.includes(baseId) || !!this.scriptStep(baseId);
  }

  /** The scenario's own step comes first, then the campaign's shared one, then the built-in one. */
  step(id: string, campaignState: CampaignStateHelper, campaignLog: GuidedCampaignLog): EngineStep {
    const { baseId, repetition } = splitRepetition(id);
    const { campaignGuide } = this;
    const step =
      this.scriptStep(baseId) ??
      getFixedStep(baseId, {
        resolutions: this.resolutions(),
        sideScenarioResolution: this.sideScenario ? campaignGuide.sideScenarioResolutionStepIds() : [],
        repetition,
        // Passed as a function, so the name is worked out only if the built-in step asks for it. A
        // standalone has no next scenario.
        nextScenarioName: () =>
          this.standalone ? undefined : campaignGuide.nextScenarioName(campaignState, campaignLog),
        lost: campaignLog.campaignData.result === 'lose',
        tarotReading: () => campaignState.scenarioTarotReading(this.scenario.id),
      });
    if (!step) throw new Error(`Could not find step: ${baseId}`);
    // For "x#2" the step found is "x". The copy gets the full id, so that answers to the
    // repetition are kept apart from those of the first pass; renaming the script's own object
    // would make the next search for "x" fail.
    return step.id === id ? step : { ...step, id };
  }

  /** The steps that the given ids lead to, up to the first question without an answer. */
  expandSteps(stepIds: string[], answers: ScenarioStateHelper, campaignLog: GuidedCampaignLog): ScenarioStep[] {
    return walkSteps(this, stepIds, answers, campaignLog).steps;
  }

  /** The whole scenario as far as it was answered. */
  setupSteps(answers: ScenarioStateHelper): Walk {
    // Unlike expandSteps, this returns the whole Walk and not just its steps.
    const stepIds = scenarioStepIds(this.campaignGuide.scenarioSetupStepIds(), this.scenario, this.standalone);
    return walkSteps(this, stepIds, answers, this.scenarioStartCampaignLog);
  }
}
