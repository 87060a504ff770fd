/*
 * Turns a parsed deck into the blocks, sections and rows that a card list shows, and works out the
 * figures beside them. deckBlocks goes from the main and special cards through bonded cards,
 * limited places and the extra deck to the side deck. One counter numbers the rows as they are
 * made, so the order of building has to be the order of display. cardSections arranges one set of
 * split cards, and a DeckValidation decides which rows may be upgraded or customized. The bonded
 * cards come in ready made, as collectBonded returns them.
 */
import { xpString } from '@/components/decks/xpStrings';
import { pluralMessageId, translate, translationContext } from '@/content/i18n/translate';
import type { DeckCardRow, SplitCards } from '@/deck/cardRows';
import type { ParsedDeck } from '@/deck/parse';
import { DeckValidation } from '@/deck/validation';
import type { Card, CardsMap } from '@/model/card';
import { custom } from '@/model/cardAccessors';
import { BONDED_WEAKNESS_COUNTS, PARALLEL_JIM_CODE, THE_INSANE_CODE } from '@/model/cardCodes';
import { type Collection, cardInCollection } from '@/model/collection';
import { withCustomizations } from '@/model/customizations';
import type { DeckMeta, Slots } from '@/model/deck';

/** What the card list of a deck shows: titled blocks, with sections by card type and slot. */

/** Which count of the deck an entry shows; the main deck's when absent. */
export type DeckCardMode = 'special' | 'ignore' | 'extra' | 'side' | 'bonded';

/**
 * The same card can stand in several blocks, for example with some copies outside the limit, so id
 * alone doesn't identify an entry; index does.
 */
export interface DeckCardEntry extends DeckCardRow {
  /** Position in the whole list. */
  index: number;
  mode?: DeckCardMode;
  /** The deck may hold a higher level of the card. */
  hasUpgrades: boolean;
  /** One more experience may be spent on the card itself. */
  customizable: boolean;
}

export interface DeckCardSection {
  /**
   * Carries the mode as a suffix outside the main deck, which keeps the sections of different
   * blocks apart.
   */
  id: string;
  /** A slot, or how many limited places are taken. */
  title?: string;
  /** A type of cards with its count. */
  subTitle?: string;
  /**
   * Empty for the heading over the assets, whose cards follow in one section per slot.
   */
  cards: DeckCardEntry[];
  first?: boolean;
  last?: boolean;
}

/** What opens the editor of a block's cards. */
export type DeckEditor = 'cards' | 'special' | 'extra' | 'side';

export interface DeckCardBlock {
  title: string;
  /**
   * Absent for the bonded cards and the limited places, which are derived from the rest of the
   * deck.
   */
  editor?: DeckEditor;
  /** Buttons under the block. */
  footer?: 'add' | 'addOrDraft';
  sections: DeckCardSection[];
  /** The limited places: folded away until the user asks. */
  splash?: 'shown' | 'hidden';
}

/** Lower-case English name to all versions of the card. */
export type CardsByName = Readonly<Record<string, Card[] | undefined>>;

/**
 * With ignoreCollection set, ownership isn't checked at all. Custom cards need showCustomContent
 * besides that.
 */
export interface CollectionRecord {
  inCollection: Collection;
  ignoreCollection: boolean;
  showCustomContent: boolean;
}

/**
 * Both counts and total go by card code: total is the sum of the counts over the listed cards.
 */
export interface BondedCards {
  cards: Card[];
  counts: Slots;
  total: number;
}

export interface DeckToList {
  parsedDeck: ParsedDeck;
  cards: CardsMap;
  cardsByName?: CardsByName;
  bonded: BondedCards;
  meta: DeckMeta;
  requiredCards?: DeckCardRow[];
  editable: boolean;
  collection: CollectionRecord;
  splashShown: boolean;
  /** There is a way to draft cards. */
  mayDraft: boolean;
}

/**
 * The count picks the singular or plural form. An unknown type comes back unchanged, which is how
 * the already translated title of the required cards passes through.
 */
function sectionHeaderTitle(type: string, count: number): string {
  const header = translationContext('header');
  switch (type) {
    case 'asset':
      return header.translatePlural(pluralMessageId`Asset`, 'Assets', count);
    case 'event':
      return header.translatePlural(pluralMessageId`Event`, 'Events', count);
    case 'skill':
      return header.translatePlural(pluralMessageId`Skill`, 'Skills', count);
    case 'treachery':
      return header.translatePlural(pluralMessageId`Treachery`, 'Treacheries', count);
    case 'enemy':
      return header.translatePlural(pluralMessageId`Enemy`, 'Enemies', count);
    default:
      return type;
  }
}

const sumQuantities = (rows: readonly DeckCardRow[]) => rows.reduce((sum, { quantity }) => sum + quantity, 0);

/** All blocks of a deck in their order. */
export function deckBlocks(deck: DeckToList): DeckCardBlock[] {
  const { parsedDeck, bonded, meta, requiredCards, editable } = deck;
  const { investigatorBack, slots, normalCards, specialCards, sideCards, extraCards } = parsedDeck;
  // Judges candidates against the deck as it stands, and serves each block but the extra deck,
  // which has rules of its own.
  const validation = new DeckValidation(investigatorBack, slots, meta);
  // A deck version that carries changes can't be drafted into, whatever the caller allows.
  const draftable = deck.mayDraft && !parsedDeck.changes;
  // Looks at the main cards alone: a deck with nothing but special cards still gets the add
  // button.
  const empty = !Object.keys(normalCards).length;
  const blocks: DeckCardBlock[] = [];
  // Shared by all blocks below. Building a block earlier or later than it is pushed would break
  // the match between index and position.
  let index = 0;
  // Takes the next number on each call, so it must run once per shown row. Among the special
  // cards, rows that don't count towards the limit switch to the mode "ignore".
  const entry = (row: DeckCardRow, rules: DeckValidation, mode?: DeckCardMode): DeckCardEntry => ({
    ...row,
    index: index++,
    mode: mode === 'special' && row.ignoreCount ? 'ignore' : mode,
    hasUpgrades: hasUpgrades(row.id, deck, rules),
    customizable: hasCustomizationUpgrades(row.id, deck, rules),
  });
  // The rules are a parameter because the extra deck is validated differently. Experience is
  // summed up for the side deck alone; other blocks show just the count.
  const sections = (cards: SplitCards, rules: DeckValidation, mode?: DeckCardMode, required?: DeckCardRow[]) =>
    cardSections(cards, {
      mode,
      required,
      entries: (rows) => rows.map((row) => entry(row, rules, mode)),
      xp: mode === 'side' ? (rows) => calculateSideDeckXp(rows, deck) : undefined,
    });

  blocks.push({
    title: translate`Deck Vuzid`,
    editor: 'cards',
    footer: draftable ? 'addOrDraft' : empty ? 'add' : undefined,
    sections: sections(normalCards, validation),
  });
  blocks.push({
    title: translate`Special Vuzid`,
    editor: 'special',
    sections: sections(specialCards, validation, 'special', requiredCards),
  });
  if (bonded.total) {
    const count = bonded.total;
    // These entries skip the upgrade checks, since the cards aren't chosen, but they draw from the
    // same counter as the other rows.
    const cards = bonded.cards.map(
      ({ code }): DeckCardEntry => ({
        id: code,
        quantity: bonded.counts[code] ?? 0,
        index: index++,
        mode: 'bonded',
        hasUpgrades: false,
        limited: false,
        invalid: false,
        customizable: false,
      }),
    );
    blocks.push({ title: translate`Bonded Vuzid (${count})`, sections: [{ id: 'bonded', cards, last: true }] });
  }

  const splash = splashRows(deck, validation);
  if (splash) {
    // While folded, no entries are made and no numbers are used up, so the rows of later blocks
    // move up. With 3 limited cards shown here, the next block starts 3 higher than when folded.
    const { rows, count, limitSlotCount } = splash;
    const title = translate`${count} of ${limitSlotCount}`;
    blocks.push({
      title: translate`Limited Slots`,
      splash: deck.splashShown ? 'shown' : 'hidden',
      sections: deck.splashShown
        ? [{ id: 'splash', title, cards: rows.map((row) => entry(row, validation)), last: true }]
        : [],
    });
  }

  // Both conditions are needed: this back must be in use and the parser must have found extra
  // cards. The side_deck flag makes the validation apply the rules for that deck.
  if (investigatorBack.code === PARALLEL_JIM_CODE && extraCards) {
    const rules = new DeckValidation(investigatorBack, slots, meta, { side_deck: true });
    blocks.push({
      title: translate`Spirit Deck`,
      editor: 'extra',
      footer: draftable ? 'addOrDraft' : 'add',
      sections: sections(extraCards, rules, 'extra'),
    });
  }

  // Made after the extra deck so that its numbers come last. An empty side deck uses up no
  // numbers, so it can be left out afterwards; an editable deck shows it even then, for its add
  // button.
  const side = sections(sideCards, validation, 'side');
  if (editable || side.length) {
    blocks.push({ title: translate`Side Deck`, editor: 'side', footer: 'add', sections: side });
  }
  return blocks;
}

/**
 * What differs between blocks when their cards are arranged: the mode for the ids, extra rows for
 * the end, and the ways to make entries and to price them.
 */
interface SectionOptions {
  mode?: DeckCardMode;
  required?: DeckCardRow[];
  /** Called in the order of the list. */
  entries: (rows: DeckCardRow[]) => DeckCardEntry[];
  xp?: (rows: DeckCardRow[]) => number;
}

/** Assets by slot, then the other types in their order. */
function cardSections(cards: SplitCards, { mode, required, entries, xp }: SectionOptions): DeckCardSection[] {
  // For example "assets" in the main deck and "assets_side" in the side deck.
  const key = (name: string) => (mode ? `${name}_${mode}` : name);
  const summary = (type: string, rows: DeckCardRow[]) => {
    // Two events in the main deck give "— Events · 2 —"; where xp is given, its text follows as a
    // third part.
    const count = sumQuantities(rows);
    const parts = [sectionHeaderTitle(type, count), count, ...(xp ? [xpString(xp(rows))] : [])];
    return `— ${parts.join(' · ')} —`;
  };
  const sections: DeckCardSection[] = [];

  const assets = (cards.Assets ?? []).flatMap(({ data }) => data);
  // The heading for the assets as a whole is a section without cards, so that the slots under it
  // can have titles of their own. It is left out when there are no copies to count.
  if (sumQuantities(assets)) sections.push({ id: key('assets'), subTitle: summary('asset', assets), cards: [] });
  for (const [i, { type, data }] of (cards.Assets ?? []).entries()) {
    sections.push({ id: key(`asset${i}`), title: type, cards: entries(data) });
  }
  // The order here is the order on screen. The required cards have no type of their own, so their
  // translated title serves as type, heading and id.
  const others: [type: string, rows: DeckCardRow[] | undefined][] = [
    ['event', cards.Event],
    ['skill', cards.Skill],
    ['enemy', cards.Enemy],
    ['treachery', cards.Treachery],
    [translate`Other investigator cards`, required],
  ];
  for (const [type, rows] of others) {
    if (rows?.length) sections.push({ id: key(type), subTitle: summary(type, rows), cards: entries(rows) });
  }
  // A single section is both first and last and gets both marks. An empty list gets none.
  const [first] = sections;
  const last = sections.at(-1);
  if (first) first.first = true;
  if (last) last.last = true;
  return sections;
}

/**
 * Includes the card itself when the index holds it. An unknown card or a missing index gives an
 * empty list, so callers need no check.
 */
const versionsOf = (card: Card | undefined, cardsByName: CardsByName | undefined): Card[] =>
  (card && cardsByName?.[card.real_name.toLowerCase()]) || [];

type SideDeck = Pick<DeckToList, 'cards' | 'cardsByName' | 'parsedDeck'>;

/** What the side cards would cost in the place of the lower levels that the deck holds; below 0 for a step back. */
export function calculateSideDeckXp(
  rows: readonly DeckCardRow[],
  { cards, cardsByName, parsedDeck }: SideDeck,
): number {
  // Sums the price of the side copies less the price of the copies of that card, at whatever
  // level, in the deck. An exceptional card counts its level twice. Two level 1 copies in the deck
  // and two level 3 ones beside it give 2 × 3 - 2 × 1 = 4, if neither is exceptional or has extra
  // cost. Cards that aren't known add nothing.
  return rows.reduce((sum, { id, quantity }) => {
    const card = cards[id];
    if (!card) return sum;
    const cost = ({ xp = 0, exceptional }: Card) => xp * (exceptional ? 2 : 1) + (card.extra_xp ?? 0);
    const paid = versionsOf(card, cardsByName).reduce(
      (xp, version) => xp + Math.max(parsedDeck.slots[version.code] ?? 0, 0) * cost(version),
      0,
    );
    return sum + quantity * cost(card) - paid;
  }, 0);
}

type UpgradeDeck = Pick<DeckToList, 'cards' | 'cardsByName' | 'collection' | 'parsedDeck'>;

/**
 * Goes from cheap checks to dear ones: the flag on the card first, then the limits on custom
 * cards, and the validation last, for owned versions of a higher level. One fitting version is
 * enough.
 */
export function hasUpgrades(code: string, deck: UpgradeDeck, validation: DeckValidation): boolean {
  const { inCollection, ignoreCollection, showCustomContent } = deck.collection;
  const card = deck.cards[code];
  if (!card?.has_upgrades) return false;
  const onWebsite = deck.parsedDeck.id?.id !== undefined;
  // Custom cards get no offer when the deck has an id of its own in id.id, nor when custom content
  // is switched off.
  if (custom(card) && (onWebsite || !showCustomContent)) return false;
  // The core pack counts as owned unless the collection says no_core, so an empty collection still
  // has it.
  const owned = (version: Card) =>
    ignoreCollection ||
    (version.pack_code === 'core' && !inCollection.no_core) ||
    cardInCollection(version, inCollection);
  // The level must be strictly higher, which also rules out the card itself and other printings of
  // the same level.
  return versionsOf(card, deck.cardsByName).some(
    (version) => (version.xp ?? 0) > (card.xp ?? 0) && owned(version) && validation.canIncludeCard(version),
  );
}

/**
 * Builds the card as it would be with one more experience spent on it and asks whether the deck
 * could hold that version, since customizing can change what the rules see.
 */
function hasCustomizationUpgrades(code: string, { cards, parsedDeck }: DeckToList, validation: DeckValidation) {
  const card = cards[code];
  if (!card?.customization_options) return false;
  return validation.canIncludeCard(withCustomizations(card, ',', parsedDeck.customizations[code], 1));
}

/** The cards in places of which the investigator has only so many. */
function splashRows({ parsedDeck, cards }: DeckToList, validation: DeckValidation) {
  const { investigatorBack, normalCards, specialCards, slots } = parsedDeck;
  // The first option with a limit decides; an investigator without one has no such block.
  const limit = investigatorBack.deck_options?.find((option) => option.limit)?.limit;
  if (!limit) return undefined;
  const assets = ({ Assets = [] }: SplitCards) => Assets.flatMap(({ data }) => data);
  const { Event = [], Skill = [], Treachery = [], Enemy = [] } = normalCards;
  const rows = [...assets(normalCards), ...Event, ...Skill, ...Treachery, ...Enemy, ...assets(specialCards)].filter(
    ({ limited }) => limited,
  );
  const count = rows.reduce((sum, { id }) => sum + (slots[id] ?? 0), 0);
  // Without a place taken the block is left out rather than shown as empty.
  if (!count) return undefined;
  // For this investigator the number of places isn't fixed by the option but follows from the
  // cards in the deck.
  const insane = investigatorBack.code === THE_INSANE_CODE;
  return { rows, count, limitSlotCount: insane ? insaneLimit(slots, cards, validation) : limit };
}

/**
 * getInsaneData takes a list with one element per copy, so a slot count of 2 becomes two equal
 * elements. Counts below 0 are raised to 0 because Array would throw on a negative length, and
 * unknown codes are dropped.
 */
function insaneLimit(slots: Slots, cards: CardsMap, validation: DeckValidation): number {
  const copies = Object.entries(slots).flatMap(([code, count]) => {
    const card = cards[code];
    return card ? Array<Card>(Math.max(count, 0)).fill(card) : [];
  });
  return validation.getInsaneData(copies).weaknessCount;
}

/** The cards that come into play by others: those bound to the investigator and to the cards of the deck. */
export function collectBonded(
  slots: Slots | undefined,
  investigator: Card | undefined,
  cards: CardsMap,
  bondedCardsByName: CardsByName | undefined,
): BondedCards {
  // Keeps each bonded card once, in the order in which it was first found.
  const found = new Map<string, Card>();
  const counts: Slots = {};
  const take = (card: Card, count: number) => {
    if (!found.has(card.code)) found.set(card.code, card);
    // Sets the count rather than adding to it: when several cards bring the same bonded card, the
    // last one decides.
    counts[card.code] = count;
  };
  const bondedTo = (name: string | undefined) => (name && bondedCardsByName?.[name]) || [];
  // Without slots the result is empty, even for an investigator who has bonded cards.
  if (slots) {
    for (const card of bondedTo(investigator?.real_name)) take(card, 1);
    for (const [code, count] of Object.entries(slots)) {
      // A slot can stand at 0 or below, and such a card brings nothing.
      if (count <= 0) continue;
      for (const card of bondedTo(cards[code]?.real_name)) {
        // A listed card brings its number once per copy: 3 with two copies makes 6. For an
        // unlisted card the product is 0, so the bonded card's own quantity is used, however many
        // copies the deck has.
        take(card, (BONDED_WEAKNESS_COUNTS[code] ?? 0) * count || (card.quantity ?? 0));
      }
    }
  }
  const bonded = [...found.values()];
  return { cards: bonded, counts, total: bonded.reduce((sum, { code }) => sum + (counts[code] ?? 0), 0) };
}
