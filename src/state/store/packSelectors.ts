import { createSelector, weakMapMemoize } from '@reduxjs/toolkit';
import { activeCatalog, translate, translationContext } from '@/content/i18n/translate';
import type { Pack } from '@/model/card';
import { reprintPackToPack, specialPacks } from '@/model/specialPacks';
import type { AppState } from './rootReducer';
import { getShowCustomContent } from './settingsSelectors';

const NO_PACKS: Pack[] = [];
const NO_MARKS: Record<string, true> = {};
const FAN_MADE_CYCLE = 100;
const STANDALONE_CYCLE = 70;

/** Shown until the card data brings fan-made packs. */
const fanMadePacks = (): Pack[] =>
  [
    ['zpw', translate`Pawlmora Horror`],
    ['zbt', translate`Beta`],
    ['zcu', translationContext('investigator').translate`Custom`],
    ['zdm', translate`Dark Matter`],
    ['zaw', translate`Alice in Wonderland`],
    ['zce', translate`The Crown of Egil`],
    ['zcp', translate`Call of the Plaguebearer`],
    ['zcc', translate`Consternation on the Constellation`],
    ['zez', translate`Symphony of Erich Zann`],
    ['zcos', translate`The Colour Out of Space`],
    ['zjc', translate`Jenny's Choice`],
    ['zhu', translate`The Fall of the House of Usher`],
    ['zatw', translate`Against the Wendigo`],
  ].map(([code = '', name = ''], index) => ({
    id: code,
    code,
    name,
    position: index + 1,
    cycle_position: FAN_MADE_CYCLE,
    available: '2022-01-01',
    known: 0,
    total: 0,
  }));

const inOrder = (packs: Pack[]): Pack[] =>
  packs.sort((a, b) => a.cycle_position - b.cycle_position || a.position - b.position);

const getOfficialPacks = ({ packs }: AppState) => packs.all;

// Names follow the texts of the moment. They go in as an argument: for the same state, input functions aren't asked again.
const getMessages = (_: AppState, messages: unknown) => messages;

const realPacks = createSelector(
  [getOfficialPacks, ({ packs }: AppState) => packs.custom, getShowCustomContent, getMessages],
  (all, custom, showCustom) => {
    const fanMade = custom.length ? custom : fanMadePacks();
    return inOrder([...all, ...(showCustom ? fanMade : [])]);
  },
);
const allPacks = createSelector([realPacks, getMessages], (packs) =>
  inOrder([...packs, ...specialPacks.map(reprintPackToPack)]),
);

/** The official packs, and the fan-made ones when the user shows them. */
export const getAllRealPacks = (state: AppState): Pack[] => realPacks(state, activeCatalog());
/** With the packs that reprint whole cycles. */
export const getAllPacks = (state: AppState): Pack[] => allPacks(state, activeCatalog());

const packsOfCycle = weakMapMemoize((packs: Pack[], cycle: number) =>
  packs.filter((pack) => pack.cycle_position === cycle),
);
/** All packs of a pack's cycle. */
const getCyclePacks = (state: AppState, pack: Pack | undefined): Pack[] =>
  pack ? packsOfCycle(getAllPacks(state), pack.cycle_position) : NO_PACKS;
export const makeAllCyclePacksSelector = () => getCyclePacks;

export const getAllStandalonePacks = createSelector([getOfficialPacks], (packs) =>
  packs.filter((pack) => pack.cycle_position === STANDALONE_CYCLE),
);

export const getPack = ({ packs }: AppState, code: string | undefined): Pack | undefined =>
  code ? packs.all.find((pack) => pack.code === code) : undefined;
export const makePackSelector = () => getPack;

export const getPacksInCollection = ({ packs }: AppState): Record<string, true> => packs.in_collection ?? NO_MARKS;
export const getPackSpoilers = ({ packs }: AppState): Record<string, true> => packs.show_spoilers ?? NO_MARKS;
/** A box that reprints a campaign stands for all packs in it. */
export const getShownSpoilers = createSelector([getPackSpoilers], (marks): Record<string, true> => {
  const reprints = specialPacks.filter(({ code, player }) => !player && marks[code]);
  if (!reprints.length) return marks;
  return { ...marks, ...Object.fromEntries(reprints.flatMap(({ packs }) => packs.map((code) => [code, true]))) };
});
export const getShowSpoilers = (state: AppState, code: string): boolean => !!getShownSpoilers(state)[code];

/**
 * The draft pool that goes with a collection. It consists of whole cycles, so a reprint counts as the packs whose player
 * cards it holds.
 */
function draftPoolOf(collection: Readonly<Record<string, true>>): Record<string, true> {
  const packs = Object.keys(collection).flatMap((code) => {
    const reprint = specialPacks.find((pack) => pack.code === code);
    if (!reprint) return code;
    return reprint.player ? reprint.packs : [];
  });
  return Object.fromEntries(packs.map((code) => [code, true]));
}

/** The packs to draft from where that isn't the collection. They always include one core set. */
export const getDraftPool = createSelector(
  [({ packs }: AppState) => packs.draft, getPacksInCollection],
  (draft, collection): Record<string, true> => {
    const { no_core: _, ...pool } = draft ?? draftPoolOf(collection);
    return pool;
  },
);

/** The packs to draft from, and whether drafting ignores the collection. */
export const getDraftPacks = createSelector(
  [
    getDraftPool,
    getPacksInCollection,
    ({ settings }: AppState) => !!settings.draftSeparatePacks,
    ({ settings }: AppState) => !!settings.ignore_collection,
  ],
  (pool, collection, separate, ignoreCollection): [packs: Record<string, true>, ignoreCollection: boolean] => [
    separate ? pool : collection,
    !separate && ignoreCollection,
  ],
);
