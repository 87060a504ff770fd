/*
 * Draws one line of a radio group, either an investigator or a placeholder with a label. Both
 * kinds share the same control properties and the same mark at the end, and the whole row takes
 * the press. While the choice is editable the mark is a radio button; afterwards the selected line
 * keeps a check and the others draw nothing.
 */
import { StyleSheet, Text } from 'react-native';
import type { Card } from '@/model/card';
import { AppIcon } from '@/ui/icons/AppIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { ChoiceRow } from '@/ui/touch/ChoiceRow';
import { InvestigatorLine } from './InvestigatorLine';
import { RadioButton } from './RadioButton';

type InvestigatorRadioChoiceProps = {
  description?: string;
  selected: boolean;
  index: number;
  onSelect: (index: number) => void;
  editable: boolean;
  width?: number;
  /** Only the selected one has the colour of its class. */
  transparent?: boolean;
} & ({ type: 'investigator'; investigator: Card; yithian?: boolean } | { type: 'placeholder'; label: string });

/** One investigator to choose, or the line that stands for nobody. Once chosen, only the chosen one is left. */
export function InvestigatorRadioChoice(props: InvestigatorRadioChoiceProps) {
  const { description, selected, index, onSelect, editable, width } = props;
  const { colors, typography } = useStyle();
  // Stands after `useStyle`, so that the hook still runs when `editable` changes. If nothing was
  // selected, a group that is no longer editable vanishes entirely.
  if (!editable && !selected) return null;
  const control = { role: 'radio', checked: selected, onPress: editable ? () => onSelect(index) : undefined } as const;
  // Selection wins over `transparent`: a selected line gets its class colour even when the
  // property is set.
  const transparent = props.transparent && !selected;
  // Picks the mark's colour to suit its ground: light on a class colour, dark on a placeholder or
  // a transparent line.
  const onColor = props.type === 'investigator' && !transparent;
  const mark = editable ? (
    <RadioButton color={onColor ? 'light' : 'dark'} icon="radio" selected={selected} />
  ) : (
    <AppIcon name="check" size={20} color={onColor ? COLORS.L30 : colors.D30} />
  );
  if (props.type === 'placeholder') {
    return (
      <ChoiceRow {...control} style={styles.placeholder}>
        <AppIcon name="dismiss" size={20} color={colors.D30} />
        <Text style={[typography.mediumGameFont, styles.label]}>{props.label}</Text>
        {mark}
      </ChoiceRow>
    );
  }
  const { investigator, yithian } = props;
  return (
    <InvestigatorLine {...control} {...{ investigator, yithian, description, width, transparent }}>
      {mark}
    </InvestigatorLine>
  );
}

const styles = StyleSheet.create({
  placeholder: { flexDirection: 'row', alignItems: 'center', gap: m, minHeight: 48, paddingLeft: m, paddingRight: s },
  label: { flex: 1 },
});
