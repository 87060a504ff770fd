/*
 * Turns the state of a card search into an ordered list of buttons, which the caller draws. It
 * keeps no state: the handlers come in with the options and are passed on unchanged. The order of
 * the array is the order on screen.
 */
import { translate } from '@/content/i18n/translate';

interface SearchButton {
  icon: string;
  title: string;
  onPress: () => void;
}

interface SearchButtonsOptions {
  searchTerm: string;
  searchText: boolean;
  searchBack: boolean;
  clearSearchTerm: () => void;
  toggleSearchText: () => void;
  toggleSearchBack: () => void;
  hasFilters: boolean;
  clearSearchFilters: () => void;
  /** The screen can change between player cards and encounter cards. */
  mythosToggle: boolean;
  mythosMode: boolean;
  toggleMythosMode: () => void;
}

/** What stands below the found cards: ways to look further, and ways back. */
export function searchButtons(options: SearchButtonsOptions): SearchButton[] {
  const { searchTerm, searchText, searchBack, mythosMode } = options;
  // An entry whose condition fails becomes `false` and is filtered out below. With an empty term,
  // `mythosToggle` on and `mythosMode` off, only "Search encounter cards" remains. The buttons for
  // game text and card backs go away once their option is on, so from here they can only widen a
  // search.
  const buttons: (SearchButton | false)[] = [
    searchTerm !== '' && {
      icon: 'search',
      title: translate`Clear "${searchTerm}" search`,
      onPress: options.clearSearchTerm,
    },
    searchTerm !== '' &&
      !searchText && { icon: 'search', title: translate`Search game text`, onPress: options.toggleSearchText },
    searchTerm !== '' &&
      !searchBack && { icon: 'search', title: translate`Search card backs`, onPress: options.toggleSearchBack },
    options.mythosToggle && {
      icon: 'search',
      title: mythosMode ? translate`Search player cards` : translate`Search encounter cards`,
      onPress: options.toggleMythosMode,
    },
    options.hasFilters && {
      icon: 'filter-clear',
      title: translate`Clear search filters`,
      onPress: options.clearSearchFilters,
    },
  ];
  return buttons.filter((button) => button !== false);
}
