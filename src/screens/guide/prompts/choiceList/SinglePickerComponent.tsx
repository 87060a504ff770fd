/*
 * Shows the choice of one item in a line and opens a dialog to change it. Choices are known by
 * their position throughout: the dialog's values, `selectedIndex` and what `onChoiceChange`
 * reports are the same numbers, with -1 for none. The component keeps no choice of its own, so a
 * new one shows only after the parent passes it back. An item with an investigator gets a player
 * line, any other a plain button.
 */
import { StyleSheet, View } from 'react-native';
import { InvestigatorImage } from '@/components/factions/InvestigatorImage';
import { RadioButton } from '@/components/investigators/RadioButton';
import { TraumaIconPile } from '@/components/investigators/TraumaSummary';
import { translate } from '@/content/i18n/translate';
import { selectedDisplayChoiceText } from '@/guide/inputChoices';
import { PickerStyleButton } from '@/ui/buttons/PickerStyleButton';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import { AppIcon } from '@/ui/icons/AppIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { LineValue, PlayerLine } from '../PlayerLine';
import type { ChoiceListItem, PickerChoice } from './choiceRows';

interface SinglePickerProps {
  item: ChoiceListItem;
  choices: readonly PickerChoice[];
  /** -1 for none. */
  selectedIndex: number;
  onChoiceChange: (index: number) => void;
  editable: boolean;
  /** "None" is offered first. */
  optional?: boolean;
}

/**
 * An empty description also falls through to the subname of the card.
 */
const secondLine = (choice: PickerChoice | undefined) => choice?.description || choice?.card?.subname;

/** A row that shows an item's choice, and opens the list of them. */
export function SinglePickerComponent(props: SinglePickerProps) {
  const { item, choices, selectedIndex, editable } = props;
  const { investigator } = item;
  // "None" stands first in the dialog but has the value -1, so the choices keep their positions:
  // the first one is 0 with or without it. If "None" isn't offered and nothing is selected, no
  // entry has the selected value.
  const [dialog, open] = usePickerDialog({
    title: item.name,
    investigator,
    selectedValue: selectedIndex,
    onValueChange: props.onChoiceChange,
    items: [
      ...(props.optional ? [{ title: translate`None`, value: -1 }] : []),
      ...choices.map((choice, value) => ({
        value,
        title: choice.text ?? '',
        description: secondLine(choice),
        iconNode: choiceIcon(choice),
        rightNode: choice.trauma ? <Condition choice={choice} /> : undefined,
      })),
    ],
  });
  // Undefined for -1, and the label is then "None", with no icon or condition.
  const choice = choices[selectedIndex];
  const label = choice ? selectedDisplayChoiceText(choice, item.gender) : translate`None`;
  // Once answered, the line loses its press handler or the button is disabled, and the dialog is
  // not rendered at all. The arrow that hints at the dialog is left out if the choice has an icon,
  // which takes its place.
  return (
    <>
      {investigator ? (
        <PlayerLine
          investigator={investigator}
          onPress={editable ? open : undefined}
          value={
            <>
              {editable ? item.component : null}
              {choice ? <Condition choice={choice} onColor /> : null}
              <LineValue value={label} detail={secondLine(choice)} />
            </>
          }
        >
          {choice?.icon ? <RadioButton color="light" icon={choice.icon} selected /> : null}
          {editable && !choice?.icon ? <AppIcon name="expand_more" size={24} color={COLORS.white} /> : null}
        </PlayerLine>
      ) : (
        <PickerStyleButton
          id="0"
          settingsStyle
          title={item.name}
          value={label}
          widget="nav"
          disabled={!editable}
          onPress={open}
        />
      )}
      {editable ? dialog : null}
    </>
  );
}

/**
 * A card wins over an icon. The image and its offset matter only together with a card, as they
 * change how its portrait is drawn.
 */
function choiceIcon({ card, image, imageOffset, icon }: PickerChoice) {
  if (card)
    return <InvestigatorImage card={card} dozovozOrareImg={image} imageOffset={imageOffset} size="tiny" border />;
  return icon ? <RadioButton color="dark" icon={icon} selected /> : undefined;
}

/** How a partner is doing. */
function Condition({ choice, onColor }: { choice: PickerChoice; onColor?: boolean }) {
  const { colors } = useStyle();
  // A choice without trauma counts as 0 and 0, and so does a side that is left out: { physical: 2
  // } gives 2 and 0.
  const { physical = 0, mental = 0 } = choice.trauma ?? {};
  // The line asks for a condition for whatever choice is selected, so one with nothing to report
  // must give null here, or an empty View would add to the row. A resolute partner without trauma
  // still gets the mark.
  if (!choice.resolute && !physical && !mental) return null;
  return (
    <View style={[styles.value, !onColor && styles.beforeRing]}>
      {choice.resolute ? (
        <AppIcon
          name="check_on_check"
          size={onColor ? 28 : 40}
          color={onColor ? COLORS.white : colors.D20}
          accessibilityLabel={translate`Resolute`}
        />
      ) : null}
      <TraumaIconPile physical={physical} mental={mental} whiteText={onColor} tiny={onColor} />
    </View>
  );
}

/**
 * `beforeRing` applies only in the dialog, where `onColor` is not set, and keeps the condition off
 * what stands to its right.
 */
const styles = StyleSheet.create({
  value: { flexDirection: 'row', alignItems: 'center', gap: xs },
  beforeRing: { marginRight: s },
});
