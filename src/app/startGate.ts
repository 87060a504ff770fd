import { onlyTab } from '@/platform/onlyTab';
import { account } from '@/state/account/account';
import { persistor } from '@/state/store/store';

let alone: Promise<void> | undefined;
let passing: Promise<void> | undefined;
let otherTab = false;
let tell = () => {};

/** What must be as the user left it before anything is drawn is restored. */
async function pass() {
  alone ??= onlyTab(() => {
    otherTab = true;
    tell();
  }).catch((error: unknown) => {
    alone = undefined; // the next try asks for the lock again
    throw error;
  });
  await alone;
  otherTab = false;
  await persistor.restored;
  // Only once the device can be read: a sign-in that can't be counts as none, and isn't asked for again.
  await account.restore();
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
