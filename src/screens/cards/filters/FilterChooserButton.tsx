import { memo, useCallback } from 'react';
import { BASIC_QUERY, type c, NO_CUSTOM_CARDS_QUERY } from '@/carddb/queries';
import { and } from '@/carddb/sql';
import { cardDatabase } from '@/state/cards/database';
import type { BaseQuery, ListKey, OnFilterChange } from '@/state/cards/filterSet';
import { useSettingValue } from '@/state/settings/settings';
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
  const showCustom = useSettingValue('custom_content');
  const loadValues = useCallback(
    () =>
      cardDatabase().getDistinctFields(
        field,
        and(BASIC_QUERY, !showCustom && NO_CUSTOM_CARDS_QUERY, query?.(undefined)),
        tabooSetId,
        processValue,
      ),
    [field, showCustom, query, tabooSetId, processValue],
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
