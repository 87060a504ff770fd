import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './page';

async function choose(page: Page, row: string, choice: string) {
  await page.getByRole('button', { name: new RegExp(`^${row}`) }).click();
  await page.getByRole('dialog').getByText(choice, { exact: true }).click();
}

test('theme, text size and language change the whole app at once', async ({ page }) => {
  await page.getByTestId('Bottom_Account').click();
  // until the cards are there, their language can't be changed
  await page.getByRole('button', { name: 'Check for card updates' }).waitFor();
  const style = (name: string, property: string) =>
    page
      .getByRole('heading', { name, exact: true })
      .evaluate((text, property) => getComputedStyle(text).getPropertyValue(property), property);
  const look = async () => [
    await page.evaluate(() => document.documentElement.lang),
    await style('Settings', 'color'),
    await style('Preferences', 'font-size'),
  ];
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

test('a double tap leaves a dialog open, and the space bar chooses in it', async ({ page }) => {
  await page.getByTestId('Bottom_Account').click();
  await page.getByRole('button', { name: 'Font Size' }).click({ clickCount: 2, delay: 60 });
  await page.getByRole('radio', { name: 'Medium' }).focus();
  await page.waitForTimeout(500); // a dialog that closes is still there for a moment
  await page.keyboard.press('Space');
  await page.getByRole('button', { name: 'Font Size Medium' }).waitFor();
  expect(await page.getByRole('dialog').count()).toBe(0);
});
