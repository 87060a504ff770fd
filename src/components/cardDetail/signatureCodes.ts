import type { Card } from '@/model/card';
import { INVESTIGATOR_SIDE_CARDS } from '@/model/cardCodes';

const sideCodes = (investigator: Card | undefined): string[] => {
  const { front, back } = (investigator && INVESTIGATOR_SIDE_CARDS[investigator.code]) ?? {};
  return [...(front?.codes ?? []), ...(back?.codes ?? [])];
};

/** Codes of the cards that come with an investigator. Those of the parallel version are among the required ones. */
export function signatureCodes(investigator: Card, parallelInvestigator: Card | undefined) {
  const requirements = investigator.deck_requirements?.card ?? [];
  const parallel = sideCodes(parallelInvestigator);
  const own = [...requirements.flatMap(({ code }) => code || []), ...sideCodes(investigator)];
  return {
    parallel,
    required: [...new Set([...own, ...parallel])],
    alternates: [...new Set(requirements.flatMap(({ alternates }) => alternates))],
  };
}
