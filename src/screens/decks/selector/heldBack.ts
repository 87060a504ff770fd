import type { MiniDeckModel } from '@/model/views';

export const OTHER_CAMPAIGN = 'other_campaign';

interface DeckOffer {
  singleInvestigator?: string;
  /** Codes of those who are in the party already, or out of the campaign for good. */
  hiddenInvestigators: readonly string[];
  hideOtherCampaigns: boolean;
}

/** Why a deck isn't offered. The other campaign comes last, since only that reason can be waived from the list. */
export function heldBack(
  { investigator, campaign_id }: Pick<MiniDeckModel, 'investigator' | 'campaign_id'>,
  offer: DeckOffer,
): string | undefined {
  if (offer.singleInvestigator && offer.singleInvestigator !== investigator) return 'wrong_investigator';
  if (offer.hiddenInvestigators.includes(investigator)) return 'filtered_investigator';
  return offer.hideOtherCampaigns && campaign_id ? OTHER_CAMPAIGN : undefined;
}
