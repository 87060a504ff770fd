/*
 * Runs two app stores, phone and tablet, against one TestWebsite and checks that neither loses the
 * other's work when both edit, upgrade, upload or delete the same decks. device() builds a store
 * and signs it in, which gives it its first list; after that it hears of the other's changes
 * through its own requests, or because a test dispatches them. Overlaps and broken connections are
 * staged on the shared website: `instead` steps into single requests, loseAnswer() drops an
 * answer, and heal() ends that again. The results are read from the website's decks and from the
 * stores.
 */
import { editedValues, getPendingEdits } from '@/deck/edits';
import { type Deck, getDeckId, type Slots } from '@/model/deck';
import { OAUTH_SITE } from '@/platform/buildSettings';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { json, TestWebsite } from '../../../../test/deckWebsite';
import { createAppStore, type Thunk } from '../../store/createStore';
import { deckActions } from '../deckActions';
import { deckEditActions } from '../deckEditActions';
import { DeckMovedOn } from '../movedOn';
import { login } from './actions';

/** Two devices of one user, each with the list of decks that it loaded at first, around the local backend's website. */

vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));

const website = new TestWebsite();
const ID = { uuid: '1001', local: false, id: 1001, vodarozer_user: 9 };
const mine = { name: 'Mine', investigatorCode: '01001', slots: { '01006': 1 } };
const onWebsite = (id = 1001) => website.decks.find(id);

/**
 * `disk` is what outlives a store. Calls without it get a map each, so phone and tablet share
 * nothing but the website; two calls with the same map are one device before and after a restart.
 */
async function device(disk = new Map<string, string>()) {
  const { store, persistor } = createAppStore(memoryKeyValue(disk));
  await persistor.restored;
  await store.dispatch(login());
  const deck = (id = 1001) => store.getState().decks.all[id] as Deck;
  const edits = () => store.getState().deckEdits.edits[1001];
  return {
    store,
    flush: persistor.flush,
    deck,
    edits,
    open: () => store.dispatch(deckEditActions.startDeckEdit(ID, deck(), true)),
    /** As the deck's screen does. */
    save: () => {
      // Read anew at each save, so that a second save() after a failed one takes the working copy
      // as it stands by then.
      const open = edits();
      if (!open) throw new Error('No deck is open.');
      return store.dispatch(deckActions.saveDeckChanges(deck(), editedValues(open), open.saved));
    },
  };
}
let phone: Awaited<ReturnType<typeof device>>;
let tablet: typeof phone;
beforeEach(async () => {
  [phone, tablet] = [await device(), await device()];
});

test('a save keeps what the other device has changed meanwhile', async () => {
  phone.open();
  tablet.open();
  phone.store.dispatch(deckEditActions.setDeckSlot(ID, '01006', 0));
  phone.store.dispatch(deckEditActions.updateDeckEdits(ID, { nameChange: 'Renamed' }));
  await phone.save();
  tablet.store.dispatch(deckEditActions.setDeckSlot(ID, '01093', 2));
  await tablet.save();
  // The phone has not loaded the deck since its own save, so its copy still lacks the tablet's two
  // 01093. A save of the tags alone must not take them off the website.
  await phone.store.dispatch(deckActions.saveDeckChanges(phone.deck(), { tags: 'solo' }));
  const { name, slots, tags } = onWebsite() ?? {};
  expect({ name, tags, removed: slots?.['01006'], added: slots?.['01093'] }).toEqual({
    name: 'Renamed',
    tags: 'solo',
    removed: undefined,
    added: 2,
  });
  // The phone's last save changed only the tags, yet its stored deck must now show the tablet's
  // cards too.
  expect([phone.deck().slots, tablet.deck().slots]).toEqual([slots, slots]);
});

test('a save that another one overtakes is made good', async () => {
  phone.open();
  phone.store.dispatch(deckEditActions.setDeckSlot(ID, '01006', 0));
  phone.store.dispatch(deckEditActions.updateDeckEdits(ID, { nameChange: 'Mine' }));
  const loadedElsewhere = onWebsite();
  if (!loadedElsewhere) throw new Error('The website has no deck.');
  // Copied before the phone saves, so these slots still hold 01006 and lack only 01007, as on a
  // device that loaded the deck earlier.
  const { '01007': _, ...slots } = loadedElsewhere.slots;
  let loads = 0;
  // Returning undefined lets a request go on to the website; any other value takes the place of
  // its answer.
  website.instead = (path) => {
    // when the phone has saved and looks at what is stored
    if (path.includes('deck/load') && ++loads === 2) {
      website.decks.save(loadedElsewhere, new URLSearchParams({ name: 'Theirs', slots: JSON.stringify(slots) }));
    }
    return undefined;
  };
  await phone.save();
  const { '01006': __, ...both } = slots;
  // Both sides set the name, and the later write stands. The removal of 01006, which the other
  // write undid without meaning to, is made again, so both cards are gone.
  expect(onWebsite()).toMatchObject({ name: 'Theirs' });
  expect([onWebsite()?.slots, phone.deck().slots]).toEqual([both, both]);
});

test.each([
  ['some of it', { '01093': 0, '01094': 1, '01006': 1 }, true, { '01006': 1, '01090': 1, '01094': 1 }],
  ['all of it', { '01090': 0, '01093': 0, '01006': 1 }, true, { '01006': 1 }],
  ['nothing', {}, false, { '01090': 1, '01093': 1 }],
])('saves without an answer are saved again with %s taken back', async (_, changes, arrives, left) => {
  const set = (slots: Slots) => {
    for (const [code, count] of Object.entries(slots))
      phone.store.dispatch(deckEditActions.setDeckSlot(ID, code, count));
  };
  phone.open();
  // The third save changes nothing further, so it repeats what the second one left open. The
  // website may by then have taken in none or all of this, and the phone can't tell which.
  const saves: Slots[] = [{ '01090': 1 }, { '01093': 1, '01006': 0 }, {}];
  for (const slots of saves) {
    set(slots);
    if (arrives) website.loseAnswer('deck/save', true);
    else website.answer('deck/save', () => Promise.reject(new TypeError('Failed to fetch')));
    await expect(phone.save()).rejects.toThrow("can't be reached");
    website.heal();
  }
  set(changes);
  const edits = phone.edits();
  // With "all of it" the working copy is back at the slots it was opened with, but the website
  // already has 01090 and lacks 01006. If this counted as no change, nobody could save the way
  // back.
  expect(edits && getPendingEdits(edits).hasPendingEdits).toBe(true);
  await phone.save();
  const { '01006': a, '01090': b, '01093': c, '01094': d } = onWebsite()?.slots ?? {};
  // toEqual treats undefined like a missing key, so a row of the table leaves out the cards that
  // must be gone. In "some of it" that is 01093, added by the second save and taken back
  // afterwards.
  expect({ '01006': a, '01090': b, '01093': c, '01094': d }).toEqual(left);
  expect(phone.edits()?.unanswered).toBeUndefined();
});

test('a save whose answer was lost leaves what the other device has changed, also the second time', async () => {
  phone.open();
  tablet.open();
  phone.store.dispatch(deckEditActions.setDeckSlot(ID, '01006', 0));
  tablet.store.dispatch(deckEditActions.setDeckSlot(ID, '01093', 2));
  await tablet.save();
  website.loseAnswer('deck/save', true);
  await expect(phone.save()).rejects.toThrow("can't be reached");
  website.heal();
  // The website already lacks 01006 and holds two 01093 that the phone has never seen. Sending the
  // phone's slots as they are would drop those two.
  await phone.save();
  expect([onWebsite()?.slots['01006'], onWebsite()?.slots['01093']]).toEqual([undefined, 2]);
});

test('who discards a change after its save lost the answer sees what arrived', async () => {
  phone.open();
  phone.store.dispatch(deckEditActions.setDeckSlot(ID, '01006', 0));
  website.loseAnswer('deck/save', true);
  await expect(phone.save()).rejects.toThrow("can't be reached");
  website.heal();
  phone.store.dispatch(deckEditActions.finishDeckEdit(ID));
  // Ending the edit starts the loading by itself, and nothing returned here could be awaited,
  // hence the polling.
  await vi.waitFor(() => expect(phone.deck().slots).toEqual(onWebsite()?.slots));
  // Equal slots alone would also fit a website that had gone back to the old deck; this shows that
  // the removal did arrive.
  expect(phone.deck().slots['01006']).toBeUndefined();
});

test.each<[string, (deck: Deck) => Thunk<Promise<unknown>>, string | undefined]>([
  ['upgraded', (deck: Deck) => deckActions.saveDeckUpgrade(deck, 3, {}), '1003'],
  ['deleted', () => deckActions.deleteDeck(ID, true), undefined],
])('edits of a deck that was %s elsewhere can be saved as a new one', async (_, change, latest) => {
  tablet.open();
  tablet.store.dispatch(deckEditActions.setDeckSlot(ID, '01093', 2));
  await phone.store.dispatch(change(phone.deck()));
  // Caught as a value, because both its class and its `latest` are checked. If the save succeeded,
  // the class check would fail.
  const failure = await tablet.save().catch((error: unknown) => error);
  expect(failure).toBeInstanceOf(DeckMovedOn);
  expect((failure as DeckMovedOn).latest?.uuid).toBe(latest);
  // its list is new, and the working copy still there
  expect(tablet.deck()?.nextDeckId?.uuid).toBe(latest);
  const edits = tablet.edits();
  const made = edits && (await tablet.store.dispatch(deckActions.saveEditsAsNewDeck(edits)));
  expect(made).toMatchObject({ user_id: 9, name: 'Night Shift', tags: 'guardian solo', slots: { '01093': 2 } });
  // The new deck needs the whole working copy, not just the 01093 that was changed, as there is no
  // older version to merge it with.
  expect(onWebsite(made?.id)?.slots).toEqual(edits?.slots);
});

test('a deck that both devices upgrade in turn is listed once, and a deleted upgrade can be made anew', async () => {
  const upgrade = (on: typeof phone, deck: Deck) => on.store.dispatch(deckActions.saveDeckUpgrade(deck, 1, {}));
  // Decks without a next version, in ascending order of id, since object keys that look like
  // integers are listed that way.
  const latest = ({ store }: typeof phone) =>
    Object.values(store.getState().decks.all).flatMap(({ id, nextDeckId }) => (nextDeckId ? [] : id));
  // a campaign tells each device of the other's version
  const second = await upgrade(phone, phone.deck());
  // The tablet has never loaded `second`; it gets the deck as an argument and must still link its
  // own upgrade into the chain.
  const third = await upgrade(tablet, second);
  const fourth = await upgrade(phone, third);
  expect([latest(tablet), latest(phone)]).toEqual([
    [1002, third.id],
    [1002, fourth.id],
  ]);
  // Loads the phone's fourth version behind the third. Once the phone has deleted it, the tablet's
  // stored chain points to a deck that is gone.
  await tablet.store.dispatch(deckActions.fetchPrivateDeck(getDeckId(third)));
  await phone.store.dispatch(deckActions.deleteDeck(getDeckId(fourth), false));
  // That stale link must not pass for an upgrade already made: a new deck has to come out, listed
  // once beside 1002.
  const again = await upgrade(tablet, third);
  expect(latest(tablet)).toEqual([1002, again.id]);
});

test('an upgrade that a browser sends again, which is refused, is the one that was asked for', async () => {
  let sent = false;
  website.instead = (path) => {
    const { options } = website.sent.at(-1) ?? {};
    // `sent` keeps the two repeated requests below from being caught here again, which would never
    // end.
    if (sent || !path.includes('deck/upgrade')) return undefined;
    sent = true;
    const send = () => fetch(`${OAUTH_SITE}${path}`, options);
    // The app gets only the second answer, the refusal, although the first request has made the
    // upgrade.
    return () => send().then(send);
  };
  const { id } = await phone.store.dispatch(deckActions.saveDeckUpgrade(phone.deck(), 3, {}));
  expect([onWebsite()?.next_deck, phone.deck().nextDeckId?.id]).toEqual([id, id]);
});

test('a save that an upgrade prevents says so, also when the new list can’t be had', async () => {
  tablet.open();
  const { id } = await phone.store.dispatch(deckActions.saveDeckUpgrade(phone.deck(), 3, {}));
  // The new list can't tell the tablet about the upgrade here, so `latest` has to come from
  // somewhere other than that list.
  website.answer('decks', json({}, 503));
  await expect(tablet.save()).rejects.toMatchObject({ latest: { id } });
});

test('a deck that both devices upload at nearly the same time is on the website once', async () => {
  const local = await phone.store.dispatch(deckActions.saveNewDeck({ ...mine, tags: 'solo' }));
  // Gives the tablet the same local deck under the same id, without any upload.
  tablet.store.dispatch({ type: 'NEW_DECK_AVAILABLE', id: getDeckId(local), deck: local });
  const first = phone.store.dispatch(deckActions.uploadLocalDeck(local));
  // The first upload is not awaited: 200 ms later the second one starts while the first may still
  // be under way.
  await new Promise((done) => setTimeout(done, 200));
  const { id } = await tablet.store.dispatch(deckActions.uploadLocalDeck(local));
  // An array in toMatchObject must also match in length, so this allows exactly one deck of that
  // name.
  expect(website.decks.all.filter(({ name }) => name === 'Mine')).toMatchObject([{ id, slots: mine.slots }]);
  expect((await first).id).toBe(id);
});

test('of two devices that upload a deck, the later one waits for the first', async () => {
  const local = await phone.store.dispatch(deckActions.saveNewDeck({ ...mine, tags: 'solo' }));
  tablet.store.dispatch({ type: 'NEW_DECK_AVAILABLE', id: getDeckId(local), deck: local });
  const onSite = () => website.decks.all.filter(({ name }) => name === 'Mine').map(({ id }) => id);
  let held = false;
  website.instead = (path) => {
    const { options } = website.sent.at(-1) ?? {};
    if (held || !path.includes('deck/save')) return undefined;
    held = true;
    // Holds back the phone's save for two seconds. Its deck exists by then but is empty, so the
    // tablet finds a twin with other content and has to look again instead of keeping its own.
    return () => new Promise((done) => setTimeout(done, 2000)).then(() => fetch(`${OAUTH_SITE}${path}`, options));
  };
  const first = phone.store.dispatch(deckActions.uploadLocalDeck(local));
  // From here on the phone's deck is on the website, and it is the only one that onSite() can
  // find.
  await vi.waitFor(() => expect(held).toBe(true));
  const [id] = onSite();
  const second = await tablet.store.dispatch(deckActions.uploadLocalDeck(local));
  // The tablet gives up the deck it made and goes on with the phone's earlier one.
  expect([(await first).id, second.id, onSite()]).toEqual([id, id, [id]]);
});

test.each(['', 'deck/save'])(
  'an upload leaves what another device changes meanwhile, lost answer: "%s"',
  async (lost) => {
    const local = await phone.store.dispatch(
      deckActions.saveNewDeck({ ...mine, description: 'My plan', tags: 'solo' }),
    );
    const upload = () => phone.store.dispatch(deckActions.uploadLocalDeck(local));
    // Cards in the slots show that the upload has got past making the empty deck and has saved its
    // content.
    const onSite = () => website.decks.all.find(({ name, slots }) => name === 'Mine' && Object.keys(slots).length);
    if (lost) website.loseAnswer(lost, true);
    // The failure is expected in the case with a lost answer; the catch keeps it from counting as
    // an unhandled rejection.
    const first = upload().catch(() => {});
    const there = await vi.waitFor(() => onSite() ?? Promise.reject());
    // heal() must wait until this upload has failed, or the website could answer it after all.
    if (lost) await first;
    website.heal();
    const theirs = { name: 'Theirs', description_md: 'Their plan', side: '{"01017":1}' };
    website.decks.save(there, new URLSearchParams(theirs));
    // After a lost answer the second upload starts from the unchanged local deck, named "Mine". It
    // has to find the deck it filled before and leave the other device's name, description and
    // side deck there.
    const deck = lost ? await upload() : await first;
    expect(deck).toMatchObject({ id: there.id, name: 'Theirs', description_md: 'Their plan', tags: 'solo' });
    expect(deck).toMatchObject({ sideSlots: { '01017': 1 } });
  },
);

test.each([
  ['which a browser makes by repeating a lost request, goes', false],
  ['that the other device fills within a minute, stays', true],
])('an empty second deck %s', async (_, isFilled) => {
  // Only the timers are faked, so the decks get real creation times. With shouldAdvanceTime the
  // fake clock also moves along with the real one, which lets ordinary waits end.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  const pause = () => new Promise((done) => setTimeout(done, 1000));
  let second = 0;
  website.instead = (path) => {
    if (!path.includes('deck/new')) return undefined;
    // Made just before the app's own request goes through, so the website has two empty decks of
    // the same name and nearly the same age.
    second = website.decks.create(new URLSearchParams({ investigator: mine.investigatorCode, name: 'Twice' }));
    return undefined;
  };
  const { id } = await phone.store.dispatch(deckActions.saveNewDeck({ ...mine, name: 'Twice' }, false));
  // Time for the first look at the list, after which removeRepeats() waits its minute.
  await pause();
  await vi.advanceTimersByTimeAsync(50_000);
  const there = onWebsite(second);
  // About 51 seconds have passed, so the second look is still to come and must find the deck
  // filled.
  if (there && isFilled) website.decks.save(there, new URLSearchParams({ slots: '{"01006":1}' }));
  // Now about 66 seconds, past the minute; the pause after it leaves time for the second look and
  // a deletion.
  await vi.advanceTimersByTimeAsync(15_000);
  await pause();
  vi.useRealTimers();
  const left = website.decks.all.filter(({ name }) => name === 'Twice').map((deck) => deck.id);
  expect(left.sort()).toEqual(isFilled ? [second, id] : [id]);
});

test.each(['deck/new', 'deck/save'])(
  'an upload goes on after a lost answer to %s, a restart and a change',
  async (step) => {
    const disk = new Map<string, string>();
    const before = await device(disk);
    const local = await before.store.dispatch(deckActions.saveNewDeck(mine));
    website.loseAnswer(step, true);
    await expect(before.store.dispatch(deckActions.uploadLocalDeck(local))).rejects.toThrow("can't be reached");
    // The half-done upload must be on the disk before another store is restored from it.
    await before.flush();
    website.heal();

    // which also shows the half-made deck in its list
    const { store } = await device(disk);
    const changes = { name: 'Changed', slots: { '01007': 2 }, description: 'My plan' };
    const changed = await store.dispatch(deckActions.saveDeckChanges(local, changes));
    const { id } = await store.dispatch(deckActions.uploadLocalDeck(changed));
    const { description, ...fields } = changes;
    // The first two decks were there from the start. One single deck may follow, with the changed
    // values, even where the lost save had already brought the old ones.
    expect(website.decks.all.slice(2)).toMatchObject([{ id, ...fields, description_md: description }]);
    // The local deck's own key is gone: the upload has replaced it in the store.
    expect(Object.keys(store.getState().decks.all)).toEqual(['1001', '1002', `${id}`]);
  },
);
