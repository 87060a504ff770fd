/*
 * Asks for one number and records it under the step's id on submit. Before that, an ordinary
 * counter keeps its value in local state, while a long-lived one writes each press to the answers
 * under a second id. The value shown is taken from whichever of these applies, and a recorded
 * answer goes before both. The same stepper is drawn in both states, without its buttons once the
 * answer is there.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { getOperand } from '@/guide/conditions';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { s } from '@/ui/style/space';
import { InputWrapper, useTitleFont } from '../InputWrapper';
import { OtherAnswer } from '../OtherAnswer';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { useAnswers } from '../useAnswers';
import { Stepper } from './Stepper';

/** One number for the whole group. A long-lived one is kept up during play, so each press is recorded. */
export function NumberPrompt({ step, input }: PromptProps<'counter'>) {
  const answers = useAnswers();
  const { campaignLog } = useScenarioStepValue();
  // A counter without a text takes the step's for one: a frame without a title has no "Undo".
  const prompt = input.text || step.text || '';
  const { confirm_text: confirmText, long_lived: longLived } = input;
  // Bounds are operands that may depend on the campaign log, so they are evaluated on each render;
  // a missing one stays undefined.
  const min = input.min && getOperand(input.min, campaignLog);
  const max = input.max && getOperand(input.max, campaignLog);
  const [local, setLocal] = useState<number>();
  const font = useTitleFont(prompt);
  // The running count needs an id of its own: under the step's id it would pass for the final
  // answer and close the question at the first press.
  const liveId = `${step.id}#live`;
  const recorded = answers.count(step.id);
  const editable = recorded === undefined;
  // An ordinary counter with a minimum of 2 shows 2 until it is pressed, and submitting then
  // records that 2.
  const value = recorded ?? (longLived ? answers.count(liveId) : (local ?? min)) ?? 0;
  const change = longLived ? (count: number) => answers.setCount(liveId, count) : setLocal;
  const stepper = (
    <Stepper
      {...{ value, min, max }}
      label={prompt}
      text={input.delta && value >= 0 ? `+ ${value}` : undefined}
      onChange={editable ? change : undefined}
    />
  );
  // The step's text is drawn apart only if the input has its own, since otherwise it already
  // serves as the prompt and would appear twice.
  return (
    <>
      {input.text ? <StepText text={step.text} bulletType={step.bullet_type} /> : null}
      <StepText
        bulletType="small"
        text={confirmText && editable ? translate`${confirmText} <i>(included automatically)</i>` : confirmText}
      />
      {editable ? (
        <InputWrapper editable title={prompt} onSubmit={() => answers.setCount(step.id, value)}>
          <View style={styles.alone}>{stepper}</View>
        </InputWrapper>
      ) : (
        <InputWrapper editable={false}>
          <View style={styles.row}>
            <Text style={[font, styles.prompt]}>{prompt}</Text>
            {stepper}
          </View>
        </InputWrapper>
      )}
      <OtherAnswer id={step.id} recorded={recorded} chosen={local} />
    </>
  );
}

const styles = StyleSheet.create({
  alone: { alignItems: 'center', paddingVertical: s },
  row: { flexDirection: 'row', alignItems: 'center', gap: s },
  prompt: { flex: 1 },
});
