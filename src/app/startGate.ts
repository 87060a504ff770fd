import { allScripts } from '@/platform/allScripts';
import { keyValue } from '@/platform/keyValue';
import { onlyTab } from '@/platform/onlyTab';
import { account } from '@/state/account/account';
import { persistor } from '@/state/store/store';
import { BACKEND_CACHE } from '@/sync/cacheKey';

/** The answers of the account backend are a copy, so the app also starts without them. */
async function restoreAccount() {
  try {
    if (await keyValue.get(BACKEND_CACHE)) await (await import('./online')).restoreBackendCache();
  } catch (error) {
    console.error('The answers of the account backend can not be restored', error);
  }
}

let alone: Promise<void> | undefined;
let passing: Promise<void> | undefined;
let otherTab = false;
let tell = () => {};

/** What must be as the user left it before anything is drawn is restored side by side. */
async function pass() {
  const scripts = allScripts();
  alone ??= onlyTab(() => {
    otherTab = true;
    tell();
  }).catch((error: unknown) => {
    alone = undefined; // the next try asks for the lock again
    throw error;
  });
  await alone;
  otherTab = false;
  await Promise.all([persistor.restored, account.restore(), scripts.then(restoreAccount)]);
}

/**
 * Resolves when the app may start. `waiting` is called while another browser tab has it open. The first call begins,
 * further ones join in; after a failure the next one tries again.
 */
export function passStartGate(waiting: () => void = () => {}): Promise<void> {
  tell = waiting;
  if (otherTab) waiting();
  passing ??= pass().catch((error: unknown) => {
    passing = undefined;
    throw error;
  });
  return passing;
}
