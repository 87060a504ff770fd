/*
 * Offers one button that signs in while there is no userId and otherwise asks before signing out,
 * with account deletion as a further choice in that alert. The dialogs are rendered next to the
 * button, and each hook hands back the function that opens its own. Sign-out and the step that
 * follows a deletion send their failures to the same reporter, so neither leaves a rejected
 * promise behind.
 */
import { translate } from '@/content/i18n/translate';
import { useAuth } from '@/state/account/AuthContext';
import { useSignInActions } from '@/state/account/signIn';
import { reportFailure } from '@/state/failures';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ShowAlert } from '@/ui/dialogs/types';
import { errorMessage } from './errorMessage';
import { useConfirmSignupDialog } from './useConfirmSignupDialog';
import { useDeleteAccountDialog } from './useDeleteAccountDialog';
import { useSignInDialog } from './useSignInDialog';

const tellFailure = (error: unknown) =>
  reportFailure({ title: translate`Error`, message: errorMessage(error).message });

/** Into the app's account, and out of it for now or for good. */
export function DozovozOrareLoginButton({ showAlert }: { showAlert: ShowAlert }) {
  const { userId, loading } = useAuth();
  const actions = useSignInActions();
  const signOut = () => actions.signOut().catch(tellFailure);
  // The order of these hooks matters: the opener of the welcome dialog is an argument of the
  // sign-in dialog, so it has to exist first.
  const [welcomeDialog, welcome] = useConfirmSignupDialog();
  const [signInDialog, openSignIn] = useSignInDialog(welcome);
  const [deleteDialog, openDelete] = useDeleteAccountDialog(() => actions.leaveDeletedAccount().catch(tellFailure));

  // The opener of the delete dialog is used only here, so deletion can be reached only while a
  // userId is known.
  const askToSignOut = () =>
    showAlert(
      translate`Sign out of Vizedav Ederi?`,
      translate`Are you sure you want to sign out of Vizedav Ederi?\n\nAny campaigns you uploaded or have had shared with you will be removed from this device. They can be resynced if you sign in again.\n\nNote: if you have made recent changes while offline, they may be lost.`,
      [
        { text: translate`Cancel`, style: 'cancel' },
        { text: translate`Delete your account`, icon: 'trash', style: 'destructive', onPress: openDelete },
        { text: translate`Sign out`, icon: 'resign', onPress: signOut },
      ],
    );
  return (
    <>
      <DeckButton
        icon="logo"
        title={userId ? translate`Sign out` : translate`Sign in to app`}
        detail={userId ? undefined : translate`Sync campaigns to share with friends`}
        loading={loading}
        onPress={userId ? askToSignOut : openSignIn}
      />
      {signInDialog}
      {welcomeDialog}
      {deleteDialog}
    </>
  );
}
