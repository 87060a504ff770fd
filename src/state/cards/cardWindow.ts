import { useEffect, useRef, useState } from 'react';
import { c } from '@/carddb/queries';
import { sql } from '@/carddb/sql';
import type { Card, CardsMap } from '@/model/card';
import { codesToLoad } from './codesToLoad';
import { cardDatabase } from './database';
import { useTabooSetId } from './tabooSets';
import { useMounted } from './useMounted';

/** The cards around one place of a long list of codes, for a screen that turns from one to the next. */

const byCode = (cards: readonly Card[]): CardsMap => Object.fromEntries(cards.map((card) => [card.code, card]));

/** Starts with the cards that the caller has, and reads on as the index moves. */
export function useCardWindow(
  codes: readonly string[],
  index: number,
  initialCards: readonly Card[],
  tabooSetOverride: number | undefined,
): CardsMap {
  const tabooSetId = useTabooSetId(tabooSetOverride);
  const [cards, setCards] = useState(() => byCode(initialCards));
  // A code that the database doesn't have stays here, so that it isn't asked for over and over.
  const asked = useRef(new Set<string>());
  const open = useMounted();
  useEffect(() => {
    const wanted = codesToLoad(codes, index, (code) => !!cards[code] || asked.current.has(code));
    if (!wanted.length) return;
    for (const code of wanted) asked.current.add(code);
    cardDatabase()
      .getCards(sql`${c.code} IN (${wanted})`, tabooSetId)
      .then(
        (found) => {
          if (open.current) setCards((before) => ({ ...before, ...byCode(found) }));
        },
        (error: unknown) => {
          console.error('Cards could not be read', error);
          for (const code of wanted) asked.current.delete(code);
        },
      );
  }, [codes, index, cards, tabooSetId]);
  return cards;
}
