/*
 * Follows a user from the card list into single cards and on to their FAQ, picture, taboo,
 * deckbuilding and investigator pages. Tests restart the app with chosen settings, open the list
 * from the bottom bar and then move by clicks, keys and going back. Screens pile up in the
 * document, so the helpers take the last visible match. Checks that something is absent come after
 * a wait for its neighbours, because count() reads the page at once.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { test } from './page';
import { restartWith } from './storedState';

/** Covered screens keep their texts, so only what can be seen counts. */
const text = (page: Page, words: string) => page.getByText(words).filter({ visible: true }).last();
/**
 * A string has to match the whole name, so 'FAQ' can't catch a longer one; a pattern may match a
 * part.
 */
const button = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: typeof name === 'string' })
    .filter({ visible: true })
    .last();

test('cards turn by swiping; questions, pictures and other cards open', async ({ page }) => {
  await restartWith(page, { ignore_collection: true });
  await page.getByTestId('Bottom_Cards').click();
  await button(page, /Bram Tolliver/).click();
  /** The card whose page has come to rest. */
  const shown = () =>
    page
      .getByText('✷')
      .filter({ visible: true })
      .evaluateAll((names) => {
        // Above 768 pixels the content is a centred column: a width of 800 gives (800 - 768) / 2 =
        // 16, so the name of the card at rest starts near x = 36. In narrower windows it starts
        // near 20. In mid-swipe no name may be within 10 pixels, which gives undefined, and the
        // poll goes on.
        const column = Math.max(innerWidth - 768, 0) / 2;
        return names.find((name) => Math.abs(name.getBoundingClientRect().x - column - 20) < 10)?.textContent;
      });
  await expect.poll(shown).toBe('Bram Tolliver ✷');
  await page.keyboard.press('ArrowRight');
  await expect.poll(shown).toBe('Corin Ash ✷');
  // The new size moves the column, and the pager has to stay on the second card instead of landing
  // between two.
  await page.setViewportSize({ width: 800, height: 420 });
  await expect.poll(shown).toBe('Corin Ash ✷');
  await page.keyboard.press('ArrowLeft');
  await expect.poll(shown).toBe('Bram Tolliver ✷');
  await page.goBack();

  await page.getByPlaceholder('Search for a card').fill('Pistol');
  await button(page, /Signal Pistol/).click();
  await text(page, 'Uses (4 ammo)').waitFor();
  await button(page, 'FAQ').click();
  await text(page, 'Coast Guard Rifle').click();
  await text(page, 'Uses (5 ammo)').waitFor();
  await button(page, 'Coast Guard Rifle').click();
  await page.getByRole('img', { name: 'Coast Guard Rifle' }).filter({ visible: true }).last().waitFor();
  // One step back each from the picture, the rifle and the FAQ leads to the pistol again, which
  // has 4 ammo and not 5.
  for (let i = 0; i < 3; i++) await button(page, 'Back').click();
  await text(page, 'Uses (4 ammo)').waitFor();
});

test("a card's taboo page tells what the newest list and the earlier ones change", async ({ page }) => {
  await restartWith(page, { ignore_collection: true, singleCardView: true });
  await page.getByTestId('Bottom_Cards').click();
  await page.getByPlaceholder('Search for a card').fill('Knotted Prayer');
  await button(page, /^Faction: .* Knotted Prayer$/).click();
  await button(page, 'Taboo').click();
  await text(page, 'Latest Taboo List: Taboo List - 2023-08-30').waitFor();
  await text(page, 'Limit 1 per group.').waitFor();
  await text(page, 'Original card text').waitFor();
  // This counts hidden text too, so the earlier wording must be wholly absent until the history is
  // opened.
  expect(await page.getByText('Limit 1 per investigator.').count()).toBe(0);
  await button(page, 'See taboo list history').click();
  await text(page, 'Taboo List - 2022-08-26').waitFor();
  await text(page, 'Limit 1 per investigator.').waitFor();
  await expectAccessible(page);
});

test('an investigator leads to the cards he may take, and a card to those who may take it', async ({ page }) => {
  await restartWith(page, { ignore_collection: true, singleCardView: true });
  await page.getByTestId('Bottom_Cards').click();
  await button(page, /Bram Tolliver/).click();
  await button(page, 'Deckbuilding Vuzid').click();
  // Shows that the list is drawn, without which the count of 0 below would prove nothing.
  await button(page, /Fence Slat/).waitFor();
  // it would stand above
  expect(await button(page, /Bent Hairpin/).count()).toBe(0);
  await expectAccessible(page);

  await button(page, /Level: 3 Training Stick/).click();
  await button(page, 'Investigators').click();
  await button(page, /^Bram Tolliver/).waitFor();
  await button(page, /^Tessa Varn.*Parallel, By the Book$/).waitFor();
  expect(await button(page, /^Mika Dorn/).count()).toBe(0);
  await expectAccessible(page);
});
