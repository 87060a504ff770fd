/*
 * Takes an email address and a password and either signs in or creates an account, depending on
 * the mode that the parent holds. A failure goes through errorMessage, and its result decides
 * which text appears, at which field, and which ways out are offered below. One of these requests
 * a password reset mail and another switches the mode. All of it hangs on the single error state,
 * which any typing or a change of mode clears.
 */
import { Fragment, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useSignInActions } from '@/state/account/signIn';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { TextInputLine } from '@/ui/dialogs/TextInputLine';
import { useFieldFocus } from '@/ui/dialogs/useFieldFocus';
import { s } from '@/ui/style/space';
import { column, Paragraph } from '@/ui/text/Paragraph';
import { errorMessage, type SignInError } from './errorMessage';

export type SignInMode = 'login' | 'create';

interface EmailSubmitFormProps {
  mode: SignInMode;
  setMode: (mode: SignInMode) => void;
  backPressed: () => void;
  loginSucceeded: () => void;
}

export function EmailSubmitForm({ mode, setMode, backPressed, loginSucceeded }: EmailSubmitFormProps) {
  const { signIn, signUp, sendPasswordReset } = useSignInActions();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  // Tells which request is under way, so that only its own button shows as loading. It is
  // undefined when none is.
  const [running, setRunning] = useState<'submit' | 'reset'>();
  const [error, setError] = useState<SignInError>();
  const [resetSentTo, setResetSentTo] = useState<string>();
  const emailField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);
  // A quick user, or a password manager, may be there first: the password must not go on in the open field.
  const [reachedPassword, setReachedPassword] = useState(false);
  useFieldFocus(emailField, !reachedPassword);
  const create = mode === 'create';
  // keyboards put a blank after a suggested word
  const emailAddress = email.trim();

  async function submit() {
    // The return key leads here as well as the button, so empty fields and a second press during a
    // request have to be stopped at this point. An address made of blanks counts as empty, as it
    // has been trimmed.
    if (!emailAddress || !password || running) return;
    setRunning('submit');
    try {
      // The address goes out trimmed but the password exactly as typed, since blanks can be part
      // of it.
      await (create ? signUp : signIn)(emailAddress, password);
      // Reached only when the service has accepted the user. As it stands inside the try, an
      // exception from the callback would be shown as an error of the form too.
      loginSucceeded();
    } catch (failure) {
      const refused = errorMessage(failure);
      setError(refused);
      // the button that was pressed may have taken it
      if (refused.field) (refused.field === 'email' ? emailField : passwordField).current?.focus();
    } finally {
      setRunning(undefined);
    }
  }

  async function requestReset() {
    setRunning('reset');
    try {
      await sendPasswordReset(emailAddress);
      setResetSentTo(emailAddress);
      // An error tied to a field is kept whole, so a wrong password stays marked beside the
      // notice. A general error has to keep its remedies, because mailSent looks for
      // 'reset-password' among them.
      setError((shown) => shown && (shown.field ? shown : { ...shown, message: '' }));
    } catch (failure) {
      // The spread comes last, so remedies named by errorMessage win over the default. For
      // 'auth/too-many-requests' it names none, and the reset button stays for another try.
      setError({ remedies: ['reset-password'], ...errorMessage(failure) });
    } finally {
      setRunning(undefined);
    }
  }

  // Wraps the setter of either field. Both share one error, so an edit in the password field also
  // takes away a complaint about the address, along with the remedies.
  const typing = (set: (text: string) => void) => (text: string) => {
    set(text);
    setError(undefined);
  };
  // Only the mode and the error change here; the typed address and password are not touched.
  const switchTo = (other: SignInMode) => () => {
    setMode(other);
    setError(undefined);
  };
  // Called with undefined it gives the text of an error that belongs to no field, and undefined
  // when there is no error at all.
  const errorOf = (field: SignInError['field']) => (error?.field === field ? error?.message : undefined);
  const general = errorOf(undefined);
  // A matching address is not enough: without a current error that offers the reset, the notice
  // stays away.
  const mailSent = error?.remedies?.includes('reset-password') && resetSentTo === emailAddress;
  // The keys are the remedy names of SignInError, so a name added there needs an entry here before
  // it can be rendered.
  const remedies = {
    'try-create': {
      text: translate`Would you like to create a new account instead?`,
      button: { title: translate`Create new account`, icon: 'plus-button', onPress: switchTo('create') },
    },
    'try-login': {
      text: translate`Are you trying to sign in to an existing account?`,
      button: { title: translate`Sign in to existing account`, icon: 'login', onPress: switchTo('login') },
    },
    'reset-password': {
      text: translate`Would you like to reset your password via email?`,
      button: {
        title: translate`Request password reset email`,
        icon: 'email',
        loading: running === 'reset',
        onPress: requestReset,
      },
    },
  };
  // Where the service doesn't tell whether it knows the address, no mail may come: the new account is still offered.
  const offered = (error?.remedies ?? []).filter((name) => !mailSent || name !== 'reset-password');

  return (
    <View style={column}>
      <TextInputLine
        textInputRef={emailField}
        placeholder={translate`Email address`}
        value={email}
        onChangeText={typing(setEmail)}
        error={errorOf('email')}
        autoCapitalize="none"
        inputMode="email"
        autoComplete="username"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmit={() => passwordField.current?.focus()}
      />
      <TextInputLine
        textInputRef={passwordField}
        placeholder={translate`Password`}
        value={password}
        onChangeText={typing(setPassword)}
        onFocus={() => setReachedPassword(true)}
        error={errorOf('password')}
        autoFocus={false}
        autoCapitalize="none"
        secureTextEntry
        autoComplete={create ? 'new-password' : 'current-password'}
        textContentType={create ? 'newPassword' : 'password'}
        returnKeyType="send"
        submitBehavior="submit"
        onSubmit={submit}
      />
      {general ? <Paragraph error>{general}</Paragraph> : null}
      {mailSent ? (
        <Paragraph>
          {translate`A password reset email has been sent to '${emailAddress}'.\n\nPlease follow the instructions and then return to the app to continue.`}
        </Paragraph>
      ) : null}
      {offered.map((name) => (
        <Fragment key={name}>
          <Paragraph>{remedies[name].text}</Paragraph>
          <DeckButton thin color="red" {...remedies[name].button} />
        </Fragment>
      ))}
      <View style={styles.buttons}>
        <View style={styles.share}>
          <DeckButton thin icon="dismiss" color="red_outline" title={translate`Cancel`} onPress={backPressed} />
        </View>
        <View style={styles.share}>
          <DeckButton
            thin
            icon="check-thin"
            title={create ? translate`Sign up` : translate`Sign in`}
            loading={running === 'submit'}
            onPress={submit}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: s }, share: { flex: 1 } });
