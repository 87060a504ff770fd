import { renderToImageAsync } from 'expo-font';
import { loadIconFont } from './fonts';

/** An image as the buttons and tabs of the navigation shell take it. */
export interface GlyphImage {
  uri: string;
  width: number;
  height: number;
  scale: number;
}

export async function glyphImage(glyph: string, family: string, size: number, color: string): Promise<GlyphImage> {
  await loadIconFont(family);
  return renderToImageAsync(glyph, { fontFamily: family, size, color });
}
