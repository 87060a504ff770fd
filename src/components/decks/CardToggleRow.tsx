import { useEffect, useEffectEvent, useState } from 'react';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import type { Card } from '@/model/card';

interface CardToggleRowProps {
  card: Card;
  /** The copies chosen. */
  count: number;
  /** The copies that there are. */
  limit: number;
  /** Also hears of the first count, once the row is there. */
  onChange?: (card: Card, count: number) => void;
  onPress: (card: Card) => void;
  /** The count is only shown. */
  locked?: boolean;
  disabled?: boolean;
  /** Ends its list: no rule below. */
  last?: boolean;
}

const MOST_SWITCHES = 4;

/** One row with a switch for each copy of a card. */
export function CardToggleRow(props: CardToggleRowProps) {
  const { card, count, limit, onChange, onPress, locked, disabled, last } = props;
  const [chosen, setChosen] = useState<readonly boolean[]>([]);
  const copies = Math.min(limit, MOST_SWITCHES);
  const on = Math.min(count, copies);
  // the switches stay as the user set them while that agrees with the count, which may change elsewhere too
  const switches =
    chosen.length === copies && chosen.filter(Boolean).length === on
      ? chosen
      : Array.from({ length: copies }, (_, copy) => copy < on);

  const reportFirst = useEffectEvent(() => {
    // a count beyond the switches isn't cut by merely showing it
    if (on === count) onChange?.(card, count);
  });
  useEffect(() => reportFirst(), []);

  const row = { card, onPress, backgroundColor: 'transparent' };
  if (locked) {
    return count > 0 ? <CardSearchResult {...row} noBorder={last} control={{ type: 'count', count }} /> : null;
  }
  const toggle = (copy: number, value: boolean) => {
    const next = switches.map((before, i) => (i === copy ? value : before));
    setChosen(next);
    onChange?.(card, next.filter(Boolean).length);
  };
  return switches.map((value, copy) => (
    <CardSearchResult
      {...row}
      // biome-ignore lint/suspicious/noArrayIndexKey: the copies of a card have no other identity
      key={copy}
      noBorder={last && copy === copies - 1}
      control={{ type: 'toggle', value, toggleValue: (next) => toggle(copy, next), disabled }}
    />
  ));
}
