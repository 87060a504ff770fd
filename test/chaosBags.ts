import { CHAOS_TOKENS } from '@/content/catalogue/bagTokens';
import { CHAOS_BAG_TOKEN_COUNTS, type ChaosBag } from '@/model/chaosBag';
import type { SeededRandom } from './guide/random';

/** Often small and without whole kinds of tokens: that is where rules run out. */
export const randomBag = (random: SeededRandom): ChaosBag =>
  Object.fromEntries(
    random
      .some(CHAOS_TOKENS)
      .map((token) => [token, random.between(0, Math.min(CHAOS_BAG_TOKEN_COUNTS[token] ?? 0, 3))]),
  );

export const TAROT_MODES = [undefined, 'judgement', 'judgement_inverted'] as const;
