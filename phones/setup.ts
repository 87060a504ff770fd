/*
 * Exports a function that runs buildPhones() and hands its result to the caller.
 */
import { buildPhones } from '../tools/build.mjs';

export default () => buildPhones();
