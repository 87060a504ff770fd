/*
 * Measures how devices of one account keep in step through a local backend: how soon a change
 * shows, how many requests a note takes and how long waiting writes need to replay. A device is a
 * store and a session over a map that stands for its disk, and a second start over the same map is
 * a restart. One device writes to campaign 1 while another follows it; both close before the
 * return after a break is counted. The replays then use campaigns 3 to 5, which the earlier parts
 * don't write to.
 */
import { createHash, randomUUID } from 'node:crypto';
import WebSocket from 'ws';
import { newLocalDeck, upgradeLocalDeck } from '@/deck/localDeck';
import { type Deck, getDeckId } from '@/model/deck';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import type { Connection } from '@/state/account/online/connection';
import { createSession } from '@/state/account/online/createSession';
import { createAppStore } from '@/state/store/createStore';
import { type LocalBackend, start } from '../../local-backend/server';
import { median } from './support/median';

/**
 * The limit in milliseconds for a change to show on the device that makes it.
 */
const FRAME = 16;
/** Milliseconds after which the client has no more doubts about what crossed its last writes. */
const QUIET = 5000;
const stamps = { created_at: '2026-01-01T00:00:00+00:00', updated_at: '2026-01-01T00:00:00+00:00' };
/**
 * Two copies each of 25 cards, 01016 to 01040.
 */
const slots = Object.fromEntries(Array.from({ length: 25 }, (_, card) => [`0${1016 + card}`, 2]));
/**
 * A new uuid for each call, so no two deck versions share one.
 */
const stamp = () => ({ uuid: randomUUID(), now: new Date() });

/** 15 campaigns with four decks of ten versions each. */
function accountRows() {
  const ids = Array.from({ length: 15 }, (_, place) => place + 1);
  const flags = { guided: true, archived: false, deleted: false };
  const bag = { bless: 0, curse: 0, totalDrawn: 0, drawn: [], sealed: [], history: [] };
  const campaign_deck = Array.from({ length: 60 }, (_, chain) => {
    // The code goes round with the chain: chains 0 to 3 get 01000 to 01003, and chain 4 begins
    // again at 01000.
    const investigator = `0100${chain % 4}`;
    const versions = [newLocalDeck({ name: 'Deck', investigatorCode: investigator, slots }, stamp())];
    while (versions.length < 10) {
      // An upgrade gives back the old version as well as the new one. Taking the last off and
      // pushing both adds one version a turn, so nine turns lead from 1 to 10.
      const { deck, upgradedDeck } = upgradeLocalDeck(versions.pop() as Deck, 2, [], stamp());
      versions.push(deck, upgradedDeck);
    }
    return versions.map((content, place) => {
      // Ids run on within a chain: chain 5 holds 150 to 159 and belongs to campaign 2. Each
      // version points to the next id, and the tenth, at place 9, ends the chain with null.
      const id = 100 + chain * 10 + place;
      const links = { id, campaign_id: Math.floor(chain / 4) + 1, next_deck_id: place < 9 ? id + 1 : null };
      return {
        ...links,
        owner_id: 'ann',
        investigator,
        local_uuid: content.uuid,
        content,
        base: !place,
        archived: false,
        ...stamps,
      };
    });
  }).flat();
  return {
    users: [{ id: 'ann', handle: 'Ann', ...stamps }],
    campaign: ids.map((id) => ({
      id,
      uuid: `c${id}`,
      name: 'Night',
      cycleCode: 'core',
      owner_id: 'ann',
      ...flags,
      ...stamps,
    })),
    chaos_bag_result: ids.map((id) => ({ id, ...bag, ...stamps })),
    campaign_deck,
  };
}

/**
 * One count for all devices together, so a difference tells about one device only while the others
 * send nothing. What goes over the WebSocket isn't in it.
 */
let requests = 0;
const countedFetch: typeof fetch = (...request) => {
  requests += 1;
  return fetch(...request);
};

/** A start of the app from a disk. */
async function startDevice(backend: LocalBackend, disk: Map<string, string>, online: boolean) {
  const storage = memoryKeyValue(disk);
  const { store, persistor } = createAppStore(storage);
  await persistor.restored;
  // The same user as in accountRows, who owns all the campaigns and decks there.
  const token = backend.tokens.issue('ann');
  const session = createSession({
    store,
    saveStore: persistor.flush,
    storage,
    account: {
      userId: () => 'ann',
      subscribe: () => () => {},
      getToken: async () => token,
      // No measured step should need an account function; a call is refused instead of being
      // answered with something made up.
      call: () => Promise.reject(new Error('No function is measured.')),
    },
    server: { uri: `${backend.url}/v1/graphql`, fetch: countedFetch, WebSocket },
    newId: randomUUID,
    sha1: async (text) => createHash('sha1').update(text).digest('hex'),
    reportFailure: ({ message }) => {
      throw new Error(message);
    },
    onAccountMissing: () => Promise.reject(new Error('No account is deleted.')),
    // The listener hears the state once, at the start. Later changes come from calling setOnline
    // on the connection.
    onConnected: (listener) => listener(online),
  });
  await session.settled();
  const connection = session.connection() as Connection;
  // Resolves once the condition holds, looking again at each change of the session. The check by
  // hand at the end covers a condition that holds already, when no further change may come; `stop`
  // is set by then, as that check may use it at once.
  const until = (holds: () => unknown) =>
    new Promise<void>((done) => {
      const check = () => {
        if (!holds()) return;
        stop();
        done();
      };
      const stop = session.subscribe(check);
      check();
    });
  return { connection, until, persistor };
}

/** What the open screens read after each change: both lists, and a campaign with its guide. */
const readScreens = ({ views }: Connection, id: number) =>
  [views.campaigns(), views.myDecks(), views.uploadedDecks(), views.campaign(id), views.guide(id)].every(Boolean);

async function openCampaign(backend: LocalBackend, disk: Map<string, string>, campaign_id: number) {
  const device = await startDevice(backend, disk, true);
  // Asks for the campaign and its guide, since the views stay incomplete until both reads have
  // arrived.
  for (const name of ['getCampaign', 'getCampaignGuide'] as const)
    device.connection.reads.demand(name, { campaign_id });
  await device.until(() => readScreens(device.connection, campaign_id));
  // Puts what was read on the disk, so that a later start over the same map knows the campaign.
  await device.connection.cache.flush();
  return device;
}

/**
 * The uuid and the id must belong together: accountRows gives campaign 1 the uuid c1.
 */
const answer = (connection: Connection, id: number, count: number) =>
  connection.writer(`c${id}`, id).setInput({ type: 'count', scenario: 's', step: `q${count}`, count }, 1);

/**
 * Adds to the notes that the update is handed, so the list grows with each call. The result has a
 * single section, and the default covers a campaign without any.
 */
const note = (connection: Connection, id: number, text: string) =>
  connection.writer(`c${id}`, id).update('campaignNotes', ({ sections = [] }) => ({
    sections: [{ title: 'Log', notes: [...(sections[0]?.notes ?? []), text] }],
  }));

/** How many requests one note takes when all is quiet. */
async function requestsOf(connection: Connection, id: number) {
  // Without this wait, the requests could include what the client still does about its earlier
  // writes.
  await new Promise((done) => setTimeout(done, QUIET));
  const before = requests;
  // The running count makes each text different from the one before. The note isn't awaited here,
  // as sendWaiting is what waits for it to go out.
  void note(connection, id, `Counted ${before}`);
  await connection.sendWaiting([id]);
  return requests - before;
}

/**
 * `between` runs after the clock has stopped, so clearing up after one run is not part of any
 * time.
 */
async function timeOf(runs: number, run: (place: number) => unknown, between?: () => Promise<unknown>) {
  const times: number[] = [];
  for (let place = 0; place < runs; place += 1) {
    const begun = performance.now();
    await run(place);
    times.push(performance.now() - begun);
    await between?.();
  }
  return median(times);
}

/** From the moment when the network is back after a restart until the last write is answered. */
async function replayTime(backend: LocalBackend, id: number, writes: number) {
  const disk = new Map<string, string>();
  const before = await openCampaign(backend, disk, id);
  // Offline, the answers pile up as waiting writes instead of going to the server.
  before.connection.setOnline(false);
  for (let count = 0; count < writes; count += 1) await answer(before.connection, id, count);
  before.connection.close();
  // Only the disk is carried over, and the device starts offline, so the writes are still waiting
  // when the network returns.
  const { connection, until } = await startDevice(backend, disk, false);
  // The two lists come first: their time would flatter the long replay.
  connection.setOnline(true);
  // Holds the writes back while the lists load. Opening it again is the first thing inside the
  // timing.
  connection.outbox.setOpen(false);
  await until(() =>
    (['getMyDecks', 'getMyCampaigns'] as const).every((name) => !connection.reads.isLoading(name, { userId: 'ann' })),
  );
  const time = await timeOf(1, () => {
    connection.outbox.setOpen(true);
    return connection.sendWaiting([id]);
  });
  connection.close();
  return time;
}

export default async function sync() {
  const backend = await start({ rows: accountRows() });
  const disk = new Map<string, string>();
  const { connection } = await openCampaign(backend, disk, 1);
  // An empty map of its own makes this a separate device, which learns of changes only through the
  // backend.
  const other = await openCampaign(backend, new Map(), 1);
  const settle = async () => {
    await connection.sendWaiting([1]);
    await new Promise((done) => setTimeout(done, 50));
  };
  // The write isn't awaited: the time covers the change on this device and reading the views, not
  // the server's answer. Sending is left to `settle`, between the runs.
  const shown = (write: (place: number) => unknown) =>
    timeOf(
      21,
      (place) => {
        void write(place);
        readScreens(connection, 1);
      },
      settle,
    );
  const answerShown = await shown((place) => answer(connection, 1, place));
  const noteShown = await shown((place) => note(connection, 1, `Note ${place}`));
  const whileLive = await requestsOf(connection, 1);
  const deck = connection.views.campaign(1)?.latestDecks()[0]?.deck as Deck;
  const deckShown = await shown((place) => connection.decks.saved({ ...deck, name: `Deck ${place}` }, deck));
  // The 21 runs name the deck from Deck 0 to Deck 20. If the last name is missing, the times above
  // measured saves that didn't take.
  if (connection.decks.uploaded(getDeckId(deck))?.name !== 'Deck 20') throw new Error('The deck was not saved.');

  let latest = deck;
  // Each upgrade starts from the deck that the run before it made, so the chain grows by one
  // version a run.
  const upgradeShown = await shown(() => {
    const { deck: before, upgradedDeck } = upgradeLocalDeck(latest, 2, [], stamp());
    connection.decks.saved(before, latest);
    connection.decks.upgraded(upgradedDeck, latest);
    latest = upgradedDeck;
  });

  const headers = { authorization: `Bearer ${backend.tokens.issue('ann')}` };
  const body = JSON.stringify({
    query: 'mutation { update_campaign_by_pk(pk_columns: { id: 2 }, _set: { name: "A" }) { id } }',
  });
  // Plain fetch on campaign 2: it stays out of the request count and away from the campaign that
  // both devices follow.
  const roundTrip = await timeOf(21, async () =>
    (await fetch(`${backend.url}/v1/graphql`, { method: 'POST', headers, body })).text(),
  );
  const elsewhere = await timeOf(
    21,
    (place) => {
      // Steps q100 to q120 can't be mistaken for q0 to q20 from the first measurement, which the
      // other device may already hold.
      void answer(connection, 1, 100 + place);
      return other.until(() => other.connection.views.guide(1)?.findInput(({ step }) => step === `q${100 + place}`));
    },
    settle,
  );
  // Both devices stop here, so that the next count has only the returning device's requests in it.
  connection.close();
  other.connection.close();
  // The campaign is known, but its news isn't followed.
  const returned = await startDevice(backend, disk, true);
  const afterBreak = await requestsOf(returned.connection, 1);
  returned.connection.close();

  // A first replay whose time is dropped, so that one-time costs don't fall on the 50 writes and
  // make the ratio look better.
  await replayTime(backend, 3, 50);
  const few = await replayTime(backend, 4, 50);
  const many = await replayTime(backend, 5, 500);
  await backend.close();
  // The limit for the other device follows the machine: a round trip of 5 ms allows 110 ms. The
  // last ratio compares ten times the writes, so 10 means that time grows in step with their
  // number.
  return [
    { name: 'sync: an answer shows, among 600 deck versions', value: answerShown, limit: FRAME, unit: 'ms' },
    { name: 'sync: a note shows, among 600 deck versions', value: noteShown, limit: FRAME, unit: 'ms' },
    { name: 'sync: a note while its campaign is followed', value: whileLive, limit: 1, unit: 'requests' },
    { name: 'sync: a note after a time away', value: afterBreak, limit: 2, unit: 'requests' },
    { name: 'sync: a saved deck shows, among 600 deck versions', value: deckShown, limit: FRAME, unit: 'ms' },
    { name: 'sync: an upgrade shows, among 600 deck versions', value: upgradeShown, limit: FRAME, unit: 'ms' },
    { name: 'sync: bare round trip', value: roundTrip, unit: 'ms' },
    {
      name: 'sync: an answer shows on another device',
      value: elsewhere,
      limit: Math.round(2 * roundTrip + 100),
      unit: 'ms',
    },
    { name: 'sync: replay of 50 waiting writes', value: few, unit: 'ms' },
    { name: 'sync: replay of 500 against 50', value: many / few, limit: 12, unit: 'times' },
  ];
}
