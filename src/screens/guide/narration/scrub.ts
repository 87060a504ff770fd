/** A drag of the slider's thumb. Lengths are layout units. */
export interface Drag {
  /** From the left end of the track; the finger may take it beyond either end. */
  x: number;
  /** How far sideways the finger was from where it grabbed. */
  lastDx: number;
  scrubRate: number;
  moved: boolean;
}

export const THUMB = 10;

export const clamp = (value: number, most: number): number => Math.max(0, Math.min(value, most));
export const fraction = (value: number, total: number): number => (total > 0 ? clamp(value, total) / total : 0);

export const grab = (progress: number, width: number): Drag => ({
  x: clamp(progress * width, width - THUMB),
  lastDx: 0,
  scrubRate: 1,
  moved: false,
});

/** The farther the finger is above or below the track, the finer it seeks. */
function scrubRateAt(away: number, rate: number): number {
  if (away > 120) return 0.1;
  if (away > 80) return 0.25;
  if (away > 40) return 0.5;
  return away < 40 ? 1 : rate;
}

export const move = ({ x, lastDx, scrubRate, moved }: Drag, dx: number, dy: number): Drag => ({
  x: x + (dx - lastDx) * scrubRate,
  lastDx: dx,
  scrubRate: scrubRateAt(Math.abs(dy), scrubRate),
  moved: moved || dx !== 0 || dy !== 0,
});

/** The position to seek to; none after a mere tap, or on a track that isn't laid out. */
export const release = ({ x, moved }: Drag, width: number, total: number): number | undefined =>
  moved && width > 0 ? (clamp(x, width) * total) / width : undefined;
