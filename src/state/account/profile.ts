/*
 * Turns the account backend's rows into the models that screens use: profiles, campaign access and
 * what an account deletion would take along. The exported hooks get their rows through
 * `useBackendQuery`, which asks nothing while its variables are undefined, so a missing id gives
 * no data instead of an error. Null handles and missing users are smoothed out on the way by
 * `userOf` and `usersOf`.
 */
import { useMemo } from 'react';
import type { CampaignId } from '@/model/campaign';
import type { CampaignAccess, Profile, User } from '@/model/profile';
import { useAuth } from './AuthContext';
import { useBackendQuery } from './session';

interface UserRow {
  id: string;
  handle?: string | null;
}

/**
 * A null or empty handle becomes undefined, so callers have one case for a user without one.
 */
const userOf = ({ id, handle }: UserRow): User => ({ id, handle: handle || undefined });
const usersOf = (entries: readonly { user?: UserRow | null }[]) =>
  entries.flatMap(({ user }) => (user ? [userOf(user)] : []));

type ProfileState = [profile: Profile | undefined, loading: boolean, refresh: () => Promise<void>];

/** What is known at once, and then what the backend says. `refresh` never fails. */
export function useProfile(userId: string | undefined): ProfileState {
  const auth = useAuth();
  // Another user's profile also needs somebody signed in: with either id missing, no question goes
  // out.
  const { data, loading, refetch } = useBackendQuery('getProfile', auth.userId && userId ? { userId } : undefined);
  const row = data?.users_by_pk;
  const profile = useMemo(
    () =>
      row
        ? {
            ...userOf(row),
            friends: usersOf(row.friends),
            sentRequests: usersOf(row.sent_requests),
            receivedRequests: usersOf(row.received_requests),
            flags: row.flags.map(({ flag }) => flag),
          }
        : undefined,
    [row],
  );
  const refresh = () => refetch().catch((error: unknown) => console.log('The profile stays as it was known', error));
  return [profile, auth.loading || loading, refresh];
}

export const useMyProfile = (): ProfileState => useProfile(useAuth().userId);

/** Follows the backend. */
export function useCampaignAccess({ serverId }: CampaignId): CampaignAccess | undefined {
  const { data } = useBackendQuery('getCampaignAccess', serverId ? { campaign_id: serverId } : undefined);
  const row = data?.campaign_by_pk;
  // An answer without an owner counts as no access information at all. The memo keeps the same
  // object while the row is the same.
  return useMemo(() => (row?.owner ? { owner: userOf(row.owner), access: usersOf(row.access) } : undefined), [row]);
}

export interface CountedCampaigns {
  count: number;
  names: string[];
}

/** What goes with an account. */
export interface DeleteInformation {
  handle?: string;
  created: CountedCampaigns;
  joined: CountedCampaigns;
}

/** Never from an earlier answer: a campaign may have been uploaded since. */
export function useDeleteInformation(userId: string | undefined): [DeleteInformation | undefined, loading: boolean] {
  const { data, loading } = useBackendQuery('getDeleteInformation', userId ? { userId } : undefined);
  const row = data?.users_by_pk;
  if (loading || !row) return [undefined, loading];
  // The count comes from the aggregate, not from the names, and the two can differ: with a count
  // of 3 and one node whose campaign is null or nameless, two names remain.
  const counted = ({ aggregate, nodes }: typeof row.createdCampaignCount) => ({
    count: aggregate?.count ?? 0,
    names: nodes.flatMap(({ campaign }) => campaign?.name || []),
  });
  const information = { created: counted(row.createdCampaignCount), joined: counted(row.joinedCampaignCount) };
  return [{ handle: row.handle ?? undefined, ...information }, false];
}
