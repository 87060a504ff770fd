/*
 * Supplies the steps that the engine itself defines, built afresh from a context on each request.
 * One function lists the ids with which a scenario begins, the other turns a single id into a
 * step. Steps name their followers by id only: the resolution menu names a step that plays the
 * chosen resolution, and that one names the status question, the resolution's text and the closing
 * steps. An id that is neither fixed nor derived from a resolution gives undefined.
 */
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { GuideStep, PlainStep } from '@/content/guides/stepTypes';
import type { GuideResolution, GuideScenario } from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import { getTarotCards } from '@/model/tarot';
import { createInvestigatorStatusStep } from './statusStep';
import {
  CAMPAIGN_LOG_STEP_ID,
  CHECK_CONTINUE_PLAY_SCENARIO_STEP_ID,
  CHECK_INVESTIGATOR_DEFEAT_STEP_ID,
  CHECK_TAROT_READING,
  CHOOSE_INVESTIGATORS_STEP_ID,
  CHOOSE_RESOLUTION_STEP_ID,
  DRAW_STANDALONE_WEAKNESS_STEP_ID,
  DRAW_WEAKNESS_STEP_ID,
  DUMMY_END_SCENARIO_STEP_ID,
  EMBARK_RETURN_STEP_ID,
  EMBARK_STEP_ID,
  INTER_SCENARIO_CHANGES_STEP_ID,
  INVESTIGATOR_DEFEAT_RESOLUTION_ID,
  INVESTIGATOR_STATUS_SUFFIX,
  LEAD_INVESTIGATOR_STEP_ID,
  PLAY_RESOLUTION_PREFIX,
  PLAY_SCENARIO_STEP_ID,
  PROCEED_ALT_STEP_ID,
  PROCEED_STEP_ID,
  RECORD_TRAUMA_STEP_ID,
  RESOLUTION_PREFIX,
  repeated,
  SAVE_STANDALONE_DECKS_STEP_ID,
  UPGRADE_DECKS_STEP_ID,
} from './stepIds';
import type { InternalStep } from './steps';

/** The steps that every script can name without defining them. */

/** What built-in steps depend on; the functions are called only by the steps that need them. */
interface BuiltInStepContext {
  /**
   * The entry with the id INVESTIGATOR_DEFEAT_RESOLUTION_ID is special: the menu leaves it out,
   * and its presence adds the defeat check to the other resolutions.
   */
  resolutions: GuideResolution[];
  /** Steps that the campaign adds to each resolution of a side scenario; none for the campaign's own scenarios. */
  sideScenarioResolution: string[];
  /** The number after "#" in the requested id. */
  repetition?: number;
  /** The full name of the scenario that comes next; none at the end and for standalones. */
  nextScenarioName(): string | undefined;
  /** The campaign is lost. */
  lost: boolean;
  /**
   * The id is looked up among the tarot cards. Without a reading, or with an id that has no card,
   * the step is hidden.
   */
  tarotReading(): { id: string; inverted: boolean } | undefined;
}

/** The steps with which a scenario begins; for interludes and epilogues that is all of them. */
export function scenarioStepIds(scenarioSetup: string[], scenario: GuideScenario, standalone: boolean): string[] {
  const sideSetup = scenario.side_scenario_type ? scenarioSetup : [];
  if (scenario.type === 'interlude' || scenario.type === 'epilogue') {
    // No resolution follows an interlude, so the two closing steps that resolutionStep would
    // otherwise append have to stand here.
    return [...sideSetup, ...scenario.setup, INTER_SCENARIO_CHANGES_STEP_ID, PROCEED_STEP_ID];
  }
  // A standalone setup replaces the usual one entirely. Even an empty list does so, since an empty
  // array is truthy; only a missing one falls back to scenario.setup.
  const setup = (standalone && scenario.standalone_setup) || scenario.setup;
  const standaloneSteps = standalone ? [DRAW_STANDALONE_WEAKNESS_STEP_ID, SAVE_STANDALONE_DECKS_STEP_ID] : [];
  // The investigators must be known before steps that ask about them. A standalone side scenario
  // with the campaign step "a" and its own setup "b" gives: choose investigators, a, draw
  // weakness, save decks, b.
  return [CHOOSE_INVESTIGATORS_STEP_ID, ...sideSetup, ...standaloneSteps, ...setup];
}

/** The step that the engine supplies for an id, or nothing. */
export function getFixedStep(id: string, context: BuiltInStepContext): GuideStep | InternalStep | undefined {
  // The cases compare the whole id, so a repetition has to be split off beforehand and passed as
  // context.repetition.
  switch (id) {
    case CHOOSE_INVESTIGATORS_STEP_ID:
      return {
        id,
        type: 'input',
        input: { type: 'scenario_investigators', lead_investigator_effects: startWithLead() },
      };
    // Has the same effects as the choice of investigators above, so this too sets the lead and
    // marks the scenario as started.
    case LEAD_INVESTIGATOR_STEP_ID:
      return {
        id,
        type: 'input',
        text: translate`Choose lead investigator`,
        input: {
          type: 'investigator_choice',
          investigator: 'any',
          source: 'scenario',
          choices: [{ id: 'lead', text: translate`Lead Investigator`, effects: startWithLead() }],
        },
      };
    case UPGRADE_DECKS_STEP_ID:
      return { id, type: 'input', input: { type: 'upgrade_decks' } };
    case SAVE_STANDALONE_DECKS_STEP_ID:
      return { id, type: 'input', input: { type: 'save_decks' } };
    case DRAW_STANDALONE_WEAKNESS_STEP_ID:
      // The one answer serves as both the investigator and the count, so each investigator can be
      // given up to five weaknesses. They are added before the RANDOM_BASIC_WEAKNESS card is
      // removed.
      return {
        id,
        type: 'input',
        bullet_type: 'none',
        input: {
          type: 'investigator_counter',
          text: translate`Draw Random Basic Weakness`,
          max: 5,
          effects: [
            {
              type: 'add_weakness',
              investigator: '$input_value',
              count: '$input_value',
              weakness_traits: [],
              select_traits: false,
              standalone: true,
            },
            { type: 'remove_card', investigator: '$input_value', card: RANDOM_BASIC_WEAKNESS, non_story: true },
          ],
        },
      };
    case DRAW_WEAKNESS_STEP_ID:
      // Unlike the standalone draw, this names no count, lets the players select traits and
      // removes no card.
      return {
        id,
        type: 'input',
        input: {
          type: 'investigator_choice',
          source: 'scenario',
          investigator: 'all',
          choices: [
            {
              id: 'draw_weakness',
              text: translate`Draw Weakness`,
              effects: [
                { type: 'add_weakness', investigator: '$input_value', weakness_traits: [], select_traits: true },
              ],
            },
          ],
        },
      };
    case RECORD_TRAUMA_STEP_ID:
      // Each choice records one trauma, mental or physical. Trauma from a defeat belongs to the
      // resolution, as the note tells the players; entered here as well, it would count twice.
      return {
        id,
        type: 'input',
        bullet_type: 'none',
        text: translate`<b>Note:</b> Trauma from investigator defeat is handled during scenario resolution.`,
        input: {
          type: 'investigator_choice',
          source: 'scenario',
          investigator: 'all',
          choices: [
            {
              id: 'record_trauma',
              text: translate`Choose investigator to record trauma`,
              selected_text: translate`Record trauma`,
              effects: [{ type: 'trauma', investigator: '$input_value', mental_or_physical: 1, hidden: true }],
            },
          ],
        },
      };
    case CAMPAIGN_LOG_STEP_ID:
      return {
        id,
        type: 'input',
        text: translate`In your Campaign Log, record that:`,
        input: {
          type: 'text_box',
          undo: true,
          effects: [{ type: 'freeform_campaign_log', section: 'campaign_notes' }],
        },
      };
    case PLAY_SCENARIO_STEP_ID:
      return { id, type: 'input', input: { type: 'play_scenario' } };
    case CHECK_CONTINUE_PLAY_SCENARIO_STEP_ID: {
      const { repetition } = context;
      // Keeps the round of play: with repetition 2 and no resolution yet, the branch leads to the
      // second repetition of the play step, without a repetition to the plain one. The comparison
      // with undefined lets a repetition of 0 count as a number.
      const playOn = repetition === undefined ? PLAY_SCENARIO_STEP_ID : repeated(PLAY_SCENARIO_STEP_ID, repetition);
      return {
        id,
        hidden: true,
        type: 'branch',
        condition: {
          type: 'scenario_data',
          scenario_data: 'has_resolution',
          options: [
            { boolCondition: true, steps: [DUMMY_END_SCENARIO_STEP_ID] },
            { boolCondition: false, steps: [playOn] },
          ],
        },
      };
    }
    case DUMMY_END_SCENARIO_STEP_ID:
      // Has no text and no effects. It only gives the branch above somewhere to go once there is a
      // resolution, so that no further play step follows.
      return { id, hidden: true };
    case CHOOSE_RESOLUTION_STEP_ID:
      return chooseResolutionStep(id, context);
    case CHECK_INVESTIGATOR_DEFEAT_STEP_ID:
      return investigatorDefeatStep(id, context);
    case PROCEED_STEP_ID:
    case PROCEED_ALT_STEP_ID:
      // Both ids give the same content, but each step keeps the id under which it was requested.
      return proceedStep(id, context);
    case EMBARK_STEP_ID:
    case EMBARK_RETURN_STEP_ID:
      return { id, type: 'internal' };
    case INTER_SCENARIO_CHANGES_STEP_ID:
      return { id, type: 'internal', hidden: true };
    case CHECK_TAROT_READING:
      return tarotStep(id, context);
    default:
      // What is left may be an id made from a resolution. If it isn't, the result is undefined.
      return resolutionStep(id, context);
  }
}

/** The lead investigator is chosen last, and starts the scenario. */
const startWithLead = (): GuideEffect[] => [
  { type: 'scenario_data', setting: 'lead_investigator', investigator: '$input_value' },
  { type: 'scenario_data', setting: 'scenario_status', status: 'started' },
];

/**
 * Each choice only names the step that plays its resolution; resolutionStep builds that step when
 * its id is requested. The prefix must therefore be the same in both places. A resolution without
 * a description passes that on as it is, or the text would read "<i>undefined</i>".
 */
function chooseResolutionStep(id: string, { resolutions }: BuiltInStepContext): GuideStep {
  return {
    id,
    type: 'input',
    text: translate`Choose resolution`,
    bullet_type: 'none',
    input: {
      type: 'choose_one',
      confirm_text: translate`Resolution`,
      choices: resolutions
        .filter((resolution) => resolution.id !== INVESTIGATOR_DEFEAT_RESOLUTION_ID)
        .map(({ id: resolutionId, title, description, hidden }) => ({
          id: resolutionId,
          large: true,
          text: `<b>${title}</b>`,
          description: description && `<i>${description}</i>`,
          hidden,
          steps: [`${PLAY_RESOLUTION_PREFIX}${resolutionId}`],
        })),
    },
  };
}

/**
 * Only the outcome "true" has an option, so without a defeated investigator the branch names no
 * steps. Otherwise the text of the defeat resolution comes first and its own steps follow.
 */
function investigatorDefeatStep(id: string, { resolutions }: BuiltInStepContext): GuideStep {
  const defeat = resolutions.find((resolution) => resolution.id === INVESTIGATOR_DEFEAT_RESOLUTION_ID);
  // A scenario without a defeat resolution would leave just the text step here; resolutionStep
  // avoids that by naming this check only where such a resolution exists.
  const steps = [`${RESOLUTION_PREFIX}${INVESTIGATOR_DEFEAT_RESOLUTION_ID}`, ...(defeat?.steps ?? [])];
  return {
    id,
    type: 'branch',
    condition: {
      type: 'scenario_data',
      scenario_data: 'investigator_status',
      investigator: 'defeated',
      options: [{ boolCondition: true, steps }],
    },
  };
}

function proceedStep(id: string, { nextScenarioName, lost }: BuiltInStepContext): PlainStep {
  // Completes the scenario whether or not there is something to read, so the effect belongs to
  // both forms of the step.
  const effects: GuideEffect[] = [{ type: 'scenario_data', setting: 'scenario_status', status: 'completed' }];
  const next = nextScenarioName();
  // Both sentences can appear together: a lost campaign with the next scenario "Epilogue" reads
  // "The campaign is lost. Proceed to <b>Epilogue</b>."
  const texts = [
    ...(lost ? [translate`The campaign is lost.`] : []),
    ...(next ? [translate`Proceed to <b>${next}</b>.`] : []),
  ];
  return texts.length ? { id, text: texts.join(' '), effects } : { id, hidden: true, effects };
}

function tarotStep(id: string, { tarotReading }: BuiltInStepContext): GuideStep {
  const reading = tarotReading();
  const card = reading && getTarotCards()[reading.id];
  // A hidden step instead of undefined: the id remains a known one even when there is nothing to
  // show.
  if (!card) return { id, hidden: true };
  // The title and the text below both depend on inverted and have to change together.
  const title = reading.inverted ? translate`${card.title} (inverted)` : card.title;
  const reminder = translate`If you are using the digital chaos bag in the app, be sure to enable the tarot option on the chaos bag screen.`;
  return {
    id,
    type: 'rule_reminder',
    title: translate`Destiny Tarot Reading`,
    text: `<b>${title}</b>\n${reading.inverted ? card.inverted_text : card.text}`,
    bullets: card.id === 'judgement' ? [{ text: reminder }] : [],
  };
}

/** The steps made from the scenario's resolutions: a whole one, its text alone, and how the investigators came out. */
function resolutionStep(id: string, context: BuiltInStepContext): GuideStep | undefined {
  const { resolutions, sideScenarioResolution } = context;
  if (id.startsWith(RESOLUTION_PREFIX)) {
    const resolutionId = id.slice(RESOLUTION_PREFIX.length);
    // This test has to come before the general case. The id of a status question begins with the
    // same prefix, and would otherwise be taken for the text of a resolution whose name ends in
    // the suffix.
    const asked = resolutions.find((resolution) => resolutionId === `${resolution.id}${INVESTIGATOR_STATUS_SUFFIX}`);
    if (asked) return createInvestigatorStatusStep(id, asked.investigator_status);
    // The resolution isn't looked up here; whatever follows the prefix is passed on as its id.
    return { id, type: 'resolution', generated: true, resolution: resolutionId };
  }

  // Reached only by ids that don't begin with RESOLUTION_PREFIX, so the prefix for playing a
  // resolution must not begin with it either.
  const resolution = resolutions.find((candidate) => id === `${PLAY_RESOLUTION_PREFIX}${candidate.id}`);
  if (!resolution) return undefined;
  const hasDefeat = resolutions.some((candidate) => candidate.id === INVESTIGATOR_DEFEAT_RESOLUTION_ID);
  // The order matters: the status question precedes the defeat check, whose branch reads the
  // investigators' status. The step that completes the scenario comes last, after the resolution's
  // own steps and those the campaign adds. The step is hidden itself, but its effect records which
  // resolution was reached.
  return {
    id,
    hidden: true,
    steps: [
      `${RESOLUTION_PREFIX}${resolution.id}${INVESTIGATOR_STATUS_SUFFIX}`,
      ...(hasDefeat ? [CHECK_INVESTIGATOR_DEFEAT_STEP_ID] : []),
      `${RESOLUTION_PREFIX}${resolution.id}`,
      ...resolution.steps,
      ...sideScenarioResolution,
      INTER_SCENARIO_CHANGES_STEP_ID,
      PROCEED_STEP_ID,
    ],
    effects: [{ type: 'scenario_data', setting: 'scenario_status', status: 'resolution', resolution: resolution.id }],
  };
}
