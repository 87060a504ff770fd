import { OAUTH_SITE } from '@/platform/buildSettings';

type FaqAnswer =
  | { changed: false }
  /** Without a text when the card has no FAQ. */
  | { changed: true; text?: string; updated?: string; lastModified?: string };

/** The FAQ of a card from the deck website; `lastModified` is the stored entry's, so that it need not be sent again. */
export async function fetchCardFaq(code: string, lastModified: string | undefined): Promise<FaqAnswer> {
  const response = await fetch(`${OAUTH_SITE}api/public/faq/${encodeURIComponent(code)}.json`, {
    headers: lastModified ? { 'If-Modified-Since': lastModified } : {},
  });
  if (response.status === 304) return { changed: false };
  if (!response.ok) throw new Error(`The deck website answered ${response.status}.`);
  const items: unknown = await response.json();
  if (!Array.isArray(items)) throw new Error('The deck website sent no FAQ.');
  const [item] = items as { text?: string; updated?: { date?: string } }[];
  return {
    changed: true,
    text: item?.text,
    updated: item?.updated?.date,
    lastModified: response.headers.get('Last-Modified') ?? undefined,
  };
}
