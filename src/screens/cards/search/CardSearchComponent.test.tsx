/*
 * Checks that the base query handed to the filter screens selects the same cards as the list. It
 * renders the search, takes the query from the properties of the filter button in the top bar, and
 * runs it on a small test database.
 */
import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { store } from '@/state/store/store';
import type { FilterScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { databaseWith } from '../../../../test/cardDatabase';
import { servedCard } from '../../../../test/servedCards';
import { CardSearchComponent } from './CardSearchComponent';

// Vitest hoists this call above the imports, so the factory has to load the test engine itself.
vi.mock('@/carddb/engine', async () => ({ openEngine: (await import('../../../../test/sqlite')).openTestEngine }));

test('the filter screens count and offer the cards that the list has', async () => {
  const merge = vi.spyOn(shell, 'mergeOptions').mockImplementation(() => {});
  render(
    <Provider store={store}>
      <CardSearchComponent componentId="browse" screenType="browse" mythosToggle />
    </Provider>,
  );
  // The filter button comes first among the right buttons, and carries a component with properties
  // only off Android.
  const [filter] = merge.mock.calls.flatMap(([, { topBar }]) => topBar?.rightButtons ?? []);
  const filters = filter?.component?.props as FilterScreenProps | undefined;
  const db = await databaseWith([
    servedCard({ code: 'listed' }),
    servedCard({ code: 'reprint', duplicate_of_code: 'listed' }),
    servedCard({ code: 'enemy', type_code: 'enemy', encounter_code: 'rats', deck_limit: 0 }),
    servedCard({ code: 'hidden', hidden: true }),
  ]);
  // Of the four cards a duplicate, an encounter card and a hidden one must drop out.
  expect((await db.getCards(filters?.baseQuery?.(undefined), 0)).map(({ code }) => code)).toEqual(['listed']);
});
