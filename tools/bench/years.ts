/*
 * Times presses in the built web app for a player with little data and one with years of it, and
 * reports the long times both alone and against the short ones. Each player gets a new profile,
 * stored records, an account and uploads made through the screens; after a restart, one loop goes
 * through the presses five times. An observer in the page keeps the slowest event, which the loop
 * zeroes before a press and reads after it. Each press starts on the screen that the last one
 * left, so their order matters.
 */
import type { Page } from 'playwright-core';
import { newPlayer, signUp } from '../../e2e/account';
import { restart, restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';
import { median } from './support/median';

/**
 * Everyday presses after years: 500 decks, 50 campaigns, 20 of them uploaded, beside a player with one of each. From the
 * release to the next frame, with a processor that is four times slower.
 */

const ROUNDS = 5;
const SLOWER = 4;
const UPLOADED = 20;
const DATE = '2026-01-01T00:00:00.000Z';
const INVESTIGATORS = ['01001', '01002', '01003', '01004'];
const NOTES = 320;

/**
 * The keys record-0, record-1 and so on serve as ids: campaign 3 refers to the deck record-3.
 * There must be at least as many decks as campaigns.
 */
const many = (count: number, record: (i: number) => object) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`record-${i}`, record(i)]));
/**
 * Deck 0 is the newest and each further deck a minute older. The cards shift with the index: deck
 * 0 holds 01016 to 01030, deck 49 holds 01065 to 01079, and deck 50 begins again.
 */
const decks = (count: number) =>
  many(count, (i) => ({
    name: `Deck ${i}`,
    investigator_code: INVESTIGATORS[i % 4],
    slots: Object.fromEntries(Array.from({ length: 15 }, (_, card) => [`0${1016 + (i % 50) + card}`, 2])),
    date_creation: DATE,
    date_update: new Date(Date.parse(DATE) - i * 60_000).toISOString(),
  }));
const campaigns = (count: number, notes: number) =>
  many(count, (i) => ({
    name: `Campaign ${i}`,
    cycleCode: 'core',
    difficulty: 'standard',
    chaosBag: { skull: 3 },
    deckIds: [{ uuid: `record-${i}`, local: true }],
    nonDeckInvestigators: INVESTIGATORS,
    weaknessSet: { packCodes: [], assignedCards: {} },
    campaignNotes: { sections: [{ title: 'Rumours', notes: Array.from({ length: notes }, (_, n) => `Note ${n}`) }] },
    lastUpdated: Date.parse(DATE) - i * 60_000,
  }));

/** What is pressed, in this order. */
const PRESSES: Record<string, (page: Page) => ReturnType<Page['locator']>> = {
  'tab Campaigns': (page) => page.getByTestId('Bottom_Campaigns'),
  campaign: (page) => page.getByText('Campaign 0', { exact: true }),
  log: (page) => page.getByText('Campaign Log', { exact: true }),
  'back to the campaign': (page) => page.getByRole('button', { name: 'Back', exact: true }),
  investigator: (page) => page.getByRole('button', { name: /^Tessa Varn/ }),
  trauma: (page) => page.getByRole('button', { name: /^Trauma/ }),
  'one more trauma': (page) => page.getByRole('dialog').getByRole('button', { name: '+' }),
  // Saving makes each round change the campaign, so the next round works on altered data.
  save: (page) => page.getByRole('button', { name: 'Save', exact: true }),
  'back to the campaigns': (page) => page.getByRole('button', { name: 'Back', exact: true }),
  'tab Decks': (page) => page.getByTestId('Bottom_Decks'),
  deck: (page) => page.getByText('Deck 0', { exact: true }),
  'back to the decks': (page) => page.getByRole('button', { name: 'Back', exact: true }),
  'tab Cards': (page) => page.getByTestId('Bottom_Cards'),
};

interface Watched {
  slowest: number;
}

/**
 * Runs in the page, so it can use nothing from this module but types. The result hangs on window,
 * where the later evaluate calls find it.
 */
function watchPresses() {
  const watched: Watched = { slowest: 0 };
  Object.assign(window, { watched });
  // An event's duration runs to the next paint after it. Events below 16 ms aren't reported, so a
  // very quick press leaves `slowest` at 0.
  new PerformanceObserver((list) => {
    for (const { name, duration } of list.getEntries()) {
      // One press gives several events; the longer of these two counts.
      if (name === 'click' || name === 'pointerup') watched.slowest = Math.max(watched.slowest, duration);
    }
  }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
}

/** The median of each press, in milliseconds. */
async function measure(page: Page): Promise<Record<string, number>> {
  // Once is enough, as long as no press loads the page anew: that would remove the observer and
  // its value.
  await page.evaluate(watchPresses);
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const waits: Record<string, number[]> = Object.fromEntries(Object.keys(PRESSES).map((name) => [name, []]));
  for (let round = 0; round < ROUNDS; round++) {
    for (const [name, find] of Object.entries(PRESSES)) {
      // Several screens can hold the same text or a Back button, so the last visible match is
      // taken.
      const target = find(page).filter({ visible: true }).last();
      await target.waitFor();
      await page.evaluate(() => {
        (window as unknown as { watched: Watched }).watched.slowest = 0;
      });
      await target.click();
      // The observer hears of an event only after its frame, so the value can't be read right
      // after the click.
      await page.waitForTimeout(1500);
      waits[name]?.push(await page.evaluate(() => (window as unknown as { watched: Watched }).watched.slowest));
    }
  }
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  return Object.fromEntries(Object.entries(waits).map(([name, values]) => [name, median(values)]));
}

async function upload(page: Page, count: number) {
  // high enough for the list to hold all rows
  await page.setViewportSize({ width: 420, height: 6000 });
  // the last one comes first in the list
  for (let i = count - 1; i >= 0; i--) {
    await page.getByTestId('Bottom_Campaigns').click();
    await page.getByText(`Campaign ${i}`, { exact: true }).filter({ visible: true }).last().click();
    await page.getByRole('button', { name: 'Upload campaign' }).filter({ visible: true }).click();
    // This button is the sign that the campaign is uploaded; going back waits for it.
    await page.getByRole('button', { name: 'Edit players' }).filter({ visible: true }).waitFor();
    await page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true }).click();
  }
  // Back to a small screen, so that the measurement doesn't draw the whole list at once.
  await page.setViewportSize({ width: 420, height: 800 });
}

export default async function run() {
  await buildWeb('dist');
  // Port 0 lets the system choose a free one; server.url then tells which.
  const server = await start({ port: 0, appDir: 'dist', cards: 6000 });
  const played = async (records: [deckCount: number, campaignCount: number, notes: number], uploaded: number) => {
    const context = await openBrowser(server.url);
    context.setDefaultTimeout(120_000);
    const page = await context.newPage();
    // Records come first, as the upload needs campaigns to press, and signing up comes before
    // uploading. The restart lets the measurement begin with an app that has loaded all this from
    // storage.
    await restartWith(page, {}, decks(records[0]), campaigns(records[1], records[2]));
    await signUp(page, newPlayer('Ann'));
    await upload(page, uploaded);
    await restart(page);
    const waits = await measure(page);
    await context.close();
    return waits;
  };
  const few = await played([1, 1, 1], 1);
  const years = await played([500, 50, NOTES], UPLOADED);
  await server.close();
  // The divisor is at least 32: 120 ms beside 24 ms counts as 120 / 32 = 3.75, and beside 80 ms as
  // 1.5. A press missing from the short times counts as 0 and so gets 32 too.
  return Object.entries(years).flatMap(([press, value]) => [
    { name: `after years: ${press}`, value, limit: 200, unit: 'ms' },
    // events are timed in steps of 8 ms, so presses of a frame or two can't be compared
    {
      name: `after years: ${press}, beside little data`,
      value: value / Math.max(32, few[press] ?? 0),
      limit: 1.5,
      unit: 'times',
    },
  ]);
}
