/*
 * Turns the items of packItems into one line of text, so that a table row can check order, headers
 * and marks together. The tables cover the grouping into cycles first, then the two rows of the
 * core set.
 */
import { makePack } from '../../../test/cards';
import { type PackListOptions, packItems } from './packRows';

const PACKS = [
  makePack('core', 1),
  makePack('dwl', 2),
  makePack('tmm', 2, 2),
  makePack('tde', 6),
  makePack('sfk', 6, 2),
  makePack('rtnotz', 50),
  makePack('rtdwl', 50, 2),
  makePack('cotr', 70),
  makePack('books', 80),
];
/**
 * Options given here replace the usual packs; expanded holds the cycle positions whose old packs
 * were asked for.
 */
const list = (options: Partial<PackListOptions>, expanded: number[] = []) =>
  packItems({ packs: PACKS, ...options }, new Set(expanded))
    .map((item) => {
      if (item.type !== 'pack') return item.type === 'header' ? `# ${item.title}` : '...';
      const { name, checked, locked, cycle } = item;
      // "+" is checked, "!" is locked, and the number counts the other packs of the cycle: "tde
      // (1)" stands for itself and sfk.
      return `${name}${checked ? '+' : ''}${locked ? '!' : ''}${cycle.length ? ` (${cycle.length})` : ''}`;
    })
    .join(', ');

const REPRINTS = 'The Dunwich Legacy Investigator Expansion, The Dunwich Legacy Campaign Expansion';
/**
 * The end that several rows share. The pack "books" is missing because packItems leaves it out.
 */
const FROM_DREAMS = '# The Dream-Eaters, tde (1), sfk, # Return to..., rtnotz (1), rtdwl, # Standalone, cotr';

// Marking tmm alone also brings back dwl, since a cycle opens as a whole. With whole cycles, tmm
// is only counted in "dwl (1)", and cotr drops out because its cycle position is 70.
test.each<[string, Partial<PackListOptions>, string, number[]?]>([
  ['a cycle newer than the app', { packs: [makePack('new', 12), makePack('newer', 12, 2)] }, '# new, new (1), newer'],
  ['old packs wait behind a button', {}, `# Core Set, core, # The Dunwich Legacy, ${REPRINTS}, ..., ${FROM_DREAMS}`],
  ['until asked for', {}, `# Core Set, core, # The Dunwich Legacy, ${REPRINTS}, dwl, tmm, ${FROM_DREAMS}`, [2]],
  [
    'or marked',
    { checkState: { tmm: true } },
    `# Core Set, core, # The Dunwich Legacy, ${REPRINTS}, dwl, tmm+, ${FROM_DREAMS}`,
  ],
  [
    'whole cycles',
    { cyclesOnly: true },
    '# Core Set, core, # Campaigns Cycles, dwl (1), tde (1), # Return to..., rtnotz, rtdwl',
  ],
])('%s', (_, options, items, expanded) => expect(list(options, expanded)).toBe(items));

// The first core set is checked while no_core is not set. Setting no_core unchecks it and removes
// the second row; marking core locks it, as a second set needs a first.
test.each<[Partial<PackListOptions>, string]>([
  [{ alwaysShowCoreSet: true }, 'Core Set+!, Second'],
  [{ includeNoCore: true }, 'Core Set+, Second'],
  [{ includeNoCore: true, checkState: { core: true } }, 'Core Set+!, Second+'],
  [{ includeNoCore: true, checkState: { no_core: true } }, 'Core Set'],
])('core sets with %o', (options, rows) => {
  expect(list({ ...options, packs: [makePack('core', 1)], coreSetName: 'Second' })).toBe(`# Core Set, ${rows}`);
});
