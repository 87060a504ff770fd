import type { ThemeColors } from './theme';

/**
 * Gives the theme to what the browser draws itself: scroll bars, its own bars, and the page behind the screens. Left
 * alone, scroll bars are white in the dark, and the rest follows the device though the user chose otherwise.
 */
export function setPageLook(darkMode: boolean, { background, M }: ThemeColors): void {
  const { documentElement: page, body } = document;
  page.style.colorScheme = darkMode ? 'dark' : 'light';
  page.style.scrollbarColor = `${M} transparent`;
  page.style.backgroundColor = background;
  body.style.backgroundColor = background;
  for (const meta of document.querySelectorAll('meta[name="theme-color"]')) meta.setAttribute('content', background);
}
