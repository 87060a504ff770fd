/*
 * Checks the card list itself: searching by name, by game text and among encounter cards, and
 * sorting by keys that are dragged in a dialog. Tests reach the list from the bottom bar and wait
 * for its 'Investigator' heading before they act. The drags use raw mouse steps, so positions are
 * measured first, once the dialog has stopped moving.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './page';
import { restart } from './storedState';

/**
 * A string matches any part of a name here, and hidden buttons count as well; a click fails if
 * several match.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('cards are found by name and text, and one opens among the others', async ({ page }) => {
  await page.getByTestId('Bottom_Cards').click();
  await heading(page, 'Investigator').waitFor();
  const box = page.getByPlaceholder('Search for a card');

  await box.fill('Tessa');
  await button(page, /^Tessa Varn/).waitFor();
  await heading(page, 'Asset: Hand').waitFor();
  await button(page, /Lantern Gun/).click();
  await page.getByText('Uses (4 ammo)').waitFor();
  await page.goBack();

  // The card opened above has these words in its text, yet they find nothing until game text is
  // searched too.
  await box.fill('4 ammo');
  await page.locator('#root').getByText('No matching cards for "4 ammo"').waitFor();
  await button(page, 'Search game text').click();
  await button(page, /Lantern Gun/).waitFor();
  await button(page, 'Search encounter cards').click();
  await heading(page, 'Encounter Vuzid').waitFor();
  await button(page, 'Clear "4 ammo" search').click();
  await button(page, /^Frost on the Inside/).waitFor();
  expect(await box.inputValue()).toBe('');
});

test('a key held at the edge scrolls the sort keys that a low screen hides into view', async ({ page }) => {
  await page.setViewportSize({ width: 420, height: 500 });
  await page.getByTestId('Bottom_Cards').click();
  await heading(page, 'Investigator').waitFor();
  await button(page, 'Sort').click();
  const label = (text: string) => page.getByText(text, { exact: true });
  // waits until the dialog stands still
  await label('Type').hover();
  // The top of 'Cancel' serves as the lower edge of the visible keys. 'Card number' starts below
  // it, so it is out of sight.
  const edge = (await button(page, 'Cancel').boundingBox())?.y ?? 0;
  const lastKey = async () => (await label('Card number').boundingBox())?.y;
  expect(await lastKey()).toBeGreaterThan(edge);
  // The button isn't released, since the list scrolls while the key is held near the edge.
  await page.mouse.down();
  await page.mouse.move(200, edge - 20, { steps: 10 });
  // the key makes room for the held one, which alone would not bring it this far
  await expect.poll(lastKey).toBeLessThan(edge - 50);
});

test('a list is sorted by keys that the user drags', async ({ page }) => {
  await page.getByTestId('Bottom_Cards').click();
  await heading(page, 'Investigator').waitFor();
  await button(page, 'Sort').click();
  const label = (text: string) => page.getByText(text, { exact: true });
  // waits until the dialog stands still
  await label('Class').hover();
  // 'Class' is dropped where the 'Selected' label stands, and class names such as 'Guardian' then
  // head the list.
  const selected = await label('Selected').boundingBox();
  await page.mouse.down();
  await page.mouse.move(selected?.x ?? 0, selected?.y ?? 0, { steps: 10 });
  await page.mouse.up();
  await button(page, 'Apply').click();
  await heading(page, 'Guardian').waitFor();
  // The order has to come from storage after this.
  await restart(page);
  await heading(page, 'Guardian').waitFor();
});
