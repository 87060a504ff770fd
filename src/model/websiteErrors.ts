/** What calls of the deck website fail with. */

/** No token can be had. A write fails so only after the user was offered a new sign-in. */
export const BAD_ACCESS_TOKEN = 'badAccessToken';
export const NOT_FOUND = 'Not Found';

/** An answer that the app can't use. Its message is a code word rather than a sentence. */
export class WebsiteError extends Error {}

export const failedWith = (error: unknown, message: string): boolean =>
  error instanceof Error && error.message === message;
