import type { FilterRange } from '@/model/filters';

/**
 * A range after a press on one of its buttons. Both ends stay from 0 to `limit`, and an end that is moved past the
 * other takes it along.
 */
export function stepRange([min, max]: FilterRange, end: 'min' | 'max', step: 1 | -1, limit: number): FilterRange {
  const moved = Math.max(0, Math.min((end === 'min' ? min : max) + step, limit));
  return end === 'min' ? [moved, Math.max(moved, max)] : [Math.min(min, moved), moved];
}
