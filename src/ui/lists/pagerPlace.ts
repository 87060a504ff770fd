/** How far beyond the middle between two pages the next one must have come, so that a resting finger doesn't flicker. */
const SLACK = 5;

/** The page that is current when the pages were scrolled to `x`, after `current` was. */
export function pageAt(x: number, width: number, count: number, current: number): number {
  const moved = Math.abs(x - current * width);
  if (moved < width / 2 + SLACK) return current;
  return Math.max(0, Math.min(count - 1, Math.round(x / width)));
}
