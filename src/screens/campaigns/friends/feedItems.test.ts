/*
 * Checks which entries the two feeds give and in what order, by joining their ids into one string.
 * The users are plain objects with just an id and a handle, and the callbacks do nothing, since no
 * button is pressed here.
 */
import type { SearchResults } from '@/state/account/social';
import { accessFeed, friendsFeed } from './feedItems';

/**
 * The id is the first letter of the handle, so that friend_B reads as Bob. The accent in Cléo lets
 * the term "cleo" prove that accents don't count.
 */
const [ann, bob, cleo, dan] = ['Ann', 'Bob', 'Cléo', 'Dan'].map((handle) => ({ id: handle[0] ?? '', handle })) as [
  User,
  User,
  User,
  User,
];
type User = { id: string; handle: string };
const profile = { ...ann, friends: [bob], receivedRequests: [cleo], sentRequests: [dan], flags: [] };
const actions = { search() {}, startTyping() {}, clear() {} };

// In the last case the results belong to "an" while "ann" is typed: the search button is back, Ann
// still fits, and Dan is dropped.
test.each<[string, boolean, Partial<SearchResults>, string]>([
  ['', true, {}, 'requests_header request_C pending_header pending_D friends_header friend_B search'],
  ['', false, {}, 'friends_header friend_B'],
  ['cleo', true, {}, 'search requests_header request_C'],
  ['x', true, { term: 'x', loading: true }, ''],
  ['x', true, { term: 'x', results: [] }, 'search_results no_results clear'],
  ['x', true, { term: 'x', error: 'Offline' }, 'search_results search_now'],
  ['ann', false, { term: 'an', results: [ann, dan] }, 'search search_results match_A'],
])('friends: term "%s", own feed %s, search %j', (searchTerm, isOwnFeed, search, ids) => {
  const searchResults = { loading: false, ...search };
  const items = friendsFeed({ profile, isOwnFeed, searchTerm, searchResults, lang: 'en', actions });
  expect(items.map(({ id }) => id).join(' ')).toBe(ids);
});

test.each([
  [true, [bob, cleo], 'campaign_players_header owner player-B:revoke add_friends_header friends-C:grant'],
  [false, [ann], 'campaign_players_header owner player-B'],
])('players: owner %s', (isOwner, friends, ids) => {
  // Ann is the owner and has access too, yet must be listed once.
  const items = accessFeed({ players: { owner: ann, access: [ann, bob] }, friends, isOwner, addFriends() {} });
  const told = items.map((item) => (item.type === 'user' && item.controls ? `${item.id}:${item.controls}` : item.id));
  expect(told.join(' ')).toBe(`${ids} search_friends_button`);
});
