import { useCallback, useMemo } from 'react';
import { equalsFilter } from '@/carddb/filterQuery';
import { and, type Sql } from '@/carddb/sql';
import { translate } from '@/content/i18n/translate';
import { lockedCopies } from '@/deck/changes';
import { forbiddenByTraits } from '@/deck/rareTraits';
import type { Card } from '@/model/card';
import { THE_INSANE_CODE } from '@/model/cardCodes';
import { collectionDeckLimit } from '@/model/collection';
import type { DeckId, Slots } from '@/model/deck';
import { usePacksInCollection } from '@/state/cards/packs';
import { usePlayerCards } from '@/state/cards/playerCards';
import { useDeckSnapshot, useDeckTabooSetId, useOpenDeck } from '@/state/decks/deckEdits';
import { useDeck } from '@/state/decks/decks';
import { useSettingValue } from '@/state/settings/settings';
import type { CardRowControl } from './controls/ControlComponent';

/** The open deck that a card list adds cards to. */
export interface ListedDeck {
  id: DeckId;
  investigator: Card;
  /** Which of its cards are counted; those of the main deck without it. */
  mode?: 'side' | 'extra';
  /** Of its own cards only those are listed that the list is about. */
  storyOnly?: boolean;
}

function titleOf({ mode }: ListedDeck): string {
  if (mode === 'side') return translate`Side Deck`;
  return mode === 'extra' ? translate`Spirit Deck` : translate`In Deck`;
}

/**
 * What the list needs of its deck. A change of a count goes to the row alone: nothing here changes with it, or the
 * whole list would be drawn again at each press.
 */
export function useListedDeck(deck: ListedDeck | undefined, query: Sql) {
  const { id, mode, investigator, storyOnly } = deck ?? {};
  const { deck: saved, previousDeck } = useDeck(id) ?? {};
  const tabooSetId = useDeckTabooSetId(id);
  const [snapshot, refresh] = useDeckSnapshot(id, mode);
  const ownCards = useMemo(
    () =>
      equalsFilter(
        Object.keys(snapshot).filter((code) => (snapshot[code] ?? 0) > 0),
        'code',
        true,
      ),
    [snapshot],
  );
  const isForbidden = useForbidden(investigator, id, tabooSetId);

  const collection = usePacksInCollection();
  const ignoreCollection = useSettingValue('ignore_collection');
  const controlFor = useCallback(
    (card: Card): CardRowControl | undefined =>
      id && {
        type: 'deck',
        deckId: id,
        mode,
        // nothing is bound to stay in a side deck
        min: mode ? undefined : lockedCopies(card, saved, previousDeck) || undefined,
        limit: collectionDeckLimit(card, collection, ignoreCollection),
      },
    [id, mode, saved, previousDeck, collection, ignoreCollection],
  );
  return {
    tabooSetId,
    snapshot,
    refresh: ownCards && refresh,
    controlFor,
    section: deck && {
      title: titleOf(deck),
      query: ownCards && and(storyOnly && query, ownCards),
      isForbidden,
    },
  };
}

const NO_CODES: readonly string[] = [];
const NO_SLOTS: Slots = {};

/** One investigator may take cards with rare traits only, so what is allowed changes with the deck. */
function useForbidden(investigator: Card | undefined, id: DeckId | undefined, tabooSetId: number | undefined) {
  const applies = investigator?.code === THE_INSANE_CODE;
  const slots = useOpenDeck(applies ? id : undefined, (edits) => edits.slots) ?? NO_SLOTS;
  const codes = useMemo(() => (applies ? Object.keys(slots) : NO_CODES), [applies, slots]);
  const [cards] = usePlayerCards(codes, tabooSetId);
  return useMemo(
    () => (applies && cards ? forbiddenByTraits(investigator, slots, cards) : undefined),
    [applies, investigator, slots, cards],
  );
}
