import type { Reference, TypedDocumentNode } from '@apollo/client';
import equal from 'fast-deep-equal';
import type {
  BasicDeckFragment,
  FullCampaignFragment,
  FullCampaignGuideStateFragment,
  FullChaosBagResultFragment,
  HistoryDeckFragment,
} from '@/backend/api.generated';
import type { DeckId } from '@/model/deck';
import type { Field } from '@/model/fields';
import { isRecord } from '@/model/reading';
import { type Fields, field } from './handlers/rows';
import type { StoredCache } from './storedCache';

/**
 * The backend takes whole values only, so a write that waited would replace everything that others have entered
 * since. Such a write therefore keeps the values that it started from, and its change is laid over the newest ones. The
 * backend is told which these were, and writes only while it still has them: otherwise the change is laid over anew.
 */

/** A change of some variables, from the values that it started from. */
export interface Change<Variables = Fields> {
  variables: Variables;
  from: Fields;
  /** Sent before without an answer, so the row may hold it already. */
  isSent?: boolean;
  /** The row held something else than an earlier attempt had as its condition, or this one goes without any. */
  isBehind?: boolean;
  /** The condition that the row holds what the change was laid over. */
  known?: Fields;
  /**
   * What the answer told that got lost: an earlier attempt has brought the change. Sent again, it could only replace what
   * others have changed since.
   */
  lostAnswer?: Fields;
}

/** A version of a deck; without `next_deck` it is the latest. */
export type DeckRow = BasicDeckFragment & Partial<Pick<HistoryDeckFragment, 'next_deck'>>;

/** Rows as the backend has them now; nothing for one that is gone. Rejects when it can't be reached. */
export interface Newest {
  campaign(id: number): Promise<FullCampaignFragment | undefined>;
  guide(campaignId: number): Promise<FullCampaignGuideStateFragment | undefined>;
  chaosBag(campaignId: number): Promise<FullChaosBagResultFragment | undefined>;
  /**
   * The version, if it is there, and those after it. All are from one answer: while a second one is on its way, or has to
   * be asked for again, others go on writing.
   */
  decks(campaignId: number, investigator: string, localUuid: string | null | undefined): Promise<DeckRow[]>;
}

/** The condition that a row holds these values. */
export const holding = (columns: Fields): Fields =>
  Object.fromEntries(
    Object.entries(columns).map(([name, value]) => [name, value == null ? { _is_null: true } : { _eq: value }]),
  );

/** The same write on the condition `known`. It answers with the row, if that was written. */
export interface Replacement {
  mutation: TypedDocumentNode<{ written: { returning: Fields[] } | null }, never>;
  /** All but `known`. */
  variables: Fields;
}

/** The same version of a deck was upgraded on another device first. */
export interface Overtaken {
  overtakenBy: DeckId;
}

/** How the changes of a write are merged. */
export interface Merging<Variables> {
  /** The variables as they show on top of the cached row. */
  inCache?(cache: StoredCache, change: Change<Variables>): Variables;
  /** Whether the backend has told a row with the change in it. */
  isCached?(cache: StoredCache, change: Change<Variables>): boolean;
  /** The change as it goes out. */
  rebase(change: Change<Variables>, newest: Newest): Promise<Change<Variables> | Overtaken>;
  /** Nothing for a write that can't depend on what the row holds. */
  replacement?(variables: Variables): Replacement;
  /** A change that came after the newest values, and that the written row lacks. */
  late?(
    change: Change<Variables>,
    row: Fields,
  ): { write: 'updateLocalDeck'; variables: Fields; from: Fields } | undefined;
  /** Whether the campaign holds what the variables brought. */
  isIn?(variables: Variables, campaign: FullCampaignFragment): boolean;
}

/** Whether all that was changed is in the newest value, whatever others have changed beside it. */
export function holdsChange(from: unknown, mine: unknown, newest: unknown): boolean {
  if (equal(from, mine) || equal(mine, newest)) return true;
  if (!isRecord(from) || !isRecord(mine) || !isRecord(newest)) return false;
  return Object.keys({ ...from, ...mine }).every((key) => holdsChange(from[key], mine[key], newest[key]));
}

export interface Columns<Variables> {
  /** By variable: the column that it sets, and what the column holds. */
  values: Readonly<Record<string, { column: string; holds: Field<unknown> }>>;
  /** The row that is written, in the cache and in the campaign's answer; without the latter, it is that of the chaos bag. */
  row(cache: StoredCache, variables: Variables): Reference;
  rowIn?(campaign: FullCampaignFragment, variables: Variables): Fields | undefined;
  replacement(variables: Variables, values: Fields): Replacement;
  /** What the change started from, less what others have done of it since. */
  start?(change: Change<Variables>, newest: Fields): Fields;
}

/** For columns of a campaign, of its investigators or of its chaos bag. */
export function mergingColumns<V extends { campaign_id: number }>(columns: Columns<V>): Merging<V> {
  const { values, row, rowIn, replacement, start = ({ from }) => from } = columns;
  const entries = Object.entries(values);
  /** The values of a row in the place of the variables that would replace them. */
  const read = (column: (name: string) => unknown): Fields =>
    Object.fromEntries(
      entries.map(([name, { column: of, holds }]) => [name, holds.read(column(of)) ?? holds.empty ?? null]),
    );
  const valuesIn = (found: Fields | undefined) => read((column) => found?.[column]);

  const laidOver = (change: Change<V>, newest: Fields): V => {
    const { variables, isSent } = change;
    const from = start(change, newest);
    const merged = entries.map(([name, { holds }]) => {
      const [before, mine, now] = [from[name], (variables as Fields)[name], newest[name]];
      const isThere = isSent && holdsChange(before, mine, now);
      return [name, isThere ? now : (holds.merge(before, mine, now, isSent) ?? holds.empty ?? null)];
    });
    return { ...variables, ...Object.fromEntries(merged) };
  };

  return {
    inCache(cache, change) {
      const found = row(cache, change.variables);
      return laidOver(
        change,
        read((column) => field(cache, found, column)),
      );
    },
    isCached(cache, { variables, from }) {
      const found = row(cache, variables);
      return entries.every(([name, { column, holds }]) => {
        const value = field(cache, found, column);
        const now = holds.read(value) ?? holds.empty ?? null;
        return value !== undefined && holdsChange(from[name], (variables as Fields)[name], now);
      });
    },
    async rebase(change, { campaign, chaosBag }) {
      const { campaign_id } = change.variables;
      const found = rowIn ? await campaign(campaign_id) : await chaosBag(campaign_id);
      // The backend will refuse the write, and the user be told.
      if (!found) return change;
      const stored: Fields | undefined = rowIn ? rowIn(found as FullCampaignFragment, change.variables) : found;
      const newest = valuesIn(stored);
      const known = holding(Object.fromEntries(entries.map(([, { column }]) => [column, stored?.[column]])));
      const variables = laidOver(change, newest);
      const isThere = change.isSent && entries.every(([name]) => equal((variables as Fields)[name], newest[name]));
      return { variables, from: newest, isSent: true, known, lostAnswer: isThere ? {} : undefined };
    },
    replacement: (variables) =>
      replacement(
        variables,
        Object.fromEntries(entries.map(([name, { column }]) => [column, (variables as Fields)[name]])),
      ),
    isIn(variables, campaign) {
      const newest = valuesIn(rowIn?.(campaign, variables));
      return !rowIn || Object.keys(values).every((name) => equal(newest[name], (variables as Fields)[name]));
    },
  };
}
