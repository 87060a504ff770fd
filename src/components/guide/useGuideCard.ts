import type { CampaignGuide } from '@/guide/campaignGuide';
import type { Card } from '@/model/card';
import { useSingleCard } from '@/state/cards/cardQueries';

/** What the guide's sentences need of a card. */
export type GuideCard = Pick<Card, 'name' | 'gender' | 'advanced'>;

/** A card of the database, else one that only the campaign's script knows; `loading` while there is neither yet. */
export function useGuideCard(
  code: string,
  campaignGuide: CampaignGuide,
  kind: 'player' | 'encounter' = 'encounter',
): [card: GuideCard | undefined, loading: boolean] {
  const [stored, loading] = useSingleCard(code, kind);
  const card = stored ?? campaignGuide.card(code);
  return [card, !card && loading];
}

export interface Wordings {
  text: string;
  masculineText?: string;
  feminineText?: string;
  nonbinaryText?: string;
}

/** The wording that fits the card's gender, with its name for the first "#name#" and the count for the first "#X#". */
export function cardSentence(wordings: Wordings, { name, gender }: GuideCard, count?: number): string {
  const { text, masculineText, feminineText, nonbinaryText } = wordings;
  const byGender: Record<string, string | undefined> = { m: masculineText, f: feminineText, nb: nonbinaryText };
  const named = (byGender[gender ?? ''] || text).replace('#name#', () => name);
  return count === undefined ? named : named.replace('#X#', `${count}`);
}
