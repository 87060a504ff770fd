import type { CampaignLogCondition, ChoiceCondition } from '@/content/guides/conditionTypes';
import type {
  ChoiceBody,
  GuideChoice,
  InvestigatorChoiceInput,
  InvestigatorGuideChoice,
} from '@/content/guides/inputTypes';
import type { GuidedCampaignLog } from './campaignLog';
import type { BinaryResult } from './conditionResult';
import {
  campaignDataChaosBagConditionResult,
  campaignDataInvestigatorConditionResult,
  campaignDataInvestigatorStatusConditionResult,
  campaignDataScenarioConditionResult,
  campaignDataStandaloneConditionResult,
  campaignLogConditionResult,
  campaignLogCountConditionResult,
  investigatorChoiceConditionResult,
  locationConditionResult,
  multiConditionResult,
  scarletKeyConditionResult,
} from './conditions';
import { binaryCardConditionResult, partnerStatusConditionResult } from './investigatorConditions';

/**
 * Which choices a question offers. The prompts draw these lists and the engine reads recorded positions against them,
 * so both must ask here, with the campaign log of the question's step.
 */

const asBinary = ({ option }: { option?: BinaryResult['option'] }): BinaryResult => ({
  type: 'binary',
  decision: !!option,
  option,
});

/** The condition of a choice, answered for the whole group. */
function calculateBinaryConditionResult(condition: ChoiceCondition, log: GuidedCampaignLog): BinaryResult {
  switch (condition.type) {
    case 'has_card':
      return binaryCardConditionResult(condition, log);
    case 'campaign_log':
    case 'campaign_log_section_exists':
      return campaignLogConditionResult(condition, log);
    case 'campaign_log_count':
      return asBinary(campaignLogCountConditionResult(condition, log));
    case 'multi':
      return multiConditionResult(condition, log);
    case 'location':
      return locationConditionResult(condition, log);
    case 'scarlet_key':
      return scarletKeyConditionResult(condition, log);
    case 'partner_status':
      return asBinary({ option: partnerStatusConditionResult(condition, log).options[0] });
    case 'campaign_data':
      switch (condition.campaign_data) {
        case 'investigator':
          return campaignDataInvestigatorConditionResult(condition, log);
        case 'investigator_status':
          return campaignDataInvestigatorStatusConditionResult(condition, log);
        case 'scenario_completed':
        case 'scenario_replayed':
        case 'next_scenario':
          return campaignDataScenarioConditionResult(condition, log);
        case 'standalone':
          return campaignDataStandaloneConditionResult(condition, log);
        case 'chaos_bag':
          return asBinary(campaignDataChaosBagConditionResult(condition, log));
      }
  }
}

export type DisplayChoice = GuideChoice & {
  /** The choice isn't offered; it takes no position. */
  conditionHidden?: boolean;
};

/** The choices that are offered; with `keepHidden` all of them, the others marked. */
export function chooseOneInputChoices(
  choices: readonly GuideChoice[],
  log: GuidedCampaignLog,
  keepHidden = false,
): DisplayChoice[] {
  const marked = choices.map((choice): DisplayChoice => {
    if (!choice.condition) return choice;
    return { ...choice, conditionHidden: !calculateBinaryConditionResult(choice.condition, log).option };
  });
  return keepHidden ? marked : marked.filter(({ conditionHidden }) => !conditionHidden);
}

type InvestigatorChoiceOptions = { choices: InvestigatorGuideChoice[] } & (
  | { type: 'universal' }
  /** Investigator code to the positions of the choices offered; whoever is offered none has no entry. */
  | { type: 'personalized'; perCode: Record<string, number[]> }
);

/** The codes of those to whom the question is put. */
export function askedInvestigators(input: InvestigatorChoiceInput, log: GuidedCampaignLog): string[] {
  const qualifying = input.condition && investigatorChoiceConditionResult(input.condition, log);
  if (qualifying) return Object.keys(qualifying.investigatorChoices);
  const codes = log.investigatorCodes(false);
  if (input.investigator === 'resigned') return codes.filter((code) => log.resigned(code));
  if (input.investigator === 'defeated') return codes.filter((code) => log.isDefeated(code));
  if (input.investigator === 'not_defeated') return codes.filter((code) => !log.isDefeated(code));
  return codes;
}

export function investigatorChoiceInputChoices(
  input: InvestigatorChoiceInput,
  log: GuidedCampaignLog,
): InvestigatorChoiceOptions {
  const { choices } = input;
  if (!choices.some(({ condition }) => condition)) return { type: 'universal', choices };
  const asked = askedInvestigators(input, log);
  const perCode: Record<string, number[]> = {};
  choices.forEach(({ condition }, position) => {
    const qualifying = condition && investigatorChoiceConditionResult(condition, log).investigatorChoices;
    for (const code of asked) {
      if (qualifying && !qualifying[code]?.length) continue;
      perCode[code] = [...(perCode[code] ?? []), position];
    }
  });
  return { type: 'personalized', perCode, choices };
}

/** Whether a card may be chosen; only conditions on the recorded cards themselves leave any out. */
export function calculateCardChoiceResult(
  { id, section, options }: CampaignLogCondition,
  log: GuidedCampaignLog,
  code: string,
): boolean {
  if (id !== '$input_value') return true;
  const recorded = !!log.allCards(section)?.includes(code);
  return !!options?.some(({ boolCondition }) => boolCondition === recorded);
}

/** The text of a choice that an investigator of the given gender took. */
export function selectedDisplayChoiceText(choice: ChoiceBody, gender?: string): string | undefined {
  const { selected_text, text } = choice;
  const gendered: Record<string, (string | undefined)[]> = {
    f: [choice.selected_feminine_text, choice.feminine_text],
    nb: [choice.selected_nonbinary_text, choice.nonbinary_text],
  };
  return [...(gendered[gender ?? ''] ?? []), selected_text, text].find(Boolean);
}
