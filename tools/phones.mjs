// Builds the Android and iOS bundles, to see that they build.
import { exportApp } from './build.mjs';

try {
  await exportApp('.cache/phones', ['android', 'ios']);
  console.log('The Android and iOS bundles build.');
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
