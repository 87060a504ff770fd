/*
 * Builds card data in the shape of a card download, so that a test states only what matters to it.
 * One builder makes a single card, the other wraps a list of cards with the packs, names and
 * update times that come along. In both, the given fields are spread last and win over the
 * defaults.
 */
import type { GetCardsQuery } from '@/backend/api.generated';
import type { ServedCard } from '@/carddb/servedCard';

/** A card as the backend sends it: a guardian's asset, but for what is given. */
export function servedCard(given: Partial<ServedCard> & { code: string }): ServedCard {
  return {
    id: given.code,
    real_name: `Card ${given.code}`,
    type_code: 'asset',
    faction_code: 'guardian',
    pack_code: 'core',
    deck_limit: 2,
    quantity: 2,
    official: true,
    translations: [],
    linked_card: null,
    ...given,
  } as ServedCard;
}

/** The backend's answer to a download of these cards. */
export function servedCards(cards: readonly ServedCard[], given: Partial<GetCardsQuery> = {}): GetCardsQuery {
  const pack = {
    code: 'core',
    cycle_code: 'core',
    real_name: 'Core Set',
    position: 1,
    official: true,
    translations: [],
  };
  const cycle = { code: 'core', real_name: 'Core', position: 1, official: true, translations: [], packs: [pack] };
  // For example, `seeker` becomes `{ code: 'seeker', name: 'Seeker' }`.
  const names = (list: string[]) => list.map((code) => ({ code, name: code[0]?.toUpperCase() + code.slice(1) }));
  // A list in `given` replaces the default one whole, and `card_count` still follows `cards`.
  return {
    all_card: cards,
    taboo_set: [],
    faction_name: names(['guardian', 'seeker', 'rogue', 'mystic', 'survivor', 'neutral', 'mythos']),
    card_type_name: names(['investigator', 'asset', 'event', 'skill', 'enemy', 'location', 'act', 'scenario']),
    card_subtype_name: names(['weakness', 'basicweakness']),
    card_encounter_set: [{ code: 'rats', name: 'Rats' }],
    cycle: [cycle],
    all_card_updated: [{ cards_updated_at: 'monday', translation_updated_at: 'tuesday', card_count: cards.length }],
    ...given,
  } as unknown as GetCardsQuery;
}
