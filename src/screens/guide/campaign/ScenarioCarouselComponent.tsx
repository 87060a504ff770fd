import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showScenario } from '@/components/guide/openers';
import type { ProcessedCampaign, ProcessedScenario } from '@/guide/processCampaign';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { Pager } from '@/ui/lists/Pager';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';
import { getActiveIndex } from './carouselItems';
import { carouselCardHeight, ScenarioCard } from './ScenarioCard';

export interface ScenarioCarouselProps {
  componentId: ComponentId;
  processedCampaign: ProcessedCampaign;
  /** Of a linked campaign: opens a scenario of its other half. */
  showLinkedScenario?: (scenarioId: string) => void;
}

/** The scenarios of a campaign as cards side by side, turned to the one that is to be played. */
export function ScenarioCarouselComponent({
  componentId,
  processedCampaign,
  showLinkedScenario,
}: ScenarioCarouselProps) {
  const { campaignId, campaignGuide, campaignState } = useCampaignGuideValue();
  const { fontScale, width } = useStyle();
  const items = processedCampaign.scenarios.map((scenario) => ({ type: 'scenario' as const, scenario }));
  const active = getActiveIndex(items);
  const [turnedTo, setIndex] = useState(active);
  // an undo may take cards away
  const index = Math.min(turnedTo, items.length - 1);
  useEffectUpdate(() => setIndex(active), [active]);

  const show = (scenario: ProcessedScenario) => {
    const subtitle = showLinkedScenario && campaignGuide.campaignName();
    showScenario(componentId, scenario, campaignId, campaignState, subtitle, showLinkedScenario, processedCampaign);
  };
  const renderPage = (page: number) => (
    <View style={styles.page}>
      {items[page] ? <ScenarioCard scenario={items[page].scenario} showScenario={show} /> : null}
    </View>
  );
  return (
    <View>
      <View style={{ height: carouselCardHeight(fontScale) + m }}>
        <Pager count={items.length} index={index} onIndexChange={setIndex} width={width} renderPage={renderPage} />
      </View>
      <View style={styles.marks}>
        {items.map(({ scenario }, page) => (
          <PageMark
            key={scenario.id.encodedScenarioId}
            scenario={scenario}
            shown={page === index}
            onPress={() => setIndex(page)}
          />
        ))}
      </View>
    </View>
  );
}

/** The symbols below the cards show how far the campaign has come, and turn the cards for those who can't swipe. */
function PageMark({ scenario, shown, onPress }: { scenario: ProcessedScenario; shown: boolean; onPress: () => void }) {
  const { colors } = useStyle();
  const { type, scenarioGuide } = scenario;
  const reached = type === 'completed' || type === 'started' || type === 'playable';
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={scenarioGuide.scenarioName()}
      aria-current={shown}
      onPress={onPress}
      style={[styles.mark, shown && { backgroundColor: colors.D20 }]}
    >
      <EncounterIcon
        encounter_code={scenarioGuide.scenarioIcon()}
        size={18}
        color={shown ? colors.L30 : reached ? colors.D20 : colors.L10}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: s, paddingTop: s, paddingBottom: m },
  marks: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingHorizontal: s },
  mark: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
});
