/*
 * Checks single details of layout and behaviour that need exact positions, on phones that share
 * one backend. Each test opens its own phone through `open`, which notes it so that it is ended
 * before the backend closes.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { DEVICES, type Device } from './devices';
import { type OpenPhone, openPhone, startBackend } from './openPhone';
import { isScroll, isSideways } from './phone/view';
import { isWithin, shownScreen } from './rules/shown';

let backend: Awaited<ReturnType<typeof startBackend>>;
const phones: OpenPhone[] = [];
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(async () => {
  for (const { phone } of phones) phone.end();
  await backend.close();
});
async function open(device: Device) {
  const opened = await openPhone(device, backend.host);
  phones.push(opened);
  return opened;
}

test('On Android, a toast leaves the tabs free, a title stands in the middle of its bar, and a scenario ends above the keyboard', async () => {
  const { phone, app, settled } = await open(DEVICES.android);
  await app.open('Toast');
  await settled();
  expect(phone.views.texts()).toContain('Hello');
  const screen = shownScreen(phone);
  for (const tab of ['Vuzid', 'Decks', 'Campaigns', 'Settings']) {
    const button = screen.all.findLast((it) => it.pressable && phone.views.text(it.view).endsWith(tab));
    if (!button) throw new Error(`There is no tab ${tab}`);
    const { x, y, width, height, view } = button;
    // Asks what lies at the middle of the button; a toast covering the tab would be found there
    // instead.
    expect(isWithin(screen.at(x + width / 2, y + height / 2), view)).toBe(true);
  }
  app.closeAll();

  await app.open('Rule');
  await settled();
  const title = shownScreen(phone).all.find(({ text }) => text === 'TheGoldenRule');
  // 24 + 56 / 2 = 52 points from the top; the title's own middle may be less than 2 off.
  const middle = DEVICES.android.insets.top + DEVICES.android.bar / 2;
  expect(title && Math.abs(title.y + title.height / 2 - middle)).toBeLessThan(2);
  app.closeAll();

  await app.open('Guide.Scenario');
  await settled();
  const { width, height } = DEVICES.android;
  // The keyboard takes the lowest 300 of 740 points, so the scenario's list must end at 440 or
  // above.
  const endCoordinates = { screenX: 0, screenY: height - 300, width, height: 300 };
  phone.emit('keyboardDidShow', { duration: 0, easing: 'keyboard', endCoordinates });
  await settled();
  const steps = shownScreen(phone).all.findLast(({ view }) => isScroll(view) && !isSideways(view));
  // If no such list is shown, the value is undefined, which the matcher refuses, so the test can't
  // pass by finding nothing.
  expect(steps && steps.y + steps.height).toBeLessThanOrEqual(height - 300);
});

test('On iOS, no swipe passes by the chaos bag’s question, and the top bar is dark with the rest', async () => {
  const { phone, app, settled } = await open({ ...DEVICES.iphone, dark: true });
  await app.open('Dialog.EditChaosBag');
  await settled();
  // Hidden bars are passed over, as their settings say nothing about what the user sees.
  const bar = shownScreen(phone).all.findLast(
    ({ view }) => view.name === 'RNSScreenStackHeaderConfig' && !view.props.hidden,
  );
  expect(bar?.props.userInterfaceStyle).toBe('dark');
  expect(bar?.layer?.props.gestureEnabled).toBe(false);
});
