import { parseISO } from 'date-fns/parseISO';
import { translate } from '@/content/i18n/translate';
import type { TabooSet } from '@/model/card';
import { localizedDate } from '@/ui/dates';

/** The name of a taboo list and when it came into force. */
export function tabooSetTitle({ name, date_start }: TabooSet, lang: string): string {
  const start = parseISO(date_start ?? '');
  const date = Number.isNaN(start.getTime()) ? translate`Unknown` : localizedDate(start, lang, true);
  return `${name ?? translate`Unknown`} - ${date}`;
}
