/*
 * Shows two buttons, one that switches the archived flag at once and one that removes the campaign
 * after a question. Whether removing means leaving or deleting is decided once from the user and
 * the owner, and that choice sets both the texts and the action that runs. Each button has its own
 * task, so only the pressed one shows that it is busy. After a removal the screen closes itself.
 */
import { translate } from '@/content/i18n/translate';
import type { CampaignId } from '@/model/campaign';
import type { MiniCampaignModel } from '@/model/views';
import { useAuth } from '@/state/account/AuthContext';
import { useCampaignActions } from '@/state/campaigns/campaignActions';
import { useUploadActions } from '@/state/campaigns/uploadActions';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { reportThrown } from '@/state/failures';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ShowAlert } from '@/ui/dialogs/types';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { s } from '@/ui/style/space';
import { useAlertingTask } from './useAlertingTask';

interface DeleteCampaignButtonProps {
  componentId: ComponentId;
  campaignId: CampaignId;
  campaign: Pick<MiniCampaignModel, 'name' | 'archived' | 'owner_id'> | undefined;
  showAlert: ShowAlert;
  standalone?: boolean;
}

/** The two ways to put a campaign away: archive it, or delete it. Another's shared campaign is left instead. */
export function DeleteCampaignButton(props: DeleteCampaignButtonProps) {
  const { componentId, campaignId, campaign, showAlert, standalone } = props;
  const { userId } = useAuth();
  const writer = useCampaignWriter(campaignId);
  const { deleteCampaign } = useCampaignActions();
  const { leaveCampaign } = useUploadActions();
  const [archiving, archive] = useAlertingTask(showAlert);
  const [removing, remove] = useAlertingTask(showAlert);
  // the second half of a double press would undo the first
  const toggleArchived = usePressCallback(
    () => archive(() => writer.set('archived', !campaign?.archived).catch(reportThrown)),
    500,
  );

  // True only for a signed-in user, a campaign with a server id, and an owner who is someone else.
  // A campaign that exists only on the device is therefore deleted, never left.
  const leaving = !!userId && !!campaignId.serverId && !!campaign && campaign.owner_id !== userId;
  const { button, title, question, confirm } = leaving
    ? leaveTexts(standalone)
    : deleteTexts(standalone, campaign?.name ?? '');
  // The screen closes only after the action has finished. If it rejects, the pop is not reached
  // and the user stays on the campaign.
  const removeAndClose = async () => {
    await (leaving ? leaveCampaign(campaignId) : deleteCampaign(campaignId));
    shell.pop(componentId);
  };
  // Nothing is removed by the press itself: the task starts from the destructive button of the
  // alert.
  const ask = () =>
    showAlert(title, question, [
      { text: translate`Cancel`, style: 'cancel' },
      { text: confirm, style: 'destructive', onPress: () => remove(removeAndClose) },
    ]);
  return (
    <>
      <DeckButton
        thin
        icon="book"
        color="light_gray"
        title={archiveTitle(standalone, campaign?.archived)}
        loading={archiving}
        bottomMargin={s}
        onPress={toggleArchived}
      />
      <DeckButton
        thin
        icon="trash"
        color="red_outline"
        title={button}
        loading={removing}
        bottomMargin={s}
        onPress={ask}
      />
    </>
  );
}

/**
 * An `archived` that isn't known yet reads as not archived, which matches the value that
 * `toggleArchived` would write.
 */
function archiveTitle(standalone: boolean | undefined, archived: boolean | undefined): string {
  if (standalone) return archived ? translate`Unarchive standalone` : translate`Archive standalone`;
  return archived ? translate`Unarchive campaign` : translate`Archive campaign`;
}

/**
 * The button's label doubles as the title of the question, unlike for deletion, where the title is
 * shorter than the label.
 */
function leaveTexts(standalone: boolean | undefined) {
  const title = standalone ? translate`Leave standalone` : translate`Leave campaign`;
  const question = standalone
    ? translate`Are you sure you want to leave this standalone?\n\nYour decks will be removed from the standalone, but you can rejoin it later.`
    : translate`Are you sure you want to leave this campaign?\n\nYour decks will be removed from the campaign, but you can rejoin it later.`;
  return { button: title, title, question, confirm: translate`Leave` };
}

/**
 * Only the question about a campaign contains the name; for a standalone `campaignName` goes
 * unused.
 */
const deleteTexts = (standalone: boolean | undefined, campaignName: string) => ({
  button: standalone ? translate`Delete standalone` : translate`Delete campaign`,
  title: translate`Delete`,
  question: standalone
    ? translate`Are you sure you want to delete this standalone?`
    : translate`Are you sure you want to delete the campaign: ${campaignName}`,
  confirm: translate`Delete`,
});
