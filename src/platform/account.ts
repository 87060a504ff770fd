import { secureStore } from './secureStore';

export interface AccountUser {
  uid: string;
}

export type SignInProvider = 'apple' | 'google';

export interface IdToken {
  text: string;
  /** The account backend takes it. Those of a new account aren't taken for a moment. */
  hasClaims: boolean;
}

/** The outside service that keeps the app's accounts. Its failures carry a `code` such as "auth/wrong-password". */
export interface AccountService {
  /** Tells who is signed in once that is known, and each change from then on. */
  onUser(listener: (user: AccountUser | undefined) => void): void;
  /** Nothing unless that user is signed in. An old token is renewed first, which fails without a network. */
  idToken(uid: string, renew: boolean): Promise<IdToken | undefined>;
  /** Tells whether the backend has given the user their claims, now and at each change, until the result is called. */
  onClaimsReady(uid: string, listener: (ready: boolean) => void): () => void;
  signUp(email: string, password: string): Promise<AccountUser>;
  signIn(email: string, password: string): Promise<AccountUser>;
  /** A browser opens a provider's window only right after a press: call it before that. */
  prepareSignInWith(): Promise<void>;
  /** Nothing when the user gave up. */
  signInWith(provider: SignInProvider): Promise<AccountUser | undefined>;
  sendPasswordReset(email: string): Promise<void>;
  /** Ends the app's permission at Apple, if it has one. Never fails. */
  revokeAppleToken(): Promise<void>;
  signOut(): Promise<void>;
  /** Runs a callable function of the account backend as the signed-in user. */
  call(name: string, data: object): Promise<unknown>;
}

const APPLE_TOKEN = 'apple-auth';

export const getAppleRefreshToken = (): Promise<string | null> => secureStore.get(APPLE_TOKEN);
/** The empty text stands for none. */
export const setAppleRefreshToken = (token: string): Promise<void> => secureStore.set(APPLE_TOKEN, token);
