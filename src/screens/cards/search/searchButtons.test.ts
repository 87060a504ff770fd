/*
 * Pins down which buttons are offered, and in which order, by comparing the titles alone. A row
 * names only the options that differ from `NONE`, so the empty row proves that a plain list
 * without a search gets no buttons.
 */
import { searchButtons } from './searchButtons';

const press = () => {};
const NONE = {
  searchTerm: '',
  searchText: false,
  searchBack: false,
  clearSearchTerm: press,
  toggleSearchText: press,
  toggleSearchBack: press,
  hasFilters: false,
  clearSearchFilters: press,
  mythosToggle: false,
  mythosMode: false,
  toggleMythosMode: press,
};

test.each([
  [{}, []],
  [{ hasFilters: true }, ['Clear search filters']],
  [
    { searchTerm: 'rat', mythosToggle: true },
    ['Clear "rat" search', 'Search game text', 'Search card backs', 'Search encounter cards'],
  ],
  [
    { searchTerm: 'rat', searchText: true, searchBack: true, mythosToggle: true, mythosMode: true, hasFilters: true },
    ['Clear "rat" search', 'Search player cards', 'Clear search filters'],
  ],
])('with %o', (options, titles) => {
  expect(searchButtons({ ...NONE, ...options }).map(({ title }) => title)).toEqual(titles);
});
