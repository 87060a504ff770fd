import {
  type Auth,
  browserPopupRedirectResolver,
  GoogleAuthProvider,
  OAuthProvider,
  type PopupRedirectResolver,
  signInWithPopup,
} from 'firebase/auth';
import type { SignInProvider } from './account';
import type { ProviderSignIn } from './accountProviders';

interface ProviderWindows {
  _initialize(auth: Auth): Promise<unknown>;
}
let windows: ProviderWindows | undefined;
/** The SDK takes a class and makes one object of it: this one hands it the object that was made ready. */
function Windows() {
  windows ??= new (browserPopupRedirectResolver as unknown as new () => ProviderWindows)();
  return windows;
}

/** Safari opens a window only while it handles the press, and the SDK first loads a page of the provider's. */
export async function prepareProviders(auth: Auth): Promise<void> {
  // without this address there are no windows, and no buttons for them
  if (auth.app.options.authDomain) await Windows()._initialize(auth);
}

const GAVE_UP = ['auth/popup-closed-by-user', 'auth/cancelled-popup-request', 'auth/user-cancelled'];

export async function signInWithProvider(auth: Auth, provider: SignInProvider): Promise<ProviderSignIn | undefined> {
  const asked = provider === 'google' ? new GoogleAuthProvider() : new OAuthProvider('apple.com');
  asked.addScope('email');
  try {
    return { credential: await signInWithPopup(auth, asked, Windows as unknown as PopupRedirectResolver) };
  } catch (error) {
    if (GAVE_UP.includes((error as { code: string }).code)) return undefined;
    throw error;
  }
}
