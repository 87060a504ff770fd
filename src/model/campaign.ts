import type { ChaosBag } from './chaosBag';
import type { CampaignDifficulty } from './cycles';
import type { DeckId, Slots } from './deck';

/** Campaigns: the stored records, their ids and the recorded answers of guided ones. */

export interface CampaignId {
  /** The campaign's UUID, its key in the store. */
  campaignId: string;
  /** Row id on the account backend, once the campaign is uploaded. */
  serverId?: number;
}

/** A moment as it may be stored: as passed, as ISO text after a restart, or as milliseconds. */
export type StoredTime = Date | string | number;

export interface Trauma {
  physical?: number;
  mental?: number;
  killed?: boolean;
  insane?: boolean;
}

/** What campaigns and their guides both keep of an investigator; missing numbers count 0, missing lists are empty. */
export interface BaseTraumaAndCardData extends Trauma {
  availableXp?: number;
  /** Experience of a named kind, kept apart from `availableXp`. */
  specialXp?: Record<string, number>;
  storyAssets?: string[];
  /** Story assets that don't count against the deck size. */
  ignoreStoryAssets?: string[];
  /** Copies of story assets held more than once. */
  cardCounts?: Slots;
  addedCards?: string[];
  removedCards?: string[];
}

/** An investigator's data in a campaign record. */
export interface TraumaAndCardData extends BaseTraumaAndCardData {
  spentXp?: number;
}

/** An investigator's data in the log of a guide. */
export interface GuideTraumaAndCardData extends BaseTraumaAndCardData {
  /** Of which every copy leaves the deck. */
  exiledCards?: string[];
  /** Copies that the players chose to exile. */
  exiledCopies?: Slots;
}

export interface ScenarioResult {
  /** The name shown. */
  scenario: string;
  scenarioCode: string;
  scenarioPack?: string;
  interlude?: boolean;
  resolution: string;
  /** Results of guided campaigns have none. */
  xp?: number;
  /** Who was there, and where their experience is, as `scenarioResults.ts` reads it; none in guided campaigns. */
  upgrades?: Record<string, string>;
  /** The same in results of earlier releases: the deck versions that were there, by uuid. */
  playedDecks?: string[];
}

export interface CampaignNoteSection {
  title: string;
  /** Never empty texts; a leading "~" crosses a note out. */
  notes: string[];
  custom?: boolean;
}

export interface CampaignNoteCount {
  title: string;
  count?: number;
  custom?: boolean;
}

export interface InvestigatorNoteSection {
  title: string;
  /** Investigator code to notes. */
  notes: Record<string, string[]>;
  custom?: boolean;
}

export interface InvestigatorNoteCount {
  title: string;
  counts: Record<string, number>;
  custom?: boolean;
}

export interface InvestigatorNotes {
  sections?: InvestigatorNoteSection[];
  counts?: InvestigatorNoteCount[];
}

/** The free-form log of a campaign tracked by hand. Always written whole. */
export interface CampaignNotes {
  sections?: CampaignNoteSection[];
  counts?: CampaignNoteCount[];
  investigatorNotes?: InvestigatorNotes;
}

/** Titles from which the notes of a new campaign are made. */
export interface CampaignLogTemplate {
  sections?: string[];
  counts?: string[];
  investigatorSections?: string[];
  investigatorCounts?: string[];
}

export interface TarotReading {
  /** Scenario id to tarot card id. */
  cards: Record<string, string>;
  /** Tarot card ids that were drawn inverted. */
  inverted: Record<string, boolean>;
}

/** The pool of random weaknesses. Always replaced whole. */
export interface WeaknessSet {
  packCodes: string[];
  /** Card code to copies already dealt. */
  assignedCards: Slots;
}

export interface StandaloneId {
  campaignId: string;
  scenarioId: string;
}

/** The backend has a row for the campaign, but not everything yet: the device's copy is the one that counts. */
export interface UnfinishedUpload {
  serverId: number;
  /** The account that owns the row. */
  userId: string;
  /** By piece of the contents: the digest of what was sent. */
  sent?: Record<string, string>;
}

/**
 * What can be changed of a campaign as a whole, on the device as on the backend: `campaignFields` tells how each is read
 * and merged, `campaignColumns` how the backend takes it. Views, writers and uploads follow from these.
 */
export interface CampaignFields {
  name: string;
  archived: boolean;
  difficulty?: CampaignDifficulty;
  /** -1 until the guide writes its version. */
  guideVersion: number;
  showInterludes: boolean;
  chaosBag: ChaosBag;
  campaignNotes: CampaignNotes;
  weaknessSet: WeaknessSet;
  scenarioResults: ScenarioResult[];
  tarotReading: TarotReading | null;
}
export type CampaignField = keyof CampaignFields;

export interface SignedOutDeckId extends DeckId {
  /** Code. If they leave the campaign meanwhile, so does their deck. */
  investigator?: string;
}

/** A campaign as it is stored on the device. */
export interface Campaign extends Partial<CampaignFields> {
  uuid: string;
  serverId?: number;
  unfinishedUpload?: UnfinishedUpload;
  name: string;
  cycleCode: string;
  guided?: boolean;
  /** First version of each deck's chain. */
  deckIds?: DeckId[];
  /** Decks of the deck website that a sign-out took out of `deckIds`, for when their user comes back. */
  signedOutDeckIds?: SignedOutDeckId[];
  /** All investigators that were added, also those that got a deck later. */
  nonDeckInvestigators?: string[];
  /** By investigator code. */
  investigatorData?: Record<string, TraumaAndCardData>;
  /** Guided campaigns only: experience spent by hand beyond what the guide computes. */
  adjustedInvestigatorData?: Record<string, { spentXp?: number }>;
  standaloneId?: StandaloneId;
  /** On each half of a linked campaign: the other half. */
  linkedCampaignUuid?: string;
  /** On the parent of a linked campaign. */
  linkUuid?: { campaignIdA: string; campaignIdB: string };
  lastUpdated?: StoredTime;
}

/** Campaign that holds the bag of the stand-alone chaos bag screen; not shown in lists, not backed up. */
export const FIXED_CHAOS_BAG_ID = '11111111-1111-1111-1111-111111111111';
export const FIXED_CHAOS_BAG_CAMPAIGN_ID: CampaignId = { campaignId: FIXED_CHAOS_BAG_ID };

/**
 * The two campaigns that a linked one shows as its own. While it lacks one of them, the other is a campaign like any
 * other.
 */
export function halvesOf(
  { linkUuid }: Campaign,
  all: Readonly<Record<string, Campaign>>,
): [a: Campaign, b: Campaign] | undefined {
  const [a, b] = [linkUuid?.campaignIdA, linkUuid?.campaignIdB].map((uuid) => (uuid ? all[uuid] : undefined));
  // a pair is no half: one that named itself would hide itself
  return a && b && a !== b && !a.linkUuid && !b.linkUuid ? [a, b] : undefined;
}

/** A pair has nothing but its halves: without one of them there is nothing to play in it. */
export const isEmptyPair = (campaign: Campaign, all: Readonly<Record<string, Campaign>>): boolean =>
  !!campaign.linkUuid && !halvesOf(campaign, all);

export const getCampaignId = (campaign: Pick<Campaign, 'uuid' | 'serverId'>): CampaignId => ({
  campaignId: campaign.uuid,
  serverId: campaign.serverId,
});

/** Milliseconds since 1970, 0 without a time. */
export function getLastUpdated({ lastUpdated }: { lastUpdated?: StoredTime }): number {
  if (!lastUpdated) {
    return 0;
  }
  if (typeof lastUpdated === 'number') {
    return lastUpdated;
  }
  return typeof lastUpdated === 'string' ? Date.parse(lastUpdated) : lastUpdated.getTime();
}

/** For a guided campaign an answer in its guide counts as a change too. */
export function getCampaignLastUpdated(campaign: Campaign, guide?: GuideState): Date {
  const changed = getLastUpdated(campaign);
  return new Date(campaign.guided && guide ? Math.max(changed, getLastUpdated(guide)) : changed);
}

// ---- Answers of guided campaigns

/** Step that chooses the lead investigator. */
export const LEAD_INVESTIGATOR_STEP_ID = '$lead_investigator';

/** Inputs that the app records by itself, by type and by step: they are never the last answer that undo takes back. */
export const SYSTEM_BASED_GUIDE_INPUT_TYPES: ReadonlySet<string> = new Set(['campaign_link', 'inter_scenario']);
const SYSTEM_BASED_GUIDE_INPUT_IDS: ReadonlySet<string> = new Set([LEAD_INVESTIGATOR_STEP_ID]);
/** In answers of earlier releases: ends the key of a question's note about decks that it left as they were. */
const DECKS_BEHIND_SUFFIX = '_decks_behind';
/** Ends the key of what a save adds to its answer: which deck version holds it. */
export const IN_DECK_SUFFIX = '_in_deck';
/** Ends the key of a card that was drawn before its question is answered, so that all players see it. */
export const DRAWN_SUFFIX = '_drawn';
/** Ends the key under which the app notes that a question concerns nobody. */
export const NOBODY_SUFFIX = '_nobody';
const SYSTEM_SUFFIXES = [DECKS_BEHIND_SUFFIX, IN_DECK_SUFFIX, DRAWN_SUFFIX, NOBODY_SUFFIX];

export const isSystemBasedInput = ({ type, step }: Pick<GuideInput, 'type' | 'step'>): boolean =>
  SYSTEM_BASED_GUIDE_INPUT_TYPES.has(type) ||
  SYSTEM_BASED_GUIDE_INPUT_IDS.has(step ?? '') ||
  SYSTEM_SUFFIXES.some((suffix) => step?.endsWith(suffix));

const INPUT_TYPES: Record<GuideInput['type'], true> = {
  start_scenario: true,
  start_side_scenario: true,
  decision: true,
  count: true,
  supplies: true,
  choice: true,
  text: true,
  string_choices: true,
  choice_list: true,
  inter_scenario: true,
  campaign_link: true,
};
/** A newer version of the app records answers that this one doesn't know: they stay stored, and are passed over. */
export const isKnownInput = ({ type }: Pick<GuideInput, 'type'>): boolean => Object.hasOwn(INPUT_TYPES, type);

/** What undoing takes back: the scenario's last answer of the user, and what the app recorded by itself after it. */
export function undoneInputs(inputs: GuideInput[], scenarioId: string): GuideInput[] {
  const own = inputs.filter((input) => input.scenario === scenarioId);
  const last = own.findLastIndex((input) => isKnownInput(input) && !isSystemBasedInput(input));
  return last < 0 ? [] : own.slice(last);
}

export type NumberChoices = Record<string, number[]>;
export type StringChoices = Record<string, string[]>;
/** Investigator code to supply id to count. */
export type SupplyCounts = Record<string, Record<string, number>>;

/** One travel on the campaign map. */
export interface EmbarkData {
  destination: string;
  /** Absent on the first journey. */
  departure?: string;
  time: number;
  previousScenarioId: string;
  nextScenario: string;
  fast: boolean;
  transit: boolean;
}

/** A journey's `nextScenario` at a place where the players choose a side scenario. */
export const SIDE_SCENARIO = '$side_scenario';

/** A deck change that the deck's owner applies later. */
export interface DelayedDeckEdits {
  /** "save" changes the deck in place; absent makes a new version. */
  type?: 'save';
  xp: number;
  userId: string;
  exileCounts: Slots;
  ignoreStoryCounts: Slots;
  storyCounts: Slots;
  resolved?: boolean;
}

interface InputBase {
  /** Encoded scenario id; none for the campaign as a whole. The account backend writes null for none. */
  scenario?: string | null;
  step?: string | null;
}

export interface StartScenarioInput extends InputBase {
  type: 'start_scenario';
  embarkData?: EmbarkData;
}

export interface StartSideScenarioInput extends InputBase {
  type: 'start_side_scenario';
  previousScenarioId: string;
  sideScenarioType: 'official' | 'custom';
  /** `name` and `xpCost` belong to custom side scenarios. */
  name?: string;
  xpCost?: number;
  embarkData?: EmbarkData;
}

export interface DecisionInput extends InputBase {
  type: 'decision';
  decision: boolean;
}

export interface CountInput extends InputBase {
  type: 'count';
  count: number;
}

export interface SuppliesInput extends InputBase {
  type: 'supplies';
  supplies: SupplyCounts;
}

export interface ChoiceInput extends InputBase {
  type: 'choice';
  choice: number;
}

export interface TextInput extends InputBase {
  type: 'text';
  text: string;
}

export interface StringChoicesInput extends InputBase {
  type: 'string_choices';
  choices: StringChoices;
}

export interface ChoiceListInput extends InputBase {
  type: 'choice_list';
  choices: NumberChoices;
  /** The deck version that the answer produced. */
  deckId?: DeckId;
  /** Of an earlier release: when that version was saved, which tells whether it was changed since. */
  deckSaved?: string;
  deckEdits?: DelayedDeckEdits;
}

export interface InterScenarioInput extends InputBase {
  type: 'inter_scenario';
  investigatorData: Record<string, Trauma>;
  campaignLogEntries?: string[];
}

export interface CampaignLinkInput extends InputBase {
  type: 'campaign_link';
  decision: string;
}

/** One recorded answer. */
export type GuideInput =
  | StartScenarioInput
  | StartSideScenarioInput
  | DecisionInput
  | CountInput
  | SuppliesInput
  | ChoiceInput
  | TextInput
  | StringChoicesInput
  | ChoiceListInput
  | InterScenarioInput
  | CampaignLinkInput;

/** Text that names an input by scenario, step and type; the account backend uses it as part of a path. */
export const guideInputToId = (input: Pick<GuideInput, 'scenario' | 'step' | 'type'>): string =>
  [input.scenario ?? '', input.step ?? '', input.type].join('***').replace(/[.$[\]#\\/]/g, '_');

export type GuideAchievement =
  { id: string; type: 'binary'; value: boolean } | { id: string; type: 'count'; value: number };

/** Everything that was answered in a guided campaign. */
export interface GuideState {
  /** The campaign's UUID. */
  uuid: string;
  /** In the order of recording. */
  inputs: GuideInput[];
  /** Ids of inputs taken back and not recorded again. */
  undo?: string[];
  achievements?: GuideAchievement[];
  lastUpdated?: StoredTime;
}

// ---- Views: the same wherever the campaign lives
