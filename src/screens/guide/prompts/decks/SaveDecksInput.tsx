/*
 * Shows one row for each investigator whose deck still has story results to take in, and saves
 * each row on its own. useDeckRows supplies the rows, what to show while they aren't ready, and
 * the handler that finishes the step. Each row's share and the campaign log's story asset changes
 * decide whether the row appears and whether it can be saved. The save goes through useRowSaving,
 * which gets no upgrade here, so the deck is changed in place.
 */
import { MissingCards } from '@/components/campaigns/MissingCards';
import { translate } from '@/content/i18n/translate';
import { xpIn } from '@/deck/share';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { NumberChoices } from '@/model/campaign';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { InputWrapper } from '../InputWrapper';
import type { PromptProps } from '../promptProps';
import { isAdjusted } from './adjustments';
import { ChooseDeckSection, DeckRowFrame, ShowDeckButton } from './DeckRowFrame';
import { CampaignCards, TraumaSection, XpBlock } from './rowSections';
import { type DeckRow, useDeckRows } from './useDeckRows';
import { useRowSaving } from './useRowSaving';

/** Brings what the story gave and took into the decks, without a new version. */
export function SaveDecksInput(props: PromptProps<'save_decks'>) {
  const { trauma, adjust_xp } = props.input;
  const { campaignLog: log, scenarioInvestigators } = useScenarioStepValue();
  const { rows, waiting, questionOpen, proceed, dialog } = useDeckRows(props.step.id, props.input);
  // A step that asks for trauma shows each investigator still in play, since trauma can be
  // adjusted even where nothing else changed. Otherwise a row needs a pending change to appear.
  const shown = rows.filter((row) => !row.eliminated && (trauma || hasChanges(row, log)));
  // The engine has passed over the step then.
  if (!shown.length && !adjust_xp && !trauma) return null;

  // While waiting is set it takes the place of the rows, and no submit handler is passed, so the
  // step can't be finished before the rows are there.
  return (
    <InputWrapper editable={questionOpen} title={translate`Save deck changes`} onSubmit={waiting ? undefined : proceed}>
      {waiting ?? shown.map((row) => <SaveDeckRow key={row.id} {...props} row={row} />)}
      <MissingCards codes={log.investigatorCodesSafe()} found={scenarioInvestigators} />
      {dialog}
    </InputWrapper>
  );
}

/** Also of cards that the deck can't hold. */
const hasChanges = ({ share, investigator }: DeckRow, log: GuidedCampaignLog) =>
  Object.keys({ ...share, ...log.storyAssetChanges(investigator.code) }).length > 0;

function SaveDeckRow({ row, input, componentId }: PromptProps<'save_decks'> & { row: DeckRow }) {
  const { investigator, deck, ownerId, share, answer, adjustments } = row;
  // Without trauma in the input the recorded answer holds no numbers. With it, both kinds are
  // recorded even when zero, so one mental trauma healed gives physical [0] and mental [-1].
  const choices: NumberChoices = input.trauma ? { physical: [adjustments.physical], mental: [adjustments.mental] } : {};
  const { campaignLog: log } = useScenarioStepValue();
  const { saving, error, save } = useRowSaving(row, choices, {});
  // Narrower than the condition for saving: story changes in the log alone make the row saveable,
  // but with an empty share there is nothing to write into the deck.
  const writes = deck && Object.keys(share).length > 0;
  return (
    <DeckRowFrame
      {...{ row, saving, error }}
      onSave={(deck && hasChanges(row, log)) || isAdjusted(adjustments) ? save : undefined}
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
      {input.adjust_xp ? <XpBlock icon="xp" xp={xpIn(share)} had={row.hadXp} /> : null}
      {input.trauma ? <TraumaSection row={row} saving={saving} /> : null}
      <CampaignCards componentId={componentId} share={share} />
    </DeckRowFrame>
  );
}
