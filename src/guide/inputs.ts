/*
 * Turns the recorded answer to a question into its outcome: the ids of the steps that follow and
 * the groups of effects that apply. expandInput picks the handler by the type of the input, and
 * the handler reads the answer, usually under the id of the question. Undefined means that the
 * answer is missing and the scenario waits, while an outcome without steps or effects lets it go
 * on. Questions that come back, such as the hub of a scenario, append their own id with the next
 * repetition, so that each round has an answer of its own.
 */
import type {
  CardChoiceInput,
  ChecklistInput,
  ChoicelistInput,
  ChooseOneInput,
  InvestigatorChoiceInput,
  InvestigatorChoicePartnerInput,
  InvestigatorCounterInput,
  PlayScenarioInput,
  PrologueRandomizerInput,
  ReceiveCampaignLinkInput,
  ScenarioInvestigatorsInput,
} from '@/content/guides/inputTypes';
import type { InputStep } from '@/content/guides/stepTypes';
import { answerEntries, answerKeys } from './answerOrder';
import { saveDecks, upgradeDecks } from './deckInputs';
import type { EffectsWithInput } from './effectGroups';
import { chooseOneInputChoices, investigatorChoiceInputChoices } from './inputChoices';
import { splitRepetition } from './scenarioId';
import {
  CAMPAIGN_LOG_STEP_ID,
  CHECK_CONTINUE_PLAY_SCENARIO_STEP_ID,
  CHOOSE_RESOLUTION_STEP_ID,
  campaignLogChoiceId,
  DRAW_WEAKNESS_STEP_ID,
  INVESTIGATOR_PARTNER_CAMPAIGN_LOG_ID_PREFIX,
  LEAD_INVESTIGATOR_STEP_ID,
  nobodyId,
  PLAY_RESOLUTION_PREFIX,
  PlayingScenarioBranch,
  RECORD_TRAUMA_STEP_ID,
  repeated,
  SELECTED_PARTNERS_CAMPAIGN_LOG_ID,
} from './stepIds';
import { binaryBranch, forInput, processListChoices, type Question, type StepOutcome } from './steps';
import { investigatorChoiceSupplies, spendSupplies, supplies } from './supplyInputs';

/**
 * Settled with nothing to follow, in contrast to undefined, which waits. The same object is handed
 * out each time, so nobody may add to it.
 */
const PASSED: StepOutcome = {};

/** The step's id without repetition, and the number of its next one. */
function nextRepetition(id: string) {
  // An id without a repetition counts as round 0, so the next one is 1.
  const { baseId, repetition = 0 } = splitRepetition(id);
  return { baseId, next: repetition + 1 };
}

const repeatedAll = (ids: string[] | undefined, repetition: number) =>
  (ids ?? []).map((id) => repeated(id, repetition));

// ---- Choices

function chooseOne({ choices }: ChooseOneInput, { id, answers, log }: Question): StepOutcome | undefined {
  // A question with a single choice is a yes or no and is recorded as a decision, not as a
  // position. What counts is the full list: two choices of which one is hidden are still answered
  // by position.
  const [only] = choices;
  if (only && choices.length === 1) {
    const decision = answers.decision(id);
    return decision === undefined ? undefined : binaryBranch(decision ? only : undefined);
  }
  const position = answers.choice(id);
  if (position === undefined) return undefined;
  // The position counts only the choices offered. If the first of three is hidden, position 0 is
  // the second one. A position beyond the list brings neither steps nor effects.
  const choice = chooseOneInputChoices(choices, log)[position];
  // Steps of a repeatable choice get the number of the next round; under their plain ids they
  // would find the answers of the round before.
  const { next } = nextRepetition(id);
  return {
    stepIds: choice?.repeatable ? repeatedAll(choice.steps, next) : choice?.steps,
    groups: [{ effects: choice?.effects ?? [] }],
    bulletType: 'small',
  };
}

function checklist({ choices }: ChecklistInput, { id, answers, log }: Question): StepOutcome | undefined {
  const recorded = answers.stringChoices(id);
  if (!recorded) return undefined;
  const offered = chooseOneInputChoices(choices, log);
  // A box that was checked but whose choice is no longer offered is left out. Steps and effects
  // follow the order of the recorded entries, not that of the choices.
  const checked = answerEntries(recorded).flatMap(
    ([key, values]) => (values.includes('checked') && offered.find((choice) => choice.id === key)) || [],
  );
  return {
    stepIds: checked.flatMap(({ steps }) => steps ?? []),
    groups: [{ effects: checked.flatMap(({ effects }) => effects ?? []) }],
  };
}

function choicelist({ items, choices }: ChoicelistInput, { id, answers, log }: Question): StepOutcome | undefined {
  const recorded = answers.stringChoices(id);
  if (!recorded) return undefined;
  const offered = chooseOneInputChoices(choices, log);
  // Steps belong to a choice and effects to an item. If two items took the same choice, its steps
  // are played once, but its effects come twice, each time with one item as input.
  const taken = new Set(Object.values(recorded).flat());
  return {
    stepIds: offered.flatMap((choice) => (taken.has(choice.id) && choice.steps) || []),
    groups: chooseOneInputChoices(items, log).flatMap((item): EffectsWithInput[] => {
      const choice = offered.find((candidate) => recorded[item.id]?.includes(candidate.id));
      return choice?.effects ? [{ input: [item.id], numberInput: [1], effects: choice.effects }] : [];
    }),
  };
}

function cardChoice({ choices, include_counts }: CardChoiceInput, { id, answers }: Question): StepOutcome | undefined {
  if (!include_counts) {
    const recorded = answers.stringChoices(id);
    if (!recorded) return undefined;
    const { effectsWithInput, stepIds } = processListChoices(recorded, choices);
    return { stepIds, groups: effectsWithInput };
  }
  // With counts, all cards share the first choice, and numberInput runs parallel to input: cards
  // c1 and c2 with counts 2 and none give [2, 0]. Both lists must keep the same order.
  const counts = answers.numberChoices(id);
  if (!counts) return undefined;
  const cards = answerKeys(counts);
  const numberInput = cards.map((card) => counts[card]?.[0] ?? 0);
  return { stepIds: choices[0]?.steps, groups: [{ input: cards, numberInput, effects: choices[0]?.effects ?? [] }] };
}

function investigatorChoice(input: InvestigatorChoiceInput, { id, answers, log }: Question): StepOutcome | undefined {
  // A record under the nobody id settles the question as well, so it doesn't wait for an answer
  // that nobody will give.
  const recorded = answers.stringChoices(id) ?? answers.stringChoices(nobodyId(id));
  if (!recorded) return undefined;
  const { baseId, next } = nextRepetition(id);
  // With three investigators the plain id leads to round 1 and that to round 2; there next is 3
  // and the chain ends after three questions.
  const asksNext = input.special_mode === 'sequential' && next < log.investigators(false).length;
  // The list that comes back is the full one, whether or not conditions limit who may take a
  // choice, so recorded choices are looked up among all of them.
  const { choices } = investigatorChoiceInputChoices(input, log);
  const { effectsWithInput, stepIds } = processListChoices(recorded, choices);
  return { stepIds: asksNext ? [...stepIds, repeated(baseId, next)] : stepIds, groups: effectsWithInput };
}

function prologueRandomizer(
  { choices, options }: PrologueRandomizerInput,
  { id, answers }: Question,
): StepOutcome | undefined {
  const recorded = answers.stringChoices(id);
  if (!recorded) return undefined;
  const groups = choices.flatMap((choice): EffectsWithInput[] => {
    // A choice without a recorded value, or with one that no option names, adds no group.
    const value = recorded[choice.id]?.[0];
    const effects = options.find(({ condition }) => condition === value)?.effects;
    return effects ? [{ border: true, input: [choice.id], effects }] : [];
  });
  return { groups, bulletType: 'default' };
}

// ---- Numbers and partners

function investigatorCounter(
  { effects = [] }: InvestigatorCounterInput,
  { id, answers }: Question,
): StepOutcome | undefined {
  const counts = answers.numberChoices(id);
  if (!counts) return undefined;
  // Sorting makes the order of the groups independent of the order in which the counts were
  // recorded.
  const groups = Object.keys(counts)
    .sort()
    .flatMap((code): EffectsWithInput[] => {
      const count = counts[code]?.[0];
      // Zero, -1 and a missing count all bring no effects for that investigator.
      return count && count !== -1 ? [{ input: [code], numberInput: [count], effects }] : [];
    });
  // The same effects stand in several groups here. The synthetic id makes effectGroupId add the
  // position of the group, so that effects that ask keep a separate answer for each investigator.
  return { groups, syntheticId: true };
}

function investigatorChoicePartner(
  { condition: { section } }: InvestigatorChoicePartnerInput,
  { id, answers, log }: Question,
): StepOutcome | undefined {
  const recorded = answers.stringChoices(id);
  if (!recorded) return undefined;
  const record = { type: 'campaign_log_cards', section } as const;
  const selected = answerEntries(recorded).flatMap(([, partners]) => partners);
  // Eliminated investigators get an entry too. If only A of A and B chose partner p, A's entry
  // lists p and B's lists 'none', so a later look at either entry finds something recorded.
  const own = log.investigatorCodes(true).map((code) => {
    const entry = { ...record, id: `${INVESTIGATOR_PARTNER_CAMPAIGN_LOG_ID_PREFIX}${code}` };
    const partners = recorded[code];
    return partners
      ? forInput(partners, { ...entry, cards: '$input_value' })
      : { effects: [{ ...entry, cards: '$fixed_codes' as const, codes: ['none'] }] };
  });
  const all = forInput(selected, { ...record, id: SELECTED_PARTNERS_CAMPAIGN_LOG_ID, cards: '$input_value' });
  // These entries are the engine's own notes: nothing of them is for the players to write down.
  return { groups: [all, ...own], hiddenResult: true };
}

function partnerTrauma({ id, answers }: Question): StepOutcome | undefined {
  // The two numbers are physical and mental trauma, in this order: [0, 1] is one mental trauma. A
  // partner with neither gets no effect, and a missing number counts as 0.
  const changes = answers.numberChoices(id);
  return (
    changes && {
      groups: answerEntries(changes).flatMap(([code, [physical = 0, mental = 0]]) =>
        physical || mental
          ? forInput([code], { type: 'trauma', investigator: '$input_value', physical, mental, hidden: true })
          : [],
      ),
    }
  );
}

// ---- The scenario and its campaign

function scenarioInvestigators(
  { choose_none_steps, lead_investigator_effects }: ScenarioInvestigatorsInput,
  { id, answers }: Question,
): StepOutcome | undefined {
  const chosen = answers.stringChoices(id);
  if (!chosen) return undefined;
  const codes = answerKeys(chosen);
  // When nobody is chosen, these steps replace everything else: no playing_scenario effect applies
  // and no lead is awaited. Without such steps an empty choice goes on as usual.
  if (!codes.length && choose_none_steps) return { stepIds: choose_none_steps };
  const playing = forInput(codes, {
    type: 'scenario_data',
    setting: 'playing_scenario',
    investigator: '$input_value',
  });
  if (!lead_investigator_effects) return { groups: [playing] };
  // The lead is a separate answer under a fixed step id, so the outcome waits for both answers
  // even though the investigators are already known.
  const recorded = answers.stringChoices(LEAD_INVESTIGATOR_STEP_ID);
  if (!recorded) return undefined;
  // Nobody may be recorded as the lead; then the first one leads, as the prompt proposes.
  const lead = [...answerKeys(recorded), ...codes].slice(0, 1);
  return { groups: [playing, forInput(lead, ...lead_investigator_effects)] };
}

function campaignLogBranch(input: PlayScenarioInput, { id, answers, log }: Question): StepOutcome | undefined {
  const { baseId, next } = nextRepetition(id);
  const offered = chooseOneInputChoices(input.campaign_log ?? [], log);
  // The entry is recorded under an id derived from this round of the hub, because the hub's own id
  // already holds the branch that was taken.
  const position = answers.choice(campaignLogChoiceId(id));
  // Waits only if there is something to choose from; with nothing offered, the general campaign
  // log step follows instead.
  if (offered.length && position === undefined) return undefined;
  const entry = position === undefined ? undefined : offered[position];
  if (!entry) return { stepIds: [repeated(CAMPAIGN_LOG_STEP_ID, next), repeated(baseId, next)] };
  // The hub comes last, after the steps of the entry, and both carry the next round's number so
  // that the same entry can be taken again.
  return {
    stepIds: [...repeatedAll(entry.steps, next), repeated(baseId, next)],
    groups: [{ effects: entry.effects ?? [] }],
  };
}

function endOfPlay({ no_resolutions, single_resolution, fixed_resolution }: PlayScenarioInput): StepOutcome {
  // The order decides when several are set: no resolutions wins over a single one, that over a
  // fixed one, and only without any of them are the players asked. A fixed resolution is set by an
  // effect at once, with no step to play.
  if (no_resolutions) return PASSED;
  if (single_resolution) return { stepIds: [`${PLAY_RESOLUTION_PREFIX}${single_resolution}`] };
  if (!fixed_resolution) return { stepIds: [CHOOSE_RESOLUTION_STEP_ID] };
  const effects = [
    { type: 'scenario_data', setting: 'scenario_status', status: 'resolution', resolution: fixed_resolution } as const,
  ];
  return { groups: [{ effects }] };
}

/** The hub of a scenario at the table: it comes back after each branch, until the scenario has ended. */
function playScenario(input: PlayScenarioInput, question: Question): StepOutcome | undefined {
  // A value that matches none of the cases below is a position in the scenario's own branches.
  const choice = question.answers.choice(question.id);
  const { baseId, next } = nextRepetition(question.id);
  switch (choice) {
    case undefined:
      return undefined;
    case PlayingScenarioBranch.RECORD_TRAUMA:
      // From the plain hub id next is 1: the trauma step of round 1 is played, then the hub of
      // round 1 asks again.
      return { stepIds: [repeated(RECORD_TRAUMA_STEP_ID, next), repeated(baseId, next)] };
    case PlayingScenarioBranch.DRAW_WEAKNESS:
      return { stepIds: [repeated(DRAW_WEAKNESS_STEP_ID, next), repeated(baseId, next)] };
    case PlayingScenarioBranch.RESOLUTION:
      return endOfPlay(input);
    case PlayingScenarioBranch.CAMPAIGN_LOG:
      return campaignLogBranch(input, question);
  }
  // The position counts all branches, hidden or not, unlike the offered lists elsewhere. A
  // position without a branch waits as if nothing had been answered.
  const branch = input.branches?.[choice];
  if (!branch) return undefined;
  // A branch with a condition that isn't repeatable keeps its plain step ids. All others are
  // numbered by round, so that their questions are asked afresh each time.
  const once = branch.condition && !branch.repeatable;
  return {
    stepIds: [
      ...(once ? (branch.steps ?? []) : repeatedAll(branch.steps, next)),
      repeated(CHECK_CONTINUE_PLAY_SCENARIO_STEP_ID, next),
    ],
    groups: [{ effects: branch.effects ?? [] }],
    bulletType: 'small',
    hiddenResult: true,
  };
}

function receiveCampaignLink(
  { id: linkId, choices }: ReceiveCampaignLinkInput,
  { id, answers, log }: Question,
): StepOutcome | undefined {
  // Without a linked campaign and without choices there is nothing to ask, and waiting would block
  // the scenario for good.
  if (!log.linked && !choices.length) return PASSED;
  const answer = log.linked ? answers.campaignLink('receive', linkId) : answers.choice(id);
  if (answer === undefined) return undefined;
  // In a linked campaign the answer is the id of a choice, otherwise its position. An answer that
  // fits no choice still settles the question, with no steps and no effects.
  const choice = typeof answer === 'number' ? choices[answer] : choices.find((candidate) => candidate.id === answer);
  return { stepIds: choice?.steps, groups: [{ effects: choice?.effects ?? [] }] };
}

/** What the recorded answer of a question brings; nothing while it is missing, and the scenario waits there. */
export function expandInput({ input }: InputStep, question: Question): StepOutcome | undefined {
  const { id, answers, log } = question;
  switch (input.type) {
    case 'choose_one':
      return chooseOne(input, question);
    case 'checklist':
      return checklist(input, question);
    case 'choicelist':
      return choicelist(input, question);
    case 'card_choice':
      return cardChoice(input, question);
    case 'investigator_choice':
      return investigatorChoice(input, question);
    case 'prologue_randomizer':
      return prologueRandomizer(input, question);
    case 'counter': {
      const count = answers.count(id);
      // A count of 0 is an answer like any other; only undefined waits.
      return count === undefined ? undefined : { groups: [{ numberInput: [count], effects: input.effects ?? [] }] };
    }
    case 'investigator_counter':
      return investigatorCounter(input, question);
    case 'supplies':
      return supplies(input, question);
    case 'use_supplies':
      return spendSupplies(input, question);
    case 'investigator_choice_supplies':
      return investigatorChoiceSupplies(input, question);
    case 'partner_choice': {
      const partners = answers.stringChoices(id);
      return partners && { groups: [forInput(answerKeys(partners), ...(input.effects ?? []))] };
    }
    case 'investigator_choice_partner':
      return investigatorChoicePartner(input, question);
    case 'partner_trauma':
      return partnerTrauma(question);
    case 'scenario_investigators':
      return scenarioInvestigators(input, question);
    case 'play_scenario':
      return playScenario(input, question);
    case 'save_decks':
      return saveDecks(input, question);
    case 'upgrade_decks':
      return upgradeDecks(input, question);
    case 'text_box': {
      const text = answers.text(id);
      // Compared with undefined because an empty text is also an answer.
      return text === undefined ? undefined : { groups: [forInput([text], ...(input.effects ?? []))] };
    }
    case 'send_campaign_link':
      // Only a linked campaign waits until the link is recorded as sent; any other passes at once.
      return log.linked && !answers.campaignLink('send', input.id) ? undefined : PASSED;
    case 'receive_campaign_link':
      return receiveCampaignLink(input, question);
    default:
      // Random locations and tarot readings record nothing, and nothing follows them.
      return undefined;
  }
}
