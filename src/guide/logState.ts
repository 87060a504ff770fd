import type { GuideTraumaAndCardData } from '@/model/campaign';
import type { ChaosBag } from '@/model/chaosBag';
import type { CampaignDifficulty } from '@/model/cycles';

/**
 * The computed state of a guided campaign. It never changes in place: an effect makes a new state that shares all it
 * didn't touch, so every step can keep the state it was shown with.
 */
export interface LogState {
  /** Text and card sections by id. */
  readonly sections: Readonly<Record<string, RecordedLogSection>>;
  readonly countSections: Readonly<Record<string, { readonly count: number }>>;
  /** Section id to investigator (or partner) code. */
  readonly investigatorSections: Readonly<Record<string, InvestigatorSection>>;
  /** By encoded scenario id. */
  readonly scenarioData: Readonly<Record<string, GuideScenarioData>>;
  /** The scenario most recently started or written. */
  readonly latestScenarioData: GuideScenarioData;
  readonly campaignData: GuideCampaignData;
  readonly chaosBag: Readonly<ChaosBag>;
  /** A second bag set aside by a bag swap. */
  readonly swapChaosBag: Readonly<ChaosBag>;
}

interface LogEntryBase {
  readonly id: string;
  readonly crossedOut?: boolean;
}

export interface CountLogEntry extends LogEntryBase {
  readonly type: 'count';
  readonly count: number;
}

export interface CardLogEntry extends LogEntryBase {
  readonly type: 'card';
  readonly cards: readonly { readonly card: string; readonly count: number }[];
}

export interface FreeformLogEntry extends LogEntryBase {
  readonly type: 'freeform';
  readonly text: string;
  /** Set for notes that were made between scenarios. */
  readonly interScenario?: { readonly scenarioId: string; readonly index: number };
}

/** Several entries of a section may share an id. */
export type GuideLogEntry =
  (LogEntryBase & { readonly type: 'basic' }) | CountLogEntry | CardLogEntry | FreeformLogEntry;

export interface EntryList {
  readonly entries: readonly GuideLogEntry[];
}

export interface RecordedLogSection extends EntryList {
  readonly sectionCrossedOut?: boolean;
  /** Entry id to decoration. */
  readonly decoration?: Readonly<Record<string, string>>;
}

export type InvestigatorSection = Readonly<Record<string, EntryList>>;

export interface GuideScenarioData {
  /** Investigator code to status; whoever is neither "alive" nor "resigned" was defeated. */
  readonly investigatorStatus: Readonly<Record<string, string>>;
  readonly playingScenario?: readonly { readonly investigator: string }[];
  readonly leadInvestigator?: string;
  readonly resolution?: string;
}

export interface ScarletKeyStatus {
  readonly investigator?: string;
  readonly enemy?: string;
}

/** Travel and keys of a campaign with a map. */
export interface ScarletData {
  readonly visitedLocations: readonly string[];
  readonly unlockedLocations: readonly string[];
  readonly unlockedDossiers: readonly string[];
  readonly keyStatus: Readonly<Record<string, ScarletKeyStatus>>;
  readonly showMap?: boolean;
  /** The players are choosing where to travel. */
  readonly embark?: boolean;
  readonly location?: string;
}

export type ScenarioStatus = 'not_started' | 'started' | 'resolution' | 'completed' | 'skipped';

export interface GuideCampaignData {
  readonly standalone: boolean;
  /** A stack of scenario ids: the last one is played next. */
  readonly nextScenario: readonly string[];
  readonly scenarioStatus: Readonly<Record<string, ScenarioStatus>>;
  readonly scenarioReplayCount: Readonly<Record<string, number>>;
  /** By investigator or partner code. */
  readonly investigatorData: Readonly<Record<string, GuideTraumaAndCardData>>;
  /** The same as of the last deck upgrade or save. */
  readonly lastSavedInvestigatorData: Readonly<Record<string, GuideTraumaAndCardData>>;
  /** The same as of the last answer that names the investigator's deck. */
  readonly inDecks: Readonly<Record<string, GuideTraumaAndCardData>>;
  /** The last question that upgraded decks, with its scenario. */
  readonly lastUpgrade: string;
  /** Every card that the campaign ever named as a story asset. */
  readonly everyStoryAsset: readonly string[];
  /** The investigator count section that receives experience, or empty. */
  readonly redirect_experience: string;
  readonly scarlet: ScarletData;
  readonly result?: string;
  readonly difficulty?: CampaignDifficulty;
  /** Replaces the scenario order of the script. */
  readonly scenarios?: readonly string[];
  /** No side scenario may come before the next scenario. */
  readonly noSideScenario?: boolean;
}

/** What a backup effect keeps. */
export interface StateBackup {
  readonly scenarioId?: string;
  readonly state: LogState;
}

export const EMPTY_SCENARIO_DATA: GuideScenarioData = { investigatorStatus: {} };

export const newCampaignData = (standalone: boolean): GuideCampaignData => ({
  standalone,
  nextScenario: [],
  scenarioStatus: {},
  scenarioReplayCount: {},
  investigatorData: {},
  lastSavedInvestigatorData: {},
  inDecks: {},
  lastUpgrade: '',
  everyStoryAsset: [],
  redirect_experience: '',
  scarlet: { visitedLocations: [], unlockedLocations: [], unlockedDossiers: [], keyStatus: {} },
});

/** The value with a change in place; small help for nested records. */
export const withKey = <T>(record: Readonly<Record<string, T>>, key: string, value: T): Record<string, T> => ({
  ...record,
  [key]: value,
});
