/** Steps and texts that several English guides share. */

import type { Difficulty, InvestigatorStatus, ScriptChaosToken } from '../effectTypes';
import type { InvestigatorChoiceInput } from '../inputTypes';
import type { GuideStep } from '../stepTypes';
import type { GuideLogSection, GuideResolution, GuideScenario, LogEntrySet } from '../types';

export const VICTORY_TEXT =
  'Each investigator earns experience equal to the Victory X value of each card in the victory display.';

export const hiddenSection: GuideLogSection = { id: 'hidden', hidden: true, title: 'Hidden' };

export const notesAndHidden: GuideLogSection[] = [{ id: 'campaign_notes', title: 'Campaign Notes' }, hiddenSection];

export const noLogTexts = (campaignId: string): LogEntrySet => ({ campaignId, sections: [], supplies: [] });

/** Holds the steps that a campaign's scenarios share; it is never played. */
export const sharedScenario = (steps: GuideStep[]): GuideScenario => ({
  id: 'core',
  scenario_name: 'Shared steps',
  full_name: 'Shared steps',
  header: '',
  setup: [],
  steps,
});

export const chooseInvestigators: GuideStep = {
  id: 'choose_investigators',
  type: 'input',
  input: { type: 'scenario_investigators' },
};

interface DifficultyLevel {
  id: Difficulty;
  text: string;
  description?: string;
  tokens: ScriptChaosToken[];
}

const SYMBOLS: ScriptChaosToken[] = ['skull', 'skull', 'cultist', 'auto_fail', 'elder_sign'];

export const difficultyLevels: DifficultyLevel[] = [
  {
    id: 'easy',
    text: 'Easy',
    description: '<i>I want to experience the story</i>',
    tokens: ['+1', '+1', '0', '0', '0', '-1', '-1', '-1', '-2', '-2', ...SYMBOLS],
  },
  {
    id: 'standard',
    text: 'Standard',
    description: '<i>I want a challenge</i>',
    tokens: ['+1', '0', '0', '-1', '-1', '-1', '-2', '-2', '-3', '-4', ...SYMBOLS],
  },
  {
    id: 'hard',
    text: 'Hard',
    description: '<i>I want a true nightmare</i>',
    tokens: ['0', '0', '0', '-1', '-1', '-2', '-2', '-3', '-3', '-4', '-5', ...SYMBOLS],
  },
  {
    id: 'expert',
    text: 'Expert',
    description: '<i>I want Kelmora Horror</i>',
    tokens: ['0', '-1', '-1', '-2', '-2', '-3', '-3', '-4', '-4', '-5', '-6', '-8', ...SYMBOLS],
  },
];

/** Chooses the difficulty and fills the chaos bag. */
export const difficultyChoice = (id: string, levels: DifficultyLevel[]): GuideStep => ({
  id,
  type: 'input',
  text: 'Choose difficulty level:',
  input: {
    type: 'choose_one',
    default_choice: 'standard',
    choices: levels.map((level) => ({
      ...level,
      effects: [
        { type: 'campaign_data', setting: 'difficulty', value: level.id },
        { type: 'add_chaos_token', tokens: level.tokens, whole: true },
      ],
    })),
  },
});

/** For scenarios that are played on their own with the bags of a campaign. */
export const BORROWED_BAGS_TEXT =
  "These are the campaign's chaos bags. If your printed guide gives this scenario its own, change the bag once play begins. Choose difficulty level:";

/** Leads to `steps`, and to `before` in campaigns that began with an older script: their answers must find all as it was. */
export const sinceVersion = (min_version: number, id: string, steps: string[], before?: string[]): GuideStep => ({
  id,
  type: 'branch',
  hidden: true,
  condition: {
    type: 'campaign_data',
    campaign_data: 'version',
    min_version,
    options: [{ boolCondition: true, steps }, ...(before ? [{ boolCondition: false, steps: before }] : [])],
  },
});

const RANDOM_WEAKNESS = '01000';

/** Whoever draws a weakness swaps the placeholder of their deck for it. */
const drawWeakness = (id: string, text: string, more?: Partial<InvestigatorChoiceInput>): GuideStep => ({
  id,
  type: 'input',
  bullet_type: 'none',
  input: {
    type: 'investigator_choice',
    source: 'scenario',
    investigator: 'all',
    ...more,
    choices: [
      {
        id: 'rbw',
        text,
        selected_text: 'Draw Random Basic Weakness',
        effects: [
          { type: 'add_weakness', investigator: '$input_value', weakness_traits: [], select_traits: false },
          { type: 'remove_card', investigator: '$input_value', card: RANDOM_WEAKNESS, non_story: true },
        ],
        steps: ['save_decks'],
      },
    ],
  },
});

/** The setup's step "maybe_draw_weakness", and what it leads to. `since`: the version that asks only whom it concerns. */
export const weaknessSteps = (since: number): GuideStep[] => [
  sinceVersion(since, 'maybe_draw_weakness', ['draw_missing_weakness'], ['draw_weakness']),
  drawWeakness('draw_missing_weakness', 'Who still has to draw a random basic weakness?', { in_deck: RANDOM_WEAKNESS }),
  drawWeakness('draw_weakness', 'Draw Random Basic Weakness'),
  { id: 'save_decks', type: 'input', input: { type: 'save_decks', trauma: true } },
];

export const readSetup: GuideStep = {
  id: '$read_setup',
  title: 'Setup',
  text: 'Read the introduction in your printed campaign guide and set the scenario up as it says. This guide keeps the results.',
};

export const gainXp: GuideStep = {
  id: '$gain_xp',
  type: 'input',
  text: VICTORY_TEXT,
  input: {
    type: 'counter',
    text: 'Victory display:',
    effects: [{ type: 'earn_xp', investigator: 'all' }],
  },
};

/** Where the printed guide decides how a scenario can end. */
export const ANY_RESOLUTION = {
  count: 6,
  investigator_status: ['alive', 'resigned', 'physical', 'mental', 'eliminated', 'killed', 'insane'],
} satisfies Parameters<typeof printedResolutions>[1];

const WITHOUT_RESOLUTION: InvestigatorStatus[] = ['resigned', 'eliminated', 'physical', 'mental'];

/** The resolutions of a scenario whose results the players read in their printed guide. */
export function printedResolutions(
  steps: string[],
  { count = 3, investigator_status }: { count?: number } & Pick<GuideResolution, 'investigator_status'> = {},
): GuideResolution[] {
  const text = 'Read this resolution in your printed campaign guide.';
  return [
    {
      id: 'no_resolution',
      title: 'No resolution was reached',
      description: 'Each investigator resigned or was defeated',
      // the first one is proposed
      investigator_status: [...new Set([...WITHOUT_RESOLUTION, ...(investigator_status ?? [])])],
      text,
      steps,
    },
    ...Array.from({ length: count }, (_, index) => ({
      id: `R${index + 1}`,
      title: `Resolution ${index + 1}`,
      text,
      steps,
      ...(investigator_status && { investigator_status }),
    })),
  ];
}
