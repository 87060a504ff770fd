/**
 * Texts and speeds for the player; 3725.9 seconds read 62:05.
 */
const padZero = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** Minutes aren't wrapped into hours. */
export const parseTime = (seconds: number): string => `${padZero(seconds / 60)}:${padZero(seconds % 60)}`;

const RATES: Readonly<Record<number, string>> = { 1: '1', 1.25: '1¼', 1.5: '1½', 1.75: '1¾', 2: '2' };

export const rateToString = (rate: number): string => RATES[rate] ?? '?';
/**
 * Goes 1, 1.25, 1.5, 1.75, 2, then 1 again, so it stays within `RATES`.
 */
export const nextRate = (rate: number): number => (rate + 0.25 <= 2 ? rate + 0.25 : 1);
