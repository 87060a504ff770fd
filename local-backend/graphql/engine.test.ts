/*
 * Runs the app's own generated documents against an engine with a small set of rows, and so checks
 * that both fit together. Ann owns the campaigns, Bob is a guest in one of them and Eve has no
 * access, which covers the three kinds of rights. The tests go through upserts, deck versions, the
 * draw history, nulls, rollback, permissions, merged maps and watched answers. Each one gets a new
 * engine, so no writes carry over.
 */
import type { TypedDocumentNode } from '@apollo/client';
import * as api from '../../src/backend/api.generated';
import { Engine } from './engine';

const now = '2026-01-01T00:00:00.000+00:00';
const user = (id: string, handle: string) => ({ id, handle, created_at: now, updated_at: now });
const campaign = (id: number, owner_id: string, more = {}) => ({
  id,
  uuid: `c${id}`,
  owner_id,
  guided: true,
  archived: false,
  deleted: false,
  created_at: now,
  updated_at: now,
  ...more,
});
/**
 * Campaign 7 is the one most tests use. 8 is deleted and 9 carries a link, so both can show up
 * wrongly where only 7 is expected.
 */
const seed = {
  users: [user('ann', 'Ann'), user('bob', 'Bob'), user('eve', 'Eve')],
  campaign: [campaign(7, 'ann'), campaign(8, 'ann', { deleted: true }), campaign(9, 'ann', { link_campaign_id: 7 })],
  campaign_access: [{ id: 1, campaign_id: 7, user_id: 'bob', hidden: false }],
  chaos_bag_result: [
    { id: 7, bless: 0, curse: 0, totalDrawn: 0, drawn: [], sealed: [], history: [], created_at: now, updated_at: now },
  ],
  user_settings: [{ user_id: 'ann', in_collection: { a: true, b: true } }],
};

let engine: Engine;
beforeEach(() => {
  // The seed can be shared, because the engine replaces rows and tables instead of changing them
  // in place.
  engine = new Engine(seed);
});

/** Runs an operation as Ann, or as the user named. */
function run<D, V extends Record<string, unknown>>(
  document: TypedDocumentNode<D, V>,
  variables: V,
  as: string | undefined = 'ann',
) {
  // Throws the first error, so a test that expects success fails with the message itself and
  // `toThrow` can check refusals.
  const { data, errors } = engine.run({ document, variables, user: as, origin: 'http://x' });
  if (errors) throw errors[0];
  return data as D;
}
const deck = { campaign_id: 7, investigator: '01001', content_hash: 'h', userId: 'ann' };

test('an upsert changes its own columns only', () => {
  const who = { campaign_id: 7, investigator: '01001' };
  run(api.UpdateSpentXpDocument, { ...who, spent_xp: 5 });
  const { insert_investigator_data_one: row } = run(api.UpdateInvestigatorTraumaDocument, { ...who, physical: 2 });
  // The second upsert meets the row of the first. `mental` was given by neither call and is null.
  expect(row).toMatchObject({ id: '7 01001', physical: 2, mental: null, storyAssets: [] });
  const read = run(api.GetCampaignDocument, { campaign_id: 7 });
  // The 5 from the first call must survive, as the second one lists other columns for its update.
  expect(read.campaign_by_pk?.investigator_data).toMatchObject([{ spentXp: 5, physical: 2 }]);
});

// Builds the chain a to b, deletes b, adds c in its place and then deletes the whole chain.
test('deck versions chain, and a deleted one is answered with the version before it', () => {
  run(api.InsertNewDeckDocument, {
    ...deck,
    local_uuid: 'a',
    vodarozer_user: null,
    content: { name: '1', nextDeckId: 'b' },
  });
  const next = run(api.InsertNextLocalDeckDocument, {
    ...deck,
    local_uuid: 'b',
    previous_local_uuid: 'a',
    content: {},
  });
  expect(next.insert_campaign_deck_one?.previous_deck).toMatchObject({ local_uuid: 'a' });
  // Two versions are stored, but they count as one deck. Of Ann's three campaigns only 7 is
  // counted.
  const counts = run(api.GetDeleteInformationDocument, { userId: 'ann' }).users_by_pk;
  expect(counts).toMatchObject({
    localDeckCount: { aggregate: { count: 1 } },
    vodarozERDeckCount: { aggregate: { count: 0 } },
    createdCampaignCount: { aggregate: { count: 1 }, nodes: [{ campaign: { id: 7 } }] },
  });

  const gone = run(api.DeleteLocalDeckDocument, { local_uuid: 'b', campaign_id: 7 });
  // The content no longer holds `nextDeckId`, since the version it named is being deleted.
  expect(gone.update_campaign_deck?.returning).toMatchObject([{ content: { name: '1' } }]);
  // The deleted row can still lead to its previous version, because the engine removes it only
  // when this answer is complete.
  expect(gone.delete_campaign_deck?.returning).toMatchObject([{ previous_deck: { local_uuid: 'a' } }]);
  expect(run(api.GetMyDecksDocument, { userId: 'ann' }).users_by_pk?.decks).toMatchObject([
    { deck: { local_uuid: 'a' } },
  ]);

  // Works only if deleting b has cleared the link in a; then a and c are the two rows deleted
  // below.
  run(api.InsertNextLocalDeckDocument, { ...deck, local_uuid: 'c', previous_local_uuid: 'a', content: {} });
  const all = run(api.DeleteAllLocalDecksDocument, { local_uuid: 'a', campaign_id: 7 });
  expect(all.delete_campaign_deck?.affected_rows).toBe(2);
});

test('the draw history keeps the newest 20 entries, and an added token replaces the newest', () => {
  const draw = (tokens: string) => ({ campaign_id: 7, drawn: [tokens], history: { type: 'draw', tokens: [tokens] } });
  // Draws "0" to "21", two more than are kept. The added token then replaces "21", so "last" is
  // followed by "20" and 18 older ones.
  for (let i = 0; i < 22; i++) run(api.ChaosBagDrawTokenDocument, draw(`${i}`));
  const { update_chaos_bag_result_by_pk: row } = run(api.UpdateChaosBagDrawTokenDocument, draw('last'));
  expect(row?.history).toHaveLength(20);
  expect(row?.history).toMatchObject([{ tokens: ['last'] }, { tokens: ['20'] }, ...Array(18).fill({})]);
  // The total goes on past the limit of the history: 22 draws and the added token make 23.
  expect(row?.totalDrawn).toBe(23);
});

test('a variable left out changes nothing, null clears', () => {
  run(api.ChaosBagSetTarotDocument, { campaign_id: 7, tarot: 'judgement' });
  // The variable isn't sent at all here, which must differ from the null sent below.
  expect(run(api.ChaosBagSetTarotDocument, { campaign_id: 7 }).update_chaos_bag_result_by_pk?.tarot).toBe('judgement');
  expect(
    run(api.ChaosBagSetTarotDocument, { campaign_id: 7, tarot: null }).update_chaos_bag_result_by_pk?.tarot,
  ).toBeNull();
});

test('a mutation with one error leaves nothing behind', () => {
  const input = { id: 'i', campaign_id: 7, type: 't' };
  const upload = {
    campaignId: 7,
    cycleCode: 'core',
    name: 'New',
    achievements: [],
    investigators: [{ campaign_id: 7, investigator: '01002' }],
    investigator_data: [],
    inputs: [input],
    replacesInputs: true,
  };
  // Kept as a reference, because the check below is for the very same object and not just for
  // equal rows.
  const before = engine.state;
  // the party is written after the answers
  const elsewhere = [{ campaign_id: 99, investigator: '01002' }];
  // Campaign 99 doesn't exist, so writing the investigator is refused after other parts of the
  // same mutation have already run.
  expect(() => run(api.UploadNewCampaignDocument, { ...upload, investigators: elsewhere })).toThrow(
    'Permission denied',
  );
  expect(engine.state).toBe(before);
  // The ids are given against the alphabet, "x" with index 0 and "a" with 1, so an order by id
  // would be noticed.
  const inputs = ['x', 'a'].map((id, inserted_idx) => ({ ...input, id, inserted_idx }));
  expect(run(api.UploadNewCampaignDocument, { ...upload, inputs }).update_campaign_by_pk).toMatchObject({
    name: 'New',
    investigators: [{ investigator: '01002' }],
    campaign_guide: { guide_inputs: [{ id: 'x' }, { id: 'a' }] },
  });
});

test('guests write to the campaign but not to the decks of others; strangers see nothing', () => {
  run(api.InsertNewDeckDocument, { ...deck, local_uuid: 'a', content: {} });
  const rename = (name: string, as?: string) => run(api.UpdateCampaignNameDocument, { campaign_id: 7, name }, as);
  expect(rename('By Bob', 'bob').update_campaign_by_pk?.name).toBe('By Bob');
  const change = { campaign_id: 7, local_uuid: 'a', content: {}, content_hash: 'x' };
  // Rows that Bob may not write are left out of an update without an error, so the count is 0.
  expect(run(api.UpdateLocalDeckDocument, change, 'bob').update_campaign_deck?.affected_rows).toBe(0);
  // An insert has no rows to leave out, so the same lack of rights is an error here.
  expect(() => run(api.InsertNewDeckDocument, { ...deck, local_uuid: 'b', content: {} }, 'bob')).toThrow('Permission');

  expect(rename('By Eve', 'eve').update_campaign_by_pk).toBeNull();
  expect(run(api.GetCampaignDocument, { campaign_id: 7 }, 'eve').campaign_by_pk).toBeNull();
  expect(() => run(api.AddGuideInputDocument, { campaign_id: 7, id: 'z', type: 't' }, 'eve')).toThrow('Permission');
  // Bob is a guest in one of Ann's campaigns, but asking for her list gives him nothing.
  expect(run(api.GetMyCampaignsDocument, { userId: 'ann' }, 'bob').users_by_pk?.campaigns).toEqual([]);
});

test('maps are merged, and objects come back in the order of the database', () => {
  // `b` is overwritten, `a` is kept, and `c` comes before `longer` although it was added after it.
  // The text is compared because `toEqual` ignores the order of keys.
  const change = { userId: 'ann', update: { b: false, longer: true, c: true } };
  const merged = run(api.UpdateInCollectionDocument, change).update_user_settings_by_pk?.in_collection;
  expect(JSON.stringify(merged)).toBe('{"a":true,"b":false,"c":true,"longer":true}');
});

test('a watched answer comes at once and after each write that changes it', async () => {
  const request = {
    document: api.ChaosBagResultsDocument,
    variables: { campaign_id: 7 },
    user: 'bob',
    origin: 'http://x',
  };
  const answers = engine.watch(request);
  const bless = async () => (await answers.next()).value?.data?.chaos_bag_result_by_pk?.bless;
  expect(await bless()).toBe(0);
  // Asked for before the writes, so it has to wait. The renaming calls the listener but leaves
  // this answer as it was; only the change to 3 resolves it.
  const next = bless();
  run(api.UpdateCampaignNameDocument, { campaign_id: 7, name: 'No part of it' });
  run(api.ChaosBagSetBlessCurseDocument, { campaign_id: 7, bless: 3, curse: 0 });
  expect(await next).toBe(3);
  // Ending the watch must also settle a request that is still waiting, or its reader would hang.
  const open = answers.next();
  await answers.return?.();
  expect((await open).done).toBe(true);
});
