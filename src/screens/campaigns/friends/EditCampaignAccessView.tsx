/*
 * Combines the players of a campaign with the signed-in user's friends into one list and gives
 * each user a button to invite or remove. The items come from accessFeed, which decides on the
 * controls, and FriendFeed draws them and calls back for the actions.
 */
import { useState } from 'react';
import { showFriends } from '@/components/openers/friends';
import { translate } from '@/content/i18n/translate';
import type { User } from '@/model/profile';
import { useAuth } from '@/state/account/AuthContext';
import { useCampaignAccess, useMyProfile } from '@/state/account/profile';
import { editCampaignAccess } from '@/state/account/social';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import type { PropsOf } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { FriendFeed } from './FriendFeed';
import { accessFeed, type UserControls } from './feedItems';
import type { UserAction } from './UserRow';
import { useCloseWithoutUser } from './useCloseWithoutUser';

/** Who plays an uploaded campaign, and which friends could. */
export function EditCampaignAccessView({ componentId, campaignId, isOwner }: PropsOf<'Campaign.Access'>) {
  useCloseWithoutUser(componentId);
  const { userId } = useAuth();
  const players = useCampaignAccess(campaignId);
  const [profile, , refresh] = useMyProfile();
  const [error, setError] = useState<string>();
  // Does nothing without a signed-in user, as there is no id to open the friends of.
  const addFriends = usePressCallback(() => userId && showFriends(componentId, userId));
  // Follows the hooks, whose order must not change between renders.
  if (!userId) return <LoadingSpinner />;

  // Each user gets exactly one action: an invitation for 'grant', removal for any other controls.
  const actionsFor = ({ id }: User, controls: UserControls): UserAction[] => {
    const grant = controls === 'grant';
    // The result replaces the earlier message, so a change that returns no error also clears the
    // old one.
    const run = async () => setError(await editCampaignAccess(campaignId, [id], grant ? 'grant' : 'revoke'));
    return [
      grant
        ? { icon: 'plus-thin', label: translate`Invite to campaign`, run }
        : { icon: 'dismiss', label: translate`Remove from campaign`, run },
    ];
  };
  return (
    <FriendFeed
      componentId={componentId}
      items={accessFeed({ players, friends: profile?.friends ?? [], isOwner, addFriends })}
      actionsFor={actionsFor}
      error={error}
      unknown={!players}
      refresh={refresh}
    />
  );
}
