/*
 * Handles what concerns users themselves: finding others by handle, friendships, the own handle,
 * and deleting the account. Handles are compared in a folded form, so spellings that differ only
 * in case or in character width count as the same. A friendship is two mirrored rows, one for each
 * side, which are replaced together.
 */
import { byColumns } from '../graphql/store';
import { type BackendFunction, existingUser, oneOf, Refusal, text } from './call';
import { markDeleted } from './campaigns';

const MOST_MATCHES = 50;
/**
 * NFKC makes full-width letters plain before the case is dropped, so "ＡNN" and "ann" are equal.
 * Users without a handle give undefined, which matches no search.
 */
const folded = (handle: unknown) => (typeof handle === 'string' ? handle.normalize('NFKC').toLowerCase() : undefined);

export const socialFunctions: Record<string, BackendFunction> = {
  'social-searchUsers'({ rows, user, data }) {
    const term = folded(text(data.search).trim()) ?? '';
    // An empty term is part of every handle, so without the check on `term` a blank search would
    // list all users.
    const found = rows.all('users').filter(({ id, handle }) => term && id !== user && folded(handle)?.includes(term));
    // The second sort is stable: it only moves exact matches to the front and keeps the order by
    // handle within both groups. It runs before the cut, so an exact match isn't lost among many.
    const exactFirst = found
      .sort(byColumns([{ handle: 'asc' }]))
      .sort((a, b) => Number(folded(b.handle) === term) - Number(folded(a.handle) === term));
    return { users: exactFirst.slice(0, MOST_MATCHES).map(({ id, handle }) => ({ id, handle })) };
  },

  'social-updateFriendRequest'({ rows, user, data }) {
    const other = text(data.userId);
    const action = oneOf(data.action, 'request', 'revoke');
    if (other === user) throw new Refusal('You cannot be your own friend.');
    existingUser(rows, other);
    const here = { user_id_a: user, user_id_b: other };
    const there = { user_id_a: other, user_id_b: user };
    // Must be read before both rows are removed, as it tells whether the other side has asked
    // already.
    const before = rows.find('friend_status', here)[0]?.status;
    rows.remove('friend_status', here);
    rows.remove('friend_status', there);
    if (action === 'revoke') return;
    // Only "received" or "friend" makes a friendship. Asking twice finds "sent" and writes the
    // same two rows again.
    const agreed = before === 'received' || before === 'friend';
    rows.insert('friend_status', { ...here, status: agreed ? 'friend' : 'sent' });
    rows.insert('friend_status', { ...there, status: agreed ? 'friend' : 'received' });
  },

  'social-updateHandle'({ rows, user, data }) {
    const handle = text(data.handle).trim();
    if (!handle) throw new Refusal('Please enter a handle.');
    // The own row is skipped, so a user can change just the case of their handle.
    if (rows.all('users').some((other) => other.id !== user && folded(other.handle) === folded(handle))) {
      throw new Refusal('This handle is taken. Please choose another one.');
    }
    rows.update('users', { id: user }, { handle });
  },

  'social-deleteAccount'({ rows, user }) {
    for (const campaign of rows.find('campaign', { owner_id: user })) markDeleted(rows, campaign);
    // `markDeleted` has cleared the user's own campaigns; this takes their decks out of the
    // campaigns of others.
    rows.remove('campaign_deck', { owner_id: user });
    for (const table of ['campaign_access', 'user_settings', 'user_flag']) rows.remove(table, { user_id: user });
    for (const side of ['user_id_a', 'user_id_b']) rows.remove('friend_status', { [side]: user });
    rows.remove('users', { id: user });
  },
};
