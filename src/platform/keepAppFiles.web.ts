/** The worker is written by the build (`tools/offline`). Pages that aren't served securely can't have one. */
export async function keepAppFiles(): Promise<void> {
  try {
    const registration = await navigator.serviceWorker?.register('/service-worker.js');
    // Left to themselves, browsers look for a new build only once the worker has nothing to do.
    if (navigator.onLine) await registration?.update();
  } catch (error) {
    console.warn('The files of the app are kept at a later start', error);
  }
}
