import deepEqual from 'fast-deep-equal';
import { useCallback, useEffect, useMemo } from 'react';
import { and } from '@/carddb/sql';
import { pluralMessageId, translatePlural } from '@/content/i18n/translate';
import { type CardFilterData, defaultFilterState, type FilterRange, type FilterState } from '@/model/filters';
import { useCardCount } from '@/state/cards/cardCounts';
import { useFilterQuery } from '@/state/cards/cardLists';
import {
  type OnFilterChange,
  type OnToggleChange,
  type RangeKey,
  type ToggleKey,
  useFilterChanges,
  useFilterSet,
} from '@/state/cards/filterSet';
import { useTabooSetId } from '@/state/cards/tabooSets';
import { CLEAR, clearButtons } from '@/ui/navigation/clearButton';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { FilterScreenProps, PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

type FilterScreen = 'SearchFilters.Asset' | 'SearchFilters.Enemy' | 'SearchFilters.Location' | 'SearchFilters.Packs';

interface FilterFunctions {
  /** What is chosen now. */
  filters: FilterState;
  /** The widest ranges. */
  defaultFilterState: FilterState;
  cardFilterData: CardFilterData;
  pushFilterView: (name: FilterScreen) => void;
  onToggleChange: OnToggleChange;
  onFilterChange: OnFilterChange;
  /** What the control of a range needs, for a range and the flag that turns it on. */
  range: (setting: RangeKey, toggleName: ToggleKey) => RangeProps;
}

interface RangeProps {
  setting: RangeKey;
  toggleName: ToggleKey;
  max: number;
  values: FilterRange;
  enabled: boolean;
  onToggleChange: OnToggleChange;
  onFilterChange: OnFilterChange;
}

/** The filters whose names begin like one of these, so that "Clear" on their screen takes along a new one. */
export const filtersNamed = (...beginnings: string[]) =>
  (Object.keys(defaultFilterState) as (keyof FilterState)[]).filter((key) =>
    beginnings.some((beginning) => key.startsWith(beginning)),
  );

/**
 * What every filter screen needs of its filter set. It also keeps the top bar: the number of cards that are left, and
 * "Clear" while there is something to clear. With `clearTraits` only these filters count for that.
 */
export function useFilterFunctions(
  { componentId, filterId, tabooSetId, baseQuery, modal }: PropsOf<'SearchFilters'>,
  { title, clearTraits }: { title: string; clearTraits?: (keyof FilterState)[] },
): FilterFunctions {
  const { current, defaults, cardData } = useFilterSet(filterId);
  const { onToggleChange, onFilterChange, clear } = useFilterChanges(filterId);
  const filters = current ?? defaults;

  const filterQuery = useFilterQuery(current);
  const query = useMemo(() => and(baseQuery?.(current), filterQuery), [baseQuery, current, filterQuery]);
  const listTabooSetId = useTabooSetId(tabooSetId);
  const count = useCardCount(query, current?.taboo_set || listTabooSetId);
  const canClear = clearTraits?.length
    ? clearTraits.some((key) => !deepEqual(filters[key], defaults[key]))
    : !deepEqual(filters, defaults);
  useEffect(() => {
    const subtitle = translatePlural(pluralMessageId`${count} Card`, `${count} Vuzid`, count);
    shell.mergeOptions(componentId, { topBar: { title, subtitle, rightButtons: clearButtons(canClear) } });
  }, [componentId, title, count, canClear]);
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === CLEAR) clear(clearTraits);
  }, componentId);

  const pushFilterView = useCallback(
    (name: FilterScreen) => {
      const props: FilterScreenProps = { filterId, tabooSetId, baseQuery, modal };
      shell.push(componentId, name, props);
    },
    [componentId, filterId, tabooSetId, baseQuery, modal],
  );
  return {
    filters,
    defaultFilterState: defaults,
    cardFilterData: cardData,
    pushFilterView,
    onToggleChange,
    onFilterChange,
    range: (setting, toggleName) => ({
      setting,
      toggleName,
      max: defaults[setting][1],
      values: filters[setting],
      enabled: filters[toggleName],
      onToggleChange,
      onFilterChange,
    }),
  };
}
