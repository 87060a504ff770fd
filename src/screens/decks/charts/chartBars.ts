import type { ParsedDeck } from '@/deck/parse';
import { PLAYER_FACTION_CODES, type PlayerFactionCode } from '@/model/cardTerms';

/** What the charts of a deck show, and where the numbers of a bar stand. */

/** Costs that have a place also without a card. */
const USUAL_COSTS = 4;

/** The costs "X" and "-" come before 0. */
export function costBars({ costHistogram }: Pick<ParsedDeck, 'costHistogram'>): { cost: string; value: number }[] {
  return costHistogram.flatMap((value, i) => {
    const cost = i - 2;
    const isUsual = cost >= 0 && cost <= USUAL_COSTS;
    return isUsual || value > 0 ? { cost: cost === -2 ? 'X' : cost === -1 ? '-' : `${cost}`, value } : [];
  });
}

interface FactionBar {
  faction: PlayerFactionCode;
  /** Copies of cards that belong to other classes too. */
  dual: number;
  count: number;
}

export const factionBars = ({ factionCounts }: Pick<ParsedDeck, 'factionCounts'>): FactionBar[] =>
  PLAYER_FACTION_CODES.flatMap((faction) => {
    const [dual, count] = factionCounts[faction];
    return dual > 0 || count > 0 ? { faction, dual, count } : [];
  });

/** Fewer cards than these have their number above the bar, others inside its top where that is high enough. */
const MANY = 4;

interface BarToLabel {
  /** Copies in the upper part, or in the whole bar. */
  count: number;
  height: number;
  /** 0 for a bar of one part. */
  footHeight: number;
  labelHeight: number;
}

/** Where the numbers stand: of the whole bar, and of its foot. A foot's number goes into the upper part when it has to. */
export function placeLabels({ count, height, footHeight, labelHeight }: BarToLabel) {
  const upper = height - footHeight;
  const foot =
    footHeight >= labelHeight ? 'inside' : footHeight > 0 && upper >= labelHeight ? ('above' as const) : undefined;
  const free = foot === 'above' ? upper - labelHeight : upper;
  return { foot, total: count >= MANY && free >= labelHeight ? 'inside' : 'above' } as const;
}
