import { useMemo } from 'react';
import { useLanguage } from '@/state/settings/LanguageContext';
import { type StyleContextType, useStyle } from '@/ui/style/StyleContext';
import { lookOf } from './look';
import type { RenderState } from './nodes';

/** What draws the nodes and blocks of one kind of text. */
export type Renderers = Pick<RenderState, 'nodes' | 'blocks'>;

/** How a text is drawn in the current style, from its outermost text on. */
export function useRenderState(
  renderers: Renderers,
  italic: boolean,
  sizeScale: number,
  onLinkPress?: (url: string, context: StyleContextType) => void,
): RenderState {
  const context = useStyle();
  const { usePingFang } = useLanguage();
  return useMemo(() => {
    const look = lookOf(context, usePingFang, sizeScale);
    return {
      ...renderers,
      look,
      face: { family: look.family, weight: 400, italic },
      onLinkPress: onLinkPress && ((url) => onLinkPress(url, context)),
    };
  }, [renderers, context, usePingFang, sizeScale, italic, onLinkPress]);
}
