/*
 * Damages backups at random and checks that each is either refused or gives a state in which
 * decks, campaigns and guides can be opened. A seeded game supplies real answers for the guide,
 * and two documents hold the present and the old form of a backup. `imported` takes a text through
 * reading, merging and the reducer as an import into an empty device, and `openEverything` then
 * runs the selectors and models over the result. The seeds make a failure repeatable.
 */
import { randomUUID } from 'node:crypto';
import { mergeCampaigns, mergeDecks, recordsToStore } from '@/model/backupMerge';
import { campaignName } from '@/model/catalogue';
import { backupDataFromJson } from '@/model/readBackup';
import { readCampaign } from '@/model/readCampaign';
import { readDeck } from '@/model/readDeck';
import { readGuide } from '@/model/readGuide';
import { GuideGame, shippedGuide } from '../../../test/guide/game';
import { playOn } from '../../../test/guide/player';
import { SeededRandom } from '../../../test/guide/random';
import { getCampaigns, makeLatestDecksSelector, processCampaign } from '../store/campaignSelectors';
import { getChainIds, getMyDecksState } from '../store/deckSelectors';
import { SingleCampaignLocal } from '../store/localModels';
import { type AppState, rootReducer } from '../store/rootReducer';
import { getBackupData } from './backups';
import { withoutUnknownScenarios } from './readBackup';

vi.stubEnv('EXPO_PUBLIC_TRIAL_CAMPAIGN', 'on');

const game = new GuideGame({ guide: await shippedGuide('trial') });
const player = new SeededRandom(1);
// The fixed seed plays the same moves in each run, which keeps the seeds of the damage test
// meaningful.
for (let move = 0; move < 60; move++) playOn(game, player);

/**
 * Without the `local` mark `getBackupData` would leave the decks out of the saved document.
 */
const id = (uuid: string) => ({ uuid, local: true });
const deck = { name: 'Watch', investigator_code: '01001', slots: { '01016': 2 }, meta: { option_selected: 'a' } };
const campaign = {
  name: 'Friday',
  cycleCode: 'trial',
  guided: true,
  difficulty: 'hard',
  chaosBag: { skull: 2 },
  campaignNotes: { sections: [{ title: 'Notes', notes: ['one'] }] },
  weaknessSet: { packCodes: ['core'], assignedCards: { '01101': 1 } },
  nonDeckInvestigators: ['01002'],
  investigatorData: { '01001': { physical: 1, storyAssets: ['01117'] } },
  scenarioResults: [{ scenario: 'Harbour', scenarioCode: 'harbour', resolution: 'R1', xp: 3 }],
  lastUpdated: 5,
};
/**
 * Holds references in both directions: two versions of a deck that name each other, and a linked
 * campaign with two halves that do the same. Damage to one side makes them disagree.
 */
const PRESENT = {
  version: 1,
  campaigns: [
    { ...campaign, uuid: game.id.campaignId, deckIds: [id('v1')] },
    { name: 'Both', cycleCode: 'tde', uuid: 'both', linkUuid: { campaignIdA: 'a', campaignIdB: 'b' } },
    { name: 'A', cycleCode: 'tdea', uuid: 'a', linkedCampaignUuid: 'b' },
    { name: 'B', cycleCode: 'tdeb', uuid: 'b', linkedCampaignUuid: 'a' },
  ],
  decks: [
    { ...deck, ...id('v1'), nextDeckId: id('v2') },
    { ...deck, ...id('v2'), previousDeckId: id('v1') },
  ],
  guides: [game.answers],
};
/**
 * Here records are keyed by number and refer to each other by number. The second campaign names
 * campaign 1 as both of its halves, a duplicate that the import has to cope with.
 */
const OLD = {
  campaigns: { 1: { ...campaign, id: 1, latestDeckIds: [-2] }, 2: { id: 2, link: { campaignIdA: 1, campaignIdB: 1 } } },
  decks: { '-1': { ...deck, id: -1, next_deck: -2 }, '-2': { ...deck, id: -2, previous_deck: -1 } },
  guides: { 1: game.answers },
};

/**
 * Each import starts from this one state, so no seed sees the records of another.
 */
const EMPTY = rootReducer(undefined, { type: 'CLEAR_DECKS' });

/** With everything chosen; nothing when the file is refused. */
async function imported(text: string): Promise<AppState | undefined> {
  const read = backupDataFromJson(text, {}, randomUUID);
  if (!read) return undefined;
  const data = await withoutUnknownScenarios(read);
  const stored = { campaigns: {}, decks: {}, guides: {} };
  const records = recordsToStore(mergeCampaigns(data, stored), mergeDecks(data, stored), stored);
  return rootReducer(EMPTY, { type: 'RESTORE_COMPLEX_BACKUP', ...records });
}

/**
 * Besides values of a wrong type there are ids that exist in the two documents, such as -2, "v1"
 * and "a", which turn a reference into a wrong one or a circle. "__proto__" and "constructor" are
 * names that plain objects inherit.
 */
const JUNK = [
  null,
  undefined,
  true,
  -1,
  -2,
  1,
  0.5,
  1e30,
  '',
  'v1',
  'v2',
  'a',
  '__proto__',
  'constructor',
  [],
  [null],
  {},
];

type Place = [holder: Record<string, unknown>, key: string];
/**
 * Lists each value at any depth by its holder and key, so that it can be replaced in place. A list
 * counts as a holder too, with its indexes as keys.
 */
const placesIn = (value: unknown): Place[] =>
  Object.entries(typeof value === 'object' && value ? value : {}).flatMap(([key, inner]): Place[] => [
    [value as Place[0], key],
    ...placesIn(inner),
  ]);

/** Changes a few values in each kind of record, now and then a whole list, or cuts the text short. */
function damage(document: object, random: SeededRandom): string {
  const copy = JSON.parse(JSON.stringify(document));
  for (const kind of ['campaigns', 'decks', 'guides']) {
    const places = placesIn(copy[kind]);
    for (let faults = 0; faults < 3; faults++) {
      // The places were collected before the first fault, so a later one may land in a part that
      // is already cut off and change nothing.
      const [holder, key]: Place = random.chance(0.01) ? [copy, kind] : random.pick(places);
      holder[key] = structuredClone(random.pick(JUNK));
    }
  }
  // An `undefined` put in above vanishes here from an object, and becomes null in a list.
  const text = JSON.stringify(copy);
  return random.chance(0.03) ? text.slice(0, random.next() * text.length) : text;
}

function openEverything(state: AppState) {
  const { decks, campaigns_2, guides } = state;
  for (const [all, read] of [
    [decks.all, readDeck],
    [campaigns_2.all, readCampaign],
    [guides.all, readGuide],
  ] as const) {
    for (const [key, record] of Object.entries<{ uuid?: string }>(all)) {
      expect(record.uuid).toBe(key);
      // the next start finds nothing to repair
      expect(read(record)).toEqual(record);
    }
  }
  // Each stored deck must turn up exactly once in the chains of the listed decks. One that is
  // missing could not be reached by the user, and a circle of versions would show as a missing or
  // repeated id.
  const versions = getMyDecksState(state).myDecks.flatMap((one) => getChainIds(state, one.id));
  expect(versions.map(({ uuid }) => uuid).sort()).toEqual(Object.keys(decks.all).sort());
  const listed = getCampaigns(state);
  // A linked campaign brings its halves along: "both" stands for itself, "a" and "b". Together the
  // ids must cover each stored campaign once.
  const ids = listed.flatMap(({ id, linked }) => [id, ...Object.values(linked ?? {})]);
  expect(ids.map(({ campaignId }) => campaignId).sort()).toEqual(Object.keys(campaigns_2.all).sort());
  for (const { investigators, cycleCode, updatedAt } of listed) {
    expect(investigators).not.toContain(undefined);
    // With "constructor" as the code, a bare lookup in an object would give a function instead of
    // a name.
    expect(campaignName(cycleCode ?? '') ?? '').toBeTypeOf('string');
    expect(updatedAt.getTime()).not.toBeNaN();
  }
  for (const one of Object.values(campaigns_2.all)) {
    // Nothing is expected of the model but that building it does not throw.
    new SingleCampaignLocal(processCampaign(one), makeLatestDecksSelector()(state, one), new Date(0));
  }
  for (const answers of Object.values(guides.all)) {
    // The game can replay answers to its own guide only, and damage may have changed the cycle or
    // removed the campaign.
    if (campaigns_2.all[answers.uuid]?.cycleCode === 'trial') game.replay(answers);
  }
}

const device = (await imported(JSON.stringify(PRESENT))) as AppState;
const saved = JSON.stringify(getBackupData(device));

test('a backup of a restored device is the same backup', async () => {
  // A game that got stuck early would leave too few answers for the comparison to mean much.
  expect(game.answers.inputs.length).toBeGreaterThan(30);
  // Matching allows for fields that the import adds. The second round below must be equal, as
  // nothing is left to add.
  expect(JSON.parse(saved)).toMatchObject(JSON.parse(JSON.stringify(PRESENT)));
  expect(getBackupData((await imported(saved)) as AppState)).toEqual(JSON.parse(saved));
});

test('a side scenario that no guide has is left out with its answers, and counted', async () => {
  // Both inputs belong to one scenario, and the expected count is 1, not 2.
  const unknown = [
    { type: 'start_side_scenario', scenario: 'nowhere', previousScenarioId: '$campaign_setup' },
    { type: 'decision', scenario: 'nowhere', step: 'stay', decision: true },
  ];
  const guides = [{ ...game.answers, inputs: [...unknown, ...game.answers.inputs] }];
  const read = backupDataFromJson(JSON.stringify({ ...PRESENT, guides }), {}, randomUUID);
  expect(read && (await withoutUnknownScenarios(read))).toMatchObject({
    guides: JSON.parse(saved).guides,
    unusable: 1,
  });
});

test.each([
  ['present', JSON.parse(saved)],
  ['old', OLD],
])('a damaged backup of the %s form is refused, or everything opens after its import', async (_, document) => {
  let opened = 0;
  for (let seed = 1; seed <= 400; seed++) {
    try {
      const state = await imported(damage(document, new SeededRandom(seed)));
      if (state) openEverything(state);
      if (state && getCampaigns(state).length) opened++;
    } catch (cause) {
      // Names the seed, with which the same damage can be made again.
      throw new Error(`Seed ${seed}`, { cause });
    }
  }
  // Refusing all files would pass the checks above. More than half of the 400 must therefore open
  // with at least one campaign.
  expect(opened).toBeGreaterThan(200);
});
