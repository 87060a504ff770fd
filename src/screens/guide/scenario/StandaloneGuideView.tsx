/*
 * Wraps the shared scenario component for a scenario outside any campaign, and places the campaign
 * settings in its footer. It also takes over what a campaign's page would otherwise look after:
 * stopping the audio when the screen closes, and leaving when the campaign is deleted.
 */
import { StyleSheet, View } from 'react-native';
import { type GuideContextProps, withScenarioGuideContext } from '@/components/guide/withGuideContext';
import { useCampaignDeleted } from '@/state/campaigns/campaigns';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useStopAudioOnUnmount } from '@/state/narration/narration';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { m } from '@/ui/style/space';
import { CampaignSettings } from '../campaign/CampaignSettings';
import { WaysOut } from '../campaign/WaysOut';
import { dynamicOptions, ScenarioComponent } from './ScenarioView';

/** One scenario that is played by itself. It has no campaign's page, so its settings stand below its steps. */
function Standalone({ componentId, upload, setCampaignServerId }: PropsOf<'Guide.Standalone'> & GuideContextProps) {
  const { campaignId, campaign } = useCampaignGuideValue();
  // The settings only get showAlert. The dialog itself is rendered beside the scenario, outside
  // its scrolling list.
  const [alertDialog, showAlert] = useAlertDialog();
  useStopAudioOnUnmount();
  // The screen has nothing left to show once its campaign is gone, so it returns to the root and
  // not just one screen back.
  useCampaignDeleted(campaign, () => shell.popToRoot(componentId));
  const settings = (
    <View style={styles.settings}>
      <CampaignSettings standalone {...{ componentId, campaignId, campaign, showAlert, upload, setCampaignServerId }} />
    </View>
  );
  return (
    <>
      <ScenarioComponent standalone componentId={componentId} footer={settings} />
      {alertDialog}
    </>
  );
}
// As with a campaign's scenario, the undo button is added after mounting.
Standalone.options = () => dynamicOptions(false);

export const StandaloneGuideView = withScenarioGuideContext<PropsOf<'Guide.Standalone'>>(Standalone, WaysOut);

const styles = StyleSheet.create({ settings: { paddingBottom: m } });
