/*
 * Draws the rows from which a side scenario is chosen, with the cost lines under each name. The
 * scenarios are split in two groups, and every row receives the same screen id, callback and cost
 * mode. A press on a plain scenario calls onPress directly, while a challenge takes a detour over
 * its own page, which gets the callback and calls it later.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CardDetailSectionHeader } from '@/components/cardDetail/CardDetailSectionHeader';
import type { GuideScenario } from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import { useSingleCard } from '@/state/cards/cardQueries';
import { NavButton } from '@/ui/buttons/NavButton';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { challengeOf, costLines } from './sideScenarioOffers';

interface RowProps {
  /**
   * The screen that the challenge page is pushed from.
   */
  componentId: ComponentId;
  /** Starts it. */
  onPress: (scenario: GuideScenario) => void;
  /** Costs are paid in time, not in experience. */
  useTime: boolean;
}

/** The official scenarios, then the fan-made ones. */
export function SideScenarioList({ scenarios, ...row }: RowProps & { scenarios: readonly GuideScenario[] }) {
  // Filtering keeps the order of the incoming list, so each group stays sorted by name if the
  // caller sorted it, as offeredSideScenarios does.
  const rows = (list: GuideScenario[]) =>
    list.map((one) => <SideScenarioButton key={one.id} scenario={one} {...row} />);
  // Kept in a variable because its length decides whether the header appears: without fan-made
  // scenarios there is no empty section.
  const fanMade = scenarios.filter(({ custom }) => custom);
  return (
    <>
      {rows(scenarios.filter(({ custom }) => !custom))}
      {fanMade.length ? (
        <View style={styles.fanMade}>
          <CardDetailSectionHeader normalCase color="dark" title={translate`Fan-made Scenarios`} />
          {rows(fanMade)}
        </View>
      ) : null}
    </>
  );
}

function SideScenarioButton({ scenario, componentId, onPress, useTime }: RowProps & { scenario: GuideScenario }) {
  const { colors, typography } = useStyle();
  // Undefined for anything but a challenge, and also for a scenario marked as a challenge that
  // carries no challenge data; such a one is then priced and started like a plain side scenario.
  const challenge = challengeOf(scenario);
  // Hooks can't be called conditionally, so both lookups run for plain scenarios too, with an
  // undefined code. What they find goes to costLines, which needs a name from one of them.
  const [investigator] = useSingleCard(challenge?.investigator, 'player');
  // Only the first discount card is looked up, and costLines names it only when the investigator
  // is not found.
  const [discount] = useSingleCard(challenge?.card_discount?.[0], 'player');
  const choose = () => {
    if (!challenge) return onPress(scenario);
    const topBar = {
      title: scenario.scenario_name,
      subtitle: translate`Challenge Scenario`,
      backTitle: translate`Cancel`,
    };
    // The page receives the same onPress, so nothing is recorded until the players confirm there.
    // Going back leaves the campaign as it was.
    shell.push(componentId, 'Guide.ChallengeScenario', { scenario, challenge, onPress }, { topBar });
  };
  // The scenario's id serves as the icon code where no icon is given. A challenge whose cards were
  // not found has no cost lines, so its row shows the name alone.
  return (
    <NavButton indent onPress={choose}>
      <View style={styles.row}>
        <EncounterIcon encounter_code={scenario.icon ?? scenario.id} size={28} color={colors.darkText} />
        <View style={styles.texts}>
          <Text style={typography.mediumGameFont}>{scenario.full_name}</Text>
          {costLines(scenario, useTime, { investigator, discount }).map((line) => (
            <Text key={line} style={[typography.small, typography.light]}>
              {line}
            </Text>
          ))}
        </View>
      </View>
    </NavButton>
  );
}

const styles = StyleSheet.create({
  fanMade: { marginTop: m },
  row: { flexDirection: 'row', alignItems: 'center', gap: m, paddingVertical: s },
  texts: { flex: 1 },
});
