import { memo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import type { StyleContextType } from '@/ui/style/StyleContext';
import {
  BlockquoteHtmlTagNode,
  CenterNode,
  HangingParagraphNode,
  HeadingNode,
  HrTagNode,
  ListItemNode,
  MarkupView,
  RightNode,
  TableNode,
} from './blocks';
import { readCardText } from './cardMarkup';
import {
  BoldHtmlTagNode,
  BoldItalicHtmlTagNode,
  CenterIconWrapper,
  EmphasisHtmlTagNode,
  FlavorMiniCapsNode,
  FlavorTypewriterNode,
  ItalicHtmlTagNode,
  KelmoraIconNode,
  LinkNode,
  RedNode,
  SmallCapsNode,
  StrikethroughTextNode,
  UnderlineHtmlTagNode,
} from './nodes';
import { type Renderers, useRenderState } from './useRenderState';

const RENDERERS: Renderers = {
  nodes: {
    link: LinkNode,
    emMarkdown: BoldItalicHtmlTagNode,
    badBiTag: BoldItalicHtmlTagNode,
    biTag: BoldItalicHtmlTagNode,
    delTag: StrikethroughTextNode,
    emTag: EmphasisHtmlTagNode,
    kelmoraIcon: KelmoraIconNode,
    strikeTag: StrikethroughTextNode,
    bTag: BoldHtmlTagNode,
    iTag: ItalicHtmlTagNode,
    minicapsTag: FlavorMiniCapsNode,
    redTag: RedNode,
    smallcapsTag: SmallCapsNode,
    typewriterTag: FlavorTypewriterNode,
    uTag: UnderlineHtmlTagNode,
  },
  blocks: {
    blockquoteTag: BlockquoteHtmlTagNode,
    center: CenterNode,
    right: RightNode,
    hrTag: HrTagNode,
    table: TableNode,
    heading: HeadingNode,
    item: ListItemNode,
    kelmoraIcon: CenterIconWrapper,
  },
};

const HANGING: Renderers = { ...RENDERERS, blocks: { ...RENDERERS.blocks, paragraph: HangingParagraphNode } };

interface CardTextProps {
  text: string;
  /** Only its alignment counts. */
  style?: StyleProp<TextStyle>;
  /** Without it a link is shown as plain text. */
  onLinkPress?: (url: string, context: StyleContextType) => void;
  /** On top of the app's text size. */
  sizeScale?: number;
  /** Lines that begin with a hyphen stay as they are. */
  noBullet?: boolean;
  /** For long points, as in rules: all their lines begin beside the bullet. */
  hangingBullets?: boolean;
}

/** Card texts, rules, answers and messages with their symbols, traits and tags. */
export const CardTextComponent = memo(function CardTextComponent({
  text,
  style,
  onLinkPress,
  sizeScale = 1,
  noBullet = false,
  hangingBullets,
}: CardTextProps) {
  const state = useRenderState(hangingBullets ? HANGING : RENDERERS, false, sizeScale, onLinkPress);
  const textAlign = state.look.context.justifyContent ? undefined : StyleSheet.flatten(style)?.textAlign;
  return (
    <MarkupView
      blocks={readCardText(text, { links: !!onLinkPress, bullets: !noBullet })}
      state={state}
      textStyle={textAlign && { textAlign }}
    />
  );
});
