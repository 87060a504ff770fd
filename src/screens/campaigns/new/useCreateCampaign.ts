import { useRef, useState } from 'react';
import type { WeaknessSet } from '@/model/campaign';
import { STANDALONE, TDE, TDEA, TDEB } from '@/model/cycles';
import { getDeckId } from '@/model/deck';
import { BROWSE_CAMPAIGNS } from '@/model/tabs';
import { useAuth } from '@/state/account/AuthContext';
import { useCampaignActions } from '@/state/campaigns/campaignActions';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { type OpenedCampaign, openCampaign } from '../openCampaign';
import { type CampaignDraft, planOf } from './campaignDraft';

/** Makes the campaign, once only, and puts its screen in the place of the form. */
export function useCreateCampaign(
  componentId: ComponentId,
): [creating: boolean, create: (draft: CampaignDraft, weaknessSet: WeaknessSet) => void] {
  const actions = useCampaignActions();
  const { userId } = useAuth();
  const [creating, setCreating] = useState(false);
  const created = useRef(false);

  function store(draft: CampaignDraft, weaknessSet: WeaknessSet): OpenedCampaign {
    const { choice, party } = draft;
    const { name, guided, isLinked, chaosBag, campaignLog } = planOf(draft);
    if (isLinked) {
      const { campaignId, ...linked } = actions.newLinkedCampaign({
        name,
        cycleCode: TDE,
        cycleCodeA: TDEA,
        cycleCodeB: TDEB,
        weaknessSet,
      });
      return { id: campaignId, name, guided, linked };
    }
    const common = {
      name,
      weaknessSet,
      deckIds: party.flatMap(({ deck }) => (deck ? getDeckId(deck) : [])),
      investigatorIds: party.map(({ code }) => code),
    };
    if (choice.type === 'standalone') {
      const standaloneId = choice.id;
      return {
        id: actions.newStandalone({ ...common, standaloneId }),
        name,
        guided,
        cycleCode: STANDALONE,
        standaloneId,
      };
    }
    const difficulty = guided ? undefined : draft.difficulty;
    return {
      id: actions.newCampaign({ ...common, cycleCode: choice.code, difficulty, chaosBag, campaignLog, guided }),
      name,
      guided,
    };
  }

  const create = (draft: CampaignDraft, weaknessSet: WeaknessSet) => {
    if (created.current) return;
    created.current = true;
    setCreating(true);
    const campaign = store(draft, weaknessSet);
    shell.pop(componentId);
    openCampaign(BROWSE_CAMPAIGNS, campaign, draft.upload && !!userId);
  };
  return [creating, create];
}
