import equal from 'fast-deep-equal';
import type {
  InsertNewDeckMutationVariables,
  InsertNextLocalDeckMutationVariables,
  UpdateLocalDeckMutationVariables,
} from '@/backend/api.generated';
import type { Deck } from '@/model/deck';
import { mergeDeck, mergeIntoUpgrade } from '@/model/mergeDeck';
import { readDeck } from '@/model/readDeck';
import { deckKey, field, refTo } from './handlers/rows';
import type { Change, Merging, Newest } from './merging';

/**
 * How two devices of one owner change a local deck of an uploaded campaign while apart. A deck of the deck website is
 * merged there, and its copy in the campaign follows.
 */

const deckIn = async (
  newest: Newest,
  campaignId: number,
  uuid: string | null | undefined,
): Promise<Deck | undefined> => (uuid ? readDeck((await newest.deck(campaignId, uuid))?.content) : undefined);

export const mergingDeck: Merging<UpdateLocalDeckMutationVariables> = {
  inCache(cache, { variables, from }) {
    const newest = readDeck(field(cache, refTo(cache, deckKey(variables)), 'content'));
    if (!newest) return variables;
    return { ...variables, content: mergeDeck(from.content as Deck, variables.content as Deck, newest) };
  },

  async rebase(change, newest) {
    const { campaign_id, local_uuid } = change.variables;
    const [from, mine] = [change.from.content as Deck, change.variables.content as Deck];
    let latest = await deckIn(newest, campaign_id, local_uuid);
    if (!latest) return change;
    const isUpgrade = mine.nextDeckId && !from.nextDeckId;
    // Upgraded elsewhere: nobody would see the change in a version of the past. The link may have come before the upgrade.
    const seen = new Set([local_uuid]);
    while (!isUpgrade && latest.nextDeckId && !seen.has(latest.nextDeckId.uuid)) {
      const next = await deckIn(newest, campaign_id, latest.nextDeckId.uuid);
      if (!next) break;
      seen.add(latest.nextDeckId.uuid);
      latest = next;
    }
    const content = mergeDeck(from, mine, latest);
    const variables = { ...change.variables, local_uuid: latest.uuid ?? local_uuid, content };
    return { variables, from: { content: latest }, isSent: true };
  },

  isIn({ local_uuid, content }, { latest_decks }) {
    const row = latest_decks.find(({ deck }) => deck?.local_uuid === local_uuid);
    // A link to the next version goes when that is deleted.
    const withoutLink = (deck: unknown) => ({ ...(deck as Deck), nextDeckId: undefined });
    return !row || equal(withoutLink(row.deck?.content), withoutLink(content));
  },
};

/** A new version whose answer was lost may be there, and changed by another device since. */
async function asArrived<V extends InsertNewDeckMutationVariables | InsertNextLocalDeckMutationVariables>(
  { variables, from, isSent }: Change<V>,
  newest: Newest,
): Promise<Change<V> | undefined> {
  const arrived = isSent && (await newest.deck(variables.campaign_id, variables.local_uuid ?? ''));
  if (!arrived) return undefined;
  const { content, content_hash } = arrived;
  return { variables: { ...variables, content, content_hash: content_hash ?? '' }, from, isSent, arrived };
}

export const mergingNewDeck: Merging<InsertNewDeckMutationVariables> = {
  async rebase(change, newest) {
    return (await asArrived(change, newest)) ?? { ...change, isSent: true };
  },
};

export const mergingUpgrade: Merging<InsertNextLocalDeckMutationVariables> = {
  async rebase(change, newest) {
    const arrived = await asArrived(change, newest);
    if (arrived) return arrived;
    // One that came with its whole deck has nothing to catch up on.
    if (!change.from.content) return { ...change, isSent: true };
    const { campaign_id, local_uuid, previous_local_uuid } = change.variables;
    const previous = await deckIn(newest, campaign_id, previous_local_uuid);
    if (!previous) return change;
    if (previous.nextDeckId && previous.nextDeckId.uuid !== local_uuid) return { overtakenBy: previous.nextDeckId };
    const content = mergeIntoUpgrade(change.from.content as Deck, change.variables.content as Deck, previous);
    return { variables: { ...change.variables, content }, from: { content: previous }, isSent: true };
  },
};
