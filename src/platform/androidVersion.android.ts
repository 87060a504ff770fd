/*
 * Goes by the major number of the system's release: "8.1.0" parses to 8, which makes
 * LOW_MEMORY_DEVICE true.
 */
import { device } from './device';

export const isAndroidVersion = (version: number) => Number.parseInt(device.osVersion, 10) >= version;

export const LOW_MEMORY_DEVICE = !isAndroidVersion(9);
