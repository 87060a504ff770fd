import type { WheelEvent } from 'react';

const LINE_HEIGHT = 24;

const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

export const marginWheel: object = {
  onWheel({ target, currentTarget, clientY, deltaY, deltaMode, ctrlKey }: WheelEvent<HTMLElement>) {
    if (target !== currentTarget || ctrlKey) return;
    const { left, width } = currentTarget.getBoundingClientRect();
    const beside = document.elementsFromPoint(left + width / 2, clientY);
    beside
      .find((element) => currentTarget.contains(element) && scrolls(element))
      ?.scrollBy(0, deltaMode ? deltaY * LINE_HEIGHT : deltaY);
  },
};
