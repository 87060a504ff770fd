/*
 * In browsers, hands wheel events over the margins to `scrollByWheel`.
 */
import { scrollByWheel } from './scrollFromOutside';

export const marginWheel: object = { onWheel: scrollByWheel };
