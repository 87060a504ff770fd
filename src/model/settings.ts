import type { LanguageChoice } from './languages';
import { DEFAULT_SORT, SORT_BY_PACK, type SortType } from './sort';
import { BROWSE_DECKS, type TabId } from './tabs';

/** The user's preferences as they are stored, their defaults, and the names of the switches among them. */

/** Layout of the stored state; below 1 its migration is due. */
export const CURRENT_STATE_VERSION = 1;

export type Theme = 'light' | 'dark';

export interface Settings {
  version?: number;
  tabooId?: number;
  /** Follow `currentTabooSetId`, the newest taboo set known, instead of `tabooId`. */
  useCurrentTabooSet: boolean;
  currentTabooSetId?: number;
  lang: LanguageChoice;
  audioLang?: LanguageChoice;
  /** On top of the system's scale; absent is 1. */
  fontScale?: number;
  /** Absent follows the device. */
  theme?: Theme;
  dismissedOnboarding: string[];
  startingTab: TabId;
  investigatorSort: SortType;
  /** Nothing reads it: card sorts live with the filters. */
  cardSort: SortType[];
  playbackRate?: number;

  singleCardView: boolean;
  alphabetizeEncounterSets: boolean;
  colorblind: boolean;
  ignore_collection: boolean;
  justifyContent: boolean;
  sortRespectQuotes: boolean;
  hideCampaignDecks: boolean;
  hideVodarozErDecks?: boolean;
  androidOneUiFix: boolean;
  customContent: boolean;
  cardGrid: boolean;
  draftList: boolean;
  mapList: boolean;
  draftSeparatePacks: boolean;
  campaignShowDeckId: boolean;
  lowMemory: boolean;
  beta1?: boolean;
  searchEnglish?: boolean;
}

export const DEFAULT_SETTINGS: Settings = {
  version: CURRENT_STATE_VERSION,
  useCurrentTabooSet: false,
  currentTabooSetId: 5,
  singleCardView: false,
  alphabetizeEncounterSets: false,
  colorblind: false,
  ignore_collection: false,
  lang: 'system',
  justifyContent: false,
  sortRespectQuotes: false,
  hideCampaignDecks: false,
  androidOneUiFix: false,
  customContent: false,
  dismissedOnboarding: [],
  cardGrid: false,
  draftList: false,
  mapList: false,
  draftSeparatePacks: false,
  campaignShowDeckId: false,
  lowMemory: false,
  startingTab: BROWSE_DECKS,
  investigatorSort: SORT_BY_PACK,
  cardSort: DEFAULT_SORT,
};

/** Name of a switch to the field that keeps it. */
export const SETTING_FIELDS = {
  alphabetize: 'alphabetizeEncounterSets',
  ignore_collection: 'ignore_collection',
  single_card: 'singleCardView',
  colorblind: 'colorblind',
  justify: 'justifyContent',
  sort_quotes: 'sortRespectQuotes',
  beta1: 'beta1',
  hide_campaign_decks: 'hideCampaignDecks',
  hide_vodarozer_decks: 'hideVodarozErDecks',
  android_one_ui_fix: 'androidOneUiFix',
  custom_content: 'customContent',
  card_grid: 'cardGrid',
  draft_grid: 'draftList',
  map_list: 'mapList',
  draft_from_collection: 'draftSeparatePacks',
  campaign_show_deck_id: 'campaignShowDeckId',
  low_memory: 'lowMemory',
  search_english: 'searchEnglish',
} as const satisfies Record<string, keyof Settings>;
export type SettingName = keyof typeof SETTING_FIELDS;

/** These switches are on while their field is false. */
export const INVERTED_SETTINGS: ReadonlySet<SettingName> = new Set<SettingName>([
  'draft_grid',
  'draft_from_collection',
]);

export const isSettingName = (name: string): name is SettingName => Object.hasOwn(SETTING_FIELDS, name);
