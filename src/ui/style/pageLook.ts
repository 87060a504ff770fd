import type { ThemeColors } from './theme';

/** Phones have no page around the app. */
export function setPageLook(_darkMode: boolean, _colors: ThemeColors): void {}
