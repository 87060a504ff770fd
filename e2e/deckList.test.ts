/*
 * Checks the list of decks: search and tags, the option that hides campaign decks, the scroll
 * position, decks with unknown cards, and a deck generated at random. Tests store their decks
 * under chosen keys, restart the app and compare which names are in sight. The list changes a
 * moment after typing or clicking, so its content is polled and not read once.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { front, sideTest, test } from './page';
import { restart, restartWith } from './storedState';

/**
 * Tags are one string with spaces between them, and a deck may have none.
 */
const deck = (name: string, investigator_code: string, tags?: string) => ({
  name,
  investigator_code,
  tags,
  slots: { '01000': 1 },
  date_creation: '2026-01-01T00:00:00.000Z',
  date_update: '2026-01-01T00:00:00.000Z',
});
/**
 * Names, investigators and tags overlap so that each filter used below leaves a different set:
 * 'solo' keeps a and b, 'beginner' on top of it just a, and the words 'maps at' just c.
 */
const DECKS = {
  a: deck('Night Shift', '01001', 'solo beginner'),
  b: deck('Old Maps', '01002', 'solo'),
  c: deck('Maps at Night', '01002'),
};

/** The decks in the list, out of those above. */
const shown = async (page: Page) => {
  // isVisible() answers at once, and with false for a name that isn't there, so callers have to
  // poll. The result keeps the order of DECKS whatever the order on the screen.
  const names = Object.values(DECKS).map(({ name }) => name);
  const visible = await Promise.all(names.map((name) => page.getByText(name, { exact: true }).first().isVisible()));
  return names.filter((_, i) => visible[i]);
};

sideTest('decks are found by words and tags, and tagged in the list', async ({ page }) => {
  await restartWith(page, {}, DECKS);
  await front(page).text('Osric Hale').waitFor();
  const search = page.getByPlaceholder('Search decks');
  // Each word has to match, though not in the same place: 'night' is in the name of the deck and
  // 'osric' in that of its investigator. 'Night Shift' belongs to someone else, and 'Old Maps'
  // lacks the first word.
  await search.fill('night osric');
  await expect.poll(() => shown(page)).toEqual(['Maps at Night']);
  await search.fill('');
  await front(page).buttons('Solo').first().click();
  await expect.poll(() => shown(page)).toEqual(['Night Shift', 'Old Maps']);
  await front(page).buttons('Beginner').first().click();
  await expect.poll(() => shown(page)).toEqual(['Night Shift']);
  await front(page).button('Clear tags').click();
  await expect.poll(() => shown(page)).toHaveLength(3);

  await search.fill('maps at');
  await expect.poll(() => shown(page)).toEqual(['Maps at Night']);
  await front(page).button('Edit deck tags').click();
  await front(page).text('+ Add').click();
  // Since a space separates tags, the two words are stored as the single tag 'for-friends'.
  await page.keyboard.type('for friends');
  await page.keyboard.press('Enter');
  await front(page).text('Save').click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await restart(page);
  await front(page).button('for-friends').click();
  await expect.poll(() => shown(page)).toEqual(['Maps at Night']);
});

sideTest('a list whose decks are all hidden by an option says so, and brings them back', async ({ page }) => {
  // All three decks belong to this campaign, so hiding campaign decks empties the list.
  const table = {
    name: 'Table',
    cycleCode: 'core',
    deckIds: Object.keys(DECKS).map((uuid) => ({ uuid, local: true })),
  };
  await restartWith(page, { hideCampaignDecks: true }, DECKS, { table });
  await front(page).text('Show campaign decks').click();
  await expect.poll(() => shown(page)).toHaveLength(3);
  expect(await front(page).buttons('Show campaign decks').count()).toBe(0);
});

test('decks that were drawn in a wider window keep their place while another tab is chosen, and when scrolled up', async ({
  page,
}) => {
  const tags = 'one two three four five six seven eight nine';
  // The rows get between 0 and 40 characters of tags: deck 0 has none, and deck 3 has the first
  // 15, 'one two three f'. Rows can thus differ in height, and differ again when a narrower window
  // wraps them.
  const many = Array.from({ length: 40 }, (_, i) => [`${i}`, deck(`Deck ${i}`, '01001', tags.slice(0, (i % 9) * 5))]);
  await restartWith(page, {}, Object.fromEntries(many));
  await front(page).text('Deck 0').waitFor();
  /** Of a row in sight. */
  const findTop = async () => {
    // The handle keeps hold of the element itself, so the returned function measures the same row
    // after it has moved. Rows that start within the top 100 pixels are passed over.
    const row = await page.evaluateHandle(() =>
      [...document.querySelectorAll('[role=button], button')].find(
        (button) => button.textContent?.startsWith('Deck ') && button.getBoundingClientRect().top > 100,
      ),
    );
    return () => row.evaluate((button) => button?.getBoundingClientRect().top ?? 0);
  };
  const scroll = async (distance: number) => {
    const top = await findTop();
    const before = await top();
    await page.mouse.move(200, 300);
    await page.mouse.wheel(0, distance);
    await expect.poll(top).not.toBe(before);
    // rows are laid out again in the frames after
    await page.waitForTimeout(100);
    // Tells how far the row moved up. Scrolling by -400 takes a row from 200 to 600, which gives
    // -400; a jump caused by rows of a wrongly assumed height would show as another number.
    return before - (await top());
  };
  for (let i = 0; i < 10; i++) await scroll(400);
  // The rows above were measured in the wider window, and their heights no longer hold.
  await page.setViewportSize({ width: 330, height: 600 });
  await page.waitForTimeout(100);
  const top = await findTop();
  const before = await top();
  await page.getByTestId('Bottom_Campaigns').click();
  await front(page).text('No campaigns yet.').waitFor();
  await page.getByTestId('Bottom_Decks').click();
  // The position is measured after the other tab has gone.
  await front(page).text('No campaigns yet.').waitFor({ state: 'hidden' });
  expect(await top()).toBeCloseTo(before, 0);
  // Eight steps up stay short of the ten that went down, so the top of the list can't cut a step
  // off. Each may be off by less than half a pixel.
  for (let i = 0; i < 8; i++) expect(await scroll(-400)).toBeCloseTo(-400, 0);
});

sideTest('decks with cards that no update brings can be opened and deleted', async ({ page }) => {
  const lost = { ...deck('Lost Card', '01001'), slots: { 99999: 1 } };
  await restartWith(page, {}, { lost, nobody: deck('Lost Investigator', '99999') });
  await front(page).text('Unknown investigator').waitFor();
  // Both an unknown investigator and an unknown card have to bring up the hint on the open deck
  // without blocking its deletion.
  for (const name of ['Lost Investigator', 'Lost Card']) {
    await front(page).text(name).click();
    await page.getByText("choose 'Check for card updates'").waitFor();
    await front(page).button('Delete deck').click();
    await front(page).button('Delete').click();
    await page.getByText(name, { exact: true }).waitFor({ state: 'detached' });
  }
});

sideTest('a deck made by chance is complete and follows the choices', async ({ page }) => {
  await restartWith(page, { ignore_collection: true });
  await front(page).button('New Deck').click();
  await page.getByPlaceholder('Search', { exact: true }).last().fill('maud');
  await front(page).text('Maud Fenwick').click();
  await front(page).text('Deck Size').click();
  await front(page).text('40 Vuzid').click();
  await front(page).text('Special deck').click();
  await front(page).text('Ultimatum of Chaos').click();
  await front(page).text('Generate deck').click();
  await front(page).text('Create deck').click();
  await front(page).text('Card count').waitFor();
  // count() doesn't wait, so the card count has to be on the screen before a missing complaint
  // means anything.
  expect(await page.getByText('Deck is invalid').count()).toBe(0);
  await front(page).text('40 Vuzid').waitFor();
  await front(page).button('Back').click();
  await front(page).text('Maud Fenwick Investigates').waitFor();
});
