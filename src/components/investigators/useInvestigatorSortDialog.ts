/*
 * Lets the user pick one of three sort orders and passes its list of keys to the caller's
 * `setSort`; the caller keeps the state. The dialog knows the orders only by position, so `SORTS`
 * and the labels must stay in step.
 */
import { translate } from '@/content/i18n/translate';
import { SORT_BY_CARD_ID, SORT_BY_FACTION, SORT_BY_PACK, SORT_BY_TITLE, type SortType } from '@/model/sort';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { useOptionDialog } from '@/ui/dialogs/usePickerDialog';

const SORTS: SortType[][] = [[SORT_BY_TITLE], [SORT_BY_FACTION, SORT_BY_TITLE], [SORT_BY_PACK, SORT_BY_CARD_ID]];

/** How a list of investigators is sorted; its first key also makes the sections. */
export function useInvestigatorSortDialog(
  sort: readonly SortType[],
  setSort: (sort: SortType[]) => void,
): DialogAndOpener {
  // Only the first key is compared, and an unknown one selects no row.
  const selected = SORTS.findIndex(([key]) => key === sort[0]);
  return useOptionDialog(
    translate`Sort by`,
    selected < 0 ? undefined : selected,
    [translate`Title`, translate`Class`, translate`Pack`],
    (index) => {
      const chosen = SORTS[index];
      if (chosen) setSort(chosen);
    },
  );
}
