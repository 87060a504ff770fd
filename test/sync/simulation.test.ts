import { USERS } from './backend';
import { checkAfterStep, checkAtTheEnd, checkCache, checkRestart, ownAnswers, wholeAnswers } from './invariants';
import { MenuPage } from './menus';
import { Players } from './steps';
import { World } from './world';

const ids = vi.hoisted(() => ({ last: 0 }));
vi.mock('@/platform/crypto', () => ({ newId: () => `id-${++ids.last}` }));
vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));
vi.mock('@/platform/askBeforeClosing', () => ({ askBeforeClosing: () => () => {} }));

const STEPS = 120;
const [first = 1, last = 5] = process.env.SIMULATION_SEEDS?.split('-').map(Number) ?? [];

interface Circumstances {
  /** All play the same scenario of a guide. */
  isGuided: boolean;
  /** All play the same campaign at the same time, while news is late. */
  isTogether: boolean;
  /** All devices share one network, which comes and goes, and what gets lost is answers. */
  isShared: boolean;
}

/** How many steps the shared network lasts, and how many it is gone. */
const SHARED = { online: 6, offline: 9 };

async function play(world: World, players: Players, { isGuided, isTogether, isShared }: Circumstances) {
  const { random, backend, devices } = world;
  await world.start();
  const [id, deck] = await world.sharedCampaign();
  players.decks.push({
    device: devices[0],
    campaignId: id.campaignId,
    user: 'ann',
    versions: [deck],
    cards: new Set(),
  });
  backend.faultRate = random.next() * 0.5;
  if (isGuided) new MenuPage(devices[0], id).start();
  if (isGuided) await world.pass(100);
  if (isTogether) backend.newsLag = random.next() * 2500;
  if (isShared) backend.faults = ['lost answer'];

  let [device] = devices;
  for (let step = 0; step < STEPS; step += 1) {
    const place = step % (SHARED.online + SHARED.offline);
    if (isShared && (place === 0 || place === SHARED.online)) for (const each of devices) each.setOnline(place === 0);
    // Often the same one again, so that kills and switches meet its writes on their way.
    if (random.chance(0.5)) device = devices[random.between(0, 2)] ?? device;
    const { connection, app } = device;
    const answers = ownAnswers(device, connection);
    const whole = wholeAnswers(device);
    if (isGuided) await players.stepAtMenus(device, id);
    else await (isTogether ? players.stepTogether(device, id) : players.step(device));
    if (device.connection === connection) expect(wholeAnswers(device)).toEqual(expect.arrayContaining(whole));
    if (device.app !== app) checkRestart(world, players, answers, ownAnswers(device, connection));
    // At least the time that the disk takes: what never reached it is no promise.
    await world.pass(100 + random.next() ** 4 * 8000);
    checkAfterStep(world);
  }

  backend.faultRate = 0;
  for (const device of devices) device.setOnline(true);
  await world.pass(120_000);
  for (const device of devices) checkCache(world, device, false);
  // All write the same field at once, so that answers and news cross.
  for (let round = 0; round < 4; round += 1) {
    for (const device of devices) {
      device.openCampaign(id.serverId);
      device.refreshLists();
      if (backend.isMember(device.user ?? '', id.serverId))
        void device.writer(id).set('name', `${device.name} ${round}`);
    }
    await world.pass(20_000);
    for (const device of devices) checkCache(world, device, false);
  }
  // An upload that failed goes on with the next start or sign-in, also for who is signed in now.
  for (const device of devices) device.signIn(undefined);
  for (const user of USERS) {
    for (const device of devices) device.signIn(user);
    await world.pass(60_000);
    for (const device of devices) {
      device.refreshLists();
      for (const row of device.connection?.views.campaignRows() ?? []) device.openCampaign(row.id);
    }
    await world.pass(10_000);
    for (const device of devices) checkCache(world, device, true);
    checkAfterStep(world);
  }
  checkAtTheEnd(world, players);
}

/** What a killed app says of its disk, which hangs for good. */
const OF_THE_DEAD = 'Saving failed and will be tried again';

/** Far from the first ones. It once met a deck that was deleted during an upload, before players could do more. */
const RARE = process.env.SIMULATION_SEEDS ? [] : [1558];

test.each([...Array.from({ length: last - first + 1 }, (_, place) => first + place), ...RARE])(
  'nothing is lost, mixed up or out of order under the faults of seed %i',
  async (seed) => {
    ids.last = 0;
    vi.spyOn(console, 'log').mockImplementation(() => {});
    const errors = vi.spyOn(console, 'error').mockClear();
    const world = new World(seed);
    const players = new Players(world);
    try {
      const isShared = seed % 3 === 0;
      const isGuided = seed % 5 === 2;
      const isTogether = !isGuided && (seed % 5 === 1 || (isShared && seed % 4 > 1));
      await play(world, players, { isGuided, isShared, isTogether });
      expect(errors.mock.calls.filter(([message]) => message !== OF_THE_DEAD)).toEqual([]);
    } catch (error) {
      if (first === last) console.info(players.story.join('\n'));
      (error as Error).message += `\nRepeat it with: npm run simulate -- 1 ${seed}`;
      throw error;
    } finally {
      world.end();
    }
  },
  300_000,
);
