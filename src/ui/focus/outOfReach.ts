import { platform } from '@/platform/platform';

/** Properties of a view that is drawn but not in front: neither the keyboard nor a screen reader gets into it. */
export const outOfReach = (out: boolean): object =>
  platform === 'web' ? { inert: out, 'aria-hidden': out } : { 'aria-hidden': out };
