/**
 * Loads shipped guide content when it is first asked for, and keeps it. A new language is a folder with a
 * `contentSet.ts` and a line in `contentSets`.
 */

import type { ContentSet, StandaloneItem } from './types';

type Load<T> = () => Promise<T>;

/** Runs a load once. After a failure the next call tries again. */
function once<T>(load: Load<T>): Load<T> {
  let loaded: Promise<T> | undefined;
  return () => {
    loaded ??= load().catch((error) => {
      loaded = undefined;
      throw error;
    });
    return loaded;
  };
}

const english = once(async () => (await import('./en/contentSet')).contentSet);
const contentSets = new Map<string, Load<ContentSet>>([['en', english]]);

/** The guide content of a language; one without files of its own reads the English set whole. */
export const loadAll = (lang: string): Promise<ContentSet> => (contentSets.get(lang) ?? english)();

/** The setting is tested right here, so that the bundler drops the trial campaign from other builds. */
export async function loadTrial(lang: string): Promise<ContentSet | undefined> {
  if (process.env.EXPO_PUBLIC_TRIAL_CAMPAIGN === 'on') {
    const [{ trialContent }, { encounterSets }] = await Promise.all([import('./trial/contentSet'), loadAll(lang)]);
    return { ...trialContent, encounterSets };
  }
}

/** The one list of standalones for every language. */
export const loadStandalones: Load<StandaloneItem[]> = once(async () => (await import('./standalones')).standalones);
