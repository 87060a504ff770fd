// The symbols of encounter sets, scenarios, campaigns and packs: one font for each cycle or group of products.
// Only `EncounterIcon` draws with them.
import aliceGlyphMap from '@/content/glyphs/aliceGlyphMap.json';
import carcosaGlyphMap from '@/content/glyphs/carcosaGlyphMap.json';
import circleUndoneGlyphMap from '@/content/glyphs/circleUndoneGlyphMap.json';
import coreGlyphMap from '@/content/glyphs/coreGlyphMap.json';
import cyclopeanGlyphMap from '@/content/glyphs/cyclopeanGlyphMap.json';
import darkMatterGlyphMap from '@/content/glyphs/darkMatterGlyphMap.json';
import dreamGlyphMap from '@/content/glyphs/dreamGlyphMap.json';
import dunwichGlyphMap from '@/content/glyphs/dunwichGlyphMap.json';
import edgeGlyphMap from '@/content/glyphs/edgeGlyphMap.json';
import forgottenGlyphMap from '@/content/glyphs/forgottenGlyphMap.json';
import hemlockGlyphMap from '@/content/glyphs/hemlockGlyphMap.json';
import innsmouthGlyphMap from '@/content/glyphs/innsmouthGlyphMap.json';
import scarletGlyphMap from '@/content/glyphs/scarletGlyphMap.json';
import standaloneGlyphMap from '@/content/glyphs/standaloneGlyphMap.json';
import { createIconSetFromIcoMoon } from './iconSet';

/**
 * Besides its own codes, this set draws the fallback for unknown ones, so its glyph "core" has to
 * stay. The family of each set here, such as enccore, must also be a key of ICON_FONTS in
 * fonts.ts, or the font is never loaded under that name.
 */
export const CoreIcon = createIconSetFromIcoMoon(coreGlyphMap);
export const DunwichIcon = createIconSetFromIcoMoon(dunwichGlyphMap);
export const CarcosaIcon = createIconSetFromIcoMoon(carcosaGlyphMap);
export const ForgottenIcon = createIconSetFromIcoMoon(forgottenGlyphMap);
export const CircleUndoneIcon = createIconSetFromIcoMoon(circleUndoneGlyphMap);
export const DreamIcon = createIconSetFromIcoMoon(dreamGlyphMap);
/**
 * Many codes with a leading z share the glyph of the code without it, as zrttic does with rttic.
 */
export const InnsmouthIcon = createIconSetFromIcoMoon(innsmouthGlyphMap);
export const EdgeIcon = createIconSetFromIcoMoon(edgeGlyphMap);
/**
 * Holds both "bermuda" and "bermuda_2": the code bermuda takes the second, bermuda_triangle the
 * first.
 */
export const ScarletIcon = createIconSetFromIcoMoon(scarletGlyphMap);
export const HemlockIcon = createIconSetFromIcoMoon(hemlockGlyphMap);
/**
 * Several codes can share one glyph here: hoth, bob, promo and others all draw "novella".
 */
export const StandaloneIcon = createIconSetFromIcoMoon(standaloneGlyphMap);
export const DarkMatterIcon = createIconSetFromIcoMoon(darkMatterGlyphMap);
export const AliceIcon = createIconSetFromIcoMoon(aliceGlyphMap);
export const CyclopeanIcon = createIconSetFromIcoMoon(cyclopeanGlyphMap);
