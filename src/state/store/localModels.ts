/*
 * Wraps stored campaigns, decks, guides and chaos bags in read-only views. The constructors derive
 * most fields once, so a view is a snapshot: after the record changes, a new view has to be built.
 * Campaign views take deck views or deck records that the caller has already looked up, since
 * nothing here reads the store. Missing optional data becomes a shared empty object, an empty list
 * or zero, which callers must not write to.
 */
import {
  type Campaign,
  type CampaignId,
  type GuideInput,
  type GuideState,
  getCampaignId,
  isKnownInput,
  type ScenarioResult,
  type TraumaAndCardData,
} from '@/model/campaign';
import { campaignFields } from '@/model/campaignFields';
import type { ChaosBagHistoryEntry, ChaosBagResults, ChaosBagResultsModel } from '@/model/chaosBag';
import type { CampaignDifficulty } from '@/model/cycles';
import { type Deck, type DeckId, getDeckId, parseTags } from '@/model/deck';
import { withFields } from '@/model/fields';
import type {
  CampaignGuideStateModel,
  DeckCampaignSummary,
  GuideInputPredicate,
  LatestDeckModel,
  MiniCampaignModel,
  MiniDeckModel,
  SingleCampaignModel,
} from '@/model/views';

/** The views of campaigns and decks over the records of the store. */

// Shared, so that two snapshots without a value hold the same object.
const NO_HISTORY: ChaosBagHistoryEntry[] = [];
const NO_DATA: Record<string, TraumaAndCardData> = {};
const NO_TRAUMA: TraumaAndCardData = {};

/**
 * A Set keeps the order of first appearance: ['a', 'b', 'a'] gives ['a', 'b'].
 */
const unique = (codes: string[]): string[] => [...new Set(codes)];

export class MiniCampaignLocal extends withFields(campaignFields) implements MiniCampaignModel {
  readonly id: CampaignId;
  readonly uuid: string;
  readonly guided: boolean;
  readonly cycleCode: string;
  readonly standaloneId: MiniCampaignModel['standaloneId'];
  readonly investigators: string[];
  readonly latestScenarioResult?: ScenarioResult;
  readonly linked: MiniCampaignModel['linked'];
  readonly remote: boolean = false;

  /** The decks are those of the campaign's `deckIds`, in their order. */
  constructor(
    protected readonly campaign: Campaign,
    decks: LatestDeckModel[],
    readonly updatedAt: Date,
  ) {
    super(campaign);
    this.id = getCampaignId(campaign);
    this.uuid = campaign.uuid;
    this.guided = !!campaign.guided;
    this.cycleCode = campaign.cycleCode;
    this.standaloneId = campaign.standaloneId;
    // Investigators with a deck come first, in deck order. One who is also listed without a deck
    // isn't repeated.
    this.investigators = unique([
      ...decks.map(({ investigator }) => investigator),
      ...(campaign.nonDeckInvestigators ?? []),
    ]);
    // Results are read as oldest first. An empty or absent list gives undefined.
    this.latestScenarioResult = campaign.scenarioResults?.at(-1);
  }

  investigatorTrauma(code: string): TraumaAndCardData {
    return this.campaign.investigatorData?.[code] ?? NO_TRAUMA;
  }
}

/** One half of a linked pair with its stored decks. */
export interface LinkedHalf {
  campaign: Campaign;
  decks: Deck[];
  updatedAt: Date;
}

/** A linked pair as one item of the campaign list. */
export class MiniLinkedCampaignLocal extends MiniCampaignLocal {
  /**
   * These are assigned again after `super`, so that the values of the halves win over what the
   * base class took from the parent record.
   */
  override readonly difficulty?: CampaignDifficulty;
  override readonly investigators: string[];
  override readonly latestScenarioResult?: ScenarioResult;
  override readonly linked: MiniCampaignModel['linked'];

  constructor(
    parent: Campaign,
    updatedAt: Date,
    private readonly a: LinkedHalf,
    private readonly b: LinkedHalf,
  ) {
    // The pair is as recent as its latest part: with the parent at 100, a at 300 and b at 200, it
    // is 300.
    const times = [updatedAt, a.updatedAt, b.updatedAt].map((time) => time.getTime());
    // No decks are handed up, since the investigators are gathered from both halves below.
    super(parent, [], new Date(Math.max(...times)));
    // Shown only when both halves agree, as one item can't show two difficulties.
    this.difficulty = a.campaign.difficulty === b.campaign.difficulty ? a.campaign.difficulty : undefined;
    // The halves hold deck records and not views, hence `investigator_code`. Those of a come
    // before those of b, and an investigator in both appears once.
    this.investigators = unique(
      [a, b].flatMap(({ campaign, decks }) => [
        ...decks.map((deck) => deck.investigator_code),
        ...(campaign.nonDeckInvestigators ?? []),
      ]),
    );
    // The half that changed last decides. When both times are equal, it is b.
    this.latestScenarioResult = (a.updatedAt > b.updatedAt ? a : b).campaign.scenarioResults?.at(-1);
    this.linked = { campaignIdA: getCampaignId(a.campaign), campaignIdB: getCampaignId(b.campaign) };
  }

  /**
   * Where both halves have an entry for the investigator, that of a is used whole; the two are not
   * merged.
   */
  override investigatorTrauma(code: string): TraumaAndCardData {
    const data = (half: LinkedHalf) => half.campaign.investigatorData?.[code];
    return data(this.a) ?? data(this.b) ?? NO_TRAUMA;
  }
}

export class SingleCampaignLocal extends MiniCampaignLocal implements SingleCampaignModel {
  readonly linkedCampaignId?: CampaignId;
  readonly deleted: boolean = false;
  readonly investigatorData: Record<string, TraumaAndCardData>;

  constructor(
    campaign: Campaign,
    private readonly decks: LatestDeckModel[],
    updatedAt: Date,
  ) {
    super(campaign, decks, updatedAt);
    this.linkedCampaignId = campaign.linkedCampaignUuid ? { campaignId: campaign.linkedCampaignUuid } : undefined;
    this.investigatorData = campaign.investigatorData ?? NO_DATA;
  }

  latestDecks(): LatestDeckModel[] {
    return this.decks;
  }

  /** The guide computes what is spent; only what was spent by hand beyond it is recorded. */
  investigatorSpentXp(code: string): number {
    // A guided campaign without an adjusted entry for the investigator gives 0; it doesn't fall
    // back to `investigatorData`.
    const { guided, adjustedInvestigatorData, investigatorData } = this.campaign;
    return (guided ? adjustedInvestigatorData : investigatorData)?.[code]?.spentXp ?? 0;
  }

  getInvestigatorData(code: string): TraumaAndCardData {
    return this.investigatorTrauma(code);
  }
}

export class CampaignGuideStateLocal implements CampaignGuideStateModel {
  private readonly known: GuideInput[];

  constructor(
    readonly record: GuideState,
    private readonly updatedAt: Date,
  ) {
    // Filtered once here, so that searches and counts agree with each other. Inputs of an unknown
    // kind stay in `record`, so `numInputs` may be lower than the length of its list.
    this.known = record.inputs.filter(isKnownInput);
  }

  inputs(predicate: GuideInputPredicate): GuideInput[] {
    return this.known.filter(predicate);
  }
  /** The store undoes on its own state. */
  undoInputs(_scenarioId: string): GuideInput[] {
    return [];
  }
  numInputs(): number {
    return this.known.length;
  }
  countInput(predicate: GuideInputPredicate): number {
    return this.inputs(predicate).length;
  }
  findInput(predicate: GuideInputPredicate): GuideInput | undefined {
    return this.known.find(predicate);
  }
  /**
   * Searches from the end, so where several inputs match, the one recorded last wins, while
   * `findInput` gives the first.
   */
  findLastInput(predicate: GuideInputPredicate): GuideInput | undefined {
    return this.known.findLast(predicate);
  }
  /**
   * The type has to match as well: a count stored under the same id doesn't make this true.
   */
  binaryAchievement(id: string): boolean {
    return !!this.record.achievements?.some((entry) => entry.id === id && entry.type === 'binary' && entry.value);
  }
  countAchievement(id: string): number {
    const entry = this.record.achievements?.find(
      (achievement) => achievement.id === id && achievement.type === 'count',
    );
    // The value may be typed as more than a number, hence the conversion; without an entry the
    // count is 0.
    return Number(entry?.value ?? 0);
  }
  /**
   * The time handed to the constructor, which may differ from `lastUpdated` in the record.
   */
  lastUpdated(): Date {
    return this.updatedAt;
  }
}

export class ChaosBagResultsLocal implements ChaosBagResultsModel {
  readonly drawnTokens: ChaosBagResultsModel['drawnTokens'];
  readonly sealedTokens: ChaosBagResultsModel['sealedTokens'];
  readonly blessTokens: number;
  readonly curseTokens: number;
  readonly totalDrawnTokens: number;
  readonly tarot: ChaosBagResultsModel['tarot'];
  readonly difficulty: ChaosBagResultsModel['difficulty'];
  readonly history: ChaosBagHistoryEntry[];

  constructor(results: ChaosBagResults) {
    this.drawnTokens = results.drawnTokens;
    this.sealedTokens = results.sealedTokens;
    // A record may lack these counts; zero lets callers calculate without a check.
    this.blessTokens = results.blessTokens ?? 0;
    this.curseTokens = results.curseTokens ?? 0;
    this.totalDrawnTokens = results.totalDrawnTokens;
    this.tarot = results.tarot;
    this.difficulty = results.difficulty;
    this.history = results.history ?? NO_HISTORY;
  }
}

export class MiniDeckLocal implements MiniDeckModel {
  readonly id: DeckId;
  readonly name: string;
  readonly investigator: string;
  readonly date_update: string;
  readonly campaign_id?: CampaignId;
  readonly tags: string[];

  /**
   * Only the ids of the campaign are needed here. Without a campaign, `campaign_id` stays
   * undefined.
   */
  constructor(deck: Deck, campaign?: Pick<Campaign, 'uuid' | 'serverId'>) {
    this.id = getDeckId(deck);
    this.name = deck.name;
    this.investigator = deck.investigator_code;
    this.date_update = deck.date_update;
    this.campaign_id = campaign && getCampaignId(campaign);
    this.tags = parseTags(deck.tags);
  }
}

export class LatestDeckLocal extends MiniDeckLocal implements LatestDeckModel {
  readonly campaign?: DeckCampaignSummary;

  constructor(
    readonly deck: Deck,
    readonly previousDeck?: Deck,
    campaign?: Campaign,
  ) {
    super(deck, campaign);
    // A summary copied from the campaign record, with the trauma of this deck's investigator only.
    // A deck outside a campaign has none.
    this.campaign = campaign && {
      id: getCampaignId(campaign),
      name: campaign.name,
      trauma: campaign.investigatorData?.[deck.investigator_code] ?? NO_TRAUMA,
      cycleCode: campaign.cycleCode,
    };
  }
}
