/*
 * Answers one condition of a guide script at a time with a result that carries the value found and
 * the option it selects. conditionResult picks an evaluator by type, and campaign data and
 * scenario data branch once more by their own kind; the evaluator reads the log and passes the
 * value to a builder for binary, number or string results. multiConditionResult calls back into
 * conditionResult for its parts, while countsInMulti keeps a nested multi out.
 * investigatorChoiceConditionResult is a second way in: it reuses the same evaluators but answers
 * with investigators instead of one option for the group.
 */
import type {
  CampaignDataCondition,
  CampaignLogCardsCondition,
  CampaignLogCardsSwitchCondition,
  CampaignLogCondition,
  CampaignLogCountCondition,
  CampaignLogSectionExistsCondition,
  GuideCondition,
  GuideOperand,
  InvestigatorChoiceCondition,
  LocationCondition,
  MathCondition,
  MultiCondition,
  ScarletKeyCondition,
  ScarletKeyCountCondition,
  ScenarioDataCondition,
} from '@/content/guides/conditionTypes';
import type { GuidedCampaignLog } from './campaignLog';
import {
  type BinaryResult,
  binaryConditionResult,
  type ConditionResult,
  type InvestigatorResult,
  investigatorResult,
  type NumberResult,
  numberConditionResult,
  type StringResult,
  selectsOption,
  stringConditionResult,
} from './conditionResult';
import {
  basicTraumaConditionResult,
  campaignLogInvestigatorCountConditionResult,
  checkSuppliesConditionResult,
  hasCardConditionResult,
  investigatorCampaignLogCardsResult,
  investigatorCardConditionResult,
  investigatorConditionMatches,
  investigatorConditionResult,
  killedTraumaConditionResult,
  partnerStatusConditionResult,
} from './investigatorConditions';
import { parseScenarioId } from './scenarioId';

/** Evaluates the conditions of guide scripts against the campaign log reached at their step. */

// ---- Campaign log

export function campaignLogConditionResult(
  condition: CampaignLogCondition | CampaignLogSectionExistsCondition | CampaignLogCardsCondition,
  log: GuidedCampaignLog,
): BinaryResult {
  const { type, section, options } = condition;
  // A section check has no id, so it must return before id is read below.
  if (type === 'campaign_log_section_exists') return binaryConditionResult(log.sectionExists(section), options);
  const { id } = condition;
  const recorded = log.check(section, id);
  if (type === 'campaign_log') return binaryConditionResult(recorded, options);
  // The decision is the same as for a plain entry; the recorded cards and their counts go along
  // with it for the option to work on.
  return binaryConditionResult(recorded, options, log.allCards(section, id), log.allCardCounts(section, id));
}

export const campaignLogCountConditionResult = (
  { section, id, options, default_option }: CampaignLogCountCondition,
  log: GuidedCampaignLog,
): NumberResult => numberConditionResult(log.count(section, id), options, default_option);

function campaignLogCardsSwitchResult(
  { section, id, options }: CampaignLogCardsSwitchCondition,
  log: GuidedCampaignLog,
): StringResult {
  // Where the log has no cards the list is empty, so no option matches and the result carries an
  // empty string.
  const cards = log.allCards(section, id) ?? [];
  // Options are tried in the script's order, not the log's. With cards x and y recorded and
  // options for y, then x, the option for y applies, while the string still reports x, the first
  // card.
  const option = options?.find(({ condition }) => cards.includes(condition));
  return { type: 'string', string: cards[0] ?? '', option };
}

// ---- Campaign data

type CampaignData<Kind extends CampaignDataCondition['campaign_data']> = Extract<
  CampaignDataCondition,
  { campaign_data: Kind }
>;
type CampaignDataScenarioCondition = CampaignData<'scenario_completed' | 'scenario_replayed' | 'next_scenario'>;

export function campaignDataScenarioConditionResult(
  condition: CampaignDataScenarioCondition,
  log: GuidedCampaignLog,
): BinaryResult {
  // All three kinds come down to a yes or no: a status equal to 'completed', a replay count above
  // zero, or something left to play.
  const { nextScenario, scenarioReplayCount } = log.campaignData;
  switch (condition.campaign_data) {
    case 'scenario_completed':
      return binaryConditionResult(log.scenarioStatus(condition.scenario) === 'completed', condition.options);
    case 'scenario_replayed':
      return binaryConditionResult((scenarioReplayCount[condition.scenario] ?? 0) > 0, condition.options);
    default: {
      const { scenarioId = '', replayAttempt = 0 } = log.scenarioId ? parseScenarioId(log.scenarioId) : {};
      // A replay is waiting while the current attempt is below the number of replays on record.
      // With one replay recorded, attempt 0 gives 0 < 1 and the answer is yes; during attempt 1 it
      // is 1 < 1 and the answer is no. A scenario without a record counts as zero replays.
      const waitsForReplay = replayAttempt < (scenarioReplayCount[scenarioId] ?? 0);
      return binaryConditionResult(nextScenario.length > 0 || waitsForReplay, condition.options);
    }
  }
}

/**
 * A token that the bag doesn't list counts as 0, so an option for 0 can still match.
 */
export const campaignDataChaosBagConditionResult = (
  { token, options, default_option }: CampaignData<'chaos_bag'>,
  log: GuidedCampaignLog,
): NumberResult => numberConditionResult(log.chaosBag[token] ?? 0, options, default_option);

/**
 * The minimum is inclusive: version 3 satisfies a min_version of 3.
 */
const campaignDataVersionConditionResult = (
  { min_version, options }: CampaignData<'version'>,
  log: GuidedCampaignLog,
): BinaryResult => binaryConditionResult(log.guideVersion >= min_version, options);

export const campaignDataStandaloneConditionResult = (
  { options }: CampaignData<'standalone'>,
  log: GuidedCampaignLog,
): BinaryResult => binaryConditionResult(log.campaignData.standalone, options);

/**
 * One investigator who isn't eliminated is enough. An empty group gives false, and so does any
 * other status, without a look at the investigators.
 */
export const campaignDataInvestigatorStatusConditionResult = (
  { status, options }: CampaignData<'investigator_status'>,
  log: GuidedCampaignLog,
): BinaryResult =>
  binaryConditionResult(
    status === 'not_eliminated' && log.investigators(true).some((card) => !log.isEliminated(card)),
    options,
  );

/** When several investigators match, the last one's option applies: codes of digits first, then the others. */
export function campaignDataInvestigatorConditionResult(
  condition: CampaignData<'investigator'>,
  log: GuidedCampaignLog,
): BinaryResult {
  const matches = investigatorConditionMatches(condition, log, condition.exclude_investigators);
  // Nobody matching is the one case that uses default_option; a match without options of its own
  // leaves the option undefined.
  if (!matches.length) return { type: 'binary', decision: false, option: condition.default_option };
  // A code with a leading zero is not a number here, although it has digits only. Codes 60101,
  // 01001 and 12 are therefore ordered 12, 60101, 01001, and the option of 01001 applies.
  // JavaScript lists integer-like object keys ahead of the others in the same way.
  const isNumber = ({ code }: { code: string }) => /^[1-9]\d*$/.test(code);
  const numbered = matches.filter(isNumber).sort((a, b) => Number(a.code) - Number(b.code));
  // The remaining matches keep the order in which they were found, so that order decides who comes
  // last whenever there is one of them.
  const ordered = [...numbered, ...matches.filter((match) => !isNumber(match))];
  return {
    type: 'binary',
    decision: true,
    option: ordered.at(-1)?.options[0],
    input: ordered.map(({ code }) => code),
  };
}

/**
 * There is no default case: with strict null checks, a new kind of campaign data fails to compile
 * until it gets a case here. The other switches without a default work alike.
 */
function campaignDataConditionResult(condition: CampaignDataCondition, log: GuidedCampaignLog): ConditionResult {
  switch (condition.campaign_data) {
    case 'linked_campaign':
      return binaryConditionResult(log.linked, condition.options);
    case 'version':
      return campaignDataVersionConditionResult(condition, log);
    case 'cycle':
      return stringConditionResult(log.campaignGuide.campaignCycleCode(), condition.options);
    case 'difficulty':
      // A campaign without a difficulty is treated as 'standard', so scripts need no option for a
      // missing one.
      return stringConditionResult(log.campaignData.difficulty ?? 'standard', condition.options);
    case 'standalone':
      return campaignDataStandaloneConditionResult(condition, log);
    case 'chaos_bag':
      return campaignDataChaosBagConditionResult(condition, log);
    case 'investigator_status':
      return campaignDataInvestigatorStatusConditionResult(condition, log);
    case 'investigator':
      return campaignDataInvestigatorConditionResult(condition, log);
    case 'scenario_completed':
    case 'scenario_replayed':
    case 'next_scenario':
      return campaignDataScenarioConditionResult(condition, log);
  }
}

// ---- Scenario data

type ScenarioData<Kind extends ScenarioDataCondition['scenario_data']> = Extract<
  ScenarioDataCondition,
  { scenario_data: Kind }
>;

function investigatorStatusConditionResult(
  { investigator, options }: ScenarioData<'investigator_status'>,
  log: GuidedCampaignLog,
): BinaryResult {
  // The flag for the group differs between the cases. Only 'defeated' asks with true, which keeps
  // the killed and the insane among those it looks at; the other two ask with false.
  switch (investigator) {
    case 'defeated':
      // Whoever was killed or driven insane was defeated, too.
      return binaryConditionResult(
        log.investigators(true).some(({ code }) => log.isDefeated(code)),
        options,
      );
    // This is not the opposite of 'defeated', since each case needs just one investigator. With
    // two players of whom one was defeated, both conditions hold.
    case 'not_defeated':
      return binaryConditionResult(
        log.investigatorCodes(false).some((code) => !log.isDefeated(code)),
        options,
      );
    // Whatever is neither 'defeated' nor 'not_defeated' asks whether somebody resigned.
    default:
      return binaryConditionResult(
        log.investigatorCodes(false).some((code) => log.resigned(code)),
        options,
      );
  }
}

/**
 * The status chooses the list of investigators, and the decision is whether the fixed one is in
 * it.
 */
const fixedInvestigatorStatusConditionResult = (
  { fixed_investigator, status, options }: ScenarioData<'fixed_investigator_status'>,
  log: GuidedCampaignLog,
): BinaryResult => binaryConditionResult(log.getInvestigators(status).includes(fixed_investigator), options);

function scenarioDataConditionResult(condition: ScenarioDataCondition, log: GuidedCampaignLog): ConditionResult {
  switch (condition.scenario_data) {
    case 'player_count':
      return numberConditionResult(log.playerCount(), condition.options);
    case 'resolution':
      return stringConditionResult(log.resolution(), condition.options);
    case 'has_resolution':
      return binaryConditionResult(log.hasResolution(), condition.options);
    case 'fixed_investigator_status':
      return fixedInvestigatorStatusConditionResult(condition, log);
    case 'investigator_status':
      return investigatorStatusConditionResult(condition, log);
  }
}

// ---- Map and keys

export function locationConditionResult(condition: LocationCondition, log: GuidedCampaignLog): BinaryResult {
  const { location, status, options } = condition;
  const { scarlet } = log.campaignData;
  // 'visited' looks through all the places recorded so far; any other status compares with the
  // present location only.
  const decision = status === 'visited' ? scarlet.visitedLocations.includes(location) : scarlet.location === location;
  return binaryConditionResult(decision, options);
}

export function scarletKeyConditionResult(condition: ScarletKeyCondition, log: GuidedCampaignLog): BinaryResult {
  // A key without an entry, or without a holder of this status, gives false and an empty input.
  // Otherwise the holder is the only input, so the option can act on whoever has the key.
  const holder = log.campaignData.scarlet.keyStatus[condition.scarlet_key]?.[condition.status];
  return binaryConditionResult(!!holder, condition.options, holder ? [holder] : []);
}

function scarletKeyCountConditionResult(
  { status, options, default_option }: ScarletKeyCountCondition,
  log: GuidedCampaignLog,
): NumberResult {
  // An enemy takes precedence, so a key with both holders counts once, as the enemy's. Of three
  // keys held by an enemy, by both and by an investigator, 'enemy' counts two and any other status
  // one.
  const held = Object.values(log.campaignData.scarlet.keyStatus).filter(({ enemy, investigator }) =>
    status === 'enemy' ? enemy : investigator && !enemy,
  );
  return numberConditionResult(held.length, options, default_option);
}

// ---- Numbers

export function getOperand(operand: GuideOperand, log: GuidedCampaignLog): number {
  // Reduces each kind of operand to a plain number, so the math conditions needn't know where it
  // came from.
  switch (operand.type) {
    case 'campaign_log_count':
      // An operand without an id stands for the section's own '$count' entry.
      return log.count(operand.section, operand.id ?? '$count');
    case 'chaos_bag':
      return log.chaosBag[operand.token] ?? 0;
    case 'constant':
      return operand.value;
    case 'most_xp_earned': {
      const earned = log.investigatorCodes(false).map((code) => log.earnedXp(code));
      // Math.max without arguments returns -Infinity, hence the 0 for an empty group.
      return earned.length ? Math.max(...earned) : 0;
    }
    case 'partner_status':
      // The operand is the number of investigators who have an entry among the choices, not the
      // number of options they match.
      return Object.keys(partnerStatusConditionResult(operand, log).investigatorChoices).length;
    case 'scenario_data':
      return log.playerCount();
  }
}

const mathEqualsConditionResult = (
  { opA, opB, options }: Extract<MathCondition, { operation: 'equals' }>,
  log: GuidedCampaignLog,
): BinaryResult => binaryConditionResult(getOperand(opA, log) === getOperand(opB, log), options);

function mathConditionResult(condition: MathCondition, log: GuidedCampaignLog): BinaryResult | NumberResult {
  // Equality is settled first because it gives a binary result; the operations below all give
  // numbers.
  if (condition.operation === 'equals') return mathEqualsConditionResult(condition, log);
  const a = getOperand(condition.opA, log);
  const b = getOperand(condition.opB, log);
  switch (condition.operation) {
    case 'sum':
      return numberConditionResult(a + b, condition.options, condition.default_option);
    case 'divide':
      // Rounds down, not towards zero: 7 by 2 gives 3, and -1 by 2 gives -1.
      return numberConditionResult(Math.floor(a / b), condition.options, condition.default_option);
    case 'compare':
      // The option is chosen by the sign, -1, 0 or 1, and then the number is replaced by the real
      // difference. For 5 and 2 the option for 1 applies and the number is 3. The spread has to
      // come first, or the sign would overwrite the difference.
      return { ...numberConditionResult(Math.sign(a - b), condition.options), number: a - b };
  }
}

// ---- Several conditions

/** The conditions that count among several; each of the others adds nothing. */
function countsInMulti(condition: GuideCondition): boolean {
  // A type listed as false can't help to reach the required count, whatever its result would be.
  // As 'multi' is one of them, the recursion through conditionResult ends after one level.
  switch (condition.type) {
    case 'campaign_log':
    case 'campaign_log_section_exists':
    case 'campaign_log_count':
    case 'has_card':
    case 'partner_status':
    case 'scarlet_key':
    case 'scarlet_key_count':
    case 'math':
      return true;
    case 'trauma':
      // Only the form that conditionResult sends to basicTraumaConditionResult counts.
      return condition.investigator === 'each';
    case 'campaign_data':
      return condition.campaign_data !== 'linked_campaign';
    case 'scenario_data':
      return ['resolution', 'player_count', 'investigator_status'].includes(condition.scenario_data);
    case 'campaign_log_cards':
    case 'campaign_log_cards_switch':
    case 'campaign_log_investigator_count':
    case 'investigator_campaign_log_cards':
    case 'check_supplies':
    case 'investigator':
    case 'location':
    case 'multi':
      return false;
  }
}

export function multiConditionResult({ conditions = [], count, options }: MultiCondition, log: GuidedCampaignLog) {
  // The type is tested first, so conditions that don't count are never evaluated. The others are
  // judged by selectsOption on their result, not by a decision, which number and string results
  // don't have.
  const selecting = conditions.filter(
    (condition) => countsInMulti(condition) && selectsOption(conditionResult(condition, log)),
  );
  // Reaching the count is enough: with a count of 2, two or three selecting conditions out of
  // three both give true.
  return binaryConditionResult(selecting.length >= count, options);
}

// ---- All of them

export function conditionResult(condition: GuideCondition, log: GuidedCampaignLog): ConditionResult {
  switch (condition.type) {
    case 'campaign_log':
    case 'campaign_log_section_exists':
    case 'campaign_log_cards':
      return campaignLogConditionResult(condition, log);
    case 'campaign_log_count':
      return campaignLogCountConditionResult(condition, log);
    case 'campaign_log_cards_switch':
      return campaignLogCardsSwitchResult(condition, log);
    case 'campaign_log_investigator_count':
      return campaignLogInvestigatorCountConditionResult(condition, log);
    case 'investigator_campaign_log_cards':
      return investigatorCampaignLogCardsResult(condition, log);
    case 'check_supplies':
      return checkSuppliesConditionResult(condition, log);
    case 'has_card':
      return hasCardConditionResult(condition, log);
    case 'trauma':
      // Everything other than 'each' goes to the evaluator for killed investigators.
      return condition.investigator === 'each'
        ? basicTraumaConditionResult(condition, log)
        : killedTraumaConditionResult(condition, log);
    case 'partner_status':
      return partnerStatusConditionResult(condition, log);
    case 'investigator':
      return investigatorConditionResult(condition, log);
    case 'campaign_data':
      return campaignDataConditionResult(condition, log);
    case 'scenario_data':
      return scenarioDataConditionResult(condition, log);
    case 'location':
      return locationConditionResult(condition, log);
    case 'scarlet_key':
      return scarletKeyConditionResult(condition, log);
    case 'scarlet_key_count':
      return scarletKeyCountConditionResult(condition, log);
    case 'math':
      return mathConditionResult(condition, log);
    case 'multi':
      return multiConditionResult(condition, log);
  }
}

/** The investigators that qualify for a choice: those with an entry in the result. */
export function investigatorChoiceConditionResult(
  condition: InvestigatorChoiceCondition,
  log: GuidedCampaignLog,
): InvestigatorResult {
  // Gives every listed code the same single choice. An empty list leaves no entries, which means
  // that nobody qualifies.
  const qualify = (codes: string[], id: string): InvestigatorResult =>
    investigatorResult(Object.fromEntries(codes.map((code) => [code, [id]])), []);
  // For conditions about the campaign as a whole: either all the investigators of the log qualify
  // or none does.
  const everybodyIf = (all: boolean, id: string) => qualify(all ? log.investigatorCodes(false) : [], id);
  switch (condition.type) {
    case 'has_card':
      return investigatorCardConditionResult(condition, log);
    case 'trauma':
      return basicTraumaConditionResult(condition, log);
    case 'investigator':
      return investigatorConditionResult(condition, log);
    case 'multi':
      // A multi has no id of its own to offer, so its choice is called 'true'.
      return everybodyIf(multiConditionResult(condition, log).decision, 'true');
    case 'campaign_log':
      return everybodyIf(selectsOption(campaignLogConditionResult(condition, log)), condition.id);
    case 'campaign_log_cards': {
      const cards = log.allCards(condition.section, condition.id);
      // Each investigator's own code is looked up among the recorded cards and must agree with an
      // option. An option with boolCondition false admits those who are not recorded; with options
      // for both true and false, everybody qualifies.
      const codes = log
        .investigatorCodes(false)
        .filter((code) => condition.options?.some((option) => option.boolCondition === cards?.includes(code)));
      // Without a card list nobody qualifies, not even under an option for false.
      return qualify(cards ? codes : [], condition.id);
    }
  }
}
