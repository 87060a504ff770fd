import type { Reference } from '@apollo/client';
import type { StoredCache } from '../storedCache';
import {
  campaignKey,
  changeList,
  type DeckKey,
  deckKey,
  excluding,
  exists,
  type Fields,
  field,
  including,
  listOf,
  patch,
  put,
  type RowKey,
  refTo,
  same,
  userKey,
} from './rows';

/**
 * What the writes to a campaign's decks do to the cache. A deck is a chain of rows, one for each version. Three lists
 * show them: the latest decks of the campaign, those of the user, and all versions of the user.
 */

interface LatestEntry {
  __typename: 'latest_decks';
  deck: Reference | null;
}

type ListChange = (decks: Reference[]) => Reference[];

interface NewVersion extends DeckKey {
  investigator: string;
  vodarozer_user?: number | null;
  content: unknown;
  content_hash: string;
}

const decksOf = (entries: LatestEntry[]) => entries.flatMap(({ deck }) => deck ?? []);
const user = (cache: StoredCache) => refTo(cache, userKey(cache.userId));
const link = (cache: StoredCache, deck: Reference, name: 'next_deck' | 'previous_deck') =>
  field<Reference | null>(cache, deck, name) ?? undefined;

export const latestDecksOf = (cache: StoredCache, campaignId: number): Reference[] =>
  decksOf(listOf(cache, refTo(cache, campaignKey(campaignId)), 'latest_decks'));

/** The backend makes the ids of these rows in a form of its own; one is made up only for a row that isn't known. */
export function investigatorDataKey(cache: StoredCache, campaignId: number, investigator: string): RowKey {
  const isOf = (row: Reference) => field(cache, row, 'investigator') === investigator;
  const listed = listOf<Reference>(cache, refTo(cache, campaignKey(campaignId)), 'investigator_data').find(isOf);
  // A list of decks may have brought a row that the campaign doesn't list yet.
  const row =
    listed ?? field<Reference | null>(cache, latestDecksOf(cache, campaignId).find(isOf), 'investigator_data');
  return { __typename: 'investigator_data', id: field(cache, row, 'id') ?? `${campaignId} ${investigator}` };
}

function changeLatest(cache: StoredCache, campaignId: number, ofCampaign: ListChange, ofUser = ofCampaign) {
  const inEntries = (change: ListChange) => (entries: LatestEntry[]) =>
    change(decksOf(entries)).map((deck): LatestEntry => ({ __typename: 'latest_decks', deck }));
  changeList(cache, refTo(cache, campaignKey(campaignId)), 'latest_decks', inEntries(ofCampaign));
  changeList(cache, user(cache), 'decks', inEntries(ofUser));
}

const replacing =
  (old: Reference, deck: Reference): ListChange =>
  (decks) =>
    decks.some((other) => same(other, deck))
      ? excluding([old])(decks)
      : including(deck)(decks.map((other) => (same(other, old) ? deck : other)));

/** What a row needs beyond its own columns to stand in the lists of latest decks. */
function surroundings(cache: StoredCache, campaignId: number, investigator: string): Fields {
  const data = refTo(cache, investigatorDataKey(cache, campaignId, investigator));
  return {
    owner: put(cache, userKey(cache.userId), { handle: field(cache, user(cache), 'handle') ?? null }),
    campaign: refTo(cache, campaignKey(campaignId)),
    investigator_data: exists(cache, data) ? data : null,
  };
}

/** `id` is negative until the backend has given one. */
function addVersion(cache: StoredCache, version: NewVersion, id: number, previous: Reference | null): Reference {
  const { campaign_id, investigator, vodarozer_user = null, content, content_hash } = version;
  const deck = put(cache, deckKey(version), {
    id,
    owner_id: cache.userId,
    investigator,
    vodarozer_user,
    content,
    content_hash,
    previous_deck: previous,
    next_deck: null,
    ...surroundings(cache, campaign_id, investigator),
  });
  changeList(cache, user(cache), 'all_decks', including(deck));
  return deck;
}

export function handleInsertNewDeck(cache: StoredCache, version: NewVersion, id: number): void {
  if (!exists(cache, refTo(cache, campaignKey(version.campaign_id)))) return;
  const deck = addVersion(cache, version, id, null);
  const stays = (other: Reference) => same(other, deck) || field(cache, other, 'investigator') !== version.investigator;
  changeLatest(cache, version.campaign_id, (decks) => including(deck)(decks.filter(stays)), including(deck));
}

export function handleInsertNextDeck(cache: StoredCache, version: NewVersion, id: number, previousKey: DeckKey): void {
  const previous = refTo(cache, deckKey(previousKey));
  if (!exists(cache, previous)) return;
  const deck = addVersion(cache, version, id, previous);
  patch(cache, previous, { next_deck: deck });
  changeLatest(cache, version.campaign_id, replacing(previous, deck));
}

/** The user's list of decks may tell of an upgrade before its campaign does, which would show the past version. */
export function followUpgrades(cache: StoredCache): void {
  for (const latest of decksOf(listOf(cache, user(cache), 'decks'))) {
    const campaignId = field<number>(cache, latest, 'campaign_id') ?? 0;
    const shown = latestDecksOf(cache, campaignId);
    if (shown.some((deck) => same(deck, latest))) continue;
    const seen = [latest];
    for (let past = link(cache, latest, 'previous_deck'); past; past = link(cache, past, 'previous_deck')) {
      if (including(past)(seen) === seen) break;
      seen.push(past);
      if (shown.some((deck) => same(deck, past))) changeLatest(cache, campaignId, replacing(past, latest));
    }
  }
}

export function handleUpdateDeck(cache: StoredCache, version: Omit<NewVersion, 'investigator'>): void {
  // The row may come from a list of campaigns, which doesn't tell this; a local deck has none.
  const { content, content_hash, vodarozer_user = null } = version;
  patch(cache, refTo(cache, deckKey(version)), { content, content_hash, vodarozer_user });
}

function removeRows(cache: StoredCache, campaignId: number, decks: Reference[]) {
  changeLatest(cache, campaignId, excluding(decks));
  changeList(cache, user(cache), 'all_decks', excluding(decks));
  for (const { __ref } of decks) cache.evict({ id: __ref });
}

/** One version goes, and the one before it is the latest again. */
export function handleDeleteDeck(cache: StoredCache, key: DeckKey): void {
  const deck = refTo(cache, deckKey(key));
  const previous = link(cache, deck, 'previous_deck');
  patch(cache, link(cache, deck, 'next_deck'), { previous_deck: null });
  if (previous && exists(cache, previous)) {
    const { nextDeckId: _, ...content } = field<Fields>(cache, previous, 'content') ?? {};
    patch(cache, previous, {
      content,
      next_deck: null,
      previous_deck: link(cache, previous, 'previous_deck') ?? null,
      ...surroundings(cache, key.campaign_id, field(cache, previous, 'investigator') ?? ''),
    });
    changeLatest(cache, key.campaign_id, replacing(deck, previous));
  }
  removeRows(cache, key.campaign_id, [deck]);
}

export function handleDeleteAllVersions(cache: StoredCache, key: DeckKey): void {
  const first = refTo(cache, deckKey(key));
  const chain = [first];
  for (const direction of ['next_deck', 'previous_deck'] as const) {
    let deck = link(cache, first, direction);
    while (deck && including(deck)(chain) !== chain) {
      chain.push(deck);
      deck = link(cache, deck, direction);
    }
  }
  removeRows(cache, key.campaign_id, chain);
}

/** Removes the cached versions of a campaign's decks that pass the test. */
export function removeDecks(cache: StoredCache, campaignId: number, goes: (deck: Reference) => boolean): void {
  const own = listOf<Reference>(cache, user(cache), 'all_decks');
  const ofCampaign = own.filter((deck) => field(cache, deck, 'campaign_id') === campaignId);
  removeRows(cache, campaignId, [...ofCampaign, ...latestDecksOf(cache, campaignId)].filter(goes));
}

/** A friend's deck for the same investigator stays, as on the backend. */
export function handleDeleteInvestigatorDecks(cache: StoredCache, campaignId: number, investigator: string): void {
  removeDecks(
    cache,
    campaignId,
    (deck) => field(cache, deck, 'investigator') === investigator && field(cache, deck, 'owner_id') === cache.userId,
  );
}

const COPIED = ['id', 'owner_id', 'investigator', 'vodarozer_user', 'content', 'content_hash'];

/** A local deck has become one of the deck website: the same row under another identity. */
export function uploadLocalDeck(
  cache: StoredCache,
  campaign_id: number,
  local_uuid: string,
  vodarozer_id: number,
): void {
  const old = refTo(cache, deckKey({ campaign_id, local_uuid }));
  if (!exists(cache, old)) return;
  const [previous_deck = null, next_deck = null] = [link(cache, old, 'previous_deck'), link(cache, old, 'next_deck')];
  const deck = put(cache, deckKey({ campaign_id, vodarozer_id }), {
    ...Object.fromEntries(COPIED.map((name) => [name, field(cache, old, name)])),
    ...surroundings(cache, campaign_id, field(cache, old, 'investigator') ?? ''),
    previous_deck,
    next_deck,
  });
  patch(cache, previous_deck, { next_deck: deck });
  patch(cache, next_deck, { previous_deck: deck });
  if (!next_deck) changeLatest(cache, campaign_id, replacing(old, deck));
  changeList(cache, user(cache), 'all_decks', replacing(old, deck));
  cache.evict({ id: old.__ref });
}
