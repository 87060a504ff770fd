/*
 * Keeps the web hook's signature, but ignores the callback and attaches nothing.
 */
import type { RefCallback } from 'react';
import type { View } from 'react-native';

export type Zoom = (factor: number, x: number, y: number) => void;

/** Phones have no wheel. */
export const useWheelZoom = (_zoom: Zoom): RefCallback<View> | undefined => undefined;
