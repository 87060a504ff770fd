/*
 * Runs the screen checks on the iPhone with text enlarged 1.5 times.
 */
import { checkScreens } from '../checks';
import { DEVICES } from '../devices';

await checkScreens({ ...DEVICES.iphone, fontScale: 1.5 });
