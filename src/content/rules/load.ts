import type { RuleItem } from './types';

const english = () => import('./en');

export const EDITIONS = new Map<string, () => Promise<{ default: RuleItem[] }>>([
  ['en', english],
  ['pl', () => import('./pl')],
  ['fr', () => import('./fr')],
  ['ru', () => import('./ru')],
  ['es', () => import('./es')],
  ['it', () => import('./it')],
  ['de', () => import('./de')],
  ['zh', () => import('./zh')],
  ['ko', () => import('./ko')],
]);

/** The rules reference in a language; languages without an edition of their own get the English one. */
export const rulesJson = async (lang: string): Promise<readonly RuleItem[]> =>
  (await (EDITIONS.get(lang) ?? english)()).default;
