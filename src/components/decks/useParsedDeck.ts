import { useEffect, useMemo, useRef, useState } from 'react';
import { codesToParse } from '@/deck/edits';
import { type DeckToParse, type ParsedDeck, parseDeck } from '@/deck/parse';
import type { CardsMap } from '@/model/card';
import type { Deck, DeckId, DeckMode, OpenDeckEdits } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { usePlayerCards } from '@/state/cards/playerCards';
import { useDeckEdits, useSimpleDeckEdits } from '@/state/decks/deckEdits';
import { useDeck } from '@/state/decks/decks';
import { useDeckWithFetch, useOwnsDeck } from '@/state/decks/websiteDecks';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSame } from '@/state/useSame';
import { useComponentVisible } from '@/ui/navigation/hooks';
import type { ComponentId } from '@/ui/navigation/screens';

/** An open deck with its cards, computed anew a moment after each change. */

export interface ParsedDeckResults {
  deck?: Deck;
  deckT?: LatestDeckModel;
  previousDeck?: Deck;
  /** Every card that the deck, its working copy and its previous version name. */
  cards?: CardsMap;
  /** In force: the one just chosen, else the deck's; 0 for none. */
  tabooSetId: number;
  deckEdits?: OpenDeckEdits;
  /** What callbacks read that run later. */
  deckEditsRef: Readonly<{ current: OpenDeckEdits | undefined }>;
  visible: boolean;
  parsedDeck?: ParsedDeck;
  parsedDeckRef: Readonly<{ current: ParsedDeck | undefined }>;
  /** Neither an older version, nor a friend's, nor of a website user who isn't signed in. */
  editable: boolean;
  mode: DeckMode;
  /** Some card is not in the database. */
  cardsMissing: boolean;
  /** The parsed deck doesn't show the latest change yet. */
  dirty: boolean;
}

const PARSE_DELAY_MS = 200;
const NO_CODES: readonly string[] = [];

/** A deck that another screen holds open. */
export function useParsedDeck(
  id: DeckId | undefined,
  componentId: ComponentId,
  initialMode?: DeckMode,
): ParsedDeckResults {
  return useResults(useDeck(id), useSimpleDeckEdits(id), componentId, initialMode);
}

/** For the deck's own screen: holds it open. `gone`: it was deleted on the deck website. */
export function useParsedDeckWithFetch(
  id: DeckId,
  componentId: ComponentId,
  initialMode?: DeckMode,
): ParsedDeckResults & { gone: boolean } {
  const [deckT, gone] = useDeckWithFetch(id);
  return { ...useResults(deckT, useDeckEdits(id, deckT, initialMode), componentId, initialMode), gone };
}

function useResults(
  deckT: LatestDeckModel | undefined,
  deckEdits: OpenDeckEdits | undefined,
  componentId: ComponentId,
  initialMode: DeckMode = 'view',
): ParsedDeckResults {
  const visible = useComponentVisible(componentId);
  const { listSeperator: listSeparator } = useLanguage();
  const tabooSetId = deckEdits?.tabooSetChange ?? deckT?.deck.taboo_id ?? 0;
  const owned = useOwnsDeck(deckT?.deck);
  // the same list while only counts change
  const codes = useSame(
    useMemo(() => (deckT && deckEdits ? codesToParse(deckT, deckEdits) : NO_CODES), [deckT, deckEdits]),
  );
  const [cards, loading, missing] = usePlayerCards(codes, tabooSetId);

  const current = useMemo(
    () => (deckT && deckEdits && cards && !loading ? editsToParse(deckT, deckEdits, cards, listSeparator) : undefined),
    [deckT, deckEdits, cards, loading, listSeparator],
  );
  const [settled, setSettled] = useState(current);
  if (!settled && current) setSettled(current);
  useEffect(() => {
    if (!visible || !current || current === settled) return;
    if (isParsed(current)) {
      // by the screen that lay over this one
      setSettled(current);
      return;
    }
    const timer = setTimeout(() => setSettled(current), PARSE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [visible, current, settled]);
  const parsedDeck = useMemo(() => settled && parseShared(settled), [settled]);

  return {
    deck: deckT?.deck,
    deckT,
    previousDeck: deckT?.previousDeck,
    cards,
    tabooSetId,
    deckEdits,
    deckEditsRef: useLatest(deckEdits),
    visible,
    parsedDeck,
    parsedDeckRef: useLatest(parsedDeck),
    editable: !!deckEdits?.editable && owned,
    mode: deckEdits?.mode ?? initialMode,
    cardsMissing: !loading && missing,
    dirty: current !== settled,
  };
}

function useLatest<T>(value: T): Readonly<{ current: T }> {
  const ref = useRef(value);
  ref.current = value;
  return ref;
}

export const editsToParse = (
  { deck, previousDeck, investigator }: LatestDeckModel,
  { meta, slots, ignoreDeckLimitSlots, side, xpAdjustment }: OpenDeckEdits,
  cards: CardsMap,
  listSeparator: string,
): DeckToParse => ({
  investigatorCode: investigator,
  meta,
  slots,
  ignoreDeckLimitSlots,
  sideSlots: side,
  cards,
  listSeparator,
  previousDeck,
  xpAdjustment,
  deck,
});

let latest: { toParse: DeckToParse; parsed: ParsedDeck | undefined } | undefined;

/** The screens that show a deck one over the other share its latest parse. */
export function parseShared(toParse: DeckToParse): ParsedDeck | undefined {
  if (!latest || !isParsed(toParse)) latest = { toParse, parsed: parseDeck(toParse) };
  return latest.parsed;
}

const isParsed = (toParse: DeckToParse) => !!latest && sameFields(latest.toParse, toParse);

const sameFields = (a: DeckToParse, b: DeckToParse) =>
  (Object.keys(a) as (keyof DeckToParse)[]).every((key) =>
    key === 'cards' ? sameCards(a.cards, b.cards) : a[key] === b[key],
  );
const sameCards = (a: CardsMap, b: CardsMap) => {
  const codes = Object.keys(a);
  return codes.length === Object.keys(b).length && codes.every((code) => a[code] === b[code]);
};
