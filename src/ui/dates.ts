// Dates as the app shows them, and the few conversions that go with them. Seconds count from the Unix epoch.
import { UTCDate } from '@date-fns/utc';
import type { Locale } from 'date-fns';
import { format } from 'date-fns/format';
import { de } from 'date-fns/locale/de';
import { enUS } from 'date-fns/locale/en-US';
import { es } from 'date-fns/locale/es';
import { fr } from 'date-fns/locale/fr';
import { it } from 'date-fns/locale/it';
import { ko } from 'date-fns/locale/ko';
import { pl } from 'date-fns/locale/pl';
import { ptBR } from 'date-fns/locale/pt-BR';
import { ru } from 'date-fns/locale/ru';
import { uk } from 'date-fns/locale/uk';
import { zhTW } from 'date-fns/locale/zh-TW';
import { parseISO } from 'date-fns/parseISO';
import { startOfDay } from 'date-fns/startOfDay';
import { subDays } from 'date-fns/subDays';
import { translate } from '@/content/i18n/translate';

const LOCALES: Record<string, Locale> = { de, es, ru, it, fr, ko, uk, pl, pt: ptBR, zh: zhTW };

const DAY = 24 * 60 * 60;

/** The day that a text begins with ("2024-05-02"), as a date that shows this day in every time zone. */
export function calendarDate(text: string): Date | undefined {
  const date = parseISO(/^\d{4}-\d\d-\d\d/.exec(text)?.[0] ?? '');
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** The local date in the way the language writes it. */
export function localizedDate(date: Date, lang: string): string {
  const locale = LOCALES[lang];
  return locale ? format(date, 'PPP', { locale }) : format(date, 'MMMM d, yyyy', { locale: enUS });
}

/** "Updated yesterday" and the like; "???" without a readable date. */
export function toRelativeDateString(date: Date | string | undefined, lang: string): string {
  const time = typeof date === 'string' ? parseISO(date) : date;
  if (!time || Number.isNaN(time.getTime())) return '???';
  const today = startOfDay(new Date());
  if (time > today) return translate`Updated today`;
  if (time > subDays(today, 1)) return translate`Updated yesterday`;
  if (time <= subDays(today, 6)) return translate`Updated ${localizedDate(time, lang)}`;
  switch (time.getDay()) {
    case 0:
      return translate`Updated Sunday`;
    case 1:
      return translate`Updated Monday`;
    case 2:
      return translate`Updated Tuesday`;
    case 3:
      return translate`Updated Wednesday`;
    case 4:
      return translate`Updated Thursday`;
    case 5:
      return translate`Updated Friday`;
    default:
      return translate`Updated Saturday`;
  }
}

/** Whole days from now until then. */
export const toDaysRemaining = (seconds: number): number => Math.round((seconds - Date.now() / 1000) / DAY);

export const toDateStringMonthName = (seconds: number): string => format(new Date(seconds * 1000), 'MMMM d, yyyy');

/** The UTC date and time, written with a pattern of Unicode date fields ("yyyy-MM-dd HH:mm"). */
export const utcFormat = (seconds: number, pattern: string): string => format(new UTCDate(seconds * 1000), pattern);

export const toUtcYearMonth = (seconds: number): string => utcFormat(seconds, 'y-MM');

export const nowAsSeconds = (): number => Math.round(Date.now() / 1000);

/** Object ids of the deck website begin with the time of their making. */
export const objectIdToTimestamp = (id: string): number => Number.parseInt(id.slice(0, 8), 16);

/** The instant at which a UTC clock shows what a local one shows at `date`. */
export const localDateToUtc = (date: Date): number => date.getTime() / 1000 - date.getTimezoneOffset() * 60;
