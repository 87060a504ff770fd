/*
 * Connects the navigation button, a text dialog and the campaign writer. A press on "edit" opens
 * the dialog with the current name, and a confirmed name is stored first and shown in the top bar
 * afterwards.
 */
import type { ReactNode } from 'react';
import { translate } from '@/content/i18n/translate';
import type { CampaignId } from '@/model/campaign';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { reportThrown } from '@/state/failures';
import { useSimpleTextDialog } from '@/ui/dialogs/useSimpleTextDialog';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

/** What the top bar's "edit" button opens; the screen draws it. */
export function useRenameDialog(componentId: ComponentId, campaignId: CampaignId, name: string): ReactNode {
  const writer = useCampaignWriter(campaignId);
  const [dialog, show] = useSimpleTextDialog({
    title: translate`Name`,
    value: name,
    // "  Friday " is stored as "Friday". Input of nothing but spaces trims to an empty string and
    // leaves the name as it was.
    onValueChange(typed) {
      const title = typed.trim();
      if (!title) return;
      // The title changes only after the write succeeds; a rejected write goes to `reportThrown`
      // and the bar keeps the old name.
      writer.set('name', title).then(() => shell.mergeOptions(componentId, { topBar: { title } }), reportThrown);
    },
  });
  useNavigationButtonPressed(({ buttonId }) => buttonId === 'edit' && show(), componentId);
  return dialog;
}
