import { isInput, type View } from '../phone/view';
import { described, letters, type Screen, type Shown } from './shown';

/** What a finger needs, in points, less what rounding takes. Icons in a row share the width that they have. */
const HEIGHT = 39.5;
const WIDTH = 27.5;

/** Whatever can be pressed says what it is and does, and is large enough for a finger. */
export function* usable(screen: Screen): Generator<string> {
  for (const it of screen.all.filter(({ pressable, zoomable }) => pressable && !zoomable)) {
    const fault = unusable(screen, it);
    if (fault) yield `${described(screen, it)} ${fault}`;
  }
}

/** Screen readers of phones read out a control's parts where it has no name itself. */
const nameOf = ({ props, children }: View): string =>
  String(props.accessibilityLabel ?? props.placeholder ?? '') || children.map(nameOf).join('');

function unusable({ phone }: Screen, { view, width, height }: Shown): string | undefined {
  const { accessible, accessibilityElementsHidden, accessibilityRole, hitSlop, importantForAccessibility, role } =
    view.props;
  const isHidden = accessibilityElementsHidden || importantForAccessibility === 'no-hide-descendants';
  // it does the same as the control beside it
  if (accessible === false || isHidden) return undefined;
  const all = Number(hitSlop) || 0;
  const { top = all, right = all, bottom = all, left = all } = Object(hitSlop);
  const [across, down] = [width + left + right, height + top + bottom];
  if (across < WIDTH || down < HEIGHT) return `takes presses on ${Math.round(across)} x ${Math.round(down)} only`;
  if (!letters(nameOf(view) || phone.views.text(view))) return 'has no name';
  return accessibilityRole || role || isInput(view) ? undefined : 'has no role';
}
