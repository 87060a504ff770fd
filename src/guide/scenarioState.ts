import equal from 'fast-deep-equal';
import type { GuideInput, NumberChoices, StringChoices, SupplyCounts } from '@/model/campaign';
import type { Deck, DeckId } from '@/model/deck';
import type { CampaignStateHelper } from './campaignState';
import { parseScenarioId } from './scenarioId';
import { inDeckId } from './stepIds';

/** The answers of one scenario, found and recorded by the key of their step. */
export class ScenarioStateHelper {
  constructor(
    /** Encoded: a replay has answers of its own. */
    readonly scenarioId: string,
    readonly campaignState: CampaignStateHelper,
    /** Whether the scenario, as it is on screen, asks for an answer. */
    private readonly isAsked?: (answer: GuideInput) => boolean,
  ) {}

  entries = () => this.campaignState.scenarioEntries(parseScenarioId(this.scenarioId));
  choice = (step: string) => this.campaignState.choice(step, this.scenarioId);
  text = (step: string) => this.campaignState.text(step, this.scenarioId);
  decision = (step: string) => this.campaignState.decision(step, this.scenarioId);
  count = (step: string) => this.campaignState.count(step, this.scenarioId);
  supplies = (step: string) => this.campaignState.supplies(step, this.scenarioId);
  stringChoices = (step: string) => this.campaignState.stringChoices(step, this.scenarioId);
  numberChoices = (step: string) => this.numberAndDeckChoices(step)[0];
  numberAndDeckChoices = (step: string) => this.campaignState.numberChoices(step, this.scenarioId);
  /** The deck version that has what an investigator's row says. */
  deckOf(rowId: string): DeckId | undefined {
    const [choices, savedBefore] = this.numberAndDeckChoices(rowId);
    const [saved, deckId] = this.numberAndDeckChoices(inDeckId(rowId));
    // the row may have been taken back and answered otherwise
    return choices && equal(choices, saved) ? deckId : savedBefore;
  }
  campaignLink = (mode: 'send' | 'receive', linkId: string) =>
    this.campaignState.campaignLink(mode, linkId, this.scenarioId);
  interScenarioInvestigatorData = () => this.campaignState.interScenarioInvestigatorData(this.scenarioId);
  interScenarioCampaignLogEntries = () => this.campaignState.interScenarioCampaignLogEntries(this.scenarioId);
  /** The travel that left this scenario, and the one that reached it. */
  embarkData = () => this.campaignState.scenarioEmbarkData(this.scenarioId);
  arriveData = () => this.campaignState.scenarioArriveData(this.scenarioId);

  /** Something was written from here: what comes next follows from it, and not from another device. */
  hasWritten = false;

  private write(): CampaignStateHelper {
    this.hasWritten = true;
    return this.campaignState;
  }

  setChoice = (step: string, choice: number) => this.write().setChoice(step, choice, this.scenarioId);
  setText = (step: string, text: string) => this.write().setText(step, text, this.scenarioId);
  setDecision = (step: string, decision: boolean) => this.write().setDecision(step, decision, this.scenarioId);
  setCount = (step: string, count: number) => this.write().setCount(step, count, this.scenarioId);
  setSupplies = (step: string, supplies: SupplyCounts) => this.write().setSupplies(step, supplies, this.scenarioId);
  setStringChoices = (step: string, choices: StringChoices) =>
    this.write().setStringChoices(step, choices, this.scenarioId);
  setNumberChoices = (step: string, choices: NumberChoices, deck?: Deck) =>
    this.write().setNumberChoices(step, choices, deck, this.scenarioId);
  setCampaignLink = (linkId: string, decision: string) =>
    this.write().setCampaignLink(linkId, decision, this.scenarioId);
  undo = () => this.write().undo(this.scenarioId, this.isAsked);
}
