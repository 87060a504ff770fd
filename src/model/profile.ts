/** A user of the app's account backend, as others see them. */
export interface User {
  id: string;
  /** Absent until they chose one. */
  handle?: string;
}

/** How another user stands to the signed-in one. */
type FriendStatus = 'none' | 'received' | 'sent' | 'friend';

/** Requests and flags are known only of the signed-in user. */
export interface Profile extends User {
  friends: readonly User[];
  sentRequests: readonly User[];
  receivedRequests: readonly User[];
  flags: readonly string[];
}

export interface CampaignAccess {
  owner: User;
  access: readonly User[];
}

export function friendStatus(own: Profile | undefined, userId: string): FriendStatus {
  const among = (users: readonly User[] = []) => users.some(({ id }) => id === userId);
  if (among(own?.receivedRequests)) return 'received';
  if (among(own?.sentRequests)) return 'sent';
  return among(own?.friends) ? 'friend' : 'none';
}
