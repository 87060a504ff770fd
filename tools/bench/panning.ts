/*
 * Drags and zooms two large views of the guide, the world map and the location board, and reports
 * late frames and changes inside the moved content. answersUntil plays each campaign without a
 * browser up to the point where its view can be opened, and the answers are stored in the app
 * under the same keys as the campaigns. For each view, measure starts watch in the page, moves the
 * pointer and turns the wheel, then reads the counters from window.
 */
import type { Page } from 'playwright-core';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import { TRIAL } from '@/model/cycles';
import { DECKS, guidedCampaign, guidePlayer } from '../../e2e/guidePlay';
import { restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { makeInvestigator } from '../../test/cards';
import { CROWD, GuideGame, shippedGuide } from '../../test/guide/game';
import { playUntil } from '../../test/guide/player';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';

/** The map of forty places and the location board while they are dragged and enlarged. */

async function answersUntil(cycle: string, reached: (campaign: ProcessedCampaign) => boolean) {
  const investigators = Object.values(DECKS).map(({ investigator_code }) =>
    makeInvestigator(investigator_code, { health: 7, sanity: 7 }),
  );
  const game = new GuideGame({ guide: await shippedGuide(cycle), investigators: [...investigators, ...CROWD] });
  playUntil(game, reached);
  return game.answers.inputs;
}

/** From now on counts frames, those that came late, and changes inside the moved content. */
function watch(frame: Element) {
  const counts = { frames: 0, dropped: 0, changes: 0 };
  const content = frame.firstElementChild as Element;
  new MutationObserver((changes) => {
    // Changes to the content element itself are how it is moved and enlarged, so they are left
    // out. Anything that changes deeper inside was drawn anew.
    counts.changes += changes.filter(({ target }) => target !== content).length;
  }).observe(content, { subtree: true, childList: true, attributes: true });
  let last: number | undefined;
  const tick = (now: number) => {
    counts.frames += 1;
    // A gap of 50 ms is three frames at 60 Hz, so two were dropped. One of 17 ms gives 0, and
    // Math.max keeps a very short gap from counting as less than none.
    if (last) counts.dropped += Math.max(0, Math.round((now - last) / (1000 / 60)) - 1);
    last = now;
    requestAnimationFrame(tick);
  };
  requestAnimationFrame(tick);
  // The page shares the object itself, so the counters read later are the current ones.
  Object.assign(window, { counts });
}

async function measure(page: Page, name: string, label: string) {
  const frame = page.getByRole('group', { name: label, exact: true });
  await frame.waitFor();
  await page.waitForTimeout(2000);
  // beside the places and cards, which answer a pointer
  const [x, y] = [640, 690];
  // Moved here before the watch begins, so that what hovering changes is not counted.
  await page.mouse.move(x, y);
  await frame.evaluate(watch);
  await page.mouse.down();
  // The offsets are from the starting point: x goes to 440, 840, 440, 840 and back to 640, in 40
  // small moves each.
  for (const way of [-200, 200, -200, 200, 0]) await page.mouse.move(x + way, y, { steps: 40 });
  await page.mouse.up();
  // Sixty turns one way and sixty back, so the wheel's movements add up to zero.
  for (let turn = 0; turn < 120; turn++) await page.mouse.wheel(0, turn < 60 ? -10 : 10);
  const { frames, dropped, changes } = await page.evaluate(
    () => (window as unknown as { counts: Record<'frames' | 'dropped' | 'changes', number> }).counts,
  );
  // The share is taken of all frames that were due: 2 dropped beside 198 shown are 2 of 200, which
  // is 1 %.
  return [
    {
      name: `${name}: frames dropped while it moves`,
      value: (100 * dropped) / (frames + dropped),
      limit: 1,
      unit: '%',
    },
    { name: `${name}: drawn anew while it moves`, value: changes, limit: 0, unit: 'elements' },
  ];
}

export default async function run() {
  // Each game stops as soon as its view is within reach: the map when the campaign log says to
  // show it, the board when a running scenario has a step that places locations.
  const answers = {
    map: await answersUntil(TRIAL, ({ campaignLog }) => !!campaignLog.campaignData.scarlet.showMap),
    board: await answersUntil('dwl', ({ scenarios }) =>
      scenarios.some(
        ({ type, steps }) => type === 'started' && steps.some(({ step }) => step.type === 'location_setup'),
      ),
    ),
  };
  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist' });
  const context = await openBrowser(server.url);
  const page = await context.newPage();
  page.setDefaultTimeout(120_000);
  const { button } = guidePlayer(page);
  const campaigns = { map: guidedCampaign('Journey', TRIAL), board: guidedCampaign('Table', 'dwl') };
  await restartWith(page, {}, DECKS, campaigns, answers);
  await page.getByTestId('Bottom_Campaigns').click();
  await button(/Journey/).click();
  await button(/Review the world map/).click();
  const map = await measure(page, 'map', 'Map');

  // Loading the page again ends the frame loop of the first watch, which would otherwise go on
  // beside the second.
  await page.reload();
  await page.getByTestId('Bottom_Campaigns').click();
  await button(/Table/).click();
  // a click that comes too early is tried again after scrolling, which turns the carousel
  await button('Continue').waitFor();
  await page.waitForTimeout(1000);
  await button('Continue').click();
  await button('Location Placement').click();
  const board = await measure(page, 'board', 'Location Placement');
  await context.close();
  await server.close();
  return [...map, ...board];
}
