/*
 * Lets the investigators of a scenario spend points on supplies, one block for each of them.
 * Purchases gather in local state, keyed by investigator and then by supply, and are written as
 * one answer on submit. From then on the recorded counts replace the local ones, the controls turn
 * into plain marks, and supplies that were not bought drop out. What an investigator held before
 * comes from the campaign log and is never part of the answer.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import type { GuideSupply } from '@/content/guides/inputTypes';
import { translate, translateParts } from '@/content/i18n/translate';
import { heldCount } from '@/guide/investigatorConditions';
import type { SupplyCounts } from '@/model/campaign';
import { factionCode } from '@/model/cardAccessors';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { AppIcon } from '@/ui/icons/AppIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { Stepper } from '../counters/Stepper';
import { InputWrapper } from '../InputWrapper';
import { NoneRow } from '../NoneRow';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { useAnswers } from '../useAnswers';

/** Each investigator buys supplies with their own points. */
export function SuppliesPrompt({ step, input }: PromptProps<'supplies'>) {
  const { typography, width } = useStyle();
  const answers = useAnswers();
  const { campaignLog: log, scenarioInvestigators } = useScenarioStepValue();
  const [chosen, setChosen] = useState<SupplyCounts>({});
  const recorded = answers.supplies(step.id);
  // The list has one entry for each number of players, starting at one: with [5] a single player
  // gets 5. A number without an entry gives 0 points.
  const points = input.points[log.playerCount() - 1] ?? 0;
  const supplyIcon = <AppIcon key="icon" name="resource" size={15} color={COLORS.white} />;

  const blocks = scenarioInvestigators.map((investigator) => {
    const { code } = investigator;
    const counts = (recorded ?? chosen)[code] ?? {};
    const total = points + (input.special_xp ? log.specialXp(code, input.special_xp) : 0);
    // Copies held from before are not in counts and cost nothing here. With 5 points and two foods
    // at 2 apiece, 4 are spent and 1 is left. An id that the question doesn't list is charged at
    // 1.
    const spent = Object.entries(counts).reduce(
      (sum, [id, count]) => sum + count * (input.supplies.find((supply) => supply.id === id)?.cost ?? 1),
      0,
    );
    // Counts of 0 can be recorded, since undoing a purchase leaves its entry behind; they are
    // filtered out like supplies never touched.
    const listed = recorded ? input.supplies.filter(({ id }) => counts[id]) : input.supplies;
    // Copies both levels of the state, so that a purchase keeps the investigator's other supplies
    // and those of everyone else.
    const buy = (id: string) => (count: number) =>
      setChosen((old) => ({ ...old, [code]: { ...old[code], [id]: count } }));
    return (
      <RoundedFactionBlock
        key={code}
        noShadow
        faction={factionCode(investigator)}
        header={
          <CompactInvestigatorRow investigator={investigator} width={width - 4 * s} open>
            <Text style={[typography.text, typography.white]}>
              {translateParts`${spent} of ${supplyIcon} ${total}`}
            </Text>
          </CompactInvestigatorRow>
        }
      >
        {listed.map((supply) => (
          <SupplyComponent
            key={supply.id}
            supply={supply}
            count={counts[supply.id] ?? 0}
            held={recorded ? 0 : heldCount(log.investigatorSections[input.section]?.[code], supply.id)}
            affordable={total - spent >= supply.cost}
            onChange={recorded ? undefined : buy(supply.id)}
          />
        ))}
        {listed.length ? null : <NoneRow />}
      </RoundedFactionBlock>
    );
  });
  return (
    <>
      <StepText text={step.text} bulletType={step.bullet_type} />
      <InputWrapper
        editable={!recorded}
        title={translate`Choose supplies:`}
        onSubmit={() => answers.setSupplies(step.id, chosen)}
        draft={{ id: step.id, recorded, chosen: Object.keys(chosen).length ? chosen : undefined }}
      >
        {blocks}
      </InputWrapper>
    </>
  );
}

interface SupplyProps {
  supply: GuideSupply;
  /** The copies bought now, and those that the investigator had before. */
  count: number;
  /**
   * Passed as 0 once the answer is recorded, so that the block then shows the purchase alone.
   */
  held: number;
  affordable: boolean;
  onChange?: (count: number) => void;
}

function SupplyComponent(props: SupplyProps) {
  const { colors, typography } = useStyle();
  const { id, name, cost, description } = props.supply;
  return (
    <View style={styles.row}>
      <AppIcon name={AppIcon.glyphs.has(id) ? id : 'crate'} size={40} color={colors.D20} />
      <View style={styles.names}>
        <Text style={typography.large}>
          {name} · <AppIcon name="resource" size={15} /> {cost}
        </Text>
        {description ? <Text style={typography.cardTraits}>{description}</Text> : null}
      </View>
      <SupplyControl {...props} />
    </View>
  );
}

function SupplyControl({ supply, count, held, affordable, onChange }: SupplyProps) {
  const { colors } = useStyle();
  if (supply.multiple) {
    // With one copy from before and two bought now this reads "(1) + 2". The maximum below equals
    // the count when another copy is too dear, so the player can still go down but not up.
    const open = held > 0 ? `(${held}) + ${count}` : undefined;
    return (
      <Stepper
        label={supply.name}
        value={count}
        text={onChange ? open : `+${count}`}
        max={affordable ? undefined : count}
        onChange={onChange}
      />
    );
  }
  // After recording, the list is cut down to what was bought, so a check mark needs no condition.
  if (!onChange) return <AppIcon name="check" size={20} color={colors.D20} />;
  // A copy from before shows as switched on and locked. One bought now can be given back even with
  // no points left, because the price matters just while the count is 0.
  return (
    <KelmoraSwitch
      large
      color="dark"
      accessibilityLabel={supply.name}
      value={count + held > 0}
      disabled={held > 0 || (!count && !affordable)}
      disabledColor={colors.L10}
      onValueChange={(on) => onChange(Number(on))}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s, paddingVertical: xs, marginTop: xs },
  names: { flex: 1 },
});
