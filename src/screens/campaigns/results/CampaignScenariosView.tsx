/*
 * Lists a campaign's recorded results as ticked rows, followed by the scenarios that aren't
 * completed yet as open ones. The campaign comes first, and from it follow its scenarios, the
 * names to show and the test for what is completed. A ticked row opens the editor for the result
 * at its index, an open row starts a new result with the scenario's code. Both kinds are drawn by
 * one button that differs only by status.
 */
import { StyleSheet, View } from 'react-native';
import { showAddScenarioResult } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import type { ScenarioResult } from '@/model/campaign';
import { completedScenario } from '@/model/catalogue';
import { useCampaign } from '@/state/campaigns/campaigns';
import { useCampaignScenarios, useScenarioNames } from '@/state/campaigns/scenarios';
import { NavButton } from '@/ui/buttons/NavButton';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import { Page } from '../Page';
import { AddResultButton } from './AddResultButton';

/**
 * An interlude shows its name alone. Other results add how they ended and what they earned, with a
 * missing figure counting as 0: "Day", "R1" and no xp give "Day (R1, 0 XP)".
 */
const resultTitle = ({ scenario, interlude, resolution, xp = 0 }: ScenarioResult) =>
  interlude ? scenario : translate`${scenario} (${resolution}, ${xp} XP)`;

/** The screen "Campaign.Scenarios": what was played, and what the cycle still holds. */
export function CampaignScenariosView({ componentId, campaignId }: PropsOf<'Campaign.Scenarios'>) {
  const campaign = useCampaign(campaignId);
  const [scenarios] = useCampaignScenarios(campaign);
  // The defaults let the hook below run while there is no campaign: hooks must be called in the
  // same order on every render, so the early return can only come after it.
  const { cycleCode, scenarioResults = [] } = campaign ?? {};
  const nameOf = useScenarioNames(scenarioResults.map((result) => ({ cycleCode, result })));
  if (!campaign) return <LoadingSpinner />;
  // Yields a test for a single scenario. It decides only which open rows are left out, while the
  // ticked rows come straight from the results and so include custom ones.
  const completed = completedScenario(scenarioResults, scenarios);
  return (
    <Page>
      <View style={styles.rows}>
        {scenarioResults.map((result, index) => (
          <CampaignScenarioButton
            // biome-ignore lint/suspicious/noArrayIndexKey: results are known by their place
            key={index}
            title={resultTitle({ ...result, scenario: nameOf({ cycleCode, result }) })}
            status="completed"
            onPress={() => shell.push(componentId, 'Campaign.EditResult', { campaignId, index })}
          />
        ))}
        {scenarios
          .filter((scenario) => !completed(scenario))
          .map(({ code, name }) => (
            <CampaignScenarioButton
              key={`${code} ${name}`}
              title={name}
              status="playable"
              onPress={() => showAddScenarioResult(componentId, campaignId, code)}
            />
          ))}
      </View>
      <AddResultButton componentId={componentId} campaignId={campaignId} />
    </Page>
  );
}

interface CampaignScenarioButtonProps {
  title: string;
  status: 'completed' | 'playable';
  onPress: () => void;
}

function CampaignScenarioButton({ title, status, onPress }: CampaignScenarioButtonProps) {
  const { colors, fontScale, typography } = useStyle();
  // Icon and underline both hang on this flag: an open row is underlined, a completed one is not.
  const completed = status === 'completed';
  return (
    <NavButton onPress={usePressCallback(onPress)}>
      <View style={styles.row}>
        <MaterialIcon
          name={completed ? 'checkbox-marked' : 'checkbox-blank-outline'}
          size={24 * fontScale}
          color={colors.navButton}
        />
        <FittedText numberOfLines={2} style={[typography.gameFont, !completed && typography.underline, styles.title]}>
          {title}
        </FittedText>
      </View>
    </NavButton>
  );
}

const styles = StyleSheet.create({
  rows: { marginBottom: s },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: s, paddingVertical: s },
  title: { flex: 1 },
});
