import type { AllRows } from '../graphql/engine';
import type { Row } from '../graphql/tables';

/** What a function works with. It may change any row, so it checks the caller's right itself. */
export interface Call {
  rows: AllRows;
  user: string;
  data: Row;
  isStrict: boolean;
}

export type BackendFunction = (call: Call) => object | undefined;

/** Undoes what the function wrote; its message is shown to the user. */
export class Refusal extends Error {}

const NOT_UNDERSTOOD = 'The request is incomplete. Please update the app.';

export function text(value: unknown): string {
  if (typeof value !== 'string') throw new Refusal(NOT_UNDERSTOOD);
  return value;
}

export function wholeNumber(value: unknown): number {
  if (typeof value !== 'number' || (value | 0) !== value) throw new Refusal(NOT_UNDERSTOOD);
  return value;
}

export function texts(value: unknown): string[] {
  if (!Array.isArray(value)) throw new Refusal(NOT_UNDERSTOOD);
  return value.map(text);
}

export function oneOf<T extends string>(value: unknown, ...choices: T[]): T {
  if (!choices.includes(value as T)) throw new Refusal(NOT_UNDERSTOOD);
  return value as T;
}

export function existingUser(rows: AllRows, id: string): Row {
  const [user] = rows.find('users', { id });
  if (!user) throw new Refusal('This account does not exist.');
  return user;
}
