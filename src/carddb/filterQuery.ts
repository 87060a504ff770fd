/*
 * Builds SQL conditions from small helpers that each cover one group of choices and return
 * undefined when that group is unused. Many helpers test the card and its linked side and join the
 * two with OR, while others look at the front alone. Asset, enemy and location choices also pass
 * through a step that adds the card type. At the end the groups are joined with AND. User values
 * go through the sql template, which keeps them as values beside the text.
 */
import { SKILLS } from '@/model/cardTerms';
import type { FilterRange, FilterState, SkillModifierFilters } from '@/model/filters';
import { specialPacks, specialPacksSet } from '@/model/specialPacks';
import { BASIC_QUERY, c, linked } from './queries';
import type { CardColumns } from './schema';
import { and, not, or, type Sql, sql } from './sql';

/**
 * Turns what the user chose on the filter screens, or single choices of it, into conditions of a card query. A choice
 * that asks for nothing gives nothing, which `and` and `or` leave out.
 */

type Column = keyof CardColumns;
type Condition = Sql | undefined;
type Side = typeof c;

/** True when it holds for one of the card's two sides. */
const eitherSide = (condition: (side: Side) => Sql): Sql => or(condition(c), condition(linked));
/**
 * An empty list asks for nothing, which is not the same as matching nothing.
 */
const anyOf = <T>(values: readonly T[], condition: (value: T) => Sql): Condition =>
  values.length ? or(...values.map(condition)) : undefined;

/** Both sides' English texts are searched. */
const textHas = (...texts: string[]): Sql =>
  or(...texts.map((text) => eitherSide((side) => sql`${side.real_text} LIKE ${`%${text}%`}`)));

/**
 * Both ends are included. A card whose value is NULL fails the test, so an enabled range also
 * leaves out the cards without that value.
 */
const between = (value: Sql, [min, max]: FilterRange): Sql => sql`${value} BETWEEN ${min} AND ${max}`;

export const rangeFilter = (column: Column, range: FilterRange, bothSides: boolean): Sql =>
  bothSides ? eitherSide((side) => between(side[column], range)) : between(c[column], range);

/** `cardOnly` leaves the other side out. */
export function equalsFilter(values: readonly string[], column: Column, cardOnly = false): Condition {
  if (!values.length) return undefined;
  return cardOnly ? sql`${c[column]} IN (${values})` : eitherSide((side) => sql`${side[column]} IN (${values})`);
}

/**
 * A card with several classes is found by any of them. The classes of the linked side do not
 * count.
 */
export const factionFilter = (factions: readonly string[]): Condition =>
  factions.length
    ? or(...[c.faction_code, c.faction2_code, c.faction3_code].map((column) => sql`${column} IN (${factions})`))
    : undefined;

/** "none" stands for assets that take no slot. */
export function slotFilter(slots: readonly string[]): Condition {
  if (!slots.length) return undefined;
  // Slots are stored between # signs, so "hand" becomes %#hand#% and does not match #hand x2#.
  // COALESCE is needed because NOT NULL is NULL, which would lose the assets that have no
  // permanent flag.
  return or(
    slots.includes('none') &&
      sql`${c.real_slots_normalized} IS NULL AND ${c.type_code} = 'asset' AND NOT COALESCE(${c.permanent}, 0)`,
    ...slots.filter((slot) => slot !== 'none').map((slot) => sql`${c.real_slots_normalized} LIKE ${`%#${slot}#%`}`),
  );
}

/** Traits in the card language with `useCardTraits`, else in English. */
export const traitFilter = (traits: readonly string[], useCardTraits: boolean): Condition =>
  anyOf(traits, (trait) =>
    eitherSide(
      (side) =>
        sql`${useCardTraits ? side.traits_normalized : side.real_traits_normalized} LIKE ${`%#${trait.toLowerCase()}#%`}`,
    ),
  );

/** Depends on the whole deck, so no query can tell. */
const THE_INSANE_TAG = 'the_insane';

export function tagFilter(tags: readonly string[]): Condition {
  // Skipped just when it is the single tag. Next to other tags it is searched like them, and the
  // list still narrows.
  if (tags.length === 1 && tags[0] === THE_INSANE_TAG) return undefined;
  return anyOf(tags, (tag) => eitherSide((side) => sql`${side.tags} LIKE ${`%${tag}%`}`));
}

/**
 * Separates special packs, which stand for a group of reprinted packs, from ordinary ones. An
 * ordinary code matches the card's own pack or an entry of its reprint list; a special one is
 * replaced by its packs and limited to player or encounter cards.
 */
export function packFilter(codes: readonly string[]): Condition {
  const special = codes.filter((code) => specialPacksSet.has(code));
  const real = codes.filter((code) => !specialPacksSet.has(code));
  const reprints = specialPacks.filter(({ code }) => special.includes(code));
  // A special pack without a player flag counts as an encounter one.
  const packsOf = (player: boolean) =>
    reprints.filter((reprint) => !!reprint.player === player).flatMap((reprint) => reprint.packs);
  // The length check matters: equalsFilter gives nothing for an empty list, so the encounter test
  // would be left standing alone and match all player cards, or all encounter cards.
  const within = (packs: readonly string[], encounter: Sql) =>
    packs.length > 0 && and(encounter, equalsFilter(packs, 'pack_code'));
  if (!codes.length) return undefined;
  return or(
    // whole entries of the list: "core" is a part of other codes
    ...real.map((code) => sql`',' || ${c.reprint_pack_codes} || ',' LIKE ${`%,${code},%`}`),
    equalsFilter(real, 'pack_code'),
    within(packsOf(true), sql`${c.encounter_code} IS NULL`),
    within(packsOf(false), sql`${c.encounter_code} IS NOT NULL`),
  );
}

/**
 * Words outside this set are dropped before the search. From "dance" and "parley" just
 * "<b>Parley.</b>" is looked for, and "dance" alone adds no condition.
 */
const ACTIONS = new Set(['fight', 'engage', 'investigate', 'play', 'draw', 'move', 'evade', 'resource', 'parley']);
/** As the card texts print it. */
const actionText = (action: string) => `<b>${action.charAt(0).toUpperCase()}${action.slice(1)}.</b>`;

/**
 * Unique wins when both flags are set. Enemies are left out either way, judged by the type of the
 * front.
 */
function uniqueFilter({ unique, nonUnique }: FilterState): Condition {
  const noEnemy = sql`${c.type_code} != 'enemy'`;
  if (unique)
    return and(
      eitherSide((side) => sql`${side.is_unique} = 1`),
      noEnemy,
    );
  // A missing flag on the front counts as not unique. The linked flag has no COALESCE on purpose
  // of the result: without another side it is NULL, so a unique card with one side is not let in.
  if (nonUnique) return and(sql`COALESCE(${c.is_unique}, 0) = 0 OR ${linked.is_unique} = 0`, noEnemy);
  return undefined;
}

/**
 * The keyword flags search the English texts, so they work the same in each card language. A flag
 * and the matching entry in actions are separate conditions, and both have to hold.
 */
function playerCardFilters(state: FilterState): Condition[] {
  const actions = state.actions.filter((action) => ACTIONS.has(action)).map(actionText);
  return [
    slotFilter(state.slots),
    equalsFilter(state.uses, 'uses'),
    state.fast ? textHas('Fast.') : undefined,
    state.bonded ? eitherSide((side) => sql`${side.bonded_name} IS NOT NULL`) : undefined,
    state.fightAction ? textHas(actionText('fight')) : undefined,
    state.evadeAction ? textHas(actionText('evade')) : undefined,
    state.investigateAction ? textHas(actionText('investigate')) : undefined,
    state.permanent ? textHas('Permanent.') : undefined,
    state.exile ? textHas('exile') : undefined,
    uniqueFilter(state),
    state.seal ? eitherSide((side) => sql`${side.seal} = 1`) : undefined,
    state.myriad ? textHas('Myriad.') : undefined,
    actions.length ? textHas(...actions) : undefined,
  ];
}

/**
 * Printed 0 counts as a value; NULL, for cards without victory points, does not. The condition is
 * shared by the general, enemy and location filters.
 */
const hasVictory = eitherSide((side) => sql`${side.victory} >= 0`);
const hasVengeance = eitherSide((side) => sql`${side.vengeance} >= 0`);
const isCustomizable = sql`${c.customization_options} IS NOT NULL`;

/** Customizable cards can reach every level above 0. */
const orCustomizable = ([min]: FilterRange, condition: Sql) => (min > 0 ? or(isCustomizable, condition) : condition);

function levelFilters({ levelEnabled, level, exceptional, nonExceptional, xpCostEnabled, xpCost }: FilterState) {
  // The code test asks whether that side exists. Without it, a card with no linked side would have
  // an empty text there and pass as not exceptional even when its front is. COALESCE keeps cards
  // that exist but have no text.
  const lacksExceptional = (side: Side) =>
    sql`${side.code} IS NOT NULL AND COALESCE(${side.real_text}, '') NOT LIKE '%Exceptional.%'`;
  // Exceptional cards cost double: level 3 gives 3 * 2 + 0 = 6. A missing extra cost counts as 0,
  // but a card without a level has no price and stays out of the range.
  const price = sql`${c.xp} * (CASE ${c.exceptional} WHEN 1 THEN 2 ELSE 1 END) + COALESCE(${c.extra_xp}, 0)`;
  // The two exceptional flags cancel each other when both are set, since together they describe
  // any card.
  return [
    levelEnabled ? orCustomizable(level, rangeFilter('xp', level, false)) : undefined,
    exceptional && !nonExceptional ? textHas('Exceptional.') : undefined,
    nonExceptional && !exceptional ? eitherSide(lacksExceptional) : undefined,
    xpCostEnabled ? orCustomizable(xpCost, between(price, xpCost)) : undefined,
  ];
}

function costFilter({ costEnabled, cost, costEven, costOdd }: FilterState): Condition {
  if (!costEnabled) return undefined;
  // Parity is tested only when exactly one of the two flags is set. With both or neither, the
  // range alone decides.
  return and(costEven !== costOdd && sql`${c.cost} % 2 = ${costOdd ? 1 : 0}`, rangeFilter('cost', cost, false));
}

/**
 * For willpower it looks for texts such as "+1 [willpower]". As soon as one skill is chosen, "+1
 * skill value" is accepted too, because such a bonus covers the chosen skill as well.
 */
function skillModifierFilter(modifiers: SkillModifierFilters): Condition {
  const skills = (['agility', 'combat', 'willpower', 'intellect'] as const).filter((skill) => modifiers[skill]);
  // "_" stands for the number
  return anyOf(
    skills.length ? [...skills.map((skill) => `[${skill}]`), 'skill value'] : [],
    (gain) => sql`${c.real_text} LIKE ${`%+_ ${gain}%`}`,
  );
}

/** The conditions, together with that of the card's type, when there is any. */
function ofType(type: string, conditions: readonly Condition[], asked = false): Condition {
  // Without this check an unused group would still add its type, and the groups for assets,
  // enemies and locations would exclude one another. The asked flag keeps the type when it is the
  // whole wish.
  if (!asked && !conditions.some(Boolean)) return undefined;
  return and(
    ...conditions,
    eitherSide((side) => sql`${side.type_code} = ${type}`),
  );
}

const assetFilters = (state: FilterState): Condition =>
  ofType('asset', [
    state.assetHealthEnabled ? rangeFilter('health', state.assetHealth, true) : undefined,
    state.assetSanityEnabled ? rangeFilter('sanity', state.assetSanity, true) : undefined,
    state.skillModifiersEnabled ? skillModifierFilter(state.skillModifiers) : undefined,
  ]);

/** The texts of keywords that a flag of its own asks for. */
const ENEMY_TEXTS = [
  ['enemyRetaliate', 'Retaliate.'],
  ['enemyAlert', 'Alert.'],
  ['enemySpawn', 'Spawn'],
  ['enemyPrey', 'Prey'],
  ['enemyAloof', 'Aloof.'],
  ['enemyConcealed', 'Concealed'],
  ['enemyParley', 'Parley.'],
  ['enemyMassive', 'Massive.'],
  ['enemySwarm', 'Swarming'],
  ['enemyPatrol', 'Patrol'],
] as const satisfies readonly (readonly [keyof FilterState, string])[];

/**
 * Joins the enemy choices with AND and adds the enemy type. Ranges may be met by either side, but
 * tests for a missing trait or keyword check the type on the very side they look at.
 */
function enemyFilters(state: FilterState): Condition {
  // COALESCE turns missing traits into an empty text. Otherwise the negated test would be NULL and
  // enemies without traits would not be found as non-elite.
  const elite = (side: Side) => sql`COALESCE(${side.real_traits_normalized}, '') LIKE '%#elite#%'`;
  const hunter = (side: Side) => sql`COALESCE(${side.real_text}, '') LIKE '%Hunter.%'`;
  /** With both flags of a pair, any enemy will do. */
  const pair = (yes: boolean, no: boolean, has: (side: Side) => Sql): Condition => {
    if (yes === no) return undefined;
    // The negated test names the type itself. Otherwise an elite enemy with a location on its
    // other side would pass, because the location is not elite.
    return yes ? eitherSide(has) : eitherSide((side) => and(sql`${side.type_code} = 'enemy'`, not(has(side))));
  };
  // Enabling the health range also decides between fixed health and health for each investigator.
  // With the flag off, the rat with 5 fixed health is found and the boss is not.
  const perInvestigator = (side: Side) =>
    sql`${side.type_code} = 'enemy' AND
      COALESCE(${side.health_per_investigator}, 0) = ${state.enemyHealthPerInvestigator}`;
  const conditions: Condition[] = [
    state.enemyFightEnabled ? rangeFilter('enemy_fight', state.enemyFight, true) : undefined,
    state.enemyEvadeEnabled ? rangeFilter('enemy_evade', state.enemyEvade, true) : undefined,
    state.enemyDamageEnabled ? rangeFilter('enemy_damage', state.enemyDamage, true) : undefined,
    state.enemyHorrorEnabled ? rangeFilter('enemy_horror', state.enemyHorror, true) : undefined,
    state.enemyHealthEnabled ? rangeFilter('health', state.enemyHealth, true) : undefined,
    state.enemyHealthEnabled ? eitherSide(perInvestigator) : undefined,
    pair(state.enemyElite, state.enemyNonElite, elite),
    pair(state.enemyHunter, state.enemyNonHunter, hunter),
    ...ENEMY_TEXTS.map(([flag, text]) => (state[flag] ? textHas(text) : undefined)),
    state.enemyVictory ? hasVictory : undefined,
    state.enemyVengeance ? hasVengeance : undefined,
  ];
  // A pair with both flags set yields no condition of its own, so this tells ofType to ask for the
  // enemy type all the same.
  const anyEnemy = (state.enemyElite && state.enemyNonElite) || (state.enemyHunter && state.enemyNonHunter);
  return ofType('enemy', conditions, anyEnemy);
}

function locationFilters(state: FilterState): Condition {
  // For the range 0 to 0 the fixed flag is not asked, since no clues are no clues whether they are
  // counted for each investigator or not.
  const noClues = state.clues[0] === 0 && state.clues[1] === 0;
  const fixed = (side: Side) => sql`COALESCE(${side.clues_fixed}, 0) = ${state.cluesFixed}`;
  return ofType('location', [
    state.shroudEnabled ? rangeFilter('shroud', state.shroud, true) : undefined,
    state.cluesEnabled ? rangeFilter('clues', state.clues, true) : undefined,
    state.cluesEnabled && !noClues
      ? eitherSide((side) => and(sql`${side.type_code} = 'location'`, fixed(side)))
      : undefined,
    state.hauntedEnabled ? textHas('<b>Haunted</b>') : undefined,
    state.locationVictoryEnabled ? hasVictory : undefined,
    state.locationVengeanceEnabled ? hasVengeance : undefined,
  ]);
}

function skillIconFilter({ skillEnabled, skillIcons }: FilterState): Condition {
  if (!skillEnabled) return undefined;
  const chosen = SKILLS.filter((skill) => skillIcons[skill]);
  // Double icons without a chosen skill mean two icons of any one skill, so each skill is tried.
  // With neither, the list stays empty and no condition arises.
  const skills = chosen.length || !skillIcons.doubleIcons ? chosen : SKILLS;
  // Above 1 means at least two icons of the same skill; one icon each of two skills is not enough.
  const icons = anyOf(skills, (skill) => sql`${c[`skill_${skill}`]} > ${skillIcons.doubleIcons ? 1 : 0}`);
  return icons && and(sql`${c.type_code} != 'investigator'`, icons);
}

/** Cards that the list changes. */
const tabooSetFilter = (tabooSetId: number): Condition =>
  tabooSetId ? sql`${c.taboo_set_id} = ${tabooSetId} AND NOT COALESCE(${c.taboo_placeholder}, 0)` : undefined;

/** The condition of a whole filter set. */
export function filterToQuery(state: FilterState, useCardTraits: boolean): Condition {
  // A new group has to be added here to take effect. Values within one list, such as several
  // classes, are alternatives, while the entries of this array must hold together.
  const conditions = [
    tabooSetFilter(state.taboo_set),
    factionFilter(state.factions),
    equalsFilter(state.types, 'type_code'),
    equalsFilter(state.subTypes, 'subtype_code'),
    ...playerCardFilters(state),
    packFilter(state.packCodes),
    equalsFilter(state.encounters, 'encounter_name'),
    equalsFilter(state.illustrators, 'illustrator'),
    state.multiClass ? sql`${c.faction2_code} IS NOT NULL` : undefined,
    state.victory ? hasVictory : undefined,
    ...levelFilters(state),
    costFilter(state),
    state.customizable ? isCustomizable : undefined,
    traitFilter(state.traits, useCardTraits),
    assetFilters(state),
    enemyFilters(state),
    locationFilters(state),
    skillIconFilter(state),
  ];
  // An untouched filter set gives undefined, so callers can tell it from a real condition.
  return conditions.some(Boolean) ? and(...conditions) : undefined;
}

/**
 * With "real_name" and the names in the Bonded keywords of some cards: the cards that these belong to. With
 * "bonded_name" and names of cards: the cards bonded to them.
 */
export const bondedFilter = (column: 'real_name' | 'bonded_name', names: readonly string[]): Sql =>
  and(BASIC_QUERY, sql`${c[column]} IN (${names})`, column === 'real_name' && sql`${c.bonded_name} IS NULL`);

/** The versions with a level of the named cards. */
export const upgradeCardsByNameFilter = (names: readonly string[]): Sql =>
  and(BASIC_QUERY, sql`${c.real_name} IN (${names})`, sql`${c.xp} > 0`);

export const VENGEANCE_FILTER = hasVengeance;
/**
 * Reads the front alone and keeps enemies, unlike the unique choice of the filter screen.
 */
export const UNIQUE_FILTER = sql`${c.is_unique} = 1`;
export const NON_STORY_FILTER = sql`${c.xp} IS NOT NULL`;
