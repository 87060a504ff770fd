import { useCallback } from 'react';
import type { CampaignId } from '@/model/campaign';
import type { NotesChange } from '@/model/campaignNotes';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { reportThrown } from '@/state/failures';

/** Stores each change of a campaign's log at once. */
export function useUpdateNotes(campaignId: CampaignId): (change: NotesChange) => void {
  const writer = useCampaignWriter(campaignId);
  return useCallback((change) => void writer.update('campaignNotes', change).catch(reportThrown), [writer]);
}
