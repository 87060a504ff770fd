import { DeckSlotHeader } from '@/components/cardList/DeckSlotHeader';
import { CardSelectorComponent } from '@/components/decks/CardSelectorComponent';
import { ExileCardSelectorComponent } from '@/components/decks/ExileCardSelectorComponent';
import { guideTopBar } from '@/components/guide/openers';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { BURN_AFTER_READING_CODE } from '@/model/cardCodes';
import { getExtraDeckSlots, type Slots } from '@/model/deck';
import { useCampaignDeck } from '@/state/decks/decks';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useSame } from '@/state/useSame';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import type { DeckRow } from './useDeckRows';
import { useKnownCards } from './useKnownCards';

interface ExileSectionProps {
  componentId: ComponentId;
  row: DeckRow;
  /** The story allows to exile cards that don't say so themselves. */
  anyCard: boolean;
  locked: boolean;
  storyAssets: Slots;
  fixedExiles: Slots;
}

/** The cards that leave for good with an upgrade: from the deck, and those of the story that the investigator holds. */
export function ExileSection(props: ExileSectionProps) {
  const { componentId, row, anyCard, locked, storyAssets, fixedExiles } = props;
  const { deck, answer, adjustments } = row;
  const { campaignId } = useCampaignGuideValue();
  const upgraded = useCampaignDeck(answer?.deckId, campaignId);
  const { deckExiles } = adjustments;
  const onDeckExile = ({ code }: Card, count: number) =>
    row.adjust((old) => ({ deckExiles: { ...old.deckExiles, [code]: count } }));
  const recorded: Slots = answer?.deckId
    ? getExtraDeckSlots({ extra_deck: upgraded?.deck.exile_string ?? '' })
    : { ...answer?.deckEdits?.exileCounts, ...deckExiles };
  const chosen = Object.entries(
    answer ? recorded : row.questionOpen ? { ...deckExiles, ...fixedExiles } : fixedExiles,
  ).filter(([code, count]) => count > 0 && !adjustments.storyExiles[code]);
  // the card lists read their cards anew for each other object
  const exileCounts = useSame(Object.fromEntries(chosen));
  // What has no switch in the list is shown in it all the same: the players must see all that leaves the deck.
  const unswitched = useKnownCards(Object.keys(exileCounts)).filter((card) => !card.exile);
  const shownOnly = Object.fromEntries(
    chosen.filter(([code]) => answer || fixedExiles[code] || unswitched.some((card) => card.code === code)),
  );

  // Player cards that the story gave to someone with a deck are exiled from that deck, like any other.
  const offered = useKnownCards(Object.keys(storyAssets).filter((code) => storyAssets[code])).filter(
    (card) => card.exile && (!deck || card.encounter_code),
  );
  const storySlots = useSame(Object.fromEntries(offered.map(({ code }) => [code, storyAssets[code] ?? 0])));
  const storyExiles = useSame(adjustments.storyExiles);
  const showStory = row.editable ? offered.length > 0 : Object.values(storyExiles).some(Boolean);

  const showSelector = usePressCallback(
    () =>
      deck &&
      shell.push(
        componentId,
        'Guide.ExileSelector',
        { deckId: deck.id, selection: deckExiles, onExileCountChange: onDeckExile },
        guideTopBar(translate`Select cards to exile`),
      ),
  );
  const mayExileOthers = deck && !locked && (anyCard || !!deckExiles[BURN_AFTER_READING_CODE]);

  return (
    <>
      <ExileCardSelectorComponent
        componentId={componentId}
        deck={deck}
        label={<DeckSlotHeader title={translate`Exiled cards`} />}
        exileCounts={exileCounts}
        fixedExileCounts={shownOnly}
        updateExileCount={onDeckExile}
        storyCards={{ ...storySlots, ...(answer ? exileCounts : fixedExiles) }}
        disabled={locked}
        alwaysShow={mayExileOthers}
      />
      {showStory ? (
        <CardSelectorComponent
          componentId={componentId}
          slots={storySlots}
          counts={storyExiles}
          locked={locked}
          header={<DeckSlotHeader title={answer ? translate`Exiled story cards` : translate`Exile story cards`} />}
          updateCount={({ code }, count) =>
            row.adjust((old) => ({ storyExiles: { ...old.storyExiles, [code]: count } }))
          }
        />
      ) : null}
      {mayExileOthers ? (
        <KelmoraButton noShadow icon="card" title={translate`Exile other cards`} onPress={() => showSelector()} />
      ) : null}
    </>
  );
}
