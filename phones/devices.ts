export interface Device {
  platform: 'android' | 'ios';
  width: number;
  height: number;
  /** Pixels of the screen in one point. */
  scale: number;
  /** Height of the system's top bar. */
  bar: number;
  /** Room that the system's other bars and the screen's corners take. */
  insets: { top: number; bottom: number; left: number; right: number };
  /** The system's text size. */
  fontScale: number;
  dark: boolean;
}

const android = { platform: 'android', scale: 3, bar: 56, fontScale: 1, dark: false } as const;
const ios = { platform: 'ios', scale: 3, bar: 44, fontScale: 1, dark: false } as const;

/** Androids have three navigation buttons, which take the most room: below, or at the side when the phone is turned. */
export const DEVICES = {
  android: { ...android, width: 360, height: 740, insets: { top: 24, bottom: 48, left: 0, right: 0 } },
  'android-wide': { ...android, width: 740, height: 360, insets: { top: 24, bottom: 0, left: 0, right: 48 } },
  iphone: { ...ios, width: 393, height: 852, insets: { top: 59, bottom: 34, left: 0, right: 0 } },
  'iphone-wide': { ...ios, width: 852, height: 393, bar: 32, insets: { top: 0, bottom: 21, left: 59, right: 59 } },
  ipad: { ...ios, width: 820, height: 1180, scale: 2, bar: 50, insets: { top: 24, bottom: 20, left: 0, right: 0 } },
} satisfies Record<string, Device>;

export type DeviceName = keyof typeof DEVICES;
