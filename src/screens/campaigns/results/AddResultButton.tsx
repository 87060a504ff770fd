import { showAddScenarioResult } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import type { CampaignId } from '@/model/campaign';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ComponentId } from '@/ui/navigation/screens';

export const AddResultButton = ({ componentId, campaignId }: { componentId: ComponentId; campaignId: CampaignId }) => (
  <DeckButton
    icon="finish"
    color="dark_gray"
    title={translate`Add scenario result`}
    detail={translate`Record completed scenario`}
    onPress={() => showAddScenarioResult(componentId, campaignId)}
  />
);
