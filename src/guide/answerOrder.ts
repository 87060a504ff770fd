/**
 * Recorded answers are plain objects, and the account backend may hand their keys back in another order. Whatever
 * walks them does so in this order, or the same answers could compute another campaign log.
 */

const isWholeNumber = (key: string) => /^(0|[1-9]\d*)$/.test(key);

function compareKeys(a: string, b: string): number {
  const numbers = Number(isWholeNumber(b)) - Number(isWholeNumber(a));
  if (numbers) return numbers;
  if (isWholeNumber(a) && a.length !== b.length) return a.length - b.length;
  return a < b ? -1 : Number(a > b);
}

/** The keys of a recorded map: whole numbers without a leading zero rising, then the others as text. */
export const answerKeys = (answers: object): string[] => Object.keys(answers).sort(compareKeys);

export const answerEntries = <T>(answers: Record<string, T>): [string, T][] =>
  answerKeys(answers).map((key) => [key, answers[key] as T]);
