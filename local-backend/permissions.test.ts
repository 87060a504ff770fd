/** Nobody reads or writes what is another's, whichever way they ask. */
import { parse } from 'graphql';
import { KEPT_TABLES, tables } from './graphql/tables';
import { createServices, type Services } from './services';

/**
 * Made anew before each test, so no case sees what another one wrote. The helpers below read it
 * when they are called, not when they are defined.
 */
let backend: Services;
/** Ann's campaign, which she shares with Bob; Eve's own; and their decks. */
const ids = { ann: 0, eve: 0, annDeck: 0, bobDeck: 0 };

/**
 * "nobody" sends no header at all. Any other name gets a token, even one that was never added as a
 * user, which the "deleted" case further down relies on.
 */
const bearer = (user: string) => (user === 'nobody' ? undefined : `Bearer ${backend.tokens.issue(user)}`);
/**
 * The tables of cases are built before beforeEach has run, while the ids are still 0. So they
 * write $ann or $bobDeck, and the number is put in only when the query is sent. GraphQL variables
 * can't be used in these queries: a name that isn't in ids would become "undefined".
 */
const filled = (text: string) => text.replace(/\$(\w+)/g, (_, name: keyof typeof ids) => String(ids[name]));
const ask = (user: string, query: string) => backend.graphql(JSON.stringify({ query: filled(query) }), bearer(user));
const call = (user: string, name: string, data: object) => backend.functions.call(name, data, bearer(user));
/**
 * A function for the same reason: it must read the id of Ann's campaign at the time of the call.
 */
const secret = () => ({ campaignId: 'secret', serverId: ids.ann });

beforeEach(() => {
  backend = createServices();
  for (const user of ['ann', 'bob', 'eve']) backend.addUser(user, user);
  // The backend assigns the ids, so they have to be stored before secret() and the inserts below
  // can point to the campaign.
  ids.ann = call('ann', 'campaign-create', { campaignId: 'secret', guided: true }).campaignId as number;
  ids.eve = call('eve', 'campaign-create', { campaignId: 'own', guided: true }).campaignId as number;
  // Gives the cases two kinds of outsiders: Bob, who has access to the campaign but doesn't own
  // it, and Eve, who has no access.
  call('ann', 'campaign-editAccess', { ...secret(), users: ['bob'], action: 'grant' });
  // Puts a row into Ann's sent requests. Without it, the empty list that Bob must get would prove
  // nothing.
  call('ann', 'social-updateFriendRequest', { userId: 'bob', action: 'request' });
  // Written by the engine's administration and not as some user, so the setup doesn't depend on
  // the permissions under test. A table without rows of Ann's would pass the tests of hidden rows
  // whatever its rules are.
  backend.engine.administer((rows) => {
    const of = { campaign_id: ids.ann, investigator: 'secret' };
    ids.annDeck = rows.insert('campaign_deck', { ...of, owner_id: 'ann', local_uuid: 'a' }).id as number;
    ids.bobDeck = rows.insert('campaign_deck', { ...of, owner_id: 'bob', local_uuid: 'b' }).id as number;
    for (const table of ['campaign_investigator', 'investigator_data']) rows.insert(table, of);
    for (const table of ['guide_input', 'guide_achievement']) {
      rows.insert(table, { id: 'secret', campaign_id: ids.ann, type: 't' });
    }
    rows.insert('user_settings', { user_id: 'ann', colorblind: true });
    rows.insert('user_flag', { user_id: 'ann', flag: 'admin' });
  });
});

/** Whatever else is there must be hidden, also a table that is added later. */
const FOR_EVE = ['users', 'campaign', 'campaign_access', 'campaign_guide', 'chaos_bag_result', 'user_campaigns'];
/**
 * Taken from the table definitions, so a new table is asked as soon as it is kept or is a view. It
 * then has to give Eve no row, or be named in FOR_EVE.
 */
const userTables = Object.keys(tables).filter((name) => KEPT_TABLES.includes(name) || tables[name]?.view);

test.each(['eve', 'nobody'])('%s finds no row of others in any table, asked or subscribed', async (user) => {
  for (const table of userTables) {
    const selection = `{ rows: ${table} { __typename } }`;
    // Eve finds all three users, but just one row in the other listed tables, her own. Without a
    // sign-in even the users stay hidden.
    const own = user === 'eve' && FOR_EVE.includes(table) ? (table === 'users' ? 3 : 1) : 0;
    // A subscription goes straight to the engine with a user, past the header that backend.graphql
    // reads, so the same selection is tested on both ways.
    const answers = backend.engine.watch({
      document: parse(`subscription ${selection}`),
      user: backend.tokens.userOf(bearer(user)),
      origin: '',
    });
    expect(ask(user, selection).data?.rows, table).toHaveLength(own);
    expect((await answers.next()).value.data.rows, table).toHaveLength(own);
    await answers.return?.();
  }
});

// What is hidden must look like what doesn't exist: null or an empty list, with no error that
// would betray the row. The filters matter as much as the fields, since a user found by the text
// of a hidden deck would give that text away. The last case asks the same filter as Ann and finds
// her, which shows that the empty answers come from permissions and not from a filter that matches
// nothing.
test.each([
  ['eve', 'campaign_by_pk(id: $ann) { id }', null],
  ['eve', 'campaign_deck_by_pk(id: $annDeck) { id }', null],
  ['bob', 'user_settings_by_pk(user_id: "ann") { colorblind }', null],
  [
    'bob',
    'users_by_pk(id: "ann") { handle flags { flag } all_decks { id } campaigns { id } sent_requests { status } }',
    { handle: 'ann', flags: [], all_decks: [], campaigns: [], sent_requests: [] },
  ],
  ['eve', 'users_by_pk(id: "ann") { all_decks_aggregate { nodes { id } } }', { all_decks_aggregate: { nodes: [] } }],
  ['eve', 'users(where: { all_decks: { investigator: { _eq: "secret" } } }) { id }', []],
  ['eve', 'users(where: { flags: { flag: { _eq: admin } } }) { id }', []],
  ['ann', 'users(where: { flags: { flag: { _eq: admin } } }) { id }', [{ id: 'ann' }]],
])('%s asks %s', (user, field, found) => {
  expect(ask(user, `{ found: ${field} }`)).toEqual({ data: { found } });
});

/**
 * Its local_uuid differs from those of the decks in the setup, so a case is decided by the fields
 * it adds and not by a clash of keys.
 */
const deck = (more: string) => `insert_campaign_deck_one(object: { investigator: "x", local_uuid: "n", ${more} })`;

// Several cases start from a row of the user's own and try to reach further: a new id or owner, or
// a link to another's deck or campaign. Those with on_conflict are inserts that would turn into
// updates. Bob's has the campaign and local_uuid of Ann's deck, so the conflict would make him the
// owner of her row.
test.each([
  ['eve', 'update_campaign_by_pk(pk_columns: { id: $ann }, _set: { name: "x" })'],
  ['nobody', 'update_campaign(where: {}, _set: { name: "x" })'],
  ['eve', 'update_chaos_bag_result_by_pk(pk_columns: { id: $ann }, _inc: { bless: 1 })'],
  ['eve', 'update_chaos_bag_result_by_pk(pk_columns: { id: $eve }, _set: { id: $ann })'],
  ['eve', 'delete_guide_input(where: {})'],
  ['eve', 'insert_guide_achievement_one(object: { id: "n", campaign_id: $ann, type: "t" })'],
  ['eve', 'insert_campaign_access_one(object: { campaign_id: $ann, user_id: "eve" })'],
  ['eve', 'insert_campaign_one(object: { uuid: "n", owner_id: "eve" })'],
  ['eve', deck('campaign_id: $ann, owner_id: "eve"')],
  ['eve', deck('campaign_id: $eve, owner_id: "ann"')],
  ['eve', deck('campaign_id: $eve, owner_id: "eve", next_deck_id: $annDeck')],
  ['eve', deck('campaign_id: $eve, owner_id: "eve", id: 99')],
  ['eve', 'update_users_by_pk(pk_columns: { id: "eve" }, _set: { handle: "ann" })'],
  ['eve', 'insert_user_flag_one(object: { user_id: "eve", flag: admin })'],
  ['eve', 'insert_friend_status_one(object: { user_id_a: "eve", user_id_b: "ann", status: friend })'],
  [
    'eve',
    `insert_user_settings_one(object: { user_id: "ann" },
      on_conflict: { constraint: user_settings_pkey, update_columns: [colorblind] })`,
  ],
  ['bob', 'update_campaign_by_pk(pk_columns: { id: $ann }, _set: { owner_id: "bob" })'],
  ['bob', 'update_campaign_by_pk(pk_columns: { id: $ann }, _set: { deleted: true })'],
  ['eve', 'update_campaign_by_pk(pk_columns: { id: $eve }, _set: { link_a_campaign_id: $ann })'],
  ['bob', 'delete_campaign(where: {})'],
  ['bob', 'delete_campaign_deck(where: { id: { _eq: $annDeck } })'],
  ['ann', 'update_campaign_deck_by_pk(pk_columns: { id: $bobDeck }, _set: { owner_id: "ann" })'],
  ['bob', 'update_campaign_deck_by_pk(pk_columns: { id: $bobDeck }, _set: { next_deck_id: $annDeck })'],
  ['bob', 'update_campaign_deck_by_pk(pk_columns: { id: $bobDeck }, _set: { next_deck_id: $bobDeck })'],
  [
    'bob',
    `insert_campaign_deck_one(object: { campaign_id: $ann, owner_id: "bob", investigator: "x", local_uuid: "a" },
      on_conflict: { constraint: deck_local_uuid_campaign_id_key, update_columns: [owner_id] })`,
  ],
])('%s changes nothing by %s', (user, field) => {
  const before = backend.engine.state;
  // Two outcomes pass: a permission error, or an answer without errors in which the mutation
  // matched no row.
  const { errors = [] } = ask(user, `mutation { ${field} { __typename } }`);
  // a typing error in the case would change nothing either
  for (const { message } of errors) expect(message).toMatch(/^Permission denied/);
  // Compares identity, not content: the engine has to keep the very same state object when a
  // mutation changes nothing, and an equal copy would fail.
  expect(backend.engine.state).toBe(before);
});

// The data of a case is laid over secret(), so calls aim at Ann's campaign unless they say
// otherwise. A list is refused as a whole: with "eve" and "unknown", Eve gets no access either.
// The handle " ANN " must count as Ann's despite its case and spaces.
test.each([
  ['eve', 'campaign-delete', {}],
  ['bob', 'campaign-delete', {}],
  ['eve', 'campaign-editAccess', { users: ['eve'], action: 'grant' }],
  ['bob', 'campaign-editAccess', { users: ['eve'], action: 'grant' }],
  ['eve', 'campaign-editAccess', { users: ['bob'], action: 'revoke' }],
  ['bob', 'campaign-editAccess', { users: ['bob', 'ann'], action: 'revoke' }],
  ['ann', 'campaign-editAccess', { users: ['ann'], action: 'revoke' }],
  ['ann', 'campaign-editAccess', { users: ['eve', 'unknown'], action: 'grant' }],
  ['eve', 'social-updateHandle', { handle: ' ANN ' }],
  ['eve', 'social-updateFriendRequest', { userId: 'eve', action: 'request' }],
  ['deleted', 'campaign-create', {}],
])('%s is refused %s %j', (user, name, data) => {
  const before = backend.engine.state;
  expect(call(user, name, { ...secret(), ...data })).toEqual({ error: expect.any(String) });
  expect(backend.engine.state).toBe(before);
});

test("knowing another's UUIDs gives neither their campaign nor their deck", () => {
  expect(call('eve', 'campaign-create', { campaignId: 'secret' }).campaignId).not.toBe(ids.ann);
  // Bob has access to the campaign, but local deck "a" is Ann's. The answer is an empty list, not
  // an error.
  expect(call('bob', 'campaign-uploadLocalDeck', { localDeckId: 'a', vodarozErId: 5 })).toEqual({ deckIds: [] });
});

test('a subscription runs dry when the access is taken away', async () => {
  const document = parse(filled('subscription { campaign_by_pk(id: $ann) { uuid } }'));
  const answers = backend.engine.watch({ document, user: 'bob', origin: '' });
  // The first answer has to be taken before the access goes, to show that the subscription did
  // deliver the campaign to Bob.
  expect((await answers.next()).value.data.campaign_by_pk).toEqual({ uuid: 'secret' });
  call('ann', 'campaign-editAccess', { ...secret(), users: ['bob'], action: 'revoke' });
  expect((await answers.next()).value.data.campaign_by_pk).toBeNull();
  await answers.return?.();
});

// Each token is made inside its test, because the backend doesn't exist earlier. The one with
// another's content keeps the first and last part of Eve's token around the middle part of Ann's,
// so its signature belongs to other claims.
test.each<[string, () => string]>([
  ['of another backend', () => createServices().tokens.issue('ann')],
  ['without claims', () => backend.tokens.issue('ann', {})],
  [
    "with another's content",
    () => backend.tokens.issue('eve').replace(/\..+\./, /\..+\./.exec(backend.tokens.issue('ann'))?.[0] ?? ''),
  ],
  [
    'that has run out',
    () => {
      // Issues the token 61 minutes and 40 seconds in the past. The clock must be right again
      // before the token is used, or it would still count as valid.
      vi.setSystemTime(Date.now() - 3_700_000);
      const token = backend.tokens.issue('ann');
      vi.useRealTimers();
      return token;
    },
  ],
])('a token %s opens nothing', async (_, make) => {
  const Authorization = `Bearer ${make()}`;
  expect(backend.graphql('{"query":"{ campaign { id } }"}', Authorization)).toEqual({
    errors: [expect.objectContaining({ extensions: { code: 'invalid-jwt' } })],
  });
  // A bad token throws here, while a refused call with a good token returns an object with an
  // error.
  expect(() => backend.functions.call('campaign-delete', secret(), Authorization)).toThrow('JWT');
  const connection = { connectionParams: { headers: { Authorization } } };
  expect(await backend.socketOptions.onConnect?.(connection as never)).toBe(false);
});
