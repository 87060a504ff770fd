import type { CampaignDifficulty } from './cycles';

/** Chaos tokens, the bag of a campaign and the state of drawing from it. */

/** Every token in its sort order. */
const TOKENS_IN_ORDER = [
  '+1',
  '0',
  '-1',
  '-2',
  '-3',
  '-4',
  '-5',
  '-6',
  '-7',
  '-8',
  'skull',
  'cultist',
  'tablet',
  'elder_thing',
  'auto_fail',
  'elder_sign',
  'frost',
  'bless',
  'curse',
] as const;
export type ChaosToken = (typeof TOKENS_IN_ORDER)[number];

/** Token to sort index. */
export const CHAOS_TOKEN_ORDER = Object.fromEntries(TOKENS_IN_ORDER.map((token, index) => [token, index])) as Readonly<
  Record<ChaosToken, number>
>;

/** The tokens that a bag itself can hold; bless and curse are counted in the draw results. */
export const CHAOS_TOKENS = [
  '+1',
  '0',
  '-1',
  '-2',
  '-3',
  '-4',
  '-5',
  '-6',
  '-7',
  '-8',
  'frost',
  'skull',
  'cultist',
  'tablet',
  'elder_thing',
  'auto_fail',
  'elder_sign',
] as const satisfies readonly ChaosToken[];

/** Token to count; a missing token counts as 0. Only working copies hold "bless" and "curse". */
export type ChaosBag = Partial<Record<ChaosToken, number>>;

/** The largest count of each token that a campaign's bag may hold; bless and curse never enter it. */
export const CHAOS_BAG_TOKEN_COUNTS: Readonly<ChaosBag> = {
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
};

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
