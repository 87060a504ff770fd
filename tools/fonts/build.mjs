// Writes the icon fonts and their glyph maps. Run it after a change in glyphs.json.
import { writeFileSync } from 'node:fs';
import { makeFonts } from './fonts.mjs';

const files = makeFonts();
for (const [path, bytes] of files) writeFileSync(path, bytes);
console.log(`${files.size} files written`);
