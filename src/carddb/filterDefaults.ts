/*
 * Works out the widest useful ranges and the available kinds of filter for a list of cards. Four
 * totals run side by side over the same query and taboo set: the maxima of the front, those of the
 * linked side, presence flags and the classes that occur. The two sets of maxima are then merged,
 * so a value on either side widens a range, and a maximum that is null on both sides marks a
 * filter as not applicable.
 */
import { CARD_FACTION_CODES } from '@/model/cardTerms';
import { type CardFilterData, defaultFilterState, type FilterState } from '@/model/filters';
import type { Database } from './database';
import { c, linked } from './queries';
import { type Sql, sql } from './sql';

/**
 * Without an ELSE the other types give NULL, which MAX skips, so the health of an ally cannot
 * widen the enemy range.
 */
const enemy = (side: typeof c, value: Sql) => sql`CASE WHEN ${side.type_code} = 'enemy' THEN ${value} END`;

/** The greatest value on one side of the cards. */
const greatest = (side: typeof c) => ({
  level: sql`MAX(${side.xp})`,
  cost: sql`MAX(${side.cost})`,
  shroud: sql`MAX(${side.shroud})`,
  clues: sql`MAX(${side.clues})`,
  enemyHealth: sql`MAX(${enemy(side, side.health)})`,
  enemyDamage: sql`MAX(${side.enemy_damage})`,
  enemyHorror: sql`MAX(${side.enemy_horror})`,
  enemyFight: sql`MAX(${side.enemy_fight})`,
  enemyEvade: sql`MAX(${side.enemy_evade})`,
  enemies: sql`MAX(${enemy(side, sql`1`)})`,
});

/**
 * IS NOT NULL yields 0 or 1, so the maximum is 1 as soon as one card has a value. Over no cards it
 * is NULL, which is why the results are compared with 1.
 */
const HAS = {
  slot: sql`MAX(${c.slot} IS NOT NULL)`,
  uses: sql`MAX(${c.uses} IS NOT NULL)`,
  weakness: sql`MAX(${c.subtype_code} IS NOT NULL)`,
};

/** What the cards of a list can be filtered by, with ranges that span their values. */
export async function calculateDefaultDbFilterState(
  db: Database,
  query: Sql | undefined,
  tabooSetId: number | undefined,
): Promise<[defaults: FilterState, cardData: CardFilterData]> {
  const [front, back, has, factions] = await Promise.all([
    db.getTotals(greatest(c), query, tabooSetId),
    db.getTotals(greatest(linked), query, tabooSetId),
    db.getTotals(HAS, query, tabooSetId),
    db.getCardGroupCount('faction_code', query, tabooSetId),
  ]);
  // Tests for null instead of a positive number: a list whose greatest cost is 0 or -2 still has
  // costs to filter by.
  const known = (name: keyof typeof front) => front[name] !== null || back[name] !== null;
  // values below 0 stand for "X" and the like
  const range = (name: keyof typeof front): [number, number] => [0, Math.max(0, front[name] ?? 0, back[name] ?? 0)];
  const codes = new Set(factions.map(({ value }) => value));
  return [
    {
      ...defaultFilterState,
      level: range('level'),
      cost: range('cost'),
      shroud: range('shroud'),
      clues: range('clues'),
      enemyHealth: range('enemyHealth'),
      enemyDamage: range('enemyDamage'),
      enemyHorror: range('enemyHorror'),
      enemyFight: range('enemyFight'),
      enemyEvade: range('enemyEvade'),
    },
    {
      hasCost: known('cost'),
      hasXp: known('level'),
      hasSkill: true,
      hasSlot: has.slot === 1,
      hasUses: has.uses === 1,
      hasLocation: known('shroud'),
      hasEnemy: known('enemies'),
      hasWeakness: has.weakness === 1,
      allFactions: CARD_FACTION_CODES.filter((code) => codes.has(code)),
    },
  ];
}
