import { translate } from '@/content/i18n/translate';
import { isRecord, recordOf, text } from '@/model/reading';
import { OAUTH_CLIENT_ID, OAUTH_CLIENT_SECRET, OAUTH_SITE } from '@/platform/buildSettings';
import { askForCode } from '@/platform/oauth';
import { secureStore } from '@/platform/secureStore';
import { ask, type Form, parseJson, withForm } from './http';

/** The sign-in at the deck website. Its tokens are kept in the secure store and nowhere else. */

interface TokenRecord {
  accessToken: string;
  /** ISO 8601. */
  accessTokenExpirationDate?: string;
  refreshToken?: string;
}

const ENTRY = 'vodarozer';
const readRecord = recordOf<TokenRecord>(
  { accessToken: text, accessTokenExpirationDate: text, refreshToken: text },
  'accessToken',
);

const storedRecord = async () => readRecord(parseJson((await secureStore.get(ENTRY)) ?? ''));
const saveAuthResponse = (record: TokenRecord) => secureStore.set(ENTRY, JSON.stringify(record));

const post = (path: string, form: Form) =>
  ask(
    `oauth/v2/${path}`,
    withForm('POST', { ...form, client_id: OAUTH_CLIENT_ID, client_secret: OAUTH_CLIENT_SECRET || undefined }),
  );

async function requestTokens(form: Form): Promise<TokenRecord> {
  const { status, body } = await post('token', form);
  const { access_token, refresh_token, expires_in } = isRecord(body) ? body : {};
  const accessToken = text(access_token);
  if (status !== 200 || !accessToken) throw new Error(translate`VodarozER refused the sign-in. Please try again.`);
  const seconds = Number(expires_in ?? Number.NaN);
  return {
    accessToken,
    // no text for an invalid date
    accessTokenExpirationDate: new Date(Date.now() + seconds * 1000).toJSON() ?? undefined,
    refreshToken: text(refresh_token),
  };
}

/** When it fails, the stored tokens stay as they were. */
export async function signInFlow(): Promise<void> {
  const { code, redirectUri, codeVerifier } = await askForCode({
    authorizationEndpoint: `${OAUTH_SITE}oauth/v2/auth`,
    clientId: OAUTH_CLIENT_ID,
    appRedirect: 'dozovozorare://auth/redirect',
  });
  const form = { grant_type: 'authorization_code', code, redirect_uri: redirectUri, code_verifier: codeVerifier };
  await saveAuthResponse(await requestTokens(form));
}

async function doRefreshToken(spent: string): Promise<string | null> {
  // a refresh may have ended since the caller read its token
  const old = await storedRecord();
  if (old?.accessToken !== spent) return old?.accessToken ?? null;
  const { refreshToken } = old;
  if (!refreshToken) return null;
  const fresh = await requestTokens({ grant_type: 'refresh_token', refresh_token: refreshToken }).catch(() => null);
  // the user may have signed out, or in as another
  const current = await storedRecord();
  if (current?.accessToken !== spent) return current?.accessToken ?? null;
  if (fresh) await saveAuthResponse({ ...fresh, refreshToken: fresh.refreshToken ?? refreshToken });
  return fresh?.accessToken ?? null;
}

let pendingRefresh: Promise<string | null> | undefined;

/** Another token for one that is expired or refused. A refresh token works once, so all callers share one request. */
export function renewAccessToken(spent: string): Promise<string | null> {
  pendingRefresh ??= doRefreshToken(spent).finally(() => {
    pendingRefresh = undefined;
  });
  return pendingRefresh;
}

export async function getAccessToken(): Promise<string | null> {
  const record = await storedRecord();
  if (!record) return null;
  const expired = Date.parse(record.accessTokenExpirationDate ?? '') < Date.now();
  return expired && record.refreshToken ? renewAccessToken(record.accessToken) : record.accessToken;
}

/** The tokens leave the device also when the website can't be told. */
export async function signOutFlow(): Promise<void> {
  const revoke = async (read: () => Promise<string | null | undefined>) => {
    try {
      const token = await read();
      if (token) await post('revoke', { token });
    } catch (error) {
      console.log('A token of the deck website was not revoked', error);
    }
  };
  await revoke(getAccessToken);
  await revoke(async () => (await storedRecord())?.refreshToken);
  await secureStore.remove(ENTRY);
}
