/*
 * Chooses and draws the control at the right end of a card's row. The caller describes it as a
 * plain record whose `type` selects the case in ControlComponent. Quantities and upgrades go to
 * components of their own; switches, counts, and the shuffle, draft and discount controls are
 * drawn by the small functions below. No state is held here: values come in with the record, and
 * presses go back through its callbacks.
 */
import { StyleSheet, Text, View } from 'react-native';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import type { SlotActions } from '@/ui/hooks/useSlots';
import { AppIcon } from '@/ui/icons/AppIcon';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { CardQuantityComponent } from './CardQuantityComponent';
import { CardUpgradeButton, type CardUpgradeProps } from './CardUpgradeButton';
import { DeckQuantityComponent, type DeckQuantityProps } from './DeckQuantityComponent';

/** What stands at the right end of a card's row. */
export type CardRowControl =
  | ({ type: 'deck' } & Omit<DeckQuantityProps, 'code'>)
  /** `customizable`: its upgrades are chosen on the card itself. */
  | ({ type: 'upgrade'; customizable?: boolean } & CardUpgradeProps)
  | { type: 'shuffle'; count?: number; onShufflePress: () => void }
  | { type: 'draft'; onDraft: (card: Card) => void }
  /** `deltaCountMode`: a change, with its sign. */
  | { type: 'count'; count: number; deltaCountMode?: boolean; showZeroCount?: boolean }
  | ({ type: 'toggle' } & CardToggleProps)
  | { type: 'count_with_toggle'; count: number; value: boolean; toggleValue: (value: boolean) => void }
  | { type: 'quantity'; count: number; countChanged: SlotActions; min?: number; limit: number; showZeroCount?: boolean }
  | { type: 'discount'; available: number; used: number };

interface ControlComponentProps {
  card: Card;
  control: CardRowControl;
  /** Opens the card. */
  onCardPress?: () => void;
}

/**
 * A new kind of CardRowControl needs its own case, since there is no default and the function
 * would end without an element.
 */
export function ControlComponent({ card, control, onCardPress }: ControlComponentProps) {
  switch (control.type) {
    case 'deck': {
      // Takes `type` out, so that only the quantity's own props are passed on.
      const { type: _, ...quantity } = control;
      return <DeckQuantityComponent {...quantity} code={card.code} />;
    }
    case 'upgrade': {
      // For a customizable card the button opens the card instead, even if `onUpgradePress` is
      // absent. Without `onCardPress` it falls back to `onUpgradePress`, and if that is absent
      // too, CardUpgradeButton shows the quantity alone.
      const { type: _, customizable, onUpgradePress, ...quantity } = control;
      return (
        <CardUpgradeButton
          {...quantity}
          card={card}
          onUpgradePress={customizable && onCardPress ? onCardPress : onUpgradePress}
        />
      );
    }
    case 'shuffle':
      // A count of 1, 0 or none leaves the button alone; from 2 on the number stands before it.
      return (
        <View style={styles.row}>
          {control.count && control.count > 1 ? <CardCount count={control.count} /> : null}
          <ShuffleButton onPress={control.onShufflePress} />
        </View>
      );
    case 'draft':
      return <DraftButton card={card} onPress={control.onDraft} />;
    case 'count':
      return <CardCount {...control} />;
    case 'toggle':
      // The card's name stands in only for a label that is null or undefined; an empty one is
      // kept.
      return <CardToggle {...control} label={control.label ?? card.name} />;
    case 'count_with_toggle':
      // `showZeroCount` isn't passed, so a count of 0 leaves just the switch.
      return (
        <View style={styles.row}>
          <CardCount count={control.count} />
          <CardToggle value={control.value} toggleValue={control.toggleValue} label={card.name} />
        </View>
      );
    case 'quantity':
      // The spread hands on `min`, `limit` and `countChanged`; the code comes from the card,
      // because the record has none.
      return (
        <View style={styles.edge}>
          <CardQuantityComponent {...control} code={card.code} />
        </View>
      );
    case 'discount':
      return <DiscountComponent {...control} />;
  }
}

/**
 * The switch shows `value` as given and only reports a press, so the caller has to store the new
 * value and pass it back.
 */
interface CardToggleProps {
  value: boolean;
  toggleValue: (value: boolean) => void;
  disabled?: boolean;
  /** What a screen reader calls the switch. */
  label?: string;
}

function CardToggle({ value, toggleValue, disabled, label }: CardToggleProps) {
  return (
    <View style={styles.control}>
      <KelmoraSwitch accessibilityLabel={label} value={value} onValueChange={toggleValue} disabled={disabled} />
    </View>
  );
}

function ShuffleButton({ onPress }: { onPress: () => void }) {
  const { colors } = useStyle();
  return (
    <View style={styles.control}>
      <RoundButton onPress={onPress} accessibilityLabel={translate`Draw random basic weakness`}>
        <MaterialIcon name="shuffle-variant" size={20} color={colors.D10} />
      </RoundButton>
    </View>
  );
}

function DraftButton({ card, onPress }: { card: Card; onPress: (card: Card) => void }) {
  const { colors } = useStyle();
  const press = usePressCallback(() => onPress(card), 500);
  return (
    <View style={styles.control}>
      <RoundButton onPress={press} accessibilityLabel={translate`Take`}>
        <AppIcon name="plus-button" size={24} color={colors.D10} />
      </RoundButton>
    </View>
  );
}

/** "×2", or a change: "+2", "-1". */
function CardCount(props: { count: number; deltaCountMode?: boolean; showZeroCount?: boolean }) {
  const { count, deltaCountMode, showZeroCount } = props;
  const { typography } = useStyle();
  // Zero draws nothing unless asked for, so a row without copies has no empty text with margins.
  if (!count && !showZeroCount) return null;
  // A negative change brings its own minus, so only a positive one gets a sign here. A zero that
  // is shown reads "0" as a change and "×0" as a count.
  const sign = deltaCountMode ? (count > 0 ? '+' : '') : '×';
  return <Text style={[typography.menuText, styles.control]}>{`${sign}${count}`}</Text>;
}

/**
 * `used` picks the plural form, not `available`: with 1 of 3 used, the form for one is taken and
 * the text reads "1 / 3 used" in English.
 */
function DiscountComponent({ available, used }: { available: number; used: number }) {
  const { typography } = useStyle();
  return (
    <Text style={[typography.small, styles.control]}>
      {translatePlural(pluralMessageId`${used} / ${available} used`, `${used} / ${available} used`, used)}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  control: { marginHorizontal: s },
  edge: { paddingRight: xs },
});
