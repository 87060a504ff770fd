// Arithmetic on outlines. They go in and come out as SVG path text on a square of 1024 units, y downward.
import CanvasKitInit from 'canvaskit-wasm';
import SvgPath from 'svgpath';

export const EM = 1024;

const CK = await CanvasKitInit();

export const union = (...outlines) => outlines.reduce((a, b) => combine(a, b, 'Union'), 'M0 0Z');

/** The first outline without the others. */
export const cut = (outline, ...others) => others.reduce((a, b) => combine(a, b, 'Difference'), outline);

/** The outline of a line drawn along a path. */
export function stroke(d, width, cap = 'Round', join = 'Round') {
  const line = toSkia(d).makeStroked({ width, cap: CK.StrokeCap[cap], join: CK.StrokeJoin[join] });
  return union(pathText(contoursOf(line)));
}

/** Scales an outline, keeping its shape, until its ink fills a box; it stands in the middle. */
export function fit(d, [x, y, width, height]) {
  const [left, top, right, bottom] = toSkia(d).computeTightBounds();
  return new SvgPath(d)
    .translate(-(left + right) / 2, -(top + bottom) / 2)
    .scale(Math.min(width / (right - left), height / (bottom - top)))
    .translate(x + width / 2, y + height / 2)
    .round(1)
    .toString();
}

function toSkia(d) {
  // Arcs become cubics first, so that Skia never makes conics of them.
  const path = CK.Path.MakeFromSVGString(new SvgPath(d).abs().unshort().unarc().toString());
  if (!path) throw new Error(`not a path: ${d.slice(0, 60)}`);
  return path;
}

function combine(a, b, kind) {
  const path = CK.Path.MakeFromOp(toSkia(a), toSkia(b), CK.PathOp[kind]);
  const d = path && pathText(windHoles(contoursOf(path)));
  // Skia now and then fills a hole or loses a piece: what comes out must look like the same thing made by painting.
  const painted = paint([a, 'SrcOver'], [b, kind === 'Union' ? 'SrcOver' : 'DstOut']);
  if (!path || differences(paint([d, 'SrcOver']), painted) > 12) throw new Error(`${kind} of two outlines went wrong`);
  return d;
}

/** A contour is its start and its segments; a segment lists its control points and its end. */
function contoursOf(path) {
  const commands = path.toCmds();
  const contours = [];
  let x = 0;
  let y = 0;
  for (let i = 0; i < commands.length; ) {
    const verb = commands[i];
    const length =
      { [CK.MOVE_VERB]: 2, [CK.LINE_VERB]: 2, [CK.QUAD_VERB]: 4, [CK.CONIC_VERB]: 5, [CK.CUBIC_VERB]: 6 }[verb] ?? 0;
    let points = [...commands.slice(i + 1, i + 1 + length)];
    i += 1 + length;
    if (length === 0) continue;
    if (verb === CK.MOVE_VERB) {
      contours.push({ start: points, segments: [] });
    } else {
      if (verb === CK.CONIC_VERB) points = cubicOf(x, y, ...points);
      contours.at(-1).segments.push(points);
    }
    [x, y] = points.slice(-2);
  }
  return contours.filter(({ segments }) => segments.length > 1);
}

/** One cubic comes close enough to a conic; Skia's own path text has 32 curves for each. */
function cubicOf(x, y, x1, y1, x2, y2, weight) {
  const k = (4 * weight) / (3 * (1 + weight));
  return [x + k * (x1 - x), y + k * (y1 - y), x2 + k * (x1 - x2), y2 + k * (y1 - y2), x2, y2];
}

/** Fonts want outer contours one way round and holes the other; Skia leaves the direction open. */
function windHoles(contours) {
  const polygons = contours.map(polygonOf);
  return contours.map((contour, i) => {
    const polygon = polygons[i];
    const probes = polygon.filter((_, k) => k % Math.ceil(polygon.length / 9) === 0);
    const around = polygons.filter(
      (other) => other !== polygon && probes.filter((point) => isInside(other, point)).length * 2 > probes.length,
    );
    const isHole = around.length % 2 === 1;
    return areaOf(polygon) > 0 === isHole ? reversed(contour) : contour;
  });
}

function polygonOf({ start, segments }) {
  const points = [start];
  let from = start;
  for (const segment of segments) {
    const steps = segment.length === 2 ? 1 : 8;
    for (let i = 1; i <= steps; i++) points.push(pointOn([...from, ...segment], i / steps));
    from = segment.slice(-2);
  }
  return points;
}

/** The point at t of a curve of any degree. */
function pointOn(curve, t) {
  if (curve.length === 2) return curve;
  return pointOn(
    curve.slice(2).map((value, i) => curve[i] + (value - curve[i]) * t),
    t,
  );
}

function areaOf(polygon) {
  let area = 0;
  polygon.forEach(([x, y], i) => {
    const [x2, y2] = polygon[(i + 1) % polygon.length];
    area += (x * y2 - x2 * y) / 2;
  });
  return area;
}

function isInside(polygon, [x, y]) {
  let inside = false;
  polygon.forEach(([x1, y1], i) => {
    const [x2, y2] = polygon.at(i - 1);
    if (y1 > y !== y2 > y && x < ((x2 - x1) * (y - y1)) / (y2 - y1) + x1) inside = !inside;
  });
  return inside;
}

function reversed({ start, segments }) {
  const ends = [start, ...segments.map((segment) => segment.slice(-2))];
  const back = segments.map((segment, i) => {
    const controls = [];
    for (let k = segment.length - 4; k >= 0; k -= 2) controls.push(segment[k], segment[k + 1]);
    return [...controls, ...ends[i]];
  });
  return { start: ends.at(-1), segments: back.reverse() };
}

function pathText(contours) {
  const text = (points) => points.map((value) => +value.toFixed(1)).join(' ');
  const letter = { 2: 'L', 4: 'Q', 6: 'C' };
  return contours
    .map(({ start, segments }) => `M${text(start)}${segments.map((s) => letter[s.length] + text(s)).join('')}Z`)
    .join('');
}

const SIDE = 96;
const surface = CK.MakeSurface(SIDE, SIDE);

/** The pixels of outlines painted over each other. */
function paint(...layers) {
  const canvas = surface.getCanvas();
  const brush = new CK.Paint();
  brush.setAntiAlias(true);
  canvas.clear(CK.TRANSPARENT);
  canvas.save();
  canvas.scale(SIDE / EM, SIDE / EM);
  for (const [d, mode] of layers) {
    brush.setBlendMode(CK.BlendMode[mode]);
    canvas.drawPath(toSkia(d), brush);
  }
  canvas.restore();
  surface.flush();
  return canvas.readPixels(0, 0, {
    width: SIDE,
    height: SIDE,
    colorType: CK.ColorType.RGBA_8888,
    alphaType: CK.AlphaType.Unpremul,
    colorSpace: CK.ColorSpace.SRGB,
  });
}

/** How many pixels differ clearly in their opacity. */
function differences(a, b) {
  let count = 0;
  for (let i = 3; i < a.length; i += 4) if (Math.abs(a[i] - b[i]) > 110) count++;
  return count;
}
