import type { ScriptChaosToken } from '@/content/guides/effectTypes';
import { translate } from '@/content/i18n/translate';
import type { CampaignDifficulty } from './cycles';

/** Chaos tokens, the bag of a campaign and the state of drawing from it. */

const NUMBERS = ['+1', '0', '-1', '-2', '-3', '-4', '-5', '-6', '-7', '-8'] as const;
/** Tokens that show a symbol in place of a number. */
export const SPECIAL_TOKENS = [
  'skull',
  'cultist',
  'tablet',
  'elder_thing',
  'auto_fail',
  'elder_sign',
  'frost',
  'bless',
  'curse',
] as const satisfies readonly ScriptChaosToken[];
/** Every token in its sort order. */
const TOKENS_IN_ORDER = [...NUMBERS, ...SPECIAL_TOKENS] as const;
export type ChaosToken = (typeof TOKENS_IN_ORDER)[number];

/** Token to sort index. */
export const CHAOS_TOKEN_ORDER = Object.fromEntries(TOKENS_IN_ORDER.map((token, index) => [token, index])) as Readonly<
  Record<ChaosToken, number>
>;

export type SpecialToken = (typeof SPECIAL_TOKENS)[number];
export const isSpecialToken = (token: string): token is SpecialToken =>
  (SPECIAL_TOKENS as readonly string[]).includes(token);

/** How many of each token a bag itself may hold. */
export const CHAOS_BAG_TOKEN_COUNTS: Readonly<Record<ChaosToken, number>> = {
  '+1': 3,
  '0': 4,
  '-1': 5,
  '-2': 4,
  '-3': 3,
  '-4': 2,
  '-5': 2,
  '-6': 2,
  '-7': 1,
  '-8': 1,
  frost: 8,
  skull: 4,
  cultist: 4,
  tablet: 4,
  elder_thing: 4,
  auto_fail: 1,
  elder_sign: 1,
  bless: 0,
  curse: 0,
};

export const CHAOS_TOKEN_COLORS: Readonly<Partial<Record<ChaosToken, string>>> = {
  frost: '#2F3649',
  tablet: '#003961',
  elder_thing: '#4e1a45',
  skull: '#661e09',
  cultist: '#00543a',
};

const specialTokenNames = (): Record<SpecialToken, string> => ({
  frost: translate`Frost`,
  bless: translate`Bless`,
  curse: translate`Curse`,
  skull: translate`Skull`,
  cultist: translate`Cultist`,
  tablet: translate`Tablet`,
  elder_thing: translate`Elder Thing`,
  auto_fail: translate`Auto-Fail`,
  elder_sign: translate`Elder Sign`,
});

/** As shown; nothing for a text that is no token. */
export function chaosTokenName(token: string): string | undefined {
  if (isSpecialToken(token)) return specialTokenNames()[token];
  return Object.hasOwn(CHAOS_TOKEN_ORDER, token) ? token : undefined;
}

/** What a token does to a skill test. */
export interface ChaosTokenValue {
  modifier: number | 'auto_fail' | 'auto_succeed';
  /** How many more tokens to reveal. */
  reveal_another?: number;
  cancel_modifiers?: boolean;
  increase_difficulty?: number;
  double_next_modifier?: boolean;
}

/** The value of a token that a scenario or an investigator gives it. */
export interface SpecialTokenValue {
  token: string;
  value?: ChaosTokenValue;
}

/** The same in every scenario; of the others, the scenario and the investigator tell the value. */
const FIXED_VALUES: Readonly<Record<SpecialToken, ChaosTokenValue | undefined>> = {
  skull: undefined,
  cultist: undefined,
  tablet: undefined,
  elder_thing: undefined,
  elder_sign: undefined,
  auto_fail: { modifier: 'auto_fail' },
  frost: { modifier: -1, reveal_another: 1 },
  bless: { modifier: 2, reveal_another: 1 },
  curse: { modifier: -2, reveal_another: 1 },
};

/** Nothing for a symbol without a value. */
export function getChaosTokenValue(
  token: string,
  specialTokenValues: readonly SpecialTokenValue[],
): ChaosTokenValue | undefined {
  if (isSpecialToken(token))
    return FIXED_VALUES[token] ?? specialTokenValues.find((special) => special.token === token)?.value;
  return Object.hasOwn(CHAOS_TOKEN_ORDER, token) ? { modifier: Number(token) } : undefined;
}

/** Token to count; a missing token counts as 0. Only working copies hold "bless" and "curse". */
export type ChaosBag = Partial<Record<ChaosToken, number>>;

export type ChaosBagTarot = 'judgement' | 'judgement_inverted';

export interface SealedToken {
  /** The icon, "_" and a number from 1: tells tokens of one icon apart. */
  id: string;
  icon: ChaosToken;
}

export interface ChaosBagHistoryEntry {
  type: 'draw';
  tokens: ChaosToken[];
}

/** The draw state of one campaign's bag, as it is stored. */
export interface ChaosBagResults {
  /** Oldest first. */
  drawnTokens: ChaosToken[];
  sealedTokens: SealedToken[];
  /** Bless tokens in the bag, drawn and sealed ones included; absent counts as 0. */
  blessTokens?: number;
  curseTokens?: number;
  totalDrawnTokens: number;
  tarot?: ChaosBagTarot;
  /** Overrides the campaign's own difficulty. */
  difficulty?: CampaignDifficulty;
  /** Newest first. */
  history?: ChaosBagHistoryEntry[];
}

/** Results of a bag that nothing was drawn from yet. Shared: never change it in place. */
export const NEW_CHAOS_BAG_RESULTS: ChaosBagResults = {
  drawnTokens: [],
  sealedTokens: [],
  blessTokens: 0,
  curseTokens: 0,
  totalDrawnTokens: 0,
};

/** The draw state as screens read it, wherever the campaign lives. */
export interface ChaosBagResultsModel {
  readonly drawnTokens: ChaosToken[];
  readonly sealedTokens: SealedToken[];
  readonly blessTokens: number;
  readonly curseTokens: number;
  readonly totalDrawnTokens: number;
  readonly tarot?: ChaosBagTarot;
  readonly difficulty?: CampaignDifficulty;
  readonly history: ChaosBagHistoryEntry[];
}

export const countTokens = (tokens: readonly ChaosToken[]): ChaosBag => {
  const bag: ChaosBag = {};
  for (const token of tokens) bag[token] = (bag[token] ?? 0) + 1;
  return bag;
};

export const bagSize = (bag: ChaosBag): number => TOKENS_IN_ORDER.reduce((sum, token) => sum + (bag[token] ?? 0), 0);

export const sortTokens = (tokens: readonly ChaosToken[]): ChaosToken[] =>
  [...tokens].sort((a, b) => CHAOS_TOKEN_ORDER[a] - CHAOS_TOKEN_ORDER[b]);

/** What of the draw state decides which tokens are in play. */
export type BagState = Pick<ChaosBagResults, 'sealedTokens' | 'blessTokens' | 'curseTokens' | 'tarot'>;

/**
 * One element for each token, in their order, after the tarot card has changed one. With `results`, their bless and
 * curse counts hold and the sealed tokens are left out.
 */
export function flattenChaosBag(chaosBag: ChaosBag, tarot?: ChaosBagTarot, results?: BagState): ChaosToken[] {
  if (results) {
    const { sealedTokens, blessTokens, curseTokens } = results;
    return takeOut(chaosBag, { sealedTokens, blessTokens, curseTokens, tarot }, []).remaining;
  }
  const tokens = TOKENS_IN_ORDER.flatMap((token) => Array.from({ length: chaosBag[token] ?? 0 }, () => token));
  const [first] = tokens;
  if (tarot === 'judgement' && tokens.includes('skull')) tokens[tokens.indexOf('skull')] = '0';
  if (tarot === 'judgement_inverted' && first && !isSpecialToken(first)) tokens[0] = 'skull';
  return sortTokens(tokens);
}

/** Removes one such element, if there is one. */
export function removeToken(tokens: ChaosToken[], token: ChaosToken): boolean {
  const position = tokens.indexOf(token);
  if (position >= 0) tokens.splice(position, 1);
  return position >= 0;
}

/**
 * Takes the sealed and the drawn tokens out of the bag. `taken` tells for each drawn one what left the bag for it:
 * nothing when the bag no longer has it.
 *
 * The tarot card changes the whole bag once, before anything leaves; applied to the rest it would make new tokens
 * without end.
 */
export function takeOut(
  chaosBag: ChaosBag,
  { sealedTokens, blessTokens, curseTokens, tarot }: BagState,
  drawn: readonly ChaosToken[],
): { remaining: ChaosToken[]; taken: (ChaosToken | undefined)[] } {
  const remaining = flattenChaosBag({ ...chaosBag, bless: blessTokens, curse: curseTokens }, tarot);
  // Tokens that the tarot card turns into each other: one that left under another card is now one of the others.
  const highest = flattenChaosBag(chaosBag).find((token) => !isSpecialToken(token)) ?? '0';
  const kin: ChaosToken[] = tarot === 'judgement' ? ['skull', '0', highest] : ['skull', highest, '0'];
  const out = [...sealedTokens.map(({ icon }) => icon), ...drawn];
  const found = out.map((token) => removeToken(remaining, token));
  const taken = out.map((token, i) => {
    if (found[i]) return token;
    return kin.includes(token) ? kin.find((other) => removeToken(remaining, other)) : undefined;
  });
  return { remaining, taken: taken.slice(sealedTokens.length) };
}
