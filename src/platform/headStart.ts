/** What the page (public/index.html) began while the scripts were still on their way. Nothing in it fails. */
interface HeadStart {
  /** Nothing was ever stored on this device. Not known at once. */
  firstStart?: true;
  /** The page has the lock of the only tab. */
  locked: Promise<boolean>;
  /** By prefix: the entries as they were when it got the lock, unless they couldn't be read. */
  entries: Map<string, Promise<Map<string, string> | undefined>>;
}

export const headStart = (globalThis as { headStart?: HeadStart }).headStart;
