import type { Reference } from '@apollo/client';
import equal from 'fast-deep-equal';
import type { FullCampaignFragment } from '@/backend/api.generated';
import type { Field } from '@/model/fields';
import { isRecord } from '@/model/reading';
import { type Fields, field } from './handlers/rows';
import type { StoredCache } from './storedCache';

/**
 * The backend takes whole values only, so a write that waited would replace everything that others have entered
 * since. Such a write therefore keeps the values that it started from, and its change is laid over the newest ones.
 */

/** How the values of a write are merged. */
export interface Merging<Variables> {
  /** By variable: the column that it sets, and what the column holds. */
  values: Readonly<Record<string, { column: string; holds: Field<unknown> }>>;
  /** The row that is written, in the cache and in the campaign's answer. */
  row(cache: StoredCache, variables: Variables): Reference;
  rowIn(campaign: FullCampaignFragment, variables: Variables): Fields | undefined;
}

/** A change of some variables, from the values that it started from. */
export interface Change {
  variables: Fields;
  from: Fields;
  /** Sent before without an answer, so the row may hold it already. */
  isSent?: boolean;
}

/** Whether a row shows that a value arrived; nothing where others have changed it since. */
function arrived(from: unknown, mine: unknown, newest: unknown): boolean | undefined {
  if (equal(from, mine)) return undefined;
  if (equal(mine, newest)) return true;
  if (equal(from, newest)) return false;
  if (![from, mine, newest].every(isRecord)) return undefined;
  const [before, own, now] = [from, mine, newest] as Fields[];
  const signs = Object.keys({ ...before, ...own }).map((key) => arrived(before?.[key], own?.[key], now?.[key]));
  return signs.find((sign) => sign !== undefined);
}

/** The values of the row in the place of the variables that would replace them. */
function valuesIn({ values }: Merging<never>, column: (name: string) => unknown): Fields {
  const entries = Object.entries(values);
  return Object.fromEntries(
    entries.map(([name, { column: of, holds }]) => [name, holds.read(column(of)) ?? holds.empty ?? null]),
  );
}

function laidOver({ values }: Merging<never>, { variables, from, isSent }: Change, newest: Fields): Fields {
  const merged = Object.entries(values).map(([name, { holds }]) => {
    const [before, mine, now] = [from[name], variables[name], newest[name]];
    const isThere = isSent && arrived(before, mine, now);
    return [name, isThere ? now : (holds.merge(before, mine, now) ?? holds.empty ?? null)];
  });
  return { ...variables, ...Object.fromEntries(merged) };
}

/** Whether the campaign holds what the variables brought. */
export const holds = (merging: Merging<never>, variables: Fields, campaign: FullCampaignFragment): boolean => {
  const row = merging.rowIn(campaign, variables as never);
  const values = valuesIn(merging, (column) => row?.[column]);
  return Object.keys(values).every((name) => equal(values[name], variables[name]));
};

/** The variables as they show on top of the cached row. */
export function mergedInCache(merging: Merging<never>, cache: StoredCache, change: Change): Fields {
  const row = merging.row(cache, change.variables as never);
  return laidOver(
    merging,
    change,
    valuesIn(merging, (column) => field(cache, row, column)),
  );
}

/** The change as it goes out: from the newest values to those that hold it too. */
export function rebased(merging: Merging<never>, change: Change, campaign: FullCampaignFragment): Change {
  const row = merging.rowIn(campaign, change.variables as never);
  const newest = valuesIn(merging, (column) => row?.[column]);
  return { variables: laidOver(merging, change, newest), from: newest, isSent: true };
}
