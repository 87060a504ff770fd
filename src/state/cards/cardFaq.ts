import type { FaqEntry } from '@/model/card';
import { fetchCardFaq } from '@/sync/cardFaq';
import { cardDatabase } from './database';

/** The stored FAQ entry; with an empty text for a card without FAQ, nothing for one that was never fetched. */
export const storedFaqEntry = (code: string): Promise<FaqEntry | undefined> => cardDatabase().getFaqEntry(code);

/** Brings the stored entry up to date and tells whether the card has one. A failure leaves it as it is. */
export async function getFaqEntry(code: string): Promise<boolean> {
  const stored = await storedFaqEntry(code);
  const answer = await fetchCardFaq(code, stored?.lastModified);
  if (!answer.changed) return true;
  const { text = '', updated = '', lastModified } = answer;
  await cardDatabase().saveFaqEntry({ code, text, updated, fetched: new Date(), lastModified });
  return !!answer.text;
}
