import { type ReactElement, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { missingCardText } from '@/components/campaigns/MissingCards';
import { LoadingCardSearchResult } from '@/components/cardList/LoadingCardSearchResult';
import { translate } from '@/content/i18n/translate';
import { deckRowId, decksBehindId } from '@/guide/stepIds';
import type { DelayedDeckEdits, NumberChoices } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { DeckId } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { useAuth } from '@/state/account/AuthContext';
import { usePlayerCards } from '@/state/cards/playerCards';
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
import { useMissingInDecks } from './useMissingInDecks';

/** One investigator's part of a question that changes decks. Each is an answer of its own. */
export interface DeckRow {
  id: string;
  investigator: Card;
  eliminated: boolean;
  deck?: LatestDeckModel;
  /** Set when the deck is another player's: only they can change it. */
  ownerId?: string;
  answer?: { choices: NumberChoices; deckId?: DeckId; deckEdits?: DelayedDeckEdits };
  /** The question waits for "Continue". */
  questionOpen: boolean;
  editable: boolean;
  /** The recorded ones, or else those being made. */
  adjustments: Adjustments;
  adjust: (change: (old: Adjustments) => Partial<Adjustments>) => void;
}

/**
 * The rows of the question `id`, and its end, which asks first when it is given a warning. `waiting` stands in the place
 * of both until the cards of the rows are read.
 */
export function useDeckRows(id: string, skipDecks = false, storyCards: readonly string[] = []) {
  const answers = useAnswers();
  const { colon, listSeperator } = useLanguage();
  const { userId } = useAuth();
  const { latestDecks } = useCampaignGuideValue();
  const { campaignLog, scenarioInvestigators } = useScenarioStepValue();
  const [made, setMade] = useState<Readonly<Record<string, Adjustments>>>({});
  const [dialog, showAlert] = useAlertDialog();
  const questionOpen = answers.decision(id) === undefined;

  const [, reading, , tryAgain] = usePlayerCards(
    useSame([
      ...scenarioInvestigators.flatMap(({ code }) => Object.keys(latestDecks[code]?.deck.slots ?? {})),
      ...campaignLog.campaignData.everyStoryAsset,
      ...storyCards,
    ]),
  );

  const rows = scenarioInvestigators.map((investigator): DeckRow => {
    const { code } = investigator;
    const rowId = deckRowId(id, code);
    const [choices, deckId, deckEdits] = answers.numberAndDeckChoices(rowId);
    const deck = latestDecks[code];
    const owner = deck?.owner?.id;
    return {
      id: rowId,
      investigator,
      eliminated: campaignLog.isEliminated(investigator),
      deck,
      ownerId: userId && owner !== userId ? owner : undefined,
      answer: choices && { choices, deckId, deckEdits },
      questionOpen,
      editable: questionOpen && !choices,
      adjustments: choices ? recordedAdjustments(choices) : (questionOpen && made[code]) || NO_ADJUSTMENTS,
      adjust: (change) =>
        setMade((old) => {
          const own = old[code] ?? NO_ADJUSTMENTS;
          return { ...old, [code]: { ...own, ...change(own) } };
        }),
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

  useReloadedDecks(
    skipDecks ? [] : rows.flatMap(({ deck, answer }) => (deck && !answer && questionOpen ? deck.id : [])),
  );

  const unsaved = rows.filter(({ eliminated, answer }) => !eliminated && !answer);
  // Of an investigator whose card the device lacks. What the scenario brought isn't known without it either.
  const rowless = campaignLog.investigatorCodesSafe().flatMap((code) => {
    const deck = skipDecks ? undefined : latestDecks[code]?.deck;
    const isThere = scenarioInvestigators.some((card) => card.code === code);
    const isOut = campaignLog.isKilled(code) || campaignLog.isInsane(code);
    const isSaved = !!answers.numberAndDeckChoices(deckRowId(id, code))[0];
    return deck && !isThere && !isOut && !isSaved ? { code, name: deck.name } : [];
  });
  const missing = useMissingInDecks(campaignLog);
  /** Asks first when decks would lack something, or adjustments be lost. */
  const proceed = (lacksChanges: (code: string) => unknown) => {
    const unsavedDecks = unsaved.flatMap(({ deck, investigator }) =>
      deck && lacksChanges(investigator.code) ? investigator : [],
    );
    const behind = [...unsavedDecks, ...rowless];
    const decide = () => {
      const behindId = decksBehindId(id);
      if (behind.length || answers.stringChoices(behindId)) {
        answers.setStringChoices(behindId, Object.fromEntries(behind.map(({ code }) => [code, []])));
      }
      answers.setDecision(id, true);
    };
    const adjusted = unsaved.filter(({ adjustments }) => isAdjusted(adjustments));
    const names = adjusted.map(({ investigator }) => investigator.name).join(listSeperator);
    const warnings = [
      behind.length && translate`These decks don't have what the scenario brought:`,
      [
        ...unsavedDecks.map(({ code, name }) => `${name}${colon}${missing(code)}`),
        ...rowless.map(({ name }) => name),
      ].join('\n'),
      rowless.map(({ code }) => missingCardText(code)).join('\n'),
      behind.length &&
        translate`Press 'Save' for each of them. If you proceed without, it stays on the campaign's page and comes with the next upgrade.`,
      adjusted.length &&
        translate`You changed the figures of ${names}, but didn't press 'Save'. If you proceed, these changes are lost.`,
    ].filter(Boolean);
    if (!warnings.length) return decide();
    showAlert(translate`Proceed without saving`, warnings.join('\n\n'), [
      { text: translate`Cancel`, style: 'cancel' },
      { text: translate`Proceed anyway`, style: 'destructive', icon: 'right-arrow', onPress: decide },
    ]);
  };
  return { rows, waiting, questionOpen, proceed, dialog, showAlert };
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
