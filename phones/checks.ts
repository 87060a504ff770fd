/*
 * Opens one simulated phone for a whole test file and makes a test of each screen. The tests share
 * that phone, so each has to close what it opened and take away the problems it caused.
 */
import { afterAll, test } from 'vitest';
import type { Device } from './devices';
import { openPhone, startBackend } from './openPhone';
import { faults } from './rules/rules';

export function noneOf(found: readonly string[]): void {
  if (found.length) throw new Error(found.join('\n'));
}

export async function phoneForAll(device: Device) {
  const backend = await startBackend();
  const opened = await openPhone(device, backend.host);
  afterAll(async () => {
    opened.phone.end();
    await backend.close();
  });
  // `splice` empties the list as it reads it, so a problem fails only the test in which it is
  // collected.
  const problems = () => opened.phone.problems.splice(0);
  test('Start', () => noneOf(problems()));
  return { ...opened, problems };
}

/** Opens every screen on this device, a test each; whatever a user of the phone would trip over fails it. */
export async function checkScreens(device: Device): Promise<void> {
  const { phone, app, settled, problems } = await phoneForAll(device);
  for (const name of app.screens())
    test(name, async () => {
      await app.open(name);
      await settled();
      // Faults are gathered before closing but thrown after it, so a failing screen doesn't stay
      // open under the next.
      const found = faults(phone);
      app.closeAll();
      await settled();
      noneOf([...found, ...problems()]);
    });
}
