import { type ReactNode, useMemo } from 'react';
import type { ShowCountDialog } from '@/components/campaigns/EditCountComponent';
import {
  type AddSection,
  useAddCampaignNoteSectionDialog,
} from '@/components/campaigns/useAddCampaignNoteSectionDialog';
import { useCountDialog } from '@/ui/dialogs/useCountDialog';
import { type ShowTextEditDialog, useTextEditDialog } from '@/ui/dialogs/useTextEditDialog';

export interface NoteDialogs {
  showTextEditDialog: ShowTextEditDialog;
  showCountDialog: ShowCountDialog;
  showAddSectionDialog: (onAdd: AddSection) => void;
}

/** The dialogs that a campaign log is edited in, once for a screen. */
export function useNoteDialogs(): [dialogs: ReactNode, openers: NoteDialogs] {
  const [textDialog, showTextEditDialog] = useTextEditDialog();
  const [countDialog, showCountDialog] = useCountDialog();
  const [sectionDialog, showAddSectionDialog] = useAddCampaignNoteSectionDialog();
  const dialogs = (
    <>
      {textDialog}
      {countDialog}
      {sectionDialog}
    </>
  );
  const openers = useMemo(
    () => ({ showTextEditDialog, showCountDialog, showAddSectionDialog }),
    [showTextEditDialog, showCountDialog, showAddSectionDialog],
  );
  return [dialogs, openers];
}
