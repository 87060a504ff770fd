/*
 * Shows the drawing board for the standalone chaos bag, which is stored under a fixed campaign id.
 * That lets it use the same writer, board and odds screen as a real campaign, with `CUSTOM` as its
 * cycle and no investigators.
 */
import { showEditChaosBag } from '@/components/chaosBag/showEditChaosBag';
import { showChaosBagOddsCalculator } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import { FIXED_CHAOS_BAG_CAMPAIGN_ID } from '@/model/campaign';
import { CUSTOM } from '@/model/cycles';
import { useStandaloneChaosBag } from '@/state/campaigns/standaloneChaosBag';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { DrawChaosBagComponent } from './DrawChaosBagComponent';

/** The screen "SimpleChaosBag": a bag that belongs to no campaign. */
export function ChaosBagTab({ componentId }: PropsOf<'SimpleChaosBag'>) {
  const chaosBag = useStandaloneChaosBag();
  const writer = useCampaignWriter(FIXED_CHAOS_BAG_CAMPAIGN_ID);
  // This hook has to run before the early return below, as hooks must be called in the same order
  // on every render. A press that comes before the bag has loaded is ignored.
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'edit' && chaosBag) showEditChaosBag(componentId, chaosBag, CUSTOM, writer);
  }, componentId);
  if (!chaosBag) return <LoadingSpinner large />;
  // No `editChaosBag` is passed, so a tap on the bag lists its contents; editing is reached from
  // the top bar only.
  return (
    <DrawChaosBagComponent
      campaignId={FIXED_CHAOS_BAG_CAMPAIGN_ID}
      chaosBag={chaosBag}
      viewChaosBagOdds={() => showChaosBagOddsCalculator(componentId, FIXED_CHAOS_BAG_CAMPAIGN_ID, [])}
    />
  );
}

// A function rather than a plain object, so the icon and the translations are looked up when the
// options are asked for, not when the module loads.
ChaosBagTab.options = (): ScreenOptions => ({
  topBar: {
    title: translate`Chaos bag`,
    rightButtons: [{ id: 'edit', icon: iconsMap.edit, accessibilityLabel: translate`Edit` }],
  },
});
