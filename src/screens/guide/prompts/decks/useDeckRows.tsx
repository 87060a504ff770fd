import { type ReactElement, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { missingCardText } from '@/components/campaigns/MissingCards';
import { LoadingCardSearchResult } from '@/components/cardList/LoadingCardSearchResult';
import { translate } from '@/content/i18n/translate';
import { cardsIn, type Earnings, isClaim, less, type Share, shareEntry, xpIn } from '@/deck/share';
import { type DeckInput, earnedAt, earnedSoFar, sharedBefore, upgradeAt } from '@/guide/deckShares';
import { deckRowId } from '@/guide/stepIds';
import type { DelayedDeckEdits, NumberChoices } from '@/model/campaign';
import type { Card } from '@/model/card';
import { type DeckId, getDeckId } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { useAuth } from '@/state/account/AuthContext';
import { usePlayerCards } from '@/state/cards/playerCards';
import { useOwedShare } from '@/state/decks/deckShares';
import { useReloadedDecks } from '@/state/decks/websiteDecks';
import { useCampaignGuideValue, useScenarioStepValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSame } from '@/state/useSame';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { useAnswers } from '../useAnswers';
import { type Adjustments, isAdjusted, NO_ADJUSTMENTS, recordedAdjustments } from './adjustments';
import { useShareText } from './useShareText';

/** One investigator's part of a question that changes decks. Each is an answer of its own. */
export interface DeckRow {
  id: string;
  investigator: Card;
  eliminated: boolean;
  deck?: LatestDeckModel;
  /** Set when the deck is another player's: only they can change it. */
  ownerId?: string;
  answer?: { choices: NumberChoices; deckId?: DeckId; deckEdits?: DelayedDeckEdits };
  /** The answer is recorded, and the user's own deck has what it says. */
  saved: boolean;
  /** The question waits for "Continue". */
  questionOpen: boolean;
  editable: boolean;
  /** What the deck or, without one, the investigator gets here, without the adjustments. */
  share: Share;
  /** What the deck still lacks, or below 0 has too much; once answered, with the adjustments. */
  due: Share;
  /** What the deck has of the question's experience already: from an answer that was undone, or an upgrade by hand. */
  hadXp: number;
  /** The recorded ones, or else those being made. */
  adjustments: Adjustments;
  adjust: (change: (old: Adjustments) => Partial<Adjustments>) => void;
  /** All that the deck must have had once the answer is saved. */
  earningsWith: (choices: NumberChoices) => Earnings;
}

/**
 * The rows of the question `id`, and its end, which asks first when it is given a warning. `waiting` stands in the place
 * of both until the cards of the rows are read.
 */
export function useDeckRows(id: string, input: DeckInput) {
  const answers = useAnswers();
  const { colon, listSeperator } = useLanguage();
  const { userId } = useAuth();
  const { campaign, campaignState, latestDecks, spentXp } = useCampaignGuideValue();
  const { campaignLog, scenarioInvestigators } = useScenarioStepValue();
  const [made, setMade] = useState<Readonly<Record<string, Adjustments>>>({});
  const [dialog, showAlert] = useAlertDialog();
  const owed = useOwedShare();
  const questionOpen = answers.decision(id) === undefined;
  const upgrade = upgradeAt(campaignLog, input, id);
  const skipDecks = input.type === 'upgrade_decks' && !upgrade;

  const [, reading, , tryAgain] = usePlayerCards(
    useSame([
      ...scenarioInvestigators.flatMap(({ code }) => Object.keys(latestDecks[code]?.deck.slots ?? {})),
      ...campaignLog.campaignData.everyStoryAsset,
      ...((input.type === 'upgrade_decks' && input.story_cards) || []),
    ]),
  );

  const rows = scenarioInvestigators.map((investigator): DeckRow => {
    const { code } = investigator;
    const rowId = deckRowId(id, code);
    const [choices, , deckEdits] = answers.numberAndDeckChoices(rowId);
    const deckId = answers.deckOf(rowId);
    const deck = latestDecks[code];
    const owner = deck?.owner?.id;
    const ownerId = userId && owner !== userId ? owner : undefined;
    const before = sharedBefore(campaignLog, code, deck?.deck.slots, spentXp[code]);
    const earningsWith = (answer?: NumberChoices): Earnings => ({
      campaign: campaign.uuid,
      earned: earnedAt(input, campaignLog, campaignState, code, answer),
      before,
    });
    const earnings = earningsWith();
    const brought = less(earnings.earned, earnedSoFar(campaignLog, code));
    const share = deck && !choices && questionOpen ? owed(deck, earnings) : brought;
    const due = deck && choices && questionOpen ? owed(deck, earningsWith(choices)) : share;
    const entry = deck && shareEntry(deck.deck, campaign.uuid);
    const isComplete = !Object.keys(due).length;
    // An answer names the version saved for it, which has the old figures if the result was corrected meanwhile.
    const isNamed = !!deck && getDeckId(deck.deck).uuid === deckId?.uuid;
    const isSaved = deckId
      ? !isNamed || !entry || isComplete
      : !deck || ((!upgrade || entry?.at === upgrade) && isComplete);
    return {
      id: rowId,
      investigator,
      eliminated: campaignLog.isEliminated(investigator),
      deck,
      ownerId,
      answer: choices && { choices, deckId, deckEdits },
      saved: !!choices && (!questionOpen || !!ownerId || isSaved),
      questionOpen,
      editable: questionOpen && !choices,
      share,
      due,
      hadXp: xpIn(brought) - xpIn(share),
      adjustments: choices ? recordedAdjustments(choices) : (questionOpen && made[code]) || NO_ADJUSTMENTS,
      adjust: (change) =>
        setMade((old) => {
          const own = old[code] ?? NO_ADJUSTMENTS;
          return { ...old, [code]: { ...own, ...change(own) } };
        }),
      earningsWith,
    };
  });

  // Cards that come later would push "Save" away under the finger, and a browser then drops the press. Rows that stand
  // there already stay while a deck that was just chosen is read: they hold choices.
  const shown = useRef<string>(undefined);
  const rowIds = rows.map((row) => row.id).join();
  if (!reading) shown.current = rowIds;
  const ready = !questionOpen || shown.current === rowIds;
  const waiting: ReactElement | undefined = ready ? undefined : tryAgain ? (
    <CardsUnread tryAgain={tryAgain} />
  ) : (
    <LoadingCardSearchResult noBorder />
  );

  useReloadedDecks(skipDecks ? [] : rows.flatMap(({ deck, saved }) => (deck && !saved && questionOpen ? deck.id : [])));

  const unsaved = rows.filter(({ eliminated, saved }) => !eliminated && !saved);
  // Of an investigator whose card the device lacks. What the scenario brought isn't known without it either.
  const rowless = campaignLog.investigatorCodesSafe().flatMap((code) => {
    const deck = skipDecks ? undefined : latestDecks[code]?.deck;
    const isThere = scenarioInvestigators.some((card) => card.code === code);
    const isOut = campaignLog.isKilled(code) || campaignLog.isInsane(code);
    const isSaved = !!answers.numberAndDeckChoices(deckRowId(id, code))[0];
    return deck && !isThere && !isOut && !isSaved ? { code, name: deck.name } : [];
  });
  const inWords = useShareText(campaignLog);
  /** Asks first when decks would lack something, or adjustments be lost. */
  const proceed = () => {
    const lacks = (share: Share) => isClaim(share) || Object.keys(cardsIn(share)).length > 0;
    const behind = unsaved.filter(({ deck, due }) => deck && !skipDecks && lacks(due));
    const adjusted = unsaved.filter(({ answer, adjustments }) => !answer && isAdjusted(adjustments));
    const names = adjusted.map(({ investigator }) => investigator.name).join(listSeperator);
    const lacking = behind.length + rowless.length;
    const warnings = [
      lacking && translate`These decks don't have what the scenario brought:`,
      [
        ...behind.map(({ investigator, due }) => `${investigator.name}${colon}${inWords(due)}`),
        ...rowless.map(({ name }) => name),
      ].join('\n'),
      rowless.map(({ code }) => missingCardText(code)).join('\n'),
      lacking &&
        translate`Press 'Save' for each of them. If you proceed without, it stays on the campaign's page and comes with the next upgrade.`,
      adjusted.length &&
        translate`You changed the figures of ${names}, but didn't press 'Save'. If you proceed, these changes are lost.`,
    ].filter(Boolean);
    const decide = () => answers.setDecision(id, true);
    if (!warnings.length) return decide();
    showAlert(translate`Proceed without saving`, warnings.join('\n\n'), [
      { text: translate`Cancel`, style: 'cancel' },
      { text: translate`Proceed anyway`, style: 'destructive', icon: 'right-arrow', onPress: decide },
    ]);
  };
  return { rows, upgrade, waiting, questionOpen, proceed, dialog, showAlert };
}

function CardsUnread({ tryAgain }: { tryAgain: () => void }) {
  const { typography } = useStyle();
  return (
    <View style={styles.unread}>
      <AlertText style={typography.text}>
        {translate`The cards can't be read at the moment. Nothing has been changed. If another try doesn't help, close and restart the app.`}
      </AlertText>
      <ActionButton color="dark" title={translate`Try again`} onPress={tryAgain} />
    </View>
  );
}

const styles = StyleSheet.create({
  unread: { alignItems: 'flex-start', gap: s, padding: s },
});
