// Browsers scroll only what lies around the mouse or the focus. A screen's list lies within its frame.
import type { KeyboardEvent, WheelEvent } from 'react';

const LINE_HEIGHT = 24;

const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

/** What scrolls in the middle of the frame's width, at this height of the window. */
function listIn(frame: HTMLElement, y: number): Element | undefined {
  const { left, width } = frame.getBoundingClientRect();
  return document.elementsFromPoint(left + width / 2, y).find((element) => frame.contains(element) && scrolls(element));
}

/** Over the margins beside the screen's column. */
export function scrollByWheel({ target, currentTarget, clientY, deltaY, deltaMode, ctrlKey }: WheelEvent<HTMLElement>) {
  if (target !== currentTarget || ctrlKey) return;
  listIn(currentTarget, clientY)?.scrollBy(0, deltaMode ? deltaY * LINE_HEIGHT : deltaY);
}

const DISTANCES: Readonly<Record<string, (list: Element) => number>> = {
  ArrowDown: () => 2 * LINE_HEIGHT,
  ArrowUp: () => -2 * LINE_HEIGHT,
  // less than a page: search boxes and footers float over its ends
  PageDown: (list) => 0.75 * list.clientHeight,
  PageUp: (list) => -0.75 * list.clientHeight,
  End: (list) => list.scrollHeight,
  Home: (list) => -list.scrollHeight,
};

/** While the frame itself has the focus, as it has when its screen opens. */
export function scrollByKey({ target, currentTarget, key, altKey }: KeyboardEvent<HTMLElement>) {
  const distance = DISTANCES[key];
  if (target !== currentTarget || !distance || altKey) return;
  const { top, height } = currentTarget.getBoundingClientRect();
  const list = listIn(currentTarget, top + height / 2);
  list?.scrollBy(0, distance(list));
}
