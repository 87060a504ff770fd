import type { UnfinishedDeck } from '@/model/actions';
import type { Deck } from '@/model/deck';
import { BAD_ACCESS_TOKEN, failedWith } from '@/model/websiteErrors';

/** The website has no way to tell a repeated request from a new one, so the app keeps track of what it may have made. */

/** The website said no, in these words. */
export class Refused extends Error {}

/** What was asked for and not finished, by a name for it. Outlives the app. */
export interface UnfinishedDecks {
  get(name: string): UnfinishedDeck | undefined;
  set(name: string, unfinished: UnfinishedDeck | undefined): void;
}

interface Steps<T> {
  /** The new deck as it is asked for now. */
  wanted?: Deck;
  /** Answers the id of the new deck or version. */
  make(): Promise<number>;
  /** Looks for what an earlier try has made, unless somebody has worked on it since. */
  find(asked: UnfinishedDeck): Promise<number | undefined>;
  finish(id: number, asked: UnfinishedDeck): Promise<T>;
}

/** Asking for the same again goes on with the deck that a failed call left behind. `known`: the decks before it. */
export async function makeOnce<T>(
  name: string,
  unfinished: UnfinishedDecks,
  known: readonly number[],
  { wanted, make, find, finish }: Steps<T>,
): Promise<T> {
  const earlier = unfinished.get(name);
  const sent = wanted && [...(earlier?.sent ?? []), wanted];
  const asked = { askedAt: Date.now(), known, ...earlier, ...(sent && { sent }) };
  let id = earlier && (await find(asked));
  if (!id) {
    // before it is sent: the app may be gone when the answer comes
    unfinished.set(name, asked);
    id = await make().catch(async (error: unknown) => {
      const signedOut = failedWith(error, BAD_ACCESS_TOKEN);
      // Also after a refusal: when a connection breaks, a browser may send a request that was done again. When this
      // fails too, the next try looks again.
      const made = signedOut ? undefined : await find(asked).catch(() => null);
      if (made) return made;
      if (signedOut || (error instanceof Refused && made !== null)) unfinished.set(name, earlier);
      throw error;
    });
  }
  unfinished.set(name, { ...asked, id });
  const result = await finish(id, asked);
  unfinished.set(name, undefined);
  return result;
}
