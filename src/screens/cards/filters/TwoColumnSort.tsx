/*
 * Lays out on/off settings in two columns, sorted for the current language. Since the cells wrap
 * from left to right, the sorted order runs across the rows and not down the columns. Values are
 * looked up in the filters by the setting of each item, and a press goes straight to
 * onToggleChange.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FilterState } from '@/model/filters';
import type { OnToggleChange, ToggleKey } from '@/state/cards/filterSet';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useStyle } from '@/ui/style/StyleContext';
import { ToggleFilter } from '@/ui/switches/ToggleFilter';

/**
 * An item labelled "B" with sort "A" is placed as if it were called "A" but still reads "B".
 */
export interface ToggleItem {
  label: string;
  setting: ToggleKey;
  /** Counts instead of the label. */
  sort?: string;
}

/** In the order in which they are read, row by row. */
export const sortToggles = (items: readonly ToggleItem[], lang: string): ToggleItem[] =>
  [...items].sort((a, b) => (a.sort ?? a.label).localeCompare(b.sort ?? b.label, lang));

interface TwoColumnSortProps {
  items: readonly ToggleItem[];
  filters: FilterState;
  onToggleChange: OnToggleChange;
  noBorder?: boolean;
}

export const TwoColumnSort = memo(function TwoColumnSort({
  items,
  filters,
  onToggleChange,
  noBorder,
}: TwoColumnSortProps) {
  const { lang } = useLanguage();
  const { borderStyle, fontScale, width } = useStyle();
  // Sorting repeats when the items array is a new one, so callers should pass the same array as
  // long as its texts are the same.
  const sorted = useMemo(() => sortToggles(items, lang), [items, lang]);
  // large letters need the whole width of a phone
  const cell = width < 280 * fontScale ? styles.row : styles.half;
  // With a width of 390, a font scale of 1 gives two columns, as the limit is 280; at 1.5 the
  // limit is 420 and each switch gets its own line. A filter without a value shows as off.
  return (
    <View style={[styles.toggles, !noBorder && styles.border, borderStyle]}>
      {sorted.map(({ label, setting }) => (
        <ToggleFilter
          key={setting}
          label={label}
          setting={setting}
          value={!!filters[setting]}
          onChange={onToggleChange}
          style={cell}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  toggles: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 4 },
  border: { borderBottomWidth: StyleSheet.hairlineWidth },
  half: { width: '50%' },
  row: { width: '100%' },
});
