/*
 * Plays through the guide's questions and checks that each can be answered, read and reached by
 * keyboard. `sitDown` stores a campaign, opens it and returns the helpers, whose `question` stands
 * for the question being asked. The first test follows one fixed path through the trial campaign,
 * so each answer decides what is asked next, and leaving one out or changing it shifts everything
 * after it. The other tests look at the focus and at a card that is missing.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { DECKS, guidedCampaign, guidePlayer } from './guidePlay';
import { test } from './page';
import { restartWith, storedAnswers } from './storedState';

/** The questions of the guide; the trial campaign's archive asks one of each kind. */

const NAME = 'Reading room';

/**
 * `settings` and `more` are spread last and so win over the defaults: the last test replaces the
 * campaign's investigators in this way.
 */
async function sitDown(page: Page, settings: object, more: object = {}) {
  const campaign = { ...guidedCampaign(NAME, 'trial'), ...more };
  await restartWith(page, { ignore_collection: true, ...settings }, DECKS, { trial: campaign });
  const player = guidePlayer(page);
  await page.getByTestId('Bottom_Campaigns').click();
  await player.text(NAME).click();
  return player;
}

/** The texts of a page that end in dots, or stick out of the window. */
const cutTexts = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('[dir="auto"]')]
      .filter((text) => !text.closest('[inert]') && text.checkVisibility({ visibilityProperty: true }))
      .filter((text) => text.scrollWidth > text.clientWidth + 1 || text.getBoundingClientRect().right > innerWidth)
      .map((text) => text.textContent),
  );

// Each of the many questions is also checked for accessibility and for cut texts, which takes far
// longer than an ordinary test.
test('every kind of question is answered on a small phone with large text', { timeout: 600_000 }, async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  const { answer, button, question, start, text } = await sitDown(page, { fontScale: 1.5 });
  // The name has to belong to the current question itself. A group of the same name elsewhere in
  // the page doesn't count.
  const asked = (name: string) => question.and(page.getByRole('group', { name })).waitFor();
  const line = (name: string | RegExp, role: 'button' | 'checkbox' | 'radio' | 'switch' = 'button') =>
    question.getByRole(role, { name }).first();
  const look = async () => {
    await expectAccessible(page);
    // a card's row has one line, as in every list of cards
    expect((await cutTexts(page)).filter((cut) => cut !== 'Drop the Chandelier')).toEqual([]);
  };
  // The presses run strictly one after another, since a later one may need what an earlier one
  // opened, as `inDialog` needs the dialog that `pick` brings up. The look comes after them, so it
  // sees the question with its answer filled in.
  const reply = async (name: string, ...presses: (() => Promise<void>)[]) => {
    await asked(name);
    for (const press of presses) await press();
    await line('Continue').waitFor();
    await look();
    // the second press must do nothing, whatever has moved under it
    await line('Continue').dblclick();
  };
  // Returns the press instead of doing it. Arguments are evaluated before `reply` starts, and a
  // press made then would come before its question is asked.
  const pick =
    (...control: Parameters<typeof line>) =>
    () =>
      line(...control).click();
  const inDialog = (name: string) => () => page.getByRole('dialog').getByText(name).click();

  await start('Campaign Setup');
  await answer('Choose Investigators');
  await answer('Choose difficulty level', 'Easy');
  await reply('Draw Random Basic Weakness', pick('Tessa Varn', 'checkbox'));
  await button('No').click();
  await reply('Choose weakness', pick('Tessa Varn'), inDialog('Tireless Bailiff'));
  await button('Done').click();
  await start('Letters');
  await answer('What does the letter advise?', 'Knock');
  await answer('Where do you go first?', 'The Archive');
  await button('Done').click();
  await start('The Archive');

  await reply('Choose Investigators', pick('Lead Investigator: Pim Arlow', 'radio'));
  await reply('Question 1', pick('Knock', 'radio'));
  await asked('Do you sign the guest book?');
  await button('Yes').click();
  await reply('Question 3', pick('Wait', 'checkbox'));
  await reply('Question 4', pick('The gate'), inDialog('Wait'));
  await reply('Left behind');
  await reply('Kept', pick('+'));
  // "Question 7" comes once for each investigator under the same name. Only the name inside it
  // tells that the second has come, and that the first isn't answered twice.
  for (const name of ['Pim Arlow', 'Tessa Varn']) {
    await question.getByText(name).waitFor();
    await reply('Question 7');
  }
  await reply('Question 8', pick('Tessa Varn'), inDialog('Wait'));
  await reply('Clues', pick('+'));
  await reply('Nightmares');
  await reply('Choose supplies:', pick('+'), pick('Map', 'switch'));
  await reply('Tools to use (2)', pick('+'));
  await reply('any', pick('Pim Arlow', 'checkbox'));
  await reply('One investigator may give up a map.');
  await reply('Choose who leads the way.');
  await reply('Choose who stays with the boat.', pick('Corwin Salt', 'checkbox'));
  await reply('Each investigator may take', pick('Tessa Varn'), inDialog('Ansel Roe'));
  await reply('Record damage/horror:', pick('+'));
  await asked('Do you want to use the app to draw random tarot cards?');
  await button('Yes').click();
  await reply('Who kept watch', pick('Marta Oake'), pick('Piet Lowry'));
  await reply('Question 19', () => question.getByRole('textbox').fill('the lamp went out'));
  // The save has to be finished, shown by "Saved", before `reply` goes on to "Continue".
  await reply('Save deck changes', pick('+'), pick('Save'), () => line('Saved').waitFor());
  await reply('Take tools from the shed');

  await asked('The Archive');
  await look();
  // The scenario's own menu leads to a question and back, as "Scenario Ended" is pressed on the
  // menu right after it.
  await line('Look for a place').click();
  await reply('Random location', pick('Draw location'));
  await line('Scenario Ended').click();
  await answer('Resolution 1', 'Resolution 1');
  await reply('Status of investigators', pick('Tessa Varn'), inDialog('Resigned'));
  await reply('Update decks');
  await button('Proceed anyway').click();
  await text('Done').waitFor();
  await look();
});

test('the keyboard’s focus goes from one question to the next, and back with an undo', async ({ page }) => {
  const { button, question, start } = await sitDown(page, {});
  // The group itself must hold the focus, not a control within it, so that the next Tab leads to
  // its first button.
  const focused = (name: string) => page.getByRole('group', { name }).and(page.locator(':focus')).waitFor();
  const keys = async (...presses: string[]) => {
    for (const key of presses) await page.keyboard.press(key);
  };
  await start('Campaign Setup');
  await question.getByRole('button', { name: 'Continue' }).press('Enter');
  await focused('Choose difficulty level');
  // The first stop after the group is "Undo", so Enter there takes back the investigators and
  // their question gets the focus again.
  await keys('Tab', 'Enter');
  await focused('Choose Investigators');
  await question.getByRole('button', { name: 'Continue' }).press('Enter');
  await focused('Choose difficulty level');
  // The second stop is the first choice, which Space takes. Two stops later Enter confirms it, and
  // this is the `choice: 0` that has to be stored.
  await keys('Tab', 'Tab', 'Space', 'Tab', 'Tab', 'Enter');
  await focused('Draw Random Basic Weakness');
  await button('Continue').press('Enter');
  await focused('Done');
  // The answer is stored some time after the press, hence the poll. The list holds other answers
  // too, so only one entry has to match.
  await expect
    .poll(() => storedAnswers(page))
    .toContainEqual(expect.objectContaining({ step: 'difficulty', choice: 0 }));
});

test('an investigator whose card is missing is named, and the others play on', async ({ page }) => {
  // 01001 is a known card and 99999 isn't. The unknown one is shown by its number, on the
  // campaign's screen as well as in the question.
  const { answer, question, start, text } = await sitDown(page, {}, { nonDeckInvestigators: ['01001', '99999'] });
  await text('Missing card #99999').waitFor();
  await start('Campaign Setup');
  await question.getByText('Missing card #99999').waitFor();
  await answer('Choose Investigators');
  await text('Choose difficulty level').waitFor();
});
