/**
 * Gives the current time through a function type that another clock can fill.
 */
export type Clock = () => Date;

export const now: Clock = () => new Date();
