import { translate } from '@/content/i18n/translate';
import { OAUTH_SITE } from '@/platform/buildSettings';
import { watchedFetch } from '../watchedFetch';

/** Fields without a value are left out. */
export type Form = Readonly<Record<string, string | number | undefined>>;

const encodeParams = (form: Form): string =>
  Object.entries(form)
    .flatMap(([name, value]) => (value === undefined ? [] : `${encodeURIComponent(name)}=${encodeURIComponent(value)}`))
    .join('&');

export const withForm = (method: 'POST' | 'PUT', form: Form): RequestInit => ({
  method,
  headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' },
  body: encodeParams(form),
});

export interface Answer {
  status: number;
  lastModified?: string;
  /** Nothing when it is no JSON. */
  body: unknown;
}

export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** What the device says of a failed request isn't passed on: it may quote the address, and so the token. */
export async function ask(path: string, options?: RequestInit): Promise<Answer> {
  try {
    const response = await watchedFetch(`${OAUTH_SITE}${path}`, options);
    const lastModified = response.headers.get('Last-Modified') || undefined;
    return { status: response.status, lastModified, body: parseJson(await response.text()) };
  } catch {
    throw new Error(translate`VodarozER can't be reached. Check your connection and try again.`);
  }
}
