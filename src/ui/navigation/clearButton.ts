import { translate } from '@/content/i18n/translate';
import type { TopBarButton } from './options';

export const CLEAR = 'clear';

/** The right side of a top bar that offers "Clear" while there is something to clear. */
export const clearButtons = (shown: boolean): TopBarButton[] =>
  shown ? [{ id: CLEAR, text: translate`Clear`, accessibilityLabel: translate`Clear` }] : [];
