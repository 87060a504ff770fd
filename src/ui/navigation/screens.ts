import type { Sql } from '@/carddb/sql';
import type { CampaignMap, MapLocation } from '@/content/guides/mapTypes';
import type { LocationSetupStep } from '@/content/guides/stepTypes';
import type { CardErratum, FaqQuestion, GuideChallenge, GuideRule, GuideScenario } from '@/content/guides/types';
import type { Customizations } from '@/deck/customizations';
import type { ParsedDeck } from '@/deck/parse';
import type { CampaignGuide } from '@/guide/campaignGuide';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import type { ParsedScenarioId } from '@/guide/scenarioId';
import type { CampaignId, EmbarkData, ScenarioResult, TarotReading } from '@/model/campaign';
import type { CampaignChoice } from '@/model/campaignChoice';
import type { Card, Rule } from '@/model/card';
import type { ChaosBag } from '@/model/chaosBag';
import type { DeckId, DeckMode, Slots, Deck as StoredDeck } from '@/model/deck';
import type { BackupData } from '@/model/readBackup';
import type { SettingName } from '@/model/settings';
import type { TarotCard, TarotReadingType } from '@/model/tarot';
import type { MiniDeckModel } from '@/model/views';
import type { BaseQuery } from '@/state/cards/filterSet';

type NoProps = Record<never, never>;

/** The filter screens work on one card list's filter set. */
export interface FilterScreenProps {
  filterId: string;
  /** All that the list has where nothing is filtered. */
  baseQuery?: BaseQuery;
  /** Of the list, where the user filters by none. */
  tabooSetId?: number;
  modal?: boolean;
}

/** One scenario of a guided campaign. */
export interface GuideScenarioProps {
  campaignId: CampaignId;
  /** Encoded. */
  scenarioId: string;
  standalone?: boolean;
  /** What the opener has computed, to build on. */
  processedCampaign?: ProcessedCampaign;
}

/** A deck that is being edited and takes random weaknesses. */
export interface OpenDeckToDrawFor {
  id: DeckId;
  investigator: Card;
  slots: Slots;
  saveWeakness: (code: string, replaceRandomBasicWeakness: boolean) => void;
  alwaysReplaceRandomBasicWeakness?: boolean;
}

/** How a card belongs to the deck that its count is changed in. */
export type DeckCardControl = 'deck' | 'side' | 'extra' | 'ignore' | 'bonded' | 'special' | 'checklist';

/** What a card is shown with when it belongs to a deck. */
interface CardOfDeckProps {
  tabooSetId?: number;
  deckId?: DeckId;
  initialCustomizations?: Customizations;
}

/** Every screen, overlay and top-bar element by its name, and what it is opened with. `src/app/registry.ts` says what each one draws. */
export interface ScreenProps {
  'Browse.Vuzid': NoProps;
  'My.Decks': NoProps;
  'My.Campaigns': NoProps;
  Settings: NoProps;
  About: NoProps;
  /** `timeout` in milliseconds. */
  Toast: { message: string; timeout?: number };
  Failure: NoProps;
  ListToggleButton: { setting: SettingName; lightButton?: boolean };
  MapToggleButton: { lightButton?: boolean };
  RulesTitle: { title: string };
  TuneButton: FilterScreenProps & { parentComponentId: ComponentId; lightButton?: boolean };
  MythosButton: { filterId: string; lightButton?: boolean };

  // Cards
  'Browse.InvestigatorCards': { investigatorCode: string };
  SearchFilters: FilterScreenProps;
  'SearchFilters.Asset': FilterScreenProps;
  'SearchFilters.Enemy': FilterScreenProps;
  'SearchFilters.Location': FilterScreenProps;
  'SearchFilters.Packs': FilterScreenProps;
  /** Texts to choose from; `onChange` gets those that are chosen when the screen opens and after each change. */
  'SearchFilters.Chooser': {
    placeholder: string;
    values: readonly string[];
    selection?: readonly string[];
    onChange: (selection: string[]) => void;
    capitalize?: boolean;
  };
  /** `draftMode`: the packs to draft from instead of those that the user owns. */
  'My.Collection': { draftMode?: boolean };
  'My.Spoilers': NoProps;
  Pack: { pack_code: string; baseQuery?: Sql };
  Rules: NoProps;
  Rule: { rule: Rule };
  Card: CardOfDeckProps & { id: string; back_id?: string; pack_code: string; showSpoilers: boolean };
  'Card.Swipe': CardOfDeckProps & {
    cardCodes: readonly string[];
    initialCards: readonly Card[];
    initialIndex: number;
    showAllSpoilers: boolean;
    /** One for each code. */
    controls?: readonly DeckCardControl[];
    editable: boolean;
    customizationsEditable: boolean;
    /** The top bar has the colour of a deck. */
    whiteNav: boolean;
  };
  'Card.Faq': { id: string };
  'Card.Taboo': { id: string };
  'Card.Image': { id: string };
  'Card.Investigators': { code: string };

  // Decks
  'Deck.New': {
    campaignId?: CampaignId;
    onCreateDeck?: (deck: StoredDeck) => void;
    /** Codes that aren't offered. */
    filterInvestigators?: readonly string[];
    /** The only codes that are offered. */
    onlyInvestigators?: readonly string[];
  };
  'Deck.NewOptions': {
    investigatorId: string;
    campaignId?: CampaignId;
    onCreateDeck?: (deck: StoredDeck) => void;
  };
  Deck: {
    id: DeckId;
    modal?: boolean;
    campaignId?: CampaignId;
    title?: string;
    subtitle?: string;
    initialMode?: DeckMode;
  };
  /** Cards to choose from for one part of an open deck. */
  'Deck.EditAddCards': { id: DeckId; deckType?: 'side' | 'extra'; storyOnly?: boolean; weaknessOnly?: boolean };
  /** `showNewDeck`: the next version is opened afterwards. */
  'Deck.Upgrade': { id: DeckId; campaignId?: CampaignId; showNewDeck: boolean };
  /** All levels of one card, for an open deck. */
  'Dialog.CardUpgrade': { id: DeckId; cardsByName: readonly Card[]; investigator: Card; mode?: 'extra' };
  /** The cards of an open deck that follow rules of their own. */
  'Deck.EditSpecial': { id: DeckId; campaignId?: CampaignId };
  'Deck.Charts': { parsedDeck: ParsedDeck };
  'Deck.History': { id: DeckId; campaignId?: CampaignId };
  'Deck.Checklist': { id: DeckId };
  /** The notes of a deck. */
  'Deck.Description': { id: DeckId };
  'Deck.DrawSimulator': { slots: Slots; customizations: Customizations };
  /** An open deck, or its extra deck, grows card by card. */
  'Deck.DraftCards': { id: DeckId; mode?: 'extra' };

  // Starting and finding campaigns
  'Campaign.New': NoProps;
  'Dialog.Campaign': { selectionChanged: (choice: CampaignChoice) => void };
  /** Closes itself after a choice. */
  'Dialog.DeckSelector': {
    /** Need not exist yet. */
    campaignId: CampaignId;
    /** Also gets a deck that was made on the way. */
    onDeckSelect: (deck: StoredDeck) => void;
    /** With it, an investigator can be chosen without a deck. */
    onInvestigatorSelect?: (investigator: Card) => void;
    /** Only this investigator's decks are offered. */
    singleInvestigator?: string;
    selectedDecks?: readonly MiniDeckModel[];
    selectedInvestigatorIds?: readonly string[];
    /** Offers exactly `selectedDecks`. */
    onlyShowSelected?: boolean;
    /** Without the switches about the campaign's members. */
    simpleOptions?: boolean;
  };

  // Campaigns kept by hand
  'Campaign.Log': { campaignId: CampaignId };
  'Campaign.Scenarios': { campaignId: CampaignId };
  'Campaign.EditResult': { campaignId: CampaignId; index: number };
  'Campaign.UpgradeDecks': { id: CampaignId; scenarioResult: ScenarioResult };
  Campaign: { campaignId: CampaignId; upload?: boolean };
  'Campaign.AddResult': { id: CampaignId; scenarioCode?: string };

  // Tarot
  /** `scenarios`: the ids of those that get a card in a destiny reading. */
  'Campaign.Tarot': {
    id: CampaignId;
    readingType: TarotReadingType;
    scenarios?: readonly string[];
    originalReading?: TarotReading | null;
  };
  /** One card, enlarged; to be shown as a modal. */
  Tarot: {
    tarot: TarotCard;
    flipped: boolean;
    inverted: boolean;
    onFlip?: (id: string) => void;
    onInvert?: (id: string, inverted: boolean) => void;
  };

  // Friends
  /** `userId`: whose friends they are. */
  Friends: { userId: string };
  /** Who plays an uploaded campaign. */
  'Campaign.Access': { campaignId: CampaignId; isOwner: boolean };

  // Chaos bag and weaknesses
  SimpleChaosBag: NoProps;
  'Campaign.DrawChaosBag': { campaignId: CampaignId; allInvestigators: Card[]; cycleCode: string };
  OddsCalculator: { campaignId: CampaignId; investigatorIds: string[] };
  'Dialog.EditChaosBag': { chaosBag: ChaosBag; cycleCode: string; updateChaosBag: (chaosBag: ChaosBag) => void };
  /** Without `openDeck` the weakness is saved into one of the campaign's decks, and counted in its set. */
  'Dialog.CampaignDrawWeakness': {
    campaignId: CampaignId;
    openDeck?: OpenDeckToDrawFor & {
      /** One code for each copy that the deck has gained and the campaign doesn't count yet. */
      unsavedAssignedCards: readonly string[];
    };
  };
  'Dialog.CampaignEditWeakness': { campaignId: CampaignId };
  /** From the user's collection, for a deck outside of any campaign. */
  'Weakness.Draw': OpenDeckToDrawFor;
  'Guide.DrawChaosBag': {
    campaignId: CampaignId;
    investigatorIds: string[];
    scenarioId?: string;
    standalone?: boolean;
  };
  'Guide.OddsCalculator': {
    campaignId: CampaignId;
    investigatorIds: string[];
    scenarioId?: string;
    standalone?: boolean;
    chaosBag: ChaosBag;
    processedCampaign?: ProcessedCampaign;
  };
  'Guide.WeaknessSet': { campaignId: CampaignId };

  // Campaign guide

  /** `upload`: it goes to the account backend at once. */
  'Guide.Campaign': { campaignId: CampaignId; upload?: boolean };
  'Guide.LinkedCampaign': {
    campaignId: CampaignId;
    campaignIdA: CampaignId;
    campaignIdB: CampaignId;
    upload?: boolean;
  };
  'Guide.Standalone': GuideScenarioProps & { upload?: boolean };
  /** `showLinkedScenario` opens the scenario of the same id in the other half of a linked campaign. */
  'Guide.Scenario': GuideScenarioProps & { showLinkedScenario?: (scenarioId: string) => void };
  /** Without a scenario the campaign's latest log; `campaignLog` stands in while the campaign can't be computed. */
  'Guide.Log': Partial<GuideScenarioProps> & {
    campaignId: CampaignId;
    campaignGuide: CampaignGuide;
    campaignLog: GuidedCampaignLog;
    hideChaosBag?: boolean;
  };
  'Guide.Rules': GuideScenarioProps & {
    rules: GuideRule[];
    campaignErrata: FaqQuestion[];
    scenarioErrata: FaqQuestion[];
  };
  /** With `onEmbarkSide` the side scenario costs time, which it adds to the journey. */
  'Guide.SideScenario': {
    campaignId: CampaignId;
    latestScenarioId: ParsedScenarioId;
    embarkData?: EmbarkData;
    onEmbarkSide?: (journey: EmbarkData, cost: number) => EmbarkData | undefined;
  };
  'Guide.ChallengeScenario': {
    scenario: GuideScenario;
    challenge: GuideChallenge;
    onPress: (scenario: GuideScenario) => void;
  };
  'Guide.ExileSelector': { deckId: DeckId; selection: Slots; onExileCountChange: (card: Card, count: number) => void };
  'Guide.CardErrata': { errata: CardErratum[] };
  'Guide.ScenarioFaq': { campaignId: CampaignId; scenario: string };
  'Guide.Achievements': { campaignId: CampaignId };
  'Guide.LocationSetup': { step: LocationSetupStep };
  /** With `onSelect` the players choose where to travel. */
  'Campaign.Map': {
    campaignId: CampaignId;
    campaignMap: CampaignMap;
    currentLocation?: string;
    currentTime: number;
    statusReports: { time: number; symbol: string }[];
    visitedLocations: readonly string[];
    unlockedLocations: readonly string[];
    unlockedDossiers: readonly string[];
    hasFast: boolean;
    onSelect?: (location: MapLocation, time: number, fast: boolean, transit: boolean) => void;
  };
  /** Cards to pick; `onSelect` gets all that are picked after each change. */
  'Guide.CardSelector': {
    /** Every card of the list matches it. */
    query?: Sql;
    selection: readonly string[];
    selectedCards?: readonly Card[];
    onSelect: (codes: string[], cards: Card[]) => void;
    /** The most cards that can be picked. */
    max?: number;
    /** Offers the cards of stories too. */
    includeStoryToggle?: boolean;
    /** Cards of the same name are listed once. */
    uniqueName?: boolean;
  };

  // Settings
  'Settings.ReleaseNotes': NoProps;
  'Settings.Diagnostics': NoProps;
  'Settings.Backup': { safeMode?: boolean };
  'Settings.MergeBackup': { backupData: BackupData };
  'Settings.SafeMode': { startApp: () => void };
}

export type ScreenName = keyof ScreenProps;

/** The id of one open screen, or of a tab (then it stands for the tab's stack). */
export type ComponentId = string;

/** What the component of a screen gets: `function Deck({ componentId, id }: PropsOf<'Deck'>)`. */
export type PropsOf<N extends ScreenName> = ScreenProps[N] & { componentId: ComponentId };
