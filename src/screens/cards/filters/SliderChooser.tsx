/*
 * Draws a foldable section with two counters for the lower and upper end of a range. It holds no
 * state: a press on plus or minus has stepRange work out the next range from the current one, and
 * the result goes to onFilterChange. The switch of the section is a separate setting, so the range
 * is kept while the filter is off.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { FilterRange } from '@/model/filters';
import type { OnFilterChange, OnToggleChange, RangeKey, ToggleKey } from '@/state/cards/filterSet';
import { useLanguage } from '@/state/settings/LanguageContext';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { isTablet } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { AccordionItem } from './AccordionItem';
import { stepRange } from './stepRange';

interface SliderChooserProps {
  label: string;
  /** The highest value that both ends can take. */
  max: number;
  /**
   * Lower end first, then upper end.
   */
  values: FilterRange;
  /**
   * Names the range, such as 'cost', while toggleName names its switch, such as 'costEnabled'.
   */
  setting: RangeKey;
  enabled: boolean;
  toggleName: ToggleKey;
  onFilterChange: OnFilterChange;
  onToggleChange: OnToggleChange;
  /** More controls, below the counters. */
  children?: ReactNode;
  /** The rows that they take. */
  height?: number;
}

/**
 * Room for one row of the extra controls. The section's height is computed from it, not measured.
 */
const ROW = isTablet ? 60 : 48;

/** Narrows the cards to a range of one of their values. */
export const SliderChooser = memo(function SliderChooser(props: SliderChooserProps) {
  const { label, max, values, setting, enabled, toggleName, onFilterChange, onToggleChange, children, height } = props;
  const { colon } = useLanguage();
  // Returns a handler: step('min', 1) is what the plus button of the lower end calls. Both ends go
  // along, since stepRange returns the whole range.
  const step = (end: 'min' | 'max', by: 1 | -1) => () => onFilterChange(setting, stepRange(values, end, by, max));
  const [from, to] = values;
  // For cost, [2, 2] reads as 2 and [1, 4] as 1 - 4 after the label and colon. A filter that is
  // off reads as "All", whatever range it holds.
  const title = enabled ? `${label}${colon}${from === to ? from : `${from} - ${to}`}` : translate`${label}: All`;
  // The counters take 40. Two rows of children on a phone add 2 * 48, giving 136; without
  // children, or without a height for them, 10 is added and the section is 50 high.
  return (
    <AccordionItem
      label={title}
      height={40 + (children && height ? height * ROW : 10)}
      enabled={enabled}
      toggleName={toggleName}
      onToggleChange={onToggleChange}
    >
      <View style={styles.counters}>
        <Counter label={translate`Min`} count={from} max={max} onMore={step('min', 1)} onLess={step('min', -1)} />
        <Counter label={translate`Max`} count={to} max={max} onMore={step('max', 1)} onLess={step('max', -1)} />
      </View>
      {children}
    </AccordionItem>
  );
});

interface CounterProps {
  label: string;
  count: number;
  max: number;
  onMore: () => void;
  onLess: () => void;
}

/**
 * Both buttons get the same upper limit, and the label also goes to them, not just to the text
 * beside them.
 */
function Counter({ label, count, max, onMore, onLess }: CounterProps) {
  const { typography } = useStyle();
  return (
    <View style={styles.counter}>
      <Text style={typography.text}>{label}</Text>
      <PlusMinusButtons label={label} dialogStyle count={count} max={max} onIncrement={onMore} onDecrement={onLess}>
        <Text style={[typography.menuText, styles.count]}>{count}</Text>
      </PlusMinusButtons>
    </View>
  );
}

const styles = StyleSheet.create({
  counters: { flexDirection: 'row', justifyContent: 'flex-end', gap: 2 * s, height: 40, paddingHorizontal: s },
  count: { minWidth: 32, textAlign: 'center' },
  counter: { flexDirection: 'row', alignItems: 'center', gap: s },
});
