/*
 * Runs the screen checks on the wide iPhone at its preset text size.
 */
import { checkScreens } from '../checks';
import { DEVICES } from '../devices';

await checkScreens(DEVICES['iphone-wide']);
