import { useCallback, useContext, useMemo, useRef, useState } from 'react';
import { and, type Sql } from '@/carddb/sql';
import type { Card, PartialCard } from '@/model/card';
import type { SortType } from '@/model/sort';
import { random } from '@/platform/random';
import { type RowsRequest, useCardFetcher, useRows } from '@/state/cards/cardRows';
import { usePackSpoilers, usePacksInCollection } from '@/state/cards/packs';
import { useSettingValue } from '@/state/settings/settings';
import { useSame } from '@/state/useSame';
import { useDebounced } from '@/ui/hooks/useDebounced';
import { searchBoxHeight } from '@/ui/metrics';
import { FocusContext } from '@/ui/navigation/hooks';
import { isAndroid } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import {
  buildSections,
  type FeedItem,
  type FeedStatus,
  feedStatus,
  getRandomLoadingMessage,
  resolveItems,
  statusItems,
} from './cardFeed';

/** The database hears of a search term when the user has stopped typing for so long. */
const SEARCH_DELAY = 500;
/** While the filter screens lie over the list, their count goes first: the list follows when the user has rested. */
const COVERED_DELAY = 400;
const NO_HEADERS: ReadonlySet<string> = new Set();

interface SectionFeedOptions {
  /** The cards of the screen. */
  query: Sql;
  filterQuery: Sql | undefined;
  /** What the search term asks for. */
  textQuery: Sql | undefined;
  searchTerm: string | undefined;
  sorts: readonly SortType[];
  tabooSetId: number;
  showAllNonCollection?: boolean;
  deck?: FeedDeck;
}

/** The deck whose cards are chosen. */
interface FeedDeck {
  /** Above its own cards. */
  title: string;
  /** Its own cards; nothing for an empty deck. */
  query: Sql | undefined;
  /** Cards that it may not take as it is now. */
  isForbidden?: (card: Card) => boolean;
}

/** What the user asked to see beyond the usual cards of a request. */
interface Revealed {
  request: RowsRequest | undefined;
  headers: ReadonlySet<string>;
  spoilers: boolean;
}

export interface SectionFeed {
  feed: readonly FeedItem[];
  /** Another one for each list of other cards, which begins at its top. */
  listKey: number;
  /** Stands in the place of the cards. */
  status: FeedStatus | undefined;
  /** All cards of the list in order, also those that aren't loaded yet. */
  fullFeed: readonly PartialCard[];
  refreshing: boolean;
  /** Reads the next cards; absent when all are there. */
  fetchMore?: () => void;
  showSpoilerCards: boolean;
  expandHeader: (headerId: string) => void;
  revealSpoilers: () => void;
  /** A read failed, also when it was repeated. */
  failed: boolean;
  retry: () => void;
}

export function useSectionFeed(options: SectionFeedOptions): SectionFeed {
  const { query, filterQuery, searchTerm, sorts, tabooSetId, showAllNonCollection } = options;
  const { fontScale } = useStyle();
  const ignoreQuotes = !useSettingValue('sort_quotes');
  const ignoreCollection = useSettingValue('ignore_collection');
  const collection = usePacksInCollection();
  const packSpoilers = usePackSpoilers();

  const textQuery = useSame(options.textQuery);
  const typed = useDebounced(textQuery, SEARCH_DELAY);
  const base = { sorts, tabooSetId, ignoreQuotes };
  const search = useSame(textQuery && typed && { ...base, query: and(query, filterQuery, typed) });
  const latest = useSame({ ...base, query: and(query, filterQuery) });
  const rested = useDebounced(latest, COVERED_DELAY);
  const request = useContext(FocusContext) ? latest : rested;
  const found = useRows(search);
  const all = useRows(request);
  const rows = textQuery ? found : all;
  // few enough to be searched at each key press
  const { title: deckTitle, query: deckQuery, isForbidden } = options.deck ?? {};
  const own = useRows(useSame(deckQuery && { ...base, query: and(deckQuery, filterQuery, textQuery) }));
  const failedToRead = rows.failed || own.failed;

  const [lastRevealed, setRevealed] = useState<Revealed>();
  const revealed = lastRevealed?.request === request ? lastRevealed : undefined;
  const showSpoilerCards = !!revealed?.spoilers;
  const expandedHeaders = revealed?.headers ?? NO_HEADERS;
  const reveal = useCallback(
    (change: (old: Revealed) => Partial<Revealed>) =>
      setRevealed((last) => {
        const old: Revealed =
          last && last.request === request ? last : { request, headers: NO_HEADERS, spoilers: false };
        return { ...old, ...change(old) };
      }),
    [request],
  );

  const sections = useMemo(
    () =>
      buildSections(rows.cards, {
        deck: deckTitle ? { title: deckTitle, cards: own.cards } : undefined,
        collection,
        ignoreCollection,
        showAllNonCollection,
        spoilers: packSpoilers,
        showSpoilerCards,
        expandedHeaders,
      }),
    [
      deckTitle,
      own.cards,
      rows.cards,
      collection,
      ignoreCollection,
      showAllNonCollection,
      packSpoilers,
      showSpoilerCards,
      expandedHeaders,
    ],
  );
  const reading = rows.loading || (own.loading && !own.cards.length);
  const fetcher = useCardFetcher(sections.fullFeed, reading);

  // What is on screen stays until the first card of the next list can be drawn.
  const [first] = sections.fullFeed;
  const ready = first ? fetcher.cards.has(first.id) : !own.loading;
  const shown = useRef({ sections, rows: rows.cards, listKey: 0 });
  if (ready && shown.current.sections !== sections) {
    const { rows: before, listKey } = shown.current;
    shown.current = { sections, rows: rows.cards, listKey: before === rows.cards ? listKey : listKey + 1 };
  }
  const { sections: current, listKey } = shown.current;
  const failed = failedToRead || (fetcher.failed && !ready);
  const resolved = useMemo(
    () => resolveItems(current, fetcher.cards, { showSpoilerCards, failed: fetcher.failed, isForbidden }),
    [current, fetcher.cards, fetcher.failed, showSpoilerCards, isForbidden],
  );

  const loading = rows.loading || !ready || (!!textQuery && typed !== textQuery);
  const status = feedStatus({ ...resolved, loading, searchTerm, failed });
  const loadingMessage = useMemo(() => (status === 'loading' ? getRandomLoadingMessage(random) : ''), [status]);
  const feed = useMemo(() => {
    const loadingPadding = m + (isAndroid ? searchBoxHeight(fontScale) : 0);
    return status ? statusItems(status, { searchTerm, loadingMessage, loadingPadding }) : resolved.items;
  }, [status, searchTerm, loadingMessage, fontScale, resolved]);

  const { fetchMore } = fetcher;
  return {
    feed,
    status,
    listKey,
    fullFeed: current.fullFeed,
    refreshing: loading && !failed,
    fetchMore,
    showSpoilerCards,
    expandHeader: useCallback((id) => reveal(({ headers }) => ({ headers: new Set([...headers, id]) })), [reveal]),
    revealSpoilers: useCallback(() => reveal(() => ({ spoilers: true })), [reveal]),
    failed,
    retry: () => {
      if (rows.failed) rows.retry();
      if (own.failed) own.retry();
      if (!failedToRead) fetchMore?.();
    },
  };
}
