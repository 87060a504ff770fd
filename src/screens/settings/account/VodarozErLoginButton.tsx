/*
 * Draws the settings row for the deck website, whose title and button follow from whether the user
 * is signed in and whether reading the account fails. Logging in starts at once, while logging out
 * and reconnecting first open an alert, and both alerts offer the same choices. On iOS, one of
 * these can lead on to a second alert, which opens a mail that asks for the deletion. A sign-in
 * that failed is told below the row.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { DECK_SITE_EMAIL } from '@/platform/buildSettings';
import { writeMail } from '@/platform/links';
import { prefetchOAuth } from '@/platform/oauth';
import { useDeckSiteSignIn, useVodarozErError } from '@/state/account/deckSiteSignIn';
import { reportThrown } from '@/state/failures';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { AlertButton, ShowAlert } from '@/ui/dialogs/types';
import { useNetworkStatus } from '@/ui/network/useNetworkStatus';
import { DeckActionRow } from '@/ui/settings/DeckActionRow';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';

/**
 * The subject stays in English whatever the app's language is, as it doesn't go through translate.
 * Failures are reported here, so a caller can ignore the result.
 */
const emailDeckSiteAdmin = (address: string) => void writeMail(address, 'Account deletion request').catch(reportThrown);

/** Signs in to the deck website and out of it. */
export function VodarozErLoginButton({ last, showAlert }: { last?: boolean; showAlert: ShowAlert }) {
  const { login, logout, signedIn, signingIn, signInError } = useDeckSiteSignIn();
  const error = useVodarozErError();
  const { typography } = useStyle();
  const [{ isConnected }] = useNetworkStatus();
  // Runs once after mounting. The function is handed over directly, so it may return nothing but a
  // cleanup function.
  useEffect(prefetchOAuth, []);

  const cancel: AlertButton = { text: translate`Cancel`, style: 'cancel' };
  // The address is added behind the translated text, so the translations need no placeholder for
  // it.
  const explainDeletion = (address: string) =>
    showAlert(
      translate`Deleteing VodarozER accounts`,
      translate`VodarozER is a third party website unaffiliated with DozovozOrare. This app only allows you to sign into existing VodarozER accounts.\n\nIf you would like to delete your account, please contact the webmaster of VodarozER at ` +
        address,
      [
        { text: translate`Requeset Account Deletion`, icon: 'email', onPress: () => emailDeckSiteAdmin(address) },
        cancel,
      ],
    );
  // on iOS an app must offer a way to delete every account that it signs in to
  const admin = isIOS && DECK_SITE_EMAIL;
  // Shared by both alerts, so a change here shows in each. With an admin address on iOS there are
  // four choices, otherwise three, and cancel stays last.
  const choices: AlertButton[] = [
    { text: translate`Sign Out`, style: isIOS ? 'default' : 'destructive', onPress: logout },
    { text: translate`Reconnect Account`, icon: 'login', onPress: login },
    ...(admin
      ? [{ text: translate`Delete Account`, style: 'destructive', onPress: () => explainDeletion(admin) } as const]
      : []),
    cancel,
  ];
  const askToReconnect = () =>
    showAlert(
      translate`Problem reading from VodarozER`,
      translate`If you are having trouble with your account you should try to reconnect.\n\nIf the problem persists, you may sign out but campaigns will have VodarozER decks disconnected.`,
      choices,
    );
  const askToSignOut = () =>
    showAlert(
      translate`Are you sure you want to sign out?`,
      translate`Your decks stay on VodarozER. On this device they leave the list of decks and your campaigns, and come back when you sign in to the same account again.\n\nIf you are having trouble with your account you can also reconnect.`,
      choices,
    );

  // What a signed-out user sees; the branches below replace it.
  let title = translate`Synchronize decks`;
  let control = <DeckButton thin title={translate`Log in`} onPress={login} />;
  // The error is tested before signedIn, so a user whose account gives trouble gets the reconnect
  // button although still signed in. Offline the error is passed over, as reconnecting couldn't
  // work, and a signed-in user keeps the usual row.
  if (isConnected && error) {
    title = translate`Authorization issues`;
    control = <DeckButton thin color="red" title={translate`Reconnect`} onPress={askToReconnect} />;
  } else if (signedIn) {
    title = translate`Logged in`;
    control = <DeckButton thin title={translate`Log out`} onPress={askToSignOut} />;
  }
  // The failure text waits until signingIn is over, so the message of an earlier attempt doesn't
  // stand beside a running one.
  return (
    <>
      <DeckActionRow
        icon="vodarozer"
        description={translate`VodarozER`}
        {...{ title, control, last }}
        loading={signingIn}
        growControl
      />
      {signInError && !signingIn ? (
        <AlertText style={[typography.text, typography.error, styles.failure]}>{signInError}</AlertText>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ failure: { paddingBottom: s } });
