import { BinaryResult } from '@/components/guide/BinaryResult';
import type { GuideCondition } from '@/content/guides/conditionTypes';
import type { ColorKey } from '@/content/guides/effectTypes';
import type { BranchStep } from '@/content/guides/stepTypes';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { conditionResult } from '@/guide/conditions';

/** What the renderer of one type of condition gets. */
export interface ConditionProps<C extends GuideCondition = GuideCondition> {
  step: BranchStep;
  condition: C;
  campaignLog: GuidedCampaignLog;
  /** Of the frame that the branch stands in. */
  color?: ColorKey;
}

export type PropsOfCondition<T extends GuideCondition['type']> = ConditionProps<Extract<GuideCondition, { type: T }>>;

interface DecisionRowProps extends ConditionProps {
  /** For a step without a text. */
  prompt?: string;
  /** The check mark stands for "no". */
  inverted?: boolean;
}

/** The branch's question with the engine's answer. One that is asked of each is "yes" when it is for somebody. */
export function DecisionRow({ step, condition, campaignLog, color, prompt, inverted = false }: DecisionRowProps) {
  const result = conditionResult(condition, campaignLog);
  const decision =
    result?.type === 'investigator'
      ? Object.values(result.investigatorChoices).flat().includes('true')
      : result?.type === 'binary' && result.decision;
  return (
    <BinaryResult
      prompt={step.text || prompt}
      result={decision !== inverted}
      bulletType={step.bullet_type}
      color={color}
    />
  );
}
