/** Turns the lines of the card tables into cards. */
import { CUSTOMIZATIONS } from './customizations';
import { ENCOUNTER_CARDS } from './encounterCards';
import { INVESTIGATORS, type Investigator } from './investigators';
import { MARKS, type Mark } from './phrases';
import { PLAYER_CARDS } from './playerCards';
import { referenceSides } from './referenceCards';
import { FLAVORS, TEXTS } from './texts';
import { FACTIONS, inGerman, SLOTS, type Text, TRAITS } from './words';

/**
 * Each Text is a pair with English at index 0 and German at index 1. The properties beside
 * `fields` are those that more than one column or language is made from; a plain column such as xp
 * or quantity goes into `fields`.
 */
export interface SampleCard {
  code: string;
  /**
   * The first word of the heading above the card's line, or the investigator's own pack.
   */
  pack: string;
  name: Text;
  subname?: Text;
  /** Further columns of the row. */
  fields: Record<string, unknown>;
  /**
   * English only; `germanLists` derives the German from it, as it does for `slot`.
   */
  traits: string;
  slot?: string;
  text?: Text;
  /**
   * Player cards and investigators get one by their code, encounter cards only when they are
   * locations.
   */
  flavor?: Text;
  backName?: Text;
  back?: Text;
  /**
   * In `change`, line n belongs to option n, so options that change nothing still hold an empty
   * line.
   */
  customizations?: { text: Text; change: Text };
}

/**
 * A letter that is missing here yields an undefined faction instead of an error, so a new class
 * needs its letter added first.
 */
const CLASS_LETTERS: Record<string, string> = {
  g: 'guardian',
  s: 'seeker',
  r: 'rogue',
  m: 'mystic',
  u: 'survivor',
  n: 'neutral',
};
/**
 * `playerCard` counts how often each letter occurs in the icon cell: "wwi" gives willpower 2,
 * intellect 1 and null for the rest.
 */
const ICONS: Record<string, string> = {
  w: 'skill_willpower',
  i: 'skill_intellect',
  c: 'skill_combat',
  a: 'skill_agility',
  '?': 'skill_wild',
};

/**
 * Only a cell made up of digits counts. "0" becomes 0, while a blank, missing or other cell
 * becomes null, so "costs nothing" and "has no cost" stay apart.
 */
const number = (cell = '') => (/^\d+$/.test(cell) ? Number(cell) : null);
/**
 * Parts that are missing or empty on the wanted side are dropped before joining, so they leave no
 * blank lines behind.
 */
const join = (parts: (Text | undefined)[], side: 0 | 1, by = '\n') =>
  parts.flatMap((part) => (part?.[side] ? [part[side]] : [])).join(by);
const joined = (parts: (Text | undefined)[]): Text => [join(parts, 0), join(parts, 1)];

/** The lines of a table, each with the words of the heading above it. */
function cells(table: string): { heading: string[]; line: string[] }[] {
  // Kept outside the callback because a heading holds for all lines after it, until the next
  // heading replaces it. This relies on the lines being visited in order.
  let heading: string[] = [];
  return table
    .trim()
    .split('\n')
    .flatMap((text) => {
      // Cuts off "=" and the character after it: "= core attic" becomes ["core", "attic"], which
      // the callers read as pack and encounter set.
      if (text.startsWith('=')) heading = text.slice(2).split(' ');
      else return [{ heading, line: text.split('|') }];
      // A heading yields no row of its own.
      return [];
    });
}

/** "*Name (Subname)": a unique card with a subname. */
function names(english = '', german = '') {
  // The star is left out of the name, and a bracket counts as the subname only at the very end:
  // "*Ann (The Cook)" gives "Ann" and "The Cook".
  const split = (text: string) => /^\*?(.*?)(?: \((.*)\))?$/.exec(text) ?? [];
  const [, name = '', subname] = split(english);
  const [, germanName = '', germanSubname] = split(german);
  // The subname falls back to English when the German cell has none. Whether a card is unique is
  // read from the English cell alone.
  return {
    name: [name, germanName] as Text,
    subname: subname ? ([subname, germanSubname ?? subname] as Text) : undefined,
    is_unique: english.startsWith('*'),
  };
}

/**
 * Reads the last cell of a row. Marks are separated by spaces and their values by colons, so
 * "name:1:2" calls `MARKS.name` with the strings "1" and "2". Each mark may add columns, text or
 * both; the card's own entry in TEXTS follows after the texts of the marks.
 */
function marksOf(code: string, text = ''): { fields: Record<string, unknown>; text: Text } {
  const marks: Mark[] = text
    .split(' ')
    .filter(Boolean)
    .map((mark) => {
      const [name = '', ...values] = mark.split(':');
      const make = MARKS[name];
      // A misspelt mark stops the loading and names the card, where skipping it would quietly lose
      // a rule of that card.
      if (!make) throw new Error(`${code}: unknown mark ${name}`);
      return make(...values);
    });
  // When two marks set the same column, the later one wins.
  const fields: Record<string, unknown> = Object.assign({}, ...marks.map((mark) => mark.fields));
  // Tags are the exception: they are gathered from all marks, since the merge above keeps only the
  // last mark's list.
  const tags = marks.flatMap((mark) => (mark.fields?.tags as string[] | undefined) ?? []);
  if (tags.length) fields.tags = tags;
  return { fields, text: joined([...marks.map((mark) => mark.text), TEXTS[code]?.text]) };
}

/**
 * The choice depends on the code alone, so a card keeps its flavor from run to run: "01020" gives
 * 1020 % 7 = 5, the sixth entry. Adding or removing an entry in FLAVORS deals them out anew.
 */
const flavorOf = (code: string) => FLAVORS[Number(code.replace(/\D/g, '')) % FLAVORS.length];

/**
 * Takes the cells by position, so the order of the columns in the table must match this list.
 * Columns set by marks are spread last and override the ones worked out here.
 */
function playerCard(
  [code = '', kind = '', price = '', slot, traits = '', name, german, marks]: string[],
  pack: string,
): SampleCard {
  // "gs asset 2" reads as guardian and seeker, type asset, level 2. Without a level, xp is null
  // and not 0. A subtype follows the type after a colon.
  const [letters = '', type = '', level] = kind.split(' ');
  const [type_code, subtype_code] = type.split(':');
  // "3 wi" is a cost of 3 with one willpower and one intellect icon. A cost of "x" is stored as
  // -2, and any other cell that is no number as null.
  const [cost = '', icons = ''] = price.split(' ');
  // One letter fills only the first faction; the other two stay undefined.
  const [faction_code, faction2_code, faction3_code] = [...letters].map((letter) => CLASS_LETTERS[letter]);
  // `is_unique` is a column and goes into `fields`, while name and subname stay on the card
  // itself.
  const { is_unique, ...called } = names(name, german);
  const { fields, text } = marksOf(code, marks);
  // Such a card comes once and is limited to one in a deck. Class cards of the core pack also come
  // once, but their deck limit stays 2. The marks must be read before this, as two of the three
  // conditions come from them.
  const single = subtype_code !== undefined || fields.restrictions !== undefined || fields.exceptional === true;
  const customizations = CUSTOMIZATIONS[code];
  return {
    code,
    pack,
    ...called,
    traits,
    slot,
    text,
    flavor: flavorOf(code),
    back: TEXTS[code]?.back,
    customizations: customizations && {
      text: joined(
        customizations.map(({ option, line }) => {
          // An option for 2 experience gets "□□" before its words. With 0 there is no box, and the
          // trim below removes the space that would be left in front.
          const boxes = '□'.repeat(Number(option.xp));
          return [`${boxes} ${line[0]}`.trim(), `${boxes} ${line[1]}`.trim()];
        }),
      ),
      // One line for each option, also for those that change nothing.
      change: [0, 1].map((side) => customizations.map(({ change }) => change?.[side] ?? '').join('\n')) as [
        string,
        string,
      ],
    },
    fields: {
      type_code,
      subtype_code,
      faction_code,
      faction2_code,
      faction3_code,
      is_unique,
      xp: number(level),
      cost: cost === 'x' ? -2 : number(cost),
      ...Object.fromEntries(
        Object.entries(ICONS).map(([letter, column]) => [column, icons.split(letter).length - 1 || null]),
      ),
      quantity: single || (pack === 'core' && faction_code !== 'neutral') ? 1 : 2,
      deck_limit: single ? 1 : 2,
      customization_options: customizations?.map(({ option }) => option),
      ...fields,
    },
  };
}

/**
 * Has fewer columns than a player row: neither price nor slot, and the type stands alone in its
 * cell. The faction is the same for all, and the set comes from the heading.
 */
function encounterCard(
  [code = '', type_code, traits = '', name, german, marks]: string[],
  pack: string,
  set?: string,
): SampleCard {
  const { is_unique, ...called } = names(name, german);
  const { fields, text } = marksOf(code, marks);
  // With no column for the slot, a mark supplies it. It is taken out here so that it ends up in
  // `slot` and not among the further columns.
  const { real_slot, ...others } = fields;
  // For a scenario card the front text from here replaces that of the marks and TEXTS, while on
  // the back an entry in TEXTS comes first.
  const reference = type_code === 'scenario' ? referenceSides(code) : undefined;
  const back = TEXTS[code]?.back ?? reference?.back;
  return {
    code,
    pack,
    ...called,
    traits,
    slot: real_slot as string | undefined,
    text: reference?.text ?? text,
    flavor: type_code === 'location' ? flavorOf(code) : undefined,
    backName: TEXTS[code]?.backName,
    back,
    fields: {
      type_code,
      faction_code: 'mythos',
      encounter_code: set,
      is_unique,
      quantity: 1,
      // a back that is a card of its own has no other back
      double_sided: back !== undefined || (type_code === 'location' && !code.endsWith('b')),
      ...others,
    },
  };
}

/** The deck-building side of an investigator, in words. */
function deckText({ size = 30, cards, options }: Investigator): Text {
  // An option with neither faction nor trait, such as a choice of deck size, adds nothing to the
  // sentence. One with seeker and neutral up to level 5 becomes the two class names followed by
  // "(0–5)"; without a level, 5 is assumed.
  const allowed = (side: 0 | 1) =>
    options
      .flatMap((option) => {
        const { faction, faction_select, trait, level } = option as Record<string, string[]> & {
          level?: { max: number };
        };
        const kinds =
          (faction ?? faction_select)?.map((code) => FACTIONS[code]?.[side]) ?? trait?.map((word) => `[[${word}]]`);
        return kinds ? [`${kinds.join(', ')} (0–${level?.max ?? 5})`] : [];
      })
      .join('; ');
  // Cards are named by code in braces, the same form that TEXTS uses.
  const needed = cards.map((code) => `{${code}}`).join(', ');
  return [
    `<b>Deck:</b> ${size} cards.\n<b>Allowed:</b> ${allowed(0)}.\n<b>Always with you:</b> ${needed}, 1 random basic weakness.`,
    `<b>Deck:</b> ${size} Karten.\n<b>Erlaubt:</b> ${allowed(1)}.\n<b>Immer dabei:</b> ${needed}, 1 zufällige Grundschwäche.`,
  ];
}

function investigatorCard(code: string, investigator: Investigator): SampleCard {
  // The default size is repeated in `deckText`, which receives the whole investigator; both must
  // stay equal, or the words and the requirements would disagree.
  const {
    pack,
    faction,
    name,
    subname,
    traits,
    stats,
    text,
    cards,
    alternates = {},
    size = 30,
    options,
    fields,
  } = investigator;
  // The order of the numbers in `stats` is fixed: the four skills, then health, then sanity.
  const [skill_willpower, skill_intellect, skill_combat, skill_agility, health, sanity] = stats;
  return {
    code,
    pack,
    name: [name, name],
    subname,
    traits,
    text,
    flavor: flavorOf(code),
    back: deckText(investigator),
    fields: {
      type_code: 'investigator',
      faction_code: faction,
      is_unique: true,
      double_sided: true,
      quantity: 1,
      deck_limit: 1,
      skill_willpower,
      skill_intellect,
      skill_combat,
      skill_agility,
      health,
      sanity,
      deck_requirements: {
        size,
        card: Object.fromEntries(
          cards.map((needed) => {
            const alternate = alternates[needed];
            // Lists the cards that satisfy one requirement. With a needed card A and its alternate
            // B, the entry is A: { A: A, B: B }; without an alternate, only A.
            return [needed, { [needed]: needed, ...(alternate && { [alternate]: alternate }) }];
          }),
        ),
        random: [{ target: 'subtype', value: 'basicweakness' }],
      },
      deck_options: options,
      ...fields,
    },
  };
}

/** All authored cards; a line such as "01516|=01016" prints another card again. */
export function sampleCards(): SampleCard[] {
  // Investigators come first so that lines of the player table can reprint them too.
  const cards = Object.entries(INVESTIGATORS).map(([code, investigator]) => investigatorCard(code, investigator));
  for (const { heading, line } of cells(PLAYER_CARDS)) {
    const [code = '', source = ''] = line;
    const [pack = ''] = heading;
    // Searches only the cards made so far, so a reprint must stand below its original. If none is
    // found, the line is read as an ordinary row.
    const original = source.startsWith('=') ? cards.find((card) => card.code === source.slice(1)) : undefined;
    if (original) {
      // Everything but code and pack is taken over, so text, flavor and quantity follow the
      // original's code and pack, not those of the reprint.
      cards.push({ ...original, code, pack, fields: { ...original.fields, duplicate_of_code: original.code } });
    } else {
      cards.push(playerCard(line, pack));
    }
  }
  for (const { heading, line } of cells(ENCOUNTER_CARDS)) cards.push(encounterCard(line, heading[0] ?? '', heading[1]));
  // Done in a second pass, because a restricted card may stand above the reprints of its
  // investigator.
  return cards.map((card) => withReprints(card, cards));
}

/** What only one investigator may take, the reprints of that investigator may take too. */
function withReprints(card: SampleCard, cards: readonly SampleCard[]): SampleCard {
  const { investigator } = (card.fields.restrictions ?? {}) as { investigator?: Record<string, string> };
  if (!investigator) return card;
  // A card that is no reprint turns into the key "undefined", which is no code in the list, and so
  // drops out.
  const reprints = cards.filter(({ fields }) => `${fields.duplicate_of_code}` in investigator).map(({ code }) => code);
  // If a card is restricted to A, and B is a reprint of A, the list becomes A and B.
  const codes = [...Object.keys(investigator), ...reprints];
  const restrictions = { investigator: Object.fromEntries(codes.map((code) => [code, code])) };
  // Builds a copy, because a reprint shares its `restrictions` object with the original.
  return { ...card, fields: { ...card.fields, restrictions } };
}

/** The German columns that follow from the English lists. */
export const germanLists = (card: SampleCard) => ({
  traits: inGerman(card.traits, TRAITS),
  slot: card.slot && inGerman(card.slot, SLOTS),
});
