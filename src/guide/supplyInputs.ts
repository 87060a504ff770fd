/*
 * Turns recorded answers about supplies into step outcomes. Buying and spending both become `add`
 * effects on an investigator's count in a log section, with a negative value for what is spent.
 * Nothing is written to the log here: the groups go back to the caller, and undefined means that
 * the question cannot be passed yet.
 */
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { InvestigatorChoiceSuppliesInput, SuppliesInput, UseSuppliesInput } from '@/content/guides/inputTypes';
import type { NumberChoices } from '@/model/campaign';
import { answerEntries, answerKeys } from './answerOrder';
import { holdsSupply } from './investigatorConditions';
import { usedSuppliesId } from './stepIds';
import { binaryBranch, forInput, outcomeGroups, type Question, type StepOutcome } from './steps';

/** The questions that buy and spend supplies. */

const addSupply = (section: string, id: string, value: number): GuideEffect => ({
  type: 'campaign_log_investigator_count',
  section,
  id,
  investigator: '$input_value',
  operation: 'add',
  value,
});

export function supplies({ section }: SuppliesInput, { id, answers }: Question): StepOutcome | undefined {
  const bought = answers.supplies(id);
  return (
    bought && {
      groups: answerEntries(bought).flatMap(([code, counts]) =>
        answerEntries(counts).map(([supply, count]) => forInput([code], addSupply(section, supply, count))),
      ),
    }
  );
}

/**
 * Only the first number of each entry counts, and an empty entry is 0.
 */
const amounts = (choices: NumberChoices): [string, number][] =>
  answerEntries(choices).map(([code, [amount = 0]]) => [code, amount]);

const takeSupplies = ({ section, id }: UseSuppliesInput, used: [string, number][]) =>
  used.map(([code, amount]) => forInput([code], addSupply(section, id, -amount)));

/** Everybody must be served: whoever goes without takes the outcome for "no". */
function serveAll(input: UseSuppliesInput, { id, answers, log }: Question): StepOutcome | undefined {
  // Two answers are needed at most: the amounts under the "_used" id, then, if they fall short,
  // those left out under the step's own id.
  const counts = answers.numberChoices(usedSuppliesId(id));
  if (!counts) return undefined;
  const used = amounts(counts);
  const groups = takeSupplies(input, used);
  // Three players with amounts 1, 1 and 1 are all served. With 1, 1 and 0 the sum is 2, so the
  // second answer is needed.
  if (used.reduce((sum, [, amount]) => sum + amount, 0) === log.playerCount()) return { groups };
  const unserved = answers.stringChoices(id);
  if (!unserved) return undefined;
  const outcome = input.choices?.find(({ boolCondition }) => !boolCondition);
  const missed = { border: true, input: answerKeys(unserved), effects: outcome?.effects ?? [] };
  return { stepIds: outcome?.steps, groups: [...groups, missed] };
}

function spendSome(input: UseSuppliesInput, { id, answers }: Question): StepOutcome | undefined {
  const checked = answers.stringChoices(id);
  // Numbers are read only when there is no list of names; each name on such a list stands for one
  // supply.
  const counts = checked ? undefined : answers.numberChoices(id);
  if (!checked && !counts) return undefined;
  const used = checked ? answerKeys(checked).map((code): [string, number] => [code, 1]) : amounts(counts ?? {});
  // Repeats each code once per supply: 2 from A and 1 from B give [A, A, B]. A negative amount is
  // held at 0, as an array cannot have a negative length.
  const spenders = used.flatMap(([code, amount]) => Array<string>(Math.max(amount, 0)).fill(code));
  // Spending nothing selects the choice whose `boolCondition` is false. One without a
  // `boolCondition` matches neither case.
  const outcome = input.choices?.find(({ boolCondition }) => boolCondition === spenders.length > 0);
  return {
    stepIds: outcome?.steps,
    groups: [...takeSupplies(input, used), ...outcomeGroups(outcome, { input: spenders })],
  };
}

export function spendSupplies(input: UseSuppliesInput, question: Question): StepOutcome | undefined {
  switch (input.investigator) {
    case 'all':
      return serveAll(input, question);
    case 'choice':
      return spendSome(input, question);
    default:
      return undefined;
  }
}

export function investigatorChoiceSupplies(
  { section, id: supply, positiveChoice, negativeChoice }: InvestigatorChoiceSuppliesInput,
  { id, answers, log }: Question,
): StepOutcome | undefined {
  const recorded = answers.stringChoices(id);
  if (!recorded) return undefined;
  // Only the first recorded key is used. An empty record is still an answer: it leads to the
  // negative choice with nobody as input. The supply is looked up, not spent.
  const [investigator] = answerKeys(recorded);
  const holds = !!investigator && holdsSupply(log.investigatorSections[section]?.[investigator], supply);
  return binaryBranch(holds ? positiveChoice : negativeChoice, investigator ? [investigator] : []);
}
