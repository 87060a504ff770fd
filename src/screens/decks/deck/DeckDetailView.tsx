/*
 * Puts the deck screen together: it resolves the id, fetches and parses the deck, and hands the
 * result to the hooks for leaving, saving, deleting, uploading and explaining a loss. The body
 * then depends on how far loading has come: a spinner without a deck, a spinner while parts or
 * cards are lacking, and LoadedDeck once all is there. The hooks build on one another, so their
 * order counts: leave comes first, and explainLoss has to exist before the save dialog is made.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useParsedDeckWithFetch } from '@/components/decks/useParsedDeck';
import { translate } from '@/content/i18n/translate';
import { useEffectiveDeckId } from '@/state/decks/decks';
import { BasicButton } from '@/ui/buttons/BasicButton';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useBackButton, useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { PropsOf } from '@/ui/navigation/screens';
import { KelmoraLoadingSpinner } from '@/ui/spinner/KelmoraLoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { LoadedDeck, type Unfolded } from './LoadedDeck';
import { useDeckTopBar } from './useDeckTopBar';
import { useDeleteDeck } from './useDeleteDeck';
import { useLeaveDeck } from './useLeaveDeck';
import { useLostDeck } from './useLostDeck';
import { useSaveDialog } from './useSaveDialog';
import { useUploadLocalDeckDialog } from './useUploadLocalDeckDialog';

/** Loading takes longer than it should: time to say why, and to offer a way out. */
const PATIENCE_MS = 3000;

/**
 * True once the state has held for PATIENCE_MS without a break. A state that lasts 2000 ms clears
 * its timer on the change and never shows.
 */
function useLasting(state: boolean): boolean {
  const [lasting, setLasting] = useState(false);
  useEffect(() => {
    // Starts each change from false, so an earlier wait that ran out doesn't count for the next
    // one.
    setLasting(false);
    if (!state) return;
    const timer = setTimeout(() => setLasting(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [state]);
  return lasting;
}

/** The screen "Deck": one version of a deck, to view, edit and upgrade. */
export function DeckDetailView(given: PropsOf<'Deck'>) {
  // After an upload the screen holds the website's deck open, under that one's id.
  const props = { ...given, id: useEffectiveDeckId(given.id) };
  const { componentId, id, initialMode } = props;
  const { backgroundStyle } = useStyle();
  // This and the hooks after it run on every render, loaded or not; the choice between spinner and
  // deck is left to body, which calls none.
  const parsedDeckObj = useParsedDeckWithFetch(id, componentId, initialMode);
  const { deck, deckEdits, parsedDeck, cardsMissing } = parsedDeckObj;
  const leave = useLeaveDeck(props);
  const [lostDialog, explainLoss] = useLostDeck(parsedDeckObj, props.campaignId, leave);
  const save = useSaveDialog(parsedDeckObj, props.campaignId, leave, explainLoss);
  const [alertDialog, showAlert] = useAlertDialog();
  const deletion = useDeleteDeck(id, deck, leave, showAlert);
  const [uploadDialog, askToUpload] = useUploadLocalDeckDialog(deck, parsedDeck, save.hasPendingEdits, showAlert);
  // A deck that the user deletes here is gone as well; asking deletion.deleting() keeps that from
  // being explained as a loss.
  const deletedElsewhere = parsedDeckObj.gone && !deletion.deleting();
  useEffect(() => {
    if (deletedElsewhere) explainLoss();
  }, [deletedElsewhere, explainLoss]);
  const deckMissing = useLasting(!deck);
  // Only missing cards start this wait. A deck that is merely slow to parse keeps the plain
  // spinner.
  const cardsStayMissing = useLasting(cardsMissing);
  const [unfolded, setUnfolded] = useState<Unfolded>();
  useBackButton(() => {
    // back to the screen below, which is no deck list
    if (!unfolded && !props.modal && !save.isUnsaved()) return false;
    // With nothing unfolded the save dialog's handler decides. Otherwise the press only folds up
    // what is open, and true marks it as dealt with.
    if (!unfolded) return save.handleBackPress();
    setUnfolded(undefined);
    return true;
  });
  // Buttons of the navigation bar go straight to the save handler, whether or not something is
  // unfolded.
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'back' || buttonId === 'androidBack') save.handleBackPress();
  }, componentId);
  useDeckTopBar(props, parsedDeckObj, save);

  const body = () => {
    if (!deck) {
      return (
        <Loading>
          {deckMissing ? (
            <BasicButton color="red" title={translate`Delete Deck`} onPress={deletion.deleteBrokenDeck} />
          ) : null}
        </Loading>
      );
    }
    // The deck is known but can't be drawn yet. Past this check parsedDeck and deckEdits are both
    // set, which LoadedDeck relies on.
    if (!parsedDeck || !deckEdits || cardsMissing) {
      return (
        <Loading>
          {cardsStayMissing ? (
            <NewCards
              onDone={save.handleBackPress}
              onDelete={parsedDeckObj.editable ? deletion.askToDelete : undefined}
            />
          ) : null}
        </Loading>
      );
    }
    return (
      <LoadedDeck
        {...props}
        parsedDeckObj={parsedDeckObj}
        deck={deck}
        deckEdits={deckEdits}
        parsedDeck={parsedDeck}
        save={save}
        askToDelete={deletion.askToDelete}
        askToUpload={askToUpload}
        showAlert={showAlert}
        unfolded={unfolded}
        setUnfolded={setUnfolded}
      />
    );
  };
  // The dialogs stand beside the body, not in it, so they stay mounted when the body falls back to
  // a spinner, as when the deck vanishes under an open dialog.
  return (
    <View style={[styles.screen, backgroundStyle]}>
      {body()}
      {save.savingDialog}
      {lostDialog}
      {alertDialog}
      {uploadDialog}
      {deletion.deletingDialog}
    </View>
  );
}

const Loading = ({ children }: { children: ReactNode }) => (
  <View style={styles.centered}>
    <KelmoraLoadingSpinner autoPlay loop size="large" />
    {children}
  </View>
);

/** If no update brings the cards, the deck can at least be removed. */
function NewCards({ onDone, onDelete }: { onDone: () => void; onDelete?: () => void }) {
  const { typography } = useStyle();
  return (
    <>
      <Text style={[typography.text, typography.center]}>
        {translate`This deck contains new cards that the app hasn't seen before.\n\nPlease go to the 'Settings' tab and choose 'Check for card updates'.\n\nWhen it is finished, you can try to load the deck again.`}
      </Text>
      <KelmoraButton icon="dismiss" title={translate`Done`} onPress={onDone} />
      {onDelete ? <KelmoraButton icon="trash" title={translate`Delete deck`} onPress={onDelete} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  centered: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: m, gap: m },
});
