import type { GuideBullet } from '@/content/guides/stepTypes';
import { BulletedText } from './SetupStepWrapper';

interface BulletsProps {
  bullets?: readonly GuideBullet[];
  /** The large bullet of steps instead of the small one. */
  normalBulletType?: boolean;
}

export function BulletsComponent({ bullets, normalBulletType }: BulletsProps) {
  return bullets?.map(({ text }, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the script's list never changes
    <BulletedText key={i} text={text} bulletType={normalBulletType ? 'default' : 'small'} />
  ));
}
