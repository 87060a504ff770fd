/*
 * Registers the press checks for the wide iPhone, one test per screen.
 */
import { DEVICES } from '../devices';
import { checkPresses } from './press';

await checkPresses(DEVICES['iphone-wide']);
