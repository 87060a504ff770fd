/**
 * The tables of the account backend: columns, unique keys, relations, defaults. Schema, engine and the generated calls
 * of the app all follow from this file.
 */
export type Row = Readonly<Record<string, unknown>>;
/**
 * Read-only because `Store` caches indexes by the identity of a list: a changed table needs a new
 * list, or lookups would go on using the old index.
 */
export type Rows = readonly Row[];

/** Gives the rows of a table whose columns have these values. */
export type Find = (table: string, values: Row) => Rows;

/**
 * `Store.related` uses `search` alone if there is one and otherwise looks up `on`. An empty `on`
 * without `search` would match all rows of the other table, since a lookup by no columns gives
 * them all the same key.
 */
export interface Relation {
  table: string;
  many: boolean;
  /** Own column → column of the other table with the same value. */
  on: Record<string, string>;
  /** For relations that no pair of columns describes. */
  search?: (row: Row, find: Find) => Rows;
}

/**
 * The schema offers mutations and a `_by_pk` query only for tables with a key and without `view`.
 * A table with `view` has no stored rows: its list is worked out from other tables when it is
 * read.
 */
interface Table {
  /** Column → type in the schema; "!" forbids null. */
  columns: Record<string, string>;
  /** Name of a unique constraint → its columns. The first is the primary key. */
  keys: Record<string, string[]>;
  /**
   * Field name → relation. The name must differ from those of the columns: both become fields of
   * one type, and `matches` takes a name found here for a relation before it thinks of a column.
   */
  relations: Record<string, Relation>;
  /** Values of columns that an insert leaves out. */
  defaults: Row;
  /** Text columns worked out from the row. */
  computed: Record<string, (row: Row, origin: string) => string | null>;
  /** Number the rows by themselves. */
  counted: boolean;
  /** Read-only tables are made from others. */
  view?: (rows: (table: string) => Rows) => Rows;
}

/**
 * `on` reads from the own column to the other one: { owner_id: 'id' } on a campaign finds the user
 * whose `id` equals its `owner_id`. A null in the own column finds nothing. Uniqueness on the
 * other side is not checked: `previous_deck` and `previous_decks` of a deck use the same columns.
 */
const one = (table: string, on: Record<string, string>): Relation => ({ table, many: false, on });
/**
 * Becomes a list with an aggregate beside it in the schema, and also a nested insert if the other
 * table is not a view.
 */
const many = (table: string, on: Record<string, string>): Relation => ({ table, many: true, on });

/** `columns` lists name and type in pairs: 'code:String! name:String'. */
function table(columns: string, rest: Partial<Omit<Table, 'columns'>> = {}): Table {
  // Splitting at whitespace lets a long list run over several lines, and 'code:String!' becomes
  // ['code', 'String!']. The text must not begin or end with whitespace, nor have any beside a
  // colon, as the empty piece would turn into a nameless column or a missing type.
  const pairs = columns.split(/\s+/).map((column) => column.split(':') as [string, string]);
  return {
    columns: Object.fromEntries(pairs),
    keys: {},
    relations: {},
    defaults: {},
    computed: {},
    counted: false,
    ...rest,
  };
}

/**
 * Code and locale together are the key, so a code has one row for each language. The constraint's
 * name is passed in because it does not always follow the table's: `card_type_name` has
 * `type_name_pkey`.
 */
const namesByLocale = (key: string) =>
  table('code:String! locale:String! name:String', { keys: { [key]: ['code', 'locale'] } });

/**
 * A path is resolved against `origin`, while a value that is already a full URL keeps its own
 * host. The type check turns a missing image into null; without it, the URL constructor would make
 * an address out of the word "null" or "undefined".
 */
const image = (column: string) => (row: Row, origin: string) =>
  typeof row[column] === 'string' ? new URL(row[column], origin).href : null;

/**
 * Card data is left out of `KEPT_TABLES`. These names are in none of the lists in permissions.ts,
 * so `mayRead` lets even somebody who is not signed in read them, and `mayWrite` refuses changes
 * although the schema has mutations for them.
 */
const cardTables: Record<string, Table> = {
  all_card: table(
    `id:String! code:String! type_code:String! subtype_code:String faction_code:String faction2_code:String
    faction3_code:String pack_code:String pack_position:Int position:Int quantity:Int deck_limit:Int version:Int
    official:Boolean preview:Boolean hidden:Boolean spoiler:Boolean linked:Boolean back_link_id:String
    double_sided:Boolean real_name:String! real_subname:String real_text:String real_flavor:String real_traits:String
    real_slot:String real_back_name:String real_back_text:String real_back_flavor:String real_back_traits:String
    real_pack_name:String real_encounter_set_name:String encounter_code:String encounter_position:Int cost:Int xp:Int
    skill_willpower:Int skill_intellect:Int skill_combat:Int skill_agility:Int skill_wild:Int health:Int sanity:Int
    health_per_investigator:Boolean enemy_fight:Int enemy_evade:Int enemy_damage:Int enemy_horror:Int clues:Int
    clues_fixed:Boolean doom:Int shroud:Int stage:Int victory:Int vengeance:Int is_unique:Boolean exceptional:Boolean
    exile:Boolean myriad:Boolean permanent:Boolean heals_damage:Boolean heals_horror:Boolean restrictions:jsonb
    deck_requirements:jsonb deck_options:jsonb side_deck_requirements:jsonb side_deck_options:jsonb
    customization_options:jsonb real_customization_text:String real_customization_change:String tags:jsonb
    taboo_set_id:Int taboo_xp:Int taboo_placeholder:Boolean real_taboo_text_change:String
    real_taboo_original_text:String real_taboo_original_back_text:String alternate_of_code:String
    alternate_required_code:String duplicate_of_code:String alt_art_investigator:Boolean gender:String
    illustrator:String back_illustrator:String imagesrc:String imageurl:String backimagesrc:String backimageurl:String
    errata_date:String updated_at:timestamptz`,
    {
      keys: { all_card_pkey: ['id'], all_card_id_key: ['id'] },
      relations: {
        translations: many('all_card_text', { id: 'id' }),
        linked_card: one('all_card', { back_link_id: 'id' }),
      },
      // Stored as paths, so that they are right under any address of this server.
      computed: { imageurl: image('imageurl'), backimageurl: image('backimageurl') },
    },
  ),
  all_card_text: table(
    `id:String! locale:String! name:String subname:String text:String flavor:String traits:String slot:String
    back_name:String back_text:String back_flavor:String back_traits:String encounter_name:String
    customization_text:String customization_change:String taboo_text_change:String taboo_original_text:String
    taboo_original_back_text:String updated_at:timestamptz`,
    { keys: { all_card_text_pkey: ['id', 'locale'] } },
  ),
  all_card_updated: table(
    'locale:String! card_count:Int cards_updated_at:timestamptz translation_updated_at:timestamptz',
    { keys: { all_card_updated_pkey: ['locale'] } },
  ),
  taboo_set: table('id:Int! code:String name:String date:String active:Boolean current:Boolean card_count:Int', {
    keys: { taboo_set_pkey: ['id'] },
  }),
  faction_name: namesByLocale('faction_name_pkey'),
  card_type_name: namesByLocale('type_name_pkey'),
  card_subtype_name: namesByLocale('card_subtype_name_pkey'),
  card_encounter_set: table('code:String! locale:String! name:String official:Boolean', {
    keys: { card_encounter_set_pkey: ['code', 'locale'] },
  }),
  cycle: table('code:String! real_name:String position:Int official:Boolean', {
    keys: { cycle_pkey: ['code'] },
    relations: { translations: many('cycle_name', { code: 'code' }), packs: many('pack', { code: 'cycle_code' }) },
  }),
  cycle_name: namesByLocale('cycle_name_pkey'),
  pack: table('code:String! cycle_code:String real_name:String position:Int official:Boolean', {
    keys: { pack_pkey: ['code'] },
    relations: { translations: many('pack_name', { code: 'code' }) },
  }),
  pack_name: namesByLocale('pack_name_pkey'),
  faq: table('code:String! text:String', {
    keys: { faq_pkey: ['code'] },
    relations: { faq_texts: many('faq_text', { code: 'code' }) },
  }),
  faq_text: table('code:String! locale:String! text:String', { keys: { faq_text_pkey: ['code', 'locale'] } }),
};

/** The last version of a deck's chain. */
function newestVersion(deck: Row, find: Find): Row {
  // A null `next_deck_id` finds nothing and so ends the walk, as does an id whose deck is gone.
  // With decks 3 → 5 → 8, starting from any of the three gives 8. The recursion ends only if the
  // chain has no loop, which is what `staysInOwnChain` in permissions.ts checks before a deck is
  // stored.
  const next = find('campaign_deck', { id: deck.next_deck_id })[0];
  return next ? newestVersion(next, find) : deck;
}

/**
 * Everything that hangs on a campaign. A table added here also needs an entry in permissions.ts,
 * because `mayRead` lets everybody read a table that none of its lists name. Rows of
 * `campaign_guide` and `chaos_bag_result` share the campaign's own id, which is why the latter is
 * not `counted`; most others point to it through `campaign_id`.
 */
const campaignTables: Record<string, Table> = {
  campaign: table(
    `id:Int! uuid:String! owner_id:String! name:String cycleCode:String standaloneId:jsonb difficulty:String
    campaignNotes:jsonb chaosBag:jsonb scenarioResults:jsonb weaknessSet:jsonb tarot_reading:jsonb
    showInterludes:Boolean guided:Boolean! guide_version:Int archived:Boolean! deleted:Boolean! link_a_campaign_id:Int
    link_b_campaign_id:Int link_campaign_id:Int created_at:timestamptz! updated_at:timestamptz!`,
    {
      keys: { campaign_data_pkey: ['id'] },
      relations: {
        owner: one('users', { owner_id: 'id' }),
        access: many('campaign_access', { id: 'campaign_id' }),
        latest_decks: many('latest_decks', { id: 'campaign_id' }),
        investigators: many('campaign_investigator', { id: 'campaign_id' }),
        investigator_data: many('investigator_data', { id: 'campaign_id' }),
        link_a_campaign: one('campaign', { link_a_campaign_id: 'id' }),
        link_b_campaign: one('campaign', { link_b_campaign_id: 'id' }),
        linked_campaign: one('campaign', { link_campaign_id: 'id' }),
        campaign_guide: one('campaign_guide', { id: 'id' }),
      },
      defaults: { guided: false, archived: false, deleted: false },
      counted: true,
    },
  ),
  campaign_access: table('id:Int! campaign_id:Int! user_id:String! hidden:Boolean!', {
    keys: {
      campaign_access_pkey: ['id'],
      campaign_access_user_id_campaign_id_key: ['user_id', 'campaign_id'],
    },
    relations: { user: one('users', { user_id: 'id' }) },
    defaults: { hidden: false },
    counted: true,
  }),
  campaign_deck: table(
    `id:Int! campaign_id:Int! owner_id:String! investigator:String! local_uuid:String vodarozer_id:Int
    vodarozer_user:Int content:jsonb content_hash:String next_deck_id:Int base:Boolean! archived:Boolean!
    updated_at:timestamptz!`,
    {
      keys: {
        deck_pkey: ['id'],
        deck_local_uuid_campaign_id_key: ['local_uuid', 'campaign_id'],
        deck_vodarozer_id_campaign_id_key: ['vodarozer_id', 'campaign_id'],
      },
      relations: {
        campaign: one('campaign', { campaign_id: 'id' }),
        owner: one('users', { owner_id: 'id' }),
        next_deck: one('campaign_deck', { next_deck_id: 'id' }),
        previous_deck: one('campaign_deck', { id: 'next_deck_id' }),
        previous_decks: many('campaign_deck', { id: 'next_deck_id' }),
        other_decks: {
          table: 'campaign_deck',
          many: true,
          on: {},
          // No pair of columns links two decks that are several versions apart, so decks count as
          // related if their chains end in the same version. Take 3 → 5 → 8 and a separate deck 4
          // in one campaign: for deck 5 the newest is 8, which keeps 3, 5 and 8 and drops 4. The
          // deck asked about is thus part of the result.
          search: (deck, find) => {
            const newest = newestVersion(deck, find).id;
            // Looking in one campaign is enough, since a chain may not leave its campaign (see
            // `staysInOwnChain`), and it keeps the number of chains to walk small.
            const all = find('campaign_deck', { campaign_id: deck.campaign_id });
            return all.filter((other) => newestVersion(other, find).id === newest);
          },
        },
        investigator_data: one('investigator_data', { campaign_id: 'campaign_id', investigator: 'investigator' }),
      },
      defaults: { base: false, archived: false },
      counted: true,
    },
  ),
  campaign_investigator: table(
    'campaign_id:Int! investigator:String! created_at:timestamptz! updated_at:timestamptz!',
    {
      keys: {
        campaign_investigator_pkey: ['campaign_id', 'investigator'],
        campaign_investigator_campaign_id_investigator_key: ['campaign_id', 'investigator'],
      },
      computed: { id: (row) => `${row.campaign_id}-${row.investigator}` },
    },
  ),
  investigator_data: table(
    `campaign_id:Int! investigator:String! physical:Int mental:Int killed:Boolean insane:Boolean storyAssets:jsonb!
    addedCards:jsonb! removedCards:jsonb! ignoreStoryAssets:jsonb! cardCounts:jsonb! specialXp:jsonb! availableXp:Int!
    spentXp:Int! created_at:timestamptz! updated_at:timestamptz!`,
    {
      keys: { investigator_data_pkey: ['campaign_id', 'investigator'] },
      computed: { id: (row) => `${row.campaign_id} ${row.investigator}` },
      defaults: {
        storyAssets: [],
        addedCards: [],
        removedCards: [],
        ignoreStoryAssets: [],
        cardCounts: {},
        specialXp: {},
        availableXp: 0,
        spentXp: 0,
      },
    },
  ),
  chaos_bag_result: table(
    `id:Int! bless:Int! curse:Int! totalDrawn:Int! drawn:jsonb! sealed:jsonb! history:jsonb!
    tarot:chaos_bag_tarot_mode_enum difficulty:campaign_difficulty_enum created_at:timestamptz!
    updated_at:timestamptz!`,
    {
      keys: { chaos_bag_pkey: ['id'], chaos_bag_results_campaign_id_key: ['id'] },
      defaults: { bless: 0, curse: 0, totalDrawn: 0, drawn: [], sealed: [], history: [] },
    },
  ),
  guide_input: table(
    `id:String! campaign_id:Int! type:String! scenario:String step:String payload:jsonb inserted_idx:Int
    created_at:timestamptz! updated_at:timestamptz!`,
    { keys: { guide_input_pkey: ['id', 'campaign_id'] } },
  ),
  guide_achievement: table(
    `id:String! campaign_id:Int! type:String! value:Int bool_value:Boolean created_at:timestamptz!
    updated_at:timestamptz!`,
    { keys: { guide_achievement_pkey: ['id', 'campaign_id'] } },
  ),
  campaign_guide: table('id:Int! uuid:String! owner:String created_at:timestamptz updated_at:timestamptz!', {
    relations: {
      guide_inputs: many('guide_input', { id: 'campaign_id' }),
      guide_achievements: many('guide_achievement', { id: 'campaign_id' }),
    },
    // One guide for each campaign, under the same id, so a new campaign has its guide without a
    // second insert. Until a campaign has a value in `GUIDE_WRITTEN_AT`, its creation time stands
    // in, because `updated_at` may not be null. That constant is declared further down, which
    // works only because this function runs after the module has loaded.
    view: (rows) =>
      rows('campaign').map((campaign) => ({
        id: campaign.id,
        uuid: campaign.uuid,
        owner: campaign.owner_id,
        created_at: campaign.created_at,
        updated_at: campaign[GUIDE_WRITTEN_AT] ?? campaign.created_at,
      })),
  }),
  latest_decks: table('id:Int! campaign_id:Int! owner_id:String!', {
    relations: { deck: one('campaign_deck', { id: 'id' }) },
    // A deck without a next version is the last of its chain: of 3 → 5 → 8 only 8 is listed. Being
    // worked out from the decks, the list follows by itself when a deck gets a successor. The
    // loose comparison matters, as a row may lack the column altogether instead of holding null.
    // The id stays the deck's own, which the `deck` relation relies on.
    view: (rows) =>
      rows('campaign_deck')
        .filter((deck) => deck.next_deck_id == null)
        .map(({ id, campaign_id, owner_id }) => ({ id, campaign_id, owner_id })),
  }),
};

/** Column of a campaign row that only its guide view shows. */
export const GUIDE_WRITTEN_AT = 'guide_written_at';

/**
 * Makes the three views of `friend_status`, one for each status given below; rows with 'none' show
 * up in none of them. A row belongs to `user_id_a`, and `user` leads to the person on the other
 * side. With status 'sent', a = 'x' and b = 'y', it is a request sent by x, and `user` gives y.
 */
const friends = (status: string) =>
  table('status:String user_id_a:String! user_id_b:String!', {
    relations: { user: one('users', { user_id_b: 'id' }) },
    // Rows are passed on as they are, so the columns above must keep the names they have in
    // `friend_status`.
    view: (rows) => rows('friend_status').filter((row) => row.status === status),
  });

/**
 * Tables about accounts rather than campaigns. Those with private rows must have their owner's
 * column named in `PRIVATE` in permissions.ts. The relations of `users` start from its `id`, and
 * `mayFollow` there closes all but `friends` to other users.
 */
const userTables: Record<string, Table> = {
  users: table('id:String! handle:String created_at:timestamptz! updated_at:timestamptz!', {
    keys: { users_pkey: ['id'] },
    relations: {
      decks: many('latest_decks', { id: 'owner_id' }),
      all_decks: many('campaign_deck', { id: 'owner_id' }),
      campaigns: many('user_campaigns', { id: 'user_id' }),
      friends: many('user_friends', { id: 'user_id_a' }),
      sent_requests: many('user_sent_friend_requests', { id: 'user_id_a' }),
      received_requests: many('user_received_friend_requests', { id: 'user_id_a' }),
      flags: many('user_flag', { id: 'user_id' }),
    },
  }),
  user_settings: table(
    `user_id:String! alphabetize:Boolean colorblind:Boolean ignore_collection:Boolean single_card:Boolean
    sort_quotes:Boolean custom_content:Boolean campaign_show_deck_id:Boolean in_collection:jsonb show_spoilers:jsonb
    onboarding:jsonb`,
    { keys: { user_settings_pkey: ['user_id'] } },
  ),
  user_flag: table('user_id:String! flag:user_flag_type_enum!', { keys: { user_flag_pkey: ['user_id', 'flag'] } }),
  friend_status: table('user_id_a:String! user_id_b:String! status:friend_status_type_enum!', {
    keys: { friend_status_pkey: ['user_id_a', 'user_id_b'] },
  }),
  user_friends: friends('friend'),
  user_sent_friend_requests: friends('sent'),
  user_received_friend_requests: friends('received'),
  user_campaigns: table('id:Int! campaign_id:Int! user_id:String!', {
    relations: { campaign: one('campaign', { campaign_id: 'id' }) },
    // The app lists whatever comes: neither deleted campaigns nor the halves of linked ones belong here.
    view: (rows) =>
      rows('campaign')
        .filter((campaign) => !campaign.deleted && campaign.link_campaign_id == null)
        .flatMap(({ id, owner_id }) => {
          // Goes through all access rows once for each campaign. `Store` keeps the finished view
          // for as long as its state stays the same, so this is not repeated on each read.
          const guests = rows('campaign_access').filter((access) => access.campaign_id === id);
          // The set keeps an owner who also has an access row from being listed twice: owner 'x'
          // with access rows for 'x' and 'y' gives two users, not three.
          const users = new Set([owner_id, ...guests.map((access) => access.user_id)]);
          // `id` is the campaign's, so it repeats: campaign 4 with an owner and one guest gives
          // two rows with id 4, told apart by `user_id`. `mayRead` depends on this id to check
          // membership.
          return [...users].map((user_id) => ({ id, campaign_id: id, user_id }));
        }),
  }),
};

/**
 * Must stay above `KEPT_TABLES`, which reads it while the module loads. If two groups had a table
 * of the same name, the later one would silently win.
 */
export const tables: Readonly<Record<string, Table>> = { ...cardTables, ...campaignTables, ...userTables };

/** What users made; card data is built anew at each start. */
export const KEPT_TABLES = Object.keys({ ...campaignTables, ...userTables }).filter((name) => !tables[name]?.view);

/**
 * The schema makes a type for each of these, and a comparison input for names ending in `_enum`,
 * so an enum used by a column needs that ending to be usable in filters. For `order_by`,
 * `byColumns` in store.ts looks only at whether the value starts with 'asc'; others sort
 * downwards.
 */
export const enums: Readonly<Record<string, string[]>> = {
  campaign_difficulty_enum: ['easy', 'expert', 'hard', 'standard'],
  card_type_code_enum: [
    'act',
    'agenda',
    'asset',
    'enemy',
    'event',
    'investigator',
    'key',
    'location',
    'scenario',
    'skill',
    'story',
    'treachery',
  ],
  chaos_bag_tarot_mode_enum: ['judgement', 'judgement_inverted'],
  friend_status_type_enum: ['friend', 'none', 'received', 'sent'],
  gender_enum: ['f', 'm', 'nb'],
  user_flag_type_enum: ['admin', 'es_mrl', 'es_mrl_admin'],
  order_by: ['asc', 'asc_nulls_first', 'asc_nulls_last', 'desc', 'desc_nulls_first', 'desc_nulls_last'],
  cursor_ordering: ['ASC', 'DESC'],
};
