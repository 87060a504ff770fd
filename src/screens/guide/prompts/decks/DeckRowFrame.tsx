/*
 * Frames what one investigator has to adjust in a deck: a header that folds, the figures passed in
 * as children, and a footer with the save button and its messages. The caller does the saving and
 * passes in its progress and error; the frame derives from them whether the row is saved, open or
 * blocked by a missing sign-in. Two further sections are for the footer's lower part, one to
 * choose a deck and one to view it. Only the folding is state of the frame itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SignInBanner } from '@/components/decks/SignInBanner';
import { AnimatedCompactInvestigatorRow } from '@/components/factions/AnimatedCompactInvestigatorRow';
import { showDeckModal } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { BODY_OF_A_YITHIAN } from '@/model/cardCodes';
import type { Deck, DeckId } from '@/model/deck';
import { useCampaignDeck } from '@/state/decks/decks';
import { useOwnsDeck } from '@/state/decks/websiteDecks';
import { useCampaignGuideValue, useScenarioStepValue } from '@/state/guide/guideContexts';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { useAnnouncement } from '@/ui/focus/useAnnouncement';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { useFlag } from '@/ui/hooks/useToggles';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped, s, xs } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { CheckMark } from '../checkList/CheckMark';
import type { DeckRow } from './useDeckRows';

interface DeckRowFrameProps {
  row: DeckRow;
  saving: boolean;
  /**
   * Shown only while the row is unsaved, so a message left from a failed attempt disappears once
   * saving succeeds.
   */
  error?: string;
  /** Absent while there is nothing to save. */
  onSave?: () => void;
  /** The user's own deck that saving changes. */
  writes?: Deck;
  /** What saving will do, where that is more than recording the adjustments. */
  message?: string;
  /** Under the button. */
  deckSection?: ReactNode;
  /**
   * The figures themselves, drawn above the footer and folded away together with it.
   */
  children: ReactNode;
}

/** An investigator's figures and the button that saves them. It can be folded away once they are saved. */
export function DeckRowFrame({ row, saving, error, onSave, writes, ...rest }: DeckRowFrameProps) {
  const { investigator, answer, questionOpen } = row;
  // A row that is being saved does not count as saved yet, even if its answer is already there.
  // This keeps it open and its button at work until the saving has ended.
  const isSaved = row.saved && !saving;
  // Only a deck that is to be written needs its owner; without one, saving is never blocked here.
  // The hook stands first so that it runs on every render, as it would be skipped behind a failed
  // test.
  const signedOut = !useOwnsDeck(writes) && !!writes;
  const { message, deckSection, children } = rest;
  const { borderStyle, colors, fontScale, typography, width } = useStyle();
  const { campaignLog } = useScenarioStepValue();
  // The starting value is read at mounting: a row that is already saved begins folded, while one
  // saved on screen stays open until the user folds it.
  const [unfolded, toggle] = useFlag(!isSaved);
  const save = usePressCallback(onSave, 500);
  // Empty until saved, which lets the note in the footer fall through to the caller's message, or
  // else to the general hint.
  const recorded = isSaved ? translate`Changes have been recorded.` : '';
  useAnnouncement(recorded);
  // An unsaved row is open whatever the flag says, and its header can't be toggled, so pending
  // adjustments stay in view.
  const open = !isSaved || unfolded;
  const waiting = onSave
    ? translate`When you have finished making adjustments, press the 'Save' button to record your changes.`
    : translate`No adjustments need saving.`;
  // The footer appears once there is an answer or while the question is open; before that the row
  // shows the figures alone. During saving the button keeps its place but has no press handler, so
  // a second press can't start another save.
  return (
    <View role="group" aria-label={investigator.name} style={styles.frame}>
      <AnimatedCompactInvestigatorRow
        investigator={investigator}
        yithian={campaignLog.hasCard(investigator.code, BODY_OF_A_YITHIAN)}
        width={width - 4 * s}
        open={open}
        toggleOpen={toggle}
        disabled={!isSaved}
        headerContent={!open && questionOpen ? <CheckMark light checked /> : undefined}
      >
        <View style={styles.content}>
          {children}
          {signedOut && !isSaved && questionOpen ? <SignInBanner /> : null}
          {answer || questionOpen ? (
            <View style={[styles.footer, borderStyle]}>
              <View style={isCramped(width, fontScale) ? styles.stacked : styles.save}>
                <ActionButton
                  color="green"
                  leftIcon="check"
                  title={isSaved ? translate`Saved` : saving ? translate`Saving` : translate`Save`}
                  loading={saving}
                  disabled={isSaved || !save || signedOut}
                  onPress={saving ? undefined : () => save?.()}
                />
                <View style={styles.message}>
                  {error && !isSaved ? (
                    <AlertText style={[typography.small, { color: colors.warnText }]}>{error}</AlertText>
                  ) : null}
                  <Note text={recorded || (message ?? waiting)} />
                </View>
              </View>
              {deckSection}
            </View>
          ) : null}
        </View>
      </AnimatedCompactInvestigatorRow>
    </View>
  );
}

export function Note({ text }: { text: string }) {
  const { typography } = useStyle();
  return <Text style={[typography.small, typography.italic, typography.light]}>{text}</Text>;
}

/**
 * For an investigator without a deck. The choice itself is left to the campaign state, and this
 * section keeps nothing of it.
 */
export function ChooseDeckSection({ investigator }: { investigator: Card }) {
  const { campaignState } = useCampaignGuideValue();
  const choose = usePressCallback(() => campaignState.showChooseDeck(investigator));
  return (
    <>
      <Note
        text={translate`This investigator does not have a deck associated with it.\nIf you choose a deck, the app can help track spent experience, story asset changes, and deckbuilding requirements.`}
      />
      <View style={styles.left}>
        <ActionButton color="dark" leftIcon="deck" title={translate`Choose deck`} onPress={() => choose()} />
      </View>
    </>
  );
}

export function ShowDeckButton({ deckId, investigator }: { deckId: DeckId; investigator: Card }) {
  const { colors } = useStyle();
  const { campaignId } = useCampaignGuideValue();
  const model = useCampaignDeck(deckId, campaignId);
  // The hook must come before the return for a missing deck, so the callback has to check for the
  // deck itself.
  const show = usePressCallback(() => model && showDeckModal(model.id, model.deck, campaignId, colors, investigator));
  // The deck may not be at hand under this id, and then no button is drawn.
  if (!model) return null;
  return (
    <View style={styles.left}>
      <ActionButton color="dark" leftIcon="deck" title={translate`View deck`} onPress={() => show()} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { marginVertical: xs },
  content: { paddingHorizontal: s, paddingBottom: s },
  footer: { gap: s, marginTop: xs, paddingTop: s, borderTopWidth: StyleSheet.hairlineWidth },
  save: { flexDirection: 'row', alignItems: 'center', gap: s },
  stacked: { alignItems: 'flex-start', gap: s },
  message: { flexShrink: 1 },
  left: { alignItems: 'flex-start' },
});
