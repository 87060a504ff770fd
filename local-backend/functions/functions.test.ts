/*
 * Tests the callable functions through the complete set of services, with a real token for each
 * call, and then looks at the raw rows that are left. Each test starts with fresh services and
 * three users. `sharedPair` builds the largest setting: a linked pair owned by Ann and shared with
 * Bob, with decks of both. Several calls are made twice, because a client repeats a request whose
 * answer was lost.
 */
import { createServices, type Services } from '../services';

let backend: Services;
beforeEach(() => {
  backend = createServices();
  for (const [id, handle] of [
    ['ann', 'Ann'],
    ['bob', 'Bob'],
    ['jo', 'Joanna'],
  ] as const)
    backend.addUser(id, handle);
});

/**
 * Issues a new token for each call, so no test depends on an earlier sign-in.
 */
const call = (user: string, name: string, data = {}) =>
  backend.functions.call(name, data, `Bearer ${backend.tokens.issue(user)}`);
const rowsOf = (table: string) => backend.engine.state[table] ?? [];
/**
 * Writes the row directly, past the permissions, since no callable function here adds a deck.
 */
const addDeck = (campaign_id: unknown, owner_id: string, more = {}) =>
  backend.engine.administer((rows) =>
    rows.insert('campaign_deck', { campaign_id, owner_id, investigator: 'i', ...more }),
  );

function sharedPair() {
  const pair = { campaignId: 'p', guided: true, linked: { campaignIdA: 'a', campaignIdB: 'b' } };
  const made = call('ann', 'campaign-create', pair);
  // The repeat must return the ids of the first call; otherwise a lost answer would leave two
  // pairs.
  expect(call('ann', 'campaign-create', pair)).toEqual(made);
  const id = { campaignId: 'p', serverId: made.campaignId };
  call('ann', 'campaign-editAccess', { ...id, users: ['bob'], action: 'grant' });
  // The later version is stored first, because the earlier one needs its id for `next_deck_id`.
  // Bob so has two chained rows in one half, and Ann has one in the other.
  const next = addDeck(made.campaignIdA, 'bob');
  addDeck(made.campaignIdA, 'bob', { next_deck_id: next.id });
  addDeck(made.campaignIdB, 'ann');
  return { id, made };
}

test('the search ignores case and leaves out who asks', () => {
  // Folded to lower case, both "Ann" and "Joanna" contain "ann". In the second search Ann herself
  // is left out.
  expect(call('bob', 'social-searchUsers', { search: 'aNN' }).users).toMatchObject([{ id: 'ann' }, { id: 'jo' }]);
  expect(call('ann', 'social-searchUsers', { search: 'ann' }).users).toEqual([{ id: 'jo', handle: 'Joanna' }]);
});

test('friends are who both asked, until one revokes', () => {
  // Each line is one step on the rows of the step before. The statuses are keyed by the user whose
  // side the row describes, so a friendship shows up twice.
  for (const [user, other, action, statuses] of [
    ['ann', 'bob', 'request', { ann: 'sent', bob: 'received' }],
    ['ann', 'bob', 'request', { ann: 'sent', bob: 'received' }],
    ['bob', 'ann', 'request', { ann: 'friend', bob: 'friend' }],
    ['bob', 'ann', 'request', { ann: 'friend', bob: 'friend' }],
    ['ann', 'bob', 'revoke', {}],
  ] as const) {
    expect(call(user, 'social-updateFriendRequest', { userId: other, action })).toEqual({});
    expect(Object.fromEntries(rowsOf('friend_status').map((row) => [row.user_id_a, row.status]))).toEqual(statuses);
  }
});

test('a pair is made once, shared as a whole, and left with all versions of the own decks', () => {
  const { id, made } = sharedPair();
  // The order is that of the inserts: first half, second half, outer campaign.
  expect(rowsOf('campaign')).toMatchObject([
    { id: made.campaignIdA, link_campaign_id: made.campaignIdB },
    { id: made.campaignIdB, link_campaign_id: made.campaignIdA },
    { id: made.campaignId },
  ]);
  expect(rowsOf('chaos_bag_result')).toHaveLength(3);
  expect(rowsOf('campaign_access').filter((row) => row.user_id === 'bob')).toHaveLength(3);
  // The second time Bob has no access any more, and must get the same empty answer instead of a
  // refusal.
  for (const _repeat of [1, 2]) {
    expect(call('bob', 'campaign-editAccess', { ...id, users: ['bob'], action: 'revoke' })).toEqual({});
  }
  expect(rowsOf('campaign_access').filter((row) => row.user_id === 'bob')).toEqual([]);
  expect(rowsOf('campaign_deck')).toMatchObject([{ owner_id: 'ann' }]);
});

test('a deleted campaign loses its decks, and its UUID can be uploaded anew', () => {
  const { id } = sharedPair();
  expect(call('ann', 'campaign-delete', id)).toEqual({});
  // The rows of the whole pair stay and are only marked, although the call named one campaign.
  expect(rowsOf('campaign').map((row) => row.deleted)).toEqual([true, true, true]);
  expect(rowsOf('campaign_deck')).toEqual([]);
  expect(call('ann', 'campaign-create', { campaignId: 'p' }).campaignId).not.toBe(id.serverId);
});

test("a deck that went to the website takes the website's id", () => {
  const { campaignId } = call('ann', 'campaign-create', { campaignId: 'c' });
  addDeck(campaignId, 'ann', { local_uuid: 'u' });
  const answer = call('ann', 'campaign-uploadLocalDeck', { localDeckId: 'u', vodarozErId: 42 });
  expect(answer).toEqual({ deckIds: [{ campaignId }] });
  expect(rowsOf('campaign_deck')).toMatchObject([{ local_uuid: null, vodarozer_id: 42 }]);
});

// Bob owns no campaign, so only his own decks go. Ann owns all three, so Bob's decks in them go
// with hers.
test.each([
  ['bob', false, [{ owner_id: 'ann' }]],
  ['ann', true, []],
])('the account of %s goes with all that is theirs', (user, deleted, decks) => {
  sharedPair();
  call('ann', 'social-updateFriendRequest', { userId: 'bob', action: 'request' });
  expect(call(user, 'social-deleteAccount')).toEqual({});
  expect(rowsOf('campaign')).toMatchObject([{ deleted }, { deleted }, { deleted }]);
  expect(rowsOf('campaign_deck')).toMatchObject(decks);
  // Campaigns are left out because a deleted one still names its owner. The quotes make the search
  // match whole values, so the "ann" within "Joanna" isn't taken for Ann's id.
  const { campaign: _, ...others } = backend.engine.state;
  expect(JSON.stringify(others)).not.toContain(`"${user}"`);
});
