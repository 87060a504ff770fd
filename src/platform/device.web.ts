/*
 * Fixed facts for a browser; only the languages are asked for at each call.
 */
import type { Device } from './device';

export const device: Device = { osVersion: '', isTablet: false };

export const deviceLanguages = (): readonly string[] => navigator.languages;
