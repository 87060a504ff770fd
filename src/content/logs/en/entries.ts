import type { LogEntryText } from '@/content/guides/types';

export const entries = (texts: Record<string, string>): LogEntryText[] =>
  Object.entries(texts).map(([id, text]) => ({ id, text }));

/** Entries of the hidden section, whose words nobody sees; the ids are separated by white space. */
export const flags = (ids: string): LogEntryText[] =>
  ids
    .trim()
    .split(/\s+/)
    .map((id) => ({ id, text: 'dummy' }));

export const byId = (a: LogEntryText, b: LogEntryText): number => (a.id < b.id ? -1 : 1);
