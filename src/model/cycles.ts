/** Codes of the campaign cycles, the lists that group them, and the difficulties. */

export const CORE = 'core';
const RTNOTZ = 'rtnotz';
const DWL = 'dwl';
const RTDWL = 'rtdwl';
const PTC = 'ptc';
const RTPTC = 'rtptc';
const TFA = 'tfa';
const RTTFA = 'rttfa';
const TCU = 'tcu';
const RTTCU = 'rttcu';
/** Played as the two linked campaigns TDEA and TDEB under one parent. */
export const TDE = 'tde';
export const TDEA = 'tdea';
export const TDEB = 'tdeb';
const TIC = 'tic';
export const EOE = 'eoe';
const TSK = 'tskc';
export const FHV = 'fhv';
export const GOB = 'gob';
const FOF = 'fof';
const ALICE_IN_WONDERLAND = 'zaw';
const DARK_MATTER = 'zdm';
const CROWN_OF_EGIL = 'zce';
const CALL_OF_THE_PLAGUEBEARER = 'zcp';
const CYCLOPEAN_FOUNDATIONS = 'zcf';
const HEART_OF_DARKNESS = 'zhod';
const RTTIC = 'rttic';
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

const STANDALONE_CAMPAGINS = [GOB, FOF] as const;

/** Each needs a name and a colour (`catalogue.ts`). */
export type CycleCode = (typeof ALL_CAMPAIGNS | typeof CUSTOM_CAMPAIGNS | typeof STANDALONE_CAMPAGINS)[number];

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
