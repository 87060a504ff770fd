/*
 * Edits a text in a dialog that is set up anew by each call of the returned show function. That
 * call stores a Request, which describes the edit, and puts its content in the field; the buttons
 * and submitting then compare or save what was typed. A note that can be crossed out gets an extra
 * button, and one that is crossed out cannot be edited until it is restored.
 */
import { useCallback, useRef, useState } from 'react';
import { Text, type TextInput } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { crossOut, isCrossedOut, noteContent } from '@/model/campaignNotes';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { isAndroid } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { NewDialog } from './NewDialog';
import { TextInputLine } from './TextInputLine';
import type { DialogAndOpener } from './types';
import { useFieldFocus } from './useFieldFocus';

export type ShowTextEditDialog = (
  title: string,
  text: string | undefined,
  onTextChange: (text: string) => void,
  /** The text is a note that can be crossed out, or is. */
  showCrossOut?: boolean,
  numberOfLines?: number,
  /** Offers to keep the text and go on with the next. */
  onSaveAndAdd?: (text: string) => void,
) => void;

interface Request {
  title: string;
  /** What the field starts with. */
  content: string;
  /**
   * Missing for a text that cannot be crossed out. The value decides which buttons appear and
   * whether the field is disabled.
   */
  crossing?: 'offered' | 'crossedOut';
  multiline: boolean;
  onUpdate: (text: string) => void;
  onAppend?: (text: string) => void;
}

/** Edits a short text, such as a note of the campaign log. */
export function useTextEditDialog(): DialogAndOpener<Parameters<ShowTextEditDialog>> {
  const { typography } = useStyle();
  const [request, setRequest] = useState<Request>();
  const [visible, setVisible] = useState(false);
  // Kept as typed, so that leading blanks can be entered; what is compared and saved is the text
  // below, where three blanks become "" and " a " stays as it is.
  const [typed, setText] = useState('');
  // nothing but blanks is nothing
  const text = typed.trim() && typed;
  const field = useRef<TextInput>(null);
  useFieldFocus(field, visible);
  const show: ShowTextEditDialog = useCallback((title, given = '', onUpdate, showCrossOut, lines, onAppend) => {
    const crossing = showCrossOut ? (isCrossedOut(given) ? 'crossedOut' : 'offered') : undefined;
    // For a note the field gets what noteContent makes of it, and changes are judged against that
    // rather than the given text.
    const content = crossing ? noteContent(given) : given;
    // A missing or zero line count becomes 2 and so multiline; a count of 1 gives a single line.
    setRequest({ title, content, crossing, multiline: (lines || 2) > 1, onUpdate, onAppend });
    setText(content);
    setVisible(true);
  }, []);
  // Nothing is drawn before the first call. The hooks stand above this return, as React needs them
  // to run in the same order at each render.
  if (!request) return [null, show];

  const { content, crossing, onAppend } = request;
  const crossedOut = crossing === 'crossedOut';
  // Blanks in a field that started empty count as unchanged, so Done and Add Another stay disabled
  // for them.
  const unchanged = text === content;
  const close = () => setVisible(false);
  const save = (saved: string) => {
    // a closing dialog can still be pressed
    if (!visible) return;
    request.onUpdate(saved);
    close();
  };
  // Goes through onAppend instead of onUpdate and leaves the dialog open. The content is emptied
  // along with the field, so the next text is compared with nothing and not with the first one.
  const addAnother = () => {
    onAppend?.(text);
    setRequest({ ...request, content: '' });
    setText('');
    field.current?.focus();
  };

  const button = (icon: string, title: string, onPress: () => void, disabled = false) => (
    <DeckButton key={title} thin icon={icon} title={title} disabled={disabled} onPress={onPress} />
  );
  // Entries that do not apply are false or undefined and get filtered out. Cross Out works on
  // unchanged text too, and with an empty field it saves "" without calling crossOut. When two
  // buttons are left their order is turned round: Done, Cancel becomes Cancel, Done, while Cross
  // Out, Done, Cancel stays.
  const buttons = [
    crossing === 'offered' && button('minus-button', translate`Cross Out`, () => save(text && crossOut(text))),
    crossedOut && button('plus-button', translate`Uncross Out`, () => save(text)),
    onAppend && button('plus-button', translate`Add Another`, addAnother, unchanged),
    !crossedOut && button('check-thin', translate`Done`, () => save(text), unchanged),
    <DeckButton key="cancel" thin icon="dismiss" color="red_outline" title={translate`Cancel`} onPress={close} />,
  ].filter(Boolean);
  const dialog = (
    <NewDialog
      title={request.title}
      visible={visible}
      dismissable
      onDismiss={close}
      alignment="bottom"
      avoidKeyboard
      buttons={buttons.length > 2 ? buttons : buttons.reverse()}
    >
      {crossedOut && isAndroid ? (
        <Text style={[typography.small, { marginBottom: s }]}>{translate`Note: This entry is crossed out`}</Text>
      ) : null}
      <TextInputLine
        textInputRef={field}
        label={request.title}
        value={typed}
        multiline={request.multiline}
        disabled={crossedOut}
        onChangeText={setText}
        onSubmit={crossedOut ? undefined : () => save(text)}
      />
    </NewDialog>
  );
  return [dialog, show];
}
