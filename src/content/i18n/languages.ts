import { type Catalog, type Translations, withHeader } from './catalog';
import { activeCatalog, installCatalog } from './translate';

export type Language = 'es' | 'ru' | 'en' | 'de' | 'fr' | 'pl' | 'zh' | 'ko' | 'it' | 'pt' | 'vi' | 'uk';

/** The app's languages in the order of the language picker. */
export const ALL_LANGUAGES: readonly Language[] = [
  'es',
  'ru',
  'en',
  'de',
  'fr',
  'pl',
  'zh',
  'ko',
  'it',
  'pt',
  'vi',
  'uk',
];

/** The languages in which scenarios are read out, in the order of their picker. */
export const AUDIO_LANGUAGES: readonly Language[] = ['en', 'ru', 'de', 'pl', 'es'];

const NAMES: Record<string, string> = {
  en: 'English',
  es: 'Español',
  de: 'Deutsch',
  it: 'Italiano',
  fr: 'Français',
  ko: '한국어',
  uk: 'Українська',
  pl: 'Polski',
  ru: 'Русский',
  pt: 'Português',
  zh: '中文',
  vi: 'tiếng Việt',
};

/** A language's name in itself. */
export const localizedName = (code: string): string => (Object.hasOwn(NAMES, code) && NAMES[code]) || 'Unknown';

/** The first of the device's languages that the app has; region and script don't count ("pt-BR" gives "pt"). */
export function getSystemLanguage(deviceLanguages: readonly string[]): Language {
  for (const tag of deviceLanguages) {
    const language = tag.split(/[-_]/)[0]?.toLowerCase();
    const match = ALL_LANGUAGES.find((code) => code === language);
    if (match) return match;
  }
  return 'en';
}

/**
 * The deck website's address for a language: `site` itself or the language's sub-domain of it. A site that is named by
 * its IP address, as a local one may be, has no sub-domains.
 */
export function getVodarozErDomain(lang: string, site: string): string {
  return ['en', 'pt', 'vi'].includes(lang) ? site : site.replace(/:\/\/(?![\d.]+(:|$))/, `://${lang}.`);
}

/** What screens need to know of the app language besides its texts. */
export interface LanguageValues {
  /** Trait lists show the traits as the card data has them, and not the app's own translations of the English ones. */
  useCardTraits: boolean;
  /** Stands between the items of a list in one line. */
  listSeperator: string;
  /** Stands between a label and its value. */
  colon: string;
  /** Texts are drawn with the PingFang fonts, which only newer iOS versions have. */
  usePingFang: boolean;
  /** The deck website's address for this language. */
  vodarozErDomain: string;
}

/** Stands between a label and its value. */
export const colonOf = (lang: string): string => (lang === 'fr' ? '\u00a0: ' : ': ');

export function languageValues(
  lang: string,
  device: { platform: string; osVersion: string },
  deckSite: string,
): LanguageValues {
  return {
    useCardTraits: !['fr', 'ru', 'de', 'zh', 'ko'].includes(lang),
    listSeperator: lang === 'zh' ? '、' : ', ',
    colon: colonOf(lang),
    usePingFang: lang === 'zh' && device.platform === 'ios' && Number.parseInt(device.osVersion, 10) >= 13,
    vodarozErDomain: getVodarozErDomain(lang, deckSite),
  };
}

/** Catalogs are read when first chosen. English needs none, its texts are those in the code; Ukrainian shows them too. */
const CATALOGS = new Map<string, () => Promise<{ default: Translations }>>([
  ['es', () => import('./catalogs/es.json')],
  ['ru', () => import('./catalogs/ru.json')],
  ['fr', () => import('./catalogs/fr.json')],
  ['de', () => import('./catalogs/de.json')],
  ['it', () => import('./catalogs/it.json')],
  ['pt', () => import('./catalogs/pt.json')],
  ['zh', () => import('./catalogs/zh.json')],
  ['pl', () => import('./catalogs/pl.json')],
  ['ko', () => import('./catalogs/ko.json')],
  ['vi', () => import('./catalogs/vi.json')],
]);

export const loadTranslations = async (code: string): Promise<Translations> =>
  (await CATALOGS.get(code)?.())?.default ?? {};

const ONE_FORM = 'nplurals=1; plural=0;';
const ONE_OR_MORE = 'nplurals=2; plural=(n != 1);';
const MORE_THAN_ONE = 'nplurals=2; plural=(n > 1);';
const FEW = 'n%10>=2 && n%10<=4 && (n%100<12 || n%100>14) ? 1 : 2';
const EAST_SLAVIC = `nplurals=3; plural=(n%10==1 && n%100!=11 ? 0 : ${FEW});`;

export const PLURAL_FORMS: Readonly<Record<string, string>> = {
  es: ONE_OR_MORE,
  de: ONE_OR_MORE,
  it: ONE_OR_MORE,
  fr: MORE_THAN_ONE,
  pt: MORE_THAN_ONE,
  ru: EAST_SLAVIC,
  uk: EAST_SLAVIC,
  pl: `nplurals=3; plural=(n==1 ? 0 : ${FEW});`,
  ko: ONE_FORM,
  zh: ONE_FORM,
  vi: ONE_FORM,
};

/** Nothing for English. */
export async function loadCatalog(code: string): Promise<Catalog | undefined> {
  if (code === chosen) return activeCatalog();
  const rule = Object.hasOwn(PLURAL_FORMS, code) && PLURAL_FORMS[code];
  return rule ? withHeader(code, rule, await loadTranslations(code)) : undefined;
}

let latest = 0;
let chosen = 'en';

/** For code outside of screens. */
export const appLanguage = (): string => chosen;

/**
 * Makes the texts of a language the active ones; any code without a catalog gives English. Texts already on screen stay
 * as they are until they are built again. When a catalog can't be loaded, the texts stay as they were and the call fails.
 */
export async function changeLocale(code: string): Promise<void> {
  const call = ++latest;
  const catalog = await loadCatalog(code);
  // a slow catalog must not replace a language chosen after it
  if (call !== latest) return;
  chosen = code;
  installCatalog(catalog);
}
