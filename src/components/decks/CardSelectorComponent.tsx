import { type ReactNode, useMemo } from 'react';
import { View } from 'react-native';
import { showCard } from '@/components/openers/cards';
import type { Card } from '@/model/card';
import type { Slots } from '@/model/deck';
import { usePlayerCards } from '@/state/cards/playerCards';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { CardToggleRow } from './CardToggleRow';

interface CardSelectorProps {
  componentId: ComponentId;
  /** The cards to choose from, with their copies. */
  slots: Slots;
  /** Of these cards so many copies are chosen in any case. */
  fixedSlots?: Slots;
  /** The copies chosen so far. */
  counts: Slots;
  /** With it a card is chosen as a whole, with one switch. */
  toggleCard?: (code: string, chosen: boolean) => void;
  updateCount?: (card: Card, count: number) => void;
  filterCard?: (card: Card) => boolean;
  header?: ReactNode;
  /** The header stands there without a card too. */
  forceHeader?: boolean;
  /** The chosen copies are only shown. */
  locked?: boolean;
}

const NO_SLOTS: Slots = {};

/** Cards to choose copies of, by name. */
export function CardSelectorComponent(props: CardSelectorProps) {
  const { componentId, slots, fixedSlots = NO_SLOTS, counts, toggleCard, updateCount, filterCard, locked } = props;
  const { colors } = useStyle();
  const codes = useMemo(
    () => [...new Set([...Object.keys(slots), ...Object.keys(counts).filter((code) => (counts[code] ?? 0) > 0)])],
    [slots, counts],
  );
  const [found] = usePlayerCards(codes);
  const cards = codes
    .flatMap((code) => found?.[code] ?? [])
    .sort((a, b) => (a.name < b.name ? -1 : a.name > b.name ? 1 : 0));
  const fixed = cards.filter(({ code }) => (fixedSlots[code] ?? 0) > 0);
  const offered = locked ? counts : slots;
  const selectable = cards.filter((card) => (offered[card.code] ?? 0) > 0 && (!filterCard || filterCard(card)));
  if (!fixed.length && !selectable.length) return props.forceHeader ? props.header : null;

  const openCard = (card: Card) => showCard(componentId, card.code, card, colors, { showSpoilers: true });
  return (
    <View>
      {props.header}
      {fixed.map((card, i) => (
        <CardToggleRow
          key={card.code}
          card={card}
          count={fixedSlots[card.code] ?? 0}
          limit={fixedSlots[card.code] ?? 0}
          onPress={openCard}
          locked
          last={!selectable.length && i === fixed.length - 1}
        />
      ))}
      {selectable.map((card, i) => (
        <CardToggleRow
          key={card.code}
          card={card}
          count={counts[card.code] ?? 0}
          limit={toggleCard ? 1 : (slots[card.code] ?? 0)}
          onChange={toggleCard ? ({ code }, count) => toggleCard(code, count > 0) : updateCount}
          onPress={openCard}
          locked={locked}
          last={i === selectable.length - 1}
        />
      ))}
    </View>
  );
}
