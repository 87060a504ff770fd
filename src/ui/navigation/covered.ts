import type { ViewStyle } from 'react-native';
import { platform } from '@/platform/platform';

const canSkip = () => platform === 'web' && !!globalThis.CSS?.supports?.('content-visibility', 'hidden');

/** Hides a screen in browsers, which lay it out all the same: `display: none` would make long lists jump to their top. */
export const UNSEEN = (platform === 'web' ? { visibility: 'hidden' } : undefined) as ViewStyle | undefined;

/**
 * Hides a screen that has been seen. Every element inherits the visibility, so that changing it takes as long as the
 * screen is large; this leaves them as they are. Nobody gets into such a screen either.
 */
export const COVERED = (canSkip() ? { contentVisibility: 'hidden' } : UNSEEN) as ViewStyle | undefined;
