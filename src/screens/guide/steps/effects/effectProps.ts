import type { GuideEffect } from '@/content/guides/effectTypes';
import type { EffectsWithInput } from '@/guide/effectGroups';
import type { EffectsStep } from '@/guide/steps';
import type { StepProps } from '../stepProps';

/** What the renderer of one type of effect gets. */
export interface EffectProps<E extends GuideEffect = GuideEffect> extends StepProps<EffectsStep> {
  effect: E;
  group: EffectsWithInput;
  /** What the keys of the group's answers begin with. */
  id: string;
  /** The scenario goes on only after a choice that this effect must ask for, whatever else it shows. */
  waits: boolean;
}
