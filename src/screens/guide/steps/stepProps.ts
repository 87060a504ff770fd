import type { ComponentType } from 'react';
import type { ColorKey } from '@/content/guides/effectTypes';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { ScenarioStep } from '@/guide/stepFlow';
import type { ComponentId } from '@/ui/navigation/screens';

/** Where a step is drawn. */
export interface StepPlace {
  componentId: ComponentId;
  width: number;
  /** Closes the scenario and opens the same one in the other half of a linked campaign. */
  switchCampaignScenario: () => void;
  /** Inside an ornamental frame, and the colour of that. */
  border?: boolean;
  color?: ColorKey;
}

export interface ScenarioStepProps extends StepPlace {
  step: ScenarioStep;
  noTitle?: boolean;
}

/** What the renderer of one type of step gets. */
export interface StepProps<S> {
  step: S;
  /** As it stands before the step's own effects. */
  campaignLog: GuidedCampaignLog;
  place: StepPlace;
  /** Draws the steps that stand inside this one. */
  InnerStep: ComponentType<ScenarioStepProps>;
}
