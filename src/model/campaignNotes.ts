import type { CampaignNotes, InvestigatorNotes } from './campaign';
import { type Merge, sum } from './merging';

/**
 * The log of a campaign that is kept by hand. A change is a function of the newest record, so two quick changes, or
 * one from another device in between, never undo each other.
 */

export type NotesChange = (notes: CampaignNotes) => CampaignNotes;
export type ListChange = (notes: readonly string[]) => string[];

const CROSSED_OUT = '~';

export const isCrossedOut = (note: string): boolean => note.startsWith(CROSSED_OUT);
export const noteContent = (note: string): string => (isCrossedOut(note) ? note.slice(CROSSED_OUT.length) : note);
export const crossOut = (content: string): string => CROSSED_OUT + content;

export const appendNote =
  (text: string): ListChange =>
  (notes) =>
    [...notes, text].filter(Boolean);

/** The note may have moved or gone while it was edited: no other note is overwritten then. An empty text removes it. */
export const replaceNote =
  (index: number, old: string, text: string): ListChange =>
  (notes) => {
    const place = notes[index] === old ? index : notes.indexOf(old);
    return place < 0 ? appendNote(text)(notes) : changeAt(notes, place, () => text).filter(Boolean);
  };

const changeAt = <T>(list: readonly T[] | undefined, index: number, change: (entry: T) => T): T[] =>
  (list ?? []).map((entry, i) => (i === index ? change(entry) : entry));

const ofInvestigators =
  (change: (notes: InvestigatorNotes) => InvestigatorNotes): NotesChange =>
  (notes) => ({
    ...notes,
    investigatorNotes: { ...notes.investigatorNotes, ...change(notes.investigatorNotes ?? {}) },
  });

export const changeSection =
  (index: number, change: ListChange): NotesChange =>
  (notes) => ({
    ...notes,
    sections: changeAt(notes.sections, index, (section) => ({ ...section, notes: change(section.notes ?? []) })),
  });

/** What friends count stays. When two take away the last, none is left. */
export const mergeCounts = (...sides: Parameters<Merge<number>>): number => Math.max(sum(...sides) ?? 0, 0);

/** `from` is the count that the user changed. */
export const setCount =
  (index: number, count: number, from?: number): NotesChange =>
  (notes) => ({
    ...notes,
    counts: changeAt(notes.counts, index, (entry) => ({ ...entry, count: mergeCounts(from, count, entry.count) })),
  });

export const changeInvestigatorSection = (code: string, index: number, change: ListChange): NotesChange =>
  ofInvestigators(({ sections }) => ({
    sections: changeAt(sections, index, (section) => ({
      ...section,
      notes: { ...section.notes, [code]: change(section.notes?.[code] ?? []) },
    })),
  }));

export const setInvestigatorCount = (code: string, index: number, count: number, from?: number): NotesChange =>
  ofInvestigators(({ counts }) => ({
    counts: changeAt(counts, index, (entry) => ({
      ...entry,
      counts: { ...entry.counts, [code]: mergeCounts(from, count, entry.counts?.[code]) },
    })),
  }));

export function addSection(title: string, isCount: boolean, perInvestigator: boolean): NotesChange {
  const added = { title, custom: true };
  if (perInvestigator) {
    return ofInvestigators(({ sections = [], counts = [] }) =>
      isCount
        ? { counts: [...counts, { ...added, counts: {} }] }
        : { sections: [...sections, { ...added, notes: {} }] },
    );
  }
  return (notes) =>
    isCount
      ? { ...notes, counts: [...(notes.counts ?? []), { ...added, count: 0 }] }
      : { ...notes, sections: [...(notes.sections ?? []), { ...added, notes: [] }] };
}
