import type { CampaignId } from '@/model/campaign';
import type { UploadResult } from '../account/online/upload';
import { connect } from '../account/session';
import type { Thunk } from '../store/createStore';
import { useBoundActions } from '../useBoundActions';

/** Campaigns go to the account backend and leave it. These wait for the answer, and fail with a text for the user. */

const uploadCampaign =
  (id: CampaignId): Thunk<Promise<UploadResult>> =>
  async (dispatch) =>
    (await dispatch(connect())).uploadCampaign(id);

/** A friend's campaign; the user's decks leave it too. */
const leaveCampaign =
  ({ campaignId, serverId }: CampaignId): Thunk<Promise<void>> =>
  async (dispatch) => {
    if (serverId) await (await dispatch(connect())).leaveCampaign(campaignId, serverId);
  };

export const uploadActions = { uploadCampaign, leaveCampaign };

export const useUploadActions = () => useBoundActions(uploadActions);
