/*
 * Turns the slots of a generated deck into a parsed deck and shows it as a read-only card list.
 * The cards come from two sources, those the new deck already holds and those the draw could pick
 * from, and both the parser and the list need the merged map.
 */
import { useMemo } from 'react';
import { parseDeck } from '@/deck/parse';
import type { Card, CardsMap } from '@/model/card';
import { useLanguage } from '@/state/settings/LanguageContext';
import type { ComponentId } from '@/ui/navigation/screens';
import { useParsedDeckComponent } from '../shared/useParsedDeckComponent';
import type { NewDeck } from './useNewDeck';

interface GeneratedCardsProps {
  componentId: ComponentId;
  newDeck: NewDeck;
  back: Card;
  /** Those that may have been drawn. */
  cards: CardsMap;
}

/** The deck that chance has made. */
export function GeneratedCards({ componentId, newDeck, back, cards: drawn }: GeneratedCardsProps) {
  const { slots, meta, tabooSetId, cards: required } = newDeck;
  const { listSeperator } = useLanguage();
  // Where both maps have a code, the drawn card wins. Memoized because a new object on each render
  // would make parseDeck run again.
  const cards = useMemo(() => ({ ...required, ...drawn }), [required, drawn]);
  const parsedDeck = useMemo(
    () =>
      parseDeck({
        investigatorCode: back.code,
        meta,
        slots,
        ignoreDeckLimitSlots: {},
        sideSlots: {},
        cards,
        listSeparator: listSeperator,
      }),
    [back, meta, slots, cards, listSeperator],
  );
  const [list] = useParsedDeckComponent({
    componentId,
    parsedDeck,
    cards,
    meta,
    tabooSetId,
    mode: 'view',
    editable: false,
    visible: true,
  });
  return list;
}
