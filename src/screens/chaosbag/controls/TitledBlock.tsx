/*
 * Frames content in a neutral faction block with an icon and a title on top and an optional footer
 * below. It holds no state; the colors and the type come from the style context.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

interface TitledBlockProps {
  icon: string;
  title: string;
  footer?: ReactNode;
  children: ReactNode;
}

export function TitledBlock({ icon, title, footer, children }: TitledBlockProps) {
  const { colors, typography } = useStyle();
  // The title is announced as a level 2 heading, so screen readers can jump between blocks. It may
  // shrink, which lets a long title wrap beside the icon instead of running out of the row.
  const header = (
    <View style={[styles.header, { backgroundColor: colors.faction.neutral.background }]}>
      <AppIcon name={icon} size={24} color="#FFFFFF" />
      <Text accessibilityRole="header" aria-level={2} style={[typography.cardName, typography.white, styles.title]}>
        {title}
      </Text>
    </View>
  );
  return (
    <RoundedFactionBlock faction="neutral" header={header} footer={footer} noSpace noShadow>
      <View style={styles.body}>{children}</View>
    </RoundedFactionBlock>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s,
    padding: s,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  title: { flexShrink: 1 },
  body: { padding: s },
});
