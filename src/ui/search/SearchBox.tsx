/*
 * Draws a rounded search field with a clear button and, if asked for, a button for search options.
 * The text belongs to the parent: typing, the search key and the clear button all report through
 * `onChangeText`, and the field shows what comes back as `value`. Its own state is just whether it
 * has the cursor, which colours the border.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { AppIcon } from '@/ui/icons/AppIcon';
import { searchBoxHeight } from '@/ui/metrics';
import { isIOS } from '@/ui/style/device';
import { noFocusRing } from '@/ui/style/focusRing';
import { useStyle } from '@/ui/style/StyleContext';
import { LINING_FIGURES } from '@/ui/style/typography';
import { Pressable } from '@/ui/touch/Pressable';
import { ToggleButton } from './ToggleButton';

/**
 * All that a parent can do with the field through `ref`; the text input itself isn't handed out.
 */
export interface SearchBoxHandle {
  focus(): void;
}

/** `submitted`: by the keyboard's search key, or by the clear button, which gives an empty text. */
export type OnSearchChange = (text: string, submitted: boolean) => void;

interface SearchBoxProps {
  onChangeText: OnSearchChange;
  /**
   * Also the field's name for screen readers, which remains when text has replaced the
   * placeholder.
   */
  placeholder: string;
  /**
   * An empty text hides the clear button.
   */
  value: string;
  /** Opens and closes the search options; without it there is no button for them. */
  toggleAdvanced?: () => void;
  /**
   * Matters only together with `toggleAdvanced`.
   */
  advancedOpen?: boolean;
  ref?: Ref<SearchBoxHandle>;
}

/** A button takes the cursor in browsers, and with it the keyboard: the next term is typed at once. */
const KEEP_CURSOR: object = { onMouseDown: (event: Event) => event.preventDefault() };

/** The search field of a list, as high as `searchBoxHeight` tells. */
export function SearchBox({
  onChangeText,
  placeholder,
  value,
  toggleAdvanced,
  advancedOpen = false,
  ref,
}: SearchBoxProps) {
  const { borderStyle, colors, fontScale } = useStyle();
  const input = useRef<TextInput>(null);
  // Stands in for the browser's focus ring, which `noFocusRing` takes off the input.
  const [focused, setFocused] = useState(false);
  // The input is looked up at the time of the call, so the handle never needs to be made anew.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), []);
  const height = searchBoxHeight(fontScale);
  // Takes off the bar's padding of 10 above and below. A bar of 60 gives a field of 40 with a
  // radius of 20, so its ends are half circles. The options button is 4 smaller, 36: inside the
  // border of 1 that leaves 1 above and below, the same as the field's right padding.
  const field = height - 20;
  // Scaled here by hand, as are the input's font size and line height; at a font scale of 1.5 the
  // glyph is 42.
  const glyph = 28 * fontScale;
  return (
    <View
      style={[styles.bar, { height, backgroundColor: colors.background }, borderStyle, !toggleAdvanced && styles.line]}
    >
      <View
        style={[
          styles.field,
          {
            height: field,
            borderRadius: field / 2,
            backgroundColor: colors.L20,
            borderColor: focused ? colors.M : colors.L20,
          },
        ]}
      >
        <AppIcon name="search" size={glyph} color={colors.M} />
        <TextInput
          ref={input}
          hitSlop={5}
          value={value}
          placeholder={placeholder}
          aria-label={placeholder}
          placeholderTextColor={colors.lightText}
          onChangeText={(text) => onChangeText(text, false)}
          onSubmitEditing={({ nativeEvent }) => onChangeText(nativeEvent.text, true)}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          autoCorrect={false}
          autoCapitalize="none"
          clearButtonMode="never"
          returnKeyType="search"
          submitBehavior="blurAndSubmit"
          allowFontScaling={false} // its size follows the system's text scale already
          style={[
            styles.input,
            noFocusRing,
            {
              color: colors.darkText,
              fontSize: (isIOS ? 20 : 18) * fontScale,
              lineHeight: 24 * fontScale,
              height: field,
            },
          ]}
        />
        {value ? (
          <Pressable
            onPress={() => onChangeText('', true)}
            accessibilityRole="button"
            accessibilityLabel={translate`Clear`}
            hitSlop={8}
            {...KEEP_CURSOR}
          >
            <AppIcon name="dismiss" size={glyph} color={colors.M} />
          </Pressable>
        ) : null}
        {toggleAdvanced ? (
          <ToggleButton
            accessibilityLabel={translate`Search options`}
            value={advancedOpen}
            onPress={toggleAdvanced}
            size={28}
            icon="dots"
            inputSize={field - 4}
          />
        ) : null}
      </View>
    </View>
  );
}

/**
 * `line` is used only without an options button. `minWidth: 0` lets the input shrink in browsers,
 * so a narrow field doesn't push its buttons out.
 */
const styles = StyleSheet.create({
  bar: { paddingVertical: 10, paddingHorizontal: 8 },
  line: { borderBottomWidth: 1 },
  field: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingLeft: 8, paddingRight: 1, borderWidth: 1 },
  input: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    paddingTop: isIOS ? 6 : 0,
    fontFamily: 'Alegreya-Regular',
    ...LINING_FIGURES,
  },
});
