/*
 * Connects the bag of a guided campaign to the shared drawing component. `useGuideChaosBag` works
 * out the bag, difficulty and reference card from the props, while the campaign guide supplies the
 * rules and errata for the top bar's book button. Errors and loading are dealt with before the bag
 * is drawn.
 */
import { useEffect } from 'react';
import { CampaignErrorView } from '@/components/guide/CampaignErrorView';
import { rulesTitle, showRules } from '@/components/guide/openers';
import { withCampaignGuideContext } from '@/components/guide/withGuideContext';
import { showGuideChaosBagOddsCalculator } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useGuideChaosBag } from '../useGuideChaosBag';
import { DrawChaosBagComponent } from './DrawChaosBagComponent';

/** The screen "Guide.DrawChaosBag": the bag of a guided campaign. */
export const GuideDrawChaosBagView = withCampaignGuideContext((props: PropsOf<'Guide.DrawChaosBag'>) => {
  const { componentId, scenarioId, standalone = false, investigatorIds } = props;
  const { campaignId, campaignGuide } = useCampaignGuideValue();
  const { lang } = useLanguage();
  const { loading, error, processedCampaign, chaosBag, difficulty, reference } = useGuideChaosBag(props);

  // Built anew on each render, so the effect below depends on the boolean `hasRules` and not on
  // this object. Without a scenario there are no scenario errata, only those of the campaign.
  const reading = {
    rules: campaignGuide.scenarioRules(lang, scenarioId),
    campaignErrata: campaignGuide.campaignFaq(),
    scenarioErrata: scenarioId ? campaignGuide.scenarioFaq(scenarioId) : [],
    scenarioId,
    standalone,
  };
  const subtitle = reference.card?.name;
  const hasRules = !!rulesTitle(reading);
  // The top bar stays untouched until the reference card has a name. The rules button is set along
  // with that subtitle, or an empty list when there is nothing to read.
  useEffect(() => {
    if (!subtitle) return;
    const rightButtons = hasRules ? [{ id: 'rules', icon: iconsMap.book, accessibilityLabel: translate`Rules` }] : [];
    shell.mergeOptions(componentId, { topBar: { subtitle, rightButtons } });
  }, [componentId, subtitle, hasRules]);
  useNavigationButtonPressed(
    ({ buttonId }) => buttonId === 'rules' && showRules(componentId, campaignId, reading),
    componentId,
  );

  // The error comes first, so it shows even if no bag was ever worked out. Both returns stand
  // after the hooks, which React needs in the same order on every render.
  if (error) return <CampaignErrorView message={error} />;
  if (loading || !chaosBag) return <LoadingSpinner />;
  return (
    <DrawChaosBagComponent
      campaignId={campaignId}
      chaosBag={chaosBag}
      scenarioCardText={reference.text}
      difficulty={difficulty}
      viewChaosBagOdds={() =>
        showGuideChaosBagOddsCalculator(
          componentId,
          campaignId,
          chaosBag,
          investigatorIds,
          scenarioId,
          standalone,
          processedCampaign,
        )
      }
    />
  );
});
