import { shuffle } from '@/deck/random';
import { random } from '@/platform/random';

/** One by chance of those that aren't taken; nothing when all are. */
export const drawAnother = <T>(all: readonly T[], taken: readonly (T | undefined)[]): T | undefined =>
  shuffle(all, random).find((one) => !taken.includes(one));
