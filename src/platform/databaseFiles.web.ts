const FOLDER = 'expo-sqlite';
const PATIENCE = 10_000;

/** Fails while another page has one of the files open for itself. Without a `close` they stay as they are. */
async function touchFiles() {
  const root = await navigator.storage.getDirectory();
  const folder = await root.getDirectoryHandle(FOLDER, { create: true });
  for await (const file of folder.values()) {
    if (file.kind === 'file') await (await (file as FileSystemFileHandle).createWritable()).abort();
  }
}

/**
 * A page that was closed or reloaded lets go of its files a moment after its lock. Opening the database before that
 * fails, and it can't be opened then until the page is loaded anew.
 */
export async function databaseFilesFree(): Promise<void> {
  const end = Date.now() + PATIENCE;
  for (;;) {
    try {
      return await touchFiles();
    } catch (error) {
      // whatever else is wrong shows when the database is opened
      if (!(error instanceof DOMException) || error.name !== 'NoModificationAllowedError' || Date.now() > end) return;
      await new Promise((done) => setTimeout(done, 50));
    }
  }
}
