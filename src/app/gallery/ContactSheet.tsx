/*
 * Draws a grid of glyphs for each icon set, under a header with the family name and the number of
 * glyphs. The sets pass through a filter from the address, and each glyph name then goes to Glyph,
 * which draws it at four sizes above its name.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { CardSymbolIcon } from '@/ui/icons/CardSymbolIcon';
import { ChaosTokenPartIcon } from '@/ui/icons/ChaosTokenPartIcon';
import * as encounterSetIcons from '@/ui/icons/encounterSetIcons';
import type { IconSet } from '@/ui/icons/iconSet';
import { KelmoraIcon, KelmoraSlimIcon } from '@/ui/icons/KelmoraIcon';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { useStyle } from '@/ui/style/StyleContext';

/**
 * The encounter set icons are spread from the module's exports, so each export there must be an
 * icon set.
 */
const SETS: IconSet[] = [
  AppIcon,
  KelmoraIcon,
  KelmoraSlimIcon,
  CardSymbolIcon,
  ChaosTokenPartIcon,
  MaterialIcon,
  ...Object.values(encounterSetIcons),
];

/** Every glyph of every icon font; `?icons=app` shows one font alone. */
export function ContactSheet() {
  const { typography } = useStyle();
  const family = new URLSearchParams(window.location.search).get('icons');
  // Both a missing parameter and an empty one (`?icons`) are falsy and keep every set. A family
  // that matches none leaves the page blank.
  return SETS.filter((set) => !family || set.family === family).map((set) => (
    <View key={set.family} id={set.family}>
      <Text style={typography.header}>
        {set.family}: {set.glyphs.size}
      </Text>
      <View style={styles.sheet}>
        {[...set.glyphs.keys()].map((name) => (
          <Glyph key={name} icons={set} name={name} />
        ))}
      </View>
    </View>
  ));
}

/**
 * The prop is renamed to Icon because JSX takes a lower-case tag for a built-in element, not for a
 * variable that holds a component.
 */
function Glyph({ icons: Icon, name }: { icons: IconSet; name: string }) {
  const { colors, typography } = useStyle();
  return (
    <View style={[styles.cell, { borderColor: colors.divider }]}>
      <View style={styles.sizes}>
        {[16, 20, 32, 56].map((size) => (
          <Icon key={size} name={name} size={size} color={colors.darkText} />
        ))}
      </View>
      <Text style={[typography.tiny, styles.name]}>{name}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', marginVertical: 16 },
  cell: { minWidth: 166, padding: 6, borderWidth: StyleSheet.hairlineWidth },
  sizes: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { marginTop: 4 },
});
