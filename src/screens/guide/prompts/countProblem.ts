import { translate } from '@/content/i18n/translate';

/** What the submit button says while a number is out of its bounds. */
export function countProblem(count: number, min = 0, max = Number.POSITIVE_INFINITY): string | undefined {
  if (count < min) return translate`Not enough`;
  return count > max ? translate`Too many` : undefined;
}
