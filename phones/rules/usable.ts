import { isInput, type View } from '../phone/view';
import { common, described, isSilent, isWithin, letters, type Rect, type Screen, type Shown } from './shown';

/** What a finger needs, in points, less what rounding takes. */
const FINGER = 43.5;
/** The symbols that turn the scenarios of a campaign: a dozen share the screen's width, and a swipe does the same. */
const isPageMark = ({ parent }: Shown) => parent?.props.testID === 'page-marks';
const PAGE_MARK = 27.5;
/** Of a small control, its neighbour may take the presses on this part. */
const PART = 0.15;

/** Whatever can be pressed says what it is and does, and is large enough for a finger. */
export function* usable(screen: Screen): Generator<string> {
  const controls = screen.all.filter(({ pressable, zoomable }) => pressable && !zoomable);
  for (const it of controls) {
    const fault = unusable(screen, it) ?? greedy(screen, it, controls);
    if (fault) yield `${described(screen, it)} ${fault}`;
  }
}

/** Where it takes presses, if nothing lies over that. */
function pressArea({ view: { props }, x, y, width, height }: Shown): Rect {
  const all = Number(props.hitSlop) || 0;
  const { top = all, right = all, bottom = all, left = all } = Object(props.hitSlop);
  return { x: x - left, y: y - top, width: width + left + right, height: height + top + bottom };
}

/** Screen readers of phones read out a control's parts where it has no name itself. */
const nameOf = ({ props, children }: View): string =>
  String(props.accessibilityLabel ?? props.placeholder ?? '') || children.map(nameOf).join('');

function unusable({ phone }: Screen, it: Shown): string | undefined {
  const { view } = it;
  const { accessible, accessibilityRole, role } = view.props;
  // it does the same as the control beside it
  if (accessible === false || isSilent(view.props)) return undefined;
  const { width, height } = pressArea(it);
  if (width < (isPageMark(it) ? PAGE_MARK : FINGER) || height < FINGER)
    return `takes presses on ${Math.round(width)} x ${Math.round(height)} only`;
  if (!letters(nameOf(view) || phone.views.text(view))) return 'has no name';
  return accessibilityRole || role || isInput(view) ? undefined : 'has no role';
}

const size = ({ width, height }: Rect) => width * height;

/** Room for a finger must not come from the control beside it, where a press would then do something else. */
function greedy(screen: Screen, it: Shown, controls: readonly Shown[]): string | undefined {
  if (!it.view.props.hitSlop || size(it.seen) < PART * size(it)) return undefined;
  const area = pressArea(it);
  const loser = controls.find(
    (other) =>
      size(common(area, other.seen)) - size(common(it, other.seen)) > PART * size(other) &&
      other.layer?.view === it.layer?.view &&
      other.list?.view === it.list?.view &&
      !isWithin(other, it.view) &&
      !isWithin(it, other.view),
  );
  return loser && `takes presses from ${described(screen, loser)}`;
}
