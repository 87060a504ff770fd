import { useMemo } from 'react';
import { parseCustomizations } from '@/deck/customizations';
import type { Card } from '@/model/card';
import { withCustomizations } from '@/model/customizations';
import type { DeckId } from '@/model/deck';
import { useOpenDeck } from '@/state/decks/deckEdits';
import { useLanguage } from '@/state/settings/LanguageContext';
import { CardSearchResult, type CardSearchResultProps } from './CardSearchResult';
import type { CardRowControl } from './controls/ControlComponent';

interface CustomizedCardProps extends Omit<CardSearchResultProps, 'control'> {
  card: Card;
  deckId: DeckId;
  controlFor: (card: Card) => CardRowControl | undefined;
}

/** The row of a customizable card, as the open deck has changed it. */
export function CustomizedCardResult({ card, deckId, controlFor, ...row }: CustomizedCardProps) {
  const { listSeperator } = useLanguage();
  const { code } = card;
  const key = `cus_${code}`;
  const decisions = useOpenDeck(deckId, ({ slots, meta }) => (slots[code] ? (meta[key] ?? '') : undefined));
  const shown = useMemo(() => {
    if (decisions === undefined) return card;
    // the cards that a choice names stand in the text only, which rows don't show
    const [choices] = parseCustomizations({ [key]: decisions }, { [code]: 1 }, { [code]: card }, undefined, undefined);
    return withCustomizations(card, listSeperator, choices[code]);
  }, [card, code, key, decisions, listSeperator]);
  return <CardSearchResult {...row} card={shown} control={controlFor(shown)} />;
}
