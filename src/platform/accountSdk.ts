/** Large: load it with `import()`, from one place only. */
import { initializeApp } from 'firebase/app';
import {
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  initializeAuth,
  onAuthStateChanged,
  type Persistence,
  sendPasswordResetEmail,
  signInWithEmailAndPassword,
  signOut,
  type UserCredential,
} from 'firebase/auth';
import { forceWebSockets, getDatabase, goOffline, goOnline, onValue, ref } from 'firebase/database';
import { getFunctions, httpsCallable } from 'firebase/functions';
import { type AccountService, getAppleRefreshToken, setAppleRefreshToken } from './account';
import { prepareProviders, signInWithProvider } from './accountProviders';
import { ACCOUNT_SERVICE, type AccountServiceSettings, BACKEND_CLAIMS_KEY } from './buildSettings';
import { type SecureStore, secureStore } from './secureStore';

// After one failed connection a browser would try nothing but long polling, even after a reload.
forceWebSockets();

/** The SDK's own ways keep the refresh token in the clear. It takes a class of this form in their place. */
function keptIn(secrets: SecureStore): Persistence {
  const nameOf = (key: string) => key.replace(/[^\w.-]/g, '_');
  return class {
    static type = 'LOCAL' as const;
    type = 'LOCAL';
    _isAvailable = async () => true;
    _set = (key: string, value: unknown) => secrets.set(nameOf(key), JSON.stringify(value));
    _get = async (key: string) => JSON.parse((await secrets.get(nameOf(key))) ?? 'null');
    _remove = (key: string) => secrets.remove(nameOf(key));
    // The app is open only once, so nobody else changes the entry.
    _addListener() {}
    _removeListener() {}
  };
}

const userOf = ({ user }: UserCredential) => ({ uid: user.uid });

export function createAccountService(
  { project, standIn, callableSite, functionsSite }: AccountServiceSettings = ACCOUNT_SERVICE,
  secrets: SecureStore = secureStore,
  appName = 'account',
): AccountService {
  const app = initializeApp(project, appName);
  const auth = initializeAuth(app, { persistence: keptIn(secrets) });
  if (standIn) connectAuthEmulator(auth, standIn, { disableWarnings: true });
  const functions = getFunctions(app, callableSite);

  return {
    onUser: (listener) => void onAuthStateChanged(auth, (user) => listener(user ? { uid: user.uid } : undefined)),

    async idToken(uid, renew) {
      await auth.authStateReady();
      const user = auth.currentUser;
      if (user?.uid !== uid) return undefined;
      try {
        const { token, claims } = await user.getIdTokenResult(renew);
        return { text: token, hasClaims: BACKEND_CLAIMS_KEY in claims };
      } catch (error) {
        // The SDK would keep a user who never gets a token again.
        const refused = (error as { code?: string }).code === 'auth/invalid-refresh-token';
        if (refused && auth.currentUser === user) await signOut(auth);
        throw error;
      }
    },

    onClaimsReady(uid, listener) {
      const database = getDatabase(app);
      goOnline(database);
      const stop = onValue(
        ref(database, `metadata/${uid}/refreshTime`),
        (node) => listener(node.exists()),
        // Without the node, only a new token can tell.
        () => listener(true),
      );
      return () => {
        stop();
        goOffline(database);
      };
    },

    signUp: (email, password) => createUserWithEmailAndPassword(auth, email, password).then(userOf),
    signIn: (email, password) => signInWithEmailAndPassword(auth, email, password).then(userOf),
    sendPasswordReset: (email) => sendPasswordResetEmail(auth, email),

    prepareSignInWith: () => prepareProviders(auth),

    async signInWith(provider) {
      const signedIn = await signInWithProvider(auth, provider);
      if (signedIn?.appleCode) await keepAppleToken(functionsSite, signedIn.appleCode);
      return signedIn && userOf(signedIn.credential);
    },

    async revokeAppleToken() {
      try {
        const token = await getAppleRefreshToken();
        if (token) await fetch(`${functionsSite}/apple-revokeToken?refresh_token=${encodeURIComponent(token)}`);
      } catch (error) {
        console.log((error as Error).message);
        await setAppleRefreshToken('').catch(console.error);
      }
    },

    async signOut() {
      await signOut(auth);
      if (await getAppleRefreshToken()) await setAppleRefreshToken('');
    },

    async call(name, data) {
      await auth.authStateReady();
      // The SDK would send null for a field without a value.
      return (await httpsCallable(functions, name)(JSON.parse(JSON.stringify(data)))).data;
    },
  };
}

/** Needed only to delete the account, so the sign-in holds without it. */
async function keepAppleToken(functionsSite: string, code: string) {
  try {
    const answer = await fetch(`${functionsSite}/apple-getRefreshToken?code=${encodeURIComponent(code)}`);
    if (answer.status === 200) await setAppleRefreshToken(await answer.text());
    else console.log(`Error: ${answer.status}`);
  } catch (error) {
    console.log(`Error: ${(error as Error).message}`);
  }
}
