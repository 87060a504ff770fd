import type { MapLocation, MapLocationStatus } from '@/content/guides/mapTypes';
import type { ScreenProps } from '@/ui/navigation/screens';
import { DEFAULT_PLACE } from './places';

/** What the places of a map are to the travellers: how far, and whether they may stop there. */

/**
 * The time to each place that can be reached from the start, at least 1. A leg costs 1, but nothing when it leaves a
 * side location on the way, or a hidden start. Ids that name no place lead nowhere.
 */
export function computeShortestPaths(startId: string, locations: readonly MapLocation[]): Record<string, number> {
  const byId = new Map(locations.map((location) => [location.id, location]));
  const times = new Map<string, number>();
  // free legs join at the front and the others at the end, so the queue stays in the order of time
  const queue = [{ id: startId, time: 0 }];
  for (let next = queue.shift(); next; next = queue.shift()) {
    const { id, time } = next;
    const location = byId.get(id);
    if (!location || times.has(id)) continue;
    times.set(id, Math.max(1, time));
    const free = id === startId ? location.hidden : location.status === 'side';
    if (free) queue.unshift(...location.connections.map((to) => ({ id: to, time })));
    else queue.push(...location.connections.map((to) => ({ id: to, time: time + 1 })));
  }
  times.delete(startId);
  return Object.fromEntries(times);
}

export interface Stop {
  location: MapLocation;
  /** "standard" once a locked place is unlocked. */
  status: MapLocationStatus;
  /** Neither drawn nor listed. */
  secret: boolean;
  visited: boolean;
  current: boolean;
  time: number;
}

type MapProps = ScreenProps['Campaign.Map'];
type Progress = Pick<MapProps, 'currentLocation' | 'visitedLocations' | 'unlockedLocations'>;

export function stopsOf(locations: readonly MapLocation[], progress: Progress): Stop[] {
  const { currentLocation, visitedLocations, unlockedLocations } = progress;
  const times = currentLocation ? computeShortestPaths(currentLocation, locations) : {};
  return locations.map((location) => {
    const { id, hidden } = location;
    const status = location.status === 'locked' && unlockedLocations.includes(id) ? 'standard' : location.status;
    return {
      location,
      status,
      secret: status === 'locked' && !!hidden,
      visited: visitedLocations.includes(id),
      current: id === (currentLocation ?? DEFAULT_PLACE),
      time: times[id] ?? 1,
    };
  });
}

/** A travel time, or why the places are no destination. */
export type GroupKey = number | 'locked' | 'visited';

/** The nearest first, then the locked and the visited ones. A group of secret places is there, but empty. */
export function groupStops(stops: readonly Stop[], currentLocation?: string): { key: GroupKey; stops: Stop[] }[] {
  const keyOf = ({ visited, status, time }: Stop): GroupKey =>
    visited ? 'visited' : status === 'locked' ? 'locked' : time;
  const sorted = stops
    .filter(({ location }) => location.id !== currentLocation)
    .sort((a, b) => a.time - b.time || (a.location.name < b.location.name ? -1 : 1));
  const keys = new Set(sorted.map(keyOf));
  const times = [...keys].filter((key) => typeof key === 'number');
  return [...times, ...(['locked', 'visited'] as const).filter((key) => keys.has(key))].map((key) => ({
    key,
    stops: sorted.filter((stop) => keyOf(stop) === key && !stop.secret),
  }));
}

/** The symbols of the status reports that fall due under way, before the arrival. */
export const reportsOnTheWay = (reports: MapProps['statusReports'], now: number, trip: number): string[] =>
  reports.filter(({ time }) => time > now && time < now + trip).map(({ symbol }) => symbol);
