/** The questions of guide scripts. The players' answers are recorded under the id of the step that asks. */

import type {
  BoolOption,
  CampaignLogCondition,
  ChoiceCondition,
  GuideOperand,
  InvestigatorChoiceCondition,
  PartnerStatusFields,
  StringOption,
} from './conditionTypes';
import type { ColorKey, GuideEffect, ScriptChaosToken } from './effectTypes';

/** What follows from an answer, and the words for it. */
export interface ChoiceBody {
  text?: string;
  description?: string;
  steps?: string[];
  effects?: GuideEffect[];
  /** Applied just before `effects`, and shown outside the border. */
  pre_border_effects?: GuideEffect[];
  border?: boolean;
  border_color?: ColorKey;
  selected_text?: string;
  selected_feminine_text?: string;
  selected_nonbinary_text?: string;
  masculine_text?: string;
  feminine_text?: string;
  nonbinary_text?: string;
  confirm_text?: string;
}

interface ChoiceFields<Condition> extends ChoiceBody {
  id: string;
  condition?: Condition;
  repeatable?: boolean;
  /** The chaos bag that the choice stands for. */
  tokens?: ScriptChaosToken[];
  large?: boolean;
  /** Keeps its place in the numbering, but isn't offered. */
  hidden?: boolean;
  icon?: string;
  /** With `unique`: several investigators may take this choice. */
  allow_duplicates?: boolean;
  /** It gives away what happens in these scenarios: until one of them is started, it shows only on demand. */
  toldIn?: string[];
  /** For branches of "play_scenario". */
  style?: 'interlude';
}

export type GuideChoice = ChoiceFields<ChoiceCondition>;
export type InvestigatorGuideChoice = ChoiceFields<InvestigatorChoiceCondition>;

export interface ChooseOneInput {
  type: 'choose_one';
  choices: GuideChoice[];
  default_choice?: string;
  confirm_text?: string;
  show_hidden_choices?: boolean;
  style?: 'compact';
  icon?: string;
}

export interface ChecklistInput {
  type: 'checklist';
  choices: GuideChoice[];
  text?: string;
  min?: number;
  max?: number;
  random?: boolean;
}

export interface ChoicelistInput {
  type: 'choicelist';
  items: GuideChoice[];
  choices: GuideChoice[];
}

/** One way to find cards: by code, or by a source and filters that all must hold. */
export interface CardQuery {
  code?: string[];
  source?: 'scenario' | 'deck';
  traits?: string[];
  types?: string[];
  unique?: boolean;
  vengeance?: boolean;
  non_story_only?: boolean;
  exclude_code?: string[];
}

export interface CardChoiceInput {
  type: 'card_choice';
  query: CardQuery[];
  choices: GuideChoice[];
  include_counts?: boolean;
  min?: number;
  max?: number;
  campaign_log_condition?: CampaignLogCondition;
}

export interface InvestigatorChoiceInput {
  type: 'investigator_choice';
  choices: InvestigatorGuideChoice[];
  investigator?: 'all' | 'any' | 'choice' | 'resigned' | 'defeated' | 'not_defeated';
  condition?: InvestigatorChoiceCondition;
  special_mode?: 'sequential' | 'detailed';
  confirm_text?: string;
  include_trauma?: boolean;
  unique?: boolean;
  optional?: boolean;
  min?: GuideOperand;
  max?: GuideOperand;
  source?: 'scenario';
  /** Only those whose deck holds this card are asked, and nobody when there is none. */
  in_deck?: string;
}

export interface CounterInput {
  type: 'counter';
  text?: string;
  effects?: GuideEffect[];
  confirm_text?: string;
  min?: GuideOperand;
  max?: GuideOperand;
  long_lived?: boolean;
  delta?: boolean;
}

export interface InvestigatorCounterInput {
  type: 'investigator_counter';
  text?: string;
  effects?: GuideEffect[];
  min?: number;
  investigator_count_min?: string;
  max?: number;
  investigator_max?: 'physical_trauma' | 'mental_trauma';
  show_special_xp?: string;
}

export interface GuideSupply {
  id: string;
  name: string;
  description?: string;
  cost: number;
  multiple?: boolean;
}

export interface SuppliesInput {
  type: 'supplies';
  section: string;
  supplies: GuideSupply[];
  /** Points of each investigator: the first number is for one player, the second for two, and so on. */
  points: number[];
  special_xp?: string;
}

export interface UseSuppliesInput {
  type: 'use_supplies';
  investigator: 'all' | 'choice';
  section: string;
  id: string;
  name?: string;
  prompt?: string;
  min?: number;
  max?: number;
  choices?: BoolOption[];
}

export interface InvestigatorChoiceSuppliesInput {
  type: 'investigator_choice_supplies';
  section: string;
  id: string;
  name?: string;
  prompt?: string;
  positiveChoice: ChoiceBody;
  negativeChoice: ChoiceBody;
}

export interface PartnerChoiceInput {
  type: 'partner_choice';
  condition: PartnerStatusFields;
  prompt?: string;
  quantity?: GuideOperand;
  random?: boolean;
  effects?: GuideEffect[];
}

export interface InvestigatorChoicePartnerInput {
  type: 'investigator_choice_partner';
  condition: PartnerStatusFields;
  prompt?: string;
}

export interface PartnerTraumaInput {
  type: 'partner_trauma';
  section: string;
}

export interface ScenarioInvestigatorsInput {
  type: 'scenario_investigators';
  choose_none_steps?: string[];
  lead_investigator_effects?: GuideEffect[];
}

export interface PlayScenarioInput {
  type: 'play_scenario';
  branches?: GuideChoice[];
  campaign_log?: GuideChoice[];
  chaos_bag_branches?: string[];
  no_resolutions?: boolean;
  single_resolution?: string;
  fixed_resolution?: string;
}

export interface SaveDecksInput {
  type: 'save_decks';
  trauma?: boolean;
  adjust_xp?: boolean;
}

export interface UpgradeDecksInput {
  type: 'upgrade_decks';
  skip_decks?: boolean;
  special_xp?: string;
  story_cards?: string[];
  counter?: string;
  exile?: boolean;
  hide_xp?: boolean;
}

export interface TextBoxInput {
  type: 'text_box';
  undo?: boolean;
  effects?: GuideEffect[];
}

export interface SendCampaignLinkInput {
  type: 'send_campaign_link';
  id: string;
  decision: string;
  prompt?: string;
}

export interface ReceiveCampaignLinkInput {
  type: 'receive_campaign_link';
  id: string;
  choices: GuideChoice[];
  manual_prompt?: string;
  linked_prompt?: string;
  flip_campaign?: boolean;
}

export interface PrologueRandomizerInput {
  type: 'prologue_randomizer';
  /** Ids are encounter card codes. */
  choices: GuideChoice[];
  options: StringOption[];
  prompt?: string;
  random_only?: boolean;
}

export interface RandomLocationInput {
  type: 'random_location';
  cards: string[];
  multiple?: boolean;
}

export interface TarotReadingInput {
  type: 'tarot_reading';
}

export type StepInput =
  | ChooseOneInput
  | ChecklistInput
  | ChoicelistInput
  | CardChoiceInput
  | InvestigatorChoiceInput
  | CounterInput
  | InvestigatorCounterInput
  | SuppliesInput
  | UseSuppliesInput
  | InvestigatorChoiceSuppliesInput
  | PartnerChoiceInput
  | InvestigatorChoicePartnerInput
  | PartnerTraumaInput
  | ScenarioInvestigatorsInput
  | PlayScenarioInput
  | SaveDecksInput
  | UpgradeDecksInput
  | TextBoxInput
  | SendCampaignLinkInput
  | ReceiveCampaignLinkInput
  | PrologueRandomizerInput
  | RandomLocationInput
  | TarotReadingInput;
