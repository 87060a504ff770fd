/*
 * Measures the guide's computing without a browser: building scripts, adding one answer to a long
 * campaign and replaying a finished one. Two made-up campaigns of different length show whether an
 * answer gets slower as the log grows, while the replay uses a shipped guide played through with a
 * seeded random source. The times come from medianTime, and each entry returned has a limit in
 * milliseconds.
 */
import { loadAll } from '@/content/guides/load';
import { getCampaignGuide } from '@/guide/load';
import { CROWD, GuideGame, guideOfSteps } from '../../test/guide/game';
import { playOn } from '../../test/guide/player';
import { SeededRandom } from '../../test/guide/random';
import { median } from './support/median';

/** The middle of several runs, in milliseconds. */
function medianTime(runs: number, run: () => unknown): number {
  // The result of run is dropped and not awaited, so only synchronous work is measured.
  const times = Array.from({ length: runs }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return median(times);
}

/** A campaign of scenarios with 30 questions each, all answered but the last one. */
function longCampaign(scenarios: number): GuideGame {
  const questions = Array.from({ length: 30 }, (_, i) => ({
    id: `q${i}`,
    type: 'input' as const,
    input: {
      type: 'text_box' as const,
      effects: [{ type: 'freeform_campaign_log' as const, section: 'campaign_notes' }],
    },
  }));
  const ids = Array.from({ length: scenarios }, (_, i) => `s${i}`);
  const game = new GuideGame({ guide: guideOfSteps(Object.fromEntries(ids.map((id) => [id, questions]))) });
  for (const scenario of ['$campaign_setup', ...ids]) {
    game.record({ type: 'start_scenario', scenario });
    for (const { id } of questions) game.record({ type: 'text', scenario, step: id, text: id });
  }
  return game;
}

/** Answers the last question anew and computes the campaign on top of what was shown before. */
function answerTime(game: GuideGame, scenario: string): number {
  // The first computation stays outside the clock. What is timed is the work for one more answer.
  game.process();
  return medianTime(41, () => {
    game.record({ type: 'text', scenario, step: 'q29', text: 'again' });
    game.process();
  });
}

/** The slowest first call; later ones build nothing. */
async function buildTime(): Promise<number> {
  const { allCampaigns } = await loadAll('en');
  // One run for each campaign, because a second call would no longer build. The median of a single
  // time is that time.
  return Math.max(...[...allCampaigns.values()].map((build) => medianTime(1, build)));
}

export default async function guide() {
  const built = await buildTime();
  const script = await getCampaignGuide('dwl', 'en');
  if (!script) throw new Error('No guide');
  const game = new GuideGame({ guide: script, investigators: CROWD });
  const random = new SeededRandom(1);
  // The body is empty because playOn itself moves the game forward. The loop ends only when it
  // returns 'over'.
  while (playOn(game, random) !== 'over');

  // Ten scenarios of 30 questions make 300. Ids count from 0, so 's9' is the last of ten and 'q29'
  // the last question in it.
  const short = answerTime(longCampaign(10), 's9');
  const long = answerTime(longCampaign(40), 's39');
  return [
    { name: 'guide: building the script of a campaign', value: built, limit: 20, unit: 'ms' },
    { name: 'guide: one more answer after 300', value: short, limit: 50, unit: 'ms' },
    { name: 'guide: one more answer after 1200', value: long, limit: 50, unit: 'ms' },
    {
      name: 'guide: replay of a finished campaign',
      value: medianTime(11, () => game.replay()),
      limit: 500,
      unit: 'ms',
    },
  ];
}
