/*
 * Draws a rule as title, text and table, and then calls itself for the rules inside it, so any
 * depth of nesting comes out as one flat run of blocks. The link handler is passed down unchanged,
 * so a link in a nested rule acts like one at the top.
 */
import { type ComponentProps, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Rule } from '@/model/card';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import type { ThemeColors } from '@/ui/style/theme';
import { CardFlavorTextComponent } from '@/ui/text/CardFlavorTextComponent';
import { CardTextComponent } from '@/ui/text/CardTextComponent';

interface RuleComponentProps {
  rule: Rule;
  /**
   * Taken from the text component itself, so the two types can't drift apart.
   */
  onLinkPress: ComponentProps<typeof CardTextComponent>['onLinkPress'];
  /**
   * Applies to the outermost rule alone: it isn't handed on, so the inner rules keep their titles.
   */
  noTitle?: boolean;
}

/** A rule with its table, followed by the rules that it is divided into. */
export function RuleComponent({ rule, onLinkPress, noTitle }: RuleComponentProps) {
  const { text, table, rules } = rule;
  // `sort` works in place, so it gets a copy and the rule in the props stays untouched. A missing
  // `order` counts as 0: orders 2, none and 1 are drawn as none, 1, 2. Equal orders keep their
  // given sequence.
  const inner = useMemo(() => [...(rules ?? [])].sort((a, b) => (a.order ?? 0) - (b.order ?? 0)), [rules]);
  return (
    <>
      <View style={styles.rule}>
        {noTitle ? null : <CardFlavorTextComponent text={`<game>${rule.title}</game>`} />}
        {text ? <CardTextComponent text={text} onLinkPress={onLinkPress} hangingBullets /> : null}
        {table ? <RuleTable table={table} /> : null}
      </View>
      {inner.map((child) => (
        <RuleComponent key={child.id} rule={child} onLinkPress={onLinkPress} />
      ))}
    </>
  );
}

/**
 * The line between rows starts at the second row, since the border of the table already closes the
 * first at the top. Cells get no link handler.
 */
function RuleTable({ table }: { table: NonNullable<Rule['table']> }) {
  const { borderStyle, colors } = useStyle();
  return (
    <View style={[styles.table, borderStyle]}>
      {table.map(({ row }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rows have no other identity
        <View key={index} style={[styles.row, index > 0 && styles.line, borderStyle]}>
          {row.map(({ text, color }, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: nor have cells
            <View key={column} style={[styles.cell, { backgroundColor: cellColor(color, colors) }]}>
              <CardTextComponent text={text} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * Maps the colour words of the data to light backgrounds of the theme, so tables follow it. Any
 * other word, or none, leaves the cell without a background.
 */
function cellColor(color: string | undefined, { faction }: ThemeColors): string | undefined {
  if (color === 'green') return faction.rogue.lightBackground;
  if (color === 'red') return faction.survivor.lightBackground;
  return color === 'grey' ? faction.neutral.lightBackground : undefined;
}

/**
 * `flex: 1` shares the width equally within a row, so columns line up as long as the rows have the
 * same number of cells.
 */
const styles = StyleSheet.create({
  rule: { marginHorizontal: m, marginBottom: m },
  table: { borderWidth: 1, marginTop: s },
  row: { flexDirection: 'row' },
  line: { borderTopWidth: StyleSheet.hairlineWidth },
  cell: { flex: 1, padding: s },
});
