/*
 * Puts the delete button of a campaign on the screen, along with the two dialogs it may need. The
 * button gets `showAlert` to raise its questions, and the elements that both dialog hooks return
 * must stay in the tree for anything to appear.
 */
import { StyleSheet, View } from 'react-native';
import { DeleteCampaignButton } from '@/components/campaigns/DeleteCampaignButton';
import { useRenameDialog } from '@/components/campaigns/useRenameDialog';
import type { CampaignId } from '@/model/campaign';
import { useCampaign } from '@/state/campaigns/campaigns';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import type { ComponentId } from '@/ui/navigation/screens';
import { s } from '@/ui/style/space';

interface WaysOutProps {
  componentId: ComponentId;
  campaignId: CampaignId;
  standalone?: boolean;
}

/** What works without a guide. The list of campaigns can't remove one, so its own screen always must. */
export function WaysOut({ componentId, campaignId, standalone }: WaysOutProps) {
  const campaign = useCampaign(campaignId);
  const [alertDialog, showAlert] = useAlertDialog();
  // `campaign` can be undefined, and the hook has to run all the same, so the name then falls back
  // to an empty one.
  const nameDialog = useRenameDialog(componentId, campaignId, campaign?.name ?? '');
  return (
    <View style={styles.block}>
      <DeleteCampaignButton {...{ componentId, campaignId, campaign, showAlert, standalone }} />
      {alertDialog}
      {nameDialog}
    </View>
  );
}

const styles = StyleSheet.create({ block: { paddingHorizontal: s } });
