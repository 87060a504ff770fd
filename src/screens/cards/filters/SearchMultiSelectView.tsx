/*
 * Shows a searchable list of texts with a switch for each and reports the chosen ones to the
 * screen that opened it. The selection is held here as state: rows and the Clear button change
 * only that state, and effects pass it on to onChange and to the top bar. Searching narrows what
 * is shown but leaves the selection alone, so choices that are out of sight stay chosen.
 */
import { memo, useCallback, useEffect, useMemo, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import { CLEAR, clearButtons } from '@/ui/navigation/clearButton';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { CollapsibleSearchBox } from '@/ui/search/CollapsibleSearchBox';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { SwitchLabel } from '@/ui/switches/SwitchLabel';

/**
 * One shared array: clearing an empty selection sets the same value again and so triggers no
 * effect.
 */
const NONE: readonly string[] = [];

/**
 * Used for the row itself and for the height told to the list; the two must agree. A font scale of
 * 1 gives 56, 1.5 gives 68.
 */
const rowHeight = (fontScale: number) => 24 * fontScale + 32;

/** Any number of choices out of a long list of texts. */
export function SearchMultiSelectView(props: PropsOf<'SearchFilters.Chooser'>) {
  const { componentId, placeholder, values, selection: first = NONE, onChange, capitalize } = props;
  const { fontScale } = useStyle();
  // The props give only the first value. Later changes of the selection prop don't reach this
  // state.
  const [selection, setSelection] = useState(first);
  const [searchTerm, setSearchTerm] = useState('');

  // Runs after the first render too, so onChange is called once with the unchanged selection. It
  // also runs when onChange is a new function, so callers should pass a stable one. The copy keeps
  // the state array out of the caller's hands.
  useEffect(() => onChange([...selection]), [selection, onChange]);
  // Reduced to a boolean so the top bar is updated only when the selection becomes empty or stops
  // being so.
  const chosen = selection.length > 0;
  useEffect(
    () => shell.mergeOptions(componentId, { topBar: { rightButtons: clearButtons(chosen) } }),
    [componentId, chosen],
  );
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === CLEAR) setSelection(NONE);
  }, componentId);

  const onSelectChanged = useCallback((value: string, selected: boolean) => {
    Keyboard.dismiss();
    // Works from the previous state, so the callback never changes and quick presses don't
    // overwrite each other. Removing the value first prevents duplicates: choosing A in [A, B]
    // gives [B, A].
    setSelection((before) => {
      const others = before.filter((other) => other !== value);
      return selected ? [...others, value] : others;
    });
  }, []);
  // phone keyboards add a blank after a word
  const term = searchTerm.trimEnd().toLowerCase();
  // Both sides are in lower case, so "ally " finds "Ally". Without a term the array passes through
  // as it is.
  const shown = useMemo(
    () => (term ? values.filter((value) => value.toLowerCase().includes(term)) : values),
    [values, term],
  );
  // Changes with the selection, but thanks to memo only the rows whose selected flag differs draw
  // again.
  const renderItem = useCallback(
    (value: string) => (
      <SelectRow
        key={value}
        value={value}
        selected={selection.includes(value)}
        onSelectChanged={onSelectChanged}
        capitalize={capitalize}
      />
    ),
    [selection, onSelectChanged, capitalize],
  );
  const heightForItem = useCallback(() => rowHeight(fontScale), [fontScale]);
  return (
    <CollapsibleSearchBox prompt={placeholder} searchTerm={searchTerm} onSearchChange={setSearchTerm}>
      {(onScroll) => (
        <KelmoraLargeList
          // what is found begins at the top
          key={term}
          data={shown}
          renderItem={renderItem}
          heightForItem={heightForItem}
          refreshing={false}
          onScroll={onScroll}
        />
      )}
    </CollapsibleSearchBox>
  );
}

interface SelectRowProps {
  value: string;
  selected: boolean;
  onSelectChanged: (value: string, selected: boolean) => void;
  capitalize?: boolean;
}

const PER_INVESTIGATOR = '[per_investigator]';

const SelectRow = memo(function SelectRow({ value, selected, onSelectChanged, capitalize }: SelectRowProps) {
  const { borderStyle, colors, fontScale, typography } = useStyle();
  // Only the displayed text loses the marker, which is drawn as an icon instead. The callbacks
  // keep the full value, since that is what the selection holds.
  const text = value.replace(`${PER_INVESTIGATOR} `, '');
  // Lowers the rest of the text as well: "HUNTING GROUND" becomes "Hunting ground".
  const shown = capitalize ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : text;
  return (
    <View style={[styles.row, borderStyle, { height: rowHeight(fontScale) }]}>
      <SwitchLabel onPress={() => onSelectChanged(value, !selected)} style={styles.text}>
        <Text numberOfLines={2} style={typography.large}>
          {value.includes(PER_INVESTIGATOR) ? (
            <>
              <KelmoraIcon name="per_investigator" size={24 * fontScale} color={colors.darkText} />{' '}
            </>
          ) : null}
          {shown}
        </Text>
      </SwitchLabel>
      <KelmoraSwitch
        accessibilityLabel={shown}
        value={selected}
        onValueChange={(next) => onSelectChanged(value, next)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s, paddingHorizontal: m, borderBottomWidth: 1 },
  text: { flex: 1, height: '100%', justifyContent: 'center' },
});
