/*
 * Runs both clients against a local backend over real HTTP and WebSocket connections, started anew
 * for each test with one user and one campaign.
 */
import WebSocket from 'ws';
import {
  CampaignDocument,
  type CampaignSubscription,
  GetCardsCacheDocument,
  UpdateCampaignNameDocument,
} from '@/backend/api.generated';
import { type LocalBackend, start } from '../../local-backend/server';
import { createAccountClient, createAnonClient } from './clients';

const stamps = { created_at: '2026-01-01T00:00:00+00:00', updated_at: '2026-01-01T00:00:00+00:00' };
const campaign = { id: 7, uuid: 'c7', name: 'A', owner_id: 'ann', guided: true, archived: false, deleted: false };
const rows = { users: [{ id: 'ann', handle: 'Ann', ...stamps }], campaign: [{ ...campaign, ...stamps }] };

let backend: LocalBackend;
beforeEach(async () => {
  backend = await start({ rows });
});
afterEach(() => backend.close());

/**
 * A function, because the backend's address is known only once `beforeEach` has run.
 */
const uri = () => `${backend.url}/v1/graphql`;
const connect = () =>
  createAccountClient(
    { uri: uri(), WebSocket },
    async () => backend.tokens.issue('ann'),
    () => true,
  );

test('card data comes without an account', async () => {
  const { data } = await createAnonClient(uri()).query({ query: GetCardsCacheDocument, variables: { locale: 'en' } });
  expect(data?.all_card_updated).toHaveLength(1);
});

test('a lost answer is asked for again, changes of others arrive by themselves, and closing ends what runs', async () => {
  // Two clients have separate sockets, so what `first` hears of the write by `second` has to come
  // through the backend.
  const [first, second] = [connect(), connect()];
  const names: unknown[] = [];
  const onEnd = vi.fn();
  const note = (data: unknown) => names.push((data as CampaignSubscription).campaign_by_pk?.name);
  first.subscribe(CampaignDocument, { campaign_id: 7 }, note, onEnd);
  await expect.poll(() => names).toEqual(['A']);

  backend.switches.set({ drop: 1 });
  await second.request(UpdateCampaignNameDocument, { campaign_id: 7, name: 'B' });
  await expect.poll(() => names).toEqual(['A', 'B']);
  // The same rename arrives twice because the client repeats it after the dropped answer. The
  // subscriber still notes 'B' once. This is counted before the next rename adds another request.
  expect(backend.switches.requests.filter(({ operation }) => operation === 'updateCampaignName')).toHaveLength(2);

  const running = first.request(UpdateCampaignNameDocument, { campaign_id: 7, name: 'C' });
  // Closing makes `takeUntil` fail the running request with the sign-out error.
  first.close();
  await expect(running).rejects.toThrow('signed out');
  // The subscription was never stopped by its own function, so it still counts as wanted and
  // reports its end. That comes with the socket's closing, hence the polling.
  await expect.poll(() => onEnd).toHaveBeenCalled();
});
