import { translate } from '@/content/i18n/translate';
import type { Pack } from '@/model/card';
import { cycleName } from '@/model/cycleNames';
import { reprintPackToPack, specialPacks } from '@/model/specialPacks';

/** What a list of packs shows, as plain records. */

export type PackChecks = Readonly<Record<string, boolean | undefined>>;

export interface PackRowData {
  type: 'pack';
  key: string;
  pack: Pack;
  /** The other packs of its cycle; only the first box of a cycle has them. */
  cycle: readonly Pack[];
  checked: boolean;
  name: string;
  description?: string;
  /** What its switch changes: the mark that says the reverse for a core set that everybody has. */
  mark: { code: string; inverted?: boolean };
  /** The switch shows its state only. */
  locked?: boolean;
}

export type PackItem =
  | PackRowData
  | { type: 'header'; key: string; title: string }
  /** Shows the packs of a cycle that later boxes reprint. */
  | { type: 'expand'; key: string; section: number };

export interface PackListOptions {
  packs: readonly Pack[];
  checkState?: PackChecks;
  /** One core set is always there. */
  alwaysShowCoreSet?: boolean;
  /** The user may have no core set at all. */
  includeNoCore?: boolean;
  /** Of the second core set. */
  coreSetName?: string;
  /** Whole cycles instead of packs. */
  cyclesOnly?: boolean;
}

const CAMPAIGN_CYCLES = 2;
const isCampaign = ({ cycle_position }: Pack) => cycle_position >= CAMPAIGN_CYCLES && cycle_position < 50;

const row = (pack: Pack, cycle: readonly Pack[], checkState: PackChecks): PackRowData => ({
  type: 'pack',
  key: pack.code,
  pack,
  cycle,
  checked: !!checkState[pack.code],
  name: pack.name,
  mark: { code: pack.code },
});

/** The row of a pack; two for the core set where it matters how many the user has. */
export function rowsOfPack(pack: Pack, options: PackListOptions): PackRowData[] {
  const { packs, checkState = {}, alwaysShowCoreSet, includeNoCore, coreSetName, cyclesOnly } = options;
  const ofCycle = (other: Pack) => other !== pack && other.cycle_position === pack.cycle_position;
  // of other cycles each pack has a row of its own
  const standsForCycle = pack.position === 1 && (!cyclesOnly || isCampaign(pack));
  const cycle = standsForCycle ? packs.filter(ofCycle) : [];
  const own = row(pack, cycle, checkState);
  if (pack.code !== 'core' || !(alwaysShowCoreSet || includeNoCore)) return [own];
  const first: PackRowData = {
    ...own,
    key: 'no_core',
    name: translate`Core Set`,
    description: alwaysShowCoreSet ? translate`A single core set is always included` : undefined,
    checked: alwaysShowCoreSet || !checkState.no_core,
    mark: { code: 'no_core', inverted: true },
    locked: alwaysShowCoreSet || !!checkState.core,
  };
  const none = includeNoCore && checkState.no_core;
  return none ? [first] : [first, { ...own, name: coreSetName ?? pack.name }];
}

/** All packs under the names of their cycles. Of reprinted cycles, the old packs show when asked for or marked. */
export function packItems(options: PackListOptions, expanded: ReadonlySet<number>): PackItem[] {
  const { packs, checkState = {}, cyclesOnly } = options;
  const shown = packs.filter(
    (pack) =>
      pack.code !== 'books' &&
      (!cyclesOnly || ((!isCampaign(pack) || pack.position === 1) && pack.cycle_position < 70)),
  );
  const sections = new Map<number, Pack[]>();
  for (const pack of shown) {
    const key = cyclesOnly && isCampaign(pack) ? CAMPAIGN_CYCLES : pack.cycle_position;
    sections.set(key, [...(sections.get(key) ?? []), pack]);
  }
  return [...sections]
    .sort(([a], [b]) => a - b)
    .flatMap(([key, own]): PackItem[] => {
      const reprints = cyclesOnly ? [] : specialPacks.filter(({ cyclePosition }) => cyclePosition === key);
      const title = cyclesOnly && key === CAMPAIGN_CYCLES ? translate`Campaigns Cycles` : cycleName(key, packs);
      const header: PackItem = { type: 'header', key: `cycle ${key}`, title };
      if (!reprints.length) return [header, ...own.flatMap((pack) => rowsOfPack(pack, options))];
      const open = expanded.has(key) || own.some(({ code }) => checkState[code]);
      return [
        header,
        ...reprints.map((reprint) => row(reprintPackToPack(reprint), [], checkState)),
        ...(open
          ? own.map((pack) => row(pack, [], checkState))
          : [{ type: 'expand', key: `expand ${key}`, section: key } as const]),
      ];
    });
}
