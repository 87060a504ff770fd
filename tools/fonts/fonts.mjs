// Makes the icon fonts and their glyph maps from the outlines and icons that glyphs.json names.
import { readFileSync } from 'node:fs';
import svg2ttf from 'svg2ttf';
import SvgPath from 'svgpath';
import { outlineOf } from './outlines.mjs';
import { EM } from './paths.mjs';

const ASCENT = 960;
const DESCENT = ASCENT - EM;

/** Every file that the fonts consist of: its path from the project's root, and its bytes. */
export function makeFonts() {
  const { fonts } = JSON.parse(readFileSync(new URL('glyphs.json', import.meta.url), 'utf8'));
  const files = new Map();
  for (const [family, { map, glyphs }] of Object.entries(fonts)) {
    const codes = new Set(Object.values(glyphs).map((glyph) => glyph.code));
    if (codes.size !== Object.keys(glyphs).length) throw new Error(`${family}: a code stands twice`);
    files.set(`assets/fonts/${family}.ttf`, fontFile(family, glyphs));
    files.set(`src/content/glyphs/${map}.json`, Buffer.from(glyphMap(family, glyphs)));
  }
  return files;
}

function fontFile(family, glyphs) {
  const body = Object.entries(glyphs).map(([name, glyph]) => {
    const d = new SvgPath(outlineOf(glyph)).scale(1, -1).translate(0, ASCENT).round(0);
    return `<glyph glyph-name="${name}" unicode="&#${glyph.code};" horiz-adv-x="${glyph.width ?? EM}" d="${d}"/>`;
  });
  const face = `<font-face font-family="${family}" units-per-em="${EM}" ascent="${ASCENT}" descent="${DESCENT}"/>`;
  const font = `<font id="${family}" horiz-adv-x="${EM}">${face}<missing-glyph horiz-adv-x="${EM}"/>${body.join('')}</font>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg"><defs>${font}</defs></svg>`;
  // Without ts the file would hold the time of the run.
  const options = { ts: 0, version: '1.0', description: 'icon font', url: '', copyright: 'see the notices file' };
  return withoutLineGap(Buffer.from(svg2ttf(svg, options).buffer));
}

/** svg2ttf asks for 9 % between lines, which makes the text box of an icon higher than its size. */
function withoutLineGap(font) {
  const entries = Array.from({ length: font.readUInt16BE(4) }, (_, i) => 12 + i * 16);
  const entry = Object.fromEntries(entries.map((at) => [font.toString('latin1', at, at + 4), at]));
  const checksum = (from, length) => {
    let sum = 0;
    for (let at = from; at < from + length; at += 4) sum = (sum + font.readUInt32BE(at)) >>> 0;
    return sum;
  };
  const os2 = font.readUInt32BE(entry['OS/2'] + 8);
  font.writeInt16BE(0, os2 + 72);
  font.writeUInt16BE(ASCENT, os2 + 74);
  font.writeUInt16BE(-DESCENT, os2 + 76);
  font.writeUInt32BE(checksum(os2, font.readUInt32BE(entry['OS/2'] + 12)), entry['OS/2'] + 4);
  const adjustment = font.readUInt32BE(entry.head + 8) + 8;
  font.writeUInt32BE(0, adjustment);
  font.writeUInt32BE((0xb1b0afba - checksum(0, font.length)) >>> 0, adjustment);
  return font;
}

/** The "selection" document of the font, without the outlines: nothing reads them there. */
function glyphMap(family, glyphs) {
  const icons = Object.entries(glyphs).map(([name, { code }], id) => {
    const entry = JSON.stringify({ properties: { order: id + 1, id, name, prevSize: 32, code } }, null, 2);
    const line = `    ${entry.replace(/\n\s*/g, ' ')}`;
    return line.length < 120 ? line : entry.replace(/^/gm, '    ');
  });
  return `{
  "IcoMoonType": "selection",
  "icons": [
${icons.join(',\n')}
  ],
  "height": ${EM},
  "metadata": { "name": "${family}" },
  "preferences": {
    "fontPref": {
      "prefix": "${family}",
      "metadata": { "fontFamily": "${family}", "majorVersion": 1, "minorVersion": 0 },
      "metrics": { "emSize": ${EM}, "baseline": 6.25, "whitespace": 50 }
    }
  }
}
`;
}
