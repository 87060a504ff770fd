import { useEffect, useMemo } from 'react';
import type { CampaignId } from '@/model/campaign';
import type { ChaosBag } from '@/model/chaosBag';
import { chaosBagMoves } from '@/model/chaosBagMoves';
import { keepAwake } from '@/platform/keepAwake';
import { random } from '@/platform/random';
import { useChaosBagResults } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';

/** A campaign's bag as it lies on the table: its state and what can be done with it. The display stays on. */
export function useChaosBag(campaignId: CampaignId, chaosBag: ChaosBag) {
  const results = useChaosBagResults(campaignId);
  const writer = useCampaignWriter(campaignId);
  useEffect(keepAwake, []);
  return useMemo(
    () => ({ chaosBag, results, writer, moves: chaosBagMoves(chaosBag, results, writer, random) }),
    [chaosBag, results, writer],
  );
}

export type BagOnTable = ReturnType<typeof useChaosBag>;
