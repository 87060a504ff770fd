/*
 * Supplies what a card list needs around its query: the columns to read, the order of the cards,
 * and the reading of a row. `headerSort` picks the section sort from the sort keys;
 * `selectPartialCard` and `readPartialCard` must get the same one, since the header columns that
 * the first selects are those that the second turns into a title. `querySort` takes the sort keys
 * themselves and asks `headerSort` only to place cards without a level.
 */
import { appLanguage, colonOf } from '@/content/i18n/languages';
import { translate, translationContext } from '@/content/i18n/translate';
import type { PartialCard } from '@/model/card';
import { kelmora_num, slotText } from '@/model/cardAccessors';
import {
  SORT_BY_CARD_ID,
  SORT_BY_COST,
  SORT_BY_CYCLE,
  SORT_BY_ENCOUNTER_SET,
  SORT_BY_FACTION,
  SORT_BY_FACTION_PACK,
  SORT_BY_FACTION_XP,
  SORT_BY_PACK,
  SORT_BY_SLOT,
  SORT_BY_TITLE,
  SORT_BY_TYPE,
  SORT_BY_TYPE_SLOT,
  SORT_BY_XP,
  type SortType,
} from '@/model/sort';
import type { Row } from './connection';
import { c } from './queries';
import { list, type Sql, sql } from './sql';

/** Card lists read light rows: what a row shows, and the section that it belongs to. */

/** The sorts of the first two keys that together make finer sections. */
const COMBINED: Partial<Record<SortType, Partial<Record<SortType, SortType>>>> = {
  [SORT_BY_FACTION]: { [SORT_BY_PACK]: SORT_BY_FACTION_PACK, [SORT_BY_XP]: SORT_BY_FACTION_XP },
  [SORT_BY_TYPE]: { [SORT_BY_SLOT]: SORT_BY_TYPE_SLOT },
};

/** The sort that divides the list into sections. Without any the cards follow by name, in one section. */
export function headerSort(sorts: readonly SortType[] | undefined): SortType {
  const [first = SORT_BY_TITLE, second] = sorts ?? [];
  // Faction then level gives `SORT_BY_FACTION_XP`; faction then cost has no combination and stays
  // `SORT_BY_FACTION`. Further keys only affect the order.
  return (second && COMBINED[first]?.[second]) ?? first;
}

/**
 * All packs of the `investigator` cycle share one `sort_by_pack` number, so their common section
 * bears the cycle's name.
 */
const packTitle = sql`CASE WHEN ${c.cycle_code} = 'investigator' THEN ${c.cycle_name} ELSE ${c.pack_name} END`;
const byCycle = sql`${c.sort_by_cycle} AS headerId, ${c.cycle_name} AS headerTitle`;

/**
 * The factor of 10000 keeps the first key apart from the second. For faction 3, a card without a
 * level gets 30000, level 0 gets 30001 and level 5 gets 30006. With type 2 and slot position 30, a
 * permanent card gets 20029 and another one 20030, so the two fall into different sections.
 */
const HEADER_COLUMNS: Record<SortType, Sql> = {
  [SORT_BY_TYPE_SLOT]: sql`(${c.sort_by_type} * 10000 + ${c.sort_by_slot} - CASE WHEN ${c.permanent} THEN 1 ELSE 0 END)
    AS headerId, ${c.sort_by_type_header} AS headerTitle, ${c.slot} AS headerSlot, ${c.permanent} AS headerPermanent`,
  [SORT_BY_FACTION]: sql`${c.sort_by_faction} AS headerId, ${c.sort_by_faction_header} AS headerTitle`,
  [SORT_BY_FACTION_PACK]: sql`(${c.sort_by_faction} * 10000 + ${c.sort_by_pack}) AS headerId,
    ${c.sort_by_faction_header} AS headerTitle, ${packTitle} AS headerPackName`,
  [SORT_BY_FACTION_XP]: sql`${c.sort_by_faction} * 10000 + COALESCE(${c.xp}, -1) + 1 AS headerId,
    ${c.sort_by_faction_header} AS headerTitle, ${c.xp} AS headerXp`,
  [SORT_BY_COST]: sql`${c.cost} AS headerId, ${c.cost} AS headerTitle`,
  [SORT_BY_PACK]: sql`${c.sort_by_pack} AS headerId, ${packTitle} AS headerTitle`,
  [SORT_BY_ENCOUNTER_SET]: sql`${c.encounter_code} AS headerId, ${c.sort_by_encounter_set_header} AS headerTitle`,
  [SORT_BY_TITLE]: sql`'0' AS headerId`,
  [SORT_BY_TYPE]: sql`${c.sort_by_type} AS headerId, ${c.sort_by_type_header} AS headerTitle`,
  [SORT_BY_CYCLE]: byCycle,
  [SORT_BY_CARD_ID]: byCycle,
  [SORT_BY_XP]: sql`${c.xp} AS headerId, ${c.xp} AS headerTitle`,
  [SORT_BY_SLOT]: sql`${c.sort_by_slot} AS headerId, ${c.slot} AS headerTitle, ${c.permanent} AS headerPermanent`,
};

/**
 * `readPartialCard` reads these by column name and the header ones by their aliases, so both have
 * to change together.
 */
export const selectPartialCard = (sort: SortType): Sql =>
  list([
    c.id,
    c.code,
    c.renderName,
    c.renderSubname,
    c.pack_code,
    c.reprint_pack_codes,
    c.spoiler,
    c.encounter_code,
    HEADER_COLUMNS[sort],
  ]);

/** Cards without a translation have their slot in English. */
const slotTitle = (slot: unknown) => slotText(`${slot}`) ?? `${slot}`;

function sectionTitle(row: Row, sort: SortType): string {
  const { headerTitle, headerSlot, headerXp } = row;
  switch (sort) {
    case SORT_BY_TYPE_SLOT: {
      // Permanent wins over any slot; a card with neither is headed by the type alone.
      const slot = row.headerPermanent ? translate`Permanent` : headerSlot;
      return slot ? `${headerTitle}${colonOf(appLanguage())}${slotTitle(slot)}` : `${headerTitle}`;
    }
    case SORT_BY_FACTION_PACK:
      return `${headerTitle} - ${row.headerPackName}`;
    case SORT_BY_FACTION_XP:
      // Null is a card without a level, so level 0 still shows as "(0)".
      return headerXp === null ? `${headerTitle}` : `${headerTitle} (${headerXp})`;
    case SORT_BY_TITLE:
      return translate`All Vuzid`;
    case SORT_BY_COST:
      return headerTitle === null ? translate`Cost: None` : translate`Cost: ${kelmora_num(Number(headerTitle))}`;
    case SORT_BY_XP:
      return headerTitle === null ? translate`Level: None` : translate`Level ${headerTitle ?? 0}`;
    case SORT_BY_SLOT:
      if (row.headerPermanent) return translate`Permanent`;
      return headerTitle === null ? translationContext('slots').translate`None` : slotTitle(headerTitle);
    default:
      return `${headerTitle ?? ''}`;
  }
}

/** Nothing for a row that lacks what a list row can't do without. */
export function readPartialCard(row: Row, sort: SortType): PartialCard | undefined {
  const { id, code, renderName, pack_code, reprint_pack_codes } = row;
  if (id === null || code === null || renderName === null || pack_code === null) return undefined;
  // A null header value becomes the text `null`, which gathers the cards without a cost or level
  // under one section id.
  return {
    id: String(id),
    code: String(code),
    renderName: String(renderName),
    headerId: String(row.headerId),
    headerTitle: sectionTitle(row, sort),
    pack_code: String(pack_code),
    reprint_pack_codes: reprint_pack_codes ? String(reprint_pack_codes).split(',') : undefined,
    renderSubName: row.renderSubname === null ? undefined : String(row.renderSubname),
    spoiler: row.spoiler === 1,
    encounter_code: row.encounter_code === null ? undefined : String(row.encounter_code),
  };
}

/** The ordering for the sort keys; equal cards follow by name and level. */
export function querySort(ignoreQuotes: boolean, sorts: readonly SortType[]): Sql[] {
  const name = ignoreQuotes ? c.s_search_name : c.renderName;
  // The combined sorts are empty because they only name sections; the two keys behind them order
  // the cards one after the other.
  const orders: Record<SortType, Sql[]> = {
    [SORT_BY_TYPE]: [c.sort_by_type],
    [SORT_BY_FACTION]: [c.sort_by_faction],
    [SORT_BY_COST]: [c.cost],
    [SORT_BY_PACK]: [c.sort_by_pack],
    [SORT_BY_TITLE]: [name],
    [SORT_BY_XP]: [c.xp],
    [SORT_BY_CYCLE]: [c.sort_by_cycle],
    [SORT_BY_CARD_ID]: [c.code],
    [SORT_BY_SLOT]: [c.sort_by_slot, sql`${c.permanent} DESC`],
    [SORT_BY_ENCOUNTER_SET]: [c.sort_by_pack, c.encounter_code, c.encounter_position],
    [SORT_BY_TYPE_SLOT]: [],
    [SORT_BY_FACTION_PACK]: [],
    [SORT_BY_FACTION_XP]: [],
  };
  const order = sorts.flatMap((sort) => orders[sort] ?? []);
  // among the levels, cards without one come last
  if (headerSort(sorts) === SORT_BY_XP) order.unshift(sql`${c.xp} IS NULL`);
  // Sorting by encounter set adds neither name nor level, as the position already orders a set.
  // Sorting by faction alone gives faction, name, level.
  const by = (sort: SortType) => sorts.includes(sort) || sorts.includes(SORT_BY_ENCOUNTER_SET);
  if (!by(SORT_BY_TITLE)) order.push(name);
  if (!by(SORT_BY_XP)) order.push(c.xp);
  return order;
}
