/*
 * Drives the app by real key presses and checks where the focus goes: into menus, dialogs and new
 * screens, round within them, and back to the control that opened them. Each test begins with
 * `restartWith`, which sets the settings and decks it needs. `walk` and `focusedName` turn the
 * path of the focus into a list of names to compare. Results that come after a movement or a
 * redraw are polled, since the focus and the scroll position may settle later than the key press
 * returns.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { front, sideTest, test } from './page';
import { restartWith } from './storedState';

/**
 * Tests that need another content spread this and replace `slots`, so the shared object itself
 * stays unchanged.
 */
const DECK = {
  name: 'Night Shift',
  investigator_code: '01001',
  slots: { '01006': 1, '01016': 2, '01018': 1 },
  date_creation: '2026-01-01T00:00:00.000Z',
  date_update: '2026-01-01T00:00:00.000Z',
};

const button = (page: Page, name: string | RegExp) => front(page).button(name);
/**
 * Prefers the `aria-label` and falls back to the text content, which holds the words of nested
 * elements too. That is why rows are compared with `toContain` and plain buttons with `toBe`.
 */
const focusedName = (page: Page) =>
  page.evaluate(() => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent ?? '');

/** The names of what the tab key reaches. */
async function walk(page: Page, presses: number): Promise<string[]> {
  // Entry 0 is the name after the first press, and repeats are kept, so the length equals
  // `presses`. The focus stays where the last press left it, and a second walk goes on from there.
  const names: string[] = [];
  for (let i = 0; i < presses; i++) {
    await page.keyboard.press('Tab');
    names.push(await focusedName(page));
  }
  return names;
}

test('cards are searched, sorted and read by keyboard, and the focus comes back to its row', async ({ page }) => {
  await restartWith(page, { ignore_collection: true, startingTab: 'BROWSE_CARDS' });
  const row = button(page, /Bram Tolliver/);
  await row.waitFor();
  await expectAccessible(page);
  // Six presses, of which the second to the fifth are compared; the first and the last may land on
  // something else.
  expect((await walk(page, 6)).slice(1, 5)).toEqual(['Filters', 'Sort', 'Search for a card', 'Search options']);

  await button(page, 'Sort').press('Enter');
  const slot = page.getByRole('slider', { name: 'Slot' });
  await slot.press('ArrowUp');
  await expect.poll(() => slot.getAttribute('aria-valuenow')).toBe('1');
  // The position counts from the top, so moving down raises it: from 1, two steps of one lead to
  // 3, which passes the check for more than 2.
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  await expect.poll(async () => Number(await slot.getAttribute('aria-valuenow'))).toBeGreaterThan(2);
  await expectAccessible(page);
  await page.keyboard.press('Escape');
  await expect.poll(() => focusedName(page)).toBe('Sort');

  await row.press('Enter');
  await button(page, 'Back').waitFor();
  const card = page.getByText('The first event that you play').filter({ visible: true });
  await card.waitFor();
  // past the last control of the page, Firefox's own would take the keys
  await walk(page, 15);
  // Moving the focus can make a browser scroll its target into view. A left edge still right of 0
  // shows that the walk didn't push the screen aside. A card without a box gives undefined and
  // fails as well.
  expect((await card.boundingBox())?.x).toBeGreaterThan(0);
  await expectAccessible(page);
  await button(page, 'Back').press('Enter');
  await expect.poll(() => focusedName(page)).toContain('Bram Tolliver');

  await button(page, 'Filters').press('Enter');
  await button(page, /^Cost/).press('Enter');
  await expectAccessible(page);
});

test('the menus of a deck keep the focus, close on Escape and give it back', async ({ page }) => {
  await restartWith(page, {}, { a: DECK });
  // with its investigator the row takes presses
  await button(page, /Night Shift.*Tessa Varn/).click({ trial: true });
  await expectAccessible(page);
  await button(page, /Night Shift/).press('Enter');
  await button(page, 'Actions').press('Enter');
  // Fourteen presses give seven different names, that is two rounds of a menu with seven stops. If
  // the focus left the menu, names from the screen behind would raise the number.
  expect(new Set(await walk(page, 14)).size).toBe(7);
  await page.keyboard.press('Escape');
  await expect.poll(() => focusedName(page)).toBe('Actions');

  await button(page, 'Menu').press('Enter');
  await expect.poll(() => focusedName(page)).toContain('Night Shift');
  // Forty presses without meeting a card of the deck or the two buttons behind the menu. The
  // anchors keep entries that merely contain "Menu" or "Actions" from counting.
  expect((await walk(page, 40)).filter((name) => /Signal Pistol|^Actions$|^Menu$/.test(name))).toEqual([]);
  await expectAccessible(page);
  await page.keyboard.press('Escape');
  await expect.poll(() => focusedName(page)).toBe('Menu');

  await page.getByText('Edit', { exact: true }).click();
  await page.getByRole('spinbutton', { name: 'Signal Pistol' }).waitFor();
  await expectAccessible(page);
  await button(page, 'Actions').press('Enter');
  await walk(page, 1);
  await page.keyboard.press('Escape');
  await expect.poll(() => focusedName(page)).toBe('Actions');
  await button(page, 'Done').press('Enter');
  await expect.poll(() => focusedName(page)).toBe('Actions');
});

test('the tab key goes round a dialog both ways, and a screen opened from it takes the focus', async ({ page }) => {
  // The extra slot belongs to this test, which goes on to draw a basic weakness for the deck.
  await restartWith(page, {}, { a: { ...DECK, slots: { ...DECK.slots, '01000': 1 } } });
  await button(page, /Night Shift.*Tessa Varn/).click();
  await button(page, 'Draw random basic weakness').click();
  await expect.poll(() => page.locator('[role="dialog"] :focus').count()).toBe(1);
  // "Close" is the first stop and "Cancel" the last. Going back from the start must arrive at the
  // end, and one Tab from there at the start again.
  await page.keyboard.press('Shift+Tab');
  expect(await focusedName(page)).toContain('Cancel');
  expect(await walk(page, 1)).toEqual(['Close']);

  await button(page, 'Draw From Collection').press('Enter');
  // The heading is sought inside the focused element, so the focus has to be on something that
  // contains it, not on the button left behind.
  await expect.poll(() => page.locator(':focus').getByRole('heading', { name: 'Draw Weaknesses' }).count()).toBe(1);
});

sideTest('who adds cards reaches "Done" before them', async ({ page }) => {
  await restartWith(page, {}, { a: DECK });
  await button(page, /Night Shift.*Tessa Varn/).click();
  await button(page, 'Actions').click();
  await button(page, 'Add cards').click();
  await page.getByRole('spinbutton', { name: 'Signal Pistol' }).last().waitFor();
  await page.getByPlaceholder('Search for a card').filter({ visible: true }).focus();
  // Counted from the search field: two presses reach "Done", with no card's controls in between.
  expect(await walk(page, 2)).toEqual(['Search options', 'Done']);
});

sideTest('the focus does not rest under the footer that floats over a deck', async ({ page }) => {
  // Small enough for the deck to run beneath the footer.
  await page.setViewportSize({ width: 420, height: 480 });
  await restartWith(page, {}, { a: DECK });
  await button(page, /Night Shift.*Tessa Varn/).click();
  await page.getByText('Edit', { exact: true }).click();
  await page.getByRole('spinbutton', { name: 'Signal Pistol' }).waitFor();
  await button(page, 'Menu').focus();
  // Asks the browser what lies at the middle of the control: with x 20 and width 100 it looks at
  // 70. A child of the control counts as the control. Outside the window nothing is found, and
  // `contains(null)` is false. It runs in the page, so it can't use variables of the test.
  const isOnTop = (control: Element) => {
    const { x, y, width, height } = control.getBoundingClientRect();
    return control.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  };
  // Steps one control at a time until "Done" has the focus, which itself isn't checked. The poll
  // leaves time for scrolling, and the message tells which control was covered.
  for (let [name] = await walk(page, 1); name !== 'Done'; [name] = await walk(page, 1)) {
    await expect.poll(() => page.locator(':focus').evaluate(isOnTop), { message: name }).toBe(true);
  }
});

sideTest('a deck of unknown cards can be left while it waits for them', async ({ page }) => {
  await restartWith(page, {}, { a: { ...DECK, slots: { unknown: 1 } } });
  await button(page, /Night Shift/).click();
  await page.getByText('This deck contains new cards').waitFor();
  await button(page, 'Back').click();
  await page.getByPlaceholder('Search decks').waitFor();
});

sideTest('a screen that has just opened scrolls by the keys', async ({ page }) => {
  await restartWith(page, { ignore_collection: true, startingTab: 'BROWSE_CARDS' });
  const row = button(page, /Bram Tolliver/);
  await row.waitFor();
  const top = () => row.evaluate((element) => element.getBoundingClientRect().top);
  const before = await top();
  // Nothing was clicked or focused before this press; the new screen has to take the keys by
  // itself.
  await page.keyboard.press('ArrowDown');
  await expect.poll(top).toBeLessThan(before);
  await page.keyboard.press('Home');
  await expect.poll(top).toBe(before);
});

sideTest('a long list goes on scrolling by the keys after one of its cards was read', async ({ page }) => {
  await restartWith(page, { ignore_collection: true, startingTab: 'BROWSE_CARDS' });
  const row = button(page, /Bram Tolliver/);
  await row.waitFor();
  // the keys go to the row, also when the list has long drawn others
  await page.mouse.move(200, 400);
  // One turn of the wheel for each character, six in all, so 6000 pixels.
  for (const _ of '123456') await page.mouse.wheel(0, 1000);
  const far = button(page, /Sign for Everything/);
  await far.press('Enter');
  await button(page, 'Back').press('Enter');
  await expect.poll(() => focusedName(page)).toContain('Sign for Everything');
  const above = () => row.evaluate((element) => element.getBoundingClientRect().bottom < 0);
  for (const [key, isAbove] of [
    ['Home', false],
    ['End', true],
    ['Home', false],
  ] as const) {
    // The key is pressed anew at each try, because one press may not get to the end of a list that
    // draws its rows as it goes. Repeating does no harm, as Home and End aim at fixed ends, and
    // the second between tries lets the scrolling settle.
    const press = () => page.keyboard.press(key).then(above);
    await expect.poll(press, { interval: 1000 }).toBe(isAbove);
  }
});

sideTest.for(['no-preference', 'reduce'] as const)(
  'shut search options are out of the keyboard’s reach and keep their values (motion: %s)',
  async (reducedMotion, { page }) => {
    // Set before the start, so that the app finds the preference from its first screen on.
    await page.emulateMedia({ reducedMotion });
    await restartWith(page, { ignore_collection: true, startingTab: 'BROWSE_CARDS' });
    const option = page.getByRole('switch', { name: 'Game Text' });
    await button(page, 'Search options').press('Enter');
    await option.press('Space');
    await page.getByRole('switch', { name: 'Game Text', checked: true }).waitFor();
    await button(page, 'Search options').press('Enter');
    // A search by role passes over hidden elements, so 0 means that the switch is out of reach,
    // whether removed or only hidden.
    await expect.poll(() => option.count()).toBe(0);
    await button(page, 'Search options').press('Enter');
    await page.getByRole('switch', { name: 'Game Text', checked: true }).waitFor();
  },
);

sideTest('in a wide window the menu of a deck leaves within the column of its screen', async ({ page }) => {
  await page.setViewportSize({ width: 1400, height: 800 });
  await restartWith(page, {}, { a: DECK });
  await button(page, /Night Shift.*Tessa Varn/).click();
  await button(page, 'Menu').click();
  const row = button(page, /^Clone deck/);
  // A row that is gone counts as 0 and can't pass the check below, which therefore needs the row
  // to be still there and moved to the right.
  const left = async () => (await row.boundingBox())?.x ?? 0;
  // A trial click waits until the row has stopped moving but doesn't press it, so `before` is
  // measured with the menu fully open.
  await row.click({ trial: true });
  const before = await left();
  // it is at the end of its way at once, and stays there
  await page.addStyleTag({ content: '* { transition: transform 60s step-start !important }' });
  await page.keyboard.press('Escape');
  await expect.poll(left).toBeGreaterThan(before + 200);
  // Looks 20 pixels inside the row's corner. The row still has a box there, but it must not be
  // what the window shows at that point.
  const isSeen = (element: Element) => {
    const { x, y } = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(x + 20, y + 20));
  };
  expect(await row.evaluate(isSeen)).toBe(false);
});

sideTest('the shut menu of a deck is out of reach without motion too', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await restartWith(page, {}, { a: DECK });
  await button(page, /Night Shift.*Tessa Varn/).click();
  await button(page, 'Menu').press('Enter');
  await button(page, /^Clone deck/).waitFor();
  await page.keyboard.press('Escape');
  await expect.poll(() => focusedName(page)).toBe('Menu');
  // A search by text also finds hidden elements, so 0 here means that the entry has left the
  // document.
  await expect.poll(() => page.getByText('Clone deck').count()).toBe(0);
});
