/*
 * Checks what assistive technology gets from the app: the words and their order on three screens,
 * and the messages and focus of a counter. The first test turns Playwright's accessibility
 * snapshot into plain lines with `heard` and compares these. The second works with the keyboard
 * alone at first, and collects in the page what is announced, because such a message vanishes
 * again.
 */
import type { Locator } from 'playwright-core';
import { expect } from 'vitest';
import { DECKS, guidedCampaign, guidePlayer } from './guidePlay';
import { test } from './page';
import { restartWith } from './storedState';

/** What a screen reader gets to say, without the signs of icon fonts. */
const heard = async (place: Locator) =>
  (await place.ariaSnapshot()).replaceAll(/^\s*- '?|["\p{Co}]/gmu, '').replaceAll(/[:' ]+$/gm, '');

test('a card, a deck and a question of the guide are read with all that they say', async ({ page }) => {
  await restartWith(page, { ignore_collection: true }, DECKS, { friday: guidedCampaign('Friday table', 'dwl') });
  const { button, question, start, text } = guidePlayer(page);
  const screen = page.getByRole('main');
  await page.getByTestId('Bottom_Cards').click();
  await page.getByPlaceholder('Search for a card').fill("Tessa's Lantern Gun");
  await button(/^Faction: .* Tessa's Lantern Gun$/).click();
  await text('Uses (4 ammo)').waitFor();
  // Icons within a card's text must be read as words at their place in the sentence, which is why
  // the sentence is split at "Action" and "Combat".
  expect(await heard(screen)).toContain(
    'img Action\ntext: Spend 1 ammo: Fight. Add 2 to your\nimg Combat\ntext: . A hit deals 1 extra damage.',
  );

  await page.getByTestId('Bottom_Decks').click();
  await button(/Lantern Watch/).click();
  await text('Card count').waitFor();
  const deck = await heard(screen);
  expect(deck).toContain('heading Tessa Varn [level=1]');
  // The line break is part of the check: the card has to follow directly on the "Hand" heading,
  // and so stand in that section.
  expect(deck).toContain('heading Hand [level=3]\nbutton Faction: Guardian, Cost: 3, Level: 0 Signal Pistol');
  await button('Back').click();

  await page.getByTestId('Bottom_Campaigns').click();
  await text('Friday table').click();
  await start('Campaign Setup');
  await question.waitFor();
  // `toBe` compares the whole question, so an additional control or another order fails as well,
  // which `toContain` would let pass.
  expect(await heard(question)).toBe(
    [
      'group Choose Investigators',
      'heading Choose Investigators [level=2]',
      'button Undo',
      'checkbox Tessa Varn The Night Porter [checked]',
      'checkbox Pim Arlow The Stowaway [checked]',
      'button Add new',
      'button Continue',
    ].join('\n'),
  );
});

test('a counter says its new value, and the focus stays with its buttons at either end', async ({ page }) => {
  await restartWith(page, {}, DECKS);
  const { button } = guidePlayer(page);
  await button(/Lantern Watch/).click();
  await button(/^Edit .*cards/).click();
  // what is said goes after a while, and a busy runner may come too late for it
  await page.evaluate(() =>
    new MutationObserver((changes) => {
      // Only nodes added directly to an element with the role `log` count. The latest text is held
      // on `window`, where it stays after the message itself is gone.
      for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes]))
        if (node.parentElement?.role === 'log') Object.assign(window, { said: node.textContent });
    }).observe(document, { childList: true, subtree: true }),
  );
  const counter = page.getByRole('spinbutton', { name: 'Signal Pistol' });
  // First waits until the button with this sign has the focus, so every call also checks where the
  // press before it left the focus. Then it waits for the new number to be announced.
  const press = async (sign: string, count: number) => {
    await expect.poll(() => counter.locator(':focus').getAttribute('aria-label')).toBe(sign);
    await page.keyboard.press('Enter');
    await expect.poll(() => page.evaluate(() => (window as { said?: string | null }).said)).toBe(`${count}`);
  };
  // The card's own button comes just before its counter, so one Tab reaches "−".
  await button(/Signal Pistol/).focus();
  await page.keyboard.press('Tab');
  await press('−', 1);
  await press('−', 0);
  // The deck starts with 2 copies, and two presses lead to 0. No Tab is pressed here, so the focus
  // must have moved to "+" by itself when "−" came to its end.
  await press('+', 1);
  await press('+', 2);
  // At 2 copies "+" is disabled by `aria-disabled` and yet keeps the focus. The native `disabled`
  // attribute would make it unfocusable.
  await counter.locator('[aria-label="+"][aria-disabled="true"]:focus').waitFor();

  // a mouse, or a screen reader's press: the focus stays as well, and nothing is drawn around it
  await counter.locator('[aria-label="−"]').click();
  // One down and one up end at 2 again, so "+" is once more at its limit, this time reached
  // without the keyboard.
  await counter.locator('[aria-label="+"]').click();
  await counter.locator('[aria-label="+"][aria-disabled="true"]:focus:not(:focus-visible)').waitFor();
});
