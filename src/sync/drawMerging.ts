import equal from 'fast-deep-equal';
import type { ChaosBagDrawTokenMutationVariables, FullChaosBagResultFragment } from '@/backend/api.generated';
import type { ChaosBagHistoryEntry, ChaosToken } from '@/model/chaosBag';
import { type BagBefore, type BlessCurse, bagFields, beforeReturn } from '@/model/chaosBagResults';
import { chaosBagKey, type Fields, field, refTo } from './handlers/rows';
import type { Merging } from './merging';

/** Draws and returns count up, so none may be sent again once it has arrived. */

/** How often anything was drawn or returned before, and what the bag held. */
export interface DrawnBefore extends BagBefore {
  totalDrawn: number;
}
export type Draw = Pick<ChaosBagDrawTokenMutationVariables, 'campaign_id' | 'drawn'> & Partial<BlessCurse>;
type Bag = Pick<FullChaosBagResultFragment, 'totalDrawn' | 'drawn' | 'history'>;

/** Others may have returned the tokens since, or added to them. */
function hasDraw(bag: Bag, drawn: string[], before: number): boolean {
  const since = bag.totalDrawn - before;
  if (since <= 0 || equal(bag.drawn, drawn)) return since > 0;
  const draws = ((bag.history ?? []) as ChaosBagHistoryEntry[]).slice(0, since);
  return !!drawn.length && draws.some(({ tokens = [] }) => equal(tokens.slice(0, drawn.length), drawn));
}

export const mergingDraw = <V extends Draw>(): Merging<V> => ({
  isCached(cache, { variables, from }) {
    const row = refTo(cache, chaosBagKey(variables.campaign_id));
    const [totalDrawn = 0, drawn, history] = ['totalDrawn', 'drawn', 'history'].map((name) => field(cache, row, name));
    return hasDraw({ totalDrawn, drawn, history } as Bag, variables.drawn as string[], from.totalDrawn as number);
  },
  async rebase(change, newest) {
    const { variables, from, isSent } = change;
    // Writes that earlier versions of the app left waiting don't know what the bag held.
    const isCounted = 'bless' in variables && 'drawn' in from;
    const bag = isSent || isCounted ? await newest.chaosBag(variables.campaign_id) : undefined;
    if (bag && isSent && hasDraw(bag, variables.drawn as string[], from.totalDrawn as number))
      return { ...change, lostAnswer: { ...bag } };
    if (!bag || !isCounted) return { ...change, isSent: true };
    const { bless, curse } = bag;
    const drawn = bag.drawn as ChaosToken[];
    const start = beforeReturn(from as Fields & BagBefore, variables as BlessCurse, drawn);
    const laidOver = {
      bless: bagFields.bless.merge(start.bless, variables.bless, bless),
      curse: bagFields.curse.merge(start.curse, variables.curse, curse),
    };
    return { variables: { ...variables, ...laidOver }, from: { ...from, bless, curse, drawn }, isSent: true };
  },
});
