import {
  bagSize,
  type ChaosBag,
  type ChaosToken,
  type ChaosTokenValue,
  flattenChaosBag,
  getChaosTokenValue,
  isSpecialToken,
  type SpecialToken,
  type SpecialTokenValue,
} from './chaosBag';

/** The odds of a skill test. The bag here is what is in play: with bless and curse and the tarot card, unsealed. */

export interface SkillTest {
  skill: number;
  difficulty: number;
  /** The token's modifier counts twice. */
  double?: boolean;
}

export const percent = (part: number, whole: number): number => (whole ? Math.round((100 * part) / whole) : 0);

export function isPassing({ modifier, increase_difficulty = 0 }: ChaosTokenValue, test: SkillTest): boolean {
  if (typeof modifier !== 'number') return modifier === 'auto_succeed';
  return Math.max(0, modifier * (test.double ? 2 : 1) + test.skill) >= test.difficulty + increase_difficulty;
}

/** In percent of the tokens that have a value. One that reveals another counts as if the test ended with it. */
export function calculatePassingOdds(bag: ChaosBag, values: readonly SpecialTokenValue[], test: SkillTest): number {
  let valued = 0;
  let passing = 0;
  for (const [token, count = 0] of Object.entries(bag)) {
    const value = getChaosTokenValue(token, values);
    if (value) valued += count;
    if (value && isPassing(value, test)) passing += count;
  }
  return percent(passing, valued);
}

/** Tokens of one modifier. */
interface TokenColumn {
  modifier: ChaosTokenValue['modifier'];
  tokens: ChaosToken[];
}

/** The columns of two neighbouring results; or that of the automatic ones, which has no share. */
export interface Band {
  columns: TokenColumn[];
  /** In percent of the tokens that end the test. */
  share?: number;
}

/** The tokens that fail or those that pass, from the worst to the best. */
export interface Pile {
  bands: Band[];
  count: number;
  /** In percent of the whole bag. */
  share: number;
}

const rank = ({ modifier }: ChaosTokenValue) =>
  typeof modifier === 'number' ? modifier : Number.MAX_SAFE_INTEGER * (modifier === 'auto_fail' ? -1 : 1);

/** Tokens that reveal another, and those without a value, lie on neither pile. */
export function tokenPiles(
  bag: ChaosBag,
  values: readonly SpecialTokenValue[],
  test: SkillTest,
): { failing: Pile; passing: Pile } {
  const final = flattenChaosBag(bag)
    .flatMap((token) => {
      const value = getChaosTokenValue(token, values);
      return value && !value.reveal_another ? { token, value } : [];
    })
    .sort((a, b) => rank(a.value) - rank(b.value));

  const pile = (passes: boolean): Pile => {
    const own = final.filter(({ value }) => isPassing(value, test) === passes);
    const bands = new Map<number | string, TokenColumn[]>();
    for (const {
      token,
      value: { modifier },
    } of own) {
      // A token can pass below the difficulty (a skill is never less than 0) and fail above it (it raises it).
      const band = (shift: number) => Math.floor((passes ? Math.max(shift, 0) : Math.min(shift, 1)) / 2);
      const key = typeof modifier === 'number' ? band(test.skill - test.difficulty + modifier) : modifier;
      const columns = bands.get(key) ?? [];
      const last = columns.at(-1);
      if (last?.modifier === modifier) last.tokens.push(token);
      else columns.push({ modifier, tokens: [token] });
      bands.set(key, columns);
    }
    return {
      count: own.length,
      share: percent(own.length, bagSize(bag)),
      bands: [...bands].map(([key, columns]) => ({
        columns,
        share:
          typeof key === 'number' ? percent(columns.flatMap(({ tokens }) => tokens).length, final.length) : undefined,
      })),
    };
  };
  return { failing: pile(false), passing: pile(true) };
}

/** A kind of token after which another is revealed. */
export interface RevealRow {
  token: SpecialToken;
  /** In the bag. */
  count: number;
  /** How many of them the row is about. */
  shown: number;
  modifier: ChaosTokenValue['modifier'];
  reveals: number;
  /** Points by which the odds change: after one such token and, where that differs, after all of them. */
  changes: number[];
}

/** Stands for an automatic result: no other token makes up for it. */
const DECISIVE = 100;

export function revealRows(bag: ChaosBag, values: readonly SpecialTokenValue[], test: SkillTest): RevealRow[] {
  const base = calculatePassingOdds(bag, values, test);
  const symbols = values.map(({ token }) => token).filter((token) => token !== 'frost');
  const rows = [...symbols, 'bless', 'curse', 'frost'].filter(isSpecialToken).flatMap((token): RevealRow[] => {
    const value = getChaosTokenValue(token, values);
    const count = bag[token] ?? 0;
    if (!value?.reveal_another || !count) return [];
    const amount = Math.min(Math.max(rank(value), -DECISIVE), DECISIVE);
    const after = (times: number) =>
      calculatePassingOdds(bag, values, {
        skill: test.skill + amount * times,
        difficulty: test.difficulty + (value.increase_difficulty ?? 0) * times,
        double: value.double_next_modifier,
      }) - base;
    // A second frost token fails the test, which has its own row.
    const shown = token === 'frost' ? 1 : count;
    const changes = amount ? [...new Set([after(1), after(shown)])] : [];
    return [{ token, count, shown, modifier: value.modifier, reveals: value.reveal_another, changes }];
  });

  const { frost = 0 } = bag;
  if (frost < 2) return rows;
  const total = bagSize(bag);
  const others = total - frost - rows.reduce((sum, { count }) => sum + count, 0);
  const frozen = calculatePassingOdds({ ...bag, frost: 0, auto_fail: frost }, values, test);
  const change = others > 0 ? Math.round((frost / total) * frozen - base) : -100;
  return [...rows, { token: 'frost', count: frost, shown: 2, modifier: 'auto_fail', reveals: 1, changes: [change] }];
}
