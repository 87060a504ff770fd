import { SetupStepWrapper } from '@/components/guide/SetupStepWrapper';
import type { BulletType, ColorKey } from '@/content/guides/effectTypes';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';

/** A passage of the guide that goes with a question; nothing without a text. */
export function StepText({ text, bulletType, color }: { text?: string; bulletType?: BulletType; color?: ColorKey }) {
  if (!text) return null;
  return (
    <SetupStepWrapper bulletType={bulletType} color={color}>
      <CampaignGuideTextComponent text={text} />
    </SetupStepWrapper>
  );
}
