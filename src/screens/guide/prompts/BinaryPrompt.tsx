/*
 * Asks a yes-or-no question until the answers hold a decision for its id, then shows the result in
 * its place. The buttons write to the same answers that the prompt reads, so there is no local
 * state to keep in step with them.
 */
import { BinaryResult } from '@/components/guide/BinaryResult';
import type { BulletType, ColorKey } from '@/content/guides/effectTypes';
import { translate } from '@/content/i18n/translate';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { InputWrapper } from './InputWrapper';
import { StepText } from './StepText';
import { useAnswers } from './useAnswers';

interface BinaryPromptProps {
  id: string;
  text?: string;
  bulletType?: BulletType;
  color?: ColorKey;
}

/** A question that the first press of "Yes" or "No" answers. */
export function BinaryPrompt({ id, text, bulletType, color }: BinaryPromptProps) {
  const decision = useAnswers().decision(id);
  // "No" is stored as false, which is an answer too: a plain truth test would ask again after it.
  if (decision !== undefined) {
    return <BinaryResult prompt={text ?? ''} result={decision} bulletType={bulletType} color={color} />;
  }
  return (
    <InputWrapper editable label={text} buttons={<YesAndNo id={id} />}>
      <StepText text={text} bulletType={bulletType} color={color} />
    </InputWrapper>
  );
}

function YesAndNo({ id }: { id: string }) {
  const answers = useAnswers();
  // Both buttons share this one callback, so they differ only in the boolean that they pass.
  const decide = usePressCallback((decision: boolean) => answers.setDecision(id, decision));
  return (
    <>
      <ActionButton color="green" leftIcon="check" title={translate`Yes`} onPress={() => decide(true)} />
      <ActionButton color="red" leftIcon="close" title={translate`No`} onPress={() => decide(false)} />
    </>
  );
}
