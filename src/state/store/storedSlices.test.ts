/*
 * Starts stores on storage that holds wrong, unknown or damaged values, or that can't be written,
 * and checks what the user still gets. The tests put JSON text into a Map under `store/` keys,
 * wait for `restored`, and then look at the state, the selectors and the persistor's list of
 * damaged entries. Where the stored text matters too, they flush and read it back. One group
 * removes single records from linked decks and campaigns to see what the selectors make of the
 * remaining links.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { GuideState } from '@/model/campaign';
import type { Deck } from '@/model/deck';
import { askBeforeClosing } from '@/platform/askBeforeClosing';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { dismissFailure, oldestFailure } from '../failures';
import { getCampaigns, makeLatestDecksSelector } from './campaignSelectors';
import { createAppStore } from './createStore';
import { getMyDecksState } from './deckSelectors';
import { getCardSort } from './filterSelectors';
import { CampaignGuideStateLocal } from './localModels';
import { getAllPacks } from './packSelectors';

vi.mock('@/platform/askBeforeClosing', () => ({ askBeforeClosing: vi.fn() }));
// The `void` matters: Vitest runs a function returned from beforeEach as cleanup, and a spy is
// itself a function.
beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue());

const date = '2020-01-02T03:04:05.000Z';
const deck = {
  uuid: 'd',
  local: true,
  name: 'Deck',
  investigator_code: '01001',
  slots: { '01020': 2 },
  date_creation: date,
  date_update: date,
};
const campaign = { uuid: 'c', name: 'Campaign', cycleCode: 'core' };
const pack = { id: 'core', code: 'core', name: 'Core', position: 1, cycle_position: 1, known: 0, total: 0 };
const answer = { type: 'count', scenario: null, step: 'doom', count: 3 };
/**
 * Decks and campaigns have an entry for each record, so damage can hit one alone.
 */
const DECK = 'decks_2/all/d';
const CAMPAIGN = 'campaigns_2/all/c';

// The user is told when a whole record or list item is lost, such as the deck whose slots are
// 'two' or the null among the packs. A wrong field within a record is quietly replaced or left
// out: rook isn't a known token and '1' isn't a number, so the chaos bag keeps just the skulls.
// Excessive counts are cut to 999, and negative ones become 0.
test.each([
  // entry, what is stored, what stays of it, whether the user is told
  [DECK, { ...deck, tags: null, of_a_later_version: 1 }, { ...deck, of_a_later_version: 1 }, false],
  [DECK, { ...deck, name: {}, sideSlots: [] }, { ...deck, name: '', sideSlots: {} }, false],
  [DECK, { ...deck, slots: 'two' }, undefined, true],
  [CAMPAIGN, { ...campaign, deckIds: {}, lastUpdated: true, scenarioResults: 0 }, campaign, false],
  [CAMPAIGN, { ...campaign, chaosBag: { skull: 2, rook: 1, 0: '1' } }, { ...campaign, chaosBag: { skull: 2 } }, false],
  [
    'campaigns_2/chaosBagResults/c',
    { drawnTokens: 1 },
    { drawnTokens: [], sealedTokens: [], totalDrawnTokens: 0 },
    false,
  ],
  // what is listed one by one would hang or crash every start
  [DECK, { ...deck, slots: { '01020': 5e9 }, xp: -1e99 }, { ...deck, slots: { '01020': 999 }, xp: -999 }, false],
  [DECK, { ...deck, slots: { '01020': -3 } }, { ...deck, slots: { '01020': 0 } }, false],
  [CAMPAIGN, { ...campaign, chaosBag: { skull: 4e9, 0: -3 } }, { ...campaign, chaosBag: { skull: 999, 0: 0 } }, false],
  [
    CAMPAIGN,
    { ...campaign, investigatorData: { '01001': { physical: 1e9, specialXp: { a: 1e9 } } } },
    { ...campaign, investigatorData: { '01001': { physical: 999, specialXp: { a: 999 } } } },
    false,
  ],
  ['guides_2/all/c', { uuid: 'c', inputs: [{ type: 'choice' }, answer, 4] }, { uuid: 'c', inputs: [answer] }, true],
  [
    'filters',
    { gSorts: { browse: 1, deck: ['cost'] }, gMythosSorts: {} },
    { gSorts: { deck: ['cost'] }, gMythosSorts: {} },
    false,
  ],
  ['packs', { all: [null, pack] }, expect.objectContaining({ all: [pack] }), true],
])('a wrong value in %s harms nothing else: %j', async (entry, stored, kept, told) => {
  const key = `store/${entry}`;
  const entries = new Map([[key, JSON.stringify(stored)]]);
  const { store, persistor } = createAppStore(memoryKeyValue(entries));
  await persistor.restored;
  const state = store.getState();
  // The selectors run on whatever was kept, and spreading the sort order proves that it is still a
  // list.
  expect(() => [
    getCampaigns(state),
    getMyDecksState(state),
    getAllPacks(state),
    [...getCardSort(state, 'browse', false)],
  ]).not.toThrow();
  expect(persistor.damaged).toEqual(told ? [key] : []);

  // Flushing writes the repaired value over the stored one. For a deck that was dropped whole, the
  // entry is gone and the text is undefined.
  await persistor.flush();
  const text = entries.get(key);
  expect(text && JSON.parse(text)).toEqual(kept);
  // Whether or not the user is told, the value as it was stored stays available in exactly one
  // copy.
  const copies = [...entries].filter(([name]) => name.startsWith('damaged/'));
  expect(copies.map(([, copy]) => JSON.parse(copy))).toEqual([stored]);
});

test('an answer that only a newer version of the app knows stays stored, and is passed over', async () => {
  // No reader knows this type, but it is well formed, unlike the broken answers above, which are
  // dropped.
  const later = { type: 'ritual', scenario: 's', candles: 4 };
  const known = { type: 'choice', scenario: 's', step: 'a', choice: 1 };
  const guide = { uuid: 'c', inputs: [known, later] };
  const entries = new Map(
    Object.entries({ [CAMPAIGN]: campaign, 'guides_2/all/c': guide }).map(([key, value]) => [
      `store/${key}`,
      JSON.stringify(value),
    ]),
  );
  const { store, persistor } = createAppStore(memoryKeyValue(entries));
  await persistor.restored;
  const stored = store.getState().guides.all.c as GuideState;
  expect(stored.inputs).toEqual([known, later]);
  // Passing over happens when the guide is read, not when it is loaded; otherwise the next save
  // would erase the answer.
  expect(new CampaignGuideStateLocal(stored, new Date()).inputs(() => true)).toEqual([known]);
  // A single undo empties the list: the unknown answer goes together with the known one before it,
  // so the user sees the undo take effect.
  store.dispatch({ type: 'GUIDE_UNDO_INPUT', campaignId: { campaignId: 'c' }, scenarioId: 's', now: new Date() });
  expect(store.getState().guides.all.c?.inputs).toEqual([]);
});

test('while saving fails the user is told once, and the page asks before it closes', async () => {
  // askBeforeClosing hands back the function that ends the asking, which lets the test see when
  // that happens.
  const stopAsking = vi.fn();
  vi.mocked(askBeforeClosing).mockReturnValue(stopAsking);
  const keyValue = memoryKeyValue();
  const { store, persistor } = createAppStore(keyValue);
  await persistor.restored;
  // Replaced only after restoring, so the start itself runs on working storage.
  const write = vi.spyOn(keyValue, 'write').mockRejectedValue(new Error('disk full'));
  store.dispatch({ type: 'SET_THEME', theme: 'dark' });
  await persistor.flush();
  const failure = oldestFailure();
  expect(failure?.message).toContain('Free up some space');
  // Dismissing empties the list of failures, so a second message would show up below.
  if (failure) dismissFailure(failure);

  // Another change that can't be saved must neither tell the user again nor set up a second
  // question.
  store.dispatch({ type: 'SET_FONT_SCALE', fontScale: 2 });
  await persistor.flush();
  expect(oldestFailure()).toBeUndefined();
  expect(askBeforeClosing).toHaveBeenCalledOnce();
  expect(stopAsking).not.toHaveBeenCalled();

  // Nothing is dispatched from here on. The flush has to write what failed before, so both theme
  // and font scale arrive, and only then does the asking end.
  write.mockRestore();
  await persistor.flush();
  expect(stopAsking).toHaveBeenCalledOnce();
  expect(JSON.parse((await keyValue.get('store/settings')) ?? '')).toMatchObject({ theme: 'dark', fontScale: 2 });
});

describe('what is left around a damaged record', () => {
  const id = (uuid: string) => ({ uuid, local: true });
  const version = (uuid: string, links: Partial<Deck>) => ({ ...deck, uuid, ...links });
  // Three versions of one deck, linked both ways as 1, 2, 3. Undamaged, just 3 would be the
  // latest.
  const decks = [
    version('1', { nextDeckId: id('2') }),
    version('2', { previousDeckId: id('1'), nextDeckId: id('3') }),
    version('3', { previousDeckId: id('2') }),
  ];
  const half = (uuid: string, linkedCampaignUuid: string) => ({ ...campaign, uuid, linkedCampaignUuid });
  // A pair of linked campaigns and its two halves. Half a holds version 1 of the deck, so finding
  // its latest deck means following the links onwards.
  const campaigns = [
    { ...campaign, uuid: 'pair', linkUuid: { campaignIdA: 'a', campaignIdB: 'b' } },
    { ...half('a', 'b'), deckIds: [id('1')] },
    half('b', 'a'),
  ];

  // With version 2 gone, version 1 points to nothing, yet 3 is still found as the latest and 1
  // isn't listed beside it. Without the pair its halves are listed themselves, and without b the
  // pair gives way to a.
  test.each<[damaged: string, campaigns: string[], decks: string[], inCampaign: string[]]>([
    ['decks_2/all/3', ['pair'], ['2'], ['2']],
    ['decks_2/all/1', ['pair'], ['3'], ['3']],
    ['decks_2/all/2', ['pair'], ['3'], ['3']],
    ['campaigns_2/all/pair', ['a', 'b'], ['3'], ['3']],
    ['campaigns_2/all/b', ['a'], ['3'], ['3']],
  ])('%s', async (damaged, listed, listedDecks, inCampaign) => {
    const records = [
      ...decks.map((one) => [`store/decks_2/all/${one.uuid}`, JSON.stringify(one)] as const),
      ...campaigns.map((one) => [`store/campaigns_2/all/${one.uuid}`, JSON.stringify(one)] as const),
      ['store/decks_2', '{"lastModified":"now"}'] as const,
    ];
    // The damaged text comes last because a later entry of a Map replaces an earlier one with the
    // same key. A lone brace can't be parsed, so the whole record is lost.
    const { store, persistor } = createAppStore(memoryKeyValue(new Map([...records, [`store/${damaged}`, '{']])));
    await persistor.restored;
    const state = store.getState();
    const { myDecks } = getMyDecksState(state);
    expect(getCampaigns(state).map(({ uuid }) => uuid)).toEqual(listed);
    // The order of the decks isn't part of the test, so both sides are sorted, the expected one as
    // a copy because sort changes its array.
    expect(myDecks.map((one) => one.id.uuid).sort()).toEqual([...listedDecks].sort());
    expect(makeLatestDecksSelector()(state, state.campaigns_2.all.a).map((one) => one.id.uuid)).toEqual(inCampaign);
    // The stored lastModified speaks for the complete list of decks. It is dropped once a deck is
    // missing, while a lost campaign leaves it alone.
    expect(state.decks.lastModified).toBe(damaged.startsWith('decks') ? undefined : 'now');
  });
});
