import { useState } from 'react';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { SlotIcon } from '@/ui/card/SlotIcon';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import type { ChoiceControlProps } from './choiceTypes';

/** Slots are known by their place in the slot text. */
export function slotItems({ slot = '', real_slot = '' }: Pick<Card, 'slot' | 'real_slot'>) {
  const english = real_slot.split('.');
  return slot.split('.').flatMap((part, value) => {
    const title = part.trim();
    return title ? { title, value, english: english[value]?.trim() ?? '' } : [];
  });
}

/** The slot that the card takes no longer. */
export function RemoveSlotAdvancedControl(props: ChoiceControlProps<'remove_slot'> & { card: Card }) {
  const { card, choice, editable, setChoice } = props;
  const [position, setPosition] = useState(choice.choice);
  const items = slotItems(card);
  const [dialog, showDialog] = usePickerDialog({
    title: translate`Choose slot to remove`,
    items: items.map(({ english, ...item }) => ({ ...item, iconNode: <SlotIcon slot={english} /> })),
    selectedValue: position,
    onValueChange: (value) => {
      setPosition(value);
      setChoice({ ...choice, choice: value, encodedChoice: `${value}` });
    },
  });
  return (
    <>
      <DeckPickerStyleButton
        title={translate`Slot`}
        valueLabel={items.find(({ value }) => value === position)?.title}
        editable={editable}
        onPress={showDialog}
        first
        last
      />
      {dialog}
    </>
  );
}
