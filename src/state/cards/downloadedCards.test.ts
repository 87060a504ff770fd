/*
 * Runs the phone form of the card download on one served card and checks that the stored section
 * titles are German while the rest of the app still reads English.
 */
import type { Insert } from '@/carddb/schema';
import { translate } from '@/content/i18n/translate';
import { servedCard, servedCards } from '../../../test/servedCards';

vi.mock('@/sync/cardData', () => ({ askForCards: async () => servedCards([servedCard({ code: '01' })]) }));

// the form for phones, which this runner wouldn't choose by itself
const { downloadedCards } = await vi.importActual<typeof import('./downloadedCards')>('./downloadedCards.ts');

test('cards come with section titles in their own language, and the app goes on in its own', async () => {
  const spoken = new Set<string>();
  // Fires only while the download yields the thread, so it hears the language the interface would
  // draw in between two inserts.
  const listener = setInterval(() => spoken.add(translate`Guardian`), 0);
  const { inserts } = await downloadedCards('de', () => {});
  clearInterval(listener);
  const texts = [...(inserts as Iterable<Insert>)].map(({ text }) => text).join();
  expect(texts).toContain("'Wächter'");
  expect([...spoken]).toEqual(['Guardian']);
});
