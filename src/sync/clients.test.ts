import WebSocket from 'ws';
import {
  CampaignDocument,
  GetCampaignDocument,
  GetCardsCacheDocument,
  UpdateCampaignNameDocument,
} from '@/backend/api.generated';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { type LocalBackend, start } from '../../local-backend/server';
import { backendQueueLink, createBackendClients } from './clients';

// The browser and phones bring their own; Node 20 has none.
globalThis.WebSocket ??= WebSocket as unknown as typeof globalThis.WebSocket;

const now = '2026-01-01T00:00:00+00:00';
const campaign = {
  id: 7,
  uuid: 'c7',
  name: 'A',
  owner_id: 'ann',
  guided: true,
  archived: false,
  deleted: false,
  created_at: now,
  updated_at: now,
};
const rows = { users: [{ id: 'ann', handle: 'Ann', created_at: now, updated_at: now }], campaign: [campaign] };
const mine = { variables: { campaign_id: 7 } };

let backend: LocalBackend;
let storage: Map<string, string>;
beforeEach(async () => {
  backend = await start({ rows });
  storage = new Map();
});
afterEach(() => {
  backendQueueLink.close();
  return backend.close();
});

const connect = () =>
  createBackendClients({
    getAuthToken: async () => backend.tokens.issue('ann'),
    server: `${backend.url}/v1`,
    storage: memoryKeyValue(storage),
  });

test('card data comes while the account waits for its sign-in', async () => {
  const { client, anonClient } = connect();
  const waiting = client.query({ query: GetCampaignDocument, ...mine });
  const { data } = await anonClient.query({ query: GetCardsCacheDocument, variables: { locale: 'en' } });
  expect(data?.all_card_updated).toHaveLength(1);
  expect(backend.switches.requests.map(({ operation }) => operation)).toEqual(['getCardsCache']);
  backendQueueLink.open();
  expect((await waiting).data?.campaign_by_pk?.name).toBe('A');
});

test('a lost answer is asked for again, and changes of others arrive by themselves', async () => {
  const { client } = connect();
  backendQueueLink.open();
  const names: (string | null | undefined)[] = [];
  const watched = client.watchQuery({ query: GetCampaignDocument, ...mine });
  const ended = watched.subscribe(({ data }) => {
    names.push(data?.campaign_by_pk?.name);
  });
  watched.subscribeToMore({ document: CampaignDocument, ...mine });
  await expect.poll(() => names.at(-1)).toBe('A');

  backend.switches.set({ drop: 1 });
  const second = connect().client;
  await second.mutate({ mutation: UpdateCampaignNameDocument, variables: { campaign_id: 7, name: 'B' } });
  await expect.poll(() => names.at(-1)).toBe('B');
  expect(backend.switches.requests.filter(({ operation }) => operation === 'updateCampaignName')).toHaveLength(2);
  ended.unsubscribe();
});

test('the answers outlive the app until the account is signed out', async () => {
  const first = connect();
  await first.cache.load();
  backendQueueLink.open();
  await first.client.query({ query: GetCampaignDocument, ...mine });
  await first.cache.flush();
  backendQueueLink.close();

  const second = connect();
  await second.cache.load();
  const known = await second.client.query({ query: GetCampaignDocument, ...mine });
  expect(known.data?.campaign_by_pk?.name).toBe('A');
  await second.client.clearStore();
  expect(storage.size).toBe(0);

  storage.set('backendCache', '{damaged');
  const third = connect();
  await third.cache.load();
  expect(third.cache.extract()).toEqual({});
});
