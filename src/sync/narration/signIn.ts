import { translate } from '@/content/i18n/translate';
import { isRecord } from '@/model/reading';
import { NARRATION_CLIENT_ID, NARRATION_SITE } from '@/platform/buildSettings';
import { askForCode } from '@/platform/oauth';
import { secureStore } from '@/platform/secureStore';
import { watchedFetch } from '../watchedFetch';

/** The sign-in to the provider of the English narration. Its token has no end and is never renewed. */

const ENTRY = 'murmurel';

export const getAccessToken = (): Promise<string | null> => secureStore.get(ENTRY);
const saveAuthResponse = (token: string): Promise<void> => secureStore.set(ENTRY, token);
export const signOutFlow = (): Promise<void> => secureStore.remove(ENTRY);

type Refusal = { success: false; error: string };

async function authorizeMurmurel(): Promise<{ success: true; token: string } | Refusal> {
  const { code } = await askForCode({
    authorizationEndpoint: `${NARRATION_SITE}/api/authorize`,
    clientId: NARRATION_CLIENT_ID,
    appRedirect: 'dozovozorare://murmurel/redirect',
    extraParams: { type: 'app' },
    // the provider's token request has no field for a verifier
    usePKCE: false,
  });
  const response = await watchedFetch(`${NARRATION_SITE}/api/token`, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    body: JSON.stringify({ code, type: 'app', client_id: NARRATION_CLIENT_ID }),
  });
  // a parser's complaint would quote the answer, and so perhaps the token
  const answer: unknown = response.status === 200 && (await response.json().catch(() => undefined));
  if (!isRecord(answer)) throw new Error('Invalid token');
  if (answer.is_patron !== true) {
    return {
      success: false,
      error: translate`Sorry, you don't seem to be a Wexwold patron.\nIt can take up to 24hrs before Patreon updates your membership status. If you are still experiencing problems after 24hrs, please contact Wexwold via Patreon or on the Discord channel for help with this issue.`,
    };
  }
  if (typeof answer.token !== 'string' || !answer.token) throw new Error('Invalid token');
  return { success: true, token: answer.token };
}

/** Never fails. Only a user who is no patron gets a text. */
export async function signInFlow(): Promise<{ success: true } | Refusal> {
  try {
    const result = await authorizeMurmurel();
    if (!result.success) return result;
    await saveAuthResponse(result.token);
    return { success: true };
  } catch (error) {
    console.warn('No sign-in to the narration', error);
    return { success: false, error: '' };
  }
}
