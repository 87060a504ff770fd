import { device } from './device';
import { platform } from './platform';

/** Android in this major version or a later one; false on every other platform. */
export const isAndroidVersion = (version: number) =>
  platform === 'android' && Number.parseInt(device.osVersion, 10) >= version;

export const LOW_MEMORY_DEVICE = platform === 'android' && !isAndroidVersion(9);
