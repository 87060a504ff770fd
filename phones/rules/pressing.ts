import type { Box } from '../layout/layout';
import { isScroll, isSideways } from '../phone/view';
import { described, isSilent, isWithin, type Screen, type Shown, scrollsSideways } from './shown';

/** What rounding and borders may do, in points. */
const SLACK = 2;
/** Of a control, this part may lie where it can't be pressed. */
const PART = 0.25;
const round = Math.round;

/** Whatever can be pressed can be reached: not under the system's bars, not covered, not outside the window. */
export function* reachable(screen: Screen): Generator<string> {
  for (const it of screen.all.filter(({ pressable, zoomable }) => pressable && !zoomable)) {
    const fault = it.width > 0.5 && it.height > 0.5 ? unreachable(screen, it) : 'has no size';
    if (fault) yield `${described(screen, it)} ${fault}`;
  }
  for (const list of screen.all.filter(({ view }) => isScroll(view) && !isSideways(view))) {
    const fault = hiddenEnd(screen, list);
    if (fault) yield fault;
  }
}

function unreachable(screen: Screen, it: Shown): string | undefined {
  const { width, height, insets } = screen.phone.device;
  const { seen } = it;
  const sideways = scrollsSideways(it);
  const free = { left: insets.left, right: width - insets.right, top: insets.top, bottom: height - insets.bottom };
  if (!sideways) {
    const beyond = Math.max(-it.x, it.x + it.width - width);
    if (beyond > SLACK) return `ends ${round(beyond)} beyond the side`;
    const under = Math.max(free.left - it.x, it.x + it.width - free.right);
    // what fills the whole width has its press area in the middle, too
    if (under > it.width * PART && it.width < width / 2) return `lies ${round(under)} under the bar at the side`;
  }
  if (it.list || isBehind(it)) return undefined;
  if (seen.width * seen.height < PART * it.width * it.height) return 'is cut off';
  const below = it.y + it.height - free.bottom;
  if (below > it.height * PART) return `lies ${round(below)} under the lower bar`;
  if (free.top - it.y > it.height * PART) return 'lies under the upper bar';
  const over = spots(seen.x, seen.width).flatMap((x) => spots(seen.y, seen.height).map((y) => screen.at(x, y)));
  const covers = (other: Shown | undefined) =>
    !!other && !isWithin(other, it.view) && other.layer?.view === it.layer?.view;
  const [first] = over;
  return first && over.every(covers) ? `is covered by ${described(screen, first)}` : undefined;
}

/** An open menu lies over it. */
const isBehind = ({ parent }: Box): boolean => !!parent && (isSilent(parent.props) || isBehind(parent));

/** Where a finger may try: in the middle and near both edges. */
function spots(start: number, size: number): number[] {
  const edge = Math.min(size * 0.2, 15);
  return [start + size / 2, start + edge, start + size - edge];
}

/** The last control of a list comes out from under the lower bar when the list is scrolled to its end. */
function hiddenEnd(screen: Screen, list: Shown): string | undefined {
  const { height, insets } = screen.phone.device;
  const end = ({ y, height: own }: Shown) => y + own;
  const last = screen.all
    .filter((it) => it.pressable && it.list?.view === list.view)
    .reduce<Shown | undefined>((lowest, it) => (lowest && end(lowest) >= end(it) ? lowest : it), undefined);
  if (!last) return undefined;
  const content = screen.phone.layout.content(list.view);
  const scrolls = content.height > list.height;
  const lowest = scrolls ? end(list) - Math.max(0, content.y + content.height - end(last)) : end(last);
  const hidden = lowest - (height - insets.bottom);
  if (hidden <= last.height * PART) return undefined;
  return `${described(screen, last)} stays ${round(hidden)} under the lower bar at the end of its list`;
}
