import { StyleSheet, View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';

interface RadioButtonProps {
  /** "light" on the colour of a class. */
  color: 'light' | 'dark';
  /** "radio" for a plain ring; else the symbol of a status, or of an encounter set. */
  icon: string;
  selected: boolean;
}

/** The round mark of a selection. It only shows: the row around it takes the press. */
export function RadioButton({ color, icon, selected }: RadioButtonProps) {
  const { colors } = useStyle();
  const light = color === 'light';
  if (icon === 'radio') {
    const tint = light ? COLORS.L30 : colors.D20;
    return (
      <View style={[styles.circle, styles.ring, { borderColor: tint }]}>
        {selected ? <View style={[styles.disc, { backgroundColor: tint }]} /> : null}
      </View>
    );
  }
  const ground = light ? COLORS.L30 : colors.L20;
  return (
    <View style={[styles.circle, { backgroundColor: selected ? ground : '#FFFBF244' }]}>
      {selected ? <Glyph icon={icon} color={light ? COLORS.D30 : colors.D30} /> : null}
    </View>
  );
}

const STATUS_SIZES = new Map(Object.entries({ mental: 22, physical: 22, resign: 18, dismiss: 18, accept: 20 }));

function Glyph({ icon, color }: { icon: string; color: string }) {
  if (icon === 'per_investigator') return <KelmoraIcon name={icon} size={22} color={color} />;
  const size = STATUS_SIZES.get(icon);
  if (!size) return <EncounterIcon encounter_code={icon} size={24} color={color} />;
  return <AppIcon name={icon === 'accept' ? 'check' : icon} size={size} color={color} />;
}

const styles = StyleSheet.create({
  circle: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  ring: { borderWidth: 1 },
  disc: { width: 24, height: 24, borderRadius: 12 },
});
