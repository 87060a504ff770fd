import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { Card, PartialCard } from '@/model/card';
import { type Collection, cardInCollection } from '@/model/collection';
import type { CardSectionHeaderData } from './sectionHeader';

/**
 * What a card list shows, as plain records. Light rows of all cards that match are divided into sections; whole cards
 * come in batches, and the list goes as far as they do.
 */

/** What the buttons between the cards do. */
export type FeedAction =
  | { type: 'expandHeader'; headerId: string }
  | { type: 'editCollection' }
  | { type: 'showSpoilers' }
  | { type: 'editSpoilers' }
  | { type: 'retry' };

interface HeaderItem {
  type: 'header';
  id: string;
  header: CardSectionHeaderData;
}

interface ButtonItem {
  type: 'button';
  id: string;
  icon: string;
  title: string;
  action: FeedAction;
}

/** The place of a card, which may not be loaded yet. */
interface PlaceItem {
  type: 'place';
  card: PartialCard;
  /** Among the deck's own cards. */
  inDeck?: boolean;
}

type SectionItem = HeaderItem | ButtonItem | PlaceItem;

export interface CardItem {
  type: 'card';
  id: string;
  headerId: string;
  card: Card;
}

export type FeedItem =
  | HeaderItem
  | ButtonItem
  | CardItem
  | { type: 'loading'; id: string }
  | { type: 'text'; id: string; text: string; border?: boolean; paddingTop?: number };

/** The title over a deck's own cards: its press reads them anew. */
export const DECK_HEADER = 'deck_superheader';

export interface DeckSection {
  title: string;
  cards: readonly PartialCard[];
}

export interface SectionOptions {
  /** Stands before all others. */
  deck?: DeckSection;
  collection: Collection;
  ignoreCollection: boolean;
  /** The screen lists cards that the user doesn't own like any other. */
  showAllNonCollection?: boolean;
  /** The packs whose spoilers the user wants to see. */
  spoilers: Readonly<Record<string, boolean | undefined>>;
  /** Hidden spoilers follow at the end. */
  showSpoilerCards: boolean;
  /** The headers whose cards outside the collection are shown. */
  expandedHeaders: ReadonlySet<string>;
}

interface Sections {
  items: SectionItem[];
  /** The cards that have a place, in order. */
  fullFeed: PartialCard[];
  spoilerCardsCount: number;
}

export function buildSections(cards: readonly PartialCard[], options: SectionOptions): Sections {
  const { collection, spoilers, expandedHeaders } = options;
  const showAll = options.showAllNonCollection || options.ignoreCollection;
  const owned = (card: PartialCard) =>
    (card.pack_code === 'core' && !collection.no_core) || cardInCollection(card, collection);
  const isHidden = (card: PartialCard) => !!card.spoiler && !spoilers[card.pack_code];

  const items = options.deck?.cards.length ? deckItems(options.deck) : [];
  const fullFeed = items.flatMap((item) => (item.type === 'place' ? item.card : []));
  const place = (card: PartialCard) => {
    items.push({ type: 'place', card });
    fullFeed.push(card);
  };
  let header: string | undefined;
  let heldBack: PartialCard[] = [];
  const closeHeader = (section: number) => {
    if (!heldBack.length || header === undefined) return;
    if (expandedHeaders.has(header)) {
      heldBack.forEach(place);
      items.push({
        type: 'button',
        id: `${section}_enc_${header}`,
        icon: 'edit',
        title: translate`Edit Collection`,
        action: { type: 'editCollection' },
      });
    } else {
      const count = heldBack.length;
      items.push({
        type: 'button',
        id: `${section}_nc_${header}`,
        icon: 'show',
        title: translatePlural(
          pluralMessageId`Show ${count} non-collection card`,
          `Show ${count} non-collection cards`,
          count,
        ),
        action: { type: 'expandHeader', headerId: header },
      });
    }
    heldBack = [];
  };

  const hidden = cards.filter(isHidden);
  const visible = hidden.length ? cards.filter((card) => !isHidden(card)) : cards;
  const sections = options.showSpoilerCards ? [visible, hidden] : [visible];
  sections.forEach((section, index) => {
    for (const card of section) {
      if (card.headerId !== header) {
        closeHeader(index);
        header = card.headerId;
        items.push({ type: 'header', id: `${index}_${header}`, header: { subTitle: card.headerTitle } });
      }
      if (showAll || owned(card)) place(card);
      else heldBack.push(card);
    }
  });
  closeHeader(sections.length - 1);
  return { items, fullFeed, spoilerCardsCount: hidden.length };
}

/** A card of the deck has a second place among all others, so these go by headers of their own. */
function deckItems({ title, cards }: DeckSection): SectionItem[] {
  const items: SectionItem[] = [
    { type: 'header', id: DECK_HEADER, header: { superTitle: title, superTitleIcon: 'refresh' } },
  ];
  let header: string | undefined;
  for (const card of cards) {
    const headerId = `deck_${card.headerId}`;
    if (headerId !== header) items.push({ type: 'header', id: headerId, header: { subTitle: card.headerTitle } });
    header = headerId;
    items.push({ type: 'place', card: { ...card, headerId }, inDeck: true });
  }
  items.push({ type: 'header', id: 'all_cards', header: { superTitle: translate`All Eligible Vuzid` } });
  return items;
}

/** Whole cards by row id; `null` for a row that has none. */
type LoadedCards = ReadonlyMap<string, Card | null>;

interface ResolveOptions {
  showSpoilerCards: boolean;
  /** Some cards couldn't be read. */
  failed?: boolean;
  /** Cards that the deck may not take as it is now; its own stay. */
  isForbidden?: (card: Card) => boolean;
}

interface ResolvedItems {
  items: FeedItem[];
  /** Some cards are there. */
  hasCards: boolean;
  /** Some aren't. */
  missing: boolean;
}

/**
 * Puts the loaded cards in their places. One missing stretch shows as a loading row; at the first of several the list
 * ends. After a failure that row becomes a button.
 */
export function resolveItems(
  { items: sections, spoilerCardsCount }: Sections,
  loaded: LoadedCards,
  { showSpoilerCards, failed, isForbidden }: ResolveOptions,
): ResolvedItems {
  const gaps = countGaps(sections, loaded);
  const items: FeedItem[] = [];
  let hasCards = false;
  let inGap = false;
  for (const item of sections) {
    if (item.type !== 'place') {
      items.push(item);
      inGap = false;
      continue;
    }
    const { id, headerId } = item.card;
    const card = loaded.get(id);
    if (card && !item.inDeck && isForbidden?.(card)) continue;
    if (card) {
      items.push({ type: 'card', id: `${headerId}.${id}`, headerId, card });
      hasCards = true;
      inGap = false;
    } else if (card === undefined && !inGap) {
      items.push(failed ? retryButton() : { type: 'loading', id });
      if (gaps > 1) break;
      inGap = true;
    }
  }
  if (!gaps && spoilerCardsCount) items.push(spoilerButton(spoilerCardsCount, showSpoilerCards));
  return { items, hasCards, missing: gaps > 0 };
}

function countGaps(sections: readonly SectionItem[], loaded: LoadedCards): number {
  let gaps = 0;
  let inGap = false;
  for (const item of sections) {
    // a gap goes on behind a button
    if (item.type === 'header') inGap = false;
    if (item.type !== 'place') continue;
    const card = loaded.get(item.card.id);
    if (card) inGap = false;
    else if (card === undefined && !inGap) {
      gaps++;
      inGap = true;
    }
  }
  return gaps;
}

/** What stands below the last card for the spoilers that the user doesn't want to see unasked. */
function spoilerButton(count: number, shown: boolean): ButtonItem {
  if (shown) {
    return {
      type: 'button',
      id: 'edit_spoilers',
      icon: 'edit',
      title: translate`Edit spoiler settings`,
      action: { type: 'editSpoilers' },
    };
  }
  return {
    type: 'button',
    id: 'show_spoilers',
    icon: 'expand',
    title: translatePlural(pluralMessageId`Show ${count} spoiler`, `Show ${count} spoilers`, count),
    action: { type: 'showSpoilers' },
  };
}

const retryButton = (): ButtonItem => ({
  type: 'button',
  id: 'retry',
  icon: 'search',
  title: translate`Try again`,
  action: { type: 'retry' },
});

export type FeedStatus = 'failed' | 'loading' | 'searching' | 'none';

interface FeedState extends ResolvedItems {
  /** Another list, or its first cards, are on the way. */
  loading: boolean;
  searchTerm: string | undefined;
  failed: boolean;
}

/** What stands in the place of the items while there are none to show. */
export function feedStatus(state: FeedState): FeedStatus | undefined {
  const { items, hasCards, missing, loading, searchTerm, failed } = state;
  if (failed) return 'failed';
  if (items.length && (hasCards || !missing)) return undefined;
  if (loading || missing) return searchTerm ? 'searching' : 'loading';
  return 'none';
}

interface StatusTexts {
  searchTerm: string | undefined;
  loadingMessage: string;
  /** Above that message. */
  loadingPadding: number;
}

export function statusItems(status: FeedStatus, texts: StatusTexts): FeedItem[] {
  const { searchTerm, loadingMessage, loadingPadding } = texts;
  switch (status) {
    case 'failed':
      return [{ type: 'text', id: 'failed', text: translate`Something went wrong` }, retryButton()];
    case 'loading':
      return [{ type: 'text', id: 'loading', text: loadingMessage, paddingTop: loadingPadding }];
    case 'searching':
      return [{ type: 'text', id: 'searching', text: translate`Searching cards...` }];
    case 'none': {
      const text = searchTerm ? translate`No matching cards for "${searchTerm}"` : translate`No matching cards`;
      return [{ type: 'text', id: 'no_results_search', border: true, text }];
    }
  }
}

/** One of them stands where the cards are still loading. */
export function getRandomLoadingMessage(random: () => number = Math.random): string {
  const messages = [
    translate`Investigating for clues`,
    translate`Cursing at the tentacle token`,
    translate`Drawing a mythos card with surge`,
    translate`Placing doom on the agenda`,
    translate`Reticulating spines`,
    translate`Trying to make sense of the Time Warp FAQ`,
    translate`Taking three damage and three horror`,
    translate`Up by 5, hope I don't draw the tentacle`,
  ];
  return messages[Math.floor(random() * messages.length)] ?? '';
}
