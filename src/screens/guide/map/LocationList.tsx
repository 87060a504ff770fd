/*
 * Lists the places of the map under headings for the travel cost, for visited places and for
 * locked ones. The grouping and its order come from groupStops, and this code turns each group
 * into a heading with lines. Pressing a line hands its whole stop to onSelect.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { centredColumn } from '@/ui/navigation/ScreenColumn';
import { MAX_WIDTH } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m, s } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';
import { STATUS_COLORS } from './mapLook';
import { type GroupKey, groupStops, type Stop } from './travel';

/**
 * A key is either one of the two words or a number of time units. The words have to be dealt with
 * first, because the last line needs a number to choose between singular and plural; the key 3
 * ends up there.
 */
function visitMessage(time: GroupKey): string {
  if (time === 'visited') return translate`Already visited`;
  if (time === 'locked') return translate`Locked`;
  return translatePlural(pluralMessageId`Travel cost: ${time} time`, `Travel cost: ${time} time`, time);
}

interface LocationListProps {
  stops: readonly Stop[];
  /**
   * Used for the grouping alone, and may be missing.
   */
  currentLocation?: string;
  onSelect: (stop: Stop) => void;
}

/** The places of the map by what the journey costs. */
export function LocationList({ stops, currentLocation, onSelect }: LocationListProps) {
  // The background belongs to the scroll view and fills its width, while the column limit applies
  // to the content inside. All lines are mounted at once, without recycling.
  const { backgroundStyle, colors, typography } = useStyle();
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={[centredColumn(MAX_WIDTH), styles.list]}>
      {groupStops(stops, currentLocation).map((group) => (
        <View key={group.key}>
          <Text
            accessibilityRole="header"
            aria-level={2}
            style={[typography.large, styles.header, { backgroundColor: colors.L10 }]}
          >
            {visitMessage(group.key)}
          </Text>
          {group.stops.map((stop) => (
            <LocationLine key={stop.location.id} stop={stop} onPress={() => onSelect(stop)} />
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * A line can be pressed whatever its status, so visited and locked places open as well.
 */
function LocationLine({ stop: { location, status, visited }, onPress }: { stop: Stop; onPress: () => void }) {
  const { borderStyle, colors, typography } = useStyle();
  // For a place not yet visited this is false, which a style array ignores; a visited one is
  // struck through and greyed. The icon name is put together from the status, 'locked' giving
  // 'poi_locked', so a new status needs an icon of that name and an entry in STATUS_COLORS.
  const done = visited && [typography.strike, { color: colors.M }];
  return (
    <RippleTouchable
      accessibilityRole="button"
      rippleColor={colors.L20}
      onPress={onPress}
      style={[styles.line, borderStyle]}
    >
      <AppIcon name={`poi_${status}`} size={24} color={STATUS_COLORS[status]} />
      <View style={styles.names}>
        <Text style={[typography.large, done]}>{location.name}</Text>
        <Text style={[typography.cardTraits, done]}>{location.details.region.name}</Text>
      </View>
      <EncounterIcon encounter_code={location.id} size={54} color={colors.L10} />
    </RippleTouchable>
  );
}

/**
 * The names take up the free width, which keeps the encounter icon at the right edge and makes
 * long names wrap.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: l },
  header: { paddingVertical: s, paddingHorizontal: m },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: m,
    paddingVertical: s,
    paddingHorizontal: m,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  names: { flex: 1 },
});
