import { useMemo, useRef } from 'react';
import { showScenario } from '@/components/guide/openers';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import type { CampaignGuideContextValue } from '@/state/guide/guideContexts';
import type { ComponentId } from '@/ui/navigation/screens';

interface Half {
  value?: CampaignGuideContextValue;
  processedCampaign?: ProcessedCampaign;
}

type Opener = (encodedScenarioId: string) => void;

/** For each half of a linked campaign, the function that brings its tab to the front and opens one of its scenarios. */
export function useCampaignLinkHelper(
  componentId: ComponentId,
  halves: readonly [Half, Half],
  selectTab: (index: number) => void,
): readonly [Opener, Opener] {
  // A scenario's screen keeps the opener that it was given, while answers go on changing both halves.
  const latest = useRef({ halves, selectTab });
  latest.current = { halves, selectTab };
  return useMemo(() => {
    const opener =
      (index: 0 | 1): Opener =>
      (scenarioId) => {
        const { value, processedCampaign } = latest.current.halves[index];
        const scenario = processedCampaign?.scenarios.find(({ id }) => id.encodedScenarioId === scenarioId);
        if (!value || !processedCampaign || !scenario) return;
        const { campaignId, campaignState, campaignGuide } = value;
        const back = opener(index ? 0 : 1);
        latest.current.selectTab(index);
        showScenario(
          componentId,
          scenario,
          campaignId,
          campaignState,
          campaignGuide.campaignName(),
          back,
          processedCampaign,
        );
      };
    return [opener(0), opener(1)];
  }, [componentId]);
}
