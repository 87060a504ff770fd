import { memo, useCallback } from 'react';
import type { c } from '@/carddb/queries';
import { cardDatabase } from '@/state/cards/database';
import type { BaseQuery, ListKey, OnFilterChange } from '@/state/cards/filterSet';
import { useTabooSetId } from '@/state/cards/tabooSets';
import { ChooserButton } from '@/ui/buttons/ChooserButton';
import type { ValueNames } from '@/ui/buttons/chooserLabels';
import type { ComponentId } from '@/ui/navigation/screens';

interface FilterChooserButtonProps {
  componentId: ComponentId;
  title: string;
  /** Shown while nothing is chosen. */
  all: string;
  /** The column whose values are on offer. */
  field: keyof typeof c;
  /** One stored text may hold several values. */
  processValue?: (text: string) => readonly string[];
  selection: string[];
  setting: ListKey;
  onFilterChange: OnFilterChange;
  query?: BaseQuery;
  tabooSetId?: number;
  fixedTranslations?: ValueNames;
  /** Offers "none" before all other values. */
  includeNone?: boolean;
  capitalize?: boolean;
}

/** A filter by the values that the list's cards have in a column. What is filtered already doesn't narrow the offer. */
export const FilterChooserButton = memo(function FilterChooserButton(props: FilterChooserButtonProps) {
  const { field, processValue, setting, onFilterChange, query, tabooSetId, fixedTranslations, includeNone } = props;
  const listTabooSetId = useTabooSetId(tabooSetId);
  const loadValues = useCallback(
    () => cardDatabase().getDistinctFields(field, query?.(undefined), listTabooSetId, processValue),
    [field, query, listTabooSetId, processValue],
  );
  const onChange = useCallback((selection: string[]) => onFilterChange(setting, selection), [onFilterChange, setting]);
  return (
    <ChooserButton
      componentId={props.componentId}
      title={props.title}
      all={props.all}
      loadValues={loadValues}
      names={fixedTranslations}
      first={includeNone ? 'none' : undefined}
      selection={props.selection}
      onChange={onChange}
      capitalize={props.capitalize}
    />
  );
});

interface FixedSetChooserButtonProps {
  componentId: ComponentId;
  title: string;
  all: string;
  allValues: ValueNames;
  selection: string[];
  setting: ListKey;
  onFilterChange: OnFilterChange;
}

/** A filter by one of the values that the app knows. */
export const FixedSetChooserButton = memo(function FixedSetChooserButton(props: FixedSetChooserButtonProps) {
  const { allValues, setting, onFilterChange } = props;
  const loadValues = useCallback(() => Object.keys(allValues), [allValues]);
  const onChange = useCallback((selection: string[]) => onFilterChange(setting, selection), [onFilterChange, setting]);
  return (
    <ChooserButton
      componentId={props.componentId}
      title={props.title}
      all={props.all}
      loadValues={loadValues}
      names={allValues}
      selection={props.selection}
      onChange={onChange}
    />
  );
});
