/**
 * Properties of a view around controls that go when they are pressed. In browsers the one that has the keyboard's focus
 * leaves it to its neighbour.
 */
export const useFocusGroup = (): object => ({});
