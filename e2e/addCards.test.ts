/*
 * Edits decks that are put straight into the app's storage by `restartWith`, then watches the size
 * and the problems that the app reports. Cards are added from the search list, from the list of
 * story cards and through a customization. What has to last is checked after a restart or read
 * from the stored entry.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { front, test } from './page';
import { restart, restartWith, storedEntry } from './storedState';

/** One card short of a legal deck. */
const TWICE = ['01016', '01017', '01018', '01019', '01020', '01021', '01022', '01023', '01024', '01025']
  .concat('01030', '01031', '01034', '01035')
  .map((code) => [code, 2]);
/**
 * Fourteen cards twice and 01036 once make 29 that count towards the 30. The other three don't
 * count: with one more card the deck shows 30, but 33 in total.
 */
const DECK = {
  name: 'Almost There',
  investigator_code: '01001',
  slots: { ...Object.fromEntries(TWICE), '01036': 1, '01006': 1, '01007': 1, '01000': 1 },
  date_creation: '2026-01-01T00:00:00.000Z',
  date_update: '2026-01-01T00:00:00.000Z',
};

const button = (page: Page, name: string) => front(page).button(name);
/** The last one in the list: cards of the deck stand above too. */
const row = (page: Page, name: string) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().locator('xpath=..');

test('a card completes a deck, which is saved with it', async ({ page }) => {
  await restartWith(page, {}, { a: DECK });
  await front(page).text('Almost There').click();
  await button(page, 'Actions').click();
  await front(page).text('Add cards').click();
  await front(page).text('Not enough cards (29 / 30).').waitFor();

  const search = page.getByPlaceholder('Search for a card').last();
  // a card that the investigator may not take
  await search.fill('loaded coin');
  // Waiting for this message also makes sure that the list has followed the search field before
  // the next word is typed.
  await front(page).text('No matching cards for "loaded coin"').waitFor();
  await search.fill('bread');
  // The counter's buttons stand beside the card's own button, not in it, so they are looked up
  // from the row around both.
  await row(page, 'Bread Blade').getByRole('button', { name: '+' }).click();
  await row(page, 'Bread Blade').getByText('×1').waitFor();
  await front(page).text('Editing · 30 / 30 cards').waitFor();
  await expect.poll(() => page.getByRole('alert').filter({ visible: true }).count()).toBe(0);
  // One card too many can be added; it is reported, not refused. Taking it away must bring back
  // the legal state.
  await row(page, 'Bread Blade').getByRole('button', { name: '+' }).click();
  await front(page).text('Too many cards (31 / 30).').waitFor();
  await row(page, 'Bread Blade').getByRole('button', { name: '−' }).click();
  await front(page).text('Editing · 30 / 30 cards').waitFor();

  await button(page, 'Done').click();
  await button(page, 'Done').click();
  await front(page).text('30 · 33 total').waitFor();
  // The restart drops what is only in memory, so the size seen afterwards comes from storage.
  await restart(page);
  await front(page).text('Almost There').click();
  await front(page).text('30 · 33 total').waitFor();
});

test('the counter that makes a deck legal stays under the finger', async ({ page }) => {
  // A second 01036 and one 01086 turn 29 into 31, so a single press on a minus makes the deck
  // legal.
  await restartWith(page, {}, { a: { ...DECK, slots: { ...DECK.slots, '01036': 2, '01086': 1 } } });
  await front(page).text('Almost There').click();
  await button(page, 'Actions').click();
  await front(page).text('Edit').click();
  await front(page).text('Too many cards (31 / 30).').waitFor();
  const less = page.getByRole('button', { name: '−' }).filter({ visible: true }).first();
  // Measured while the problem is still on the screen. Its message goes away with the press, and
  // the button must not move by that, or a second tap would hit something else.
  const before = await less.boundingBox();
  await less.click();
  await front(page).text('Editing · 30 / 30 cards').waitFor();
  expect(await less.boundingBox()).toEqual(before);
});

test('the spirit deck offers to hide splash cards when the main deck has any', async ({ page }) => {
  // The main slots are empty here; `alternate_back` is what gives this investigator a spirit deck.
  const spirits = { ...DECK, investigator_code: '02004', meta: { alternate_back: '90049' }, slots: {} };
  await restartWith(page, { ignore_collection: true }, { a: spirits });
  await front(page).text('Almost There').click();
  await front(page).text('Spirit Deck').waitFor();
  // the last one is the side deck's
  await page.getByRole('button', { name: 'Add cards' }).filter({ visible: true }).nth(-2).click();
  await front(page).text('Edit Spirit Deck').waitFor();
  await page.getByRole('switch', { name: 'Hide splash cards' }).waitFor();
});

test('a signature card is added, a customization names a card from outside the deck, and both are saved', async ({
  page,
}) => {
  await restartWith(page, { ignore_collection: true }, { a: { ...DECK, slots: { '09042': 1, ...DECK.slots } } });
  await front(page).text('Almost There').click();
  await button(page, 'Menu').click();
  await front(page).text('Story assets and weaknesses').click();
  await front(page).text('Edit Special Vuzid').waitFor();
  await row(page, "Tessa's Old Flintlock").getByRole('button', { name: '+' }).click();
  await row(page, "Tessa's Old Flintlock").getByText('×1').waitFor();
  await expectAccessible(page);
  await page.goBack();

  await front(page).text('Crow-Feather Pen').click();
  await front(page).text('Name 1 card').click();
  await front(page).text('Select additional cards').click();
  await front(page).text('Select Vuzid').waitFor();
  await page.getByRole('switch', { name: 'Rubbing of a Wall' }).click();
  // One card may be named, so once it is chosen the switches of the others are locked.
  await page.getByRole('switch', { name: 'Almanac of Small Errors', disabled: true }).waitFor();
  await expectAccessible(page);
  await page.goBack();
  await page.getByRole('button', { name: /^Name 1 card.*Rubbing of a Wall/ }).waitFor();
  await page.goBack();
  // Waits until the deck's own screen is in front again, so that the press on Done is meant for
  // it.
  await button(page, 'Menu').waitFor();
  await button(page, 'Done').click();
  // Storing goes on after the press, hence the poll. The deck lies under the key `a` that it was
  // given at the start, and only the parts named here are compared.
  await expect
    .poll(() => storedEntry(page, 'decks_2/all/a'))
    .toMatchObject({ slots: { '98002': 1 }, meta: { cus_09042: '0|0|04022' } });
});
