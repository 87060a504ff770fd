import { typeset } from '@/content/i18n/catalog';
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

/** Some editions hold an entry of the English one under another id. */
const ENGLISH_IDS = new Map([
  ['Golden_Rule', 'The_Golden_Rules'],
  ['Grim_Rule', 'The_Grim_Rule'],
  ['Fight_Action', 'Fight'],
  ['Abilities_Triggered', 'Ability'],
  ['Triggered_Abilities', 'Abilities_Triggered_Abilities'],
]);

/** The edition, with each entry that only the English one has at its place in the English order. */
export function completed(edition: readonly RuleItem[], original: readonly RuleItem[]): RuleItem[] {
  const ids = new Map<string, string>(); // this edition's, by the English ones
  const note = ({ id, rules }: RuleItem) => {
    const englishId = ENGLISH_IDS.get(id);
    if (englishId && !ids.has(englishId)) ids.set(englishId, id);
    ids.set(id, id);
    rules?.forEach(note);
  };
  edition.forEach(note);

  const fill = (items: readonly RuleItem[], from: readonly RuleItem[]): RuleItem[] => {
    const all = [...items];
    let next = 0;
    for (const entry of from) {
      const id = ids.get(entry.id);
      const at = all.findIndex((item) => item.id === id);
      if (id && at < 0) continue; // it stands elsewhere in this edition
      const item = all[at] ?? {
        ...entry,
        text: entry.text?.replace(/\]\(#(\w+)/g, (_, target) => `](#${ids.get(target) ?? target}`),
        rules: undefined,
      };
      const rules = fill(item.rules ?? [], entry.rules ?? []);
      if (all[at]) next = at;
      all.splice(next, all[at] ? 1 : 0, rules.length ? { ...item, rules } : item);
      next += 1;
    }
    return all;
  };
  return fill(edition, original);
}

/**
 * The rules reference in a language. What its edition lacks stands there in English; languages without an edition get
 * the whole English one.
 */
export async function rulesJson(lang: string): Promise<readonly RuleItem[]> {
  const edition = EDITIONS.get(lang);
  const [{ default: original }, own] = await Promise.all([english(), edition?.()]);
  return own ? completed(typeset(own.default, lang), original) : original;
}
