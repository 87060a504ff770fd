import type { GuideChoice } from '../../inputTypes';
import type { GuideStep } from '../../stepTypes';
import type { Subject } from './actions';

/**
 * The two questions that lead to the actions: the hub during play, and the one after a resolution. Each numbers its
 * repetitions from 1, so they share no step: they would read each other's answers.
 */

interface Menu {
  question: GuideStep;
  /** All that the question leads to. */
  steps: GuideStep[];
}

/** One choice for each subject; a subject with several actions asks which. */
function choicesFor(prefix: string, subjects: Subject[]): { choices: GuideChoice[]; steps: GuideStep[] } {
  const steps: GuideStep[] = [];
  const choices = subjects.map(({ id, title, actions }): GuideChoice => {
    const offered = actions.map(({ verb, label, steps: stepsOf, toldIn }): GuideChoice => {
      // a lone field for text doesn't tell which section it writes into
      const heading = actions.length === 1 && verb === 'write' && { title };
      const own = stepsOf(`${prefix}${verb}_${id}`).map((step) => ({ ...step, ...heading }));
      steps.push(...own);
      return { id: verb, text: label, repeatable: true, steps: own.map((step) => step.id), ...(toldIn && { toldIn }) };
    });
    if (offered.length === 1) return { id, text: title, steps: offered[0]?.steps };
    const which = `${prefix}change_${id}`;
    steps.push({ id: which, type: 'input', text: title, input: { type: 'choose_one', choices: offered } });
    return { id, text: title, steps: [which] };
  });
  return { choices, steps };
}

export function hub(subjects: Subject[], icon?: string): Menu {
  const { choices, steps } = choicesFor('$play_', subjects);
  const branches = choices.map((choice) => ({
    ...choice,
    description: choice.id === 'bag' ? 'Add or remove tokens' : 'Change this part of the log',
    ...(icon && { icon }),
  }));
  return {
    question: {
      id: '$play_scenario',
      type: 'input',
      input: { type: 'play_scenario', branches, chaos_bag_branches: ['bag'] },
    },
    steps,
  };
}

const weakness: Subject = {
  id: 'weakness',
  title: 'Weakness',
  actions: [
    {
      verb: 'draw',
      label: 'Draw Weakness',
      steps: (id) => [
        {
          id,
          type: 'input',
          input: {
            type: 'investigator_choice',
            source: 'scenario',
            investigator: 'all',
            choices: [
              {
                id: 'draw',
                text: 'Draw Weakness',
                effects: [
                  { type: 'add_weakness', investigator: '$input_value', weakness_traits: [], select_traits: true },
                ],
              },
            ],
          },
        },
      ],
    },
  ],
};

/** Comes back after each action, until nothing more is to be recorded. The log stands last, where it can grow. */
export function afterResolution(subjects: Subject[]): Menu {
  const { choices, steps } = choicesFor('$after_', [weakness, ...subjects]);
  return {
    question: {
      id: '$after',
      type: 'input',
      text: 'What does your printed guide tell you to record?',
      input: {
        type: 'choose_one',
        choices: [
          { id: 'done', text: 'Nothing more' },
          ...choices.map((choice) => ({ ...choice, repeatable: true, steps: [...(choice.steps ?? []), '$after'] })),
        ],
      },
    },
    steps,
  };
}
