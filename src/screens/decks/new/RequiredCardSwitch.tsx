/*
 * Shows one set of required cards as a single row, with one switch for the whole set. The parent
 * owns the state: the switch reports the set's index with the new value, and the row only draws
 * what it is given. Without a handler there is no switch, and the cards stand alone.
 */
import { StyleSheet, View } from 'react-native';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import type { Card } from '@/model/card';
import type { Slots } from '@/model/deck';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';

interface RequiredCardSwitchProps {
  index: number;
  cards: readonly Card[];
  value: boolean;
  /** Absent for the only set, which can't be left out. */
  onValueChange?: (index: number, value: boolean) => void;
  /** What the deck gets, by code. */
  slots: Slots;
  onPress: (card: Card) => void;
  last: boolean;
}

/** One set of the cards that an investigator has to take, in the deck or not. */
export function RequiredCardSwitch(props: RequiredCardSwitchProps) {
  const { index, cards, value, onValueChange, slots, onPress, last } = props;
  const { borderStyle } = useStyle();
  return (
    <View style={[styles.set, borderStyle, !last && styles.line]}>
      <View style={styles.cards}>
        {cards.map((card) => {
          // What the deck gets comes first, then the card's own limit. A slot of 0 stays 0, since
          // ?? skips only missing values. A count of 2 is shown next to the card; 1 or 0 shows
          // none.
          const count = slots[card.code] ?? card.deck_limit ?? 0;
          return (
            <CardSearchResult
              key={card.code}
              card={card}
              control={count > 1 ? { type: 'count', count } : undefined}
              onPress={onPress}
              noBorder
              noSidePadding
            />
          );
        })}
      </View>
      {onValueChange ? (
        <KelmoraSwitch
          large
          accessibilityLabel={cards.map(({ name }) => name).join(', ')}
          value={value}
          onValueChange={(next) => onValueChange(index, next)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  set: { flexDirection: 'row', alignItems: 'center', gap: s, paddingVertical: s },
  line: { borderBottomWidth: StyleSheet.hairlineWidth },
  cards: { flex: 1 },
});
