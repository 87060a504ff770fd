/*
 * Yields a sentence for each text that is cut, too small or short of room, and for each pair of
 * texts that overlap. A text view that still has letters once icon signs are taken out goes to
 * wordsFault(), which measures it against its box less the padding; the others go to iconFault(),
 * which compares the drawn ink with that room. Both stop at their first fault.
 */
import { isText } from '../phone/view';
import { common, described, type Screen, type Shown } from './shown';

const SLACK = 2;
const SMALLEST = 10;

/** Texts are whole, have room, and lie over no other. */
export function* readable(screen: Screen): Generator<string> {
  const texts = screen.all.filter(({ view }) => isText(view));
  for (const it of texts) {
    const fault = it.text ? wordsFault(screen, it) : iconFault(screen, it);
    if (fault) yield `${described(screen, it)} ${fault}`;
  }
  const words = texts.filter(({ text }) => text);
  // Starting behind the present index compares each pair once and no text with itself.
  for (const [index, a] of words.entries())
    for (const b of words.slice(index + 1)) {
      const both = common(a.seen, b.seen);
      // A shared strip up to 4 wide or 6 high is let pass, and so are texts of different lists or
      // layers, such as a dialog over its screen.
      if (both.width <= 4 || both.height <= 6 || a.list?.view !== b.list?.view || a.layer?.view !== b.layer?.view)
        continue;
      yield `${described(screen, a)} lies over ${described(screen, b)}`;
    }
}

/** A row of a list may shorten a name: it opens what it names. So may whatever grew with the user's text size. */
function inRow({ list, parent }: Shown): boolean {
  // Outside a list the loop doesn't start, so a shortened text there stays a fault even within a
  // control.
  for (let at = list && parent; at; at = at.parent) if (at.props.onClick) return true;
  return false;
}

function room({ width, height, padding: [left, top, right, bottom] }: Shown) {
  return { width: width - left - right, height: height - top - bottom, top, bottom };
}

function wordsFault({ phone }: Screen, it: Shown): string | undefined {
  const { texts } = phone.layout;
  for (let at = it.parent; at; at = at.parent)
    if (at.view.name === 'RNSScreenStackHeaderSubview' && at.height > phone.device.bar + SLACK)
      return 'is too high for the top bar';
  const { view, props } = it;
  // Put as a negation so that a size of NaN counts as none, too.
  if (!(it.width > 0.5 && it.height > 0.5)) return 'has no size';
  const free = room(it);
  const size = texts.measure(view, free.width + 0.4, props.adjustsFontSizeToFit ? free.height : undefined);
  if (size.cut && texts.scaleOf(props) === 1 && !inRow(it)) return 'is shortened';
  if (size.height > free.height + SLACK) return `needs a height of ${Math.round(size.height)}`;
  const { fontSize = 14, lineHeight } = props;
  // For example, a size of 14 shrunk to 0.7 at scale 1 is drawn at 9.8, below the 10 allowed.
  const drawn = fontSize * size.shrink * texts.scaleOf(props);
  if (drawn < SMALLEST && !it.zoomable) return `is only ${drawn.toFixed(1)} high`;
  if (lineHeight && lineHeight < fontSize * 0.9 && size.lines > 1) return 'has lines over each other';
  if (props.overflow !== 'hidden' || phone.device.platform !== 'android') return undefined;
  const { above, below } = texts.ink(texts.paragraph(view, size.shrink));
  // Room that the lines leave unused can take ink as well: 20 free and 18 needed leave 2, so
  // without padding, ink of 4 below is cut by 2.
  const spare = Math.max(0, free.height - size.height);
  const most = texts.scaleOf(props);
  return above - free.top > most || below - free.bottom - spare > most
    ? `has letters that are cut by ${(above - free.top).toFixed(1)}, ${(below - free.bottom - spare).toFixed(1)} (top, bottom)`
    : undefined;
}

/** A phone draws a text only within its box; browsers let an icon stand out. */
function iconFault({ phone }: Screen, it: Shown): string | undefined {
  if (!phone.views.text(it.view).trim() || !it.width) return undefined;
  const { texts } = phone.layout;
  const free = room(it);
  const paragraph = texts.paragraph(it.view);
  // Laid out a little wider than its natural width, so that rounding doesn't wrap the sign onto a
  // second line.
  paragraph.layout(paragraph.natural + 0.5);
  const { above, below, right } = texts.ink(paragraph);
  const [side, low] = [right - free.width, paragraph.getHeight() + below - free.height];
  if (side <= 1.5 && above <= 1.5 && low <= 2.5) return undefined;
  return `is an icon that is cut by ${[side, above, low].map((it) => Math.max(0, it).toFixed(1)).join(', ')} (side, top, bottom)`;
}
