/*
 * Filters a long list of numbers by the search term and draws it in a list that asks for row
 * heights through a callback. The search box hands its child an onScroll function, which the list
 * calls so that the box learns of scrolling. The term lives here and flows down to the box and,
 * through the filter, to the list.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import { rowHeight } from '@/ui/metrics';
import { useConnectionProblemBanner } from '@/ui/network/useConnectionProblemBanner';
import { CollapsibleSearchBox } from '@/ui/search/CollapsibleSearchBox';
import { SettingsSwitch } from '@/ui/settings/SettingsSwitch';
import { useStyle } from '@/ui/style/StyleContext';

const ROWS = Array.from({ length: 5000 }, (_, i) => i);

/** 5,000 rows under a search bar with options; without a bar and with a banner for `&error`. */
export function SearchList() {
  const { borderStyle, fontScale, typography, width } = useStyle();
  const { height } = useWindowDimensions();
  const [term, setTerm] = useState('');
  // Feeds the switch alone; the filter doesn't look at it.
  const [text, setText] = useState(false);
  // Matches digits anywhere in the number: '499' keeps 499, 1499, 4990 to 4999 and others. An
  // empty term keeps all rows, since every string includes ''. The memo hands the list the same
  // array until the term changes.
  const rows = useMemo(() => ROWS.filter((row) => `${row}`.includes(term)), [term]);
  // Must give the same height that renderRow sets on the row; otherwise the list's positions and
  // the drawn rows drift apart.
  const heightForItem = useCallback(() => rowHeight(fontScale), [fontScale]);
  const renderRow = useCallback(
    (row: number) => (
      <View style={[styles.row, borderStyle, { height: rowHeight(fontScale) }]}>
        <Text style={typography.cardName}>Card {row}</Text>
        <Text style={typography.small}>The second line of a row</Text>
      </View>
    ),
    [borderStyle, fontScale, typography],
  );
  const failing = new URLSearchParams(window.location.search).has('error');
  // The width leaves out the page's padding of 16 on both sides. Without the parameter the hook
  // gets undefined in place of an error.
  const [banner] = useConnectionProblemBanner(
    width - 32,
    failing ? { error: 'badAccessToken', reLogin: () => {} } : undefined,
  );
  // The fixed height bounds the list inside the gallery's own ScrollView, which would otherwise
  // let it grow with its content. The options' height follows the font scale: 60 becomes 90 at
  // 1.5.
  return (
    <View style={{ height: height - 32 }}>
      {banner}
      <CollapsibleSearchBox
        prompt="Search for a card"
        searchTerm={term}
        onSearchChange={setTerm}
        advancedOptions={
          failing
            ? undefined
            : {
                controls: (
                  <SettingsSwitch title="Search text" value={text} onValueChange={setText} settingsStyle last />
                ),
                height: 60 * fontScale,
              }
        }
      >
        {(onScroll) => (
          <KelmoraLargeList
            data={rows}
            renderItem={renderRow}
            heightForItem={heightForItem}
            onScroll={onScroll}
            refreshing={false}
          />
        )}
      </CollapsibleSearchBox>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center', paddingHorizontal: 8, borderBottomWidth: StyleSheet.hairlineWidth },
});
