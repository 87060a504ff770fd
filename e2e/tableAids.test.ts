/*
 * Tries out the aids that lie beside the game: tarot readings, the suggested layout of locations
 * and the map. Tests begin with sitDown, which stores a guided campaign and opens it; those for
 * board and map then use playTo to answer the guide's questions up to the wanted scenario.
 * Movement is judged by comparing boxes on the screen before and after a gesture, with wide
 * margins instead of exact positions. The mouse helpers rely on boxOf leaving the pointer on the
 * thing it has measured.
 */
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { expectAccessible } from './accessibility';
import { DECKS, guidedCampaign, guidePlayer } from './guidePlay';
import { test } from './page';
import { restart, restartWith } from './storedState';

/** Tarot, location board and map, reached through the trial campaign. */

const LONG = { timeout: 400_000 };

async function sitDown(page: Page, cycle = 'trial') {
  await restartWith(page, { ignore_collection: true }, DECKS, { night: guidedCampaign('Night table', cycle) });
  const player = guidePlayer(page);
  const { answer, button, start, text } = player;
  // Handed out as well, because a restart leaves the campaign and it has to be opened again.
  const open = async () => {
    await page.getByTestId('Bottom_Campaigns').click();
    await text('Night table').click();
  };
  await open();
  return {
    ...player,
    open,
    // Works from a campaign without answers, with its screen open. The scenario's name serves
    // twice: as the answer to where to go first and as the entry to start.
    async playTo(scenario: string) {
      await start('Campaign Setup');
      await answer('Choose Investigators');
      await answer('Choose difficulty level', 'Hard');
      await answer('Draw Random Basic Weakness');
      await button('Done').click();
      await start('Letters');
      await answer('What does the letter advise?', 'Knock');
      await answer('Where do you go first?', scenario);
      await button('Done').click();
      await start(scenario);
      await answer('Choose Investigators');
    },
  };
}

/** Where it lies once it is in view and at rest. */
async function boxOf(thing: Locator) {
  // Hovering scrolls the thing into view, waits until it stands still and leaves the pointer over
  // its centre, where the next press or turn of the wheel will land.
  await thing.hover();
  const box = await thing.boundingBox();
  if (!box) throw new Error('It is not drawn');
  return box;
}

/** The thing follows a drag that begins on it, and grows by the wheel and by the keyboard. */
async function expectMovable(page: Page, frame: Locator, thing: Locator) {
  // Besides measuring, this puts the pointer where the drag begins.
  const first = await boxOf(thing);
  const [x, y] = [first.x + first.width / 2, first.y + first.height / 2];
  await page.mouse.down();
  // Moves 80 pixels to the left in 16 steps of 5, like a hand would; a single jump might not be
  // taken for a drag. Half the distance is enough to pass below.
  await page.mouse.move(x - 80, y, { steps: 16 });
  await page.mouse.up();
  await expect.poll(async () => (await boxOf(thing)).x).toBeLessThan(first.x - 40);
  await page.mouse.wheel(0, -100);
  await expect.poll(async () => (await boxOf(thing)).width).toBeGreaterThan(first.width * 1.1);
  // The key goes to the frame, not to the thing. It must bring the width back under the 1.1 times
  // that the wheel has just exceeded.
  await frame.press('-');
  await expect.poll(async () => (await boxOf(thing)).width).toBeLessThan(first.width * 1.1);
}

/** Two fingers that spread over the frame enlarge the thing, and one moves it. */
async function expectTouchable(page: Page, thing: Locator) {
  // Touches with several fingers are sent through Chromium's own protocol, so this helper works in
  // that browser only.
  const screen = await page.context().newCDPSession(page);
  await screen.send('Emulation.setTouchEmulationEnabled', { enabled: true, maxTouchPoints: 2 });
  const stroke = async (fingers: (way: number) => number[]) => {
    // Runs from 0 to 60 in steps of 5: the 0 becomes the touchStart, the twelve values after it
    // become moves.
    for (let way = 0; way <= 60; way += 5) {
      const touchPoints = fingers(way).map((x, id) => ({ x, y: 400, id }));
      await screen.send('Input.dispatchTouchEvent', { type: way ? 'touchMove' : 'touchStart', touchPoints });
    }
    await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };
  // Measures without hovering, which would bring the mouse into play. A thing that isn't drawn
  // gives NaN, which is greater than nothing, so the poll goes on.
  const measure = async (side: 'x' | 'width') => (await thing.boundingBox())?.[side] ?? Number.NaN;
  const width = await measure('width');
  // The fingers start at 130 and 290, 160 apart, and end at 70 and 350, 280 apart. That is 1.75
  // times the distance, well above the 1.1 asked for.
  await stroke((way) => [130 - way, 290 + way]);
  await expect.poll(() => measure('width')).toBeGreaterThan(width * 1.1);
  const x = await measure('x');
  // One finger goes from 200 to 260; 20 of these 60 pixels are enough.
  await stroke((way) => [200 + way]);
  await expect.poll(() => measure('x')).toBeGreaterThan(x + 20);
}

test('every kind of reading is drawn, and a destiny is kept', LONG, async ({ page }) => {
  const { button, open, text } = await sitDown(page);
  const read = async (kind: string) => {
    await button(/^Tarot Readings/).click();
    await page.getByRole('dialog').getByText(kind, { exact: true }).click();
  };
  const faceDown = page.getByRole('button', { name: 'Reveal', exact: true });
  // Fits labels with a 0 or a Roman numeral between the dot and the colon, such as " · XIV: " or "
  // · XIV - Inverted: ".
  const cards = page.getByLabel(/ · [0IVX]+( - Inverted)?: /);
  const inverted = page.getByLabel(/ - Inverted: /);
  const drawAndReveal = async (count: number) => {
    await button('Draw').click();
    // Waits for the number of hidden cards to fall before the next click: for three cards it must
    // be 3, then 2, then 1. Otherwise a click could hit a card that is just being turned.
    for (let left = count; left > 0; left--) {
      await expect.poll(() => faceDown.count()).toBe(left);
      await faceDown.first().click();
    }
  };

  await read('Destiny');
  await button('Draw').click();
  await text('You must flip all cards').waitFor();
  await button(/^The Port/).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'Reveal' }).click();
  await expectAccessible(page);
  for (const scenario of ['The Isle', 'The Harbour']) {
    await button('Next card').click();
    await dialog.getByRole('heading', { name: scenario }).waitFor();
  }
  await button('Close').click();
  await dialog.waitFor({ state: 'detached' });
  await page.getByRole('switch', { name: 'Grid' }).click();
  // One card was already revealed in the dialog, which leaves these three.
  for (let left = 3; left > 0; left--) await faceDown.first().click();
  // A press turns a revealed card round here. This is the first of the two reversals required,
  // hence "1 / 2"; the third card makes the second.
  await cards.nth(0).click();
  await text('Not enough cards reversed (1 / 2)').waitFor();
  await cards.nth(2).click();
  await expectAccessible(page);
  await button('Save').click();
  await button('Saved').waitFor();
  // A label includes whether the card is inverted, so comparing the lists covers cards, order and
  // direction.
  const names = () => cards.evaluateAll((all) => all.map((card) => card.ariaLabel));
  const destiny = await names();
  await restart(page);
  await open();
  await read('Destiny');
  await button('Saved').waitFor();
  await expect.poll(names).toEqual(destiny);

  // how many cards, how many of them lie inverted, and whether a press turns the first one round
  for (const [kind, count, lying, turns] of [
    ['Chaos', 1, [0, 1], false],
    ['Balance', 2, [1], false],
    ['Choice', 3, [0], true],
    ['Observed', 3, [0], false],
    ['Damned', 1, [1], false],
    ['Custom', 1, [0, 1], true],
  ] as const) {
    await button('Back').click();
    await read(kind);
    await drawAndReveal(count);
    const before = await inverted.count();
    // Where chance decides, both outcomes are listed: a single "Chaos" card may lie either way, so
    // 0 and 1 both pass, while "Balance" must have exactly one inverted.
    expect(lying, kind).toContain(before);
    await cards.first().click();
    expect((await inverted.count()) !== before, kind).toBe(turns);
  }
  // Still in the "Custom" reading, the last of the loop: another draw adds a card to the one on
  // the table instead of replacing it.
  await button('Draw').click();
  await faceDown.click();
  await expect.poll(() => cards.count()).toBe(2);
});

test('a campaign without a fixed order offers no destiny reading', LONG, async ({ page }) => {
  const { button } = await sitDown(page, 'fhv');
  await button(/^Tarot Readings/).click();
  const dialog = page.getByRole('dialog');
  // Waiting for another kind makes sure that the list is there; in a dialog still empty, the count
  // of 0 would mean nothing.
  await dialog.getByText('Balance', { exact: true }).waitFor();
  expect(await dialog.getByText('Destiny').count()).toBe(0);
});

test('the board shows its cards by name, and moves', LONG, async ({ page }) => {
  const { button, playTo, text } = await sitDown(page);
  await playTo('The Harbour');
  await button('Suggested layout').click();
  const board = page.getByRole('group', { name: 'Suggested layout' });
  await text('Put the locations into play').waitFor();
  await board.getByText('Tide deck').waitFor();
  await expectAccessible(page);
  await expectMovable(page, board, board.getByText('The Old Pier'));
});

test('the map moves, tells about its places, and is a list as well', LONG, async ({ page }) => {
  const { button, playTo, text } = await sitDown(page);
  await playTo('The Port');
  await button('Back').click();
  await button(/Review the world map/).click();
  const map = page.getByRole('group', { name: 'Map' });
  const dialog = page.getByRole('dialog');
  await expectMovable(page, map, button('Lantern Quay'));
  await expectTouchable(page, button('Lantern Quay'));
  // Drags and touches began on a place, yet they mustn't count as a press that opens it.
  expect(await dialog.count()).toBe(0);
  expect(await button('The Reef').count()).toBe(0);
  await expectAccessible(page);

  // the keyboard brings far places into view
  await button('Icehouse').focus();
  // Focus alone has to move the map, so the place is measured with boundingBox; hovering might
  // scroll it into view and hide a failure.
  await expect.poll(async () => (await button('Icehouse').boundingBox())?.x).toBeLessThan(420);
  await button('Port Town').press('Enter');
  await text('Somebody took the bell').waitFor();
  // The map is only being reviewed here, so a place tells about itself but offers no journey.
  expect(await dialog.getByText('Travel here').count()).toBe(0);
  await expectAccessible(page);
  await dialog.getByRole('button', { name: 'Gull Isle' }).click();
  await dialog.getByRole('heading', { name: 'Gull Isle' }).waitFor();
  await dialog.getByRole('button', { name: 'Close' }).click();
  await dialog.waitFor({ state: 'detached' });

  // Switches from the map to the list, where the same places are rows with their travel cost.
  await page.getByRole('switch', { name: 'Map' }).click();
  await text('Travel cost: 1 time').waitFor();
  await button(/^The Lighthouse/).click();
  await text('Secret / Locked').waitFor();
  // The first "back" closes just the dialog, the second leaves the list for the campaign.
  await page.goBack();
  await dialog.waitFor({ state: 'detached' });
  await page.goBack();
  await text('Travel cost: 1 time').waitFor({ state: 'detached' });
  await text('Review the world map').waitFor();
});
