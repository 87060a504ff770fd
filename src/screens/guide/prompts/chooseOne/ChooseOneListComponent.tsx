/*
 * Draws the choices of a question as radio rows, or as bordered tiles when a symbol is given. The
 * list numbers the choices, drops those that are not to be seen, and hands each of the rest to the
 * row or the tile component together with a press handler. Both of these take a missing handler to
 * mean that the question is answered, and change their look by it. No selection is kept here: it
 * comes in through the props, and a press goes back out as a number.
 */
import { StyleSheet, Text, View } from 'react-native';
import { RadioButton } from '@/components/investigators/RadioButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import { ChoiceRow } from '@/ui/touch/ChoiceRow';
import { type ListedChoice, numberChoices } from './choiceNumbers';

interface ChooseOneListProps {
  choices: readonly ListedChoice[];
  /**
   * Counted in the numbers of numberChoices, not in places of the array: with A, B whose condition
   * fails, and C, the value 1 means C.
   */
  selectedIndex?: number;
  editable: boolean;
  onSelect: (number: number) => void;
  /** With this symbol the choices are tiles, several to a row. */
  compactIcon?: string;
}

/** Choices of which one is taken; once it is recorded, only that one. */
export function ChooseOneListComponent({
  choices,
  selectedIndex,
  editable,
  onSelect,
  compactIcon,
}: ChooseOneListProps) {
  const rows = numberChoices(choices).map(({ choice, number }, place) => {
    const disabled = number === undefined;
    const selected = !disabled && number === selectedIndex;
    // While the question is open, hidden choices are left out, and one whose condition fails stays
    // as a struck-out row but gets no tile. Afterwards only the selected one passes, and its
    // hidden mark is no longer asked, so a recorded choice can't vanish.
    if (editable ? choice.hidden || (disabled && compactIcon) : !selected) return null;
    // A choice without a number still gets a handler, one that does nothing, because a missing
    // handler would draw it as answered.
    const row = { choice, selected, onPress: editable ? () => !disabled && onSelect(number) : undefined };
    // The place keeps the keys apart even if two choices share an id.
    const key = `${place}:${choice.id}`;
    return compactIcon ? (
      <CompactChoiceComponent key={key} {...row} icon={compactIcon} />
    ) : (
      <ChoiceComponent key={key} {...row} disabled={disabled} />
    );
  });
  return (
    <View role={editable ? 'radiogroup' : undefined} style={editable && compactIcon ? styles.grid : undefined}>
      {rows}
    </View>
  );
}

interface ChoiceProps {
  choice: ListedChoice;
  selected: boolean;
  /** Absent once the question is answered. */
  onPress?: () => void;
}

function ChoiceComponent({ choice, selected, disabled, onPress }: ChoiceProps & { disabled: boolean }) {
  const { colors } = useStyle();
  const { text = '', description, large } = choice;
  return (
    <ChoiceRow
      role="radio"
      checked={selected}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.row,
        onPress && styles.open,
        onPress && selected && { backgroundColor: colors.L10 },
        disabled && styles.off,
      ]}
    >
      {onPress ? (
        <RadioButton color="dark" icon="radio" selected={selected} />
      ) : (
        <AppIcon name="check" size={20} color={colors.D20} />
      )}
      <View style={styles.text}>
        <CampaignGuideTextComponent text={disabled ? `<strike>${text}</strike>` : text} sizeScale={large ? 1.2 : 0} />
        {description ? <CampaignGuideTextComponent text={description} /> : null}
      </View>
    </ChoiceRow>
  );
}

function CompactChoiceComponent({ choice, selected, onPress, icon }: ChoiceProps & { icon: string }) {
  const { colors, typography } = useStyle();
  // Only an open question fills the selected tile; once answered, the choice stands without border
  // or fill and prefers its description to its text.
  const filled = selected && onPress;
  const color = filled ? colors.L30 : colors.D30;
  const tile = { borderColor: colors.L10, backgroundColor: filled ? colors.D10 : undefined };
  return (
    <ChoiceRow role="radio" checked={selected} onPress={onPress} style={[styles.row, onPress && [styles.tile, tile]]}>
      <EncounterIcon encounter_code={icon} size={32} color={color} />
      <Text style={[typography.cardName, styles.shrink, { color }]}>
        {(!onPress && choice.description) || choice.text}
      </Text>
    </ChoiceRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s + xs, padding: xs, borderRadius: 8 },
  open: { minHeight: 48, paddingHorizontal: s },
  off: { opacity: 0.5 },
  text: { flex: 1 },
  shrink: { flexShrink: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: s, paddingVertical: xs },
  tile: { minWidth: 60, maxWidth: '100%', minHeight: 48, gap: xs, paddingHorizontal: s, borderWidth: 1 },
});
