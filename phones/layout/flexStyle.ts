/*
 * Turns the style properties of a view into calls on a Yoga node. A table from property name to
 * setter is filled once, when the module loads: a few entries by hand, the others in loops over
 * plain numbers, words and edges. applyFlexStyle() then looks up each property in that table and
 * writes its value into the node it is given, which it neither creates nor computes.
 */
import {
  Align,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import type { Foreign } from '../phone/parts';
import type { ViewProps } from '../phone/view';

type Setter = (node: Node, value: Foreign) => void;

const aligns: Record<string, Align> = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
  'space-between': Align.SpaceBetween,
  'space-around': Align.SpaceAround,
  'space-evenly': Align.SpaceEvenly,
};
const WORDS: Record<string, Record<string, number>> = {
  flexDirection: {
    column: FlexDirection.Column,
    row: FlexDirection.Row,
    'row-reverse': FlexDirection.RowReverse,
    'column-reverse': FlexDirection.ColumnReverse,
  },
  flexWrap: { wrap: Wrap.Wrap, nowrap: Wrap.NoWrap, 'wrap-reverse': Wrap.WrapReverse },
  alignItems: aligns,
  alignSelf: aligns,
  alignContent: aligns,
  justifyContent: {
    'flex-start': Justify.FlexStart,
    center: Justify.Center,
    'flex-end': Justify.FlexEnd,
    'space-between': Justify.SpaceBetween,
    'space-around': Justify.SpaceAround,
    'space-evenly': Justify.SpaceEvenly,
  },
  positionType: { absolute: PositionType.Absolute, relative: PositionType.Relative, static: PositionType.Static },
  display: { none: Display.None, flex: Display.Flex, contents: Display.Contents },
  overflow: { hidden: Overflow.Hidden, scroll: Overflow.Scroll, visible: Overflow.Visible },
};
const NUMBERS = 'width height minWidth minHeight maxWidth maxHeight flex flexGrow flexShrink flexBasis'.split(' ');
const EDGES = {
  '': Edge.All,
  Left: Edge.Left,
  Right: Edge.Right,
  Top: Edge.Top,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
};

const SETTERS: Record<string, Setter> = {
  // A ratio may come as a fraction: '16/9' is split and divided to about 1.78, while '1.5' has a
  // single part, which reduce() returns as it is.
  aspectRatio: (node, value) =>
    node.setAspectRatio(
      typeof value === 'string'
        ? value
            .split('/')
            .map(Number)
            .reduce((a, b) => a / b)
        : value,
    ),
  gap: (node, value) => node.setGap(Gutter.All, value),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
};
/** The engine names its setters after the properties. */
const setter = (name: string) => `set${name.charAt(0).toUpperCase()}${name.slice(1)}`;
for (const name of NUMBERS) SETTERS[name] = (node: Foreign, value) => node[setter(name)](value);
// Styles say position where the engine says positionType, so only the key in the table is renamed;
// the setter is still setPositionType.
for (const [name, kinds] of Object.entries(WORDS))
  SETTERS[name === 'positionType' ? 'position' : name] = (node: Foreign, value) => node[setter(name)](kinds[value]);
// The empty name stands for all edges and gives margin, padding, borderWidth and inset.
for (const [name, edge] of Object.entries(EDGES)) {
  SETTERS[`margin${name}`] = (node, value) => node.setMargin(edge, value);
  SETTERS[`padding${name}`] = (node, value) => node.setPadding(edge, value);
  SETTERS[`border${name}Width`] = (node, value) => node.setBorder(edge, value);
  SETTERS[`inset${name}`] = (node, value) => node.setPosition(edge, value);
  // Left to End also get their bare name, so left and insetLeft share a setter; Horizontal and
  // Vertical come later in the enum and get none.
  if (name && edge < Edge.Horizontal) SETTERS[name.toLowerCase()] = SETTERS[`inset${name}`] as Setter;
}

export function applyFlexStyle(node: Node, props: ViewProps): void {
  // Null and undefined leave the node at its default; properties without a setter, such as
  // colours, are skipped.
  for (const [key, value] of Object.entries(props))
    if (value !== null && value !== undefined) SETTERS[key]?.(node, value);
}
