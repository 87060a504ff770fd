/*
 * Builds the dialog through which a user signs in or signs up, and hands back the dialog element
 * with the function that opens it. Two pieces of state pick the content: no mode shows the
 * introduction, a mode alone shows the choice of means, and a mode with byEmail shows the address
 * form. Success by either means runs the same handler, which closes the dialog and then tells the
 * caller. The caller must render the returned element, or opening shows nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { SignInProvider } from '@/platform/account';
import { useSignInActions } from '@/state/account/signIn';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { useDialog } from '@/ui/dialogs/useDialog';
import { column, Paragraph } from '@/ui/text/Paragraph';
import { EmailSubmitForm, type SignInMode } from './EmailSubmitForm';
import { errorMessage } from './errorMessage';
import { ProviderButtons } from './ProviderButtons';

/** Sign in or sign up, then by which means, then the address and password. */
export function useSignInDialog(onSignedIn: () => void): DialogAndOpener {
  const { prepare } = useSignInActions();
  const [mode, setMode] = useState<SignInMode>();
  const [byEmail, setByEmail] = useState(false);

  // Refers to setVisible, which is declared further down; that works because this runs on a later
  // event, after the render has finished.
  const succeeded = () => {
    setVisible(false);
    onSignedIn();
  };
  let content = <Introduction setMode={setMode} />;
  // Going back from the form clears byEmail but keeps the mode, so someone signing up lands on the
  // sign-up choice and not on the introduction.
  if (mode && byEmail) {
    content = (
      <EmailSubmitForm mode={mode} setMode={setMode} backPressed={() => setByEmail(false)} loginSucceeded={succeeded} />
    );
  } else if (mode) {
    content = <MethodChoice create={mode === 'create'} onEmail={() => setByEmail(true)} loginSucceeded={succeeded} />;
  }
  const { dialog, setVisible } = useDialog({
    title: mode === 'create' ? translate`Sign up` : translate`Sign in`,
    alignment: 'bottom',
    avoidKeyboard: true,
    allowDismiss: true,
    maxHeightPercent: 0.8,
    content,
  });

  // Resets both steps, so a dialog that was dismissed halfway starts from the introduction again.
  const open = () => {
    prepare();
    setMode(undefined);
    setByEmail(false);
    setVisible(true);
  };
  return [dialog, open];
}

function Introduction({ setMode }: { setMode: (mode: SignInMode) => void }) {
  const { lang } = useLanguage();
  return (
    <View style={column}>
      <Paragraph>
        {lang === 'en'
          ? translate`Using an Vizedav Ederi account will allow you to backup and sync your campaign data between devices.\n\nYou can also upload in-progress campaigns and share them with friends and even share a synchronized chaos bag.`
          : translate`Using an Vizedav Ederi account will allow you to backup and sync your campaign data between devices.\nMore features are in the works.`}
      </Paragraph>
      <DeckButton thin icon="login" title={translate`Sign in to your account`} onPress={() => setMode('login')} />
      <DeckButton thin icon="plus-button" title={translate`Create a new account`} onPress={() => setMode('create')} />
    </View>
  );
}

interface MethodChoiceProps {
  create: boolean;
  onEmail: () => void;
  loginSucceeded: () => void;
}

function MethodChoice({ create, onEmail, loginSucceeded }: MethodChoiceProps) {
  const { signInWith } = useSignInActions();
  const [error, setError] = useState<string>();
  const signIn = async (provider: SignInProvider) => {
    // Removes the message of an earlier attempt while the new one is running.
    setError(undefined);
    try {
      // A falsy result is not an error: the dialog stays open with no message, and the user can
      // pick again.
      if (await signInWith(provider)) loginSucceeded();
    } catch (failure) {
      setError(errorMessage(failure).message);
    }
  };
  const title = create ? translate`Sign up with email` : translate`Sign in with email`;
  return (
    <View style={column}>
      <DeckButton thin icon="email" title={title} onPress={onEmail} />
      <ProviderButtons create={create} onPress={signIn} />
      {error ? <Paragraph error>{error}</Paragraph> : null}
      <Paragraph small>
        {translate`Note that this is an DozovozOrare account, which is separate from your VodarozER account.`}
      </Paragraph>
    </View>
  );
}
