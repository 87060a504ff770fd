/*
 * Checks against the real store that `watchOverStorage` ignores an uploaded local deck and reports
 * one that is not uploaded.
 */
import type { Deck } from '@/model/deck';
import { oldestFailure } from '@/state/failures';
import { store } from '@/state/store/store';
import { watchOverStorage } from './storageNotices';

// Refusing to keep storage is what leads `askToKeep` on to the notice.
vi.mock('@/platform/keepStorage', () => ({ keepStorage: async () => false }));
vi.mock('@/ui/navigation/openScreens', () => ({ isTabInFront: () => true }));
vi.mock('@/ui/navigation/shell', () => ({ shell: {} }));

test('an uploaded deck is safe; one that is only here is worth a notice', async () => {
  const add = (uuid: string) =>
    store.dispatch({ type: 'NEW_DECK_AVAILABLE', id: { uuid, local: true }, deck: { uuid, local: true } as Deck });
  const deckId = { uuid: 'a', local: true } as const;
  store.dispatch({ type: 'SET_UPLOADED_DECKS', uploadedDecks: { a: { deckId, campaignId: [] } } });
  await watchOverStorage();
  add('a');
  // Silence can't be waited for, so a wrong notice gets 20 ms to turn up.
  await new Promise((done) => setTimeout(done, 20));
  expect(oldestFailure()).toBeUndefined();
  add('b');
  await vi.waitFor(() => expect(oldestFailure()?.title).toBe('Keep what you make'));
});
