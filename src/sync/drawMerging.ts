import equal from 'fast-deep-equal';
import type { ChaosBagDrawTokenMutationVariables, FullChaosBagResultFragment } from '@/backend/api.generated';
import type { ChaosBagHistoryEntry } from '@/model/chaosBag';
import { type BlessCurse, bagFields } from '@/model/chaosBagResults';
import { chaosBagKey, field, refTo } from './handlers/rows';
import type { Merging } from './merging';

/** Draws and returns count up, so none may be sent again once it has arrived. */

/** How often anything was drawn or returned before, and what the bag held. */
export interface DrawnBefore extends BlessCurse {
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
    const counted = (['bless', 'curse'] as const).filter((kind) => kind in variables && kind in from);
    const bag = isSent || counted.length ? await newest.chaosBag(variables.campaign_id) : undefined;
    if (!bag) return { ...change, isSent: true };
    if (isSent && hasDraw(bag, variables.drawn as string[], from.totalDrawn as number))
      return { ...change, lostAnswer: { ...bag } };
    const valuesOf = (value: (kind: keyof BlessCurse) => unknown) =>
      Object.fromEntries(counted.map((kind) => [kind, value(kind)]));
    const laidOver = valuesOf((kind) => bagFields[kind].merge(from[kind] as number, variables[kind], bag[kind]));
    return {
      variables: { ...variables, ...laidOver },
      from: { ...from, ...valuesOf((kind) => bag[kind]) },
      isSent: true,
    };
  },
});
