import type { CodeAnswer, CodeRequest } from './oauthTypes';

/** The browser's step of an OAuth sign-in. Trading the code for tokens is the caller's business. */

const load = () => import('./oauthBrowser');

/** A browser opens a window only right after a press, so all that takes time should be done by then. */
export const prefetchOAuth = (): void =>
  void load()
    .then(({ prepareProof }) => prepareProof())
    .catch((error: unknown) => console.warn(error));

/** Fails with "User Cancelled." when the user closes the window or says no. */
export async function askForCode(request: CodeRequest): Promise<CodeAnswer> {
  const answer = await (await load()).promptForCode(request);
  if (!answer) throw new Error('User Cancelled.');
  return answer;
}
