/**
 * Two tabs would overwrite each other's data, and only one can open the database: wait here before anything is read.
 * Browsers offer the lock on https and localhost only.
 */
export function onlyTab(waiting: () => void): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(waiting, 500);
    navigator.locks
      .request('app', () => {
        clearTimeout(timer);
        resolve();
        return new Promise(() => {}); // held until the page is gone
      })
      .catch(reject);
  });
}
