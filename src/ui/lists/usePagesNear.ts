import { startTransition, useCallback, useEffect, useRef, useState } from 'react';

/** Milliseconds without movement before another page is drawn: that takes longer than a frame. */
const REST = 100;

/** The current page and its neighbours, the nearest first. */
const near = (index: number, count: number) =>
  [index, index + 1, index - 1, index + 2, index - 2].filter((page) => page >= 0 && page < count);

/** Tells which pages to draw: the current one at once, the others one by one while nothing moves. */
export function usePagesNear(index: number, count: number): [isDrawn: (page: number) => boolean, onMove: () => void] {
  const [drawn, setDrawn] = useState([index]);
  const lastMove = useRef(0);
  useEffect(() => {
    const wanted = near(index, count);
    const next = wanted.find((page) => !drawn.includes(page));
    if (next === undefined) return;
    let timer = setTimeout(draw, REST / 2);
    function draw() {
      const rested = performance.now() - lastMove.current;
      if (rested < REST) timer = setTimeout(draw, REST - rested);
      else startTransition(() => setDrawn([...drawn.filter((page) => wanted.includes(page)), next as number]));
    }
    return () => clearTimeout(timer);
  }, [index, count, drawn]);
  const onMove = useCallback(() => {
    lastMove.current = performance.now();
  }, []);
  return [(page) => page === index || drawn.includes(page), onMove];
}
