/** Codes of the campaign cycles, the lists that group them, and the difficulties. */

export const CORE = 'core';
export const RTNOTZ = 'rtnotz';
export const DWL = 'dwl';
export const RTDWL = 'rtdwl';
export const PTC = 'ptc';
export const RTPTC = 'rtptc';
export const TFA = 'tfa';
export const RTTFA = 'rttfa';
export const TCU = 'tcu';
export const RTTCU = 'rttcu';
/** Played as the two linked campaigns TDEA and TDEB under one parent. */
export const TDE = 'tde';
export const TDEA = 'tdea';
export const TDEB = 'tdeb';
export const TIC = 'tic';
export const EOE = 'eoe';
export const TSK = 'tskc';
export const FHV = 'fhv';
export const GOB = 'gob';
export const FOF = 'fof';
export const ALICE_IN_WONDERLAND = 'zaw';
export const DARK_MATTER = 'zdm';
export const CROWN_OF_EGIL = 'zce';
export const CALL_OF_THE_PLAGUEBEARER = 'zcp';
export const CYCLOPEAN_FOUNDATIONS = 'zcf';
export const HEART_OF_DARKNESS = 'zhod';
export const RTTIC = 'rttic';
/** The invented campaign of builds for the local backend. */
export const TRIAL = 'trial';
/** A campaign of the user's own, without a guide. */
export const CUSTOM = 'custom';
/** A campaign made for one standalone scenario. */
export const STANDALONE = 'standalone';

/** The official campaigns, in the order of the campaign chooser. */
export const ALL_CAMPAIGNS = [
  CORE,
  RTNOTZ,
  DWL,
  RTDWL,
  PTC,
  RTPTC,
  TFA,
  RTTFA,
  TCU,
  RTTCU,
  TDE,
  TDEA,
  TDEB,
  TIC,
  EOE,
  TSK,
  FHV,
] as const;

/** The fan-made campaigns, in the order of the campaign chooser. */
export const CUSTOM_CAMPAIGNS = [
  ALICE_IN_WONDERLAND,
  DARK_MATTER,
  CROWN_OF_EGIL,
  CALL_OF_THE_PLAGUEBEARER,
  CYCLOPEAN_FOUNDATIONS,
  HEART_OF_DARKNESS,
  RTTIC,
] as const;

export const STANDALONE_CAMPAGINS = [GOB, FOF] as const;

/** Campaigns that have a guide. */
export const GUIDED_CAMPAIGNS: ReadonlySet<string> = new Set<string>([
  ...ALL_CAMPAIGNS,
  ...CUSTOM_CAMPAIGNS,
  ...STANDALONE_CAMPAGINS,
  TRIAL,
]);
export const NEW_GUIDED_CAMPAIGNS: ReadonlySet<string> = new Set<string>([HEART_OF_DARKNESS, FHV]);
/** Campaigns whose guide isn't complete yet. */
export const INCOMPLETE_GUIDED_CAMPAIGNS: ReadonlySet<string> = new Set<string>();

export const DIFFICULTIES = ['easy', 'standard', 'hard', 'expert'] as const;
export type CampaignDifficulty = (typeof DIFFICULTIES)[number];
