/*
 * Shows one row for signing in to the narration and out of it, driven by the state of
 * useMurmurelSignIn. The status picks the title, the button's label and its action, and an error
 * appears as a paragraph below the row. Signing in is asked about first, while signing out happens
 * at the first press.
 */
import { translate } from '@/content/i18n/translate';
import { useMurmurelSignIn } from '@/state/narration/signIn';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ShowAlert } from '@/ui/dialogs/types';
import { DeckActionRow } from '@/ui/settings/DeckActionRow';
import { Paragraph } from '@/ui/text/Paragraph';

/** The sign-in to the provider of the English narration. */
export function MurmurelLoginButton({ last, showAlert }: { last?: boolean; showAlert: ShowAlert }) {
  const { loading, status, error, login, logout } = useMurmurelSignIn();
  // Only the second button calls login; cancelling has no handler and leaves the status alone. The
  // promise is discarded, because the row takes loading, status and error from the hook.
  const askToSignIn = () =>
    showAlert(
      translate`Sign in to Murmurel?`,
      translate`Murmurel is an ongoing project by Wexwold to narrate the english scenario text for each Kelmora campaign.`,
      [
        { text: translate`Cancel`, style: 'cancel' },
        { text: translate`Sign In`, onPress: () => void login() },
      ],
    );
  return (
    <>
      <DeckActionRow
        icon="wexwold"
        larger
        description={translate`Murmurel`}
        title={status ? translate`Narration enabled` : translate`Audio narration`}
        loading={loading}
        last={last}
        growControl
        control={
          <DeckButton
            thin
            title={status ? translate`Log out` : translate`Log in`}
            onPress={status ? () => void logout() : askToSignIn}
          />
        }
      />
      {error ? (
        <Paragraph small error>
          {error}
        </Paragraph>
      ) : null}
    </>
  );
}
