/*
 * Turns a script's items and choices into a `ChoiceListComponent`. Both go through the same
 * selection by the campaign log, each item is offered the same choices, and an item's id becomes
 * its key in the recorded answer.
 */
import { chooseOneInputChoices } from '@/guide/inputChoices';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import type { PromptProps } from '../promptProps';
import { ChoiceListComponent } from './ChoiceListComponent';

/** Each of a script's items takes one of its choices. */
export function ChoiceListPrompt({ step, input }: PromptProps<'choicelist'>) {
  const { campaignLog } = useScenarioStepValue();
  return (
    <ChoiceListComponent
      id={step.id}
      text={step.text}
      promptType={step.prompt_type}
      bulletType={step.bullet_type}
      items={chooseOneInputChoices(input.items, campaignLog).map(({ id, text = '' }) => ({ code: id, name: text }))}
      options={{ type: 'universal', choices: chooseOneInputChoices(input.choices, campaignLog) }}
    />
  );
}
