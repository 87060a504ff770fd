import { SPECIAL_TOKENS } from '@/model/chaosBag';
import type { Match, Rule } from './markup';

/** The names in brackets that stand for symbols: "[action]". */

/** Spellings that the card data has for some of them. */
const ALIASES = new Map([
  ['Action', 'action'],
  ['per investigator', 'per_investigator'],
  ['lightning', 'free'],
  ['lighting', 'free'],
  ['fast', 'free'],
  ['will', 'willpower'],
  ['willlpower', 'willpower'],
  ['auto-fail', 'auto_fail'],
  ['autofail', 'auto_fail'],
]);

/** Glyphs that stand in a line of text. */
export const INLINE_GLYPHS: ReadonlySet<string> = new Set([
  ...['guardian', 'seeker', 'mystic', 'rogue', 'survivor', 'neutral'],
  ...['willpower', 'intellect', 'combat', 'agility', 'wild'],
  ...SPECIAL_TOKENS,
  ...['per_investigator', 'weakness', 'action', 'reaction', 'free', 'bullet', 'guide_bullet'],
  ...['seal_a', 'seal_b', 'seal_c', 'seal_d', 'seal_e', 'day', 'night', 'codex'],
]);

/** The symbols of encounter sets and of connections between locations are large and stand on a line of their own. */
const LARGE = /^(encounter|location)=/;

export function symbol(name: string): Omit<Match, 'end'> {
  const value = ALIASES.get(name) ?? name;
  return { value, block: LARGE.test(value) };
}

export const SYMBOL: Rule = {
  key: 'kelmoraIcon',
  start: '[',
  find(reader, at) {
    const end = reader.next(']', at + 1);
    return end > at + 1 ? { end: end + 1, ...symbol(reader.text.slice(at + 1, end)) } : undefined;
  },
};
