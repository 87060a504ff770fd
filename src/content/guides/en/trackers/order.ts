import type { ChoiceCondition } from '../../conditionTypes';
import type { GuideChoice } from '../../inputTypes';
import type { GuideStep } from '../../stepTypes';
import type { GuideScenario } from '../../types';

/** The printed guide says which chapter comes next, so the players are asked after each. */

const notCompleted = (scenario: string) =>
  ({
    type: 'campaign_data',
    campaign_data: 'scenario_completed',
    scenario,
    options: [{ boolCondition: false }],
  }) satisfies ChoiceCondition;

const jumps = (chapters: GuideScenario[]): GuideChoice[] =>
  chapters.map(({ id, scenario_name }, position) => {
    // of several chapters with one name, only the next is offered
    const twin = chapters.slice(0, position).findLast((earlier) => earlier.scenario_name === scenario_name);
    const options = [{ boolCondition: true }];
    return {
      id,
      text: scenario_name,
      condition: twin
        ? { type: 'multi', count: 2, conditions: [notCompleted(id), { ...notCompleted(twin.id), options }], options }
        : notCompleted(id),
      effects: [{ type: 'campaign_data', setting: 'next_scenario', scenario: id }],
    };
  });

export const askFirst = (chapters: GuideScenario[]): GuideStep => ({
  id: 'first',
  type: 'input',
  text: 'With which scenario does your printed guide have you begin?',
  input: { type: 'checklist', choices: jumps(chapters), min: 1, max: 1 },
});

/** `required`: the list's order says nothing here, so one must be marked. */
function askNext(id: string, chapters: GuideScenario[], required: boolean): GuideStep {
  const choices: GuideChoice[] = [
    ...jumps(chapters),
    { id: '$end', text: 'The campaign ends here', steps: ['$finish'] },
    {
      id: '$lost',
      text: 'The campaign is lost',
      effects: [{ type: 'campaign_data', setting: 'result', value: 'lose' }],
    },
  ];
  return {
    id,
    type: 'input',
    text: required
      ? 'Where does your printed guide send you next?'
      : 'Where does your printed guide send you next? Mark nothing to go on in the usual order.',
    input: { type: 'checklist', choices, max: 1, ...(required && { min: 1 }) },
  };
}

/** The step `id`, and the question that it leads to unless the scenario is played on its own. */
export function goOn(id: string, questionId: string, chapters: GuideScenario[], required: boolean): GuideStep[] {
  return [
    {
      id,
      type: 'branch',
      hidden: true,
      condition: {
        type: 'campaign_data',
        campaign_data: 'standalone',
        options: [{ boolCondition: false, steps: ['$over', questionId] }],
      },
    },
    askNext(questionId, chapters, required),
  ];
}

export const endSteps = (chapters: GuideScenario[]): GuideStep[] => [
  // ahead of the question, which would otherwise offer the chapter that is just ending
  { id: '$over', hidden: true, effects: [{ type: 'scenario_data', setting: 'scenario_status', status: 'completed' }] },
  { id: '$finish', hidden: true, steps: chapters.map(({ id }) => `$skip_${id}`) },
  ...chapters.map(
    ({ id }): GuideStep => ({
      id: `$skip_${id}`,
      type: 'branch',
      hidden: true,
      condition: {
        ...notCompleted(id),
        options: [
          { boolCondition: false, effects: [{ type: 'campaign_data', setting: 'skip_scenario', scenario: id }] },
        ],
      },
    }),
  ),
];
