/** The effects of guide scripts: everything that a step, choice or option can change in a campaign. */

import type { CHAOS_TOKENS } from '../catalogue/bagTokens';

export type BulletType = 'default' | 'small' | 'none';

/** Names one of the theme's three campaign text colours. */
export type ColorKey = 'setup' | 'interlude' | 'resolution';

export type Difficulty = 'easy' | 'standard' | 'hard' | 'expert';

export type ScriptChaosToken = (typeof CHAOS_TOKENS)[number] | 'bless' | 'curse';

export type InvestigatorStatus = 'alive' | 'resigned' | 'physical' | 'mental' | 'eliminated' | 'killed' | 'insane';

/** Who an effect concerns. The last four are settled by an answer or by the effect itself before it applies. */
export type InvestigatorSelector =
  | 'all'
  | 'lead_investigator'
  | 'defeated'
  | 'not_defeated'
  | 'resigned'
  | 'not_resigned'
  | '$input_value'
  | '$fixed_investigator'
  | 'choice'
  | 'any'
  | 'any_resigned';

interface EffectBase {
  /** Applied as usual, but not shown. */
  hidden?: boolean;
  bullet_type?: BulletType;
}

interface InvestigatorEffect extends EffectBase {
  investigator?: InvestigatorSelector;
  /** The code that "$fixed_investigator" stands for. */
  fixed_investigator?: string;
}

export interface AddCardEffect extends InvestigatorEffect {
  type: 'add_card';
  card: string;
  /** A deck card; absent: a story asset. */
  non_story?: boolean;
  ignore_deck_limit?: boolean;
  /** With "lead_investigator": the lead investigator may decline. */
  optional?: boolean;
  show_prompt?: boolean;
}

export interface RemoveCardEffect extends InvestigatorEffect {
  type: 'remove_card';
  /** A card code, or "$input_value" for every card of the input. */
  card: string;
  non_story?: boolean;
  /** It leaves for good: every copy, or only `copies`. */
  exile?: boolean;
  copies?: number;
}

export interface ReplaceCardEffect extends InvestigatorEffect {
  type: 'replace_card';
  old_card: string;
  new_card: string;
  has_card?: string;
}

export interface SetCardCountEffect extends InvestigatorEffect {
  type: 'set_card_count';
  card: string;
  /** Added to the copies held now. */
  quantity: number;
}

export interface AddWeaknessEffect extends InvestigatorEffect {
  type: 'add_weakness';
  weakness_traits?: string[];
  select_traits?: boolean;
  count?: '$input_value';
  choose_only?: boolean;
  standalone?: boolean;
}

export interface EarnXpEffect extends InvestigatorEffect {
  type: 'earn_xp';
  bonus?: number;
  /** Multiplies the number of the input; absent: 1. */
  input_scale?: number;
  special_xp?: string;
  transfer_special_xp?: string;
  side_scenario_cost?: boolean;
}

export interface TraumaEffect extends InvestigatorEffect {
  type: 'trauma';
  physical?: number;
  mental?: number;
  set_physical?: number;
  set_mental?: number;
  killed?: boolean;
  insane?: boolean;
  heal_input?: 'physical' | 'mental';
  /** Each investigator chooses the kind: 1 suffers one, -1 heals one. */
  mental_or_physical?: number;
}

export interface SaveDecksEffect extends EffectBase {
  type: 'save_decks';
  adjust_xp?: boolean;
  /** The investigators whose answers name a deck that has it all. */
  named?: string[];
}

export interface UpgradeDecksEffect extends EffectBase {
  type: 'upgrade_decks';
  /** The id of the question. */
  question: string;
  /** The investigators whose answers name a deck that has it all. */
  named?: string[];
}

export interface ChaosTokenEffect extends EffectBase {
  type: 'add_chaos_token' | 'remove_chaos_token';
  tokens?: ScriptChaosToken[];
  /** A whole starting bag, which may hold more of a token than can be added later. */
  whole?: boolean;
}

export interface StoryStepEffect extends EffectBase {
  type: 'story_step';
  steps: string[];
}

export interface CheckCampaignLogCardsEffect extends EffectBase {
  type: 'check_campaign_log_cards';
  text?: string;
  masculine_text?: string;
  feminine_text?: string;
  nonbinary_text?: string;
  card_type?: string;
}

export interface CheckCampaignLogCountEffect extends EffectBase {
  type: 'check_campaign_log_count';
  text: string;
}

export interface CampaignLogEffect extends EffectBase {
  type: 'campaign_log';
  section: string;
  id?: string;
  cross_out?: boolean;
  decorate?: string;
  remove?: boolean;
  /** The entry's wording, for whoever reads the script; the app shows the log entry texts. */
  text?: string;
}

export interface CampaignLogCardsEffect extends EffectBase {
  type: 'campaign_log_cards';
  section: string;
  id?: string;
  cards?: '$input_value' | '$lead_investigator' | '$all_investigators' | '$defeated_investigators' | '$fixed_codes';
  codes?: string[];
  cross_out?: boolean;
  remove?: boolean;
  text?: string;
}

export type CountOperation = 'add' | 'set' | 'add_input' | 'subtract_input' | 'set_input' | 'cross_out';

export interface CampaignLogCountEffect extends EffectBase {
  type: 'campaign_log_count';
  section: string;
  /** Absent: the section's own counter. */
  id?: string;
  operation?: CountOperation;
  value?: number;
  min?: number | null;
}

export interface CampaignLogInvestigatorCountEffect extends InvestigatorEffect {
  type: 'campaign_log_investigator_count';
  section: string;
  id: string;
  operation?: CountOperation;
  value?: number;
}

export interface FreeformCampaignLogEffect extends EffectBase {
  type: 'freeform_campaign_log';
  section: string;
  scenario_id?: string;
  index?: number;
}

export interface GainSuppliesEffect extends EffectBase {
  type: 'gain_supplies';
  investigator: '$input_value';
  section: string;
  supplies: { id: string }[];
}

export interface LoseSuppliesEffect extends EffectBase {
  type: 'lose_supplies';
  investigator: 'all';
  section: string;
  supply: string;
}

export type PartnerMark = 'cannot_take' | 'mia' | 'safe' | 'resolute' | 'the_entity' | 'victim';

export interface PartnerStatusEffect extends EffectBase {
  type: 'partner_status';
  /** "$fixed_partner", or anything else for the partners of the input. */
  partner?: string;
  fixed_partner?: string;
  status: PartnerMark | 'eliminated' | 'heal_damage' | 'heal_horror';
  operation?: 'add' | 'remove';
  section?: string;
}

export interface ScarletKeyEffect extends EffectBase {
  type: 'scarlet_key';
  scarlet_key: string;
  bearer_type?: 'investigator' | 'enemy' | 'steal' | 'return';
  enemy_code?: string;
}

export type CampaignDataEffect = EffectBase & { type: 'campaign_data' } & (
    | { setting: 'difficulty'; value: Difficulty }
    | { setting: 'result'; value: string }
    | { setting: 'set_scenarios'; scenarios: string[] }
    | { setting: 'skip_scenario' | 'replay_scenario'; scenario: string }
    | { setting: 'next_scenario'; scenario: string; prelude_continuation?: boolean }
    | { setting: 'swap_chaos_bag'; initialize?: boolean }
    | { setting: 'redirect_experience'; investigator_count?: string }
    | { setting: 'unlock_map' }
    | { setting: 'unlock_location' | 'lock_location' | 'unlock_dossier' | 'hide_dossier'; value: string }
    | { setting: 'embark'; location?: string; transit?: boolean; may_return?: boolean }
  );

export type ScenarioDataEffect = EffectBase & { type: 'scenario_data' } & (
    | { setting: 'scenario_status'; status: 'started' | 'completed' }
    | { setting: 'scenario_status'; status: 'resolution'; resolution: string }
    | { setting: 'lead_investigator' | 'playing_scenario'; investigator: '$input_value' }
    | { setting: 'investigator_status'; investigator: '$input_value'; investigator_status: InvestigatorStatus }
    | { setting: 'add_investigator'; investigator: '$fixed_investigator'; fixed_investigator: string }
  );

export interface BackupStateEffect extends EffectBase {
  type: 'backup_state';
  operation: 'save' | 'restore';
}

export type GuideEffect =
  | AddCardEffect
  | RemoveCardEffect
  | ReplaceCardEffect
  | SetCardCountEffect
  | AddWeaknessEffect
  | EarnXpEffect
  | TraumaEffect
  | SaveDecksEffect
  | UpgradeDecksEffect
  | ChaosTokenEffect
  | StoryStepEffect
  | CheckCampaignLogCardsEffect
  | CheckCampaignLogCountEffect
  | CampaignLogEffect
  | CampaignLogCardsEffect
  | CampaignLogCountEffect
  | CampaignLogInvestigatorCountEffect
  | FreeformCampaignLogEffect
  | GainSuppliesEffect
  | LoseSuppliesEffect
  | PartnerStatusEffect
  | ScarletKeyEffect
  | CampaignDataEffect
  | ScenarioDataEffect
  | BackupStateEffect;
