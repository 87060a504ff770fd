/*
 * Checks encounterGlyph on codes that are renamed, differ in case, are empty or are inherited
 * object names, then checks the whole table for glyph names that their icon set lacks.
 */
import { ENCOUNTER_GLYPHS, encounterGlyph } from './encounterGlyphs';

// The first two rows show that a rename is one step: eoep stops at the glyph eoe, although eoe is
// itself a code with another glyph.
test.each([
  ['eoe', 'encedge', 'eoe_campaign'],
  ['eoep', 'encedge', 'eoe'],
  ['bermuda', 'encscarlet', 'bermuda_2'],
  ['venice', 'encstandalone', 'carnevale'],
  ['venice_it', 'encscarlet', 'venice'],
  ['ghouls_of_umôrdhoth', 'enccore', 'ghouls_of_umrdhoth'],
  ["k'n-yan", 'encforgotten', 'knyan'],
  ['zcu', 'app', 'logo'],
  ['DWL', 'enccore', 'core'],
  ['', 'enccore', 'core'],
  ['constructor', 'enccore', 'core'],
])('the code "%s" draws %s "%s"', (code, family, glyph) => {
  const [icons, name] = encounterGlyph(code);
  expect([icons.family, name]).toEqual([family, glyph]);
});

test('every code has its glyph', () => {
  // Counts distinct codes, so a new code raises the number, and a code listed twice adds only one.
  expect(ENCOUNTER_GLYPHS.size).toBe(701);
  const missing = [...ENCOUNTER_GLYPHS].filter(([, [icons, name]]) => !icons.glyphs.has(name));
  // Comparing lists instead of lengths makes a failure print the codes whose glyph is missing.
  expect(missing.map(([code]) => code)).toEqual([]);
});
