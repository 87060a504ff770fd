/*
 * Assigns a card to the section titles under which lists group it, by type and by class, and gives
 * a number for sorting by slot. The order functions list the titles in display sequence, and the
 * header functions must produce the same strings, or a title cannot be found in that sequence.
 * Hidden cards take their type title and slot from the linked side. Checks run from special to
 * general, so weaknesses and story cards are settled before type or class is read.
 */
import { translate } from '@/content/i18n/translate';
import { factionCodeToName } from '@/model/symbolNames';
import type { ServedCard } from './servedCard';

/** Titles of the sections of card lists and their fixed order, worked out once when a card is stored. */

export const typeHeaderOrder = (): string[] => [
  translate`Investigator`,
  translate`Asset`,
  translate`Event`,
  translate`Skill`,
  translate`Basic Weakness`,
  translate`Signature Weakness`,
  translate`Weakness`,
  translate`Scenario`,
  translate`Story`,
];

/**
 * Built at each call, so the translations are looked up then and not when the module loads. The
 * sequence also decides how the names of a multi-class title are arranged.
 */
const basicFactions = (): string[] => [
  translate`Guardian`,
  translate`Seeker`,
  translate`Rogue`,
  translate`Mystic`,
  translate`Survivor`,
];

/**
 * Combines each class just with later ones, so a pair appears once: 5 classes give 10 pairs and 10
 * triples. The index is the sort position: after five classes and Neutral, "Guardian / Seeker" is
 * 6 and "Guardian / Rogue" 7.
 */
export function factionHeaderOrder(): string[] {
  const names = basicFactions();
  const after = (name: string) => names.slice(names.indexOf(name) + 1);
  const pairs = names.flatMap((first) => after(first).map((second) => [first, second]));
  const triples = pairs.flatMap(([first = '', second = '']) => after(second).map((third) => [first, second, third]));
  return [
    ...names,
    translate`Neutral`,
    ...pairs.map((pair) => pair.join(' / ')),
    ...triples.map((triple) => triple.join(' / ')),
    translate`Basic Weakness`,
    translate`Signature Weakness`,
    translate`Weakness`,
    translate`Mythos`,
  ];
}

/** A weakness with a restriction of its own, or one that comes with an investigator. */
const signature = (card: ServedCard, restricted: boolean) => !!card.restrictions || restricted;

export function typeSortHeader(card: ServedCard, restricted: boolean): string {
  if (card.hidden && card.linked_card) return typeSortHeader(card.linked_card, restricted);
  if (card.subtype_code === 'basicweakness') return translate`Basic Weakness`;
  if (card.subtype_code === 'weakness') {
    // Comes before the signature test, so a spoiler weakness is a story card even when it has
    // restrictions.
    if (card.spoiler) return translate`Story`;
    return signature(card, restricted) ? translate`Signature Weakness` : translate`Weakness`;
  }
  // An asset or event from an encounter set ends up here and never reaches its own type below.
  if (card.spoiler || card.encounter_code) return translate`Story`;
  switch (card.type_code) {
    case 'asset':
      return translate`Asset`;
    case 'event':
      return translate`Event`;
    case 'skill':
      return translate`Skill`;
    case 'investigator':
      return translate`Investigator`;
    default:
      return translate`Scenario`;
  }
}

interface FactionNames {
  faction_name?: string;
  faction2_name?: string;
  faction3_name?: string;
}

export function factionSortHeader(card: ServedCard, names: FactionNames, restricted: boolean): string {
  // Tested first, so a spoiler weakness goes under Mythos here, while the type title puts it under
  // Story.
  if (card.spoiler) return translate`Mythos`;
  if (card.subtype_code === 'basicweakness') return translate`Basic Weakness`;
  if (card.subtype_code === 'weakness') {
    return signature(card, restricted) ? translate`Signature Weakness` : translate`Weakness`;
  }
  if (!card.faction_code || !names.faction_name) return translate`Unknown`;
  const classes: [string | null, string | undefined][] = [
    [card.faction_code, names.faction_name],
    [card.faction2_code, names.faction2_name],
    [card.faction3_code, names.faction3_name],
  ];
  // A class counts only with both a code and a name, so empty second and third classes drop out.
  const found = classes.flatMap(([code, name]) => (code && name ? factionCodeToName(code, name) : []));
  if (found.length === 1) return found.join();
  // Sorted so that rogue with guardian gives "Guardian / Rogue", the spelling used in the order
  // list, whichever class the card names first.
  const order = basicFactions();
  return found.sort((a, b) => order.indexOf(a) - order.indexOf(b)).join(' / ');
}

const SLOT_POSITIONS: Record<string, number> = {
  Hand: 1,
  'Hand x2': 2,
  Accessory: 3,
  Ally: 4,
  Arcane: 5,
  'Arcane x2': 6,
  Body: 7,
  Tarot: 8,
  'Body. Arcane': 9,
  'Body. Hand x2': 10,
  'Hand. Arcane': 11,
  'Hand x2. Arcane': 12,
  'Ally. Arcane': 13,
  'Arcane. Accessory': 14,
};

export function slotPosition(card: ServedCard): number {
  if (card.hidden && card.linked_card) return slotPosition(card.linked_card);
  // Comes before the slot test, so a permanent card stays at 99 even if it has a slot. Cards
  // without a slot follow at 100, and combinations missing from the table get 16, after the known
  // ones.
  if (card.permanent) return 99;
  if (!card.real_slot) return 100;
  return SLOT_POSITIONS[card.real_slot] ?? 16;
}
