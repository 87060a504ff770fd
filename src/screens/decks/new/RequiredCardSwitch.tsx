import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { CardSearchResult } from '@/ui/cards/CardSearchResult';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';

interface RequiredCardSwitchProps {
  index: number;
  cards: readonly Card[];
  value: boolean;
  disabled: boolean;
  onValueChange: (index: number, value: boolean) => void;
  onPress: (card: Card) => void;
  /** The placeholder for a weakness to draw, and how many the deck gets. */
  randomBasicWeakness?: Card;
  randomBasicWeaknessCount: number;
  last: boolean;
}

/** One set of the cards that an investigator has to take, in the deck or not. */
export function RequiredCardSwitch(props: RequiredCardSwitchProps) {
  const { index, cards, value, disabled, onValueChange, onPress, randomBasicWeakness, last } = props;
  const { borderStyle } = useStyle();
  const row = (card: Card, count: number) => (
    <CardSearchResult
      key={card.code}
      card={card}
      control={count > 1 ? { type: 'count', count } : undefined}
      onPress={onPress}
      noBorder
      noSidePadding
    />
  );
  return (
    <View style={[styles.set, borderStyle, !last && styles.line]}>
      <View style={styles.cards}>
        {cards.map((card) => row(card, card.deck_limit ?? 0))}
        {randomBasicWeakness ? row(randomBasicWeakness, props.randomBasicWeaknessCount) : null}
      </View>
      <KelmoraSwitch
        large
        accessibilityLabel={cards.map(({ name }) => name).join(', ') || translate`Required Vuzid`}
        value={value}
        disabled={disabled}
        onValueChange={(next) => onValueChange(index, next)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  set: { flexDirection: 'row', alignItems: 'center', gap: s, paddingVertical: s },
  line: { borderBottomWidth: StyleSheet.hairlineWidth },
  cards: { flex: 1 },
});
