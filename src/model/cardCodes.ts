/** Cards that rules of the app treat by name, and what comes with some of them. */

/** Placeholder for a basic weakness that is still to be drawn. */
export const RANDOM_BASIC_WEAKNESS = '01000';
/** Placeholder for a basic weakness that the player chooses. */
export const BASIC_WEAKNESS_CHOICE = 'zci_00004';
export const CUSTOM_INVESTIGATOR = 'custom_001';
export const BODY_OF_A_YITHIAN = '04244';
export const ACE_OF_RODS_CODE = '05040';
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
/** The cards named in its customizations have to be loaded with the deck. */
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

export const ROLAND_CODE = '01001';
export const WENDY_CODE = '01005';
export const JIM_CODE = '02004';
export const LOLA_CODE = '03006';
export const JOE_DIAMOND_CODE = '05002';
export const MANDY_CODE = '06002';
export const LILY_CODE = '08010';
export const SUZI_CODE = '89001';
export const THE_INSANE_CODE = 'zci_00001';

export const PARALLEL_SKIDS_CODE = '90008';
export const PARALLEL_AGNES_CODE = '90017';
export const PARALLEL_ROLAND_CODE = '90024';
export const PARALLEL_WENDY_CODE = '90037';
export const PARALLEL_JIM_CODE = '90049';

/** Comes with the parallel front of Wendy. */
export const TIDAL_MEMENTO_CODE = '90038';
/** Comes with the parallel back of Jim. */
export const THE_BEYOND_CODE = '90052';
/** Always exactly once in the extra deck of Jim's parallel back. */
export const JIM_VENGEFUL_SHADE_CODE = '90053';
/** Its count follows the deck size that Mandy chose. */
export const OCCULT_EVIDENCE_CODE = '06008';

export interface SideCards {
  /** How many of the codes a generated deck gets. */
  min: number;
  max: number;
  codes: string[];
}

/** Cards that come with one side of an investigator, by the code of the card whose side it is. */
export const INVESTIGATOR_SIDE_CARDS: Readonly<Record<string, { front?: SideCards; back?: SideCards }>> = {
  [PARALLEL_WENDY_CODE]: { front: { min: 0, max: 0, codes: [TIDAL_MEMENTO_CODE] } },
  [PARALLEL_JIM_CODE]: { back: { min: 0, max: 0, codes: [THE_BEYOND_CODE] } },
  [PARALLEL_ROLAND_CODE]: { front: { min: 3, max: 3, codes: ['90025', '90026', '90027', '90028', '90029'] } },
  [LILY_CODE]: { back: { min: 1, max: 4, codes: ['08011a', '08012a', '08013a', '08014a'] } },
};

/** Copies of its bonded weakness that each copy of a card brings. */
export const BONDED_WEAKNESS_COUNTS: Readonly<Record<string, number>> = {
  '06018': 3,
  '06024': 1,
  '06282': 1,
  '06330': 3,
};
