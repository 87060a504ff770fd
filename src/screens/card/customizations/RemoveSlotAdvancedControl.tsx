/*
 * Lets the user pick which slot a card gives up, listing the slots found in its dot-separated slot
 * text. The picked position is kept in local state, so the row shows it at once, and goes out
 * through `setChoice`.
 */
import { useState } from 'react';
import { SlotIcon } from '@/components/cardDetail/SlotIcon';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { PickerRow } from '@/ui/settings/PickerRow';
import type { ChoiceControlProps } from './choiceTypes';

/** Slots are known by their place in the slot text. */
export function slotItems({ slot = '', real_slot = '' }: Pick<Card, 'slot' | 'real_slot'>) {
  const english = real_slot.split('.');
  // The index is taken before empty parts are dropped, so the stored number still points into the
  // full text.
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
  return (
    <PickerRow
      title={translate`Slot`}
      dialogTitle={translate`Choose slot to remove`}
      items={items.map(({ english, ...item }) => ({ ...item, iconNode: <SlotIcon slot={english} /> }))}
      selectedValue={position}
      onValueChange={(value) => {
        setPosition(value);
        // The position is written twice, as a number and as text: 2 and "2".
        setChoice({ ...choice, choice: value, encodedChoice: `${value}` });
      }}
      editable={editable}
      first
      last
    />
  );
}
