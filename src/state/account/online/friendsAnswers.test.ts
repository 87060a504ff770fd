/*
 * Plays devices of a simulated world that share an uploaded campaign, go offline, record answers
 * and come back, and checks that they end with the same guide. The first two tests act through
 * pages that run the guide and compare what it works out; the last two write answers directly and
 * compare the rows each device then sees. Each test needs the same order: share the campaign, let
 * time pass so that the others know it, cut the connection, write, reconnect, and let time pass
 * again before looking. The simulated clock moves by `world.pass`, so the writes themselves aren't
 * awaited.
 */
import type { CampaignStateHelper } from '@/guide/campaignState';
import type { ScenarioStateHelper } from '@/guide/scenarioState';
import { PlayingScenarioBranch } from '@/guide/stepIds';
import type { GuideInput, NumberChoices } from '@/model/campaign';
import { guideOfSteps } from '../../../../test/guide/game';
import { GuidePage, linesOf } from '../../../../test/sync/guidePage';
import { MenuPage } from '../../../../test/sync/menus';
import { World } from '../../../../test/sync/world';

vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));
vi.mock('@/platform/crypto', async () => ({ newId: (await import('node:crypto')).randomUUID }));

/**
 * Id of the step that comes round again after each choice. Further rounds get a suffix, so the
 * second choice is stored under `$play_scenario#1`.
 */
const HUB = '$play_scenario';
/** What is recorded after it counts before the next scenario. */
const BREAK = '$campaign_setup';
/**
 * One scenario with this single step is enough, as all that the players record is a branch of it.
 */
const guide = guideOfSteps({ a: [{ id: HUB, type: 'input', input: { type: 'play_scenario', no_resolutions: true } }] });

type Player = (campaign: () => CampaignStateHelper, scenario: () => ScenarioStateHelper) => void;
const trauma =
  (code: string, kind: string): Player =>
  (_, scenario) => {
    // The branch has to be chosen first, since the two answers below belong to steps that it
    // opens: who is hurt, then which kind of trauma.
    scenario().setChoice(HUB, PlayingScenarioBranch.RECORD_TRAUMA);
    scenario().setStringChoices('$record_trauma#1', { [code]: ['record_trauma'] });
    scenario().setStringChoices('$record_trauma#1_effects_trauma', { [code]: [kind] });
  };
const note =
  (...texts: string[]): Player =>
  (_, scenario) => {
    // The two counters differ by one: the first text goes with the plain step and
    // `$campaign_log#1`, the second with `$play_scenario#1` and `$campaign_log#2`.
    for (const [i, text] of texts.entries()) {
      scenario().setChoice(i ? `${HUB}#${i}` : HUB, PlayingScenarioBranch.CAMPAIGN_LOG);
      scenario().setText(`$campaign_log#${i + 1}`, text);
    }
  };
const end: Player = (_, scenario) => scenario().setChoice(HUB, PlayingScenarioBranch.RESOLUTION);

// Players and devices are matched by position. In the last case all three answer the same first
// step differently, and even the choice to end the scenario may not drop a friend's note.
test.each<[what: string, players: Player[], trauma: object, notes: string[]]>([
  [
    'trauma and notes between two scenarios',
    [
      (campaign) =>
        campaign().setInterScenarioInvestigatorData('01001', { physical: 1, mental: 0 }, BREAK, { mental: 0 }),
      (campaign) => {
        campaign().setInterScenarioInvestigatorData('01002', { mental: 2 }, BREAK);
        campaign().setInterScenarioCampaignLogEntries(['Met'], BREAK);
      },
      (campaign) => {
        campaign().setInterScenarioCampaignLogEntries(['Left'], BREAK);
        // The last argument repeats the value that this player left as it was. The first player
        // did the same with mental 0, so the expected result joins the two values that differ:
        // physical 1 and mental 3.
        campaign().setInterScenarioInvestigatorData('01001', { physical: 0, mental: 3 }, BREAK, { physical: 0 });
      },
    ],
    { '01001': { physical: 1, mental: 3 }, '01002': { mental: 2 } },
    ['Met', 'Left'],
  ],
  [
    'trauma during a scenario',
    [trauma('01001', 'physical'), trauma('01002', 'mental'), note('Met')],
    { '01001': { physical: 1 }, '01002': { mental: 1 } },
    ['Met'],
  ],
  [
    'notes while another player ends the scenario',
    [note('Met', 'Left'), end, note('Found')],
    {},
    ['Met', 'Found', 'Left'],
  ],
])('friends who were apart keep each other’s %s', async (_, players, expected, notes) => {
  for (const seed of [1, 2]) {
    const world = await new World(seed).start();
    const [id] = await world.sharedCampaign();
    const pages = world.devices.map((device) => new GuidePage(guide, device, id, 'a'));
    // Both starts are made while all are online, so that everyone goes offline from the same
    // state.
    pages[0]?.campaign().startScenario(BREAK);
    pages[0]?.campaign().startScenario('a');
    await world.pass(5000);
    for (const device of world.devices) device.setOnline(false);
    for (const [i, { campaign, answers }] of pages.entries()) {
      players[i]?.(campaign, answers);
      // A minute lies between the players, so their answers aren't made at the same moment.
      await world.pass(60_000);
    }
    for (const device of world.devices) device.setOnline(true);
    await world.pass(60_000);
    for (const page of pages) {
      const campaign = page.process();
      expect(campaign.campaignLog.campaignData.investigatorData).toMatchObject(expected);
      // Sorted on both sides, as the order in which the notes end up isn't part of the promise.
      expect(linesOf(campaign).sort()).toEqual(notes.toSorted());
    }
    world.end();
  }
});

test('what friends record from the menus of a scenario while apart is there for all', async () => {
  const world = await new World().start();
  const [id] = await world.sharedCampaign();
  const pages = world.devices.map((device) => new MenuPage(device, id));
  const [phone, tablet, friend] = pages as [MenuPage, MenuPage, MenuPage];
  const record = (page: MenuPage, ...lines: string[]) => {
    // Fails at once if the menu doesn't offer the choice or doesn't take the line, rather than
    // later through a missing letter.
    for (const line of lines) expect(page.choose('write') && page.write(line)).toBe(true);
  };
  phone.start();
  await world.pass(5000);
  for (const device of world.devices) device.setOnline(false);
  record(phone, 'A', 'B');
  record(tablet, 'C');
  // Opens the entry without writing a line. This half-finished choice mustn't hold up or swallow
  // the lines of the others.
  tablet.choose('write');
  record(friend, 'D');
  // More is recorded after the end, and the end is chosen twice, so E and F have to survive it
  // too.
  friend.choose('end');
  record(friend, 'E', 'F');
  friend.choose('end');
  // One after another, so the later devices bring their answers to a campaign that already holds
  // those of the earlier ones.
  for (const device of world.devices) {
    device.setOnline(true);
    await world.pass(10_000);
  }
  for (const page of pages) expect(linesOf(page.process()).sort()).toEqual(['A', 'B', 'C', 'D', 'E', 'F']);
  world.end();
});

test('the first answer counts, its player can change it, and an undo from afar takes back no other', async () => {
  const world = await new World().start();
  const [phone, , friend] = world.devices;
  const [id] = await world.sharedCampaign();
  const answer = (step: string, count: number): GuideInput => ({ type: 'count', scenario: 'a', step, count });
  const play = async (on: typeof phone, ...moves: (GuideInput | 'undo')[]) => {
    for (const move of moves) {
      // The writer is fetched anew for each move, so that it starts from what the move before has
      // left.
      const writer = on.writer(id);
      void (move === 'undo' ? writer.undo('a') : writer.setInput(move, 1));
    }
    await world.pass(5000);
  };
  // Leaves the phone offline again, so each round starts with the two apart.
  const backOnline = async (...expected: GuideInput[]) => {
    phone.setOnline(true);
    await world.pass(10_000);
    for (const device of [phone, friend])
      expect(device.connection?.views.guide(id.serverId)?.inputs(() => true)).toEqual(expected);
    phone.setOnline(false);
  };
  phone.setOnline(false);
  await play(friend, answer('x', 4));
  // The friend's 4 has reached the backend, so the phone's later 0 for the same step gives way.
  await play(phone, answer('x', 0));
  await backOnline(answer('x', 4));
  // Having seen the 4, the phone may take it back and answer anew. Its own second answer replaces
  // its first, which leaves 2.
  await play(phone, 'undo', answer('x', 1), answer('x', 2));
  await backOnline(answer('x', 2));
  // This undo was meant for the 2. By the time it arrives the friend has replaced that with 5,
  // which has to stay.
  await play(phone, 'undo');
  await play(friend, 'undo', answer('x', 5));
  await backOnline(answer('x', 5));
  world.end();
});

test('who only presses "Save" for a friend’s deck takes nothing away that the friend has set', async () => {
  const world = await new World().start();
  const [phone, , friend] = world.devices;
  const [id] = await world.sharedCampaign();
  const plain = { xp: [0], physical: [0] };
  const hurt = { xp: [0], physical: [1] };
  const adjusted = { xp: [1], physical: [0], 'exile#own': [1] };
  // Zero stands for a value that wasn't touched. In the third row the friend's physical 1 meets
  // the phone's xp 1 and physical 0, and both ones are kept. The last row isn't merged at all: the
  // first answer stands whole.
  for (const [step, early, late, expected] of [
    ['x#zci_00001', plain, adjusted, adjusted],
    ['y#01001', adjusted, plain, adjusted],
    ['z#01001', hurt, adjusted, { ...adjusted, physical: hurt.physical }],
    // no deck's, but a further answer of a step that has come round again
    ['x#2_used', plain, adjusted, plain],
  ] as const) {
    const save = (on: typeof phone, choices: NumberChoices) =>
      on.writer(id).setInput({ type: 'choice_list', scenario: 'a', step, choices }, 1);
    phone.setOnline(false);
    void save(friend, early);
    await world.pass(5000);
    void save(phone, late);
    // the first try meets what the friend has set, the second gets lost
    let tries = 0;
    world.backend.faultFor = (name) => (name === 'addGuideInput' && ++tries === 2 ? 'lost request' : undefined);
    phone.setOnline(true);
    await world.pass(10_000);
    // The array has one element, so this also fails if the repeated try leaves a second answer to
    // the step.
    for (const device of [phone, friend])
      expect(device.connection?.views.guide(id.serverId)?.inputs((input) => input.step === step)).toMatchObject([
        { choices: expected },
      ]);
  }
  world.end();
});
