// Draws what the layout placed. Pictures from the network are boxes with their file's name; patterns and gradients are left out.
import { existsSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Canvas, Paint } from 'canvaskit-wasm';
import type { Phone } from '../phone/phone';
import { isInput, isScroll, isText, type View, type ViewProps } from '../phone/view';
import type { Box } from './layout';
import { CK, color } from './texts';

/**
 * Pixels per point in the picture. The canvas is scaled by it once, so all drawing below is in
 * points.
 */
const SHARPNESS = 2;
const root = join(import.meta.dirname, '../..');
type Ink = Float32Array;

/**
 * Fills by default; a stroke other than 0 makes a line of that width instead.
 */
function paintOf(ink: Ink, stroke = 0): Paint {
  const paint = new CK.Paint();
  paint.setAntiAlias(true);
  paint.setColor(ink);
  if (stroke) {
    paint.setStyle(CK.PaintStyle.Stroke);
    paint.setStrokeWidth(stroke);
  }
  return paint;
}

/** The screen as a PNG; blue veils stand for the system's bars. */
export function picture(phone: Phone): Uint8Array {
  const { width, height, insets } = phone.device;
  const surface = CK.MakeSurface(width * SHARPNESS, height * SHARPNESS);
  if (!surface) throw new Error('There is no room for the picture');
  const canvas = surface.getCanvas();
  canvas.clear(CK.WHITE);
  canvas.scale(SHARPNESS, SHARPNESS);
  const painter = new Painter(phone, canvas);
  for (const box of phone.layout.drawn()) painter.draw(box);
  const veil = paintOf(CK.Color(0, 90, 255, 0.16));
  // The side bars span only the height between the upper and lower ones, so no corner is veiled
  // twice.
  for (const bar of [
    CK.LTRBRect(0, 0, width, insets.top),
    CK.LTRBRect(0, height - insets.bottom, width, height),
    CK.LTRBRect(0, insets.top, insets.left, height - insets.bottom),
    CK.LTRBRect(width - insets.right, insets.top, width, height - insets.bottom),
  ])
    canvas.drawRect(bar, veil);
  surface.flush();
  const shot = surface.makeImageSnapshot();
  const bytes = shot.encodeToBytes();
  // Skia's objects must be freed by hand. This comes before the check of the bytes, so a failed
  // encoding frees them as well.
  shot.delete();
  surface.delete();
  if (!bytes) throw new Error('The picture could not be stored');
  return bytes;
}

/**
 * Draws a box and then its children over it, on one canvas whose position, scale and clip are
 * passed down through the recursion. Whatever draw() changes on the canvas it takes back before it
 * returns, so siblings do not affect each other.
 */
class Painter {
  constructor(
    private readonly phone: Phone,
    private readonly canvas: Canvas,
  ) {}

  draw(box: Box): void {
    const { canvas } = this;
    const { view, props, x, y, width, height } = box;
    // The depth of the stack before saving. Restoring to it undoes the transform, the clips and
    // the layer, whether or not one was opened.
    const before = canvas.save();
    // The layer fades the view and its children as one picture: at 0.5, a background does not show
    // through a child that lies on it.
    if (props.opacity !== undefined && props.opacity < 1) {
      const faint = new CK.Paint();
      faint.setAlphaf(props.opacity);
      canvas.saveLayer(faint);
    }
    transform(canvas, box);
    // No radius exceeds half the shorter side: 999 on a box of 40 by 20 becomes 10.
    const most = Math.min(width, height) / 2;
    const corners = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'].flatMap((corner) => {
      const radius = Math.min(number(props[`border${corner}Radius`] ?? props.borderRadius), most);
      return [radius, radius];
    });
    // Skia wants the four edges, then a horizontal and a vertical radius for each corner,
    // clockwise from the top left.
    const round = Float32Array.of(x, y, x + width, y + height, ...corners);
    const fill = color(props.backgroundColor);
    // The shadow is the same shape, reaching 2 points lower, and only shows below a view that has
    // a background.
    if (fill && Number(props.elevation) > 0)
      canvas.drawRRect(
        Float32Array.of(x, y + 1, x + width, y + height + 2, ...corners),
        paintOf(CK.Color(0, 0, 0, 0.15)),
      );
    if (fill) canvas.drawRRect(round, paintOf(fill));
    borders(canvas, box, round);
    // Clips only after the shadow and the borders are drawn, since the shadow reaches beyond the
    // shape.
    if (props.overflow === 'hidden' || isScroll(view) || isInput(view))
      canvas.clipRRect(round, CK.ClipOp.Intersect, true);

    if (isText(view) || box.field) this.text(box);
    else if (/Image/.test(view.name)) this.image(box);
    else if (view.name.startsWith('RNSVGSvgView')) drawing(canvas, box);
    else if (/ProgressBar|ActivityIndicator|Lottie|Switch|Google|Apple/.test(view.name)) {
      // Widgets that the system draws are shown as an outline with their shortened name:
      // AndroidSwitch becomes Switch.
      canvas.drawRect(CK.XYWHRect(x, y, width, height), paintOf(CK.Color(150, 90, 200), 1));
      this.write(view.name.replace(/^RNGoogleSignin|^Android|View$/, ''), x, y, width);
    } else if (view.name === 'RNSScreenStackHeaderConfig') this.title(box);
    if (!isText(view)) for (const child of box.children) this.draw(child);
    canvas.restoreToCount(before);
  }

  private text(box: Box): void {
    const { texts } = this.phone.layout;
    const text = box.field ?? box.view;
    const [left, top, right, bottom] = box.padding;
    const width = box.width - left - right;
    // Measured again within the padding to learn how far the text shrank; the paragraph must be
    // asked for with that same factor.
    const { shrink } = texts.measure(text, width, box.height - top - bottom);
    const paragraph = texts.paragraph(text, shrink);
    // The paragraph is shared and may have been laid out last at another width. The extra third of
    // a point, or a little more, keeps rounding from breaking a line that just fits: 40 becomes
    // 40.33.
    paragraph.layout(Math.ceil(width * 3 + 1) / 3);
    const free = box.height - top - bottom - paragraph.getHeight();
    // A paragraph 20 high in a field with 48 of room starts 14 lower.
    const middle = box.props.textAlignVertical === 'center' || box.field ? free / 2 : 0;
    this.canvas.drawParagraph(paragraph, box.x + left, box.y + top + middle);
  }

  /** A text that is in no view of the app. */
  private write(text: string, x: number, y: number, width: number, look: ViewProps = { fontSize: 9 }): number {
    const raw = { name: 'RCTRawText', props: { text }, children: [] };
    // Holds only what the paragraph is made from, hence the cast.
    const view = { name: 'RCTText', props: { numberOfLines: 1, ...look }, children: [raw] } as unknown as View;
    const paragraph = this.phone.layout.texts.paragraph(view);
    // A title squeezed between wide parts can leave a negative width.
    paragraph.layout(Math.max(1, width));
    this.canvas.drawParagraph(paragraph, x, y);
    return paragraph.getHeight();
  }

  /** The title that the system writes into its bar, unless the app has put one of its own there. */
  private title({ view, props, padding, children, x, y, width }: Box): void {
    const { platform, insets, bar } = this.phone.device;
    const { layout } = this.phone;
    const ofType = (type: string) => children.filter((it) => it.props.type === type);
    // The arrow is drawn even if the app has its own title. With a padding of 72 its tip is at 32.
    if (layout.withBack.has(view.tag)) this.backArrow(x + padding[0] - 40, y + insets.top + bar / 2, props.color);
    // A part on the left replaces the title on Android, but only moves its start on iOS.
    if (ofType('center').length || (platform === 'android' && ofType('left').length)) return;
    // A left part at 16 that is 40 wide makes the title start at 64, with a gap of 8.
    const from = Math.max(padding[0], ...ofType('left').map((it) => it.x + it.width + 8));
    const to = Math.min(width - 16, ...ofType('right').map((it) => it.x));
    const size = Number(props.titleFontSize ?? 20);
    // Centres the title by a line height of 1.3 times its size: 20 in a bar of 56 starts 15 below
    // the inset.
    this.write(props.title ?? '', from, y + insets.top + (bar - size * 1.3) / 2, to - from, {
      fontSize: size,
      fontFamily: props.titleFontFamily as string,
      color: props.titleColor,
      textAlign: platform === 'ios' ? 'center' : 'left',
    });
  }

  /**
   * The given point is the tip; the shaft and both halves of the head run from it to the right.
   */
  private backArrow(x: number, y: number, ink: unknown): void {
    const paint = paintOf(color(ink) ?? CK.BLACK, 2);
    for (const [dx, dy] of [
      [16, 0],
      [7, -7],
      [7, 7],
    ] as const)
      this.canvas.drawLine(x, y, x + dx, y + dy, paint);
  }

  private image({ props, x, y, width, height }: Box): void {
    const { canvas } = this;
    const frame = CK.XYWHRect(x, y, width, height);
    // A source may be a single one or a list, of which the first is drawn.
    const [source] = [props.source ?? props.src].flat() as { uri?: string }[];
    const uri = decodeURIComponent(source?.uri ?? '');
    // Both '?unstable_path=./assets/a.png' and '/assets/./assets/a.png' give assets/a.png, a path
    // from the root of the project. Decoding came first because slashes in a query can be written
    // as %2F.
    const own = uri.match(/(?:unstable_path=|assets\/)\.?\/?([^?&]+\.(?:png|webp|jpe?g))/)?.[1];
    // The dash takes the place of a missing path, which join() would reject.
    const file = join(root, own ?? '-');
    const decoded = existsSync(file) && CK.MakeImageFromEncoded(readFileSync(file));
    // Also taken when the file exists but Skia cannot decode it.
    if (!decoded) {
      canvas.drawRect(frame, paintOf(CK.Color(140, 170, 160, 0.45)));
      this.write(basename(uri.split('?')[0] ?? ''), x + 2, y + 2, width - 2);
      return;
    }
    const [wide, high] = [width / decoded.width(), height / decoded.height()];
    // A picture of 200 by 100 in a frame of 100 by 100 has the ratios 0.5 and 1. To contain it
    // takes 0.5 and leaves bands; otherwise 1 fills the frame and the sides are cut off.
    const ratio = (props.contentFit ?? props.resizeMode) === 'contain' ? Math.min(wide, high) : Math.max(wide, high);
    const [w, h] = [decoded.width() * ratio, decoded.height() * ratio];
    // A covering picture is larger than its frame; draw() takes this clip back.
    canvas.clipRect(frame, CK.ClipOp.Intersect, true);
    canvas.drawImageRect(
      decoded,
      CK.XYWHRect(0, 0, decoded.width(), decoded.height()),
      CK.XYWHRect(x + (width - w) / 2, y + (height - h) / 2, w, h),
      paintOf(CK.BLACK),
    );
    decoded.delete();
  }
}

/**
 * Reads the leading number, so '45deg' gives 45; null and words give 0.
 */
const number = (value: unknown) => Number.parseFloat(String(value ?? 0)) || 0;

function transform(canvas: Canvas, { props, x, y, width, height }: Box): void {
  if (!Array.isArray(props.transform)) return;
  // The origin is the centre unless the app gives another: '50%' of a width of 80 at x 10 is 50.
  const [left, top] = (Array.isArray(props.transformOrigin) ? props.transformOrigin : ['50%', '50%']) as unknown[];
  const at = (value: unknown, size: number) =>
    typeof value === 'string' ? (number(value) / 100) * size : Number(value);
  const [originX, originY] = [x + at(left, width), y + at(top, height)];
  // Scaling and turning work around the canvas's zero point, so the origin is moved there and back
  // afterwards.
  canvas.translate(originX, originY);
  // Order matters, as each step acts within those before it. Translations are passed over because
  // the layout has already added them to x and y.
  for (const step of props.transform) {
    if (step.scale !== undefined) canvas.scale(number(step.scale), number(step.scale));
    if (step.scaleX !== undefined) canvas.scale(number(step.scaleX), 1);
    if (step.scaleY !== undefined) canvas.scale(1, number(step.scaleY));
    const turn = step.rotate ?? step.rotateZ;
    // Skia turns by degrees: '90deg' stays 90, and '3.1416rad' becomes about 180.
    if (turn !== undefined) canvas.rotate(number(turn) * (String(turn).endsWith('rad') ? 180 / Math.PI : 1), 0, 0);
  }
  canvas.translate(-originX, -originY);
}

function borders(canvas: Canvas, { props, x, y, width, height }: Box, round: Float32Array): void {
  const side = (name: string) => number(props[`border${name}Width`] ?? props.borderWidth);
  const ink = (name: string) => paintOf(color(props[`border${name}Color`] ?? props.borderColor) ?? CK.BLACK);
  const [top, right, bottom, left] = [side('Top'), side('Right'), side('Bottom'), side('Left')];
  // Four equal borders are drawn as one rounded line, in the colour of the top one.
  if (top && top === right && top === bottom && top === left) {
    // A line is centred on its path, so the path moves inwards by half the width: a border of 2 on
    // a box at x 10 runs along 11. The radii stay.
    const inner = round.map((value, at) => (at < 2 ? value + top / 2 : at < 4 ? value - top / 2 : value));
    canvas.drawRRect(inner, paintOf(color(props.borderTopColor ?? props.borderColor) ?? CK.BLACK, top));
    return;
  }
  // Unequal borders are straight bars inside the box, and a width of 0 draws none.
  if (top) canvas.drawRect(CK.XYWHRect(x, y, width, top), ink('Top'));
  if (bottom) canvas.drawRect(CK.XYWHRect(x, y + height - bottom, width, bottom), ink('Bottom'));
  if (left) canvas.drawRect(CK.XYWHRect(x, y, left, height), ink('Left'));
  if (right) canvas.drawRect(CK.XYWHRect(x + width - right, y, right, height), ink('Right'));
}

/**
 * What a shape takes over from the groups around it; alpha is the product of their opacities.
 */
interface Brush {
  fill?: unknown;
  stroke?: unknown;
  strokeWidth?: unknown;
  alpha: number;
}

function drawing(canvas: Canvas, { view, props, x, y, width, height }: Box): void {
  canvas.clipRect(CK.XYWHRect(x, y, width, height), CK.ClipOp.Intersect, true);
  canvas.translate(x, y);
  const [own, tall] = [number(props.vbWidth), number(props.vbHeight)];
  // Fits the drawing's own units into the box, centred: 24 by 24 in a box of 48 by 96 is doubled
  // and moved down by 24. Without a width of its own, it is drawn in points.
  if (own) {
    const ratio = Math.min(width / own, height / tall);
    canvas.translate((width - own * ratio) / 2, (height - tall * ratio) / 2);
    canvas.scale(ratio, ratio);
    // Moves last, in the drawing's units, so that its upper left corner lands where the centring
    // put it.
    canvas.translate(-number(props.minX), -number(props.minY));
  }
  for (const child of view.children) shape(canvas, child, { alpha: 1 });
}

function shape(canvas: Canvas, view: View, above: Brush): void {
  // These only define things for other shapes to use and are not drawn where they stand, nor are
  // their children.
  if (/Defs|Gradient|Pattern|Clip|Mask/.test(view.name)) return;
  const { fill = above.fill, stroke = above.stroke, strokeWidth = above.strokeWidth, matrix, opacity = 1 } = view.props;
  // An opacity of 0.5 within a group of 0.5 gives 0.25, applied to each shape and not to the group
  // as a whole.
  const brush = { fill, stroke, strokeWidth, alpha: above.alpha * opacity };
  canvas.save();
  if (Array.isArray(matrix)) {
    const [a, b, c, d, e, f] = matrix;
    // The matrix lists its columns, whereas Skia reads rows, so the values are reordered.
    canvas.concat([a, c, e, b, d, f, 0, 0, 1]);
  }
  const path = outline(view);
  // The stroke comes second and lies over the fill. A group has no path and only passes its brush
  // on.
  for (const kind of path ? (['fill', 'stroke'] as const) : []) {
    const value = brush[kind] as { type: number; payload: number } | undefined;
    // Type 0 carries a colour; type 1 is drawn in one flat tone, and other values draw nothing.
    const ink = value?.type === 0 ? color(value.payload) : value?.type === 1 ? CK.Color(200, 190, 170) : undefined;
    if (!path || !ink) continue;
    const paint = paintOf(ink, kind === 'stroke' ? number(strokeWidth ?? 1) : 0);
    // Setting the alpha replaces that of the colour, so the colour's own is multiplied in.
    paint.setAlphaf((ink[3] ?? 1) * brush.alpha * Number(view.props[`${kind}Opacity`] ?? 1));
    canvas.drawPath(path, paint);
  }
  path?.delete();
  for (const child of view.children) shape(canvas, child, brush);
  canvas.restore();
}

/**
 * The caller owns the path and must delete it. The result is null for other kinds of views and for
 * path data that Skia cannot read.
 */
function outline({ name, props }: View) {
  const [cx, cy, r, rx, ry] = [props.cx, props.cy, props.r, props.rx, props.ry].map(number) as [
    number,
    number,
    number,
    number,
    number,
  ];
  // A centre of 10 and a radius of 4 give edges at 6 and 14.
  const oval = (a: number, b: number) =>
    new CK.PathBuilder().addOval(CK.LTRBRect(cx - a, cy - b, cx + a, cy + b)).detach();
  if (name === 'RNSVGPath') return CK.Path.MakeFromSVGString(String(props.d));
  if (name === 'RNSVGCircle') return oval(r, r);
  if (name === 'RNSVGEllipse') return oval(rx, ry);
  if (name !== 'RNSVGRect') return null;
  const frame = CK.XYWHRect(number(props.x), number(props.y), number(props.width), number(props.height));
  return new CK.PathBuilder().addRect(frame).detach();
}
