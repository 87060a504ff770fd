/*
 * Turns users and the state of a search into flat lists of entries, which a screen can draw one by
 * one. One list is for friends, with their requests and the people found; the other is for the
 * players of a campaign. Both are pure functions apart from the translated texts: what a press
 * does comes in as callbacks. The order of the entries is the order on the screen, and their ids
 * are built from a prefix and the user's id, so one person can appear in several sections.
 */
import { translate } from '@/content/i18n/translate';
import type { CampaignAccess, Profile, User } from '@/model/profile';
import { searchNormalize } from '@/model/searchText';
import type { SearchResults } from '@/state/account/social';

/** What a user's line offers: friend requests, or to let them into a campaign or out of it. */
export type UserControls = 'friend' | 'grant' | 'revoke';

export type FriendFeedItem = { id: string } & (
  | { type: 'user'; user: User; controls?: UserControls }
  | { type: 'header'; header: string }
  | { type: 'button'; title: string; icon: string; onPress: () => void }
  | { type: 'placeholder'; text: string }
);

const header = (id: string, title: string): FriendFeedItem => ({ id, type: 'header', header: title });
const button = (id: string, title: string, onPress: () => void, icon = 'search'): FriendFeedItem => ({
  id,
  type: 'button',
  title,
  icon,
  onPress,
});
const lines = (prefix: string, users: readonly User[], controls?: UserControls) =>
  users.map((user): FriendFeedItem => ({ id: `${prefix}${user.id}`, type: 'user', user, controls }));

interface FriendsOptions {
  profile: Profile | undefined;
  isOwnFeed: boolean;
  searchTerm: string;
  searchResults: SearchResults;
  lang: string;
  actions: Record<'search' | 'startTyping' | 'clear', () => void>;
}

/** Requests, friends and found users whose handle fits the term. */
export function friendsFeed(options: FriendsOptions): FriendFeedItem[] {
  const { profile, isOwnFeed, searchTerm, searchResults, lang, actions } = options;
  // Term and handles go through the same normalization, so "cleo" finds Cléo. An empty term is
  // contained in every handle and filters nothing.
  const term = searchNormalize(searchTerm.trim(), lang);
  // A user without a handle stays whatever the term is, and a missing list counts as empty.
  const matching = (users: readonly User[] = []) =>
    users.filter(({ handle }) => !handle || searchNormalize(handle, lang).includes(term));
  // A title without lines is left out, unless it is marked as always shown.
  const section = (title: FriendFeedItem, prefix: string, users: readonly User[] | undefined, always = false) => {
    const found = lines(prefix, matching(users), 'friend');
    return found.length || always ? [title, ...found] : [];
  };
  const searchButton = (id: string) => button(id, translate`Search for ${searchTerm}`, actions.search);
  // Whether the results belong to what is typed now. After a search for "an", typing one more
  // letter makes this false, and the search button returns.
  const searched = searchResults.term === searchTerm;

  const items = searchTerm && !searched ? [searchButton('search')] : [];
  if (isOwnFeed) {
    items.push(
      ...section(header('requests_header', translate`Friend Requests`), 'request_', profile?.receivedRequests),
      ...section(header('pending_header', translate`Pending Friend Requests`), 'pending_', profile?.sentRequests),
    );
  }
  // Without a term the title of the friends stays even if there are none; with a term it goes when
  // nobody fits.
  items.push(...section(header('friends_header', translate`Friends`), 'friend_', profile?.friends, !searchTerm));
  // This can share its id with the button above, because that one needs a term and this one needs
  // none.
  if (isOwnFeed && !searchTerm) items.push(button('search', translate`Search for friends to add`, actions.startTyping));
  if (!searchTerm || searchResults.loading) return items;

  // Results of an earlier term are still shown as far as they fit the new one.
  const found = lines('match_', matching(searchResults.results), 'friend');
  // the button to search stands above
  if (!found.length && !searched) return items;
  items.push(header('search_results', translate`Search Results`), ...found);
  if (found.length) return items;
  // A search that failed has not found that there is nobody.
  if (searchResults.error) return [...items, searchButton('search_now')];
  // Reached when the current term was searched without an error and nobody fits.
  return [
    ...items,
    {
      id: 'no_results',
      type: 'placeholder',
      text: translate`No results found for search '${searchResults.term ?? ''}'.`,
    },
    button('clear', translate`Clear search`, actions.clear),
  ];
}

interface AccessOptions {
  players: CampaignAccess | undefined;
  friends: readonly User[];
  isOwner: boolean;
  addFriends: () => void;
}

/** The campaign's players, then the viewer's friends who aren't among them. */
export function accessFeed({ players, friends, isOwner, addFriends }: AccessOptions): FriendFeedItem[] {
  // The last entry in either case, and the sole one while the players are unknown.
  const last = button('search_friends_button', translate`Add friends`, addFriends, 'expand');
  if (!players) return [last];
  const { owner, access } = players;
  // The owner may be in the access list too and has a line of their own, without controls, so
  // nobody can revoke them.
  const guests = access.filter(({ id }) => id !== owner.id);
  // Compared by id, since the same person may be a different object in each list.
  const others = friends.filter((friend) => ![owner, ...guests].some(({ id }) => id === friend.id));
  return [
    header('campaign_players_header', translate`Campaign players`),
    { id: 'owner', type: 'user', user: owner },
    ...lines('player-', guests, isOwner ? 'revoke' : undefined),
    ...(others.length ? [header('add_friends_header', translate`Add friends to campaign`)] : []),
    ...lines('friends-', others, 'grant'),
    last,
  ];
}
