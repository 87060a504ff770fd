/*
 * Stores the starting bags as compact strings of digits and expands one of them on request.
 * `startingBag` finds the row by cycle and difficulty, then pairs each digit with the token at the
 * same position in `CHAOS_TOKENS`. The order of that list is therefore part of the data: moving a
 * token would change the meaning of every string here.
 */
import { CHAOS_TOKENS } from './bagTokens';
import { entryOf } from './entryOf';
import { baseCycle } from './names';

/** The chaos bag with which each cycle starts. */

type StartingBag = Partial<Record<(typeof CHAOS_TOKENS)[number], number>>;

/** One digit for each of `CHAOS_TOKENS`; the groups are "+1" and "0", "-1" to "-8", frost, the four symbols, and the last two. */
type Counts = string;

/**
 * The spaces only help the eye. For core on standard, `12 32110000 0 2110 11` reads as one "+1",
 * two "0", three "-1", two "-2", one "-3", one "-4", no frost, two skulls, one cultist, one
 * tablet, no elder thing, one auto-fail and one elder sign: 16 tokens. A single digit limits each
 * token to nine.
 */
const BAGS: Record<string, Record<string, Counts>> = {
  core: {
    easy: '23 32000000 0 2110 11',
    standard: '12 32110000 0 2110 11',
    hard: '03 22211000 0 2110 11',
    expert: '01 22221101 0 2110 11',
  },
  dwl: {
    easy: '23 32000000 0 2100 11',
    standard: '12 32110000 0 2100 11',
    hard: '03 22211000 0 2100 11',
    expert: '01 22221101 0 2100 11',
  },
  ptc: {
    easy: '23 32000000 0 3000 11',
    standard: '12 32110000 0 3000 11',
    hard: '03 22211000 0 3000 11',
    expert: '01 22321101 0 3000 11',
  },
  tfa: {
    easy: '23 21100000 0 2001 11',
    standard: '13 12101000 0 2001 11',
    hard: '12 11210100 0 2001 11',
    expert: '01 12220101 0 2001 11',
  },
  tcu: {
    easy: '23 21100000 0 2000 11',
    standard: '12 22110000 0 2000 11',
    hard: '02 22111000 0 2000 11',
    expert: '01 22110101 0 2000 11',
  },
  tdea: {
    easy: '23 22000000 0 0120 11',
    standard: '12 22110000 0 0120 11',
    hard: '02 22211000 0 0120 11',
    expert: '01 22121101 0 0120 11',
  },
  tdeb: {
    easy: '23 32000000 0 2102 11',
    standard: '12 32110000 0 2102 11',
    hard: '03 22211000 0 2102 11',
    expert: '01 22221101 0 2102 11',
  },
  tic: {
    easy: '23 32000000 0 2222 11',
    standard: '12 32110000 0 2222 11',
    hard: '03 22211000 0 2222 11',
    expert: '01 22221101 0 2222 11',
  },
  eoe: {
    easy: '32 32000000 0 2110 11',
    standard: '12 32110000 1 2110 11',
    hard: '02 22121000 2 2110 11',
    expert: '01 12121010 3 2110 11',
  },
  tskc: {
    easy: '23 32000000 0 2011 11',
    standard: '12 32110000 0 2011 11',
    hard: '03 22211000 0 2011 11',
    expert: '01 22221101 0 2011 11',
  },
  fhv: {
    easy: '23 32100000 0 2000 01',
    standard: '12 32210000 0 2000 01',
    hard: '03 22202010 0 2000 01',
    expert: '01 22212201 0 2000 01',
  },
  zdm: {
    easy: '23 22000000 0 2200 11',
    standard: '12 32110000 0 2200 11',
    hard: '03 22211000 0 2200 11',
    expert: '01 12221101 0 2200 11',
  },
  zaw: {
    easy: '23 32000000 0 2001 11',
    standard: '12 32110000 0 2001 11',
    hard: '11 22211100 0 2001 11',
    expert: '01 21111111 0 2001 11',
  },
  zce: {
    easy: '23 22000000 0 3000 11',
    standard: '12 32110000 0 3000 11',
    hard: '03 21211000 0 3000 11',
    expert: '01 22221101 0 3000 11',
  },
  zcp: {
    easy: '33 31000000 0 2120 11',
    standard: '12 32110000 0 2120 11',
    hard: '02 21311000 0 2120 11',
    expert: '01 12230100 0 2120 11',
  },
  gob: {
    easy: '22 32210100 0 3111 11',
    standard: '22 32210100 0 3111 11',
    hard: '12 33221010 0 3111 11',
    expert: '12 33221010 0 3111 11',
  },
  fof: {
    easy: '12 12211000 0 2111 11',
    standard: '12 12211000 0 2111 11',
    hard: '02 22200110 0 2111 11',
    expert: '02 22200110 0 2111 11',
  },
  zcf: {
    easy: '23 32000000 0 3010 11',
    standard: '12 32110000 0 3010 11',
    hard: '02 32111000 0 3010 11',
    expert: '01 32111010 0 3010 11',
  },
  zhod: {
    easy: '23 32000000 0 2200 11',
    standard: '12 32110000 0 2200 11',
    hard: '03 22211000 0 2200 11',
    expert: '01 22221111 0 2200 11',
  },
};

/** Nothing for an unknown difficulty. The parent of the linked campaign has no tokens: its halves have the bags. */
export function startingBag(cycleCode: string, difficulty: string): StartingBag | undefined {
  // The empty bag differs from undefined, so a caller can tell this cycle from an unknown
  // difficulty. Without this line the code would go through the lookup below, which ends at the
  // core bags.
  if (cycleCode === 'tde') return {};
  // A cycle without an entry borrows the core bags, but a difficulty without one isn't replaced.
  const counts = entryOf(entryOf(BAGS, baseCycle(cycleCode)) ?? BAGS.core ?? {}, difficulty)?.replaceAll(' ', '');
  if (!counts) return undefined;
  // Zeros are filtered out, so a missing key means none of that token. A string that is too short
  // gives NaN for the last tokens, which drops them without an error. The keys don't keep the
  // order of `CHAOS_TOKENS`: JavaScript lists the integer-like key "0" first.
  return Object.fromEntries(
    CHAOS_TOKENS.map((token, index) => [token, Number(counts[index])]).filter(([, count]) => count),
  );
}
