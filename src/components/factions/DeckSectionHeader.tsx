/*
 * Draws a centred title on a strip in a class's colour, rounded at the top only so that a block
 * can go on below it. With a press handler the strip is touchable and has a pen at its right end;
 * without one it is a plain view. Both forms share the same label and strip style.
 */
import { StyleSheet, Text, View } from 'react-native';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { knownFaction } from '@/ui/style/theme';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface DeckSectionHeaderProps {
  title: string;
  faction: string;
  /** Gives the header a pen. */
  onPress?: () => void;
}

/** The title at the top of a rounded block. */
export function DeckSectionHeader({ title, faction, onPress }: DeckSectionHeaderProps) {
  const { colors, fontScale, typography } = useStyle();
  const press = usePressCallback(onPress);
  const { background, text } = colors.faction[knownFaction(faction)];
  const strip = [styles.strip, { backgroundColor: background }];
  const label = (
    <Text accessibilityRole="header" aria-level={2} style={[typography.header, typography.white, typography.center]}>
      {title}
    </Text>
  );
  if (!press) return <View style={strip}>{label}</View>;
  // The later style replaces the strip's side padding with 40 on both sides. That is the width of
  // the pen's box, so the title stays centred and doesn't run under the pen.
  return (
    <RippleTouchable rippleColor={text} onPress={press} style={[strip, styles.besidePen]}>
      {label}
      <View style={styles.pen}>
        <AppIcon name="edit" size={28 * fontScale} color="#FFF" />
      </View>
    </RippleTouchable>
  );
}

const styles = StyleSheet.create({
  strip: {
    minHeight: 40,
    paddingVertical: xs,
    paddingHorizontal: s,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  besidePen: { paddingHorizontal: 40 },
  pen: { position: 'absolute', right: 0, width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
