// The store asks this and also runs in plain Node, so only Android's own form may load React Native.

/** Android in this major version or a later one; false on every other platform. */
export const isAndroidVersion = (_version: number): boolean => false;

export const LOW_MEMORY_DEVICE: boolean = false;
