// Texts as Skia's paragraphs, with the app's own font files: measured for the layout, then drawn.
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Paragraph } from 'canvaskit-wasm';
import CanvasKitInit from 'canvaskit-wasm/bin/full/canvaskit.js';
import type { PhoneParts } from '../phone/parts';
import type { View, ViewProps } from '../phone/view';

/**
 * Modules that import this one wait until Skia is loaded, so they can use it at once.
 */
export const CK = await CanvasKitInit();

const root = join(import.meta.dirname, '../..');
const files = new Map<string, string>();
// Fonts are found by file name alone; if both folders have the same name, the second one wins.
for (const folder of ['assets/fonts', 'node_modules/@expo-google-fonts'])
  for (const file of readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }))
    if (file.endsWith('.ttf')) files.set(basename(file), join(root, folder, file));
/** Stands in for the system's own font. */
const SYSTEM = 'RobotoSlab_400Regular.ttf';
/**
 * Wide enough to keep a paragraph from wrapping, yet finite.
 */
const ENDLESS = 100_000;

/** React Native's colours are whole numbers. */
export function color(value: unknown) {
  if (typeof value !== 'number') return undefined;
  // Colours with a high alpha can arrive negative: -16776961 becomes 0xFF0000FF, whose bytes are
  // alpha, red, green and blue, an opaque blue.
  const it = value >>> 0;
  return CK.Color((it >> 16) & 255, (it >> 8) & 255, it & 255, (it >>> 24) / 255);
}

/**
 * Either a stretch of text or a view that stands in it, with the style that applies there.
 */
interface Piece {
  text?: string;
  /** Stands within the text. */
  view?: View;
  style: ViewProps;
}
/**
 * Anything else, such as numberOfLines, counts only on the outermost text.
 */
const INHERITED = new Set(
  (
    'color fontFamily fontSize lineHeight letterSpacing fontVariant textTransform textDecorationLine ' +
    'allowFontScaling maxFontSizeMultiplier'
  ).split(' '),
);

/** The pieces of a text with what each takes over from those around it. */
function piecesOf(view: View, above: ViewProps = {}, into: Piece[] = []): Piece[] {
  // A copy, so that what a nested text sets does not reach the text after it. Null does not
  // override what comes from outside.
  const style = { ...above };
  for (const [key, value] of Object.entries(view.props)) if (INHERITED.has(key) && value != null) style[key] = value;
  for (const child of view.children) {
    if (child.name === 'RCTRawText') into.push({ text: child.props.text ?? '', style });
    else if (child.name === 'RCTVirtualText' || child.name === 'RCTText') piecesOf(child, style, into);
    else into.push({ view: child, style });
  }
  return into;
}

const cased = (text: string, how: unknown) =>
  how === 'uppercase' ? text.toUpperCase() : how === 'lowercase' ? text.toLowerCase() : text;

/**
 * Builds paragraphs and keeps them by content and style. A kept paragraph is shared and remembers
 * only its last layout, so whoever reads or draws one must lay it out at the wanted width first
 * and must not delete it.
 */
export class Texts {
  private readonly paragraphs = new Map<string, Paragraph & { natural: number }>();
  private readonly provider = CK.TypefaceFontProvider.Make();
  private readonly known = new Set<string>();

  constructor(private readonly phone: PhoneParts) {
    // Must come before any paragraph is built, as each style falls back on this family.
    this.register('system', SYSTEM);
  }

  private register(name: string, file: string): void {
    const path = files.get(file);
    if (!path) throw new Error(`The font "${name}" has no file ${file}`);
    this.provider.registerFont(new Uint8Array(readFileSync(path)).buffer, name);
    this.known.add(name);
  }

  private family(name: string | undefined): string {
    const uri = name && this.phone.fonts.get(name);
    // A family that the app has not loaded is drawn in the system's font.
    if (!uri) return 'system';
    // Fonts are read at first use and registered under the app's name for them, which can differ
    // from the file's.
    if (!this.known.has(name)) this.register(name, basename(uri.split('?')[0] ?? ''));
    return name;
  }

  /** Kept, since lists ask for the same ones over and over. */
  paragraph(view: View, shrink = 1) {
    const pieces = piecesOf(view);
    const { numberOfLines = 0, textAlign, ellipsizeMode } = view.props;
    // A view within the text is known by its tag, and the shrinking is part of the key, so each
    // size tried has its own paragraph.
    const key = JSON.stringify([
      pieces.map(({ text, view: inside, style }) => [text ?? inside?.tag, style]),
      [numberOfLines, textAlign, shrink],
    ]);
    const kept = this.paragraphs.get(key);
    if (kept) return kept;
    const align = { center: CK.TextAlign.Center, right: CK.TextAlign.Right, justify: CK.TextAlign.Justify };
    const builder = CK.ParagraphBuilder.MakeFromFontProvider(
      new CK.ParagraphStyle({
        textStyle: this.style(pieces[0]?.style ?? {}, shrink),
        textAlign: align[textAlign as keyof typeof align] ?? CK.TextAlign.Left,
        applyRoundingHack: false,
        ...(numberOfLines > 0 ? { maxLines: numberOfLines, ...(ellipsizeMode !== 'clip' && { ellipsis: '…' }) } : {}),
      }),
      this.provider,
    );
    for (const { text = '', view: inside, style } of pieces) {
      builder.pushStyle(this.style(style, shrink));
      // Only a gap of the view's size is kept free in the line, standing on its bottom; a missing
      // size counts as 0.
      if (inside) {
        const { width, height } = inside.props as { width?: number; height?: number };
        const { PlaceholderAlignment, TextBaseline } = CK;
        builder.addPlaceholder(width ?? 0, height ?? 0, PlaceholderAlignment.Bottom, TextBaseline.Alphabetic, 0);
      } else builder.addText(cased(text, style.textTransform));
      builder.pop();
    }
    const paragraph = builder.build();
    builder.delete();
    // The natural width can be read only after a layout. The small addition before rounding up
    // keeps the text from wrapping in a box of just that width: 50 becomes 50.33.
    paragraph.layout(ENDLESS);
    const made = Object.assign(paragraph, { natural: roundUp(paragraph.getMaxIntrinsicWidth() + 0.1) });
    this.paragraphs.set(key, made);
    return made;
  }

  /** What the user's text size makes of a font. */
  scaleOf({ allowFontScaling, maxFontSizeMultiplier: most }: ViewProps): number {
    const { fontScale } = this.phone.device;
    if (allowFontScaling === false) return 1;
    // A user's scale of 2 with a limit of 1.5 gives 1.5; a limit of 0 or none leaves 2.
    return Math.min(fontScale, (most as number | undefined) || Number.POSITIVE_INFINITY);
  }

  private style(style: ViewProps, shrink: number) {
    // The shrinking also applies to line height and letter spacing, so the proportions stay.
    const scale = this.scaleOf(style) * shrink;
    const fontSize = (style.fontSize ?? 14) * scale;
    // Skia wants the line height as a multiple of the font size: 20 for a font of 16 is 1.25, at
    // any scale.
    const { lineHeight = 0, letterSpacing = 0, fontVariant, textDecorationLine: line } = style;
    // A text that asks for both lines gets only the one through it.
    const decoration =
      typeof line !== 'string' || line === 'none'
        ? undefined
        : line.includes('through')
          ? CK.LineThroughDecoration
          : CK.UnderlineDecoration;
    // The second family supplies letters that the first lacks.
    return new CK.TextStyle({
      color: color(style.color) ?? CK.BLACK,
      fontFamilies: [this.family(style.fontFamily), 'system'],
      fontSize,
      letterSpacing: Number(letterSpacing) * scale,
      ...(lineHeight > 0 ? { heightMultiplier: (lineHeight * scale) / fontSize, halfLeading: true } : {}),
      fontFeatures:
        Array.isArray(fontVariant) && fontVariant.includes('lining-nums') ? [{ name: 'lnum', value: 1 }] : [],
      ...(decoration ? { decoration } : {}),
    });
  }

  /** Its size in this room, and by what it shrank if it may. */
  measure(view: View, width: number, height = Number.POSITIVE_INFINITY) {
    const { adjustsFontSizeToFit: fits, minimumFontScale: least = 0 } = view.props;
    const room = Number.isFinite(width) ? width : ENDLESS;
    // Tries 1, 0.95 and so on until the text fits. It stops while the factor is still above the
    // least one allowed: with 0.9, the last try is 0.95. A text that may not shrink returns in the
    // first round.
    for (let shrink = 1; ; shrink -= 0.05) {
      const paragraph = this.paragraph(view, shrink);
      paragraph.layout(room);
      // The half point forgives rounding in the height.
      const tooMuch = paragraph.didExceedMaxLines() || paragraph.getHeight() > height + 0.5;
      if (fits && tooMuch && shrink - 0.05 > Math.max(least, 4 / 14)) continue;
      const lines = paragraph.getLineMetrics().length;
      // Android gives a wrapped text all the width there is, iOS that of its longest line
      const longest = this.phone.device.platform === 'ios' && lines > 1;
      // A text of 300 in a room of 200 is 200 wide on Android; on iOS, with a longest line of 180,
      // it is 180.33.
      return {
        width: Math.min(room, longest ? roundUp(paragraph.getLongestLine() + 0.1) : paragraph.natural),
        height: roundUp(paragraph.getHeight()),
        shrink,
        lines,
        cut: paragraph.didExceedMaxLines(),
      };
    }
  }

  /** How far the letters stand out above and below the paragraph as it was laid out last, and where they end. */
  ink(paragraph: Paragraph) {
    // Stays 0 on a side where no letter stands out; right counts from the left edge of the
    // paragraph.
    const reach = { above: 0, below: 0, right: 0 };
    for (const { baseline, runs } of paragraph.getShapedLines())
      for (const { typeface, size, glyphs, positions } of runs) {
        // Runs without letters have no edges to measure.
        if (!typeface || !glyphs.length) continue;
        const font = new CK.Font(typeface, 10 * size); // the edges come in whole points
        const edges = font.getGlyphBounds(glyphs).map((edge) => edge / 10);
        font.delete();
        for (let at = 0; at < edges.length; at += 4) {
          const [, top = 0, right = 0, bottom = 0] = edges.subarray(at, at + 4);
          // Heights count downwards and top is relative to the baseline: a baseline at 10 and a
          // top of -12 stand out by 2.
          reach.above = Math.max(reach.above, -(baseline + top));
          reach.below = Math.max(reach.below, baseline + bottom - paragraph.getHeight());
          // There are four edges but two coordinates to a letter, so the letter whose edges start
          // at 12 has its x at 6.
          reach.right = Math.max(reach.right, (positions[at / 2] ?? 0) + right);
        }
      }
    return reach;
  }
}

/** Sizes are whole pixels. */
const roundUp = (size: number) => Math.ceil(size * 3) / 3;
