/*
 * Measures three waits on a campaign in a real browser: opening it, adding a note and raising a
 * count. Every round restarts the app with the same stored decks and campaign, then goes through
 * the three steps in order on one page. `measure` installs `watch` before each click and reads the
 * time that it leaves in `window.waited`. `run` takes the median of each step over the rounds.
 */
import type { Locator, Page } from 'playwright-core';
import { restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';
import { median } from './support/median';

/** A campaign with four upgraded decks: from a press to its investigators, to a new note and to a new count. */

const ROUNDS = 5;
const OPENING = 150;
/**
 * About one frame at 60 frames a second, in milliseconds.
 */
const FRAME = 16;
const INVESTIGATORS = ['01001', '01002', '01003', '01004'];

const local = (uuid: string) => ({ uuid, local: true });
/**
 * Fifteen consecutive cards, two of each. With `first` 0 they are 01016 to 01030; the upgrade
 * starts 2 later, at 01018 to 01032, so it drops two cards and gains two.
 */
const version = (code: string, first: number) => ({
  name: `Deck ${code}`,
  investigator_code: code,
  slots: Object.fromEntries(Array.from({ length: 15 }, (_, i) => [`0${1016 + first + i}`, 2])),
  date_creation: '2026-01-01T00:00:00.000Z',
  date_update: '2026-01-01T00:00:00.000Z',
});
/**
 * Each investigator has two decks that point at each other through `nextDeckId` and
 * `previousDeckId`. The campaign names only the first of each pair, so the newer one has to be
 * found through the link.
 */
const DECKS = Object.fromEntries(
  INVESTIGATORS.flatMap((code, i) => [
    [code, { ...version(code, 14 * i), nextDeckId: local(`${code}-next`) }],
    [`${code}-next`, { ...version(code, 14 * i + 2), xp: 6, previousDeckId: local(code) }],
  ]),
);
const CAMPAIGN = {
  name: 'Measured',
  cycleCode: 'core',
  difficulty: 'standard',
  deckIds: INVESTIGATORS.map(local),
  campaignNotes: {
    sections: [{ title: 'Notes', notes: Array.from({ length: 20 }, (_, i) => `Earlier note ${i}`) }],
    counts: [{ title: 'Doom', count: 100 }],
    investigatorNotes: { sections: [{ title: 'Supplies', notes: {} }] },
  },
};

interface Watched {
  waited?: number;
}

/** From the next release of the mouse until the text is in the page, outside a dialog, or also painted. */
function watch({ text, painted }: { text: string; painted: boolean }) {
  Object.assign(window, { waited: undefined });
  // Zero means that the button is still down; changes to the page until then are ignored.
  const press = { released: 0 };
  addEventListener('mouseup', () => Object.assign(press, { released: performance.now() }), {
    capture: true,
    once: true,
  });
  const stop = () => Object.assign(window, { waited: performance.now() - press.released });
  const observer = new MutationObserver(() => {
    // The note is typed in a dialog before it is saved, so a match in there, or in a text area,
    // would end the measurement too early.
    const path = `//*[text()="${text}"][not(ancestor::*[@role="dialog"])][not(self::textarea)]`;
    if (!press.released || !document.evaluate(path, document).iterateNext()) return;
    // Stops at the first match, so that later changes can't overwrite the time.
    observer.disconnect();
    // what follows an animation frame comes after its painting
    if (painted) requestAnimationFrame(() => setTimeout(stop));
    else stop();
  });
  observer.observe(document, { childList: true, characterData: true, subtree: true });
}

async function measure(page: Page, control: Locator, text: string, painted = false): Promise<number> {
  await page.waitForTimeout(600);
  await page.evaluate(watch, { text, painted });
  // The button is held for 50 ms, which isn't part of the result: the time runs from its release.
  await control.click({ delay: 50 });
  return Number(await (await page.waitForFunction(() => (window as Watched).waited)).jsonValue());
}

async function round(page: Page): Promise<number[]> {
  const text = (shown: string) => page.getByText(shown, { exact: true }).filter({ visible: true });
  await restartWith(page, { startingTab: 'BROWSE_CAMPAIGNS' }, DECKS, { measured: CAMPAIGN });
  await text('Measured').waitFor({ timeout: 120_000 });
  await page.waitForTimeout(2000);
  const opening = await measure(page, text('Measured'), 'The Salt Reader', true);

  await text('Campaign Log').click();
  await text('Add note').first().click();
  await page.getByRole('dialog').getByRole('textbox').fill('A new note');
  const note = await measure(page, text('Done'), 'A new note');
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await text('Doom').click();
  await page.getByRole('button', { name: '+' }).click();
  // The stored count is 100 and `+` was pressed once, so 101 has to appear outside the dialog.
  return [opening, note, await measure(page, text('Done'), '101')];
}

export default async function run() {
  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist', cards: 6000 });
  const context = await openBrowser(server.url);
  const page = await context.newPage();
  const rounds: number[][] = [];
  for (let i = 0; i < ROUNDS; i++) rounds.push(await round(page));
  await context.close();
  await server.close();
  // Picks one column of the rounds: 0 is the opening, 1 the note, 2 the count. The median is taken
  // per step, so the three may come from different rounds.
  const typical = (figure: number) => median(rounds.map((waits) => waits[figure] ?? Number.NaN));
  return [
    { name: 'opening a campaign with four decks', value: typical(0), limit: OPENING, unit: 'ms' },
    { name: 'a new note in its log', value: typical(1), limit: FRAME, unit: 'ms' },
    { name: 'a new count in its log', value: typical(2), limit: FRAME, unit: 'ms' },
  ];
}
