/*
 * Drafts a deck from 28 to 30 cards, stopping after the first pick to see that the same hand is
 * offered again, and then tries its draws in the simulator. The deck is put into storage two cards
 * short, which leaves just two picks to make. Hands and draws are compared by their accessible
 * names, once the screen is at rest.
 */
import { expect } from 'vitest';
import { front, test } from './page';
import { restartWith } from './storedState';

/** Two copies each of 14 cards: two more, and the deck is full. */
const OWN_CARDS = ['01006', '01007', '01000'];
/**
 * 01016 to 01025 and four more make 14 cards, so 28 copies. The three own cards stay outside the
 * limit, hence "30 cards · 33 total" at the end.
 */
const NORMAL_CARDS = Array.from({ length: 10 }, (_, i) => `010${16 + i}`).concat('01089', '01090', '01091', '01092');
const DECK = {
  name: 'Night Shift',
  investigator_code: '01001',
  slots: Object.fromEntries([...OWN_CARDS.map((code) => [code, 1]), ...NORMAL_CARDS.map((code) => [code, 2])]),
  date_creation: '2026-01-01T00:00:00.000Z',
  date_update: '2026-01-01T00:00:00.000Z',
};

test('a deck is drafted until it is full, and its draws are tried out', async ({ page }) => {
  const { text, button } = front(page);
  const take = page.getByRole('button', { name: /^Take / }).filter({ visible: true });
  const hand = () => take.evaluateAll((buttons) => buttons.map((one) => one.getAttribute('aria-label')));
  // a hand that leaves is drawn as a copy of itself
  const sliding = () =>
    page.evaluate(() => document.getAnimations().filter((one) => one.playState === 'running').length);

  await restartWith(page, {}, { a: DECK });
  await text('Night Shift').click();
  await button('Draft cards').click();
  await text('Begin draft').click();
  // A handle stays with this very card, whereas the locator would move on to the first card of the
  // next hand.
  const first = await take.first().elementHandle();
  await take.first().click();
  await text('Editing · 29 / 30 cards').waitFor();

  // who stops half-way keeps the card, and finds the hand again
  await first?.waitForElementState('hidden');
  // While the old hand slides away its copies would be counted too, so the hand is read after the
  // last animation.
  await expect.poll(sliding).toBe(0);
  await expect.poll(hand).toHaveLength(3);
  const offered = await hand();
  await button('Done').click();
  await text('Editing · 29 / 30 cards').waitFor();
  await button('Draft cards').click();
  await expect.poll(hand).toEqual(offered);

  await take.first().click();
  await button('Actions').waitFor();
  await text('Editing · 30 / 30 cards').waitFor();
  await button('Done').click();
  await text('30 cards · 33 total').waitFor();
  await button('Draft cards').click();
  await text('Deck is full').waitFor();
  await button('Okay').click();

  await button('Menu').click();
  await text('Draw Simulator').click();
  await button('×5').click();
  const rows = page.getByRole('switch', { name: /^(?!Grid$)/ }).filter({ visible: true });
  const drawn = () => rows.evaluateAll((switches) => switches.map((one) => one.getAttribute('aria-label')));
  await expect.poll(drawn).toHaveLength(5);
  // Leaves out the two rows that are redrawn below; the other three must keep their cards and
  // their order.
  const [, , ...kept] = await drawn();
  await rows.nth(0).click();
  await rows.nth(1).click();
  await button('Redraw').click();
  await expect.poll(async () => (await drawn()).slice(2)).toEqual(kept);
  // A redraw also takes the marks off, or the next one would replace cards that nobody chose.
  await expect.poll(() => rows.and(page.locator('[aria-checked=true]')).count()).toBe(0);
});
