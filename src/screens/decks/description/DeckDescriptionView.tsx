/*
 * Shows a deck's notes as card text and swaps in a text input while they are edited. What is typed
 * stays in local state until the save button is pressed or the screen loses focus; then it goes
 * into the deck edits, from which the shown text is read again. The local state doubles as the
 * mode switch: undefined means reading, a string of whatever length means editing.
 */
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { FOOTER_SPACE, PreLoadedDeckNavFooter } from '@/components/decks/DeckNavFooter';
import { useDeckEditState } from '@/components/decks/useDeckEditState';
import { useParsedDeck } from '@/components/decks/useParsedDeck';
import { useLinkHandler } from '@/components/openers/links';
import { translate } from '@/content/i18n/translate';
import { factionCode } from '@/model/cardAccessors';
import { askBeforeClosing } from '@/platform/askBeforeClosing';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import { FloatingButton } from '@/ui/buttons/FloatingButton';
import { KeyboardSpace } from '@/ui/dialogs/KeyboardSpace';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EmptyListText } from '@/ui/lists/EmptyListText';
import { FocusContext } from '@/ui/navigation/hooks';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { noFocusRing } from '@/ui/style/focusRing';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { knownFaction } from '@/ui/style/theme';
import { CardTextComponent } from '@/ui/text/CardTextComponent';

/** The screen "Deck.Description": the notes of a deck. What is typed goes into the open deck, which is saved as a whole. */
export function DeckDescriptionView({ componentId, id }: PropsOf<'Deck.Description'>) {
  const { backgroundStyle, colors, typography } = useStyle();
  const parsedDeckObj = useParsedDeck(id, componentId);
  const { deck, deckEdits, editable, parsedDeck } = parsedDeckObj;
  const { mode } = useDeckEditState(parsedDeckObj);
  const { updateDeckEdits } = useDeckEditActions();
  const openLink = useLinkHandler(componentId);
  // A pending edit wins even when it is empty, because ?? passes over only null and undefined.
  // Clearing stored notes therefore shows the empty state and not the old text.
  const text = deckEdits?.descriptionChange ?? deck?.description_md ?? '';
  /** Absent while the notes are only read. */
  const [typed, setTyped] = useState<string>();
  // Compared with undefined and not tested for truth, so deleting the last letter doesn't close
  // the field.
  const editing = typed !== undefined;
  // Goes back to false when the typed text matches the kept text again, for example after adding a
  // letter and deleting it.
  const changed = editing && typed !== text;
  // What askBeforeClosing returns becomes the cleanup of the effect, run when the text no longer
  // differs or the screen unmounts. Depending on the boolean alone spares a new registration for
  // each letter.
  useEffect(() => (changed ? askBeforeClosing() : undefined), [changed]);

  // Does nothing while reading, so it can be called without a check. It leaves the field open:
  // after a loss of focus the typed text is still there.
  const keep = () => {
    if (editing) updateDeckEdits(id, { descriptionChange: typed });
  };
  // Lets the cleanup below see the text as last typed, though the effect itself runs only when the
  // focus changes.
  const keepOnLeaving = useEffectEvent(keep);
  const focused = useContext(FocusContext);
  // The work is in the cleanup, which runs when the focus goes or the screen unmounts while
  // focused. With the typed text as a dependency it would store the notes at each letter.
  useEffect(() => (focused ? () => keepOnLeaving() : undefined), [focused]);

  // Only a deck that is merely viewed gets the button in its faction's colour with a white icon;
  // in other modes and while typing it is dark.
  const plain = !editing && mode === 'view';
  const faction = colors.faction[knownFaction(parsedDeck && factionCode(parsedDeck.investigator))];
  return (
    <KeyboardSpace enabled underTopBar style={[styles.fill, backgroundStyle]}>
      <View style={styles.fill}>
        {editing ? (
          <TextInput
            multiline
            autoFocus
            aria-label={translate`Notes`}
            value={typed}
            onChangeText={setTyped}
            style={[typography.text, noFocusRing, styles.fill, styles.page, styles.field]}
          />
        ) : (
          <ScrollView contentContainerStyle={styles.page} tabIndex={0}>
            {text.trim() ? (
              <CardTextComponent text={text} onLinkPress={openLink} />
            ) : deck ? (
              <View style={styles.empty}>
                <EmptyListText
                  text={
                    editable
                      ? translate`No notes yet.\n\nUse the pencil button to write down what you want to remember about this deck.`
                      : translate`No notes yet.`
                  }
                />
              </View>
            ) : null}
          </ScrollView>
        )}
        <PreLoadedDeckNavFooter
          parsedDeckObj={parsedDeckObj}
          forceShow={editing}
          control="fab"
          onPress={() => shell.pop(componentId)}
        />
        {editable ? (
          <View style={styles.corner}>
            <FloatingButton
              color={plain ? faction.background : colors.D20}
              accessibilityLabel={editing ? translate`Save` : translate`Edit`}
              onPress={() => {
                // Serves both directions. On opening, nothing is typed yet, so this does nothing
                // and the field starts with the current text; on saving, it stores the typed text
                // before the field closes.
                keep();
                setTyped(editing ? undefined : text);
              }}
            >
              <AppIcon name={editing ? 'check' : 'edit'} size={24} color={plain ? '#FFFFFF' : colors.L30} />
            </FloatingButton>
          </View>
        ) : null}
      </View>
    </KeyboardSpace>
  );
}

/**
 * The page leaves room for the footer below its last line. Multiline input on Android centres its
 * text vertically unless it is aligned to the top.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { padding: m, paddingBottom: FOOTER_SPACE + m, width: '100%' },
  empty: { gap: s, paddingTop: m },
  field: { textAlignVertical: 'top' },
  corner: { position: 'absolute', right: s + xs, bottom: s + xs },
});
