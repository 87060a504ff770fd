import cardSymbolGlyphMap from '@/content/glyphs/cardSymbolGlyphMap.json';
import { createIconSetFromIcoMoon } from './iconSet';

/** Skills, health, sanity and slots, most of them in two layers that lie over each other. */
export const CardSymbolIcon = createIconSetFromIcoMoon(cardSymbolGlyphMap);
