/*
 * Lays out one row: an optional icon, the text with an optional description in the free width,
 * then `rightNode` and `indicatorNode`. It takes no presses of its own; a wrapper such as
 * `ItemPickerLine` adds them and passes its mark as `indicatorNode`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { lineLabel } from '@/ui/text/spokenText';
import { TextWithIcons } from './TextWithIcons';

export interface LineItemProps {
  iconName?: string;
  /** Wins over `iconName`. */
  iconNode?: ReactNode;
  /**
   * Blanks the icon but keeps its box, so the text stays in line with the other rows. The text
   * looks the same, and stopping presses is left to the wrapper.
   */
  disabled?: boolean;
  text: string;
  /** May hold symbols: "[willpower]". */
  description?: string;
  rightNode?: ReactNode;
  indicatorNode?: ReactNode;
  /** The last line of its group has no divider. */
  last?: boolean;
}

/** One choice of a dialog: icon, text, and what stands at its right end. */
export function LineItem(props: LineItemProps) {
  const { borderStyle, typography } = useStyle();
  const { iconName, iconNode, disabled, text, description, rightNode, indicatorNode, last } = props;
  // With neither `iconName` nor `iconNode` there is no icon box at all, and the text starts at the
  // left.
  return (
    <View style={[styles.line, !last && styles.divider, borderStyle]}>
      {iconNode || iconName ? (
        <View style={styles.icon}>{disabled ? null : (iconNode ?? <LineIcon name={iconName ?? ''} />)}</View>
      ) : null}
      <View style={styles.text}>
        <Text style={typography.menuText}>{text}</Text>
        {description ? <Description text={description} /> : null}
      </View>
      {rightNode}
      {indicatorNode}
    </View>
  );
}

function LineIcon({ name }: { name: string }) {
  const { colors } = useStyle();
  const Icon = name === 'weakness' || name === 'wild' ? KelmoraIcon : AppIcon;
  return <Icon name={name} size={32} color={colors.M} />;
}

function Description({ text }: { text: string }) {
  const { colors, typography } = useStyle();
  // The label is made from the raw text, as the symbols inside are drawn as icons. Past three
  // lines the rest is cut off without an ellipsis.
  return (
    <Text numberOfLines={3} ellipsizeMode="clip" accessibilityLabel={lineLabel(text)} style={typography.cardTraits}>
      <TextWithIcons text={text} size={16} color={colors.lightText} />
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 48, marginHorizontal: s, paddingVertical: s },
  divider: { borderBottomWidth: StyleSheet.hairlineWidth },
  icon: { minWidth: 32, minHeight: 32, marginRight: s, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1, justifyContent: 'center' },
});
