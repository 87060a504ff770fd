/*
 * Tries the browser's real back button on the app's screens. A browser is started with a small
 * extension, whose worker calls `chrome.tabs.goBack` on the active tab. The tests open screens
 * through the page, send a number of presses through the worker, and look at what is in front
 * afterwards.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Worker } from 'playwright-core';
import { expect, inject, onTestFinished } from 'vitest';
import { bePatient, front, startDeck, test } from './page';

/**
 * Types for the two calls used below. They exist in the extension's worker, where the function
 * given to `evaluate` runs, and not in this test's process.
 */
declare const chrome: {
  tabs: {
    query(tabs: object): Promise<{ id: number }[]>;
    goBack(tab: number): Promise<void>;
  };
};

/** In a row, as no press comes between: whatever the test tool asks of a page counts as one. */
const pressBack = (button: Worker, times: number) =>
  button.evaluate(async (count) => {
    const [tab] = await chrome.tabs.query({ active: true });
    for (let i = 0; i < count && tab; i++) {
      await chrome.tabs.goBack(tab.id);
      // Gives the app time to answer one press before the next.
      await new Promise((done) => setTimeout(done, 400));
    }
  }, times);

/** The tool's own `goBack` never skips an entry, as the browser's button does: an extension's goes by its rule. */
async function openWithButton() {
  // Chromium loads extensions only into a persistent context, which needs a profile folder of its
  // own. The tool's default switch against extensions has to be dropped as well.
  const extension = join(import.meta.dirname, 'backButton');
  const context = await chromium.launchPersistentContext(mkdtempSync(join(tmpdir(), 'back-')), {
    executablePath: inject('chromium'),
    ignoreDefaultArgs: ['--disable-extensions'],
    args: [`--load-extension=${extension}`, `--disable-extensions-except=${extension}`],
    viewport: { width: 420, height: 800 },
    baseURL: inject('url'),
  });
  // This browser doesn't come from the `page` of the fixtures, so it has to be closed here, also
  // when a test fails.
  onTestFinished(() => context.close());
  bePatient(context);
  // The worker may have started before anyone could wait for it.
  const button = context.serviceWorkers()[0] ?? (await context.waitForEvent('serviceworker'));
  const page = context.pages()[0] ?? (await context.newPage());
  // Puts a page in the history before the app, so that leaving the app leads to an address that
  // can be checked.
  await page.goto('/health');
  await page.goto('/');
  return { page, back: button, ...front(page) };
}

test('the back button closes one screen after the other, then leaves the app', async () => {
  const { page, back, text, button } = await openWithButton();
  await page.getByTestId('Bottom_Cards').click();
  await text('The Night Porter').waitFor();
  const openUses = async () => {
    await button('Filters').click();
    await text('Assets: All').click();
    await text('Uses: All').click();
    await text('Uses: All').waitFor({ state: 'hidden' });
  };
  await openUses();
  await pressBack(back, 2);
  await text('Assets: All').waitFor();
  await pressBack(back, 1);
  await text('The Night Porter').waitFor();

  // The same three screens again, now left in one go: three presses must end at the card list, and
  // the fourth outside the app.
  await openUses();
  await pressBack(back, 3);
  await text('The Night Porter').waitFor();
  await pressBack(back, 1);
  expect(new URL(page.url()).pathname).toBe('/health');
});

test('back keeps what was added to an unsaved deck: first it asks, then it closes the question', async () => {
  const { page, back, text, button, buttons } = await openWithButton();
  await page.getByTestId('Bottom_Decks').click();
  await startDeck(page);
  await buttons('Add cards').first().click();
  await text('In Deck').waitFor();
  // A counter that stands at 0, so that one press gives exactly one card.
  await page.locator('[role=spinbutton][aria-valuenow="0"]:visible').first().getByRole('button', { name: '+' }).click();
  // from then on there is something to ask about
  await text('Editing · 1 / 30 cards').waitFor();
  // One press leaves the card list, one brings up the question and one closes it. The deck is then
  // still being edited and can be saved with its card.
  await pressBack(back, 3);
  await text('Save deck changes?').waitFor({ state: 'hidden' });
  await button('Done').click();
  await text('1 · 4 total').waitFor();
});
