/** Loads shipped guide content when it is first asked for, and keeps it. A new language is a line in `OVERLAYS`. */

import { typeset } from '@/content/i18n/catalog';
import { loadTranslations } from '@/content/i18n/languages';
import type { TextTable } from '@/content/i18n/translated';
import type { LogWords } from '@/content/logs/translatedLog';
import { translatedSet } from './translatedSet';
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

type File<T> = { default: T };

/** A language's guide texts, log texts and set names. */
export const OVERLAYS = new Map<string, Load<[File<TextTable>, File<LogWords>, File<TextTable>]>>([
  ['es', () => Promise.all([import('./es.json'), import('../logs/es.json'), import('../encounters/es.json')])],
  ['ru', () => Promise.all([import('./ru.json'), import('../logs/ru.json'), import('../encounters/ru.json')])],
  ['fr', () => Promise.all([import('./fr.json'), import('../logs/fr.json'), import('../encounters/fr.json')])],
  ['de', () => Promise.all([import('./de.json'), import('../logs/de.json'), import('../encounters/de.json')])],
  ['it', () => Promise.all([import('./it.json'), import('../logs/it.json'), import('../encounters/it.json')])],
  ['pt', () => Promise.all([import('./pt.json'), import('../logs/pt.json'), import('../encounters/pt.json')])],
  ['zh', () => Promise.all([import('./zh.json'), import('../logs/zh.json'), import('../encounters/zh.json')])],
  ['pl', () => Promise.all([import('./pl.json'), import('../logs/pl.json'), import('../encounters/pl.json')])],
  ['ko', () => Promise.all([import('./ko.json'), import('../logs/ko.json'), import('../encounters/ko.json')])],
  ['vi', () => Promise.all([import('./vi.json'), import('../logs/vi.json'), import('../encounters/vi.json')])],
]);

const contentSets = new Map(
  [...OVERLAYS].map(([lang, files]) => [
    lang,
    once(async () => {
      const [content, catalog, [guides, logs, encounters]] = await Promise.all([
        english(),
        loadTranslations(lang),
        files(),
      ]);
      const texts = { catalog, guides: guides.default, logs: logs.default, encounters: encounters.default };
      return translatedSet(content, lang, typeset(texts, lang));
    }),
  ]),
);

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
