import { readFileSync, writeFileSync } from 'node:fs';
import { brotliCompressSync, brotliDecompressSync, constants } from 'node:zlib';
import equal from 'fast-deep-equal';
import { contentSet } from '@/content/guides/en/contentSet';
import { TRACKERS } from '@/content/guides/en/trackers/table';
import type { CampaignScript } from '@/content/guides/types';
import { CROWD, GuideGame, shippedGuide } from '../../test/guide/game';
import { playOn } from '../../test/guide/player';
import { SeededRandom } from '../../test/guide/random';
import { CampaignGuide } from './campaignGuide';
import type { ProcessedCampaign } from './processCampaign';

/**
 * Campaigns under way survive an update: what a seeded player answers to the scripts of an earlier release means the
 * same to the scripts of today, after each answer. KEEP_SCRIPTS=1 adds the scripts of today, for a release.
 */
const KEPT = 'test/guide/earlierScripts.br';
const seedsOf = (id: string) => {
  if (process.env.SEED) return [Number(process.env.SEED)];
  return id in TRACKERS ? [1] : [1, 2, 3, 4];
};

const releases: CampaignScript[][] = JSON.parse(brotliDecompressSync(readFileSync(KEPT)).toString());
const today: CampaignScript[] = JSON.parse(
  JSON.stringify([...contentSet.allCampaigns.values()].map((build) => build())),
);
const find = (scripts: CampaignScript[], id: string) => scripts.find(({ campaign }) => campaign.id === id);

if (process.env.KEEP_SCRIPTS && !equal(releases.at(-1), today)) {
  releases.push(today);
  // the releases are nearly the same, which only a window as large as all of them shows
  const params = { [constants.BROTLI_PARAM_LGWIN]: constants.BROTLI_MAX_WINDOW_BITS };
  writeFileSync(KEPT, brotliCompressSync(JSON.stringify(releases), { params }));
}

/** The same answers in the app of today. */
class UpdatedGame extends GuideGame {
  constructor(
    guide: CampaignGuide,
    private readonly before: GuideGame,
  ) {
    super({ ...before.options, guide });
  }
  override get answers() {
    return this.before.answers;
  }
}

/** What the players recorded, where they are, and what they are asked. */
const standing = ({ scenarios, campaignLog }: ProcessedCampaign, { campaign }: CampaignScript) => ({
  // today's script may have more to play
  log: { ...campaignLog.state, campaignData: { ...campaignLog.campaignData, scenarioStatus: undefined } },
  scenarios: scenarios
    .filter(({ steps, id }) => steps.length || campaign.scenarios.includes(id.scenarioId))
    .map(({ type, id, steps }) => [id.encodedScenarioId, type, type === 'started' && steps.at(-1)?.step.id]),
});

// a script that is still the same needs no check
const changed = releases.flatMap((scripts, release) =>
  scripts
    .filter((script) => script.campaign.id !== 'side' && !equal(script, find(today, script.campaign.id)))
    .flatMap((script) =>
      seedsOf(script.campaign.id).map((seed) => ({ id: script.campaign.id, release, seed, script, scripts })),
    ),
);

test.each(changed)('$id, release $release, seed $seed', async ({ id, seed, script, scripts }) => {
  const guide = await shippedGuide(id);
  const { log, encounterSets, sideCampaign, errata } = guide;
  const earlier = new CampaignGuide(script, log, encounterSets, find(scripts, 'side') ?? sideCampaign, errata);
  const game = new GuideGame({ guide: earlier, guideVersion: script.campaign.version, investigators: CROWD });
  const updated = new UpdatedGame(guide, game);
  const random = new SeededRandom(seed);
  while (playOn(game, random, { wanders: 0.3 }) !== 'over') {
    const before = standing(game.process(), script);
    const now = standing(updated.process(), script);
    if (!equal(now, before)) expect(now).toEqual(before);
  }
});
