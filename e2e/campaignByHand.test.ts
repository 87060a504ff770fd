/*
 * Runs campaigns that are kept by hand, without a guide. `open` stores the two decks and a
 * variation of `FRIDAY` and goes to its screen; `controls` gives the tests their handles on that
 * screen and its dialogs. Results are checked on the screen, mostly after `reopen`, and in the
 * app's storage through `stored`. The first test plays the whole way from a scenario's result to
 * the upgraded decks, the others take up single parts.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { newPlayer, openSettings, signOut, signUp } from './account';
import { front, inFirefox, sideTest, test } from './page';
import { restart, restartWith, storedCampaigns } from './storedState';

const dates = { date_creation: '2026-01-01T00:00:00.000Z', date_update: '2026-01-01T00:00:00.000Z' };
/**
 * Both decks hold 01020 twice, which gives the campaign an overlap to report.
 */
const DECKS = {
  tessa: { name: 'Night Shift', investigator_code: '01001', slots: { '01020': 2, '01080': 2, '01097': 1 }, ...dates },
  third: { name: 'Ferry Fare', investigator_code: '01003', slots: { '01020': 2 }, ...dates },
};
/**
 * Three investigators, of whom 01002 has no deck. The first test needs both kinds, as they are
 * carried on in different ways.
 */
const FRIDAY = {
  name: 'Friday',
  cycleCode: 'core',
  difficulty: 'standard',
  deckIds: Object.keys(DECKS).map((uuid) => ({ uuid, local: true })),
  nonDeckInvestigators: ['01001', '01002', '01003'],
  campaignNotes: { sections: [{ title: 'Rumours', notes: [] }] },
};

/**
 * `campaign` replaces whole fields of `FRIDAY`; lists and nested objects are not merged.
 */
async function open(page: Page, campaign: object) {
  await restartWith(page, { startingTab: 'BROWSE_CAMPAIGNS' }, DECKS, { friday: { ...FRIDAY, ...campaign } });
  await front(page).text('Friday').click();
}

/**
 * Gives back the poll, not the campaign: the matcher called on it reads the storage again until it
 * fits. Campaigns are looked up by name, so after a renaming there is nothing under this one.
 */
const stored = (page: Page) => expect.poll(async () => (await storedCampaigns(page)).Friday);

async function reopen(page: Page) {
  await restart(page);
  await page.getByTestId('Bottom_Campaigns').click();
  await front(page).text('Friday').click();
}

function controls(page: Page) {
  const { text, button } = front(page);
  const dialog = page.getByRole('dialog');
  // Waits until the dialog is gone, as the next step may open another one that would be taken for
  // it.
  const closeWith = async (name: string) => {
    await dialog.getByRole('button', { name, exact: true }).click();
    await dialog.waitFor({ state: 'hidden' });
  };
  // Presses the first plus in the dialog, so with several counters only the topmost can be raised.
  const countUp = async (times: number, closing = 'Done') => {
    for (let i = 0; i < times; i++) await dialog.getByRole('button', { name: '+' }).first().click();
    await closeWith(closing);
  };
  // Screens further back may hold a group of the same name, hence the last one that is visible.
  const group = (name: string) => page.getByRole('group', { name }).filter({ visible: true }).last();
  return { text, button, dialog, field: dialog.getByRole('textbox'), closeWith, countUp, group };
}

test.for(inFirefox ? ['the device'] : ['the device', 'the backend'])(
  'on %s, a scenario is recorded and everyone carried on',
  async (home, { page }) => {
    const { text, button, field, closeWith, countUp, group } = controls(page);
    await open(page, {});
    // From here on the same steps must work for a campaign that lives in an account. 'Edit
    // players' shows that the upload is done.
    if (home === 'the backend') {
      await signUp(page, newPlayer('Ann'));
      await page.getByTestId('Bottom_Campaigns').click();
      await text('Upload campaign').click();
      await text('Edit players').waitFor();
    }
    await text('Deck overlap').waitFor();
    await text('Add scenario result').click();
    await text('The Gathering').waitFor();
    // A result can't be saved before it has a resolution.
    expect(await button('Save and Upgrade Decks').isDisabled()).toBe(true);
    await text('Resolution').click();
    await field.fill('R1');
    await closeWith('Done');
    await text('Experience').click();
    await countUp(3);
    await text('Add note').click();
    await field.fill('The house still stands');
    await closeWith('Done');
    await expectAccessible(page);
    // A double press must not record the scenario twice; the count at the end of this test would
    // show it.
    await text('Save and Upgrade Decks').dblclick();

    // without a deck: the result's experience and one more
    await group('Osric Hale').getByRole('button', { name: '+' }).click();
    // Osric Hale gets the scenario's 3 and the 1 added by hand, which is the '0 of 4 spent'
    // further down.
    await text('Save XP').click();
    await expectAccessible(page);

    // with one: the result's experience, an exile, the scenario's reward and trauma
    await group('Tessa Varn').getByText('Upgrade deck').click();
    // The 3 experience of the result are filled in already.
    await text('+3').waitFor();
    await text('Story cards to add - The Gathering').waitFor();
    await page.getByRole('switch', { name: 'Drop the Chandelier' }).first().click();
    await page.getByRole('switch', { name: 'Nell Sorrow' }).click();
    // 'None' is the trauma so far. The counter raised twice is the physical one, as the next line
    // shows.
    await text('None').click();
    await countUp(2, 'Save');
    await text('2 Physical').waitFor();
    await expectAccessible(page);
    // Pressed twice as well: a second upgrade would spoil the 3 experience expected next.
    await text('Save upgrade').dblclick();
    await group('Tessa Varn').getByText('3 available experience').waitFor();
    await text('Done').click();
    await text('Review scenario results').waitFor();

    // Read from the device's storage, so only for the campaign that stays there. The checks on the
    // screen after `reopen` hold for both.
    if (home === 'the device') await stored(page).toMatchObject({ investigatorData: { '01001': { physical: 2 } } });
    await reopen(page);
    await page.getByRole('img', { name: '2 Physical' }).filter({ visible: true }).last().waitFor();
    await text('Osric Hale').click();
    await text('0 of 4 spent').click();
    // Raises what was earned, not what was spent: 0 of 4 becomes 0 of 5.
    await countUp(1);
    await text('0 of 5 spent').waitFor();
    await text('Tessa Varn').click();
    await text('0 of 3 spent').waitFor();
    await text('Scenario XP added').click();
    await text('+0').waitFor();
    await button('Back').click();
    await expectAccessible(page);
    await text('View deck').click();
    // The story card chosen during the upgrade has to be in the new version of the deck.
    await text('Nell Sorrow').waitFor();
    await text('Show collection overlap').click();
    await text(/^— .* \(2 cards\) —$/).waitFor();
    await button('Back').click();

    await text('Campaign Log').click();
    await text('The house still stands').waitFor();
    await button('Back').click();
    await text('Scenarios').click();
    await text('The Gathering (R1, 3 XP)').click();
    await text('Resolution').click();
    await field.fill('R2');
    await closeWith('Done');
    await text('Save').click();
    await text('The Gathering (R2, 3 XP)').waitFor();
    // Changing the resolution must replace the entry from R1 to R2 and not add a second one.
    expect(
      await page
        .getByText(/^The Gathering \(/)
        .filter({ visible: true })
        .count(),
    ).toBe(1);
  },
);

test('notes are added, crossed out and removed, and counts kept for each investigator', async ({ page }) => {
  const { text, button, dialog, field, closeWith, countUp, group } = controls(page);
  // Reads the labels of the rows in their order. A button without `aria-label` gives null, as the
  // last one in this group does.
  const rumours = () =>
    group('Rumours')
      .getByRole('button')
      .evaluateAll((rows) => rows.map((row) => row.ariaLabel));
  await open(page, {});
  await text('Campaign Log').click();
  await text('Add note').click();
  // 'Add Another' stores the note and keeps the dialog open for the next; Enter on the third
  // stores it and ends.
  for (const note of ['fish', 'salt']) {
    await field.fill(note);
    await dialog.getByText('Add Another').click();
  }
  await field.fill('rope');
  await field.press('Enter');
  await text('fish').click();
  await closeWith('Cross Out');
  await text('salt').click();
  // Saving an emptied note removes it, so 'salt' is missing from the list below.
  await field.fill('');
  await closeWith('Done');

  await text('Add Log Section').click();
  await field.fill('Doubt');
  await dialog.getByLabel('Count', { exact: true }).click();
  await dialog.getByLabel('Per Investigator').click();
  await expectAccessible(page);
  await closeWith('Add');
  await group('Osric Hale').getByText('Doubt').click();
  await countUp(2);

  // The count is kept under the investigator's code. Tessa Varn has no number entered and must
  // still show 0 after the restart.
  await stored(page).toMatchObject({ campaignNotes: { investigatorNotes: { counts: [{ counts: { '01002': 2 } }] } } });
  await reopen(page);
  await text('Campaign Log').click();
  await group('Osric Hale').getByText('2').waitFor();
  await group('Tessa Varn').getByText('0').waitFor();
  // A crossed out note keeps its place and says so in its label, so that it isn't marked by looks
  // alone.
  expect(await rumours()).toEqual(['fish (crossed out)', 'rope', null]);
  await button('fish (crossed out)').click();
  await closeWith('Uncross Out');
  await expect.poll(rumours).toEqual(['fish', 'rope', null]);
});

sideTest('a campaign that names unknown things shows the rest, and can be deleted', async ({ page }) => {
  const { text, closeWith, dialog } = controls(page);
  // Cycle, deck, investigator and scenario each name something that the app can't find. None of
  // them may keep the campaign from opening.
  await open(page, {
    cycleCode: 'nonsense',
    deckIds: [...FRIDAY.deckIds, { uuid: 'lost', local: true }],
    nonDeckInvestigators: ['99999', '01002'],
    investigatorData: { '01003': { killed: true } },
    scenarioResults: [{ scenario: 'Elsewhere', scenarioCode: 'nowhere', resolution: 'R9' }],
  });
  // The two decks give 01001 and 01003, the list adds 99999 and 01002: four people. 01003 is
  // killed, which leaves 3 here and 1 below; the lost deck adds nobody.
  await text('— Investigators · 3 —').waitFor();
  await text('— Killed and Insane Investigators · 1 —').waitFor();
  // With 01003 out, one known deck remains among the living, and nothing to compare it with.
  expect(await text('Deck overlap').count()).toBe(0);
  await text('Archive campaign').click();
  await text('Unarchive campaign').waitFor();
  await text('Delete campaign').click();
  await dialog.getByText('Are you sure you want to delete the campaign: Friday').waitFor();
  await closeWith('Delete');
  await expect.poll(() => page.getByText('Friday').count()).toBe(0);
});

sideTest('investigators come and go, with and without a deck, and the campaign is renamed', async ({ page }) => {
  const { text, dialog, field, closeWith } = controls(page);
  // Starts with nobody, and with a weakness set in which no card is assigned yet, so a deck that
  // joins raises the question about adjusting it.
  await open(page, { deckIds: [], nonDeckInvestigators: [], weaknessSet: { packCodes: ['core'], assignedCards: {} } });
  await text('Add Investigator').click();
  await text('Night Shift').click();
  await dialog.getByText('Adjust Weakness Set').waitFor();
  await closeWith('Okay');

  // Removing a deck leaves its investigator in the campaign, who can then choose one again. Only
  // the plain 'Remove' further down takes the person out too.
  await text('Tessa Varn').click();
  await text('Remove deck').click();
  await closeWith('Remove');
  await text('Select deck').click();
  await text('Night Shift').click();
  // The question about the weakness set comes again with the same deck; this time it is declined.
  await closeWith('Not Now');
  await text('Remove deck').click();
  await closeWith('Remove');
  await text('Remove').click();
  await closeWith('Remove');
  await text('— Investigators · 0 —').waitFor();

  // Blanks around a name are cut off, and a name of blanks alone changes nothing, so the heading
  // reads 'Saturday' both times.
  for (const name of [' Saturday ', ' ']) {
    await page.getByRole('button', { name: /^Edit/ }).filter({ visible: true }).click();
    await field.fill(name);
    await closeWith('Done');
    await front(page).heading('Saturday').waitFor();
  }
  await stored(page).toBeUndefined();
  // The campaign was renamed in place: nothing is left under the old name, and there is no copy.
  expect(Object.keys(await storedCampaigns(page))).toEqual(['Saturday']);
});

sideTest('a campaign that belongs to an account closes with its forms when the user signs out', async ({ page }) => {
  const { text, field, closeWith } = controls(page);
  await open(page, {});
  await signUp(page, newPlayer('Ann'));
  await page.getByTestId('Bottom_Campaigns').click();
  await text('Upload campaign').click();
  await text('Edit players').waitFor();
  // The form is left open with unsaved input on the campaigns tab while the user signs out on
  // another tab.
  await text('Add scenario result').click();
  await text('Resolution').click();
  await field.fill('R1');
  await closeWith('Done');
  await openSettings(page);
  await signOut(page);
  await page.getByTestId('Bottom_Campaigns').click();
  await text('No campaigns yet.').waitFor();
  // The list alone wouldn't prove enough, as the form could still lie above it.
  expect(await text('Save and Upgrade Decks').isVisible()).toBe(false);
});

sideTest('a deck upgraded on its own screen leads back to the campaign, and is listed under it', async ({ page }) => {
  const { text, button } = controls(page);
  // The result's 4 experience must show up twice: as '+4' in the upgrade and as '0 of 4 spent' on
  // the way back.
  await open(page, {
    scenarioResults: [{ scenario: 'The Gathering', scenarioCode: 'torch', resolution: 'R1', xp: 4 }],
  });
  await text('Tessa Varn').click();
  await text('View deck').click();
  await text('Upgrade').click();
  await text('+4').waitFor();
  await text('Save upgrade').click();
  await text('Upgrading deck').waitFor();
  await button('Back').click();
  // The upgrade form has to close by itself once the deck is saved, and must not be met again on
  // the way back to the campaign.
  await text('Upgrading deck').waitFor({ state: 'hidden' });
  await text('0 of 4 spent').waitFor();
  await page.getByTestId('Bottom_Decks').click();
  // The deck's entry in the list names its campaign, so the upgraded version must still be linked
  // to it.
  await page.getByRole('button', { name: /Night Shift.*Friday/ }).waitFor();
});
