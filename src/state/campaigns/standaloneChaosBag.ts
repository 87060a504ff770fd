/*
 * Supplies a chaos bag by reading a campaign with a fixed id, and dispatches that campaign if it
 * isn't there. The first render then gives undefined; the bag follows once the effect has run and
 * the store has changed.
 */
import { useEffect } from 'react';
import { FIXED_CHAOS_BAG_CAMPAIGN_ID, FIXED_CHAOS_BAG_ID } from '@/model/campaign';
import { getChaosBag } from '@/model/catalogue';
import type { ChaosBag } from '@/model/chaosBag';
import { CUSTOM } from '@/model/cycles';
import { useAppDispatch } from '../store/store';
import { useCampaign } from './campaigns';

/** The bag that belongs to no campaign. A hidden one holds it, which is made when it is first needed. */
export function useStandaloneChaosBag(): ChaosBag | undefined {
  const dispatch = useAppDispatch();
  const campaign = useCampaign(FIXED_CHAOS_BAG_CAMPAIGN_ID);
  // The effect depends on this boolean instead of the campaign, so drawing or editing doesn't run
  // it again.
  const missing = !campaign;
  useEffect(() => {
    if (!missing) return;
    dispatch({
      type: 'NEW_CAMPAIGN',
      uuid: FIXED_CHAOS_BAG_ID,
      name: '',
      cycleCode: CUSTOM,
      difficulty: 'standard',
      chaosBag: getChaosBag(CUSTOM, 'standard') ?? {},
      campaignLog: {},
      weaknessSet: { packCodes: [], assignedCards: {} },
      deckIds: [],
      investigatorIds: [],
      guided: false,
      now: new Date(),
    });
  }, [dispatch, missing]);
  return campaign?.chaosBag;
}
