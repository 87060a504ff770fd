/*
 * Checks that the narration player is not in the scripts of the first load and that no timers run
 * while it is silent. After a narrated scenario is opened, timers are counted in two quiet spells,
 * one before playing and one after a pause. COUNT_TIMERS has to be an init script, because it must
 * replace the functions on window before the app uses them.
 */
import { heard, openNarratedScenario, restartWithNarration } from '../../e2e/narration';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { firstScripts, openBrowser } from './support/browser';

/** The narration player costs nothing at the start, and nothing while it is silent. */

const QUIET = 3000;
/** Words that only the device's player and the queue have. */
const PLAYER_CODE = /seekbackward|narrationId/;

/**
 * Counts when a callback runs, not when it is set, so an interval adds one at each tick.
 */
const COUNT_TIMERS = `
  window.timers = 0;
  for (const name of ['setTimeout', 'setInterval', 'requestAnimationFrame']) {
    const set = window[name];
    window[name] = (run, ...rest) => set((...given) => (window.timers++, run(...given)), ...rest);
  }`;

export default async function run() {
  await buildWeb('dist');
  const withPlayer = firstScripts().filter((script) => PLAYER_CODE.test(script));

  const server = await start({ port: 0, appDir: 'dist' });
  const context = await openBrowser(server.url);
  const page = await context.newPage();
  page.setDefaultTimeout(120_000);
  await page.addInitScript(COUNT_TIMERS);
  await restartWithNarration(page, 'pl');
  await openNarratedScenario(page);

  async function timersWhileQuiet() {
    // The first wait lets timers of earlier taps run out. Then the counter is cleared, and only
    // the second wait is counted.
    await page.waitForTimeout(QUIET);
    await page.evaluate('window.timers = 0');
    await page.waitForTimeout(QUIET);
    return Number(await page.evaluate('window.timers'));
  }
  const unplayed = await timersWhileQuiet();
  const bar = page.getByRole('group', { name: 'Narration player' });
  await bar.getByRole('button', { name: 'Play' }).click();
  // A clock between 00:01 and 00:09 shows that the narration is under way before it is paused.
  await page.getByText(/^00:0[1-9] · /).waitFor();
  await bar.getByRole('button', { name: 'Pause' }).click();
  const paused = await timersWhileQuiet();
  if (!(await heard(page))?.paused) throw new Error('The narration did not pause');
  await context.close();
  await server.close();
  return [
    { name: 'scripts of the first load that hold the player', value: withPlayer.length, limit: 0, unit: '' },
    { name: 'timers in 3 s before a narration is played', value: unplayed, limit: 0, unit: '' },
    { name: 'timers in 3 s while it is paused', value: paused, limit: 0, unit: '' },
  ];
}
