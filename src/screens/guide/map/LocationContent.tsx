/*
 * Fills the dialog about one place with its names, the travel time, the ways to get there and the
 * dossiers unlocked so far. LocationContent sets out these parts, while Ways picks the buttons
 * from the state of the stop. The travel buttons report through onSelect, which gets the place,
 * the time to mark, whether a ticket is used and whether the place is only passed. Without
 * onSelect the content is for reading only.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CardDetailSectionHeader } from '@/components/cardDetail/CardDetailSectionHeader';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import type { ScreenProps } from '@/ui/navigation/screens';
import { MAX_WIDTH } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { l, s } from '@/ui/style/space';
import { DossierComponent } from './DossierComponent';
import { reportsOnTheWay, type Stop } from './travel';

type MapProps = ScreenProps['Campaign.Map'];

interface LocationContentProps
  extends Pick<MapProps, 'currentTime' | 'statusReports' | 'hasFast' | 'unlockedDossiers' | 'onSelect'> {
  stop: Stop;
  /** The travellers are somewhere on the map. */
  hasStart: boolean;
  /**
   * Called with the id of another place when a dossier's reference is pressed.
   */
  showCity: (id: string) => void;
}

/** Where a place lies, the ways to get there and what is known about it. */
export function LocationContent(props: LocationContentProps) {
  const { stop, hasStart, unlockedDossiers, showCity } = props;
  const { location, status, time } = stop;
  const { colors, typography, width } = useStyle();
  // The country may be missing. It is then filtered out before the lines are joined, so that no
  // blank line is left.
  const { region, country } = location.details;
  // A dossier without a lock is listed for any place that is not locked itself. One with a lock
  // also needs that key among the unlocked dossiers: locked: 'found' waits for 'found'.
  const dossiers = location.dossier?.filter(({ locked }) => !locked || unlockedDossiers.includes(locked));
  // The mark is positioned absolutely and takes up no room, so its size is also the least height
  // of the content; otherwise a short text would let it stick out below. A width of 320 gives 100
  // points.
  const markSize = Math.min(width, MAX_WIDTH) / 3.2;
  return (
    <View style={[styles.content, { minHeight: markSize }]}>
      <View style={styles.mark}>
        <EncounterIcon encounter_code={location.id} size={markSize} color={colors.D20} />
      </View>
      <CardDetailSectionHeader title={translate`Location`} />
      <Text style={[typography.text, typography.italic, styles.words]}>
        {[location.name, region.name, country?.name].filter(Boolean).join('\n')}
      </Text>
      {hasStart && !stop.current ? (
        <Text style={[typography.text, styles.words]}>
          {translatePlural(pluralMessageId`Travel time: ${time}`, `Travel time: ${time}`, time)}
        </Text>
      ) : null}
      <View style={styles.content}>
        <Ways {...props} />
      </View>
      {dossiers?.length && status !== 'locked' ? (
        <>
          <CardDetailSectionHeader title={translate`Information`} />
          {dossiers.map((dossier) => (
            <DossierComponent key={`${dossier.title} ${dossier.locked}`} dossier={dossier} showCity={showCity} />
          ))}
        </>
      ) : null}
    </View>
  );
}

/**
 * The number of symbols picks the message: none gives the hint about marking time, one the
 * singular and three the plural with the symbols joined by the language's separator.
 */
function passingDetail(symbols: string[], separator: string): string {
  if (!symbols.length) return translate`Take the scenic route to mark time`;
  const reportSymbols = symbols.join(separator);
  return translatePlural(
    pluralMessageId`Read status report: ${reportSymbols}`,
    `Read status reports: ${reportSymbols}`,
    symbols.length,
  );
}

/**
 * The first state that fits decides, so the order matters. The current place can be marked as
 * visited too and must be caught first, or it would offer a journey to itself.
 */
function Ways({ stop, hasStart, hasFast, currentTime, statusReports, onSelect }: LocationContentProps) {
  const { location, status, time } = stop;
  const { typography } = useStyle();
  const { listSeperator } = useLanguage();
  if (stop.current) {
    return <DeckButton thin disabled icon="per_investigator" color="light_gray" title={translate`Currently here`} />;
  }
  // Shared by the visited, locked and open states, since passing is possible where stopping is
  // not. It costs the full travel time, and the detail names the reports that fall on the way.
  // Without onSelect it is undefined and renders nothing.
  const passThrough = onSelect && (
    <DeckButton
      thin
      icon="map"
      color="light_gray"
      title={translate`Travel here without stopping`}
      detail={passingDetail(reportsOnTheWay(statusReports, currentTime, time), listSeperator)}
      onPress={() => onSelect(location, time, false, true)}
    />
  );
  // A visited place cannot be stopped at again, which leaves passing through as the one journey.
  if (stop.visited) {
    return (
      <>
        <DeckButton thin disabled icon="check-thin" color="light_gray" title={translate`Already visited`} />
        {passThrough}
      </>
    );
  }
  // The explanation is added only where a journey can be chosen, as it means nothing on a map that
  // is just looked at.
  if (status === 'locked') {
    const detail = onSelect && translate`Cannot stop here until unlocked`;
    return (
      <>
        <DeckButton thin disabled icon="lock" color="red_outline" title={translate`Secret / Locked`} detail={detail} />
        {passThrough}
      </>
    );
  }
  // From here on the place can be stopped at. The plain journey marks the stop's own time and the
  // ticket a fixed 1, so a place 3 away costs 3 or 1. Without onSelect an empty space stands where
  // the travel button would be.
  const words = [typography.text, styles.words];
  return (
    <>
      {status === 'side' ? <Text style={words}>{translate`This is a side-story location.`}</Text> : null}
      {status === 'side' && onSelect && hasStart ? (
        <Text style={words}>
          {translate`If you wish to add a side-story to this campaign, you may travel to this location and spend additional time equal to the normal experience for playing that side story.`}
        </Text>
      ) : null}
      {onSelect ? (
        <DeckButton
          thin
          icon="map"
          title={translate`Travel here`}
          detail={translatePlural(pluralMessageId`Mark ${time} time`, `Mark ${time} time`, time)}
          onPress={() => onSelect(location, time, false, false)}
        />
      ) : (
        <View style={styles.room} />
      )}
      {onSelect && hasFast ? (
        <DeckButton
          thin
          icon="map"
          title={translate`Use expedited ticket`}
          detail={translate`Mark 1 time`}
          onPress={() => onSelect(location, 1, true, false)}
        />
      ) : null}
      {passThrough}
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: s },
  mark: { position: 'absolute', top: 0, right: 0, opacity: 0.15 },
  words: { paddingHorizontal: s },
  room: { height: l },
});
