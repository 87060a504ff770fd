/*
 * Sends actions through a complete store on in-memory storage and checks the state or what the
 * selectors make of it. The two tests about stored data build their own stores on a Map that plays
 * the disk, and wait for `restored` before they dispatch. The other tests go through one helper,
 * which dispatches to the current store and returns the state it ends up with.
 */
import { beforeEach, expect, test } from 'vitest';
import { installCatalog } from '@/content/i18n/translate';
import type { StoreAction } from '@/model/actions';
import type { Pack } from '@/model/card';
import { DefaultCardFilterData, defaultFilterState, type FilterState } from '@/model/filters';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { migrateStateV1, setMiscSetting } from '../settings/settingsActions';
import { createAppStore } from './createStore';
import { getCardSort, getFilterState } from './filterSelectors';
import { getAllPacks, getDraftPacks } from './packSelectors';
import type { AppState } from './rootReducer';
import { getInvestigatorSort, getTabooSetId } from './settingsSelectors';

/**
 * Replaced before each test, so that no settings, packs or filters leak from one test into the
 * next.
 */
let { store } = createAppStore(memoryKeyValue());
beforeEach(() => {
  store = createAppStore(memoryKeyValue()).store;
});
/**
 * Calls within one test build on each other, as they go to the same store.
 */
const run = (...actions: StoreAction[]) => {
  for (const action of actions) store.dispatch(action);
  return store.getState();
};
const now = new Date(1500);
/**
 * The code doubles as id and name, so a test can tell packs apart by their code alone.
 */
const pack = (code: string, cycle_position: number, position = 1): Pack => ({
  id: code,
  code,
  name: code,
  position,
  cycle_position,
  known: 0,
  total: 0,
});

test('a restart keeps what the user made and forgets what was under way', async () => {
  const entries = new Map<string, string>();
  const first = createAppStore(memoryKeyValue(entries));
  await first.persistor.restored;
  const id = { uuid: 'd', local: true };
  const deck = { ...id, name: 'Deck', investigator_code: '01001', slots: {}, date_creation: '', date_update: '' };
  // LOGIN_STARTED comes after LOGIN on purpose: the first store ends up signed in with loading
  // true, and the second has to come back signed in with loading false.
  const actions: StoreAction[] = [
    { type: 'NEW_DECK_AVAILABLE', id, deck },
    { type: 'START_DECK_EDIT', id, deck, editable: true },
    { type: 'MY_DECKS_START_REFRESH' },
    { type: 'VODAROZER_LOGIN' },
    { type: 'VODAROZER_LOGIN_STARTED' },
    { type: 'TRACKED_QUERIES_ADD', payload: { id: 'q', name: 'save', variablesJSON: '', contextJSON: '' } },
    { type: 'UPDATE_CARD_SORT', cardScreen: 'browse', mythosMode: false, sorts: ['cost'] },
    { type: 'ADD_FILTER_SET', id: 'x', filters: defaultFilterState, cardData: DefaultCardFilterData },
    { type: 'GUIDE_RESET_SCENARIO', campaignId: { campaignId: 'c' }, scenarioId: 's', now },
    { type: 'CHANGE_TAB', tab: 'BROWSE_CAMPAIGNS' },
  ];
  for (const action of actions) first.store.dispatch(action);
  // The second store reads the same Map, so the changes have to be written before it is created.
  await first.persistor.flush();

  const second = createAppStore(memoryKeyValue(entries));
  await second.persistor.restored;
  const state = second.store.getState();
  // The open deck edit, the refresh and the defaults of filter set x belong to the run that ended.
  // The guide's time was dispatched as a Date but is kept as ISO text, which survives JSON.
  expect(state).toMatchObject({
    decks: { all: { d: { name: 'Deck' } }, refreshing: false },
    deckEdits: { editting: {} },
    signedIn: { status: true, loading: false },
    trackedQueries: { ids: ['q'] },
    filters: { gSorts: { browse: ['cost'] }, defaults: {} },
    guides: { all: { c: { lastUpdated: now.toISOString() } } },
    settings: { startingTab: 'BROWSE_CAMPAIGNS' },
  });
});

test('what the layout before stored by numbers is converted once', async () => {
  // The campaign refers to this deck by its number, -5. After the migration both have to agree on
  // the deck's new uuid.
  const deck = { id: -5, name: 'Old', investigator_code: '01001', slots: {}, date_creation: '', date_update: '' };
  const entries = new Map([
    ['store/settings', '{"lang":"fr"}'],
    ['store/decks', JSON.stringify({ all: { '-5': deck } })],
    ['store/campaigns', '{"all":{"1":{"id":1,"name":"Old campaign","baseDeckIds":[-5]}}}'],
  ]);
  const old = createAppStore(memoryKeyValue(entries));
  await old.persistor.restored;
  await old.store.dispatch(migrateStateV1());
  const migrated = old.store.getState();
  // The uuid is made during the migration, so the test takes it from the key of the one migrated
  // deck.
  const [uuid = ''] = Object.keys(migrated.decks.all);
  expect(Object.values(migrated.campaigns_2.all)).toMatchObject([{ name: 'Old campaign', deckIds: [{ uuid }] }]);
  // The version marks the migration as done, and the old records are emptied.
  expect([migrated.settings.version, migrated.legacyDecks.all, migrated.campaigns.all]).toEqual([1, {}, {}]);
  // A second migration must not even produce an equal copy of the state, hence toBe.
  await old.store.dispatch(migrateStateV1());
  expect(old.store.getState()).toBe(migrated);
});

test('switches that are stored inverted, themes and hints', () => {
  // draft_grid is stored inverted as draftList, card_grid as it is. The second theme action undoes
  // the first, and the second hint update takes a out while b, set again, stays there once.
  const { settings } = run(
    setMiscSetting('draft_grid', true),
    setMiscSetting('card_grid', true),
    { type: 'SET_THEME', theme: 'dark' },
    { type: 'SET_THEME', theme: 'system' },
    { type: 'SYNC_DISMISS_ONBOARDING', updates: { a: true, b: true } },
    { type: 'SYNC_DISMISS_ONBOARDING', updates: { a: false, b: true } },
  );
  expect(settings).toMatchObject({ draftList: false, cardGrid: true, theme: undefined, dismissedOnboarding: ['b'] });
});

// The columns are the set asked for, the stored choice and the result. A given 0 wins although it
// is falsy. Otherwise the current set, 5, applies while the switch is on, with tabooId 3 standing
// in when no current one is known; with the switch off, the current set is ignored.
test.each([
  [0, { tabooId: 3, useCurrentTabooSet: true, currentTabooId: 5 }, 0],
  [undefined, { tabooId: 3, useCurrentTabooSet: true, currentTabooId: 5 }, 5],
  [undefined, { tabooId: 3, useCurrentTabooSet: true }, 3],
  [undefined, { useCurrentTabooSet: false, currentTabooId: 5 }, undefined],
])('taboo set in force: given %s, settings %o', (given, choice, expected) => {
  expect(getTabooSetId(run({ type: 'SET_TABOO_SET', ...choice }), given)).toBe(expected);
});

test('filters start from their defaults and go back to them, whole or in part', () => {
  const filters = { ...defaultFilterState, factions: ['rogue'] };
  const add: StoreAction = { type: 'ADD_FILTER_SET', id: 'x', filters, cardData: DefaultCardFilterData };
  const current = (state: AppState) => getFilterState(state, 'x');
  // A set that was added but not changed yet has no filter state of its own, so the selector gives
  // undefined.
  expect(current(run(add))).toBeUndefined();
  run({ type: 'UPDATE_FILTER', id: 'x', key: 'factions', value: [] });
  run({ type: 'TOGGLE_FILTER', id: 'x', key: 'unique', value: true });
  // Adding the same set again, as when a screen opens once more, keeps the two changes.
  expect(current(run(add))).toEqual({ ...filters, factions: [], unique: true });
  run({ type: 'UPDATE_FILTER', id: 'x', key: 'cost', value: [1, 2] });
  // New defaults reach only the filters that the user left alone: level widens to [0, 9], while
  // cost stays at the chosen [1, 2].
  const wider: FilterState = { ...filters, level: [0, 9], cost: [0, 9] };
  expect(current(run({ ...add, filters: wider }))).toMatchObject({ level: [0, 9], cost: [1, 2] });
  // Here [0, 9] equals the default of the moment, so cost counts as untouched again and follows
  // when the original defaults are added back.
  run({ type: 'UPDATE_FILTER', id: 'x', key: 'cost', value: [0, 9] }, add);
  // Naming factions resets that filter alone, and unique stays on.
  expect(current(run({ type: 'CLEAR_FILTER', id: 'x', clearTraits: ['factions'] }))).toEqual({
    ...filters,
    unique: true,
  });
  // An empty list means the whole set, not nothing.
  expect(current(run({ type: 'CLEAR_FILTER', id: 'x', clearTraits: [] }))).toEqual(filters);
  expect(current(run({ type: 'REMOVE_FILTER_SET', id: 'x' }))).toBeUndefined();
});

test('sort orders fall back to the fixed ones', () => {
  // A card may be sorted by cost but an investigator may not, so the stored value is passed over
  // in favour of the fixed order.
  const state = run({ type: 'SET_INVESTIGATOR_SORT', sort: 'cost' });
  expect(getInvestigatorSort(state)).toEqual(['pack', 'id']);
  expect([getCardSort(state, 'browse', false), getCardSort(state, 'browse', true)]).toEqual([
    ['type', 'slot'],
    ['encounter_set'],
  ]);
});

test('drafting from a whole cycle takes the packs at its position', () => {
  // dwl and tmm share cycle position 2, and that shared position is what makes them one cycle; ptc
  // at 3 is outside it.
  run({
    type: 'PACKS_AVAILABLE',
    packs: [pack('dwl', 2), pack('tmm', 2, 2), pack('ptc', 3)],
    lang: 'en',
    timestamp: now,
  });
  // A cycle code that matches no pack must leave the draft marks alone.
  run({ type: 'SET_PACK_DRAFT', cycle_code: 'unknown', value: true });
  // Marking the cycle turns on dwl and tmm; the second action then takes out tmm by its own code,
  // which leaves dwl.
  run(
    { type: 'SET_PACK_DRAFT', cycle_code: 'dwl', value: true },
    { type: 'SET_PACK_DRAFT', code: 'tmm', value: false },
  );
  expect(getDraftPacks(run(setMiscSetting('draft_from_collection', false)))).toEqual([{ dwl: true }, false]);
  // Once drafting goes by the collection, the mark on dwl no longer counts, and with the
  // collection ignored the result names just the core set.
  run(setMiscSetting('ignore_collection', true));
  expect(getDraftPacks(run(setMiscSetting('draft_from_collection', true)))).toEqual([{ core: true }, true]);
});

test('packs come in order, the fan-made ones last and in the language of the moment', () => {
  // Given in the wrong order, so that the sorting by cycle position shows.
  const packs = [pack('ptc', 3), pack('dwl', 2)];
  const state = run(
    { type: 'PACKS_AVAILABLE', packs, lang: 'en', timestamp: now },
    setMiscSetting('custom_content', true),
  );
  const codes = getAllPacks(state).map(({ code }) => code);
  // dwlp and dwlc aren't among the dispatched packs, yet they have to follow dwl directly and come
  // before ptc.
  expect(codes.slice(0, 5)).toEqual(['dwl', 'dwlp', 'dwlc', 'ptc', 'ptcp']);
  expect(codes.at(-1)).toBe('zatw');
  // Reads from the same state object each time. Installing a catalog changes no state, so a list
  // cached by state alone would go on showing the old name.
  const beta = () => getAllPacks(state).find(({ code }) => code === 'zbt')?.name;
  expect(beta()).toBe('Beta');
  installCatalog({
    charset: 'utf-8',
    headers: { 'Plural-Forms': 'nplurals=2; plural=n != 1;' },
    translations: { '': { Beta: { msgid: 'Beta', msgstr: ['Bêta'] } } },
  });
  expect(beta()).toBe('Bêta');
  // The catalog is shared by the whole module and would otherwise translate names in tests that
  // run later.
  installCatalog(undefined);
});
