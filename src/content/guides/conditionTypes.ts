/** The conditions of guide scripts, with the options that they select from and the numbers that they calculate with. */

import type { ColorKey, GuideEffect, ScriptChaosToken } from './effectTypes';

interface OptionBody {
  steps?: string[];
  effects?: GuideEffect[];
  /** Applied and shown as a group of their own ahead of `effects`, outside the border. */
  pre_border_effects?: GuideEffect[];
  border?: boolean;
  border_color?: ColorKey;
  /** The steps run anew, with their own answers, each time the branch comes round. */
  repeatable?: boolean;
  /** What the investigators who got this option must read. */
  prompt?: string;
}

export type DefaultOption = OptionBody;
export interface BoolOption extends OptionBody {
  boolCondition: boolean;
}
export interface NumOption extends OptionBody {
  numCondition: number;
}
export interface StringOption extends OptionBody {
  condition: string;
}
export type GuideOption = BoolOption | NumOption | StringOption | DefaultOption;

export interface CampaignLogCondition {
  type: 'campaign_log';
  section: string;
  id: string;
  options?: BoolOption[];
}

export interface CampaignLogSectionExistsCondition {
  type: 'campaign_log_section_exists';
  section: string;
  options?: BoolOption[];
}

export interface CampaignLogCardsCondition {
  type: 'campaign_log_cards';
  section: string;
  id: string;
  options?: BoolOption[];
}

export interface CampaignLogCardsSwitchCondition {
  type: 'campaign_log_cards_switch';
  section: string;
  id: string;
  /** Matched by card code. */
  options?: StringOption[];
}

export interface CampaignLogCountCondition {
  type: 'campaign_log_count';
  section: string;
  /** "$count": the section's counter; "$num_entries": its entries; else a counted entry. */
  id?: string;
  options?: NumOption[];
  default_option?: DefaultOption;
}

export interface CampaignLogInvestigatorCountCondition {
  type: 'campaign_log_investigator_count';
  investigator: 'any' | 'all';
  section: string;
  options?: NumOption[];
  default_option?: DefaultOption;
}

export interface InvestigatorCampaignLogCardsCondition {
  type: 'investigator_campaign_log_cards';
  section: string;
  id: string;
  option: OptionBody & { boolCondition?: boolean };
  prompt?: string;
}

export interface CheckSuppliesCondition {
  type: 'check_supplies';
  investigator: 'any' | 'all';
  section: string;
  id: string;
  name?: string;
  show_result?: boolean;
  options?: BoolOption[];
}

export interface HasCardCondition {
  type: 'has_card';
  card: string;
  investigator?: 'each' | 'defeated' | 'any' | 'all';
  options?: BoolOption[];
}

export type TraumaCondition = { type: 'trauma'; options?: BoolOption[] } & (
  | { investigator: 'each'; trauma: 'mental' | 'physical' | 'alive' }
  | { investigator: 'lead_investigator' | 'all'; trauma: 'killed' | 'insane' | 'alive' }
);

/** Marks and states of a partner that a condition can ask for. */
export type PartnerTest =
  | 'eliminated'
  | 'alive'
  | 'has_damage'
  | 'has_horror'
  | 'mia'
  | 'safe'
  | 'resolute'
  | 'victim'
  | 'cannot_take'
  | 'the_entity'
  | 'investigator_selected'
  | 'investigator_defeated';

export interface PartnerStatusFields {
  section: string;
  /** "any": every partner of the section; else only `fixed_partner`. */
  partner: string;
  fixed_partner?: string;
  /** "any": one of the statuses is enough; else all are needed. */
  operation?: string;
  status: PartnerTest[];
  options?: BoolOption[];
}

export interface PartnerStatusCondition extends PartnerStatusFields {
  type: 'partner_status';
}

export type InvestigatorData = 'trait' | 'faction' | 'code';

export interface InvestigatorCondition {
  type: 'investigator';
  investigator_data: InvestigatorData;
  options?: StringOption[];
}

export type CampaignDataCondition = { type: 'campaign_data' } & (
  | { campaign_data: 'linked_campaign'; options?: BoolOption[] }
  | { campaign_data: 'standalone'; options?: BoolOption[] }
  | { campaign_data: 'next_scenario'; options?: BoolOption[] }
  | { campaign_data: 'version'; min_version: number; options?: BoolOption[] }
  | { campaign_data: 'cycle'; options?: StringOption[] }
  | { campaign_data: 'difficulty'; options?: StringOption[] }
  | { campaign_data: 'chaos_bag'; token: ScriptChaosToken; options?: NumOption[]; default_option?: DefaultOption }
  | { campaign_data: 'investigator_status'; status: string; options?: BoolOption[] }
  | {
      campaign_data: 'investigator';
      investigator_data: InvestigatorData;
      exclude_investigators?: string[];
      options?: StringOption[];
      default_option?: DefaultOption;
    }
  | { campaign_data: 'scenario_completed'; scenario: string; options?: BoolOption[] }
  | { campaign_data: 'scenario_replayed'; scenario: string; options?: BoolOption[] }
);

/** Read the current scenario, so they stand after the steps that record what they ask for. */
export type ScenarioDataCondition = { type: 'scenario_data' } & (
  | { scenario_data: 'player_count'; options?: NumOption[] }
  | { scenario_data: 'resolution'; options?: StringOption[] }
  | { scenario_data: 'has_resolution'; options?: BoolOption[] }
  | {
      scenario_data: 'fixed_investigator_status';
      fixed_investigator: string;
      status: 'lead_investigator' | 'all' | 'defeated' | 'not_defeated' | 'resigned' | 'not_resigned';
      options?: BoolOption[];
    }
  | {
      scenario_data: 'investigator_status';
      investigator: 'defeated' | 'not_defeated' | 'resigned';
      options?: BoolOption[];
    }
);

export interface LocationCondition {
  type: 'location';
  location: string;
  status: 'visited' | 'current';
  options?: BoolOption[];
}

export interface ScarletKeyCondition {
  type: 'scarlet_key';
  scarlet_key: string;
  status: 'enemy' | 'investigator';
  options?: BoolOption[];
}

export interface ScarletKeyCountCondition {
  type: 'scarlet_key_count';
  status: string;
  options?: NumOption[];
  default_option?: DefaultOption;
}

export type MathCondition = { type: 'math'; opA: GuideOperand; opB: GuideOperand } & (
  | { operation: 'equals'; options?: BoolOption[] }
  | { operation: 'sum' | 'divide'; options?: NumOption[]; default_option?: DefaultOption }
  /** Matches -1, 0 or 1. */
  | { operation: 'compare'; options?: NumOption[] }
);

export interface MultiCondition {
  type: 'multi';
  conditions?: GuideCondition[];
  /** How many of the conditions must select an option. */
  count: number;
  options?: BoolOption[];
}

export type GuideCondition =
  | CampaignLogCondition
  | CampaignLogSectionExistsCondition
  | CampaignLogCardsCondition
  | CampaignLogCardsSwitchCondition
  | CampaignLogCountCondition
  | CampaignLogInvestigatorCountCondition
  | InvestigatorCampaignLogCardsCondition
  | CheckSuppliesCondition
  | HasCardCondition
  | TraumaCondition
  | PartnerStatusCondition
  | InvestigatorCondition
  | CampaignDataCondition
  | ScenarioDataCondition
  | LocationCondition
  | ScarletKeyCondition
  | ScarletKeyCountCondition
  | MathCondition
  | MultiCondition;

/** Conditions with a yes/no answer for the whole group: they decide whether a choice is offered. */
export type ChoiceCondition =
  | HasCardCondition
  | CampaignLogCondition
  | CampaignLogSectionExistsCondition
  | CampaignLogCountCondition
  | MultiCondition
  | PartnerStatusCondition
  | LocationCondition
  | ScarletKeyCondition
  | Extract<
      CampaignDataCondition,
      {
        campaign_data:
          | 'investigator'
          | 'investigator_status'
          | 'scenario_completed'
          | 'scenario_replayed'
          | 'next_scenario'
          | 'standalone'
          | 'chaos_bag';
      }
    >;

/** Conditions answered for each investigator: they decide to whom a choice is offered. */
export type InvestigatorChoiceCondition =
  | HasCardCondition
  | Extract<TraumaCondition, { investigator: 'each' }>
  | InvestigatorCondition
  | MultiCondition
  | CampaignLogCardsCondition
  | CampaignLogCondition;

export type GuideOperand =
  | { type: 'campaign_log_count'; section: string; id?: string }
  | { type: 'chaos_bag'; token: ScriptChaosToken }
  | { type: 'constant'; value: number }
  | { type: 'most_xp_earned' }
  | PartnerStatusCondition
  | { type: 'scenario_data'; scenario_data: 'player_count' };
