import { useMemo } from 'react';
import type { CampaignId } from '@/model/campaign';
import type { Thunk } from '../store/createStore';
import { useAppDispatch } from '../store/store';
import { deviceWriter } from './deviceWriter';
import type { CampaignWriter } from './writer';

/** The one place that decides where the writes of a campaign go. */
export const campaignWriter =
  (id: CampaignId): Thunk<CampaignWriter> =>
  (dispatch) =>
    deviceWriter(dispatch, id);

/** The same object as long as the campaign's id has the same values. */
export function useCampaignWriter({ campaignId, serverId }: CampaignId): CampaignWriter {
  const dispatch = useAppDispatch();
  return useMemo(() => dispatch(campaignWriter({ campaignId, serverId })), [dispatch, campaignId, serverId]);
}
