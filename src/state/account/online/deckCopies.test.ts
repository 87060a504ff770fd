/*
 * Plays scenes with three simulated devices and a simulated backend, and checks which deck
 * versions end up in shared campaigns, in each device's own store and in the backend's rows. phone
 * and tablet belong to the user 'ann', friend to 'bob'. Most scenes start from
 * world.sharedCampaign(), dispatch deck actions on one or more devices, let the world run on with
 * world.pass or settle, and then compare what another device sees. Trouble comes from going
 * offline, signing out, and the backend's faultFor and newsLag, which tests set in the middle of a
 * scene. Since actions only travel while the world runs, a check placed directly after a dispatch
 * tests the device's immediate answer, and one after settle tests what was exchanged.
 */
import { createHash } from 'node:crypto';
import type { DocumentNode } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { InsertNextLocalDeckDocument, UpdateLocalDeckDocument } from '@/backend/api.generated';
import type { CampaignId } from '@/model/campaign';
import { type Deck, getDeckId, type Slots } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { sleep } from '../../../../test/sync/backend';
import type { Device } from '../../../../test/sync/device';
import { World } from '../../../../test/sync/world';
import { campaignActions } from '../../campaigns/campaignActions';
import { uploadActions } from '../../campaigns/uploadActions';
import { deckActions } from '../../decks/deckActions';
import { getMyDecksState, getVodarozErDecks, latestDecks } from '../../store/deckSelectors';
import { previousVersions } from '../../store/decksSlice';
import { hashedText } from './deckCopies';

// The app never counts as hidden here, since the callback that is passed in is dropped.
vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));
// vi.mock is hoisted above the imports, so the factory has to import node:crypto itself instead of
// using a name from the top of the module.
vi.mock('@/platform/crypto', async () => ({ newId: (await import('node:crypto')).randomUUID }));

let world: World;
let phone: Device;
let tablet: Device;
let friend: Device;
// Each test gets a world of its own, so stores, faults and lag never carry over. What the world is
// given depends on the length of the test's name, so renaming a test can change the conditions it
// runs under.
beforeEach(async ({ task }) => {
  // Half of the tests meet the strict backend.
  world = await new World(task.name.length).start();
  [phone, tablet, friend] = world.devices;
});
afterEach(() => world.end());

/**
 * Read anew at each call, because signing in, signing out or restarting may change the connection.
 * Without a connection the result is undefined.
 */
const views = (device: Device) => device.connection?.views;
/**
 * The name follows from the number, so id 2 gives 'v2', which is how later checks tell versions
 * apart. links is spread last and can add nextDeckId or previousDeckId, or override a default.
 */
const websiteDeck = (id: number, links: Partial<Deck> = {}): Deck => ({
  id,
  user_id: 9,
  name: `v${id}`,
  investigator_code: '01002',
  slots: {},
  date_creation: '2026-01-01',
  date_update: '2026-01-01',
  ...links,
});

describe('decks', () => {
  // Yields an empty list both when the campaign has no decks and when the device has no view of
  // it. A check for an empty list therefore can't tell the two apart.
  const latest = (device: Device, { serverId = 0 }: CampaignId) =>
    views(device)?.campaign(serverId)?.latestDecks() ?? [];

  // The upgrade is made on the phone, so the tablet knows it only through the shared campaign.
  // Both ways of putting it into a campaign are tried: at creation and through the writer. The
  // lookup then uses nothing but the tablet's own decks.all, which proves that a copy was stored
  // there. Nothing runs between the writer's call and the check, so the copy has to be there at
  // once.
  test('a deck that only another device has stored goes into campaigns of this one, too', async () => {
    const [, deck] = await world.sharedCampaign();
    const upgraded = await phone.dispatch(deckActions.saveDeckUpgrade(deck, 3, {}));
    await world.pass(10_000);
    const deckId = getDeckId(upgraded);
    world.newCampaign(tablet, [deckId]);
    const later = world.newCampaign(tablet);
    void tablet.writer(later).addInvestigator('01001', deckId);
    const { campaigns_2, decks } = tablet.state;
    const found = Object.values(campaigns_2.all).map(({ deckIds = [] }) => latestDecks(decks.all, deckIds));
    expect(found).toMatchObject([[{ xp: 3 }], [{ xp: 3 }]]);
  });

  // The phone is offline while it sets the trauma and upgrades, so the first check covers its own
  // immediate view and the friend's check covers what was sent later. The second argument of
  // deleteDeck is false, which deletes just the given version: the earlier one becomes the latest
  // again and must no longer name a next deck.
  test('a new version takes the place of the old and keeps its trauma, and deleting it brings the old one back', async () => {
    const [id, deck] = await world.sharedCampaign();
    phone.setOnline(false);
    void phone.writer(id).setInvestigatorTrauma('01001', { mental: 1 });
    const upgraded = await phone.dispatch(deckActions.saveDeckUpgrade(deck, 3, {}));
    const next = {
      deck: { uuid: upgraded.uuid },
      previousDeck: { uuid: deck.uuid },
      campaign: { trauma: { mental: 1 } },
    };
    expect([latest(phone, id), views(phone)?.myDecks()]).toMatchObject([[next], [next]]);
    phone.setOnline(true);
    await world.pass(10_000);
    expect(latest(friend, id)).toMatchObject([{ ...next, owner: { id: 'ann', handle: 'ann' } }]);

    phone.setOnline(false);
    await phone.dispatch(deckActions.deleteDeck(getDeckId(upgraded), false));
    expect(latest(phone, id).map((model) => [model.id.uuid, model.deck.nextDeckId])).toEqual([[deck.uuid, undefined]]);
  });

  // The tablet takes the deck from its campaign view, as its own store has none to pass. The phone
  // then tries to upgrade the outdated object it got at the start, and the action has to reject
  // instead of creating a second successor.
  test("the user's other device can go on with a deck that it never stored, which this one then can't fork", async () => {
    const [id, deck] = await world.sharedCampaign();
    await tablet.dispatch(deckActions.saveDeckUpgrade(latest(tablet, id)[0]?.deck as Deck, 3, {}));
    await world.pass(10_000);
    expect(latest(phone, id)).toMatchObject([{ deck: { scenarioCount: 1 } }]);
    await expect(phone.dispatch(deckActions.saveDeckUpgrade(deck, 3, {}))).rejects.toThrow('already been upgraded');
  });

  // Resolves to the changed deck, which callers pass on to the next action so that it builds on
  // the newest content.
  const save = (device: Device, deck: Deck, name: string) =>
    device.dispatch(deckActions.saveDeckChanges(deck, { name }));
  // xp is what the upgrade adds to the unspent rest of the version before. Two upgrades by 3 give
  // 3 and then 6, while an upgrade by 3 after 1 was spent gives 2.
  const upgrade = (device: Device, deck: Deck, xp = 3) => device.dispatch(deckActions.saveDeckUpgrade(deck, xp, {}));
  // The first stretch lets waiting writes go out, the refresh makes all devices ask for their
  // lists, and the second stretch lets the answers and whatever they set off arrive. With one
  // stretch alone a check could run before the devices agree.
  const settle = async () => {
    await world.pass(10_000);
    for (const device of world.devices) device.refreshLists();
    await world.pass(10_000);
  };
  /** A version as a device writes it that knows of nobody else's changes. */
  const send = (document: DocumentNode, campaign_id: number, content: Deck, others: object = {}) => {
    // others comes last, so a caller can add the variables that an insert needs, or replace one of
    // those listed here.
    const variables = { campaign_id, local_uuid: content.uuid, content, content_hash: '', ...others };
    // The document is a parsed tree, and print turns it back into the query text that a request
    // carries.
    const body = JSON.stringify({ query: print(document), variables });
    // Goes straight to the backend's services in the name of 'ann', so none of the devices has it
    // among its own issued requests. They only learn of it as they would of a write from
    // elsewhere.
    world.backend.services.graphql(body, `Bearer ${world.backend.services.tokens.issue('ann')}`);
  };
  // Overwrites the content of the version with the same uuid, including its links: a content
  // without nextDeckId takes away the link to an upgrade.
  const replace = (campaign_id: number, content: Deck) => send(UpdateLocalDeckDocument, campaign_id, content);
  /** Of each of the campaign's decks, as the user's other device has them. */
  const histories = (id: CampaignId) =>
    latest(tablet, id).map((deck) =>
      views(tablet)
        ?.versions(deck)
        .map((version) => `${version.name} ${version.deck.xp ?? 0}`),
    );

  // The phone makes two upgrades without access to the campaign and is restarted, so the changes
  // have to survive in its stored state. Until 'ann' is back the campaign must stay at 'Deck 0',
  // also while 'bob' is signed in. Afterwards there is one deck with three versions, not several
  // decks.
  test.each([
    ['signed out', undefined],
    ['under another account', 'bob'],
  ])('what is saved and upgraded %s reaches the campaign after the next sign-in, once', async (_, user) => {
    const [id, deck] = await world.sharedCampaign();
    phone.signIn(user);
    await world.pass(10_000);
    const second = await upgrade(phone, await save(phone, deck, 'Renamed'));
    const third = await upgrade(phone, second);
    await save(phone, third, 'Latest');
    await world.pass(1000);
    await world.restart(phone);
    await settle();
    expect(histories(id)).toEqual([['Deck 0']]);

    phone.signIn('ann');
    await settle();
    expect(histories(id)).toEqual([['Renamed 0', 'Renamed 3', 'Latest 6']]);
    expect(latest(friend, id)).toMatchObject([{ deck: { scenarioCount: 2 } }]);

    // The phone still has the version, and must not bring it back.
    await tablet.dispatch(deckActions.deleteDeck(getDeckId(third), false));
    await settle();
    expect(histories(id)).toEqual([['Renamed 0', 'Renamed 3']]);
  });

  // The phone renames the deck and upgrades it by 3 while signed out. If the tablet only saved,
  // the phone's upgrade is accepted but takes on the tablet's name, giving 'Tablet 3'. If the
  // tablet upgraded by 5, that upgrade stays the successor and receives the phone's new name,
  // giving 'Phone 5', while the phone's own upgrade is set apart under a marked name.
  test.each([
    ['saves', (deck: Deck) => save(tablet, deck, 'Tablet'), ['Tablet 0', 'Tablet 3'], 'Phone'],
    ['upgrades', (deck: Deck) => upgrade(tablet, deck, 5), ['Deck 0', 'Phone 5'], 'Phone (second upgrade)'],
  ])('catching up replaces nothing when the other device %s meanwhile', async (_, change, history, name) => {
    const [id, deck] = await world.sharedCampaign();
    phone.signIn(undefined);
    const own = await upgrade(phone, await save(phone, deck, 'Phone'));
    await world.pass(1000);
    await change(deck);
    await settle();
    phone.signIn('ann');
    await settle();
    expect(histories(id)).toEqual([history]);
    const [
      {
        previousDeck,
        id: { uuid },
      },
    ] = latest(friend, id) as [LatestDeckModel];
    // The links have to agree in both directions: the version before the latest must name exactly
    // the latest as its next one.
    expect(previousDeck?.nextDeckId?.uuid).toBe(uuid);
    expect(phone.state.decks.all[getDeckId(own).uuid]?.name).toBe(name);
    // Only an upgrade that was set apart is reported to the user. Taking over the other device's
    // name happens silently.
    expect(phone.failures).toHaveLength(name === 'Phone' ? 0 : 1);
  });

  // The table is built when the tests are collected, before beforeEach has assigned any device.
  // That is why it holds functions that return a device and not the device itself.
  test.each([
    ['the other device', () => tablet],
    ['this one, before it knows its campaigns,', () => phone],
  ])('cards that were changed signed out are changed and paid for when %s upgrades the deck', async (_, upgrading) => {
    const [id, deck] = await world.sharedCampaign();
    phone.signIn(undefined);
    await phone.dispatch(deckActions.saveDeckChanges(deck, { slots: { '01017': 1 }, spentXp: 1 }));
    await world.pass(1000);
    if (upgrading() === tablet) await upgrade(tablet, deck);
    await settle();
    // Losing the requests for lists opens a gap in which the phone is signed in but doesn't know
    // its campaigns yet. In the second case the upgrade falls into this gap.
    world.backend.faultFor = (name) => (/Decks|Outlines/.test(name) ? 'lost request' : undefined);
    phone.signIn('ann');
    await world.pass(5000);
    if (upgrading() === phone) await upgrade(phone, phone.state.decks.all[getDeckId(deck).uuid] as Deck);
    world.backend.faultFor = undefined;
    await settle();
    await settle();
    const [{ deck: copy }] = latest(friend, id) as [LatestDeckModel];
    expect(copy.slots).toEqual({ '01017': 1 });
    // Only the difference is the same in both cases: 3 xp gained with 1 spent leaves 2, whether
    // the spending is recorded on the latest version or was already deducted when the upgrade was
    // made.
    expect((copy.xp ?? 0) - (copy.spentXp ?? 0)).toBe(2);
  });

  // The deck belongs only to the first campaign when it is changed. It joins the second while the
  // requests for lists are still being lost, so the phone acts before it can compare its copy with
  // the first campaign. The new content must reach both, not just the campaign it was added to
  // last.
  test('a deck that joins a second campaign right after the sign-in still brings its changes into the first', async () => {
    const [id, deck] = await world.sharedCampaign();
    const other = await world.upload(phone, world.newCampaign(phone));
    phone.signIn(undefined);
    const changed = await save(phone, deck, 'Changed');
    await world.pass(1000);
    world.backend.faultFor = (name) => (/Decks|Outlines|Campaigns/.test(name) ? 'lost request' : undefined);
    phone.signIn('ann');
    await world.pass(5000);
    void phone.writer(other).addInvestigator('01001', getDeckId(changed));
    await world.pass(5000);
    world.backend.faultFor = undefined;
    await settle();
    // The tablet needs the second campaign open before histories can read it there.
    tablet.openCampaign(other.serverId);
    await settle();
    expect([histories(id), histories(other)]).toEqual([[['Changed 0']], [['Changed 0']]]);
  });

  // The two changes on the phone are nested, so the second builds on the first, whereas the tablet
  // starts from the original deck. Were either side's slots taken as a whole, the other's cards
  // would be missing; the result has to be the original two copies of '01016' plus all three
  // additions.
  test('cards that were added signed out join those that another device has added', async () => {
    const [id, deck] = await world.sharedCampaign();
    phone.signIn(undefined);
    const add = (device: Device, on: Deck, code: string) =>
      device.dispatch(deckActions.saveDeckChanges(on, { slots: { ...on.slots, [code]: 1 } }));
    await add(phone, await add(phone, deck, '01017'), '01018');
    await world.pass(1000);
    await world.restart(phone);
    await add(tablet, deck, '01019');
    await settle();
    phone.signIn('ann');
    await settle();
    const slots = { '01016': 2, '01017': 1, '01018': 1, '01019': 1 };
    expect(latest(friend, id)).toMatchObject([{ deck: { slots } }]);
  });

  // A lost answer means that the backend has applied the write while the phone doesn't know it.
  // The tablet then adds '01019' to that row, so blindly repeating the write would wipe out the
  // card.
  test.each([
    ['deck', 'insertNewDeck', ({ newDeck }: World) => newDeck(phone, '01002')],
    ['upgrade', 'insertNextLocalDeck', (_: World, deck: Deck) => upgrade(phone, deck)],
  ])('a new %s whose answer was lost is not sent over what has become of it', async (_, write, make) => {
    const [id, first] = await world.sharedCampaign();
    world.backend.faultFor = (name) => (name === write ? 'lost answer' : undefined);
    const made = await make(world, first);
    // A new deck is sent to the backend only once it joins a campaign, whereas an upgrade follows
    // its deck there without this step.
    if (write === 'insertNewDeck') void phone.writer(id).addInvestigator(made.investigator_code, getDeckId(made));
    await world.pass(2000);
    phone.setOnline(false);
    world.backend.faultFor = undefined;
    const there = () => latest(tablet, id).find((deck) => deck.id.uuid === made.uuid)?.deck as Deck;
    await tablet.dispatch(deckActions.saveDeckChanges(there(), { slots: { ...there().slots, '01019': 1 } }));
    await settle();
    phone.setOnline(true);
    await settle();
    expect(there().slots).toMatchObject({ '01016': 2, '01019': 1 });
    // The one outcome shows that the write went out a single time, and the empty queue below shows
    // that the phone regards it as done.
    expect(phone.issued.find(({ variables }) => variables.local_uuid === made.uuid)?.outcomes).toEqual(['applied']);
    expect(phone.state.trackedQueries.ids).toEqual([]);
  });

  test('a new deck whose answer was lost shows what another device has added while the backend was asked', async () => {
    const [id] = await world.sharedCampaign();
    const made = await world.newDeck(phone, '01002');
    const { backend } = world;
    let isLost = false;
    let isAsked = false;
    // The method is taken off its object, so it has to be bound to keep its this.
    const carry = backend.carry.bind(backend);
    backend.carry = async (line, name, run, aborted) => {
      const answer = await carry(line, name, run, aborted);
      // The answer is fetched first and held back afterwards, so it describes the state before the
      // tablet's change but arrives after it. Only the first such request after the loss is
      // delayed.
      if (isLost && !isAsked && name === 'getCampaign') {
        isAsked = true;
        await sleep(5000);
      }
      return answer;
    };
    // Only the first insertNewDeck loses its answer; isLost also tells carry from when on a
    // getCampaign matters.
    backend.faultFor = (name) => {
      if (isLost || name !== 'insertNewDeck') return undefined;
      isLost = true;
      return 'lost answer';
    };
    // Without news the phone has to ask.
    backend.newsLag = 2000;
    void phone.writer(id).addInvestigator('01002', getDeckId(made));
    while (!isAsked) await world.pass(100);
    // From here on news comes without delay. The tablet's change follows after 3000, well within
    // the 5000 for which the answer is held, so the phone hears of the new card first and then
    // receives the older answer, which must not hide it.
    backend.newsLag = 0;
    await world.pass(3000);
    const slots = { ...made.slots, '01019': 1 };
    const copy = latest(tablet, id).find((deck) => deck.id.uuid === made.uuid)?.deck as Deck;
    await tablet.dispatch(deckActions.saveDeckChanges(copy, { slots }));
    await world.pass(10_000);
    expect(latest(phone, id).at(-1)?.deck.slots).toEqual(slots);
  });

  // The tablet misses the upgrade while offline. Afterwards only requests about decks get through
  // and news lags by 60,000, far more than the 3000 that pass, so the list of decks is the sole
  // source from which the campaign's view can take the new version.
  test("a card that is added before the campaign's news comes goes into the upgrade of which the list of decks tells", async () => {
    const [id, deck] = await world.sharedCampaign();
    tablet.setOnline(false);
    const second = await upgrade(phone, deck);
    await settle();
    world.backend.faultFor = (name) => (/MyDecks|Deck/.test(name) ? undefined : 'lost request');
    world.backend.newsLag = 60_000;
    tablet.setOnline(true);
    await world.pass(3000);
    expect(latest(tablet, id).map((model) => model.id.uuid)).toEqual([second.uuid]);
  });

  test('late news of an upgrade that was deleted at once does not bring it back', async () => {
    const [id, deck] = await world.sharedCampaign();
    world.backend.newsLag = 1000;
    await phone.dispatch(deckActions.deleteDeck(getDeckId(await upgrade(phone, deck)), false));
    // Checks after each step of 10, 800 times in all, so that even a brief return of the deleted
    // version is caught. The time covered is several times the lag of 1000.
    for (let waited = 0; waited < 8000; waited += 10) {
      await world.pass(10);
      expect(latest(phone, id).map((model) => [model.id.uuid, model.deck.nextDeckId])).toEqual([
        [deck.uuid, undefined],
      ]);
    }
  });

  // If the tablet still took the deleted version for the successor, this upgrade would be refused
  // as already made. The second case restarts the tablet so that its campaign isn't open and it
  // has to learn of the deletion from its list of decks.
  test.each([
    ['whose campaign is open', () => Promise.resolve()],
    ['that only lists its decks', () => world.restart(tablet)],
  ])('a deck whose upgrade was deleted can be upgraded again on a device %s', async (_, begin) => {
    const [id, deck] = await world.sharedCampaign();
    await begin();
    const upgraded = await upgrade(phone, deck);
    await settle();
    await phone.dispatch(deckActions.deleteDeck(getDeckId(upgraded), false));
    await settle();
    await upgrade(tablet, views(tablet)?.myDecks()[0]?.deck as Deck, 5);
    await settle();
    expect(histories(id)).toEqual([['Deck 0', 'Deck 5']]);
  });

  // The tablet goes online first, so its upgrade by 5 becomes the successor. The phone's rename of
  // the shared version still counts and moves into that upgrade, giving 'Phone 5'. The phone's two
  // upgrades, together with a copy of the version they started from, become a separate deck in
  // which every version's name is marked.
  test('when two devices upgrade one deck offline, the first goes on and the other becomes a deck of its own, told once', async () => {
    const [id, deck] = await world.sharedCampaign();
    for (const device of [phone, tablet]) device.setOnline(false);
    await upgrade(tablet, deck, 5);
    const second = await upgrade(phone, await upgrade(phone, await save(phone, deck, 'Phone'), 3), 1);
    await save(phone, second, 'Latest');
    await settle();
    tablet.setOnline(true);
    await settle();
    phone.setOnline(true);
    // Puts the losing deck into a new campaign at twenty moments while the phone catches up, so
    // that setting it apart is met at different stages. It must still be done and reported only
    // once.
    for (let times = 0; times < 20; times += 1) {
      await world.pass(100);
      world.newCampaign(phone, [getDeckId(second)]);
    }
    await settle();
    expect(histories(id)).toEqual([['Deck 0', 'Phone 5']]);
    expect(phone.failures).toEqual([expect.stringContaining('second upgrade')]);
    expect(phone.state.trackedQueries.ids).toEqual([]);
    const own = getMyDecksState(phone.state).myDecks.filter(({ id: { uuid } }) => uuid === getDeckId(second).uuid);
    expect(own).toMatchObject([{ name: 'Latest (second upgrade)' }]);
    expect(
      previousVersions(phone.state.decks.all, phone.state.decks.all[getDeckId(second).uuid] as Deck),
    ).toMatchObject([
      { name: 'Phone (second upgrade)', xp: 3 },
      { name: 'Phone (second upgrade)', slots: deck.slots },
    ]);
    // It can be played on by itself, which leaves the campaign's deck alone.
    await upgrade(phone, phone.state.decks.all[getDeckId(second).uuid] as Deck);
    await settle();
    expect(histories(id)).toEqual([['Deck 0', 'Phone 5']]);
  });

  // Here the phone's upgrade has already been stored when another insert for the same earlier
  // version arrives, and the later one prevails. Whatever the phone built on its own upgrade has
  // to move along: in the second case the versions with 3 and 6 xp both leave the campaign.
  test.each([
    ['', [3]],
    [', with the upgrade that followed it', [3, 6]],
  ])('so does the first of two upgrades that crossed on their way%s', async (_, xp) => {
    const [id, deck] = await world.sharedCampaign();
    const mine = await upgrade(phone, deck);
    await settle();
    const theirs = { ...deck, uuid: 'theirs', xp: 5, previousDeckId: getDeckId(deck) };
    const row = { userId: 'ann', investigator: deck.investigator_code, previous_local_uuid: deck.uuid };
    send(InsertNextLocalDeckDocument, id.serverId, theirs, row);
    const last = xp.length > 1 ? await upgrade(phone, mine) : mine;
    await settle();
    expect(histories(id)).toEqual([['Deck 0', 'Deck 5']]);
    const { all } = phone.state.decks;
    const own = all[getDeckId(last).uuid] as Deck;
    // previousVersions goes from new to old, so the list is reversed to start with the copy of the
    // first version, which has no xp.
    expect([own, ...previousVersions(all, own)].map((version) => [version.name, version.xp]).reverse()).toEqual(
      [undefined, ...xp].map((each) => ['Deck (second upgrade)', each]),
    );
    // Only the device that made the losing upgrade reports it, although both belong to the same
    // user.
    expect([phone.failures, tablet.failures]).toEqual([[expect.stringContaining('second upgrade')], []]);
  });

  // With isSent the phone's upgrade is stored in both campaigns before it is displaced; otherwise
  // it is still waiting on the phone. Either way the two losses must lead to one separate deck,
  // one message and one marking in the name.
  test.each([true, false])('an upgrade that lost in two campaigns is set apart once, sent: %s', async (isSent) => {
    const [id, deck] = await world.sharedCampaign();
    const other = await world.upload(phone, world.newCampaign(phone, [getDeckId(deck)]));
    await settle();
    tablet.openCampaign(other.serverId);
    phone.setOnline(isSent);
    const mine = await upgrade(phone, deck);
    await settle();
    const theirs = { ...deck, uuid: 'theirs', xp: 5, previousDeckId: getDeckId(deck) };
    const row = { userId: 'ann', investigator: deck.investigator_code, previous_local_uuid: deck.uuid };
    for (const { serverId } of [id, other]) {
      send(InsertNextLocalDeckDocument, serverId, theirs, row);
      replace(serverId, { ...deck, nextDeckId: { uuid: 'theirs', local: true } });
    }
    phone.setOnline(true);
    await settle();
    expect(phone.state.decks.all[getDeckId(mine).uuid]).toMatchObject({ name: 'Deck (second upgrade)', xp: 3 });
    expect(phone.failures).toEqual([expect.stringContaining('second upgrade')]);
    expect([histories(id), histories(other)]).toEqual([[['Deck 0', 'Deck 5']], [['Deck 0', 'Deck 5']]]);
  });

  // Both changes start from two copies of '01016'. The tablet keeps these and adds '01017'; the
  // phone drops them and adds '01018'. Compared with the common start, the merge has to hold both
  // additions and the removal, and must not read the tablet's unchanged '01016' as a wish to keep
  // it.
  test.each([
    ['edit it', (changed: Deck) => Promise.resolve(changed), [['Tablet 0']]],
    ['edit it, and one upgrades it', (changed: Deck) => upgrade(tablet, changed), [['Tablet 0', 'Tablet 3']]],
  ])('when two devices %s offline, the cards of both are in its latest version', async (_, then, history) => {
    const [id, deck] = await world.sharedCampaign();
    for (const device of [phone, tablet]) device.setOnline(false);
    const change = (device: Device, slots: Slots, name?: string) =>
      device.dispatch(deckActions.saveDeckChanges(deck, { slots, name }));
    await then(await change(tablet, { '01016': 2, '01017': 1 }, 'Tablet'));
    await change(phone, { '01018': 2 });
    await settle();
    // The order matters: the tablet's version is stored first, and the phone has to merge its own
    // change into it, or into the upgrade made from it.
    for (const device of [tablet, phone]) {
      device.setOnline(true);
      await settle();
    }
    expect(histories(id)).toEqual(history);
    expect(latest(phone, id)).toMatchObject([{ deck: { slots: { '01017': 1, '01018': 2 } } }]);
    // toMatchObject ignores additional keys, so the missing card needs a check of its own.
    expect(latest(phone, id)[0]?.deck.slots).not.toHaveProperty('01016');
  });

  // The phone's upgrade was made with 3 xp before it knew of the tablet's change. When it is sent,
  // it has to take over the new card and deduct the 1 that was spent, which leaves 'Deck 2'.
  test('an upgrade brings along what another device has changed in the version before it', async () => {
    const [id, deck] = await world.sharedCampaign();
    phone.setOnline(false);
    await upgrade(phone, deck);
    await tablet.dispatch(deckActions.saveDeckChanges(deck, { slots: { '01016': 2, '01017': 1 }, spentXp: 1 }));
    await settle();
    phone.setOnline(true);
    await settle();
    expect(histories(id)).toEqual([['Deck 0', 'Deck 2']]);
    expect(latest(phone, id)).toMatchObject([{ deck: { slots: { '01016': 2, '01017': 1 } } }]);
  });

  test('a card that is sent while an upgrade is on its way goes into it, whatever gets lost', async () => {
    const [id, deck] = await world.sharedCampaign();
    // Each call replaces the faults of the one before and then lets the world run on, so the calls
    // below form successive phases. The last one, without names, lets everything through.
    const losing = async (...writes: string[]) => {
      world.backend.faultFor = (name) => (writes.includes(name) ? 'lost request' : undefined);
      await world.pass(10_000);
    };
    phone.setOnline(false);
    await phone.dispatch(deckActions.saveDeckChanges(deck, { slots: { '01016': 2, '01017': 1 } }));
    await upgrade(tablet, deck);
    // The earlier version names its upgrade before that has arrived.
    await losing('insertNextLocalDeck');
    phone.setOnline(true);
    await losing('insertNextLocalDeck', 'updateLocalDeck');
    await losing('updateLocalDeck');
    await losing();
    expect(histories(id)).toEqual([['Deck 0', 'Deck 3']]);
    expect(latest(friend, id)).toMatchObject([{ deck: { slots: { '01016': 2, '01017': 1 } } }]);
  });

  test('a card and an upgrade that waited follow an upgrade whose link was lost', async () => {
    const [id, deck] = await world.sharedCampaign();
    tablet.setOnline(false);
    await upgrade(phone, deck);
    await tablet.dispatch(deckActions.saveDeckChanges(deck, { slots: { '01016': 2, '01017': 1 } }));
    await upgrade(tablet, tablet.state.decks.all[getDeckId(deck).uuid] as Deck, 5);
    await settle();
    // Writes the first version back as it was before the upgrade, without nextDeckId. The
    // upgrade's row still exists, but the earlier version no longer points to it, so the tablet
    // has to find it in another way.
    replace(id.serverId, deck);
    tablet.setOnline(true);
    await settle();
    expect(histories(id)).toEqual([['Deck 0', 'Deck 3']]);
    expect(latest(friend, id)).toMatchObject([{ deck: { slots: { '01016': 2, '01017': 1 } } }]);
    // The tablet's card joins the phone's upgrade, but its own upgrade by 5 competes with that one
    // and is set apart.
    expect(tablet.failures).toEqual([expect.stringContaining('second upgrade')]);
  });

  test('an upgrade that has to be sent again keeps the cards that were there when it last asked', async () => {
    const [{ serverId }, deck] = await world.sharedCampaign();
    const { backend } = world;
    const rowOf = (local_uuid?: string) => backend.rows('campaign_deck', { local_uuid })[0];
    const slots: Slots = { ...deck.slots };
    // Each new card is named after the number of cards so far, so no two collide: with one card in
    // the deck, the first is 'card 1' and the next 'card 2'. slots keeps the running total that
    // the upgrade is expected to hold in the end.
    const addCardElsewhere = () => {
      const card = `card ${Object.keys(slots).length}`;
      slots[card] = 1;
      const there = rowOf(deck.uuid)?.content as Deck;
      replace(serverId, { ...there, slots: { ...there.slots, [card]: 1 } });
    };
    for (const device of world.devices) device.setOnline(false);
    const upgraded = await upgrade(phone, deck);
    // Without news it has to ask.
    backend.newsLag = 60_000;
    let sent = 0;
    backend.faultFor = (name) => {
      // As long as the upgrade isn't stored, each question about the deck finds one more card in
      // the earlier version. An upgrade built from an older answer would lack the newest ones.
      if (/^get(Campaign|DeckHistory|LatestLocalDeck)$/.test(name) && !rowOf(upgraded.uuid)) addCardElsewhere();
      // Counts the attempts; the first two are lost and the third gets through. The check that
      // more than two were made ensures that the repeated sending really took place.
      if (name === 'updateLocalDeck') sent += 1;
      return name === 'updateLocalDeck' && sent < 3 ? 'lost request' : undefined;
    };
    phone.setOnline(true);
    await world.pass(10_000);
    expect(sent).toBeGreaterThan(2);
    expect(rowOf(upgraded.uuid)).toMatchObject({ content: { slots } });
  });

  // Two decks for investigator '01001' are in the campaign, so removal has to go by the deck's id
  // and not by the investigator alone. When the friend leaves, the remaining deck disappears from
  // the campaign for the others as well.
  test("taking out one's own deck leaves a friend's for the same investigator, which goes when the friend leaves", async () => {
    const [id, deck] = await world.sharedCampaign();
    void friend.writer(id).addInvestigator('01001', getDeckId(await world.newDeck(friend, '01001')));
    await world.pass(10_000);
    void phone.writer(id).removeInvestigator('01001', getDeckId(deck));
    expect(latest(phone, id).map(({ owner }) => owner?.id)).toEqual(['bob']);
    await world.until(friend.dispatch(uploadActions.leaveCampaign(id)));
    expect([friend.campaigns(), views(friend)?.myDecks()]).toEqual([[], []]);
    await world.pass(10_000);
    expect(latest(phone, id)).toEqual([]);
  });

  // The mark is set as soon as the deck joins and is removed once the backend has stored it.
  // Offline there is no upload under way, so the deck must not appear to be uploading for as long
  // as the connection is missing.
  test('a deck that joins counts as uploading until the backend has it, but never offline', async () => {
    const [id] = await world.sharedCampaign();
    const uploading = () => phone.state.deckEdits.deck_uploads[id.campaignId];
    const join = async (code: string) =>
      void phone.writer(id).addInvestigator(code, getDeckId(await world.newDeck(phone, code)));
    await join('01002');
    expect(uploading()).toEqual(['01002']);
    await world.pass(10_000);
    expect(uploading()).toEqual([]);
    phone.setOnline(false);
    await join('01003');
    await world.pass(1);
    expect(uploading()).toEqual([]);
  });

  // The tablet acts on a version that only the phone had stored. Once the backend's rows are gone
  // nothing could be fetched any more, so the tablet has to save its own copy of all versions;
  // comparing the two stores as a whole proves that it did.
  test.each<[string, (id: CampaignId, deck: Deck) => Promise<void>]>([
    ['is taken out', (id, deck) => tablet.writer(id).removeInvestigator('01001', getDeckId(deck))],
    ['loses its campaign', (id) => tablet.dispatch(campaignActions.deleteCampaign(id))],
  ])('a deck that %s stays on the device, also if that never stored it', async (_, part) => {
    const [id, deck] = await world.sharedCampaign();
    const second = await upgrade(phone, deck);
    await settle();
    await world.until(part(id, second));
    await settle();
    expect(world.backend.rows('campaign_deck')).toEqual([]);
    expect(tablet.state.decks.all).toEqual(phone.state.decks.all);
  });

  // isNew makes the upgrade while offline, so the backend never had it when it is deleted. all
  // decides between the last version alone, which leaves the first one, and the whole deck, which
  // leaves nothing.
  test.each([
    ['last version', false, false],
    ['last version, made offline too,', true, false],
    ['whole deck', false, true],
    ['whole deck, with a version made offline,', true, true],
  ])('the %s that is deleted offline is gone at once and for good', async (_, isNew, all) => {
    const [id, deck] = await world.sharedCampaign();
    if (isNew) phone.setOnline(false);
    const second = await upgrade(phone, deck);
    await settle();
    phone.setOnline(false);
    await phone.dispatch(deckActions.deleteDeck(getDeckId(second), all));
    const left = all ? [] : [deck.uuid];
    // The first round covers the device's own store while offline; the second lets the backend's
    // state come in, which must not restore what was deleted.
    for (const isOnline of [false, true]) {
      phone.setOnline(isOnline);
      await settle();
      expect(Object.keys(phone.state.decks.all)).toEqual(left);
    }
    expect(latest(friend, id).map((model) => model.id.uuid)).toEqual(left);
  });

  test.each([
    ['deletes the campaign', 'open', (id: Required<CampaignId>) => phone.dispatch(campaignActions.deleteCampaign(id))],
    [
      'deletes the campaign',
      'getMyCampaigns',
      (id: Required<CampaignId>) => phone.dispatch(campaignActions.deleteCampaign(id)),
    ],
    ['removes the player', 'open', (id: Required<CampaignId>) => world.share(phone, id, 'bob', 'revoke')],
    ['removes the player', 'getMyDecks', (id: Required<CampaignId>) => world.share(phone, id, 'bob', 'revoke')],
  ])("when a friend %s, the player's decks stay on all their devices (%s)", async (_, news, part) => {
    const [id] = await world.sharedCampaign();
    // The tablet becomes the player's second device, one that has never stored the player's decks
    // itself.
    tablet.signIn('bob');
    const deck = await world.newDeck(friend, '01002');
    void friend.writer(id).addInvestigator('01002', getDeckId(deck));
    await settle();
    const second = await upgrade(friend, deck);
    await settle();
    if (news === 'open') tablet.openCampaign(id.serverId);
    await settle();
    await world.until(part(id));
    const { reads, userId = '' } = tablet.connection ?? {};
    // Without the campaign open, the tablet can only notice the loss from a list, so the named one
    // is requested explicitly.
    if (news !== 'open') reads?.demand(news as 'getMyDecks', { userId })();
    await settle();
    expect(latest(phone, id).filter(({ owner }) => owner?.id === 'bob')).toEqual([]);
    for (const device of [tablet, friend]) {
      const all = getMyDecksState(device.state).myDecks.map((model) => model.id.uuid);
      expect(all).toContain(getDeckId(second).uuid);
    }
    expect(tablet.state.decks.all).toEqual(friend.state.decks.all);
  });

  // The phone is offline while the account is deleted and learns of it on its return. It must end
  // up signed out, with its waiting edit dropped and without a message, since there is no campaign
  // left to send it to.
  test('decks stay on all devices when their account is deleted on one, which signs the others out', async () => {
    const [id, deck] = await world.sharedCampaign();
    const second = await upgrade(phone, deck);
    await settle();
    for (const device of [phone, tablet]) {
      device.setOnline(false);
      void device.writer(id).set('name', 'Waiting');
    }
    tablet.setOnline(true);
    // keepDecks runs before the deletion, while the tablet still has access to the upgrade that
    // only the phone had stored. The fallback to a rejected promise makes the test fail if there
    // is no connection, instead of skipping the step.
    await world.until(tablet.connection?.keepDecks() ?? Promise.reject());
    await world.until(tablet.connection?.call('social-deleteAccount', {}) ?? Promise.reject());
    phone.setOnline(true);
    await settle();
    expect([phone.user, phone.state.trackedQueries.ids, phone.failures]).toEqual([undefined, [], []]);
    expect(tablet.state.decks.all).toEqual(phone.state.decks.all);
    expect(Object.keys(tablet.state.decks.all)).toEqual([deck.uuid, second.uuid]);
  });

  // The campaign's copy has to change its identity in place. The expected id takes its number from
  // the website's deck, its user from user_id and its uuid from the number written as text.
  test('a local deck that became one of the deck website stays in its campaign', async () => {
    const [id, deck] = await world.sharedCampaign();
    await world.until(phone.connection?.reportLocalDeckUpload(deck.uuid ?? '', 42) ?? Promise.reject());
    phone.connection?.decks.saved(websiteDeck(42));
    await world.pass(10_000);
    const moved = [{ id: { id: 42, vodarozer_user: 9, local: false, uuid: '42' }, name: 'v42' }];
    expect([latest(friend, id), views(phone)?.myDecks()]).toMatchObject([moved, moved]);
  });

  test("the deck website's list adds new versions to every campaign, rewrites only what changed, and deletes what is gone", async () => {
    const linkTo = (id: number) => getDeckId(websiteDeck(id));
    const v1 = websiteDeck(1, { nextDeckId: linkTo(2) });
    const v2 = websiteDeck(2, { previousDeckId: linkTo(1) });
    const v3 = websiteDeck(3, { previousDeckId: linkTo(2) });
    phone.dispatch({ type: 'SET_MY_DECKS', decks: [v1, v2], timestamp: new Date() });
    for (const _ of 'ab') await world.upload(phone, world.newCampaign(phone, [linkTo(1)]));
    // Returns just the writes that this one synchronisation issued, each with the deck's number,
    // so that unneeded writes show up as well as missing ones.
    const sync = async (decks: Deck[]) => {
      const before = phone.issued.length;
      await world.until(phone.connection?.syncCampaignDecksFromVodarozER(() => decks) ?? Promise.reject());
      await world.pass(10_000);
      return phone.issued.slice(before).map(({ name, variables }) => `${name} ${variables.vodarozer_id}`);
    };
    // The deck is in two campaigns, and each write is expected once for each, grouped by write.
    const twice = (...writes: string[]) => writes.flatMap((write) => [write, write]);
    expect(await sync([v1, v2])).toEqual([]);
    // Version 2 is rewritten because it now links to 3, and 3 is added; version 1 hasn't changed
    // and must not be sent.
    expect(await sync([v1, { ...v2, nextDeckId: linkTo(3) }, v3])).toEqual(
      twice('updateVodarozErDeck 2', 'insertNextVodarozErDeck 3'),
    );
    expect(phone.state.decks.syncedDecks?.[3]?.campaignId).toHaveLength(2);
    // An empty list must not be read as the deletion of all decks.
    expect(await sync([])).toEqual([]);
    // With version 3 gone from the list, it is deleted and version 2 loses its link, which makes 2
    // the latest again in both campaigns.
    expect(await sync([v1, v2])).toEqual(twice('updateVodarozErDeck 2', 'deleteVodarozErDeck 3'));
    expect(
      views(phone)
        ?.myDecks()
        .map(({ name }) => name),
    ).toEqual(['v2', 'v2']);
  });

  test("an upgrade that ends while the campaigns are held against the website's list stays in them", async () => {
    const linkTo = (id: number) => getDeckId(websiteDeck(id));
    const v2 = websiteDeck(2, { previousDeckId: linkTo(1) });
    phone.dispatch({ type: 'SET_MY_DECKS', decks: [websiteDeck(1)], timestamp: new Date() });
    await world.upload(phone, world.newCampaign(phone, [linkTo(1)]));
    // Passed as a function so that the list can be read again from the store during the
    // synchronisation, not only as it was at the start.
    const listed = () => getVodarozErDecks(phone.state)[0];
    // Deliberately not awaited yet: the upgrade has to arrive while this is running. If the sync
    // went by the first list alone, version 2 would look like a deck that is gone from the
    // website.
    const syncing = phone.connection?.syncCampaignDecksFromVodarozER(listed) ?? Promise.reject();
    phone.dispatch({ type: 'NEW_DECK_AVAILABLE', id: linkTo(2), deck: v2 });
    phone.connection?.decks.upgraded(v2);
    await world.until(syncing);
    await world.pass(10_000);
    expect(views(phone)?.myDecks()).toMatchObject([{ name: 'v2' }]);
  });

  // The expected digest is a constant, so any change to how the text is put together, even to the
  // order of its parts, makes this fail. Hashes that are already stored would no longer match such
  // a text.
  test('the hash of a version is that of its text without the count of scenarios', () => {
    const uuid = '11111111-2222-4333-8444-555555555555';
    const slots = { '01006': 1, '01016': 2 };
    const deck = {
      uuid,
      name: 'Test',
      investigator_code: '01001',
      slots,
      meta: {},
      taboo_id: undefined,
      local: true,
      version: '0.1',
      scenarioCount: 2,
    };
    expect(createHash('sha1').update(hashedText(deck)).digest('hex')).toBe('fd95b99d26a755c6e1d732c773fc392a0cdfe789');
  });
});
