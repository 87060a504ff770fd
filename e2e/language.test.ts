/*
 * Begins a guided campaign in English, changes the app's language in the middle of the setup, and
 * expects the campaign to go on at the question where it stood. `chooseGerman` leaves the campaign
 * for the account tab, so the test has to open it a second time. Button names change with the
 * language, so the order of the steps decides which words find a control.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { DECKS, guidedCampaign, guidePlayer } from './guidePlay';
import { test } from './page';
import { restartWith } from './storedState';

async function chooseGerman(page: Page) {
  const { button } = guidePlayer(page);
  await page.getByTestId('Bottom_Account').click();
  // until the cards are there, their language can't be changed
  await button('Check for card updates').waitFor();
  await button(/^Language/).click();
  await page.getByRole('dialog').getByText('Deutsch', { exact: true }).click();
  // the question comes in the language that it is about
  await button('Jetzt herunterladen').click();
}

test('a campaign begun in English goes on in German', async ({ page }) => {
  const { answer, button, pressInCarousel, start, text } = guidePlayer(page);
  const open = async () => {
    await page.getByTestId('Bottom_Campaigns').click();
    await text('Friday table').click();
  };
  await restartWith(page, {}, DECKS, { friday: guidedCampaign('Friday table', 'dwl') });
  await open();
  await start('Campaign Setup');
  await answer('Choose Investigators');
  await text('Choose difficulty level').waitFor();

  // Only the investigators were chosen so far, so the same question about the difficulty has to
  // come back, now in German.
  await chooseGerman(page);
  await page.getByRole('heading', { name: 'Einstellungen', exact: true }).waitFor();
  await open();
  await pressInCarousel(button('Weiter'));
  await text('Wähle den Schwierigkeitsgrad').waitFor();
  // Screen readers choose their pronunciation by this attribute, so it has to follow the choice
  // too.
  expect(await page.evaluate(() => document.documentElement.lang)).toBe('de');
  await expectAccessible(page);
});
