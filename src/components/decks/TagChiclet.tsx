/*
 * Draws a deck tag as a rounded chip, either for display or as a button. Both forms share one
 * inner component and show the localized tag, while a press hands back the raw tag. No selection
 * is kept here: the parent passes `selected` and changes it when it hears of a press.
 */
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { localizeTag } from '@/model/deckTags';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';

interface ItemProps {
  label: string;
  selected?: boolean;
  /** Says what a press does: takes the tag in, or away. */
  showIcon?: boolean;
  shadow?: boolean;
  style?: ViewStyle;
}

/**
 * The prop is renamed because `shadow` from the style context is needed under its own name. The
 * caller's style comes last, so it can override the chip's look.
 */
function TagChicletItem({ label, selected, showIcon, shadow: raised, style }: ItemProps) {
  const { colors, shadow, typography } = useStyle();
  return (
    <View style={[styles.chip, raised && shadow.small, { backgroundColor: selected ? colors.D10 : colors.L20 }, style]}>
      <Text style={[typography.small, selected && typography.inverted]}>{label}</Text>
      {showIcon ? (
        <AppIcon name={selected ? 'dismiss' : 'plus-thin'} size={18} color={selected ? colors.L30 : colors.D30} />
      ) : null}
    </View>
  );
}

/** A tag that only tells. */
export const TagChiclet = ({ tag }: { tag: string }) => (
  <TagChicletItem label={localizeTag(tag)} style={styles.still} />
);

/**
 * The omitted props are set by the button itself: the label comes from the tag, and the shadow is
 * always on.
 */
interface TagChicletButtonProps extends Omit<ItemProps, 'label' | 'shadow' | 'style'> {
  tag: string;
  /** Keep it the same function for all tags. */
  onSelectTag: (tag: string) => void;
  disabled?: boolean;
}

/** A tag to choose. */
export const TagChicletButton = ({ tag, onSelectTag, disabled, ...item }: TagChicletButtonProps) => (
  <View style={styles.button}>
    <ScaleTouchable
      activeScale={0.95}
      disabled={disabled}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={() => onSelectTag(tag)}
      aria-pressed={!!item.selected}
    >
      <TagChicletItem {...item} label={localizeTag(tag)} shadow />
    </ScaleTouchable>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: xs,
    paddingHorizontal: s + xs,
    borderRadius: 16,
  },
  still: { marginLeft: xs, marginTop: xs },
  button: { padding: xs },
});
