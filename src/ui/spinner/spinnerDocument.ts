import type { LottieDocument } from './colorizeLottie';

/**
 * The animation of the loading spinner: five cards around a token step on to the next one's place, hopping one after
 * the other. The whole is 100 units wide; a loop ends as it began, with every card one place further.
 */
const CARDS = 5;
const FRAMES = 90;
const SLOT = 360 / CARDS;

const still = (k: number | number[]) => ({ a: 0, k });
/** Values at given frames, with a soft start and end between them. */
const moving = (...keys: [frame: number, ...value: number[]][]) => ({
  a: 1,
  k: keys.map(([t, ...s]) => ({ t, s, o: { x: [0.5], y: [0] }, i: { x: [0.5], y: [1] } })),
});

const transform = (changes: object) => ({
  o: still(100),
  r: still(0),
  p: still([50, 50, 0]),
  a: still([0, 0, 0]),
  s: still([100, 100, 100]),
  ...changes,
});
const group = (...it: object[]) => ({
  ty: 'gr',
  it: [
    ...it,
    {
      ty: 'tr',
      p: still([0, 0]),
      a: still([0, 0]),
      s: still([100, 100]),
      r: still(0),
      o: still(100),
      sk: still(0),
      sa: still(0),
    },
  ],
});
const box = (width: number, height: number, corner: number) => ({
  ty: 'rc',
  d: 1,
  s: still([width, height]),
  p: still([0, 0]),
  r: still(corner),
});
const disc = (size: number) => ({ ty: 'el', d: 1, s: still([size, size]), p: still([0, 0]) });
const fill = (...rgb: number[]) => ({ ty: 'fl', c: still([...rgb, 1]), o: still(100), r: 1 });
const line = (width: number) => ({ ty: 'st', c: still([0, 0, 0, 1]), o: still(100), w: still(width), lc: 2, lj: 2 });

const layer = (ind: number, ks: object, rest: object) => ({
  ddd: 0,
  ind,
  sr: 1,
  ks,
  ao: 0,
  ip: 0,
  op: FRAMES,
  st: 0,
  bm: 0,
  ...rest,
});

/** The back of a card with its mark. Ground and outline take the theme's colours. */
function card(i: number) {
  const back = group(group(disc(7), fill(0.61, 0.61, 0.61)), box(19, 27, 3.5));
  const start = 10 + 9 * i;
  const hop = transform({ p: moving([start, 50, 20, 0], [start + 16, 50, 17, 0], [start + 34, 50, 20, 0]) });
  const shapes = i === 3 ? [group(back, fill(1, 1, 1)), line(5)] : [group(back, fill(1, 1, 1), line(5))];
  return { id: `card${i}`, layers: [layer(1, hop, { ty: 4, shapes })] };
}

const placed = (i: number) =>
  layer(i < 4 ? i + 1 : 6, transform({ a: still([50, 50, 0]), r: moving([0, i * SLOT], [FRAMES, (i + 1) * SLOT]) }), {
    ty: 0,
    refId: `card${i}`,
    w: 100,
    h: 100,
  });

const token = layer(5, transform({ s: moving([0, 100, 100, 100], [45, 78, 78, 100], [FRAMES, 100, 100, 100]) }), {
  ty: 4,
  shapes: [group(disc(18), fill(1, 1, 1), line(5))],
});

export const spinnerDocument: LottieDocument = {
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: FRAMES,
  w: 100,
  h: 100,
  ddd: 0,
  assets: Array.from({ length: CARDS }, (_, i) => card(i)),
  layers: [placed(0), placed(1), placed(2), placed(3), token, placed(4)],
};

/** Where the document holds the ground and the outline of each figure. */
export const GROUND_PATHS = [
  ...Array.from({ length: CARDS }, (_, i) => `assets.${i}.layers.0.shapes.0.it.1.c.k`),
  'layers.4.shapes.0.it.1.c.k',
];
export const OUTLINE_PATHS = [
  ...Array.from({ length: CARDS }, (_, i) => `assets.${i}.layers.0.shapes.${i === 3 ? '1' : '0.it.2'}.c.k`),
  'layers.4.shapes.0.it.2.c.k',
];
