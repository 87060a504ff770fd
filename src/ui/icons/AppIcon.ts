import appGlyphMap from '@/content/glyphs/appGlyphMap.json';
import { createIconSetFromIcoMoon } from './iconSet';

/** The app's own pictograms: tabs, buttons, badges. */
export const AppIcon = createIconSetFromIcoMoon(appGlyphMap);
