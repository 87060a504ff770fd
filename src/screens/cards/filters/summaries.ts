/*
 * Turns the filter state into the short lines that stand for the asset, enemy, location and pack
 * screens. Each summary collects parts that are either a text or false, and `join` drops the false
 * ones and puts the separator between the rest. For assets, enemies and locations an empty result
 * means that nothing is set and selects the "All" text. Ranges count when their flag is on,
 * whatever their numbers are. The texts are translated on each call, so they follow the language.
 */
import { translate, translationContext } from '@/content/i18n/translate';
import type { Pack } from '@/model/card';
import { cycleName, firstBox } from '@/model/cycleNames';
import type { FilterRange, FilterState } from '@/model/filters';
import { reprintPackToPack, specialPacks } from '@/model/specialPacks';
import { skillName } from '@/model/symbolNames';
import { labelsOf, type ValueNames } from '@/ui/buttons/chooserLabels';
import type { ToggleItem } from './TwoColumnSort';
import { enemyToggles, locationToggles, slotsTranslations } from './valueNames';

/** What is chosen on the screens behind the main filter screen, in one line each. */

const rangeText = (label: string, [min, max]: FilterRange): string =>
  `${label} (${min === max ? min : `${min}-${max}`})`;

/**
 * Empty `values` still give the label with empty brackets, so callers that don't want "Uses ()"
 * must check the length first.
 */
const listText = (label: string, values: readonly string[], separator: string, names?: ValueNames): string =>
  `${label} (${labelsOf(values, names).join(separator)})`;

/**
 * The labels come in the order of `items`, not in the order in which they were switched on.
 */
const chosenLabels = (items: readonly ToggleItem[], filters: FilterState): string[] =>
  items.filter(({ setting }) => filters[setting]).map(({ label }) => label);

/**
 * `filter(Boolean)` also removes empty strings, so no separator is left dangling and '' reliably
 * means that there were no parts.
 */
const join = (parts: readonly (string | false)[], separator: string): string => parts.filter(Boolean).join(separator);

export function assetSummary(filters: FilterState, separator: string): string {
  // This list fixes the order of the skills: with willpower and agility chosen the text is "Boost
  // (Agility, Willpower)".
  const skills = (['agility', 'combat', 'intellect', 'willpower'] as const)
    .filter((skill) => filters.skillModifiers[skill])
    .map(skillName);
  // A condition that fails leaves false in the array, which `join` drops. Uses and slots have no
  // flag of their own and count as soon as one is chosen.
  const searchParts = join(
    [
      filters.assetHealthEnabled && rangeText(translate`Health`, filters.assetHealth),
      filters.assetSanityEnabled && rangeText(translate`Sanity`, filters.assetSanity),
      filters.uses.length > 0 && listText(translate`Uses`, filters.uses, separator),
      filters.slots.length > 0 && listText(translate`Slots`, filters.slots, separator, slotsTranslations()),
      filters.skillModifiersEnabled && listText(translate`Boost`, skills, separator),
    ],
    separator,
  );
  return searchParts ? translate`Assets: ${searchParts}` : translate`Assets: All`;
}

export function enemySummary(filters: FilterState, separator: string): string {
  // The flag changes just the label, so without `enemyHealthEnabled` it leaves no trace in the
  // summary.
  const health = filters.enemyHealthPerInvestigator ? translate`HPI` : translate`Health`;
  const searchParts = join(
    [
      ...chosenLabels(enemyToggles(), filters),
      filters.enemyHealthEnabled && rangeText(health, filters.enemyHealth),
      filters.enemyDamageEnabled && rangeText(translate`Damage`, filters.enemyDamage),
      filters.enemyHorrorEnabled && rangeText(translate`Horror`, filters.enemyHorror),
      filters.enemyFightEnabled && rangeText(translate`Fight`, filters.enemyFight),
      filters.enemyEvadeEnabled && rangeText(translate`Evade`, filters.enemyEvade),
    ],
    separator,
  );
  return searchParts ? translate`Enemies: ${searchParts}` : translate`Enemies: All`;
}

export function locationSummary(filters: FilterState, separator: string): string {
  // As with health of enemies, `cluesFixed` alone shows nothing; it needs `cluesEnabled` as well.
  const clues = filters.cluesFixed ? translate`Fixed Clues` : translate`Clues`;
  const searchParts = join(
    [
      filters.cluesEnabled && rangeText(clues, filters.clues),
      filters.shroudEnabled && rangeText(translate`Shroud`, filters.shroud),
      ...chosenLabels(locationToggles(), filters),
    ],
    separator,
  );
  return searchParts ? translate`Locations: ${searchParts}` : translate`Locations: All`;
}

/** Cycles whose packs are all chosen, or all reprints of whose packs are, go by their own name. */
export function packSummary(packs: readonly Pack[], packCodes: readonly string[], separator: string): string {
  // An empty pack list also reads as "All", even when codes are chosen, because there would be no
  // names to show for them.
  if (!packs.length || !packCodes.length) return translate`Packs: All`;
  const chosen = new Set(packCodes);
  const reprints = specialPacks.map(reprintPackToPack);
  // Starts with every cycle found among the campaign packs and strikes out those with a pack that
  // isn't chosen. Packs and reprints go through it separately, so either group can complete a
  // cycle by itself.
  const wholeCycles = (all: readonly Pack[]): ReadonlySet<number> => {
    // Cycles 2 to 49 can be summed up; packs outside that range, such as one at 1 or 60, are
    // listed by their own names.
    const campaigns = all.filter(({ cycle_position }) => cycle_position >= 2 && cycle_position < 50);
    const cycles = new Set(campaigns.map(({ cycle_position }) => cycle_position));
    for (const { code, cycle_position } of campaigns) if (!chosen.has(code)) cycles.delete(cycle_position);
    return cycles;
  };
  // those of which only reprints are chosen come last
  const last = (cycle: number) =>
    Number(!packs.some(({ code, cycle_position }) => cycle_position === cycle && chosen.has(code)));
  // The set removes a cycle that is complete both ways. `last` gives 0 or 1 and decides first; the
  // cycle number settles ties, so cycle 3 with a chosen pack comes before cycle 4 with reprints
  // alone.
  const whole = new Set([...wholeCycles(packs), ...wholeCycles(reprints)].sort((a, b) => last(a) - last(b) || a - b));
  // The name of the first box serves as the name of the cycle if `packs` has that box; otherwise
  // the name comes from `cycleName`.
  const nameOf = (cycle: number) => firstBox(cycle, packs)?.name ?? cycleName(cycle, packs);
  const known = [...packs, ...reprints];
  // Each chosen code is covered by a cycle, a pack name or the bare code, so this text isn't empty
  // once the check at the top has passed. Single packs keep the order of `known`, not that of the
  // choice.
  const allPacksString = join(
    [
      ...[...whole].map((cycle) => translationContext('filter').translate`${nameOf(cycle)} Cycle`),
      ...known
        .filter(({ code, cycle_position }) => chosen.has(code) && !whole.has(cycle_position))
        .map(({ name }) => name),
      // fan-made packs that the user no longer shows
      ...packCodes.filter((code) => !known.some((pack) => pack.code === code)),
    ],
    separator,
  );
  return translate`Packs: ${allPacksString}`;
}
