import { translate } from '@/content/i18n/translate';
import type { CampaignId } from '@/model/campaign';
import type { Thunk } from '../store/createStore';
import { useBoundActions } from '../useBoundActions';

/** A campaign goes to the account backend, or its player leaves it there. Both wait for the answer. */

export type UploadResult =
  | { type: 'single'; id: Required<CampaignId> }
  | { type: 'linked'; ids: Record<'campaignId' | 'campaignIdA' | 'campaignIdB', Required<CampaignId>> };

const unreachable = () => Promise.reject(new Error(translate`Something went wrong`));

const uploadCampaign = (_id: CampaignId): Thunk<Promise<UploadResult>> => unreachable;
const leaveCampaign = (_id: CampaignId): Thunk<Promise<void>> => unreachable;

const uploadActions = { uploadCampaign, leaveCampaign };
export const useUploadActions = () => useBoundActions(uploadActions);
