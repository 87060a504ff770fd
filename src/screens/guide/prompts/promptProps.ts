import type { ColorKey } from '@/content/guides/effectTypes';
import type { StepInput } from '@/content/guides/inputTypes';
import type { InputStep } from '@/content/guides/stepTypes';
import type { ComponentId } from '@/ui/navigation/screens';

export interface InputStepProps {
  step: InputStep;
  componentId: ComponentId;
  /** Of the bordered block that the step stands in. */
  color?: ColorKey;
  border?: boolean;
  /** Closes the scenario and opens it in the other campaign of a linked pair. */
  switchCampaignScenario?: () => void;
}

/** What the prompt of one kind of question gets. */
export type PromptProps<T extends StepInput['type']> = InputStepProps & { input: Extract<StepInput, { type: T }> };
