import { StyleSheet, Text, View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface MenuButtonProps {
  icon?: string;
  title: string;
  description?: string;
  onPress: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  numberOfLines?: number;
  /** No rule under it. */
  last?: boolean;
}

export function MenuButton(props: MenuButtonProps) {
  const { icon, title, description, onPress, onLongPress, disabled, numberOfLines = 1, last } = props;
  const { borderStyle, colors, typography } = useStyle();
  return (
    <RippleTouchable
      rippleColor={colors.L20}
      onPress={onPress}
      onLongPress={onLongPress}
      disabled={disabled}
      accessibilityState={{ disabled }}
    >
      <View style={[styles.row, borderStyle, !last && styles.rule, disabled && styles.disabled]}>
        {icon ? (
          <View style={styles.icon}>
            <AppIcon name={icon} size={28} color={colors.M} />
          </View>
        ) : null}
        <View style={styles.texts}>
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
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingVertical: xs, gap: s },
  rule: { borderBottomWidth: StyleSheet.hairlineWidth },
  disabled: { opacity: 0.5 },
  icon: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});
