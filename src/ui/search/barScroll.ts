import { searchBoxHeight } from '@/ui/metrics';

/** Shorter movements of the list don't count. */
const STEP = 50;

export interface BarScroll {
  visible: boolean;
  /** Where the list stood when the bar was last decided on. */
  decidedAt: number;
}

/**
 * What scrolling does to the search bar: it leaves while the user reads on and comes back on the way up and near the
 * top. A bar with a search term in it stays.
 */
export function scrollBar(bar: BarScroll, offset: number, fontScale: number, searchTerm: string): BarScroll {
  if (offset <= 2 * searchBoxHeight(fontScale)) return { ...bar, visible: true };
  if (Math.abs(offset - bar.decidedAt) < STEP) return bar;
  const up = offset < bar.decidedAt;
  return { visible: up || (bar.visible && searchTerm !== ''), decidedAt: offset };
}
