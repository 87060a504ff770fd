/*
 * Takes one app store through signing in, editing and refreshing against a local website, and
 * checks what ends up in the store, in its campaigns and on the website. Before each test a new
 * store signs in and the record of sent requests is emptied. Tests then put answer(), loseAnswer()
 * or `instead` in the way of certain requests, run an action, and call heal() before the try that
 * should succeed. Counting the decks on both sides shows whether anything was made twice or lost.
 */
import { type Deck, getDeckId } from '@/model/deck';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { secureStore } from '@/platform/secureStore';
import { json, TestWebsite } from '../../../../test/deckWebsite';
import { campaignActions } from '../../campaigns/campaignActions';
import { campaignWriter } from '../../campaigns/useCampaignWriter';
import { dismissFailure, oldestFailure } from '../../failures';
import { getBackupData } from '../../settings/backups';
import { createAppStore } from '../../store/createStore';
import { deckActions } from '../deckActions';
import { login, logout, refreshMyDecks } from './actions';

/** The app's actions against the local backend's website. */

vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));

const website = new TestWebsite();
const { answer, heal, requests, loseAnswer } = website;
/**
 * Replaced before each test, and once within a test; the helpers below read the variable when
 * called, so they follow the current store.
 */
let { store } = createAppStore(memoryKeyValue());
const decks = () => store.getState().decks;
const stored = (id: number) => decks().all[id] as Deck;
const values = { name: 'New', investigatorCode: '01001', slots: { a: 2, b: 1 }, tags: 'solo' };
const party = { name: 'Night', investigatorIds: [], weaknessSet: { packCodes: [], assignedCards: {} } };
const campaignWith = (deck: Deck) =>
  store.dispatch(
    campaignActions.newCampaign({
      ...party,
      deckIds: [getDeckId(deck)],
      cycleCode: 'core',
      chaosBag: {},
      campaignLog: {},
      guided: false,
    }),
  );
/**
 * The deck ids of all campaigns in one list, so an id that a campaign has lost or regained shows
 * up directly.
 */
const campaignDecks = () => Object.values(store.getState().campaigns_2.all).flatMap(({ deckIds }) => deckIds);

/**
 * Presses a button of the oldest waiting message. The message is dismissed first, so that the next
 * call waits for a new one instead of finding this one again.
 */
async function choose(text: string) {
  const failure = await vi.waitUntil(oldestFailure, 30_000);
  dismissFailure(failure);
  failure.choices?.find((choice) => choice.text === text)?.onPress();
}

/**
 * Changes only the date that the device has noted. The website would still accept the token, so a
 * renewal comes from the device's own check.
 */
async function expireToken() {
  const record = JSON.parse((await secureStore.get('vodarozer')) ?? '');
  await secureStore.set('vodarozer', JSON.stringify({ ...record, accessTokenExpirationDate: '2000-01-01T00:00:00Z' }));
}

beforeEach(async () => {
  store = createAppStore(memoryKeyValue()).store;
  await store.dispatch(login());
  // Leaves out the requests of the sign-in, so that requests() counts only those of the test.
  website.sent = [];
});

test('a deck is made, saved, upgraded and deleted on the website', async () => {
  const made = await store.dispatch(deckActions.saveNewDeck({ ...values, tabooSetId: 6 }, false));
  expect(made).toMatchObject({ slots: values.slots, tags: 'solo', taboo_id: 6, user_id: 9 });
  const changes = { name: "A & B's (new)!", slots: { '01006': 1 }, spentXp: 3, tabooSetId: 0, tags: '' };
  const saved = await store.dispatch(deckActions.saveDeckChanges(made, changes));
  // The text as encodeURIComponent writes it: a space is %20 and not +, while the apostrophe,
  // brackets and exclamation mark stay. Empty tags are sent too, or the old ones would remain.
  expect(requests('deck/save').at(-1)?.options?.body).toBe(
    "name=A%20%26%20B's%20(new)!&slots=%7B%2201006%22%3A1%7D&problem=&xp_spent=3&xp_adjustment=0&meta=%7B%7D&description_md=&side=%7B%7D&tags=",
  );
  expect(saved.taboo_id).toBeUndefined();

  const next = await store.dispatch(deckActions.saveDeckUpgrade(saved, 5, { '01006': 1 }));
  // 5 points earned less the 3 spent make 2. The third argument takes away the one 01006, the
  // deck's only card, which leaves the slots empty.
  expect(stored(next.id ?? 0)).toMatchObject({ xp: 2, slots: {}, previousDeckId: getDeckId(made), scenarioCount: 1 });
  expect(stored(made.id ?? 0).nextDeckId).toEqual(getDeckId(next));
  // `true` removes the earlier version along with this one, so only the two decks from the start
  // are left.
  await store.dispatch(deckActions.deleteDeck(getDeckId(next), true));
  expect([Object.keys(decks().all), website.decks.all.length]).toEqual([['1001', '1002'], 2]);
});

test('an uploaded deck keeps its tags, its side deck and its campaign; a clone has no tags', async () => {
  const made = await store.dispatch(deckActions.saveNewDeck(values));
  const local = await store.dispatch(deckActions.saveDeckChanges(made, { sideSlots: { c: 1 } }));
  campaignWith(local);
  const deck = await store.dispatch(deckActions.uploadLocalDeck(local));
  expect(deck).toMatchObject({ name: 'New', slots: values.slots, sideSlots: { c: 1 }, tags: 'solo' });
  // The campaign now names the uploaded deck, and the local copy is gone from the store. Without
  // the first, the campaign would point to a deck that no longer exists.
  expect([campaignDecks(), decks().all[local.uuid ?? '']]).toEqual([[getDeckId(deck)], undefined]);
  const clone = await store.dispatch(deckActions.saveClonedDeck(deck, 'Copy', false));
  expect([clone.name, clone.sideSlots, clone.tags]).toEqual(['Copy', { c: 1 }, undefined]);
});

describe.each<[string, Parameters<typeof answer>[1]]>([
  ['401', json({ error: 'x' }, 401)],
  ['403', json([], 403)],
  ['500', json([], 500)],
  ['a page', () => new Response('<html>Maintenance</html>')],
  ['cut-off JSON', () => new Response('[{"id":1001,"na')],
  ['an empty body', () => new Response('')],
  ['a refusal', json({ success: false, msg: 'No' })],
  ['no answer', () => Promise.reject(new TypeError(`Failed to fetch ${website.sent.at(-1)?.path}`))],
])('the website answers with %s', (_, given) => {
  test('no deck leaves the device or its campaign, and no error shows the token', async () => {
    const deck = stored(1001);
    const id = getDeckId(deck);
    campaignWith(deck);
    // Compared by identity at the end: not even an equal copy may replace the list after a
    // failure.
    const before = decks().all;
    answer('', given);
    await store.dispatch(refreshMyDecks());
    // `refreshing` must be false again, because refreshMyDecks() returns at once while it is set
    // and would never load anything later.
    expect(decks()).toMatchObject({ error: expect.not.stringContaining('token='), refreshing: false });
    expect(decks().error).toBeTruthy();
    // Here false means that the deck isn't known to be gone, so a failure can't remove it.
    expect(await store.dispatch(deckActions.fetchPrivateDeck(id))).toBe(false);
    // The pattern matches only a message without "token=", so it checks that the save fails and
    // that the text gives nothing away.
    await expect(store.dispatch(deckActions.saveDeckChanges(deck, { name: 'x' }))).rejects.toThrow(/^(?!.*token=)/);
    await expect(store.dispatch(deckActions.deleteDeck(id, true))).rejects.toThrow();
    expect(decks().all).toBe(before);
    expect(campaignDecks()).toEqual([id]);
  });
});

test('a deck that can’t be loaded is gone only when its user’s whole list lacks it', async () => {
  const fetchDeck = () => store.dispatch(deckActions.fetchPrivateDeck(getDeckId({ id: 1001, user_id: 9 })));
  answer('deck/load', json({}, 500));
  expect(await fetchDeck()).toBe(false);
  const [first, second] = website.decks.all;
  if (first) website.decks.delete(first, false);
  // This list lacks deck 1001, but it belongs to user 10 and so says nothing about the decks of
  // user 9.
  answer('decks', json([{ ...second, user_id: 10 }]));
  expect([await fetchDeck(), !!stored(1001)]).toEqual([false, true]);
  heal();
  // Now the answer is user 9's own list without the deck, which proves it gone: the result is true
  // and the store drops it.
  expect([await fetchDeck(), !!stored(1001)]).toEqual([true, false]);
});

test('a deck that was upgraded on the website is loaded with its later versions', async () => {
  // Upgraded directly on the website, so the store knows nothing of the new version until it loads
  // the old one.
  const next = website.decks.upgrade(website.decks.all[0] as never, new URLSearchParams({ xp: '3' }));
  await store.dispatch(deckActions.fetchPrivateDeck(getDeckId(stored(1001))));
  expect(stored(next)).toMatchObject({ xp: 3, previousDeckId: { id: 1001 } });
});

test('a refresh that brings nothing new leaves the stored decks the same objects', async () => {
  const { all } = decks();
  await store.dispatch(refreshMyDecks());
  // A whole refresh sends no stamp and asks past the caches, so the full list comes again and is
  // compared with the stored one.
  await store.dispatch(refreshMyDecks(true));
  expect(requests('decks').map(({ options }) => Object.keys(options?.headers ?? {}))).toEqual([
    ['If-Modified-Since'],
    ['cache-control', 'pragma'],
  ]);
  // Same object, not just equal content: code that compares by identity sees no change.
  expect(decks().all).toBe(all);
});

test('faults of listed decks are repaired, and a deck beyond repair keeps its stored copy', async () => {
  const [first, second] = website.decks.all;
  // One fault for each repair: a count that isn't whole is dropped, an unreadable date becomes
  // time 0, a list in place of an object becomes {}, and tags lose their empty entries and stray
  // spaces.
  const faulty = {
    slots: { a: 1.5, b: 1 },
    date_update: 'soon',
    meta: '[1]',
    tags: 'a,, b ',
    ignoreDeckLimitSlots: [],
  };
  // A deck whose previous and next version are the same one. 5 and 6 point at each other, and 7 at
  // itself; following such links would never end.
  const ring = (id: number, other: number) => ({ ...second, id, previous_deck: other, next_deck: other });
  answer(
    'decks',
    json([{ ...first, slots: 7 }, { ...second, ...faulty }, ring(5, 6), ring(6, 5), ring(7, 7), null, {}]),
  );
  const kept = stored(1001);
  await store.dispatch(refreshMyDecks());
  // Slots of 7 can't be read, but the id is in the list. The deck therefore still exists, and
  // refreshMyDecks() puts the stored copy back.
  expect(stored(1001)).toBe(kept);
  const { slots, date_update, meta, tags } = stored(1002);
  expect([slots, Date.parse(date_update), meta, tags]).toEqual([{ b: 1 }, 0, {}, 'a b']);
  // One direction of the ring survives, from 5 to 6, so that the chain has a beginning and an end.
  // Deck 7 loses both links.
  expect([5, 6, 7].map((id) => [stored(id).previousDeckId?.id, stored(id).nextDeckId?.id])).toEqual([
    [undefined, 6],
    [5, undefined],
    [undefined, undefined],
  ]);
});

test('choices that another tool has written are read, and survive a save', async () => {
  const others = { hidden: true, notes: { a: 1 }, cus_09021: [] };
  const meta = JSON.stringify({ deck_size_selected: 30, ...others });
  website.decks.save(website.decks.find(1001) as never, new URLSearchParams({ meta }));
  await store.dispatch(refreshMyDecks(true));
  // The number 30 is read as text and the empty list is left out; values that the app has no use
  // for stay as they are.
  const left = { deck_size_selected: '30', hidden: true, notes: { a: 1 } };
  expect(stored(1001).meta).toEqual(left);
  // Only the tags change, but a save sends the choices as a whole, so whatever reading had dropped
  // would be lost on the website.
  await store.dispatch(deckActions.saveDeckChanges(stored(1001), { tags: 'solo' }));
  expect(JSON.parse(website.decks.find(1001)?.meta ?? '')).toEqual(left);
});

test('a list that was on its way doesn’t undo a write', async () => {
  const old = website.decks.all;
  answer('decks', async () => {
    // Healed first, so that the save and the second refresh reach the website itself and not this
    // handler again.
    heal();
    await store.dispatch(deckActions.saveNewDeck(values, false));
    return Response.json(old);
  });
  // The stored decks differ from those at the start of the refresh, so the old list is thrown away
  // and a whole one is asked for.
  await store.dispatch(refreshMyDecks());
  expect(Object.keys(decks().all)).toHaveLength(3);
});

test.each([
  ['a new deck', () => deckActions.saveNewDeck(values, false)],
  ['an upgrade', () => deckActions.saveDeckUpgrade(stored(1001), 2, {})],
])('%s that could not be read back is not made again', async (_, action) => {
  answer('deck/load', json({}, 503));
  // The deck has been made by now; only reading it back fails.
  await expect(store.dispatch(action())).rejects.toThrow('Invalid Deck Status');
  heal();
  await store.dispatch(action());
  // Two decks from the start and one new one. If the second try had made another, the website
  // would have four.
  expect([website.decks.all.length, Object.keys(decks().all).length]).toEqual([3, 3]);
});

describe('the website does as asked, but its answer is lost', () => {
  const counts = () => [website.decks.all.length, Object.keys(decks().all).length];

  describe.each([
    ['a new deck', 'deck/new', () => deckActions.saveNewDeck(values, false)],
    ['an upgrade', 'deck/upgrade', () => deckActions.saveDeckUpgrade(stored(1001), 2, {})],
  ])('%s', (_, path, action) => {
    test('is found at once', async () => {
      // With false the website can be reached again right after the lost answer, so the same
      // action can look for its deck and succeed.
      loseAnswer(path, false);
      await store.dispatch(action());
      expect(counts()).toEqual([3, 3]);
    });

    // Here the action has to fail first. The second row puts a refusal in place of silence, as for
    // a request that arrived twice.
    test.each([
      ["can't be reached", undefined],
      ['Sent twice', json({ success: false, msg: 'Sent twice' })],
    ])('is found by the next try after "%s"', async (message, instead) => {
      loseAnswer(path, true, instead);
      await expect(store.dispatch(action())).rejects.toThrow(message);
      heal();
      await store.dispatch(action());
      expect(counts()).toEqual([3, 3]);
    });
  });

  test('a deck of the same name that somebody has worked on is not taken for the new one', async () => {
    website.decks.create(new URLSearchParams({ investigator: values.investigatorCode, name: values.name }));
    // An update long after its creation marks the deck as worked on. `other` is the website's own
    // object, which lets the last check find it by identity.
    const other = Object.assign(website.decks.all.at(-1) ?? {}, { date_update: '2999-01-01T00:00:00Z' });
    answer('deck/new', json({}, 504));
    // The 504 has to come through: the deck of the same name must not be passed off as the new
    // one.
    await expect(store.dispatch(deckActions.saveNewDeck(values, false))).rejects.toThrow('504');
    heal();
    await store.dispatch(deckActions.saveNewDeck(values, false));
    // Four on the website: two from the start, the other one and the new one. The store has not
    // taken in the other one.
    expect([counts(), website.decks.all.includes(other as never)]).toEqual([[4, 3], true]);
  });

  test('a deletion ends at the next try', async () => {
    const remove = () => store.dispatch(deckActions.deleteDeck(getDeckId(stored(1001)), true));
    loseAnswer('deck/delete', true);
    await expect(remove()).rejects.toThrow();
    heal();
    // The deck is already gone from the website, and that has to count as success, or it could
    // never leave the store.
    await remove();
    expect(counts()).toEqual([1, 1]);
  });
});

test('a campaign gets its decks back when their user signs in again, but none for an investigator with a new one', async () => {
  // Read before the sign-out, which empties the stored decks.
  const [first, second] = [stored(1001), stored(1002)];
  campaignWith(first);
  campaignWith(second);
  await store.dispatch(logout());
  expect(campaignDecks()).toEqual([]);
  const [, other] = Object.values(store.getState().campaigns_2.all);
  const local = await store.dispatch(
    deckActions.saveNewDeck({ ...values, investigatorCode: second.investigator_code }),
  );
  const id = { campaignId: other?.uuid ?? '' };
  const added = { investigator: second.investigator_code, deckId: getDeckId(local), now: new Date() };
  store.dispatch({ type: 'CAMPAIGN_ADD_INVESTIGATOR', id, ...added });

  // A list with only user 10's deck makes this sign-in that of somebody else, so the campaigns
  // must not get user 9's decks back.
  answer('decks', json([{ ...website.decks.all[0], id: 5, user_id: 10 }]));
  await store.dispatch(login());
  expect(campaignDecks()).toEqual([getDeckId(local)]);
  heal();
  await store.dispatch(login());
  // The first campaign has its deck again. In the second one the investigator already plays the
  // local deck, which the returning one must not push out.
  expect(campaignDecks()).toEqual([getDeckId(first), getDeckId(local)]);
});

test('a campaign from a backup of a signed-out time has its decks after the next answer of the website', async () => {
  campaignWith(stored(1001));
  await store.dispatch(logout());
  // Backed up while signed out, when the campaigns show no decks; what is needed to reconnect them
  // must be in the backup all the same.
  const { campaigns } = getBackupData(store.getState());
  store = createAppStore(memoryKeyValue()).store;
  await store.dispatch(login());
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns, decks: [], guides: [] });
  // Not a whole refresh, so the website may answer that nothing has changed. reconnectCampaigns()
  // runs in that case as well.
  await store.dispatch(refreshMyDecks());
  expect(campaignDecks()).toEqual([getDeckId(stored(1001))]);
});

test.each<[string, unknown[] | undefined]>([
  ['nobody', undefined],
  ['another user', [{ id: 5, user_id: 10, name: 'Other', investigator_code: '01002', slots: {} }]],
  ['another user without decks', []],
])('an investigator who leaves a campaign while %s is signed in doesn’t come back with their deck', async (_, list) => {
  const [left, stays] = [stored(1001), stored(1002)];
  const id = campaignWith(left);
  campaignWith(stays);
  // For the user without decks the list is empty, and `every` is true for an empty list.
  // refreshMyDecks() therefore takes them for somebody else too and forgets the last user.
  if (list) {
    answer('decks', json(list));
    await store.dispatch(login());
    heal();
  } else await store.dispatch(logout());
  await store.dispatch(campaignWriter(id)).removeInvestigator(left.investigator_code);
  await store.dispatch(login());
  // Only the investigator who stayed is reconnected; the removal has to reach the remembered
  // decks, although none was visible at the time.
  expect(campaignDecks()).toEqual([getDeckId(stays)]);
});

describe('tokens', () => {
  const rename = (id: number) => store.dispatch(deckActions.saveDeckChanges(stored(id), { name: 'Renamed' }));

  test('an expired one is renewed once for all callers, and a refresh token stays unless another comes', async () => {
    await expireToken();
    // Three callers meet the expired token at the same time and have to share one renewal.
    await Promise.all([rename(1001), rename(1002), store.dispatch(refreshMyDecks())]);
    expect(requests('v2/token')).toHaveLength(1);

    const { accessToken, refreshToken } = JSON.parse((await secureStore.get('vodarozer')) ?? '');
    await expireToken();
    // This renewal brings no new refresh token. If the old one were overwritten with nothing, the
    // next renewal would be impossible.
    website.instead = (path) =>
      path.endsWith('v2/token') ? json({ access_token: accessToken, expires_in: 60 }) : undefined;
    await rename(1001);
    expect(await secureStore.get('vodarozer')).toContain(refreshToken);
    expect(JSON.stringify(store.getState())).not.toContain(accessToken);
  });

  test('a revoked one has the user try again, give up or sign in anew', async () => {
    website.backend.website.signIn.revokeAll();
    await store.dispatch(refreshMyDecks());
    // A refresh only notes the error: no question pops up, and the stored decks remain.
    expect([decks().error, oldestFailure(), !!stored(1001)]).toEqual(['badAccessToken', undefined, true]);

    // The expectation is attached before any button is pressed, so that the rejection never goes
    // unhandled. "Try again" meets the same refusal and asks once more, and "Cancel" then ends the
    // save.
    const givenUp = expect(rename(1001)).rejects.toThrow('badAccessToken');
    await choose('Try again');
    await choose('Cancel');
    await givenUp;
    // "Reauthorize" answers the waiting save with no at once and signs in on its own, so this save
    // fails even though the sign-in succeeds.
    const signedInAnew = expect(rename(1001)).rejects.toThrow('badAccessToken');
    await choose('Reauthorize');
    await signedInAnew;
    // Nothing returns the promise of that sign-in, so the test waits for the list that comes at
    // its end.
    await vi.waitUntil(() => decks().lastModified, 30_000);
    expect((await rename(1001)).name).toBe('Renamed');
  });

  test('a sign-in for a save that fails says why', async () => {
    const deck = stored(1001);
    await store.dispatch(logout());
    website.instead = (path) => (path.endsWith('v2/token') ? json({}, 400) : undefined);
    const save = store.dispatch(deckActions.saveDeckChanges(deck, { name: 'Renamed' }));
    // The save itself still reports the missing token; why the sign-in failed comes as a separate
    // message, read below.
    const unsaved = expect(save).rejects.toThrow('badAccessToken');
    await choose('Sign In');
    await unsaved;
    const failure = await vi.waitUntil(oldestFailure, 30_000);
    dismissFailure(failure);
    expect(failure.message).toBe('VodarozER refused the sign-in. Please try again.');
  });

  test('a sign-out revokes both, and a cancelled sign-in is no error', async () => {
    await store.dispatch(logout());
    // Two revocations, one for each token. Nothing of the user is left in the secure store or
    // among the decks.
    expect([requests('revoke').length, await secureStore.get('vodarozer'), decks().all]).toEqual([2, null, {}]);
    website.backend.website.signIn.switches = { ...website.backend.website.signIn.switches, cancel: true };
    await store.dispatch(login());
    // `loading` has to be false again too, since login() and logout() do nothing while it is set.
    expect(store.getState().signedIn).toEqual({ loading: false, status: false, error: null });
  });
});
