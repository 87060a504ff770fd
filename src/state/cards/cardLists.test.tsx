/*
 * Lets two computations of the same list's filter ranges overlap and finish in the wrong order,
 * then removes the list during a third. Each `getTotals` call leaves its resolver in `answers`, so
 * the test decides when and with which level it ends.
 */
import { sql } from '@/carddb/sql';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '../store/createStore';
import { addDbFilterSet, removeFilterSet } from './cardLists';
import { cardDatabase } from './database';

test('only the newest query of a list tells what it can be filtered by, and none after the list has gone', async () => {
  const { store } = createAppStore(memoryKeyValue());
  const db = cardDatabase();
  const answers: ((xp: number) => void)[] = [];
  vi.spyOn(db, 'getCardGroupCount').mockResolvedValue([]);
  vi.spyOn(db, 'getTotals').mockImplementation(
    () => new Promise((answer) => answers.push((level) => answer({ level } as never))),
  );
  const add = () => store.dispatch(addDbFilterSet('list', sql`TRUE`, 0));
  const ranges = () => store.getState().filters.defaults.list?.level;

  const older = add();
  const newer = add();
  // Both runs ask equally often, so the first half of `answers` belongs to the older one.
  const perQuery = answers.length / 2;
  for (const answer of answers.slice(perQuery)) answer(3);
  await newer;
  for (const answer of answers.slice(0, perQuery)) answer(5);
  await older;
  expect(ranges()).toEqual([0, 3]);

  const last = add();
  store.dispatch(removeFilterSet('list'));
  // Resolvers that were used before ignore a second call.
  for (const answer of answers) answer(4);
  await last;
  expect(ranges()).toBeUndefined();
});
