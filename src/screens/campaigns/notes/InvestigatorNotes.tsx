import { EditCountComponent } from '@/components/campaigns/EditCountComponent';
import type { InvestigatorNotes } from '@/model/campaign';
import { changeInvestigatorSection, type NotesChange, setInvestigatorCount } from '@/model/campaignNotes';
import { NotesSection } from './NotesSection';
import type { NoteDialogs } from './useNoteDialogs';

/** One investigator's share of the log. Sections and counts are known by their place: titles may repeat. */

interface InvestigatorNotesProps {
  code: string;
  notes: InvestigatorNotes | undefined;
  updateNotes: (change: NotesChange) => void;
  dialogs: NoteDialogs;
}

export const InvestigatorSections = ({ code, notes, updateNotes, dialogs }: InvestigatorNotesProps) =>
  notes?.sections?.map((section, i) => (
    <NotesSection
      // biome-ignore lint/suspicious/noArrayIndexKey: see above
      key={i}
      title={section.title}
      notes={section.notes?.[code]}
      changeNotes={(change) => updateNotes(changeInvestigatorSection(code, i, change))}
      showDialog={dialogs.showTextEditDialog}
    />
  ));

export const InvestigatorCountsSection = ({ code, notes, updateNotes, dialogs }: InvestigatorNotesProps) =>
  notes?.counts?.map((entry, i, all) => (
    <EditCountComponent
      // biome-ignore lint/suspicious/noArrayIndexKey: see above
      key={i}
      title={entry.title}
      count={entry.counts?.[code]}
      countChanged={(count) => updateNotes(setInvestigatorCount(code, i, count, entry.counts?.[code]))}
      showCountDialog={dialogs.showCountDialog}
      last={i === all.length - 1}
    />
  ));
