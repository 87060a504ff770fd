/*
 * Drives the settings screen in a real browser and checks what a player would see: the look after
 * each choice, how dialogs cope with hurried input, and whether the pages behind the settings can
 * be read. The look is measured from computed styles, not from stored values. The two tests about
 * hurried input go through openSettings, which installs a controllable clock before the app loads,
 * and inOneMoment, which then stops that clock around the critical moves.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { front, test } from './page';
import { restartWith } from './storedState';

/**
 * The row is matched by the start of its name because the name goes on with the current value, as
 * in "Font Size Medium".
 */
async function choose(page: Page, row: string, choice: string) {
  await page.getByRole('button', { name: new RegExp(`^${row}`) }).click();
  await page.getByRole('dialog').getByText(choice, { exact: true }).click();
}

test('theme, text size and language change the whole app at once', async ({ page }) => {
  await page.getByTestId('Bottom_Account').click();
  // until the cards are there, their language can't be changed
  await page.getByRole('button', { name: 'Check for card updates' }).waitFor();
  // The callback runs inside the page and can't see variables of the test, so the property name is
  // handed over as an argument.
  const style = (name: string, property: string) =>
    page
      .getByRole('heading', { name, exact: true })
      .evaluate((text, property) => getComputedStyle(text).getPropertyValue(property), property);
  const look = async () => [
    await page.evaluate(() => document.documentElement.lang),
    await style('Settings', 'color'),
    await style('Preferences', 'font-size'),
  ];
  // Text colours: ink is the dark text of the light theme, paper the light text of the dark one.
  const [ink, paper] = ['rgb(36, 48, 60)', 'rgb(255, 251, 242)'];
  expect(await look()).toEqual(['en', ink, '22px']);

  await choose(page, 'Theme', 'Dark');
  await expect.poll(look).toEqual(['en', paper, '22px']);
  await choose(page, 'Font Size', 'Large');
  await expect.poll(look).toEqual(['en', paper, '28px']);
  await choose(page, 'Language', 'Українська');
  await page.getByRole('button', { name: 'Download now' }).click();
  await expect.poll(look).toEqual(['uk', paper, '28px']);
});

/** The page's timers stand still meanwhile, so a busy machine can't stretch the time between two moves. */
async function inOneMoment(page: Page, moves: () => Promise<void>) {
  // Jumps ten minutes ahead and stops there. It needs the clock that openSettings has installed.
  await page.clock.pauseAt(Date.now() + 600_000);
  await moves();
  await page.clock.resume();
}

async function openSettings(page: Page) {
  // Must come before the app is loaded, so that the app's timers run on this clock from the start.
  await page.clock.install();
  await restartWith(page, {});
  await page.getByTestId('Bottom_Account').click();
  await front(page).button('Check for card updates').waitFor();
}

test('a double tap leaves a dialog open, and the space bar chooses in it', async ({ page }) => {
  await openSettings(page);
  const row = page.getByRole('button', { name: 'Font Size' });
  const choice = page.getByRole('radio', { name: 'Medium' });
  // Presses wherever the pointer is, without the checks of click(), so the second tap hits the
  // same spot even if a dialog now covers it.
  const tap = () => page.mouse.down().then(() => page.mouse.up());
  await inOneMoment(page, async () => {
    await row.hover();
    await tap();
    await choice.waitFor();
    await tap();
  });
  // a dialog that closes takes no key
  await page.getByTestId('double-tap-shield').waitFor({ state: 'detached' });
  await choice.press('Space');
  await page.getByRole('button', { name: 'Font Size Medium' }).waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
});

test('"back" right after a dialog was closed leaves the screen', async ({ page }) => {
  const { button, heading } = front(page);
  await openSettings(page);
  await button('Backup Data').click();
  await button('Backup Campaign Data').click();
  // hovering waits until the dialog takes presses, which needs the clock
  await button('Cancel').hover();
  await inOneMoment(page, async () => {
    await button('Cancel').click();
    // The inert part shows that the dialog is on its way out but still attached, which is the
    // moment that "back" has to meet.
    await page.locator('[role=dialog] [inert]').waitFor({ state: 'attached' });
    await page.goBack();
  });
  await heading('Backup').waitFor({ state: 'hidden' });
  await button('Diagnostics').waitFor();
});

test('the settings, the release notes with their pictures and the credits can be read', async ({ page }) => {
  const { button, text } = front(page);
  await page.getByTestId('Bottom_Account').click();
  await button('Check for card updates').waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: /^Recent updates/ }).click();
  await text('Know your odds').click();
  const picture = page.getByRole('img', { name: 'The odds calculator' });
  await picture.scrollIntoViewIfNeeded();
  // The natural width stays 0 until the picture has been loaded and decoded, so an img element
  // alone doesn't pass.
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  await expectAccessible(page);
  await page.goBack();
  await button('About Vizedav Ederi').click();
  await text('Icon Attribution:').waitFor();
  await expectAccessible(page);
  // this build has no support address
  expect(await page.getByText(/undefined|@|Contact us/).count()).toBe(0);
});
