import type {
  Campaign,
  CampaignId,
  CampaignLogTemplate,
  CampaignNotes,
  GuideInput,
  GuideState,
  StandaloneId,
  TraumaAndCardData,
  WeaknessSet,
} from './campaign';
import type { Pack } from './card';
import type { ChaosBag, ChaosBagResults } from './chaosBag';
import type { CampaignDifficulty } from './cycles';
import type { Deck, DeckCountOperation, DeckCountType, DeckEditUpdates, DeckId, DeckMode } from './deck';
import type { CardFilterData, FilterState } from './filters';
import type { LanguageChoice } from './languages';
import type { SettingName, Theme } from './settings';
import type { SortType } from './sort';
import type { TabId } from './tabs';

/**
 * Every change of the store: the fields of each action under its type.
 * `now` and `timestamp` are stamped by whoever dispatches; in `updates`, true adds a key and false removes it.
 */
interface ActionFields {
  // settings
  CHANGE_TAB: { tab: TabId };
  SET_INVESTIGATOR_SORT: { sort: SortType };
  SYNC_DISMISS_ONBOARDING: { updates: Record<string, boolean> };
  SET_FONT_SCALE: { fontScale: number };
  SET_THEME: { theme: Theme | 'system' };
  SET_LANGUAGE_CHOICE: { choiceLang: LanguageChoice };
  SET_AUDIO_LANGUAGE_CHOICE: { choiceLang: LanguageChoice };
  SET_TABOO_SET: { tabooId?: number; useCurrentTabooSet: boolean; currentTabooId?: number };
  SET_CURRENT_TABOO_SET: { tabooId: number };
  SET_PLAYBACK_RATE: { rate: number };
  SET_MISC_SETTING: { setting: SettingName; value: boolean };

  // packs
  UPDATE_PROMPT_DISMISSED: { timestamp: Date };
  PACKS_AVAILABLE: { packs: Pack[]; lang: string; timestamp: Date };
  PACKS_CACHE_HIT: { timestamp: Date };
  CUSTOM_PACKS_AVAILABLE: { packs: Pack[] };
  SYNC_PACK_SPOILER: { updates: Record<string, boolean> };

  // cards
  CARD_REQUEST_FETCH: { cardLang: string; choiceLang: LanguageChoice };
  CARD_SET_SCHEMA_VERSION: { schemaVersion: number };
  CARD_FETCH_START: NoFields;
  CARD_FETCH_ERROR: { error: string };

  // decks
  NEW_DECK_AVAILABLE: { id: DeckId; deck: Deck };
  SET_UPLOADED_DECKS: { uploadedDecks: Record<string, UploadedDeck> };
  /** `from` is the record of the first deck before it was changed. */
  SET_DECKS_UNCOPIED: { uuids: string[]; uncopied: boolean; from?: Deck };
  REMOVE_UPLOAD_DECK: { deckId: DeckId; campaignId: CampaignId };
  CLEAR_DECKS: NoFields;
  MY_DECKS_START_REFRESH: NoFields;
  MY_DECKS_CACHE_HIT: { timestamp: Date };
  MY_DECKS_ERROR: { error: string };
  SET_UNFINISHED_DECK: { name: string; unfinished?: UnfinishedDeck };
  SET_MY_DECKS: { decks: Deck[]; timestamp: Date; lastModified?: string };
  SET_CURRENT_DRAFT: { id: DeckId; mode?: 'extra'; current?: string[] };
  CLEAR_CURRENT_DRAFT: { id: DeckId };
  SET_CURRENT_DRAFT_SIZE: { id: DeckId; mode?: 'extra'; size: number };

  // deckEdits
  START_DECK_EDIT: { id: DeckId; deck: Deck; mode?: DeckMode; editable: boolean };
  /** The stored deck may have changed under its working copy. */
  FOLLOW_DECK: { id: DeckId; deck: Deck; editable: boolean };
  FINISH_DECK_EDIT: { id: DeckId };
  UPDATE_DECK_EDIT_COUNTS: {
    id: DeckId;
    countType: DeckCountType;
    operation: DeckCountOperation;
    /** Not used for "xpAdjustment". */
    code?: string;
    /** For "set". */
    value?: number;
    /** For "inc"; 2 when absent or 0. */
    limit?: number;
  };
  SYNC_DECK: { campaignId: CampaignId; investigator: string; uploading: boolean };
  RESET_DECK_CHECKLIST: { id: DeckId };
  SET_DECK_CHECKLIST_CARD: { id: DeckId; card: string; value: boolean };

  // campaigns_2
  NEW_CAMPAIGN: {
    uuid: string;
    name: string;
    cycleCode: string;
    difficulty?: CampaignDifficulty;
    chaosBag: ChaosBag;
    campaignLog: CampaignLogTemplate;
    weaknessSet: WeaknessSet;
    deckIds: DeckId[];
    investigatorIds: string[];
    guided: boolean;
    now: Date;
  };
  NEW_STANDALONE: {
    uuid: string;
    name: string;
    standaloneId: StandaloneId;
    weaknessSet: WeaknessSet;
    deckIds: DeckId[];
    investigatorIds: string[];
    now: Date;
  };
  NEW_LINKED_CAMPAIGN: {
    name: string;
    uuid: string;
    uuidA: string;
    uuidB: string;
    cycleCode: string;
    cycleCodeA: string;
    cycleCodeB: string;
    weaknessSet: WeaknessSet;
    now: Date;
  };
  UPDATE_CAMPAIGN: { id: CampaignId; campaign: Partial<Campaign>; now: Date };
  /** Not a change of the campaign: it keeps its place in the list. */
  SET_CAMPAIGN_UPLOAD: { id: CampaignId; upload: Pick<Campaign, 'serverId' | 'unfinishedUpload'> };
  UPDATE_CAMPAIGN_TRAUMA: { id: CampaignId; investigator: string; trauma: TraumaAndCardData; now: Date };
  UPDATE_CAMPAIGN_XP: {
    id: CampaignId;
    investigator: string;
    xpType: 'spentXp' | 'availableXp';
    value: number;
    now: Date;
  };
  CAMPAIGN_ADD_INVESTIGATOR: { id: CampaignId; investigator: string; deckId?: DeckId; now: Date };
  /** Decks from before a sign-out: those that were `found` again, and those of them that the campaign takes back. */
  RECONNECT_DECKS: { id: CampaignId; found: DeckId[]; deckIds: DeckId[] };
  CAMPAIGN_REMOVE_INVESTIGATOR: { id: CampaignId; investigator: string; removeDeckId?: DeckId; now: Date };
  SET_CAMPAIGN_NOTES: { campaignId: CampaignId; campaignNotes: CampaignNotes; now: Date };
  UPDATE_CHAOS_BAG_RESULTS: { id: CampaignId; chaosBagResults: ChaosBagResults };
  ADJUST_BLESS_CURSE: { id: CampaignId; bless: number; curse: number };
  CLEAN_BROKEN_CAMPAIGNS: NoFields;

  // guides
  GUIDE_SET_INPUT: { campaignId: CampaignId; input: GuideInput; now: Date };
  GUIDE_UNDO_INPUT: { campaignId: CampaignId; scenarioId: string; now: Date };
  GUIDE_RESET_SCENARIO: { campaignId: CampaignId; scenarioId: string; now: Date };
  GUIDE_UPDATE_ACHIEVEMENT: {
    campaignId: CampaignId;
    /** The achievement's id. */
    id: string;
    operation: 'set' | 'clear' | 'set_value';
    /** For "set_value". */
    value?: number;
    now: Date;
  };

  // filters
  ADD_FILTER_SET: { id: string; filters: FilterState; cardData: CardFilterData };
  REMOVE_FILTER_SET: { id: string };
  TOGGLE_FILTER: FilterChange;
  UPDATE_FILTER: FilterChange;
  CLEAR_FILTER: { id: string; clearTraits?: (keyof FilterState)[] };
  TOGGLE_MYTHOS: { id: string; value: boolean };
  UPDATE_CARD_SORT: { cardScreen: string; mythosMode: boolean; sorts: SortType[] };

  // signedIn: the deck website
  VODAROZER_LOGIN_STARTED: NoFields;
  VODAROZER_LOGIN: NoFields;
  VODAROZER_LOGIN_ERROR: { error?: string };

  // murmurel: the narration provider
  MURMUREL_LOGIN_STARTED: NoFields;
  MURMUREL_LOGIN: NoFields;
  MURMUREL_LOGIN_ERROR: { error?: string };
  MURMUREL_LOGOUT: NoFields;

  // trackedQueries
  TRACKED_QUERIES_ADD: { payload: TrackedQuery };
  TRACKED_QUERIES_REMOVE: { payload: string };

  // several slices
  CARD_FETCH_SUCCESS: { cache: CardsCache; cardLang: string; choiceLang: LanguageChoice };
  /** `isWrite`: the deck's working copy was saved, and starts again from what was stored. */
  UPDATE_DECK: { id: DeckId; deck: Deck; isWrite?: boolean };
  DELETE_DECK: { id: DeckId; deleteAllVersions: boolean };
  /** A deck of this device has gone on under another `id`. Without the `deck`, only the account backend has it yet. */
  REPLACE_LOCAL_DECK: { localId: DeckId; id: DeckId; deck?: Deck };
  UPDATE_DECK_EDIT: { id: DeckId; updates: DeckEditUpdates };
  SYNC_IN_COLLECTION: { updates: Record<string, boolean> };
  SET_PACK_DRAFT: { code?: string; cycle_code?: string; value: boolean };
  RESTORE_COMPLEX_BACKUP: { campaigns: Campaign[]; decks: Deck[]; guides: GuideState[] };
  DELETE_CAMPAIGN: { id: CampaignId };
  /** For records without a `uuid`: the key they are stored under to a new one, unless that key is one already. */
  ENSURE_UUID: { uuids: Record<string, string> };
  /** `investigators`: the code of each by the uuid of their deck. */
  VODAROZER_LOGOUT: { investigators?: Readonly<Record<string, string>> };
  STATE_MIGRATION: {
    version: number;
    decks: Deck[];
    campaigns: Campaign[];
    guides: GuideState[];
    chaosBags: Record<string, ChaosBagResults>;
  };

  // no slice: the app account signed in or out
  KELMORA_CARDS_LOGIN: { user: string };
  KELMORA_CARDS_LOGOUT: NoFields;
}

type NoFields = Record<never, never>;

export type ActionType = keyof ActionFields;
export type ActionOf<T extends ActionType> = { type: T } & ActionFields[T];
export type StoreAction = { [T in ActionType]: ActionOf<T> }[ActionType];

/** One field of a filter set with its new value. */
type FilterChange = { [K in keyof FilterState]: { id: string; key: K; value: FilterState[K] } }[keyof FilterState];

/** Which campaigns of the account backend hold a version of a deck. */
export interface UploadedDeck {
  deckId: DeckId;
  nextDeckId?: DeckId;
  /** Of the content that the backend holds. */
  hash?: string;
  campaignId: CampaignId[];
  /** The ids of its rows, which stay when a local deck becomes one of the deck website. */
  rows?: number[];
}

/** A deck or version that the deck website was asked to make, and that may be there half-made. */
export interface UnfinishedDeck {
  /** Milliseconds since 1970. */
  askedAt: number;
  /** The ids of the decks that there were. */
  known: readonly number[];
  /** Once the website has told it. */
  id?: number;
  /** The deck as each try has asked for it, the latest last: the website may hold any of these. */
  sent?: readonly Deck[];
}

/** What the last card download brought; the next one is skipped while it is still the same. */
export interface CardsCache {
  /** Of the stored cards. */
  cardCount: number;
  /** Of the backend's. */
  servedCount?: number;
  lastModified?: string;
  lastModifiedTranslation?: string;
}

/** A change sent to the account backend that wasn't answered yet. */
export interface TrackedQuery {
  id: string;
  name: string;
  variablesJSON: string;
  contextJSON: string;
}
