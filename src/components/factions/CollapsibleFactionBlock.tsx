import { type ReactNode, useMemo } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { knownFaction } from '@/ui/style/theme';
import { motionTime } from '@/ui/touch/motion';
import { Pressable } from '@/ui/touch/Pressable';
import { TransitionView } from '@/ui/touch/TransitionView';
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
const turn = (open: boolean) =>
  ({
    transform: [{ rotate: open ? '-180deg' : '-90deg' }],
    transitionProperty: 'transform',
    transitionDuration: `${motionTime(200)}ms`,
    transitionTimingFunction: 'ease-in',
  }) as const;

function useArrow(open: boolean, color: ColorValue): ReactNode {
  return useMemo(
    () => (
      <TransitionView style={[styles.arrow, turn(open)]}>
        <AppIcon name="expand_less" size={36} color={color} />
      </TransitionView>
    ),
    [color, open],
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
