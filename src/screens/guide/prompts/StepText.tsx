import type { ComponentProps } from 'react';
import { BulletedText } from '@/components/guide/SetupStepWrapper';

/** A passage of the guide that goes with a question; without a text there is no bullet either. */
export const StepText = (props: ComponentProps<typeof BulletedText>) =>
  props.text ? <BulletedText {...props} /> : null;
