/**
 * Properties of a view around controls that are switched off or go when they are pressed. In browsers the one that has
 * the keyboard's focus keeps it, or leaves it to its neighbour.
 */
export const useFocusGroup = (): object => ({});
