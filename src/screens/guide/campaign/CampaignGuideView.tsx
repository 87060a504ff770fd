import { CampaignErrorView } from '@/components/guide/CampaignErrorView';
import { type GuideContextProps, withCampaignGuideContext } from '@/components/guide/withGuideContext';
import { translate } from '@/content/i18n/translate';
import { campaignUpdateRequiredMessage } from '@/guide/campaignGuide';
import { isSystemBasedInput } from '@/model/campaign';
import { useCampaignDeleted } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { useProcessedCampaign } from '@/state/guide/guide';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useSimpleTextDialog } from '@/ui/dialogs/useSimpleTextDialog';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { s } from '@/ui/style/space';
import { CampaignDetailTab } from './CampaignDetailTab';
import { CampaignSettings } from './CampaignSettings';

/** The first screen of a guided campaign. */
function CampaignGuide({ componentId, upload, setCampaignServerId }: PropsOf<'Guide.Campaign'> & GuideContextProps) {
  const { campaignId, campaign, campaignGuide, campaignState } = useCampaignGuideValue();
  const [processedCampaign, error] = useProcessedCampaign(campaignGuide, campaignState);
  const writer = useCampaignWriter(campaignId);
  const [alertDialog, showAlert] = useAlertDialog();
  useCampaignDeleted(campaign, () => shell.popToRoot(componentId));

  const [nameDialog, showNameDialog] = useSimpleTextDialog({
    title: translate`Name`,
    value: campaign.name,
    onValueChange(name) {
      if (!name.trim()) return;
      void writer.setName(name);
      shell.mergeOptions(componentId, { topBar: { title: name } });
    },
  });
  useNavigationButtonPressed(({ buttonId }) => buttonId === 'edit' && showNameDialog(), componentId);

  const settings = <CampaignSettings {...{ componentId, showAlert, upload, setCampaignServerId }} />;
  return (
    <>
      {processedCampaign ? (
        <CampaignDetailTab {...{ componentId, processedCampaign, showAlert }} footerButtons={settings} />
      ) : (
        <CampaignErrorView message={error ?? ''}>
          {/* answers that a newer app gave are sound */}
          {error === campaignUpdateRequiredMessage() ? null : <UndoLastAnswer />}
          {settings}
        </CampaignErrorView>
      )}
      {alertDialog}
      {nameDialog}
    </>
  );
}

/** The way back from an answer that the script can't go on with. */
function UndoLastAnswer() {
  const { campaignState } = useCampaignGuideValue();
  const scenario = campaignState.state.findLastInput((input) => !isSystemBasedInput(input))?.scenario;
  if (!scenario) return null;
  return (
    <DeckButton
      thin
      icon="undo"
      leftMargin={s}
      rightMargin={s}
      title={translate`Undo last answer`}
      onPress={() => campaignState.undo(scenario)}
    />
  );
}

export const CampaignGuideView = withCampaignGuideContext<PropsOf<'Guide.Campaign'>>(CampaignGuide);
