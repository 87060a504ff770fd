import { useMemo } from 'react';
import { draftQuery } from '@/carddb/draftQuery';
import type { CardPool } from '@/deck/random';
import type { Card, CardsMap } from '@/model/card';
import { INVESTIGATOR_SIDE_CARDS } from '@/model/cardCodes';
import { type Collection, ownsCard } from '@/model/collection';
import type { DeckMeta } from '@/model/deck';
import { useCardsFromQuery } from '../cards/cardQueries';
import { usePlayerCards } from '../cards/playerCards';

/** The cards out of which random decks are made and drafted: those of level 0 that the investigator may take. */

interface DraftableCardsOptions {
  investigatorCode: string | undefined;
  meta: DeckMeta;
  /** 0 for none. */
  tabooSetId: number;
  disabled?: boolean;
  inCollection: Collection;
  ignoreCollection: boolean;
  /** Cards for the extra deck. */
  mode?: 'extra';
}

export interface DraftableCards {
  /** The side whose rules the deck follows. */
  investigator?: Card;
  /** Absent while it is looked up and while it is disabled. */
  pool?: CardPool;
  /** Also cards that can't be drafted but may be in the deck. */
  cards: CardsMap;
}

export function useDraftableCards(options: DraftableCardsOptions): DraftableCards {
  const { investigatorCode, meta, tabooSetId, disabled, inCollection, ignoreCollection, mode } = options;
  const front = meta.alternate_front || investigatorCode;
  const back = meta.alternate_back || investigatorCode;
  const codes = useMemo(() => namedCodes(investigatorCode, front, back), [investigatorCode, front, back]);
  const [named] = usePlayerCards(codes, tabooSetId);
  const investigator = back ? named?.[back] : undefined;

  const query = useMemo(
    () => (investigator && !disabled ? draftQuery(investigator, meta, mode) : undefined),
    [investigator, disabled, meta, mode],
  );
  const [found, loading] = useCardsFromQuery({ query, tabooSetOverride: tabooSetId, guaranteeResults: true });
  const cards: CardsMap = useMemo(
    () => ({ ...named, ...Object.fromEntries(found.map((card) => [card.code, card])) }),
    [named, found],
  );
  const isThere = !!query && !loading;
  const pool = useMemo(() => {
    if (!isThere) return undefined;
    const owned = found.filter((card) => !card.has_restrictions && ownsCard(card, inCollection, ignoreCollection));
    return { codes: owned.map(({ code }) => code), cards, inCollection, ignoreCollection };
  }, [isThere, found, cards, inCollection, ignoreCollection]);
  return { investigator, pool, cards };
}

/** The investigator with both sides, and the cards that come with them. */
function namedCodes(...[code, front, back]: (string | undefined)[]): string[] {
  const sideCodes = [
    ...((front && INVESTIGATOR_SIDE_CARDS[front]?.front?.codes) || []),
    ...((back && INVESTIGATOR_SIDE_CARDS[back]?.back?.codes) || []),
  ];
  return [...new Set([...sideCodes, code, front, back])].filter((each) => each !== undefined);
}
