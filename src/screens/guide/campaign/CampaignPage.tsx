import type { ComponentProps } from 'react';
import { CampaignErrorView } from '@/components/guide/CampaignErrorView';
import { translate } from '@/content/i18n/translate';
import { campaignUpdateRequiredMessage } from '@/guide/campaignGuide';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import { isSystemBasedInput } from '@/model/campaign';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { s } from '@/ui/style/space';
import { CampaignDetailTab } from './CampaignDetailTab';

interface CampaignPageProps extends Omit<ComponentProps<typeof CampaignDetailTab>, 'processedCampaign'> {
  processedCampaign: ProcessedCampaign | undefined;
  error: string | undefined;
}

/** A campaign's page, or why it can't be computed and the ways out. */
export function CampaignPage({ processedCampaign, error, ...page }: CampaignPageProps) {
  if (processedCampaign) return <CampaignDetailTab {...page} processedCampaign={processedCampaign} />;
  return (
    <CampaignErrorView message={error ?? ''}>
      {/* answers that a newer app gave are sound */}
      {error === campaignUpdateRequiredMessage() ? null : <UndoLastAnswer />}
      {page.footerButtons}
    </CampaignErrorView>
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
