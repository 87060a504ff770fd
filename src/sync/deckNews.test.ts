/*
 * Runs deckNews against an in-memory engine and a cache that starts empty, and records the
 * variables of each request. One request function serves both the test's own writes and the client
 * that deckNews is given, so the engine can move ahead of the cache between refreshes. The steps
 * build on each other: each expects what the ones before left in engine and cache.
 */
import type { TypedDocumentNode } from '@apollo/client';
import * as api from '@/backend/api.generated';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { Engine } from '../../local-backend/graphql/engine';
import type { AccountClient } from './clients';
import { deckNews } from './deckNews';
import { StoredCache } from './storedCache';

const now = '2026-01-01T00:00:00.000+00:00';
const times = { created_at: now, updated_at: now };
const userId = 'ann';
const newDeck = (local_uuid: string) => ({
  local_uuid,
  campaign_id: 7,
  investigator: '01001',
  content: { name: local_uuid },
  content_hash: `hash of ${local_uuid}`,
  userId,
});

test('the backend is asked only for the decks that differ from the known ones', async () => {
  const campaign = { id: 7, uuid: 'c7', owner_id: userId, guided: true, archived: false, deleted: false, ...times };
  const engine = new Engine({ users: [{ id: userId, handle: 'Ann', ...times }], campaign: [campaign] });
  const cache = new StoredCache(memoryKeyValue(), userId, () => {});
  const asked: unknown[] = [];
  async function request<D, V extends Record<string, unknown>>(document: TypedDocumentNode<D, V>, variables: V) {
    asked.push(variables);
    // Apollo's cache adds __typename to the document, by which it tells the rows of an answer
    // apart.
    const question = { document: cache.transformDocument(document), variables: { ...variables }, user: userId };
    const { data, errors } = engine.run({ ...question, origin: 'http://x' });
    if (errors) throw errors[0];
    return data as D;
  }
  const refresh = async () => {
    // Emptied in place, so that only the requests of this refresh are counted and not the writes
    // before it.
    asked.length = 0;
    const write = await deckNews(cache, { request } as AccountClient, { userId });
    return write?.()?.users_by_pk?.all_decks.map(({ content }) => (content as { name: string }).name);
  };

  await request(api.InsertNewDeckDocument, newDeck('a'));
  await request(api.InsertNewDeckDocument, { ...newDeck('b'), investigator: '01002' });
  // The cache can't answer the whole query yet, so deckNews gives up before it asks anything.
  expect(await refresh()).toBeUndefined();
  expect(asked).toEqual([]);

  const query = api.GetMyDecksDocument;
  cache.writeQuery({ query, variables: { userId }, data: await request(query, { userId }) });
  expect(await refresh()).toEqual(['a', 'b']);
  expect(asked).toEqual([{ userId }]);

  // The hash has to change too, since contents aren't compared: the sign of b goes from "hash of b
  // undefined" to "other undefined".
  await request(api.UpdateLocalDeckDocument, { ...newDeck('b'), content: { name: 'B' }, content_hash: 'other' });
  await request(api.InsertNewDeckDocument, { ...newDeck('c'), investigator: '01003' });
  expect(await refresh()).toEqual(['a', 'B', 'c']);
  expect(asked).toEqual([{ userId }, { ids: [expect.any(Number), expect.any(Number)] }]);

  // A deletion leaves no id to load: writing the new outlines is enough to drop the deck from the
  // list.
  await request(api.DeleteAllLocalDecksDocument, { local_uuid: 'a', campaign_id: 7 });
  expect(await refresh()).toEqual(['B', 'c']);
  expect(asked).toEqual([{ userId }]);
});
