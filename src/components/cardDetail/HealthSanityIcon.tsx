/*
 * Draws health or sanity as a symbol with a number on top, stacked in layers of one small box. The
 * count chooses a glyph name, which is drawn twice: filled in white, then as an outline in the
 * colour of the type. The same count also gives the spoken label, so both must treat a missing and
 * a variable value alike.
 */
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { CardSymbolIcon } from '@/ui/icons/CardSymbolIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { iconSize } from '@/ui/metrics';
import { ownColors } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';

interface HealthSanityIconProps {
  type: 'health' | 'sanity';
  /** Without it the card has none. */
  count?: number;
  perInvestigator?: boolean;
}

/** Stands for a value that the rules of the card set. */
const VARIABLE = -2;

/**
 * No count gives 'numNull', -2 gives 'star' and 3 gives 'num3'. The callers append '-fill' or
 * '-outline' to the result.
 */
const numberGlyph = (count: number | undefined) => {
  if (count === undefined) return 'numNull';
  return count === VARIABLE ? 'star' : `num${count}`;
};

/**
 * Compares with undefined, so that a count of 0 is read out as 0 and not as none.
 */
function label(type: 'health' | 'sanity', value: number | undefined): string {
  const count = value === VARIABLE ? '*' : value;
  if (type === 'health') return count === undefined ? translate`Health: none` : translate`Health: ${count}`;
  return count === undefined ? translate`Sanity: none` : translate`Sanity: ${count}`;
}

/** A heart or a brain with its number. The plain one is `ui/icons/HealthSanityIcon`. */
export function HealthSanityIcon({ type, count, perInvestigator }: HealthSanityIconProps) {
  const { colors, fontScale } = useStyle();
  const height = iconSize(fontScale);
  // Sizes are given for a height of 32: at a height of 48 a unit is 1.5 and a number of size 24
  // becomes 36.
  const unit = height / 32;
  const isHealth = type === 'health';
  const color = colors[type];
  // The star is drawn smaller than the digits; with the investigator sign beside it, either
  // shrinks to 16.
  const plain = count === VARIABLE ? 20 : 24;
  const size = (perInvestigator ? 16 : plain) * unit;
  const glyph = numberGlyph(count);
  return (
    <View style={styles.row}>
      <NamedPicture label={label(type, count)} style={[{ width: height * (isHealth ? 0.8 : 1.4), height }, ownColors]}>
        <View style={[styles.layer, isHealth && styles.raised2]}>
          <CardSymbolIcon name={type} size={26 * unit * (isHealth ? 1.05 : 1)} color={color} />
        </View>
        <View style={[styles.layer, styles.raised3]}>
          <CardSymbolIcon name={`${glyph}-fill`} size={size} color="#FFFFFF" />
        </View>
        <View style={[styles.layer, styles.raised3]}>
          <CardSymbolIcon name={`${glyph}-outline`} size={size} color={color} />
        </View>
      </NamedPicture>
      {perInvestigator ? <KelmoraIcon name="per_investigator" size={size} color={color} /> : null}
    </View>
  );
}

/**
 * Equal and opposite top and bottom move a layer up without changing its height. They must follow
 * layer in the style array to override its zeros.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  raised2: { top: -2, bottom: 2 },
  raised3: { top: -3, bottom: 3 },
});
