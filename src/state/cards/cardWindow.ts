import { useEffect, useState } from 'react';
import { c } from '@/carddb/queries';
import { sql } from '@/carddb/sql';
import type { Card, CardsMap } from '@/model/card';
import { codesToLoad } from './codesToLoad';
import { cardDatabase } from './database';
import { useTabooSetId } from './tabooSets';
import { useCardData } from './useCardData';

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
  const cardData = useCardData();
  const [read, setRead] = useState(() => ({
    tabooSetId,
    cardData,
    cards: byCode(initialCards),
    // also those that the database doesn't have, so that they aren't asked for over and over
    known: new Set(initialCards.map(({ code }) => code)),
  }));
  if (read.tabooSetId !== tabooSetId || read.cardData !== cardData) {
    // the former cards stay until the new ones are there
    setRead({ tabooSetId, cardData, cards: read.cards, known: new Set() });
  }
  const { cards, known } = read;
  useEffect(() => {
    const wanted = codesToLoad(codes, index, (code) => known.has(code));
    if (!wanted.length) return;
    for (const code of wanted) known.add(code);
    cardDatabase()
      .getCards(sql`${c.code} IN (${wanted})`, tabooSetId)
      .then(
        (found) =>
          setRead((now) => (now.known === known ? { ...now, cards: { ...now.cards, ...byCode(found) } } : now)),
        (error: unknown) => {
          console.error('Cards could not be read', error);
          for (const code of wanted) known.delete(code);
        },
      );
  }, [codes, index, known, tabooSetId]);
  return cards;
}
