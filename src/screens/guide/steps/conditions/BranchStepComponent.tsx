/*
 * Chooses by the type of a branch's condition which component explains the branch on screen. The
 * conditions handled here end in one of two forms: a plain bulleted line, or a DecisionRow that
 * works out the yes or no from the log. Where the guide supplies the wording itself, it goes into
 * a copy of the step, so the step that came in is never changed.
 */
import type { ComponentType } from 'react';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import type { GuideCondition } from '@/content/guides/conditionTypes';
import type { BranchStep } from '@/content/guides/stepTypes';
import type { StepProps } from '../stepProps';
import { difficultyText, playerCountText, scenarioCompletedText, traumaQuestion } from './conditionTexts';
import { type ConditionProps, DecisionRow, type PropsOfCondition } from './DecisionRow';
import { CheckSuppliesCondition, HasCardCondition, InvestigatorLogCardsCondition } from './investigatorConditions';
import { LogCondition, LogCountCondition, LogSectionCondition } from './logConditions';

/**
 * The mapped type asks for an entry per condition type, so a new type fails to compile until it
 * gets a renderer or an explicit null.
 */
const RENDERERS: { [T in GuideCondition['type']]: ComponentType<PropsOfCondition<T>> | null } = {
  multi: DecisionRow,
  location: DecisionRow,
  scarlet_key: DecisionRow,
  partner_status: DecisionRow,
  math: MathCondition,
  campaign_log: LogCondition,
  campaign_log_cards: LogCondition,
  campaign_log_count: LogCountCondition,
  campaign_log_section_exists: LogSectionCondition,
  campaign_log_cards_switch: OwnText,
  campaign_log_investigator_count: InvestigatorCountCondition,
  investigator_campaign_log_cards: InvestigatorLogCardsCondition,
  check_supplies: CheckSuppliesCondition,
  has_card: HasCardCondition,
  campaign_data: CampaignDataCondition,
  scenario_data: ScenarioDataCondition,
  trauma: TraumaCondition,
  // These show only through the steps that follow.
  investigator: null,
  scarlet_key_count: null,
};

/** Tells why the steps that follow are the ones shown. It decides nothing: the engine did. */
export function BranchStepComponent({ step, campaignLog, place }: StepProps<BranchStep>) {
  // TypeScript can't tie the looked-up renderer to the condition beside it, hence the cast; it
  // holds because the key is that condition's own type. The result is rendered as an element, not
  // called, since some renderers use hooks.
  const Condition = RENDERERS[step.condition.type] as ComponentType<ConditionProps> | null;
  if (step.hidden || !Condition) return null;
  return <Condition step={step} condition={step.condition} campaignLog={campaignLog} color={place.color} />;
}

/**
 * Draws nothing for a step without text, so no empty bullet appears.
 */
function OwnText({ step, color }: ConditionProps) {
  return step.text ? <BulletedText text={step.text} bulletType={step.bullet_type} color={color} /> : null;
}

/** For conditions that the guide can't word by itself. */
const RowWhenWorded = (props: ConditionProps) => (props.step.text ? <DecisionRow {...props} /> : null);

/**
 * Needs both an equals operation and a text on the step; other comparisons stay silent even when
 * they have a text.
 */
function MathCondition(props: PropsOfCondition<'math'>) {
  return props.condition.operation === 'equals' ? <RowWhenWorded {...props} /> : null;
}

/**
 * Shown just for a count over any investigator in a section that isn't the hidden one.
 */
function InvestigatorCountCondition(props: PropsOfCondition<'campaign_log_investigator_count'>) {
  const { section, investigator } = props.condition;
  return section !== 'hidden' && investigator === 'any' ? <DecisionRow {...props} /> : null;
}

/**
 * The built question replaces the step's own text, because DecisionRow would prefer that text to a
 * prompt. Returning early for each also narrows the type to what traumaQuestion accepts.
 */
function TraumaCondition({ step, condition, ...rest }: PropsOfCondition<'trauma'>) {
  if (condition.investigator === 'each') return null;
  return <DecisionRow {...rest} condition={condition} step={{ ...step, text: traumaQuestion(condition) }} />;
}

/**
 * For the player count the step's own text wins, and an empty one counts as none. The two status
 * checks can't be worded here, so they need a text to show.
 */
function ScenarioDataCondition(props: PropsOfCondition<'scenario_data'>) {
  const { step, condition, campaignLog } = props;
  switch (condition.scenario_data) {
    case 'player_count':
      return <OwnText {...props} step={{ ...step, text: step.text || playerCountText(campaignLog.playerCount()) }} />;
    case 'fixed_investigator_status':
    case 'investigator_status':
      return <RowWhenWorded {...props} />;
    default:
      return null;
  }
}

/**
 * Difficulty and completion always use the guide's wording, even if the step has a text; the other
 * two handled cases rely on that text.
 */
function CampaignDataCondition(props: PropsOfCondition<'campaign_data'>) {
  const { step, condition, campaignLog } = props;
  const because = (text: string) => <OwnText {...props} step={{ ...step, text }} />;
  switch (condition.campaign_data) {
    case 'difficulty':
      return because(difficultyText(campaignLog.campaignData.difficulty));
    case 'scenario_completed': {
      const { scenario } = condition;
      // A scenario that the guide has no name for is shown by its code. Any status but completed
      // gets the "not yet" sentence.
      const name = campaignLog.campaignGuide.scenarioName(scenario) ?? scenario;
      return because(scenarioCompletedText(name, campaignLog.scenarioStatus(scenario) === 'completed'));
    }
    case 'scenario_replayed':
    case 'investigator':
      return <RowWhenWorded {...props} />;
    default:
      return null;
  }
}
