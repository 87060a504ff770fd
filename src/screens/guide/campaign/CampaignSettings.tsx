import { StyleSheet, View } from 'react-native';
import { CampaignHeader } from '@/components/campaigns/CampaignHeader';
import { DeleteCampaignButton } from '@/components/campaigns/DeleteCampaignButton';
import { UploadCampaignButton } from '@/components/campaigns/UploadCampaignButton';
import type { GuideContextProps } from '@/components/guide/withGuideContext';
import { translate } from '@/content/i18n/translate';
import { openLink } from '@/platform/openLink';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ShowAlert } from '@/ui/dialogs/types';
import type { ComponentId } from '@/ui/navigation/screens';
import { m, s } from '@/ui/style/space';
import { getDownloadLink } from '../downloadLink';

interface CampaignSettingsProps extends GuideContextProps {
  componentId: ComponentId;
  showAlert: ShowAlert;
  upload?: boolean;
  standalone?: boolean;
}

/** The end of a guided campaign's page: share, archive, delete. */
export function CampaignSettings({ setCampaignServerId, upload, ...shared }: CampaignSettingsProps) {
  const { campaignId, campaign, campaignGuide } = useCampaignGuideValue();
  const link = getDownloadLink(useLanguage().lang, campaignGuide.campaignCustomData());
  return (
    <View style={styles.block}>
      <CampaignHeader title={translate`Settings`} />
      {link ? (
        <DeckButton
          thin
          color="light_gray"
          icon="world"
          title={translate`Download printable cards`}
          bottomMargin={s}
          onPress={() => openLink(link)}
        />
      ) : null}
      <UploadCampaignButton {...shared} {...{ campaignId, campaign, setCampaignServerId, upload }} />
      <DeleteCampaignButton {...shared} {...{ campaignId, campaign }} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { paddingHorizontal: s, marginTop: m + s } });
