import type { Card } from './card';
import { specialPacks, specialReprintCampaignPacks, specialReprintPlayerPacks } from './specialPacks';

/** Which cards and packs a user owns, and how many copies that gives. */

/**
 * The packs a user owns. One core set counts as owned without an entry: `core` stands for a second one, `no_core` for
 * none at all. The functions for whole packs look the code up as it is, so ask about the core set yourself.
 */
export type Collection = Readonly<Record<string, boolean | undefined>>;

const CORE_PACK = 'core';

/** Reprints of cards that don't name their reprint packs themselves. */
const knownReprintPacks: Record<string, string> = {
  '01017': 'nat',
  '01023': 'nat',
  '01025': 'nat',
  '02186': 'har',
  '02020': 'har',
  '01039': 'har',
  '01044': 'win',
  '03030': 'win',
  '04107': 'win',
  '04232': 'win',
  '03194': 'win',
  '01053': 'win',
  '02029': 'jac',
  '03034': 'jac',
  '02190': 'jac',
  '02153': 'jac',
  '04032': 'jac',
  '07004': 'bob',
  '07005': 'tdg',
  '02003': 'hoth',
  '05001': 'tftbw',
  '08004': 'iotv',
};

type CollectedCard = Pick<Card, 'code' | 'pack_code' | 'encounter_code' | 'reprint_pack_codes'>;

function reprintPacks(card: CollectedCard): string[] {
  const known = knownReprintPacks[card.code];
  return card.reprint_pack_codes ?? (known ? [known] : []);
}

export function cardInCollection(card: CollectedCard, collection: Collection): boolean {
  if (collection[card.pack_code]) return true;
  const special = (card.encounter_code ? specialReprintCampaignPacks : specialReprintPlayerPacks)[card.pack_code];
  return (!!special && !!collection[special]) || reprintPacks(card).some((pack) => collection[pack]);
}

/** The same with the one core set that everybody owns who doesn't say otherwise. */
export const ownsCard = (card: CollectedCard, collection: Collection, ignoreCollection: boolean): boolean =>
  ignoreCollection || (card.pack_code === CORE_PACK && !collection.no_core) || cardInCollection(card, collection);

export function packInCollection(packCode: string, encounterSide: boolean, collection: Collection): boolean {
  if (collection[packCode]) return true;
  const special = (encounterSide ? specialReprintCampaignPacks : specialReprintPlayerPacks)[packCode];
  return (
    (!!special && !!collection[special]) ||
    specialPacks.some(
      ({ code, packs, player }) => collection[code] && packs.includes(packCode) && player === !encounterSide,
    )
  );
}

/** Copies of the card that the user owns. */
export function collectionQuantity(card: Card, collection: Collection, ignoreCollection: boolean): number {
  const quantity = card.quantity ?? 0;
  const deckLimit = card.deck_limit ?? 0;
  if (card.encounter_code || card.subtype_code) return quantity;

  let total = 0;
  if (card.pack_code === CORE_PACK) {
    const sets = collection.no_core ? 0 : collection.core ? 2 : 1;
    total = ignoreCollection && sets < 2 ? Math.max(deckLimit, quantity) : sets * quantity;
  } else if (ignoreCollection || collection[card.pack_code]) {
    total = quantity;
  }

  if (card.reprint_info) {
    for (const reprint of card.reprint_info) {
      if (reprint.pack_code && collection[reprint.pack_code]) total += Math.max(reprint.quantity ?? 0, deckLimit);
    }
  } else {
    for (const pack of card.reprint_pack_codes ?? []) {
      if (collection[pack]) total += Math.max(quantity, deckLimit);
    }
  }

  const special = specialReprintPlayerPacks[card.pack_code];
  return special && collection[special] ? total + quantity : total;
}

/** Copies of the card that the user may put into one deck. */
export function collectionDeckLimit(card: Card, collection: Collection, ignoreCollection: boolean): number {
  const deckLimit = card.deck_limit ?? 0;
  const enough =
    ignoreCollection ||
    card.pack_code !== CORE_PACK ||
    collection.core ||
    reprintPacks(card).some((pack) => collection[pack]);
  return enough ? deckLimit : Math.min(card.quantity ?? 0, deckLimit);
}
