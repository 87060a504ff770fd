import { BAD_ACCESS_TOKEN, failedWith } from '@/model/websiteErrors';

/** The website has no way to tell a repeated request from a new one, so the app keeps track of what it may have made. */

/** The website said no, in these words. */
export class Refused extends Error {}

interface Steps<T> {
  /** Answers the id of the new deck or version. */
  make(): Promise<number>;
  /** Looks for what a request of that time has made, whose answer was lost. */
  find(askedAt: number): Promise<number | undefined>;
  finish(id: number): Promise<T>;
}

/** By what was asked for: the ids of calls that failed half-way, and the times of requests without a clear answer. */
const unfinished = new Map<string, number>();
const unanswered = new Map<string, number>();

/** Once a list has shown half-made decks to the user, they are theirs to change or delete. */
export const forgetUnfinished = (): void => unfinished.clear();

async function makeOrFind(key: string, { make, find }: Steps<unknown>): Promise<number> {
  const earlier = unanswered.get(key);
  const found = earlier && (await find(earlier));
  if (found) return found;
  const askedAt = earlier ?? Date.now();
  try {
    return await make();
  } catch (error) {
    if (error instanceof Refused || failedWith(error, BAD_ACCESS_TOKEN)) throw error;
    unanswered.set(key, askedAt);
    // when this fails too, the next try looks again
    const made = await find(askedAt).catch(() => undefined);
    if (!made) throw error;
    return made;
  }
}

/** Asking for the same again goes on with the deck that a failed call left behind. */
export async function makeOnce<T>(asked: unknown, steps: Steps<T>): Promise<T> {
  const key = JSON.stringify(asked);
  const id = unfinished.get(key) ?? (await makeOrFind(key, steps));
  unanswered.delete(key);
  unfinished.set(key, id);
  const result = await steps.finish(id);
  unfinished.delete(key);
  return result;
}
