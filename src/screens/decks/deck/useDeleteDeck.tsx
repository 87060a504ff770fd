/*
 * Takes a deletion from the question to the closed screen. Both openers only show an alert; its
 * destructive buttons lead to `remove`, which shows progress, deletes and then leaves. A ref lets
 * one deletion run at a time and tells callers that one has begun.
 */
import { type ReactNode, useRef } from 'react';
import { translate } from '@/content/i18n/translate';
import type { Deck, DeckId } from '@/model/deck';
import { useDeckActions } from '@/state/decks/decks';
import { failureText } from '@/state/failures';
import type { AlertButton, ShowAlert } from '@/ui/dialogs/types';
import { useBasicDialog } from '@/ui/dialogs/useBasicDialog';

interface DeleteDeck {
  deletingDialog: ReactNode;
  /** True from the start of a deletion on. */
  deleting: () => boolean;
  /** Asks which versions are to go. */
  askToDelete: () => void;
  deleteBrokenDeck: () => void;
}

/** Deletes the deck of a screen and closes that with `leave`. */
export function useDeleteDeck(id: DeckId, deck: Deck | undefined, leave: () => void, showAlert: ShowAlert): DeleteDeck {
  const { deleteDeck } = useDeckActions();
  const [deletingDialog, , setVisible, , setError] = useBasicDialog(translate`Deleting`);
  // A ref changes at once, while state would wait for the next render and let a quick second press
  // through.
  const running = useRef(false);
  const remove = async (allVersions: boolean) => {
    if (running.current) return;
    running.current = true;
    try {
      setVisible(true);
      await deleteDeck(id, allVersions);
      // Leaving comes after the await, so a failed deletion keeps the screen open to show its
      // error.
      leave();
    } catch (error) {
      // Only a failure resets the flag, which allows another try. After a success `deleting` goes
      // on answering true while the screen closes.
      running.current = false;
      setError(failureText(error));
    }
  };
  const button = (text: string, allVersions: boolean): AlertButton => ({
    text,
    style: 'destructive',
    onPress: () => void remove(allVersions),
  });
  const cancel: AlertButton = { text: translate`Cancel`, style: 'cancel' };
  return {
    deletingDialog,
    deleting: () => running.current,
    askToDelete: () => {
      if (!deck) return;
      // With versions 1, 2 and 3, only version 3 has a previous and no next one, so it alone can
      // go by itself. Versions 1 and 2 offer just the whole chain, and a deck without other
      // versions a plain delete.
      const buttons =
        deck.previousDeckId && !deck.nextDeckId
          ? [
              button(translate`Delete this upgrade (${deck.version ?? ''})`, false),
              button(translate`Delete all versions`, true),
            ]
          : [button(deck.nextDeckId ? translate`Delete all versions` : translate`Delete`, true)];
      showAlert(translate`Delete deck`, translate`Are you sure you want to delete this deck?`, [cancel, ...buttons]);
    },
    deleteBrokenDeck: () =>
      showAlert(
        translate`Delete broken deck`,
        translate`Looks like we are having trouble loading this deck for some reason`,
        [cancel, button(translate`Delete`, false)],
      ),
  };
}
