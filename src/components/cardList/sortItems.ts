/*
 * Builds the sort dialog's rows as one flat list and reads the selection back from it. The marker
 * OTHER divides it: a key counts as chosen by standing before the marker, and the order there is
 * the order of the selection. The texts of the keys are looked up separately.
 */
import { translationContext } from '@/content/i18n/translate';
import {
  SORT_BY_CARD_ID,
  SORT_BY_COST,
  SORT_BY_CYCLE,
  SORT_BY_ENCOUNTER_SET,
  SORT_BY_FACTION,
  SORT_BY_PACK,
  SORT_BY_SLOT,
  SORT_BY_TITLE,
  SORT_BY_TYPE,
  SORT_BY_XP,
  type SortType,
} from '@/model/sort';

/** What the sort dialog lists: the chosen keys, a header, and the keys that aren't used. */

const OFFERED: readonly SortType[] = [
  SORT_BY_TYPE,
  SORT_BY_SLOT,
  SORT_BY_FACTION,
  SORT_BY_COST,
  SORT_BY_CYCLE,
  SORT_BY_PACK,
  SORT_BY_TITLE,
  SORT_BY_XP,
  SORT_BY_CARD_ID,
];

/**
 * Translated at each call, in a context of its own, so that short words such as "Type" can differ
 * from their use elsewhere.
 */
export function sortToCopy(sort: SortType): string {
  const sorts = translationContext('sort');
  switch (sort) {
    case SORT_BY_TYPE:
      return sorts.translate`Type`;
    case SORT_BY_SLOT:
      return sorts.translate`Slot`;
    case SORT_BY_FACTION:
      return sorts.translate`Class`;
    case SORT_BY_COST:
      return sorts.translate`Cost`;
    case SORT_BY_CYCLE:
      return sorts.translate`Cycle`;
    case SORT_BY_PACK:
      return sorts.translate`Pack`;
    case SORT_BY_TITLE:
      return sorts.translate`Title`;
    case SORT_BY_XP:
      return sorts.translate`Level`;
    case SORT_BY_CARD_ID:
      return sorts.translate`Card number`;
    case SORT_BY_ENCOUNTER_SET:
      return sorts.translate`Encounter Set`;
    default:
      // A key without a text gives an empty one instead of an error.
      return '';
  }
}

/** Stands between the chosen keys and the others. */
export const OTHER = 'other';
export type SortItem = SortType | typeof OTHER;

export function sortItems(selection: readonly SortType[], mythosMode: boolean): SortItem[] {
  const encounterSets = mythosMode || selection.includes(SORT_BY_ENCOUNTER_SET);
  const offered: readonly SortType[] = encounterSets ? [...OFFERED, SORT_BY_ENCOUNTER_SET] : OFFERED;
  // Chosen keys are left out of the second part, so none of them is repeated there: type and slot
  // give type, slot, other, faction and so on.
  return [...selection, OTHER, ...offered.filter((sort) => !selection.includes(sort))];
}

/**
 * The marker must be in the list, as sortItems puts it there. Without it indexOf gives -1, and the
 * slice would silently drop the last key.
 */
export const selectedSorts = (items: readonly SortItem[]): SortType[] =>
  items.slice(0, items.indexOf(OTHER)) as SortType[];
