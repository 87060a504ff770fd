/*
 * Builds a standalone campaign with a single scenario, leaving story and rules to the printed
 * guide and keeping bag, log and results itself. The campaign's setup picks investigators,
 * difficulty and weaknesses; the scenario then names `$` steps that stand in the shared scenario.
 * Its resolutions all lead to `$results`, which picks the steps that fit the campaign's script
 * version.
 */
import type { GuideStep } from '../stepTypes';
import type { CampaignScript, GuideScenario } from '../types';
import {
  ANY_RESOLUTION,
  chooseInvestigators,
  difficultyChoice,
  gainXp,
  noLogTexts,
  notesAndHidden,
  printedResolutions,
  readSetup,
  sharedScenario,
  sinceVersion,
  weaknessSteps,
} from './parts';
import { bagSubject, logSubjects } from './trackers/actions';
import { afterResolution, hub } from './trackers/hub';
import { endSteps, goOn } from './trackers/order';

/**
 * The hidden section is filtered out and no entry texts are known, so the players get two
 * subjects: the bag without frost tokens, and the campaign notes with free text only.
 */
const subjects = [bagSubject(false), ...logSubjects(notesAndHidden, noLogTexts('fof'))];
const during = hub(subjects);
const after = afterResolution(subjects);

/**
 * Read three times below: as the campaign's rules, as the bullets of the setup step and as the
 * source of the reminder steps. A new entry here needs no other change, but its step id must be
 * unique.
 */
const rules = [
  { title: 'Alarm Level', steps: ['$alarm_level'] },
  { title: 'Checkpoints', steps: ['$checkpoints_rule'] },
  { title: 'Isamara Ordoñez', steps: ['$isamara_rule'] },
  { title: 'Patrol', steps: ['$patrol_rule'] },
  { title: 'Game Icons', steps: ['$game_icons_rule'] },
  { title: 'Mulligans', steps: ['$mulligans_rule'] },
  { title: 'The Wellspring of Fortune', steps: ['$wellspring_of_fortune'] },
];

/**
 * Has no `steps` of its own. `ANY_RESOLUTION` gives it seven endings: no resolution, and R1 to R6.
 */
const fortuneAndFolly: GuideScenario = {
  id: 'fortune_and_folly_part_1',
  scenario_name: 'Fortune and Folly',
  full_name: 'Fortune and Folly',
  header: '',
  setup: ['$check_tarot_reading', '$read_setup', '$play_scenario'],
  resolutions: printedResolutions(['$results'], ANY_RESOLUTION),
};

/**
 * The version thresholds differ: a campaign on version 2 already gets the longer `$results`, but
 * is still asked the older weakness question, which lists all investigators and not just those
 * with the placeholder in their deck. Version 1 gets the older steps in both places.
 */
export const fof: CampaignScript = {
  campaign: {
    id: 'fof',
    name: 'Fortune and Folly',
    campaign_type: 'standalone',
    tarot: ['fortune_and_folly_part_1'],
    position: 0,
    version: 3,
    campaign_log: notesAndHidden,
    scenarios: ['fortune_and_folly_part_1'],
    setup: ['intro', 'choose_investigators', 'difficulty_choice', 'maybe_draw_weakness', 'rules'],
    rules,
    steps: [
      chooseInvestigators,
      ...weaknessSteps(3),
      {
        id: 'intro',
        type: 'story',
        title: 'Care to Try Your Luck?',
        text: '<i>Fortune and Folly</i> is a standalone adventure for the <i>Kelmora</i> card game; read its introduction in your printed campaign guide.',
      },
      {
        id: 'rules',
        text: 'Your printed guide has rules on these topics:',
        bullets: rules.map(({ title }) => ({ text: title })),
      },
      difficultyChoice('difficulty_choice', [
        {
          id: 'standard',
          text: 'Standard',
          tokens: [
            ...(['+1', '0', '0', '-1', '-2', '-2', '-3', '-3', '-4', '-5'] as const),
            ...(['skull', 'skull', 'cultist', 'tablet', 'elder_thing', 'auto_fail', 'elder_sign'] as const),
          ],
        },
        {
          id: 'hard',
          text: 'Hard',
          tokens: [
            ...(['0', '0', '-1', '-1', '-2', '-2', '-3', '-3', '-6', '-7'] as const),
            ...(['skull', 'skull', 'cultist', 'tablet', 'elder_thing', 'auto_fail', 'elder_sign'] as const),
          ],
        },
      ]),
    ],
  },
  scenarios: [
    fortuneAndFolly,
    sharedScenario([
      during.question,
      ...during.steps,
      after.question,
      ...after.steps,
      sinceVersion(2, '$results', ['$after', '$gain_xp', '$upgrade_decks', '$go_on'], ['$gain_xp', '$upgrade_decks']),
      ...goOn('$go_on', '$next', [fortuneAndFolly], false),
      ...endSteps([fortuneAndFolly]),
      readSetup,
      gainXp,
      ...rules.flatMap(({ title, steps }) =>
        steps.map(
          (id): GuideStep => ({
            id,
            type: 'rule_reminder',
            title,
            text: 'This rule stands in the printed guide of Fortune and Folly.',
          }),
        ),
      ),
    ]),
  ],
};
