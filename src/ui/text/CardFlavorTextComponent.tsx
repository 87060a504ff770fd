import { memo, useMemo } from 'react';
import { useLanguage } from '@/state/LanguageContext';
import { useStyle } from '@/ui/style/StyleContext';
import { spacingStyles } from '@/ui/style/space';
import { CenterNode, FlavorBlockquoteHtmlTagNode, MarkupView, RightNode } from './blocks';
import { readFlavorText } from './flavorMarkup';
import { lookOf } from './look';
import {
  CenterIconWrapper,
  CiteTagNode,
  FlavorBoldNode,
  FlavorFancyNode,
  FlavorFancyUNode,
  FlavorItalicNode,
  FlavorMiniCapsNode,
  FlavorSmallCapsNode,
  FlavorStrikeNode,
  FlavorTypewriterNode,
  FlavorUnderlineNode,
  GameTextNode,
  InnsmouthNode,
  KelmoraIconNode,
  RedNode,
  type RenderState,
} from './nodes';

const NODES: RenderState['nodes'] = {
  bTag: FlavorBoldNode,
  citeTag: CiteTagNode,
  kelmoraIcon: KelmoraIconNode,
  strikeTag: FlavorStrikeNode,
  uTag: FlavorUnderlineNode,
  fancyTag: FlavorFancyNode,
  fancyUTag: FlavorFancyUNode,
  gameTag: GameTextNode,
  iTag: FlavorItalicNode,
  innsmouthTag: InnsmouthNode,
  miniCapsTag: FlavorMiniCapsNode,
  redTag: RedNode,
  smallCapsTag: FlavorSmallCapsNode,
  typewriterTag: FlavorTypewriterNode,
};

const BLOCKS: RenderState['blocks'] = {
  blockquoteTag: FlavorBlockquoteHtmlTagNode,
  centerTag: CenterNode,
  rightTag: RightNode,
  kelmoraIcon: CenterIconWrapper,
};

interface FlavorTextProps {
  text: string;
  color?: string;
  /** On top of the app's text size. */
  sizeScale?: number;
}

/** Story texts: in italics, with letters, notes and titles in faces of their own. */
export const CardFlavorTextComponent = memo(function CardFlavorTextComponent({
  text,
  color,
  sizeScale = 1,
}: FlavorTextProps) {
  const context = useStyle();
  const { usePingFang } = useLanguage();
  const state = useMemo((): RenderState => {
    const look = lookOf(context, usePingFang, sizeScale);
    return {
      look,
      face: { family: look.family, weight: 400, italic: true },
      nodes: NODES,
      blocks: BLOCKS,
    };
  }, [context, usePingFang, sizeScale]);
  return (
    <MarkupView
      blocks={readFlavorText(text)}
      state={state}
      textStyle={color ? { color } : undefined}
      style={spacingStyles.marginBottomXs}
    />
  );
});
