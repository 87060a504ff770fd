import type {
  ChoiceListInput,
  DelayedDeckEdits,
  EmbarkData,
  GuideInput,
  InterScenarioInput,
  NumberChoices,
  StartScenarioInput,
  StartSideScenarioInput,
  StringChoices,
  SupplyCounts,
  TarotReading,
  Trauma,
} from '@/model/campaign';
import { isSystemBasedInput, undoneInputs } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { ChaosBagTarot } from '@/model/chaosBag';
import type { Deck, DeckId } from '@/model/deck';
import type { CampaignGuideStateModel } from '@/model/views';
import { type ParsedScenarioId, parseScenarioId } from './scenarioId';
import { deckRowId } from './stepIds';
import { deckWarning, notesWarning, type UndoWarning } from './undoWarning';

/** How answers and the roster of one campaign are written. */
export interface CampaignGuideActions {
  showChooseDeck(investigator?: Card, callback?: (code: string) => Promise<void>): void;
  removeDeck(deckId: DeckId, investigator: string): void;
  addInvestigator(investigator: string, deckId?: DeckId): void;
  removeInvestigator(investigator: Card): void;
  /** `tarot`: the card of its reading that changes the chaos bag. */
  startScenario(scenario: string, embarkData?: EmbarkData, tarot?: ChaosBagTarot): void;
  startSideScenario(input: StartSideScenarioInput): void;
  setCount(step: string, value: number, scenario?: string): void;
  setDecision(step: string, value: boolean, scenario?: string): void;
  setSupplies(step: string, supplies: SupplyCounts, scenario?: string): void;
  setNumberChoices(
    step: string,
    choices: NumberChoices,
    /** The version that has what the answer says. */
    deck?: Deck,
    scenario?: string,
  ): Promise<void>;
  setStringChoices(step: string, choices: StringChoices, scenario?: string): void;
  setChoice(step: string, choice: number, scenario?: string): void;
  setCampaignLink(linkId: string, decision: string, scenario?: string): void;
  setText(step: string, text: string, scenario?: string): void;
  resetScenario(scenario: string): void;
  setInterScenarioData(
    investigatorData: Record<string, Trauma>,
    scenario?: string,
    campaignLogEntries?: string[],
    /** What the change started from. */
    from?: Pick<InterScenarioInput, 'investigatorData' | 'campaignLogEntries'>,
  ): void;
  undo(scenario: string): void;
  /** Shows the warning, and runs `undo` when the player goes on. */
  confirmUndo(warning: UndoWarning, undo: () => void): void;
  /** Whether an investigator's deck tells itself what it has had, so that an answer can go without it. */
  knowsItsShare(investigator: string): boolean;
  /** For decks of earlier releases: removes a version that nobody changed since it was saved; false where it must stay. */
  takeBackUpgrade(version: DeckId, saved: string | undefined): Promise<boolean>;
  setBinaryAchievement(id: string, value: boolean): void;
  setCountAchievement(id: string, value: number): void;
  /** A random UUID for a scenario that the players add by name. */
  newScenarioId(): string;
}

type InputOf<T extends GuideInput['type']> = Extract<GuideInput, { type: T }>;
type StartInput = StartScenarioInput | StartSideScenarioInput;

export const isStart = (input: GuideInput): input is StartInput =>
  input.type === 'start_scenario' || input.type === 'start_side_scenario';

const isChoiceList = (input: GuideInput): input is ChoiceListInput => input.type === 'choice_list';

/** A newer input of the same type, scenario and step supersedes the older one. The account backend writes null for none. */
const identity = (type: string, step?: string | null, scenario?: string | null) =>
  `${type}\n${scenario || ''}\n${step || ''}`;

const identityOf = (input: GuideInput) => identity(input.type, isStart(input) ? '' : input.step, input.scenario);

/** Finds a campaign's recorded answers and records new ones. It shows one snapshot: a write is seen by the next one. */
export class CampaignStateHelper {
  private readonly inputs: GuideInput[];
  private readonly latest = new Map<string, GuideInput>();
  private readonly byScenario = new Map<string, GuideInput[]>();
  private readonly askedStarts = new Set<string>();
  private isTakingBack = false;

  constructor(
    readonly state: CampaignGuideStateModel,
    readonly tarotReading: TarotReading | undefined,
    readonly investigators: Readonly<Record<string, Card | undefined>>,
    readonly actions: CampaignGuideActions,
    /** -1 when the campaign has none recorded. */
    readonly guideVersion: number,
    readonly linkedState?: CampaignGuideStateModel,
  ) {
    this.inputs = state.inputs(() => true);
    for (const input of this.inputs) {
      this.latest.set(identityOf(input), input);
      const previous = isStart(input) ? input.embarkData?.previousScenarioId : undefined;
      for (const scenario of new Set([input.scenario, previous])) {
        if (!scenario) continue;
        const known = this.byScenario.get(scenario);
        if (known) known.push(input);
        else this.byScenario.set(scenario, [input]);
      }
    }
  }

  // ---- Answers

  /** The input in force; start inputs are found whatever step is asked for. */
  entry<T extends GuideInput['type']>(type: T, step?: string, scenario?: string): InputOf<T> | undefined {
    const anyStep = type === 'start_scenario' || type === 'start_side_scenario';
    return this.latest.get(identity(type, anyStep ? '' : step, scenario)) as InputOf<T> | undefined;
  }

  linkedEntry<T extends GuideInput['type']>(type: T, step: string): InputOf<T> | undefined {
    return this.linkedState?.findLastInput(
      (input) => input.type === type && (isStart(input) || (input.step || '') === step),
    ) as InputOf<T> | undefined;
  }

  choice = (step: string, scenario?: string) => this.entry('choice', step, scenario)?.choice;
  text = (step: string, scenario?: string) => this.entry('text', step, scenario)?.text;
  decision = (step: string, scenario?: string) => this.entry('decision', step, scenario)?.decision;
  count = (step: string, scenario?: string) => this.entry('count', step, scenario)?.count;
  supplies = (step: string, scenario?: string) => this.entry('supplies', step, scenario)?.supplies;
  stringChoices = (step: string, scenario?: string) => this.entry('string_choices', step, scenario)?.choices;

  numberChoices(step: string, scenario?: string): [NumberChoices?, DeckId?, DelayedDeckEdits?] {
    const input = this.entry('choice_list', step, scenario);
    return [input?.choices, input?.deckId, input?.deckEdits];
  }

  interScenarioInvestigatorData = (scenario?: string) => this.entry('inter_scenario', '', scenario)?.investigatorData;
  interScenarioCampaignLogEntries = (scenario?: string) =>
    this.entry('inter_scenario', '', scenario)?.campaignLogEntries;

  /** What this campaign sent, or what the linked one did, in any of its scenarios. */
  campaignLink(mode: 'send' | 'receive', linkId: string, scenario?: string): string | undefined {
    return (mode === 'send' ? this.entry('campaign_link', linkId, scenario) : this.linkedEntry('campaign_link', linkId))
      ?.decision;
  }

  // ---- Scenarios and travels

  startedScenario(scenario: string): boolean {
    const start = this.entry('start_scenario', '', scenario) ?? this.entry('start_side_scenario', '', scenario);
    return !!start && this.wasReached(start);
  }

  /** Where two players travel on from one scenario at the same moment, the later journey counts; the other leads nowhere. */
  private wasReached = ({ embarkData }: StartInput): boolean =>
    !embarkData || this.scenarioEmbarkData(embarkData.previousScenarioId) === embarkData;

  /** The side scenario that was added after a scenario. */
  sideScenario(previousScenario: string): StartSideScenarioInput | undefined {
    return this.inputs.find(
      (input): input is StartSideScenarioInput =>
        input.type === 'start_side_scenario' && input.previousScenarioId === previousScenario && this.wasReached(input),
    );
  }

  /** The scenario of the campaign's own that one or several side scenarios were added after; any other is its own. */
  scenarioBeforeSide(scenario: string): string {
    const passed = new Set<string>();
    let current = scenario;
    while (!passed.has(current)) {
      passed.add(current);
      current = this.entry('start_side_scenario', '', current)?.previousScenarioId ?? current;
    }
    return current;
  }

  /** The scenario was started, and before the other one. */
  startedFirst(scenario: string, other: string): boolean {
    return (
      this.inputs.find((input) => isStart(input) && [scenario, other].includes(input.scenario ?? ''))?.scenario ===
      scenario
    );
  }

  sideScenarioEmbarkData = (scenario: string): EmbarkData | undefined =>
    this.entry('start_side_scenario', '', scenario)?.embarkData;

  /** The travel that left a scenario. */
  scenarioEmbarkData = (scenario: string): EmbarkData | undefined =>
    this.findTravel((travel) => travel.previousScenarioId === scenario, scenario);

  /** The travel that reached a scenario. */
  scenarioArriveData = (scenario: string): EmbarkData | undefined =>
    this.findTravel((travel) => travel.nextScenario === scenario, scenario);

  private findTravel(test: (travel: EmbarkData) => boolean, scenario: string): EmbarkData | undefined {
    if (!scenario) return undefined;
    const start = this.inputs.findLast(
      (input): input is StartInput => isStart(input) && !!input.embarkData && test(input.embarkData),
    );
    return start?.embarkData;
  }

  /** Everything that a scenario is computed from, the travel that left it included. */
  scenarioEntries(id: ParsedScenarioId): GuideInput[] {
    return this.byScenario.get(id.encodedScenarioId) ?? [];
  }

  linkedEntries = (): GuideInput[] => this.linkedState?.inputs((input) => input.type === 'campaign_link') ?? [];

  /** Undoing the one answer that is left returns the scenario to not started. */
  closeOnUndo = (scenario: string): boolean => this.ownAnswers(scenario).length === 1;

  private ownAnswers(scenario: string): GuideInput[] {
    const inputs = this.byScenario.get(scenario) ?? [];
    return inputs.filter((input) => input.scenario === scenario && !isSystemBasedInput(input));
  }

  /** The investigator's row of a question about decks is answered, and the question itself isn't. */
  isDeckAnswerOpen(investigator: string): boolean {
    const row = deckRowId('', investigator);
    return this.inputs.some(
      ({ type, step, scenario }) =>
        type === 'choice_list' &&
        !!step?.endsWith(row) &&
        this.decision(step.slice(0, -row.length), scenario || undefined) === undefined,
    );
  }

  scenarioTarotReading(scenarioId: string): { id: string; inverted: boolean } | undefined {
    const id = this.tarotReading?.cards[scenarioId];
    return id ? { id, inverted: !!this.tarotReading?.inverted[id] } : undefined;
  }

  binaryAchievement = (id: string): boolean => this.state.binaryAchievement(id);
  countAchievement = (id: string): number => this.state.countAchievement(id);
  lastUpdated = (): Date => this.state.lastUpdated();

  // ---- Writes

  /** A second press must record nothing, whether this snapshot holds the start of the first or was asked for it. */
  private mayStart(place: string, known: boolean): boolean {
    if (known || this.askedStarts.has(place)) return false;
    this.askedStarts.add(place);
    return true;
  }

  private mayStartAfter({ encodedScenarioId }: ParsedScenarioId, travel?: EmbarkData): boolean {
    const known = !!this.sideScenario(encodedScenarioId) || this.haveLeft(travel);
    return this.mayStart(`after ${encodedScenarioId}`, known);
  }

  /** A friend was faster to travel on, and a second journey would replace theirs. */
  private haveLeft = (travel?: EmbarkData) => !!travel && !!this.scenarioEmbarkData(travel.previousScenarioId);

  startScenario = (scenario: string, embarkData?: EmbarkData) => {
    if (!this.mayStart(scenario, this.startedScenario(scenario) || this.haveLeft(embarkData))) return;
    const card = this.scenarioTarotReading(parseScenarioId(scenario).scenarioId);
    const tarot = card?.id === 'judgement' ? (card.inverted ? 'judgement_inverted' : 'judgement') : undefined;
    this.actions.startScenario(scenario, embarkData, tarot);
  };

  startOfficialSideScenario(scenario: string, previous: ParsedScenarioId, embarkData?: EmbarkData) {
    if (!this.mayStartAfter(previous, embarkData)) return;
    this.actions.startSideScenario({
      type: 'start_side_scenario',
      previousScenarioId: previous.encodedScenarioId,
      sideScenarioType: 'official',
      scenario,
      embarkData,
    });
  }

  startCustomSideScenario(previous: ParsedScenarioId, name: string, xpCost: number, embarkData?: EmbarkData) {
    if (!this.mayStartAfter(previous, embarkData)) return;
    this.actions.startSideScenario({
      type: 'start_side_scenario',
      previousScenarioId: previous.encodedScenarioId,
      sideScenarioType: 'custom',
      scenario: this.actions.newScenarioId(),
      name,
      xpCost,
      embarkData,
    });
  }

  resetScenario = (scenario: string) => this.actions.resetScenario(scenario);
  setChoice = (step: string, value: number, scenario?: string) => this.actions.setChoice(step, value, scenario);
  setText = (step: string, value: string, scenario?: string) => this.actions.setText(step, value, scenario);
  setDecision = (step: string, value: boolean, scenario?: string) => this.actions.setDecision(step, value, scenario);
  setCount = (step: string, value: number, scenario?: string) => this.actions.setCount(step, value, scenario);
  setSupplies = (step: string, value: SupplyCounts, scenario?: string) =>
    this.actions.setSupplies(step, value, scenario);
  setStringChoices = (step: string, value: StringChoices, scenario?: string) =>
    this.actions.setStringChoices(step, value, scenario);
  setNumberChoices = (step: string, choices: NumberChoices, deck?: Deck, scenario?: string): Promise<void> =>
    this.actions.setNumberChoices(step, choices, deck, scenario);
  setCampaignLink = (linkId: string, decision: string, scenario?: string) =>
    this.actions.setCampaignLink(linkId, decision, scenario);

  /** Keeps what was recorded for the other investigators, and the log entries. `before`: what the player has changed. */
  setInterScenarioInvestigatorData(investigator: string, trauma: Trauma, scenario?: string, before?: Trauma) {
    const data = this.interScenarioInvestigatorData(scenario);
    const entries = this.interScenarioCampaignLogEntries(scenario);
    const known = before ?? data?.[investigator];
    this.actions.setInterScenarioData({ ...data, [investigator]: trauma }, scenario, entries, {
      investigatorData: { ...data, ...(known && { [investigator]: known }) },
      campaignLogEntries: entries,
    });
  }

  setInterScenarioCampaignLogEntries(entries: string[], scenario?: string) {
    const investigatorData = this.interScenarioInvestigatorData(scenario) ?? {};
    const campaignLogEntries = this.interScenarioCampaignLogEntries(scenario);
    this.actions.setInterScenarioData(investigatorData, scenario, entries, { investigatorData, campaignLogEntries });
  }

  setBinaryAchievement = (id: string, value: boolean) => this.actions.setBinaryAchievement(id, value);
  setCountAchievement = (id: string, value: number) => this.actions.setCountAchievement(id, value);
  showChooseDeck: CampaignGuideActions['showChooseDeck'] = (investigator, callback) =>
    this.actions.showChooseDeck(investigator, callback);
  addInvestigator = (investigator: string) => this.actions.addInvestigator(investigator);
  removeDeck = (deckId: DeckId, investigator: string) => this.actions.removeDeck(deckId, investigator);
  removeInvestigator = (investigator: Card) => this.actions.removeInvestigator(investigator);

  /**
   * Takes back the scenario's last answer; asks first when something that the players made would go with it or stay.
   * Answers to what nobody is asked any more go along: a press that changes nothing would look broken.
   */
  undo(scenario: string, isAsked: (answer: GuideInput) => boolean = () => true) {
    const rounds: GuideInput[][] = [];
    let inputs = this.inputs;
    do {
      const undone = undoneInputs(inputs, scenario);
      rounds.unshift(undone);
      inputs = inputs.filter((input) => !undone.includes(input));
    } while (rounds[0]?.[0] && !isAsked(rounds[0][0]));
    const undo = () => {
      for (const _round of rounds) this.actions.undo(scenario);
    };
    const written = notesWarning(rounds.flat(), this.investigators);
    const takeBack = () => void this.takeBackAnswer(rounds[0]?.[0], undo);
    if (written) this.actions.confirmUndo(written, takeBack);
    else takeBack();
  }

  /** Only decks of earlier releases can lose by it. */
  private async takeBackAnswer(answer: GuideInput | undefined, undo: () => void) {
    const code = answer?.step?.split('#').at(-1) ?? '';
    if (!answer || !isChoiceList(answer) || !answer.deckId || this.actions.knowsItsShare(code)) return undo();
    // a claimed "save" changed a version that was there before
    const isUpgrade = !!answer.choices.xp && answer.deckEdits?.type !== 'save';
    // a second press while the website deletes it would take another answer along
    if (this.isTakingBack) return;
    this.isTakingBack = true;
    const isGone = isUpgrade && (await this.actions.takeBackUpgrade(answer.deckId, answer.deckSaved));
    this.isTakingBack = false;
    if (isGone) return undo();
    this.actions.confirmUndo(deckWarning(isUpgrade, this.investigators[code]?.name), undo);
  }
}
