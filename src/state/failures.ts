import { useSyncExternalStore } from 'react';
import { translate } from '@/content/i18n/translate';
import { BAD_ACCESS_TOKEN, failedWith, WebsiteError } from '@/model/websiteErrors';

/** Failures that come after the press that caused them: a write that the backend refuses, a save that fails. */

export interface Failure {
  /** What happened and what to do, in the user's language. */
  message: string;
  title?: string;
  /** Buttons in place of "Okay". */
  choices?: { text: string; icon?: string; style?: 'cancel'; onPress: () => void }[];
}

/** What to tell the user of something that was thrown. */
export function failureText(error: unknown): string {
  if (failedWith(error, BAD_ACCESS_TOKEN)) {
    return translate`This could not be done, as you are not signed in to VodarozER. Try again once you are signed in.`;
  }
  if (error instanceof WebsiteError) {
    const problem = error.message;
    return translate`VodarozER answered with an error (${problem}). Please try again later.`;
  }
  return (error instanceof Error && error.message) || translate`Unknown Error`;
}

let waiting: readonly Failure[] = [];
const listeners = new Set<() => void>();

function change(next: readonly Failure[]) {
  waiting = next;
  for (const listener of [...listeners]) listener();
}

/** The app shows it over whatever is open. A message that is still waiting to be read isn't told again. */
export function reportFailure(failure: Failure): void {
  if (!waiting.some(({ message }) => message === failure.message)) change([...waiting, failure]);
}

/** For a write that nobody waits for: `write().catch(reportThrown)`. */
export const reportThrown = (error: unknown): void => reportFailure({ message: failureText(error) });

export const dismissFailure = (failure: Failure): void => change(waiting.filter((other) => other !== failure));

export const oldestFailure = (): Failure | undefined => waiting[0];

export function onFailuresChanged(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const useOldestFailure = (): Failure | undefined => useSyncExternalStore(onFailuresChanged, oldestFailure);
