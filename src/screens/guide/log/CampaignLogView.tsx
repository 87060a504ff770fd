/*
 * The screen around the campaign log: it finds out which log to show and provides the guide
 * context that the components below read. The hook computes the campaign and, where one is given,
 * the scenario; until there is a value, GuidePending takes the screen's place.
 */
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { guideTopBar } from '@/components/guide/openers';
import { useScenarioGuideContext } from '@/components/guide/useGuideContext';
import { GuidePending } from '@/components/guide/withGuideContext';
import { translate } from '@/content/i18n/translate';
import { CampaignGuideContext } from '@/state/guide/guideContexts';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { scenarioBeforeBreak } from '../campaignProgress';
import { CampaignLogComponent } from './CampaignLogComponent';

/** The log of a guided campaign: the latest, or as it stood after the scenario that it was opened from. */
export function CampaignLogView(props: PropsOf<'Guide.Log'>) {
  const { componentId, campaignId, scenarioId, standalone = false, hideChaosBag } = props;
  const { backgroundStyle, width } = useStyle();
  const { value, scenarioValue, processedCampaign, ...pending } = useScenarioGuideContext(
    campaignId,
    scenarioId,
    standalone,
    props.processedCampaign,
  );
  const scenario = scenarioValue?.processedScenario;
  // Stays undefined while the scenario can still be undone, and the effect below then leaves the
  // top bar alone.
  const scenarionName = scenario && !scenario.canUndo ? scenario.scenarioGuide.scenarioName() : undefined;
  // Depends on the name rather than on the scenario object, so a recomputed scenario with the same
  // name does not set the bar again.
  useEffect(() => {
    if (!scenarionName) return;
    const subtitle = translate`After completion of ${scenarionName}`;
    shell.mergeOptions(componentId, guideTopBar(translate`Campaign Log`, subtitle));
  }, [componentId, scenarionName]);

  if (!value) return <GuidePending {...pending} />;
  // The scenario's own log comes first, then that of the computed campaign, and the one from the
  // props last. The chaos bag buttons need a scenario that can still be undone, so without a
  // scenario they are hidden too.
  return (
    <CampaignGuideContext value={value}>
      <ScrollView style={backgroundStyle} keyboardShouldPersistTaps="handled" tabIndex={0}>
        <CampaignLogComponent
          {...{ componentId, scenarioId, standalone, hideChaosBag, width, processedCampaign }}
          campaignLog={scenario?.latestCampaignLog ?? processedCampaign?.campaignLog ?? props.campaignLog}
          interScenarioId={processedCampaign && scenarioBeforeBreak(processedCampaign)?.id.encodedScenarioId}
          hideChaosBagButtons={!scenario?.canUndo}
        />
      </ScrollView>
    </CampaignGuideContext>
  );
}
