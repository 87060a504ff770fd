import type { Translations } from '@/content/i18n/catalog';
import { type TextTable, translated } from '@/content/i18n/translated';
import { type LogWords, translatedLog } from '@/content/logs/translatedLog';
import { kept } from './kept';
import type { ContentSet, LogEntrySet } from './types';

/** What a language lays over the English guide content. Only texts differ, so answers mean the same in every language. */
interface Overlays {
  guides: TextTable;
  logs: LogWords;
  /** By set code. */
  encounters: TextTable;
  catalog: Translations;
}

/** Recordings exist in these languages, and have names in them. */
const NARRATED = ['es', 'ru', 'de', 'pl'];
const untranslatedKey = (lang: string) => (NARRATED.includes(lang) ? undefined : 'narration');

const textsOf = ({ sections }: LogEntrySet) => sections.flatMap(({ entries }) => entries.map(({ text }) => text));

/** A name or sentence is translated once: the guide's own file holds only what set names, catalog and log don't. */
function guideTable(english: ContentSet, { guides, logs, encounters, catalog }: Overlays): TextTable {
  const table = new Map<string | undefined, unknown>();
  for (const [code, name] of Object.entries(encounters)) table.set(english.encounterSets[code], name);
  for (const [text, translation] of Object.entries(catalog[''] ?? {})) if (translation) table.set(text, translation);
  for (const log of english.allLogEntries.values()) {
    const own = textsOf(translatedLog(log(), logs));
    textsOf(log()).forEach((text, position) => {
      if (own[position] !== text) table.set(text, own[position]);
    });
  }
  return { ...Object.fromEntries([...table].filter(([text, own]) => text && typeof own === 'string')), ...guides };
}

const mapped = <T>(all: ReadonlyMap<string, () => T>, change: (english: T) => T) =>
  new Map([...all].map(([id, english]) => [id, kept(() => change(english()))]));

export function translatedSet(english: ContentSet, lang: string, overlays: Overlays): ContentSet {
  const table = kept(() => guideTable(english, overlays));
  return {
    allCampaigns: mapped(english.allCampaigns, (script) => translated(script, table(), untranslatedKey(lang))),
    allLogEntries: mapped(english.allLogEntries, (log) => translatedLog(log, overlays.logs)),
    encounterSets: { ...english.encounterSets, ...overlays.encounters },
    errata: { cards: [], faq: [] },
  };
}
