/*
 * Turns the news that an open deck can't be saved into an alert whose buttons fit the case.
 * `explain` looks for unsaved edits, takes title and reason from `upgraded` or `lost`, and puts
 * the choices together. If saving as a new deck fails, the same question returns with the failure
 * on top. The returned opener stays the same function across renders and reaches the newest
 * `explain` through a ref.
 */
import { useCallback, useRef } from 'react';
import type { ParsedDeckResults } from '@/components/decks/useParsedDeck';
import { showDeckModal } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import { getPendingEdits } from '@/deck/edits';
import type { CampaignId } from '@/model/campaign';
import { type DeckId, getDeckId } from '@/model/deck';
import { useAuth } from '@/state/account/AuthContext';
import { useDeckActions } from '@/state/decks/decks';
import { failureText } from '@/state/failures';
import type { AlertButton, DialogAndOpener } from '@/ui/dialogs/types';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useBasicDialog } from '@/ui/dialogs/useBasicDialog';
import { useStyle } from '@/ui/style/StyleContext';

/**
 * For an open deck that can't be saved any more, since it was upgraded or deleted elsewhere, or its user has signed out:
 * says why, and offers the `latest` version, if there is one, and a new deck for what is unsaved.
 */
export function useLostDeck(
  { deckEdits, parsedDeck }: ParsedDeckResults,
  campaignId: CampaignId | undefined,
  leave: () => void,
): DialogAndOpener<[latest?: DeckId]> {
  const { colors } = useStyle();
  const auth = useAuth();
  const { saveEditsAsNewDeck } = useDeckActions();
  const [question, showAlert] = useAlertDialog(true);
  const [progress, , setSaving] = useBasicDialog(translate`Saving`);

  const explain = (latest: DeckId | undefined, failure?: string) => {
    // Undefined when there is nothing to rescue; the buttons and the closing sentence of the
    // message both depend on it.
    const unsaved = deckEdits && getPendingEdits(deckEdits).hasPendingEdits ? deckEdits : undefined;
    // the cards of a deck that is gone are no longer read
    const investigator = parsedDeck?.investigator;
    const saveAsNew = async () => {
      if (!unsaved) return;
      setSaving(true);
      try {
        const made = await saveEditsAsNewDeck(unsaved);
        // The old screen closes before the new deck opens: a `leave` that dismisses all modals, as
        // the one of `useLeaveDeck` can, would otherwise take the new deck along.
        leave();
        // it belongs to no campaign yet
        showDeckModal(getDeckId(made), made, undefined, colors, investigator);
      } catch (error) {
        // Renders may have happened during the await, so the question is asked again through the
        // ref, with the edits as they are now.
        now.current(latest, failureText(error));
      } finally {
        setSaving(false);
      }
    };
    const [title, reason] = latest ? upgraded() : lost(auth, deckEdits?.saved.user_id);
    const choices: AlertButton[] = unsaved
      ? [{ text: translate`Save as a new deck`, icon: 'plus-button', onPress: () => void saveAsNew() }]
      : [];
    // With a later version the order is open, save as new (if there are changes), cancel. Without
    // one it is save as new and discard, or a single button that leaves.
    if (latest && deckEdits) {
      const { saved } = deckEdits;
      const open = () => showDeckModal(latest, saved, campaignId, colors, investigator);
      choices.unshift({ text: translate`Open latest version`, icon: 'deck', onPress: open });
      choices.push({ text: translate`Cancel`, style: 'cancel' });
    } else if (unsaved) choices.push({ text: translate`Discard Changes`, style: 'destructive', onPress: leave });
    else choices.push({ text: translate`Okay`, onPress: leave });
    const kept = unsaved && translate`Your changes are not lost: you can save them as a new deck.`;
    // Missing parts drop out before the join, so a lone reason gets no blank lines around it.
    showAlert(title, [failure, reason, kept].filter(Boolean).join('\n\n'), choices);
  };
  const now = useRef(explain);
  // Set on each render, because the callback below has no dependencies and would otherwise keep
  // the first render's `explain`.
  now.current = explain;
  return [
    <>
      {question}
      {progress}
    </>,
    useCallback((latest) => now.current(latest), []),
  ];
}

const upgraded = (): [title: string, reason: string] => [
  translate`Deck has been upgraded`,
  translate`This deck was upgraded on another device or on VodarozER, so this version of it can't be changed any more.`,
];

/**
 * The order of the checks matters: without a sign-in there is no user to compare. Owner 3 with
 * user 5 means another account; if either id is unknown, or both are equal, the deck counts as
 * deleted.
 */
function lost(
  { vodarozEr, vodarozErUser }: ReturnType<typeof useAuth>,
  owner: number | undefined,
): [title: string, reason: string] {
  if (!vodarozEr) {
    return [
      translate`Signed out of VodarozER`,
      translate`This deck is kept on VodarozER. Sign in on the Settings tab to see it again.`,
    ];
  }
  if (owner && vodarozErUser && owner !== vodarozErUser) {
    return [
      translate`Deck of another account`,
      translate`This deck belongs to another VodarozER account than the one that you are signed in to now. Sign in to that account on the Settings tab to see it again.`,
    ];
  }
  return [
    translate`Deck has been deleted`,
    translate`It looks like you deleted this deck from VodarozER.\n\n If it was part of a campaign you can add the same investigator back to restore your campaign data.`,
  ];
}
