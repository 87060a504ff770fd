import { useEffect } from 'react';
import type { PickerDialogOptions } from '@/ui/dialogs/types';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import { DeckPickerStyleButton, type DeckPickerStyleButtonProps } from './DeckPickerStyleButton';

interface PickerRowProps<T>
  extends Pick<DeckPickerStyleButtonProps, 'icon' | 'title' | 'valueLabel' | 'first' | 'last' | 'editable' | 'loading'>,
    Pick<PickerDialogOptions<T>, 'description' | 'items' | 'selectedValue' | 'onValueChange'> {
  /** Where it isn't that of the row. */
  dialogTitle?: string;
  /** Opens the dialog. */
  open?: boolean;
}

/** A row that shows a choice, by the title of the chosen item unless told otherwise, and opens what there is to choose. */
export function PickerRow<T>(props: PickerRowProps<T>) {
  const { dialogTitle, description, items, selectedValue, onValueChange, open, ...row } = props;
  const title = dialogTitle ?? row.title;
  const [dialog, showDialog] = usePickerDialog({ title, description, items, selectedValue, onValueChange });
  useEffect(() => {
    if (open) showDialog();
  }, [open, showDialog]);
  const chosen = items.find((item) => !item.type && item.value === selectedValue)?.title;
  return (
    <>
      <DeckPickerStyleButton editable {...row} valueLabel={row.valueLabel ?? chosen} onPress={showDialog} />
      {dialog}
    </>
  );
}
