/*
 * Keeps the name and cost of a custom scenario while they are typed and passes them to onAdd on
 * confirmation. The state lives in the hook, outside the dialog's content, which is rebuilt from
 * it on each render. The caller gets the dialog's handle and has two duties: to render its dialog
 * element and to call showDialog, as AddSideScenarioView does.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { NewDialogContentLine } from '@/ui/dialogs/NewDialogContentLine';
import { TextInputLine } from '@/ui/dialogs/TextInputLine';
import type { DialogHandle } from '@/ui/dialogs/types';
import { useDialog } from '@/ui/dialogs/useDialog';
import { useFieldFocus } from '@/ui/dialogs/useFieldFocus';
import { useCounter } from '@/ui/hooks/useCounter';
import { m, s } from '@/ui/style/space';

/** Asks for the name and the cost of a scenario that the app doesn't know. */
export function useCustomScenarioDialog(onAdd: (name: string, cost: number) => void): DialogHandle {
  const [name, setName] = useState('');
  // The counter can't go below 0, so a free scenario is possible but a negative cost is not.
  const [cost, onIncrement, onDecrement, setCost] = useCounter(1, { min: 0 });
  const field = useRef<TextInput>(null);
  const nameLabel = translate`Scenario Name`;
  // An empty name disables the confirm button, so onAdd never receives one. The closure is made
  // anew on each render and thus passes the name and cost currently shown.
  const handle = useDialog({
    title: translate`Custom side scenario`,
    content: (
      <>
        <NewDialogContentLine icon="name" text={nameLabel} control={null} paddingBottom={s} />
        <TextInputLine
          textInputRef={field}
          label={nameLabel}
          placeholder={translate`Required`}
          value={name}
          onChangeText={setName}
          paddingBottom={m}
        />
        <NewDialogContentLine
          icon="xp"
          text={translate`Experience Cost`}
          control={<PlusMinusButtons dialogStyle showZeroCount count={cost} {...{ onIncrement, onDecrement }} />}
        />
      </>
    ),
    confirm: { title: translate`Add`, disabled: !name, onPress: () => onAdd(name, cost) },
    dismiss: {
      title: translate`Cancel`,
      // Cancelling clears the typed name, which would otherwise still be there at the next opening
      // because the state outlives the dialog's visibility.
      onPress() {
        setName('');
        setCost(0);
      },
    },
  });
  // Depends on the handle's visible flag, so it has to come after useDialog.
  useFieldFocus(field, handle.visible);
  return handle;
}
