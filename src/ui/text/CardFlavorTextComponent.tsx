/*
 * Renders story text by parsing its markup into blocks and drawing them with a fixed table of
 * components. The table and the size go into a shared render state, which the markup view receives
 * together with the blocks. The card text component takes the same path with another parser and
 * table.
 */
import { memo } from 'react';
import { spacingStyles } from '@/ui/style/space';
import { CenterNode, FlavorBlockquoteHtmlTagNode, MarkupView, RightNode } from './blocks';
import { readFlavorText } from './flavorMarkup';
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
} from './nodes';
import { type Renderers, useRenderState } from './useRenderState';

/**
 * `kelmoraIcon` has an entry in both tables, with a different component for each. Kept outside the
 * component, the table is the same object on every render.
 */
const RENDERERS: Renderers = {
  nodes: {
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
  },
  blocks: {
    blockquoteTag: FlavorBlockquoteHtmlTagNode,
    centerTag: CenterNode,
    rightTag: RightNode,
    kelmoraIcon: CenterIconWrapper,
  },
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
  // The second argument is true here and false for card texts, even though both use this hook.
  const state = useRenderState(RENDERERS, true, sizeScale);
  return (
    <MarkupView
      blocks={readFlavorText(text)}
      state={state}
      textStyle={color ? { color } : undefined}
      style={spacingStyles.marginBottomXs}
    />
  );
});
