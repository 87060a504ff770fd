import { StyleSheet } from 'react-native';
import { CompactInvestigatorRow, type CompactInvestigatorRowProps } from '@/components/factions/CompactInvestigatorRow';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { ChoiceRow, type ChoiceRowProps } from '@/ui/touch/ChoiceRow';

type InvestigatorLineProps = Omit<CompactInvestigatorRowProps, 'width'> &
  Partial<Pick<ChoiceRowProps, 'role' | 'checked' | 'onPress' | 'label'>> & { width?: number };

/** An investigator in a list of them, as wide as the list; with `onPress` the whole line is one control. */
export function InvestigatorLine({ role = 'button', checked, onPress, label, width, ...row }: InvestigatorLineProps) {
  const screen = useStyle();
  return (
    <ChoiceRow role={role} checked={checked} onPress={onPress} label={label} style={styles.line}>
      <CompactInvestigatorRow {...row} width={width ?? screen.width - 2 * s} />
    </ChoiceRow>
  );
}

// The pattern of the class is drawn as wide as the screen: a list may stand in any number of frames.
const styles = StyleSheet.create({ line: { marginVertical: xs / 2, borderRadius: 8, overflow: 'hidden' } });
