import type { Deck } from '@/model/deck';
import { DeckSite } from '@/sync/deckSite/client';
import { World } from '../../../../test/sync/world';
import { dismissFailure, oldestFailure } from '../../failures';
import { deckActions } from '../deckActions';
import { refreshMyDecks } from './actions';

vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));

test.for([
  ['at once', false],
  ['at the next refresh, when the account backend could not be told', true],
] as const)('a shared campaign follows the upload of its deck %s', async ([, fails], { onTestFinished }) => {
  const world = await new World().start();
  onTestFinished(() => world.end());
  const [phone, , friend] = world.devices;
  const [{ serverId }, local] = await world.sharedCampaign();
  const { uuid: _, local: __, ...content } = local;
  const deck: Deck = { ...content, id: 42, user_id: 9, name: 'Uploaded' };
  vi.spyOn(DeckSite.prototype, 'newCustomDeck').mockResolvedValue(deck);
  vi.spyOn(DeckSite.prototype, 'decks').mockResolvedValue({ cacheHit: true });
  if (fails && phone.connection) vi.spyOn(phone.connection, 'call').mockRejectedValueOnce(new Error('Offline'));
  // an earlier sign-out there must not have made the device forget the campaign
  phone.dispatch({ type: 'VODAROZER_LOGOUT' });
  phone.dispatch({ type: 'VODAROZER_LOGIN' });

  await world.until(phone.dispatch(deckActions.uploadLocalDeck(local)));
  const failure = oldestFailure();
  expect(!!failure).toBe(fails);
  if (failure) {
    dismissFailure(failure);
    await world.until(phone.dispatch(refreshMyDecks()));
  }
  await world.pass(10_000);
  expect(friend.connection?.views.campaignDeck(serverId, { uuid: '42', local: false, id: 42 })).toMatchObject({
    id: { vodarozer_user: 9 },
    name: 'Uploaded',
  });
  expect(phone.connection?.views.myDecks()).toMatchObject([{ name: 'Uploaded' }]);
});
