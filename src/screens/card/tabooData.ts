import type { Database } from '@/carddb/database';
import { c } from '@/carddb/queries';
import { sql } from '@/carddb/sql';
import type { Card, TabooSet } from '@/model/card';

export interface TabooData {
  /** As printed; nothing for an unknown code. */
  card?: Card;
  /** The versions that taboo lists make of it, the newest list first. */
  taboos: Card[];
  tabooSets: ReadonlyMap<number, TabooSet>;
}

/** Everything that taboo lists ever said on a card. */
export async function fetchTabooData(db: Database, code: string): Promise<TabooData> {
  const [versions, tabooSets] = await Promise.all([
    db.getAllVersions(sql`${c.code} = ${code} AND NOT COALESCE(${c.taboo_placeholder}, 0)`),
    db.getTabooSets(),
  ]);
  return {
    card: versions.find(({ taboo_set_id }) => !taboo_set_id),
    taboos: versions
      .filter(({ taboo_set_id }) => taboo_set_id)
      .sort((a, b) => (b.taboo_set_id ?? 0) - (a.taboo_set_id ?? 0)),
    tabooSets: new Map(tabooSets.map((tabooSet) => [tabooSet.id, tabooSet])),
  };
}
