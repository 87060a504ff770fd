/*
 * Answers questions about one campaign's script: its rules and corrections, its scenarios, the way
 * from one scenario to the next, and the names of log entries. It holds only the content given to
 * the constructor; the progress of the players comes in as arguments, through two narrow
 * interfaces. Scenario lookups search the campaign's own script before the side campaign. Ids may
 * carry a replay number, which has to be parsed off before they are compared with the script. A
 * scenario found nowhere raises an error that asks for an update, while most optional content
 * falls back to an empty value.
 */
import type { CampaignAchievement, CampaignMap } from '@/content/guides/mapTypes';
import type {
  CampaignScript,
  CardErratum,
  Errata,
  FaqQuestion,
  GuideCampaignCard,
  GuideCustomData,
  GuideLogPartner,
  GuideLogSection,
  GuideRule,
  GuideScenario,
  LogEntrySet,
  LogEntryText,
  LogSupply,
} from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import type { StartSideScenarioInput } from '@/model/campaign';
import type { GuideCampaignData, ScenarioStatus } from './logState';
import { CAMPAIGN_SETUP_ID, type ParsedScenarioId, parseScenarioId } from './scenarioId';
import { getCustomScenario, insertCustomPlayScenarioStep } from './sideScenarios';

/** A card code, wherever it stands in a text. */
export const CARD_REGEX = /\d{5}[a-z]?/;

/**
 * The section whose entries all other sections share; logEntry turns to it when a section lacks an
 * entry itself.
 */
const INPUT_VALUE = '$input_value';

/**
 * A function, so that the text is translated when it is needed and not once when the module loads.
 */
export const campaignUpdateRequiredMessage = () => translate`An app update is required to access this campaign.`;

/** The campaign names a scenario that this version of the app doesn't hold. */
export class CampaignUpdateRequiredError extends Error {
  override name = 'CampaignUpdateRequiredError';
  constructor() {
    super(campaignUpdateRequiredMessage());
  }
}

export interface ScenarioLookup {
  id: ParsedScenarioId;
  scenario: GuideScenario;
  /** A scenario of the side campaign, or one that the players added. */
  side: boolean;
}

/** What a log entry is called; `section` is the section's title. */
type LogEntryInfo = { section: string } & (
  | { type: 'supplies'; supply: LogSupply }
  | { type: 'investigator_count' }
  | { type: 'section_count' }
  | { type: 'card'; code: string }
  | { type: 'text'; text: string; feminineText?: string; nonbinaryText?: string }
);

/** The part of a campaign log that decides which scenario comes next. */
interface CampaignProgress {
  /**
   * Undefined before the first scenario; nextScenario then answers with the campaign's setup.
   */
  readonly scenarioId?: string;
  /**
   * A list of scenarios here replaces the one in the script; when it is undefined, the script's
   * applies.
   */
  readonly campaignData: Pick<GuideCampaignData, 'scenarios' | 'result'>;
  scenarioStatus(encodedId: string): ScenarioStatus;
  /**
   * A scenario named here takes precedence over the order of the list.
   */
  campaignNextScenarioId(after?: string): string | undefined;
}

/** What the players started, and in which order. */
interface ScenarioStarts {
  sideScenario(encodedId: string): StartSideScenarioInput | undefined;
  /**
   * For a scenario that isn't a side scenario this has to be the id itself: nextScenario takes a
   * difference to mean that one was passed over.
   */
  scenarioBeforeSide(encodedId: string): string;
  startedFirst(encodedId: string, otherId: string): boolean;
}

/**
 * Sorts a copy, since sort works in place and would otherwise reorder the script's own array.
 */
const sortedByTitle = (rules: GuideRule[], lang: string) =>
  [...rules].sort((a, b) => a.title.localeCompare(b.title, lang));

/** One campaign's script in one language, with everything that can be asked of it. It never changes. */
export class CampaignGuide {
  constructor(
    readonly campaign: CampaignScript,
    readonly log: LogEntrySet,
    readonly encounterSets: { readonly [code: string]: string | undefined },
    readonly sideCampaign: CampaignScript,
    readonly errata: Errata,
  ) {}

  private get header() {
    return this.campaign.campaign;
  }

  /**
   * As arrow functions in fields, these keep their "this" when they are handed on by themselves.
   * Optional flags become false and most optional lists empty, but the map, the tarot scenarios
   * and the custom data may be undefined.
   */
  campaignCycleCode = (): string => this.header.id;
  campaignName = (): string => this.header.name;
  campaignVersion = (): number => this.header.version;
  campaignCustomData = (): GuideCustomData | undefined => this.header.custom;
  openEnded = (): boolean => !!this.header.open_ended;
  campaignMap = (): CampaignMap | undefined => this.header.map;
  tarotScenarios = (): string[] | undefined => this.header.tarot;
  achievements = (): CampaignAchievement[] => this.header.achievements ?? [];
  campaignNoSideScenarioXp = (): boolean => !!this.header.no_side_scenario_xp;
  scenarioSetupStepIds = (): string[] => this.header.scenario_setup ?? [];
  sideScenarioResolutionStepIds = (): string[] => this.header.side_scenario_resolution ?? [];
  campaignLogSections = (): GuideLogSection[] => this.header.campaign_log;

  card(code: string): GuideCampaignCard | undefined {
    return this.header.cards?.find((card) => card.code === code);
  }

  encounterSet(code: string): string | undefined {
    return this.encounterSets[code];
  }

  // ---- Rules, questions and corrections

  campaignRules(lang: string): GuideRule[] {
    return sortedByTitle(this.header.rules ?? [], lang);
  }

  /** The campaign's rules together with the scenario's. */
  scenarioRules(lang: string, scenarioId?: string): GuideRule[] {
    // The setup is no scenario of the script, so it gets the campaign's rules alone. The id is
    // compared as it stands and must come without a replay number.
    const scenario = scenarioId && scenarioId !== CAMPAIGN_SETUP_ID ? this.findScenarioData(scenarioId) : undefined;
    return this.withCampaignRules(lang, scenario?.rules);
  }

  withCampaignRules(lang: string, rules: GuideRule[] = []): GuideRule[] {
    // Both kinds are sorted together, so a scenario's rule can stand between two of the
    // campaign's.
    return sortedByTitle([...(this.header.rules ?? []), ...rules], lang);
  }

  campaignFaq(): FaqQuestion[] {
    return this.errata.campaign_faq?.find(({ cycles }) => cycles.includes(this.header.id))?.questions ?? [];
  }

  scenarioFaq(scenarioCode: string): FaqQuestion[] {
    return this.errata.faq?.find(({ scenario_code }) => scenario_code === scenarioCode)?.questions ?? [];
  }

  cardErrata(encounterCodes: string[]): CardErratum[] {
    // The result follows the order of the errata, not that of the codes passed in.
    return (this.errata.cards ?? [])
      .filter(({ encounter_code }) => encounterCodes.includes(encounter_code))
      .flatMap(({ cards }) => cards);
  }

  // ---- Scenarios

  findScenarioData(id: string): GuideScenario | undefined {
    // Compares the plain id and looks only in the campaign's own script. Encoded ids go through
    // parseScenarioId first.
    return this.campaign.scenarios.find((scenario) => scenario.id === id);
  }

  scenarioName(id: string): string | undefined {
    return this.findScenarioData(id)?.scenario_name;
  }

  getFullScenarioName(encodedId: string): string | undefined {
    return this.findScenarioData(parseScenarioId(encodedId).scenarioId)?.full_name;
  }

  prologueScenarioId(scenarios: readonly string[] = this.header.scenarios): string | undefined {
    return scenarios[0];
  }

  allScenarioIds(scenarios: readonly string[] = this.header.scenarios): string[] {
    // The setup comes first so that its position is 0 and the campaign's first scenario follows it
    // like any other. The default list also applies when a caller passes undefined.
    return [CAMPAIGN_SETUP_ID, ...scenarios];
  }

  sideScenarios(): GuideScenario[] {
    // An id in the list without a scenario in the script is dropped, because flatMap removes the
    // empty array.
    return this.sideCampaign.campaign.scenarios.flatMap((id) => this.findSideScenario(id) ?? []);
  }

  parseScenarioId = parseScenarioId;

  /** The steps that all scenarios of the campaign share. */
  sharedSteps() {
    // The script keeps them under a scenario with the id "core"; a campaign without one shares no
    // steps.
    return this.findScenarioData('core')?.steps ?? [];
  }

  findSideScenario(id: string): GuideScenario | undefined {
    return this.sideCampaign.scenarios.find((scenario) => scenario.id === id);
  }

  /**
   * Presents the campaign's setup as a scenario, so that it can be handled like the others. As an
   * interlude it has no choice of investigators and no resolution.
   */
  private setupScenario(): GuideScenario {
    const name = translate`Campaign Setup`;
    const { id, setup, steps } = this.header;
    return {
      id: CAMPAIGN_SETUP_ID,
      type: 'interlude',
      icon: id,
      scenario_name: name,
      full_name: name,
      header: '',
      setup,
      steps,
    };
  }

  hasScenario(encodedId: string): boolean {
    const { scenarioId } = parseScenarioId(encodedId);
    return !!(this.findScenarioData(scenarioId) ?? this.findSideScenario(scenarioId));
  }

  /**
   * The setup is recognised by its whole id, before the scripts are searched. Where both scripts
   * hold the same id, the campaign's own scenario wins.
   */
  findScenario(encodedId: string): ScenarioLookup {
    const id = parseScenarioId(encodedId);
    if (encodedId === CAMPAIGN_SETUP_ID) return { id, scenario: this.setupScenario(), side: false };
    const own = this.findScenarioData(id.scenarioId);
    if (own) return { id, scenario: own, side: false };
    const side = this.findSideScenario(id.scenarioId);
    if (side) return { id, scenario: side, side: true };
    throw new CampaignUpdateRequiredError();
  }

  /** The scenario that follows the one of the log, or after it `passedOver`; nothing at the campaign's end. */
  nextScenario(
    campaignState: ScenarioStarts,
    campaignLog: CampaignProgress,
    includeSkipped: boolean,
    passedOver?: string,
  ): ScenarioLookup | undefined {
    const { scenarioId: encodedId, campaignData } = campaignLog;
    if (encodedId === undefined) return this.findScenario(CAMPAIGN_SETUP_ID);

    const sideStart = campaignState.sideScenario(encodedId);
    // A side scenario started after this one comes before anything in the list.
    if (sideStart) return this.sideScenarioLookup(sideStart);

    // Side scenarios change nothing about the way on.
    const ownId = passedOver ?? campaignState.scenarioBeforeSide(encodedId);
    const ids = this.allScenarioIds(campaignData.scenarios);
    // Without the replay number "one#2" has the position of "one". An id outside the list gives
    // -1, and then only the log can name what follows.
    const position = ids.indexOf(parseScenarioId(ownId).scenarioId);
    // A completed scenario is never open, a skipped one only on request. One that has been started
    // still counts as open.
    const isOpen = (id: string, mayBeSkipped = false) => {
      const status = campaignLog.scenarioStatus(id);
      return status !== 'completed' && (mayBeSkipped || status !== 'skipped');
    };
    // After a jump back in the list, what follows may have been played before.
    const following = position < 0 ? undefined : ids.slice(position + 1).find((id) => isOpen(id, includeSkipped));
    // With the list setup, a, b, c, the log at a and b completed, the list leads to c. If the log
    // names b itself, b is taken although it has been completed.
    const next = campaignLog.campaignNextScenarioId(ownId) ?? following;
    if (next === undefined) return undefined;

    // Earlier versions went on with the list's first open scenario here. Who did so keeps that order.
    const firstOpen = ownId !== encodedId ? ids.find((id) => isOpen(id)) : undefined;
    // Example: a side scenario was played after a, the log names c, and b is the first open one.
    // If the players started b before c, the result is b, otherwise c. Directly after a scenario
    // of the list firstOpen is undefined, and next stands.
    const taken = firstOpen !== undefined && campaignState.startedFirst(firstOpen, next);
    return this.findScenario(taken ? firstOpen : next);
  }

  nextScenarioName(campaignState: ScenarioStarts, campaignLog: CampaignProgress): string | undefined {
    // After a loss the usual order no longer counts. Once the epilogue is the current scenario
    // there is no name left, and the result is undefined.
    if (campaignLog.campaignData.result === 'lose') return this.epilogueAfterLoss(campaignLog)?.full_name;
    return this.nextScenario(campaignState, campaignLog, false)?.scenario.full_name;
  }

  /** Of a lost campaign only the epilogue is left, until that is being read. */
  private epilogueAfterLoss(campaignLog: CampaignProgress): GuideScenario | undefined {
    // The list also contains the setup, for which findScenarioData may find nothing; the optional
    // access in the last step allows for that.
    return this.allScenarioIds(campaignLog.campaignData.scenarios)
      .filter((id) => id !== campaignLog.scenarioId && campaignLog.scenarioStatus(id) === 'not_started')
      .map((id) => this.findScenarioData(id))
      .find((scenario) => scenario?.type === 'epilogue');
  }

  private sideScenarioLookup(start: StartSideScenarioInput): ScenarioLookup {
    const id = start.scenario ?? '';
    // A custom scenario is built from what the players entered, as no script holds it. All others
    // must be in the side campaign, or the error asks for an update.
    const scenario =
      start.sideScenarioType === 'custom' ? getCustomScenario(this.header, start) : this.findSideScenario(id);
    if (!scenario) throw new CampaignUpdateRequiredError();
    // Adds the campaign's own steps for side scenarios and merges its branches into the play
    // question.
    return { id: parseScenarioId(id), scenario: insertCustomPlayScenarioStep(this.header, scenario), side: true };
  }

  // ---- Campaign log texts

  private sectionDefinition(id: string): GuideLogSection | undefined {
    return this.header.campaign_log.find((section) => section.id === id);
  }

  logSection(id: string): { section: string } | undefined {
    const section = this.sectionDefinition(id);
    return section && { section: section.title };
  }

  campaignLogPartners(sectionId: string): GuideLogPartner[] {
    const section = this.sectionDefinition(sectionId);
    // A section of another type, an unknown one and a partner section without partners all give an
    // empty list.
    return (section?.type === 'partner' && section.partners) || [];
  }

  /** What an entry of the log is called. Fails for an entry that the texts lack. */
  logEntry(sectionId: string, entryId: string): LogEntryInfo {
    // The checks run from the general to the particular: first the section's type, then special
    // ids and card codes, and only then the texts. An unknown section fails at once, without a
    // look at the shared entries.
    const definition = this.sectionDefinition(sectionId);
    if (!definition) throw new Error(`Could not find section: ${sectionId}`);
    const section = definition.title;
    if (definition.type === 'supplies') {
      const supply = this.log.supplies.find(({ id }) => id === entryId);
      if (!supply) throw new Error(`Could not find Supply: ${entryId}`);
      return { type: 'supplies', section, supply };
    }
    if (definition.type === 'investigator_count') return { type: 'investigator_count', section };
    if (entryId === '$count') return { type: 'section_count', section };
    // The pattern isn't anchored, so "fate_of_02040" counts as a card too. Since this comes before
    // the texts, an entry whose id contains five digits in a row never reaches them.
    if (CARD_REGEX.test(entryId)) return { type: 'card', section, code: entryId };

    const texts = this.log.sections.find((candidate) => candidate.section === sectionId);
    // Unlike "$count", this id counts only for a section that has texts.
    if (texts && entryId === '$num_entries') return { type: 'section_count', section };
    const entry = texts?.entries.find(({ id }) => id === entryId);
    if (entry) return { type: 'text', section, ...entryTexts(entry) };

    let message = `Could not find section(${sectionId}), id(${entryId}), textSection(${JSON.stringify(texts)})`;
    // The condition ends the recursion: findLogEntry calls this method again with the shared
    // section, which must not search itself once more.
    if (sectionId !== INPUT_VALUE) {
      const shared = this.findLogEntry(INPUT_VALUE, entryId);
      // The text comes from the shared entry, but the title stays that of the requested section:
      // "lost" in "fates" is listed under "Fates".
      if (shared) return { ...shared, section };
      message += ', checked input value too';
    }
    throw new Error(message);
  }

  /** The same, but nothing for an entry that the texts lack. */
  findLogEntry(sectionId: string, entryId: string): LogEntryInfo | undefined {
    // Turns each failure into undefined, an unknown section as well as a missing entry.
    try {
      return this.logEntry(sectionId, entryId);
    } catch {
      return undefined;
    }
  }
}

function entryTexts({ text, masculine_text, feminine_text, nonbinary_text }: LogEntryText) {
  // A neutral text takes precedence over the gendered ones. Without it the masculine form becomes
  // the text, empty if that is missing too, while the other forms may stay undefined.
  return text ? { text } : { text: masculine_text ?? '', feminineText: feminine_text, nonbinaryText: nonbinary_text };
}
