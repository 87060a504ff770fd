import type { ReactNode } from 'react';
import type { ChoiceBody } from '@/content/guides/inputTypes';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';

/** One option of a list in which each item picks one. */
export interface PickerChoice extends ChoiceBody {
  id: string;
  icon?: string;
  large?: boolean;
  hidden?: boolean;
  /** Several items may take it, although the others are unique. */
  allow_duplicates?: boolean;
  /** These describe a partner. */
  card?: Card;
  image?: string;
  imageOffset?: 'right';
  trauma?: { physical?: number; mental?: number };
  resolute?: boolean;
}

export type ChoiceListOptions = { choices: readonly PickerChoice[] } & (
  | { type: 'universal' }
  /** By item the positions of the choices that it is offered. */
  | { type: 'personalized'; perCode: Readonly<Record<string, readonly number[]>> }
);

export interface ChoiceListItem {
  code: string;
  name: string;
  gender?: string;
  investigator?: Card;
  /** Shown in an investigator's line while the question is open. */
  component?: ReactNode;
}

export interface ChoiceRules {
  options: ChoiceListOptions;
  /** An item may go without a choice, and starts so. */
  optional?: boolean;
  /** No two items take the same choice. */
  unique?: boolean;
  /** Each item lists its choices in full. */
  detailed?: boolean;
  /** The position of a choice that only holds the place of a real one. */
  defaultChoice?: number;
}

export interface ItemRow {
  item: ChoiceListItem;
  choices: readonly PickerChoice[];
  chosen?: PickerChoice;
}

/** Item code to the id of its choice; an empty list for none. */
export type Picks = Readonly<Record<string, readonly string[] | undefined>>;

/** The items that have something to choose from. Those that `picks` doesn't know start on a choice unless `final`. */
export function itemRows(
  items: readonly ChoiceListItem[],
  rules: ChoiceRules,
  picks: Picks,
  final: boolean,
): ItemRow[] {
  const { options, optional, unique } = rules;
  return items.flatMap((item, place) => {
    const universal = options.type === 'universal';
    const choices = universal
      ? options.choices
      : (options.perCode[item.code] ?? []).flatMap((position) => options.choices[position] ?? []);
    if (!choices.length) return [];
    const pick = picks[item.code];
    const first = optional || final ? undefined : (universal && unique && choices[place]) || choices[0];
    return { item, choices, chosen: pick ? choices.find(({ id }) => id === pick[0]) : first };
  });
}

/** What the submit button says while the rows are no answer. */
export function rowsProblem(rows: readonly ItemRow[], rules: ChoiceRules): string | undefined {
  const chosen = rows.flatMap((row) => row.chosen ?? []);
  if (rules.detailed && chosen.length < rows.length) return translate`Continue`;
  const placeholder = rules.options.choices[rules.defaultChoice ?? -1];
  if (placeholder && chosen.includes(placeholder)) return translate`Choose an option`;
  const exclusive = chosen.filter((choice) => !choice.allow_duplicates);
  return rules.unique && new Set(exclusive).size < exclusive.length ? translate`Fix duplicates` : undefined;
}

export function genderedChoice(choice: PickerChoice, gender: string | undefined): PickerChoice {
  const { masculine_text, feminine_text, nonbinary_text } = choice;
  if (!gender || !masculine_text || !feminine_text) return choice;
  const text = gender === 'f' ? feminine_text : (gender === 'nb' && nonbinary_text) || masculine_text;
  return { ...choice, text };
}
