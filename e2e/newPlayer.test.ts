/*
 * Follows one deck from the first search to its history, as one long test in which every step
 * builds on the deck left by the one before. Cards are chosen by their present number of copies
 * and not by name, so the test depends on the order of the visible list. The experience is traced
 * to the end: two points given, one spent.
 */
import { expect } from 'vitest';
import { front, startDeck, test } from './page';

test('a new player finds a card, builds a legal deck, upgrades it and looks back', async ({ page }) => {
  const { text, button, buttons } = front(page);
  /** Adds a copy of the first card that has so many. */
  const addTo = (copies: number) =>
    page.locator(`[role=spinbutton][aria-valuenow="${copies}"]:visible`).first().getByRole('button', { name: '+' });

  await page.getByTestId('Bottom_Cards').click();
  await page.getByPlaceholder('Search for a card').fill('signal');
  await text('Signal Pistol').click();
  await text(/Uses \(4 ammo\)/).waitFor();
  await button('Back').click();

  await page.getByTestId('Bottom_Decks').click();
  await startDeck(page);
  await buttons('Add cards').first().click();
  await text('In Deck').waitFor();
  // `addTo` takes the first visible counter, so the cards already in the deck must be out of sight
  // before it is used.
  await text('Level 0').click();
  await text('In Deck').waitFor({ state: 'hidden' });
  // `addTo(0)` raises a card to 1 and `addTo(1)` finds that card and raises it to 2, after which
  // neither matches it. Fifteen rounds give 30 cards.
  for (let card = 0; card < 15; card++) {
    await addTo(0).click();
    await addTo(1).click();
  }
  await text('Editing · 30 / 30 cards').waitFor();
  await button('Done').click();

  // the browser asks before it throws an unsaved deck away
  const [question] = await Promise.all([
    page.waitForEvent('dialog'),
    page.evaluate(() => void setTimeout(() => window.location.reload())),
  ]);
  // Dismissing the question cancels the reload, so the deck must still be open with its changes
  // and "Done" can save them.
  await question.dismiss();
  await button('Done').click();
  await text('30 · 33 total').waitFor();
  expect(await text('Deck is invalid').isVisible()).toBe(false);

  await text('Upgrade').click();
  // Two presses give 2 XP. The Level 1 card below costs 1, which leaves the "1 unspent" and later
  // "1 of 2 XP".
  await button('+').click();
  await button('+').click();
  await text('Save upgrade').click();
  await buttons('Show upgrades').first().click();
  await text('Level 1').waitFor();
  await addTo(0).click();
  await button('Done').click();
  await button('Done').click();
  await text('1 XP · 1 unspent').waitFor();

  await button('Menu').click();
  await text('Upgrade History').click();
  await text('Latest Deck: 1 of 2 XP').waitFor();
  await text('Original Deck').waitFor();
  await button('Back').click();
  await button('Menu').click();
  await text('Charts').click();
  await page.getByRole('img', { name: /^Intellect: \d+$/ }).waitFor();
});
