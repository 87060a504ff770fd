/*
 * Narrows the user's decks by search term and tags, then hands the list component a slice that
 * grows as the user scrolls. The investigators of all decks are fetched first, because the filter
 * takes them along with the decks. Each row then loads its own full deck and investigator card, so
 * work for a deck starts when its row is rendered. Both the list and its rows are memoized, which
 * makes stable callbacks matter throughout.
 */
import { memo, type ReactElement, type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import type { MiniDeckModel } from '@/model/views';
import { useInvestigators, useSingleCard } from '@/state/cards/cardQueries';
import { type DeckToCampaignMap, useLatestDeck } from '@/state/decks/decks';
import { useSame } from '@/state/useSame';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import type { OnScroll } from '@/ui/search/CollapsibleSearchBox';
import { useStyle } from '@/ui/style/StyleContext';
import { filterDecks } from './filterDecks';
import { type DeckPress, ThinDeckListRow, type ThinDeckListRowProps } from './ThinDeckListRow';

/**
 * Both the first slice and the step by which it grows.
 */
const PAGE = 10;
/** With the usual size of text and one line of tags. */
const LEAST_ROW_HEIGHT = 134;

interface DeckListProps extends Pick<DeckListItemProps, 'deckToCampaign' | 'deckClicked' | 'editDeckTags'> {
  deckIds: readonly MiniDeckModel[];
  searchTerm: string;
  selectedTags: readonly string[];
  header: ReactNode;
  /**
   * Gets true when the filters leave nothing, which also happens to a user who has decks.
   */
  footer: (isEmpty: boolean) => ReactElement;
  onScroll: OnScroll;
  refreshing: boolean;
  onRefresh?: () => void;
}

/** The decks that search and tags leave, a page at a time. */
export const DeckList = memo(function DeckList(props: DeckListProps) {
  const { deckIds, searchTerm, selectedTags, header, footer, onScroll, deckToCampaign, deckClicked, editDeckTags } =
    props;
  // The set drops repeats, so ten decks of one investigator ask for one code. The array built here
  // is new on each render.
  const investigators = useInvestigators(useSame([...new Set(deckIds.map(({ investigator }) => investigator))]));
  const decks = useMemo(
    () => filterDecks(deckIds, investigators, searchTerm, selectedTags),
    [deckIds, investigators, searchTerm, selectedTags],
  );
  // The count stays when the search changes: after scrolling to 30, a new term shows up to 30
  // matches at once.
  const [count, setCount] = useState(PAGE);
  const shown = useMemo(() => decks.slice(0, count), [decks, count]);
  // Depends on the three shared props alone, so typing a search term does not make a new row
  // renderer.
  const renderItem = useCallback(
    (deck: MiniDeckModel) => (
      <DeckListItem
        key={deck.id.uuid}
        deckId={deck}
        deckToCampaign={deckToCampaign}
        deckClicked={deckClicked}
        editDeckTags={editDeckTags}
      />
    ),
    [deckToCampaign, deckClicked, editDeckTags],
  );
  const renderHeader = useCallback(() => header, [header]);
  // With 23 decks the count goes 10, 20, 30. At 30 it is no longer below 23, so `onLoading`
  // becomes undefined and the growth stops. The footer is told about the filtered decks, not about
  // the slice.
  return (
    <KelmoraLargeList
      data={shown}
      renderItem={renderItem}
      leastRowHeight={LEAST_ROW_HEIGHT}
      renderHeader={renderHeader}
      renderFooter={footer(!decks.length)}
      refreshing={props.refreshing}
      onRefresh={props.onRefresh}
      onLoading={count < decks.length ? () => setCount(count + PAGE) : undefined}
      onScroll={onScroll}
    />
  );
});

interface DeckListItemProps {
  deckId: MiniDeckModel;
  deckToCampaign: DeckToCampaignMap;
  deckClicked: DeckPress;
  editDeckTags?: ThinDeckListRowProps['editDeckTags'];
}

/**
 * Shows nothing until the deck itself is there. The card is looked up under the deck's own taboo
 * set, or 0 if it has none.
 */
const DeckListItem = memo(function DeckListItem(props: DeckListItemProps) {
  const { deckId, deckToCampaign, deckClicked, editDeckTags } = props;
  const { width } = useStyle();
  const deck = useLatestDeck(deckId, deckToCampaign);
  const [investigator, loading] = useSingleCard(deck?.investigator, 'player', deck?.deck.taboo_id ?? 0);
  // once looked for: a row that is pressed must not be shut by another look
  const searched = useRef(false);
  // Once a look has finished with the deck present, this stays true for the life of the row. A
  // later look that is loading again therefore can't turn an unknown investigator back into a
  // pending one. It must run before the return, which reads it.
  searched.current ||= !!deck && !loading;
  return deck ? (
    <ThinDeckListRow
      deck={deck}
      investigator={investigator}
      unknown={!investigator && searched.current}
      width={width}
      onPress={deckClicked}
      editDeckTags={editDeckTags}
    />
  ) : null;
});
