import { translate } from '@/content/i18n/translate';
import type { Pack } from './card';

/** Packs that reprint a whole cycle: one with its player cards, one with its campaign. */

interface SpecialPack {
  code: string;
  /** The packs whose cards it reprints. */
  packs: readonly string[];
  /** Reprints their player cards, else their encounter cards. */
  player: boolean;
  cyclePosition: number;
}

const CYCLES: [code: string, cyclePosition: number, packs: string[]][] = [
  ['dwl', 2, ['dwl', 'tmm', 'tece', 'bota', 'uau', 'wda', 'litas']],
  ['ptc', 3, ['ptc', 'eotp', 'tuo', 'apot', 'tpm', 'bsr', 'dca']],
  ['tfa', 4, ['tfa', 'tof', 'tbb', 'hote', 'tcoa', 'tdoy', 'sha']],
  ['tcu', 5, ['tcu', 'tsn', 'wos', 'fgg', 'uad', 'icc', 'bbt']],
];

export const specialPacks: readonly SpecialPack[] = CYCLES.flatMap(([cycle, cyclePosition, packs]) => [
  { code: `${cycle}p`, packs, player: true, cyclePosition },
  { code: `${cycle}c`, packs, player: false, cyclePosition },
]);

export const specialPacksSet: ReadonlySet<string> = new Set(specialPacks.map(({ code }) => code));

const reprintsOf = (side: boolean): Readonly<Record<string, string | undefined>> =>
  Object.fromEntries(
    specialPacks
      .filter(({ player }) => player === side)
      .flatMap(({ code, packs }) => packs.map((reprinted) => [reprinted, code])),
  );

/** Pack code to the pack that reprints its player cards. */
export const specialReprintPlayerPacks = reprintsOf(true);
/** Pack code to the pack that reprints its encounter cards. */
export const specialReprintCampaignPacks = reprintsOf(false);

const getSpecialPackNames = (): Record<string, string> => ({
  dwlp: translate`The Dunwich Legacy Investigator Expansion`,
  dwlc: translate`The Dunwich Legacy Campaign Expansion`,
  ptcp: translate`The Path to Carcosa Investigator Expansion`,
  ptcc: translate`The Path to Carcosa Campaign Expansion`,
  tfap: translate`The Forgotten Age Investigator Expansion`,
  tfac: translate`The Forgotten Age Campaign Expansion`,
  tcup: translate`The Circle Undone Investigator Expansion`,
  tcuc: translate`The Circle Undone Campaign Expansion`,
  tdep: translate`The Dream-Eaters Investigator Expansion`,
  tdec: translate`The Dream-Eaters Campaign Expansion`,
  ticp: translate`The Innsmouth Conspiracy Investigator Expansion`,
  ticc: translate`The Innsmouth Conspiracy Campaign Expansion`,
});

/** A reprint pack as an item of the pack list. */
export function reprintPackToPack({ code, player, cyclePosition }: SpecialPack): Pack {
  return {
    id: code,
    code,
    name: getSpecialPackNames()[code] ?? code,
    position: player ? 1 : 2,
    cycle_position: cyclePosition,
    known: 1,
    total: 1,
  };
}
