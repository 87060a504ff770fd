/*
 * Asks for a line of text, keeps the draft in local state and writes it to the answers under the
 * step's id. The input box is there only while nothing is recorded for that id, whereas
 * `OtherAnswer` is rendered in both cases and gets the recorded text along with the draft.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { TextInputLine } from '@/ui/dialogs/TextInputLine';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { spacingStyles } from '@/ui/style/space';
import { InputWrapper } from './InputWrapper';
import { OtherAnswer } from './OtherAnswer';
import type { PromptProps } from './promptProps';
import { useAnswers } from './useAnswers';

/** A line in the players' own words. Once it is recorded, the step's effects show it. */
export function TextBoxInputComponent({ step }: PromptProps<'text_box'>) {
  const answers = useAnswers();
  const [text, setText] = useState('');
  // The text is recorded as typed: trimming only decides whether it is blank, so " abc " keeps its
  // spaces while "  " can't be submitted.
  const submit = usePressCallback(() => answers.setText(step.id, text), 300);
  const recorded = answers.text(step.id);
  return (
    <>
      {recorded === undefined ? (
        <InputWrapper
          editable
          title={step.text}
          titleStyle="setup"
          disabledText={text.trim() ? undefined : translate`Continue`}
          onSubmit={submit}
        >
          <View style={spacingStyles.paddingVerticalS}>
            <TextInputLine
              value={text}
              placeholder={translate`Your entry`}
              onChangeText={setText}
              onSubmit={() => text.trim() && submit()}
            />
          </View>
        </InputWrapper>
      ) : null}
      <OtherAnswer id={step.id} recorded={recorded} chosen={text || undefined} />
    </>
  );
}
