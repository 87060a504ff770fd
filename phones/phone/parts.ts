import type { runInContext } from 'node:vm';
import type { Device } from '../devices';
import type { Storage } from './storage';
import type { Point, View } from './view';

/** What comes out of the app's own realm has no types here. */
export type Foreign = ReturnType<typeof runInContext>;

/** What the parts of a simulated phone know of the whole. */
export interface PhoneParts {
  device: Device;
  storage: Storage;
  /** The app's realm. */
  global: Foreign;
  modules: Record<string, Foreign>;
  /** Names of the loaded fonts with their files. */
  fonts: Map<string, string>;
  /** Changes that animations made to views, past React. */
  animated: Foreign[];
  /** What the app had the screen reader say. */
  said: string[];
  /** Tags of the views that two fingers enlarge and move. */
  zoomable: Set<number>;
  views: {
    dom: object;
    lastChange: number;
    top(): View[];
    all(): View[];
    send(view: View, type: string, event?: object): void;
  };
  layout: {
    frame(view: View | undefined): Point & { left: number; top: number; width: number; height: number };
    scrolled(view: View): Point;
    command(view: View, name: string, args?: number[]): void;
    changed(): void;
  };
  checkStyle(view: View): void;
  run(code: string, filename?: string): Foreign;
  /** Calls the app; what it throws is a problem. */
  guard(job: () => void): void;
  later(job: () => void, ms?: number): number;
  /** Its timers end with the phone. */
  keep(timer: NodeJS.Timeout): number;
  /** Something that a user or developer of a real phone would notice. */
  report(kind: string, what: unknown): void;
  /** Tells the app about an event of the system. */
  emit(event: string, ...args: unknown[]): void;
  address(url: string): string;
  browse(url: string): Promise<string | undefined>;
}
