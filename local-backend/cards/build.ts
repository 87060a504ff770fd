/** Makes the backend's card tables from the authored cards. */
import { createHash } from 'node:crypto';
import type { State } from '../graphql/store';
import type { Row } from '../graphql/tables';
import { FAQ } from './faq';
import { manyCards } from './manyCards';
import { inOtherScripts } from './otherScripts';
import { CYCLES, ENCOUNTER_SETS, UNOFFICIAL_FROM } from './packs';
import { germanLists, type SampleCard, sampleCards } from './sheet';
import { TABOO_CHANGES, TABOO_SETS } from './taboo';
import { FACTIONS, SUBTYPES, type Text, TYPES } from './words';

/** Languages of the app. All but German get the English texts, apart from a few names in other scripts. */
const LOCALES = ['en', 'es', 'de', 'it', 'fr', 'ko', 'uk', 'pl', 'ru', 'zh', 'pt', 'vi'];
const ILLUSTRATORS = ['Ada Brandt', 'M. Okonkwo', 'Studio Halbmond', 'Rui Tavares'];
/** The app asks for cards up to this version of the row's form. */
const VERSION = 6;

/**
 * Gives one row per language and code, so two names make 24 rows. Only "de" takes the second text
 * of the pair; `more` is added to each row and would override its fields.
 */
const nameRows = (names: Record<string, Text>, more: Row = {}): Row[] =>
  LOCALES.flatMap((locale) =>
    Object.entries(names).map(([code, name]) => ({ code, locale, name: name[locale === 'de' ? 1 : 0], ...more })),
  );

/**
 * Reads the cycles and their packs from one text in a single pass. An indented line is a pack of
 * the nearest cycle line above it, so the order of lines carries meaning.
 */
function packTables() {
  const cycle: Row[] = [];
  const cycle_name: Row[] = [];
  const pack: Row[] = [];
  const pack_name: Row[] = [];
  const names: Record<string, string> = {};
  for (const line of CYCLES.trim().split('\n')) {
    // Undefined on the first line, which is therefore read as a cycle; the trim above has also
    // taken any indent from it.
    const current = cycle.at(-1);
    if (line.startsWith(' ') && current) {
      const [code = '', real_name = '', german] = line.trim().split('|');
      // Counts the packs already read for this cycle, so the third one listed gets position 3.
      // Moving a line renumbers the packs after it.
      const position = pack.filter((other) => other.cycle_code === current.code).length + 1;
      pack.push({ code, cycle_code: current.code, real_name, position, official: current.official });
      if (german) pack_name.push({ code, locale: 'de', name: german });
      names[code] = real_name;
    } else {
      const [code = '', position, real_name, name] = line.split('|');
      cycle.push({ code, real_name, position: Number(position), official: Number(position) < UNOFFICIAL_FROM });
      cycle_name.push({ code, locale: 'de', name });
    }
  }
  return {
    tables: { cycle, cycle_name, pack, pack_name },
    names,
    official: new Set(pack.filter((row) => row.official).map((row) => String(row.code))),
  };
}

/** The card's row and its German texts, with "{01006}" in a text replaced by the name of that card. */
function cardRows(card: SampleCard, nameOf: (code: string, side: 0 | 1) => string): { row: Row; german: Row } {
  // References take the name in the language of the text they stand in. A missing or empty text
  // becomes null.
  const written = (text: Text | undefined, side: 0 | 1) =>
    text?.[side].replace(/\{(\w+)\}/g, (_, code: string) => nameOf(code, side)) || null;
  const { code, name, subname, text, flavor, back, customizations } = card;
  const lists = germanLists(card);
  // The position is the last three digits of the code without its side letter: "01121b" gives 121.
  // The illustrator follows from the last character, so it stays the same between builds: "01006"
  // ends in "6", character code 54, and 54 % 4 picks the third name. `card.fields` is spread last
  // and can replace any of these defaults.
  return {
    row: {
      id: code,
      code,
      version: VERSION,
      pack_code: card.pack,
      position: Number(/(\d{3})[ab]?$/.exec(code)?.[1] ?? 0),
      real_name: name[0],
      real_subname: written(subname, 0),
      real_text: written(text, 0),
      real_flavor: written(flavor, 0),
      real_back_name: card.backName?.[0],
      real_back_text: written(back, 0),
      real_traits: card.traits || null,
      real_slot: card.slot || null,
      real_customization_text: written(customizations?.text, 0),
      real_customization_change: customizations?.change[0],
      illustrator: ILLUSTRATORS[code.charCodeAt(code.length - 1) % ILLUSTRATORS.length],
      ...card.fields,
    },
    german: {
      id: code,
      locale: 'de',
      name: name[1],
      subname: written(subname, 1),
      text: written(text, 1),
      flavor: written(flavor, 1),
      back_name: card.backName?.[1],
      back_text: written(back, 1),
      traits: lists.traits || null,
      slot: lists.slot || null,
      customization_text: written(customizations?.text, 1),
      customization_change: customizations?.change[1],
    },
  };
}

/** A card that any list changes is served once as printed (list 0) and once for each active list. */
function underTaboo(row: Row, german: Row): { row: Row; german: Row }[] {
  const changes = TABOO_CHANGES[String(row.code)];
  if (!changes) return [{ row, german }];
  const active = TABOO_SETS.filter((set) => set.active);
  return [
    { row: { ...row, taboo_set_id: 0 }, german },
    ...active.map(({ id: taboo_set_id }) => {
      // Rows of one card share the code, so the list number makes the id unique, as in "01036-5".
      // Row and German text must get the same id; the row for list 0 keeps the plain code.
      const id = `${row.code}-${taboo_set_id}`;
      const change = changes[Number(taboo_set_id)];
      // An active list that does not touch this card still gets a row, with the printed values and
      // a placeholder mark.
      if (!change) return { row: { ...row, id, taboo_set_id, taboo_placeholder: true }, german: { ...german, id } };
      // The changed fields override the printed ones. If the list rewrites the text, the printed
      // text is kept beside it as the original, in both languages.
      const { fields, note, text } = change;
      return {
        row: {
          ...row,
          id,
          taboo_set_id,
          ...fields,
          real_taboo_text_change: note?.[0],
          ...(text && { real_text: text[0], real_taboo_original_text: row.real_text }),
        },
        german: {
          ...german,
          id,
          taboo_text_change: note?.[1],
          ...(text && { text: text[1], taboo_original_text: german.text }),
        },
      };
    }),
  ];
}

/** All card tables. `count` fills up with made-up cards to about so many, for measuring speed. */
export function cardTables({ count = 0 }: { count?: number } = {}): State {
  const packs = packTables();
  const authored = sampleCards();
  // Only the shortfall is requested: with 300 authored cards, a count of 1000 asks for 700 more.
  // With the default of 0 the number is not positive.
  const cards = [...authored, ...manyCards(count - authored.length, authored, [...packs.official])];
  const byCode = new Map(cards.map((card) => [card.code, card]));
  // A code without a card stands for itself in the text.
  const nameOf = (code: string, side: 0 | 1) => byCode.get(code)?.name[side] ?? code;
  const backs = new Set(cards.map((card) => card.fields.back_link_id));
  // Running number of cards in each encounter set. It grows in the order of `cards`, so reordering
  // them changes the encounter positions.
  const setSizes = new Map<unknown, number>();

  const made = cards.flatMap((card) => {
    const { row, german } = cardRows(card, nameOf);
    const official = packs.official.has(card.pack);
    const set = row.encounter_code;
    const before = setSizes.get(set) ?? 0;
    // a hidden card is the other side of one that is counted
    setSizes.set(set, before + (row.hidden ? 0 : Number(row.quantity)));
    const pictured = official && !row.preview;
    const picture = `/bundles/cards/${card.code}`;
    // A card starts one after the cards counted before it: after a first card with quantity 3, the
    // next gets position 4. A hidden card takes the running total itself, which is its front's
    // position if that front came just before with quantity 1.
    const complete: Row = {
      ...row,
      official,
      real_pack_name: packs.names[card.pack],
      ...(set !== undefined && {
        encounter_position: row.hidden ? Math.max(before, 1) : before + 1,
        real_encounter_set_name: ENCOUNTER_SETS[String(set)]?.[0],
      }),
      imageurl: pictured ? `${picture}.svg` : null,
      backimageurl: pictured && row.double_sided ? `${picture}b.svg` : null,
      linked: backs.has(card.code) || null,
    };
    // The taboo rows are split off last, so they all inherit position and pictures, and the card
    // counts once in its set however many rows it gets.
    return underTaboo(complete, german);
  });

  const all_card = made.map(({ row }) => row);
  // Cards of unofficial packs get no translated texts, only their row.
  const all_card_text = made
    .filter(({ row }) => row.official)
    .flatMap(({ row, german }) => [german, ...inOtherScripts(row)]);
  // Another content gives other stamps, so that the app fetches it.
  const digest = createHash('sha1')
    .update(JSON.stringify([all_card, all_card_text]))
    .digest()
    .readUInt32BE();
  // The digest is an unsigned 32-bit number used as milliseconds, so the stamp falls within about
  // 50 days after the start of 2026. It depends on the content alone: building the same cards
  // again gives the same stamp.
  const stamp = new Date(Date.UTC(2026, 0) + digest).toISOString().replace('Z', '+00:00');
  return {
    all_card,
    all_card_text,
    ...packs.tables,
    all_card_updated: LOCALES.map((locale) => ({
      locale,
      card_count: all_card.length,
      cards_updated_at: stamp,
      translation_updated_at: stamp,
    })),
    taboo_set: TABOO_SETS.map((set) => ({ ...set, card_count: Object.keys(TABOO_CHANGES).length })),
    faction_name: nameRows(FACTIONS),
    card_type_name: nameRows(TYPES),
    card_subtype_name: nameRows(SUBTYPES),
    card_encounter_set: nameRows(ENCOUNTER_SETS, { official: true }),
    faq: Object.entries(FAQ).map(([code, [text]]) => ({ code, text })),
    faq_text: Object.entries(FAQ).map(([code, [, text]]) => ({ code, locale: 'de', text })),
  };
}
