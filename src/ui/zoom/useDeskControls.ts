import type { RefCallback } from 'react';
import type { View } from 'react-native';

/** All in points of the frame. */
export interface Moves {
  zoom: (factor: number, x: number, y: number) => void;
  move: (x: number, y: number) => void;
}

/** Phones have neither wheel nor keys. */
export const useDeskControls = (_moves: Moves): RefCallback<View> | undefined => undefined;
