import materialGlyphMap from '@/content/glyphs/materialGlyphMap.json';
import { createIconSetFromIcoMoon } from './iconSet';

/** General pictograms that the app's own set doesn't draw, such as "email" or "skip-next". */
export const MaterialIcon = createIconSetFromIcoMoon(materialGlyphMap);
