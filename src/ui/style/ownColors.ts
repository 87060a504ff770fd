import { platform } from '@/platform/platform';

/**
 * For pictures of several layers and whatever tells something by its colour, which forced colours would make one patch.
 * `public/index.html` finds it among an element's own styles, so it must not go into a style sheet. React Native knows
 * no such style.
 */
export const ownColors: Record<never, never> | undefined =
  platform === 'web' ? { forcedColorAdjust: 'none' } : undefined;

/** Can be seen with forced colours only, which take grounds, fills and shadows away. */
export const forcedFrame = { outlineWidth: 2, outlineStyle: 'solid', outlineColor: 'transparent' } as const;
