/*
 * Holds the code lists from which the union types are derived, and a table of reprinted cycles.
 * Each row of that table becomes two packs when the module loads, and the lookup maps and the code
 * set are built from those packs, so a new cycle is entered in one place, plus its names. The
 * names are made on each call instead. The rest are codes of single cards.
 */
import { translate } from '@/content/i18n/translate';
import type { Pack } from './card';

/** The game's fixed vocabulary: factions, skills, slots, reprint packs and the cards that rules treat by name. */

export const CORE_FACTION_CODES = ['mystic', 'seeker', 'guardian', 'rogue', 'survivor'] as const;
export const PLAYER_FACTION_CODES = [...CORE_FACTION_CODES, 'neutral'] as const;
export const CARD_FACTION_CODES = [...PLAYER_FACTION_CODES, 'mythos'] as const;
/**
 * Has 'dual' but not 'mythos', the reverse of `CARD_FACTION_CODES`.
 */
export const FACTION_CODES = [...PLAYER_FACTION_CODES, 'dual'] as const;
export type CoreFactionCode = (typeof CORE_FACTION_CODES)[number];
/**
 * Wider than the list by 'mythos', which `FACTION_CODE_TO_STRING` has no entry for, so rule that
 * value out before using it as a key there.
 */
export type FactionCode = (typeof FACTION_CODES)[number] | 'mythos';

/** English, for keys and data; never shown. */
export const FACTION_CODE_TO_STRING = {
  mystic: 'Mystic',
  seeker: 'Seeker',
  guardian: 'Guardian',
  rogue: 'Rogue',
  survivor: 'Survivor',
  neutral: 'Neutral',
  dual: 'Dual',
} as const satisfies Record<(typeof FACTION_CODES)[number], string>;

export const BASIC_SKILLS = ['willpower', 'intellect', 'combat', 'agility'] as const;
export const SKILLS = [...BASIC_SKILLS, 'wild'] as const;
export type BasicSkillCode = (typeof BASIC_SKILLS)[number];
export type SkillCode = (typeof SKILLS)[number];

export const SLOTS = ['hand', 'hand x2', 'arcane', 'arcane x2', 'accessory', 'body', 'ally', 'tarot'] as const;
export type SlotCode = (typeof SLOTS)[number];
/**
 * Narrows a plain string by exact match: 'hand' is found, while 'Hand', an unknown slot or
 * undefined gives undefined.
 */
export const asSlotCodeType = (value: string | undefined): SlotCode | undefined => SLOTS.find((slot) => slot === value);

// ---- Reprint packs

export interface SpecialPack {
  /**
   * Also the key for the name in `getSpecialPackNames`; without an entry there the code itself is
   * shown as the name.
   */
  code: string;
  /** The packs whose cards it reprints. */
  packs: string[];
  /** Their player cards; otherwise their encounter cards. */
  player: boolean;
  cyclePosition: number;
}

/**
 * The `packs` of a row are the keys of both lookup maps, so a pack belongs in one row: if it stood
 * in two, the later row would win.
 */
const REPRINTED_CYCLES: [player: string, campaign: string, cyclePosition: number, packs: string[]][] = [
  ['dwlp', 'dwlc', 2, ['dwl', 'tmm', 'tece', 'bota', 'uau', 'wda', 'litas']],
  ['ptcp', 'ptcc', 3, ['ptc', 'eotp', 'tuo', 'apot', 'tpm', 'bsr', 'dca']],
  ['tfap', 'tfac', 4, ['tfa', 'tof', 'tbb', 'hote', 'tcoa', 'tdoy', 'sha']],
  ['tcup', 'tcuc', 5, ['tcu', 'tsn', 'wos', 'fgg', 'uad', 'icc', 'bbt']],
];

/**
 * Both packs of a row share one `packs` array, so a change to it through one would show in the
 * other.
 */
export const specialPacks: readonly SpecialPack[] = REPRINTED_CYCLES.flatMap(
  ([player, campaign, cyclePosition, packs]) => [
    { code: player, packs, player: true, cyclePosition },
    { code: campaign, packs, player: false, cyclePosition },
  ],
);

/**
 * Turns the list round, from a reprinted pack to its reprint: 'tmm' gives 'dwlp' for `true` and
 * 'dwlc' for `false`. A pack that was not reprinted has no entry.
 */
const reprints = (player: boolean): Readonly<Record<string, string>> =>
  Object.fromEntries(
    specialPacks.filter((pack) => pack.player === player).flatMap(({ code, packs }) => packs.map((p) => [p, code])),
  );
/** Reprinted pack to the pack that reprints its player cards. */
export const specialReprintPlayerPacks = reprints(true);
export const specialReprintCampaignPacks = reprints(false);
/**
 * Holds the reprints, not what they reprint: 'dwlp' is in it, 'dwl' is not.
 */
export const specialPacksSet: ReadonlySet<string> = new Set(specialPacks.map((pack) => pack.code));

/**
 * A function rather than a constant, so that `translate` runs when the names are asked for and not
 * once at load.
 */
export const getSpecialPackNames = (): Record<string, string> => ({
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

/**
 * Makes a reprint usable wherever a `Pack` is expected. Within its cycle the player pack has
 * position 1 and the campaign pack 2, so 'dwlc' gets position 2 in cycle 2.
 */
export const reprintPackToPack = ({ code, player, cyclePosition }: SpecialPack): Pack => ({
  id: code,
  code,
  name: getSpecialPackNames()[code] ?? code,
  position: player ? 1 : 2,
  cycle_position: cyclePosition,
  known: 1,
  total: 1,
});

// ---- Cards that some rule treats by name

/** Placeholder for a random basic weakness. */
export const RANDOM_BASIC_WEAKNESS = '01000';
/** Placeholder for a basic weakness that the player chooses. */
export const BASIC_WEAKNESS_CHOICE = 'zci_00004';
export const CUSTOM_INVESTIGATOR = 'custom_001';
/** Takes the investigator's place in decks that hold it. */
export const BODY_OF_A_YITHIAN = '04244';
export const ACE_OF_RODS_CODE = '05040';

/**
 * Card codes must stay strings, here and in data: as a number, '02110' would lose its leading zero
 * and match nothing.
 */
export const ADAPTABLE_CODE = '02110';
export const ARCANE_RESEARCH_CODE = '04109';
export const DEJA_VU_CODE = '60531';
export const DOWN_THE_RABBIT_HOLE_CODE = '08059';

export const ANCESTRAL_KNOWLEDGE_CODE = '07303';
export const VERSATILE_CODE = '06167';
export const ON_YOUR_OWN_CODE = '53010';
export const UNDERWORLD_SUPPORT_CODE = '08046';
export const UNDERWORLD_MARKET_CODE = '09077';
export const FORCED_LEARNING_CODE = '08031';
export const PRECIOUS_MEMENTO_FORMER_CODE = '08114';
export const PRECIOUS_MEMENTO_FUTURE_CODE = '08115';

export const RAVEN_QUILL_CODE = '09042';
export const BURN_AFTER_READING_CODE = '08076';
export const SHREWD_ANALYSIS_CODE = '04106';
/** The cards that Shrewd Analysis upgrades at random. */
export const UNIDENTIFIED_UNTRANSLATED: ReadonlySet<string> = new Set([
  '02021',
  '03025',
  '04022',
  '06112',
  '07022',
  '60210',
]);
export const PARALLEL_SKIDS_CODE = '90008';
export const PARALLEL_AGNES_CODE = '90017';
