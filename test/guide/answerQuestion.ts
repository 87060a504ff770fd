/*
 * Draws a random answer to one step and writes it into the scenario state in the shape that the
 * step's input type calls for. answerQuestion chooses by that type and leaves the longer cases to
 * helpers, which share the same Asked object. What is on offer is read from the campaign log
 * first, so that the draw falls among choices open at that point. Most answers are kept under the
 * step's id, some under an id derived from it or a fixed one. A returned value means that nothing
 * was recorded.
 */
import type { InvestigatorChoiceInput, PlayScenarioInput, StepInput } from '@/content/guides/inputTypes';
import type { InputStep } from '@/content/guides/stepTypes';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { getOperand } from '@/guide/conditions';
import { calculateCardChoiceResult, chooseOneInputChoices, investigatorChoiceInputChoices } from '@/guide/inputChoices';
import { partnerStatusConditionResult } from '@/guide/investigatorConditions';
import { splitRepetition } from '@/guide/scenarioId';
import type { ScenarioStateHelper } from '@/guide/scenarioState';
import {
  LEAD_INVESTIGATOR_STEP_ID,
  nobodyId,
  PlayingScenarioBranch,
  SELECTED_PARTNERS_CAMPAIGN_LOG_ID,
} from '@/guide/stepIds';
import type { NumberChoices, StringChoices } from '@/model/campaign';
import type { SeededRandom } from './random';

/** Answers a question of the guide as its prompt could record it, by chance. */

interface Asked {
  step: InputStep;
  log: GuidedCampaignLog;
  answers: ScenarioStateHelper;
  random: SeededRandom;
}

/** What the player can't answer: the other campaign has to, or only undo leads on. */
export type Blocked = 'linked_campaign' | 'undo';

const MOST_PLAYERS = 4;

/**
 * The value function runs once for each key, so a random draw inside it differs from key to key.
 */
const record = <T>(keys: readonly string[], value: (key: string) => T): Record<string, T> =>
  Object.fromEntries(keys.map((key) => [key, value(key)]));

function chooseInvestigators(input: InvestigatorChoiceInput, { step, log, random }: Asked): StringChoices {
  const options = investigatorChoiceInputChoices(input, log);
  // With personalized options an entry in perCode decides who is asked. Otherwise the input names
  // the group, and whatever is not a narrower group lets everybody through.
  const asked = log.investigatorCodes(false).filter((code) => {
    if (options.type === 'personalized') return options.perCode[code];
    if (input.investigator === 'resigned') return log.resigned(code);
    if (input.investigator === 'defeated') return log.isDefeated(code);
    return input.investigator !== 'not_defeated' || !log.isDefeated(code);
  });
  // perCode holds positions in options.choices: [0, 2] offers the first and the third. Positions
  // without a choice drop out.
  const offered = (code: string) =>
    options.type === 'universal'
      ? options.choices
      : (options.perCode[code] ?? []).flatMap((i) => options.choices[i] ?? []);
  const pick = (code: string) => [random.pick(offered(code)).id];
  const isOptional = input.investigator === 'choice';

  // Each repetition of the step asks one investigator: repetition 1 means the second code. Past
  // the end the code is '', which nobody has, so the answer is empty.
  if (input.special_mode === 'sequential') {
    const code = log.investigatorCodes(false)[splitRepetition(step.id).repetition ?? 0] ?? '';
    return asked.includes(code) && !(isOptional && random.chance(0.3)) ? { [code]: pick(code) } : {};
  }
  const first = [input.choices[0]?.id ?? ''];
  if (input.investigator === 'any') return { [random.pick(asked)]: first };
  // With a single choice the question is who takes it, not what each one takes, so a group is
  // drawn and all of it gets that choice.
  if (input.choices.length === 1 && ['all', 'not_defeated', 'choice'].includes(input.investigator ?? '')) {
    // Without a minimum of its own, a 'choice' that isn't optional needs at least one
    // investigator; the other kinds may end with none.
    const min = input.min ? getOperand(input.min, log) : isOptional && !input.optional ? 1 : 0;
    const max = input.max && getOperand(input.max, log);
    return record(random.some(asked, min, max), () => first);
  }
  return record(isOptional ? random.some(asked) : asked, pick);
}

/**
 * May take two calls for one step: the first can record CAMPAIGN_LOG as the choice, and the next
 * then finds it and answers the follow-up under an id of its own.
 */
function playScenario(input: PlayScenarioInput, { step, log, answers, random }: Asked) {
  const records = chooseOneInputChoices(input.campaign_log ?? [], log);
  if (answers.choice(step.id) === PlayingScenarioBranch.CAMPAIGN_LOG) {
    return answers.setChoice(`${step.id}_campaign_log`, random.between(0, records.length));
  }
  const offered = new Set(chooseOneInputChoices(input.branches ?? [], log).map(({ id }) => id));
  // Positions count in the full list of branches, not in the offered ones: if the first of three
  // is not offered, 1 and 2 remain.
  const branches = (input.branches ?? []).flatMap(({ id }, position) => (offered.has(id) ? position : []));
  const others = [PlayingScenarioBranch.CAMPAIGN_LOG];
  if (!input.fixed_resolution) others.push(PlayingScenarioBranch.DRAW_WEAKNESS, PlayingScenarioBranch.RECORD_TRAUMA);
  const ends = random.chance(branches.length ? 0.3 : 0.6);
  // Branches are listed twice to come up more often: two of them fill four of seven places beside
  // the three others.
  answers.setChoice(
    step.id,
    ends ? PlayingScenarioBranch.RESOLUTION : random.pick([...branches, ...branches, ...others]),
  );
}

function deckRows(input: Extract<StepInput, { type: 'save_decks' | 'upgrade_decks' }>, asked: Asked) {
  const { step, log, answers, random } = asked;
  // At least one investigator gets a row; those left out have none recorded.
  for (const code of random.some(log.investigatorCodes(false), 1)) {
    const row: NumberChoices = {};
    const takesTrauma = input.type === 'upgrade_decks' || input.trauma;
    if (takesTrauma && random.chance(0.1)) row[random.pick(['physical', 'mental'])] = [random.between(-1, 1)];
    if (input.type === 'upgrade_decks') {
      row.xp = [random.between(-1, 2)];
      if (input.counter || log.campaignData.redirect_experience) row.count = [random.between(0, 2)];
      for (const card of input.story_cards ?? []) row[`story#${card}`] = [random.between(-1, 2)];
      if (input.exile) row['01030'] = [1];
    }
    // Every investigator's row has its own key, made from the step and the code. The decision
    // under the plain step id follows after all rows and answers the step itself.
    void answers.setNumberChoices(`${step.id}#${code}`, row);
  }
  answers.setDecision(step.id, true);
}

function spendSupplies(input: Extract<StepInput, { type: 'use_supplies' }>, { step, log, answers, random }: Asked) {
  const codes = log.investigatorCodes(false);
  // A missing entry, one that is no count and one that is crossed out all count as nothing held.
  const held = (code: string) => {
    const entry = log.investigatorSections[input.section]?.[code]?.entries.find(({ id }) => id === input.id);
    return entry?.type === 'count' && !entry.crossedOut ? entry.count : 0;
  };
  if (input.investigator === 'choice') {
    const holders = codes.filter((code) => held(code) > 0);
    // At most one supply may be used, so the answer names its user, or nobody, instead of amounts.
    if (input.max === 1)
      return answers.setStringChoices(
        step.id,
        record(random.some(holders, 0, 1), () => ['use_supply']),
      );
    return void answers.setNumberChoices(
      step.id,
      record(codes, (code) => [random.between(0, held(code))]),
    );
  }
  // One supply is needed for each player. The investigators pay in the order of codes until needed
  // is 0: for four players who hold 3, 0, 2 and 1, they use 3, 0, 1 and 0.
  let needed = log.playerCount();
  const used = record(codes, (code) => {
    const amount = Math.min(held(code), needed);
    needed -= amount;
    return [amount];
  });
  void answers.setNumberChoices(`${step.id}_used`, used);
  // Exactly as many investigators suffer as supplies are lacking: if four players hold 1, 0, 2 and
  // 0, one is drawn.
  if (needed)
    answers.setStringChoices(
      step.id,
      record(random.some(codes, needed, needed), () => ['bad_thing']),
    );
}

export function answerQuestion(asked: Asked): Blocked | undefined {
  const { step, log, answers, random } = asked;
  const { id, input } = step;
  // The full list is read only when the safe one has entries; before that codes is empty.
  const codes = log.investigatorCodesSafe().length ? log.investigatorCodes(false) : [];
  switch (input.type) {
    case 'choose_one': {
      // A single choice is a yes or no, kept as a decision and not as a position.
      if (input.choices.length === 1) return answers.setDecision(id, random.chance(0.5)) as undefined;
      const offered = chooseOneInputChoices(input.choices, log);
      // Here positions count in the offered choices, unlike the branches in playScenario. Hidden
      // ones keep their place but are not drawn: with the first of three hidden, 1 or 2 is
      // recorded.
      const positions = offered.flatMap(({ hidden }, position) => (hidden ? [] : position));
      answers.setChoice(id, random.pick(positions));
      return;
    }
    case 'checklist': {
      const offered = chooseOneInputChoices(input.choices, log).map((choice) => choice.id);
      answers.setStringChoices(
        id,
        record(random.some(offered, input.min, input.max), () => ['checked']),
      );
      return;
    }
    case 'choicelist': {
      const offered = chooseOneInputChoices(input.choices, log);
      const items = chooseOneInputChoices(input.items, log).map((item) => item.id);
      answers.setStringChoices(
        id,
        record(items, () => [random.pick(offered).id]),
      );
      return;
    }
    case 'card_choice': {
      const { campaign_log_condition: condition, choices, include_counts } = input;
      // A query that names no code stands in with two fixed cards. The log condition then sorts
      // out cards of either origin.
      const cards = input.query
        .flatMap(({ code }) => code ?? ['01030', '01031'])
        .filter((card) => !condition || calculateCardChoiceResult(condition, log, card));
      if (include_counts)
        void answers.setNumberChoices(
          id,
          record(cards, () => [random.between(0, 2)]),
        );
      else {
        // With one choice the player selects cards, within the input's limits; with several, every
        // card gets a choice.
        const taken = choices.length === 1 ? random.some(cards, input.min, input.max) : cards;
        answers.setStringChoices(
          id,
          record(taken, () => [random.pick(choices).id]),
        );
      }
      return;
    }
    case 'investigator_choice':
      // For an input with in_deck, half of the answers are an empty record under the id for
      // nobody, and the step's own id stays unanswered.
      if (input.in_deck && random.chance(0.5)) answers.setStringChoices(nobodyId(id), {});
      else answers.setStringChoices(id, chooseInvestigators(input, asked));
      return;
    case 'counter': {
      const min = (input.min && getOperand(input.min, log)) ?? 0;
      // Without limits the count lies between 0 and 5; with only a minimum of 3, between 3 and 8.
      const max = (input.max && getOperand(input.max, log)) ?? min + 5;
      answers.setCount(id, random.between(min, max));
      return;
    }
    case 'investigator_counter':
      void answers.setNumberChoices(
        id,
        record(codes, () => [random.between(input.min ?? 0, input.max ?? 2)]),
      );
      return;
    case 'supplies':
      // Two levels: each investigator's code leads to one or two supplies, each with the count 1.
      answers.setSupplies(
        id,
        record(codes, () =>
          record(
            random.some(input.supplies, 1, 2).map((one) => one.id),
            () => 1,
          ),
        ),
      );
      return;
    case 'use_supplies':
      spendSupplies(input, asked);
      return;
    case 'investigator_choice_supplies':
      answers.setStringChoices(id, { [random.pick(codes)]: ['investigator_choice'] });
      return;
    case 'partner_choice': {
      const partners = Object.keys(partnerStatusConditionResult(input.condition, log).investigatorChoices);
      // The quantity is both minimum and maximum, so exactly that many partners are taken.
      const quantity = input.quantity && getOperand(input.quantity, log);
      answers.setStringChoices(
        id,
        record(random.some(partners, quantity, quantity), () => ['1']),
      );
      return;
    }
    case 'investigator_choice_partner': {
      const partners = Object.keys(partnerStatusConditionResult(input.condition, log).investigatorChoices);
      // Partners are dealt by position to at most as many investigators as there are partners, so
      // none is given twice: three investigators and two partners make two pairs at most.
      const pairs = random.some(codes, 0, partners.length).map((code, position) => [code, [partners[position] ?? '']]);
      answers.setStringChoices(id, Object.fromEntries(pairs));
      return;
    }
    case 'partner_trauma': {
      const selected = log.allCards(input.section, SELECTED_PARTNERS_CAMPAIGN_LOG_ID) ?? [];
      // The list may name a partner more than once; the set leaves one pair of numbers for each.
      void answers.setNumberChoices(
        id,
        record([...new Set(selected)], () => [random.between(0, 1), random.between(0, 1)]),
      );
      return;
    }
    case 'scenario_investigators': {
      // Killed and insane investigators can't be chosen. Nobody at all is possible only if the
      // input has steps for that case.
      const alive = Object.keys(log.investigatorCards).filter((code) => !log.isKilled(code) && !log.isInsane(code));
      const chosen = random.some(alive, input.choose_none_steps ? 0 : 1, MOST_PLAYERS);
      answers.setStringChoices(
        id,
        record(chosen, () => ['chosen']),
      );
      if (input.lead_investigator_effects) {
        // The lead comes from those just chosen and is kept under a fixed id, not under this
        // step's.
        answers.setStringChoices(LEAD_INVESTIGATOR_STEP_ID, { [random.pick(chosen)]: ['lead'] });
      }
      return;
    }
    case 'play_scenario':
      playScenario(input, asked);
      return;
    case 'save_decks':
    case 'upgrade_decks':
      deckRows(input, asked);
      return;
    case 'text_box':
      answers.setText(id, `note ${random.between(1, 99)}`);
      return;
    case 'send_campaign_link':
      // Kept under the input's id, not the step's, and nothing is drawn: the input brings its
      // decision along.
      answers.setCampaignLink(input.id, input.decision);
      return;
    case 'receive_campaign_link':
      if (log.linked) return 'linked_campaign';
      answers.setChoice(id, random.between(0, input.choices.length - 1));
      return;
    case 'prologue_randomizer': {
      // Shuffled conditions are dealt to the cards by position, so no option is used twice; cards
      // beyond the last option get ''.
      const values = random.shuffle(input.options.map(({ condition }) => condition));
      const cards = input.choices.map((choice) => choice.id);
      answers.setStringChoices(id, Object.fromEntries(cards.map((card, i) => [card, [values[i] ?? '']])));
      return;
    }
    case 'random_location':
    case 'tarot_reading':
      return 'undo';
  }
}
