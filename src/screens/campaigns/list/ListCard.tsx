/*
 * Gives the entries of the campaign list their common frame, a padded card that shrinks slightly
 * under the finger, and the round badge for their icons.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';

/** A card of the list of campaigns, pressed as a whole. */
export function ListCard({ onPress, children }: { onPress: () => void; children: ReactNode }) {
  // The padding lies outside the touchable, so the space between cards doesn't react to a press.
  return (
    <View style={styles.card}>
      <ScaleTouchable activeScale={0.98} onPress={usePressCallback(onPress)}>
        {children}
      </ScaleTouchable>
    </View>
  );
}

export function IconBadge({ name, size }: { name: string; size: number }) {
  const { colors } = useStyle();
  // The circle is 3 wider than the icon on each side: an icon of 24 sits in one of 30 with a
  // radius of 15.
  const side = size + 6;
  return (
    <View style={[styles.badge, { width: side, height: side, borderRadius: side / 2, backgroundColor: colors.L10 }]}>
      <AppIcon name={name} size={size} color={colors.D20} />
    </View>
  );
}

/**
 * Cards have padding above but none below, so neighbours stand one s apart. The height computed
 * for a campaign counts this s and must change with it.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: s, paddingTop: s },
  badge: { alignItems: 'center', justifyContent: 'center' },
});
