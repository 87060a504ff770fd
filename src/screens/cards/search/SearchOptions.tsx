/*
 * Draws three labelled switches that widen a search to game text, flavor text and card backs. The
 * flags and their toggles belong to the caller; nothing is kept here. The height is exported as
 * well, so that the search box can size its drawer without measuring it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { switchRowHeight } from '@/ui/search/useSwitchOptions';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { SwitchLabel } from '@/ui/switches/SwitchLabel';

interface SearchOptionsProps {
  searchText: boolean;
  searchFlavor: boolean;
  searchBack: boolean;
  toggleSearchText: () => void;
  toggleSearchFlavor: () => void;
  toggleSearchBack: () => void;
}

/**
 * Three rows and a fixed 16: rows of 40 would give 136. The heading stands beside the rows and
 * adds nothing. Another option needs a higher factor here.
 */
export const searchOptionsHeight = (fontScale: number) => 3 * switchRowHeight(fontScale) + 16;

/** Where a search term is looked for besides the names. */
export function SearchOptions(props: SearchOptionsProps) {
  const { typography } = useStyle();
  return (
    <View style={styles.drawer}>
      <Text style={[typography.small, styles.heading]}>{translate`Search in:`}</Text>
      <View style={styles.options}>
        <Option label={translate`Game Text`} value={props.searchText} toggle={props.toggleSearchText} />
        <Option label={translate`Flavor Text`} value={props.searchFlavor} toggle={props.toggleSearchFlavor} />
        <Option label={translate`Card Backs`} value={props.searchBack} toggle={props.toggleSearchBack} />
      </View>
    </View>
  );
}

/**
 * The label and the switch both call the same toggle, which flips the flag instead of setting a
 * given value. The row takes its height from switchRowHeight, as the sum above assumes.
 */
function Option({ label, value, toggle }: { label: string; value: boolean; toggle: () => void }) {
  const { fontScale, typography } = useStyle();
  return (
    <View style={[styles.option, { height: switchRowHeight(fontScale) }]}>
      <SwitchLabel onPress={toggle}>
        <Text style={typography.small}>{label}</Text>
      </SwitchLabel>
      <KelmoraSwitch accessibilityLabel={label} value={value} onValueChange={toggle} />
    </View>
  );
}

const styles = StyleSheet.create({
  drawer: { flexDirection: 'row', paddingHorizontal: s, justifyContent: 'space-between' },
  heading: { marginTop: s + xs },
  options: { alignItems: 'flex-end' },
  option: { flexDirection: 'row', alignItems: 'center', gap: s },
});
