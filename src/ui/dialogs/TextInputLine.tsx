import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { isIOS } from '@/ui/style/device';
import { focusRing } from '@/ui/style/focusRing';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';

type Keyboard = 'autoCapitalize' | 'inputMode' | 'returnKeyType' | 'submitBehavior';
type Autofill = 'autoComplete' | 'textContentType' | 'secureTextEntry';

interface TextInputLineProps
  extends Pick<TextInputProps, 'placeholder' | 'autoFocus' | 'onFocus' | 'onBlur' | Keyboard | Autofill> {
  value: string;
  onChangeText: (text: string) => void;
  /** The keyboard's return key; it gets the text of the field. */
  onSubmit?: (text: string) => void;
  /** For screen readers; else they say the placeholder. */
  label?: string;
  /** Grows with its text. The return key still submits. */
  multiline?: boolean;
  error?: string;
  disabled?: boolean;
  /** Shares its row instead of taking the full width. */
  shrink?: boolean;
  paddingBottom?: number;
  textInputRef?: Ref<TextInput>;
}

const MIN_HEIGHT = 40 + 2 * s + xs;
const MAX_HEIGHT = 200;

/** A text field of a dialog, with its error below it. */
export function TextInputLine({
  onSubmit,
  label,
  error,
  disabled,
  shrink,
  paddingBottom,
  textInputRef,
  returnKeyType,
  ...field
}: TextInputLineProps) {
  const { colors, typography } = useStyle();
  const [textHeight, setTextHeight] = useState(0);
  // emptied for the next text, it starts low again
  const height = field.value ? Math.min(textHeight, MAX_HEIGHT) : 0;
  return (
    <View style={[shrink ? styles.shared : styles.full, { marginBottom: paddingBottom }]}>
      <TextInput
        {...field}
        ref={textInputRef}
        autoCorrect={false}
        autoFocus={field.autoFocus ?? isIOS}
        editable={!disabled}
        placeholderTextColor={colors.lightText}
        returnKeyType={returnKeyType ?? (onSubmit && 'done')}
        onSubmitEditing={({ nativeEvent }) => onSubmit?.(nativeEvent.text)}
        aria-label={label ?? field.placeholder}
        {...(field.multiline && {
          blurOnSubmit: true,
          onContentSizeChange: ({ nativeEvent }) => setTextHeight(nativeEvent.contentSize.height),
        })}
        style={[
          typography.text,
          styles.field,
          field.multiline && { minHeight: Math.max(height, MIN_HEIGHT), maxHeight: MAX_HEIGHT },
          { backgroundColor: colors.L20, borderColor: error ? colors.warn : colors.M },
          focusRing(error ? colors.warn : colors.D10),
        ]}
      />
      {error ? <AlertText style={[typography.text, typography.error, styles.error]}>{error}</AlertText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  full: { width: '100%' },
  shared: { flex: 1 },
  field: {
    padding: s,
    paddingTop: xs + s,
    borderRadius: 4,
    borderWidth: StyleSheet.hairlineWidth,
    lineHeight: undefined, // a field with a line height puts its text off centre on iOS
  },
  error: { marginTop: s },
});
