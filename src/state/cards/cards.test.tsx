/*
 * Downloads one card in English, then lets a change of language fail, and compares store and
 * database with what they held before.
 */
import { prepareCards } from '@/carddb/prepareCards';
import type { CardSource } from '@/carddb/syncCards';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { servedCard, servedCards } from '../../../test/servedCards';
import { createAppStore } from '../store/createStore';
import { fetchCards } from './cards';
import { cardDatabase } from './database';

// Vitest moves this call above the imports, so the factory has to import the test engine itself.
vi.mock('@/carddb/engine', async () => (await import('../../../test/sqlite')).engineModule);

const answer = servedCards([servedCard({ code: 'old' })]);
const source: CardSource = {
  cards: (lang) => prepareCards(answer, lang),
  cardsCache: async () => answer,
  rules: async () => [],
};
const offline = () => Promise.reject(new Error('offline'));
const noProgress = () => {};

test('a change of language that fails leaves all as it was', async () => {
  const { store } = createAppStore(memoryKeyValue());
  await store.dispatch(fetchCards(source, 'en', 'en', noProgress));
  const { packs } = store.getState();
  expect(packs.all).toHaveLength(1);

  // The stored language is `en`, so no cache is handed over for `uk` and a whole download is
  // tried. It rejects before any card could replace the stored one.
  await store.dispatch(fetchCards({ ...source, cards: offline }, 'uk', 'uk', noProgress));
  const { cards, settings } = store.getState();
  expect(cards).toMatchObject({ loading: false, error: 'offline', card_lang: 'en' });
  expect([settings.lang, store.getState().packs]).toEqual(['en', packs]);
  expect(await cardDatabase().countRows()).toBe(1);
});
