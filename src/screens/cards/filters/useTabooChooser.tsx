/*
 * Builds a picker for the taboo list and the button that opens it, and returns them apart so that
 * the caller can place each where it belongs. A choice goes straight into the filters as
 * `taboo_set`, with 0 for no list.
 */
import type { ReactNode } from 'react';
import { tabooSetTitle } from '@/components/cardList/tabooSetTitle';
import { translate, translationContext } from '@/content/i18n/translate';
import type { OnFilterChange } from '@/state/cards/filterSet';
import { useTabooSets } from '@/state/cards/tabooSets';
import { useLanguage } from '@/state/settings/LanguageContext';
import { NavButton } from '@/ui/buttons/NavButton';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';

/** The filter by the cards that a taboo list changes: its dialog, and the row that opens it. */
export function useTabooChooser(
  tabooSetId: number,
  onFilterChange: OnFilterChange,
): [dialog: ReactNode, button: ReactNode] {
  const { lang } = useLanguage();
  const tabooSets = useTabooSets();
  const [dialog, open] = usePickerDialog({
    title: translate`Select Taboo List`,
    items: [
      { value: 0, title: translationContext('Taboo List').translate`None` },
      ...tabooSets.map((tabooSet) => ({ value: tabooSet.id, title: tabooSetTitle(tabooSet, lang) })),
    ],
    selectedValue: tabooSetId,
    onValueChange: (value) => onFilterChange('taboo_set', value),
  });
  // An id that no loaded set has gets the name "Unknown".
  const setName = tabooSets.find(({ id }) => id === tabooSetId)?.name ?? translate`Unknown`;
  // With 0 or while there are no sets the button shows its bare title, so "Unknown" doesn't appear
  // merely because the list is empty.
  const text = tabooSetId && tabooSets.length ? translate`Taboo Set: ${setName}` : translate`Taboo Set`;
  return [dialog, <NavButton key="taboo" text={text} onPress={open} />];
}
