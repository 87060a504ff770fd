import {
  type Auth,
  browserPopupRedirectResolver,
  GoogleAuthProvider,
  OAuthProvider,
  signInWithPopup,
} from 'firebase/auth';
import type { SignInProvider } from './account';
import type { ProviderSignIn } from './accountProviders';

const GAVE_UP = ['auth/popup-closed-by-user', 'auth/cancelled-popup-request', 'auth/user-cancelled'];

export async function signInWithProvider(auth: Auth, provider: SignInProvider): Promise<ProviderSignIn | undefined> {
  const asked = provider === 'google' ? new GoogleAuthProvider() : new OAuthProvider('apple.com');
  asked.addScope('email');
  try {
    return { credential: await signInWithPopup(auth, asked, browserPopupRedirectResolver) };
  } catch (error) {
    if (GAVE_UP.includes((error as { code: string }).code)) return undefined;
    throw error;
  }
}
