/*
 * Drives decks that live both in the app and on a website account, from connecting to uploading,
 * editing, upgrading, cloning, tagging and deleting. The helper player(page) bundles the steps
 * that the tests share. What the user sees is checked on the screen, while onWebsite asks the test
 * server itself, so a test can tell a saved change from a pending one. The id that rename reads
 * off the menu joins the two sides. The last two tests use a second page as another device, and
 * there the order in which the pages act makes the conflict.
 */
import type { Page } from 'playwright-core';
import { expect, inject } from 'vitest';
import { expectAccessible } from './accessibility';
import { newPlayer, signIn, signUp } from './account';
import { DECKS } from './guidePlay';
import { front, startDeck, test } from './page';
import { restart, restartWith, storedDeckNames } from './storedState';

/**
 * Asks the test server for a named piece of work, such as "revoke". The promise resolves with any
 * HTTP answer, an error status included.
 */
const work = (name: string) => fetch(`${inject('url')}/test/website/${name}`, { method: 'POST' });
/**
 * Goes past the app and its storage, so a match proves that the change has arrived. A deleted deck
 * gives an object with an error instead of a rejection.
 */
const onWebsite = async (id: string) => (await fetch(`${inject('url')}/api/public/deck/${id}`)).json();

function player(page: Page) {
  const { text, button, heading } = front(page);
  // Needs a closed menu, because a press on Menu also closes an open one.
  const choose = async (item: string | RegExp) => {
    await button('Menu').click();
    await text(item).click();
  };
  return {
    text,
    button,
    heading,
    choose,
    async signIn() {
      await text('Connect to VodarozER').click();
      await text('Night Shift').waitFor();
      // The name on the screen is not enough: tests restart the page right after this, and what
      // isn't stored by then would be missing.
      await expect.poll(() => storedDeckNames(page), { timeout: 90_000 }).toContain('Night Shift');
    },
    /** Leaves the menu closed and the name unsaved; answers the deck's id. */
    async rename(name: string, before: string | RegExp = /^Deck #\d+$/) {
      // By default the row is found by its number, as in "Deck #1001". A deck without such a row
      // needs the text that stands there instead.
      await button('Menu').click();
      const row = text(before);
      // Read before the dialog opens. Dropping everything but digits turns "Deck #1001" into
      // "1001".
      const id = (await row.innerText()).replace(/\D/g, '');
      await row.click();
      await page.getByRole('dialog').getByRole('textbox').fill(name);
      await page.keyboard.press('Enter');
      await page.getByRole('dialog').getByRole('textbox').waitFor({ state: 'hidden' });
      await button('Menu').click();
      await heading('Editing deck').waitFor();
      return id;
    },
  };
}

test('a deck is uploaded, edited, upgraded and deleted; another is made on the website', async ({ page }) => {
  const { text, button, heading, choose, signIn, rename } = player(page);
  await startDeck(page);
  // The deck is made before the sign-in, so it starts out local and has something to upload.
  await button('Back').click();
  await signIn();
  await expectAccessible(page);

  await text('The Adventures of Tessa Varn').click();
  await choose('Upload to VodarozER');
  // the progress stays until the test has seen it
  const progress = text('Uploading deck').waitFor();
  // The wait for the progress text has begun before the press on Upload, and the request goes on
  // when that wait ends. Later requests of this kind pass at once, since the promise stays
  // resolved.
  await page.route(/deck\/new/, (route) => progress.then(() => route.continue()));
  await button('Upload').click();
  await progress;
  await text('Uploading deck').waitFor({ state: 'hidden' });
  const id = await rename('Uploaded');
  await button('Done').press('Enter');
  await heading('Tessa Varn').waitFor();
  // The locator matches the Actions button while it has the focus, so this waits until the focus
  // has moved there after Done was pressed by keyboard.
  await button('Actions').and(page.locator(':focus')).waitFor();
  expect(await onWebsite(id)).toMatchObject({ name: 'Uploaded', tags: 'guardian' });

  await text('Upgrade').click();
  await button('+').click();
  await text('Save upgrade').click();
  await text('0 of 1 XP spent').waitFor();
  await button('Done').click();
  await choose('Delete deck');
  // The upgrade left two versions of the deck. One with a single version is deleted by a plain
  // "Delete", as in a later test.
  await button('Delete all versions').click();
  await heading('Decks').waitFor();
  // Unlike a wait, count answers at once, so the heading has to be there first. It also counts
  // hidden elements, and finds a leftover on a screen behind this one.
  expect([await onWebsite(id), await page.getByText('Uploaded').count()]).toEqual([{ error: 'Not found' }, 0]);

  await text('New Deck').click();
  // the list below names her too
  await text('Tessa Varn').and(page.locator(':not([inert] *)')).click();
  // No step here turns the switch on; it has to be on by itself for a user who is connected.
  await expect.poll(() => page.getByRole('switch', { name: 'Create on VodarozER' }).isChecked()).toBe(true);
  await text('Create deck').click();
  await text('Not enough cards.').waitFor();
  // The new name is still pending when the website is asked, so the name from the creation must
  // come back. Here rename serves to learn the id.
  expect(await onWebsite(await rename('Unsaved'))).toMatchObject({ name: 'The Adventures of Tessa Varn' });
});

test('edits outlast a lost network and a revoked sign-in; a sign-out takes the decks along', async ({ page }) => {
  const { text, button, heading, signIn, rename } = player(page);
  const saveAgain = async () => {
    // "Done" ignores a press that comes sooner after the last one; a longer wait does no harm
    await page.waitForTimeout(500);
    await button('Done').click();
  };
  await signIn();
  // To the app an aborted request looks like a lost network. The decks shown after the restart
  // must therefore come from storage.
  await page.route(/\/api\/oauth2\//, (route) => route.abort());
  await restart(page);
  await text('Twelve Rounds').click();
  const id = await rename('Thirteen Rounds');
  await button('Done').click();
  await text("VodarozER can't be reached. Check your connection and try again.").waitFor();
  await button('Okay').click();

  // Without this the next save would fail for want of a network again, and the revoked sign-in
  // would not come to light.
  await page.unrouteAll();
  await work('revoke');
  await saveAgain();
  await text('Authorization error').waitFor();
  await expectAccessible(page);
  // The wait starts before the press, or a quick answer could slip by. Asking for ok() skips the
  // answers that refuse the old sign-in.
  const listed = page.waitForResponse((answer) => answer.url().includes('oauth2/decks') && answer.ok());
  await button('Reauthorize').click();
  await listed;
  await text(/^This could not be done/).waitFor();
  await button('Okay').click();
  // The edit is still pending after the new sign-in, and this second press on Done is what sends
  // it.
  await saveAgain();
  await heading('Editing deck').waitFor({ state: 'hidden' });
  expect(await onWebsite(id)).toMatchObject({ name: 'Thirteen Rounds' });

  await button('Back').click();
  await page.getByTestId('Bottom_Account').click();
  await button('Log out').waitFor();
  await expectAccessible(page);
  await button('Log out').click();
  await button('Sign Out').click();
  await text('Synchronize decks').waitFor();
  await page.getByTestId('Bottom_Decks').click();
  // No local deck was made in this test, so the list is empty once the website's decks have gone.
  await text('No decks yet.').waitFor();
});

test('a campaign holds a deck of the website, whose clone lives there too', async ({ page }) => {
  const { text, button, choose, signIn, rename } = player(page);
  await signIn();
  // With local set to false the campaign points to deck 1001 of the website, and the uuid is the
  // same number as text.
  const deckIds = [{ uuid: '1001', local: false, id: 1001, vodarozer_user: 9 }];
  // Put in place after the sign-in, which outlives the restart: Night Shift opens below without
  // connecting again.
  await restartWith(page, {}, {}, { night: { name: 'Long Night', cycleCode: 'core', deckIds, lastUpdated: 1 } });
  await text(/Long Night/).waitFor();
  await text('Night Shift').click();
  await choose('Clone deck');
  await page.getByPlaceholder('Required').fill('Day Shift');
  await button('Clone deck').click();
  await text('Day Shift').waitFor();
  // The original's cards serve as the expected value, so the clone is measured against the website
  // and not against a list kept here.
  const { slots } = await onWebsite('1001');
  expect(await onWebsite(await rename('Unsaved'))).toMatchObject({ name: 'Day Shift', slots, tags: '' });
});

test('the id and the link of a deck are copied by keyboard', async ({ page }) => {
  const { text, button, signIn } = player(page);
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn();
  await text('Night Shift').click();
  // The first pattern is anchored at both ends, so a link that ends in 1001 does not pass for the
  // bare id.
  for (const [name, copied] of [
    ['Copy deck id', /^1001$/],
    ['Copy link to deck', /\/deck\/view\/1001$/],
  ] as const) {
    await button('Menu').click();
    await button(name).press('Enter');
    // Polled because the copy may land after the key press. In the second round the clipboard
    // still holds "1001", which does not match the link.
    await expect.poll(() => page.evaluate(() => navigator.clipboard.readText()), { timeout: 90_000 }).toMatch(copied);
    // The menu has to close by itself, since the next round presses Menu to open it.
    await button(name).waitFor({ state: 'hidden' });
  }
});

test('tags are saved from the list, and an open deck that the website no longer lists says so', async ({ page }) => {
  const { text, button, heading, signIn } = player(page);
  await signIn();
  await page.getByPlaceholder('Search decks').fill('Rounds');
  // Once this deck is filtered out, the press on "Edit deck tags" falls on Twelve Rounds, which is
  // deck 1002.
  await text('Night Shift').waitFor({ state: 'hidden' });
  await button('Edit deck tags').click();
  await page.getByRole('dialog').getByText('Beginner').click();
  await button('Save').click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await text('Beginner').waitFor();
  // The new tag joins the one that the deck had; a save that replaced the tags would lose
  // "guardian".
  expect(await onWebsite('1002')).toMatchObject({ tags: 'guardian beginner' });

  // The empty answer is held back until an open deck shows its Menu button. Sent at once, it could
  // empty the list before the deck is pressed.
  const opened = button('Menu').waitFor();
  await page.route(/oauth2\/decks/, (route) => opened.then(() => route.fulfill({ json: [] })));
  await text('Refresh VodarozER decks').click();
  await text(/ Rounds$/).click();
  await text('Deck has been deleted').waitFor();
  await button('Okay').click();
  await heading('Decks').waitFor();
  await text('No decks yet.').waitFor();
});

test('a sign-in window that the browser blocks is told with what to do', async ({ page }) => {
  const { text } = player(page);
  await page.evaluate(() => {
    // A browser that blocks a pop-up returns null from window.open. The replacement lasts until
    // the page is loaded again.
    window.open = () => null;
  });
  await text('Connect to VodarozER').click();
  await text(/Allow pop-ups for this site/).waitFor();
});

test('edits of a deck that was upgraded or deleted elsewhere become a new deck', async ({ page, otherPage }) => {
  const [here, there] = [player(page), player(otherPage)];
  await here.signIn();
  await there.signIn();
  await here.text('Night Shift').click();
  // Left unsaved on purpose, while the other page saves an upgrade of the same deck.
  await here.rename('My Shift');
  await there.text('Night Shift').click();
  await there.text('Upgrade').click();
  await there.button('+').click();
  await there.text('Save upgrade').click();
  // Shows that the upgrade went through. If this page saved sooner, there would be no conflict to
  // report.
  await there.text('0 of 1 XP spent').waitFor();

  await here.button('Done').click();
  await here.text('Deck has been upgraded').waitFor();
  await expectAccessible(page);
  await here.button('Open latest version').click();
  await here.text('1 XP · 1 unspent').waitFor();
  await here.button('Back').click();
  // Looking at the latest version must not cost the edit: Back leads to the editor with the change
  // still pending.
  await here.heading('Editing deck').waitFor();
  await here.button('Done').click();
  await here.button('Save as a new deck').click();
  await here.heading('Tessa Varn').waitFor();
  await here.button('Back').click();
  await here.text('My Shift').waitFor();
  // Both must be listed, because the edit became a deck of its own and the upgraded one was left
  // as it was.
  await here.text('Night Shift').waitFor();

  await there.button('Back').click();
  await there.heading('Decks').waitFor();
  // its user comes back to the window
  await otherPage.evaluate(() => window.dispatchEvent(new Event('focus')));
  await there.text('My Shift').click();
  await there.rename('Their Shift');
  await here.text('My Shift').click();
  await here.choose('Delete deck');
  await here.button('Delete').click();
  // The deletion has to be complete before the other page saves its pending name.
  await here.heading('Decks').waitFor();
  await there.button('Done').click();
  await there.text('Deck has been deleted').waitFor();
  await expectAccessible(otherPage);
  await there.button('Save as a new deck').click();
  await there.heading('Tessa Varn').waitFor();
  await there.button('Back').click();
  await there.text('Their Shift').waitFor();
});

test("a campaign's deck goes to the website while the user's other device changes it", async ({ page, otherPage }) => {
  const [phone, tablet] = [player(page), player(otherPage)];
  const user = newPlayer('Ann');
  const { name } = DECKS.watch;
  // Unlike the deck of the earlier campaign, this one is local and has no website id yet.
  const deckIds = [{ uuid: 'watch', local: true }];
  const mill = { name: 'Mill Road', cycleCode: 'core', deckIds, nonDeckInvestigators: ['01001'], lastUpdated: 1 };
  await restartWith(page, { ignore_collection: true }, { watch: DECKS.watch }, { mill });
  await signUp(page, user);
  await page.getByTestId('Bottom_Campaigns').click();
  await phone.text('Mill Road').click();
  await phone.button('Upload campaign').click();
  // From here on the campaign is shared, which is how its deck reaches the other device of the
  // same user.
  await phone.button('Edit players').waitFor();
  await page.getByTestId('Bottom_Decks').click();
  await phone.signIn();

  // This signs in to the app's own account. The tablet isn't connected to the website yet, and the
  // steps below depend on that.
  await signIn(otherPage, user);
  await otherPage.getByTestId('Bottom_Decks').click();
  await tablet.text(name).click();
  // The deck has no website number to be found by, so its name is passed, and the answered id is
  // of no use here.
  await tablet.rename('Tablet Watch', name);
  await phone.text(name).click();
  await phone.choose('Upload to VodarozER');
  await phone.button('Upload').click();

  await tablet.text(/you are not currently logged in/).waitFor();
  await tablet.button('Done').click();
  await tablet.text('Sign in to VodarozER').waitFor();
  await expectAccessible(otherPage);
  await tablet.button('Sign In').click();
  await tablet.heading('Tessa Varn').waitFor();
  await tablet.button('Back').click();
  await tablet.text('Night Shift').waitFor();
  // Night Shift comes from the website, so the list is loaded by now. The deck must stand there
  // once under the new name, with no copy under the old one.
  expect([await tablet.text('Tablet Watch').count(), await otherPage.getByText(name).count()]).toEqual([1, 0]);
  // also where the deck is open
  await phone.text('Tablet Watch').waitFor();
  await phone.button('Back').click();
  await phone.text('Tablet Watch').waitFor();
});
