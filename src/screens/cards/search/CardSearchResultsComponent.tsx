/*
 * Holds what the user types and where it is searched for, and turns that into the queries of the
 * card list. Three queries come about separately: the screen's cards from listQuery, the user's
 * filters from the shared filter set, and the text search from the local state. The search box
 * owns the scroll handling and passes its handler and a way to show itself again down to the list.
 * For a deck, a bar floats over the list, which then keeps room free at its end.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { textQuery } from '@/carddb/textQuery';
import type { ListedDeck } from '@/components/cardList/useListedDeck';
import { translate } from '@/content/i18n/translate';
import type { SortType } from '@/model/sort';
import { useFilterQuery } from '@/state/cards/cardLists';
import { useFilterChanges, useFilterState } from '@/state/cards/filterSet';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSettingValue } from '@/state/settings/settings';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useFlag } from '@/ui/hooks/useToggles';
import type { ComponentId } from '@/ui/navigation/screens';
import { CollapsibleSearchBox } from '@/ui/search/CollapsibleSearchBox';
import { useStyle } from '@/ui/style/StyleContext';
import { CardResultList } from './CardResultList';
import { DeckSearchBar, deckBarSpace } from './DeckSearchBar';
import { SearchOptions, searchOptionsHeight } from './SearchOptions';
import { searchButtons } from './searchButtons';
import type { ListQuery } from './useListQuery';

interface CardSearchResultsProps {
  componentId: ComponentId;
  filterId: string;
  /** The cards are chosen for it. */
  deck?: ListedDeck;
  /** Above the cards. */
  headerItems?: ReactNode;
  /**
   * Builds the query from the current filters. It is a dependency of the memo below, so it should
   * keep its identity as long as it selects the same cards.
   */
  listQuery: ListQuery;
  mythosToggle: boolean;
  mythosMode: boolean;
  toggleMythosMode: () => void;
  showNonCollection?: boolean;
  selectedSorts: SortType[];
}

/** The search box over the cards that it finds. */
export function CardSearchResultsComponent(props: CardSearchResultsProps) {
  const { componentId, filterId, deck, listQuery, mythosToggle, mythosMode } = props;
  const { fontScale } = useStyle();
  const { lang } = useLanguage();
  // The term and the three flags live here and end with the screen, unlike the filters, which are
  // looked up by filterId.
  const [searchTerm, setSearchTerm] = useState('');
  const [searchText, toggleSearchText] = useFlag(false);
  const [searchFlavor, toggleSearchFlavor] = useFlag(false);
  const [searchBack, toggleSearchBack] = useFlag(false);
  const searchEnglish = useSettingValue('search_english');
  const filters = useFilterState(filterId);
  const filterQuery = useFilterQuery(filters);
  const { clear } = useFilterChanges(filterId);

  // Rebuilt only when one of its inputs changes, so that a render for another reason hands the
  // list the same query object.
  const found = useMemo(
    () => textQuery({ term: searchTerm, lang, searchText, searchFlavor, searchBack, searchEnglish }),
    [searchTerm, lang, searchText, searchFlavor, searchBack, searchEnglish],
  );
  const query = useMemo(() => listQuery(filters), [listQuery, filters]);

  // An undefined filterQuery means that no filter is set. The titles of the buttons serve as their
  // React keys further down, so no two of them may be the same.
  const buttons = searchButtons({
    searchTerm,
    searchText,
    searchBack,
    clearSearchTerm: () => setSearchTerm(''),
    toggleSearchText,
    toggleSearchBack,
    hasFilters: filterQuery !== undefined,
    clearSearchFilters: clear,
    mythosToggle,
    mythosMode,
    toggleMythosMode: props.toggleMythosMode,
  });
  // The search options report their height in advance through searchOptionsHeight, computed from
  // the same font scale as their rows. Without a deck, footerPadding is undefined and the list
  // ends right after its footer.
  return (
    <CollapsibleSearchBox
      prompt={translate`Search for a card`}
      searchTerm={searchTerm}
      onSearchChange={setSearchTerm}
      advancedOptions={{
        controls: (
          <SearchOptions
            {...{ searchText, searchFlavor, searchBack, toggleSearchText, toggleSearchFlavor, toggleSearchBack }}
          />
        ),
        height: searchOptionsHeight(fontScale),
      }}
    >
      {(handleScroll, showHeader) => (
        <>
          {/* first, as the tab key finds it: there may be thousands of rows */}
          {deck ? (
            <DeckSearchBar componentId={componentId} deck={deck} filterId={filterId} baseQuery={listQuery} />
          ) : null}
          <CardResultList
            componentId={componentId}
            filterId={filterId}
            deck={deck}
            headerItems={props.headerItems}
            query={query}
            filters={filters}
            filterQuery={filterQuery}
            textQuery={found}
            searchTerm={searchTerm}
            sorts={props.selectedSorts}
            showNonCollection={props.showNonCollection}
            handleScroll={handleScroll}
            showHeader={showHeader}
            expandSearchControls={buttons.map((button) => <KelmoraButton key={button.title} {...button} />)}
            footerPadding={deck && deckBarSpace(fontScale)}
          />
        </>
      )}
    </CollapsibleSearchBox>
  );
}
