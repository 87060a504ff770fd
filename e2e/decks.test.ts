/*
 * Takes one local deck through making, changing, a restart and an upgrade, each step building on
 * what the one before has left.
 */
import { front, startDeck, test } from './page';
import { restart } from './storedState';

test('a deck is made, changed, kept and upgraded', async ({ page }) => {
  const { text, button, buttons, heading } = front(page);
  await startDeck(page);

  // a change counts at once, and leaving asks about it
  await text('Edit').click();
  await buttons('Add cards').first().click();
  await heading('Edit Deck').waitFor();
  // Counting starts at 0, so this is the fourth + button, and one press brings the deck to 1 of
  // 30.
  await buttons('+').nth(3).click();
  await text('Editing · 1 / 30 cards').waitFor();
  await button('Done').click();
  await heading('Editing deck').waitFor();
  await button('Back').click();
  await text('Save Changes').click();

  // it is there after a restart
  await heading('Decks').waitFor();
  await restart(page);
  await text(/^The Adventures of Tessa Varn$/).click();
  await text('1 card · 4 total').waitFor();

  // experience goes into the next version
  await text('Upgrade').click();
  for (let xp = 0; xp < 3; xp++) await button('+').click();
  await text('Save upgrade').click();
  await heading('Upgrading deck').waitFor();
  await text('0 of 3 XP spent').waitFor();
  await button('Done').click();
  // Nothing was bought, so the 3 points stay with the new version as unspent.
  await text('0 XP · 3 unspent').waitFor();
  await heading('Tessa Varn').waitFor();
});
