/*
 * Runs the account, campaign and deck hooks against a simulated world of devices and one backend,
 * which is built before each test and ended after it. A test renders hooks on a device through
 * `show` or `showing`, changes something there or on another device, lets the world's time pass
 * and looks at what the hook returns. The phone belongs to ann and the third device to her friend
 * bob.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { type Deck, getDeckId } from '@/model/deck';
import type { Device } from '../../../test/sync/device';
import { World } from '../../../test/sync/world';
import { campaignActions } from '../campaigns/campaignActions';
import {
  isLeftOver,
  useCampaign,
  useCampaignDeleted,
  useCampaignGuideState,
  useCampaignId,
  useCampaigns,
  useCampaignsRefresh,
} from '../campaigns/campaigns';
import { deckActions } from '../decks/deckActions';
import { useDeckEdits } from '../decks/deckEdits';
import { useCampaignDeck, useDeck, useDeckHistory, useDeckToCampaignMap, useMyDecks } from '../decks/decks';
import { useLanguage } from '../settings/LanguageContext';
import { LanguageProvider } from '../settings/LanguageProvider';
import { DozovozOrareAuthContext } from './AuthContext';
import { useBackendReady } from './session';

let world: World;
beforeEach(async () => {
  world = await new World().start();
});
afterEach(() => world.end());

/**
 * Time passes inside `act`, so that state changes set off by timers and answers have reached the
 * rendered hooks before the next expectation.
 */
const pass = (ms: number) => act(() => world.pass(ms));

/**
 * Renders a hook with the device's own store and user. The context value reads `device.user` at
 * render time and nothing watches it, so a test that changes the user must call `rerender` for the
 * hooks to see the new one.
 */
function showing<T>(device: Device, hook: () => T) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={device.app.store}>
      <DozovozOrareAuthContext value={{ userId: device.user, loading: false, vodarozEr: false }}>
        <LanguageProvider>{children}</LanguageProvider>
      </DozovozOrareAuthContext>
    </Provider>
  );
  return renderHook(hook, { wrapper });
}

const show = <T,>(device: Device, hook: () => T) => showing(device, hook).result;

test('a screen follows its campaign through the upload without a gap, and then what a friend does', async () => {
  const [phone, , friend] = world.devices;
  const local = world.newCampaign(phone);
  // Collects the name seen in every render, not just the last. A single render without the
  // campaign during the upload would add undefined and break the comparison with Night and Dawn; a
  // set keeps the order in which its values first came.
  const names = new Set<string | undefined>();
  const screen = show(phone, () => {
    const [id] = useCampaignId(local);
    const campaign = useCampaign(id);
    names.add(campaign?.name);
    return { id, campaign, guide: useCampaignGuideState(id), list: useCampaigns() };
  });
  const id = await act(() => world.upload(phone, local));
  expect(screen.current).toMatchObject({ id, campaign: { remote: true }, list: [{ id }] });

  await act(() => world.until(world.share(phone, id, 'bob', 'grant')));
  void friend.writer(id).set('name', 'Dawn');
  await pass(5000);
  expect([...names]).toEqual(['Night', 'Dawn']);

  // The guide is computed again for every new model.
  act(() => void phone.writer(id).set('name', 'Dusk'));
  // Taken right after the local change to Dusk. The same object five seconds later shows that the
  // backend's answer to that write made no new model.
  const { guide } = screen.current;
  await pass(5000);
  expect(screen.current.guide).toBe(guide);
});

test('a campaign that was open at a sign-out writes nothing back, and closes', async () => {
  const [phone] = world.devices;
  const [id] = await world.sharedCampaign();
  const close = vi.fn();
  const { result, rerender } = showing(phone, () => {
    const campaign = useCampaign(id);
    useCampaignDeleted(campaign, close);
    return campaign;
  });
  // Answers whether the campaign on screen is left over, and how often the screen has been closed
  // so far. Signing out gives true and 1; ann's return makes the campaign hers again, with no
  // further close; eve's sign-in leaves it over once more, and the total becomes 2.
  const afterSignIn = async (user: string | undefined) => {
    act(() => phone.signIn(user));
    rerender();
    await pass(5000);
    return [result.current && phone.dispatch(isLeftOver(result.current)), close.mock.calls.length];
  };
  expect(await afterSignIn(undefined)).toEqual([true, 1]);
  expect(await afterSignIn('ann')).toEqual([false, 1]);
  expect(await afterSignIn('eve')).toEqual([true, 2]);
});

test('an invited friend sees the campaign while the list is open', async () => {
  const [phone, , friend] = world.devices;
  const id = await world.upload(phone, world.newCampaign(phone));
  const list = show(friend, () => {
    useCampaignsRefresh(true);
    return useCampaigns().length;
  });
  // The list has settled as empty before the invitation. Afterwards it is still 0, since nothing
  // announces the new campaign to it; the 40 seconds below are longer than the 30-second refresh
  // period in `session.ts`, so a refresh falls within them.
  await pass(10_000);
  await act(() => world.until(world.share(phone, id, 'bob', 'grant')));
  expect(list.current).toBe(0);
  await pass(40_000);
  expect(list.current).toBe(1);
});

test('a deck is no longer listed with an uploaded campaign that another device has deleted', async () => {
  const [phone, tablet] = world.devices;
  const [id, deck] = await world.sharedCampaign();
  const screen = show(phone, () => [useMyDecks().myDecks.map((item) => item.campaign_id), useDeckToCampaignMap()]);
  expect(screen.current).toMatchObject([[id], { [getDeckId(deck).uuid]: { name: 'Night' } }]);
  await act(() => world.until(tablet.dispatch(campaignActions.deleteCampaign(id))));
  await pass(5000);
  // The deck itself stays in the list, now with no campaign id, and the map from decks to
  // campaigns is empty.
  expect(screen.current).toEqual([[undefined], {}]);
});

test('Spanish narration is for accounts with its flag', async () => {
  const [phone, , friend] = world.devices;
  // Only ann gets the flag, while both devices choose Spanish below, so the flag alone accounts
  // for the different results.
  world.backend.services.engine.administer((rows) => rows.insert('user_flag', { user_id: 'ann', flag: 'es_mrl' }));
  const screens = [phone, friend].map((device) => {
    device.dispatch({ type: 'SET_AUDIO_LANGUAGE_CHOICE', choiceLang: 'es' });
    return show(device, () => useLanguage().audioLang);
  });
  await pass(5000);
  expect(screens.map(({ current }) => current)).toEqual(['es', undefined]);
});

test("a friend's deck opens with its history, and can't be edited", async () => {
  const [phone, , friend] = world.devices;
  const [, first] = await world.sharedCampaign();
  // Two upgrades in a row make a chain of three decks, and `id` is that of the last one. That is
  // why both devices expect a history of 3.
  const second = await phone.dispatch(deckActions.saveDeckUpgrade(first, 1, {}));
  const id = getDeckId(await phone.dispatch(deckActions.saveDeckUpgrade(second, 1, {})));
  // No hook is rendered yet, so this needs no `act`. It gives the upgrades time to get to the
  // backend before the friend's screen asks for them.
  await world.pass(10_000);
  const screens = [phone, friend].map((device) =>
    show(device, () => [useDeckEdits(id, useDeck(id))?.editable, useDeckHistory(id)[0].length]),
  );
  await pass(5000);
  expect(screens.map(({ current }) => current)).toEqual([
    [true, 3],
    [false, 3],
  ]);
});

test('of two copies of a deck the one changed later is shown, and the list has it once', async () => {
  const [phone, tablet] = world.devices;
  const [, deck] = await world.sharedCampaign();
  const rename = (device: Device, name: string) =>
    act(() => device.dispatch(deckActions.saveDeckChanges(deck, { name })));
  const screen = show(phone, () => ({ deck: useDeck(getDeckId(deck))?.deck as Deck, list: useMyDecks().myDecks }));
  await act(() => world.newDeck(phone, '01002'));
  // Keeps the times of the two changes apart: the new deck comes first, the rename a second later,
  // and the renamed deck is expected at the head of the list.
  await pass(1000);
  await rename(tablet, 'From the tablet');
  await pass(5000);
  expect(screen.current.deck.name).toBe('From the tablet');
  expect(screen.current.list.map(({ name }) => name)).toEqual(['From the tablet', 'Deck']);

  // This rename happens while nobody is signed in, so the phone's copy is now newer than the
  // backend's. After ann signs in again it must win over the earlier name from the tablet.
  act(() => phone.signIn(undefined));
  await rename(phone, 'Signed out');
  act(() => phone.signIn('ann'));
  await pass(5000);
  expect(screen.current.deck.name).toBe('Signed out');
});

test('an open deck of the deck website shows what another device has saved there, and then what the website lists', async () => {
  const [phone, tablet] = world.devices;
  // The day sets both the update date and the number of copies of one card: `version(2, …)` is
  // dated 2026-01-02 and has 2 copies. Name and slots together thus show that a whole version has
  // arrived, not just its name.
  const version = (day: number, name: string): Deck => {
    const times = { date_creation: '2026-01-01', date_update: `2026-01-0${day}` };
    return { id: 1, user_id: 9, investigator_code: '01001', name, slots: { '01016': day }, ...times };
  };
  const list = (deck: Deck) => phone.dispatch({ type: 'SET_MY_DECKS', decks: [deck], timestamp: new Date() });
  const id = getDeckId(version(1, 'Listed'));
  list(version(1, 'Listed'));
  const { serverId } = await world.upload(phone, world.newCampaign(phone, [id]));
  const screen = show(phone, () => {
    const edits = useDeckEdits(id, useDeck(id));
    return [edits?.saved.name, edits?.slots['01016'], useCampaignDeck(id, { campaignId: '', serverId })?.name];
  });
  expect(screen.current).toEqual(['Listed', 1, 'Listed']);
  // The order matters: the tablet loads its lists first, then records the save on its connection,
  // and only then does the phone ask again. Each step gets five seconds to finish before the next
  // one builds on it.
  const saveElsewhere = async (deck: Deck) => {
    tablet.refreshLists();
    await pass(5000);
    tablet.connection?.decks.saved(deck);
    await pass(5000);
    phone.refreshLists();
    await pass(5000);
  };
  await saveElsewhere(version(2, 'From the tablet'));
  expect(screen.current).toEqual(['From the tablet', 2, 'From the tablet']);
  act(() => void list(version(3, 'From the website')));
  expect(screen.current).toEqual(['From the website', 3, 'From the website']);
});

// Offline the gate is open at once. Online it is closed at first and opens within 2 seconds when
// requests succeed; when each one is lost, it opens after 5 seconds, which is `LONGEST_WAIT`.
test.each([
  { online: false, faultRate: 0, wait: 0 },
  { online: true, faultRate: 0, wait: 2000 },
  { online: true, faultRate: 1, wait: 5000 },
])(
  "the gate waits for the last run's writes, but not offline nor for long: %o",
  async ({ online, faultRate, wait }) => {
    const [phone] = world.devices;
    const [id] = await world.sharedCampaign();
    phone.setOnline(online);
    world.backend.faultFor = () => (faultRate ? 'lost request' : undefined);
    // The write has to be waiting before the hook is rendered, because `useBackendReady` takes its
    // first value from the waiting writes. It is not awaited, since in two of the cases it can't
    // get through.
    void phone.writer(id).set('name', 'Waiting');
    const ready = show(phone, useBackendReady);
    await pass(0);
    expect(ready.current).toBe(!online);
    await pass(wait);
    expect(ready.current).toBe(true);
  },
);
