/*
 * Prints one sample line in every typography entry that sets a size or a font, then in a list of
 * further fonts.
 */
import { Text, type TextStyle, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';

/**
 * Mixes digits, quotes, accents and Cyrillic to reveal glyphs a font lacks.
 */
const SAMPLE = 'Kelmora 0123 «Żółć, façade» Їжак, тітка';
/** Faces that no text style names. */
const OTHER_FACES = [
  'Alegreya-BoldItalic',
  'AlegreyaSC-Medium',
  'cost',
  'AboutDead',
  'TT2020StyleE-Regular',
  'DM Serif Display',
  'DMSerifDisplay-Italic',
];

/** Every text style and font. */
export function TextStyles() {
  const { typography } = useStyle();
  // Drops entries with neither size nor font; the rest are laid over the basic text style, which
  // fills what they leave out.
  const styles = Object.entries<TextStyle>(typography).filter(([, style]) => style.fontSize || style.fontFamily);
  return (
    <View style={{ gap: 8 }}>
      {styles.map(([name, style]) => (
        <Text key={name} style={[typography.text, style]}>
          {name}: {SAMPLE}
        </Text>
      ))}
      {OTHER_FACES.map((fontFamily) => (
        <Text key={fontFamily} style={[typography.text, { fontFamily }]}>
          {fontFamily}: {SAMPLE}
        </Text>
      ))}
    </View>
  );
}
