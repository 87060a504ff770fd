/*
 * Turns whatever an account call threw into a text for the user, the input it concerns and the
 * remedies worth offering. The code alone picks the case, and codes without a case of their own
 * end in a general text that carries the code and the original message.
 */
import { appLanguage, colonOf } from '@/content/i18n/languages';
import { translate } from '@/content/i18n/translate';
import { noAnswerText } from '@/state/account/noAnswer';

export interface SignInError {
  message: string;
  /**
   * Left out when the failure concerns neither input; the form then shows the message below both.
   */
  field?: 'email' | 'password';
  /**
   * The form offers these in the order given here.
   */
  remedies?: readonly ('try-login' | 'try-create' | 'reset-password')[];
}

/** What to say of a failure of the account service, where to say it, and what to offer. */
export function errorMessage(failure: unknown): SignInError {
  // Object() lets any thrown value through, even null. A thrown string 'x' has no code or message,
  // so it gets the default code and the message 'x'.
  const { code = 'some weird error', message = String(failure) } = Object(failure) as Record<string, string>;
  switch (code) {
    case 'auth/account-exists-with-different-credential':
    case 'auth/email-already-in-use':
      return {
        message: translate`Looks like there is already an account registered with this email address.`,
        field: 'email',
        remedies: ['try-login'],
      };
    case 'auth/invalid-email':
      return { message: translate`That doesn't look like a valid email address`, field: 'email' };
    case 'auth/weak-password':
      return { message: translate`That password seems to be too weak.`, field: 'password' };
    case 'auth/user-disabled':
      return { message: translate`Your account has been disabled.` };
    case 'auth/user-not-found':
      return {
        message: translate`There doesn't appear to be an account with that email address.`,
        field: 'email',
        remedies: ['try-create'],
      };
    case 'auth/wrong-password':
      return { message: translate`Invalid password.`, field: 'password', remedies: ['reset-password'] };
    case 'auth/invalid-credential':
      // newer services don't tell strangers which addresses they know
      return {
        message: translate`The email address or the password is wrong.`,
        field: 'password',
        remedies: ['reset-password', 'try-create'],
      };
    case 'auth/network-request-failed':
      return { message: noAnswerText() };
    case 'auth/operation-not-allowed':
      return { message: translate`This way to sign in is not set up for this app. Please choose another one.` };
    default:
      // For 'auth/too-many-requests' in English this gives 'Unknown error:
      // auth/too-many-requests', with the service's own message on the next line.
      return { message: `${translate`Unknown error`}${colonOf(appLanguage())}${code}\n${message}` };
  }
}
