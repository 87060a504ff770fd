/*
 * Works out the state of a campaign after a step of the guide and answers questions about it. A
 * log starts from the state of the log before it, or from an empty one made from the guide's
 * sections, and its constructor passes the step's effects one by one to `applyEffect`, which
 * returns the next state. After that the methods just read: sections and counts, investigators and
 * their trauma, cards, experience and the next scenario. What decks must still take over is found
 * by comparing the current investigator records with those of the last save or upgrade. Questions
 * about players, statuses or the resolution throw when they are asked before the scenario has
 * recorded the answer.
 */
import type { GuideEffect, InvestigatorSelector } from '@/content/guides/effectTypes';
import type { GuideLogPartner } from '@/content/guides/types';
import type { GuideTraumaAndCardData, Trauma, WeaknessSet } from '@/model/campaign';
import type { Card, CardsMap } from '@/model/card';
import { eliminated, insane, killed } from '@/model/cardAccessors';
import type { Slots } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { withAssigned, withHeld } from '@/model/weaknessSet';
import type { CampaignGuide } from './campaignGuide';
import type { CampaignStateHelper } from './campaignState';
import type { EffectsWithInput } from './effectGroups';
import { applyEffect, isCampaignLogEffect } from './logEffects';
import {
  type CardLogEntry,
  EMPTY_SCENARIO_DATA,
  type LogState,
  newCampaignData,
  type RecordedLogSection,
  type ScenarioStatus,
  type StateBackup,
} from './logState';
import { CAMPAIGN_SETUP_ID, parseScenarioId } from './scenarioId';
import { INVESTIGATOR_PARTNER_CAMPAIGN_LOG_ID_PREFIX, SELECTED_PARTNERS_CAMPAIGN_LOG_ID } from './stepIds';

/** Shared, and never changed. */
const NO_DATA: GuideTraumaAndCardData = {};

/**
 * 'killed', for example, counts as defeated, and so does `undefined`, since just two statuses are
 * exempt.
 */
const wasDefeated = (status: string | undefined) => status !== 'alive' && status !== 'resigned';

/**
 * Gives the sections defined by the guide an empty record of the right shape, so that
 * `sectionExists` is true for a visible section of entries before anything is written in it.
 */
function firstState(guide: CampaignGuide, standalone: boolean): LogState {
  const sections: Record<string, RecordedLogSection> = {};
  const countSections: Record<string, { count: number }> = {};
  const investigatorSections: Record<string, Record<string, never>> = {};
  for (const { id, type, hidden } of guide.campaignLogSections()) {
    // A hidden section starts without a record. Reading it is still fine, as `count` falls back to
    // 0.
    if (hidden) continue;
    if (type === 'count') countSections[id] = { count: 0 };
    else if (type === 'supplies') investigatorSections[id] = {};
    else sections[id] = { entries: [] };
  }
  return {
    sections,
    countSections,
    investigatorSections,
    scenarioData: {},
    latestScenarioData: EMPTY_SCENARIO_DATA,
    campaignData: newCampaignData(standalone),
    chaosBag: {},
    swapChaosBag: {},
  };
}

/** How a trauma record changed. */
function traumaDelta(now: Trauma, before: Trauma): Trauma {
  // `|| undefined` leaves the flag out unless it is new: killed before and now gives `undefined`,
  // and so does a flag that was taken back. The numbers are signed, so going from 3 physical to 1
  // gives -2.
  return {
    killed: (now.killed && !before.killed) || undefined,
    insane: (now.insane && !before.insane) || undefined,
    physical: (now.physical ?? 0) - (before.physical ?? 0),
    mental: (now.mental ?? 0) - (before.mental ?? 0),
  };
}

/**
 * The campaign as it stands at one step of the guide: computed from the script and the recorded answers, never stored.
 * Each step that has effects makes a new log on top of the one before it.
 */
export class GuidedCampaignLog {
  /** Encoded id of the scenario that the log belongs to; none on the campaign's first log. */
  readonly scenarioId: string | undefined;
  /**
   * May lack a card for a code that the log knows, so lookups have to cope with `undefined`.
   */
  readonly investigatorCards: CampaignStateHelper['investigators'];
  /** The campaign is one half of a linked pair. */
  readonly linked: boolean;
  readonly guideVersion: number;
  /**
   * Handed on from log to log until a restore uses it up, so save and restore can lie many steps
   * apart.
   */
  readonly backupState: StateBackup | undefined;
  /**
   * Shared by reference with later logs that change nothing and with the backup. An effect must
   * therefore produce a new state; changing this one in place would also change those.
   */
  readonly state: LogState;

  constructor(
    effectsWithInput: readonly EffectsWithInput[],
    readonly campaignGuide: CampaignGuide,
    campaignState: CampaignStateHelper,
    standalone: boolean,
    previousLog?: GuidedCampaignLog,
    scenarioId?: string,
  ) {
    this.scenarioId = scenarioId;
    this.investigatorCards = campaignState.investigators;
    this.linked = !!campaignState.linkedState;
    // -1 is replaced by the guide's current version, so readers of this field need no special case
    // for it.
    this.guideVersion =
      campaignState.guideVersion === -1 ? campaignGuide.campaignVersion() : campaignState.guideVersion;
    this.backupState = previousLog?.backupState;
    // `standalone` matters for the first log alone; later ones inherit what was set up then.
    this.state = previousLog?.state ?? firstState(campaignGuide, standalone);
    // A step without log effects keeps the very same state object, and its scenario also stays in
    // the queue. One such effect is enough to go on, and then the other effects of the step pass
    // through the loop as well.
    if (!effectsWithInput.some(({ effects }) => effects.some(isCampaignLogEffect))) return;

    // Must come before the effects: a step may queue a scenario itself, and taking the entry off
    // afterwards could remove the new one.
    this.state = withoutReachedScenario(this.state, scenarioId);
    for (const group of effectsWithInput) {
      for (const effect of group.effects) {
        // Backups are handled here because they also replace `scenarioId` and `backupState`, while
        // `applyEffect` returns nothing but a state.
        if (effect.type !== 'backup_state') {
          // The handlers ask this log for investigators, so each sees what the effects before it did.
          this.state = applyEffect(this, effect, group, scenarioId);
        } else if (effect.operation === 'save') {
          // Holds the state at this point in the list, so effects that follow in the same group
          // are not part of the backup.
          this.backupState = { scenarioId: this.scenarioId, state: this.state };
        } else if (effect.operation === 'restore') {
          // Without a backup the restore does nothing. After one it is cleared, so a second
          // restore cannot wipe out what was recorded since the first.
          if (this.backupState) ({ scenarioId: this.scenarioId, state: this.state } = this.backupState);
          this.backupState = undefined;
        }
      }
    }
  }

  static isCampaignLogEffect(effect: GuideEffect): boolean {
    return isCampaignLogEffect(effect);
  }

  /**
   * This and the next ones are getters because `state` is replaced after each effect; a field
   * copied from it in the constructor would go stale during the loop.
   */
  get sections() {
    return this.state.sections;
  }
  get countSections() {
    return this.state.countSections;
  }
  get investigatorSections() {
    return this.state.investigatorSections;
  }
  get scenarioData() {
    return this.state.scenarioData;
  }
  get latestScenarioData() {
    return this.state.latestScenarioData;
  }
  get campaignData() {
    return this.state.campaignData;
  }
  get chaosBag() {
    return this.state.chaosBag;
  }
  get swapChaosBag() {
    return this.state.swapChaosBag;
  }

  // ---- Investigators and what they did in the scenario

  leadInvestigatorChoice(): string {
    if (this.scenarioId === undefined) throw new Error('Lead investigator called outside of a scenario.');
    const lead = this.leadInvestigatorChoiceSafe();
    if (!lead) throw new Error('Lead Investigator called before decision');
    return lead;
  }

  /**
   * `undefined` both outside a scenario and before the choice, for callers such as
   * `investigatorCodes` that can do without a lead.
   */
  leadInvestigatorChoiceSafe(): string | undefined {
    return this.scenarioId === undefined ? undefined : this.scenarioData[this.scenarioId]?.leadInvestigator;
  }

  /** Who plays the current scenario, the lead investigator first. */
  investigatorCodes(includeEliminated: boolean): string[] {
    // An empty list would let an effect for 'all' pass without reaching anybody, so a call that
    // comes too early fails instead.
    if (!this.latestScenarioData.playingScenario) {
      throw new Error('Investigator codes accessed before they were set.');
    }
    // A code without a card is dropped when eliminated investigators are left out, but kept when
    // they are included.
    const codes = this.investigatorCodesSafe().filter((code) => {
      const card = this.investigatorCards[code];
      return includeEliminated || (card && !this.isEliminated(card));
    });
    const lead = this.leadInvestigatorChoiceSafe();
    // The lead moves to the front if still in the list; without that check an eliminated lead
    // would slip back in. Chosen as A, B, C with lead B, the result is B, A, C.
    return lead && codes.includes(lead) ? [lead, ...codes.filter((code) => code !== lead)] : codes;
  }

  /** The same in the order chosen, eliminated ones included; nobody before they are chosen. */
  investigatorCodesSafe(): string[] {
    return this.latestScenarioData.playingScenario?.map(({ investigator }) => investigator) ?? [];
  }

  /**
   * Codes without a card are skipped, so this list can be shorter than that of
   * `investigatorCodes`.
   */
  investigators(includeEliminated: boolean): Card[] {
    return this.investigatorCodes(includeEliminated).flatMap((code) => this.investigatorCards[code] ?? []);
  }

  /**
   * Counts eliminated players, too, so the number stays the same during a scenario.
   */
  playerCount(): number {
    const { playingScenario } = this.latestScenarioData;
    if (!playingScenario) throw new Error(`Player count accessed before it was set: ${this.scenarioId}`);
    return playingScenario.length;
  }

  /**
   * Being listed in the campaign setup doesn't count as having played.
   */
  hasInvestigatorPlayedScenario({ code }: Card): boolean {
    return Object.entries(this.scenarioData).some(
      ([id, data]) =>
        id !== CAMPAIGN_SETUP_ID && data.playingScenario?.some(({ investigator }) => investigator === code),
    );
  }

  /**
   * Looks at the scenario this log belongs to, not at `latestScenarioData`, so it throws on a log
   * without a scenario even when players are known.
   */
  investigatorResolutionStatus(): Readonly<Record<string, string>> {
    if (this.scenarioId === undefined) {
      throw new Error('investigatorResolutionStatus called outside of a scenario.');
    }
    const data = this.scenarioData[this.scenarioId];
    if (!data) throw new Error('investigatorResolutionStatus called before decision');
    return data.investigatorStatus;
  }

  resigned(code: string): boolean {
    return this.investigatorResolutionStatus()[code] === 'resigned';
  }
  /** Whoever has no status counts as defeated, too. */
  isDefeated(code: string): boolean {
    return wasDefeated(this.investigatorResolutionStatus()[code]);
  }

  /** Whom an effect concerns. */
  getInvestigators(selector: InvestigatorSelector | undefined, input: readonly string[] = []): readonly string[] {
    // Goes through the recorded statuses. An investigator without one is thus in none of these
    // four lists, although `isDefeated` says yes for them. As a function it also delays the
    // lookup, which can throw, to the selectors that need it.
    const withStatus = (test: (status: string) => boolean) =>
      Object.entries(this.investigatorResolutionStatus()).flatMap(([code, status]) => (test(status) ? code : []));
    switch (selector) {
      case 'lead_investigator':
        return [this.leadInvestigatorChoice()];
      case 'all':
        return this.investigatorCodes(false);
      case 'defeated':
        return withStatus(wasDefeated);
      case 'not_defeated':
        return withStatus((status) => !wasDefeated(status));
      case 'resigned':
        return withStatus((status) => status === 'resigned');
      case 'not_resigned':
        return withStatus((status) => status !== 'resigned');
      case '$input_value':
        return input;
      case 'any':
      case 'any_resigned':
      case 'choice':
      // These selectors need a decision or a fixed code that this method isn't given, so the
      // caller has to settle them first.
      case '$fixed_investigator':
        throw new Error(`should not happen: ${selector}`);
      // No selector means nobody here; a caller that takes it to mean everyone has to say so
      // itself.
      default:
        return [];
    }
  }

  // ---- Trauma and partners

  /** Never change the record: it may be shared. */
  traumaAndCardData(code: string): GuideTraumaAndCardData {
    return this.campaignData.investigatorData[code] ?? NO_DATA;
  }

  /** The record as of the last deck upgrade or save. */
  baseTrauma(code: string): GuideTraumaAndCardData {
    return this.campaignData.lastSavedInvestigatorData[code] ?? NO_DATA;
  }

  traumaChanges(code: string): Trauma {
    return traumaDelta(this.traumaAndCardData(code), this.baseTrauma(code));
  }
  traumaDelta(now: Trauma, before: Trauma): Trauma {
    return traumaDelta(now, before);
  }

  /**
   * Takes the raw record, which may be missing; the card has a say as well, since its own values
   * decide how much trauma it can bear.
   */
  isEliminated(card: Card): boolean {
    return eliminated(card, this.campaignData.investigatorData[card.code]);
  }

  /**
   * Without a card there are no limits to compare with, so the recorded flag alone decides.
   * `isInsane` works the same way.
   */
  isKilled(code: string): boolean {
    const card = this.investigatorCards[code];
    const data = this.campaignData.investigatorData[code];
    return card ? killed(card, data) : !!data?.killed;
  }

  isInsane(code: string): boolean {
    const card = this.investigatorCards[code];
    const data = this.campaignData.investigatorData[code];
    return card ? insane(card, data) : !!data?.insane;
  }

  hasPhysicalTrauma(code: string): boolean {
    return (this.traumaAndCardData(code).physical ?? 0) > 0;
  }
  hasMentalTrauma(code: string): boolean {
    return (this.traumaAndCardData(code).mental ?? 0) > 0;
  }

  hasPartnerStatus(section: string, partner: GuideLogPartner, status: string): boolean {
    // Partners keep their trauma in the same records as investigators, and their statuses are
    // stored as words in `storyAssets`.
    const { killed, physical = 0, mental = 0, storyAssets = [] } = this.traumaAndCardData(partner.code);
    switch (status) {
      case 'eliminated':
      case 'alive': {
        const resolute = storyAssets.includes('resolute');
        // A resolute partner without a higher limit of its own keeps the ordinary one. With health
        // 2 and resolute health 4, for instance, 2 physical trauma eliminates the partner unless
        // it is resolute.
        const health = (resolute && partner.resolute_health) || partner.health;
        const sanity = (resolute && partner.resolute_sanity) || partner.sanity;
        const isEliminated = !!killed || physical >= health || mental >= sanity;
        // One calculation serves both questions: 'alive' is true exactly when 'eliminated' is
        // false.
        return isEliminated === (status === 'eliminated');
      }
      case 'has_damage':
        return physical > 0;
      case 'has_horror':
        return mental > 0;
      case 'mia':
      case 'safe':
      case 'resolute':
      case 'victim':
      case 'cannot_take':
        return storyAssets.includes(status);
      case 'investigator_selected':
        return this.latestCards(section, SELECTED_PARTNERS_CAMPAIGN_LOG_ID).includes(partner.code);
      case 'investigator_defeated':
        // Includes eliminated investigators, because a defeat may have killed the one whose
        // partner is looked for. `isDefeated` needs a log that belongs to a scenario.
        return this.investigatorCodes(true).some(
          (code) =>
            this.isDefeated(code) &&
            this.latestCards(section, `${INVESTIGATOR_PARTNER_CAMPAIGN_LOG_ID_PREFIX}${code}`).includes(partner.code),
        );
      default:
        return false;
    }
  }

  /** The cards of the last entry with an id. */
  private latestCards(section: string, id: string): string[] {
    // The last entry wins, so a new selection replaces an earlier one without the old entry having
    // to be removed.
    const entry = this.sections[section]?.entries.findLast(
      (entry): entry is CardLogEntry => entry.type === 'card' && entry.id === id,
    );
    return entry?.cards.map(({ card }) => card) ?? [];
  }

  // ---- Log sections

  private openSection(id: string): RecordedLogSection | undefined {
    // A crossed-out section looks just like an unknown one to the methods that read through here.
    const section = this.sections[id];
    return section?.sectionCrossedOut ? undefined : section;
  }

  sectionExists(section: string): boolean {
    return !!this.openSection(section);
  }

  check(section: string, id: string): boolean {
    // With duplicates, one entry that isn't crossed out is enough.
    return !!this.openSection(section)?.entries.some((entry) => entry.id === id && !entry.crossedOut);
  }

  count(section: string, id: string | undefined): number {
    if (this.sections[section]?.sectionCrossedOut) return 0;
    // '$count' and '$num_entries' are reserved ids: the first reads the section's own counter, the
    // second the number of entries not crossed out. Other ids name an entry.
    if (id === '$count') return this.countSections[section]?.count ?? 0;
    const entries = this.sections[section]?.entries.filter((entry) => !entry.crossedOut) ?? [];
    if (id === '$num_entries') return entries.length;
    const entry = entries.find((candidate) => candidate.id === id);
    // The first match decides, and an entry of another type gives 0 even though it exists.
    return entry?.type === 'count' ? entry.count : 0;
  }

  /** With an id its entries that aren't crossed out, else all entries. */
  private cards(section: string, id?: string) {
    // `undefined` means that the section is missing or crossed out, an empty list that it is open
    // but holds no such card.
    return this.openSection(section)?.entries.flatMap((entry) =>
      entry.type === 'card' && (!id || (entry.id === id && !entry.crossedOut)) ? entry.cards : [],
    );
  }

  allCards(section: string, id?: string): string[] | undefined {
    return this.cards(section, id)?.map(({ card }) => card);
  }
  /**
   * Same order as `allCards`, so the two lists match by position: cards 1 and 3 with counts 2 and
   * 1.
   */
  allCardCounts(section: string, id?: string): number[] | undefined {
    return this.cards(section, id)?.map(({ count }) => count);
  }

  /** The marked days of a count section. */
  calendarEntries(section: string): { time: number; symbol: string }[] {
    const definition = this.campaignGuide.campaignLogSections().find(({ id }) => id === section);
    if (definition?.type !== 'count') return [];
    return (definition.calendar ?? []).flatMap(({ time, entry, symbol }) => {
      // A fixed day goes first, else the day is read from the hidden counter. A counter at 0 has
      // no day yet and is left out; at 4 it marks day 4.
      const day = time || (entry ? this.count('hidden', entry) : 0);
      return day ? { time: day, symbol } : [];
    });
  }

  // ---- Scenarios

  scenarioStatus(encodedId: string): ScenarioStatus {
    return this.campaignData.scenarioStatus[encodedId] ?? 'not_started';
  }
  scenarioResolution(encodedId: string): string | undefined {
    return this.scenarioData[encodedId]?.resolution;
  }
  hasResolution(): boolean {
    return !!this.latestScenarioData.resolution;
  }

  resolution(): string {
    const { playingScenario, resolution } = this.latestScenarioData;
    if (!playingScenario || !resolution) throw new Error('Resolution accessed before it was set.');
    return resolution;
  }

  /** Where the campaign's data sends it next; without an answer it follows its list. */
  campaignNextScenarioId(after = this.scenarioId): string | undefined {
    const { nextScenario, scenarios, scenarioReplayCount } = this.campaignData;
    // The campaign may have ended since one was queued, which skips all that are left.
    const queued = nextScenario.findLast((id) => this.scenarioStatus(id) !== 'skipped');
    // The scenario the log is in may still be on top of the queue, as a step without effects does
    // not take it off. It must not be named as its own successor.
    if (queued !== undefined && queued !== this.scenarioId) return queued;
    if (after === undefined) return CAMPAIGN_SETUP_ID;
    // From the setup the way leads to a prologue, if the guide finds one for the campaign's
    // scenarios.
    if (after === CAMPAIGN_SETUP_ID) return this.campaignGuide.prologueScenarioId(scenarios);
    const { scenarioId, replayAttempt = 0 } = parseScenarioId(after);
    const replays = scenarioReplayCount[scenarioId] ?? 0;
    // Jumps to the latest attempt asked for: with two replays 'one' leads to 'one#2', and after
    // that 2 < 2 fails, which gives `undefined`.
    return replayAttempt < replays ? `${scenarioId}#${replays}` : undefined;
  }

  // ---- Cards and experience

  hasCard(code: string, card: string): boolean {
    return !!this.traumaAndCardData(code).storyAssets?.includes(card);
  }
  specialXp(code: string, kind: string): number {
    return this.traumaAndCardData(code).specialXp?.[kind] ?? 0;
  }
  totalXp(code: string): number {
    return this.traumaAndCardData(code).availableXp ?? 0;
  }
  /** Experience since the decks were last upgraded. */
  earnedXp(code: string): number {
    // Saving the decks does not move the base for experience, so 2 points earned before a save
    // still count until an upgrade.
    return this.totalXp(code) - (this.baseTrauma(code).availableXp ?? 0);
  }

  /** Every story asset of the campaign at 0, so that decks also lose what an investigator no longer holds. */
  baseSlots(): Slots {
    return Object.fromEntries(this.campaignData.everyStoryAsset.map((code) => [code, 0]));
  }

  storyAssetSlots({ storyAssets = [], cardCounts }: GuideTraumaAndCardData): Slots {
    const slots = this.baseSlots();
    // A missing count, or one of 0, means a single copy, since being in `storyAssets` is what
    // makes a card held.
    for (const code of storyAssets) slots[code] = cardCounts?.[code] || 1;
    return slots;
  }

  ignoreStoryAssetSlots({ ignoreStoryAssets = [] }: GuideTraumaAndCardData): Slots {
    const slots = this.baseSlots();
    for (const code of ignoreStoryAssets) slots[code] = (slots[code] ?? 0) + 1;
    return slots;
  }

  /**
   * The result can be negative: two removals of card 5 without an addition give -2, which a deck
   * reads as copies to lose.
   */
  nonStoryCardSlots({ addedCards = [], removedCards = [] }: GuideTraumaAndCardData): Slots {
    const slots: Slots = {};
    for (const code of addedCards) slots[code] = (slots[code] ?? 0) + 1;
    for (const code of removedCards) slots[code] = (slots[code] ?? 0) - 1;
    return slots;
  }

  storyAssets(code: string): Slots {
    return this.storyAssetSlots(this.traumaAndCardData(code));
  }
  ignoreStoryAssets(code: string): Slots {
    return this.ignoreStoryAssetSlots(this.traumaAndCardData(code));
  }
  nonStoryCards(code: string): Slots {
    return this.nonStoryCardSlots(this.traumaAndCardData(code));
  }

  /** What the investigator's deck must gain or lose since it was last saved. */
  storyAssetChanges(code: string): Slots {
    const now = [this.storyAssets(code), this.nonStoryCards(code)];
    const saved = this.baseTrauma(code);
    // Uses today's list of story assets for the saved record as well, so an asset gained and lost
    // since then comes out as 0 and is filtered below.
    const before = [this.storyAssetSlots(saved), this.nonStoryCardSlots(saved)];
    const changes: Slots = {};
    const add = (slots: Slots, sign: number) => {
      for (const [card, count] of Object.entries(slots)) changes[card] = (changes[card] ?? 0) + sign * count;
    };
    // Current slots count up and saved ones down: 3 copies now and 1 at the save leave a change of
    // 2.
    for (const slots of now) add(slots, 1);
    for (const slots of before) add(slots, -1);
    return Object.fromEntries(Object.entries(changes).filter(([, count]) => count !== 0));
  }

  /** Cards exiled since the decks were last upgraded; earlier ones may have been bought again. */
  exileCodes(code: string): string[] {
    // Copied because the loop below removes items from it, and the record may be shared with other
    // logs.
    const known = [...(this.baseTrauma(code).exiledCards ?? [])];
    return (this.traumaAndCardData(code).exiledCards ?? []).filter((card) => {
      const position = known.indexOf(card);
      // One known copy cancels one exile, so duplicates are told apart: ['5', '5'] now against
      // ['5'] before gives ['5'].
      if (position >= 0) known.splice(position, 1);
      return position < 0;
    });
  }

  /** The weakness set with the copies counted that decks, story assets and `extraCodes` hold. */
  effectiveWeaknessSet(
    investigators: Card[],
    latestDecks: Readonly<Record<string, LatestDeckModel | undefined>>,
    weaknessSet: WeaknessSet,
    cards: CardsMap,
    extraCodes: string[],
  ): WeaknessSet {
    // An investigator without a deck still counts as a holder through the story assets.
    const holders = investigators.map(({ code }) => ({
      deck: latestDecks[code]?.deck.slots,
      data: this.traumaAndCardData(code),
    }));
    // The extra codes go on last, as counting what is held drops assignments that no holder backs.
    return withAssigned(withHeld(weaknessSet, cards, holders), extraCodes);
  }
}

/** A scenario that was queued as the next one leaves the stack once it changes the log. */
function withoutReachedScenario(state: LogState, scenarioId: string | undefined): LogState {
  const { nextScenario } = state.campaignData;
  // Looks at the top of the stack alone: with two and three queued, reaching three leaves two,
  // while reaching two changes nothing.
  if (scenarioId === undefined || nextScenario.at(-1) !== scenarioId) return state;
  // Builds new objects, because the log before this one still uses the old state.
  return { ...state, campaignData: { ...state.campaignData, nextScenario: nextScenario.slice(0, -1) } };
}
