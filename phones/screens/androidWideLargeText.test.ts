/*
 * Runs the screen checks on the wide Android device with text enlarged 1.5 times.
 */
import { checkScreens } from '../checks';
import { DEVICES } from '../devices';

await checkScreens({ ...DEVICES['android-wide'], fontScale: 1.5 });
