/** One unit of a guided walkthrough: a passage to read, a question, a branch, a list of cards to gather. */

import type { GuideCondition } from './conditionTypes';
import type { BulletType, ColorKey, GuideEffect } from './effectTypes';
import type { StepInput } from './inputTypes';
import type { LocationLayout } from './layoutTypes';

/** A recording; it is offered where the player's audio language is in `lang`. */
export interface GuideNarration {
  id: string;
  name: string;
  lang: string[];
}

export interface GuideBullet {
  text: string;
}

interface StepBase {
  /** Never holds "#": the engine separates repetitions with it. */
  id: string;
  title?: string;
  text?: string;
  bullet_type?: BulletType;
  /** Plain and branch steps: runs, but draws nothing of its own. */
  hidden?: boolean;
  narration?: GuideNarration;
  /** Drawn only where it stands inside a border frame. */
  border_only?: boolean;
}

export interface PlainStep extends StepBase {
  type?: undefined;
  bullets?: GuideBullet[];
  effects?: GuideEffect[];
  steps?: string[];
}

export interface StoryStep extends StepBase {
  type: 'story';
  bullets?: GuideBullet[];
  border?: boolean;
  border_color?: ColorKey;
  title_font?: 'status';
}

export interface BranchStep extends StepBase {
  type: 'branch';
  condition: GuideCondition;
  /** Tested again after the steps of the selected option, until nothing is selected. */
  loop?: boolean;
}

export interface InputStep extends StepBase {
  type: 'input';
  input: StepInput;
  prompt_type?: 'header' | 'setup';
}

export interface EncounterSetsStep extends StepBase {
  type: 'encounter_sets';
  encounter_sets: string[];
  aside?: boolean;
  subtext?: string;
  remove?: boolean;
  effects?: GuideEffect[];
}

export interface LocationSetupStep extends StepBase, LocationLayout {
  type: 'location_setup';
  text: string;
  description?: string;
}

export type LocationConnector =
  'blue_triangle' | 'orange_heart' | 'green_diamond' | 'green_clover' | 'red_square' | 'purple_moon';

export interface LocationConnectorsStep extends StepBase {
  type: 'location_connectors';
  location_connectors: LocationConnector[];
  text: string;
  subtext: string;
}

export interface GuideImage {
  /** A path on the app's image host. */
  uri: string;
  /** Height divided by width. */
  ratio: number;
  alignment?: 'top' | 'bottom' | 'left' | 'right';
}

export interface GuideRuleImage {
  text?: string;
  width?: 'full' | 'half' | 'quarter';
  image: GuideImage;
}

export interface RuleReminderStep extends StepBase {
  type: 'rule_reminder';
  bullets?: GuideBullet[];
  example?: string;
  images?: GuideRuleImage[];
}

export interface ResolutionStep extends StepBase {
  type: 'resolution';
  resolution: string;
  effects?: GuideEffect[];
  /** Set by the engine: the steps of the resolution follow by another way. */
  generated?: boolean;
}

export interface XpCountStep extends StepBase {
  type: 'xp_count';
  special_xp: 'resupply_points' | 'supply_points';
}

export interface GuideTableCell {
  size: number;
  text: string;
}

export interface GuideTableRow {
  cells: GuideTableCell[];
}

export interface TableStep extends StepBase {
  type: 'table';
  header: GuideTableRow;
  rows?: GuideTableRow[];
}

export interface TravelCostStep extends StepBase {
  type: 'travel_cost';
}

export interface InvestigatorSetupStep extends StepBase {
  type: 'investigator_setup';
  sections?: string[];
  effects?: GuideEffect[];
  steps?: string[];
}

export interface BorderStep extends StepBase {
  type: 'border';
  steps: string[];
  border_color?: ColorKey;
  title_font?: 'status';
  title_strikethrough?: boolean;
  confirmation_text?: string;
  confirmation_steps?: string[];
}

export type GuideStep =
  | PlainStep
  | StoryStep
  | BranchStep
  | InputStep
  | EncounterSetsStep
  | LocationSetupStep
  | LocationConnectorsStep
  | RuleReminderStep
  | ResolutionStep
  | XpCountStep
  | TableStep
  | TravelCostStep
  | InvestigatorSetupStep
  | BorderStep;
