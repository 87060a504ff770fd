/*
 * Chooses the query for the cards that can be added to a deck and hands it to the card search. The
 * outer component waits for the deck, its edits and the investigator's card, so the inner one can
 * rely on having them. The inner one reads two special cards from the edited slots, combines them
 * with the screen's switches and builds the query. That query is rebuilt only when something that
 * decides it changes.
 */
import equal from 'fast-deep-equal';
import { useCallback, useMemo, useState } from 'react';
import { DECK_STORY_CARDS_QUERY, DECK_WEAKNESSES_QUERY, deckCardsQuery } from '@/carddb/deckCardsQuery';
import type { ListedDeck } from '@/components/cardList/useListedDeck';
import type { Card } from '@/model/card';
import { ON_YOUR_OWN_CODE, VERSATILE_CODE } from '@/model/cardCodes';
import type { DeckMeta } from '@/model/deck';
import { CardSearchComponent } from '@/screens/cards/search/CardSearchComponent';
import { useSingleCard } from '@/state/cards/cardQueries';
import type { BaseQuery } from '@/state/cards/filterSet';
import { useDeckTabooSetId, useOpenDeck } from '@/state/decks/deckEdits';
import { useDeck } from '@/state/decks/decks';
import type { PropsOf } from '@/ui/navigation/screens';

/** The screen "Deck.EditAddCards": the cards that one part of an open deck may take. */
export function DeckEditView(props: PropsOf<'Deck.EditAddCards'>) {
  const { id } = props;
  const deckT = useDeck(id);
  // The selector builds a new object each time, so only a deep comparison can tell that the
  // choices are unchanged.
  const meta = useOpenDeck(id, (edits) => choices(edits.meta), equal);
  // An alternate back takes precedence over the deck's investigator code. Until the edits exist
  // the code is undefined and the screen stays empty.
  const code = meta && (meta.alternate_back || deckT?.deck.investigator_code);
  const [investigator] = useSingleCard(code, 'player', useDeckTabooSetId(id));
  if (!deckT || !meta || !investigator) return null;
  return <CardsToAdd {...props} meta={meta} investigator={investigator} isUpgrade={!!deckT.previousDeck} />;
}

/** Counts and customizations are in the meta too; they change at each press and decide nothing here. */
const choices = (meta: DeckMeta): DeckMeta =>
  Object.fromEntries(Object.entries(meta).filter(([key]) => key !== 'extra_deck' && !key.startsWith('cus_')));

interface CardsToAddProps extends PropsOf<'Deck.EditAddCards'> {
  /**
   * Already without the extra deck and the customizations, so editing those does not alter the
   * query.
   */
  meta: DeckMeta;
  /** The side that rules the deck. */
  investigator: Card;
  isUpgrade: boolean;
}

function CardsToAdd(props: CardsToAddProps) {
  const { componentId, id, deckType, storyOnly, weaknessOnly, meta, investigator, isUpgrade } = props;
  const [hideVersatile, setHideVersatile] = useState(false);
  const [hideSplash, setHideSplash] = useState(false);
  // An extra deck is not widened by these cards, even if the main slots hold them. A slot count of
  // 0 is the same as no card.
  const hasVersatile = !!useOpenDeck(id, ({ slots }) => deckType !== 'extra' && !!slots[VERSATILE_CODE]);
  const onYourOwn = !!useOpenDeck(id, ({ slots }) => deckType !== 'extra' && !!slots[ON_YOUR_OWN_CODE]);
  const versatile = hasVersatile && !hideVersatile;

  const baseQuery: BaseQuery = useCallback(
    (filters) => {
      // Weaknesses win if both flags are set. These two queries ignore the search filters, unlike
      // the one below.
      if (weaknessOnly) return DECK_WEAKNESSES_QUERY;
      if (storyOnly) return DECK_STORY_CARDS_QUERY;
      return deckCardsQuery({ investigator, meta, isUpgrade, deckType, hideSplash, versatile, onYourOwn }, filters);
    },
    [weaknessOnly, storyOnly, investigator, meta, isUpgrade, deckType, hideSplash, versatile, onYourOwn],
  );
  const ofStory = !!storyOnly || !!weaknessOnly;
  // Both special modes count as story here and drop the deck type. The object is memoized so that
  // it keeps its identity between renders.
  const deck = useMemo(
    (): ListedDeck => ({ id, investigator, mode: ofStory ? undefined : deckType, storyOnly: ofStory }),
    [id, investigator, ofStory, deckType],
  );
  // The splash switch is offered when at least one deck option has a limit other than 0; otherwise
  // the search gets no setter for it.
  const hasSplash = !ofStory && investigator.deck_options?.some(({ limit }) => limit);
  return (
    <CardSearchComponent
      componentId={componentId}
      deck={deck}
      baseQuery={baseQuery}
      hideVersatile={hideVersatile}
      setHideVersatile={!ofStory && hasVersatile ? setHideVersatile : undefined}
      hideSplash={hideSplash}
      setHideSplash={hasSplash ? setHideSplash : undefined}
      screenType="deck"
    />
  );
}
