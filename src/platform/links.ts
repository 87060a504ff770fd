import { openLink } from './openLink';

/** Opens a web page in the system's browser. Other kinds of link are refused: they could start anything. */
export async function openInBrowser(url: string): Promise<void> {
  if (!/^https?:\/\//i.test(url)) throw new Error(`Not a web page: ${url}`);
  await openLink(url);
}

/** Opens a new mail in the user's mail app. */
export const writeMail = (address: string, subject = ''): Promise<void> =>
  openLink(`mailto:${address}${subject && `?subject=${encodeURIComponent(subject)}`}`);
