/*
 * Checks decks that have been upgraded: their history, charts, checklist, notes and copies, and
 * the limits on card counts. The versions of a deck are stored as separate decks that name each
 * other as previous and next, and the app works out from their differences what each upgrade cost.
 * Tests open the latest version from the list and move through its menu and screens. Covered
 * screens stay in the document, so many lookups are narrowed to what is visible.
 */
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { front, test } from './page';
import { restart, restartWith } from './storedState';

const id = (uuid: string) => ({ uuid, local: true });
/**
 * The given slots are laid over the basic ones, so a count of 0 takes a card out. The fields come
 * last and can replace anything, even the name or the investigator.
 */
const version = (slots: object, fields: object) => ({
  name: 'Lantern Watch',
  investigator_code: '01001',
  slots: { '01006': 1, '01016': 2, '01018': 1, ...slots },
  description_md: 'Old plan',
  date_creation: '2026-01-01T00:00:00.000Z',
  date_update: '2026-01-01T00:00:00.000Z',
  ...fields,
});
/**
 * A chain linked in both directions. The second version adds '01026' for 1 of its 3 XP; the third
 * adds two '01027', drops '01018' and spends 4 of 6. The history below has to show these numbers.
 */
const DECKS = {
  v1: version({}, { version: '1.0', nextDeckId: id('v2') }),
  v2: version({ '01026': 1 }, { version: '2.0', xp: 3, previousDeckId: id('v1'), nextDeckId: id('v3') }),
  v3: version({ '01026': 1, '01027': 2, '01018': 0 }, { version: '3.0', xp: 6, previousDeckId: id('v2') }),
};

test('an upgraded deck tells its history, ticks off its cards, keeps notes and is cloned', async ({ page }) => {
  const { text, button } = front(page);
  const choose = async (item: string) => {
    await button('Menu').click();
    await text(item).click();
  };
  await restartWith(page, { ignore_collection: true }, DECKS);
  await text('Lantern Watch').click();

  await choose('Upgrade History');
  await text('Latest Deck: 4 of 6 XP').waitFor();
  await text('Upgrade 1: 1 of 3 XP').waitFor();
  await text('Original Deck').waitFor();
  await button('View deck').click();
  await text('Card count').waitFor();
  await page.goBack();
  await text('Original Deck').waitFor();
  await button('Back').click();

  await choose('Charts');
  await page.getByRole('img', { name: 'Combat: 8' }).waitFor();
  // there they are longer than the screen, and hold nothing that takes the focus
  await page.setViewportSize({ width: 420, height: 400 });
  await expectAccessible(page);
  await page.setViewportSize({ width: 420, height: 800 });
  await button('Back').click();

  const pistol = page.getByRole('switch', { name: 'Signal Pistol' }).filter({ visible: true });
  await choose('Checklist');
  await pistol.click();
  // Leaving and opening the checklist again shows that the tick outlives its screen.
  await button('Back').click();
  await choose('Checklist');
  await expect.poll(() => pistol.isChecked()).toBe(true);
  await text('Clear').click();
  await expect.poll(() => pistol.isChecked()).toBe(false);
  await button('Back').click();

  await choose('Notes');
  await text('Old plan').waitFor();
  await button('Edit').click();
  // Emptied notes are a change too, and leave the deck in editing until 'Done' is clicked.
  await page.getByRole('textbox', { name: 'Notes' }).fill('');
  await button('Back').click();

  await choose('Clone deck');
  await page.getByPlaceholder('Required').fill('Second Watch');
  await page.getByRole('switch', { name: 'Base Version' }).click();
  await button('Clone deck').click();
  await text('Second Watch').waitFor();
  await button('Back').click();
  // what is unsaved in the first deck waits below its copy
  await text('Editing deck').waitFor();
  await button('Done').click();
  // Saving has ended when this text is gone. A restart before that could bring the old notes back.
  await text('Editing deck').waitFor({ state: 'hidden' });
  await button('Back').click();
  await restart(page);
  await text('Second Watch').waitFor();
  await text('Lantern Watch').click();
  await choose('Notes');
  // Shows that the notes are open before the old text is counted, since count() doesn't wait.
  await text('Tessa Varn').waitFor();
  expect(await page.getByText('Old plan').count()).toBe(0);
});

test('what tells of too many copies leaves their counters free', async ({ page }) => {
  const { text, button } = front(page);
  // Two copies to begin with, so that one more is enough to break the limit.
  const lenses = (fields: object) => version({ '01030': 2 }, { name: 'Lenses', investigator_code: '01002', ...fields });
  await restartWith(
    page,
    {},
    { a1: lenses({ nextDeckId: id('a2') }), a2: lenses({ previousDeckId: id('a1'), xp: 3 }) },
  );
  await text('Lenses').click();
  await text('Edit').click();
  await button('Show upgrades').click();
  // the deck has counters too, and shows them until the levels cover it
  await button('Show upgrades').waitFor({ state: 'hidden' });
  // The upgrade uses 1 of the 3 XP that the second version has.
  await button('+').click();
  await text('1 of 3 XP spent').waitFor();
  // The first visible counter belongs to the lowest level, and raising it makes too many copies.
  const lowest = page.getByRole('button', { name: '+', exact: true }).filter({ visible: true }).first();
  await lowest.click();
  const problem = page.getByRole('alert').filter({ visible: true });
  await problem.waitFor();
  // Playwright refuses to click what another element covers, so this step fails if the message
  // lies over the counters. Taking the copy out again has to remove the message.
  await page.getByRole('button', { name: '−', exact: true }).filter({ visible: true }).first().click();
  await problem.waitFor({ state: 'detached' });
});

test('a card in full keeps the lower limit that its row in the side deck has', async ({ page }) => {
  const { text, button } = front(page);
  const permanent = { '01094': 1 };
  await restartWith(
    page,
    { ignore_collection: true },
    {
      v1: version(permanent, { version: '1.0', nextDeckId: id('v2') }),
      v2: version(permanent, { version: '2.0', xp: 3, previousDeckId: id('v1'), sideSlots: { '01094': 2 } }),
    },
  );
  await text('Lantern Watch').click();
  await text('Deep Pockets').click();
  await button('Move to deck').waitFor();
  const counter = page.getByRole('spinbutton', { name: 'Deep Pockets' }).filter({ visible: true }).last();
  // Matches the button while it is enabled. One click goes from 2 copies to 1, and then no such
  // button may be left, as 1 is the lower limit.
  const minus = counter.getByRole('button', { name: '−', disabled: false });
  await minus.click();
  await counter.getByText('×1').waitFor();
  await expect.poll(() => minus.count()).toBe(0);
});

test('the checklist of an older version shows its customizations without boxes to tick', async ({ page }) => {
  const { text, button } = front(page);
  const blade = { '09021': 1 };
  await restartWith(
    page,
    { ignore_collection: true },
    {
      v1: version(blade, { version: '1.0', nextDeckId: id('v2'), meta: { cus_09021: '1|1' } }),
      v2: version(blade, { version: '2.0', xp: 3, previousDeckId: id('v1'), meta: { cus_09021: '1|1' } }),
    },
  );
  // These are the boxes that could be ticked; the older version has to show none of them.
  const boxes = page.getByRole('checkbox', { name: '2 XP' }).filter({ visible: true });
  await text('Lantern Watch').click();
  await button('Upgrade History').click();
  await button('View deck').click();
  // The history has to be gone before the menu is opened, or the click could reach a deck that
  // lies below.
  await text('Original Deck').waitFor({ state: 'hidden' });
  await button('Menu').click();
  await text('Checklist').click();
  await text('In Deck').waitFor();
  await text('Workshop Blade').click();
  await button('Show all customizations').waitFor();
  // The state is drawn as plain characters here, one box ticked and one empty. Once they are in
  // sight, the count of real boxes can be trusted.
  await page.getByText('☒☐').filter({ visible: true }).waitFor();
  expect(await boxes.count()).toBe(0);
});
