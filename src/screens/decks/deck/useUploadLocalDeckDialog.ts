/*
 * Leads from a press to an uploaded deck. `askToUpload` goes through a chain of checks and shows
 * the alert of the first that applies; only its last branch offers the upload. `upload` then works
 * behind a progress dialog, which closes on success and otherwise shows the failure, unless the
 * error is `BAD_ACCESS_TOKEN`.
 */
import { useRef } from 'react';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { Deck } from '@/model/deck';
import { BAD_ACCESS_TOKEN, failedWith } from '@/model/websiteErrors';
import { useDeckSiteSignIn } from '@/state/account/deckSiteSignIn';
import { useDeckActions } from '@/state/decks/decks';
import { failureText } from '@/state/failures';
import type { DialogAndOpener, ShowAlert } from '@/ui/dialogs/types';
import { useBasicDialog } from '@/ui/dialogs/useBasicDialog';
import { aboutWebsite, hasFanMadeCards } from '../shared/website';

/** Moves a deck of this device to the deck website, after a question; or tells why it can't go there. */
export function useUploadLocalDeckDialog(
  deck: Deck | undefined,
  parsedDeck: ParsedDeck | undefined,
  hasPendingEdits: boolean,
  showAlert: ShowAlert,
): DialogAndOpener {
  const { uploadLocalDeck } = useDeckActions();
  const { login, signedIn } = useDeckSiteSignIn();
  const [dialog, , setVisible, , setError] = useBasicDialog(translate`Uploading deck`);
  // Set at once, unlike state, so a second press before the next render starts no second upload.
  const running = useRef(false);
  const upload = async (local: Deck) => {
    if (running.current) return;
    running.current = true;
    setVisible(true);
    try {
      await uploadLocalDeck(local);
      setVisible(false);
    } catch (error) {
      // that one had its own alert
      if (failedWith(error, BAD_ACCESS_TOKEN)) setVisible(false);
      else setError(failureText(error));
    } finally {
      // Freed after success and failure alike, so a failed upload can be tried again.
      running.current = false;
    }
  };

  const askToUpload = () => {
    // Does nothing for a deck that isn't local, or while it isn't parsed: the check for custom
    // content below needs the result.
    if (!deck?.local || !parsedDeck) return;
    const cancel = { text: translate`Cancel`, style: 'cancel' } as const;
    // Comes first because the upload is given `deck`, which doesn't include pending edits. A deck
    // with both edits and an earlier version is thus first asked to be saved.
    if (hasPendingEdits) {
      showAlert(
        translate`Save Local Changes`,
        translate`Please save any local edits to this deck before sharing to VodarozER`,
      );
    } else if (deck.nextDeckId || deck.previousDeckId) {
      // One link in either direction is enough to rule the deck out, so both the first and the
      // last version of a chain end here.
      showAlert(
        translate`Unsupported Operation`,
        translate`This deck contains next/previous versions with upgrades, so we cannot upload it to VodarozER at this time.\n\nIf you would like to upload it, you can use Clone to upload a clone of the current deck.`,
      );
    } else if (!signedIn) {
      // The button only starts the sign-in; the upload has to be asked for again afterwards.
      // Custom content is checked later, so a signed-out user hears about it only after signing
      // in.
      showAlert(translate`Sign in to VodarozER`, aboutWebsite(), [
        cancel,
        { text: translate`Sign In`, onPress: login },
      ]);
    } else if (parsedDeck.customContent || hasFanMadeCards(deck)) {
      showAlert(
        translate`Deck contains custom content`,
        translate`Sorry, this deck cannot be uploaded to VodarozER because it contains fan-made/preview content that VodarozER does not recognize.\n\nPlease remove these cards from the deck list and try again.`,
      );
    } else {
      // The question comes before any work: `upload` runs only from its second button, with the
      // deck as it was when the alert was shown.
      showAlert(
        translate`Upload to VodarozER`,
        translate`You can upload your deck to VodarozER to share with others.\n\nAfter doing this you will need network access to make changes to the deck.`,
        [cancel, { text: translate`Upload`, onPress: () => void upload(deck) }],
      );
    }
  };
  return [dialog, askToUpload];
}
