/*
 * Works out what a checklist for an open deck has to show. The codes from the deck's slots and its
 * saved slots drive a row query, while the cards already known for them lead to their bonded
 * cards; checklistItems joins the two. The result trails the query: while rows load or have
 * failed, the last finished items stay on show, and a failure adds a way to retry.
 */
import equal from 'fast-deep-equal';
import { useMemo, useRef } from 'react';
import { equalsFilter } from '@/carddb/filterQuery';
import type { ParsedDeckResults } from '@/components/decks/useParsedDeck';
import type { Card, CardsMap } from '@/model/card';
import { withCustomizations } from '@/model/customizations';
import type { DeckId } from '@/model/deck';
import type { SortType } from '@/model/sort';
import { useBondedFromCards } from '@/state/cards/bondedCards';
import { useRows } from '@/state/cards/cardRows';
import { useOpenDeck } from '@/state/decks/deckEdits';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSettingValue } from '@/state/settings/settings';
import { useSame } from '@/state/useSame';
import { type ChecklistItem, checklistItems } from './checklistItems';

interface Checklist {
  /** Absent until the cards are read; a new order replaces the old one when it is there. */
  items: readonly ChecklistItem[] | undefined;
  /** Absent while nothing went wrong. */
  retry?: () => void;
}

const NO_CODES: readonly string[] = [];
const NO_CARDS: CardsMap = {};

/** The cards that an open deck or its saved version holds, with those that are bonded to them. */
export function useChecklist(
  id: DeckId,
  { cards: known = NO_CARDS, parsedDeck, tabooSetId }: ParsedDeckResults,
  sorts: readonly SortType[],
): Checklist {
  const { listSeperator } = useLanguage();
  const ignoreQuotes = !useSettingValue('sort_quotes');
  // A card taken out since the last save stays listed, since both counts are added: 0 now and 2
  // saved gives 2. The selector builds a new array on each run, hence the comparison by content.
  const codes =
    useOpenDeck(
      id,
      ({ slots, saved }) =>
        Object.keys({ ...saved.slots, ...slots }).filter((code) => (slots[code] ?? 0) + (saved.slots?.[code] ?? 0) > 0),
      equal,
    ) ?? NO_CODES;
  const query = equalsFilter(codes, 'code', true);
  const rows = useRows(useSame(query && { query, sorts, tabooSetId, ignoreQuotes }));

  const customizations = parsedDeck?.customizations;
  const cards = useMemo(
    () =>
      codes.flatMap((code): Card[] => {
        // A code without a known card is skipped here, though the row query still asks for it.
        const card = known[code];
        return card ? [withCustomizations(card, listSeperator, customizations?.[code])] : [];
      }),
    [codes, known, listSeperator, customizations],
  );
  const [bonded] = useBondedFromCards(cards, sorts, tabooSetId);
  const items = useMemo(
    () => checklistItems(rows.cards, Object.fromEntries(cards.map((card) => [card.code, card])), bonded),
    [rows.cards, cards, bonded],
  );
  const shown = useRef<readonly ChecklistItem[]>(undefined);
  // Written while rendering, so fresh items are returned in this same pass and no second render is
  // needed.
  if (!rows.loading && !rows.failed) shown.current = items;
  return { items: shown.current, retry: rows.failed ? rows.retry : undefined };
}
