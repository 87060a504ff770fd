import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { addedWeaknesses, type DeckEditState, useDeckEditState } from '@/components/decks/useDeckEditState';
import { editsToParse, type ParsedDeckResults, parseShared } from '@/components/decks/useParsedDeck';
import { translate } from '@/content/i18n/translate';
import { codesToParse, editedValues, getPendingEdits } from '@/deck/edits';
import type { CampaignId } from '@/model/campaign';
import { type DeckId, getDeckId } from '@/model/deck';
import { askBeforeClosing } from '@/platform/askBeforeClosing';
import { useDealWeaknesses } from '@/state/campaigns/dealWeaknesses';
import { readPlayerCards } from '@/state/cards/playerCards';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import { useDeckActions } from '@/state/decks/decks';
import { DeckMovedOn } from '@/state/decks/movedOn';
import { failureText } from '@/state/failures';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useBasicDialog } from '@/ui/dialogs/useBasicDialog';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { shell } from '@/ui/navigation/shell';

export interface SaveDialog extends DeckEditState {
  saving: boolean;
  /** Saves what is unsaved; the deck is only viewed then. */
  saveEdits: () => void;
  /** Counts presses that aren't drawn yet. */
  isUnsaved: () => boolean;
  /** Leaves the deck, after a question when something is unsaved. False while another screen lies over it. */
  handleBackPress: () => boolean;
  savingDialog: ReactNode;
}

/** A save that is done sooner shows no progress. */
const PATIENCE_MS = 150;

/**
 * Saves an open deck, and sees to it that nobody leaves one by accident. `leave` closes its screen; `onMovedOn` is told
 * when the deck can't be saved any more, and which version follows it.
 */
export function useSaveDialog(
  parsedDeckObj: ParsedDeckResults,
  campaignId: CampaignId | undefined,
  leave: () => void,
  onMovedOn: (latest: DeckId | undefined) => void,
): SaveDialog {
  const state = useDeckEditState(parsedDeckObj);
  const { saveDeckChanges } = useDeckActions();
  const { updateDeckEdits, readDeckEdits } = useDeckEditActions();
  const dealWeaknesses = useDealWeaknesses();
  const { listSeperator: listSeparator } = useLanguage();
  const [progress, saving, setVisible, , setError] = useBasicDialog(translate`Saving`);
  const [question, showAlert] = useAlertDialog();
  const { hasPendingEdits } = state;
  const now = { ...parsedDeckObj, campaignId, listSeparator, leave, onMovedOn };
  const latest = useRef(now);
  latest.current = now;
  useEffect(() => (hasPendingEdits ? askBeforeClosing() : undefined), [hasPendingEdits]);
  // Browsers let no dialog that "back" itself brings up have a history entry: the press that made the change adds one.
  useEffect(() => (hasPendingEdits ? shell.onBack(() => false) : undefined), [hasPendingEdits]);

  const readEdits = useCallback(() => {
    const { deckEdits } = latest.current;
    return deckEdits && readDeckEdits(getDeckId(deckEdits.saved));
  }, [readDeckEdits]);
  const isUnsaved = () => {
    const edits = readEdits();
    return !!edits && getPendingEdits(edits).hasPendingEdits;
  };

  const running = useRef(false);
  const save = useCallback(
    async (leaving: boolean) => {
      const { deckT, tabooSetId, campaignId, listSeparator } = latest.current;
      const deckEdits = readEdits();
      if (running.current || !deckT || !deckEdits) return;
      running.current = true;
      const timer = setTimeout(() => setVisible(true), PATIENCE_MS);
      try {
        const pending = getPendingEdits(deckEdits);
        if (pending.hasPendingEdits) {
          // at once: it must lie under the question that the deck website's sign-in may raise, not over it
          if (!deckT.deck.local) setVisible(true);
          // those on screen may still be the cards of the taboo list before
          const cards = await readPlayerCards(codesToParse(deckT, deckEdits), tabooSetId);
          const parsed = parseShared(editsToParse(deckT, deckEdits, cards, listSeparator));
          const problem = parsed && (parsed.problem?.reason ?? '');
          await saveDeckChanges(
            deckT.deck,
            { ...editedValues(deckEdits), problem, spentXp: parsed?.spentXp },
            deckEdits.saved,
          );
          if (campaignId) dealWeaknesses(campaignId, addedWeaknesses(pending, cards));
        }
        if (leaving) latest.current.leave();
        else updateDeckEdits(getDeckId(deckT.deck), { mode: 'view' });
        setVisible(false);
      } catch (error) {
        const movedOn = error instanceof DeckMovedOn;
        setVisible(!movedOn);
        if (movedOn) latest.current.onMovedOn(error.latest);
        else setError(failureText(error));
      } finally {
        clearTimeout(timer);
        running.current = false;
      }
    },
    [readEdits, saveDeckChanges, dealWeaknesses, updateDeckEdits, setVisible, setError],
  );

  const handleBackPress = () => {
    const { visible } = latest.current;
    if (!visible) return false;
    if (!isUnsaved()) {
      leave();
      return true;
    }
    showAlert(
      translate`Save deck changes?`,
      translate`Looks like you have made some changes that have not been saved.`,
      [
        { text: translate`Cancel`, style: 'cancel' },
        { text: translate`Discard Changes`, style: 'destructive', onPress: leave },
        { text: translate`Save Changes`, onPress: () => void save(true) },
      ],
    );
    return true;
  };
  return {
    ...state,
    saving,
    saveEdits: usePressCallback(() => void save(false), 500),
    isUnsaved,
    handleBackPress,
    savingDialog: (
      <>
        {progress}
        {question}
      </>
    ),
  };
}
