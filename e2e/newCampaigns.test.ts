/*
 * Drives the list of campaigns and the form for new ones, and checks the result both on the screen
 * and in what the browser has stored. Each test begins with `openTab`, which replaces the stored
 * data and waits for the cards, after which `startForm` and `create` lead through the form and
 * back to the list. Stored campaigns are looked up by name, so names within a test must differ.
 * Writes come some time after a press, which is why the stored data is polled before it is read as
 * a whole.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { pressTwice, test } from './page';
import { restart, restartWith, storedCampaigns } from './storedState';

/**
 * Each deck holds one copy of 01096, the card that the tests expect to find as assigned in a
 * campaign's weakness set.
 */
const deck = (name: string, investigator_code: string) => ({
  name,
  investigator_code,
  slots: { '01096': 1 },
  date_creation: '2026-01-01T00:00:00.000Z',
  date_update: '2026-01-01T00:00:00.000Z',
});
const DECKS = { a: deck('Night Shift', '01001'), b: deck('Old Maps', '01002') };

/**
 * A name can occur more than once in the page, and the last match is the one that is meant.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
/**
 * The names of rows are told from other buttons by their date text or by "???". `Once` below is
 * stored without a date and has to be found as well.
 */
const rows = (page: Page) => page.getByRole('button', { name: /Updated |\?\?\?/ });

async function openTab(page: Page, campaigns = {}) {
  await restartWith(page, {}, DECKS, campaigns);
  // the Decks tab fetches the cards
  await page.getByText('Osric Hale').filter({ visible: true }).waitFor();
  await page.getByTestId('Bottom_Campaigns').click();
}

/**
 * Without a choice the form keeps the campaign that it starts with. Otherwise the button that
 * shows this campaign, "The Night…", opens the selection, where standalones have a tab of their
 * own.
 */
async function startForm(page: Page, choice?: RegExp, tab?: string) {
  await page.getByRole('button', { name: 'New Campaign' }).first().click();
  if (!choice) return;
  await press(page, /^Campaign The Night/);
  if (tab) await page.getByRole('tab', { name: tab }).click();
  await press(page, choice);
}

/** The new campaign's screen takes the form's place, so one step back leads to the list. */
async function create(page: Page) {
  // The second click must not make a second campaign, nor act on the screen that follows. The
  // count of stored campaigns below would show it.
  await button(page, /^Create /).dblclick();
  await page.getByLabel('Back', { exact: true }).filter({ visible: true }).click();
  await page.getByPlaceholder('Search campaigns').waitFor();
}

test('campaigns of every kind are made and are there after a reload', async ({ page }) => {
  await page.setViewportSize({ width: 420, height: 1400 });
  await openTab(page);
  await page.getByText('No campaigns yet.').waitFor();

  await startForm(page, /^Edge of the Earth/);
  await page.getByLabel('Guided Campaign').click();
  await press(page, /^Difficulty/);
  await page.getByRole('dialog').getByText('Expert').click();
  await press(page, 'Add Investigator Deck');
  await page.getByRole('tabpanel').getByText('Old Maps').click();
  await press(page, 'Okay');
  for (const name of ['Mika Dorn', 'Pim Arlow']) {
    await press(page, 'Add Investigator Deck');
    await page.getByRole('tab', { name: 'Investigator' }).click();
    await press(page, name);
    // Waits until the investigator has joined before the selection is opened again for the next
    // one.
    await button(page, `Remove ${name}`).waitFor();
  }
  // One investigator is taken out again, so that the stored party shows that removing works before
  // the campaign exists.
  await press(page, 'Remove Pim Arlow');
  await press(page, /^Weakness Set/);
  await page.getByLabel('The Dunwich Legacy').click();
  await expectAccessible(page);
  await create(page);

  await startForm(page, /^Custom$/);
  // A custom campaign has no name to begin with. The one button is disabled, while "Done" stays
  // usable and explains what is needed.
  expect(await button(page, 'Create Campaign').isDisabled()).toBe(true);
  await press(page, 'Done');
  await page.getByText('Name required').waitFor();
  await press(page, 'Okay');
  await press(page, /^Name/);
  await page.getByRole('dialog').getByRole('textbox').fill('Our own');
  await page.keyboard.press('Enter');
  await press(page, 'Add Log Section');
  await page.getByRole('dialog').getByLabel('Count', { exact: true }).click();
  await page.getByPlaceholder('Section Name').fill('Doom');
  await press(page, /^Add$/);
  await button(page, 'Doom: 0').waitFor();
  await press(page, 'Campaign Notes');
  await create(page);

  // No choice is made here, so this becomes the campaign of The Night of the Zealot, guided and
  // without a difficulty of its own.
  await startForm(page);
  await create(page);
  await startForm(page, /^The Dream-Eaters/);
  await create(page);
  await startForm(page, /^Bad Blood/, 'Standalones');
  await create(page);

  // Five forms were sent, but seven campaigns are stored: The Dream-Eaters also stores its parts,
  // such as "(Campaign B)". The list still has five rows, one for each form.
  await expect.poll(async () => Object.keys(await storedCampaigns(page))).toHaveLength(7);
  await restart(page);
  await expect.poll(() => rows(page).count()).toBe(5);
  await expectAccessible(page);
  const campaigns = await storedCampaigns(page);
  // 01002 is the investigator of deck `b` and is listed beside the deck, while 01003 joined
  // without one. The assigned 01096 comes from that deck's single copy. Properties not named here
  // are ignored by `toMatchObject`.
  expect(campaigns).toMatchObject({
    'My Edge of the Earth Campaign': {
      guided: false,
      difficulty: 'expert',
      chaosBag: { frost: 3 },
      deckIds: [{ uuid: 'b' }],
      nonDeckInvestigators: ['01002', '01003'],
      weaknessSet: { packCodes: ['core', 'dwl'], assignedCards: { '01096': 1 } },
    },
    'Our own': { cycleCode: 'custom', guided: false, campaignNotes: { sections: [], counts: [{ title: 'Doom' }] } },
    'My The Night of the Zealot Campaign': { guided: true, cycleCode: 'core' },
    'My The Dream-Eaters Campaign (Campaign B)': { guided: true, cycleCode: 'tdeb' },
    'Bad Blood': { standaloneId: { campaignId: 'side', scenarioId: 'bad_blood' } },
  });
  // A partial match can't show that something is absent, so this needs a check of its own.
  expect(campaigns['My The Night of the Zealot Campaign']).not.toHaveProperty('difficulty');
});

// `Strange` has a cycle, a deck and an investigator that nothing here defines. It must still get a
// row, open, and be deleted like the others.
test('campaigns are searched, archived and deleted, also one that names unknown things', async ({ page }) => {
  await openTab(page, {
    friday: { name: 'Friday', cycleCode: 'core', lastUpdated: 3 },
    once: { name: 'Once', cycleCode: 'standalone', standaloneId: { campaignId: 'side', scenarioId: 'bad_blood' } },
    strange: {
      name: 'Strange',
      cycleCode: 'newer',
      deckIds: [{ uuid: 'gone', local: true }],
      nonDeckInvestigators: ['99999'],
      lastUpdated: 2,
    },
  });
  const search = page.getByPlaceholder('Search campaigns');
  const names = async () => (await rows(page).allTextContents()).map((text) => text.match(/Friday|Once|Strange/)?.[0]);
  // "blood" isn't in the name `Once`, so the search has to look at the name of the scenario, Bad
  // Blood, too.
  await search.fill('blood');
  await expect.poll(names).toEqual(['Once']);
  expect(await button(page, 'CHAOS BAG').isVisible()).toBe(false);
  await search.fill('nothing');
  await page.getByText('No matching campaigns for "nothing".').first().waitFor();
  await search.fill('');

  await press(page, /Strange/);
  await press(page, 'Delete campaign');
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await press(page, /Friday/);
  // Runs in the browser on the button itself. However the presses fall, the campaign must end as
  // archived and not be switched back.
  await button(page, 'Archive campaign').evaluate(pressTwice);
  await expect.poll(async () => (await storedCampaigns(page)).Friday.archived).toBe(true);
  await restart(page);
  // `Strange` is deleted and `Friday` archived, so after a reload only `Once` is left until the
  // archived ones are asked for.
  await expect.poll(names).toEqual(['Once']);
  await press(page, 'Show archived campaigns');
  await expect.poll(names).toEqual(['Once', 'Friday']);
});

test('a deck of another campaign is offered on request, and a deck made on the way joins the party', async ({
  page,
}) => {
  // Deck `a` belongs to this other campaign, which is why "Night Shift" is missing from the
  // selection at first.
  await openTab(page, { other: { name: 'Other', cycleCode: 'core', deckIds: [{ uuid: 'a', local: true }] } });
  await startForm(page);
  await press(page, 'Add Investigator');
  const taken = page.getByRole('tabpanel').getByText('Night Shift');
  await button(page, 'Show decks from other campaigns').waitFor();
  // The button about other campaigns was awaited first, as a count of zero would also be true
  // before the selection had appeared.
  expect(await taken.count()).toBe(0);
  await press(page, 'Show decks from other campaigns');
  await taken.waitFor();
  await expectAccessible(page);

  await press(page, 'New Deck');
  await page.getByRole('heading', { name: 'New Deck' }).waitFor();
  await press(page, 'Mika Dorn');
  await press(page, /^Create deck/i);
  await button(page, 'Actions').waitFor();
  // One step back from the new deck leads to the form, where its investigator must already be in
  // the party.
  await press(page, /^Back$/);
  await button(page, 'Remove Mika Dorn').waitFor();
});

test('the weakness set of a guided campaign is changed pack by pack, and shows who holds what', async ({ page }) => {
  const weaknessSet = { packCodes: ['core'], assignedCards: { '01096': 1 } };
  await openTab(page, {
    c: { name: 'Guided', cycleCode: 'dwl', guided: true, deckIds: [{ uuid: 'a', local: true }], weaknessSet },
  });
  await press(page, /Guided/);
  await press(page, /^Weakness/i);
  await press(page, /Choose expansions/);
  await page.getByLabel('The Path to Carcosa').click();
  // `toEqual` compares the whole set: the new pack comes after `core`, and the assigned card must
  // survive the change.
  await expect
    .poll(async () => (await storedCampaigns(page)).Guided.weaknessSet)
    .toEqual({ ...weaknessSet, packCodes: ['core', 'ptc'] });
  await press(page, /Tessa Varn/);
  await page.getByText('Counts the Stairs').filter({ visible: true }).waitFor();
  await expectAccessible(page);
});
