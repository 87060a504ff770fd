import { useCampaign, useCampaignInvestigators } from '@/state/campaigns/campaigns';
import type { PropsOf } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { Page } from '../Page';
import { CampaignLogSection } from './CampaignLogSection';
import { useNoteDialogs } from './useNoteDialogs';
import { useUpdateNotes } from './useUpdateNotes';

/** The screen "Campaign.Log": the notes and counts of a campaign that is kept by hand. */
export function CampaignLogView({ campaignId }: PropsOf<'Campaign.Log'>) {
  const campaign = useCampaign(campaignId);
  const [allInvestigators] = useCampaignInvestigators(campaign);
  const updateNotes = useUpdateNotes(campaignId);
  const [dialogElements, dialogs] = useNoteDialogs();
  if (!campaign) return <LoadingSpinner />;
  return (
    <Page dialogs={dialogElements}>
      <CampaignLogSection
        cycleCode={campaign.cycleCode}
        campaignNotes={campaign.campaignNotes}
        {...{ allInvestigators, updateNotes, dialogs }}
      />
    </Page>
  );
}
