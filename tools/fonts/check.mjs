// Fails when the stored icon fonts and glyph maps aren't what glyphs.json makes, or when a glyph is empty or too large.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import * as fontkit from 'fontkit';
import { makeFonts } from './fonts.mjs';

const files = makeFonts();
const faults = [];

const stored = ['assets/fonts', 'src/content/glyphs'].flatMap((folder) =>
  readdirSync(folder).map((name) => `${folder}/${name}`),
);
const stale = [...new Set([...files.keys(), ...stored])].filter(
  (path) => !files.has(path) || !existsSync(path) || !readFileSync(path).equals(files.get(path)),
);
if (stale.length) faults.push(`Out of date, run "node tools/fonts/build.mjs": ${stale.join(', ')}`);

for (const [path, bytes] of files) {
  if (!path.endsWith('.json')) continue;
  const { icons, preferences } = JSON.parse(bytes);
  const family = preferences.fontPref.metadata.fontFamily;
  const font = fontkit.create(files.get(`assets/fonts/${family}.ttf`));
  // iOS knows a font by the name in its file.
  if (font.familyName !== family || font.postscriptName !== family) faults.push(`${family}: another name in the file`);
  for (const { properties } of icons) {
    const { bbox, advanceWidth } = font.glyphForCodePoint(properties.code);
    if (!(bbox.width > 0)) faults.push(`${family}: no outline for "${properties.name}"`);
    // Android cuts off what leaves the box of a text; browsers don't, so nobody would see it there.
    const overhang = Math.max(-bbox.minX, bbox.maxX - advanceWidth, bbox.maxY - font.ascent, font.descent - bbox.minY);
    if (overhang > 2) faults.push(`${family}: "${properties.name}" reaches out of its box`);
  }
}

if (faults.length) {
  console.error(faults.join('\n'));
  process.exit(1);
}
