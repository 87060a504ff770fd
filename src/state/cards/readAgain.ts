/** The pauses before the repetitions of a failed read, in ms. */
const PAUSES = [250, 1000, 4000];

/**
 * Reads something, again after a while when it fails. The answer is `undefined` when nobody wants it any more, and the
 * last error is the caller's.
 */
export async function readAgain<T>(read: () => Promise<T>, wanted: () => boolean): Promise<T | undefined> {
  for (const pause of [...PAUSES, undefined]) {
    try {
      const answer = await read();
      return wanted() ? answer : undefined;
    } catch (error) {
      if (!wanted()) return undefined;
      if (pause === undefined) throw error;
      console.warn('A read of the card database failed and is repeated', error);
      await new Promise((done) => setTimeout(done, pause));
      if (!wanted()) return undefined;
    }
  }
  return undefined;
}
