/*
 * Edits one line of text in a dialog built on useDialog. Both the Done button and submitting from
 * the field go through submit, which hands the text to onValidate if there is one and to
 * onValueChange otherwise. Its answer is read by useDialog after Done and by the field's own
 * handler after a submit.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { errorMessage } from '@/model/errorMessage';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { TextInputLine } from './TextInputLine';
import type { DialogAndOpener, SimpleTextDialogOptions } from './types';
import { useDialog } from './useDialog';
import { useFieldFocus } from './useFieldFocus';

/** Asks for a line of text. */
export function useSimpleTextDialog(options: SimpleTextDialogOptions): DialogAndOpener {
  const { title, value, prompt, placeholder, onValueChange, onValidate } = options;
  const { typography } = useStyle();
  const [text, setText] = useState(value);
  const [error, setError] = useState<string>();
  const [checking, setChecking] = useState(false);
  const field = useRef<TextInput>(null);
  // useState takes value for the first render alone, so a later value from the caller is copied in
  // here, and an error about the old one is dropped.
  useEffect(() => {
    setText(value);
    setError(undefined);
  }, [value]);

  // The focus goes back to the field, as pressing Done may have taken it away.
  const showError = (problem: string) => {
    setError(problem);
    field.current?.focus();
  };
  /** Answers true when the dialog must stay open. */
  const submit = async (submitted: string) => {
    // Unchanged text closes the dialog without calling either handler. The text is compared as
    // typed; trimming comes later and for onValueChange alone, so onValidate gets outer blanks
    // too.
    if (submitted === value) return false;
    if (!onValidate) {
      onValueChange?.(submitted.trim());
      return false;
    }
    setChecking(true);
    try {
      const problem = await onValidate(submitted);
      if (problem) showError(problem);
      return !!problem;
    } catch (failure) {
      // A rejected promise ends here as an error under the field and does not reach the catch in
      // useDialog.
      showError(errorMessage(failure));
      return true;
    } finally {
      setChecking(false);
    }
  };

  const { dialog, showDialog, visible, setVisible } = useDialog({
    title,
    alignment: 'bottom',
    avoidKeyboard: true,
    content: (
      <View>
        {prompt ? <Text style={[typography.text, styles.line]}>{prompt}</Text> : null}
        <View style={styles.line}>
          <TextInputLine
            textInputRef={field}
            value={text}
            onChangeText={(typed) => {
              setText(typed);
              setError(undefined);
            }}
            onSubmit={async (submitted) => {
              // A submit from the field bypasses the confirm button, so it has to close the dialog
              // itself. While a check is running, further submits are ignored.
              if (!checking && !(await submit(submitted))) setVisible(false);
            }}
            placeholder={placeholder}
            label={placeholder ?? title}
            error={error}
          />
        </View>
      </View>
    ),
    dismiss: { title: translate`Cancel` },
    confirm: { title: translate`Done`, loading: checking, onPress: () => submit(text) },
  });

  useFieldFocus(field, visible);
  return [dialog, showDialog];
}

const styles = StyleSheet.create({ line: { margin: s } });
