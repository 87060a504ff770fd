import { useMemo } from 'react';
import { editsToParse } from '@/components/decks/useParsedDeck';
import { codesToParse } from '@/deck/edits';
import { type ParsedDeck, parseDeck } from '@/deck/parse';
import type { CardsMap } from '@/model/card';
import type { OpenDeckEdits } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { usePlayerCards } from '@/state/cards/playerCards';
import { useLanguage } from '@/state/settings/LanguageContext';

interface DeckVersion {
  version: LatestDeckModel;
  /** What the version holds: as it is stored, or with what is unsaved. */
  edits: OpenDeckEdits;
}

/**
 * Several versions of a deck at once; nothing until their cards are read. Versions whose investigator is unknown are
 * left out. Keep the list the same object while nothing changed.
 */
export function useParsedVersions(
  versions: readonly DeckVersion[],
  tabooSetId: number,
): [versions: ParsedDeck[] | undefined, cards: CardsMap] {
  const { listSeperator: listSeparator } = useLanguage();
  const codes = useMemo(
    () => [...new Set(versions.flatMap(({ version, edits }) => codesToParse(version, edits)))],
    [versions],
  );
  const [cards = NO_CARDS, loading] = usePlayerCards(codes, tabooSetId);
  const parsed = useMemo(
    () =>
      loading
        ? undefined
        : versions.flatMap(({ version, edits }) => parseDeck(editsToParse(version, edits, cards, listSeparator)) ?? []),
    [versions, cards, loading, listSeparator],
  );
  return [parsed, cards];
}

const NO_CARDS: CardsMap = {};
