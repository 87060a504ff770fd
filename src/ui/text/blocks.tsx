/*
 * Turns parsed blocks into React Native views. MarkupView passes its blocks to `draw`, which looks
 * up a renderer by the block's key in `state.blocks` and falls back to a paragraph. Renderers of
 * containers call `draw` again for what they hold, so the views nest as the blocks do. `state` and
 * `textStyle` go down as arguments; a renderer that changes them makes a copy, so the change
 * reaches its own content and not its neighbours.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { m, s, xs } from '@/ui/style/space';
import { bulletLines } from './bulletLines';
import { faceStyle } from './look';
import type { Block } from './markup';
import { type BlockRenderer, FullLine, output, type RenderState } from './nodes';
import { paragraphLabel } from './spokenText';

/** What stands on lines of its own: paragraphs, and all that lies between them. */

interface MarkupViewProps {
  blocks: readonly Block[];
  state: RenderState;
  /** On top of the paragraphs' own style. */
  textStyle?: TextStyle;
  style?: ViewStyle;
}

export function MarkupView({ blocks, state, textStyle, style }: MarkupViewProps) {
  return <View style={[styles.column, style]}>{draw(blocks, state, textStyle)}</View>;
}

/**
 * The position in the list serves as the React key. A block whose key has no renderer is drawn
 * from its `text` alone, so one that holds only `blocks` would come out empty.
 */
const draw = (blocks: readonly Block[] | undefined, state: RenderState, textStyle?: TextStyle): ReactNode =>
  blocks?.map((block, i) => (state.blocks[block.key] ?? drawParagraph)(block, state, textStyle, i));

/**
 * Later styles win, so `textStyle` from the containers overrides the paragraph's size, margin and
 * alignment. Centred and right-aligned text is stretched because the column around it aligns its
 * children to the start: a Text no wider than its words would have no room to move in.
 */
const drawParagraph: BlockRenderer = ({ text = [] }, state, textStyle, key) => (
  <Text
    key={key}
    accessibilityLabel={paragraphLabel(text)}
    // the sizes follow the system's text scale already
    allowFontScaling={false}
    style={[
      state.look.styles.paragraph,
      faceStyle(state.face),
      textStyle,
      (textStyle?.textAlign === 'center' || textStyle?.textAlign === 'right') && styles.wide,
    ]}
  >
    {output(text, state)}
  </Text>
);

/** A paragraph whose points have their text beside the bullet, not under it. */
export const HangingParagraphNode: BlockRenderer = (block, state, textStyle, key) => {
  const lines = bulletLines(block.text ?? []);
  if (!lines) return drawParagraph(block, state, textStyle, key);
  // Bullet and text are each drawn as a paragraph from a copy of the block, with 0 or 1 as the key
  // within the row. Both set the vertical margin to 0, as the paragraph style would otherwise push
  // the points apart.
  const line = (text: Block['text'], style: TextStyle, at: number) =>
    drawParagraph({ ...block, text }, state, { ...textStyle, ...style }, at);
  return (
    <View key={key} style={[styles.column, styles.points]}>
      {lines.map(({ bullet, nested, text }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines have no other identity
        <View key={i} style={[styles.row, nested && styles.indented]}>
          {bullet ? line([bullet], { marginVertical: 0, marginRight: xs, flexShrink: 0 }, 0) : null}
          {line(text, { marginVertical: 0 }, 1)}
        </View>
      ))}
    </View>
  );
};

/**
 * The alignment travels in `textStyle` down to the paragraphs inside. It is spread last, so the
 * innermost of several nested alignments counts.
 */
const aligned =
  (textAlign: 'center' | 'right'): BlockRenderer =>
  ({ blocks }, state, textStyle, key) => (
    <FullLine key={key}>{draw(blocks, state, { ...textStyle, textAlign })}</FullLine>
  );
export const CenterNode = aligned('center');
export const RightNode = aligned('right');

/**
 * `blockquote` is set only in the copy of the state that the content gets, so what follows the
 * quote is drawn without it.
 */
export const BlockquoteHtmlTagNode: BlockRenderer = ({ blocks }, state, textStyle, key) => (
  <View key={key} style={[styles.quote, { borderColor: state.look.context.colors.M }]}>
    {draw(blocks, { ...state, blockquote: true }, textStyle)}
  </View>
);

export const FlavorBlockquoteHtmlTagNode: BlockRenderer = ({ blocks }, state, textStyle, key) => (
  <View key={key} style={styles.indented}>
    {draw(blocks, state, textStyle)}
  </View>
);

/**
 * The line is made of 18 characters and cut to one row where they don't fit; it is hidden from
 * screen readers, which would otherwise meet them as text.
 */
export const HrTagNode: BlockRenderer = (_, { look }, __, key) => (
  <Text key={key} aria-hidden allowFontScaling={false} numberOfLines={1} style={look.styles.rule}>
    {'━'.repeat(18)}
  </Text>
);

/**
 * The heading style is flattened so that it can be spread like a plain object. It comes after
 * `textStyle`: its font size and line height win, while an alignment from outside is kept.
 */
export const HeadingNode: BlockRenderer = ({ blocks }, state, textStyle, key) => (
  <View key={key} accessibilityRole="header" aria-level={3}>
    {draw(
      blocks,
      { ...state, face: { ...state.face, weight: 700 }, bold: true },
      { ...textStyle, ...StyleSheet.flatten(state.look.styles.heading) },
    )}
  </View>
);

/**
 * The inner column can shrink, so long text wraps beside the bullet instead of running out of the
 * row.
 */
export const ListItemNode: BlockRenderer = ({ blocks }, state, textStyle, key) => (
  <View key={key} style={styles.item}>
    <Text allowFontScaling={false} style={[state.look.styles.paragraph, faceStyle(state.face), styles.bullet]}>
      •
    </Text>
    <View style={styles.column}>{draw(blocks, state, textStyle)}</View>
  </View>
);

/**
 * Cells share the width of their own row equally. Columns line up only between rows with the same
 * number of cells: a single cell below a header of two takes the full width.
 */
export const TableNode: BlockRenderer = ({ rows = [] }, state, textStyle, key) => (
  <View key={key} style={[styles.table, state.look.context.borderStyle]}>
    {rows.map((row, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: rows have no other identity
      <View key={i} style={[styles.row, i > 0 && styles.nextRow, state.look.context.borderStyle]}>
        {row.map((cell, column) => renderTableCell(cell, i, column, state, textStyle))}
      </View>
    ))}
  </View>
);

function renderTableCell(
  content: readonly Block[],
  row: number,
  column: number,
  state: RenderState,
  textStyle: TextStyle | undefined,
) {
  // The first row is the header. Its bold face goes in through the state, so it also holds for
  // text nested deeper in the cell.
  const header = row === 0;
  const inside: RenderState = header ? { ...state, face: { ...state.face, weight: 700 } } : state;
  return (
    <View key={column} style={[styles.cell, header && styles.headerCell]}>
      {draw(content, inside, textStyle)}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', flexShrink: 1 },
  wide: { alignSelf: 'stretch' },
  quote: { borderLeftWidth: 2, paddingLeft: s, marginVertical: s },
  indented: { marginLeft: m },
  item: { flexDirection: 'row', marginLeft: 4 },
  points: { marginVertical: 4, maxWidth: '100%', alignItems: 'stretch' },
  bullet: { minWidth: 12, marginRight: 4 },
  table: { borderWidth: 1, alignSelf: 'stretch' },
  row: { flexDirection: 'row' },
  nextRow: { borderTopWidth: StyleSheet.hairlineWidth },
  cell: { flex: 1, minHeight: 40, padding: s, justifyContent: 'center' },
  headerCell: { minHeight: 50 },
});
