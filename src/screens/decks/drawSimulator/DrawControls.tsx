/*
 * Lays out two rows of buttons for the draw simulator: drawing and resetting above, actions on the
 * selected cards below. It holds no state; flags from the parent disable buttons, and callbacks
 * report what was pressed. Both rows are built from the local Button, which is square by default
 * and can share the free width of its row instead.
 */
import { StyleSheet, Text, View } from 'react-native';
import { translate, translationContext } from '@/content/i18n/translate';
import { AppIcon } from '@/ui/icons/AppIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

/**
 * The flags are independent of each other. Once the whole deck is drawn, the draw buttons are
 * disabled while Reset still works.
 */
interface DrawControlsProps {
  deckEmpty: boolean;
  nothingDrawn: boolean;
  nothingSelected: boolean;
  /**
   * The count can be infinite, which stands for all cards that are left, so it can't be used as
   * the length of an array.
   */
  onDraw: (count: number) => void;
  onReset: () => void;
  onRedraw: () => void;
  onReshuffle: () => void;
}

export function DrawControls(props: DrawControlsProps) {
  const { deckEmpty, nothingDrawn, nothingSelected, onDraw } = props;
  const { borderStyle, colors, typography } = useStyle();
  // The context lets this short word be translated apart from the same word elsewhere. It is
  // spoken in place of the ∞ sign.
  const all = translationContext('Draw Vuzid').translate`All`;
  return (
    <View style={[styles.controls, borderStyle]}>
      <View style={styles.row}>
        <AppIcon name="draw" size={32} color={colors.M} />
        <Text numberOfLines={1} style={[typography.large, styles.label]}>
          {translate`Draw`}
        </Text>
        {[1, 2, 5].map((count) => (
          <Button key={count} title={`×${count}`} disabled={deckEmpty} onPress={() => onDraw(count)} />
        ))}
        <Button
          title="∞"
          label={all}
          color="dark"
          disabled={deckEmpty}
          onPress={() => onDraw(Number.POSITIVE_INFINITY)}
        />
        <Button icon="dismiss" label={translate`Reset`} color="red" disabled={nothingDrawn} onPress={props.onReset} />
      </View>
      <View style={[styles.row, styles.wrapped]}>
        <Text style={typography.large}>{translate`Selection`}</Text>
        <View style={styles.wideButtons}>
          <Button wide icon="draft" title={translate`Redraw`} disabled={nothingSelected} onPress={props.onRedraw} />
          <Button
            wide
            icon="undo"
            title={translate`Reshuffle`}
            disabled={nothingSelected}
            onPress={props.onReshuffle}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * Title and icon may be combined, as in the lower row. A button with an icon alone needs a label,
 * or a screen reader has nothing to say for it.
 */
interface ButtonProps {
  title?: string;
  icon?: string;
  /** For screen readers, where the title doesn't say it. */
  label?: string;
  color?: 'light' | 'dark' | 'red';
  /** Shares the free width of its row. */
  wide?: boolean;
  disabled: boolean;
  onPress: () => void;
}

function Button({ title, icon, label, color = 'light', wide, disabled, onPress }: ButtonProps) {
  const { colors, typography } = useStyle();
  // Keyed by the values of the color prop, so a colour added to the type without an entry here
  // fails the type check. It is built at each render because the theme's colours come from a hook.
  const look = {
    light: { fill: colors.D10, ink: colors.L30 },
    dark: { fill: colors.D20, ink: colors.L30 },
    red: { fill: colors.warn, ink: COLORS.white },
  }[color];
  // Disabling changes only the ink of icon and title; the fill stays, so the button keeps its
  // place in the row.
  const tint = disabled ? colors.M : look.ink;
  // The outer view takes part in the layout of the row, and the touchable inside carries the
  // height and the fill. The disabled flag is given twice: once to stop presses, once for screen
  // readers.
  return (
    <View style={wide ? styles.wide : styles.square}>
      <RippleTouchable
        rippleColor={colors.M}
        accessibilityLabel={label}
        accessibilityState={{ disabled }}
        disabled={disabled}
        onPress={onPress}
        style={[styles.button, wide && styles.wideContent, { backgroundColor: look.fill }]}
      >
        {icon ? <AppIcon name={icon} size={32} color={tint} /> : null}
        {title ? (
          <Text numberOfLines={1} style={[wide ? typography.large : typography.counter, styles.title, { color: tint }]}>
            {title}
          </Text>
        ) : null}
      </RippleTouchable>
    </View>
  );
}

/**
 * Height of each button and the preferred width of the square ones. The five squares of the upper
 * row take 250 without their gaps.
 */
const SIDE = 50;
/** On wide screens the buttons stay near what they are for. */
const WIDEST = 480;
/**
 * In the upper row the label may grow but not shrink, whereas the squares may shrink. On a narrow
 * screen the buttons give way first and the word stays whole.
 */
const styles = StyleSheet.create({
  controls: { padding: s, gap: s, borderBottomWidth: StyleSheet.hairlineWidth },
  row: { flexDirection: 'row', alignItems: 'center', gap: xs, width: '100%', maxWidth: WIDEST, alignSelf: 'center' },
  label: { flexGrow: 1, flexShrink: 0 },
  square: { width: SIDE, flexShrink: 1 },
  wrapped: { flexWrap: 'wrap' },
  // goes to a line of its own where large letters leave no room beside the label
  wideButtons: { flexGrow: 1, maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: xs },
  wide: { flexGrow: 1 },
  button: { height: SIDE, borderRadius: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  wideContent: { justifyContent: 'flex-start', paddingHorizontal: xs, gap: xs },
  title: { flexShrink: 1 },
});
