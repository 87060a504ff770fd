/** A number from 0 up to but not including 1, each equally likely. */
export type Random = () => number;

export const random: Random = Math.random;
