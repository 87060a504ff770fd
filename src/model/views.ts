import type {
  CampaignFields,
  CampaignId,
  GuideInput,
  GuideState,
  ScenarioResult,
  StandaloneId,
  TraumaAndCardData,
} from './campaign';
import type { Deck, DeckId } from './deck';

/** What screens read of decks and campaigns, the same on the device and on the backend. */

/** A deck as an item of a list, wherever it lives. */
export interface MiniDeckModel {
  readonly id: DeckId;
  readonly name: string;
  /** Card code. */
  readonly investigator: string;
  /** Lists sort by it as text. */
  readonly date_update: string;
  readonly campaign_id?: CampaignId;
  readonly tags: string[];
}

/** One version of a deck with the one before it. */
export interface LatestDeckModel extends MiniDeckModel {
  readonly deck: Deck;
  readonly previousDeck?: Deck;
  /** The account that owns a deck of the backend. */
  readonly owner?: { readonly id: string; readonly handle?: string };
  readonly campaign?: DeckCampaignSummary;
}

export interface DeckCampaignSummary {
  readonly id: CampaignId;
  readonly name: string;
  /** The deck's investigator in this campaign. */
  readonly trauma: TraumaAndCardData;
  readonly cycleCode: string;
}

/** A campaign as an item of a list. */
export interface MiniCampaignModel extends Readonly<Pick<CampaignFields, 'name' | 'archived' | 'difficulty'>> {
  readonly id: CampaignId;
  readonly uuid: string;
  readonly guided: boolean;
  readonly cycleCode?: string;
  readonly standaloneId?: StandaloneId;
  /** Card codes, each once. */
  readonly investigators: string[];
  readonly latestScenarioResult?: ScenarioResult;
  readonly updatedAt: Date;
  /** The two halves, on the list item of a linked campaign. */
  readonly linked?: { readonly campaignIdA: CampaignId; readonly campaignIdB: CampaignId };
  /** Lives on the account backend. */
  readonly remote: boolean;
  readonly owner_id?: string;
  /** An empty record for an investigator without data. */
  investigatorTrauma(code: string): TraumaAndCardData;
}

/** A whole campaign. Missing data reads as shared empty values. */
export interface SingleCampaignModel extends MiniCampaignModel, Readonly<CampaignFields> {
  /** The other half of a linked campaign. */
  readonly linkedCampaignId?: CampaignId;
  readonly deleted: boolean;
  readonly investigatorData: Record<string, TraumaAndCardData>;
  latestDecks(): LatestDeckModel[];
  investigatorSpentXp(code: string): number;
  getInvestigatorData(code: string): TraumaAndCardData;
}

export type GuideInputPredicate = (input: GuideInput) => boolean;

export interface CampaignGuideStateModel {
  /** As the device stores it. */
  readonly record: GuideState;
  inputs(predicate: GuideInputPredicate): GuideInput[];
  /** What undoing the scenario's last answer removes; always empty on the device, where the store undoes. */
  undoInputs(scenarioId: string): GuideInput[];
  numInputs(): number;
  countInput(predicate: GuideInputPredicate): number;
  findInput(predicate: GuideInputPredicate): GuideInput | undefined;
  findLastInput(predicate: GuideInputPredicate): GuideInput | undefined;
  binaryAchievement(id: string): boolean;
  countAchievement(id: string): number;
  lastUpdated(): Date;
}
