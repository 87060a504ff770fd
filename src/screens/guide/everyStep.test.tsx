/*
 * Plays whole campaigns and standalone scenarios with a seeded random player and renders the steps
 * it reaches, to catch console errors, slips in the text and questions that can't be answered.
 * `play` makes one move in one of its games and hands the scenarios whose steps changed to `draw`,
 * which renders those that `isNew` lets through. The set `drawn` is shared by all tests here, so
 * what a test renders depends on the ones that ran before it.
 */
import { act, cleanup, render, waitFor, within } from '@testing-library/react';
import { loadAll } from '@/content/guides/load';
import { getStandaloneScenarios } from '@/guide/load';
import type { ProcessedScenario } from '@/guide/processCampaign';
import { splitRepetition } from '@/guide/scenarioId';
import type { ScenarioStep } from '@/guide/stepFlow';
import { TRIAL } from '@/model/cycles';
import { cardDatabase } from '@/state/cards/database';
import { GameContexts } from '../../../test/guide/GameContexts';
import { CROWD, GuideGame, shippedGuide } from '../../../test/guide/game';
import { playOn } from '../../../test/guide/player';
import { SeededRandom } from '../../../test/guide/random';
import { StepsComponent } from './steps/StepsComponent';

/**
 * Draws each step that the random player meets, as it waits and as it stands answered. No card is known here but the
 * investigators.
 */

vi.mock('@/carddb/engine', async () => (await import('../../../test/sqlite')).engineModule);

/**
 * Counted over all games of a run together, so two linked games share it.
 */
const MOST_MOVES = 3000;
/** Words that only a fault of the app or of a script puts before the players. */
const SLIPS = /.{0,40}(Unknown campaign log|#\$|#X#|#name#|undefined|NaN|\[object).{0,40}/g;
const PLACE = { componentId: 'screen', width: 390, switchCampaignScenario: () => {} };

/** Campaigns share most of their steps, and a step comes round many times: each is drawn once in either state. */
const drawn = new Set<string>();

function isNew({ step, campaignLog }: ScenarioStep, waiting: boolean): boolean {
  // The id goes in without its repetition, so a step that comes round again gives the same key.
  // Waiting or answered, and linked or not, count as different drawings.
  const key = JSON.stringify([{ ...step, id: splitRepetition(step.id).baseId }, waiting, campaignLog.linked]);
  // `add` returns the set, which is truthy, so a new key is recorded in the same breath. Asking
  // twice about one step gives true and then false.
  return !drawn.has(key) && !!drawn.add(key);
}

/** These wait without a control of their own. Nobody has a deck here that a question could be about. */
const isSilent = ({ step }: ScenarioStep) =>
  step.type === 'input' &&
  (['tarot_reading', 'send_campaign_link'].includes(step.input.type) || 'in_deck' in step.input);

async function draw(game: GuideGame, { id, type, steps }: ProcessedScenario) {
  // Only a started scenario has a step that waits, and it is the last one; in other scenarios all
  // steps count as answered.
  const waiting = type === 'started' ? steps.at(-1) : undefined;
  const fresh = steps.filter((step) => isNew(step, step === waiting));
  if (!fresh.length) return;
  const where = `${id.encodedScenarioId}: ${fresh.map(({ step }) => step.id).join(', ')}`;
  const { container } = render(
    <GameContexts game={game} scenarioId={id.encodedScenarioId}>
      {() => <StepsComponent {...PLACE} steps={fresh} />}
    </GameContexts>,
  );
  // Lets the effects and promises that the render set off finish within `act`, so that their
  // updates are in place before the checks.
  await act(async () => {});
  if (waiting && fresh.includes(waiting) && !isSilent(waiting)) {
    // The control may take a moment to appear, so this tries again until it is there or time runs
    // out.
    await waitFor(() => {
      const question = within(container).queryAllByTestId('open-question').at(-1);
      expect(question?.querySelector('button, [role="button"]'), `Nothing to answer with in ${where}`).toBeTruthy();
    });
  }
  // React reports its warnings through `console.error`, so these fail the test too. `where` names
  // the scenario and steps in the message.
  expect(vi.mocked(console.error).mock.calls, where).toEqual([]);
  expect(container.textContent?.match(SLIPS), where).toBeNull();
  // One test draws many times, and the trees would otherwise pile up in the document.
  cleanup();
}

async function play(games: GuideGame[], seed: number, isOver = (_: GuideGame) => false) {
  const random = new SeededRandom(seed);
  const playing = new Set(games);
  for (let move = 0; playing.size; move++) {
    if (move > MOST_MOVES) throw new Error('The game has no end');
    const game = random.pick([...playing]);
    // Compared by identity: a scenario whose `steps` is still the same array after the move counts
    // as unchanged and isn't drawn.
    const before = new Set(game.process().scenarios.map(({ steps }) => steps));
    if (playOn(game, random, { wanders: 0.3 }) === 'over' || isOver(game)) playing.delete(game);
    for (const scenario of game.process().scenarios) if (!before.has(scenario.steps)) await draw(game, scenario);
  }
}

beforeAll(() => cardDatabase().playerCards.reload());
// Spying again on a method that is already spied on gives the same spy, so its calls must be
// emptied, or one test would fail for the errors of another.
beforeEach(() => void vi.spyOn(console, 'error').mockClear());

const { allCampaigns } = await loadAll('en');
const standalones = (await getStandaloneScenarios('en')).flatMap((info) => (info.type === 'standalone' ? info.id : []));
/**
 * The trial campaign has tests of its own above the general one, with more seeds and a linked
 * pair.
 */
const campaigns = [...allCampaigns.keys()].filter((id) => id !== 'side' && id !== TRIAL);

test.each([1, 2, 3, 4])('the trial campaign, seed %i', async (seed) => {
  const tarotReading = { cards: { harbour: 'judgement' }, inverted: { judgement: true } };
  await play([new GuideGame({ guide: await shippedGuide(TRIAL), investigators: CROWD, tarotReading })], seed);
});

test('two linked trial campaigns', async () => {
  const guide = await shippedGuide(TRIAL);
  const games = [
    new GuideGame({ guide, investigators: CROWD }),
    new GuideGame({ guide, investigators: CROWD }),
  ] as const;
  // Each game has to know the other before the first move, as `play` picks between them at random.
  games[0].linked = games[1];
  games[1].linked = games[0];
  await play([...games], 1);
});

test.each(campaigns)('campaign %s', async (id) => {
  const guide = await shippedGuide(id);
  for (const seed of id === 'dwl' ? [1, 2, 3, 4] : [1])
    await play([new GuideGame({ guide, investigators: CROWD })], seed);
});

test.each(standalones)('standalone $scenarioId', async ({ campaignId, scenarioId }) => {
  const game = new GuideGame({ guide: await shippedGuide(campaignId), investigators: CROWD, standalone: scenarioId });
  // A standalone is over as soon as its own scenario is completed, whether or not `playOn` calls
  // the game over.
  await play([game], 1, () => game.scenario(scenarioId).type === 'completed');
});
