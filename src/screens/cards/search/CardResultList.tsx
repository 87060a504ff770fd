/*
 * Draws one flat feed of cards, headers, buttons and texts, and loads more of it as the user
 * scrolls. The queries, sorts and deck go into the section feed, whose items are mapped to views
 * by type and measured by a function that has to agree with those views. Presses on buttons in the
 * feed come back as actions, while presses on a card open it, alone or among its neighbours.
 * Handlers read the newest feed through a ref, and the content at both ends travels through a
 * context, so neither forces the rows to be drawn again.
 */
import { createContext, type ReactNode, type RefObject, useCallback, useContext, useRef } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import type { Sql } from '@/carddb/sql';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { CustomizedCardResult } from '@/components/cardList/CustomizedCardResult';
import { DECK_HEADER, type FeedAction, type FeedItem } from '@/components/cardList/cardFeed';
import { LoadingCardSearchResult } from '@/components/cardList/LoadingCardSearchResult';
import type { CardSectionHeaderData } from '@/components/cardList/sectionHeader';
import { type ListedDeck, useListedDeck } from '@/components/cardList/useListedDeck';
import { type SectionFeed, useSectionFeed } from '@/components/cardList/useSectionFeed';
import { showCard, showCardSwipe } from '@/components/openers/cards';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import type { Slots } from '@/model/deck';
import type { FilterState } from '@/model/filters';
import type { SortType } from '@/model/sort';
import { useDbFilterSet } from '@/state/cards/cardLists';
import { useTabooSetId } from '@/state/cards/tabooSets';
import { useSnapshotOutdated } from '@/state/decks/deckEdits';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSettingValue } from '@/state/settings/settings';
import { useSame } from '@/state/useSame';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useAnnouncement } from '@/ui/focus/useAnnouncement';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import { cardSectionHeaderHeight, kelmoraButtonHeight, rowHeight } from '@/ui/metrics';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import type { OnScroll } from '@/ui/search/CollapsibleSearchBox';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';

interface CardResultListProps {
  componentId: ComponentId;
  /** The filter set of the list. */
  filterId: string;
  /** The cards of the screen; what the user filters and searches for comes on top. */
  query: Sql;
  filters?: FilterState;
  filterQuery?: Sql;
  textQuery?: Sql;
  searchTerm?: string;
  sorts: SortType[];
  /** Cards that the user doesn't own are listed like any other. */
  showNonCollection?: boolean;
  /** The cards are chosen for it. */
  deck?: ListedDeck;
  /** Above the cards. */
  headerItems?: ReactNode;
  /** Below the cards. */
  expandSearchControls?: ReactNode;
  /** What is drawn over the end of the list needs so much room. */
  footerPadding?: number;
  handleScroll?: OnScroll;
  /** Brings the search box back. */
  showHeader?: () => void;
}

/** The height of each item, which its view keeps exactly. */
function itemHeight(item: FeedItem, fontScale: number, lang: string): number {
  switch (item.type) {
    case 'button':
      return kelmoraButtonHeight(fontScale, lang);
    case 'card':
    case 'loading':
      return rowHeight(fontScale);
    case 'header':
      return cardSectionHeaderHeight(item.header, fontScale);
    // StatusText sets its own height from this same function, so the two can't drift apart. With a
    // font scale of 1 and a paddingTop of 8 it comes to 2 * m + 56.
    case 'text':
      return 2 * m + 48 * fontScale + (item.paddingTop ?? 0);
  }
}

/** Cards in sections, loaded as the user scrolls. */
export function CardResultList(props: CardResultListProps) {
  const { componentId, filterId, query, filters, filterQuery, sorts, showHeader, deck } = props;
  const { fontScale } = useStyle();
  const { lang } = useLanguage();
  const listed = useListedDeck(deck, query);
  const { controlFor, snapshot, refresh } = listed;
  const tabooSetId = useTabooSetId(listed.tabooSetId);
  useDbFilterSet(filterId, query, tabooSetId);

  // A taboo set chosen in the filters wins over the one of the deck or the settings. Because of
  // the ||, a filter value of 0 falls back just as undefined does: 4 over 2 gives 4, 0 over 2
  // gives 2.
  const feed = useSectionFeed({
    query,
    filterQuery,
    textQuery: props.textQuery,
    searchTerm: props.searchTerm,
    sorts,
    tabooSetId: filters?.taboo_set || tabooSetId,
    showAllNonCollection: props.showNonCollection,
    deck: listed.section,
  });

  // Counted from the full feed, not from the rows loaded so far, so the number doesn't grow while
  // the user scrolls.
  const count = feed.fullFeed.length;
  const notice = feed.feed.find((item) => item.type === 'text');
  // Nothing is announced until the feed has settled. A text in the feed, when there is one, is
  // read out instead of the count.
  useAnnouncement(
    feed.status === 'loading' || feed.status === 'searching'
      ? undefined
      : (notice?.text ?? translatePlural(pluralMessageId`${count} Card`, `${count} Vuzid`, count)),
  );

  const cards = useSame(query);
  const filtered = useSame(filterQuery);
  // The text query is not among the dependencies, so typing does not trigger this. Neither is
  // showHeader, whose identity may change without the list having changed.
  useEffectUpdate(() => showHeader?.(), [cards, filtered, tabooSetId, sorts]);

  // Written on each render, so that the callbacks below see the current feed without depending on
  // it. If they took the feed as a dependency, renderItem would change with every loaded page.
  const latest = useRef(feed);
  latest.current = feed;
  const openCard = useOpenCard(componentId, latest, filters?.taboo_set || listed.tabooSetId, deck);
  const act = useCallback(
    (action: FeedAction) => {
      // The keyboard is dismissed before another screen is pushed; the actions that stay in this
      // list leave it as it is.
      switch (action.type) {
        case 'expandHeader':
          latest.current.expandHeader(action.headerId);
          break;
        case 'showSpoilers':
          latest.current.revealSpoilers();
          break;
        case 'retry':
          latest.current.retry();
          break;
        case 'editCollection':
          Keyboard.dismiss();
          shell.push(componentId, 'My.Collection', {}, { topBar: { title: translate`Edit Collection` } });
          break;
        case 'editSpoilers':
          Keyboard.dismiss();
          shell.push(
            componentId,
            'My.Spoilers',
            {},
            { topBar: { title: translate`Spoiler Settings`, backTitle: translate`Back` } },
          );
          break;
      }
    },
    [componentId],
  );

  const renderItem = useCallback(
    (item: FeedItem) => {
      switch (item.type) {
        case 'card': {
          // Both kinds of row share these properties. A customizable card in a deck gets
          // controlFor itself, any other row the finished control for its card.
          const row = { id: item.id, card: item.card, onPressId: openCard, backgroundColor: 'transparent' };
          return deck && item.card.customization_options ? (
            <CustomizedCardResult {...row} deckId={deck.id} controlFor={controlFor} />
          ) : (
            <CardSearchResult {...row} control={controlFor(item.card)} />
          );
        }
        case 'header':
          // Only the header with this id can refresh the deck's list. Without a deck even that id
          // is drawn as a plain section header.
          return deck && item.id === DECK_HEADER ? (
            <DeckHeader section={item.header} deck={deck} snapshot={snapshot} refresh={refresh} />
          ) : (
            <CardSectionHeader section={item.header} investigator={deck?.investigator} />
          );
        case 'loading':
          return <LoadingCardSearchResult />;
        case 'button':
          return <KelmoraButton icon={item.icon} title={item.title} onPress={() => act(item.action)} />;
        case 'text':
          return <StatusText item={item} />;
      }
    },
    [act, openCard, deck, controlFor, snapshot, refresh],
  );
  const heightForItem = useCallback((item: FeedItem) => itemHeight(item, fontScale, lang), [fontScale, lang]);
  // The buttons below the cards stay while a search is running, but are absent during the first
  // load and after a failure. The padding of the footer remains either way.
  const hasControls = feed.status !== 'loading' && feed.status !== 'failed';
  const footer = (
    <View style={{ paddingBottom: props.footerPadding }}>{hasControls ? props.expandSearchControls : null}</View>
  );
  // A new listKey makes React mount a fresh list, which drops the old one's state. Pulling down
  // repeats the failed load if there was one, and otherwise refreshes the deck's list.
  return (
    <EndsContext value={{ header: props.headerItems, footer }}>
      <KelmoraLargeList
        key={feed.listKey}
        data={feed.feed}
        renderItem={renderItem}
        heightForItem={heightForItem}
        refreshing={feed.refreshing}
        onRefresh={feed.failed ? feed.retry : refresh}
        onLoading={feed.fetchMore}
        onScroll={props.handleScroll}
        renderHeader={renderHeader}
        renderFooter={FOOTER}
      />
    </EndsContext>
  );
}

/** What stands at the ends changes with each key press; properties of the list would draw all its rows again. */
const EndsContext = createContext<{ header?: ReactNode; footer?: ReactNode }>({});
/**
 * Being components, the ends can read the context themselves. What the list receives is a constant
 * function and a constant element, so new content redraws the ends and not the rows.
 */
const Header = () => useContext(EndsContext).header;
const renderHeader = () => <Header />;
const Footer = () => useContext(EndsContext).footer;
const FOOTER = <Footer />;

interface DeckHeaderProps {
  section: CardSectionHeaderData;
  deck: ListedDeck;
  snapshot: Slots;
  refresh?: () => void;
}

/** Can be pressed when the deck holds other cards than the list shows below. */
function DeckHeader({ section, deck, snapshot, refresh }: DeckHeaderProps) {
  // The snapshot holds the slots the list was built from. The onPress set below comes after the
  // spread, so it replaces any handler of the section and leaves the header inert while the
  // snapshot is current.
  const outdated = useSnapshotOutdated(deck.id, snapshot, deck.mode);
  return (
    <CardSectionHeader
      section={{ ...section, onPress: outdated ? refresh : undefined }}
      investigator={deck.investigator}
    />
  );
}

/** Opens a card among all of the list, or alone when the user prefers that. */
function useOpenCard(
  componentId: ComponentId,
  list: RefObject<SectionFeed>,
  tabooSetId: number | undefined,
  deck: ListedDeck | undefined,
) {
  const { colors } = useStyle();
  const singleCard = useSettingValue('single_card');
  return useCallback(
    (id: string, card: Card) => {
      if (singleCard) {
        showCard(componentId, card.code, card, colors, { showSpoilers: true, tabooSetId, deckId: deck?.id });
        return;
      }
      // Read at the time of the press, so that rows drawn earlier still open the feed as it is
      // now.
      const { feed, fullFeed, showSpoilerCards } = list.current;
      const items = feed.filter((item) => item.type === 'card');
      // A card may stand under more than one header, so its id alone does not tell which place was
      // pressed. The pressed row gives the header, and both together give the place.
      const headerId = items.find((item) => item.id === id)?.headerId;
      // With places A under h1, B under h1 and A under h2, pressing the last row gives index 2,
      // where the card's id alone would give 0. If no place matches, findIndex returns -1, and the
      // swipe starts at the first card. The swipe covers the codes of the full feed, while only
      // the loaded cards are handed over ready.
      const index = fullFeed.findIndex((place) => place.id === card.id && place.headerId === headerId);
      showCardSwipe(
        componentId,
        fullFeed.map(({ code }) => code),
        Math.max(index, 0),
        colors,
        {
          initialCards: items.map((item) => item.card),
          showAllSpoilers: showSpoilerCards,
          tabooSetId,
          deckId: deck?.id,
          investigator: deck?.investigator,
          controls: deck?.mode,
          editable: true,
        },
      );
    },
    [componentId, colors, singleCard, tabooSetId, list, deck],
  );
}

function StatusText({ item }: { item: Extract<FeedItem, { type: 'text' }> }) {
  const { borderStyle, fontScale, typography } = useStyle();
  const { lang } = useLanguage();
  // The style array ends with the computed height and paddingTop, so these override the padding of
  // the static style.
  return (
    <View
      style={[
        styles.status,
        borderStyle,
        item.border && styles.border,
        { height: itemHeight(item, fontScale, lang), paddingTop: item.paddingTop ?? m },
      ]}
    >
      <Text style={[typography.text, typography.center]}>{item.text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  status: { padding: m, alignItems: 'center', justifyContent: 'center' },
  border: { borderBottomWidth: 1 },
});
