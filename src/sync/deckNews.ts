import equal from 'fast-deep-equal';
import * as api from '@/backend/api.generated';
import type { AccountClient } from './clients';
import type { StoredCache } from './storedCache';

/**
 * A user's decks are long and seldom change, so the backend is asked first which ones differ from those in the cache,
 * and then only for these. Returns what brings the cache up to date and reads the whole answer from it; nothing when the
 * backend has to be asked for that.
 */
export async function deckNews(
  cache: StoredCache,
  client: AccountClient,
  variables: api.GetMyDecksQueryVariables,
): Promise<(() => api.GetMyDecksQuery | null) | undefined> {
  const readAll = () => cache.readQuery({ query: api.GetMyDecksDocument, variables, optimistic: false });
  if (!readAll()) return undefined;
  const readOutlines = () => cache.readQuery({ query: api.GetDeckOutlinesDocument, variables, optimistic: false });
  const outlines = await client.request(api.GetDeckOutlinesDocument, variables);
  const known = readOutlines();
  if (equal(outlines, known)) return readAll;

  const before = signsOf(known);
  const ids = [...signsOf(outlines)].flatMap(([id, sign]) => (sign && sign === before.get(id) ? [] : id));
  const decks = ids.length ? (await client.request(api.GetDecksDocument, { ids })).campaign_deck : [];
  // One was deleted meanwhile; or another answer has changed the cache, whose contents would get hashes of others.
  if (decks.length < ids.length || !equal(readOutlines(), known)) return undefined;
  return () => {
    cache.writeQuery({ query: api.GetDeckOutlinesDocument, variables, data: outlines });
    for (const data of decks) {
      cache.writeFragment({ fragment: api.BasicDeckFragmentDoc, fragmentName: 'BasicDeck', data });
    }
    return readAll();
  };
}

/**
 * By id of each version what changes with its content. That is not its hash alone: deleting an upgrade takes the link to
 * it out of the version before, and leaves the hash as it was.
 */
function signsOf(outlines: api.GetDeckOutlinesQuery | null): Map<number, string | null | undefined> {
  const { decks = [], all_decks = [] } = outlines?.users_by_pk ?? {};
  const latest = decks.flatMap(({ deck }) => (deck ? [deck, deck.previous_deck ?? []].flat() : []));
  return new Map([
    ...latest.map(({ id, content_hash }) => [id, content_hash] as const),
    ...all_decks.map(
      ({ id, content_hash, next_deck }) => [id, content_hash && `${content_hash} ${next_deck?.id}`] as const,
    ),
  ]);
}
