/*
 * Reads stored settings field by field, each against the values the app can use, and offers the
 * list of sort types as a reader of its own.
 */
import { ALL_LANGUAGES } from '@/content/i18n/languages';
import { flag, listOf, number, oneOf, type Reader, recordOf, texts, where, whole } from './reading';
import { SETTING_FIELDS, type SettingName, type Settings } from './settings';
import { SORT_TYPES } from './sort';
import { TABS } from './tabs';

const sort = oneOf(SORT_TYPES);
/**
 * Unknown sort types are dropped one by one; if none is left, the result is an empty list, not
 * undefined.
 */
export const readSorts = listOf(sort);

const language = oneOf([...ALL_LANGUAGES, 'system']);
/**
 * Zero and negative numbers are refused, not raised to a least value.
 */
const factor = where(number, (value) => value > 0);
/**
 * Gives each field named in `SETTING_FIELDS` a boolean reader, so a new switch there is read
 * without a change here.
 */
const switches = Object.fromEntries(Object.values(SETTING_FIELDS).map((field) => [field, flag])) as Record<
  (typeof SETTING_FIELDS)[SettingName],
  Reader<boolean>
>;

/** What can't be read is left out, so that its default holds. */
export const readSettings = recordOf<Partial<Settings>>({
  ...switches,
  version: whole,
  tabooId: whole,
  useCurrentTabooSet: flag,
  currentTabooSetId: whole,
  lang: language,
  audioLang: language,
  fontScale: factor,
  theme: oneOf(['light', 'dark']),
  dismissedOnboarding: texts,
  startingTab: oneOf(TABS),
  investigatorSort: sort,
  cardSort: readSorts,
  playbackRate: factor,
});
