import { useEffect, useEffectEvent } from 'react';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import { onAppHidden } from '@/platform/appHidden';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useComponentDidAppear } from '@/ui/navigation/hooks';
import type { ComponentId } from '@/ui/navigation/screens';

/**
 * Brings what the guide computed into the campaign's record, which lists and decks show: when the player comes back
 * from a scenario, leaves the campaign, or leaves the app.
 */
export function useWriteBack(componentId: ComponentId, processedCampaign: ProcessedCampaign): void {
  const { syncCampaignChanges } = useCampaignGuideValue();
  // Nothing is lost when it fails: the answers are kept, and the next time writes the same again.
  const writeBack = () =>
    void syncCampaignChanges(processedCampaign).catch((error) => console.warn('Results were not written back', error));
  useComponentDidAppear(writeBack, componentId);
  const latest = useEffectEvent(writeBack);
  useEffect(() => {
    const stop = onAppHidden(() => latest());
    return () => {
      stop();
      latest();
    };
  }, []);
}
