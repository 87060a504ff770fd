import kelmoraIconsGlyphMap from '@/content/glyphs/kelmoraIconsGlyphMap.json';
import kelmoraSlimGlyphMap from '@/content/glyphs/kelmoraSlimGlyphMap.json';
import { createIconSetFromIcoMoon } from './iconSet';

/** The game's symbols at badge and button size. */
export const KelmoraIcon = createIconSetFromIcoMoon(kelmoraIconsGlyphMap);
/** The game's symbols at text size. */
export const KelmoraSlimIcon = createIconSetFromIcoMoon(kelmoraSlimGlyphMap);
