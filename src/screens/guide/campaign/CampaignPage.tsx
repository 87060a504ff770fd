/*
 * Chooses between the campaign's page and the error view, and gives both the same footer.
 */
import type { ComponentProps } from 'react';
import { CampaignErrorView } from '@/components/guide/CampaignErrorView';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { CampaignDetailTab } from './CampaignDetailTab';

/**
 * Follows the props of the detail tab, except that the processed campaign may be missing here.
 */
interface CampaignPageProps extends Omit<ComponentProps<typeof CampaignDetailTab>, 'processedCampaign'> {
  processedCampaign: ProcessedCampaign | undefined;
  error: string | undefined;
}

/** A campaign's page, or why it can't be computed and the ways out. */
export function CampaignPage({ processedCampaign, error, ...page }: CampaignPageProps) {
  const { campaignState } = useCampaignGuideValue();
  // A processed campaign wins even if an error is set too. With neither, the error view gets an
  // empty message.
  if (processedCampaign) return <CampaignDetailTab {...page} processedCampaign={processedCampaign} />;
  return (
    <CampaignErrorView message={error ?? ''} answers={campaignState}>
      {page.footerButtons}
    </CampaignErrorView>
  );
}
