import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * For a menu that lies over its screen while it is `open`: it takes the keyboard's focus, keeps it, closes on Escape
 * and gives the focus back. Dialogs do that by themselves, and phones have no such focus.
 */
export function useFocusLayer(_layer: RefObject<View | null>, _open: boolean, _close: () => void): void {}
