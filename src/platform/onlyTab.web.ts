import { headStart } from './headStart';

/** Milliseconds that a page which is closing or loaded anew gets to let go, before the user is told of it. */
const PATIENCE = 500;

/** True when this page has the lock now; it keeps it until it is gone. */
const take = (options: LockOptions) =>
  new Promise<boolean>((resolve, reject) => {
    navigator.locks
      .request('app', options, (lock) => {
        resolve(!!lock);
        return lock && new Promise(() => {});
      })
      .catch((error: unknown) => (options.signal?.aborted ? resolve(false) : reject(error)));
  });

/**
 * Two tabs would overwrite each other's data, and only one can open the database: wait here before anything is read.
 * Browsers offer the lock on https and localhost only.
 */
export async function onlyTab(waiting: () => void): Promise<void> {
  // Without a time limit: a slow device would run over it and tell of a tab that isn't there.
  if ((await headStart?.locked) || (await take({ ifAvailable: true }))) return;
  // Again and again: a page that was left and is kept for "back" holds its lock until someone asks for it anew.
  while (!(await take({ signal: AbortSignal.timeout(PATIENCE) }))) waiting();
}
