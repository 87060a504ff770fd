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

  const hashes = new Map(versionsIn(known).map(({ id, content_hash }) => [id, content_hash]));
  const changed = versionsIn(outlines).filter(
    ({ id, content_hash }) => !content_hash || hashes.get(id) !== content_hash,
  );
  const ids = [...new Set(changed.map(({ id }) => id))];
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

function versionsIn(outlines: api.GetDeckOutlinesQuery | null): api.OutlineDeckFragment[] {
  const { decks = [], all_decks = [] } = outlines?.users_by_pk ?? {};
  return [...all_decks, ...decks.flatMap(({ deck }) => (deck ? [deck, deck.previous_deck ?? []].flat() : []))];
}
