/*
 * Plays a guided campaign through its screens, once from setup to epilogue, and then checks the
 * campaign's own page and campaigns that this app can't play. campaignPlayer adds the moves of
 * this campaign to the general ones of guidePlayer. In the long test each answer decides which
 * question comes next, so the calls must follow the order of the guide, and a later check may rest
 * on a much earlier answer. The shorter tests put decks, campaigns and answers into storage and
 * start from there.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { DECKS, guidedCampaign, guidePlayer } from './guidePlay';
import { sideTest, test } from './page';
import { restart, restartWith, storedAnswers, storedCampaigns } from './storedState';

const [LEAD, OTHER] = ['Tessa Varn', 'Pim Arlow'];
const ALLY = 'Dr. Francis Morgan';
const NAME = 'Friday table';
const PATIENT = { timeout: 60_000 };

/** The moves that most scenarios of the campaign have in common. */
function campaignPlayer(page: Page) {
  const player = guidePlayer(page);
  const { answer, button, question, start, text } = player;
  // Looks inside the current question, where each investigator has a group under their name.
  const row = (name: string) => question.getByRole('group', { name });
  return {
    ...player,
    row,
    async open() {
      await page.getByTestId('Bottom_Campaigns').click();
      await text(NAME).click();
    },
    // For the parts that first ask who takes part. The others, such as the Prologue, are opened
    // with start alone.
    async begin(scenario: string) {
      await start(scenario);
      await answer('Choose Investigators');
    },
    async resolve(resolution = 'Resolution 1') {
      await button(/^Scenario Ended/).click();
      await answer(resolution, resolution);
    },
    async earn(victory: number) {
      await text('Victory display').waitFor();
      // One press is one point, so earn(0) confirms the number as it stands.
      for (let point = 0; point < victory; point++) await question.getByRole('button', { name: '+' }).click();
      await answer('Victory display');
    },
    async saveDecks(asked = 'Update decks with scenario results') {
      // Waits for the right question before any row is touched. Each save must be seen to end
      // before the next, and the answer is given after both.
      await question.filter({ hasText: asked }).waitFor();
      for (const name of [LEAD, OTHER]) {
        await row(name).getByRole('button', { name: 'Save', exact: true }).click();
        await row(name).getByRole('button', { name: 'Saved' }).waitFor();
      }
      await answer(asked);
    },
    nothingMore: () => answer('What does your printed guide tell you to record?', 'Nothing more'),
    usualOrder: () => answer('Where does your printed guide send you next?'),
    done: () => button('Done').click(),
  };
}

test('a campaign is played from its first question to the epilogue', { timeout: 600_000 }, async ({ page }) => {
  const failures: string[] = [];
  // Collected from the first screen on and compared at the very end, so a drawing that fails
  // anywhere along the way fails the test.
  page.on('console', (said) => said.text().includes('could not be drawn') && failures.push(said.text()));
  const player = campaignPlayer(page);
  const { answer, begin, button, done, earn, open, question, resolve, row, saveDecks, start, text } = player;
  const { nothingMore, usualOrder } = player;
  const STATUS = 'Status of investigators';
  const NOTES = 'Mark what your printed guide';
  await restartWith(page, { ignore_collection: true }, DECKS, { friday: guidedCampaign(NAME, 'dwl') });
  await open();
  await text('Complete campaign setup').waitFor();

  // A double press starts it once: one undo leads back.
  await button('Start').dblclick();
  // Had the double press started it twice, one undo would still leave a start behind, and the list
  // of scenarios would not be back.
  await question.getByRole('button', { name: 'Undo' }).click();
  await begin('Campaign Setup');
  await answer('Choose difficulty level', 'I want a true nightmare');
  await answer('Who still has to draw');
  await button('Yes').click();
  const nextButton = question.getByRole('button', { name: 'Continue' });
  // The button's upper edge must come to lie within the first 740 pixels. While the button has no
  // box there is no number, and the poll tries again.
  await expect.poll(async () => (await nextButton.boundingBox())?.y).toBeLessThan(740);
  for (const name of [LEAD, OTHER]) await question.getByRole('button', { name }).click();
  await answer('Tap to draw');
  await saveDecks('Save deck changes');
  await done();
  await expectAccessible(page);

  await start('Prologue');
  await answer('Clover Club', 'Clover Club');
  await done();

  await begin('The House Always Wins');
  await resolve();
  await answer(STATUS);
  await answer(NOTES, /rescued Dr. Francis Morgan/);
  // Who gets the ally matters later: the same ally is the one given up in "Blood on the Altar".
  await answer('Choose Investigator', LEAD);
  await text(`${LEAD} earns ${ALLY}.`).waitFor();
  await nothingMore();
  await earn(3);
  await row(OTHER).getByRole('switch').first().click();
  await row(OTHER).getByRole('button', { name: 'Save', exact: true }).click();
  await row(OTHER).getByRole('button', { name: 'Saved' }).waitFor();
  // Nobody changed the new version yet, so it goes with the answer, and the next one takes its place.
  await page.getByRole('button', { name: 'Undo' }).filter({ visible: true }).first().click();
  // a press right after the first one is taken for its second half
  await page.waitForTimeout(1000);
  // Asks for a button that is enabled, so the press waits until the undo has made saving possible
  // again.
  await row(OTHER).getByRole('button', { name: 'Save', exact: true, disabled: false }).click();
  await row(OTHER).getByRole('button', { name: 'Saved' }).waitFor();
  await expectAccessible(page);

  // The app comes back to the question that waits.
  await expect
    .poll(async () => (await storedAnswers(page)).at(-1), PATIENT)
    .toMatchObject({ scenario: 'the_house_always_wins', type: 'choice_list' });
  // Safe to restart now, as the poll above has seen the scenario's last answer in storage.
  await restart(page);
  await open();
  await guidePlayer(page).resume();
  // The other investigator's save was made before the restart, so this row is the one left to do.
  await row(LEAD).getByRole('button', { name: 'Save', exact: true }).click();
  await row(LEAD).getByRole('button', { name: 'Saved' }).waitFor();
  await answer('Update decks');
  await usualOrder();
  await done();

  await begin('Extracurricular Activity');
  await resolve();
  await question.getByText(LEAD).click();
  // Defeat is chosen for one investigator only, so the status question is also answered with
  // something other than its defaults.
  await text('Defeated: physical trauma').click();
  await answer(STATUS);
  await answer(NOTES);
  await nothingMore();
  await earn(2);
  await saveDecks();
  await usualOrder();
  await done();

  await start("Armitage's Fate");
  await answer('Choose Investigator', 'No one');
  await saveDecks();
  await done();

  // The questions differ from scenario to scenario. A step that is missing or out of turn leaves
  // the next call waiting for a question that does not come.
  await begin('The Miskatonic Museum');
  await resolve();
  await answer(STATUS);
  await answer(NOTES);
  await answer('Which chaos token', '-8');
  await nothingMore();
  await earn(0);
  await saveDecks();
  await usualOrder();
  await done();

  await begin('The Essex County Express');
  // The instruction stands on the screen before the scenario is played, so it is looked for ahead
  // of the resolution.
  await text('Add -4 to the chaos bag.').waitFor();
  await resolve();
  await answer(STATUS);
  await earn(1);
  await saveDecks();
  await done();

  await begin('Blood on the Altar');
  await resolve();
  await answer(STATUS);
  await answer('Sacrificed to Yog-Sothoth', ALLY);
  await earn(0);
  await done();

  await start('The Survivors');
  await answer(NOTES);
  await saveDecks();
  await done();

  // These three ask the same questions. The rest element gives the first one a note to mark and
  // the others an empty list, and then answer gets the question alone.
  for (const [scenario, ...notes] of [
    ['Undimensioned and Unseen', 'calmed the townsfolk'],
    ['Where Doom Awaits'],
    ['Lost in Time and Space'],
  ] as const) {
    await begin(scenario);
    await resolve();
    await answer(STATUS);
    await answer(NOTES, ...notes);
    await nothingMore();
    await earn(0);
    await saveDecks();
    await usualOrder();
    await done();
  }

  await start('Epilogue');
  await text('life in Dunwich goes on').waitFor();
  await done();
  await button('View results').waitFor();

  await text('Review and draw tokens').click();
  // The number depends on answers given above, among them the difficulty and the -4 added on the
  // train, so a change there changes it too.
  await text('Chaos Bag (18)').waitFor();
  await page.keyboard.press('Escape');
  await text('Review and add records').click();
  await text('calmed the townsfolk').waitFor();
  await text('Record in campaign log').click();
  // The brackets must come back exactly as typed, in the log and in the label of the delete
  // button.
  await page.getByRole('textbox').fill('[Ann] met [Bob]');
  await done();
  await text('[Ann] met [Bob]').waitFor();
  await expectAccessible(page);
  await button('Delete [Ann] met [Bob]').click();
  await text('[Ann] met [Bob]').waitFor({ state: 'detached' });
  await button('Back').click();

  await button('Back').click();
  // One button has to carry all three: the name, the last part played and the difficulty, where "a
  // true nightmare" shows as "Hard".
  await page.getByRole('button', { name: NAME }).filter({ hasText: 'Hard' }).filter({ hasText: 'Epilogue' }).waitFor();
  await page.getByTestId('Bottom_Decks').click();
  await text('Strays').click();
  await button('Menu').click();
  await text('Upgrade History').click();
  await text(/^Exiled$/).waitFor();
  await text('Latest Deck: 0 of 8 XP').waitFor();
  expect(failures).toEqual([]);
});

const SETUP = '$campaign_setup';
/**
 * Both investigators by their card codes, each with the mark that they were picked.
 */
const chosen = { '01001': ['chosen'], '01005': ['chosen'] };
/**
 * The answers of a finished setup, in the order in which the guide asks. Stored in advance, they
 * spare this test the whole setup and leave the campaign between two scenarios.
 */
const SET_UP = [
  { type: 'start_scenario', scenario: SETUP },
  { type: 'string_choices', scenario: SETUP, step: 'choose_investigators', choices: chosen },
  { type: 'choice', scenario: SETUP, step: 'difficulty_choice', choice: 0 },
  { type: 'string_choices', scenario: SETUP, step: 'draw_missing_weakness', choices: {} },
];

sideTest('between scenarios the roster is kept on the page of the campaign, which stays deleted', async ({ page }) => {
  const { button, open, text } = campaignPlayer(page);
  await restartWith(page, {}, DECKS, { friday: guidedCampaign(NAME, 'dwl') }, { friday: SET_UP });
  await open();
  await text(OTHER).click();
  await button('Remove deck').click();
  await text('Remove deck from campaign').waitFor();
  await button('Remove deck').click();
  // A confirmation of its own for the investigator, after the one for the deck; the count then
  // falls from two to one.
  await button('Remove').click();
  await text('Investigators · 1').waitFor();
  await button('Add Investigator').click();
  await text('Strays').click();
  await text('Investigators · 2').waitFor();

  await text(LEAD).click();
  await button(/^Trauma/)
    .first()
    .click();
  // Nine presses on the first + are enough to move the investigator to the killed and insane ones.
  for (let point = 0; point < 9; point++)
    await page.getByRole('dialog').getByRole('button', { name: '+' }).first().click();
  await button('Save').click();
  await text('Killed and Insane Investigators · 1').waitFor();
  await text(LEAD).click();
  await button('View deck').waitFor();
  // Counted once "View deck" is there, since an absent button proves nothing while the page is
  // still being built.
  expect(await button('Remove deck').count()).toBe(0);
  await expectAccessible(page);

  await button('Delete campaign').click();
  await button('Delete').click();
  await text(NAME).waitFor({ state: 'hidden' });
  // The deletion has to reach storage before the restart, or the campaign could be read back from
  // there.
  await expect.poll(() => storedCampaigns(page), PATIENT).toEqual({});
  await restart(page);
  await text('No campaigns yet').waitFor();
});

sideTest('a campaign and a standalone that only a newer app knows can still be deleted', async ({ page }) => {
  const { button, text } = guidePlayer(page);
  // The scenario's id is one that the guide doesn't know, just like the cycle of the campaign
  // below.
  const standaloneId = { campaignId: 'side', scenarioId: 'not_yet_written' };
  await restartWith(page, {}, DECKS, {
    campaign: guidedCampaign('From tomorrow', 'not_yet_written'),
    standalone: { ...guidedCampaign('One evening', 'standalone'), standaloneId },
  });
  await page.getByTestId('Bottom_Campaigns').click();
  for (const [name, remove] of [
    ['From tomorrow', 'Delete campaign'],
    ['One evening', 'Delete standalone'],
  ] as const) {
    await text(name).click();
    await text('An app update is required').waitFor();
    await expectAccessible(page);
    await button(remove).click();
    await button('Delete').click();
    // Both rounds wait for the same notice, so the first one must be gone before the next campaign
    // is opened.
    await text('An app update is required').waitFor({ state: 'hidden' });
  }
  await text('No campaigns yet').waitFor();
});
