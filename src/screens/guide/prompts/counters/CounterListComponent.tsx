/*
 * Asks for a number per item and records them all together under one id. Until the answer is
 * recorded, the counts live in local state, and the shown value, the total and the answer are all
 * derived from them through one function. After that the same function reads the recorded numbers,
 * and the steppers lose their buttons. An item with an investigator is drawn as a player's line,
 * the others as plain rows.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Card } from '@/model/card';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { countProblem } from '../countProblem';
import { InputWrapper } from '../InputWrapper';
import { NoneRow } from '../NoneRow';
import { PlayerLine } from '../PlayerLine';
import { useAnswers, useRecordNumbers } from '../useAnswers';
import { Stepper, withPlus } from './Stepper';

export interface CounterItem {
  code: string;
  name: string;
  investigator?: Card;
  /** A second line while the question is open. */
  description?: string;
  /**
   * May be below 0 where the counts are changes; it bounds the stepper and also sets the starting
   * value.
   */
  min?: number;
  limit?: number;
}

interface CounterListProps {
  id: string;
  items: readonly CounterItem[];
  countText?: string;
  /** What all counts must add up to. */
  requiredTotal?: number;
  /** The counts are changes. */
  showDelta?: boolean;
  loading?: boolean;
  button?: ReactNode;
}

/** One number for each item. */
export function CounterListComponent(props: CounterListProps) {
  const { id, items, requiredTotal, showDelta, loading } = props;
  const { typography } = useStyle();
  const recorded = useAnswers().numberChoices(id);
  const record = useRecordNumbers();
  // Holds only the items whose stepper was pressed, so an empty object means that nothing was
  // touched yet.
  const [counts, setCounts] = useState<Readonly<Record<string, number>>>({});
  // An untouched item starts at its minimum but not below 0: a minimum of 2 starts at 2, one of -3
  // at 0. An item that the record lacks reads as 0.
  const countOf = ({ code, min = 0 }: CounterItem) =>
    recorded ? (recorded[code]?.[0] ?? 0) : (counts[code] ?? Math.max(min, 0));
  const total = items.reduce((sum, item) => sum + countOf(item), 0);
  // Untouched items are included with their starting value. Each count is wrapped in a list, the
  // form in which the record is read back above.
  const answer = Object.fromEntries(items.map((item) => [item.code, [countOf(item)]]));

  const rows = items.map((item) => {
    const { code, name, investigator } = item;
    const value = countOf(item);
    const description = recorded ? undefined : item.description;
    const stepper = (
      <Stepper
        key={code}
        label={name}
        value={value}
        text={showDelta ? withPlus(value) : undefined}
        min={item.min}
        max={item.limit}
        light={!!investigator}
        onChange={recorded ? undefined : (count) => setCounts((old) => ({ ...old, [code]: count }))}
      />
    );
    return investigator ? (
      <PlayerLine key={code} investigator={investigator} description={description}>
        {stepper}
      </PlayerLine>
    ) : (
      <View key={code} style={styles.row}>
        <View style={styles.names}>
          <Text style={typography.cardName}>{name}</Text>
          {description ? <Text style={typography.cardTraits}>{description}</Text> : null}
        </View>
        {stepper}
      </View>
    );
  });
  // The required total serves as both bounds, so only the exact sum passes: with 4 required, 3 is
  // not enough and 5 too many. While loading there is no submit handler, as the items may not be
  // complete.
  return (
    <InputWrapper
      editable={!recorded}
      title={props.countText}
      buttons={props.button}
      disabledText={requiredTotal === undefined ? undefined : countProblem(total, requiredTotal, requiredTotal)}
      onSubmit={loading ? undefined : () => record(id, answer)}
      draft={{ id, recorded, chosen: Object.keys(counts).length ? answer : undefined }}
    >
      {loading ? <LoadingSpinner inline /> : rows.length ? rows : <NoneRow />}
    </InputWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s, padding: xs },
  names: { flex: 1 },
});
