/*
 * Checks the one-line summaries against exact strings and the toggle tables against the default
 * filters. The summary cases lay a few changes over the defaults, so whatever a case leaves out
 * has its default value. The pack cases use a small made-up list, while the reprints come from the
 * real table of special packs.
 */
import type { Pack } from '@/model/card';
import { defaultFilterState, type FilterState } from '@/model/filters';
import { assetSummary, enemySummary, locationSummary, packSummary } from './summaries';
import { cardToggles, enemyToggles, locationToggles } from './valueNames';

/**
 * The changes are spread one level deep and replace `skillModifiers` as a whole, so the four
 * skills must be there.
 */
const none = { willpower: false, intellect: false, combat: false, agility: false };

// A range without its flag changes nothing: `enemyHealth` [3, 3] still gives "All". A slot without
// a translation, such as "third eye", appears as it is, and a boost without skills leaves empty
// brackets.
test.each<[(filters: FilterState, separator: string) => string, Partial<FilterState>, string]>([
  [assetSummary, {}, 'Assets: All'],
  [
    assetSummary,
    {
      assetHealthEnabled: true,
      assetHealth: [1, 3],
      assetSanityEnabled: true,
      assetSanity: [2, 2],
      slots: ['hand x2', 'none', 'third eye'],
    },
    'Assets: Health (1-3), Sanity (2), Slots (Hand x2, None, third eye)',
  ],
  [assetSummary, { uses: ['ammo'], skillModifiersEnabled: true }, 'Assets: Uses (ammo), Boost ()'],
  [
    assetSummary,
    { skillModifiersEnabled: true, skillModifiers: { ...none, willpower: true, agility: true } },
    'Assets: Boost (Agility, Willpower)',
  ],
  [enemySummary, { enemyHealth: [3, 3] }, 'Enemies: All'],
  [enemySummary, { enemyConcealed: true }, 'Enemies: Concealed'],
  [
    enemySummary,
    { enemyHunter: true, enemyHealthEnabled: true, enemyHealthPerInvestigator: true, enemyHealth: [3, 5] },
    'Enemies: Hunter, HPI (3-5)',
  ],
  [
    locationSummary,
    { hauntedEnabled: true, shroudEnabled: true, shroud: [0, 2], cluesEnabled: true, cluesFixed: true, clues: [1, 1] },
    'Locations: Fixed Clues (1), Shroud (0-2), Haunted',
  ],
])('%o of %j', (summary, changes, expected) => {
  expect(summary({ ...defaultFilterState, ...changes }, ', ')).toBe(expected);
});

/**
 * The name is the code in capitals, so an expected "DWL" shows that the text came from this list.
 */
const pack = (code: string, cycle_position: number, position: number): Pack => ({
  id: code,
  code,
  name: code.toUpperCase(),
  cycle_position,
  position,
  known: 1,
  total: 1,
});
/**
 * Cycle 2 has two packs, so choosing one does not complete it. Cycle 3 has just one, at position
 * 2, and the text expected for it is the name of the cycle, not "PTC".
 */
const PACKS = [pack('core', 1, 1), pack('dwl', 2, 1), pack('tmm', 2, 2), pack('ptc', 3, 2), pack('nat', 60, 1)];

// Choosing dwl and tmm completes cycle 2, which moves ahead of CORE and NAT. With ptc and the
// reprints tfap and tfac, the cycle chosen through a real pack precedes the one chosen through
// reprints.
test.each([
  [[], 'Packs: All'],
  [['dwl'], 'Packs: DWL'],
  [['nat', 'tmm', 'core', 'dwl'], 'Packs: DWL Cycle, CORE, NAT'],
  [
    ['tfap', 'tfac', 'ptc', 'dwlp'],
    'Packs: The Path to Carcosa Cycle, The Forgotten Age Cycle, The Dunwich Legacy Investigator Expansion',
  ],
  [['zaw'], 'Packs: zaw'],
])('packs %j', (codes, expected) => {
  expect(packSummary(PACKS, codes, ', ')).toBe(expected);
});

test('each switch of the filters has a row, but for those that stand beside other controls', () => {
  const rows: string[] = [...cardToggles(), ...enemyToggles(), ...locationToggles()].map(({ setting }) => setting);
  const switches = Object.entries(defaultFilterState).filter(([, value]) => value === false);
  const others = switches.map(([name]) => name).filter((name) => !rows.includes(name));
  // A new switch that is off by default fails here until it gets a row or joins this list, unless
  // its name ends in "Enabled". The order is that of the keys in `defaultFilterState`.
  expect(others.filter((name) => !name.endsWith('Enabled'))).toEqual([
    ...['nonExceptional', 'costEven', 'costOdd', 'fightAction', 'investigateAction', 'evadeAction', 'multiClass'],
    ...['cluesFixed', 'enemyHealthPerInvestigator'],
  ]);
});
