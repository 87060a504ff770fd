import { type ChaosBagResults, type ChaosToken, countTokens, type SealedToken } from './chaosBag';
import { MAX_BLESS_CURSE } from './chaosBagMoves';
import type { Field } from './fields';
import { lastWins, listOf, sum } from './merging';
import { count } from './reading';

/** What drawing from a bag does to its results, wherever they are kept. */

const HISTORY_LENGTH = 20;

const blessOrCurse: Field<number> = {
  read: count,
  empty: 0,
  merge: (...sides) => Math.min(Math.max(sum(...sides) ?? 0, 0), MAX_BLESS_CURSE),
};
const sealed: Field<SealedToken[]> = {
  read: (value) => value as SealedToken[] | undefined,
  empty: [],
  merge: listOf(({ id }) => id),
};
const drawn: Field<ChaosToken[]> = { read: (value) => value as ChaosToken[] | undefined, empty: [], merge: lastWins };
/** What several players may put in and take out at once, by the backend's columns. */
export const bagFields = { bless: blessOrCurse, curse: blessOrCurse, sealed, drawn };

export interface BlessCurse {
  bless: number;
  curse: number;
}

/** What the bag held before, and which tokens were out of it. */
export interface BagBefore extends BlessCurse {
  drawn: ChaosToken[];
}

/** The counts that a return started from, less what a friend has returned since: that would leave the game twice. */
export function beforeReturn(from: BagBefore, returned: BlessCurse, drawnNow: ChaosToken[]): BlessCurse {
  const [before, now] = [countTokens(from.drawn), countTokens(drawnNow)];
  const of = (kind: keyof BlessCurse) => {
    const goneSince = (before[kind] ?? 0) - (now[kind] ?? 0);
    return from[kind] - Math.max(Math.min(goneSince, from[kind] - returned[kind]), 0);
  };
  return { bless: of('bless'), curse: of('curse') };
}

/** `tokens` are all that are out of the bag afterwards. Tokens drawn on top of others are one entry of the history. */
export function afterDraw(
  results: ChaosBagResults,
  kind: 'draw' | 'return',
  tokens: ChaosToken[],
  counts?: BlessCurse,
): ChaosBagResults {
  const { history = [], drawnTokens, totalDrawnTokens } = results;
  const earlier = drawnTokens.length ? history.slice(1) : history;
  return {
    ...results,
    drawnTokens: tokens,
    totalDrawnTokens: totalDrawnTokens + 1,
    blessTokens: counts?.bless ?? results.blessTokens,
    curseTokens: counts?.curse ?? results.curseTokens,
    history: (kind === 'draw' ? [{ type: kind, tokens }, ...earlier] : history).slice(0, HISTORY_LENGTH),
  };
}

const stays = (token: ChaosToken) => token !== 'bless' && token !== 'curse';

/** Also those that are drawn or sealed go. */
export const withoutBlessCurse = (results: ChaosBagResults): ChaosBagResults => ({
  ...results,
  blessTokens: 0,
  curseTokens: 0,
  drawnTokens: results.drawnTokens.filter(stays),
  sealedTokens: results.sealedTokens.filter(({ icon }) => stays(icon)),
});
