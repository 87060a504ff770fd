/*
 * Applies log effects to a LogState and returns the state that follows. Arithmetic on counts goes
 * through changeCount, whether the count belongs to a section, an entry or an investigator;
 * supplies are investigator counts and share changeInvestigatorCounts. Entries and cards start
 * from the section as it stands, or from NO_ENTRIES, change it step by step and store it with
 * withSection. Where an effect says '$input_value', the value comes from the player's answer in
 * EffectInput.
 */
import type {
  CampaignLogCardsEffect,
  CampaignLogCountEffect,
  CampaignLogEffect,
  CampaignLogInvestigatorCountEffect,
  CountOperation,
  FreeformCampaignLogEffect,
  GainSuppliesEffect,
  LoseSuppliesEffect,
} from '@/content/guides/effectTypes';
import type { EffectInput, EffectLog } from './effectGroups';
import {
  type CardLogEntry,
  type EntryList,
  type GuideLogEntry,
  type LogState,
  type RecordedLogSection,
  withKey,
} from './logState';
import { SELECTED_PARTNERS_CAMPAIGN_LOG_ID } from './stepIds';

/** The effects that write the campaign log's sections: entries, cards, counts and supplies. */

const NO_ENTRIES: EntryList = { entries: [] };

const withSection = (state: LogState, id: string, section: RecordedLogSection): LogState => ({
  ...state,
  sections: withKey(state.sections, id, section),
});

/**
 * Works both ways: with crossedOut false, the matching entries are restored.
 */
const crossOut = <T extends EntryList>(
  section: T,
  crossedOut: boolean,
  test: (entry: GuideLogEntry) => boolean,
): T => ({
  ...section,
  entries: section.entries.map((entry) => (test(entry) ? { ...entry, crossedOut } : entry)),
});

const withoutEntries = (section: RecordedLogSection, id: string) => ({
  ...section,
  entries: section.entries.filter((entry) => entry.id !== id),
});

// ---- Counts

/** Operations on a count; nothing for those that leave it alone. */
function changeCount(operation: CountOperation | undefined, count: number, value: number): number | undefined {
  switch (operation) {
    case 'add':
    case 'add_input':
      return count + value;
    case 'subtract_input':
      return count - value;
    case 'set':
    case 'set_input':
      return value;
    default:
      return undefined;
  }
}

/**
 * A missing minimum must become minus infinity, since Math.max would read null as 0 and give NaN
 * for undefined. So 1 minus 3 stays -2 without a minimum and becomes 0 with a minimum of 0.
 */
const atLeast = (count: number, min: number | null | undefined) => Math.max(count, min ?? Number.NEGATIVE_INFINITY);

/** Operations on the answer's number read it, the others the effect's own value. */
const operand = (effect: { operation?: CountOperation; value?: number }, { numberInput }: EffectInput) =>
  (effect.operation?.endsWith('_input') ? numberInput?.[0] : effect.value) ?? 0;

/**
 * With an entry at 3, subtract_input of 5 and a minimum of 0 give 3 - 5 = -2, raised to 0. Without
 * an entry the count starts at 0, so adding 2 appends an entry of 2. Crossing out leaves the count
 * alone and adds no entry for an unknown id.
 */
function updateSectionWithCount<T extends EntryList>(
  section: T,
  id: string,
  operation: CountOperation | undefined,
  value: number,
  min?: number | null,
): T {
  if (operation === 'cross_out') return crossOut(section, true, (entry) => entry.id === id);
  const entry = section.entries.find((candidate) => candidate.id === id);
  const changed = changeCount(operation, entry?.type === 'count' ? entry.count : 0, value);
  if (changed === undefined) return section;
  const count = atLeast(changed, min);
  if (entry?.type !== 'count') return { ...section, entries: [...section.entries, { type: 'count', id, count }] };
  // The spread keeps the entry's other fields, such as crossedOut, and map keeps its place in the
  // list.
  return { ...section, entries: section.entries.map((other) => (other === entry ? { ...entry, count } : other)) };
}

/**
 * With an id, the effect counts one entry inside a section. Without one, the section is itself the
 * count and lives in countSections, apart from the entries.
 */
export function campaignLogCount(state: LogState, effect: CampaignLogCountEffect, answers: EffectInput): LogState {
  const { section, id, operation, min } = effect;
  const value = operand(effect, answers);
  if (id) {
    const entries = state.sections[section] ?? NO_ENTRIES;
    return withSection(state, section, updateSectionWithCount(entries, id, operation, value, min));
  }
  const before = state.countSections[section]?.count ?? 0;
  // An operation that changes nothing keeps the old count, yet the minimum still applies: 0 with a
  // minimum of 1 becomes 1.
  const count = atLeast(changeCount(operation, before, value) ?? before, min);
  return { ...state, countSections: withKey(state.countSections, section, { count }) };
}

interface InvestigatorCountChange {
  section: string;
  id: string;
  operation?: CountOperation;
  value?: number;
}

/** A lost supply stays in the list, crossed out, until the investigator gets it again. */
const withoutLost = ({ entries }: EntryList, id: string): EntryList => ({
  entries: entries.filter((entry) => entry.id !== id || !entry.crossedOut),
});

/** Changes one count of each of the given investigators. */
export function changeInvestigatorCounts(
  state: LogState,
  codes: readonly string[],
  { section: sectionId, id, operation, value = 0 }: InvestigatorCountChange,
): LogState {
  // Copied first, because the loop writes into it and the earlier state must keep its own record.
  const section = { ...state.investigatorSections[sectionId] };
  // A supply lost at count 1 and gained again must start anew: its crossed-out entry is dropped,
  // and adding 1 gives a fresh entry of 1. Otherwise the old entry would go to 2 and remain
  // crossed out.
  const gains = value > 0 && (operation === 'add' || operation === 'add_input');
  for (const code of codes) {
    const list = section[code] ?? NO_ENTRIES;
    section[code] = updateSectionWithCount(gains ? withoutLost(list, id) : list, id, operation, value);
  }
  return { ...state, investigatorSections: withKey(state.investigatorSections, sectionId, section) };
}

export function campaignLogInvestigatorCount(
  log: EffectLog,
  effect: CampaignLogInvestigatorCountEffect,
  answers: EffectInput,
): LogState {
  const codes = log.getInvestigators(effect.investigator, answers.input);
  // operand takes the place of the effect's own value, so an operation on the answer uses its
  // first number, or 0 where there is none.
  return changeInvestigatorCounts(log.state, codes, { ...effect, value: operand(effect, answers) });
}

// ---- Supplies

export function gainSupplies(state: LogState, effect: GainSuppliesEffect, { input }: EffectInput): LogState {
  if (effect.investigator !== '$input_value') {
    throw new Error('Unexpected investigator type for gain_supplies effect.');
  }
  if (!input?.length) throw new Error('input required for scenarioData effect');
  const { section, supplies } = effect;
  // Each supply builds on the state left by the one before, so an id listed twice ends at 2 for an
  // investigator who had none.
  return supplies.reduce(
    (changed, { id }) => changeInvestigatorCounts(changed, input, { section, id, operation: 'add', value: 1 }),
    state,
  );
}

export function loseSupplies(log: EffectLog, { investigator, section, supply }: LoseSuppliesEffect): LogState {
  if (investigator !== 'all') throw new Error('Unexpected investigator type for lose_supplies effect.');
  const codes = log.getInvestigators('all');
  return changeInvestigatorCounts(log.state, codes, { section, id: supply, operation: 'cross_out' });
}

// ---- Entries

export function campaignLog(state: LogState, effect: CampaignLogEffect, { input }: EffectInput): LogState {
  const { id, cross_out, decorate, remove } = effect;
  const sectionId = (effect.section === '$input_value' && input?.[0]) || effect.section;
  let section: RecordedLogSection = state.sections[sectionId] ?? NO_ENTRIES;
  // Without an id the effect is about the section as a whole. The section is stored even if
  // nothing changed, so it can exist before it has entries.
  if (!id) {
    if (cross_out !== undefined) section = { ...section, sectionCrossedOut: cross_out };
    return withSection(state, sectionId, section);
  }
  // cross_out goes before decorate, and decorate before remove; an effect with none of them adds
  // the entry. Adding does not look for an equal id, so recording twice gives two entries.
  for (const entryId of id === '$input_value' ? (input ?? []) : [id]) {
    if (cross_out !== undefined) section = crossOut(section, cross_out, (entry) => entry.id === entryId);
    else if (decorate !== undefined) {
      section = { ...section, decoration: { ...section.decoration, [entryId]: decorate } };
    } else if (remove) section = withoutEntries(section, entryId);
    else section = { ...section, entries: [...section.entries, { type: 'basic', id: entryId }] };
  }
  return withSection(state, sectionId, section);
}

export function freeformCampaignLog(
  state: LogState,
  { section: sectionId, scenario_id, index }: FreeformCampaignLogEffect,
  { input }: EffectInput,
): LogState {
  const text = input?.[0];
  // Only a missing text leaves the log alone; an empty one is still recorded.
  if (text === undefined) return state;
  // Scenario "x" with index 0 gives the id "x$0", which does not depend on the text. index is
  // compared with undefined because 0 is a valid position.
  const entry: GuideLogEntry =
    scenario_id && index !== undefined
      ? { type: 'freeform', id: `${scenario_id}$${index}`, text, interScenario: { scenarioId: scenario_id, index } }
      : { type: 'freeform', id: text, text };
  const section = state.sections[sectionId] ?? NO_ENTRIES;
  return withSection(state, sectionId, { ...section, entries: [...section.entries, entry] });
}

type LoggedCard = CardLogEntry['cards'][number];

/** The cards that an effect records under one entry id. */
export function loggedCards(
  log: EffectLog,
  effect: CampaignLogCardsEffect,
  { input, numberInput }: EffectInput,
  { sectionId, entryId }: { sectionId: string; entryId: string },
): LoggedCard[] {
  const once = (codes: readonly string[]) => codes.map((card) => ({ card, count: 1 }));
  // Where the answer names the section or the entry, that name is itself the card, and
  // effect.cards is not read.
  if (effect.section === '$input_value') return once([sectionId]);
  if (effect.id === '$input_value') return once([entryId]);
  switch (effect.cards) {
    case undefined:
      return once([entryId]);
    case '$input_value':
      if (!input || !numberInput) return once(input ?? []);
      return input.flatMap((card, position) => {
        // Paired by position: cards a, b, c with numbers 2, 0, 1 give two of a and one of c, while
        // b is left out.
        const count = numberInput[position];
        return card && count ? { card, count } : [];
      });
    case '$lead_investigator':
      return once([log.leadInvestigatorChoice()]);
    case '$all_investigators':
      return once(log.investigatorCodes(true));
    case '$defeated_investigators':
      return once(log.investigatorCodes(true).filter((code) => log.isDefeated(code)));
    case '$fixed_codes':
      return once(effect.codes ?? []);
    default:
      return [];
  }
}

export function campaignLogCards(log: EffectLog, effect: CampaignLogCardsEffect, answers: EffectInput): LogState {
  const { id, cross_out, remove } = effect;
  const { input } = answers;
  if (id === '$input_value' && !input) throw new Error(`Cannot read unset $input_value: ${id}`);
  // Without an id the list is empty: no entry changes, and crossing out the section is all that
  // can still happen.
  const entryIds = id === '$input_value' ? (input ?? []) : id ? [id] : [];
  const sectionIds = effect.section === '$input_value' ? (input ?? []) : [effect.section];

  const change = (section: RecordedLogSection, sectionId: string, entryId: string): RecordedLogSection => {
    if (remove && cross_out === undefined) return withoutEntries(section, entryId);
    const cards = loggedCards(log, effect, answers, { sectionId, entryId });
    if (cross_out !== undefined) {
      if (!cards.length) return crossOut(section, true, (entry) => entry.id === entryId);
      // An entry of several cards is marked as soon as one of them matches; entries with the same
      // id but other cards stay as they are.
      const codes = new Set(cards.map(({ card }) => card));
      return crossOut(
        section,
        cross_out,
        (entry) => entry.type === 'card' && entry.id === entryId && entry.cards.some(({ card }) => codes.has(card)),
      );
    }
    // Two cards normally make two entries with the same id, which can be crossed out one by one.
    // The selected partners share one entry, so crossing out one of them marks them all.
    const added: CardLogEntry[] =
      entryId === SELECTED_PARTNERS_CAMPAIGN_LOG_ID
        ? [{ type: 'card', id: entryId, cards }]
        : cards.map((card) => ({ type: 'card', id: entryId, cards: [card] }));
    return { ...section, entries: [...section.entries, ...added] };
  };

  // Gathers the changes section by section, while loggedCards goes on reading from log and not
  // from this variable.
  let { state } = log;
  for (const sectionId of sectionIds) {
    let section: RecordedLogSection = state.sections[sectionId] ?? NO_ENTRIES;
    for (const entryId of entryIds) section = change(section, sectionId, entryId);
    if (!id && cross_out !== undefined) section = { ...section, sectionCrossedOut: cross_out };
    state = withSection(state, sectionId, section);
  }
  return state;
}
