// The outline of a glyph as glyphs.json describes it.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import * as fontkit from 'fontkit';
import SvgPath from 'svgpath';
import { cut, EM, fit, union } from './paths.mjs';

const require = createRequire(import.meta.url);

/**
 * The square fills all 1024 units, with corners of radius 160.
 */
const ROUNDED_SQUARE =
  'M160 0H864A160 160 0 0 1 1024 160V864A160 160 0 0 1 864 1024H160A160 160 0 0 1 0 864V160A160 160 0 0 1 160 0Z';
/**
 * The inner circle has radius 440 and runs against the outer one of 512, so the band between them
 * is 72 wide and the middle stays open.
 */
const RING = 'M0 512A512 512 0 0 1 1024 512A512 512 0 0 1 0 512ZM72 512A440 440 0 0 0 952 512A440 440 0 0 0 72 512Z';

/**
 * A ready outline in `d` wins, whatever `form` says.
 */
export function outlineOf({ d, form, from, text }) {
  if (d) return d;
  switch (form) {
    case 'grid':
      return icon(from);
    case 'fit':
      return fit(icon(from), [16, 16, 992, 992]);
    case 'tile':
      return cut(ROUNDED_SQUARE, fit(icon(from), [80, 80, 864, 864]));
    case 'initials':
      // The box is centred, as 190 + 644 + 190 = 1024, and its corners lie about 408 from the
      // middle, inside the ring's inner radius of 440.
      return union(RING, fit(letters(text), [190, 262, 644, 500]));
    default:
      throw new Error(`unknown form "${form}"`);
  }
}

/** An icon such as "mdi:book" or "game-icons:ghost": all these packages hold filled shapes only. */
export function icon(id) {
  const [set, name] = id.split(':');
  const { body, size } = set === 'mdi' ? materialDesign(name) : iconify(set, name);
  if (!body) throw new Error(`no icon "${id}"`);
  // The space before `d=` keeps an attribute such as `id=` from matching. Several paths become one
  // outline.
  const d = [...body.matchAll(/<path\b[^>]*? d="([^"]+)"/g)].map((path) => path[1]).join('');
  return new SvgPath(d)
    .abs()
    .unarc()
    .scale(EM / size)
    .round(1)
    .toString();
}

const materialDesign = (name) => ({
  body: readFileSync(require.resolve(`@mdi/svg/svg/${name}.svg`), 'utf8'),
  size: 24,
});

function iconify(set, name) {
  const { icons, width } = require(`@iconify-json/${set}/icons.json`);
  // An unknown name leaves the body undefined, which `icon` turns into its error.
  return { body: icons[name]?.body, size: width };
}

/** Letters or digits as one outline. */
export function letters(text) {
  const face = fontkit.create(
    readFileSync(require.resolve('@expo-google-fonts/roboto-slab/700Bold/RobotoSlab_700Bold.ttf')),
  );
  const { glyphs, positions } = face.layout(text);
  let x = 0;
  const outlines = glyphs.map((glyph, i) => {
    // Fonts count y upward, so the glyph is mirrored after it moves to its place in the line.
    // Units stay those of the font; `outlineOf` scales the result with `fit`.
    const d = new SvgPath(glyph.path.toSVG()).translate(x, 0).scale(1, -1).toString();
    x += positions[i].xAdvance;
    return d;
  });
  return union(outlines.join(''));
}
