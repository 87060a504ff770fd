/** Where a row ends up that is dragged by `distance`: it changes places with those whose middle its edge has passed. */
export function dropIndex(heights: readonly number[], from: number, distance: number): number {
  let index = from;
  let left = Math.abs(distance);
  const step = Math.sign(distance);
  for (let next = from + step; step && next >= 0 && next < heights.length; next += step) {
    const height = heights[next] ?? 0;
    if (left < height / 2) break;
    left -= height;
    index = next;
  }
  return index;
}

export function moveItem<T>(items: readonly T[], from: number, to: number): T[] {
  const others = items.filter((_, index) => index !== from);
  return [...others.slice(0, to), ...items.slice(from, from + 1), ...others.slice(to)];
}

/** How far a row makes room for the dragged one. */
export function shiftOf(index: number, from: number, to: number, height: number): number {
  if (index > from && index <= to) return -height;
  return index < from && index >= to ? height : 0;
}
