/*
 * Shows a user's friends under a search box, with buttons to send, accept, reject or revoke
 * requests. The list comes from the profile of the user on display, but the buttons always follow
 * from the signed-in user's own profile. Typing only changes the term; a submitted term starts the
 * search, whose results friendsFeed joins with the profile.
 */
import { useState } from 'react';
import { translate } from '@/content/i18n/translate';
import { friendStatus, type User } from '@/model/profile';
import { useAuth } from '@/state/account/AuthContext';
import { useMyProfile, useProfile } from '@/state/account/profile';
import { updateFriendRequest, useSearchUsers } from '@/state/account/social';
import { useLanguage } from '@/state/settings/LanguageContext';
import type { PropsOf } from '@/ui/navigation/screens';
import { CollapsibleSearchBox } from '@/ui/search/CollapsibleSearchBox';
import { FriendFeed } from './FriendFeed';
import { friendsFeed } from './feedItems';
import type { UserAction } from './UserRow';
import { useCloseWithoutUser } from './useCloseWithoutUser';

/** A user's friends, the signed-in user's requests, and the search for others. */
export function FriendsView({ componentId, userId }: PropsOf<'Friends'>) {
  useCloseWithoutUser(componentId);
  const { lang } = useLanguage();
  const isOwnFeed = useAuth().userId === userId;
  const [own, , refreshOwn] = useMyProfile();
  // Both profile hooks run in every render, as React requires; on the user's own screen this one
  // gets no id.
  const [other, , refreshOther] = useProfile(isOwnFeed ? undefined : userId);
  const profile = isOwnFeed ? own : other;
  const [searchTerm, setSearchTerm] = useState('');
  const { search, searchResults } = useSearchUsers();
  const [error, setError] = useState<string>();

  // Reloads both, because the buttons depend on the own profile even while another user's friends
  // are listed.
  const refresh = () => Promise.all([refreshOwn(), refreshOther()]);
  const onSearchChange = (term: string, submitted: boolean) => {
    setSearchTerm(term);
    if (submitted) search(term);
  };

  const actionsFor = ({ id }: User): UserAction[] => {
    // Sets the message in either case, so a success clears an earlier refusal. Only a success
    // reloads the profiles, which then give the row its new buttons.
    const send = (action: 'request' | 'revoke') => async () => {
      const refusal = await updateFriendRequest(id, action);
      setError(refusal);
      if (!refusal) await refresh();
    };
    // Accepting is the same call as asking: a request sent to someone whose own request has been
    // received. Rejecting and taking back are both 'revoke', and the default covers the remaining
    // states.
    switch (friendStatus(own, id)) {
      case 'none':
        return [{ icon: 'plus-thin', label: translate`Send friend request`, run: send('request') }];
      case 'received':
        return [
          { icon: 'check-thin', label: translate`Accept friend request`, run: send('request') },
          { icon: 'dismiss', label: translate`Reject friend request`, run: send('revoke') },
        ];
      default:
        return [{ icon: 'dismiss', label: translate`Revoke friend request`, run: send('revoke') }];
    }
  };

  return (
    <CollapsibleSearchBox prompt={translate`Search friends`} searchTerm={searchTerm} onSearchChange={onSearchChange}>
      {(onScroll, showHeader, focus) => {
        const actions = {
          search: () => search(searchTerm),
          // Brings the search box into view before it gets the focus.
          startTyping() {
            showHeader();
            focus();
          },
          // Goes through onSearchChange as a submitted change, so the term and the results are
          // reset together.
          clear() {
            onSearchChange('', true);
            void refresh();
          },
        };
        // An error from the search takes precedence over one from a friend request.
        return (
          <FriendFeed
            componentId={componentId}
            items={friendsFeed({ profile, isOwnFeed, searchTerm, searchResults, lang, actions })}
            actionsFor={actionsFor}
            error={searchResults.error ?? error}
            unknown={!profile}
            loading={searchResults.loading}
            refresh={refresh}
            onScroll={onScroll}
          />
        );
      }}
    </CollapsibleSearchBox>
  );
}
