/*
 * Keeps the form of a dialog with a name field and two switches, and passes the result to a
 * callback given at opening time. The returned opener resets the form, stores the callback in it
 * and shows the dialog; "Add" calls that callback with the three values.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { NewDialogContentLine } from '@/ui/dialogs/NewDialogContentLine';
import { TextInputLine } from '@/ui/dialogs/TextInputLine';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { useDialog } from '@/ui/dialogs/useDialog';
import { useFieldFocus } from '@/ui/dialogs/useFieldFocus';
import { s } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';

export type AddSection = (name: string, isCount: boolean, perInvestigator: boolean) => void;

interface Form {
  name: string;
  isCount: boolean;
  perInvestigator: boolean;
  /**
   * Lives in the form so that the answer goes to whoever opened the dialog last, and so that
   * removing it marks the form as sent.
   */
  onAdd?: AddSection;
}

/**
 * Has no `onAdd`, so confirming before any opening would do nothing.
 */
const EMPTY: Form = { name: '', isCount: false, perInvestigator: false };

/** Asks for the name and the kind of a new section of a campaign log. */
export function useAddCampaignNoteSectionDialog(): DialogAndOpener<[onAdd: AddSection]> {
  const [form, setForm] = useState(EMPTY);
  const field = useRef<TextInput>(null);
  // Builds one switch line for either boolean. The functional update keeps changes made to the
  // other fields in the meantime.
  const flag = (key: 'isCount' | 'perInvestigator', icon: string, text: string) => (
    <NewDialogContentLine
      icon={icon}
      text={text}
      control={
        <KelmoraSwitch
          accessibilityLabel={text}
          value={form[key]}
          onValueChange={(value) => setForm((old) => ({ ...old, [key]: value }))}
        />
      }
    />
  );
  const { dialog, showDialog, visible } = useDialog({
    title: translate`Add Campaign Log Section`,
    avoidKeyboard: true,
    content: (
      <View style={styles.lines}>
        <TextInputLine
          textInputRef={field}
          value={form.name}
          placeholder={translate`Section Name`}
          onChangeText={(name) => setForm((old) => ({ ...old, name }))}
        />
        {flag('isCount', 'slider', translate`Count`)}
        {flag('perInvestigator', 'investigator', translate`Per Investigator`)}
      </View>
    ),
    dismiss: { title: translate`Cancel` },
    confirm: {
      title: translate`Add`,
      disabled: !form.name,
      // The first press sends, for example, ('Clues', true, false) and then drops the callback; a
      // second press finds it undefined and the optional call is skipped.
      onPress: () => {
        form.onAdd?.(form.name, form.isCount, form.perInvestigator);
        // a closing dialog can still be pressed
        setForm({ ...form, onAdd: undefined });
      },
    },
  });
  useFieldFocus(field, visible);
  const show = useCallback(
    (onAdd: AddSection) => {
      // Starting from `EMPTY` discards the name and switches left over from a previous opening.
      setForm({ ...EMPTY, onAdd });
      showDialog();
    },
    [showDialog],
  );
  return [dialog, show];
}

const styles = StyleSheet.create({ lines: { gap: s } });
