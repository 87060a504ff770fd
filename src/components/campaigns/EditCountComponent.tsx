/*
 * Shows a number as an editable row and hands the press to the screen's dialog, which reports the
 * new value through `countChanged`. The row holds no state, so the number changes only when the
 * parent passes another `count`.
 */
import { MiniPickerStyleButton } from '@/ui/buttons/MiniPickerStyleButton';
import type { CountDialogRequest } from '@/ui/dialogs/types';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';

export type ShowCountDialog = (request: CountDialogRequest) => void;

interface EditCountProps {
  title: string;
  count?: number;
  countChanged: (count: number) => void;
  showCountDialog: ShowCountDialog;
  /** Makes it a large row. */
  icon?: string;
  first?: boolean;
  last?: boolean;
}

/** A number under its name, changed in the screen's count dialog. */
export function EditCountComponent({ count = 0, countChanged, showCountDialog, ...row }: EditCountProps) {
  // Stays in `row` as well, because the row and the dialog both show it.
  const { title } = row;
  const Row = row.icon ? DeckPickerStyleButton : MiniPickerStyleButton;
  return (
    <Row
      {...row}
      valueLabel={`${count}`}
      editable
      onPress={() => showCountDialog({ title, label: title, value: count, min: 0, update: countChanged })}
    />
  );
}
