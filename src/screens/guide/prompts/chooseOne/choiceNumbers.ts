/** What the list of a single choice reads of each of them. */
export interface ListedChoice {
  id: string;
  text?: string;
  description?: string;
  large?: boolean;
  hidden?: boolean;
  conditionHidden?: boolean;
}

/** Each choice with the number that records it. One whose condition fails has none, and moves no other's. */
export function numberChoices<T extends ListedChoice>(choices: readonly T[]): { choice: T; number?: number }[] {
  let next = 0;
  return choices.map((choice) => ({ choice, number: choice.conditionHidden ? undefined : next++ }));
}
