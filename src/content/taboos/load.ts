import type { TabooList } from './types';

/** The shipped taboo lists of a language, or nothing. The lists that decks are played by come with the card data. */
export const loadTaboos = async (lang: string): Promise<readonly TabooList[] | undefined> =>
  (await import('./build')).taboosOf(lang);
