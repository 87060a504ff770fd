import { useState } from 'react';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { translate } from '@/content/i18n/translate';
import { heldCount } from '@/guide/investigatorConditions';
import type { Slots } from '@/model/deck';
import { useAuth } from '@/state/account/AuthContext';
import { useDeckUpgradeAction } from '@/state/decks/useDeckUpgradeAction';
import { useCampaignGuideValue, useScenarioStepValue } from '@/state/guide/guideContexts';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { InputCounterRow } from '../counters/InputCounterRow';
import type { PromptProps } from '../promptProps';
import { useAnswers, useRecordNumbers } from '../useAnswers';
import { isAdjusted, planDeck, upgradeAnswer } from './adjustments';
import { ChooseDeckSection, DeckRowFrame, Note, ShowDeckButton } from './DeckRowFrame';
import { ExileSection } from './ExileSection';
import { CampaignCards, TraumaSection, useCardOpening, XpBlock } from './rowSections';
import type { DeckRow } from './useDeckRows';
import { useKnownCards } from './useKnownCards';

type UpgradeDeckRowProps = PromptProps<'upgrade_decks'> & { row: DeckRow };

export function UpgradeDeckRow(props: UpgradeDeckRowProps) {
  const { row, input, componentId } = props;
  const { id, investigator, deck, ownerId, adjustments, editable, adjust } = row;
  const { code } = investigator;
  const { skip_decks: skipDecks, special_xp: specialXp } = input;
  const { campaignId } = useCampaignGuideValue();
  const { campaignLog: log } = useScenarioStepValue();
  const answers = useAnswers();
  const record = useRecordNumbers();
  const [deckExiles, setDeckExiles] = useState<Slots>({});

  const redirected = log.campaignData.redirect_experience;
  const counterSection = input.counter || redirected;
  const earned = input.hide_xp ? 0 : specialXp ? log.specialXp(code, specialXp) : log.earnedXp(code);
  const xp = earned + adjustments.xp;
  const choices = upgradeAnswer(adjustments, !!counterSection);
  const story = { held: log.storyAssets(code), changes: log.storyAssetChanges(code), exiled: log.exileCodes(code) };
  const { saving, error, upgradeDeck, changeDeck, before, versionMade } = useDeckUpgradeAction(
    campaignId.campaignId,
    (saved) => answers.setNumberChoices(id, choices, skipDecks ? undefined : saved),
  );
  const plan = planDeck(before(deck?.deck)?.slots ?? {}, story, adjustments, deckExiles);
  const save = () => {
    if (!deck) return record(id, choices);
    const ignoreStoryCounts = log.ignoreStoryAssets(code);
    if (ownerId) {
      const shared = { userId: ownerId, exileCounts: plan.exiles, ignoreStoryCounts };
      const edits = skipDecks
        ? { type: 'save' as const, xp: 0, storyCounts: plan.changes }
        : { xp, storyCounts: plan.targets };
      return record(id, choices, undefined, { ...shared, ...edits });
    }
    if (skipDecks) void changeDeck(deck, 0, plan.changes);
    else void upgradeDeck(deck, xp, plan.targets, ignoreStoryCounts, plan.exiles);
  };
  const upgradeMessage = ownerId
    ? translate`This deck is owned by another player. You can record the upgrade now and they will be given an opportunity to save the changes to their deck when they next open the app.`
    : translate`This deck will be upgraded with XP and any new story cards will be added or removed as specified.`;
  const settled = saving || versionMade(deck?.deck);
  const storyCardRows = useStoryCardRows(props, story.held, saving);

  return (
    <DeckRowFrame
      {...{ row, saving, error }}
      onSave={deck || isAdjusted(adjustments) ? save : undefined}
      writes={ownerId ? undefined : deck?.deck}
      message={deck && !skipDecks ? upgradeMessage : undefined}
      deckSection={skipDecks ? undefined : <DeckSection row={row} />}
    >
      {counterSection ? <CounterRow row={row} sectionId={counterSection} saving={saving} /> : null}
      <TraumaSection row={row} saving={saving} />
      {input.hide_xp || redirected ? null : (
        <XpBlock
          icon="upgrade"
          xp={xp}
          disabled={saving}
          onChange={editable ? (next) => adjust(() => ({ xp: next - earned })) : undefined}
        />
      )}
      <CampaignCards componentId={componentId} investigator={investigator} more={storyCardRows} />
      <ExileSection
        {...{ componentId, row, deckExiles }}
        anyCard={!!input.exile}
        locked={!editable || settled}
        storyAssets={story.held}
        fixedExiles={plan.fixedExiles}
        onDeckExile={(card, count) => setDeckExiles((old) => ({ ...old, [card.code]: count }))}
      />
    </DeckRowFrame>
  );
}

/** A count that the campaign keeps for each investigator; some campaigns put the experience there. */
function CounterRow({ row, sectionId, saving }: { row: DeckRow; sectionId: string; saving: boolean }) {
  const { colors } = useStyle();
  const { campaignGuide } = useCampaignGuideValue();
  const { campaignLog: log } = useScenarioStepValue();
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
    const before = held[code] ?? 0;
    const count = before + (row.adjustments.story[code] ?? 0);
    if (!row.editable && !count) return [];
    const limit = card.deck_limit || 1;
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

function DeckSection({ row: { investigator, deck, ownerId, answer } }: { row: DeckRow }) {
  const { userId } = useAuth();
  if (!deck) return answer ? null : <ChooseDeckSection investigator={investigator} />;
  if (!answer) return null;
  if (answer.deckEdits && !answer.deckEdits.resolved) {
    const text =
      userId && deck.owner?.id === userId
        ? translate`Changes have been recorded. You can apply these changes to your deck on the main screen of the campaign under your investigator.`
        : translate`Changes have been recorded. The owner of this deck can apply these changes to their deck on the main screen of the campaign under their investigator.`;
    return <Note text={text} />;
  }
  if (ownerId) return null;
  return (
    <>
      <Note
        text={translate`Now that your upgrade has been saved, when visiting the deck be sure to use the 'Edit' button when making card changes.`}
      />
      {answer.deckId ? <ShowDeckButton deckId={answer.deckId} investigator={investigator} /> : null}
    </>
  );
}
