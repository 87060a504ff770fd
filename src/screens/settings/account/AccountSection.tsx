/*
 * Shows the app's own account and the account for decks in two blocks at the top of the settings.
 * The first block goes from the enabled check to the signed-in user and then to the rows for name
 * and friends, each step mounting the next only when its condition holds. Remote settings and the
 * profile are fetched again as the screen appears, so the rows follow changes made on other
 * screens.
 */
import { View } from 'react-native';
import { showFriends } from '@/components/openers/friends';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import { useAccountEnabled, useAuth } from '@/state/account/AuthContext';
import { useMyProfile } from '@/state/account/profile';
import { updateHandle } from '@/state/account/social';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useRemoteSettings, useShowOnboarding } from '@/state/settings/remoteSettings';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ShowAlert } from '@/ui/dialogs/types';
import { useSimpleTextDialog } from '@/ui/dialogs/useSimpleTextDialog';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { useComponentDidAppear } from '@/ui/navigation/hooks';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import { Paragraph } from '@/ui/text/Paragraph';
import { SettingsBlock } from '../SettingsBlock';
import { DozovozOrareLoginButton } from './DozovozOrareLoginButton';
import { useHandlePlaceholder } from './useHandlePlaceholder';
import { VodarozErLoginButton } from './VodarozErLoginButton';

interface AccountSectionProps {
  componentId: ComponentId;
  showAlert: ShowAlert;
}

/** The top of the settings. */
export function AccountSection(props: AccountSectionProps) {
  // When accounts are off, the details are not mounted, so none of their hooks run. The button for
  // recent updates and the second block do not depend on it.
  const enabled = useAccountEnabled();
  return (
    <>
      <SettingsBlock title={translate`Vizedav Ederi Account`} faction="mystic">
        {enabled ? <DozovozOrareAccountDetails {...props} /> : null}
        <RecentUpdatesButton componentId={props.componentId} />
      </SettingsBlock>
      <SettingsBlock title={translate`VodarozER Account`}>
        <VodarozErLoginButton last showAlert={props.showAlert} />
      </SettingsBlock>
    </>
  );
}

function DozovozOrareAccountDetails({ componentId, showAlert }: AccountSectionProps) {
  const { userId } = useAuth();
  const { lang } = useLanguage();
  // The hook returns the function that is then run when this screen appears.
  useComponentDidAppear(useRemoteSettings(), componentId);
  // Used only while nobody is signed in. English has a text of its own, and all other languages
  // share the second one.
  const explanation =
    lang === 'en'
      ? translate`Signing into Vizedav Ederi will let you backup your campaigns between your devices and share in-progress campaigns with other friends.`
      : translate`This app works just fine without an account.\nBut signing in will allow you to sync campaigns between devices, with more features planned for the future.`;
  // The user id as key remounts the rows when the account changes, so an open dialog or other
  // local state does not pass from one user to the next. The login button stays mounted in both
  // cases.
  return (
    <>
      {userId ? (
        <AccountRows key={userId} componentId={componentId} userId={userId} />
      ) : (
        <Paragraph>{explanation}</Paragraph>
      )}
      <DozovozOrareLoginButton showAlert={showAlert} />
    </>
  );
}

/**
 * The name row and the friends row share one profile and one dialog. Friends need a handle first,
 * so without one the second row opens the name dialog instead of the friends screen.
 */
function AccountRows({ componentId, userId }: { componentId: ComponentId; userId: string }) {
  const [profile, loading, refresh] = useMyProfile();
  // Coming back from the friends screen thus brings the counts up to date.
  useComponentDidAppear(() => void refresh(), componentId);
  const [handleDialog, editHandle] = useSimpleTextDialog({
    title: translate`Account Name`,
    placeholder: useHandlePlaceholder(),
    value: profile?.handle ?? '',
    // An error goes back to the dialog as the result. On success the profile is fetched before the
    // function returns, so the row can show the new name by the time the dialog is done.
    async onValidate(handle) {
      const error = await updateHandle(handle);
      if (!error) await refresh();
      return error;
    },
  });
  const openFriends = usePressCallback(() => showFriends(componentId, userId));

  // Without a profile both counts are 0, so the friends row has a label even before the first
  // answer arrives.
  const friendCount = profile?.friends.length ?? 0;
  const pendingFriendCount = profile?.receivedRequests.length ?? 0;
  const friends = translatePlural(pluralMessageId`${friendCount} friend`, `${friendCount} friends`, friendCount);
  // Pending requests take the main label and push the friends into the description. With 2
  // requests and 5 friends the row reads "2 pending requests" with "5 friends" beside it; with no
  // requests it reads "5 friends" alone.
  const pending = translatePlural(
    pluralMessageId`${pendingFriendCount} pending request`,
    `${pendingFriendCount} pending requests`,
    pendingFriendCount,
  );
  // For the name, a known handle wins over loading, so a refresh in the background does not
  // replace it with the loading text.
  return (
    <View>
      <DeckPickerStyleButton
        first
        editable
        icon="name"
        title={translate`Account name`}
        valueLabel={profile?.handle ?? (loading ? translate`Loading` : translate`Choose a handle`)}
        onPress={editHandle}
      />
      <DeckPickerStyleButton
        last
        editable
        icon="per_investigator"
        editIcon="plus-button"
        title={translate`Friends`}
        valueLabel={pendingFriendCount ? pending : friends}
        valueLabelDescription={pendingFriendCount ? friends : undefined}
        onPress={profile?.handle ? openFriends : editHandle}
      />
      {handleDialog}
    </View>
  );
}

function RecentUpdatesButton({ componentId }: { componentId: ComponentId }) {
  // Only the colour of the button depends on this; the notes can be opened again after they are
  // dismissed.
  const [isNews, dismiss] = useShowOnboarding('rn-2024-02-20');
  const title = translate`Recent updates`;
  // Opening the notes is what marks them as seen, and this happens before the new screen is
  // pushed.
  const open = usePressCallback(() => {
    dismiss();
    shell.push(componentId, 'Settings.ReleaseNotes', {}, { topBar: { title, backTitle: translate`Done` } });
  });
  return (
    <DeckButton
      icon="xp"
      color={isNews ? 'gold' : 'dark_gray'}
      title={title}
      detail={translate`Learn about recently added features`}
      onPress={open}
    />
  );
}
