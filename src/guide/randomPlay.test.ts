/*
 * Plays guided campaigns to their end with seeded random answers. play picks one of the unfinished
 * games, playOn moves it, and check compares what the game shows with a replay from its answers
 * after a JSON round trip. One SeededRandom serves a whole run, and a failed test prints the
 * command that repeats its seed. The tests differ in what they hand to play: one campaign, two
 * linked ones or a standalone scenario, first of the trial guide, then of the shipped content.
 */
import equal from 'fast-deep-equal';
import { TRACKERS } from '@/content/guides/en/trackers/table';
import { loadAll } from '@/content/guides/load';
import type { GuideState } from '@/model/campaign';
import { CROWD, type GameOptions, GuideGame, shippedGuide } from '../../test/guide/game';
import { playOn } from '../../test/guide/player';
import { SeededRandom } from '../../test/guide/random';
import { askedIn } from './askedIn';
import { getStandaloneScenarios } from './load';
import type { ProcessedCampaign } from './processCampaign';

/**
 * A seeded player answers every question by chance. After each move the campaign is computed once more from its saved
 * answers, as a newly started app would: both must be the same.
 */
const seeds = process.env.SEED ? [Number(process.env.SEED)] : [1, 2, 3, 4, 5];
/**
 * Counted over the games of a run together, so two linked campaigns share this limit.
 */
const MOST_MOVES = 3000;

/** All that the app shows, as plain data. */
const shown = ({ scenarios, campaignLog }: ProcessedCampaign) => ({
  log: campaignLog.state,
  scenarios: scenarios.map(({ type, id, location, canUndo, closeOnUndo, steps }) => ({
    ...{ type, id, location, canUndo, closeOnUndo },
    steps: steps.map(({ step, campaignLog: log }, i) => [step, log === steps[i - 1]?.campaignLog ? 'same' : log.state]),
  })),
});

/** The answers after a stay on the account backend, which keeps the keys of its records by length. */
const reloaded = (answers: GuideState): GuideState =>
  JSON.parse(JSON.stringify(answers), (_, value) => {
    // The reviver gets inner values before the objects around them, so the objects inside an array
    // are already reordered when the array is returned as it is.
    if (!value || typeof value !== 'object' || Array.isArray(value)) return value;
    // Shorter keys come first, and among equal lengths the later one: a, b, cc become b, a, cc.
    // Code that relies on the order in which answers were written can then show up as a difference
    // in check.
    const keys = Object.keys(value).sort((a, b) => a.length - b.length || (a < b ? 1 : -1));
    return Object.fromEntries(keys.map((key) => [key, value[key]]));
  });

function check(game: GuideGame) {
  const now = shown(game.process());
  const again = shown(game.replay(reloaded(game.answers)));
  if (!equal(now, again)) expect(again).toEqual(now);
  // what undo would pass over as an answer that nobody sees
  for (const { id, steps, inputs = [] } of game.process().scenarios) {
    const own = inputs.filter(({ scenario }) => scenario === id.encodedScenarioId);
    if (!own.every(askedIn(steps))) expect(own.filter((answer) => !askedIn(steps)(answer))).toEqual([]);
  }
}

function play(games: GuideGame[], seed: number, isOver = (_: GuideGame) => false) {
  onTestFailed(({ task }) => {
    console.log(`Repeat with: SEED=${seed} npx vitest run --project logic src/guide/randomPlay -t '${task.name}'`);
  });
  const random = new SeededRandom(seed);
  const playing = new Set(games);
  for (let move = 0; playing.size; move++) {
    if (move > MOST_MOVES) throw new Error('The game has no end');
    const game = random.pick([...playing]);
    // A finished game leaves the set before check runs, so its last state is checked too. isOver
    // ends a game that playOn does not yet report as over.
    if (playOn(game, random, { undoes: 0.05, wanders: 0.3 }) === 'over' || isOver(game)) playing.delete(game);
    check(game);
  }
}

const trial: GameOptions = {
  guide: await shippedGuide('trial'),
  investigators: CROWD,
  tarotReading: { cards: { harbour: 'judgement' }, inverted: { judgement: true } },
};

test.each(seeds)('the trial campaign, seed %i', (seed) => {
  const game = new GuideGame(trial);
  play([game], seed);
  expect(game.process().scenarios.every(({ type }) => type === 'completed' || type === 'skipped')).toBe(true);
});

// slice keeps a single seed given by SEED, so the printed command works here as well.
test.each(seeds.slice(0, 3))('two linked campaigns, seed %i', (seed) => {
  const games = [new GuideGame(trial), new GuideGame(trial)] as const;
  games[0].linked = games[1];
  games[1].linked = games[0];
  play([...games], seed);
});

test.each(seeds.slice(0, 3))('a standalone of the trial campaign, seed %i', (seed) => {
  play(
    [new GuideGame({ ...trial, standalone: 'archive' })],
    seed,
    (game) => game.scenario('archive').type === 'completed',
  );
});

// The lists are awaited here, since test.each needs them when the tests are registered.
describe('shipped content', async () => {
  const { allCampaigns } = await loadAll('en');
  const campaigns = [...allCampaigns.keys()].filter((id) => id !== 'side');
  const standalones = (await getStandaloneScenarios('en')).flatMap((info) =>
    info.type === 'standalone' ? info.id : [],
  );

  // With the default seeds a campaign in TRACKERS is played with seed 1, another one with seeds 1
  // to 4.
  test.each(campaigns.flatMap((id) => seeds.slice(0, id in TRACKERS ? 1 : 4).map((seed) => [id, seed] as const)))(
    'campaign %s, seed %i',
    async (id, seed) => {
      const game = new GuideGame({ guide: await shippedGuide(id), investigators: CROWD });
      play([game], seed);
      expect(game.process().scenarios.every(({ type }) => type === 'completed' || type === 'skipped')).toBe(true);
    },
  );

  test.each(standalones)('standalone $scenarioId', async ({ campaignId, scenarioId }) => {
    const game = new GuideGame({ guide: await shippedGuide(campaignId), investigators: CROWD, standalone: scenarioId });
    play([game], seeds[0] ?? 1, () => game.scenario(scenarioId).type === 'completed');
  });
});
