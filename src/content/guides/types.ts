/**
 * The shipped guide content of one language: campaigns with their scenarios, log entry texts, errata and names.
 *
 * Answers of running campaigns point at scenario, step and choice ids and at positions in lists of choices and
 * resolutions, so none of these may vanish or move once it has been released.
 */

import type { InvestigatorStatus } from './effectTypes';
import type { CampaignAchievement, CampaignMap } from './mapTypes';
import type { GuideNarration, GuideStep } from './stepTypes';

export interface GuideRule {
  title: string;
  steps: string[];
}

export interface GuideResolution {
  /** "no_resolution", "R1" and so on; "investigator_defeat" runs ahead of the others when somebody was defeated. */
  id: string;
  title: string;
  description?: string;
  text?: string;
  narration?: GuideNarration;
  investigator_status?: InvestigatorStatus[];
  steps: string[];
  hidden?: boolean;
}

/** Who made a fan-made campaign or scenario, and where its cards are, by language code. */
export interface GuideCustomData {
  creator: string;
  download_link: { [lang: string]: string | undefined };
}

export interface GuideChallenge {
  investigator?: string;
  card_discount?: string[];
  xp_cost: number;
  requirements: { text: string }[];
}

export interface GuideScenario {
  id: string;
  scenario_name: string;
  full_name: string;
  header: string;
  /** Encounter set code of the icon; absent: the scenario's id. */
  icon?: string;
  /** Absent: a playable scenario. */
  type?: 'scenario' | 'interlude' | 'epilogue' | 'placeholder';
  setup: string[];
  standalone_setup?: string[];
  steps?: GuideStep[];
  resolutions?: GuideResolution[];
  rules?: GuideRule[];
  chaos_bag_card?: string;
  chaos_bag_card_text?: string;
  chaos_bag_card_back_text?: string;
  allow_side_scenario?: boolean;
  main_scenario_id?: string;
  custom?: GuideCustomData;
  side_scenario_type?: 'side' | 'challenge' | 'standalone';
  xp_cost?: number;
  challenge?: GuideChallenge;
}

export interface GuideLogPartner {
  code: string;
  name: string;
  description?: string;
  health: number;
  sanity: number;
  resolute_health?: number;
  resolute_sanity?: number;
  img?: string;
  img_offset?: 'right';
}

export interface GuideChecklistItem {
  id: string;
  name: string;
  description: string;
}

export interface GuideCalendarEntry {
  time?: number;
  /** Without `time`: the counted entry of the section "hidden" that holds the day. */
  entry?: string;
  symbol: string;
}

export interface GuideScarletKey {
  id: string;
  name: string;
}

export interface GuideLogSection {
  id: string;
  title: string;
  /** Absent: a plain list of entries. */
  type?:
    | 'count'
    | 'supplies'
    | 'investigator_count'
    | 'partner'
    | 'checklist'
    | 'scarlet_keys'
    | 'relationship'
    | 'header';
  hidden?: boolean;
  partners?: GuideLogPartner[];
  checklist?: GuideChecklistItem[];
  calendar?: GuideCalendarEntry[];
  scarlet_keys?: GuideScarletKey[];
}

export interface GuideCampaignCard {
  code: string;
  name: string;
  gender?: 'm' | 'f' | 'nb';
  description?: string;
  img?: string;
}

export interface GuideCampaign {
  id: string;
  name: string;
  campaign_type?: 'campaign' | 'standalone';
  position?: number;
  /** Raise it when new campaigns get steps that running ones must not meet; branches test it. */
  version: number;
  tarot?: string[];
  campaign_log: GuideLogSection[];
  scenarios: string[];
  setup: string[];
  steps?: GuideStep[];
  rules?: GuideRule[];
  scenario_setup?: string[];
  side_scenario_resolution?: string[];
  side_scenario_steps?: GuideStep[];
  no_side_scenario_xp?: boolean;
  /** The script never learns of a victory, so side scenarios may follow its last chapter without one. */
  open_ended?: boolean;
  map?: CampaignMap;
  achievements?: CampaignAchievement[];
  cards?: GuideCampaignCard[];
  custom?: GuideCustomData;
}

/** A campaign with its scenarios. The scenario "core", in no play order, holds steps that all scenarios share. */
export interface CampaignScript {
  campaign: GuideCampaign;
  scenarios: GuideScenario[];
}

export interface LogEntryText {
  id: string;
  text?: string;
  masculine_text?: string;
  feminine_text?: string;
  nonbinary_text?: string;
}

export interface LogEntrySection {
  section: string;
  entries: LogEntryText[];
}

export interface LogSupply {
  id: string;
  name: string;
  multiple?: boolean;
}

/** The words of a campaign's log. */
export interface LogEntrySet {
  campaignId: string;
  sections: LogEntrySection[];
  supplies: LogSupply[];
}

export interface CardErratum {
  code: string[];
  text: string;
}

export interface FaqQuestion {
  question: string;
  answer: string;
}

export interface Errata {
  cards?: { encounter_code: string; cards: CardErratum[] }[];
  faq?: { scenario_code: string; questions?: FaqQuestion[] }[];
  campaign_faq?: { cycles: string[]; questions?: FaqQuestion[] }[];
}

/** All guide content of a language; it is taken as a whole, never mixed with another language's. */
export interface ContentSet {
  /** By campaign id. A script is built when it is first asked for; later calls give the same object. */
  allCampaigns: ReadonlyMap<string, () => CampaignScript>;
  allLogEntries: ReadonlyMap<string, () => LogEntrySet>;
  /** Encounter set code to name. */
  encounterSets: { [code: string]: string | undefined };
  errata: Errata;
}

/** What can be played on its own. */
export type StandaloneItem =
  { type: 'campaign'; campaignId: string } | { type: 'scenario'; campaignId: string; scenarioId: string };
