import equal from 'fast-deep-equal';
import type { ChaosBagDrawTokenMutationVariables, FullChaosBagResultFragment } from '@/backend/api.generated';
import type { ChaosBagHistoryEntry } from '@/model/chaosBag';
import { chaosBagKey, field, refTo } from './handlers/rows';
import type { Merging } from './merging';

/** Draws and returns count up, so none may be sent again once it has arrived. */

/** How often anything was drawn or returned before. */
export interface DrawnBefore {
  totalDrawn: number;
}
export type Draw = Pick<ChaosBagDrawTokenMutationVariables, 'campaign_id' | 'drawn'>;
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
    const bag = isSent && (await newest.chaosBag(variables.campaign_id));
    const lostAnswer =
      bag && hasDraw(bag, variables.drawn as string[], from.totalDrawn as number) ? { ...bag } : undefined;
    return { ...change, isSent: true, lostAnswer };
  },
});
