/*
 * Draws one investigator's row in an upgrade step: counter, trauma, experience, campaign cards and
 * exiles, with the deck's state below its message. What the campaign log has computed and what the
 * players adjust stay apart; the row shows their sum and records only the adjustments. Each
 * control reports through the row's adjust function, and saving hands the adjustments together
 * with exiles, ignored story cards and spent experience to useRowSaving. Without an upgrade name
 * the same row serves steps that leave decks as they are.
 */
import { useParsedVersion } from '@/components/campaigns/useParsedVersion';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { translate } from '@/content/i18n/translate';
import { xpIn } from '@/deck/share';
import { heldCount } from '@/guide/investigatorConditions';
import type { Slots } from '@/model/deck';
import { exilesOf } from '@/state/decks/deckShares';
import { useCampaignGuideValue, useScenarioStepValue } from '@/state/guide/guideContexts';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { InputCounterRow } from '../counters/InputCounterRow';
import type { PromptProps } from '../promptProps';
import { isAdjusted, upgradeAnswer } from './adjustments';
import { ChooseDeckSection, DeckRowFrame, Note, ShowDeckButton } from './DeckRowFrame';
import { ExileSection } from './ExileSection';
import { CampaignCards, TraumaSection, useCardOpening, XpBlock } from './rowSections';
import type { DeckRow } from './useDeckRows';
import { useKnownCards } from './useKnownCards';
import { useRowSaving } from './useRowSaving';

type UpgradeDeckRowProps = PromptProps<'upgrade_decks'> & {
  row: DeckRow;
  /** Names the upgrade; absent where decks stay as they are. */
  upgrade?: string;
};

export function UpgradeDeckRow(props: UpgradeDeckRowProps) {
  const { row, input, upgrade, componentId } = props;
  const { investigator, deck, ownerId, share, adjustments, editable, adjust } = row;
  const { code } = investigator;
  const { campaignLog: log } = useScenarioStepValue();

  const redirected = log.campaignData.redirect_experience;
  // The step's own counter wins over the section that experience is redirected to. Where
  // experience is redirected, the experience block below is left out, so the same points aren't
  // offered twice.
  const counterSection = input.counter || redirected;
  // The block shows earned plus adjustment and its handler takes earned off again. With 3 earned
  // and 4 chosen, the adjustment becomes 1; storing the 4 itself would count the earned points
  // twice.
  const earned = xpIn(share);
  // The count goes into the answer only where a counter section exists, so other steps record no
  // count at all.
  const choices = upgradeAnswer(adjustments, !!counterSection);
  // Holds what the share exiles together with what the players chose. The exile section gets the
  // same calculation without the adjustments as its fixed exiles, so that the two can be told
  // apart.
  const exiles = deck && exilesOf(deck.deck, share, { ...adjustments.deckExiles, ...adjustments.storyExiles });
  // of a first version nothing is spent
  const spentXp = useParsedVersion(upgrade && !ownerId && deck?.deck.previousDeckId ? deck : undefined)?.spentXp;
  const ignored = upgrade ? log.ignoreStoryAssets(code) : undefined;
  const { saving, error, save } = useRowSaving(row, choices, { upgrade, exiles, ignored, spentXp }, !!upgrade);
  const upgradeMessage = ownerId
    ? translate`This deck is owned by another player. You can record the upgrade now and they will be given an opportunity to save the changes to their deck when they next open the app.`
    : translate`This deck will be upgraded with XP and any new story cards will be added or removed as specified.`;
  const held = log.storyAssets(code);
  const storyCardRows = useStoryCardRows(props, held, saving);

  // With a deck the row can be saved as it stands, because earned results are to be brought in.
  // Without one there is only something to record once the players have adjusted a number or a
  // card. Another player's deck is never passed on as one to be written.
  return (
    <DeckRowFrame
      {...{ row, saving, error }}
      onSave={deck || isAdjusted(adjustments) ? save : undefined}
      writes={ownerId ? undefined : deck?.deck}
      message={deck && upgrade ? upgradeMessage : undefined}
      deckSection={upgrade ? <DeckSection row={row} /> : undefined}
    >
      {counterSection ? <CounterRow row={row} sectionId={counterSection} saving={saving} /> : null}
      <TraumaSection row={row} saving={saving} />
      {input.hide_xp || redirected ? null : (
        <XpBlock
          icon="upgrade"
          xp={earned + adjustments.xp}
          had={row.hadXp}
          disabled={saving}
          onChange={editable ? (next) => adjust(() => ({ xp: next - earned })) : undefined}
        />
      )}
      <CampaignCards componentId={componentId} share={share} more={storyCardRows} />
      <ExileSection
        {...{ componentId, row }}
        anyCard={!!input.exile}
        locked={!editable || saving}
        storyAssets={held}
        fixedExiles={deck ? exilesOf(deck.deck, share) : {}}
      />
    </DeckRowFrame>
  );
}

/** A count that the campaign keeps for each investigator; some campaigns put the experience there. */
function CounterRow({ row, sectionId, saving }: { row: DeckRow; sectionId: string; saving: boolean }) {
  const { colors } = useStyle();
  const { campaignGuide } = useCampaignGuideValue();
  const { campaignLog: log } = useScenarioStepValue();
  // The id may come from the step or from the campaign's redirect; if the guide has no such
  // section, the row is left out.
  const section = campaignGuide.campaignLogSections().find(({ id }) => id === sectionId);
  if (!section) return null;
  return (
    <InputCounterRow
      bottomBorder
      icon={<EncounterIcon encounter_code={campaignGuide.campaignCycleCode()} size={22} color={colors.D20} />}
      title={log.campaignData.redirect_experience ? translate`${section.title} (from XP)` : section.title}
      total={heldCount(log.investigatorSections[sectionId]?.[row.investigator.code], '$count') + row.adjustments.count}
      disabled={saving}
      onStep={row.editable ? (by) => row.adjust(({ count }) => ({ count: count + by })) : undefined}
    />
  );
}

/** The story cards whose copies the players set themselves. */
function useStoryCardRows({ row, input, componentId }: UpgradeDeckRowProps, held: Slots, saving: boolean) {
  const { campaignGuide } = useCampaignGuideValue();
  const open = useCardOpening(componentId);
  return useKnownCards(input.story_cards ?? []).flatMap((card) => {
    const { code } = card;
    // The log's copies are the base and the adjustment is a difference to them: 1 held and an
    // adjustment of 1 show as 2.
    const before = held[code] ?? 0;
    const count = before + (row.adjustments.story[code] ?? 0);
    // Once the row can't be edited, cards that ended at zero are dropped. While it can, they stay,
    // or the players couldn't add a first copy.
    if (!row.editable && !count) return [];
    // A limit that is missing or zero counts as 1, so that a copy can still be added.
    const limit = card.deck_limit || 1;
    // Turns a wanted number of copies back into a difference and never goes below zero copies.
    // With 2 held, asking for 0 stores -2; asking for 2 stores 0, which upgradeAnswer then leaves
    // out.
    const set = (copies: number) =>
      row.adjust(({ story }) => ({ story: { ...story, [code]: Math.max(copies, 0) - before } }));
    const countChanged = {
      setSlot: (_: string, copies: number) => set(copies),
      incSlot: () => set(Math.min(count + 1, limit)),
      decSlot: () => set(count - 1),
    };
    return (
      <CardSearchResult
        key={code}
        card={card}
        noBorder
        noSidePadding
        description={campaignGuide.card(code)?.description}
        onPress={open}
        control={
          row.editable && !saving
            ? { type: 'quantity', count, limit, countChanged, showZeroCount: true }
            : { type: 'count', count, showZeroCount: true }
        }
      />
    );
  });
}

/**
 * Goes from no deck to a saved one. Without a deck and an answer, one can be chosen; with a deck
 * but no answer there is nothing to say yet; after saving, the text depends on whose deck it is.
 */
function DeckSection({ row: { investigator, deck, ownerId, answer, questionOpen } }: { row: DeckRow }) {
  if (!deck) return answer ? null : <ChooseDeckSection investigator={investigator} />;
  if (!answer) return null;
  // For another player's deck no button is offered, and the note goes away once the step itself is
  // finished.
  if (ownerId) {
    return questionOpen ? (
      <Note
        text={translate`Changes have been recorded. The owner of this deck can apply these changes to their deck on the main screen of the campaign under their investigator.`}
      />
    ) : null;
  }
  // An answer may hold only numbers; without a deck id there is no deck to open.
  if (!answer.deckId) return null;
  return (
    <>
      <Note
        text={translate`Now that your upgrade has been saved, when visiting the deck be sure to use the 'Edit' button when making card changes.`}
      />
      <ShowDeckButton deckId={answer.deckId} investigator={investigator} />
    </>
  );
}
