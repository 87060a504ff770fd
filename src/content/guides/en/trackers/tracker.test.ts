/*
 * Checks the trackers by answering their questions as a player would, then comparing the resulting
 * scenario list, log and bag with expected values; a few tests read the loaded guides directly.
 * `begin` answers the campaign setup and returns the game, and `player` wraps one scenario of that
 * game. Its methods answer whatever question stands last at that moment, so the order of calls
 * matters: start, changes in the hub, `resolve`, entries for the log, then `leave`.
 */
import { getCampaignGuide, getStandaloneScenarios } from '@/guide/load';
import { parseScenarioId } from '@/guide/scenarioId';
import { PlayingScenarioBranch } from '@/guide/stepIds';
import { getChaosBag } from '@/model/catalogue';
import { DIFFICULTIES, GUIDED_CAMPAIGNS } from '@/model/cycles';
import { GuideGame, shippedGuide } from '../../../../../test/guide/game';
import { playUntil } from '../../../../../test/guide/player';
import { TRACKERS } from './table';

const SETUP = '$campaign_setup';

/**
 * `difficulty` is a position in the campaign's own list of levels, not an id: 1 is standard for
 * `core`, but 0 is standard for `gob`, whose row offers just standard and hard.
 */
async function begin(id: string, difficulty: number) {
  const game = new GuideGame({ guide: await shippedGuide(id) });
  game.state().startScenario(SETUP);
  game.at(SETUP).setStringChoices('choose_investigators', { '01001': ['chosen'] });
  game.at(SETUP).setChoice('difficulty_choice', difficulty);
  game.at(SETUP).setStringChoices('draw_missing_weakness', {});
  return game;
}

test('every guided campaign opens, and every standalone is offered', async () => {
  for (const id of GUIDED_CAMPAIGNS) expect(await getCampaignGuide(id, 'en'), id).toBeDefined();
  // The count is exact, so it has to change whenever a standalone is added or removed.
  expect(await getStandaloneScenarios('en')).toHaveLength(40);
});

// `tde` is left out because its tracker has no setup and no scenarios, so there is no difficulty
// question to answer.
test.each(Object.keys(TRACKERS).filter((id) => id !== 'tde'))(
  'each bag of %s equals that of the catalogue',
  async (id) => {
    // The position doubles as the answer to the difficulty question, so this list must run in the
    // same order as the levels that the guide offers.
    for (const [position, difficulty] of (TRACKERS[id]?.difficulties ?? DIFFICULTIES).entries()) {
      expect((await begin(id, position)).process().campaignLog.chaosBag).toEqual(getChaosBag(id, difficulty));
    }
  },
);

/** Answers whatever the scenario asks now, as a player would: by the id of a choice. */
function player(game: GuideGame, scenario: string) {
  // The question is looked up afresh on each call, since every answer moves the last step on.
  // Reaching a step that isn't an input fails here, with the scenario's name.
  const question = () => {
    const step = game.scenario(scenario).steps.at(-1)?.step;
    if (step?.type !== 'input') throw new Error(`${scenario} asks nothing`);
    return step;
  };
  const at = () => game.at(scenario);
  // Each id answers a new question: `choose('bag', 'add')` picks the subject in the hub, then the
  // action in the question that follows. The stored answer is the position of the choice, not its
  // id.
  const choose = (...ids: string[]) => {
    for (const wanted of ids) {
      const { id, input } = question();
      const list = input.type === 'play_scenario' ? input.branches : input.type === 'choose_one' ? input.choices : [];
      at().setChoice(id, list?.findIndex((choice) => choice.id === wanted) ?? -1);
    }
  };
  // All ids go into one answer. With no ids the answer is empty, which in the question for the
  // next chapter means the usual order.
  const mark = (...ids: string[]) =>
    at().setStringChoices(question().id, Object.fromEntries(ids.map((id) => [id, ['checked']])));
  return {
    choose,
    mark,
    start() {
      game.state().startScenario(scenario);
      at().setStringChoices(question().id, { '01001': ['chosen'] });
      at().setStringChoices('$lead_investigator', { '01001': ['lead'] });
    },
    resolve() {
      // The resolution isn't among the branches that the hub lists, so `choose` could not find it
      // by id.
      at().setChoice(question().id, PlayingScenarioBranch.RESOLUTION);
      choose('R1');
      at().setStringChoices(question().id, { '01001': ['alive'] });
    },
    // The answers follow the order of steps after a resolution: nothing more to record, the
    // experience, the deck upgrade, then the next chapter. Without arguments nothing is marked
    // there, which works just where that question is not required.
    leave(...next: string[]) {
      choose('done');
      at().setCount(question().id, 2);
      at().setDecision(question().id, true);
      mark(...next);
    },
  };
}

test('the bag changes in the hub and again after the resolution; the campaign jumps, and ends early', async () => {
  const game = await begin('core', 1);
  const first = player(game, 'torch');
  first.start();
  first.choose('bag', 'add');
  first.mark('elder_thing', '-4');
  first.resolve();
  first.choose('bag', 'remove');
  first.mark('skull');
  first.choose('campaign_notes', 'record');
  first.mark('house_burned');
  first.leave('tentacles');

  const last = player(game, 'tentacles');
  last.start();
  last.resolve();
  last.leave('$end');

  const { scenarios, campaignLog } = game.process();
  // `kelmora` is skipped because it was never completed when the campaign ended. `tentacles`
  // escapes the same fate because its status is set to completed before the question about the
  // next chapter.
  expect(scenarios.map(({ id, type }) => `${id.scenarioId} ${type}`)).toEqual([
    `${SETUP} completed`,
    'torch completed',
    'tentacles completed',
    'kelmora skipped',
  ]);
  // One -4 was added during play and one skull removed after the resolution, so both menus must
  // have changed the same bag.
  expect(campaignLog.chaosBag).toEqual({ ...getChaosBag('core', 'standard'), elder_thing: 1, '-4': 2, skull: 1 });
  expect(campaignLog.check('campaign_notes', 'house_burned')).toBe(true);
});

test.each([
  ['tentacles', ['tentacles playable', 'kelmora locked']],
  ['$end', ['kelmora skipped', 'tentacles skipped']],
])('a custom scenario changes nothing about the way on to %s', async (next, rest) => {
  const game = await begin('core', 1);
  const first = player(game, 'torch');
  first.start();
  first.resolve();
  first.leave(next);
  game.state().startCustomSideScenario(parseScenarioId('torch'), 'Night Ferry', 0);
  // Index 0 is the setup and 1 is `torch`, so 2 is the custom scenario.
  playUntil(game, ({ scenarios }) => scenarios[2]?.type === 'completed');
  const { scenarios } = game.process();
  expect(scenarios[2]?.scenarioGuide.scenarioName()).toBe('Night Ferry');
  expect(scenarios.slice(3).map(({ id, type }) => `${id.scenarioId} ${type}`)).toEqual(rest);
});

test('after side scenarios the campaign goes on from the chapter before them, not with one that was skipped', async () => {
  const game = await begin('tic', 1);
  const elinaHarper = 'the_vanishing_of_elina_harper';
  const play = (scenario: string, ...next: string[]) => {
    const chapter = player(game, scenario);
    chapter.start();
    chapter.resolve();
    chapter.leave(...next);
  };
  play('the_pit_of_despair', elinaHarper);
  // Nothing is marked here, so the usual order applies from this chapter on: `syzygy` is due,
  // though `puzzle_pieces` was jumped over.
  play(elinaHarper);
  const isOver = (id: string) => () => game.scenario(id).type === 'completed';
  game.state().startCustomSideScenario(parseScenarioId(elinaHarper), 'Night Ferry', 0);
  playUntil(game, isOver('custom-1'));
  // The second side scenario follows the first one, so finding the way back has to pass through
  // two of them.
  game.state().startCustomSideScenario(parseScenarioId('custom-1'), 'Day Ferry', 0);
  playUntil(game, isOver('custom-2'));
  const typeOf = (id: string) => game.scenario(id).type;
  expect([typeOf('syzygy'), typeOf('puzzle_pieces')]).toEqual(['playable', 'locked']);

  // begun under the old rule, which offered the skipped chapter
  game.state().startScenario('puzzle_pieces');
  // A skipped chapter that was started anyway stays started, and the next one waits for it.
  expect([typeOf('puzzle_pieces'), typeOf('syzygy')]).toEqual(['started', 'locked']);
});

test('adding a token to a bag that began above the limit keeps what it has', async () => {
  const game = await begin('zcp', 3);
  const first = player(game, 'first_scenario');
  first.start();
  first.choose('bag', 'add');
  first.mark('-4');
  // Lowering the count to the limit while adding would give less than 3.
  expect(game.process().campaignLog.chaosBag['-4']).toBe(3);
});

test('the survivors stand under their heading, which is recorded once', async () => {
  const game = await begin('eoe', 1);
  // The prologue is an interlude that leads straight to the question about the log, so `start`
  // with its choice of investigators isn't used.
  game.state().startScenario('prologue');
  const prologue = player(game, 'prologue');
  for (const partner of ['danforth', 'mala_sinha']) {
    prologue.choose('campaign_notes', 'surviving_partners');
    prologue.mark(partner);
  }
  // Both answers bring the heading along through `under`, yet it may appear just once, ahead of
  // the two separate entries for the partners.
  expect(game.scenario('prologue').latestCampaignLog.sections.campaign_notes?.entries.map(({ id }) => id)).toEqual([
    'surviving_members_header',
    'surviving_partners',
    'surviving_partners',
  ]);
});

test('a camp has the name of its place and its number; who is missing is told one way for every gender', async () => {
  const guide = await shippedGuide('eoe');
  expect(guide.logEntry('campaign_notes', 'camp_crash_site')).toMatchObject({ text: 'Camp - Crash Site (0)' });
  expect(guide.logEntry('hidden', 'partner_missing')).not.toHaveProperty('feminineText');
});
