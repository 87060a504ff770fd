/*
 * Shows the cards of a screen as one long list of sections that loads more while the user scrolls.
 * `useSectionFeed` turns queries, search term and sorts into a flat run of items; the list draws
 * each by its type and gets its height from `itemHeight`. Buttons among the items carry an action,
 * which goes back to the feed or opens a screen. The callbacks read the feed through a ref and the
 * footer reads a context, so that a change of either doesn't replace the function that draws the
 * rows.
 */
import { createContext, type ReactNode, type RefObject, useCallback, useContext, useRef } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import type { Sql } from '@/carddb/sql';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import type { FilterState } from '@/model/filters';
import type { SortType } from '@/model/sort';
import { useSameQuery } from '@/state/cardQueries';
import { useDbFilterSet } from '@/state/filters';
import { useLanguage } from '@/state/LanguageContext';
import { useSettingValue } from '@/state/settings';
import { useTabooSetId } from '@/state/tabooSets';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import { cardSectionHeaderHeight, kelmoraButtonHeight, rowHeight } from '@/ui/metrics';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { showCard, showCardSwipe } from '@/ui/openers/cards';
import type { OnScroll } from '@/ui/search/CollapsibleSearchBox';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { CardSearchResult } from './CardSearchResult';
import { CardSectionHeader } from './CardSectionHeader';
import type { FeedAction, FeedItem } from './cardFeed';
import { LoadingCardSearchResult } from './LoadingCardSearchResult';
import { type SectionFeed, useSectionFeed } from './useSectionFeed';

interface CardResultListProps {
  componentId: ComponentId;
  /** The filter set of the list. */
  filterId: string;
  /** The cards of the screen; what the user filters and searches for comes on top. */
  query: Sql;
  /**
   * Only its taboo set is read here; what the filters select comes in as `filterQuery`.
   */
  filters?: FilterState;
  filterQuery?: Sql;
  textQuery?: Sql;
  searchTerm?: string;
  sorts: SortType[];
  /** Cards that the user doesn't own are listed like any other. */
  showNonCollection?: boolean;
  /** Below the cards. */
  expandSearchControls?: ReactNode;
  handleScroll?: OnScroll;
  /** Brings the search box back. */
  showHeader?: () => void;
}

/** The height of each item, which its view keeps exactly. */
export function itemHeight(item: FeedItem, fontScale: number, lang: string): number {
  // A new type of item needs a case both here and in `renderItem`.
  switch (item.type) {
    case 'button':
      return kelmoraButtonHeight(fontScale, lang);
    // A placeholder is as high as a card, so nothing below it moves when a card takes its place.
    case 'card':
    case 'loading':
      return rowHeight(fontScale);
    case 'header':
      return cardSectionHeaderHeight(item.header, fontScale);
    case 'text':
      // The room for the text grows with the font: 48 points at a scale of 1, 72 at 1.5, plus the
      // margins. `StatusText` sets this same height on its view, so a longer text doesn't make the
      // item higher.
      return 2 * m + 48 * fontScale + (item.paddingTop ?? 0);
  }
}

/** Cards in sections, loaded as the user scrolls. */
export function CardResultList(props: CardResultListProps) {
  const { componentId, filterId, query, filters, filterQuery, sorts, showHeader, expandSearchControls } = props;
  const { fontScale } = useStyle();
  const { lang } = useLanguage();
  const tabooSetId = useTabooSetId();
  useDbFilterSet(filterId, query, tabooSetId);

  // A taboo set from the filters goes before the user's own; with `||`, a 0 falls back to the
  // user's just like an absent one.
  const feed = useSectionFeed({
    query,
    filterQuery,
    textQuery: props.textQuery,
    searchTerm: props.searchTerm,
    sorts,
    tabooSetId: filters?.taboo_set || tabooSetId,
    showAllNonCollection: props.showNonCollection,
  });

  // The queries go through `useSameQuery` before they serve as dependencies, because objects built
  // anew for each render would look like a change every time.
  const cards = useSameQuery(query);
  const filtered = useSameQuery(filterQuery);
  // The text query and the search term are left out on purpose of the dependencies: typing alone
  // is no reason to bring the header back.
  useEffectUpdate(() => showHeader?.(), [cards, filtered, tabooSetId, sorts]);

  // Holds the feed of the latest render. `act` and `openCard` can thus stay the same functions
  // while the feed grows, and still work on its current state when they are called.
  const latest = useRef(feed);
  latest.current = feed;
  const openCard = useOpenCard(componentId, latest, filters?.taboo_set);
  // The first three actions change the feed in place, the other two leave for another screen. Just
  // a new `componentId` makes a new function.
  const act = useCallback(
    (action: FeedAction) => {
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
          // The user may have been typing a search; the keyboard could otherwise stay up over the
          // new screen.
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

  // Keeps its identity as long as `act` and `openCard` do, since a new function would make the
  // list draw its rows again. Anything that changes often must be reached through the ref instead
  // of the dependencies.
  const renderItem = useCallback(
    (item: FeedItem) => {
      switch (item.type) {
        case 'card':
          return <CardSearchResult id={item.id} card={item.card} onPressId={openCard} backgroundColor="transparent" />;
        case 'header':
          return <CardSectionHeader section={item.header} />;
        case 'loading':
          return <LoadingCardSearchResult />;
        case 'button':
          return <KelmoraButton icon={item.icon} title={item.title} onPress={() => act(item.action)} />;
        case 'text':
          return <StatusText item={item} />;
      }
    },
    [act, openCard],
  );
  // Font scale and language are the two things besides the item that a height depends on, so a
  // change of either has to give the list a new function.
  const heightForItem = useCallback((item: FeedItem) => itemHeight(item, fontScale, lang), [fontScale, lang]);
  // Offering to widen the search makes no sense before there is a result, so the footer is empty
  // until then.
  const hasControls = feed.status !== 'loading' && feed.status !== 'failed';
  return (
    <FooterContext value={hasControls ? expandSearchControls : null}>
      <KelmoraLargeList
        key={feed.listKey}
        data={feed.feed}
        renderItem={renderItem}
        heightForItem={heightForItem}
        refreshing={feed.refreshing}
        onRefresh={feed.failed ? feed.retry : undefined}
        onLoading={feed.fetchMore}
        onScroll={props.handleScroll}
        renderFooter={FOOTER}
      />
    </FooterContext>
  );
}

/** The footer changes with each key press; a property of the list would draw all its rows again. */
const FooterContext = createContext<ReactNode>(null);
/**
 * Reads the context itself, so a new value renders this component and not the list.
 */
const Footer = () => useContext(FooterContext);
/**
 * Made once, so the list gets the same element each time.
 */
const FOOTER = <Footer />;

/** Opens a card among all of the list, or alone when the user prefers that. */
function useOpenCard(componentId: ComponentId, list: RefObject<SectionFeed>, tabooSet: number | undefined) {
  const { colors } = useStyle();
  const singleCard = useSettingValue('single_card');
  // A 0 is passed on as absent.
  const tabooSetId = tabooSet || undefined;
  return useCallback(
    (id: string, card: Card) => {
      if (singleCard) {
        showCard(componentId, card.code, card, colors, { showSpoilers: true, tabooSetId });
        return;
      }
      const { feed, fullFeed, showSpoilerCards } = list.current;
      // The feed also has headers, buttons and texts, which can't be swiped to.
      const items = feed.filter((item) => item.type === 'card');
      // The same card can stand in several sections, so the header of the pressed row is needed to
      // find the right place.
      const headerId = items.find((item) => item.id === id)?.headerId;
      // If a card stands at place 2 under one header and at 7 under another, a press on the second
      // opens 7. When no place matches, the -1 becomes 0 below and the swiping starts at the first
      // card.
      const index = fullFeed.findIndex((place) => place.id === card.id && place.headerId === headerId);
      showCardSwipe(
        componentId,
        fullFeed.map(({ code }) => code),
        Math.max(index, 0),
        colors,
        { initialCards: items.map((item) => item.card), showAllSpoilers: showSpoilerCards, tabooSetId, editable: true },
      );
    },
    [componentId, colors, singleCard, tabooSetId, list],
  );
}

/**
 * Its own top padding comes last in the styles and so replaces the general one; an explicit 0 is
 * kept.
 */
function StatusText({ item }: { item: Extract<FeedItem, { type: 'text' }> }) {
  const { borderStyle, fontScale, typography } = useStyle();
  const { lang } = useLanguage();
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
