/*
 * Two pages signed in to one account play the same uploaded campaign and answer its difficulty
 * question differently. The tablet's choice is overtaken by the phone's answer, the tablet is
 * told, and Undo followed by Continue carries its own choice to the phone. The steps alternate
 * between the pages, so their order is the scenario itself.
 */
import { expect } from 'vitest';
import { newPlayer, signIn, signUp } from './account';
import { DECKS, guidedCampaign, guidePlayer } from './guidePlay';
import { testOfTwo } from './page';
import { restartWith } from './storedState';

testOfTwo('what one player chose is not dropped unseen when another answers', async ({ page, otherPage }) => {
  const user = newPlayer('Ann');
  const [phone, tablet] = [guidePlayer(page), guidePlayer(otherPage)];
  await restartWith(page, { ignore_collection: true }, DECKS, { friday: guidedCampaign('Friday table', 'dwl') });
  await signUp(page, user);
  await signIn(otherPage, user);
  await page.getByTestId('Bottom_Campaigns').click();
  await phone.text('Friday table').click();
  await phone.button('Upload campaign').click();
  await phone.button('Edit players').waitFor();
  await otherPage.getByTestId('Bottom_Campaigns').click();
  await tablet.text('Friday table').click();

  await phone.start('Campaign Setup');
  await phone.answer('Choose Investigators');
  await tablet.resume();
  // This only picks the option. The tablet presses Continue after the undo, so its choice is still
  // unconfirmed when the phone answers.
  await tablet.question.getByText('I want a true nightmare').click();
  await phone.answer('Choose difficulty level', 'I want a challenge');

  await tablet.text(/^Another player has answered this question/).waitFor();
  // The button is not inside the alert but beside it, hence the step up to the parent.
  await otherPage.getByRole('alert').locator('..').getByRole('button', { name: 'Undo' }).click();
  await tablet.question.getByRole('radio', { name: 'I want a true nightmare', checked: true }).waitFor();
  await tablet.question.getByRole('button', { name: 'Continue' }).click();
  await phone.text('I want a true nightmare').waitFor();
  expect(await otherPage.getByRole('alert').count()).toBe(0);
});
