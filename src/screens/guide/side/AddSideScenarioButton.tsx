/*
 * Offers a way to the side scenario list from a campaign's page, and draws nothing while there is
 * no room for one. The decision is left to scenarioBeforeSide, which is asked again on each render
 * with the current campaign state. The scenario it returns does double duty: its presence shows
 * the button, and its id travels to the list as the one that the new side scenario will follow.
 */
import { StyleSheet, Text } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';
import { showSideScenarios } from './showSideScenarios';
import { scenarioBeforeSide } from './sideScenarioOffers';

interface AddSideScenarioButtonProps {
  componentId: ComponentId;
  processedCampaign: ProcessedCampaign;
  color: string;
}

/** Shows only where the campaign has room for a side scenario. */
export function AddSideScenarioButton({ componentId, processedCampaign, color }: AddSideScenarioButtonProps) {
  const { campaignId, campaignGuide, campaignState } = useCampaignGuideValue();
  const { typography } = useStyle();
  const latest = scenarioBeforeSide(campaignGuide, campaignState, processedCampaign);
  // Every hook has to run above this return, because latest can come and go between renders.
  if (!latest) return null;
  // Neither embarkData nor onEmbarkSide is passed, so the list opened from here shows costs in
  // experience and records a choice without a journey.
  return (
    <Pressable
      accessibilityRole="button"
      style={styles.row}
      onPress={() => showSideScenarios(componentId, { campaignId, latestScenarioId: latest.id })}
    >
      <AppIcon name="plus" size={20} color={color} />
      <Text style={[typography.button, typography.italic, styles.text, { color }]}>{translate`Add side scenario`}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: s, minHeight: 44 },
  text: { flexShrink: 1 },
});
