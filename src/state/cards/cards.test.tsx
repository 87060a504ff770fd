import { prepareCards } from '@/carddb/prepareCards';
import type { CardSource } from '@/carddb/syncCards';
import { changeLocale } from '@/content/i18n/languages';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { servedCard, servedCards } from '../../../test/servedCards';
import { createAppStore } from '../store/createStore';
import { fetchCards } from './cards';
import { cardDatabase } from './database';

vi.mock('@/carddb/engine', async () => (await import('../../../test/sqlite')).engineModule);
vi.mock(import('@/content/i18n/languages'), async (original) => ({
  ...(await original()),
  changeLocale: vi.fn(async () => {}),
}));

const answer = servedCards([servedCard({ code: 'old' })]);
const source: CardSource = {
  cards: (lang) => prepareCards(answer, lang),
  cardsCache: async () => answer,
  rules: async () => [],
};
const offline = () => Promise.reject(new Error('offline'));
const noProgress = () => {};

test('cards are stored with section titles in their own language, also where the app spoke another one', async () => {
  const { store } = createAppStore(memoryKeyValue());
  // German cards on a device that has since been set to English
  await store.dispatch(fetchCards(source, 'de', 'system', noProgress));
  vi.mocked(changeLocale).mockClear();

  await store.dispatch(fetchCards(source, 'de', 'de', noProgress));
  expect(changeLocale).toHaveBeenLastCalledWith('de');
});

test.each([
  ['the cards', () => {}, { ...source, cards: offline }],
  ['the texts of any language', () => vi.mocked(changeLocale).mockImplementation(offline), source],
])('a change of language that fails for %s leaves all as it was', async (_, breakTexts, failing) => {
  const { store } = createAppStore(memoryKeyValue());
  await store.dispatch(fetchCards(source, 'en', 'en', noProgress));
  const { packs } = store.getState();
  expect(packs.all).toHaveLength(1);

  breakTexts();
  await store.dispatch(fetchCards(failing, 'uk', 'uk', noProgress));
  const { cards, settings } = store.getState();
  expect(cards).toMatchObject({ loading: false, error: 'offline', card_lang: 'en' });
  expect([settings.lang, store.getState().packs]).toEqual(['en', packs]);
  expect(changeLocale).toHaveBeenLastCalledWith('en');
  expect(await cardDatabase().countRows()).toBe(1);
});
