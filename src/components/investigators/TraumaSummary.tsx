/*
 * Shows an investigator's trauma as a word or as icons. The summary looks for the final states
 * first, then for points of trauma, and only then decides whether "None" is worth saying. The
 * icons are a component of their own, which picks between single icons and counts by the total and
 * can be used without the summary.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { translate, translationContext } from '@/content/i18n/translate';
import type { BaseTraumaAndCardData } from '@/model/campaign';
import type { Card } from '@/model/card';
import { insane, killed, traumaCounts } from '@/model/cardAccessors';
import { useLanguage } from '@/state/settings/LanguageContext';
import { HealthSanityIcon } from '@/ui/icons/HealthSanityIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { TINY_PHONE } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';

interface TraumaSummaryProps {
  trauma: BaseTraumaAndCardData;
  investigator: Card;
  /** On the colour of a class; it says nothing of the unhurt. */
  whiteText?: boolean;
  hideNone?: boolean;
  /** Of "Killed" and "Insane". */
  textStyle?: StyleProp<TextStyle>;
  tiny?: boolean;
}

/** What an investigator has suffered, in a word or in icons. */
export function TraumaSummary({ trauma, investigator, whiteText, hideNone, textStyle, tiny }: TraumaSummaryProps) {
  const { typography } = useStyle();
  const style = [typography.subHeaderText, whiteText && typography.white];
  // Killed is tested before insane, so an investigator who is both reads "Killed". A given
  // `textStyle` replaces the default style, white included, and isn't merged with it.
  if (killed(investigator, trauma)) return <Text style={textStyle ?? style}>{translate`Killed`}</Text>;
  if (insane(investigator, trauma)) return <Text style={textStyle ?? style}>{translate`Insane`}</Text>;
  // A missing count is taken as 0, so a record without either number falls through to "None".
  const { physical = 0, mental = 0 } = trauma;
  if (physical || mental) {
    const paddingTop = textStyle && !tiny ? xs : 0;
    return <TraumaIconPile {...{ physical, mental, whiteText, tiny, paddingTop }} />;
  }
  // The context "trauma" lets this "None" be translated apart from others with the same English
  // text.
  return whiteText || hideNone ? null : <Text style={style}>{translationContext('trauma').translate`None`}</Text>;
}

interface TraumaIconPileProps {
  physical: number;
  mental: number;
  whiteText?: boolean;
  paddingTop?: number;
  tiny?: boolean;
}

/** One icon for each point, or one of each kind with its number where they would be too many. */
export function TraumaIconPile({ physical, mental, whiteText, paddingTop, tiny }: TraumaIconPileProps) {
  const { typography } = useStyle();
  const { listSeperator } = useLanguage();
  // The limit applies to both kinds together. With a limit of 3, 2 physical and 1 mental give
  // three icons, while 3 and 1 make 4 and give a health icon with "×3" and a bare sanity icon. On
  // a tiny phone the limit is 2, so 2 and 1 are already compact.
  const compact = physical + mental > (TINY_PHONE ? 2 : 3);
  // A count of 0 draws nothing in either form, and a compact count of 1 has no number beside its
  // icon.
  const pile = (type: 'health' | 'sanity', count: number) => (
    <>
      {Array.from({ length: compact ? Math.min(count, 1) : count }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: equal icons have no other identity
        <HealthSanityIcon key={i} type={type} size={tiny ? 18 : 24} />
      ))}
      {compact && count > 1 ? (
        <Text style={[typography.subHeaderText, whiteText && typography.white, styles.count]}>{`×${count}`}</Text>
      ) : null}
    </>
  );
  // Keeps a labelled but empty picture from being drawn when there is no trauma; it stands after
  // the hooks, which must run on every render.
  if (!physical && !mental) return null;
  return (
    <NamedPicture label={traumaCounts({ physical, mental }, listSeperator)} style={[styles.row, { paddingTop }]}>
      {pile('health', physical)}
      {pile('sanity', mental)}
    </NamedPicture>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' }, count: { marginRight: xs } });
