import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { platform } from '@/platform/platform';
import { ControlName } from '@/ui/buttons/ControlName';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useCounter } from '@/ui/hooks/useCounter';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import type { SlotActions } from '@/ui/hooks/useSlots';
import { rowHeight, toggleButtonMode } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';
import { StackedCardCount } from './StackedCardCount';
import { useCountAhead } from './useCountAhead';

interface CardQuantityProps {
  code: string;
  count: number;
  countChanged: SlotActions;
  /** The fewest copies. */
  min?: number;
  limit: number;
  showZeroCount?: boolean;
  /** Plus and minus even where rows have room for a badge only. */
  forceBig?: boolean;
  /** Only shows the count. */
  locked?: boolean;
  /** Added to the number shown, not to the count. */
  adjustment?: number;
}

/** Changes the number of copies of one card. It shows each press at once and follows `count` when that changes. */
export function CardQuantityComponent({ forceBig, ...props }: CardQuantityProps) {
  const { fontScale } = useStyle();
  return toggleButtonMode(fontScale) && !forceBig ? (
    <TinyCardQuantityComponent {...props} />
  ) : (
    <NormalCardQuantityComponent {...props} />
  );
}

/** What a tap on the badge makes of a count: one more, and after the last one the fewest again. */
export const nextCount = (count: number, limit: number, min = 0): number => (count + 1) % (limit + 1) || min;

function TinyCardQuantityComponent({
  code,
  count,
  countChanged,
  min,
  limit,
  locked,
  adjustment = 0,
}: CardQuantityProps) {
  const { fontScale } = useStyle();
  const name = useContext(ControlName) ?? translate`Count`;
  const [shown, change] = useCountAhead(count, 100);
  const press = () =>
    change(
      (now) => nextCount(now, limit, min),
      (next) => countChanged.setSlot(code, next),
    );
  const copies = Math.max(shown + adjustment, 0);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name}
      aria-valuetext={`${copies}`}
      disabled={locked}
      onPress={press}
      style={({ pressed }) => [styles.row, styles.badge, { height: rowHeight(fontScale) }, pressed && styles.pressed]}
    >
      <StackedCardCount count={copies} showZeroCount />
    </Pressable>
  );
}

function NormalCardQuantityComponent(props: CardQuantityProps) {
  const { code, count, countChanged, min, limit, showZeroCount, locked, adjustment = 0 } = props;
  const { fontScale } = useStyle();
  const [value, increment, decrement, setValue] = useCounter(count, { min, max: limit, hapticFeedback: true });
  useEffectUpdate(() => setValue(count), [count]);
  const badge = <StackedCardCount count={value + adjustment} showZeroCount={showZeroCount} />;
  const height = rowHeight(fontScale);
  if (locked) return <View style={[styles.row, styles.locked, { height }]}>{badge}</View>;
  return (
    <View style={[styles.row, styles.steps, { height }]}>
      <PlusMinusButtons
        count={value}
        onIncrement={() => {
          increment();
          countChanged.incSlot(code, limit);
        }}
        onDecrement={() => {
          decrement();
          countChanged.decSlot(code);
        }}
        size={36}
        min={min}
        max={limit}
        dialogStyle
        hideDisabledMinus
        showZeroCount={showZeroCount}
      >
        {badge}
      </PlusMinusButtons>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  // some browsers lay their scroll bar over the edge, where it takes the presses: 21 pixels wide in GNOME Web
  steps: { marginRight: platform === 'web' ? m : 0 },
  badge: { paddingHorizontal: s },
  locked: { marginHorizontal: xs },
  pressed: { opacity: 0.5 },
});
