import { withCampaignGuideContext } from '@/components/guide/withGuideContext';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import type { PropsOf } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useGuideChaosBag } from '../useGuideChaosBag';
import { OddsCalculatorComponent } from './OddsCalculatorComponent';

/** The screen "Guide.OddsCalculator": the odds in a scenario of a guided campaign. */
export const GuideOddsCalculatorView = withCampaignGuideContext((props: PropsOf<'Guide.OddsCalculator'>) => {
  const { campaign } = useCampaignGuideValue();
  const {
    loading,
    chaosBag = props.chaosBag,
    processedCampaign,
    difficulty,
    scenario,
    reference,
  } = useGuideChaosBag(props);
  if (loading) return <LoadingSpinner />;
  return (
    <OddsCalculatorComponent
      campaign={campaign}
      chaosBag={chaosBag}
      investigatorIds={props.investigatorIds}
      // Between scenarios one can be picked, whose side follows the campaign too.
      difficulty={difficulty ?? processedCampaign?.campaignLog.campaignData.difficulty}
      scenario={scenario}
      reference={reference}
    />
  );
});
