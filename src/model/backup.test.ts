/*
 * Checks how a backup is read from JSON and how its records are merged with those of a device.
 * Small builders make campaigns, decks and stored records whose dates differ only by day, so that
 * each expected status follows from a comparison of two day numbers. Most merge tests run in two
 * steps: `mergeDecks` or `mergeCampaigns` gives verdicts, and `recordsToStore` turns them into the
 * records to write. Both steps must get the same device records, because the second one compares
 * with them again. The tests share no state that changes; counters for new ids start anew in each.
 */
import {
  asCopies,
  mergeCampaigns,
  mergeDecks,
  mergeLocalCampaign,
  missesDecks,
  recordsToStore,
  type StoredRecords,
} from './backupMerge';
import type { Campaign, GuideState } from './campaign';
import type { Deck } from './deck';
import { type BackupData, backupDataFromJson } from './readBackup';

/**
 * Months count from 0, so `day(2)` is 2 May 2024 at midnight UTC, whatever the time zone of the
 * machine.
 */
const day = (n: number) => new Date(Date.UTC(2024, 4, n)).toISOString();
const id = (uuid: string) => ({ uuid, local: true });
/**
 * The name tells whose content survived a merge: "backup" here, "own" for decks of the device.
 * Links that aren't given are present as undefined, which `toEqual` treats like absent ones.
 */
const deck = (uuid: string, changed: number, previous?: string, next?: string, name = 'backup'): Deck => ({
  ...id(uuid),
  name,
  investigator_code: '01001',
  slots: {},
  date_creation: day(1),
  date_update: day(changed),
  previousDeckId: previous ? id(previous) : undefined,
  nextDeckId: next ? id(next) : undefined,
});
const own = (uuid: string, changed: number, previous?: string, next?: string) =>
  deck(uuid, changed, previous, next, 'own');
const campaign = (fields: Partial<Campaign>): Campaign => ({ uuid: 'c', name: 'C', cycleCode: 'core', ...fields });

const byUuid = <T extends { uuid?: string }>(records: T[]) => Object.fromEntries(records.map((r) => [r.uuid, r]));
/**
 * Neither `replacedLocalIds` nor `onAccount` is set: no deck counts as uploaded, and what the
 * account lists is unknown. Tests that need either add it by spreading.
 */
const device = (decks: Deck[], campaigns: Campaign[] = [], guides: GuideState[] = []): StoredRecords => ({
  decks: byUuid(decks),
  campaigns: byUuid(campaigns),
  guides: byUuid(guides),
});

/**
 * Ids are numbered in the order in which the reader asks for them, starting from `fresh-1` in each
 * call, so expected ids also fix that order. The cast hides the undefined that stands for an
 * unreadable backup.
 */
function read(document: unknown, stored: StoredRecords['decks'] = {}): BackupData {
  let ids = 0;
  return backupDataFromJson(JSON.stringify(document), stored, () => `fresh-${++ids}`) as BackupData;
}

describe('reading', () => {
  // The first two can't be parsed; the others are valid JSON, but not an object that could hold
  // records.
  test.each(['', '{"version":1,"decks":[', 'null', '[]', '7'])('"%s" is no backup', (text) => {
    expect(backupDataFromJson(text, {}, () => 'id')).toBeUndefined();
  });

  test('what is no usable record is left out and counted', () => {
    // The uuid "a" occurs twice with different days, which shows that the first record is kept and
    // the second one dropped.
    const decks = [null, { name: 'x' }, deck('a', 1), deck('a', 2), { ...deck('b', 1), local: false, id: 5 }];
    expect(read({ version: 1, campaigns: {}, decks, guides: [{ inputs: [] }] })).toEqual({
      campaigns: [],
      decks: [deck('a', 1)],
      guides: [],
      unusable: 5,
    });
  });

  test('records without a usable uuid get one each, and nothing refers to a reserved name', () => {
    // Every plain object inherits `constructor`, so looking up that uuid in a record would find
    // something that was never stored.
    const deckIds = [id('constructor'), id('a')];
    // An undefined `uuid` overrides the default "c", and `JSON.stringify` then leaves the key out:
    // the first case is a campaign without any uuid.
    const campaigns = [undefined, '', '__proto__', 'prototype'].map((uuid) => campaign({ uuid, deckIds }));
    const data = read({ version: 1, campaigns });
    expect(data.campaigns.map(({ uuid }) => uuid)).toEqual(['fresh-1', 'fresh-2', 'fresh-3', 'fresh-4']);
    expect(data.campaigns[0]?.deckIds).toEqual([id('a')]);
  });

  test('the old form is converted, and its decks of the website stay there', () => {
    const old = (n: number, links = {}) => ({ id: n, name: `${n}`, investigator_code: '01001', slots: {}, ...links });
    // A website deck that the device already holds. The campaign below names it by number alone,
    // and its `user_id` of 42 can come only from here.
    const listed = { ...deck('', 1), local: false, id: 9, user_id: 42 };
    const data = read(
      {
        decks: { '-1': old(-1, { next_deck: -2 }), '-2': old(-2, { previous_deck: -1 }), 7: old(7), 8: { id: 8 } },
        campaigns: { 3: { id: 3, name: 'Old', latestDeckIds: [-2, 7, 9] } },
        guides: { 3: { inputs: [null, { type: 'choice_list', step: 's', choices: { deckId: [-2] } }] } },
      },
      { 9: listed },
    );
    // Decks get their ids before campaigns, hence 1 and 2, then 3. The campaign named -2, the
    // latest version, but must hold the first one, `fresh-1`; the guide's answer keeps pointing at
    // -2 itself, `fresh-2`. The guide takes the new uuid of its campaign.
    expect(data).toMatchObject({
      decks: [
        { uuid: 'fresh-1', nextDeckId: id('fresh-2') },
        { uuid: 'fresh-2', previousDeckId: id('fresh-1') },
      ],
      campaigns: [{ uuid: 'fresh-3', deckIds: [id('fresh-1'), { id: 7 }, { id: 9, vodarozer_user: 42 }] }],
      guides: [{ uuid: 'fresh-3', inputs: [{ deckId: id('fresh-2') }] }],
      unusable: 1,
    });
  });
});

// Columns after the name: time of the campaign and of its guide in the backup, then the same two
// on the device, then the status. A missing time counts as 0, so any real time in the backup is an
// update.
test.each([
  ['a date and its text', day(2), undefined, new Date(day(2)), undefined, 'no_change'],
  ['no time on the device', day(2), undefined, undefined, undefined, 'update'],
  ['a later change on the device', day(2), undefined, day(3), undefined, 'stale'],
  ['a later answer on the device', day(3), day(3), day(2), day(4), 'stale'],
  ['a later answer in the backup', day(2), day(4), day(2), day(3), 'update'],
])('a campaign with %s', (_, saved, savedAnswer, stored, storedAnswer, status) => {
  // Without `guided` the guide's time would be ignored. With it the later of the two counts: in
  // the fourth case the backup has max(3, 3) = 3 and the device max(2, 4) = 4, hence "stale",
  // though the campaign record itself is newer in the backup.
  const guided = (lastUpdated: Campaign['lastUpdated']) => campaign({ guided: true, lastUpdated });
  const guide = (lastUpdated: string | undefined) => ({ uuid: 'c', inputs: [], lastUpdated });
  const here = device([], [guided(stored)], [guide(storedAnswer)]);
  expect(mergeLocalCampaign(guided(saved), guide(savedAnswer), here)).toBe(status);
});

// Each case lists the backup's decks, the device's decks and the outcome: first one status per
// chain, then the decks to write, as uuid, whose content, and the next version after ">". In the
// first case version 1 is stale (day 1 against 3) and version 2 is new; "new" takes precedence for
// the chain, while version 1 still keeps the device's content.
test.each([
  [
    'a version that is newer here keeps its content and gets the restored next one',
    [deck('1', 1, undefined, '2'), deck('2', 2, '1')],
    [own('1', 3)],
    ['new', '1 own>2', '2 backup'],
  ],
  [
    'later versions on the device stay attached',
    [deck('1', 5)],
    [own('1', 1, undefined, '2'), own('2', 2, '1')],
    ['update', '1 backup>2'],
  ],
  [
    'a deck that is chosen although it is newer here is replaced whole',
    [deck('1', 1, undefined, '2'), deck('2', 5, '1')],
    [own('1', 2, undefined, '2'), own('2', 3, '1')],
    ['stale', '1 backup>2', '2 backup'],
  ],
  [
    'an upgrade that was taken back and made anew here makes the backup the older one',
    [deck('1', 1, undefined, '2'), deck('2', 2, '1')],
    [own('1', 1, undefined, 'x'), own('x', 1, '1', 'y'), own('y', 3, 'x')],
    ['stale', '1 backup>2', '2 backup', 'x own>y', 'y own'],
  ],
  [
    'a deck that was upgraded since the backup is newer here, and the later versions stay as a deck of their own',
    [deck('1', 1)],
    [own('1', 1, undefined, '2'), own('2', 2, '1', '3'), own('3', 3, '2')],
    ['stale', '1 backup', '2 own>3', '3 own'],
  ],
  ['the same time means no change', [deck('1', 1)], [own('1', 1)], ['no_change', '1 backup']],
  [
    'links in a circle end, and the last version shows',
    [deck('1', 1, undefined, '2'), deck('2', 1, '1', '3'), deck('3', 1, '2', '2')],
    [],
    ['new', '1 backup>2', '2 backup>3', '3 backup'],
  ],
  ['a link to a lost version is dropped', [deck('1', 1, undefined, '2')], [], ['new', '1 backup']],
  [
    'versions on both sides of a lost one are one deck',
    [deck('1', 1, undefined, '2'), deck('3', 1, '2')],
    [],
    ['new', '1 backup>3', '3 backup'],
  ],
  [
    'a lost version that comes back stands between the others again',
    [deck('1', 1, undefined, '2'), deck('2', 1, '1', '3'), deck('3', 1, '2')],
    [own('1', 2, undefined, '3'), own('3', 2, '1')],
    ['new', '1 own>2', '2 backup>3', '3 own'],
  ],
  ['a deck begins after a version that was lost', [deck('3', 1, '2')], [], ['new', '3 backup']],
  ['a circle is a deck', [deck('1', 1, '2', '2'), deck('2', 1, '1', '1')], [], ['new', '1 backup>2', '2 backup']],
])('decks: %s', (_, decks, stored, expected) => {
  // Every chain is passed on as chosen, also stale ones, which is why those replace newer content
  // of the device.
  const chains = mergeDecks({ decks, campaigns: [], guides: [] }, device(stored));
  const written = recordsToStore([], chains, device(stored)).decks.map(
    ({ uuid, name, nextDeckId }) => `${uuid} ${name}${nextDeckId ? `>${nextDeckId.uuid}` : ''}`,
  );
  expect([...chains.map(({ status }) => status), ...written]).toEqual(expected);
});

test('versions on the device that a restored upgrade takes the place of stay, as a deck of their own', () => {
  // Version 1 leads to "x" here but to "2" in the backup. The backup's last change, day 3, is
  // later than that of "x", day 2, so the chain isn't stale and the restored upgrade takes over.
  const here = device([own('1', 1, undefined, 'x'), own('x', 2, '1')]);
  const decks = [deck('1', 1, undefined, '2'), deck('2', 3, '1')];
  const chains = mergeDecks({ decks, campaigns: [], guides: [] }, here);
  expect(chains[0]?.status).toBe('new');
  // "x" is written again without its link to version 1; otherwise deleting or undoing it would
  // reach into the restored deck.
  expect(recordsToStore([], chains, here).decks).toEqual([...decks, own('x', 2)]);
});

test('a lost campaign comes back with the newer answers that are left of it', () => {
  const answers = (n: number) => ({ uuid: 'c', inputs: [], lastUpdated: day(n) });
  // `left` is the guide still on the device, `campaigns` what it has of campaign records. The
  // backup's answers are of day 2.
  const guidesWith = (left: GuideState, campaigns: Campaign[]) =>
    mergeCampaigns(
      { campaigns: [campaign({ lastUpdated: day(2) })], decks: [], guides: [answers(2)] },
      device([], campaigns, [left]),
    )[0]?.guides;
  expect(guidesWith(answers(3), [])).toEqual([answers(3)]);
  expect(guidesWith(answers(1), [])).toEqual([answers(2)]);
  // While the campaign itself is still there, its newer answers don't mix with the backup's: the
  // backup's guide goes along with its campaign.
  expect(guidesWith(answers(3), [campaign({})])).toEqual([answers(2)]);
});

test('what an account has is never restored, and what it has lost comes back', () => {
  // The backup's copy, day 5, is newer than the device's, day 1, so a plain comparison would give
  // "update" in both cases.
  const uploaded = (changed: number) => campaign({ serverId: 1, lastUpdated: day(changed) });
  const here = device([], [uploaded(1)]);
  const statusWith = (...uuids: string[]) =>
    mergeLocalCampaign(uploaded(5), undefined, { ...here, onAccount: new Set(uuids) });
  // With "c" on the account nothing changes. With an empty list the account has lost it, and the
  // copy left on the device doesn't prevent "new".
  expect([statusWith('c'), statusWith()]).toEqual(['no_change', 'new']);
});

test('a linked campaign is one row, and a copy of it refers to itself alone', () => {
  const linkUuid = { campaignIdA: 'a', campaignIdB: 'b' };
  const half = (uuid: string, linkedCampaignUuid: string) => campaign({ uuid, linkedCampaignUuid, serverId: 2 });
  // One half stands before the pair and one after it, so hiding the halves can't depend on their
  // order in the file.
  const campaigns = [half('a', 'b'), campaign({ linkUuid, serverId: 1 }), half('b', 'a')];
  const verdicts = mergeCampaigns({ campaigns, decks: [], guides: [{ uuid: 'b', inputs: [] }] }, device([]));
  expect(verdicts).toMatchObject([{ uuid: 'c', status: 'new', homeUnknown: true }]);
  let ids = 0;
  // New ids are given to the pair first, then to its halves: c becomes 1, a becomes 2, b becomes
  // 3. Each link and the guide of b must follow the same mapping, or the copy would point into the
  // original.
  const copies = recordsToStore(
    asCopies(verdicts, () => `${++ids}`),
    [],
    device([]),
  );
  expect(copies).toMatchObject({
    campaigns: [
      { uuid: '1', linkUuid: { campaignIdA: '2', campaignIdB: '3' } },
      { uuid: '2', linkedCampaignUuid: '3' },
      { uuid: '3', linkedCampaignUuid: '2' },
    ],
    guides: [{ uuid: '3' }],
  });
  // `toMatchObject` passes over extra fields, so a `serverId` left in a copy has to be looked for
  // separately.
  expect(copies.campaigns.some(({ serverId }) => serverId)).toBe(false);
});

test('a local deck that was uploaded since is no new one, and its campaign keeps the uploaded one', () => {
  const backup = { campaigns: [campaign({ deckIds: [id('1')] })], decks: [deck('1', 2)], guides: [] };
  const uploaded = { uuid: '42', local: false, id: 42 };
  // The local deck 1 is gone from the device and lives on as 42. That alone makes the backup's
  // copy "stale", without comparing dates.
  const stored = {
    ...device([]),
    decks: { 42: { ...own('1', 3), ...uploaded, uuid: undefined } },
    replacedLocalIds: { 1: uploaded },
  };
  const [campaigns, decks] = [mergeCampaigns(backup, stored), mergeDecks(backup, stored)];
  expect([decks, missesDecks(campaigns, decks)]).toMatchObject([[{ status: 'stale' }], false]);
  // Once without restoring the deck, once with it. Only when deck 1 isn't written does the
  // campaign's link move on to the uploaded one.
  const deckIds = [[], decks].map((chosen) => recordsToStore(campaigns, chosen, stored).campaigns[0]?.deckIds);
  expect(deckIds).toEqual([[uploaded], [id('1')]]);
});

test('what was lost of a linked campaign comes back, and its newer half stays as it is', () => {
  const pair = campaign({ uuid: 'pair', linkUuid: { campaignIdA: 'a', campaignIdB: 'b' } });
  const half = (uuid: string, changed: number) => campaign({ uuid, lastUpdated: day(changed) });
  const saved = { campaigns: [pair, half('a', 2), half('b', 2)], decks: [], guides: [{ uuid: 'a', inputs: [] }] };
  const storedWith = (...campaigns: Campaign[]) => {
    const here = device([], campaigns);
    const { campaigns: written, guides } = recordsToStore(mergeCampaigns(saved, here), [], here);
    // Campaigns come first, then guides, so a second "a" in the result is the guide of that half.
    return [...written, ...guides].map(({ uuid }) => uuid);
  };
  // Half a stays (day 2 against 3) and its guide with it; b is updated (day 2 against 1), and the
  // lost pair makes the whole "new".
  expect(storedWith(half('a', 3), half('b', 1))).toEqual(['pair', 'b']);
  // chosen although all of it is newer here
  expect(storedWith({ ...pair, lastUpdated: day(3) }, half('a', 3), half('b', 3))).toEqual(['pair', 'a', 'b', 'a']);
});

test('a deck that is left out is missed only when the device lacks it', () => {
  const backup = { campaigns: [campaign({ deckIds: [id('1')] })], decks: [deck('1', 2)], guides: [] };
  // All chains of the backup are passed as left out. Deck 1 counts as missing only with status
  // "new"; with an older copy on the device it is an "update", and the campaign still finds its
  // deck.
  const misses = (stored: StoredRecords) => missesDecks(mergeCampaigns(backup, stored), mergeDecks(backup, stored));
  expect([misses(device([])), misses(device([own('1', 1)]))]).toEqual([true, false]);
});
