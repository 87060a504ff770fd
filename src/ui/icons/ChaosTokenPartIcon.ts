import chaosTokenPartGlyphMap from '@/content/glyphs/chaosTokenPartGlyphMap.json';
import { createIconSetFromIcoMoon } from './iconSet';

/** The layers that chaos tokens are made of. */
export const ChaosTokenPartIcon = createIconSetFromIcoMoon(chaosTokenPartGlyphMap);
