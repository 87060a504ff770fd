import { AuthRequest } from 'expo-auth-session';
import { translate } from '@/content/i18n/translate';
import type { CodeAnswer, CodeRequest } from './oauthTypes';
import { platform } from './platform';

/** Nothing when the user gave up. */
export async function promptForCode(asked: CodeRequest): Promise<CodeAnswer | undefined> {
  const { authorizationEndpoint, clientId, appRedirect, extraParams, usePKCE } = asked;
  const redirectUri = platform === 'web' ? `${location.origin}/auth/redirect.html` : appRedirect;
  // no secret here: it would stand in the address
  const request = new AuthRequest({ clientId, redirectUri, extraParams, usePKCE });
  const result = await request.promptAsync({ authorizationEndpoint }).catch((error: { code?: string }) => {
    if (error.code !== 'ERR_WEB_BROWSER_BLOCKED') throw error;
    throw new Error(translate`The sign-in window was blocked. Allow pop-ups for this site and try again.`);
  });
  if (result.type === 'error' && result.params.error !== 'access_denied') {
    throw new Error(result.error?.description ?? result.params.error);
  }
  if (result.type !== 'success') return undefined;
  return { code: result.params.code ?? '', redirectUri, codeVerifier: request.codeVerifier };
}
