import type { CampaignId } from '@/model/campaign';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import { withAssigned } from '@/model/weaknessSet';
import { reportThrown } from '../failures';
import type { Thunk } from '../store/createStore';
import { useBoundActions } from '../useBoundActions';
import { campaignWriter } from './useCampaignWriter';

/** Counts one copy as dealt for each code, so that no other deck of the campaign draws it. */
const dealWeaknesses =
  (id: CampaignId, codes: readonly string[]): Thunk =>
  (dispatch) => {
    const dealt = codes.filter((code) => code !== RANDOM_BASIC_WEAKNESS);
    if (!dealt.length) return;
    dispatch(campaignWriter(id))
      .update('weaknessSet', (set) => withAssigned(set, dealt))
      .catch(reportThrown);
  };

const actions = { dealWeaknesses };

export const useDealWeaknesses = () => useBoundActions(actions).dealWeaknesses;
