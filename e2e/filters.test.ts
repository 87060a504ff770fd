/*
 * Checks how lists are narrowed: by card filters, by the packs a user owns or has played, and by
 * search. The tests mostly measure by comparison, taking a count or a visible card first, changing
 * one thing, and waiting for the number to fall or the card to go. Filter screens are nested, and
 * going back one page at a time shows each choice in the summary of the level above. Values are
 * polled because the lists follow a change with a delay.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { front, test } from './page';
import { restartWith } from './storedState';

/** The number of cards that the filters leave, from the top bar. */
const count = async (page: Page) =>
  Number.parseInt(
    (await page
      .getByText(/^\d+ (Card|Vuzid)$/)
      .last()
      .textContent()) ?? '',
    10,
  );

test('filters count at once, reach the list, and are cleared together', async ({ page }) => {
  await page.getByTestId('Bottom_Cards').click();
  const investigators = page.getByText('Investigator', { exact: true });
  await investigators.waitFor();
  await page.getByRole('button', { name: 'Filters', exact: true }).click();
  await expect.poll(() => count(page)).toBeGreaterThan(100);
  // The measure for the rest of the test, taken after the poll has seen a plausible number of
  // cards.
  const all = await count(page);

  const seeker = page.getByRole('checkbox', { name: 'Seeker' });
  await seeker.click();
  await expect.poll(() => count(page)).toBeLessThan(all);
  const seekers = await count(page);
  await page.getByText('Assets: All').click();
  await page.getByText('Slots: All').click();
  await page.getByRole('switch', { name: 'Hand', exact: true }).click();
  await page.goBack();
  // Each step back shows the choice one level higher, first as "Slots: Hand" and then as "Assets:
  // Slots (Hand)".
  await page.getByText('Slots: Hand').waitFor();
  await page.goBack();
  await page.getByText('Assets: Slots (Hand)').waitFor();
  // Fewer than with the class alone, so the second filter adds to the first instead of replacing
  // it.
  await expect.poll(() => count(page)).toBeLessThan(seekers);

  await page.goBack();
  await page.getByText('Asset: Hand').waitFor();
  await investigators.waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Filters', exact: true }).click();
  await page.getByRole('button', { name: 'Clear', exact: true }).click();
  await page.getByText('Assets: All').waitFor();
  // The exact number from the start has to return, which shows that both filters are gone and not
  // just the last one.
  await expect.poll(() => count(page)).toBe(all);
  await expect.poll(() => seeker.isChecked()).toBe(false);
});

test('a pack that the user marks as owned shows its cards, and a rule is found by its sub-rules', async ({ page }) => {
  await page.getByTestId('Bottom_Cards').click();
  const others = page.getByRole('button', { name: /^Show \d+ non-collection/ }).first();
  // Takes the number out of the button's label. Without one the result is NaN, which is less than
  // nothing, so a poll goes on asking.
  const hidden = async () => Number.parseInt((await others.textContent())?.match(/\d+/)?.[0] ?? '', 10);
  await others.waitFor();
  const before = await hidden();

  await page.getByTestId('Bottom_Account').click();
  await page.getByText('Card Collection').click();
  await page.getByRole('switch', { name: 'The Dunwich Legacy Investigator Expansion' }).click();
  await page.goBack();
  await page.getByText('2 Cycles + 0 Packs').waitFor();

  await page.getByText('Rules', { exact: true }).click();
  // The cut-off word and the space behind it must not keep the rule from being found.
  await page.getByPlaceholder('Search rules').fill('constant abil ');
  await page.getByRole('button', { name: /^Ability/ }).click();
  await page.getByText('Forced Abilities', { exact: true }).waitFor();

  await page.getByTestId('Bottom_Cards').click();
  await expect.poll(hidden).toBeLessThan(before);
});

async function doubleTap(place: HTMLElement) {
  // This function runs inside the page. The place is measured once, because the first tap may take
  // the element away.
  const { x, y, width, height } = place.getBoundingClientRect();
  // Looks up anew what lies at that point, so the second tap hits whatever the first one has
  // brought there, as a finger would.
  const tap = () => (document.elementFromPoint(x + width / 2, y + height / 2) as HTMLElement).click();
  tap();
  await new Promise((drawn) => setTimeout(drawn, 150));
  tap();
}

test('hurried fingers choose nothing by accident, and typing goes on while the list moves', async ({ page }) => {
  await page.getByTestId('Bottom_Cards').click();
  await page.getByText('Investigator', { exact: true }).waitFor();
  const box = page.getByPlaceholder('Search for a card');
  await box.fill('lamp');
  await page.getByRole('button', { name: 'Clear', exact: true }).click();
  // Typed without a click into the box: the keys go to the focused element, so Clear has to leave
  // the focus there.
  await page.keyboard.type('hook');
  await page.getByRole('button', { name: /Harbour Hook/ }).waitFor();

  await page.getByRole('button', { name: 'Filters', exact: true }).click();
  const actions = page.getByText('Actions: All');
  await actions.click({ trial: true }); // the screen has come to rest
  await actions.evaluate(doubleTap);
  await page.getByPlaceholder('Search Actions').click();
  await page.goBack();
  // Still "All", so the second tap chose nothing on the screen that had just opened.
  await page.getByText('Actions: All').waitFor();

  await page.getByText('Traits: All').click();
  const traits = page.getByPlaceholder('Search Traits');
  // The wheel scrolls what lies under the mouse, so the mouse is first put over the list.
  await page.getByText('Armor').hover();
  await page.mouse.wheel(0, 100);
  await traits.click();
  // The pause between keys gives the list time to change while the word is being typed.
  await page.keyboard.type('wea ', { delay: 50 });
  await page.getByRole('switch', { name: 'Weapon' }).click();
  await page.getByRole('switch', { name: 'Ally' }).waitFor({ state: 'detached' });
  // Every letter and the space at the end must have survived the changes of the list.
  expect(await traits.inputValue()).toBe('wea ');
});

test('encounter cards are narrowed by what enemies and locations have, and by pack', async ({ page }) => {
  const { button, heading, text } = front(page);
  await restartWith(page, { ignore_collection: true });
  await page.getByTestId('Bottom_Cards').click();
  await page.getByRole('switch', { name: 'Encounter Card Toggle' }).click();
  await text('Aunt Marrow').waitFor();
  await expectAccessible(page);

  // In each round the first card has what is chosen and the second lacks it. The pack's round also
  // needs a card from another product than the one chosen.
  for (const { kind, title, choice, stays, goes } of [
    { kind: 'Enemies', title: 'Enemy Filters', choice: 'Hunter', stays: 'Hungry Tenant', goes: 'Aunt Marrow' },
    { kind: 'Locations', title: 'Location Filters', choice: 'Victory', stays: 'Graveyard', goes: 'Ferry Steps' },
    {
      kind: 'Packs',
      title: 'Pack Filters',
      choice: 'The Dunwich Legacy Campaign Expansion',
      stays: 'Silence, Please',
      goes: 'Aunt Marrow',
    },
  ]) {
    // Besides showing the list to be ready, this proves that the filter of the round before was
    // cleared.
    await text(goes).waitFor();
    await button('Filters').click();
    await text(`${kind}: All`).click();
    await heading(title).waitFor();
    await page.getByRole('switch', { name: choice, exact: true }).click();
    await expectAccessible(page);
    await page.goBack();
    // Accepts any summary except "All", because its wording differs from kind to kind.
    await text(new RegExp(`^${kind}: (?!All)`)).waitFor();
    await page.goBack();
    await text(stays).waitFor();
    await text(goes).waitFor({ state: 'hidden' });

    // Clearing is part of the check and also gives the next round a full list, since all rounds
    // share one page.
    await button('Filters').click();
    await button('Clear').click();
    await text(`${kind}: All`).waitFor();
    await page.goBack();
  }
});

test("a pack's spoilers are hidden among its cards until it is marked as played", async ({ page }) => {
  const { button, text } = front(page);
  const searchPack = async () => {
    // The row is a button that opens the pack, while the switch of the same name, pressed further
    // down, marks it as played.
    await button('Core Set').click();
    await page.getByPlaceholder('Search for a card').filter({ visible: true }).fill('mill pond');
  };
  await page.getByTestId('Bottom_Account').click();
  await text('Encounter Spoilers').click();
  await searchPack();
  await text('Show 1 spoiler').waitFor();
  // Counted after the spoiler line has appeared; before that, zero could just mean that the search
  // isn't done.
  expect(await text('Mill Pond').count()).toBe(0);
  await expectAccessible(page);

  await page.goBack();
  await page.getByRole('switch', { name: 'Core Set', exact: true }).click();
  await expectAccessible(page);
  await searchPack();
  await text('Mill Pond').waitFor();
});
