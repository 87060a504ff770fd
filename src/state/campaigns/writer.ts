import type { BaseTraumaAndCardData, CampaignField, CampaignFields, GuideInput, Trauma } from '@/model/campaign';
import type { ChaosBagTarot, ChaosToken, SealedToken } from '@/model/chaosBag';
import type { BlessCurse } from '@/model/chaosBagResults';
import type { CampaignDifficulty } from '@/model/cycles';
import type { DeckId } from '@/model/deck';

/** Gets the newest value at the moment of the write, so that two quick changes can't overwrite each other. */
export type Change<T> = (newest: T) => T;

type XpType = 'spentXp' | 'availableXp';

/** With nothing left out: the account backend would empty a missing field, the device would keep it. */
export type InvestigatorData = Required<BaseTraumaAndCardData>;

/**
 * Every write to one campaign, wherever it lives. A promise resolves when the change is visible and kept, in the
 * store or among the waiting writes; none waits for the network. Saving a deck, and uploading, deleting or leaving an
 * uploaded campaign, are not here: they wait for their answer.
 */
export interface CampaignWriter extends FieldWriter, InvestigatorWriter, GuideWriter, ChaosBagWriter {}

interface FieldWriter {
  /** For a value that is meant as a whole, such as one that the guide has computed. */
  set<F extends CampaignField>(field: F, value: CampaignFields[F]): Promise<void>;
  /** For a change of what is there, such as one more entry. */
  update<F extends CampaignField>(field: F, change: Change<CampaignFields[F]>): Promise<void>;
}

/**
 * Investigators are named by their card code. `from` is what the user's change started from, if that was some time ago:
 * what friends have changed since stays.
 */
interface InvestigatorWriter {
  /** Any version of a deck stands for its whole chain. */
  addInvestigator(investigator: string, deckId?: DeckId): Promise<void>;
  /** With a deck, only the deck leaves the campaign. */
  removeInvestigator(investigator: string, deckId?: DeckId): Promise<void>;
  /** Replaces all four fields of the trauma, and no others. */
  setInvestigatorTrauma(investigator: string, trauma: Trauma, from?: Trauma): Promise<void>;
  setInvestigatorData(investigator: string, data: InvestigatorData): Promise<void>;
  setXp(investigator: string, xpType: XpType, value: number, from?: number): Promise<void>;
}

interface GuideWriter {
  /**
   * A campaign without a guide version keeps `scriptVersion` with its first answer: a later script may ask new
   * questions, which a campaign that is already under way must not meet. `from`: the answer that the player has changed.
   */
  setInput(input: GuideInput, scriptVersion: number, from?: GuideInput): Promise<void>;
  /** Takes back the scenario's last answer. */
  undo(scenarioId: string): Promise<void>;
  resetScenario(scenarioId: string): Promise<void>;
  setBinaryAchievement(id: string, value: boolean): Promise<void>;
  setCountAchievement(id: string, value: number): Promise<void>;
}

/** Each starts from the newest results of the bag. */
interface ChaosBagWriter {
  /** `tokens` are all that are out of the bag afterwards. */
  drawToken(kind: 'draw' | 'return', tokens: ChaosToken[], counts?: BlessCurse): Promise<void>;
  /** Returns the drawn tokens; the counts are those that the bag then holds. */
  clearTokens(bless: number, curse: number): Promise<void>;
  /** `before` is what the player saw: news may have come since. */
  setBlessCurse(bless: number, curse: number, before?: BlessCurse): Promise<void>;
  resetBlessCurse(): Promise<void>;
  sealTokens(sealed: SealedToken[]): Promise<void>;
  releaseAllSealed(): Promise<void>;
  setTarot(tarot: ChaosBagTarot | undefined): Promise<void>;
  setDifficultyOverride(difficulty: CampaignDifficulty | undefined): Promise<void>;
}
