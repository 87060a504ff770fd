import { tabooSetTitle } from '@/components/cardList/tabooSetTitle';
import { translate, translationContext } from '@/content/i18n/translate';
import { useTabooSets } from '@/state/cards/tabooSets';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useHasTabooChoice } from '@/state/settings/settings';
import type { PickerDialogItem } from '@/ui/dialogs/types';
import { PickerRow } from '@/ui/settings/PickerRow';

/** Stands for the newest list, whatever it is. */
export const CURRENT_TABOO_SET = 100;
const NONE = 0;

interface DeckTabooPickerButtonProps {
  /** Absent like 0: without a list. */
  tabooSetId?: number;
  /** Offers to follow the newest list. */
  includeCurrent?: boolean;
  setTabooSet: (tabooSetId: number, current: boolean, newestTabooSetId: number) => void;
  /** Hears of every choice first. */
  hideTabooPicker?: () => void;
  disabled?: boolean;
  loading?: boolean;
  /** Also where nobody plays with a list. */
  show?: boolean;
  /** Opens the dialog. */
  open?: boolean;
  first?: boolean;
  last?: boolean;
}

/** The taboo list of the settings or of a deck. Those who play without one don't see it. */
export function DeckTabooPickerButton(props: DeckTabooPickerButtonProps) {
  const { tabooSetId = NONE, includeCurrent, setTabooSet, hideTabooPicker, disabled, loading, show, open } = props;
  const { lang } = useLanguage();
  const tabooSets = useTabooSets();
  const hasChoice = useHasTabooChoice();
  const newest = tabooSets[0];
  const texts = translationContext('Taboo List');
  const none = texts.translate`None`;

  const lists = tabooSets.map((tabooSet) => ({ value: tabooSet.id, title: tabooSetTitle(tabooSet, lang) }));
  const items: PickerDialogItem<number>[] = includeCurrent
    ? [
        {
          value: CURRENT_TABOO_SET,
          title: newest?.name ? texts.translate`Current - ${newest.name}` : texts.translate`Current`,
        },
        { value: NONE, title: none },
        { type: 'header', title: translate`Specific taboo set` },
        ...lists,
      ]
    : [{ value: NONE, title: none }, ...lists];
  if (!show && !open && !tabooSetId && !hasChoice) return null;
  return (
    <PickerRow
      icon="taboo"
      title={translate`Taboo List`}
      valueLabel={items.some((item) => !item.type && item.value === tabooSetId) ? undefined : none}
      dialogTitle={translate`Select Taboo List`}
      items={items}
      selectedValue={tabooSetId}
      onValueChange={(value) => {
        hideTabooPicker?.();
        // the lists may still be on the way
        if (newest) setTabooSet(value, value === CURRENT_TABOO_SET, newest.id);
      }}
      open={open}
      editable={!disabled}
      loading={loading}
      first={props.first}
      last={props.last}
    />
  );
}
