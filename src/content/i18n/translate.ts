import { type Catalog, type Messages, messageKey, type Pieces, readCatalog } from './catalog';

/**
 * Every text that users see is written in English where it is shown and passes through one of these lookups:
 *
 *     translate`Deck ${name}`
 *     translatePlural(pluralMessageId`${count} deck`, `${count} decks`, count)
 *     translationContext('sort').translate`Cost`
 *     translateParts`Tap ${icon} to start`
 *
 * Call them while a text is built, never in a module constant: a constant keeps the language of the start.
 */
export interface Lookups {
  translate(literals: TemplateStringsArray, ...values: Value[]): string;
  /** `plural` is the English plural text, already filled in. */
  translatePlural(id: PluralMessageId, plural: string, count: number): string;
  /** The pieces of the text with the values between them, for values that are drawn, such as icons. */
  translateParts<T extends unknown[]>(literals: TemplateStringsArray, ...values: T): (string | T[number])[];
}

/** For tables whose texts are wanted in English as well as in the language of the app. */
export type Translate = Lookups['translate'];

type Value = string | number;

interface PluralMessageId {
  readonly literals: TemplateStringsArray;
  readonly values: readonly Value[];
}

interface Source {
  key: string;
  english: Pieces;
}

let active: Catalog | undefined;
let messages: Messages | undefined;

/** Makes a catalog the active one; without one, texts show in English. */
export function installCatalog(catalog: Catalog | undefined): void {
  active = catalog;
  messages = catalog && readCatalog(catalog);
}

/** Another object after each change of language, for whoever keeps translated texts. */
export const activeCatalog = (): Catalog | undefined => active;

/**
 * For what is made in another language than the app speaks: texts that are built within the call are in that of the
 * catalog. It must not wait for anything.
 */
export function speaking(catalog: Catalog | undefined): <T>(build: () => T) => T {
  if (catalog === active) return (build) => build();
  const own = catalog && readCatalog(catalog);
  return (build) => {
    const before = [active, messages] as const;
    [active, messages] = [catalog, own];
    try {
      return build();
    } finally {
      [active, messages] = before;
    }
  };
}

const sources = new WeakMap<TemplateStringsArray, Source>();

function sourceOf(literals: TemplateStringsArray): Source {
  let source = sources.get(literals);
  if (!source) {
    // catalogs hold texts of several lines without the indentation that they have in the code
    const texts = literals.map((text) => text.replace(/\n[ \t]+/g, '\n'));
    source = { key: messageKey(texts), english: texts.flatMap((text, i) => (i ? [i - 1, text] : [text])) };
    sources.set(literals, source);
  }
  return source;
}

const fill = (pieces: Pieces, values: readonly Value[]) =>
  pieces.map((piece) => (typeof piece === 'number' ? values[piece] : piece)).join('');

/** The same lookups among the messages of one context, which tells apart the meanings of one English text. */
export function translationContext(context: string): Lookups {
  const find = (source: Source) => messages?.find(context, source.key);
  return {
    translate(literals, ...values) {
      const source = sourceOf(literals);
      return fill(find(source)?.[0] ?? source.english, values);
    },
    translatePlural({ literals, values }, plural, count) {
      const source = sourceOf(literals);
      const form = messages && find(source)?.[messages.pluralRule(count)];
      if (form) return fill(form, values);
      return count === 1 ? fill(source.english, values) : plural;
    },
    translateParts(literals, ...values) {
      const source = sourceOf(literals);
      const pieces = find(source)?.[0] ?? source.english;
      return pieces.filter((piece) => piece !== '').map((piece) => (typeof piece === 'number' ? values[piece] : piece));
    },
  };
}

export const { translate, translatePlural, translateParts } = translationContext('');

/** For a text about one character, by the gender of their card. */
export const genderContext = (gender: string | undefined): Lookups =>
  translationContext(gender === 'f' ? 'feminine' : gender === 'nb' ? 'nonbinary' : 'masculine');

/** For a text that names several characters. */
export function groupGenderContext(characters: readonly { gender?: string }[]): Lookups {
  const all = (wanted: string) => characters.every(({ gender }) => gender === wanted);
  return translationContext(all('m') ? 'masculine' : all('f') ? 'feminine' : 'mixed');
}

/** The English singular text of a message that depends on a count. */
export const pluralMessageId = (literals: TemplateStringsArray, ...values: Value[]): PluralMessageId => ({
  literals,
  values,
});
