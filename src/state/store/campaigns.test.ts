/*
 * Sends actions through a real app store that is kept in memory, then checks the stored records
 * and what the selectors and models make of them. The tests share `store`, which is replaced
 * before each one, so nothing carries over. `run` dispatches and returns the resulting state, and
 * `create` describes a campaign under the uuid 'c' that `id`, `campaign` and `guide` refer to.
 * Several checks use `toBe`, because keeping the same object is part of what is tested.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import type { StoreAction } from '@/model/actions';
import { type Campaign, type GuideInput, guideInputToId } from '@/model/campaign';
import { NEW_CHAOS_BAG_RESULTS } from '@/model/chaosBag';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { getBackupData } from '../settings/backups';
import { ensureUuid } from '../settings/settingsActions';
import { getCampaigns, makeChaosBagResultsSelector } from './campaignSelectors';
import { createAppStore } from './createStore';
import { getMyDecksState } from './deckSelectors';
import { SingleCampaignLocal } from './localModels';

/**
 * This first store gives the variable its type; `beforeEach` puts another in its place before a
 * test runs.
 */
let { store } = createAppStore(memoryKeyValue());
beforeEach(() => {
  store = createAppStore(memoryKeyValue()).store;
});
/**
 * Dispatches in the given order. Without actions it just returns the present state.
 */
const run = (...actions: StoreAction[]) => {
  for (const action of actions) store.dispatch(action);
  return store.getState();
};

/**
 * One fixed time for all changes, so that two of them tie, which the test of linked campaigns
 * relies on.
 */
const now = new Date(1000);
const weaknessSet = { packCodes: [], assignedCards: {} };
const id = { campaignId: 'c' };
/**
 * `more` is spread last, so it wins over the defaults, the uuid included.
 */
const create = (more: Partial<Extract<StoreAction, { type: 'NEW_CAMPAIGN' }>> = {}): StoreAction => ({
  type: 'NEW_CAMPAIGN',
  uuid: 'c',
  name: 'Campaign',
  cycleCode: 'core',
  chaosBag: { skull: 2 },
  campaignLog: { sections: ['Notes'], investigatorCounts: ['Wounds'] },
  weaknessSet,
  deckIds: [],
  investigatorIds: [],
  guided: false,
  now,
  ...more,
});
/**
 * Reads the store at the time of the call, so it sees changes made after `create`.
 */
const campaign = () => store.getState().campaigns_2.all.c as Campaign;

test('a new campaign starts with the notes of its template and nothing drawn', () => {
  run(create());
  // 'Notes' becomes a section without notes, and 'Wounds' a count kept per investigator, which is
  // why it lands in `investigatorNotes` and the campaign's own `counts` stays empty.
  expect(campaign().campaignNotes).toEqual({
    sections: [{ title: 'Notes', notes: [] }],
    counts: [],
    investigatorNotes: { sections: [], counts: [{ title: 'Wounds', counts: {} }] },
  });
  expect(campaign().guideVersion).toBeUndefined();
  // Asks for the shared constant itself, not an equal copy: a campaign with nothing drawn must not
  // give a new object on each read.
  expect(makeChaosBagResultsSelector()(store.getState(), 'c')).toBe(NEW_CHAOS_BAG_RESULTS);
});

test('a linked campaign is one entry of the list and three of a backup', () => {
  const link = { uuid: 'x', uuidA: 'a', uuidB: 'b', cycleCode: 'tde', cycleCodeA: 'tdea', cycleCodeB: 'tdeb' };
  const state = run({ type: 'NEW_LINKED_CAMPAIGN', name: 'X', ...link, weaknessSet, now });
  // The pair has a record of its own beside those of its halves, and a backup carries the three of
  // them.
  expect(getBackupData(state).campaigns.map(({ name }) => name)).toEqual(['X', 'X (Campaign A)', 'X (Campaign B)']);
  const result = (scenario: string): Partial<Campaign> => ({
    difficulty: 'hard',
    scenarioResults: [{ scenario, scenarioCode: scenario, resolution: '' }],
  });
  const changed = run(
    { type: 'UPDATE_CAMPAIGN', id: { campaignId: 'a' }, campaign: result('of A'), now },
    { type: 'UPDATE_CAMPAIGN', id: { campaignId: 'b' }, campaign: result('of B'), now },
  );
  const [item, ...others] = getCampaigns(changed);
  // The halves must not show up as entries of their own.
  expect(others).toEqual([]);
  // changed at the same time: the second half counts
  expect(item).toMatchObject({ name: 'X', difficulty: 'hard', latestScenarioResult: { scenario: 'of B' } });
  // The half is built directly, since `getCampaigns` would leave it out. Its own server id 5 must
  // not slip into the id of the other half.
  const half = new SingleCampaignLocal({ ...(changed.campaigns_2.all.a as Campaign), serverId: 5 }, [], now);
  expect(half.linkedCampaignId).toEqual({ campaignId: 'b' });
});

// Spent experience of a guided campaign is kept apart, in `adjustedInvestigatorData`; available
// experience goes to `investigatorData` even there, as both kinds do without a guide.
test.each([
  [true, 'spentXp', { adjustedInvestigatorData: { roland: { spentXp: 3 } }, investigatorData: {} }],
  [true, 'availableXp', { investigatorData: { roland: { availableXp: 3 } } }],
  [false, 'spentXp', { investigatorData: { roland: { spentXp: 3 } } }],
] as const)('experience of a campaign, guided: %s, %s', (guided, xpType, expected) => {
  run(create({ guided }), { type: 'UPDATE_CAMPAIGN_XP', id, investigator: 'roland', xpType, value: 3, now });
  expect(campaign()).toMatchObject(expected);
  const model = new SingleCampaignLocal(campaign(), [], now);
  // The model has to find the spent 3 in either place, and must not take available experience for
  // spent: the second row gives 0.
  expect(model.investigatorSpentXp('roland')).toBe(xpType === 'spentXp' ? 3 : 0);
});

test('lists stay the same object until something in them changes, and so does each item', () => {
  const link = { uuid: 'x', uuidA: 'a', uuidB: 'b', cycleCode: 'tde', cycleCodeA: 'tdea', cycleCodeB: 'tdeb' };
  const linked: StoreAction = { type: 'NEW_LINKED_CAMPAIGN', name: 'X', ...link, weaknessSet, now };
  const state = run(create(), create({ uuid: 'other' }), linked);
  const [first, ...others] = getCampaigns(state);
  // A change of tab makes a new state but leaves campaigns, guides and decks alone, so the
  // selector returns its earlier list.
  expect(getCampaigns(run({ type: 'CHANGE_TAB', tab: 'BROWSE_CARDS' }))).toBe(getCampaigns(state));
  const changed = getCampaigns(run({ type: 'UPDATE_CAMPAIGN', id, campaign: { name: 'New' }, now }));
  expect(changed[0]).not.toBe(first);
  // The campaign 'other' and the pair, which is one entry. The count makes sure that the loop
  // below compares something.
  expect(others.length).toBe(2);
  // A changed campaign keeps its key and thus its place, so the items after it can be compared by
  // index.
  for (const [index, item] of others.entries()) expect(changed[index + 1]).toBe(item);
});

test('records of a backup may lack things, or hold null for them', () => {
  const deck = {
    uuid: 'd',
    local: true,
    name: '',
    investigator_code: '',
    slots: {},
    date_creation: '',
    date_update: '',
  };
  // Mixes null with fields that are absent: the guide has a null `undo` and no `inputs`
  // whatsoever.
  const backup = {
    campaigns: [{ uuid: 'c', name: 'Old', cycleCode: 'core', deckIds: null, scenarioResults: null }],
    decks: [{ ...deck, tags: null }],
    guides: [{ uuid: 'c', undo: null }],
  };
  // as text brings it
  const restored = run({ type: 'RESTORE_COMPLEX_BACKUP', ...JSON.parse(JSON.stringify(backup)) });
  expect(getCampaigns(restored)).toMatchObject([{ name: 'Old', investigators: [] }]);
  expect(getMyDecksState(restored).myDecks).toMatchObject([{ tags: [] }]);
  const input: GuideInput = { type: 'text', text: '' };
  // Reading is not enough: adding to the lists that were null or absent must work as well.
  const state = run(
    { type: 'CAMPAIGN_ADD_INVESTIGATOR', id, investigator: 'roland', deckId: { uuid: 'd', local: true }, now },
    { type: 'GUIDE_SET_INPUT', campaignId: id, input, now },
  );
  expect(state.campaigns_2.all.c?.deckIds?.length).toBe(1);
  expect(state.guides.all.c?.inputs).toEqual([input]);
});

test('changes of a campaign that is not there change nothing', () => {
  // The whole slice is compared by identity at the end, so neither a record for 'gone' nor a mere
  // copy of the slice would pass.
  const before = run(create()).campaigns_2;
  const gone = { campaignId: 'gone' };
  run(
    { type: 'UPDATE_CAMPAIGN', id: gone, campaign: { name: 'x' }, now },
    { type: 'CAMPAIGN_ADD_INVESTIGATOR', id: gone, investigator: 'roland', now },
  );
  expect(store.getState().campaigns_2).toBe(before);
});

test('an uploaded deck takes the place of the local one, and signing out removes it', () => {
  const decks = ['mine', 'other'].map((uuid) => ({ uuid, local: true }));
  // Hides the outer `id` within this test: here it is the id of a deck that is not local.
  const id = { uuid: '7', local: false, id: 7, vodarozer_user: 9 };
  run(create({ deckIds: decks }), {
    type: 'REPLACE_LOCAL_DECK',
    localId: { uuid: 'mine', local: true },
    id,
  });
  // The new id takes over the position of the old one, and the other deck stays second.
  expect(campaign().deckIds).toEqual([id, decks[1]]);
  run({ type: 'VODAROZER_LOGOUT' });
  // Signing out removes the id that is not local; the local deck remains in the campaign.
  expect(campaign().deckIds).toEqual([decks[1]]);
});

test('a campaign without an id opens under its key afterwards, with its draws and answers', () => {
  // Has the form of a UUID, so it can become the id of its record. 'odd' has not, so that record
  // must move to a new key.
  const key = '0b5ad5a6-2d0c-4b6e-8f1c-0d6f3d8a1b11';
  for (const campaignId of [key, 'odd']) {
    // Gives each campaign draws and a guide record before its uuid is taken away; resetting a
    // scenario is enough to create the latter.
    run(
      create({ uuid: campaignId }),
      { type: 'ADJUST_BLESS_CURSE', id: { campaignId }, bless: 4, curse: 0 },
      { type: 'GUIDE_RESET_SCENARIO', campaignId: { campaignId }, scenarioId: 's', now },
      { type: 'UPDATE_CAMPAIGN', id: { campaignId }, campaign: { uuid: undefined }, now },
    );
  }
  store.dispatch(ensureUuid());

  const { campaigns_2, guides } = store.getState();
  const [first, second = ''] = Object.keys(campaigns_2.all);
  // The first key is unchanged, and the second is a new one in place of 'odd'.
  expect([first, second]).toEqual([key, expect.stringMatching(/^[\da-f-]{36}$/)]);
  // Campaign, draws and answers are stored in three maps under the same key, so a move has to
  // reach all three.
  for (const uuid of [key, second]) {
    expect(campaigns_2.all[uuid]?.uuid).toBe(uuid);
    expect(campaigns_2.chaosBagResults[uuid]?.blessTokens).toBe(4);
    expect(guides.all[uuid]?.uuid).toBe(uuid);
  }
});

describe('answers of a guide', () => {
  // Three kinds of input: `answer` is given by the user, while `inter` and `lead` stand for what
  // the app records by itself. Undo and repetition treat the two sorts differently.
  const answer = (scenario: string, step: string): GuideInput => ({ type: 'decision', scenario, step, decision: true });
  const inter = (scenario: string): GuideInput => ({ type: 'inter_scenario', scenario, investigatorData: {} });
  const lead: GuideInput = { type: 'string_choices', scenario: 's', step: '$lead_investigator', choices: {} };
  // One action per input, in order. No campaign is created in this group; the answers are kept
  // under 'c' without one.
  const record = (...inputs: GuideInput[]) =>
    run(...inputs.map((input): StoreAction => ({ type: 'GUIDE_SET_INPUT', campaignId: id, input, now })));
  const guide = () => store.getState().guides.all.c;

  const [a, b] = [answer('s', '1'), answer('s', '2')];
  // Belongs to another scenario, to show that undoing in 's' passes over it even when it was
  // recorded last.
  const elsewhere = answer('t', '1');

  // In the first row the last answer of 's' is `a`: it goes together with the `inter` after it,
  // and the later input of 't' stays. In the second, `lead` came before the answer and is kept.
  test.each<[string, inputs: GuideInput[], left: GuideInput[], undone: GuideInput[]]>([
    ['what the app recorded after the answer goes too', [a, inter('s'), elsewhere], [elsewhere], [a, inter('s')]],
    ['what it recorded before stays', [lead, a], [lead], [a]],
    ['only the last answer goes', [a, b], [a], [b]],
    ['without an answer nothing goes', [lead, inter('s')], [lead, inter('s')], []],
  ])('undo: %s', (_, inputs, left, undone) => {
    record(...inputs);
    run({ type: 'GUIDE_UNDO_INPUT', campaignId: id, scenarioId: 's', now });
    expect(guide()?.inputs).toEqual(left);
    // Undone inputs are remembered by id, in the order in which they were recorded.
    expect(guide()?.undo).toEqual(undone.map(guideInputToId));
    // Recording the same inputs again empties the list. In the last row nothing was undone, so
    // nothing is dispatched here.
    record(...undone);
    expect(guide()?.undo).toEqual([]);
  });

  test('what the app records by itself takes the place of the one before, an answer does not', () => {
    // Two equal answers both stay, but the second `inter` replaces the first, so four inputs leave
    // three.
    record(a, a, inter('s'), inter('s'));
    expect(guide()?.inputs).toEqual([a, a, inter('s')]);
  });

  test('an achievement has one entry', () => {
    // Returns the achievements after the change, so that each step can be checked at once.
    const achieve = (operation: 'set' | 'clear' | 'set_value', value?: number) =>
      run({ type: 'GUIDE_UPDATE_ACHIEVEMENT', campaignId: id, id: 'won', operation, value, now }).guides.all.c
        ?.achievements;
    // 3 is overwritten by 5, not added to it. 'set' then turns the same entry from a count into a
    // binary one, and 'clear' removes it.
    achieve('set_value', 3);
    expect(achieve('set_value', 5)).toEqual([{ id: 'won', type: 'count', value: 5 }]);
    expect(achieve('set')).toEqual([{ id: 'won', type: 'binary', value: true }]);
    expect(achieve('clear')).toEqual([]);
  });
});
