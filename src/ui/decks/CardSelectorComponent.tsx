import { type ReactNode, useMemo, useState } from 'react';
import { View } from 'react-native';
import type { Card } from '@/model/card';
import type { Slots } from '@/model/deck';
import { usePlayerCards } from '@/state/playerCards';
import { CardSearchResult } from '@/ui/cards/CardSearchResult';
import type { ComponentId } from '@/ui/navigation/screens';
import { showCard } from '@/ui/openers/cards';
import { useStyle } from '@/ui/style/StyleContext';

interface CardSelectorProps {
  componentId: ComponentId;
  /** The cards to choose from, with their copies. */
  slots: Slots;
  /** The copies chosen so far. */
  counts: Slots;
  updateCount: (card: Card, count: number) => void;
  filterCard?: (card: Card) => boolean;
  /** Absent where no card is listed. */
  header?: ReactNode;
}

/** Cards to choose copies of, by name. */
export function CardSelectorComponent(props: CardSelectorProps) {
  const { componentId, slots, counts, updateCount, filterCard, header } = props;
  const { colors } = useStyle();
  const codes = useMemo(() => Object.keys(slots).filter((code) => (slots[code] ?? 0) > 0), [slots]);
  const [found] = usePlayerCards(codes);
  const cards = codes
    .flatMap((code) => found?.[code] ?? [])
    .filter((card) => !filterCard || filterCard(card))
    .sort((a, b) => (a.name < b.name ? -1 : a.name > b.name ? 1 : 0));
  if (!cards.length) return null;
  return (
    <View>
      {header}
      {cards.map((card, i) => (
        <CardToggleRow
          key={card.code}
          card={card}
          count={counts[card.code] ?? 0}
          limit={slots[card.code] ?? 0}
          onChange={updateCount}
          onPress={() => showCard(componentId, card.code, card, colors, { showSpoilers: true })}
          last={i === cards.length - 1}
        />
      ))}
    </View>
  );
}

interface CardToggleRowProps {
  card: Card;
  /** Of the first moment: the switches keep their places afterwards. */
  count: number;
  limit: number;
  onChange: (card: Card, count: number) => void;
  onPress: () => void;
  last?: boolean;
}

const MOST_COPIES = 4;

/** One row with a switch for each copy of a card. */
function CardToggleRow({ card, count, limit, onChange, onPress, last }: CardToggleRowProps) {
  const copies = Math.min(limit, MOST_COPIES);
  const [chosen, setChosen] = useState(() => Array.from({ length: copies }, (_, i) => i < count));
  const toggle = (copy: number, value: boolean) => {
    const next = chosen.map((on, i) => (i === copy ? value : on));
    setChosen(next);
    onChange(card, next.filter(Boolean).length);
  };
  return chosen.map((value, i) => (
    <CardSearchResult
      // biome-ignore lint/suspicious/noArrayIndexKey: the copies of a card have no other identity
      key={i}
      card={card}
      backgroundColor="transparent"
      noBorder={last && i === copies - 1}
      onPress={onPress}
      control={{ type: 'toggle', value, toggleValue: (on) => toggle(i, on) }}
    />
  ));
}
