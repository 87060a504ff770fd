/*
 * Measures in a browser how long a guided campaign takes from the release of a tap to the painted
 * result. Three games are first played here without a browser, and their answers are stored in the
 * app, so that the page opens each campaign at the wanted point. In each round medianWait arms
 * watchFor, taps, reads the time from window and goes back, which puts the next round on the same
 * screen.
 */
import type { Page } from 'playwright-core';
import { PlayingScenarioBranch } from '@/guide/stepIds';
import { DECKS, guidedCampaign, guidePlayer } from '../../e2e/guidePlay';
import { restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { makeInvestigator } from '../../test/cards';
import { CROWD, GuideGame, shippedGuide } from '../../test/guide/game';
import { playOn } from '../../test/guide/player';
import { SeededRandom } from '../../test/guide/random';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';
import { median } from './support/median';

/** A guided campaign in the browser: from a tap to the frame that shows the next question, or the campaign's page. */

const ROUNDS = 15;

/** Played by chance until the test holds. Some campaigns are lost before. */
async function playedUntil(reached: (game: GuideGame) => boolean): Promise<GuideGame> {
  const investigators = Object.values(DECKS).map(({ investigator_code }) =>
    makeInvestigator(investigator_code, { health: 7, sanity: 7 }),
  );
  const guide = await shippedGuide('dwl');
  // Each seed gives a new game with its own run of choices, and the first game that gets there is
  // returned. After 50 failures the error stops the benchmark before anything is built.
  for (let seed = 1; seed <= 50; seed++) {
    const game = new GuideGame({ guide, investigators: [...investigators, ...CROWD] });
    const random = new SeededRandom(seed);
    // Ends when the goal is reached or when playOn returns something truthy. The test after it
    // tells the two apart.
    while (!reached(game)) if (playOn(game, random)) break;
    if (reached(game)) return game;
  }
  throw new Error('No campaign comes so far');
}

const started = (game: GuideGame) => game.process().scenarios.find(({ type }) => type === 'started');

function waitingStep(game: GuideGame) {
  // The last step of the running scenario is the one that waits. Without a running scenario, or
  // when that step asks for no input, the result is undefined.
  const step = started(game)?.steps.at(-1)?.step;
  return step?.type === 'input' ? step : undefined;
}

/** The first scenario while it is on the table, after so many notes that it has at least this many steps. */
async function scenarioOf(length: number): Promise<GuideGame> {
  const game = await playedUntil((played) => waitingStep(played)?.input.type === 'play_scenario');
  const scenarioId = started(game)?.id.encodedScenarioId ?? '';
  // Each pass chooses the campaign log and then writes a note, which brings the scenario back to a
  // step that takes the same choice. The waiting step is looked up anew for each call, because the
  // choice before it moves the game on.
  while (game.scenario(scenarioId).steps.length < length) {
    game.at(scenarioId).setChoice(waitingStep(game)?.id ?? '', PlayingScenarioBranch.CAMPAIGN_LOG);
    game.at(scenarioId).setText(waitingStep(game)?.id ?? '', 'something stirred in the dark');
  }
  return game;
}

/** Notes how long after the next tap these words are painted. */
function watchFor(words: string) {
  // Clears the time of the round before, which waitForFunction would otherwise return at once.
  Object.assign(window, { waited: undefined });
  const released = () => {
    const start = performance.now();
    const seen = new MutationObserver((changes) => {
      // Only added nodes count, so words that were on the screen before the tap do not end the
      // wait.
      if (!changes.some(({ addedNodes }) => [...addedNodes].some((node) => node.textContent?.includes(words)))) return;
      seen.disconnect();
      // what follows an animation frame comes after its painting
      requestAnimationFrame(() => setTimeout(() => Object.assign(window, { waited: performance.now() - start })));
    });
    seen.observe(document, { childList: true, subtree: true });
  };
  // Must be in place before the tap. It listens once, so the later tap that goes back starts no
  // new clock.
  addEventListener('mouseup', released, { capture: true, once: true });
}

async function medianWait(page: Page, words: string, tap: () => Promise<void>, back: () => Promise<void>) {
  const waits: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await page.waitForTimeout(700);
    await page.evaluate(watchFor, words);
    await tap();
    waits.push(Number(await (await page.waitForFunction(() => (window as { waited?: number }).waited)).jsonValue()));
    await page.waitForTimeout(300);
    await back();
  }
  return median(waits);
}

export default async function run() {
  // Eight completed entries of the type 'scenario' are needed. Other completed entries in the list
  // are left out of the count.
  const isOver = (game: GuideGame) =>
    game
      .process()
      .scenarios.filter((one) => one.type === 'completed' && one.scenarioGuide.scenarioType() === 'scenario').length ===
    8;
  const games = { Short: await scenarioOf(10), Long: await scenarioOf(150), Finished: await playedUntil(isOver) };
  // Campaigns and answers are both made from the keys Short, Long and Finished, which is how the
  // stored answers find their campaign.
  const each = <T>(make: (name: string, game: GuideGame) => T) =>
    Object.fromEntries(Object.entries(games).map(([name, game]) => [name, make(name, game)]));

  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist', cards: 6000 });
  const context = await openBrowser(server.url);
  const page = await context.newPage();
  page.setDefaultTimeout(120_000);
  const { button, resume, text } = guidePlayer(page);
  const campaigns = each((name) => guidedCampaign(`${name} campaign`, 'dwl'));
  await restartWith(
    page,
    {},
    DECKS,
    campaigns,
    each((_, game) => game.answers.inputs),
  );
  await page.getByTestId('Bottom_Campaigns').click();

  // Returns a function, not a click, so that medianWait can tap after it has armed the watcher.
  const tap = (name: string | RegExp) => () => button(name).click({ delay: 50 });
  const answerIn = async (name: string) => {
    await text(`${name} campaign`).click();
    await resume();
    // The tap brings up the question that holds the words, and 'Undo' takes it back, so the
    // scenario keeps its length over the rounds.
    const wait = await medianWait(page, 'Resolution 1', tap(/^Scenario Ended/), tap('Undo'));
    // Two steps back lead to the list of campaigns, where the next call looks for its own by name.
    await button('Back').click();
    await button('Back').click();
    return wait;
  };
  const opening = await medianWait(page, 'Add Investigator', tap(/Finished campaign/), tap('Back'));
  const short = await answerIn('Short');
  const long = await answerIn('Long');
  await context.close();
  await server.close();
  return [
    { name: 'guide: next question in a scenario of 10 steps', value: short, unit: 'ms' },
    { name: 'guide: next question in a scenario of 150 steps', value: long, limit: 50, unit: 'ms' },
    { name: 'guide: the same tap, 150 steps against 10', value: long / short, limit: 1.5, unit: 'times' },
    { name: 'guide: page of a campaign after eight scenarios', value: opening, limit: 200, unit: 'ms' },
  ];
}
