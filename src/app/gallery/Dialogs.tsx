/*
 * Calls each dialog hook once and keeps the element and the opener it returns. The openers are
 * gathered in a table that becomes a column of buttons, and the elements are rendered below them,
 * so a press changes what the matching element shows. Choices in the two pickers with state are
 * kept here and passed back as the selected values; the other callbacks mostly discard what they
 * get. The sample data is picked for awkward cases such as long text, repeated rows, markup and
 * late failures.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Card } from '@/model/card';
import { BasicButton } from '@/ui/buttons/BasicButton';
import { NewDialog } from '@/ui/dialogs/NewDialog';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useBasicDialog } from '@/ui/dialogs/useBasicDialog';
import { useCountDialog } from '@/ui/dialogs/useCountDialog';
import { useDialog } from '@/ui/dialogs/useDialog';
import { useMultiPickerDialog, usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import { useSimpleTextDialog } from '@/ui/dialogs/useSimpleTextDialog';
import { Toast } from '@/ui/toast/Toast';

const TEXT = 'Cards of the campaign are kept on this device. You can bring them back later from a backup.';
const SKILLS = ['willpower', 'intellect', 'combat', 'agility'];

/** Every dialog behind a button, and the note that leaves by itself. */
export function Dialogs() {
  const [alert, showAlert] = useAlertDialog();
  // Starts at 'dark', the value of the third item, so the picker opens with a choice already made.
  // The value must match an item's value for a row to count as selected.
  const [theme, setTheme] = useState('dark');
  const [chosen, setChosen] = useState(new Set(['combat']));
  const [picker, showPicker] = usePickerDialog({
    title: 'Theme',
    description: 'The colours of the whole app.',
    items: [
      { title: 'Default', value: 'system', icon: 'settings', description: 'Follows the device' },
      { title: 'Light', value: 'light', icon: 'show' },
      { title: 'Dark', value: 'dark', icon: 'hide' },
      { type: 'header', title: 'For fun' },
      { title: 'Sepia', value: 'sepia', icon: 'book', disabled: true },
      {
        title: 'A test of [willpower] or [intellect]',
        value: 'test',
        description: 'Ends with [combat] (2) and a second line of text',
      },
    ],
    selectedValue: theme,
    onValueChange: setTheme,
  });
  // Four skills repeated five times give 20 rows, enough for a long list. Values are therefore not
  // unique: 'combat' stands in five rows, and all five share one entry in the chosen set.
  const [multi, showMulti] = useMultiPickerDialog({
    title: 'Skills',
    items: Array.from({ length: 5 }, () => SKILLS.map((skill) => ({ title: skill, value: skill }))).flat(),
    selectedValues: chosen,
    // Builds a new Set for each change, since React skips the update when it gets the same object
    // back. From {combat}, switching agility on gives {combat, agility}; switching combat off then
    // leaves {agility}. The updater form works on the latest set even when several changes come in
    // a row.
    onValueChange: (skill, on) =>
      setChosen((now) => new Set(on ? [...now, skill] : [...now].filter((other) => other !== skill))),
  });
  // The cast lets a card with just four fields through; any other field reads as undefined.
  const [about, showAbout] = usePickerDialog({
    title: 'Mika Dorn',
    investigator: { code: '01003', name: 'Mika Dorn', subname: 'The Ferry Thief', faction_code: 'rogue' } as Card,
    items: ['Upgrade deck', 'Remove from campaign'].map((title) => ({ title, value: title })),
    noIcons: true,
    onValueChange: () => {},
  });
  const [count, showCount] = useCountDialog();
  const [text, showText] = useSimpleTextDialog({
    title: 'Deck name',
    value: 'Night shift',
    prompt: 'How shall the deck be called?',
    placeholder: 'Name',
    // Returns a message for names under three characters and undefined for the rest: 'ab' gives
    // 'Too short', 'abc' passes. Spaces count, as the name isn't trimmed.
    onValidate: async (name) => (name.length < 3 ? 'Too short' : undefined),
  });
  // The gaps skip the second and fourth entries of the returned array, so the positions of the
  // setters matter.
  const [progress, , setProgress, , setError] = useBasicDialog('Saving');
  // The confirm handler returns a promise that resolves after 3 seconds, which leaves time to
  // watch the dialog while a save is pending.
  const { dialog, showDialog } = useDialog({
    title: 'Spend experience',
    description: 'Night shift',
    content: (
      <View>
        <NewDialog.SectionHeader text="Since the last scenario" />
        <NewDialog.ContentLine icon="xp" text="Earned" control={<NewDialog.SpinnerLine />} />
        <NewDialog.ContentLine text="No icon" control={null} />
      </View>
    ),
    dismiss: { title: 'Cancel' },
    confirm: { title: 'Save', onPress: () => new Promise((done) => setTimeout(done, 3000)) },
  });
  // Each key is both the title and the React key of a button, and the buttons follow the order of
  // the entries. A new dialog needs an entry here and its element in the returned tree.
  const alerts: Record<string, () => void> = {
    note: () => showAlert('Backup saved', TEXT),
    question: () =>
      showAlert('Delete campaign?', TEXT, [
        { text: 'Cancel', style: 'cancel' },
        {
          text: 'Delete',
          style: 'destructive',
          // Opens the next alert through the same hook from inside the first one's button, so one
          // alert has to follow another in the same element.
          onPress: () => showAlert('Deleted', 'This alert was opened by the last.'),
        },
      ]),
    // Twelve copies of the text make a message that is long enough to test the room for it.
    choices: () =>
      showAlert('Keep which deck?', `${TEXT} `.repeat(12), [
        { text: 'This device', description: 'Changed today', icon: 'deck' },
        { text: 'Account', description: 'Changed yesterday', icon: 'world' },
        { text: 'Cancel', style: 'cancel' },
      ]),
    picker: showPicker,
    multi: showMulti,
    about: showAbout,
    markup: () => showAlert('Card text', '<b>Forced</b> – test [willpower] (3).', [], { formatText: true }),
    // The update callback drops the number, so each opening starts from 2 again. The range reaches
    // below zero on purpose of the sample: -3 to 5.
    count: () => showCount({ title: 'Experience', label: 'Experience', value: 2, min: -3, max: 5, update: () => {} }),
    text: showText,
    // Shows the progress state first and sets the error 2.5 seconds later, so both states can be
    // seen after one press.
    progress: () => {
      setProgress(true);
      setTimeout(() => setError('The server can’t be reached.'), 2500);
    },
    dialog: showDialog,
  };
  return (
    <View>
      {Object.entries(alerts).map(([name, open]) => (
        <BasicButton key={name} title={name} onPress={open} />
      ))}
      {alert}
      {picker}
      {multi}
      {about}
      {count}
      {text}
      {progress}
      {dialog}
      <View style={styles.toast}>
        <Toast componentId="toast" message="Copied" timeout={1e9} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ toast: { height: 120 } });
