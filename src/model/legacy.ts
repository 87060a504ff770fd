import type { ActionOf } from './actions';
import type { Campaign, GuideInput, GuideState } from './campaign';
import type { ChaosBagResults } from './chaosBag';
import { type Deck, type DeckId, getDeckId } from './deck';

/**
 * Records of layout version 0, which named decks and campaigns by numbers, and their conversion. Old backups hold them
 * too. `newId` makes a UUID.
 */

export type LegacyDeck = Omit<Deck, 'id' | 'slots'> & {
  /** Below 0 for a local deck. */
  id: number;
  slots?: Deck['slots'];
  previous_deck?: number | null;
  next_deck?: number | null;
};

export type LegacyCampaign = Omit<Campaign, 'uuid'> & {
  id: number;
  uuid?: string;
  /** First version of each deck. */
  baseDeckIds?: number[];
  /** Latest version of each deck, in still older campaigns. */
  latestDeckIds?: number[];
  linkedCampaignId?: number;
  link?: { campaignIdA: number; campaignIdB: number };
};

export type LegacyGuide = Omit<GuideState, 'uuid' | 'inputs'> & { uuid?: string; inputs?: GuideInput[] };

/** Old number to new id. */
type DeckIds = Readonly<Record<string, DeckId>>;
type CampaignUuids = Readonly<Record<string, string>>;
type Decks = Readonly<Record<string, Deck>>;
type Maybe<T> = T | null | undefined;

const find = <T>(ids: Readonly<Record<string, T>>, id: Maybe<number>): T | undefined =>
  id === null || id === undefined ? undefined : ids[id];

/** The new decks by the `uuid` of their `DeckId`, and the new id of each old one. */
export function migrateDecks(old: Maybe<LegacyDeck>[], newId: () => string): [Record<string, Deck>, DeckIds] {
  const ids: Record<string, DeckId> = {};
  const converted = old.flatMap((deck) => {
    if (!deck?.slots) return [];
    const { id, uuid, local, previous_deck, next_deck, ...rest } = deck;
    const fields = { ...rest, slots: deck.slots };
    const next: Deck =
      id < 0 || local
        ? { ...fields, local: true, uuid: uuid || newId() }
        : // who owns it comes with the next list of the deck website
          { ...fields, id, user_id: -1 };
    ids[id] = getDeckId(next);
    return [{ next, previous_deck, next_deck }];
  });
  const decks = converted.map(({ next, previous_deck, next_deck }) => {
    const links = {
      previousDeckId: find(ids, previous_deck) ?? next.previousDeckId,
      nextDeckId: find(ids, next_deck) ?? next.nextDeckId,
    };
    return [getDeckId(next).uuid, { ...next, ...links }] as const;
  });
  return [Object.fromEntries(decks), ids];
}

function migrateCampaignDeckIds(campaign: LegacyCampaign, ids: DeckIds, decks: Decks): DeckId[] {
  if (campaign.deckIds) return campaign.deckIds;
  if (campaign.baseDeckIds) return campaign.baseDeckIds.flatMap((id) => find(ids, id) ?? []);
  return (campaign.latestDeckIds ?? []).flatMap((id) => {
    let deck = decks[find(ids, id)?.uuid ?? ''];
    const seen = new Set<Deck>();
    while (deck?.previousDeckId && decks[deck.previousDeckId.uuid] && !seen.has(deck)) {
      seen.add(deck);
      deck = decks[deck.previousDeckId.uuid];
    }
    return deck ? getDeckId(deck) : [];
  });
}

/** The new campaigns by UUID, and the UUID of each old id. */
export function migrateCampaigns(
  old: Maybe<LegacyCampaign>[],
  deckIds: DeckIds,
  decks: Decks,
  newId: () => string,
): [Record<string, Campaign>, CampaignUuids] {
  const campaigns = old.filter((campaign) => !!campaign);
  const uuids = Object.fromEntries(campaigns.map(({ id, uuid }) => [id, uuid || newId()]));
  const converted = campaigns.map((campaign): Campaign => {
    const { id, uuid: _, baseDeckIds, latestDeckIds, linkedCampaignId, link, ...rest } = campaign;
    const a = find(uuids, link?.campaignIdA);
    const b = find(uuids, link?.campaignIdB);
    return {
      ...rest,
      uuid: uuids[id] as string,
      deckIds: migrateCampaignDeckIds(campaign, deckIds, decks),
      linkedCampaignUuid: find(uuids, linkedCampaignId) ?? rest.linkedCampaignUuid,
      linkUuid: a && b ? { campaignIdA: a, campaignIdB: b } : rest.linkUuid,
    };
  });
  return [Object.fromEntries(converted.map((campaign) => [campaign.uuid, campaign])), uuids];
}

/** By old campaign id in, by campaign UUID out; answers of unknown campaigns are dropped. */
export function migrateGuides(
  old: Readonly<Record<string, Maybe<LegacyGuide>>>,
  campaignUuids: CampaignUuids,
  deckIds: DeckIds,
): Record<string, GuideState> {
  const withDeck = (input: GuideInput): GuideInput => {
    const deckId = input.type === 'choice_list' ? find(deckIds, input.choices.deckId?.[0]) : undefined;
    return deckId && input.type === 'choice_list' ? { ...input, deckId } : input;
  };
  const guides = Object.entries(old).flatMap(([id, guide]) => {
    const uuid = campaignUuids[id];
    // an id of its own would part the answers from their campaign
    return uuid && guide ? [[uuid, { ...guide, uuid, inputs: (guide.inputs ?? []).map(withDeck) }]] : [];
  });
  return Object.fromEntries(guides);
}

/** All records of the old layout as one action. */
export function migrateV1(
  oldDecks: Readonly<Record<string, Maybe<LegacyDeck>>> = {},
  oldCampaigns: Readonly<Record<string, Maybe<LegacyCampaign>>> = {},
  oldGuides: Readonly<Record<string, Maybe<LegacyGuide>>> = {},
  oldChaosBags: Readonly<Record<string, Maybe<ChaosBagResults>>> = {},
  newId: () => string,
): ActionOf<'STATE_MIGRATION'> {
  const [decks, deckIds] = migrateDecks(Object.values(oldDecks), newId);
  const [campaigns, uuids] = migrateCampaigns(Object.values(oldCampaigns), deckIds, decks, newId);
  const chaosBags = Object.entries(uuids).flatMap(([id, uuid]) => {
    const results = oldChaosBags[id];
    return results ? [[uuid, results]] : [];
  });
  return {
    type: 'STATE_MIGRATION',
    version: 1,
    decks: Object.values(decks),
    campaigns: Object.values(campaigns),
    guides: Object.values(migrateGuides(oldGuides, uuids, deckIds)),
    chaosBags: Object.fromEntries(chaosBags),
  };
}
