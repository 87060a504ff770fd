/*
 * Signs a user in with Google or Apple through the phone's native dialogs and trades the identity
 * token for a Firebase credential. The entry point picks a path by provider and, for Apple, by
 * platform. Both Apple paths end in the same exchange, and their cancellations are told apart from
 * real failures in one place.
 */
import { appleAuth, appleAuthAndroid } from '@invertase/react-native-apple-authentication';
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { type Auth, GoogleAuthProvider, OAuthProvider, signInWithCredential, type UserCredential } from 'firebase/auth';
import type { SignInProvider } from './account';
import { ACCOUNT_SERVICE, APPLE_SERVICE_ID, GOOGLE_IOS_CLIENT_ID, GOOGLE_WEB_CLIENT_ID } from './buildSettings';
import { newId } from './crypto';
import { platform } from './platform';

/**
 * Only the iOS path fills `appleCode`; without it the caller skips the trade.
 */
export interface ProviderSignIn {
  credential: UserCredential;
  /** Can be traded for Apple's refresh token. */
  appleCode?: string | null;
}

async function google(auth: Auth): Promise<ProviderSignIn | undefined> {
  GoogleSignin.configure({
    scopes: ['email'],
    offlineAccess: !!GOOGLE_WEB_CLIENT_ID,
    webClientId: GOOGLE_WEB_CLIENT_ID,
    iosClientId: GOOGLE_IOS_CLIENT_ID,
  });
  // Rejects on an Android device without usable Play Services, before any dialog opens.
  await GoogleSignin.hasPlayServices();
  const answer = await GoogleSignin.signIn();
  // Giving up arrives here as an answer, not as an error, so this path needs no catch.
  if (answer.type !== 'success') return undefined;
  return { credential: await signInWithCredential(auth, GoogleAuthProvider.credential(answer.data.idToken)) };
}

/**
 * The token holds only a hash of the nonce. Firebase hashes `rawNonce` and compares, so the value
 * must come from the same request as the token.
 */
function withAppleToken(auth: Auth, idToken: string | null | undefined, rawNonce: string | undefined) {
  if (!idToken) throw new Error('Apple Sign-In failed - no identify token returned');
  return signInWithCredential(auth, new OAuthProvider('apple.com').credential({ idToken, rawNonce }));
}

async function appleOnIos(auth: Auth): Promise<ProviderSignIn> {
  const { identityToken, nonce, authorizationCode } = await appleAuth.performRequest({
    requestedOperation: appleAuth.Operation.LOGIN,
    requestedScopes: [appleAuth.Scope.EMAIL],
  });
  return { credential: await withAppleToken(auth, identityToken, nonce), appleCode: authorizationCode };
}

async function appleOnAndroid(auth: Auth): Promise<ProviderSignIn> {
  // Must run before `signIn`, which uses these settings. Each attempt gets a fresh nonce and
  // state.
  appleAuthAndroid.configure({
    clientId: APPLE_SERVICE_ID,
    redirectUri: `https://${ACCOUNT_SERVICE.project.authDomain}/__/auth/handler`,
    responseType: appleAuthAndroid.ResponseType.ALL,
    scope: appleAuthAndroid.Scope.ALL,
    nonce: newId(),
    state: newId(),
  });
  const { id_token, nonce } = await appleAuthAndroid.signIn();
  return { credential: await withAppleToken(auth, id_token, nonce) };
}

/** The phone's own sign-in is always ready. */
export async function prepareProviders(_auth: Auth): Promise<void> {}

/** Nothing when the user gave up. */
export async function signInWithProvider(auth: Auth, provider: SignInProvider): Promise<ProviderSignIn | undefined> {
  if (provider === 'google') return google(auth);
  try {
    // The `await` matters: without it a rejection would leave the function past the catch below.
    return await (platform === 'ios' ? appleOnIos(auth) : appleOnAndroid(auth));
  } catch (error) {
    const { code, message } = error as Error & { code?: string };
    // iOS reports a cancellation in the code, Android in the message. A missing token or a refusal
    // by Firebase matches neither and is thrown on.
    const gaveUp =
      platform === 'ios' ? code === appleAuth.Error.CANCELED : message === appleAuthAndroid.Error.SIGNIN_CANCELLED;
    if (gaveUp) return undefined;
    throw error;
  }
}
