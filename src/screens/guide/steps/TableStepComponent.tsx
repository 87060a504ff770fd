/*
 * Draws a guide step that holds a table: its text, if there is one, then a header row and the body
 * rows in one bordered box. Header and body share the same row component, and the background
 * handed to a row also settles which role its cells announce. Nothing is measured or stored;
 * widths follow from the sizes that the cells bring.
 */
import { StyleSheet, View } from 'react-native';
import { SetupStepWrapper } from '@/components/guide/SetupStepWrapper';
import type { GuideTableRow, TableStep } from '@/content/guides/stepTypes';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import type { StepProps } from './stepProps';

/**
 * Striping counts body rows alone: index 0 is light, 1 dark, 2 light again. A step without rows
 * still gets its header.
 */
export function TableStepComponent({ step }: StepProps<TableStep>) {
  const { borderStyle } = useStyle();
  return (
    <SetupStepWrapper bulletType={step.bullet_type}>
      {step.text ? <CampaignGuideTextComponent text={step.text} /> : null}
      <View role="table" style={[styles.table, borderStyle]}>
        <TableRowComponent row={step.header} background="header" />
        {step.rows?.map((row, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the script's list never changes
          <TableRowComponent key={i} row={row} background={i % 2 ? 'dark' : 'light'} />
        ))}
      </View>
    </SetupStepWrapper>
  );
}

/**
 * A cell's share of the width is its size over the sum of its row's sizes: 1, 2, 1 gives a
 * quarter, a half and a quarter. Columns therefore line up only while header and rows carry the
 * same sizes in the same order.
 */
function TableRowComponent({ row, background }: { row: GuideTableRow; background: 'header' | 'light' | 'dark' }) {
  const { borderStyle, colors } = useStyle();
  return (
    <View role="row" style={[styles.row, { backgroundColor: colors.table[background] }]}>
      {row.cells.map(({ size, text }, i) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the script's list never changes
          key={i}
          role={background === 'header' ? 'columnheader' : 'cell'}
          style={[styles.cell, borderStyle, { flex: size }]}
        >
          <View style={[styles.text, size === 1 && styles.narrow, size === 2 && styles.wide]}>
            <CampaignGuideTextComponent text={text} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Centring a narrow cell's text ends its stretching to the cell, so maxWidth is what keeps long
 * text wrapping inside.
 */
const styles = StyleSheet.create({
  // cells draw their top and left edges, the table closes the other two
  table: { marginTop: s, borderRightWidth: 2, borderBottomWidth: 2 },
  row: { flexDirection: 'row' },
  cell: { justifyContent: 'center', borderTopWidth: 2, borderLeftWidth: 2 },
  text: { padding: xs },
  narrow: { alignSelf: 'center', maxWidth: '100%' },
  wide: { paddingHorizontal: s },
});
