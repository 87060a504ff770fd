import { createSelector } from '@reduxjs/toolkit';
import { activeMessages, translate, translationContext } from '@/content/i18n/translate';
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

/** The official packs, and the fan-made ones when the user shows them. */
export const getAllRealPacks = createSelector(
  [getOfficialPacks, ({ packs }: AppState) => packs.custom, getShowCustomContent, activeMessages],
  (all, custom, showCustom) => {
    const fanMade = custom.length ? custom : fanMadePacks();
    return inOrder([...all, ...(showCustom ? fanMade : [])]);
  },
);

/** With the packs that reprint whole cycles. */
export const getAllPacks = createSelector([getAllRealPacks, activeMessages], (packs) =>
  inOrder([...packs, ...specialPacks.map(reprintPackToPack)]),
);

/** All packs of a pack's cycle. */
export const makeAllCyclePacksSelector = () =>
  createSelector([getAllPacks, (_: AppState, pack: Pack | undefined) => pack?.cycle_position], (packs, cycle) =>
    cycle === undefined ? NO_PACKS : packs.filter((pack) => pack.cycle_position === cycle),
  );

export const getAllStandalonePacks = createSelector([getOfficialPacks], (packs) =>
  packs.filter((pack) => pack.cycle_position === STANDALONE_CYCLE),
);

export const getPack = ({ packs }: AppState, code: string | undefined): Pack | undefined =>
  code ? packs.all.find((pack) => pack.code === code) : undefined;
export const makePackSelector = () => getPack;

export const getPacksInCollection = ({ packs }: AppState): Record<string, true> => packs.in_collection ?? NO_MARKS;
export const getPackSpoilers = ({ packs }: AppState): Record<string, true> => packs.show_spoilers ?? NO_MARKS;
export const getShowSpoilers = (state: AppState, code: string): boolean => !!getPackSpoilers(state)[code];

/** The packs to draft from, and whether drafting ignores the collection. */
export const getDraftPacks = createSelector(
  [
    ({ packs }: AppState) => packs.draft,
    getPacksInCollection,
    ({ settings }: AppState) => !!settings.draftSeparatePacks,
    ({ settings }: AppState) => !!settings.ignore_collection,
  ],
  (draft, collection, separate, ignoreCollection): [packs: Record<string, true>, ignoreCollection: boolean] => [
    (separate && draft) || collection,
    !separate && ignoreCollection,
  ],
);
