import { translate } from '@/content/i18n/translate';
import type { TabooSet } from '@/model/card';
import { calendarDate, localizedDate } from '@/ui/dates';

/** The name of a taboo list and when it came into force. */
export function tabooSetTitle({ name, date_start }: TabooSet, lang: string): string {
  const start = calendarDate(date_start ?? '');
  const date = start ? localizedDate(start, lang) : translate`Unknown`;
  return `${name ?? translate`Unknown`} - ${date}`;
}
