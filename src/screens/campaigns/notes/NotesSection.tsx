import { memo, useCallback, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DeckSlotHeader } from '@/components/cardList/DeckSlotHeader';
import { translate } from '@/content/i18n/translate';
import { appendNote, isCrossedOut, type ListChange, noteContent, replaceNote } from '@/model/campaignNotes';
import { MiniPickerStyleButton } from '@/ui/buttons/MiniPickerStyleButton';
import type { ShowTextEditDialog } from '@/ui/dialogs/useTextEditDialog';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface NotesSectionProps {
  title: string;
  level?: 2 | 3;
  notes?: readonly string[];
  changeNotes: (change: ListChange) => void;
  showDialog: ShowTextEditDialog;
}

const LINES = 3;
const NOTE_HEIGHT = 40;
/** From one note to the next, at the least. */
export const NOTE_STEP = NOTE_HEIGHT + xs;

/** A titled list of notes, and the row that adds one. */
export function NotesSection(props: NotesSectionProps) {
  const { title, level, notes = [], changeNotes, showDialog } = props;
  const latest = useRef(props);
  latest.current = props;
  const edit = useCallback((index: number, note: string) => {
    const { title, changeNotes, showDialog } = latest.current;
    showDialog(title, note, (text) => changeNotes(replaceNote(index, note, text)), true, LINES);
  }, []);
  const append = (text: string) => {
    if (text) changeNotes(appendNote(text));
  };
  return (
    <View role="group" aria-label={title}>
      <DeckSlotHeader title={title} level={level} />
      {notes.map((note, i) => (
        <NoteRow
          // biome-ignore lint/suspicious/noArrayIndexKey: notes are known by their place
          key={i}
          note={note}
          index={i}
          edit={edit}
        />
      ))}
      <MiniPickerStyleButton
        title={translate`Add note`}
        first
        last
        editable
        onPress={() => showDialog(title, '', append, false, LINES, append)}
      />
    </View>
  );
}

interface NoteRowProps {
  index: number;
  note: string;
  edit: (index: number, note: string) => void;
}

const NoteRow = memo(function NoteRow({ index, note, edit }: NoteRowProps) {
  const { colors, typography } = useStyle();
  const crossedOut = isCrossedOut(note);
  const content = noteContent(note);
  return (
    <RippleTouchable
      rippleColor={colors.L10}
      onPress={() => edit(index, note)}
      accessibilityLabel={crossedOut ? translate`${content} (crossed out)` : content}
      style={[styles.note, { backgroundColor: colors.L20 }]}
    >
      <Text style={[typography.text, crossedOut && [typography.strike, typography.light]]}>{content}</Text>
    </RippleTouchable>
  );
});

const styles = StyleSheet.create({
  note: { minHeight: NOTE_HEIGHT, justifyContent: 'center', marginTop: xs, padding: s, borderRadius: 4 },
});
