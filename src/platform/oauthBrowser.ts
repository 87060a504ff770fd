import { AuthRequest } from 'expo-auth-session';
import { translate } from '@/content/i18n/translate';
import type { CodeAnswer, CodeRequest } from './oauthTypes';
import { platform } from './platform';

/** A verifier and its digest, for the next request. */
let proof: Pick<AuthRequest, 'codeVerifier' | 'codeChallenge'> = {};

/** Safari opens a window only while it handles the press, and the digest takes longer than that: so it is made ahead. */
export async function prepareProof(): Promise<void> {
  if (proof.codeVerifier) return;
  const request = new AuthRequest({ clientId: '', redirectUri: '/' });
  await request.getAuthRequestConfigAsync();
  proof = { codeVerifier: request.codeVerifier, codeChallenge: request.codeChallenge };
}

/** Nothing when the user gave up. */
export async function promptForCode(asked: CodeRequest): Promise<CodeAnswer | undefined> {
  const { authorizationEndpoint, clientId, appRedirect, extraParams, usePKCE } = asked;
  const redirectUri = platform === 'web' ? `${location.origin}/auth/redirect.html` : appRedirect;
  // no secret here: it would stand in the address
  const request = new AuthRequest({ clientId, redirectUri, extraParams, usePKCE });
  if (usePKCE !== false) {
    Object.assign(request, proof);
    proof = {};
  }
  const prompt = request.promptAsync({ authorizationEndpoint });
  prepareProof().catch((error: unknown) => console.warn(error));
  const result = await prompt.catch((error: { code?: string }) => {
    if (error.code !== 'ERR_WEB_BROWSER_BLOCKED') throw error;
    throw new Error(translate`The sign-in window was blocked. Allow pop-ups for this site and try again.`);
  });
  if (result.type === 'error' && result.params.error !== 'access_denied') {
    throw new Error(result.error?.description ?? result.params.error);
  }
  if (result.type !== 'success') return undefined;
  return { code: result.params.code ?? '', redirectUri, codeVerifier: request.codeVerifier };
}
