import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FilterState } from '@/model/filters';
import type { OnToggleChange, ToggleKey } from '@/state/filterSet';
import { useLanguage } from '@/state/LanguageContext';
import { useStyle } from '@/ui/style/StyleContext';
import { ToggleFilter } from '@/ui/switches/ToggleFilter';

export interface ToggleItem {
  label: string;
  setting: ToggleKey;
  /** Counts instead of the label. */
  sort?: string;
}

/** The items for the left and the right column: row by row they follow the order of their texts. */
export function twoColumns(items: readonly ToggleItem[], lang: string): [left: ToggleItem[], right: ToggleItem[]] {
  const sorted = [...items].sort((a, b) => (a.sort ?? a.label).localeCompare(b.sort ?? b.label, lang));
  return [sorted.filter((_, index) => index % 2 === 0), sorted.filter((_, index) => index % 2 === 1)];
}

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
  const { borderStyle } = useStyle();
  const columns = useMemo(() => twoColumns(items, lang), [items, lang]);
  return (
    <View style={[styles.columns, !noBorder && styles.border, borderStyle]}>
      {columns.map((column, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: left and right
        <View key={index} style={styles.column}>
          {column.map(({ label, setting }) => (
            <ToggleFilter
              key={setting}
              label={label}
              setting={setting}
              value={!!filters[setting]}
              onChange={onToggleChange}
            />
          ))}
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', paddingVertical: 4 },
  border: { borderBottomWidth: StyleSheet.hairlineWidth },
  column: { width: '50%' },
});
