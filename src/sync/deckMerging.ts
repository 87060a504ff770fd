import equal from 'fast-deep-equal';
import {
  type InsertNewDeckMutationVariables,
  type InsertNextLocalDeckMutationVariables,
  ReplaceInDeckDocument,
  type UpdateLocalDeckMutationVariables,
} from '@/backend/api.generated';
import type { Deck } from '@/model/deck';
import { mergeDeck, mergeIntoUpgrade } from '@/model/mergeDeck';
import { readDeck } from '@/model/readDeck';
import { type DeckKey, deckKey, field, refTo } from './handlers/rows';
import { type Change, type DeckRow, holding, type Merging } from './merging';
import type { StoredCache } from './storedCache';

/**
 * How two devices of one owner change a local deck of an uploaded campaign while apart. A deck of the deck website is
 * merged there, and its copy in the campaign follows.
 */

const find = (rows: DeckRow[], uuid: string | null | undefined) =>
  uuid ? rows.find(({ local_uuid }) => local_uuid === uuid) : undefined;

/** The link to the next version may have gone from the content, with a write that crossed the upgrade. */
function deckIn(rows: DeckRow[], uuid: string | null | undefined): Deck | undefined {
  const row = find(rows, uuid);
  const deck = readDeck(row?.content);
  const next = row?.next_deck?.local_uuid;
  return deck && next ? { ...deck, nextDeckId: { uuid: next, local: true } } : deck;
}

const cachedDeck = (cache: StoredCache, version: DeckKey) =>
  readDeck(field(cache, refTo(cache, deckKey(version)), 'content'));

export const mergingDeck: Merging<UpdateLocalDeckMutationVariables> = {
  inCache(cache, { variables, from }) {
    const newest = cachedDeck(cache, variables);
    if (!newest) return variables;
    return { ...variables, content: mergeDeck(from.content as Deck, variables.content as Deck, newest) };
  },

  isCached(cache, { variables, from }) {
    const newest = cachedDeck(cache, variables);
    return !!newest && equal(mergeDeck(from.content as Deck, variables.content as Deck, newest), newest);
  },

  async rebase(change, newest) {
    const { campaign_id, local_uuid } = change.variables;
    const [from, mine] = [change.from.content as Deck, change.variables.content as Deck];
    const rows = await newest.decks(campaign_id, mine.investigator_code, local_uuid);
    let latest = deckIn(rows, local_uuid);
    if (!latest) return change;
    const isUpgrade = mine.nextDeckId && !from.nextDeckId;
    // Upgraded elsewhere: nobody would see the change in a version of the past. The link may have come before the upgrade.
    const seen = new Set([local_uuid]);
    for (let next = latest.nextDeckId; !isUpgrade && next && !seen.has(next.uuid); next = latest.nextDeckId) {
      seen.add(next.uuid);
      latest = deckIn(rows, next.uuid) ?? latest;
    }
    const content = mergeDeck(from, mine, latest);
    const variables = { ...change.variables, local_uuid: latest.uuid ?? local_uuid, content };
    const row = find(rows, variables.local_uuid);
    const known = holding({ content: row?.content, ...(!row?.next_deck && { next_deck_id: null }) });
    const lostAnswer = change.isSent && equal(content, latest) ? {} : undefined;
    return { variables, from: { content: latest }, isSent: true, known, lostAnswer };
  },

  replacement: ({ campaign_id, local_uuid, content, content_hash }) => ({
    mutation: ReplaceInDeckDocument,
    variables: { campaign_id, local_uuid, values: { content, content_hash } },
  }),

  isIn({ local_uuid, content }, { latest_decks }) {
    const row = latest_decks.find(({ deck }) => deck?.local_uuid === local_uuid);
    // A link to the next version goes when that is deleted.
    const withoutLink = (deck: unknown) => ({ ...(deck as Deck), nextDeckId: undefined });
    return !row || equal(withoutLink(row.deck?.content), withoutLink(content));
  },
};

/** A new version whose answer was lost may be there, and changed by another device since. */
function asArrived<V extends InsertNewDeckMutationVariables | InsertNextLocalDeckMutationVariables>(
  change: Change<V>,
  rows: DeckRow[],
): Change<V> | undefined {
  const row = change.isSent && find(rows, change.variables.local_uuid);
  if (!row) return undefined;
  const { content, content_hash } = row;
  return { ...change, variables: { ...change.variables, content, content_hash: content_hash ?? '' }, lostAnswer: row };
}

export const mergingNewDeck: Merging<InsertNewDeckMutationVariables> = {
  async rebase(change, newest) {
    const { campaign_id, investigator, local_uuid } = change.variables;
    const rows = change.isSent ? await newest.decks(campaign_id, investigator, local_uuid) : [];
    return asArrived(change, rows) ?? { ...change, isSent: true };
  },
};

export const mergingUpgrade: Merging<InsertNextLocalDeckMutationVariables> = {
  async rebase(change, newest) {
    const { campaign_id, investigator, local_uuid, previous_local_uuid, content: upgraded } = change.variables;
    // One that came with its whole deck has nothing to catch up on.
    const from = change.from.content as Deck | undefined;
    const rows = from || change.isSent ? await newest.decks(campaign_id, investigator, previous_local_uuid) : [];
    const arrived = asArrived(change, rows);
    if (arrived) {
      const previous_deck = find(rows, previous_local_uuid);
      return { ...arrived, lostAnswer: { ...arrived.lostAnswer, previous_deck } };
    }
    const previous = deckIn(rows, previous_local_uuid);
    if (!from || !previous) return { ...change, isSent: true };
    if (previous.nextDeckId && previous.nextDeckId.uuid !== local_uuid) return { overtakenBy: previous.nextDeckId };
    const content = mergeIntoUpgrade(from, upgraded as Deck, previous);
    return { variables: { ...change.variables, content }, from: { content: previous }, isSent: true };
  },

  // Nobody changes the version before any more: it is no longer the latest.
  late({ variables: { campaign_id, local_uuid, content }, from }, { previous_deck }) {
    const previous = readDeck((previous_deck as DeckRow | null | undefined)?.content);
    const known = from.content as Deck | undefined;
    if (!previous || !known || equal({ ...previous, nextDeckId: 0 }, { ...known, nextDeckId: 0 })) return undefined;
    const changed = mergeIntoUpgrade(known, content as Deck, previous);
    const variables = { campaign_id, local_uuid, content: changed, content_hash: '' };
    return { write: 'updateLocalDeck', variables, from: { content } };
  },
};
