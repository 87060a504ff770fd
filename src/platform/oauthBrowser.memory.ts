/*
 * Gets a code without a window: it requests the authorization endpoint itself and takes the code
 * from the address it is sent back to. An answer without a code gives undefined, as when a user
 * gives up.
 */
import type { CodeAnswer, CodeRequest } from './oauthTypes';

export const prepareProof = async (): Promise<void> => {};

/** For tests: the server must send the user back at once. */
export async function promptForCode(asked: CodeRequest): Promise<CodeAnswer | undefined> {
  const { authorizationEndpoint, clientId, appRedirect: redirectUri, extraParams } = asked;
  const query = {
    ...extraParams,
    response_type: 'code',
    client_id: clientId,
    redirect_uri: redirectUri,
    state: 'test',
  };
  // Not followed, so that the `location` header can be read; without that header `new URL` throws.
  const { headers } = await fetch(`${authorizationEndpoint}?${new URLSearchParams(query)}`, { redirect: 'manual' });
  const code = new URL(headers.get('location') ?? '').searchParams.get('code');
  return code ? { code, redirectUri } : undefined;
}
