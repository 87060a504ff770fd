/*
 * Draws a round button in the bottom right corner and, while expanded, a dimmed backdrop with the
 * items stacked above the button. Whether it is expanded belongs to the parent: the button, the
 * backdrop and the focus layer only ask for a change through setExpanded. Pressing an item runs
 * its own handler and nothing else, so folding up afterwards is up to that handler.
 */
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { FOOTER_HEIGHT } from '@/components/decks/DeckNavFooter';
import { translate } from '@/content/i18n/translate';
import { FloatingButton } from '@/ui/buttons/FloatingButton';
import { useFocusLayer } from '@/ui/focus/useFocusLayer';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';

export interface FabItem {
  icon: string;
  /**
   * Also the key in the list, so two items must not share a title.
   */
  title: string;
  onPress: () => void;
}

interface DeckFabProps {
  /** From top to bottom. */
  items: FabItem[];
  expanded: boolean;
  setExpanded: (expanded: boolean) => void;
  /**
   * If this equals itemColor, the plus is drawn in white, otherwise in a colour of the theme.
   */
  color: string;
  itemColor: string;
}

/** The round button over a deck that unfolds into what can be done with it. */
export function DeckFab({ items, expanded, setExpanded, color, itemColor }: DeckFabProps) {
  const { colors } = useStyle();
  const corner = useRef<View>(null);
  // The layer spans the items and the round button, but not the backdrop, which is kept out of
  // focus and accessibility by its own props.
  useFocusLayer(corner, expanded, () => setExpanded(false));
  // The backdrop comes first so that the corner lies over it. With box-none the corner takes no
  // touches itself, so a press in a gap between items reaches the backdrop and closes the menu.
  return (
    <>
      {expanded ? (
        <Pressable
          accessible={false}
          focusable={false}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
          onPress={() => setExpanded(false)}
        />
      ) : null}
      <View ref={corner} pointerEvents="box-none" style={styles.corner}>
        {expanded ? items.map((item) => <Item key={item.title} {...item} color={itemColor} />) : null}
        <FloatingButton
          color={color}
          accessibilityLabel={expanded ? translate`Close` : translate`Actions`}
          expanded={expanded}
          onPress={() => setExpanded(!expanded)}
        >
          <Animated.View style={[TURN, { transform: [{ rotate: expanded ? '45deg' : '0deg' }] }]}>
            <AppIcon name="plus-button" size={32} color={color === itemColor ? '#FFFFFF' : colors.L30} />
          </Animated.View>
        </FloatingButton>
      </View>
    </>
  );
}

function Item({ icon, title, onPress, color }: FabItem & { color: string }) {
  const { shadow, typography } = useStyle();
  return (
    <ScaleTouchable activeScale={1.05} onPress={onPress} style={styles.item}>
      <View style={styles.label}>
        <Text style={[typography.small, typography.white]}>{title}</Text>
      </View>
      <View style={[styles.circle, shadow.medium, { backgroundColor: color }]}>
        <AppIcon name={icon} size={28} color="#FFFFFF" />
      </View>
    </ScaleTouchable>
  );
}

/**
 * Eases the turn by 45 degrees, which makes the plus a cross, and back again.
 */
const TURN = { transitionProperty: 'transform', transitionDuration: 150 } as const;
/**
 * The circle is centred in a strip as wide as FOOTER_HEIGHT: the item's right padding is half of
 * what is left over, so a height of 56 would give 4.
 */
const CIRCLE = 48;
const styles = StyleSheet.create({
  backdrop: { backgroundColor: '#00000080' },
  corner: {
    position: 'absolute',
    right: s + xs,
    bottom: s + xs,
    alignItems: 'flex-end',
    gap: s,
  },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s,
    paddingRight: (FOOTER_HEIGHT - CIRCLE) / 2,
  },
  label: { backgroundColor: '#000000AA', borderRadius: 4, paddingHorizontal: s, paddingVertical: xs },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
