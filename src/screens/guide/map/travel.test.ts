/*
 * Checks the travel rules on tiny maps written as strings, where each place is one letter or a
 * word. The cases cover the shortest times, the grouping of stops for the list, the state before
 * the first journey, and the reports due under way.
 */
import type { MapLocation } from '@/content/guides/mapTypes';
import { computeShortestPaths, groupStops, reportsOnTheWay, stopsOf } from './travel';

/** "S>AB" leads from S to A and B. */
const mapOf = (roads: string, more: Record<string, Partial<MapLocation>> = {}) =>
  roads.split(' ').map((road) => {
    // A road without ">" leads nowhere, and each letter after it is one connection: "S>AAX" gives
    // A, A and X.
    const [id = '', to = ''] = road.split('>');
    return { id, name: id, status: 'standard', connections: [...to], ...more[id] } as MapLocation;
  });
const SIDE = { status: 'side' } as const;

// In the third case B queues C at 2 before A is taken. A is a side location and puts C at 1 in
// front, so C ends at 1.
test.each([
  ['each leg costs one', 'S>A A>SB B>C C', {}, { A: 1, B: 2, C: 3 }],
  ['leaving a hidden start is free', 'S>A A>B B>C C', { S: { hidden: true } }, { A: 1, B: 1, C: 2 }],
  ['leaving a side location is free', 'S>BA A>C B>C C>D D', { A: SIDE }, { A: 1, B: 1, C: 1, D: 2 }],
  ['but not at the start', 'S>A A>B B', { S: SIDE }, { A: 1, B: 2 }],
  ['roads are one way, and unknown ids lead nowhere', 'S>AAX A B>S', {}, { A: 1 }],
  ['an unknown start', 'A>B B', {}, {}],
])('travel times: %s', (_, roads, more, times) => {
  expect(computeShortestPaths('S', mapOf(roads, more))).toEqual(times);
});

test('the list has times in the order of numbers, then locked, then visited places', () => {
  const locked = { status: 'locked' } as const;
  const more = { A: locked, B: locked, C: locked, D: { ...locked, hidden: true } };
  // One chain puts A at 1 and J at 10, while Z cannot be reached and falls back to 1. D is locked
  // and hidden, so it is missing from its group.
  const locations = mapOf('Z S>A A>B B>C C>D D>E E>F F>G G>H H>I I>J J', more);
  const progress = { currentLocation: 'S', visitedLocations: [...'SAEFGHI'], unlockedLocations: ['B'] };
  const groups = groupStops(stopsOf(locations, progress), 'S');
  expect(groups.map(({ key, stops }) => `${key} ${stops.map(({ location }) => location.id).join('')}`)).toEqual([
    '1 Z',
    '2 B',
    '10 J',
    'locked C',
    'visited AEFGHI',
  ]);
});

test('before the first journey the travellers are at the default place, and everything is 1 away', () => {
  const stops = stopsOf(mapOf('london>A A>B B'), { visitedLocations: [], unlockedLocations: [] });
  // Without a current location no times are worked out, so B gets 1 although it lies two legs from
  // london.
  expect(stops.map(({ current, time }) => `${current} ${time}`)).toEqual(['true 1', 'false 1', 'false 1']);
  expect(groupStops(stops)[0]?.stops).toHaveLength(3);
});

test('reports at the start and at the arrival are not read on the way', () => {
  // The trip runs from 5 to 8, and both ends are excluded.
  const reports = [5, 6, 7, 8].map((time) => ({ time, symbol: `r${time}` }));
  expect(reportsOnTheWay(reports, 5, 3)).toEqual(['r6', 'r7']);
});
