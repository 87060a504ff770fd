/** The narrowest card pictures that a grid with more than two columns has. */
const LEAST_WIDTH = { phone: 110, tablet: 200 };

/**
 * The width of the cards with which the columns fill the window, each with `space` after it and the first with `space`
 * before it. Rounded down: a rounding error must not cost a column.
 */
export function gridCardWidth(windowWidth: number, space: number, maxPerRow: number, isTablet: boolean): number {
  const least = isTablet ? LEAST_WIDTH.tablet : LEAST_WIDTH.phone;
  const widthOf = (columns: number) => (windowWidth - space) / columns - space;
  let columns = maxPerRow;
  while (columns > 2 && widthOf(columns) <= least) columns--;
  return Math.floor(widthOf(columns) * 10) / 10;
}

/** What has been drafted last: the cards that were offered up to this cycle and not chosen are passed over. */
export interface DraftHistory {
  cycle: number;
  /** The chosen card. */
  code?: string;
}
