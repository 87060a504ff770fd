import { platform } from '@/platform/platform';

/**
 * For pictures of several layers. With forced colours browsers put a ground behind each glyph, which would hide the
 * layers below and cut into the picture beside it. React Native knows no such style.
 */
export const ownColors: Record<never, never> | undefined =
  platform === 'web' ? { forcedColorAdjust: 'none' } : undefined;
