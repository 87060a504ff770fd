/*
 * Connects a campaign's stored chaos bag to the drawing board and to the screens for editing it
 * and for its odds. The bag is read and written by the same `campaignId`, and draws are handled by
 * the board itself.
 */
import { showEditChaosBag } from '@/components/chaosBag/showEditChaosBag';
import { showChaosBagOddsCalculator } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import { useNonGuideChaosBag } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { DrawChaosBagComponent } from './DrawChaosBagComponent';

/** The screen "Campaign.DrawChaosBag": the bag of a campaign that is kept by hand. */
export function CampaignDrawChaosBagView({
  componentId,
  campaignId,
  allInvestigators,
  cycleCode,
}: PropsOf<'Campaign.DrawChaosBag'>) {
  const chaosBag = useNonGuideChaosBag(campaignId);
  const writer = useCampaignWriter(campaignId);
  // Shared by the button in the top bar and by the bag on the board, so both open the same editor
  // with the bag of the latest render.
  const edit = () => showEditChaosBag(componentId, chaosBag, cycleCode, writer);
  useNavigationButtonPressed(({ buttonId }) => buttonId === 'edit' && edit(), componentId);
  return (
    <DrawChaosBagComponent
      campaignId={campaignId}
      chaosBag={chaosBag}
      editChaosBag={edit}
      viewChaosBagOdds={() => showChaosBagOddsCalculator(componentId, campaignId, allInvestigators)}
    />
  );
}

// The id 'edit' must stay the same as the one compared in the press handler above, or the button
// does nothing.
CampaignDrawChaosBagView.options = (): ScreenOptions => ({
  topBar: { rightButtons: [{ id: 'edit', text: translate`Edit`, accessibilityLabel: translate`Edit Chaos Bag` }] },
});
