import type { Box } from '../layout/layout';
import type { Phone } from '../phone/phone';
import { isScroll, isSideways, isText, isWindow, type ViewProps } from '../phone/view';

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** One view of a screen, as its user meets it. */
export interface Shown extends Box {
  /** What lists and frames around it leave to be seen. */
  seen: Rect;
  /** The list that it scrolls with. */
  list?: Shown;
  takesPresses: boolean;
  /** A control that is switched on. */
  pressable: boolean;
  /** Its letters, when it is a text. */
  text: string;
  /** The user can enlarge it and move it into reach. */
  zoomable: boolean;
  /** The screen or dialog that it belongs to. */
  layer?: Box;
}

export interface Screen {
  phone: Phone;
  /** The lowest first. */
  all: Shown[];
  /** What takes a press at this point. */
  at(x: number, y: number): Shown | undefined;
}

/** Signs of the icon fonts are no letters. */
export const letters = (text: string) => text.replaceAll(/[\p{Co}\s]/gu, '');

export function shownScreen(phone: Phone): Screen {
  const { width, height } = phone.device;
  const all: Shown[] = [];
  const visit = (box: Box, clip: Rect, touch: boolean, around?: Shown) => {
    const { view, props } = box;
    const events = props.pointerEvents ?? (isWindow(view) ? 'box-none' : 'auto');
    const takesPresses = touch && events !== 'none' && events !== 'box-none';
    const it: Shown = {
      ...box,
      seen: common(clip, box),
      list: around && isScroll(around.view) ? around : around?.list,
      takesPresses,
      pressable: !!props.onClick && !props.accessibilityState?.disabled && takesPresses,
      text: isText(view) ? letters(phone.views.text(view)) : '',
      zoomable: !!around?.zoomable || phone.zoomable.has(view.tag),
      layer: isWindow(view) || /^RNS(Modal)?Screen$/.test(view.name) ? box : around?.layer,
    };
    all.push(it);
    const inner = props.overflow === 'hidden' || isScroll(view) ? it.seen : clip;
    const through = touch && events !== 'none' && events !== 'box-only';
    for (const child of box.children) visit(child, inner, through, it);
  };
  for (const box of phone.layout.drawn()) visit(box, { x: 0, y: 0, width, height }, true);
  return { phone, all, at: (x, y) => all.findLast((it) => it.takesPresses && holds(it.seen, x, y)) };
}

/** How the findings call a view. */
export function described({ phone }: Screen, { view, parent, x, y, width, height }: Box): string {
  let name = view.props.accessibilityLabel ?? view.props.testID ?? letters(phone.views.text(view)).slice(0, 50);
  for (let at = parent; !name && at; at = at.parent)
    if (at.view.props.accessibilityLabel) name = `something in ${at.view.props.accessibilityLabel}`;
  return `"${name || view.name}" at ${Math.round(x)},${Math.round(y)} of ${Math.round(width)} x ${Math.round(height)}`;
}

export const isWithin = (box: Box | undefined, view: Box['view']): boolean =>
  !!box && (box.view === view || isWithin(box.parent, view));
/** Screen readers pass by it, and by all that is in it. */
export const isSilent = ({ accessibilityElementsHidden, importantForAccessibility }: ViewProps): boolean =>
  !!accessibilityElementsHidden || importantForAccessibility === 'no-hide-descendants';
export const scrollsSideways = ({ list }: Shown): boolean => !!list && (isSideways(list.view) || scrollsSideways(list));
export const holds = (it: Rect, x: number, y: number) =>
  x >= it.x && x <= it.x + it.width && y >= it.y && y <= it.y + it.height;
export function common(a: Rect, b: Rect): Rect {
  const x = Math.max(a.x, b.x);
  const y = Math.max(a.y, b.y);
  return {
    x,
    y,
    width: Math.max(0, Math.min(a.x + a.width, b.x + b.width) - x),
    height: Math.max(0, Math.min(a.y + a.height, b.y + b.height) - y),
  };
}
