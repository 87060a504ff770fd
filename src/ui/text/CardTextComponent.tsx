import { memo, useMemo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/state/LanguageContext';
import { type StyleContextType, useStyle } from '@/ui/style/StyleContext';
import {
  BlockquoteHtmlTagNode,
  CenterNode,
  HeadingNode,
  HrTagNode,
  ListItemNode,
  MarkupView,
  RightNode,
  TableNode,
} from './blocks';
import { readCardText } from './cardMarkup';
import { lookOf } from './look';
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
  type RenderState,
  SmallCapsNode,
  StrikethroughTextNode,
  UnderlineHtmlTagNode,
} from './nodes';

const NODES: RenderState['nodes'] = {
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
};

const BLOCKS: RenderState['blocks'] = {
  blockquoteTag: BlockquoteHtmlTagNode,
  center: CenterNode,
  right: RightNode,
  hrTag: HrTagNode,
  table: TableNode,
  heading: HeadingNode,
  item: ListItemNode,
  kelmoraIcon: CenterIconWrapper,
};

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
}

/** Card texts, rules, answers and messages with their symbols, traits and tags. */
export const CardTextComponent = memo(function CardTextComponent({
  text,
  style,
  onLinkPress,
  sizeScale = 1,
  noBullet = false,
}: CardTextProps) {
  const context = useStyle();
  const { usePingFang } = useLanguage();
  const state = useMemo((): RenderState => {
    const look = lookOf(context, usePingFang, sizeScale);
    return {
      look,
      face: { family: look.family, weight: 400, italic: false },
      nodes: NODES,
      blocks: BLOCKS,
      onLinkPress: onLinkPress && ((url) => onLinkPress(url, context)),
    };
  }, [context, usePingFang, sizeScale, onLinkPress]);
  const textAlign = context.justifyContent ? undefined : StyleSheet.flatten(style)?.textAlign;
  return (
    <MarkupView
      blocks={readCardText(text, { links: !!onLinkPress, bullets: !noBullet })}
      state={state}
      textStyle={textAlign && { textAlign }}
    />
  );
});
