/*
 * Draws a row with a title, an optional value and an optional icon at its end, and hands the row's
 * id to the caller wherever it is pressed. Fonts and default colours come from the style context;
 * the caller can replace the text and background colours. One text colour is worked out per render
 * and shared by title, value and icon. The row keeps no state, so what it shows is decided by its
 * props and the style alone.
 */
import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped, s, xs } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

type Widget = 'shuffle' | 'nav' | 'trash';

interface PickerStyleButtonProps {
  /** Handed back by `onPress`. */
  id: string;
  title: string;
  /**
   * An empty text counts as absent, as it does for the title.
   */
  value?: string;
  onPress?: (id: string) => void;
  /**
   * Takes the icon away too, since there is no press left for it to explain.
   */
  disabled?: boolean;
  /**
   * Without them the text is dark and the row sets no background of its own.
   */
  colors?: { textColor: ColorValue; backgroundColor: ColorValue };
  /** Tells what a press does. */
  widget?: Widget;
  noBorder?: boolean;
  /** The title in plain text instead of the game's font. */
  settingsStyle?: boolean;
}

/** A title and a value in a row that is pressed as a whole. */
export function PickerStyleButton(props: PickerStyleButtonProps) {
  const { id, title, value, onPress, disabled, widget, noBorder, settingsStyle } = props;
  const { borderStyle, colors, fontScale, typography, width } = useStyle();
  const color = props.colors?.textColor ?? colors.darkText;
  // In cramped conditions the texts may wrap, so that the value can go below the title instead of
  // squeezing it.
  const stacked = isCramped(width, fontScale);
  return (
    <RippleTouchable
      rippleColor={colors.L20}
      disabled={disabled}
      onPress={() => onPress?.(id)}
      style={[styles.row, borderStyle, !noBorder && styles.line, { backgroundColor: props.colors?.backgroundColor }]}
    >
      <View style={[styles.texts, stacked && styles.stacked]}>
        {title ? (
          <Text
            numberOfLines={2}
            style={[settingsStyle ? typography.text : typography.mediumGameFont, styles.title, { color }]}
          >
            {title}
          </Text>
        ) : null}
        {value ? (
          <Text
            numberOfLines={2}
            style={[typography.large, typography.regular, typography.right, styles.value, { color }]}
          >
            {value}
          </Text>
        ) : null}
      </View>
      {widget && !disabled ? <WidgetIcon widget={widget} color={color} /> : null}
    </RippleTouchable>
  );
}

/**
 * The switch has no default: a new widget needs its own case here, or nothing would be drawn for
 * it.
 */
function WidgetIcon({ widget, color }: { widget: Widget; color: ColorValue }) {
  switch (widget) {
    case 'shuffle':
      return <MaterialIcon name="shuffle-variant" size={24} color={color} />;
    case 'nav':
      return <MaterialIcon name="keyboard-arrow-right" size={30} color={color} />;
    case 'trash':
      return <AppIcon name="trash" size={26} color={color} />;
  }
}

/**
 * Title and value share spare width 1 to 4 while they stand on one line: of 100 spare points the
 * title gets 20 and the value 80.
 */
const styles = StyleSheet.create({
  row: { minHeight: 50, flexDirection: 'row', alignItems: 'center', gap: s, paddingHorizontal: s, paddingVertical: xs },
  line: { borderBottomWidth: StyleSheet.hairlineWidth },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: s },
  stacked: { flexWrap: 'wrap' },
  title: { minWidth: 100, flexGrow: 1, flexShrink: 1 },
  value: { flexGrow: 4, flexShrink: 1 },
});
