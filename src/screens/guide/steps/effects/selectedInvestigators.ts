import type { InvestigatorSelector } from '@/content/guides/effectTypes';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { Card } from '@/model/card';

/** How an effect names those that it concerns. */
export interface Selection {
  investigator?: InvestigatorSelector;
  /** With "lead_investigator": they may decline. */
  optional?: boolean;
  input?: readonly string[];
  fixedInvestigator?: string;
}

export const asksForInvestigator = ({ investigator, optional }: Selection): boolean =>
  investigator === 'choice' ||
  investigator === 'any' ||
  investigator === 'any_resigned' ||
  (investigator === 'lead_investigator' && !!optional);

/** Of those still in play, the lead investigator first. `chosen` is the players' answer, where one is asked for. */
export function selectedInvestigators(selection: Selection, log: GuidedCampaignLog, chosen?: string): Card[] {
  const concerns = (code: string): boolean => {
    if (asksForInvestigator(selection)) return code === chosen;
    switch (selection.investigator) {
      case 'all':
        return true;
      case 'lead_investigator':
        return code === log.leadInvestigatorChoiceSafe();
      case 'resigned':
        return log.resigned(code);
      case 'not_resigned':
        return !log.resigned(code);
      case 'defeated':
        return log.isDefeated(code);
      case 'not_defeated':
        return !log.isDefeated(code);
      case '$input_value':
        return !!selection.input?.includes(code);
      case '$fixed_investigator':
        return code === selection.fixedInvestigator;
      default:
        return false;
    }
  };
  // a script may name investigators before any are chosen
  return log.investigatorCodesSafe().length ? log.investigators(false).filter(({ code }) => concerns(code)) : [];
}
