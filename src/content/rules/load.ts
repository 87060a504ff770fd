import type { RuleItem } from './types';

/** The rules reference in a language; languages without an edition of their own get the English one. */
export async function rulesJson(_lang: string): Promise<readonly RuleItem[]> {
  return (await import('./en')).default;
}
