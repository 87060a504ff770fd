import { useCallback } from 'react';
import { translate } from '@/content/i18n/translate';
import { useFilterQuery } from '@/state/cards/cardLists';
import { useCardFilterData, useFilterState } from '@/state/cards/filterSet';
import type { ComponentId, FilterScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

/** Whether a card list is filtered, and what opens the filters on the stack of a screen. */
export function useFilterButton({
  componentId,
  filterId,
  baseQuery,
  tabooSetId,
  modal,
}: FilterScreenProps & { componentId: ComponentId }): [active: boolean, open: () => void] {
  const active = useFilterQuery(useFilterState(filterId)) !== undefined;
  // until the list has looked through its cards there is nothing to filter by
  const ready = useCardFilterData(filterId) !== undefined;
  const open = useCallback(() => {
    if (!ready) return;
    shell.push(
      componentId,
      'SearchFilters',
      { filterId, baseQuery, tabooSetId, modal },
      { topBar: { title: translate`Filters`, backTitle: translate`Apply` } },
    );
  }, [ready, componentId, filterId, baseQuery, tabooSetId, modal]);
  return [active, open];
}
