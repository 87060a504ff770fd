/*
 * Lets the user change a deck's tags in a dialog and saves them through the deck actions. The
 * caller renders the returned dialog and calls the returned function with a deck, which fills the
 * state before the dialog opens. From then on useDeckTags holds the choice and the tag pile edits
 * it, while Save stays disabled until something has changed. A failed save keeps the dialog open,
 * with the error below the tags.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { chosenTags, useDeckTags } from '@/components/decks/useDeckTags';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import type { LatestDeckModel } from '@/model/views';
import { BAD_ACCESS_TOKEN, failedWith } from '@/model/websiteErrors';
import { useDeckActions } from '@/state/decks/decks';
import { failureText } from '@/state/failures';
import { useDialog } from '@/ui/dialogs/useDialog';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { knownFaction } from '@/ui/style/theme';
import { AlertText } from '@/ui/text/AlertText';
import { useTagPile } from '../shared/useTagPile';

/** Changes the tags of one deck of a list, without opening it. */
export function useEditTagsDialog(): [
  dialog: ReactNode,
  editDeckTags: (deck: LatestDeckModel, investigator?: Card) => void,
] {
  const { colors, typography } = useStyle();
  const { saveDeckChanges } = useDeckActions();
  const [edited, setEdited] = useState<{ deck: LatestDeckModel; faction?: string; tags: string[] }>();
  const [error, setError] = useState('');
  const [saving, setSaving] = useState(false);
  const { deckTags, dirty, toggleDeckTag, setDeckTag, setInitialTags } = useDeckTags();
  const [pile, setAdding] = useTagPile({
    allTags: edited?.tags ?? [],
    editable: true,
    deckTags,
    toggleDeckTag,
    setDeckTag,
  });
  /** Answers true when the dialog must stay open. */
  const save = async (): Promise<boolean> => {
    if (!edited) return false;
    setError('');
    // Only a deck that isn't local swaps the tags for the spinner; a local one saves with the pile
    // still in view.
    setSaving(!edited.deck.deck.local);
    try {
      // The tags are saved as one string with spaces between them, so "solo" and "beginner" become
      // "solo beginner".
      await saveDeckChanges(edited.deck.deck, { tags: chosenTags(deckTags).join(' ') });
      return false;
    } catch (failure) {
      setError(
        failedWith(failure, BAD_ACCESS_TOKEN)
          ? translate`Your VodarozER login has expired.\n\nYou will need to login again on the Settings tab before you can save changes to this deck.`
          : failureText(failure),
      );
      // it may have been closed while it waited
      showDialog();
      return true;
    } finally {
      // Runs after success and failure alike. Without it a failed save would leave the spinner in
      // place of the tags and the error.
      setSaving(false);
    }
  };
  const { dialog, showDialog } = useDialog({
    title: translate`Edit deck tags`,
    description: edited?.deck.name,
    backgroundColor: edited?.faction && colors.faction[knownFaction(edited.faction)].background,
    allowDismiss: true,
    avoidKeyboard: true,
    content: saving ? (
      <View style={styles.saving}>
        <LoadingSpinner inline />
        <Text style={typography.text}>{translate`Saving`}</Text>
      </View>
    ) : (
      <View>
        {pile}
        {error ? <AlertText style={[typography.text, typography.error, styles.error]}>{error}</AlertText> : null}
      </View>
    ),
    dismiss: dirty ? { title: translate`Cancel`, color: 'red' } : undefined,
    confirm: {
      title: translate`Save`,
      disabled: !dirty,
      color: dirty ? undefined : 'light_gray_outline',
      onPress: save,
    },
  });
  // Everything left from the deck edited before is replaced here: its tags, the adding state of
  // the pile and the last error. The hook serves a whole list with one dialog, so anything not
  // reset would show up on the next deck.
  const editDeckTags = useCallback(
    (deck: LatestDeckModel, investigator?: Card) => {
      const faction = investigator && factionCode(investigator);
      // An untagged deck starts from its investigator's class, as it does in the list's filter, or
      // from "neutral" when no investigator is given.
      const tags = deck.tags.length ? deck.tags : [faction ?? 'neutral'];
      setEdited({ deck, faction, tags });
      setInitialTags(tags);
      setAdding(false);
      setError('');
      showDialog();
    },
    [setInitialTags, setAdding, showDialog],
  );
  return [dialog, editDeckTags];
}

const styles = StyleSheet.create({ error: { marginTop: s }, saving: { alignItems: 'center', gap: s, padding: s } });
