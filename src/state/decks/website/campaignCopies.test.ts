/*
 * Plays out uploads and sign-ins on several simulated devices and checks what the others then see
 * of the decks in a shared campaign. The deck website is replaced by mocked `DeckSite` methods,
 * while changes travel between the devices through their connections. Time has to be passed by
 * hand before another device's view is read, since it learns of a change later than the device
 * that made it.
 */
import type { StoreAction } from '@/model/actions';
import { type Deck, getDeckId } from '@/model/deck';
import { DeckSite } from '@/sync/deckSite/client';
import { World } from '../../../../test/sync/world';
import { dismissFailure, oldestFailure } from '../../failures';
import { deckActions } from '../deckActions';
import { deckEditActions } from '../deckEditActions';
import { logout, refreshMyDecks } from './actions';

vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));

/**
 * A sign-out straight followed by a sign-in, sent as bare actions so that neither step asks the
 * website.
 */
const SIGN_IN: StoreAction[] = [{ type: 'VODAROZER_LOGOUT' }, { type: 'VODAROZER_LOGIN' }];

test.for<[string, boolean, ...StoreAction[]]>([
  ['at once', false],
  ['at the next refresh, when the account backend could not be told', true],
  ['at the next refresh after a sign-out', true, ...SIGN_IN],
  ['at the next refresh after the device forgot its copies', true, { type: 'CLEAR_DECKS' }],
  [
    'at the next refresh after a backup was restored',
    true,
    { type: 'RESTORE_COMPLEX_BACKUP', campaigns: [], decks: [], guides: [] },
  ],
])('a shared campaign follows the upload of its deck %s', async ([, fails, ...then], { onTestFinished }) => {
  const world = await new World().start();
  onTestFinished(() => world.end());
  const [phone, , friend] = world.devices;
  const [{ serverId }, local] = await world.sharedCampaign();
  const { uuid: _, local: __, ...content } = local;
  const deck: Deck = { ...content, id: 42, user_id: 9, name: 'Uploaded' };
  vi.spyOn(DeckSite.prototype, 'newCustomDeck').mockResolvedValue(deck);
  vi.spyOn(DeckSite.prototype, 'decks').mockResolvedValue({ cacheHit: false, decks: [deck], ids: new Set([42]) });
  // Fails one call, so the upload itself succeeds, the report to the campaign does not, and the
  // next attempt gets through.
  if (fails && phone.connection) vi.spyOn(phone.connection, 'call').mockRejectedValueOnce(new Error('Offline'));
  // an earlier sign-out there must not have made the device forget the campaign
  for (const action of SIGN_IN) phone.dispatch(action);

  await world.until(phone.dispatch(deckActions.uploadLocalDeck(local)));
  const failure = oldestFailure();
  expect(!!failure).toBe(fails);
  if (failure) {
    dismissFailure(failure);
    // Repeating the report needs the entry in `replacedLocalIds` and the deck in the store. These
    // actions come between the failure and the refresh to show that the campaign still catches up
    // after them.
    for (const action of then) phone.dispatch(action);
    await world.until(phone.dispatch(refreshMyDecks()));
  }
  await world.pass(10_000);
  // The user and the name get here through `decks.saved`, as the upload report carries just the
  // old uuid and the new id.
  expect(friend.connection?.views.campaignDeck(serverId, { uuid: '42', local: false, id: 42 })).toMatchObject({
    id: { vodarozer_user: 9 },
    name: 'Uploaded',
  });
  // An array has to match in length too, so a local deck left beside the uploaded one would fail
  // this.
  expect(phone.connection?.views.myDecks()).toMatchObject([{ name: 'Uploaded' }]);
});

/** Ann's tablet has a copy of the phone's deck, which the phone then uploads. */
async function uploadOnPhone(world: World, local: Deck, before: (saved: Deck) => Promise<unknown>) {
  const [phone, tablet] = world.devices;
  const saved = await world.until(tablet.dispatch(deckActions.saveDeckChanges(local, { tags: 'solo' })));
  await world.pass(10_000);
  // Runs once the tablet's copy has had time to sync and before the phone uploads, which lets a
  // test put the tablet into the state that the upload will meet.
  await world.until(before(saved));

  const { uuid: _, local: __, ...content } = local;
  vi.spyOn(DeckSite.prototype, 'newCustomDeck').mockResolvedValue({ ...content, id: 42, user_id: 9 });
  // A cache hit brings no list of decks, so the tablet cannot learn of deck 42 from this answer.
  vi.spyOn(DeckSite.prototype, 'decks').mockResolvedValue({ cacheHit: true });
  await world.until(phone.dispatch(deckActions.uploadLocalDeck(local)));
  await world.pass(10_000);
}

test("a user's other device follows the upload, with its open edits and no second deck", async ({ onTestFinished }) => {
  const world = await new World().start();
  onTestFinished(() => world.end());
  const [, tablet] = world.devices;
  const [{ serverId }, local] = await world.sharedCampaign();
  const id = getDeckId(local);
  await uploadOnPhone(world, local, async (saved) => {
    tablet.dispatch(deckEditActions.startDeckEdit(id, saved, true));
    tablet.dispatch(deckEditActions.setDeckSlot(id, '01017', 1));
  });
  // the screen over the deck still knows its old id
  tablet.dispatch(deckEditActions.setDeckSlot(id, '01018', 1));
  // `01017` was set before the upload and `01018` after it, both under the old local id; the edits
  // have moved to 42 and later changes are led there.
  expect(tablet.state.deckEdits.edits[42]?.slots).toEqual({ '01016': 2, '01017': 1, '01018': 1 });
  expect([tablet.state.decks.all, tablet.state.decks.replacedLocalIds[id.uuid]?.id]).toEqual([{}, 42]);
  expect(tablet.connection?.views.campaignDeck(serverId, { uuid: '42', local: false, id: 42 })).toBeTruthy();
});

test('what the other device has saved offline before the upload stays there', async ({ onTestFinished }) => {
  const world = await new World().start();
  onTestFinished(() => world.end());
  const [, tablet] = world.devices;
  const [, local] = await world.sharedCampaign();
  await uploadOnPhone(world, local, (saved) => {
    // Offline before the save, so this change is still unsent when the phone uploads, and dropping
    // the local copy would lose it.
    tablet.setOnline(false);
    return tablet.dispatch(deckActions.saveDeckChanges(saved, { slots: { '01017': 1 } }));
  });
  tablet.setOnline(true);
  await world.pass(20_000);
  expect(tablet.state.decks.all[getDeckId(local).uuid]?.slots).toEqual({ '01017': 1 });
});

test.for([
  ['has its decks when their user signs in again', false],
  ['lacks those of investigators who left it meanwhile', true],
] as const)('a campaign uploaded while signed out of the website %s', async ([, leaves], { onTestFinished }) => {
  const world = await new World().start();
  onTestFinished(() => world.end());
  const [phone, tablet] = world.devices;
  const deck: Deck = {
    ...(await world.newDeck(phone, '01001')),
    uuid: undefined,
    local: undefined,
    id: 42,
    user_id: 9,
  };
  vi.spyOn(DeckSite.prototype, 'decks').mockResolvedValue({ cacheHit: false, decks: [deck], ids: new Set([42]) });
  const signIn = () => {
    phone.dispatch({ type: 'VODAROZER_LOGIN' });
    return world.until(phone.dispatch(refreshMyDecks(true)));
  };
  await signIn();
  const local = world.newCampaign(phone, [getDeckId(deck)]);
  // The campaign has to note the deck it loses here, because the later sign-in restores from
  // `signedOutDeckIds`.
  await world.until(phone.dispatch(logout()));
  const { serverId } = await world.upload(phone, local);
  tablet.refreshLists();
  tablet.openCampaign(serverId);
  await world.pass(10_000);
  const onTablet = () => tablet.connection?.views.campaign(serverId);
  // The campaign went up with its investigator but without a deck, which is the gap that the next
  // sign-in fills.
  expect([onTablet()?.investigators, onTablet()?.latestDecks()]).toEqual([['01001'], []]);
  // The phone's own campaign still lists the deck, so it has to fetch the current investigators
  // before it decides whether one is missed.
  if (leaves) await world.until(tablet.writer({ ...local, serverId }).removeInvestigator('01001'));

  await signIn();
  await world.pass(10_000);
  expect(onTablet()?.latestDecks()).toMatchObject(leaves ? [] : [{ id: { id: 42, vodarozer_user: 9 }, name: 'Deck' }]);
});
