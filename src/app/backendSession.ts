import { onNetworkStatus } from '@/platform/network';
import { account } from '@/state/account/account';
import { tellOfEndedSignIns } from '@/state/account/endedSignIn';
import { syncSettings } from '@/state/settings/remoteSettings';
import { sessions, store } from '@/state/store/store';

const RETRY_DELAY = 5000;

/** Before the first screen, which may ask for it. Not as this file loads: the bundler puts that off until its first use. */
export function provideSession(): void {
  sessions.provide(async () => (await import('./online')).startSession());
}

function loadIfNeeded() {
  // Without a user it only clears away what the last one left.
  if (!account.userId() && !Object.keys(store.getState().decks.syncedDecks ?? {}).length) return;
  sessions.load().catch((error: unknown) => {
    console.warn('The session of the account backend is loaded later', error);
    setTimeout(loadIfNeeded, RETRY_DELAY);
  });
}

let following = false;

/** Loads the session and the settings as soon as somebody is signed in. The first screen doesn't wait for them. */
export function followAccount(): void {
  if (following) return;
  following = true;
  tellOfEndedSignIns();
  account.resume();
  const readSettings = () => store.dispatch(syncSettings());
  for (const follow of [loadIfNeeded, readSettings]) {
    account.subscribe(follow);
    follow();
  }
  onNetworkStatus(readSettings);
}
