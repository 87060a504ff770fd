// Outline kit: SVG path text in, SVG path text out, on a 1024 square (y downward).
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import CanvasKitInit from 'canvaskit-wasm';
import * as fontkit from 'fontkit';
import SvgPath from 'svgpath';

const require = createRequire(import.meta.url);
export const CK = await CanvasKitInit();
export const EM = 1024;

const path = (d) => {
  // arcs become cubics first, so that Skia never sees conics in them
  const p = CK.Path.MakeFromSVGString(new SvgPath(d).abs().unshort().unarc().toString());
  if (!p) throw new Error('bad path: ' + d.slice(0, 60));
  return p;
};
/**
 * One decimal is kept, and the plus turns the text back into a number, so 12.04 is written as 12
 * and not as 12.0.
 */
const n = (v) => +v.toFixed(1);
/** contours of a Skia path: {p0, segs: [[x1,y1,…,x,y]]}; conics become one cubic each (toSVGString would give 32 quads) */
function contours(path) {
  const c = path.toCmds(),
    out = [];
  let cur,
    x = 0,
    y = 0;
  const add = (s) => {
    if (cur) {
      cur.segs.push(s);
      [x, y] = s.slice(-2);
    }
  };
  // The commands lie in one flat list, each verb followed by its coordinates, so every branch must
  // step over exactly its own numbers. A close verb has none and falls to the last branch; `toD`
  // closes each contour itself.
  for (let i = 0; i < c.length; ) {
    const v = c[i];
    if (v === CK.MOVE_VERB) {
      cur = { p0: [c[i + 1], c[i + 2]], segs: [] };
      out.push(cur);
      [x, y] = cur.p0;
      i += 3;
    } else if (v === CK.LINE_VERB) {
      add([c[i + 1], c[i + 2]]);
      i += 3;
    } else if (v === CK.QUAD_VERB) {
      add([...c.slice(i + 1, i + 5)]);
      i += 5;
    } else if (v === CK.CONIC_VERB) {
      // Raises the conic with weight w to a cubic by moving both control points the share k
      // towards the conic's own. For a quarter circle w is about 0.7071, so k = 2.8284 / 5.1213 =
      // 0.5523, the usual value for circles.
      const [x1, y1, x2, y2, w] = c.slice(i + 1, i + 6),
        k = (4 * w) / (3 * (1 + w));
      add([x + k * (x1 - x), y + k * (y1 - y), x2 + k * (x1 - x2), y2 + k * (y1 - y2), x2, y2]);
      i += 6;
    } else if (v === CK.CUBIC_VERB) {
      add([...c.slice(i + 1, i + 7)]);
      i += 7;
    } else i += 1;
  }
  return out.filter((k) => k.segs.length > 1);
}
/**
 * Turns a contour into a polygon, with one point for a line and eight for a curve. It serves only
 * the tests for area and position; the curves themselves are written out unchanged.
 */
function flat({ p0, segs }) {
  const pts = [p0];
  let [x, y] = p0;
  for (const s of segs) {
    const m = s.length === 2 ? 1 : 8;
    for (let i = 1; i <= m; i++) {
      const t = i / m,
        u = 1 - t;
      pts.push(
        s.length === 2
          ? s
          : s.length === 4
            ? [u * u * x + 2 * u * t * s[0] + t * t * s[2], u * u * y + 2 * u * t * s[1] + t * t * s[3]]
            : [
                u ** 3 * x + 3 * u * u * t * s[0] + 3 * u * t * t * s[2] + t ** 3 * s[4],
                u ** 3 * y + 3 * u * u * t * s[1] + 3 * u * t * t * s[3] + t ** 3 * s[5],
              ],
      );
    }
    [x, y] = s.slice(-2);
  }
  return pts;
}
/**
 * Signed area by the shoelace formula. With y downward it is positive for a contour that runs
 * clockwise on the screen: (0,0), (1,0), (1,1), (0,1) gives 1.
 */
const areaOf = (p) =>
  p.reduce((a, [x, y], i) => {
    const [X, Y] = p[(i + 1) % p.length];
    return a + (x * Y - X * y) / 2;
  }, 0);
const inside = (p, [x, y]) => {
  let r = false;
  for (let i = 0, j = p.length - 1; i < p.length; j = i++) {
    const [a, b] = p[i],
      [c, d] = p[j];
    // Flips for each edge that a ray to the right crosses. The first condition also leaves out
    // level edges, so the division never has zero below it.
    if (b > y !== d > y && x < ((c - a) * (y - b)) / (d - b) + a) r = !r;
  }
  return r;
};
function reversed({ p0, segs }) {
  const pts = [p0, ...segs.map((s) => s.slice(-2))],
    out = [];
  for (let i = segs.length - 1; i >= 0; i--) {
    const ctl = [];
    // Control points are taken from last to first, so a cubic from p with x1 y1, x2 y2 becomes one
    // back to p with x2 y2, x1 y1.
    for (let k = segs[i].length - 4; k >= 0; k -= 2) ctl.push(segs[i][k], segs[i][k + 1]);
    out.push([...ctl, ...pts[i]]);
  }
  return { p0: pts.at(-1), segs: out };
}
/** path text for a font: outer contours one way round, holes the other (Skia gives even-odd, its makeAsWinding fails at times) */
export function toD(path, evenOdd = true) {
  let cs = contours(path);
  if (evenOdd) {
    const f = cs.map(flat);
    cs = cs.map((c, i) => {
      // Takes up to nine points spread over the contour: of 20 points every third, which makes
      // seven. The majority decides below, so a few points on a shared edge don't spoil the
      // result.
      const probe = f[i].filter((_, k) => k % Math.ceil(f[i].length / 9) === 0);
      let depth = 0;
      for (let j = 0; j < f.length; j++)
        if (j !== i && probe.filter((q) => inside(f[j], q)).length * 2 > probe.length) depth++;
      // Even depth means an outer contour and needs positive area, odd depth means a hole and
      // needs negative area. In a ring the inner circle has depth 1 and is turned round if it runs
      // like the outer one.
      return areaOf(f[i]) > 0 === (depth % 2 === 0) ? c : reversed(c);
    });
  }
  return cs
    .map(
      (c) =>
        `M${c.p0.map(n).join(' ')}` +
        c.segs.map((s) => (s.length === 2 ? 'L' : s.length === 4 ? 'Q' : 'C') + s.map(n).join(' ')).join('') +
        'Z',
    )
    .join('');
}
// every result is drawn small and compared with the same thing made by painting
const P = 96,
  surface = CK.MakeSurface(P, P),
  paint = new CK.Paint();
paint.setAntiAlias(true);
const BLEND = { Union: 'SrcOver', Difference: 'DstOut', Intersect: 'DstIn' };
function draw(...layers) {
  const c = surface.getCanvas();
  c.clear(CK.TRANSPARENT);
  c.save();
  c.scale(P / EM, P / EM);
  for (const [p, mode] of layers) {
    // Drawn directly, DstIn would change only the pixels under the path and leave the rest
    // standing. The path is painted on a layer instead, and the whole layer is blended. The shared
    // paint must have the mode set before `saveLayer` and reset before the path is drawn.
    if (mode === 'DstIn') c.saveLayer((paint.setBlendMode(CK.BlendMode.DstIn), paint));
    paint.setBlendMode(CK.BlendMode[mode === 'DstIn' ? 'SrcOver' : mode]);
    c.drawPath(p, paint);
    if (mode === 'DstIn') c.restore();
  }
  c.restore();
  surface.flush();
  return c.readPixels(0, 0, {
    width: P,
    height: P,
    colorType: CK.ColorType.RGBA_8888,
    alphaType: CK.AlphaType.Unpremul,
    colorSpace: CK.ColorSpace.SRGB,
  });
}
const unlike = (x, y) => {
  let n = 0;
  // Compares only the alpha bytes. Differences up to 110 of 255 pass, which leaves room for soft
  // edges.
  for (let i = 3; i < x.length; i += 4) if (Math.abs(x[i] - y[i]) > 110) n++;
  return n;
};
function op(a, b, kind) {
  const r = CK.Path.MakeFromOp(path(a), path(b), CK.PathOp[kind]),
    d = r && toD(r);
  const off = r ? unlike(draw([path(d), 'SrcOver']), draw([path(a), 'SrcOver'], [path(b), BLEND[kind]])) : -1;
  // Up to 12 of the 96 × 96 pixels may differ. The error carries the count in `n`, or -1 when Skia
  // returned no path at all.
  if (off < 0 || off > 12) throw Object.assign(new Error('path operation went wrong'), { n: off });
  return d;
}
/**
 * Starts from an empty path, so even a single argument passes through `op` and comes out with its
 * overlaps merged and its contours directed.
 */
export const union = (...d) => d.filter(Boolean).reduce((a, b) => op(a, b, 'Union'), 'M0 0Z');
export const cut = (a, ...b) => b.reduce((x, y) => op(x, y, 'Difference'), a);
export const both = (a, b) => op(a, b, 'Intersect');
/**
 * A stroke's outline may overlap itself, where even-odd counting would open holes. So `toD` keeps
 * the directions as they are, and `union` then merges the overlaps.
 */
export const stroke = (d, width, cap = 'Round', join = 'Round') =>
  union(toD(path(d).makeStroked({ width, cap: CK.StrokeCap[cap], join: CK.StrokeJoin[join] }), false));
export const bounds = (d) => {
  const b = path(d).computeTightBounds();
  return [b[0], b[1], b[2] - b[0], b[3] - b[1]];
};
export const move = (d, f) => f(new SvgPath(d)).round(1).toString();
/** scales d (keeping its shape) so that its ink fills the box x y w h, centred */
export function fit(d, [x, y, w, h]) {
  // The smaller ratio wins, so nothing leaves the box: ink of 100 × 50 in a box of 992 × 992 is
  // scaled by 9.92 to 992 × 496 and centred in height.
  const [bx, by, bw, bh] = bounds(d),
    s = Math.min(w / bw, h / bh);
  return move(d, (p) =>
    p
      .translate(-bx - bw / 2, -by - bh / 2)
      .scale(s)
      .translate(x + w / 2, y + h / 2),
  );
}
const K = 0.5522847;
export const circle = (cx, cy, r) => {
  const k = K * r;
  return `M${cx} ${cy - r}C${cx + k} ${cy - r} ${cx + r} ${cy - k} ${cx + r} ${cy}C${cx + r} ${cy + k} ${cx + k} ${cy + r} ${cx} ${cy + r}C${cx - k} ${cy + r} ${cx - r} ${cy + k} ${cx - r} ${cy}C${cx - r} ${cy - k} ${cx - k} ${cy - r} ${cx} ${cy - r}Z`;
};
/**
 * The width is taken inwards from r: radius 512 and width 72 leave a hole of radius 440.
 */
export const ring = (cx, cy, r, w) => cut(circle(cx, cy, r), circle(cx, cy, r - w));
export const poly = (...pts) => 'M' + pts.map((p) => p.join(' ')).join('L') + 'Z';
export const ngon = (k, cx, cy, r, turn = -90) =>
  poly(
    ...Array.from({ length: k }, (_, i) => {
      const a = ((turn + (i * 360) / k) * Math.PI) / 180;
      return [n(cx + r * Math.cos(a)), n(cy + r * Math.sin(a))];
    }),
  );
export const rect = (x, y, w, h) => poly([x, y], [x + w, y], [x + w, y + h], [x, y + h]);

const sets = {};
/** "game-icons:ghost", "mdi:book", "simple-icons:discord" -> its path on the 1024 square (all three sets hold filled paths only) */
export function icon(id) {
  const [set, name] = id.split(':');
  // The `mdi` icons are read from single SVG files drawn 24 wide, so they grow by 1024 / 24. The
  // other sets come from one JSON file each, which is loaded once and kept in `sets`.
  const s = set === 'mdi' ? { width: 24 } : (sets[set] ??= require(`@iconify-json/${set}/icons.json`));
  const body = set === 'mdi' ? readFileSync(require.resolve(`@mdi/svg/svg/${name}.svg`), 'utf8') : s.icons[name]?.body;
  if (!body) throw new Error('no icon ' + id);
  const d = [...body.matchAll(/<path\b[^>]*? d="([^"]+)"/g)].map((m) => m[1]).join('');
  return move(d, (p) =>
    p
      .abs()
      .unarc()
      .scale(EM / (s.width ?? s.height ?? 16)),
  );
}

const faces = {};
/** letters or digits as one path, from Roboto Slab (Apache-2.0) */
export function text(s, weight = '700Bold') {
  const f = (faces[weight] ??= fontkit.create(
    readFileSync(require.resolve(`@expo-google-fonts/roboto-slab/${weight}/RobotoSlab_${weight}.ttf`)),
  ));
  const run = f.layout(s);
  let x = 0,
    d = '';
  run.glyphs.forEach((g, i) => {
    const dx = x;
    // Font outlines have y upward, so they are mirrored, which puts the letters above y = 0. A
    // glyph without an outline, such as a space, adds only its advance. The result stays in font
    // units; callers scale it with `fit`.
    d += new SvgPath(g.path.toSVG() || 'M0 0').translate(dx, 0).scale(1, -1).toString();
    x += run.positions[i].xAdvance;
  });
  return union(d);
}
export const roundRect = (x, y, w, h, r) => {
  // Distance of the control points from the corner, not from the start of the curve: a radius of
  // 160 gives about 71.6. The radius must not exceed half the shorter side.
  const k = r * (1 - K);
  return `M${x + r} ${y}H${x + w - r}C${x + w - k} ${y} ${x + w} ${y + k} ${x + w} ${y + r}V${y + h - r}C${x + w} ${y + h - k} ${x + w - k} ${y + h} ${x + w - r} ${y + h}H${x + r}C${x + k} ${y + h} ${x} ${y + h - k} ${x} ${y + h - r}V${y + r}C${x} ${y + k} ${x + k} ${y} ${x + r} ${y}Z`;
};

/** the forms that glyph-sources.json names */
export const emblem = {
  grid: (d) => d,
  fit: (d) => fit(d, [16, 16, 992, 992]),
  tile: (d) => cut(roundRect(0, 0, 1024, 1024, 160), fit(d, [80, 80, 864, 864])),
  // The text box is centred on 512, 512. Its corners lie about 408 from there, inside the ring's
  // inner radius of 440, so the letters can't touch the ring.
  initials: (s) => union(ring(512, 512, 512, 72), fit(text(s), [190, 262, 644, 500])),
};
