/*
 * Computes the state of a guided campaign and hands it, or the error, to the page below. The alert
 * dialog made here is shared by page and settings through `showAlert`, so it is rendered once,
 * beside the page.
 */
import { useRenameDialog } from '@/components/campaigns/useRenameDialog';
import { type GuideContextProps, withCampaignGuideContext } from '@/components/guide/withGuideContext';
import { useCampaignDeleted } from '@/state/campaigns/campaigns';
import { useProcessedCampaign } from '@/state/guide/guide';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useStopAudioOnUnmount } from '@/state/narration/narration';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { CampaignPage } from './CampaignPage';
import { CampaignSettings } from './CampaignSettings';
import { WaysOut } from './WaysOut';

/** The first screen of a guided campaign. */
function CampaignGuide({ componentId, upload, setCampaignServerId }: PropsOf<'Guide.Campaign'> & GuideContextProps) {
  const { campaignId, campaign, campaignGuide, campaignState } = useCampaignGuideValue();
  // Either value may be undefined. Both go on to CampaignPage, which chooses between the page and
  // the error.
  const [processedCampaign, error] = useProcessedCampaign(campaignGuide, campaignState);
  const [alertDialog, showAlert] = useAlertDialog();
  const nameDialog = useRenameDialog(componentId, campaignId, campaign.name);
  useStopAudioOnUnmount();
  // Goes back to the root of the stack, since screens in between may belong to the deleted
  // campaign too.
  useCampaignDeleted(campaign, () => shell.popToRoot(componentId));

  // Passed as a footer because the error view renders it as well: a campaign that can't be
  // computed can still be deleted from there.
  const settings = (
    <CampaignSettings
      {...{ componentId, campaignId, campaign, showAlert, upload, setCampaignServerId }}
      custom={campaignGuide.campaignCustomData()}
    />
  );
  return (
    <>
      <CampaignPage {...{ componentId, processedCampaign, error, showAlert }} footerButtons={settings} />
      {alertDialog}
      {nameDialog}
    </>
  );
}

/**
 * The wrapper has to be outermost, as CampaignGuide reads the guide context in its first line.
 */
export const CampaignGuideView = withCampaignGuideContext<PropsOf<'Guide.Campaign'>>(CampaignGuide, WaysOut);
