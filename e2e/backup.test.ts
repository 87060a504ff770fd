/*
 * Takes backups out of the app and puts them into another browser, by way of the real download and
 * file dialogs. Decks and campaigns are put in storage first; the exported file is parsed and
 * handed on as an object, so a test can also change it before the import. The later tests cover
 * the safe mode and the diagnostics, where cleared cards must be requested again.
 */
import { json } from 'node:stream/consumers';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { DECKS, guidedCampaign, guidePlayer } from './guidePlay';
import { front, inFirefox, test, testOfTwo } from './page';
import { restart, restartAfterCrash, restartWith } from './storedState';

/**
 * `watch` and `later` point to each other as two versions of one deck. A backup has to carry both,
 * with the links, and also text beyond plain ASCII.
 */
const VERSIONS = {
  ...DECKS,
  watch: { ...DECKS.watch, nextDeckId: { uuid: 'later', local: true } },
  later: { ...DECKS.watch, previousDeckId: { uuid: 'watch', local: true }, xp: 4, description_md: 'Größer, 更好' },
};

type Backup = Record<'campaigns' | 'decks' | 'guides', { uuid: string; scenarioCount?: number; inputs?: object[] }[]>;

async function openTool(page: Page, name: string) {
  await page.getByTestId('Bottom_Account').click();
  await front(page).button(name).click();
}

async function exportBackup(page: Page) {
  const { button } = front(page);
  await button('Backup Campaign Data').click();
  // The wait for the download has to begin before the press, so it stands first; the same holds
  // for the file dialog below.
  const [download] = await Promise.all([page.waitForEvent('download'), button('Export Campaign Data').click()]);
  expect(download.suggestedFilename()).toMatch(/^KLX-\d{4}-\d\d-\d\d\.klx$/);
  // A dialog that is still closing would cover the buttons of the next step.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  return (await json(await download.createReadStream())) as Backup;
}

async function openBackup(page: Page, backup: object) {
  const { button, heading } = front(page);
  await button('Restore Campaign Data').click();
  const [picker] = await Promise.all([page.waitForEvent('filechooser'), button('Import data').click()]);
  // The file exists only in memory. `backup` may be any object, so damaged or handmade ones go the
  // same way as real ones.
  await picker.setFiles({ name: 'mine.klx', mimeType: 'text/plain', buffer: Buffer.from(JSON.stringify(backup)) });
  await heading('Select items to import').waitFor();
}

/** A deck's count of earlier versions is worked out when it is stored. */
const records = ({ campaigns, decks, guides }: Backup) =>
  [campaigns, decks, guides].map((list) =>
    Object.fromEntries(list.map(({ scenarioCount: _, ...record }) => [record.uuid, record])),
  );

testOfTwo('a backup takes everything to an empty browser, and replaces nothing newer', async ({ page, otherPage }) => {
  const openCampaign = async (on: Page) => {
    await on.getByTestId('Bottom_Campaigns').click();
    await guidePlayer(on).text('Friday table').click();
    await guidePlayer(on).button('Continue').or(guidePlayer(on).button('Start')).first().waitFor();
  };
  await restartWith(page, { ignore_collection: true }, VERSIONS, { friday: guidedCampaign('Friday table', 'dwl') });
  await openCampaign(page);
  await guidePlayer(page).button('Start').click();
  // The question's text serves as the bookmark: it has to change after the answer, and the new one
  // is what the other browser must show later.
  const first = await guidePlayer(page).question.innerText();
  await guidePlayer(page).question.getByRole('button', { name: 'Continue' }).click();
  await expect.poll(() => guidePlayer(page).question.innerText()).not.toBe(first);
  const reached = await guidePlayer(page).question.innerText();
  await restart(page);
  await openTool(page, 'Backup Data');
  await expectAccessible(page);
  const backup = await exportBackup(page);
  // More than one input shows that the answers given in the guide are in the file, not just an
  // empty guide.
  expect(backup.guides[0]?.inputs?.length).toBeGreaterThan(1);

  const { button, heading, text } = front(otherPage);
  await openTool(otherPage, 'Backup Data');
  // The `null` stands for a damaged record: it is counted and left out, while the rest can still
  // be imported.
  await openBackup(otherPage, { ...backup, decks: [...backup.decks, null] });
  await text('1 record of this backup is damaged and was left out.').waitFor();
  await text('Tessa Varn - 2 scenarios').waitFor();
  await expectAccessible(otherPage);
  // With this switch off, one of the two new items is left and the import warns of missing decks.
  // Escape leaves that warning, and the choice can be completed.
  await otherPage.getByRole('switch', { name: 'Strays' }).click();
  await text('New: (1 / 2)').waitFor();
  await button('Import').click();
  await text('Missing decks').waitFor();
  await otherPage.keyboard.press('Escape');
  await otherPage.getByRole('switch', { name: 'Strays' }).click();
  await text('New: (2 / 2)').waitFor();
  await button('Import selected data').click();
  await heading('Backup').waitFor();

  await restart(otherPage);
  await openTool(otherPage, 'Backup Data');
  // Exported again after a restart, the second browser's data must equal the first's. `records`
  // sorts them by `uuid`, so the order in the lists doesn't matter.
  expect(records(await exportBackup(otherPage))).toEqual(records(backup));
  await restart(otherPage);
  await openCampaign(otherPage);
  await guidePlayer(otherPage).resume();
  await expect.poll(() => guidePlayer(otherPage).question.innerText()).toBe(reached);
  // One more answer makes the guide here newer than the backup. The second import below depends on
  // it.
  await guidePlayer(otherPage).question.getByRole('button', { name: 'Continue' }).click();
  await expect.poll(() => guidePlayer(otherPage).question.innerText()).not.toBe(reached);

  await restart(otherPage);
  await openTool(otherPage, 'Backup Data');
  await openBackup(otherPage, backup);
  // Nothing is preselected this time: the newer local state would be lost, and the other two are
  // the same. With 0 chosen, both import buttons are locked.
  await text('Local version appears to be newer: (0 / 1)').waitFor();
  await text('No changes: (0 / 2)').waitFor();
  expect([await button('Import').isDisabled(), await button('Import selected data').isDisabled()]).toEqual([
    true,
    true,
  ]);

  // the automatic backup is from the first start that had something to keep
  await button('Cancel').click();
  await text(/^\d{4}-\d\d-\d\d$/).click();
  await text('No changes: (0 / 2)').waitFor();
});

test('the import tells which campaigns will show only with their account', async ({ page }) => {
  // `serverId` marks a campaign that was uploaded. This browser isn't signed in, so of the two
  // only that one gets the notice.
  const campaigns = [
    { ...guidedCampaign('Friday table', 'dwl'), uuid: 'friday' },
    { ...guidedCampaign('Shared table', 'dwl'), uuid: 'shared', serverId: 7 },
  ];
  await openTool(page, 'Backup Data');
  await openBackup(page, { version: 1, campaigns, decks: [], guides: [] });
  await front(page).text('New: (2 / 2)').waitFor();
  expect(await page.getByText('Uploaded: sign in to its account to see it.').count()).toBe(1);
});

/** In Firefox the tool hands over no downloaded file, nor what a request sends. */
const testOfDownload = test.skipIf(inFirefox);

/**
 * Finds the request by the name of its query in the body, which is null for requests that send
 * none. Call it before the step that triggers the download.
 */
const cardDownload = (page: Page) =>
  page.waitForRequest((request) => /query getCards\(/.test(request.postData() ?? ''));

testOfDownload('the safe mode saves a backup and clears the cards, which are then fetched again', async ({ page }) => {
  const { button, text } = front(page);
  await restartWith(page, {}, DECKS);
  await text('Tessa Varn').waitFor();
  // Starts the app as after a crash, which is what brings up the button for the safe mode.
  await restartAfterCrash(page, 1);
  await button('Safe mode').click();
  await button('Backup Data').click();
  expect((await exportBackup(page)).decks).toHaveLength(2);
  // The safe mode offers the export only, not the ways to bring data in.
  expect(await page.getByText(/Restore Campaign Data|Automatic Backup/).count()).toBe(0);
  await page.goBack();
  await button('Clear cache').click();
  await text('Cache cleared').waitFor();
  await expectAccessible(page);
  // The cards come back only when the safe mode is left, so the request is awaited together with
  // that press.
  await Promise.all([cardDownload(page), button('Done').click()]);
  await text('Tessa Varn').waitFor();
});

testOfDownload('the diagnostics fetch the cards again, at once or at the next start', async ({ page }) => {
  const { button, text } = front(page);
  await restartWith(page, {}, DECKS);
  await text('Tessa Varn').waitFor();
  await openTool(page, 'Diagnostics');
  // Asks for a second number of two digits: 3.45.1 fits, 3.9.2 doesn't.
  await text(/^Sqlite version: 3\.[1-9]\d\.\d+$/).waitFor();
  await expectAccessible(page);
  await button('Clear image cache').click();
  await text('Image cache cleared').waitFor();
  await Promise.all([cardDownload(page), button('Clear card cache').click()]);
  await button('Reset card database').click();
  await button('Okay').click();
  // Clearing the cache fetches the cards at once, but after the reset the request is expected with
  // the next start.
  await Promise.all([cardDownload(page), restart(page)]);
  await page.getByTestId('Bottom_Decks').click();
  await text('Tessa Varn').waitFor();
});
