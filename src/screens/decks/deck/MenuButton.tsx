/*
 * Draws one row of a menu, with an optional icon, description and copy action around its title.
 * The touchable part and the browser's copy button lie side by side, so pressing the copy button
 * doesn't also run the row's own action.
 */
import { StyleSheet, Text, View } from 'react-native';
import { platform } from '@/platform/platform';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface MenuButtonProps {
  /**
   * Without an icon no room is kept for one, and the title starts at the left edge.
   */
  icon?: string;
  title: string;
  description?: string;
  onPress: () => void;
  /** By a long press. Browsers also get a button, as keyboards have no long press. */
  copy?: { label: string; onPress: () => void };
  /**
   * Goes to the touchable, to its accessibility state and to the dimmed style alike, so a row that
   * can't be used also looks and reads that way.
   */
  disabled?: boolean;
  /**
   * Limits the title only; a description may take two lines whatever is set here. Text that
   * doesn't fit is cut off without dots.
   */
  numberOfLines?: number;
  /** No rule under it. */
  last?: boolean;
}

export function MenuButton(props: MenuButtonProps) {
  const { icon, title, description, onPress, copy, disabled, numberOfLines = 1, last } = props;
  const { borderStyle, colors, typography } = useStyle();
  return (
    <View style={[styles.line, borderStyle, !last && styles.rule]}>
      <RippleTouchable
        rippleColor={colors.L20}
        style={styles.fill}
        onPress={onPress}
        onLongPress={copy?.onPress}
        disabled={disabled}
        accessibilityState={{ disabled }}
      >
        <View style={[styles.row, disabled && styles.disabled]}>
          {icon ? (
            <View style={styles.icon}>
              <AppIcon name={icon} size={28} color={colors.M} />
            </View>
          ) : null}
          <View style={styles.fill}>
            <Text numberOfLines={numberOfLines} ellipsizeMode="clip" style={typography.menuText}>
              {title}
            </Text>
            {description ? (
              <Text numberOfLines={2} ellipsizeMode="clip" style={[typography.smallButtonLabel, { color: colors.M }]}>
                {description}
              </Text>
            ) : null}
          </View>
        </View>
      </RippleTouchable>
      {copy && platform === 'web' ? (
        <RoundButton noShadow margin={xs} accessibilityLabel={copy.label} onPress={copy.onPress}>
          <AppIcon name="copy" size={20} color={colors.D20} />
        </RoundButton>
      ) : null}
    </View>
  );
}

/**
 * The fixed 32 by 32 box around a 28 point icon makes titles start at the same place whatever the
 * icon's shape. The minimum height of 48 keeps a row with a title alone easy to hit.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingVertical: xs, gap: s },
  rule: { borderBottomWidth: StyleSheet.hairlineWidth },
  disabled: { opacity: 0.5 },
  icon: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
});
