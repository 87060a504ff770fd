/*
 * Shows an investigator's physical and mental trauma as two rows of overlapping icons, or as text
 * once the investigator is eliminated. The same trauma text serves both forms: it is printed for
 * the eliminated and labels the icons for everyone else. Each row sizes itself from its own count,
 * and a count of zero draws nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { TraumaAndCardData } from '@/model/campaign';
import type { Card } from '@/model/card';
import { eliminated, traumaString } from '@/model/cardAccessors';
import { useLanguage } from '@/state/settings/LanguageContext';
import { HealthSanityIcon } from '@/ui/icons/HealthSanityIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';

interface TraumaPileProps {
  trauma: TraumaAndCardData;
  investigator: Card;
}

/** What an investigator has suffered in a campaign; nothing for the unhurt. */
export function TraumaPile({ trauma, investigator }: TraumaPileProps) {
  const { listSeperator } = useLanguage();
  const { typography } = useStyle();
  const { physical = 0, mental = 0 } = trauma;
  const text = traumaString(investigator, listSeperator, trauma);
  // Must come before the test for zero, or an eliminated investigator with both counts at zero
  // would show nothing instead of the text.
  if (eliminated(investigator, trauma)) {
    return <Text style={[typography.smallLabel, typography.italic, typography.dark]}>{text}</Text>;
  }
  if (!physical && !mental) return null;
  return (
    <NamedPicture label={text} style={styles.row}>
      <IconPile type="health" count={physical} width={15} step={8.25} />
      <IconPile type="sanity" count={mental} width={22} step={11} />
    </NamedPicture>
  );
}

interface IconPileProps {
  type: 'health' | 'sanity';
  count: number;
  /** Of the first icon; the others lie over one another. */
  width: number;
  step: number;
}

/**
 * The icons are positioned absolutely and so add no width of their own; the pile has to reserve
 * it. Three health icons sit at 0, 8.25 and 16.5, in a pile 15 + 8.25 * 2 = 31.5 wide.
 */
const IconPile = ({ type, count, width, step }: IconPileProps) =>
  count > 0 ? (
    <View style={[styles.pile, { width: width + step * (count - 1) }]}>
      {Array.from({ length: count }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: equal icons have no other identity
        <View key={i} style={[styles.icon, { left: step * i }]}>
          <HealthSanityIcon type={type} size={18} />
        </View>
      ))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  pile: { height: 18, marginLeft: xs },
  icon: { position: 'absolute', top: 0 },
});
