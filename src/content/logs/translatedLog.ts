import { baseCycle } from '@/content/catalogue/names';
import type { LogEntrySet, LogEntryText } from '@/content/guides/types';

type Variants = Omit<LogEntryText, 'id'>;

/** The words of the campaign logs in one language; what they lack stays English. */
export interface LogWords {
  /** Stands in the hidden flags. */
  filler?: string;
  /** The entry of a camp, with "#name#" for its place and "#X#" for its number. */
  camp?: string;
  /** By campaign, section and entry id: equal English texts differ by gender in some languages. A return has its base's. */
  entries?: Record<string, Record<string, Record<string, string | Variants | undefined> | undefined> | undefined>;
}

export function translatedLog(log: LogEntrySet, { filler, camp, entries: all }: LogWords): LogEntrySet {
  const words = all?.[baseCycle(log.campaignId)];
  const translate = (section: string, entry: LogEntryText): LogEntryText => {
    const own = words?.[section]?.[entry.id];
    if (own) return { ...entry, ...(typeof own === 'string' ? { text: own } : own) };
    if (filler && entry.text === 'dummy') return { ...entry, text: filler };
    const place = section === 'campaign_notes' && words?.locations_revealed?.[entry.id.replace(/^camp_/, '')];
    const number = entry.text?.match(/\((\d+)\)$/)?.[1];
    if (!camp || !number || typeof place !== 'string') return entry;
    return { ...entry, text: camp.replace('#name#', place).replace('#X#', number) };
  };
  return {
    ...log,
    sections: log.sections.map(({ section, entries }) => ({
      section,
      entries: entries.map((entry) => translate(section, entry)),
    })),
  };
}
