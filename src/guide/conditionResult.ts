import type { BoolOption, DefaultOption, NumOption, StringOption } from '@/content/guides/conditionTypes';
import { answerKeys } from './answerOrder';

/** The answer to a condition with the option that applies, or the options that apply to each investigator. */
export type ConditionResult = BinaryResult | NumberResult | StringResult | InvestigatorResult;

export interface BinaryResult {
  type: 'binary';
  decision: boolean;
  option?: DefaultOption;
  /** Handed to the option's effects, such as who holds a card. */
  input?: string[];
  numberInput?: number[];
}

export interface NumberResult {
  type: 'number';
  number: number;
  option?: DefaultOption;
}

export interface StringResult {
  type: 'string';
  string: string;
  option?: DefaultOption;
}

export interface InvestigatorOption extends DefaultOption {
  /** "true", "false", "default", the option's number or its text. */
  id: string;
}

export interface InvestigatorResult {
  type: 'investigator';
  /** Investigator or partner code to the ids of the options that apply; whoever gets none has no entry. */
  investigatorChoices: Record<string, string[]>;
  options: InvestigatorOption[];
}

export const binaryConditionResult = (
  decision: boolean,
  options: BoolOption[] | undefined,
  input?: string[],
  numberInput?: number[],
): BinaryResult => ({
  type: 'binary',
  decision,
  option: options?.find((option) => option.boolCondition === decision),
  input,
  numberInput,
});

export const numberConditionResult = (
  number: number,
  options: NumOption[] | undefined,
  defaultOption?: DefaultOption,
): NumberResult => ({
  type: 'number',
  number,
  option: options?.find((option) => option.numCondition === number) ?? defaultOption,
});

export const stringConditionResult = (string: string, options: StringOption[] | undefined): StringResult => ({
  type: 'string',
  string,
  option: options?.find((option) => option.condition === string),
});

/** Keeps every option. */
export const investigatorCardResult = (
  investigatorChoices: Record<string, string[]>,
  options: InvestigatorOption[],
): InvestigatorResult => ({ type: 'investigator', investigatorChoices, options });

/** Keeps the options that apply to somebody. */
export function investigatorResult(
  investigatorChoices: Record<string, string[]>,
  options: InvestigatorOption[],
): InvestigatorResult {
  const used = new Set(Object.values(investigatorChoices).flat());
  return investigatorCardResult(
    investigatorChoices,
    options.filter(({ id }) => used.has(id)),
  );
}

/** Each code with "true" or "false", where an option asks for that answer. */
export function boolChoices(
  codes: readonly string[],
  test: (code: string) => boolean,
  options: BoolOption[] = [],
): Record<string, string[]> {
  const choices: Record<string, string[]> = {};
  for (const code of codes) {
    const value = test(code);
    if (options.some(({ boolCondition }) => boolCondition === value)) choices[code] = [`${value}`];
  }
  return choices;
}

export const boolOptions = (options: BoolOption[] = []): InvestigatorOption[] =>
  options.map((option) => ({ ...option, id: `${option.boolCondition}` }));

/** Whether the result selects an option at all, for somebody at least. */
export const selectsOption = (result: ConditionResult | undefined): boolean =>
  result?.type === 'investigator' ? answerKeys(result.investigatorChoices).length > 0 : !!result?.option;
