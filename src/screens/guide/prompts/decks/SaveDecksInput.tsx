import { MissingCards } from '@/components/campaigns/MissingCards';
import { translate } from '@/content/i18n/translate';
import type { NumberChoices } from '@/model/campaign';
import { storable, useDeckUpgradeAction } from '@/state/decks/useDeckUpgradeAction';
import { useCampaignGuideValue, useScenarioStepValue } from '@/state/guide/guideContexts';
import { InputWrapper } from '../InputWrapper';
import type { PromptProps } from '../promptProps';
import { useAnswers, useRecordNumbers } from '../useAnswers';
import { isAdjusted } from './adjustments';
import { ChooseDeckSection, DeckRowFrame, ShowDeckButton } from './DeckRowFrame';
import { CampaignCards, TraumaSection, XpBlock } from './rowSections';
import { type DeckRow, useDeckRows } from './useDeckRows';

/** Brings what the story gave and took into the decks, without a new version. */
export function SaveDecksInput(props: PromptProps<'save_decks'>) {
  const { trauma, adjust_xp } = props.input;
  const { campaignLog: log, scenarioInvestigators } = useScenarioStepValue();
  const { rows, waiting, questionOpen, proceed, dialog } = useDeckRows(props.step.id);
  const hasChanges = (code: string) =>
    Object.keys(log.storyAssetChanges(code)).length > 0 || (adjust_xp && log.earnedXp(code) !== 0);
  const shown = rows.filter((row) => !row.eliminated && (trauma || hasChanges(row.investigator.code)));
  // The engine has passed over the step then.
  if (!shown.length && !adjust_xp && !trauma) return null;

  return (
    <InputWrapper
      editable={questionOpen}
      title={translate`Save deck changes`}
      onSubmit={waiting ? undefined : () => proceed(hasChanges)}
    >
      {waiting ?? shown.map((row) => <SaveDeckRow key={row.id} {...props} row={row} />)}
      <MissingCards codes={log.investigatorCodesSafe()} found={scenarioInvestigators} />
      {dialog}
    </InputWrapper>
  );
}

function SaveDeckRow({ row, input, componentId }: PromptProps<'save_decks'> & { row: DeckRow }) {
  const { id, investigator, deck, ownerId, answer, adjustments } = row;
  const { campaignId } = useCampaignGuideValue();
  const { campaignLog: log } = useScenarioStepValue();
  const answers = useAnswers();
  const record = useRecordNumbers();
  const choices: NumberChoices = input.trauma ? { physical: [adjustments.physical], mental: [adjustments.mental] } : {};
  const { saving, error, changeDeck } = useDeckUpgradeAction(campaignId.campaignId, (saved) =>
    answers.setNumberChoices(id, choices, saved),
  );
  const changes = log.storyAssetChanges(investigator.code);
  const xp = input.adjust_xp ? log.earnedXp(investigator.code) : 0;
  const deckWork = deck && (input.adjust_xp || Object.keys(changes).length > 0);

  const writes = deck && (input.adjust_xp || storable(deck.deck, changes).length > 0);

  const save = () => {
    if (!deck) return record(id, choices);
    if (!writes) return record(id, choices, deck.deck);
    if (!ownerId) return void changeDeck(deck, xp, changes);
    const cards = { storyCounts: changes, exileCounts: {}, ignoreStoryCounts: {} };
    record(id, choices, undefined, { type: 'save', xp, userId: ownerId, ...cards });
  };
  return (
    <DeckRowFrame
      {...{ row, saving, error }}
      onSave={deckWork || isAdjusted(adjustments) ? save : undefined}
      writes={writes && !ownerId ? deck.deck : undefined}
      message={
        ownerId &&
        translate`This deck is owned by another player. You can record the changes now and they will be given an opportunity to save them to their deck when they next open the app.`
      }
      deckSection={
        <>
          {!deck && !answer ? <ChooseDeckSection investigator={investigator} /> : null}
          {deck && !ownerId && answer?.deckId ? (
            <ShowDeckButton deckId={answer.deckId} investigator={investigator} />
          ) : null}
        </>
      }
    >
      {input.adjust_xp ? <XpBlock icon="xp" xp={xp} /> : null}
      {input.trauma ? <TraumaSection row={row} saving={saving} /> : null}
      <CampaignCards componentId={componentId} investigator={investigator} />
    </DeckRowFrame>
  );
}
