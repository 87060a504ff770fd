import type { LocationLayoutCard } from '@/content/guides/layoutTypes';

/** What the endings of a code in a layout say. */

const RAILS = /_RAIL_([NSEW]+)$/;
/** "_rotate_left" before "_rotate", which is part of it. */
const SUFFIXES = ['_back', '_rotate_left', '_rotate', '_mini', '_invert'];

/** The code of the card alone. */
export const cleanLocationCode = (code: string): string =>
  SUFFIXES.reduce((rest, suffix) => rest.replace(suffix, ''), code).replace(RAILS, '');

export function rotationOf(code: string): LocationLayoutCard['rotate'] {
  if (code.includes('_rotate_left')) return 'left';
  if (code.includes('_rotate')) return 'right';
  return code.includes('_invert') ? 'invert' : undefined;
}

export type Compass = 'N' | 'S' | 'E' | 'W';

export const railsOf = (code: string) => [...new Set(RAILS.exec(code)?.[1])] as Compass[];
