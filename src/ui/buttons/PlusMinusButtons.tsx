/*
 * Draws a minus and a plus button around a count, or around what the caller puts between them. The
 * caller owns the count: a press just calls a handler, and the new number comes back as a prop.
 * `PlusMinusButtons` decides which changes are allowed, and from there on an absent handler means
 * "off" for the button, its look and the actions offered to screen readers. A ref remembers that a
 * press happened here, so that the count which follows from it can be announced.
 */
import { type ReactNode, useContext, useEffect, useRef } from 'react';
import { type AccessibilityActionEvent, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { platform } from '@/platform/platform';
import { announceCount, countValue } from '@/ui/focus/countValue';
import { useFocusGroup } from '@/ui/focus/useFocusGroup';
import { AppIcon } from '@/ui/icons/AppIcon';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { COLORS } from '@/ui/style/colors';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';
import type { ThemeColors } from '@/ui/style/theme';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import { ControlName } from './ControlName';

interface PlusMinusButtonsProps {
  /** What is counted, for screen readers; else the title of the row that it stands in. */
  label?: string;
  /** Absent while it is still loading. */
  count?: number;
  /**
   * Without it the plus button is off, whatever the count.
   */
  onIncrement?: () => void;
  onDecrement?: () => void;
  min?: number;
  /** Absent: no upper bound. */
  max?: number;
  /**
   * Also puts a plus sign before counts from 0 up in dialog style, unless `rounded`.
   */
  allowNegative?: boolean;
  disabled?: boolean;
  disablePlus?: boolean;
  /**
   * Size of the box icons. In dialog style the glyph has a size of its own, and this one can only
   * widen the cell around it.
   */
  size?: number;
  /** The ground that the buttons stand on. */
  color?: 'dark' | 'light' | 'white';
  /**
   * Keeps the outlined box even while the button is on; dialog style has no boxes.
   */
  noFill?: boolean;
  hideDisabledMinus?: boolean;
  dialogStyle?: boolean;
  /** Round buttons, in dialog style. */
  rounded?: boolean;
  large?: boolean;
  /**
   * Otherwise a count of 0 leaves the place between the buttons empty in dialog style.
   */
  showZeroCount?: boolean;
  /**
   * Has no effect without a `max`, with a `max` of 0 or on round buttons.
   */
  showMax?: boolean;
  /** Takes the place of the row's own style. */
  style?: StyleProp<ViewStyle>;
  /** Shown between the buttons instead of the count. */
  children?: ReactNode;
}

/** A count with a button on either side. */
export function PlusMinusButtons(props: PlusMinusButtonsProps) {
  const { count, min = 0, max, disabled, color } = props;
  const rowTitle = useContext(ControlName);
  // Without a count there is nothing to add to yet. A `max` of 0 shuts the plus button even below
  // 0; with a `max` of 3 it works up to a count of 2.
  const full = count === undefined || max === 0 || (max !== undefined && count >= max);
  const plus = !full && !disabled && !props.disablePlus ? props.onIncrement : undefined;
  // `allowNegative` lifts the lower bound altogether: `min` isn't looked at then, and minus works
  // even without a count. Otherwise -1 may shrink with a `min` of -2, but -2 may not.
  const mayShrink = props.allowNegative || (count !== undefined && count > min);
  const minus = mayShrink && !disabled ? props.onDecrement : undefined;

  // Tells a change that was made here from one that came from elsewhere. It is a ref because
  // setting it must not cause a render.
  const pressed = useRef(false);
  // Waits for the new count to arrive as a prop, so that the number announced is the one the
  // caller really took over. On the first run the mark is unset and nothing is announced.
  useEffect(() => {
    if (pressed.current && count !== undefined) announceCount(count);
    pressed.current = false;
  }, [count]);
  // An absent handler stays absent, so the result still tells whether the button is on. The mark
  // is set before the change, to be there by the time the effect runs.
  const noted = (change: (() => void) | undefined) =>
    change &&
    (() => {
      pressed.current = true;
      change();
    });

  const [onMinus, onPlus] = [noted(minus), noted(plus)];
  // Just two actions are offered, so whatever isn't an increment is a decrement. The `?.` covers
  // one whose button has gone off.
  const act = ({ nativeEvent }: AccessibilityActionEvent) =>
    nativeEvent.actionName === 'increment' ? onPlus?.() : onMinus?.();
  return (
    <View
      {...useFocusGroup()}
      // There the two buttons are actions of the whole.
      accessible={isIOS}
      // The browser hides the buttons inside what "adjustable" means there.
      accessibilityRole={platform === 'web' ? 'spinbutton' : 'adjustable'}
      accessibilityLabel={props.label ?? rowTitle ?? translate`Count`}
      {...countValue(count, min, max)}
      accessibilityActions={[...(minus ? [{ name: 'decrement' }] : []), ...(plus ? [{ name: 'increment' }] : [])]}
      onAccessibilityAction={act}
      style={props.style ?? styles.row}
    >
      <CountButton {...props} sign="minus" onPress={onMinus} hidden={color === 'light' || props.hideDisabledMinus} />
      {props.dialogStyle ? <Count {...props} /> : props.children}
      <CountButton {...props} sign="plus" onPress={onPlus} hidden={color === 'light' || color === 'white'} />
    </View>
  );
}

/** Fingers need more room than the buttons have. */
const BESIDE = 8;

interface CountButtonProps extends PlusMinusButtonsProps {
  sign: 'plus' | 'minus';
  /** Absent: the button is off. */
  onPress?: () => void;
  /** An empty cell stands in the place of the button while it is off. */
  hidden?: boolean;
}

/**
 * Draws one of the two buttons in either style. Only `onPress` tells whether it is on: `disabled`,
 * `disablePlus` and the bounds come along with the other props but have been settled by the
 * caller.
 */
function CountButton({ sign, onPress, hidden, size = 36, ...props }: CountButtonProps) {
  const { colors } = useStyle();
  const { dialogStyle, rounded } = props;
  const glyph = rounded || props.large ? 36 : 28;
  // With the default size of 36 the cell is max(28.8, 28) = 28.8 wide; with `large` the glyph's 36
  // wins.
  const side = rounded ? 40 : Math.max(0.8 * size, glyph);
  // where nothing stands between the two, each keeps to its own side
  const between = dialogStyle || props.children ? BESIDE : 0;
  // The outer side gets its 8 points in any case, set where `hitSlop` is passed. The inner side
  // gets them only if something stands between, or the touch areas of the two buttons would
  // overlap.
  const around = { top: BESIDE, bottom: BESIDE, left: between, right: between };
  const cell: ViewStyle | undefined = dialogStyle ? { width: side, height: side } : undefined;
  // The empty cell is as wide as the button, so the count doesn't move when the button goes off.
  if (!onPress && hidden) return <View style={cell ?? { width: size }} />;
  return (
    <ScaleTouchable
      activeScale={rounded ? 1.1 : 1.3}
      hitSlop={{ ...around, [sign === 'plus' ? 'right' : 'left']: BESIDE }}
      disabled={!onPress}
      onPress={onPress}
      accessibilityLabel={sign === 'plus' ? '+' : '−'}
      style={[
        styles.cell,
        cell,
        dialogStyle && !onPress && styles.off,
        dialogStyle && rounded && onPress && { borderRadius: 20, backgroundColor: roundGround(props.color, colors) },
      ]}
    >
      {dialogStyle ? (
        <AppIcon
          name={`${sign}-button`}
          size={glyph}
          color={onPress && rounded ? (props.color === 'light' ? COLORS.L30 : colors.D10) : colors.M}
        />
      ) : (
        <MaterialIcon
          name={onPress && !props.noFill ? `${sign}-box` : `${sign}-box-outline`}
          size={size}
          color={boxColor(props.color, !!onPress, colors)}
        />
      )}
    </ScaleTouchable>
  );
}

/**
 * The last two digits are the opacity: 0x40 of 0xff is about a quarter, so the ground shines
 * through.
 */
const roundGround = (color: PlusMinusButtonsProps['color'], colors: ThemeColors) =>
  color === 'light' ? '#39485240' : colors.L15;

/**
 * White is settled first and stays the same when the button is off; for the others the state goes
 * before the ground.
 */
function boxColor(color: PlusMinusButtonsProps['color'], enabled: boolean, colors: ThemeColors) {
  if (color === 'white') return 'white';
  if (!enabled) return color ? colors.lightText : colors.M;
  return color === 'dark' ? colors.darkText : color === 'light' ? colors.background : colors.lightText;
}

/**
 * Children go before the count. The test for an absent count or a hidden 0 comes before the round
 * style and so holds for both looks. Negative counts bring their own sign: 2 is written "+2" with
 * `allowNegative`, and -2 stays "-2".
 */
function Count({ count, max, rounded, allowNegative, showZeroCount, showMax, children }: PlusMinusButtonsProps) {
  const { typography } = useStyle();
  if (children) return children;
  if (count === undefined || (count === 0 && !showZeroCount)) return null;
  if (rounded) {
    return <Text style={[typography.counter, styles.roundCount]}>{count}</Text>;
  }
  return (
    <View style={styles.count}>
      <Text style={[typography.menuText, typography.right]}>
        {allowNegative && count >= 0 ? `+${count}` : count}
        {showMax && max ? `/${max}` : ''}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  cell: { alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.3 },
  count: { minWidth: 32, paddingHorizontal: xs },
  roundCount: { minWidth: 28, textAlign: 'center' },
});
