import { type PluralRule, parsePluralRule } from './pluralRule';

/** One message of a catalog file. An empty text in `msgstr` means that it isn't translated. */
export interface CatalogEntry {
  msgid: string;
  msgctxt?: string;
  msgid_plural?: string;
  msgstr: string[];
}

/** A catalog file: its messages by context ("" for none) and English text. */
export interface Catalog {
  charset: string;
  headers: Record<string, string>;
  translations: Record<string, Record<string, CatalogEntry>>;
}

/** A text cut at its placeholders; a number is the position of the value that stands there. */
export type Pieces = readonly (string | number)[];

/** A catalog made ready for lookups. */
export interface Messages {
  /** The translated forms of a message, or nothing when any of them is missing. */
  find(context: string, key: string): readonly Pieces[] | undefined;
  pluralRule: PluralRule;
}

/** The key of a message: its English text with the position of each value in place of the value. */
export const messageKey = (literals: readonly string[]): string =>
  literals.reduce((key, literal, i) => `${key}\${${i - 1}}${literal}`);

const PLACEHOLDER = /\$\{\s*(.*?)\s*\}/;

/** Literal texts at even places, names of placeholders at odd ones. */
const cut = (text: string) => text.split(PLACEHOLDER);
const isLiteral = (_: string, i: number) => i % 2 === 0;

/** The key of a message as a catalog writes it, with named values. */
export const keyOf = (msgid: string): string => messageKey(cut(msgid).filter(isLiteral));

/** What a language's file holds: by context and English text, the translation or its plural forms; "" keeps the English. */
export type Translations = Record<string, Record<string, string | string[]>>;

export function withHeader(language: string, pluralForms: string, own: Translations): Catalog {
  const entries = (texts: Translations[string]) =>
    Object.fromEntries(Object.entries(texts).map(([msgid, text]) => [msgid, { msgid, msgstr: [text].flat() }]));
  return {
    charset: 'utf-8',
    headers: { Language: language, 'Plural-Forms': pluralForms },
    translations: Object.fromEntries(Object.entries(own).map(([context, texts]) => [context, entries(texts)])),
  };
}

/** French leaves a blank before these signs, which must not fall onto the next line without their word. */
const keepFrenchSigns = (text: string) => text.replace(/ (?=[:;?!»])|(?<=«) /g, '\u00a0');

/** A language's own texts, as read from its files. */
export const typeset = <T>(texts: T, lang: string): T =>
  lang === 'fr'
    ? JSON.parse(JSON.stringify(texts), (_, value) => (typeof value === 'string' ? keepFrenchSigns(value) : value))
    : texts;

export function readCatalog(catalog: Catalog): Messages {
  const { Language: lang = '' } = catalog.headers;
  const contexts = new Map<string, Map<string, CatalogEntry>>();
  for (const [context, entries] of Object.entries(catalog.translations)) {
    const byKey = new Map<string, CatalogEntry>();
    for (const entry of Object.values(entries)) {
      // the entry without an English text repeats the headers
      if (entry.msgid && entry.msgstr.every(Boolean)) byKey.set(keyOf(entry.msgid), entry);
    }
    contexts.set(context, byKey);
  }

  const read = new Map<CatalogEntry, readonly Pieces[]>();
  return {
    find(context, key) {
      const entry = contexts.get(context)?.get(key);
      if (!entry) return undefined;
      let forms = read.get(entry);
      if (!forms) {
        const names = cut(entry.msgid).filter((_, i) => !isLiteral('', i));
        forms = entry.msgstr.map((text) =>
          cut(typeset(text, lang)).map((piece, i) => (isLiteral('', i) ? piece : names.indexOf(piece))),
        );
        read.set(entry, forms);
      }
      return forms;
    },
    pluralRule: parsePluralRule(catalog.headers['Plural-Forms'] ?? ''),
  };
}
