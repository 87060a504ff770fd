/*
 * Turns a campaign whose story and rules are read from a printed guide into scenarios that keep
 * its results. `scenario` sends each printed resolution to one hidden branch, `results`, which
 * runs the notes and then the shared `$` steps for campaigns on script version 3 or later, and the
 * `older` list for the rest. `chapters` puts these scenarios and the imported interludes in order,
 * and `sharedSteps` holds the steps that they have in common. Steps refer to each other by plain
 * string ids, so a renamed step must be renamed in each list that names it.
 */
import { dwlLog } from '@/content/logs/en/dwl';
import type { ScriptChaosToken } from '../../effectTypes';
import type { GuideStep } from '../../stepTypes';
import type { GuideScenario } from '../../types';
import { ANY_RESOLUTION, gainXp, printedResolutions, readSetup, sharedScenario, sinceVersion } from '../parts';
import { bagSubject, logSubjects } from '../trackers/actions';
import { afterResolution, hub } from '../trackers/hub';
import { endSteps, goOn } from '../trackers/order';
import { bloodOnTheAltar } from './bloodOnTheAltar';
import { essexCountyExpress } from './essexCountyExpress';
import { armitagesFate, epilogue, prologue, survivors } from './interludes';
import { checkReward, dwlExtras, dwlSections, earnCard, type Note, noteChoice, noteList, once, untold } from './parts';

/** Scenarios that the players set up and resolve by their printed guide; this one keeps their results. */

const subjects = [bagSubject(false), ...logSubjects(dwlSections, dwlLog, dwlExtras)];
/** Each of them has it as a step of its own: the other scenarios keep the plain hub. */
export const during = hub(subjects);
/**
 * Built from the same `subjects` as `during`, so bag and log can be changed in the same ways
 * during play and after a resolution. Its question and steps stand only in `sharedSteps`, while
 * the question of `during` is repeated in each scenario built here.
 */
const after = afterResolution(subjects);

/** `older`: the steps of a resolution in campaigns that began before version 3. */
const scenario = (
  id: string,
  number: string,
  name: string,
  chaosBagCard: string,
  { notes, next = [], older }: { notes: string[]; next?: string[]; older: string[] },
  steps?: GuideStep[],
): GuideScenario => ({
  id,
  scenario_name: name,
  header: `Scenario ${number}`,
  full_name: `Scenario ${number}: ${name}`,
  chaos_bag_card: chaosBagCard,
  setup: ['$check_tarot_reading', '$read_setup', '$play_scenario'],
  steps: [
    during.question,
    sinceVersion(3, 'results', [...notes, '$after', '$gain_xp', '$upgrade_decks', '$go_on', ...next], older),
    ...(steps ?? []),
  ],
  resolutions: printedResolutions(['results'], ANY_RESOLUTION),
});

/** What was recorded during play isn't offered again. */
const notesOnce = (...notes: Note[]) =>
  noteList(
    'mark_notes',
    notes.map((id) => once(noteChoice(id))),
  );

/** The players choose which of the first two scenarios they begin with; the other one follows. */
const queueScenario = (id: string, asked: string, completed: boolean): GuideStep => ({
  id: `queue_${id}`,
  type: 'branch',
  hidden: true,
  condition: {
    type: 'campaign_data',
    campaign_data: 'scenario_completed',
    scenario: asked,
    options: [
      {
        boolCondition: completed,
        effects: [{ type: 'campaign_data', setting: 'next_scenario', scenario: id }],
      },
    ],
  },
});

/**
 * `mark_notes` leaves out what was recorded during play, so a choice there can't be relied on to
 * hand out the reward; `check_warren_rice_rescued` looks after it instead. In `record_notes`, the
 * older path, the choice itself leads to `earn_warren_rice`. That path also queues
 * `armitages_fate`, but only if `the_house_always_wins` is already completed; otherwise no option
 * matches and the next scenario stays as it was.
 */
const extracurricularActivity = scenario(
  'extracurricular_activity',
  'I-A',
  'Extracurricular Activity',
  '02041',
  {
    notes: ['mark_notes', 'check_warren_rice_rescued'],
    older: ['record_notes', '$gain_xp', '$upgrade_decks', 'queue_armitages_fate'],
  },
  [
    noteList('record_notes', [
      noteChoice('warren_rice_rescued', 'earn_warren_rice'),
      noteChoice('students_rescued'),
      noteChoice('failed_to_save_students'),
      noteChoice('experiment_defeated'),
      once(noteChoice('unconscious_for_several_hours')),
    ]),
    notesOnce(
      'warren_rice_rescued',
      'students_rescued',
      'failed_to_save_students',
      'experiment_defeated',
      'unconscious_for_several_hours',
    ),
    checkReward('warren_rice_rescued', 'earn_warren_rice'),
    earnCard('earn_warren_rice', 'Professor Warren Rice', '02061'),
    queueScenario('armitages_fate', 'the_house_always_wins', true),
  ],
);

/**
 * `check_next` runs last, after `$go_on`, and acts only if no next scenario is set, so an earlier
 * choice stands. Example: a campaign that began here has not completed `extracurricular_activity`,
 * so the `false` option matches and that scenario is queued. Had it been played first, the
 * condition would be true, no option would match and nothing would be queued. The older path goes
 * to the queue step directly, without this check.
 */
const theHouseAlwaysWins = scenario(
  'the_house_always_wins',
  'I-B',
  'The House Always Wins',
  '02062',
  {
    notes: ['mark_notes', 'check_francis_morgan_rescued'],
    next: ['check_next'],
    older: ['record_notes', '$gain_xp', '$upgrade_decks', 'queue_extracurricular_activity'],
  },
  [
    noteList('record_notes', [
      noteChoice('francis_morgan_rescued', 'earn_francis_morgan'),
      noteChoice('bone_to_pick'),
      noteChoice('naomi_has_back'),
      once(noteChoice('unconscious_for_several_hours')),
    ]),
    notesOnce('francis_morgan_rescued', 'bone_to_pick', 'naomi_has_back', 'unconscious_for_several_hours'),
    checkReward('francis_morgan_rescued', 'earn_francis_morgan'),
    {
      id: 'check_next',
      type: 'branch',
      hidden: true,
      condition: {
        type: 'campaign_data',
        campaign_data: 'next_scenario',
        options: [{ boolCondition: false, steps: ['queue_extracurricular_activity'] }],
      },
    },
    earnCard('earn_francis_morgan', 'Dr. Francis Morgan', '02080'),
    queueScenario('extracurricular_activity', 'extracurricular_activity', false),
  ],
);

/**
 * Shown as they are: `-3` is both the id and the text of its choice.
 */
const NUMBER_TOKENS: ScriptChaosToken[] = ['+1', '0', '-1', '-2', '-3', '-4', '-5', '-6', '-7', '-8'];
/**
 * Shown in square brackets: `skull` keeps its id but gets the text `[skull]`. `add_token` tells
 * the two kinds apart by looking a token up in this list.
 */
const SYMBOL_TOKENS: ScriptChaosToken[] = ['skull', 'cultist', 'tablet', 'elder_thing'];

/**
 * Both paths ask `add_token`, since only the printed guide says which token applies. The default,
 * `none`, has no effects; choosing `-2` records `tmm_add_chaos_token` in the section `hidden` and
 * adds one `-2` to the bag. The `as const` marks are needed because the choices come from a `map`
 * that is spread into the list, where the effect types would otherwise widen to `string`.
 */
const theMiskatonicMuseum = scenario(
  'the_miskatonic_museum',
  'II',
  'The Miskatonic Museum',
  '02118',
  {
    notes: ['mark_notes', 'check_took_necronomicon', 'add_token'],
    older: ['record_notes', 'add_token', '$gain_xp', '$upgrade_decks'],
  },
  [
    noteList('record_notes', [
      noteChoice('took_necronomicon', 'earn_necronomicon'),
      noteChoice('destroyed_necronomicon'),
      noteChoice('failed_to_recover_necronomicon'),
    ]),
    notesOnce('took_necronomicon', 'destroyed_necronomicon', 'failed_to_recover_necronomicon'),
    checkReward('took_necronomicon', 'earn_necronomicon'),
    earnCard('earn_necronomicon', 'The Necronomicon', '02140'),
    {
      id: 'add_token',
      type: 'input',
      text: 'Which chaos token does your printed guide tell you to add?',
      input: {
        type: 'choose_one',
        default_choice: 'none',
        choices: [
          { id: 'none', text: 'None' },
          ...[...NUMBER_TOKENS, ...SYMBOL_TOKENS].map((token) => ({
            id: token,
            text: SYMBOL_TOKENS.includes(token) ? `[${token}]` : token,
            effects: [
              { type: 'campaign_log' as const, section: 'hidden', id: 'tmm_add_chaos_token', text: 'dummy' },
              { type: 'add_chaos_token' as const, tokens: [token] },
            ],
          })),
        ],
      },
    },
  ],
);

/**
 * One object serves three scenarios, so it must not be changed for one of them alone. All three
 * ask the same `$late_notes`, which is why that step is shared and not built per scenario.
 */
const LATE_RESOLUTION = { notes: ['$late_notes'], older: ['$late_notes', '$gain_xp', '$upgrade_decks'] };

/** In their order of play. */
export const chapters: GuideScenario[] = [
  prologue,
  extracurricularActivity,
  theHouseAlwaysWins,
  armitagesFate,
  theMiskatonicMuseum,
  essexCountyExpress,
  bloodOnTheAltar,
  survivors,
  scenario('undimensioned_and_unseen', 'V', 'Undimensioned and Unseen', '02236', LATE_RESOLUTION),
  scenario('where_doom_awaits', 'VI', 'Where Doom Awaits', '02274', LATE_RESOLUTION),
  scenario('lost_in_time_and_space', 'VII', 'Lost in Time and Space', '02331', LATE_RESOLUTION),
  epilogue,
];

/**
 * Must come after `chapters`, which `goOn` and `endSteps` read while this is built. In
 * `$late_notes`, `brood_escaped` leads on to `$count_brood`, whose counter starts at 1 because
 * zero has an entry of its own, `no_brood_escaped`; `set_input` records the number entered instead
 * of adding to an earlier one. `$after_side` gives no steps for older campaigns, so there it leads
 * nowhere.
 */
export const sharedSteps: GuideScenario = sharedScenario([
  readSetup,
  gainXp,
  noteList(
    '$late_notes',
    [
      noteChoice('calmed_townsfolk'),
      noteChoice('warned_townsfolk'),
      { id: 'brood_escaped', text: 'some of the brood escaped into the wild.', steps: ['$count_brood'] },
      noteChoice('no_brood_escaped'),
      noteChoice('entered_the_gate'),
      noteChoice('closed_tear'),
      noteChoice('yog_sothoth_fled'),
      noteChoice('yog_sothoth_escaped'),
      noteChoice('yog_sothoth_became_one_with_reality'),
    ].map((choice) => untold(once(choice))),
  ),
  {
    id: '$count_brood',
    type: 'input',
    text: 'How many brood escaped?',
    input: {
      type: 'counter',
      min: { type: 'constant', value: 1 },
      effects: [{ type: 'campaign_log_count', section: 'campaign_notes', id: 'brood_escaped', operation: 'set_input' }],
    },
  },
  ...during.steps,
  after.question,
  ...after.steps,
  // without it a side scenario could change nothing but the decks
  sinceVersion(3, '$after_side', ['$after']),
  ...goOn('$go_on', '$next', chapters, false),
  ...endSteps(chapters),
]);
