import { memo } from 'react';
import { type ColorValue, Keyboard, StyleSheet, Text, View } from 'react-native';
import type { Card } from '@/model/card';
import { ControlName } from '@/ui/buttons/ControlName';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { rowHeight } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';
import { CardIcon } from './CardIcon';
import { CardNameBlock } from './CardNameBlock';
import { type CardRowControl, ControlComponent } from './controls/ControlComponent';

export interface CardSearchResultProps {
  card?: Card;
  /** Handed back by `onPressId`. */
  id?: string;
  /** At the right end. */
  control?: CardRowControl;
  /** Stands in the place of the card's subname. */
  description?: string;
  onPress?: (card: Card) => void;
  /** Wins over `onPress`; keep it the same function for all rows of a list. */
  onPressId?: (id: string, card: Card) => void;
  backgroundColor?: ColorValue;
  /** The deck may not hold the card. */
  invalid?: boolean;
  noBorder?: boolean;
  faded?: boolean;
  noSidePadding?: boolean;
  /** Milliseconds in which further presses are ignored. */
  onPressDebounce?: number;
}

/** One card in a list, exactly `rowHeight` high. */
export const CardSearchResult = memo(function CardSearchResult(props: CardSearchResultProps) {
  const { card, id, control, description, onPress, onPressId, invalid, faded, noSidePadding } = props;
  const { borderStyle, colors, fontScale, typography } = useStyle();
  const press = usePressCallback(() => {
    Keyboard.dismiss();
    if (!card) return;
    if (id !== undefined && onPressId) onPressId(id, card);
    else onPress?.(card);
  }, props.onPressDebounce);
  const row = [
    styles.row,
    !props.noBorder && styles.border,
    borderStyle,
    { height: rowHeight(fontScale), backgroundColor: props.backgroundColor ?? colors.background },
  ];
  if (!card?.name) {
    return (
      <View style={row}>
        <Text style={[typography.text, styles.missing]}>{card ? 'No Text' : 'Unknown Card'}</Text>
      </View>
    );
  }
  return (
    <View style={row}>
      <Pressable
        accessibilityRole="button"
        onPress={press}
        disabled={!onPress && !onPressId}
        style={({ pressed }) => [styles.card, !noSidePadding && styles.indent, (pressed || faded) && styles.faded]}
      >
        <CardIcon card={card} />
        <CardNameBlock card={card} invalid={invalid} description={description} />
      </Pressable>
      {control ? (
        <ControlName value={card.name}>
          <ControlComponent card={card} control={control} onCardPress={press} />
        </ControlName>
      ) : null}
    </View>
  );
}, sameRow);

/** Lists make the record of a row's control anew each time; what counts is what it says. */
function sameRow(before: CardSearchResultProps, after: CardSearchResultProps): boolean {
  const { control, ...rest } = before;
  const { control: nextControl, ...nextRest } = after;
  return sameFields(rest, nextRest) && sameFields(control ?? {}, nextControl ?? {});
}

function sameFields(a: object, b: object): boolean {
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every((key) => Object.is(a[key as keyof typeof a], b[key as keyof typeof b]))
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center' },
  border: { borderBottomWidth: StyleSheet.hairlineWidth },
  missing: { paddingLeft: s },
  card: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center', gap: xs },
  indent: { paddingLeft: s },
  faded: { opacity: 0.5 },
});
