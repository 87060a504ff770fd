/*
 * Answers the guide's conditions on investigators and partners from the campaign log. A binary
 * result is one answer for the group, while an investigator result maps each code to the ids of
 * the options that it meets. The usual path is to collect codes, test them and hand both to the
 * helpers of conditionResult, which join them with the options. Whether the codes include
 * eliminated investigators differs from condition to condition and changes the result.
 */
import type {
  CampaignLogInvestigatorCountCondition,
  CheckSuppliesCondition,
  HasCardCondition,
  InvestigatorCampaignLogCardsCondition,
  InvestigatorCondition,
  InvestigatorData,
  PartnerStatusFields,
  StringOption,
  TraumaCondition,
} from '@/content/guides/conditionTypes';
import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import type { GuidedCampaignLog } from './campaignLog';
import {
  type BinaryResult,
  binaryConditionResult,
  boolChoices,
  boolOptions,
  type InvestigatorResult,
  investigatorCardResult,
  investigatorResult,
} from './conditionResult';
import type { EntryList } from './logState';

/** The conditions that look at investigators and partners: their cards, trauma, supplies and statuses. */

// ---- Story cards

/** Whether somebody holds the card, eliminated investigators included. */
export function binaryCardConditionResult(condition: HasCardCondition, log: GuidedCampaignLog): BinaryResult {
  const { card, investigator, options } = condition;
  // Only 'defeated' narrows the holders; any other value of investigator makes no difference here.
  // The holders go along as input, so that effects can address them.
  const holders = log
    .investigatorCodes(true)
    .filter((code) => log.hasCard(code, card) && (investigator !== 'defeated' || log.isDefeated(code)));
  return binaryConditionResult(holders.length > 0, options, holders);
}

export function investigatorCardConditionResult(
  condition: HasCardCondition,
  log: GuidedCampaignLog,
): InvestigatorResult {
  const { card, options } = condition;
  // Unlike the binary form, this asks only those who aren't eliminated.
  const choices = boolChoices(log.investigatorCodes(false), (code) => log.hasCard(code, card), options);
  return investigatorCardResult(choices, boolOptions(options));
}

/**
 * Callers must be ready for both shapes: 'each' gives a result per investigator, and anything
 * else, a missing value included, one for the group.
 */
export const hasCardConditionResult = (condition: HasCardCondition, log: GuidedCampaignLog) =>
  condition.investigator === 'each'
    ? investigatorCardConditionResult(condition, log)
    : binaryCardConditionResult(condition, log);

// ---- Trauma

type KilledTraumaCondition = Exclude<TraumaCondition, { investigator: 'each' }>;
type BasicTraumaCondition = Extract<TraumaCondition, { investigator: 'each' }>;

/**
 * Being defeated or having resigned plays no part; only being killed or insane counts against it.
 */
const isAlive = (code: string, log: GuidedCampaignLog) => !log.isKilled(code) && !log.isInsane(code);

export function killedTraumaConditionResult(condition: KilledTraumaCondition, log: GuidedCampaignLog): BinaryResult {
  const { investigator, trauma, options } = condition;
  const test = (code: string) => {
    switch (trauma) {
      case 'killed':
        return log.isKilled(code);
      case 'insane':
        return log.isInsane(code);
      case 'alive':
        return isAlive(code, log);
      default:
        return false;
    }
  };
  // Except for the lead, the condition speaks of everyone, eliminated or not: with A killed and B
  // alive, 'killed' doesn't hold.
  const codes = investigator === 'lead_investigator' ? [log.leadInvestigatorChoice()] : log.investigatorCodes(true);
  // For an empty list every() is true, so the condition holds when there are no investigators.
  return binaryConditionResult(codes.every(test), options);
}

export function basicTraumaConditionResult(
  condition: BasicTraumaCondition,
  log: GuidedCampaignLog,
): InvestigatorResult {
  const { trauma, options } = condition;
  const test = (code: string) => {
    switch (trauma) {
      case 'mental':
        return log.hasMentalTrauma(code);
      case 'physical':
        return log.hasPhysicalTrauma(code);
      // Whatever is neither mental nor physical is read as the question whether the investigator
      // is alive.
      default:
        return isAlive(code, log);
    }
  };
  return investigatorResult(boolChoices(log.investigatorCodes(false), test, options), boolOptions(options));
}

// ---- Supplies and counts

/** The count of an entry, such as a supply, in an investigator's part of a section. */
export function heldCount(list: EntryList | undefined, id: string): number {
  const held = list?.entries.find((entry) => entry.id === id && entry.type === 'count' && !entry.crossedOut);
  // The type is tested again for the compiler, as find returns an entry of the general type. No
  // matching entry, or only a crossed out one, counts as 0.
  return held?.type === 'count' ? held.count : 0;
}

/** Whether an investigator's part of a section holds a supply. */
export const holdsSupply = (list: EntryList | undefined, id: string): boolean =>
  !!list?.entries.some((entry) => entry.id === id && entry.type === 'count' && !entry.crossedOut && entry.count > 0);

function checkSuppliesAnyConditionResult(condition: CheckSuppliesCondition, log: GuidedCampaignLog): BinaryResult {
  // A section that was never written is read as empty: nobody holds anything, and the condition is
  // answered with no.
  const section = log.investigatorSections[condition.section] ?? {};
  const somebody = log.investigatorCodes(false).some((code) => holdsSupply(section[code], condition.id));
  return binaryConditionResult(somebody, condition.options);
}

export function checkSuppliesAllConditionResult(
  { section: sectionId, id, options }: CheckSuppliesCondition,
  log: GuidedCampaignLog,
): InvestigatorResult {
  const section = log.investigatorSections[sectionId] ?? {};
  // Codes that have a part in the section are asked even if they aren't among the current
  // investigators. Investigators A and B with parts for B and C give A, B and C, each once.
  const codes = [...new Set([...log.investigatorCodes(false), ...Object.keys(section)])];
  const choices = boolChoices(codes, (code) => holdsSupply(section[code], id), options);
  return investigatorCardResult(choices, boolOptions(options));
}

export const checkSuppliesConditionResult = (condition: CheckSuppliesCondition, log: GuidedCampaignLog) =>
  condition.investigator === 'any'
    ? checkSuppliesAnyConditionResult(condition, log)
    : checkSuppliesAllConditionResult(condition, log);

export function campaignLogInvestigatorCountConditionResult(
  condition: CampaignLogInvestigatorCountCondition,
  log: GuidedCampaignLog,
): BinaryResult | InvestigatorResult {
  const { section, investigator, options = [], default_option } = condition;
  const count = (code: string) => {
    const entry = log.investigatorSections[section]?.[code]?.entries.find(
      ({ id, type }) => id === '$count' && type === 'count',
    );
    // Without a '$count' entry the count is 0, so an option for 0 also fits investigators for whom
    // nothing was recorded.
    return entry?.type === 'count' ? entry.count : 0;
  };
  const codes = log.investigatorCodes(false);
  if (investigator === 'any') {
    // The order of the options decides, not that of the investigators. With counts A: 2 and B: 1
    // and options for 1 and then 2, the option for 1 is taken.
    const option = options.find(({ numCondition }) => codes.some((code) => count(code) === numCondition));
    // The decision stays false when the default steps in, although the result then carries an
    // option.
    return { type: 'binary', decision: !!option, option: option ?? default_option };
  }

  const choices: Record<string, string[]> = {};
  for (const code of codes) {
    // Options need the exact number. A count of 2 with options for 1 and 3 falls to the default,
    // and without a default the investigator has no entry at all.
    const matching = options.filter(({ numCondition }) => numCondition === count(code));
    const ids = matching.map(({ numCondition }) => `${numCondition}`);
    if (ids.length) choices[code] = ids;
    else if (default_option) choices[code] = ['default'];
  }
  // The ids must be formed just as in the choices above, or the choices would point to no option.
  return investigatorResult(choices, [
    ...options.map((option) => ({ ...option, id: `${option.numCondition}` })),
    ...(default_option ? [{ ...default_option, id: 'default' }] : []),
  ]);
}

export function investigatorCampaignLogCardsResult(
  { section, id, option }: InvestigatorCampaignLogCardsCondition,
  log: GuidedCampaignLog,
): BinaryResult {
  const cards = log.allCards(section, id) ?? [];
  // A boolCondition that is false or missing turns the question round. With A recorded and B not,
  // true selects A and false selects B; if nothing is recorded, false selects everyone.
  const input = log.investigatorCodes(true).filter((code) => cards.includes(code) === !!option.boolCondition);
  return { type: 'binary', decision: input.length > 0, option: input.length ? option : undefined, input };
}

// ---- Partners

export function partnerStatusConditionResult(
  { section, partner, fixed_partner, operation, status, options }: PartnerStatusFields,
  log: GuidedCampaignLog,
): InvestigatorResult {
  // Unless any partner will do, at most the fixed one remains; a code that the section doesn't
  // know leaves the list empty.
  const partners = log.campaignGuide
    .campaignLogPartners(section)
    .filter(({ code }) => partner === 'any' || code === fixed_partner);
  const passing = new Set(
    partners
      .filter((candidate) => {
        const has = (one: string) => log.hasPartnerStatus(section, candidate, one);
        // With two statuses asked for and a partner who has one of them, 'any' passes and every
        // other operation fails.
        return operation === 'any' ? status.some(has) : status.every(has);
      })
      .map(({ code }) => code),
  );
  // Partners that fail stay in the list, so that an option for the negative case can apply to
  // them.
  const codes = partners.map(({ code }) => code);
  return investigatorResult(
    boolChoices(codes, (code) => passing.has(code), options),
    boolOptions(options),
  );
}

// ---- Who the investigators are

function matchesData(card: Card, kind: InvestigatorData, text: string): boolean {
  switch (kind) {
    case 'trait':
      // The # on both sides makes only whole traits match: 'Ally' is looked up as '#ally#' and not
      // found inside a longer trait. Upper and lower case don't matter here, unlike for faction
      // and code.
      return !!card.real_traits_normalized?.includes(`#${text.toLowerCase()}#`);
    case 'faction':
      return factionCode(card) === text;
    case 'code':
      return card.code === text;
    default:
      return false;
  }
}

/** The investigators that match an option, with the options that they match. */
export const investigatorConditionMatches = (
  { investigator_data, options = [] }: { investigator_data: InvestigatorData; options?: StringOption[] },
  log: GuidedCampaignLog,
  excluded: string[] = [],
): { code: string; options: StringOption[] }[] =>
  log
    .investigators(false)
    .filter(({ code }) => !excluded.includes(code))
    .map((card) => ({
      code: card.code,
      options: options.filter(({ condition }) => matchesData(card, investigator_data, condition)),
    }))
    .filter((match) => match.options.length > 0);

export function investigatorConditionResult(
  condition: InvestigatorCondition,
  log: GuidedCampaignLog,
): InvestigatorResult {
  const matches = investigatorConditionMatches(condition, log);
  // The condition text doubles as the option id. An investigator who matches the options 'seeker'
  // and 'mystic' gets both as choices; whoever matches none has no entry.
  const choices = matches.map(({ code, options }) => [code, options.map((option) => option.condition)]);
  const options = (condition.options ?? []).map((option) => ({ ...option, id: option.condition }));
  return investigatorResult(Object.fromEntries(choices), options);
}
