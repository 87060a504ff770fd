import { type ReactNode, useMemo } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { knownFaction } from '@/ui/style/theme';
import { Pressable } from '@/ui/touch/Pressable';
import { Collapsible } from './Collapsible';

export interface CollapsibleFactionBlockProps {
  /** Places the arrow where it likes; there is none while the block is disabled. */
  renderHeader: (arrow: ReactNode) => ReactNode;
  open?: boolean;
  toggleOpen?: () => void;
  /** The header can't be pressed; the body still follows `open`. */
  disabled?: boolean;
  /** The class whose colour the body's border has. */
  faction?: string;
  /** Goes before the class's. */
  color?: ColorValue;
  /** Of the arrow. */
  textColor?: ColorValue;
  noShadow?: boolean;
  children?: ReactNode;
}

/** A header that opens and closes what is below it. Whether it is open is up to its owner. */
export function CollapsibleFactionBlock(props: CollapsibleFactionBlockProps) {
  const { renderHeader, open = false, toggleOpen, disabled, faction, textColor = '#FFFFFF', children } = props;
  const { backgroundStyle, colors, shadow } = useStyle();
  const arrow = useArrow(open, textColor);
  const borderColor = props.color ?? (faction ? colors.faction[knownFaction(faction)].background : colors.M);
  return (
    <View>
      {disabled ? (
        renderHeader(undefined)
      ) : (
        <Pressable accessibilityRole="button" aria-expanded={open} onPress={toggleOpen}>
          {renderHeader(arrow)}
        </Pressable>
      )}
      <Collapsible open={open}>
        <View style={[styles.body, backgroundStyle, !props.noShadow && shadow.large, { borderColor }]}>{children}</View>
      </Collapsible>
    </View>
  );
}

/** The glyph points up: turned left while it is closed, and down while it is open. */
const turn = (open: boolean) => ((open ? -180 : -90) * Math.PI) / 180;
const EASE = Easing.bezier(0.42, 0, 1, 1);

function useArrow(open: boolean, color: ColorValue): ReactNode {
  const angle = useSharedValue(turn(open));
  useEffectUpdate(() => {
    angle.value = withTiming(turn(open), { duration: 200, easing: EASE });
  }, [open]);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}rad` }] }), []);
  return useMemo(
    () => (
      <Animated.View style={[styles.arrow, turned]}>
        <AppIcon name="expand_less" size={36} color={color} />
      </Animated.View>
    ),
    [color, turned],
  );
}

const styles = StyleSheet.create({
  body: {
    borderWidth: 1,
    borderTopWidth: 0,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
  arrow: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
});
