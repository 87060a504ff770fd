// Fails when the stored icon fonts or glyph maps aren't what glyphs.json makes.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { makeFonts } from './fonts.mjs';

const files = makeFonts();
const stale = [...files]
  .filter(([path, bytes]) => !existsSync(path) || !readFileSync(path).equals(bytes))
  .map(([path]) => path);
for (const folder of ['assets/fonts', 'src/content/glyphs']) {
  for (const name of readdirSync(folder)) if (!files.has(`${folder}/${name}`)) stale.push(`${folder}/${name}`);
}
if (stale.length) {
  console.error(`Icon fonts are out of date (run "node tools/fonts/build.mjs"): ${stale.join(', ')}`);
  process.exit(1);
}
