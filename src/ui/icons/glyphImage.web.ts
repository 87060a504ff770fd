/*
 * Draws one glyph of an icon font on a canvas and returns it as a data URL. The font is loaded
 * first, or the canvas would draw in a fallback font.
 */
import { loadIconFont } from './fonts';
import type { GlyphImage } from './glyphImage';

/** The icon fonts stand this part of their size above the baseline. */
const ASCENT = 960 / 1024;

export async function glyphImage(glyph: string, family: string, size: number, color: string): Promise<GlyphImage> {
  await loadIconFont(family);
  const scale = Math.max(2, window.devicePixelRatio);
  const canvas = document.createElement('canvas');
  // At size 24 and a pixel ratio of 3 the canvas is 72 pixels wide, while the result still says
  // width 24, with scale 3.
  canvas.width = Math.ceil(size * scale);
  canvas.height = canvas.width;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('no canvas to draw on');
  context.scale(scale, scale);
  context.font = `${size}px "${family}"`;
  context.fillStyle = color;
  context.textAlign = 'center';
  context.fillText(glyph, size / 2, size * ASCENT);
  return { uri: canvas.toDataURL(), width: size, height: size, scale };
}
