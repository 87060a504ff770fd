// Written by tools/codegen/backend.ts: change the operations, not this file. The React calls throw without a
// `client` among their options, so tools/check-imports.mjs refuses them outside `state` and `app`.
import { lazyQueryCall, mutationCall, queryCall, subscriptionCall } from './calls';
import { documentsFrom } from './documents';

/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * A frozen-by-type object in place of a TypeScript enum. Value and type share one name, so
 * `Campaign_Difficulty_Enum.Hard` and the plain string `'hard'` are both accepted where the type
 * is asked for. The values, not the keys, are what travels to the server.
 */
export const Campaign_Difficulty_Enum = {
  Easy: 'easy',
  Expert: 'expert',
  Hard: 'hard',
  Standard: 'standard'
} as const;

/**
 * Looks the object up by its own keys, which gives the union `'easy' | 'expert' | 'hard' |
 * 'standard'`. The union follows the object, so the two can't drift apart.
 */
export type Campaign_Difficulty_Enum = typeof Campaign_Difficulty_Enum[keyof typeof Campaign_Difficulty_Enum];
/**
 * Key and value are spelled differently here: `JudgementInverted` in code is
 * `'judgement_inverted'` on the wire. Compare answers with the value, never with the key.
 */
export const Chaos_Bag_Tarot_Mode_Enum = {
  Judgement: 'judgement',
  JudgementInverted: 'judgement_inverted'
} as const;

export type Chaos_Bag_Tarot_Mode_Enum = typeof Chaos_Bag_Tarot_Mode_Enum[keyof typeof Chaos_Bag_Tarot_Mode_Enum];
/**
 * These values come back in the `flags` list of `GetProfileQuery`. A user may have several rows
 * there, one flag in each, so test the list for a flag rather than reading its first entry.
 */
export const User_Flag_Type_Enum = {
  Admin: 'admin',
  EsMrl: 'es_mrl',
  EsMrlAdmin: 'es_mrl_admin'
} as const;

export type User_Flag_Type_Enum = typeof User_Flag_Type_Enum[keyof typeof User_Flag_Type_Enum];
/**
 * Conditions on one number column. Operators that are given together must all hold, so `{ _neq: 3,
 * _lte: 6 }` matches 2 and 6 but not 3 or 7. The filter types from here on reach the server
 * through the `known` variable of the `ReplaceIn…` and `ReplaceGuideInput` mutations.
 */
export type Int_Comparison_Exp = {
  _eq?: number | null | undefined;
  _neq?: number | null | undefined;
  _lte?: number | null | undefined;
  /**
   * Matches when the column equals one of the listed values. An empty list matches no row.
   */
  _in?: Array<number> | null | undefined;
  /**
   * The test for a missing value: `true` matches rows where the column is null, `false` those
   * where it holds something. In SQL a comparison with null doesn't come out true, so the other
   * operators can't take its place.
   */
  _is_null?: boolean | null | undefined;
};

/**
 * The text counterpart of the number filter. `_eq` compares the whole string and is
 * case-sensitive; there is no pattern operator among these fields.
 */
export type String_Comparison_Exp = {
  _eq?: string | null | undefined;
  _neq?: string | null | undefined;
  _lte?: string | null | undefined;
  _in?: Array<string> | null | undefined;
  _is_null?: boolean | null | undefined;
};

/**
 * A nullable boolean column has three states. `{ _eq: false }` doesn't match a row where the
 * column is null; `{ _is_null: true }` finds that one.
 */
export type Boolean_Comparison_Exp = {
  _eq?: boolean | null | undefined;
  _neq?: boolean | null | undefined;
  _lte?: boolean | null | undefined;
  _in?: Array<boolean> | null | undefined;
  _is_null?: boolean | null | undefined;
};

/**
 * The operands are `unknown`, since a JSON column can hold anything, and the compiler therefore
 * checks nothing about their shape. `_eq` compares the complete JSON value: a condition with one
 * key of a larger object isn't a partial match.
 */
export type Jsonb_Comparison_Exp = {
  _eq?: unknown;
  _neq?: unknown;
  _lte?: unknown;
  /**
   * A list of complete JSON values. Where the column itself holds an array, that array has to be
   * one element of this list, so it is wrapped once more.
   */
  _in?: Array<unknown> | null | undefined;
  _is_null?: boolean | null | undefined;
};

/**
 * Timestamps are strings in these types and instants on the server. To test that a row hasn't
 * changed since it was read, send back the `updated_at` string as it came, without a detour over
 * `Date`, which keeps milliseconds only.
 */
export type Timestamptz_Comparison_Exp = {
  _eq?: string | null | undefined;
  _neq?: string | null | undefined;
  _lte?: string | null | undefined;
  _in?: Array<string> | null | undefined;
  _is_null?: boolean | null | undefined;
};

/**
 * Same operators as for text, narrowed to the four difficulties. It serves the chaos bag's
 * `difficulty`; the campaign's own `difficulty` is filtered with `String_Comparison_Exp`.
 */
export type Campaign_Difficulty_Enum_Comparison_Exp = {
  _eq?: Campaign_Difficulty_Enum | null | undefined;
  _neq?: Campaign_Difficulty_Enum | null | undefined;
  _lte?: Campaign_Difficulty_Enum | null | undefined;
  _in?: Array<Campaign_Difficulty_Enum> | null | undefined;
  _is_null?: boolean | null | undefined;
};

/**
 * Used for the `tarot` column of a chaos bag result. That column is nullable, so a bag without a
 * mode is found with `_is_null`, not with a value of the enum.
 */
export type Chaos_Bag_Tarot_Mode_Enum_Comparison_Exp = {
  _eq?: Chaos_Bag_Tarot_Mode_Enum | null | undefined;
  _neq?: Chaos_Bag_Tarot_Mode_Enum | null | undefined;
  _lte?: Chaos_Bag_Tarot_Mode_Enum | null | undefined;
  _in?: Array<Chaos_Bag_Tarot_Mode_Enum> | null | undefined;
  _is_null?: boolean | null | undefined;
};

/**
 * Used for `flag` in `User_Flag_Bool_Exp`, and so reachable from a campaign filter by way of
 * `owner` and `flags`.
 */
export type User_Flag_Type_Enum_Comparison_Exp = {
  _eq?: User_Flag_Type_Enum | null | undefined;
  _neq?: User_Flag_Type_Enum | null | undefined;
  _lte?: User_Flag_Type_Enum | null | undefined;
  _in?: Array<User_Flag_Type_Enum> | null | undefined;
  _is_null?: boolean | null | undefined;
};

/**
 * A filter on campaigns. Fields that are given must all hold, and an empty object matches every
 * campaign. Besides columns it can follow relations, such as `owner` or `linked_campaign`, and it
 * refers to itself there, so conditions can be nested to any depth.
 */
export type Campaign_Bool_Exp = {
  /**
   * The replacing mutations put `known` into this list next to their own key condition. That is
   * why `known` can have an `id` condition too without displacing the one that picks the row.
   */
  _and?: Array<Campaign_Bool_Exp> | null | undefined;
  id?: Int_Comparison_Exp | null | undefined;
  uuid?: String_Comparison_Exp | null | undefined;
  owner_id?: String_Comparison_Exp | null | undefined;
  name?: String_Comparison_Exp | null | undefined;
  cycleCode?: String_Comparison_Exp | null | undefined;
  /**
   * JSON like the other free-form columns, so the comparison takes a complete value and not the
   * text of an id.
   */
  standaloneId?: Jsonb_Comparison_Exp | null | undefined;
  /**
   * Plain text in this table. The compiler doesn't hold it to `Campaign_Difficulty_Enum`, unlike
   * the `difficulty` of a chaos bag result.
   */
  difficulty?: String_Comparison_Exp | null | undefined;
  campaignNotes?: Jsonb_Comparison_Exp | null | undefined;
  chaosBag?: Jsonb_Comparison_Exp | null | undefined;
  scenarioResults?: Jsonb_Comparison_Exp | null | undefined;
  weaknessSet?: Jsonb_Comparison_Exp | null | undefined;
  tarot_reading?: Jsonb_Comparison_Exp | null | undefined;
  showInterludes?: Boolean_Comparison_Exp | null | undefined;
  guided?: Boolean_Comparison_Exp | null | undefined;
  guide_version?: Int_Comparison_Exp | null | undefined;
  archived?: Boolean_Comparison_Exp | null | undefined;
  deleted?: Boolean_Comparison_Exp | null | undefined;
  link_a_campaign_id?: Int_Comparison_Exp | null | undefined;
  link_b_campaign_id?: Int_Comparison_Exp | null | undefined;
  link_campaign_id?: Int_Comparison_Exp | null | undefined;
  /**
   * Comparing timestamps needs the string form that the server sends; see the timestamp filter
   * above.
   */
  created_at?: Timestamptz_Comparison_Exp | null | undefined;
  updated_at?: Timestamptz_Comparison_Exp | null | undefined;
  owner?: Users_Bool_Exp | null | undefined;
  access?: Campaign_Access_Bool_Exp | null | undefined;
  latest_decks?: Latest_Decks_Bool_Exp | null | undefined;
  /**
   * A relation to many rows. The condition holds as soon as one of the campaign's investigators
   * matches it; it doesn't ask that all of them do.
   */
  investigators?: Campaign_Investigator_Bool_Exp | null | undefined;
  investigator_data?: Investigator_Data_Bool_Exp | null | undefined;
  link_a_campaign?: Campaign_Bool_Exp | null | undefined;
  link_b_campaign?: Campaign_Bool_Exp | null | undefined;
  linked_campaign?: Campaign_Bool_Exp | null | undefined;
  campaign_guide?: Campaign_Guide_Bool_Exp | null | undefined;
};

/**
 * New column values for a campaign. A key that is left out leaves its column alone, while an
 * explicit null is written as null, so `{ name: 'B' }` and `{ name: 'B', difficulty: null }` do
 * different things. Each value replaces the whole column, also for JSON.
 */
export type Campaign_Set_Input = {
  id?: number | null | undefined;
  uuid?: string | null | undefined;
  owner_id?: string | null | undefined;
  name?: string | null | undefined;
  cycleCode?: string | null | undefined;
  /**
   * For JSON columns the type is `unknown`, which already covers null and undefined. Nothing at
   * compile time tells a well-formed value from a wrong one, so the caller has to check the shape.
   */
  standaloneId?: unknown;
  difficulty?: string | null | undefined;
  campaignNotes?: unknown;
  chaosBag?: unknown;
  scenarioResults?: unknown;
  weaknessSet?: unknown;
  tarot_reading?: unknown;
  showInterludes?: boolean | null | undefined;
  guided?: boolean | null | undefined;
  guide_version?: number | null | undefined;
  archived?: boolean | null | undefined;
  deleted?: boolean | null | undefined;
  link_a_campaign_id?: number | null | undefined;
  link_b_campaign_id?: number | null | undefined;
  link_campaign_id?: number | null | undefined;
  created_at?: string | null | undefined;
  updated_at?: string | null | undefined;
};

/**
 * A filter on the rows that connect a user with a campaign. It is reachable from `access` of a
 * campaign filter; through `user` it leads on to conditions about the person behind the row.
 */
export type Campaign_Access_Bool_Exp = {
  _and?: Array<Campaign_Access_Bool_Exp> | null | undefined;
  id?: Int_Comparison_Exp | null | undefined;
  campaign_id?: Int_Comparison_Exp | null | undefined;
  user_id?: String_Comparison_Exp | null | undefined;
  hidden?: Boolean_Comparison_Exp | null | undefined;
  user?: Users_Bool_Exp | null | undefined;
};

/**
 * A filter on decks stored with a campaign. Each version of a deck is a row of its own, joined to
 * its successor by `next_deck_id`, and the deck relations below walk that chain in either
 * direction.
 */
export type Campaign_Deck_Bool_Exp = {
  _and?: Array<Campaign_Deck_Bool_Exp> | null | undefined;
  id?: Int_Comparison_Exp | null | undefined;
  campaign_id?: Int_Comparison_Exp | null | undefined;
  owner_id?: String_Comparison_Exp | null | undefined;
  investigator?: String_Comparison_Exp | null | undefined;
  /**
   * A deck is known either by this text id or by the numeric `vodarozer_id`. Both are nullable, so
   * a filter has to use the one that the deck in question really has.
   */
  local_uuid?: String_Comparison_Exp | null | undefined;
  vodarozer_id?: Int_Comparison_Exp | null | undefined;
  vodarozer_user?: Int_Comparison_Exp | null | undefined;
  content?: Jsonb_Comparison_Exp | null | undefined;
  content_hash?: String_Comparison_Exp | null | undefined;
  /**
   * Null for a deck without a successor. `GetDeleteInformation` relies on that to count a chain of
   * versions once.
   */
  next_deck_id?: Int_Comparison_Exp | null | undefined;
  base?: Boolean_Comparison_Exp | null | undefined;
  archived?: Boolean_Comparison_Exp | null | undefined;
  updated_at?: Timestamptz_Comparison_Exp | null | undefined;
  campaign?: Campaign_Bool_Exp | null | undefined;
  owner?: Users_Bool_Exp | null | undefined;
  next_deck?: Campaign_Deck_Bool_Exp | null | undefined;
  previous_deck?: Campaign_Deck_Bool_Exp | null | undefined;
  /**
   * The list form of the link that `previous_deck` gives as a single row. The inserting mutations
   * write through this list to attach an older deck to the new one.
   */
  previous_decks?: Campaign_Deck_Bool_Exp | null | undefined;
  /**
   * `DeleteAllLocalDecks` and `DeleteAllVodarozErDecks` filter through this relation, which is how
   * naming a single deck reaches the decks related to it.
   */
  other_decks?: Campaign_Deck_Bool_Exp | null | undefined;
  investigator_data?: Investigator_Data_Bool_Exp | null | undefined;
};

/**
 * New column values for a deck, sent as `values` of `ReplaceInDeck`. `content` and `content_hash`
 * are separate keys: nothing here recomputes the hash, so code that replaces the content must send
 * the matching hash along.
 */
export type Campaign_Deck_Set_Input = {
  id?: number | null | undefined;
  campaign_id?: number | null | undefined;
  owner_id?: string | null | undefined;
  investigator?: string | null | undefined;
  local_uuid?: string | null | undefined;
  vodarozer_id?: number | null | undefined;
  vodarozer_user?: number | null | undefined;
  content?: unknown;
  content_hash?: string | null | undefined;
  next_deck_id?: number | null | undefined;
  base?: boolean | null | undefined;
  archived?: boolean | null | undefined;
  updated_at?: string | null | undefined;
};

/**
 * Names of database constraints, for telling an insert which collision it should turn into an
 * update. A deck is unique within a campaign by its local uuid or by its `vodarozer_id`; a
 * collision with a constraint other than the named one still fails.
 */
export const Campaign_Deck_Constraint = {
  DeckPkey: 'deck_pkey',
  DeckLocalUuidCampaignIdKey: 'deck_local_uuid_campaign_id_key',
  DeckVodarozerIdCampaignIdKey: 'deck_vodarozer_id_campaign_id_key'
} as const;

/**
 * The union of the three constraint names. `InsertNewDeckMutationVariables` takes it, so a
 * misspelled constraint is caught by the compiler instead of the server.
 */
export type Campaign_Deck_Constraint = typeof Campaign_Deck_Constraint[keyof typeof Campaign_Deck_Constraint];
/**
 * A filter on the rows that say which investigators belong to a campaign. Trauma and experience
 * aren't here: they are columns of `Investigator_Data_Bool_Exp`.
 */
export type Campaign_Investigator_Bool_Exp = {
  _and?: Array<Campaign_Investigator_Bool_Exp> | null | undefined;
  campaign_id?: Int_Comparison_Exp | null | undefined;
  investigator?: String_Comparison_Exp | null | undefined;
  created_at?: Timestamptz_Comparison_Exp | null | undefined;
  updated_at?: Timestamptz_Comparison_Exp | null | undefined;
};

/**
 * One investigator to add while uploading a campaign. The type makes every key optional because
 * the database may fill columns in, but the upload relies on `campaign_id` and `investigator`, the
 * pair by which an existing row is recognised.
 */
export type Campaign_Investigator_Insert_Input = {
  campaign_id?: number | null | undefined;
  investigator?: string | null | undefined;
  created_at?: string | null | undefined;
  updated_at?: string | null | undefined;
};

/**
 * A filter on what a campaign records for one investigator. As `known` it states what the caller
 * believes is stored, for instance `{ availableXp: { _eq: 5 } }`; the write then happens only if
 * that is still so.
 */
export type Investigator_Data_Bool_Exp = {
  _and?: Array<Investigator_Data_Bool_Exp> | null | undefined;
  campaign_id?: Int_Comparison_Exp | null | undefined;
  investigator?: String_Comparison_Exp | null | undefined;
  physical?: Int_Comparison_Exp | null | undefined;
  mental?: Int_Comparison_Exp | null | undefined;
  killed?: Boolean_Comparison_Exp | null | undefined;
  insane?: Boolean_Comparison_Exp | null | undefined;
  /**
   * A JSON list or object is compared as one value. If somebody else has added a single entry, the
   * comparison with the older value fails, which is what a check for changes needs.
   */
  storyAssets?: Jsonb_Comparison_Exp | null | undefined;
  addedCards?: Jsonb_Comparison_Exp | null | undefined;
  removedCards?: Jsonb_Comparison_Exp | null | undefined;
  ignoreStoryAssets?: Jsonb_Comparison_Exp | null | undefined;
  cardCounts?: Jsonb_Comparison_Exp | null | undefined;
  specialXp?: Jsonb_Comparison_Exp | null | undefined;
  availableXp?: Int_Comparison_Exp | null | undefined;
  spentXp?: Int_Comparison_Exp | null | undefined;
  created_at?: Timestamptz_Comparison_Exp | null | undefined;
  updated_at?: Timestamptz_Comparison_Exp | null | undefined;
};

/**
 * New values for an investigator's record. Numbers are written as they are, not added: to go from
 * 5 to 7 points the caller sends 7, and the condition in `known` guards against a 5 that has
 * meanwhile become 6.
 */
export type Investigator_Data_Set_Input = {
  campaign_id?: number | null | undefined;
  investigator?: string | null | undefined;
  physical?: number | null | undefined;
  mental?: number | null | undefined;
  killed?: boolean | null | undefined;
  insane?: boolean | null | undefined;
  storyAssets?: unknown;
  addedCards?: unknown;
  removedCards?: unknown;
  ignoreStoryAssets?: unknown;
  cardCounts?: unknown;
  specialXp?: unknown;
  availableXp?: number | null | undefined;
  spentXp?: number | null | undefined;
  created_at?: string | null | undefined;
  updated_at?: string | null | undefined;
};

/**
 * Has the same keys as the set input, but describes a row that may not exist yet, so here the
 * campaign and the investigator have to be filled in. The upload takes a list of these, one for
 * each investigator.
 */
export type Investigator_Data_Insert_Input = {
  campaign_id?: number | null | undefined;
  investigator?: string | null | undefined;
  physical?: number | null | undefined;
  mental?: number | null | undefined;
  killed?: boolean | null | undefined;
  insane?: boolean | null | undefined;
  storyAssets?: unknown;
  addedCards?: unknown;
  removedCards?: unknown;
  ignoreStoryAssets?: unknown;
  cardCounts?: unknown;
  specialXp?: unknown;
  availableXp?: number | null | undefined;
  spentXp?: number | null | undefined;
  /**
   * Timestamps may be given like other columns; the upload's conflict rule doesn't list them, so
   * for a row that already exists they stay as they were.
   */
  created_at?: string | null | undefined;
  updated_at?: string | null | undefined;
};

/**
 * A filter on the state of a chaos bag. Its `id` is the campaign's number, as the operations below
 * look the row up with `$campaign_id`.
 */
export type Chaos_Bag_Result_Bool_Exp = {
  _and?: Array<Chaos_Bag_Result_Bool_Exp> | null | undefined;
  id?: Int_Comparison_Exp | null | undefined;
  bless?: Int_Comparison_Exp | null | undefined;
  curse?: Int_Comparison_Exp | null | undefined;
  totalDrawn?: Int_Comparison_Exp | null | undefined;
  /**
   * Compared as one JSON value, so the order of the tokens matters: the same tokens in another
   * order are a different list.
   */
  drawn?: Jsonb_Comparison_Exp | null | undefined;
  sealed?: Jsonb_Comparison_Exp | null | undefined;
  history?: Jsonb_Comparison_Exp | null | undefined;
  tarot?: Chaos_Bag_Tarot_Mode_Enum_Comparison_Exp | null | undefined;
  difficulty?: Campaign_Difficulty_Enum_Comparison_Exp | null | undefined;
  created_at?: Timestamptz_Comparison_Exp | null | undefined;
  updated_at?: Timestamptz_Comparison_Exp | null | undefined;
};

/**
 * New values for a chaos bag's state. It sets absolute values: the counting and the history
 * handling of `ChaosBagDrawToken` have no counterpart here, so `totalDrawn` and `history` must be
 * complete if they are sent.
 */
export type Chaos_Bag_Result_Set_Input = {
  id?: number | null | undefined;
  bless?: number | null | undefined;
  curse?: number | null | undefined;
  totalDrawn?: number | null | undefined;
  drawn?: unknown;
  sealed?: unknown;
  history?: unknown;
  tarot?: Chaos_Bag_Tarot_Mode_Enum | null | undefined;
  difficulty?: Campaign_Difficulty_Enum | null | undefined;
  created_at?: string | null | undefined;
  updated_at?: string | null | undefined;
};

/**
 * A filter on the steps recorded in a campaign guide. The `id` is a string, and the operations
 * below pair it with `campaign_id` when they look for a row, so an `id` alone shouldn't be taken
 * as enough to name one.
 */
export type Guide_Input_Bool_Exp = {
  _and?: Array<Guide_Input_Bool_Exp> | null | undefined;
  id?: String_Comparison_Exp | null | undefined;
  campaign_id?: Int_Comparison_Exp | null | undefined;
  type?: String_Comparison_Exp | null | undefined;
  scenario?: String_Comparison_Exp | null | undefined;
  step?: String_Comparison_Exp | null | undefined;
  payload?: Jsonb_Comparison_Exp | null | undefined;
  /**
   * A position within an upload. It breaks ties in the order of the guide's inputs, and rows where
   * it isn't null are what `UploadNewCampaign` clears when it replaces inputs.
   */
  inserted_idx?: Int_Comparison_Exp | null | undefined;
  created_at?: Timestamptz_Comparison_Exp | null | undefined;
  updated_at?: Timestamptz_Comparison_Exp | null | undefined;
};

/**
 * New values for one recorded step. `ReplaceGuideInput` is the mutation that takes it, and its
 * answer has the row as it is after the write.
 */
export type Guide_Input_Set_Input = {
  id?: string | null | undefined;
  campaign_id?: number | null | undefined;
  type?: string | null | undefined;
  scenario?: string | null | undefined;
  step?: string | null | undefined;
  payload?: unknown;
  inserted_idx?: number | null | undefined;
  created_at?: string | null | undefined;
  updated_at?: string | null | undefined;
};

/**
 * One recorded step as it is uploaded. If the row exists, the upload overwrites just its
 * `payload`; a changed `scenario`, `step` or `inserted_idx` would not arrive that way.
 */
export type Guide_Input_Insert_Input = {
  id?: string | null | undefined;
  campaign_id?: number | null | undefined;
  type?: string | null | undefined;
  scenario?: string | null | undefined;
  step?: string | null | undefined;
  payload?: unknown;
  inserted_idx?: number | null | undefined;
  created_at?: string | null | undefined;
  updated_at?: string | null | undefined;
};

/**
 * A filter on achievements. The result is in `bool_value` or in `value`, depending on the kind
 * given by `type`, so a condition on the wrong one of the two meets a column that its kind doesn't
 * set.
 */
export type Guide_Achievement_Bool_Exp = {
  _and?: Array<Guide_Achievement_Bool_Exp> | null | undefined;
  id?: String_Comparison_Exp | null | undefined;
  campaign_id?: Int_Comparison_Exp | null | undefined;
  type?: String_Comparison_Exp | null | undefined;
  value?: Int_Comparison_Exp | null | undefined;
  bool_value?: Boolean_Comparison_Exp | null | undefined;
  created_at?: Timestamptz_Comparison_Exp | null | undefined;
  updated_at?: Timestamptz_Comparison_Exp | null | undefined;
};

/**
 * One achievement as it is uploaded. On a collision with an existing row both `value` and
 * `bool_value` are overwritten, whereas the two single-achievement mutations touch one of them
 * each.
 */
export type Guide_Achievement_Insert_Input = {
  id?: string | null | undefined;
  campaign_id?: number | null | undefined;
  type?: string | null | undefined;
  value?: number | null | undefined;
  bool_value?: boolean | null | undefined;
  created_at?: string | null | undefined;
  updated_at?: string | null | undefined;
};

/**
 * A filter on the guide state of a campaign. `guide_inputs` and `guide_achievements` hold many
 * rows, so a condition there asks whether at least one of them matches.
 */
export type Campaign_Guide_Bool_Exp = {
  _and?: Array<Campaign_Guide_Bool_Exp> | null | undefined;
  id?: Int_Comparison_Exp | null | undefined;
  uuid?: String_Comparison_Exp | null | undefined;
  owner?: String_Comparison_Exp | null | undefined;
  created_at?: Timestamptz_Comparison_Exp | null | undefined;
  updated_at?: Timestamptz_Comparison_Exp | null | undefined;
  guide_inputs?: Guide_Input_Bool_Exp | null | undefined;
  guide_achievements?: Guide_Achievement_Bool_Exp | null | undefined;
};

/**
 * A filter on the table that names the latest decks of a campaign. It has no deck columns itself;
 * conditions about the content or the investigator go through `deck`.
 */
export type Latest_Decks_Bool_Exp = {
  _and?: Array<Latest_Decks_Bool_Exp> | null | undefined;
  id?: Int_Comparison_Exp | null | undefined;
  campaign_id?: Int_Comparison_Exp | null | undefined;
  owner_id?: String_Comparison_Exp | null | undefined;
  deck?: Campaign_Deck_Bool_Exp | null | undefined;
};

/**
 * A filter on users. It closes the circle of relations: from a campaign to its owner, from there
 * to that user's campaigns and back. The types allow endless nesting, but each level is another
 * lookup on the server.
 */
export type Users_Bool_Exp = {
  _and?: Array<Users_Bool_Exp> | null | undefined;
  id?: String_Comparison_Exp | null | undefined;
  handle?: String_Comparison_Exp | null | undefined;
  created_at?: Timestamptz_Comparison_Exp | null | undefined;
  updated_at?: Timestamptz_Comparison_Exp | null | undefined;
  decks?: Latest_Decks_Bool_Exp | null | undefined;
  all_decks?: Campaign_Deck_Bool_Exp | null | undefined;
  campaigns?: User_Campaigns_Bool_Exp | null | undefined;
  friends?: User_Friends_Bool_Exp | null | undefined;
  sent_requests?: User_Sent_Friend_Requests_Bool_Exp | null | undefined;
  received_requests?: User_Received_Friend_Requests_Bool_Exp | null | undefined;
  flags?: User_Flag_Bool_Exp | null | undefined;
};

/**
 * A filter on the flags of a user. `user_id` is there for filtering by person, `flag` for
 * filtering by one of the enum's values.
 */
export type User_Flag_Bool_Exp = {
  _and?: Array<User_Flag_Bool_Exp> | null | undefined;
  user_id?: String_Comparison_Exp | null | undefined;
  flag?: User_Flag_Type_Enum_Comparison_Exp | null | undefined;
};

/**
 * Friendships are pairs of ids, `user_id_a` and `user_id_b`, with the other person reachable as
 * `user`. The two request filters below have the same fields but stand for separate tables, so
 * they are not interchangeable in meaning even though the compiler would accept one for the other.
 */
export type User_Friends_Bool_Exp = {
  _and?: Array<User_Friends_Bool_Exp> | null | undefined;
  status?: String_Comparison_Exp | null | undefined;
  user_id_a?: String_Comparison_Exp | null | undefined;
  user_id_b?: String_Comparison_Exp | null | undefined;
  user?: Users_Bool_Exp | null | undefined;
};

export type User_Sent_Friend_Requests_Bool_Exp = {
  _and?: Array<User_Sent_Friend_Requests_Bool_Exp> | null | undefined;
  status?: String_Comparison_Exp | null | undefined;
  user_id_a?: String_Comparison_Exp | null | undefined;
  user_id_b?: String_Comparison_Exp | null | undefined;
  user?: Users_Bool_Exp | null | undefined;
};

export type User_Received_Friend_Requests_Bool_Exp = {
  _and?: Array<User_Received_Friend_Requests_Bool_Exp> | null | undefined;
  status?: String_Comparison_Exp | null | undefined;
  user_id_a?: String_Comparison_Exp | null | undefined;
  user_id_b?: String_Comparison_Exp | null | undefined;
  user?: Users_Bool_Exp | null | undefined;
};

/**
 * A filter on the rows that list a user's campaigns. `GetDeleteInformation` goes through
 * `campaign` and its `owner_id` in this way to tell created campaigns from joined ones.
 */
export type User_Campaigns_Bool_Exp = {
  _and?: Array<User_Campaigns_Bool_Exp> | null | undefined;
  id?: Int_Comparison_Exp | null | undefined;
  campaign_id?: Int_Comparison_Exp | null | undefined;
  user_id?: String_Comparison_Exp | null | undefined;
  campaign?: Campaign_Bool_Exp | null | undefined;
};

/**
 * Everything that an upload writes in one request. `campaignId` must name a campaign that is
 * already on the server: the mutation updates that row and does not insert it.
 */
export type UploadNewCampaignMutationVariables = Exact<{
  campaignId: number;
  cycleCode: string;
  standaloneId?: unknown;
  showInterludes?: boolean | null | undefined;
  name: string;
  difficulty?: string | null | undefined;
  campaignNotes?: unknown;
  scenarioResults?: unknown;
  chaosBag?: unknown;
  weaknessSet?: unknown;
  tarotReading?: unknown;
  guideVersion?: number | null | undefined;
  archived?: boolean | null | undefined;
  /**
   * GraphQL accepts a single value where a list is declared and reads it as a list of one. That is
   * why the type is a list or one object; an empty list is valid too and writes nothing.
   */
  inputs: Array<Guide_Input_Insert_Input> | Guide_Input_Insert_Input;
  /**
   * Decides whether inputs from an earlier upload are deleted first. With `false` the new inputs
   * are merged into what is stored.
   */
  replacesInputs: boolean;
  achievements: Array<Guide_Achievement_Insert_Input> | Guide_Achievement_Insert_Input;
  investigator_data: Array<Investigator_Data_Insert_Input> | Investigator_Data_Insert_Input;
  investigators: Array<Campaign_Investigator_Insert_Input> | Campaign_Investigator_Insert_Input;
}>;


/**
 * The optional `delete_guide_input` is missing from the answer when `replacesInputs` was false;
 * null is a different case. The last field returns the campaign after the writes before it, with
 * its links and guide, so a caller can take the new state from this answer without asking again.
 */
export type UploadNewCampaignMutation = { __typename: 'mutation_root', delete_guide_input?: { __typename: 'guide_input_mutation_response', affected_rows: number } | null, insert_guide_input: { __typename: 'guide_input_mutation_response', affected_rows: number, returning: Array<{ __typename: 'guide_input', id: string, campaign_id: number, scenario: string | null, step: string | null, payload: unknown, created_at: string, inserted_idx: number | null }> } | null, insert_guide_achievement: { __typename: 'guide_achievement_mutation_response', affected_rows: number } | null, insert_investigator_data: { __typename: 'investigator_data_mutation_response', affected_rows: number } | null, insert_campaign_investigator: { __typename: 'campaign_investigator_mutation_response', affected_rows: number } | null, update_campaign_by_pk: (
    { __typename: 'campaign', link_a_campaign: (
      { __typename: 'campaign' }
      & MiniCampaignFragment
    ) | null, link_b_campaign: (
      { __typename: 'campaign' }
      & MiniCampaignFragment
    ) | null, campaign_guide: (
      { __typename: 'campaign_guide' }
      & FullCampaignGuideStateFragment
    ) | null }
    & FullCampaignFragment
  ) | null };

/**
 * The first of several mutations that set a single campaign column by the campaign's number. They
 * don't compare with the stored value, so the last writer wins; the `ReplaceIn…` mutations are the
 * ones with a condition.
 */
export type UpdateCampaignArchivedMutationVariables = Exact<{
  campaign_id: number;
  archived: boolean;
}>;


/**
 * `update_campaign_by_pk` is null when the server found no such row to update, which isn't
 * reported as an error. The answer repeats the row's ids and the written column, enough to merge
 * it into a copy of the campaign kept by the client.
 */
export type UpdateCampaignArchivedMutation = { __typename: 'mutation_root', update_campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, archived: boolean } | null };

/**
 * The whole set is replaced, so the caller sends the complete value and not a difference.
 * `unknown` lets null through the compiler, but the operation declares `jsonb!`, and the server
 * refuses null for that.
 */
export type UpdateWeaknessSetMutationVariables = Exact<{
  campaign_id: number;
  weakness_set: unknown;
}>;


/**
 * Returns the stored set as `unknown`: it has to be given a type by whoever reads it.
 */
export type UpdateWeaknessSetMutation = { __typename: 'mutation_root', update_campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, weaknessSet: unknown } | null };

/**
 * `tarotReading` may be null here, unlike the weakness set above: null writes null to the column
 * and so removes the reading.
 */
export type UpdateTarotReadingMutationVariables = Exact<{
  campaign_id: number;
  tarotReading?: unknown;
}>;


/**
 * The variable is `tarotReading` and the column `tarot_reading`. Code that builds an answer by
 * hand has to use the column's spelling.
 */
export type UpdateTarotReadingMutation = { __typename: 'mutation_root', update_campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, tarot_reading: unknown } | null };

/**
 * Takes any string or null, as the column is plain text. The chaos bag has a difficulty of its
 * own, set by `ChaosBagSetDifficulty`; this mutation doesn't change that one.
 */
export type UpdateCampaignDifficultyMutationVariables = Exact<{
  campaign_id: number;
  difficulty?: string | null | undefined;
}>;


export type UpdateCampaignDifficultyMutation = { __typename: 'mutation_root', update_campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, difficulty: string | null } | null };

/**
 * Sends the complete results. When two devices each add a result to the same older value, the
 * later write drops the earlier addition; `ReplaceInCampaign` can guard against that.
 */
export type UpdateCampaignScenarioResultsMutationVariables = Exact<{
  campaign_id: number;
  scenarioResults: unknown;
}>;


export type UpdateCampaignScenarioResultsMutation = { __typename: 'mutation_root', update_campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, scenarioResults: unknown } | null };

/**
 * Here the version must be a number, though the column is nullable: once a campaign has a version,
 * this mutation can change it but not take it away.
 */
export type UpdateCampaignGuideVersionMutationVariables = Exact<{
  campaign_id: number;
  guideVersion: number;
}>;


export type UpdateCampaignGuideVersionMutation = { __typename: 'mutation_root', update_campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, guide_version: number | null } | null };

/**
 * The variable is `campaign_notes`, the column and the field of the answer `campaignNotes`. As
 * with the other JSON columns the complete notes are sent.
 */
export type UpdateCampaignNotesMutationVariables = Exact<{
  campaign_id: number;
  campaign_notes: unknown;
}>;


export type UpdateCampaignNotesMutation = { __typename: 'mutation_root', update_campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, campaignNotes: unknown } | null };

/**
 * The column can be null in answers, for a campaign where it was never set, but this mutation
 * writes either true or false.
 */
export type UpdateCampaignShowInterludesMutationVariables = Exact<{
  campaign_id: number;
  show_interludes: boolean;
}>;


export type UpdateCampaignShowInterludesMutation = { __typename: 'mutation_root', update_campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, showInterludes: boolean | null } | null };

/**
 * Changes the bag's make-up, which is a column of the campaign. Drawn and sealed tokens are in the
 * `chaos_bag_result` row and stay as they are, so a caller that removes a token from the bag has
 * to look after those lists itself.
 */
export type UpdateChaosBagMutationVariables = Exact<{
  campaign_id: number;
  chaos_bag: unknown;
}>;


export type UpdateChaosBagMutation = { __typename: 'mutation_root', update_campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, chaosBag: unknown } | null };

/**
 * The name is required here, while the answer's type allows null because the column does.
 */
export type UpdateCampaignNameMutationVariables = Exact<{
  campaign_id: number;
  name: string;
}>;


export type UpdateCampaignNameMutation = { __typename: 'mutation_root', update_campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, name: string | null } | null };

/**
 * May be repeated: adding an investigator who is already there leaves one row. It does not create
 * the investigator's data record or any deck.
 */
export type AddCampaignInvestigatorMutationVariables = Exact<{
  campaign_id: number;
  investigator: string;
}>;


/**
 * The `id` of this row is a string, unlike the number of a campaign. It is present also when the
 * investigator had been added before, for the reason given at the document below.
 */
export type AddCampaignInvestigatorMutation = { __typename: 'mutation_root', insert_campaign_investigator_one: { __typename: 'campaign_investigator', id: string, investigator: string, campaign_id: number } | null };

/**
 * Removes the link between investigator and campaign. Decks and the data record are separate
 * tables, and this mutation names neither; `DeleteInvestigatorDecks` is there for the decks.
 */
export type RemoveCampaignInvestigatorMutationVariables = Exact<{
  campaign_id: number;
  investigator: string;
}>;


/**
 * Deletes by condition, so the answer is a list. It is empty if the investigator wasn't in the
 * campaign, and that is not an error.
 */
export type RemoveCampaignInvestigatorMutation = { __typename: 'mutation_root', delete_campaign_investigator: { __typename: 'campaign_investigator_mutation_response', returning: Array<{ __typename: 'campaign_investigator', id: string, campaign_id: number, investigator: string }> } | null };

/**
 * The three values must all match, so decks that another player has for the same investigator in
 * this campaign are kept.
 */
export type DeleteInvestigatorDecksMutationVariables = Exact<{
  campaign_id: number;
  investigator: string;
  user_id: string;
}>;


/**
 * Returns both kinds of deck id, of which either may be null. A client that keeps decks by uuid or
 * by `vodarozer_id` can thus find its own copies of the deleted rows.
 */
export type DeleteInvestigatorDecksMutation = { __typename: 'mutation_root', delete_campaign_deck: { __typename: 'campaign_deck_mutation_response', returning: Array<{ __typename: 'campaign_deck', id: number, campaign_id: number, vodarozer_id: number | null, local_uuid: string | null, investigator: string, owner_id: string }> } | null };

/**
 * Sends the state of all four trauma columns at once. A caller that wants to change just one of
 * them should still pass the present values of the other three, since the mutation writes them
 * together.
 */
export type UpdateInvestigatorTraumaMutationVariables = Exact<{
  campaign_id: number;
  investigator: string;
  physical?: number | null | undefined;
  mental?: number | null | undefined;
  killed?: boolean | null | undefined;
  insane?: boolean | null | undefined;
}>;


/**
 * The answer carries the smaller record, without cards and experience, so merge it into an
 * existing record rather than putting it in its place.
 */
export type UpdateInvestigatorTraumaMutation = { __typename: 'mutation_root', insert_investigator_data_one: (
    { __typename: 'investigator_data' }
    & MiniInvestigatorDataFragment
  ) | null };

/**
 * The guide's view of an investigator, written as a whole. Spent experience is missing on purpose
 * of structure: neither the object nor the conflict rule mentions `spentXp`, so this write can't
 * overwrite what `UpdateSpentXp` stored.
 */
export type UpdateInvestigatorDataMutationVariables = Exact<{
  campaign_id: number;
  investigator: string;
  physical?: number | null | undefined;
  mental?: number | null | undefined;
  killed?: boolean | null | undefined;
  insane?: boolean | null | undefined;
  addedCards?: unknown;
  availableXp?: number | null | undefined;
  specialXp?: unknown;
  storyAssets?: unknown;
  ignoreStoryAssets?: unknown;
  removedCards?: unknown;
  cardCounts?: unknown;
}>;


/**
 * Contains the fields that were written and none for spent experience;
 * `FullInvestigatorDataFragment` is the type that has it.
 */
export type UpdateInvestigatorDataMutation = { __typename: 'mutation_root', insert_investigator_data_one: (
    { __typename: 'investigator_data' }
    & FullGuideInvestigatorDataFragment
  ) | null };

/**
 * An absolute number, not a difference. Raising 3 spent points by 2 means sending 5, based on a
 * value that the caller has read before.
 */
export type UpdateSpentXpMutationVariables = Exact<{
  campaign_id: number;
  investigator: string;
  spent_xp: number;
}>;


export type UpdateSpentXpMutation = { __typename: 'mutation_root', insert_investigator_data_one: { __typename: 'investigator_data', id: string, campaign_id: number, investigator: string, spentXp: number } | null };

/**
 * The counterpart for available experience. The two numbers are separate columns, and neither
 * mutation subtracts one from the other.
 */
export type UpdateAvailableXpMutationVariables = Exact<{
  campaign_id: number;
  investigator: string;
  available_xp: number;
}>;


/**
 * `availableXp` is never null in the answer, whereas the fields for trauma in the same table can
 * be.
 */
export type UpdateAvailableXpMutation = { __typename: 'mutation_root', insert_investigator_data_one: { __typename: 'investigator_data', id: string, campaign_id: number, investigator: string, availableXp: number } | null };

/**
 * The `id` is made by the caller, which makes a repeated request harmless: the second one finds
 * the row and writes the same payload again.
 */
export type AddGuideInputMutationVariables = Exact<{
  id: string;
  campaign_id: number;
  type: string;
  scenario?: string | null | undefined;
  step?: string | null | undefined;
  payload?: unknown;
}>;


/**
 * Null when the server returned no row. Otherwise the fragment has all that a guide needs from a
 * step, but not its time or position.
 */
export type AddGuideInputMutation = { __typename: 'mutation_root', insert_guide_input_one: (
    { __typename: 'guide_input' }
    & GuideInputFragment
  ) | null };

/**
 * Takes several ids, or one without a list around it. The campaign is part of the condition, so an
 * equal id in another campaign is left alone, and an empty list deletes nothing.
 */
export type RemoveGuideInputsMutationVariables = Exact<{
  campaign_id: number;
  ids: Array<string> | string;
}>;


/**
 * `affected_rows` can be smaller than the number of ids sent, when some were already gone.
 * `returning` says which ones were deleted by this request.
 */
export type RemoveGuideInputsMutation = { __typename: 'mutation_root', delete_guide_input: { __typename: 'guide_input_mutation_response', affected_rows: number, returning: Array<{ __typename: 'guide_input', id: string, campaign_id: number }> } | null };

/**
 * For achievements that are either reached or not. The kind is fixed in the operation, so the
 * caller gives just the id and the boolean; `false` is stored and doesn't delete the row.
 */
export type SetBinaryAchievementMutationVariables = Exact<{
  campaign_id: number;
  id: string;
  value: boolean;
}>;


export type SetBinaryAchievementMutation = { __typename: 'mutation_root', insert_guide_achievement_one: (
    { __typename: 'guide_achievement' }
    & GuideAchievementFragment
  ) | null };

/**
 * For achievements that count something. The value is the new total, so pressing plus on 2 sends
 * 3.
 */
export type SetCountAchievementMutationVariables = Exact<{
  campaign_id: number;
  id: string;
  value: number;
}>;


export type SetCountAchievementMutation = { __typename: 'mutation_root', insert_guide_achievement_one: (
    { __typename: 'guide_achievement' }
    & GuideAchievementFragment
  ) | null };

/**
 * Writes `values` only while the stored row still satisfies `known`. With `known` `{ name: { _eq:
 * 'A' } }` and `values` `{ name: 'B' }`, a campaign that has been renamed to C in between stays C.
 * An empty `known` takes the guard away and writes in any case.
 */
export type ReplaceInCampaignMutationVariables = Exact<{
  campaign_id: number;
  known: Campaign_Bool_Exp;
  values: Campaign_Set_Input;
}>;


/**
 * `written.returning` is the outcome: one entry if the values were stored, none if the condition
 * no longer held or the campaign wasn't found. The two failures look the same, and neither is an
 * error, so callers have to look at the list's length.
 */
export type ReplaceInCampaignMutation = { __typename: 'mutation_root', written: { __typename: 'campaign_mutation_response', returning: Array<{ __typename: 'campaign', id: number }> } | null };

/**
 * The guarded write for an investigator's record, which may not exist yet. `known` is tested after
 * the row has been created, so for a new record it is compared with the column defaults.
 */
export type ReplaceInInvestigatorDataMutationVariables = Exact<{
  campaign_id: number;
  investigator: string;
  known: Investigator_Data_Bool_Exp;
  values: Investigator_Data_Set_Input;
}>;


/**
 * `affected_rows` of the insert tells whether the record had to be created: 1 if so, 0 if it was
 * there. That says nothing about the write itself, which is judged by `written`.
 */
export type ReplaceInInvestigatorDataMutation = { __typename: 'mutation_root', insert_investigator_data: { __typename: 'investigator_data_mutation_response', affected_rows: number } | null, written: { __typename: 'investigator_data_mutation_response', returning: Array<{ __typename: 'investigator_data', id: string }> } | null };

/**
 * `type`, `scenario` and `step` serve to create the row when it is missing. For a row that exists
 * they are ignored, and changes have to be in `values`.
 */
export type ReplaceGuideInputMutationVariables = Exact<{
  id: string;
  campaign_id: number;
  type: string;
  scenario?: string | null | undefined;
  step?: string | null | undefined;
  known: Guide_Input_Bool_Exp;
  values: Guide_Input_Set_Input;
}>;


/**
 * Unlike the other guarded writes this one returns the complete step, so after a success the
 * caller has the stored row at hand.
 */
export type ReplaceGuideInputMutation = { __typename: 'mutation_root', insert_guide_input: { __typename: 'guide_input_mutation_response', affected_rows: number } | null, written: { __typename: 'guide_input_mutation_response', returning: Array<(
      { __typename: 'guide_input' }
      & GuideInputFragment
    )> } | null };

/**
 * Finds the deck by campaign and `local_uuid`, so it can't reach a deck that has just a
 * `vodarozer_id`. There is no insert before the write: for an unknown deck the list in the answer
 * is empty.
 */
export type ReplaceInDeckMutationVariables = Exact<{
  campaign_id: number;
  local_uuid: string;
  known: Campaign_Deck_Bool_Exp;
  values: Campaign_Deck_Set_Input;
}>;


export type ReplaceInDeckMutation = { __typename: 'mutation_root', written: { __typename: 'campaign_deck_mutation_response', returning: Array<{ __typename: 'campaign_deck', id: number }> } | null };

/**
 * Almost all columns are nullable, so a reader needs a fallback even for `name` and `code`; the
 * numeric `id` is the one to rely on. `SingleCardFragment` points to it with `taboo_set_id`.
 */
export type TabooSetFragment = { __typename: 'taboo_set', id: number, name: string | null, code: string | null, active: boolean | null, date: string | null, card_count: number | null, current: boolean | null };

/**
 * The name is in the language that the query asked for, because the table has a row for each
 * language and the condition on `locale` picks it.
 */
export type EncounterSetFragment = { __typename: 'card_encounter_set', code: string, name: string | null };

/**
 * `real_name` belongs to the pack itself; translated names are in the `translations` that
 * `GetCardsQuery` puts next to this fragment.
 */
export type PackFragment = { __typename: 'pack', code: string, cycle_code: string | null, real_name: string | null, position: number | null, official: boolean | null };

/**
 * The same split as for packs: `real_name` here, the name in the player's language from
 * `translations`. The packs aren't part of the fragment but nested beside it in the query.
 */
export type CycleFragment = { __typename: 'cycle', code: string, real_name: string | null, position: number | null, official: boolean | null };

/**
 * One card without translations. Only `id`, `code`, `real_name` and `type_code` are sure to be
 * present; the other columns can be null, and the JSON ones are `unknown`. A null number isn't a
 * zero: a card without `cost` differs from one that costs 0. Columns that start with `real_` have
 * their translated counterpart in `CoreCardTextFragment`.
 */
export type SingleCardFragment = { __typename: 'all_card', id: string, code: string, cost: number | null, clues: number | null, doom: number | null, stage: number | null, illustrator: string | null, double_sided: boolean | null, deck_limit: number | null, encounter_code: string | null, encounter_position: number | null, exceptional: boolean | null, exile: boolean | null, faction_code: string | null, health: number | null, health_per_investigator: boolean | null, is_unique: boolean | null, myriad: boolean | null, pack_code: string | null, pack_position: number | null, permanent: boolean | null, position: number | null, quantity: number | null, real_flavor: string | null, real_name: string, real_pack_name: string | null, real_slot: string | null, real_subname: string | null, real_text: string | null, real_traits: string | null, real_back_name: string | null, real_back_text: string | null, real_back_flavor: string | null, real_encounter_set_name: string | null, sanity: number | null, skill_agility: number | null, skill_combat: number | null, skill_intellect: number | null, skill_willpower: number | null, skill_wild: number | null, subtype_code: string | null, type_code: string, victory: number | null, shroud: number | null, back_link_id: string | null, enemy_horror: number | null, enemy_damage: number | null, enemy_evade: number | null, enemy_fight: number | null, hidden: boolean | null, deck_options: unknown, deck_requirements: unknown, side_deck_options: unknown, side_deck_requirements: unknown, restrictions: unknown, imageurl: string | null, backimageurl: string | null, faction2_code: string | null, faction3_code: string | null, xp: number | null, version: number | null, alternate_required_code: string | null, clues_fixed: boolean | null, errata_date: string | null, alternate_of_code: string | null, duplicate_of_code: string | null, spoiler: boolean | null, vengeance: number | null, customization_options: unknown, taboo_set_id: number | null, taboo_xp: number | null, real_customization_text: string | null, real_customization_change: string | null, real_taboo_text_change: string | null, real_taboo_original_text: string | null, real_taboo_original_back_text: string | null, preview: boolean | null, official: boolean | null, taboo_placeholder: boolean | null, gender: string | null, alt_art_investigator: boolean | null, tags: unknown };

/**
 * The translated texts of one card. A field that is null has no translation, so a reader goes back
 * to the card's `real_` column, such as `real_text` for `text`. The fragment has neither code nor
 * language: it is meaningful just inside the card that holds it.
 */
export type CoreCardTextFragment = { __typename: 'all_card_text', flavor: string | null, name: string | null, slot: string | null, subname: string | null, text: string | null, traits: string | null, back_flavor: string | null, back_text: string | null, back_name: string | null, customization_change: string | null, customization_text: string | null, taboo_text_change: string | null, taboo_original_text: string | null, taboo_original_back_text: string | null };

/**
 * Asks when the cards of a language last changed, without fetching them. Comparing the answer with
 * stored values shows whether the much larger `GetCards` is needed.
 */
export type GetCardsCacheQueryVariables = Exact<{
  locale: string;
}>;


/**
 * A list, though one language is asked for, since the rows are picked by a condition. It can be
 * empty, so don't read the first entry without a check.
 */
export type GetCardsCacheQuery = { __typename: 'query_root', all_card_updated: Array<{ __typename: 'all_card_updated', translation_updated_at: string | null, cards_updated_at: string | null, card_count: number | null }> };

/**
 * One variable steers all the translated parts of the answer: card texts, names of factions, types
 * and subtypes, encounter sets, cycles and packs.
 */
export type GetCardsQueryVariables = Exact<{
  locale: string;
}>;


/**
 * Everything that the client needs to know about cards, in one answer. `translations` is a list
 * that is empty where a text has not been translated. A linked card is nested in the card that
 * links to it, with translations of its own, and goes one level deep. The update times come along,
 * so that they describe the same answer as the cards do.
 */
export type GetCardsQuery = { __typename: 'query_root', all_card: Array<(
    { __typename: 'all_card', translations: Array<(
      { __typename: 'all_card_text' }
      & CoreCardTextFragment
    )>, linked_card: (
      { __typename: 'all_card', translations: Array<(
        { __typename: 'all_card_text' }
        & CoreCardTextFragment
      )> }
      & SingleCardFragment
    ) | null }
    & SingleCardFragment
  )>, taboo_set: Array<(
    { __typename: 'taboo_set' }
    & TabooSetFragment
  )>, faction_name: Array<{ __typename: 'faction_name', code: string, name: string | null }>, card_type_name: Array<{ __typename: 'card_type_name', code: string, name: string | null }>, card_subtype_name: Array<{ __typename: 'card_subtype_name', code: string, name: string | null }>, card_encounter_set: Array<(
    { __typename: 'card_encounter_set' }
    & EncounterSetFragment
  )>, cycle: Array<(
    { __typename: 'cycle', translations: Array<{ __typename: 'cycle_name', name: string | null }>, packs: Array<(
      { __typename: 'pack', translations: Array<{ __typename: 'pack_name', name: string | null }> }
      & PackFragment
    )> }
    & CycleFragment
  )>, all_card_updated: Array<{ __typename: 'all_card_updated', translation_updated_at: string | null, cards_updated_at: string | null, card_count: number | null }> };

/**
 * Asks for the questions and answers on one card. The language narrows down the translated texts
 * and not the entry itself.
 */
export type GetCardFaqQueryVariables = Exact<{
  code: string;
  locale: string;
}>;


/**
 * `text` is the entry's own text, `faq_texts` its version in the requested language. The list is
 * empty without a translation, which leaves `text` to be shown; `faq_by_pk` is null for a card
 * that has no entry.
 */
export type GetCardFaqQuery = { __typename: 'query_root', faq_by_pk: { __typename: 'faq', code: string, text: string | null, faq_texts: Array<{ __typename: 'faq_text', code: string, locale: string, text: string | null }> } | null };

/**
 * Replaces the complete state of a bag, including counters and history. The variable is called
 * `id` here, where the operations after it say `campaign_id`, but it is put in the same key
 * column.
 */
export type UploadChaosBagResultsMutationVariables = Exact<{
  id: number;
  bless: number;
  curse: number;
  drawn: unknown;
  sealed: unknown;
  totalDrawn: number;
  tarot?: Chaos_Bag_Tarot_Mode_Enum | null | undefined;
  difficulty?: Campaign_Difficulty_Enum | null | undefined;
  history: unknown;
}>;


/**
 * Null means that there was no state to update, since the mutation doesn't create the row.
 */
export type UploadChaosBagResultsMutation = { __typename: 'mutation_root', update_chaos_bag_result_by_pk: (
    { __typename: 'chaos_bag_result' }
    & FullChaosBagResultFragment
  ) | null };

/**
 * Leaving `drawn` out empties the list, because the operation gives it the default `[]`. An
 * explicit null isn't replaced by that default, so omit the key instead of sending null.
 */
export type ChaosBagClearTokensMutationVariables = Exact<{
  campaign_id: number;
  bless: number;
  curse: number;
  drawn?: unknown;
}>;


/**
 * `sealed` is not in the answer because this mutation doesn't change it; sealed tokens stay
 * sealed.
 */
export type ChaosBagClearTokensMutation = { __typename: 'mutation_root', update_chaos_bag_result_by_pk: { __typename: 'chaos_bag_result', id: number, drawn: unknown, bless: number, curse: number } | null };

/**
 * `drawn` is the complete list after the draw, while `history` is just what has to be added in
 * front. Passing the full history here would store the old entries a second time.
 */
export type ChaosBagDrawTokenMutationVariables = Exact<{
  campaign_id: number;
  drawn: unknown;
  history: unknown;
}>;


/**
 * `remove_elem` is an alias for the first of two updates on the same row. The state to use is in
 * the second field, which is read after both.
 */
export type ChaosBagDrawTokenMutation = { __typename: 'mutation_root', remove_elem: { __typename: 'chaos_bag_result', id: number } | null, update_chaos_bag_result_by_pk: { __typename: 'chaos_bag_result', id: number, drawn: unknown, totalDrawn: number, history: unknown } | null };

/**
 * The same variables as for a new draw, but the effect on the history differs: the newest entry is
 * replaced. A second token drawn in the same turn thus changes the last entry from, say, one token
 * to two instead of adding another.
 */
export type UpdateChaosBagDrawTokenMutationVariables = Exact<{
  campaign_id: number;
  drawn: unknown;
  history: unknown;
}>;


/**
 * Has the same shape as the answer to a new draw, so a caller can treat both alike once the
 * mutation has been chosen.
 */
export type UpdateChaosBagDrawTokenMutation = { __typename: 'mutation_root', remove_elem: { __typename: 'chaos_bag_result', id: number } | null, update_chaos_bag_result_by_pk: { __typename: 'chaos_bag_result', id: number, drawn: unknown, totalDrawn: number, history: unknown } | null };

/**
 * For returning tokens when the numbers of bless and curse change with it. Both are new totals: a
 * bag with 4 bless tokens that loses one is sent 3.
 */
export type ReturnChaosBagTokensWithBlurseMutationVariables = Exact<{
  campaign_id: number;
  drawn: unknown;
  bless: number;
  curse: number;
}>;


export type ReturnChaosBagTokensWithBlurseMutation = { __typename: 'mutation_root', update_chaos_bag_result_by_pk: { __typename: 'chaos_bag_result', id: number, drawn: unknown, totalDrawn: number, bless: number, curse: number } | null };

/**
 * The plain form of returning tokens. `drawn` is what remains drawn afterwards, so an empty list
 * puts everything back.
 */
export type ReturnChaosBagTokensMutationVariables = Exact<{
  campaign_id: number;
  drawn: unknown;
}>;


export type ReturnChaosBagTokensMutation = { __typename: 'mutation_root', update_chaos_bag_result_by_pk: { __typename: 'chaos_bag_result', id: number, drawn: unknown, totalDrawn: number } | null };

/**
 * The two counts aren't variables, as they are always set to 0. The lists are stored as they are
 * sent, so the caller has to take the bless and curse tokens out of `drawn` and `sealed`
 * beforehand.
 */
export type ChaosBagResetBlessCurseMutationVariables = Exact<{
  campaign_id: number;
  drawn: unknown;
  sealed: unknown;
}>;


export type ChaosBagResetBlessCurseMutation = { __typename: 'mutation_root', update_chaos_bag_result_by_pk: { __typename: 'chaos_bag_result', id: number, bless: number, curse: number, drawn: unknown, sealed: unknown } | null };

/**
 * Takes the complete list of sealed tokens. Sealing and releasing are therefore the same call with
 * a longer or a shorter list.
 */
export type ChaosBagSealTokensMutationVariables = Exact<{
  campaign_id: number;
  sealed: unknown;
}>;


export type ChaosBagSealTokensMutation = { __typename: 'mutation_root', update_chaos_bag_result_by_pk: { __typename: 'chaos_bag_result', id: number, sealed: unknown } | null };

/**
 * Sets both counts in one go. To change one of them, send the present value of the other along.
 */
export type ChaosBagSetBlessCurseMutationVariables = Exact<{
  campaign_id: number;
  bless: number;
  curse: number;
}>;


export type ChaosBagSetBlessCurseMutation = { __typename: 'mutation_root', update_chaos_bag_result_by_pk: { __typename: 'chaos_bag_result', id: number, bless: number, curse: number } | null };

/**
 * Null or one of the two modes. Sending null switches the mode off; leaving the key out isn't the
 * same, since then there is nothing to set.
 */
export type ChaosBagSetTarotMutationVariables = Exact<{
  campaign_id: number;
  tarot?: Chaos_Bag_Tarot_Mode_Enum | null | undefined;
}>;


export type ChaosBagSetTarotMutation = { __typename: 'mutation_root', update_chaos_bag_result_by_pk: { __typename: 'chaos_bag_result', id: number, tarot: Chaos_Bag_Tarot_Mode_Enum | null } | null };

/**
 * Takes the enum, whereas the campaign's own difficulty accepts any text. A value read from the
 * campaign needs a check before it is passed on here.
 */
export type ChaosBagSetDifficultyMutationVariables = Exact<{
  campaign_id: number;
  difficulty?: Campaign_Difficulty_Enum | null | undefined;
}>;


export type ChaosBagSetDifficultyMutation = { __typename: 'mutation_root', update_chaos_bag_result_by_pk: { __typename: 'chaos_bag_result', id: number, difficulty: Campaign_Difficulty_Enum | null } | null };

/**
 * The guarded write for a bag. A sensible condition is the old value of what is about to change,
 * for example the `drawn` list that the new one was made from, so that a draw on another device
 * isn't lost.
 */
export type ReplaceInChaosBagMutationVariables = Exact<{
  campaign_id: number;
  known: Chaos_Bag_Result_Bool_Exp;
  values: Chaos_Bag_Result_Set_Input;
}>;


/**
 * An empty `returning` means that nothing was written. The caller then has to read the present
 * state and work out its change anew.
 */
export type ReplaceInChaosBagMutation = { __typename: 'mutation_root', written: { __typename: 'chaos_bag_result_mutation_response', returning: Array<{ __typename: 'chaos_bag_result', id: number }> } | null };

/**
 * For a deck without a predecessor. Which of `local_uuid` and `vodarozer_id` is set decides how
 * the deck is recognised later, and `constraint` has to fit that choice.
 */
export type InsertNewDeckMutationVariables = Exact<{
  vodarozer_id?: number | null | undefined;
  local_uuid?: string | null | undefined;
  vodarozer_user?: number | null | undefined;
  campaign_id: number;
  investigator: string;
  content: unknown;
  content_hash: string;
  userId: string;
  /**
   * Left out, it is the constraint on the local uuid. A deck with a `vodarozer_id` needs
   * `DeckVodarozerIdCampaignIdKey`, because a second insert would otherwise fail on that
   * constraint instead of updating the deck.
   */
  constraint?: Campaign_Deck_Constraint;
}>;


/**
 * Returns the deck the way lists show it, with owner, campaign and trauma, so it can be shown
 * without another query.
 */
export type InsertNewDeckMutation = { __typename: 'mutation_root', insert_campaign_deck_one: (
    { __typename: 'campaign_deck' }
    & LatestDeckFragment
  ) | null };

/**
 * For the next version of a local deck. The old deck is named by its uuid and needs no number from
 * the server. The types let both uuids be null, but without them neither deck could be recognised
 * in a second attempt.
 */
export type InsertNextLocalDeckMutationVariables = Exact<{
  previous_local_uuid?: string | null | undefined;
  local_uuid?: string | null | undefined;
  campaign_id: number;
  investigator: string;
  content: unknown;
  content_hash: string;
  userId: string;
}>;


/**
 * `previous_deck` includes `content`, which can tell a caller whether the older version's data is
 * on the server. The version for `vodarozer_id` decks below leaves that out.
 */
export type InsertNextLocalDeckMutation = { __typename: 'mutation_root', insert_campaign_deck_one: (
    { __typename: 'campaign_deck', previous_deck: (
      { __typename: 'campaign_deck', content: unknown }
      & IdDeckFragment
    ) | null }
    & BasicDeckFragment
  ) | null };

/**
 * The same step for decks that are known by number. Both numbers are required here, so this
 * operation can't be called without a predecessor.
 */
export type InsertNextVodarozErDeckMutationVariables = Exact<{
  previous_vodarozer_id: number;
  vodarozer_id: number;
  vodarozer_user?: number | null | undefined;
  campaign_id: number;
  investigator: string;
  content: unknown;
  content_hash: string;
  userId: string;
}>;


/**
 * Returns the new deck with its content and just the ids of the one before it, enough to tie the
 * two together in a client's copy.
 */
export type InsertNextVodarozErDeckMutation = { __typename: 'mutation_root', insert_campaign_deck_one: (
    { __typename: 'campaign_deck', previous_deck: (
      { __typename: 'campaign_deck' }
      & IdDeckFragment
    ) | null }
    & BasicDeckFragment
  ) | null };

/**
 * Overwrites content and hash together. If `vodarozer_user` is left out, its column keeps what it
 * has; null would clear it.
 */
export type UpdateVodarozErDeckMutationVariables = Exact<{
  vodarozer_id: number;
  campaign_id: number;
  content: unknown;
  content_hash: string;
  vodarozer_user?: number | null | undefined;
}>;


/**
 * The update goes by a condition and not by the primary key, hence the count and the list.
 * `affected_rows` is 0 when the deck isn't stored with this campaign.
 */
export type UpdateVodarozErDeckMutation = { __typename: 'mutation_root', update_campaign_deck: { __typename: 'campaign_deck_mutation_response', affected_rows: number, returning: Array<(
      { __typename: 'campaign_deck', content: unknown, content_hash: string | null, vodarozer_user: number | null }
      & IdDeckFragment
    )> } | null };

/**
 * The local counterpart, found by uuid and campaign. The same uuid may be stored with several
 * campaigns, and the others aren't touched.
 */
export type UpdateLocalDeckMutationVariables = Exact<{
  local_uuid: string;
  campaign_id: number;
  content: unknown;
  content_hash: string;
}>;


export type UpdateLocalDeckMutation = { __typename: 'mutation_root', update_campaign_deck: { __typename: 'campaign_deck_mutation_response', affected_rows: number, returning: Array<(
      { __typename: 'campaign_deck', content: unknown, content_hash: string | null }
      & IdDeckFragment
    )> } | null };

/**
 * Any version of a deck can be named; the mutation goes on to the rows that count the named one
 * among their `other_decks`.
 */
export type DeleteAllLocalDecksMutationVariables = Exact<{
  local_uuid: string;
  campaign_id: number;
}>;


/**
 * `returning` lists each deleted version, with both kinds of id, so that none is left behind in a
 * client's copy.
 */
export type DeleteAllLocalDecksMutation = { __typename: 'mutation_root', delete_campaign_deck: { __typename: 'campaign_deck_mutation_response', affected_rows: number, returning: Array<(
      { __typename: 'campaign_deck' }
      & IdDeckFragment
    )> } | null };

export type DeleteAllVodarozErDecksMutationVariables = Exact<{
  vodarozer_id: number;
  campaign_id: number;
}>;


export type DeleteAllVodarozErDecksMutation = { __typename: 'mutation_root', delete_campaign_deck: { __typename: 'campaign_deck_mutation_response', affected_rows: number, returning: Array<(
      { __typename: 'campaign_deck' }
      & IdDeckFragment
    )> } | null };

/**
 * Deletes a single version and keeps the ones before it, in contrast to `DeleteAllLocalDecks`.
 */
export type DeleteLocalDeckMutationVariables = Exact<{
  local_uuid: string;
  campaign_id: number;
}>;


/**
 * Two results that belong together. The first has the deck before the deleted one, already freed
 * from its reference; the second has the deleted deck, with its predecessor once more. The first
 * list is empty if the deck was the first of its chain.
 */
export type DeleteLocalDeckMutation = { __typename: 'mutation_root', update_campaign_deck: { __typename: 'campaign_deck_mutation_response', returning: Array<(
      { __typename: 'campaign_deck' }
      & LatestDeckFragment
    )> } | null, delete_campaign_deck: { __typename: 'campaign_deck_mutation_response', affected_rows: number, returning: Array<(
      { __typename: 'campaign_deck', previous_deck: (
        { __typename: 'campaign_deck' }
        & LatestDeckFragment
      ) | null }
      & IdDeckFragment
    )> } | null };

/**
 * The same for a deck known by its number. The campaign is again part of the condition, so copies
 * with other campaigns stay.
 */
export type DeleteVodarozErDeckMutationVariables = Exact<{
  vodarozer_id: number;
  campaign_id: number;
}>;


export type DeleteVodarozErDeckMutation = { __typename: 'mutation_root', update_campaign_deck: { __typename: 'campaign_deck_mutation_response', returning: Array<(
      { __typename: 'campaign_deck' }
      & LatestDeckFragment
    )> } | null, delete_campaign_deck: { __typename: 'campaign_deck_mutation_response', affected_rows: number, returning: Array<(
      { __typename: 'campaign_deck', previous_deck: (
        { __typename: 'campaign_deck' }
        & LatestDeckFragment
      ) | null }
      & IdDeckFragment
    )> } | null };

/**
 * The least that is needed to show a person. `handle` is null for a user without a name, so a list
 * of friends needs something to show in that case.
 */
export type UserInfoFragment = { __typename: 'users', id: string, handle: string | null };

/**
 * The complete state of a bag. Counts are never null, unlike `tarot` and `difficulty`, and the
 * three token lists are `unknown` and must be checked or cast by the reader.
 */
export type FullChaosBagResultFragment = { __typename: 'chaos_bag_result', id: number, bless: number, curse: number, drawn: unknown, sealed: unknown, totalDrawn: number, tarot: Chaos_Bag_Tarot_Mode_Enum | null, difficulty: Campaign_Difficulty_Enum | null, history: unknown };

/**
 * What identifies a deck. `id` is the server's number; of `vodarozer_id` and `local_uuid` the
 * mutations here set one and leave the other null. The larger deck fragments are built on this
 * one.
 */
export type IdDeckFragment = { __typename: 'campaign_deck', id: number, owner_id: string, vodarozer_id: number | null, local_uuid: string | null, campaign_id: number };

export type MiniDeckFragment = (
  { __typename: 'campaign_deck', investigator: string }
  & IdDeckFragment
);

/**
 * Like `BasicDeckFragment` but without `content`. The hash stays, so a client can see that a deck
 * has changed before it fetches the content with `GetDecks`.
 */
export type OutlineDeckFragment = (
  { __typename: 'campaign_deck', vodarozer_user: number | null, content_hash: string | null }
  & MiniDeckFragment
);

/**
 * The full deck with its content as unchecked JSON. Content and hash may be null, which happens
 * for a predecessor that was created as a bare link by one of the `InsertNext…` mutations.
 */
export type BasicDeckFragment = (
  { __typename: 'campaign_deck', vodarozer_user: number | null, content: unknown, content_hash: string | null }
  & MiniDeckFragment
);

/**
 * Shows a deck with its neighbours in the chain. They carry ids only, so reading their content
 * means finding them among the other decks of the same answer.
 */
export type AllDeckFragment = (
  { __typename: 'campaign_deck', campaign: { __typename: 'campaign', id: number, uuid: string } | null, next_deck: (
    { __typename: 'campaign_deck' }
    & IdDeckFragment
  ) | null, previous_deck: (
    { __typename: 'campaign_deck' }
    & IdDeckFragment
  ) | null }
  & BasicDeckFragment
);

/**
 * For the history of a campaign's deck: the owner takes the place that the campaign has in
 * `AllDeckFragment`, since the campaign is known from the query.
 */
export type HistoryDeckFragment = (
  { __typename: 'campaign_deck', owner: (
    { __typename: 'users' }
    & UserInfoFragment
  ) | null, next_deck: (
    { __typename: 'campaign_deck' }
    & IdDeckFragment
  ) | null, previous_deck: (
    { __typename: 'campaign_deck' }
    & IdDeckFragment
  ) | null }
  & BasicDeckFragment
);

/**
 * The deck as it is shown in lists. The predecessor comes with its content, so that the difference
 * between two versions can be worked out, but it has no predecessor of its own: the chain ends
 * after one step. `investigator_data` is null where no record exists.
 */
export type LatestDeckFragment = (
  { __typename: 'campaign_deck', owner: (
    { __typename: 'users' }
    & UserInfoFragment
  ) | null, campaign: { __typename: 'campaign', id: number, uuid: string, name: string | null, cycleCode: string | null } | null, investigator_data: { __typename: 'investigator_data', id: string, killed: boolean | null, insane: boolean | null, physical: number | null, mental: number | null } | null, previous_deck: (
    { __typename: 'campaign_deck' }
    & BasicDeckFragment
  ) | null }
  & BasicDeckFragment
);

export type LatestDecksOfUserFragment = { __typename: 'users', decks: Array<{ __typename: 'latest_decks', deck: (
      { __typename: 'campaign_deck' }
      & LatestDeckFragment
    ) | null }> };

/**
 * Trauma and story assets of one investigator. The booleans are nullable, so treat null like "not
 * recorded" and not as a third result.
 */
export type MiniInvestigatorDataFragment = { __typename: 'investigator_data', id: string, campaign_id: number, investigator: string, mental: number | null, physical: number | null, insane: boolean | null, killed: boolean | null, storyAssets: unknown };

/**
 * Adds what a guide changes. `availableXp` is a plain number, and `spentXp` is left for the next
 * larger fragment.
 */
export type FullGuideInvestigatorDataFragment = (
  { __typename: 'investigator_data', addedCards: unknown, ignoreStoryAssets: unknown, removedCards: unknown, cardCounts: unknown, specialXp: unknown, availableXp: number }
  & MiniInvestigatorDataFragment
);

/**
 * The complete record, reached by stacking three fragments. Adding a field to the smallest one
 * adds it to the campaign list, to the guide and here.
 */
export type FullInvestigatorDataFragment = (
  { __typename: 'investigator_data', spentXp: number }
  & FullGuideInvestigatorDataFragment
);

/**
 * A campaign as the list needs it. Notes, chaos bag and weakness set are missing, and the decks
 * have no content, which keeps the answer small for somebody with many campaigns.
 */
export type MiniCampaignFragment = { __typename: 'campaign', id: number, uuid: string, name: string | null, cycleCode: string | null, standaloneId: unknown, difficulty: string | null, scenarioResults: unknown, guided: boolean, archived: boolean, owner_id: string, updated_at: string, latest_decks: Array<{ __typename: 'latest_decks', deck: (
      { __typename: 'campaign_deck' }
      & MiniDeckFragment
    ) | null }>, investigators: Array<{ __typename: 'campaign_investigator', id: string, investigator: string }>, investigator_data: Array<(
    { __typename: 'investigator_data' }
    & MiniInvestigatorDataFragment
  )> };

/**
 * Everything about one campaign except its guide steps and bag state, which have queries of their
 * own. The linked campaigns are given by their ids alone. `deleted` is part of it, so a reader has
 * to check that a campaign it received is still meant to be there.
 */
export type FullCampaignFragment = { __typename: 'campaign', id: number, updated_at: string, uuid: string, name: string | null, deleted: boolean, cycleCode: string | null, standaloneId: unknown, difficulty: string | null, campaignNotes: unknown, chaosBag: unknown, showInterludes: boolean | null, scenarioResults: unknown, weaknessSet: unknown, guided: boolean, guide_version: number | null, tarot_reading: unknown, archived: boolean, owner_id: string, investigators: Array<{ __typename: 'campaign_investigator', id: string, investigator: string }>, investigator_data: Array<(
    { __typename: 'investigator_data' }
    & FullInvestigatorDataFragment
  )>, latest_decks: Array<{ __typename: 'latest_decks', deck: (
      { __typename: 'campaign_deck' }
      & LatestDeckFragment
    ) | null }>, link_a_campaign: { __typename: 'campaign', id: number, uuid: string } | null, link_b_campaign: { __typename: 'campaign', id: number, uuid: string } | null, linked_campaign: { __typename: 'campaign', id: number, uuid: string } | null };

/**
 * One step of a guide. Time and position are not selected, although the steps are sorted by them:
 * the order of the list is the only trace of it, so don't re-sort the steps on the client.
 */
export type GuideInputFragment = { __typename: 'guide_input', id: string, campaign_id: number, step: string | null, scenario: string | null, type: string, payload: unknown };

/**
 * Both result columns come with every achievement. `type` tells which one to read: `bool_value`
 * for `binary`, `value` for `count`.
 */
export type GuideAchievementFragment = { __typename: 'guide_achievement', id: string, campaign_id: number, type: string, value: number | null, bool_value: boolean | null };

/**
 * The guide state with its steps in the order in which they were made. Replaying a guide depends
 * on that order, which the server establishes.
 */
export type FullCampaignGuideStateFragment = { __typename: 'campaign_guide', id: number, uuid: string, updated_at: string, guide_inputs: Array<(
    { __typename: 'guide_input' }
    & GuideInputFragment
  )>, guide_achievements: Array<(
    { __typename: 'guide_achievement' }
    & GuideAchievementFragment
  )> };

/**
 * Takes the id of the user whose decks are wanted; it isn't derived from the session within the
 * query.
 */
export type GetMyDecksQueryVariables = Exact<{
  userId: string;
}>;


/**
 * `decks` has the latest versions with everything around them, `all_decks` each version with its
 * place in the chain. Decks of the first list therefore appear in the second as well, so don't add
 * the two up.
 */
export type GetMyDecksQuery = { __typename: 'query_root', users_by_pk: { __typename: 'users', id: string, decks: Array<{ __typename: 'latest_decks', deck: (
        { __typename: 'campaign_deck' }
        & LatestDeckFragment
      ) | null }>, all_decks: Array<(
      { __typename: 'campaign_deck' }
      & AllDeckFragment
    )> } | null };

/**
 * The lighter variant of `GetMyDecks`, with hashes instead of contents.
 */
export type GetDeckOutlinesQueryVariables = Exact<{
  userId: string;
}>;


/**
 * Has the structure of `GetMyDecksQuery` with outline decks in the same places, also for the
 * predecessor. Code written for the full answer can't read `content` here, and the compiler says
 * so.
 */
export type GetDeckOutlinesQuery = { __typename: 'query_root', users_by_pk: { __typename: 'users', id: string, decks: Array<{ __typename: 'latest_decks', deck: (
        { __typename: 'campaign_deck', owner: (
          { __typename: 'users' }
          & UserInfoFragment
        ) | null, campaign: { __typename: 'campaign', id: number, uuid: string, name: string | null, cycleCode: string | null } | null, investigator_data: { __typename: 'investigator_data', id: string, killed: boolean | null, insane: boolean | null, physical: number | null, mental: number | null } | null, previous_deck: (
          { __typename: 'campaign_deck' }
          & OutlineDeckFragment
        ) | null }
        & OutlineDeckFragment
      ) | null }>, all_decks: Array<(
      { __typename: 'campaign_deck', campaign: { __typename: 'campaign', id: number, uuid: string } | null, next_deck: (
        { __typename: 'campaign_deck' }
        & IdDeckFragment
      ) | null, previous_deck: (
        { __typename: 'campaign_deck' }
        & IdDeckFragment
      ) | null }
      & OutlineDeckFragment
    )> } | null };

/**
 * Numbers given by the server, not uuids. It fits the outline query: fetch outlines, compare
 * hashes, then ask here for the decks that differ.
 */
export type GetDecksQueryVariables = Exact<{
  ids: Array<number> | number;
}>;


/**
 * Decks that don't exist are simply missing, and no order is promised. Match the result by `id`
 * and not by its position in the list that was sent.
 */
export type GetDecksQuery = { __typename: 'query_root', campaign_deck: Array<(
    { __typename: 'campaign_deck' }
    & BasicDeckFragment
  )> };

/**
 * Finds a deck by the uuid that the client gave it, for when the server's number isn't known yet.
 */
export type GetLatestLocalDeckQueryVariables = Exact<{
  campaign_id: number;
  local_uuid: string;
}>;


/**
 * A list because of the condition, but with one entry at the most: the uuid is unique within a
 * campaign.
 */
export type GetLatestLocalDeckQuery = { __typename: 'query_root', campaign_deck: Array<(
    { __typename: 'campaign_deck' }
    & LatestDeckFragment
  )> };

/**
 * The same lookup by number. Pass the `vodarozer_id` and not the deck's server `id`; both are
 * numbers, so the compiler can't tell them apart.
 */
export type GetLatestVodarozErDeckQueryVariables = Exact<{
  campaign_id: number;
  vodarozer_id: number;
}>;


export type GetLatestVodarozErDeckQuery = { __typename: 'query_root', campaign_deck: Array<(
    { __typename: 'campaign_deck' }
    & LatestDeckFragment
  )> };

/**
 * Here the server's own number is meant, the `id` of the deck fragments, and no campaign is
 * needed.
 */
export type GetLatestDeckQueryVariables = Exact<{
  deckId: number;
}>;


/**
 * A single object or null, as the lookup goes by primary key. The two lookups before it return
 * lists.
 */
export type GetLatestDeckQuery = { __typename: 'query_root', campaign_deck_by_pk: (
    { __typename: 'campaign_deck' }
    & LatestDeckFragment
  ) | null };

/**
 * Gathers the versions by investigator and campaign, regardless of the owner and of the deck's
 * ids.
 */
export type GetDeckHistoryQueryVariables = Exact<{
  campaign_id: number;
  investigator: string;
}>;


/**
 * The query asks for no order. To put the versions in sequence, follow `next_deck` from the one
 * whose `previous_deck` is null.
 */
export type GetDeckHistoryQuery = { __typename: 'query_root', campaign_deck: Array<(
    { __typename: 'campaign_deck' }
    & HistoryDeckFragment
  )> };

export type GetMyCampaignsQueryVariables = Exact<{
  userId: string;
}>;


/**
 * Campaigns are reached through a connecting row, and `campaign` in it may be null, so filter
 * those out first. Linked campaigns come as full list entries, because a linked pair needs both of
 * its parts to be shown.
 */
export type GetMyCampaignsQuery = { __typename: 'query_root', users_by_pk: { __typename: 'users', id: string, campaigns: Array<{ __typename: 'user_campaigns', campaign: (
        { __typename: 'campaign', link_a_campaign: (
          { __typename: 'campaign' }
          & MiniCampaignFragment
        ) | null, link_b_campaign: (
          { __typename: 'campaign' }
          & MiniCampaignFragment
        ) | null }
        & MiniCampaignFragment
      ) | null }> } | null };

export type GetCampaignQueryVariables = Exact<{
  campaign_id: number;
}>;


/**
 * Null for a campaign that doesn't exist or that this user can't see. The subscription of the same
 * name has the same shape, so both can feed one reader.
 */
export type GetCampaignQuery = { __typename: 'query_root', campaign_by_pk: (
    { __typename: 'campaign' }
    & FullCampaignFragment
  ) | null };

/**
 * The guide is asked for with the campaign's number, since the two share it.
 */
export type GetCampaignGuideQueryVariables = Exact<{
  campaign_id: number;
}>;


/**
 * An empty list stands for a campaign without guide state. There is one entry otherwise, as the
 * number is that of one campaign.
 */
export type GetCampaignGuideQuery = { __typename: 'query_root', campaign_guide: Array<(
    { __typename: 'campaign_guide' }
    & FullCampaignGuideStateFragment
  )> };

export type GetCampaignAccessQueryVariables = Exact<{
  campaign_id: number;
}>;


/**
 * The owner stands beside the list and not necessarily in it. Whoever needs everybody with access
 * should join both and remove duplicates by `id`.
 */
export type GetCampaignAccessQuery = { __typename: 'query_root', campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, owner: (
      { __typename: 'users' }
      & UserInfoFragment
    ) | null, access: Array<{ __typename: 'campaign_access', user: (
        { __typename: 'users' }
        & UserInfoFragment
      ) | null }> } | null };

export type GetChaosBagResultsQueryVariables = Exact<{
  campaign_id: number;
}>;


/**
 * Null until a state exists for the campaign; a reader then starts from an empty bag state of its
 * own.
 */
export type GetChaosBagResultsQuery = { __typename: 'query_root', chaos_bag_result_by_pk: (
    { __typename: 'chaos_bag_result' }
    & FullChaosBagResultFragment
  ) | null };

export type GetProfileQueryVariables = Exact<{
  userId: string;
}>;


/**
 * Friends and the two directions of requests are separate lists, each with a nullable `user`. To
 * find how somebody is related to the profile, all three have to be searched.
 */
export type GetProfileQuery = { __typename: 'query_root', users_by_pk: { __typename: 'users', id: string, handle: string | null, friends: Array<{ __typename: 'user_friends', user: (
        { __typename: 'users' }
        & UserInfoFragment
      ) | null }>, sent_requests: Array<{ __typename: 'user_sent_friend_requests', user: (
        { __typename: 'users' }
        & UserInfoFragment
      ) | null }>, received_requests: Array<{ __typename: 'user_received_friend_requests', user: (
        { __typename: 'users' }
        & UserInfoFragment
      ) | null }>, flags: Array<{ __typename: 'user_flag', flag: User_Flag_Type_Enum }> } | null };

export type GetDeleteInformationQueryVariables = Exact<{
  userId: string;
}>;


/**
 * Numbers to show before an account is deleted. Decks are counted by kind, campaigns by whether
 * the user created or joined them. `aggregate` may be null, so a count needs a fallback to 0, and
 * `nodes` names the campaigns behind each number.
 */
export type GetDeleteInformationQuery = { __typename: 'query_root', users_by_pk: { __typename: 'users', id: string, handle: string | null, vodarozERDeckCount: { __typename: 'campaign_deck_aggregate', aggregate: { __typename: 'campaign_deck_aggregate_fields', count: number } | null }, localDeckCount: { __typename: 'campaign_deck_aggregate', aggregate: { __typename: 'campaign_deck_aggregate_fields', count: number } | null }, createdCampaignCount: { __typename: 'user_campaigns_aggregate', aggregate: { __typename: 'user_campaigns_aggregate_fields', count: number } | null, nodes: Array<{ __typename: 'user_campaigns', campaign: { __typename: 'campaign', id: number, name: string | null, cycleCode: string | null } | null }> }, joinedCampaignCount: { __typename: 'user_campaigns_aggregate', aggregate: { __typename: 'user_campaigns_aggregate_fields', count: number } | null, nodes: Array<{ __typename: 'user_campaigns', campaign: { __typename: 'campaign', id: number, name: string | null, cycleCode: string | null } | null }> } } | null };

export type CampaignSubscriptionVariables = Exact<{
  campaign_id: number;
}>;


/**
 * Each message has the complete campaign and not a difference, so it can replace what was known
 * before. Null can arrive as well, when the campaign is no longer there to be read.
 */
export type CampaignSubscription = { __typename: 'subscription_root', campaign_by_pk: (
    { __typename: 'campaign' }
    & FullCampaignFragment
  ) | null };

/**
 * Keeps the list of players current while the campaign is open. It takes the campaign's number,
 * like the one-time query.
 */
export type CampaignAccessSubscriptionVariables = Exact<{
  campaign_id: number;
}>;


export type CampaignAccessSubscription = { __typename: 'subscription_root', campaign_by_pk: { __typename: 'campaign', id: number, uuid: string, owner: (
      { __typename: 'users' }
      & UserInfoFragment
    ) | null, access: Array<{ __typename: 'campaign_access', user: (
        { __typename: 'users' }
        & UserInfoFragment
      ) | null }> } | null };

export type CampaignGuideSubscriptionVariables = Exact<{
  campaign_id: number;
}>;


/**
 * Each message brings all steps again in order. Steps that a client has made but not sent yet are
 * not among them, so it must not take the list for the whole truth while writes are under way.
 */
export type CampaignGuideSubscription = { __typename: 'subscription_root', campaign_guide: Array<(
    { __typename: 'campaign_guide' }
    & FullCampaignGuideStateFragment
  )> };

export type ChaosBagResultsSubscriptionVariables = Exact<{
  campaign_id: number;
}>;


/**
 * Draws made on other devices arrive here as a complete state. `Null` means that no state is
 * stored for the campaign.
 */
export type ChaosBagResultsSubscription = { __typename: 'subscription_root', chaos_bag_result_by_pk: (
    { __typename: 'chaos_bag_result' }
    & FullChaosBagResultFragment
  ) | null };

export type GetSettingsQueryVariables = Exact<{
  userId: string;
}>;


/**
 * `user_settings_by_pk` is null for a user who has never stored settings, and single settings can
 * be null in a row that exists. Both cases need the client's defaults.
 */
export type GetSettingsQuery = { __typename: 'query_root', user_settings_by_pk: { __typename: 'user_settings', user_id: string, alphabetize: boolean | null, colorblind: boolean | null, ignore_collection: boolean | null, single_card: boolean | null, sort_quotes: boolean | null, custom_content: boolean | null, campaign_show_deck_id: boolean | null, in_collection: unknown, show_spoilers: unknown, onboarding: unknown } | null };

export type GetPacksQueryVariables = Exact<{
  userId: string;
}>;


/**
 * A part of the settings. Since it repeats `user_id`, it can be merged with the full settings of
 * the same user.
 */
export type GetPacksQuery = { __typename: 'query_root', user_settings_by_pk: { __typename: 'user_settings', user_id: string, in_collection: unknown, show_spoilers: unknown } | null };

/**
 * The first of seven mutations that each set one boolean setting and leave the others alone. They
 * differ in the column only, and share the variable names `userId` and `value`.
 */
export type UpdateSettingAlphabetizeMutationVariables = Exact<{
  userId: string;
  value: boolean;
}>;


/**
 * Null if the user has no settings row: these mutations update and don't insert. `UpsertSettings`
 * is the one that creates the row.
 */
export type UpdateSettingAlphabetizeMutation = { __typename: 'mutation_root', update_user_settings_by_pk: { __typename: 'user_settings', user_id: string, alphabetize: boolean | null } | null };

export type UpdateSettingColorblindMutationVariables = Exact<{
  userId: string;
  value: boolean;
}>;


export type UpdateSettingColorblindMutation = { __typename: 'mutation_root', update_user_settings_by_pk: { __typename: 'user_settings', user_id: string, colorblind: boolean | null } | null };

export type UpdateSettingIgnoreCollectionMutationVariables = Exact<{
  userId: string;
  value: boolean;
}>;


export type UpdateSettingIgnoreCollectionMutation = { __typename: 'mutation_root', update_user_settings_by_pk: { __typename: 'user_settings', user_id: string, ignore_collection: boolean | null } | null };

export type UpdateSettingSingleCardMutationVariables = Exact<{
  userId: string;
  value: boolean;
}>;


export type UpdateSettingSingleCardMutation = { __typename: 'mutation_root', update_user_settings_by_pk: { __typename: 'user_settings', user_id: string, single_card: boolean | null } | null };

export type UpdateSettingSortQuotesMutationVariables = Exact<{
  userId: string;
  value: boolean;
}>;


export type UpdateSettingSortQuotesMutation = { __typename: 'mutation_root', update_user_settings_by_pk: { __typename: 'user_settings', user_id: string, sort_quotes: boolean | null } | null };

export type UpdateSettingCustomContentMutationVariables = Exact<{
  userId: string;
  value: boolean;
}>;


export type UpdateSettingCustomContentMutation = { __typename: 'mutation_root', update_user_settings_by_pk: { __typename: 'user_settings', user_id: string, custom_content: boolean | null } | null };

export type UpdateSettingCampaignShowDeckIdMutationVariables = Exact<{
  userId: string;
  value: boolean;
}>;


export type UpdateSettingCampaignShowDeckIdMutation = { __typename: 'mutation_root', update_user_settings_by_pk: { __typename: 'user_settings', user_id: string, campaign_show_deck_id: boolean | null } | null };

/**
 * `update` holds just the entries that change. It is merged into the stored value, so two devices
 * that change different packs don't overwrite each other.
 */
export type UpdateInCollectionMutationVariables = Exact<{
  userId: string;
  update: unknown;
}>;


export type UpdateInCollectionMutation = { __typename: 'mutation_root', update_user_settings_by_pk: { __typename: 'user_settings', user_id: string, in_collection: unknown } | null };

/**
 * Merged in the same manner. An entry can be switched off by sending it as false, but not removed,
 * because merging has no way to delete a key.
 */
export type UpdateShowSpoilersMutationVariables = Exact<{
  userId: string;
  update: unknown;
}>;


export type UpdateShowSpoilersMutation = { __typename: 'mutation_root', update_user_settings_by_pk: { __typename: 'user_settings', user_id: string, show_spoilers: unknown } | null };

export type UpdateOnboardingMutationVariables = Exact<{
  userId: string;
  update: unknown;
}>;


export type UpdateOnboardingMutation = { __typename: 'mutation_root', update_user_settings_by_pk: { __typename: 'user_settings', user_id: string, onboarding: unknown } | null };

/**
 * All settings at once, none of them optional. A client that sends them has to know every value,
 * since what is stored is overwritten completely, including the three JSON columns.
 */
export type UpsertSettingsMutationVariables = Exact<{
  userId: string;
  in_collection: unknown;
  show_spoilers: unknown;
  onboarding: unknown;
  alphabetize: boolean;
  colorblind: boolean;
  ignore_collection: boolean;
  single_card: boolean;
  sort_quotes: boolean;
  custom_content: boolean;
  campaign_show_deck_id: boolean;
}>;


/**
 * Returns all that was written, in the shape of `GetSettingsQuery`'s row, so the answer can take
 * the place of a former query result.
 */
export type UpsertSettingsMutation = { __typename: 'mutation_root', insert_user_settings_one: { __typename: 'user_settings', user_id: string, alphabetize: boolean | null, colorblind: boolean | null, ignore_collection: boolean | null, single_card: boolean | null, sort_quotes: boolean | null, custom_content: boolean | null, campaign_show_deck_id: boolean | null, onboarding: unknown, in_collection: unknown, show_spoilers: unknown } | null };

/**
 * The codes to compare a card's `type_code` with. That column is typed as a plain string in
 * `SingleCardFragment`, so the compiler won't object to a comparison with a misspelled literal;
 * using these constants avoids the slip.
 */
export const Card_Type_Code_Enum = {
  Act: 'act',
  Agenda: 'agenda',
  Asset: 'asset',
  Enemy: 'enemy',
  Event: 'event',
  Investigator: 'investigator',
  Key: 'key',
  Location: 'location',
  Scenario: 'scenario',
  Skill: 'skill',
  Story: 'story',
  Treachery: 'treachery',
} as const;
export type Card_Type_Code_Enum = (typeof Card_Type_Code_Enum)[keyof typeof Card_Type_Code_Enum];
/**
 * Covers the cases that the three lists of a profile can express, with `none` for somebody who is
 * in none of them.
 */
export const Friend_Status_Type_Enum = {
  Friend: 'friend',
  None: 'none',
  Received: 'received',
  Sent: 'sent',
} as const;
export type Friend_Status_Type_Enum = (typeof Friend_Status_Type_Enum)[keyof typeof Friend_Status_Type_Enum];
export const Gender_Enum = {
  F: 'f',
  M: 'm',
  Nb: 'nb',
} as const;
export type Gender_Enum = (typeof Gender_Enum)[keyof typeof Gender_Enum];
/**
 * The order of rows, with a choice of where rows without a value go. PostgreSQL puts nulls last
 * for `asc` and first for `desc`, so the longer forms are for cases where that isn't wanted.
 */
export const Order_By = {
  Asc: 'asc',
  AscNullsFirst: 'asc_nulls_first',
  AscNullsLast: 'asc_nulls_last',
  Desc: 'desc',
  DescNullsFirst: 'desc_nulls_first',
  DescNullsLast: 'desc_nulls_last',
} as const;
export type Order_By = (typeof Order_By)[keyof typeof Order_By];
/**
 * Upper case here, lower case in `Order_By`. The two aren't interchangeable on the wire, although
 * their keys `Asc` and `Desc` are the same.
 */
export const Cursor_Ordering = {
  Asc: 'ASC',
  Desc: 'DESC',
} as const;
export type Cursor_Ordering = (typeof Cursor_Ordering)[keyof typeof Cursor_Ordering];

/** No field answers an interface or a union. */
export const possibleTypes: Record<string, string[]> = {};

/**
 * All operations and fragments in one string without needless blanks; `document` hands out a
 * single one by its name. Mutations with several fields rely on GraphQL's rule that the top-level
 * fields of a mutation run one after the other, in the order written. Changing the text means
 * changing the types above as well, as nothing at compile time ties a selection to its type.
 */
const document = documentsFrom("mutation uploadNewCampaign($campaignId:Int!$cycleCode:String!$standaloneId:jsonb$showInterludes:Boolean$name:String!$difficulty:String$campaignNotes:jsonb$scenarioResults:jsonb$chaosBag:jsonb$weaknessSet:jsonb$tarotReading:jsonb$guideVersion:Int$archived:Boolean$inputs:[guide_input_insert_input!]!$replacesInputs:Boolean!$achievements:[guide_achievement_insert_input!]!$investigator_data:[investigator_data_insert_input!]!$investigators:[campaign_investigator_insert_input!]!){delete_guide_input(where:{campaign_id:{_eq:$campaignId}inserted_idx:{_is_null:false}})@include(if:$replacesInputs){affected_rows}insert_guide_input(objects:$inputs on_conflict:{constraint:guide_input_pkey update_columns:[payload]}){affected_rows returning{id campaign_id scenario step payload created_at inserted_idx}}insert_guide_achievement(objects:$achievements on_conflict:{constraint:guide_achievement_pkey update_columns:[value bool_value]}){affected_rows}insert_investigator_data(objects:$investigator_data on_conflict:{constraint:investigator_data_pkey update_columns:[physical mental killed insane addedCards removedCards storyAssets ignoreStoryAssets cardCounts availableXp specialXp spentXp]}){affected_rows}insert_campaign_investigator(objects:$investigators on_conflict:{constraint:campaign_investigator_campaign_id_investigator_key update_columns:[investigator]}){affected_rows}update_campaign_by_pk(pk_columns:{id:$campaignId}_set:{name:$name cycleCode:$cycleCode standaloneId:$standaloneId difficulty:$difficulty campaignNotes:$campaignNotes chaosBag:$chaosBag showInterludes:$showInterludes scenarioResults:$scenarioResults weaknessSet:$weaknessSet guide_version:$guideVersion tarot_reading:$tarotReading archived:$archived}){...FullCampaign link_a_campaign{...MiniCampaign}link_b_campaign{...MiniCampaign}campaign_guide{...FullCampaignGuideState}}}mutation updateCampaignArchived($campaign_id:Int!$archived:Boolean!){update_campaign_by_pk(pk_columns:{id:$campaign_id}_set:{archived:$archived}){id uuid archived}}mutation updateWeaknessSet($campaign_id:Int!$weakness_set:jsonb!){update_campaign_by_pk(pk_columns:{id:$campaign_id}_set:{weaknessSet:$weakness_set}){id uuid weaknessSet}}mutation updateTarotReading($campaign_id:Int!$tarotReading:jsonb){update_campaign_by_pk(pk_columns:{id:$campaign_id}_set:{tarot_reading:$tarotReading}){id uuid tarot_reading}}mutation updateCampaignDifficulty($campaign_id:Int!$difficulty:String){update_campaign_by_pk(pk_columns:{id:$campaign_id}_set:{difficulty:$difficulty}){id uuid difficulty}}mutation updateCampaignScenarioResults($campaign_id:Int!$scenarioResults:jsonb!){update_campaign_by_pk(pk_columns:{id:$campaign_id}_set:{scenarioResults:$scenarioResults}){id uuid scenarioResults}}mutation updateCampaignGuideVersion($campaign_id:Int!$guideVersion:Int!){update_campaign_by_pk(pk_columns:{id:$campaign_id}_set:{guide_version:$guideVersion}){id uuid guide_version}}mutation updateCampaignNotes($campaign_id:Int!$campaign_notes:jsonb!){update_campaign_by_pk(pk_columns:{id:$campaign_id}_set:{campaignNotes:$campaign_notes}){id uuid campaignNotes}}mutation updateCampaignShowInterludes($campaign_id:Int!$show_interludes:Boolean!){update_campaign_by_pk(pk_columns:{id:$campaign_id}_set:{showInterludes:$show_interludes}){id uuid showInterludes}}mutation updateChaosBag($campaign_id:Int!$chaos_bag:jsonb!){update_campaign_by_pk(pk_columns:{id:$campaign_id}_set:{chaosBag:$chaos_bag}){id uuid chaosBag}}mutation updateCampaignName($campaign_id:Int!$name:String!){update_campaign_by_pk(pk_columns:{id:$campaign_id}_set:{name:$name}){id uuid name}}mutation addCampaignInvestigator($campaign_id:Int!$investigator:String!){insert_campaign_investigator_one(object:{campaign_id:$campaign_id investigator:$investigator}on_conflict:{constraint:campaign_investigator_campaign_id_investigator_key update_columns:[investigator]}){id investigator campaign_id}}mutation removeCampaignInvestigator($campaign_id:Int!$investigator:String!){delete_campaign_investigator(where:{campaign_id:{_eq:$campaign_id}investigator:{_eq:$investigator}}){returning{id campaign_id investigator}}}mutation deleteInvestigatorDecks($campaign_id:Int!$investigator:String!$user_id:String!){delete_campaign_deck(where:{campaign_id:{_eq:$campaign_id}investigator:{_eq:$investigator}owner_id:{_eq:$user_id}}){returning{id campaign_id vodarozer_id local_uuid investigator owner_id}}}mutation updateInvestigatorTrauma($campaign_id:Int!$investigator:String!$physical:Int$mental:Int$killed:Boolean$insane:Boolean){insert_investigator_data_one(object:{campaign_id:$campaign_id investigator:$investigator physical:$physical mental:$mental killed:$killed insane:$insane}on_conflict:{constraint:investigator_data_pkey update_columns:[physical mental killed insane]}){...MiniInvestigatorData}}mutation updateInvestigatorData($campaign_id:Int!$investigator:String!$physical:Int$mental:Int$killed:Boolean$insane:Boolean$addedCards:jsonb$availableXp:Int$specialXp:jsonb$storyAssets:jsonb$ignoreStoryAssets:jsonb$removedCards:jsonb$cardCounts:jsonb){insert_investigator_data_one(object:{campaign_id:$campaign_id investigator:$investigator physical:$physical mental:$mental killed:$killed insane:$insane addedCards:$addedCards removedCards:$removedCards storyAssets:$storyAssets ignoreStoryAssets:$ignoreStoryAssets cardCounts:$cardCounts availableXp:$availableXp specialXp:$specialXp}on_conflict:{constraint:investigator_data_pkey update_columns:[physical mental killed insane addedCards removedCards storyAssets ignoreStoryAssets cardCounts availableXp specialXp]}){...FullGuideInvestigatorData}}mutation updateSpentXp($campaign_id:Int!$investigator:String!$spent_xp:Int!){insert_investigator_data_one(object:{campaign_id:$campaign_id investigator:$investigator spentXp:$spent_xp}on_conflict:{constraint:investigator_data_pkey update_columns:[spentXp]}){id campaign_id investigator spentXp}}mutation updateAvailableXp($campaign_id:Int!$investigator:String!$available_xp:Int!){insert_investigator_data_one(object:{campaign_id:$campaign_id investigator:$investigator availableXp:$available_xp}on_conflict:{constraint:investigator_data_pkey update_columns:[availableXp]}){id campaign_id investigator availableXp}}mutation addGuideInput($id:String!$campaign_id:Int!$type:String!$scenario:String$step:String$payload:jsonb){insert_guide_input_one(object:{id:$id campaign_id:$campaign_id scenario:$scenario step:$step type:$type payload:$payload}on_conflict:{constraint:guide_input_pkey update_columns:[payload]}){...GuideInput}}mutation removeGuideInputs($campaign_id:Int!$ids:[String!]!){delete_guide_input(where:{campaign_id:{_eq:$campaign_id}id:{_in:$ids}}){affected_rows returning{id campaign_id}}}mutation setBinaryAchievement($campaign_id:Int!$id:String!$value:Boolean!){insert_guide_achievement_one(object:{campaign_id:$campaign_id id:$id type:\"binary\" bool_value:$value}on_conflict:{constraint:guide_achievement_pkey update_columns:[bool_value]}){...GuideAchievement}}mutation setCountAchievement($campaign_id:Int!$id:String!$value:Int!){insert_guide_achievement_one(object:{campaign_id:$campaign_id id:$id type:\"count\" value:$value}on_conflict:{constraint:guide_achievement_pkey update_columns:[value]}){...GuideAchievement}}mutation replaceInCampaign($campaign_id:Int!$known:campaign_bool_exp!$values:campaign_set_input!){written:update_campaign(where:{id:{_eq:$campaign_id}_and:[$known]}_set:$values){returning{id}}}mutation replaceInInvestigatorData($campaign_id:Int!$investigator:String!$known:investigator_data_bool_exp!$values:investigator_data_set_input!){insert_investigator_data(objects:[{campaign_id:$campaign_id investigator:$investigator}]on_conflict:{constraint:investigator_data_pkey update_columns:[]}){affected_rows}written:update_investigator_data(where:{campaign_id:{_eq:$campaign_id}investigator:{_eq:$investigator}_and:[$known]}_set:$values){returning{id}}}mutation replaceGuideInput($id:String!$campaign_id:Int!$type:String!$scenario:String$step:String$known:guide_input_bool_exp!$values:guide_input_set_input!){insert_guide_input(objects:[{id:$id campaign_id:$campaign_id scenario:$scenario step:$step type:$type}]on_conflict:{constraint:guide_input_pkey update_columns:[]}){affected_rows}written:update_guide_input(where:{campaign_id:{_eq:$campaign_id}id:{_eq:$id}_and:[$known]}_set:$values){returning{...GuideInput}}}mutation replaceInDeck($campaign_id:Int!$local_uuid:String!$known:campaign_deck_bool_exp!$values:campaign_deck_set_input!){written:update_campaign_deck(where:{campaign_id:{_eq:$campaign_id}local_uuid:{_eq:$local_uuid}_and:[$known]}_set:$values){returning{id}}}fragment TabooSet on taboo_set{id name code active date card_count current}fragment EncounterSet on card_encounter_set{code name}fragment Pack on pack{code cycle_code real_name position official}fragment Cycle on cycle{code real_name position official}fragment SingleCard on all_card{id code cost clues doom stage illustrator double_sided deck_limit encounter_code encounter_position exceptional exile faction_code health health_per_investigator is_unique myriad pack_code pack_position permanent position quantity real_flavor real_name real_pack_name real_slot real_subname real_text real_traits real_back_name real_back_text real_back_flavor real_encounter_set_name sanity skill_agility skill_combat skill_intellect skill_willpower skill_wild subtype_code type_code victory shroud back_link_id enemy_horror enemy_damage enemy_evade enemy_fight hidden deck_options deck_requirements side_deck_options side_deck_requirements restrictions imageurl backimageurl faction2_code faction3_code xp version alternate_required_code clues_fixed errata_date alternate_of_code duplicate_of_code spoiler vengeance customization_options taboo_set_id taboo_xp real_customization_text real_customization_change real_taboo_text_change real_taboo_original_text real_taboo_original_back_text preview official taboo_placeholder gender alt_art_investigator tags}fragment CoreCardText on all_card_text{flavor name slot subname text traits back_flavor back_text back_name customization_change customization_text taboo_text_change taboo_original_text taboo_original_back_text}query getCardsCache($locale:String!){all_card_updated(where:{locale:{_eq:$locale}}){translation_updated_at cards_updated_at card_count}}query getCards($locale:String!){all_card(where:{version:{_lte:6}linked:{_is_null:true}}){...SingleCard translations(where:{locale:{_eq:$locale}}){...CoreCardText}linked_card{...SingleCard translations(where:{locale:{_eq:$locale}}){...CoreCardText}}}taboo_set(where:{active:{_eq:true}}){...TabooSet}faction_name(where:{locale:{_eq:$locale}}){code name}card_type_name(where:{locale:{_eq:$locale}}){code name}card_subtype_name(where:{locale:{_eq:$locale}}){code name}card_encounter_set(where:{locale:{_eq:$locale}}){...EncounterSet}cycle(order_by:{position:asc}){...Cycle translations(where:{locale:{_eq:$locale}}){name}packs(order_by:{position:asc}){...Pack translations(where:{locale:{_eq:$locale}}){name}}}all_card_updated(where:{locale:{_eq:$locale}}){translation_updated_at cards_updated_at card_count}}query getCardFaq($code:String!$locale:String!){faq_by_pk(code:$code){code text faq_texts(where:{locale:{_eq:$locale}}){code locale text}}}mutation uploadChaosBagResults($id:Int!$bless:Int!$curse:Int!$drawn:jsonb!$sealed:jsonb!$totalDrawn:Int!$tarot:chaos_bag_tarot_mode_enum$difficulty:campaign_difficulty_enum$history:jsonb!){update_chaos_bag_result_by_pk(pk_columns:{id:$id}_set:{bless:$bless curse:$curse drawn:$drawn sealed:$sealed totalDrawn:$totalDrawn tarot:$tarot difficulty:$difficulty history:$history}){...FullChaosBagResult}}mutation chaosBagClearTokens($campaign_id:Int!$bless:Int!$curse:Int!$drawn:jsonb=[]){update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_set:{drawn:$drawn bless:$bless curse:$curse}){id drawn bless curse}}mutation chaosBagDrawToken($campaign_id:Int!$drawn:jsonb!$history:jsonb!){remove_elem:update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_delete_elem:{history:19}){id}update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_set:{drawn:$drawn}_prepend:{history:$history}_inc:{totalDrawn:1}){id drawn totalDrawn history}}mutation updateChaosBagDrawToken($campaign_id:Int!$drawn:jsonb!$history:jsonb!){remove_elem:update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_delete_elem:{history:0}){id}update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_set:{drawn:$drawn}_prepend:{history:$history}_inc:{totalDrawn:1}){id drawn totalDrawn history}}mutation returnChaosBagTokensWithBlurse($campaign_id:Int!$drawn:jsonb!$bless:Int!$curse:Int!){update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_set:{drawn:$drawn bless:$bless curse:$curse}_inc:{totalDrawn:1}){id drawn totalDrawn bless curse}}mutation returnChaosBagTokens($campaign_id:Int!$drawn:jsonb!){update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_set:{drawn:$drawn}_inc:{totalDrawn:1}){id drawn totalDrawn}}mutation chaosBagResetBlessCurse($campaign_id:Int!$drawn:jsonb!$sealed:jsonb!){update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_set:{bless:0 curse:0 drawn:$drawn sealed:$sealed}){id bless curse drawn sealed}}mutation chaosBagSealTokens($campaign_id:Int!$sealed:jsonb!){update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_set:{sealed:$sealed}){id sealed}}mutation chaosBagSetBlessCurse($campaign_id:Int!$bless:Int!$curse:Int!){update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_set:{bless:$bless curse:$curse}){id bless curse}}mutation chaosBagSetTarot($campaign_id:Int!$tarot:chaos_bag_tarot_mode_enum){update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_set:{tarot:$tarot}){id tarot}}mutation chaosBagSetDifficulty($campaign_id:Int!$difficulty:campaign_difficulty_enum){update_chaos_bag_result_by_pk(pk_columns:{id:$campaign_id}_set:{difficulty:$difficulty}){id difficulty}}mutation replaceInChaosBag($campaign_id:Int!$known:chaos_bag_result_bool_exp!$values:chaos_bag_result_set_input!){written:update_chaos_bag_result(where:{id:{_eq:$campaign_id}_and:[$known]}_set:$values){returning{id}}}mutation insertNewDeck($vodarozer_id:Int$local_uuid:String$vodarozer_user:Int$campaign_id:Int!$investigator:String!$content:jsonb!$content_hash:String!$userId:String!$constraint:campaign_deck_constraint!=deck_local_uuid_campaign_id_key){insert_campaign_deck_one(object:{vodarozer_id:$vodarozer_id vodarozer_user:$vodarozer_user local_uuid:$local_uuid campaign_id:$campaign_id investigator:$investigator content:$content content_hash:$content_hash owner_id:$userId base:true}on_conflict:{constraint:$constraint update_columns:[content content_hash]}){...LatestDeck}}mutation insertNextLocalDeck($previous_local_uuid:String$local_uuid:String$campaign_id:Int!$investigator:String!$content:jsonb!$content_hash:String!$userId:String!){insert_campaign_deck_one(object:{local_uuid:$local_uuid vodarozer_id:null campaign_id:$campaign_id investigator:$investigator content:$content content_hash:$content_hash owner_id:$userId previous_decks:{data:{local_uuid:$previous_local_uuid vodarozer_id:null investigator:$investigator campaign_id:$campaign_id owner_id:$userId}on_conflict:{constraint:deck_local_uuid_campaign_id_key update_columns:[next_deck_id]}}}on_conflict:{constraint:deck_local_uuid_campaign_id_key update_columns:[content content_hash]}){...BasicDeck previous_deck{...IdDeck content}}}mutation insertNextVodarozErDeck($previous_vodarozer_id:Int!$vodarozer_id:Int!$vodarozer_user:Int$campaign_id:Int!$investigator:String!$content:jsonb!$content_hash:String!$userId:String!){insert_campaign_deck_one(object:{vodarozer_id:$vodarozer_id vodarozer_user:$vodarozer_user local_uuid:null investigator:$investigator campaign_id:$campaign_id owner_id:$userId content:$content content_hash:$content_hash previous_decks:{data:{vodarozer_id:$previous_vodarozer_id local_uuid:null campaign_id:$campaign_id investigator:$investigator owner_id:$userId}on_conflict:{constraint:deck_vodarozer_id_campaign_id_key update_columns:[next_deck_id]}}}on_conflict:{constraint:deck_vodarozer_id_campaign_id_key update_columns:[content content_hash]}){...BasicDeck previous_deck{...IdDeck}}}mutation updateVodarozErDeck($vodarozer_id:Int!$campaign_id:Int!$content:jsonb!$content_hash:String!$vodarozer_user:Int){update_campaign_deck(where:{vodarozer_id:{_eq:$vodarozer_id}campaign_id:{_eq:$campaign_id}}_set:{content:$content content_hash:$content_hash vodarozer_user:$vodarozer_user}){affected_rows returning{...IdDeck content content_hash vodarozer_user}}}mutation updateLocalDeck($local_uuid:String!$campaign_id:Int!$content:jsonb!$content_hash:String!){update_campaign_deck(where:{local_uuid:{_eq:$local_uuid}campaign_id:{_eq:$campaign_id}}_set:{content:$content content_hash:$content_hash}){affected_rows returning{...IdDeck content content_hash}}}mutation deleteAllLocalDecks($local_uuid:String!$campaign_id:Int!){delete_campaign_deck(where:{campaign_id:{_eq:$campaign_id}other_decks:{local_uuid:{_eq:$local_uuid}}}){affected_rows returning{...IdDeck}}}mutation deleteAllVodarozErDecks($vodarozer_id:Int!$campaign_id:Int!){delete_campaign_deck(where:{campaign_id:{_eq:$campaign_id}other_decks:{vodarozer_id:{_eq:$vodarozer_id}}}){affected_rows returning{...IdDeck}}}mutation deleteLocalDeck($local_uuid:String!$campaign_id:Int!){update_campaign_deck(where:{next_deck:{local_uuid:{_eq:$local_uuid}campaign_id:{_eq:$campaign_id}}}_delete_key:{content:\"nextDeckId\"}){returning{...LatestDeck}}delete_campaign_deck(where:{local_uuid:{_eq:$local_uuid}campaign_id:{_eq:$campaign_id}}){affected_rows returning{...IdDeck previous_deck{...LatestDeck}}}}mutation deleteVodarozErDeck($vodarozer_id:Int!$campaign_id:Int!){update_campaign_deck(where:{next_deck:{vodarozer_id:{_eq:$vodarozer_id}campaign_id:{_eq:$campaign_id}}}_delete_key:{content:\"nextDeckId\"}){returning{...LatestDeck}}delete_campaign_deck(where:{vodarozer_id:{_eq:$vodarozer_id}campaign_id:{_eq:$campaign_id}}){affected_rows returning{...IdDeck previous_deck{...LatestDeck}}}}fragment UserInfo on users{id handle}fragment FullChaosBagResult on chaos_bag_result{id bless curse drawn sealed totalDrawn tarot difficulty history}fragment IdDeck on campaign_deck{id owner_id vodarozer_id local_uuid campaign_id}fragment MiniDeck on campaign_deck{...IdDeck investigator}fragment OutlineDeck on campaign_deck{...MiniDeck vodarozer_user content_hash}fragment BasicDeck on campaign_deck{...MiniDeck vodarozer_user content content_hash}fragment AllDeck on campaign_deck{...BasicDeck campaign{id uuid}next_deck{...IdDeck}previous_deck{...IdDeck}}fragment HistoryDeck on campaign_deck{...BasicDeck owner{...UserInfo}next_deck{...IdDeck}previous_deck{...IdDeck}}fragment LatestDeck on campaign_deck{...BasicDeck owner{...UserInfo}campaign{id uuid name cycleCode}investigator_data{id killed insane physical mental}previous_deck{...BasicDeck}}fragment LatestDecksOfUser on users{decks{deck{...LatestDeck}}}fragment MiniInvestigatorData on investigator_data{id campaign_id investigator mental physical insane killed storyAssets}fragment FullGuideInvestigatorData on investigator_data{...MiniInvestigatorData addedCards ignoreStoryAssets removedCards cardCounts specialXp availableXp}fragment FullInvestigatorData on investigator_data{...FullGuideInvestigatorData spentXp}fragment MiniCampaign on campaign{id uuid name cycleCode standaloneId difficulty scenarioResults guided archived owner_id latest_decks(order_by:{owner_id:asc}){deck{...MiniDeck}}investigators(order_by:{created_at:asc}){id investigator}investigator_data(order_by:{created_at:asc}){...MiniInvestigatorData}updated_at}fragment FullCampaign on campaign{id updated_at uuid name deleted cycleCode standaloneId difficulty campaignNotes chaosBag showInterludes scenarioResults weaknessSet guided guide_version tarot_reading archived owner_id investigators(order_by:{created_at:asc}){id investigator}investigator_data(order_by:{created_at:asc}){...FullInvestigatorData}latest_decks(order_by:{owner_id:asc}){deck{...LatestDeck}}link_a_campaign{id uuid}link_b_campaign{id uuid}linked_campaign{id uuid}}fragment GuideInput on guide_input{id campaign_id step scenario type payload}fragment GuideAchievement on guide_achievement{id campaign_id type value bool_value}fragment FullCampaignGuideState on campaign_guide{id uuid updated_at guide_inputs(order_by:[{created_at:asc}{inserted_idx:asc}]){...GuideInput}guide_achievements(order_by:{created_at:asc}){...GuideAchievement}}query getMyDecks($userId:String!){users_by_pk(id:$userId){id decks{deck{...LatestDeck}}all_decks{...AllDeck}}}query getDeckOutlines($userId:String!){users_by_pk(id:$userId){id decks{deck{...OutlineDeck owner{...UserInfo}campaign{id uuid name cycleCode}investigator_data{id killed insane physical mental}previous_deck{...OutlineDeck}}}all_decks{...OutlineDeck campaign{id uuid}next_deck{...IdDeck}previous_deck{...IdDeck}}}}query getDecks($ids:[Int!]!){campaign_deck(where:{id:{_in:$ids}}){...BasicDeck}}query getLatestLocalDeck($campaign_id:Int!$local_uuid:String!){campaign_deck(where:{campaign_id:{_eq:$campaign_id}local_uuid:{_eq:$local_uuid}}){...LatestDeck}}query getLatestVodarozErDeck($campaign_id:Int!$vodarozer_id:Int!){campaign_deck(where:{campaign_id:{_eq:$campaign_id}vodarozer_id:{_eq:$vodarozer_id}}){...LatestDeck}}query getLatestDeck($deckId:Int!){campaign_deck_by_pk(id:$deckId){...LatestDeck}}query getDeckHistory($campaign_id:Int!$investigator:String!){campaign_deck(where:{campaign_id:{_eq:$campaign_id}investigator:{_eq:$investigator}}){...HistoryDeck}}query getMyCampaigns($userId:String!){users_by_pk(id:$userId){id campaigns{campaign{...MiniCampaign link_a_campaign{...MiniCampaign}link_b_campaign{...MiniCampaign}}}}}query getCampaign($campaign_id:Int!){campaign_by_pk(id:$campaign_id){...FullCampaign}}query getCampaignGuide($campaign_id:Int!){campaign_guide(where:{id:{_eq:$campaign_id}}){...FullCampaignGuideState}}query getCampaignAccess($campaign_id:Int!){campaign_by_pk(id:$campaign_id){id uuid owner{...UserInfo}access{user{...UserInfo}}}}query getChaosBagResults($campaign_id:Int!){chaos_bag_result_by_pk(id:$campaign_id){...FullChaosBagResult}}query getProfile($userId:String!){users_by_pk(id:$userId){id handle friends{user{...UserInfo}}sent_requests{user{...UserInfo}}received_requests{user{...UserInfo}}flags{flag}}}query getDeleteInformation($userId:String!){users_by_pk(id:$userId){id handle vodarozERDeckCount:all_decks_aggregate(where:{_and:[{next_deck_id:{_is_null:true}}{vodarozer_id:{_is_null:false}}]}){aggregate{count}}localDeckCount:all_decks_aggregate(where:{_and:[{next_deck_id:{_is_null:true}}{vodarozer_id:{_is_null:true}}]}){aggregate{count}}createdCampaignCount:campaigns_aggregate(where:{campaign:{owner_id:{_eq:$userId}}}){aggregate{count}nodes{campaign{id name cycleCode}}}joinedCampaignCount:campaigns_aggregate(where:{campaign:{owner_id:{_neq:$userId}}}){aggregate{count}nodes{campaign{id name cycleCode}}}}}subscription campaign($campaign_id:Int!){campaign_by_pk(id:$campaign_id){...FullCampaign}}subscription campaignAccess($campaign_id:Int!){campaign_by_pk(id:$campaign_id){id uuid owner{...UserInfo}access{user{...UserInfo}}}}subscription campaignGuide($campaign_id:Int!){campaign_guide(where:{id:{_eq:$campaign_id}}){...FullCampaignGuideState}}subscription chaosBagResults($campaign_id:Int!){chaos_bag_result_by_pk(id:$campaign_id){...FullChaosBagResult}}query getSettings($userId:String!){user_settings_by_pk(user_id:$userId){user_id alphabetize colorblind ignore_collection single_card sort_quotes custom_content campaign_show_deck_id in_collection show_spoilers onboarding}}query getPacks($userId:String!){user_settings_by_pk(user_id:$userId){user_id in_collection show_spoilers}}mutation updateSettingAlphabetize($userId:String!$value:Boolean!){update_user_settings_by_pk(pk_columns:{user_id:$userId}_set:{alphabetize:$value}){user_id alphabetize}}mutation updateSettingColorblind($userId:String!$value:Boolean!){update_user_settings_by_pk(pk_columns:{user_id:$userId}_set:{colorblind:$value}){user_id colorblind}}mutation updateSettingIgnoreCollection($userId:String!$value:Boolean!){update_user_settings_by_pk(pk_columns:{user_id:$userId}_set:{ignore_collection:$value}){user_id ignore_collection}}mutation updateSettingSingleCard($userId:String!$value:Boolean!){update_user_settings_by_pk(pk_columns:{user_id:$userId}_set:{single_card:$value}){user_id single_card}}mutation updateSettingSortQuotes($userId:String!$value:Boolean!){update_user_settings_by_pk(pk_columns:{user_id:$userId}_set:{sort_quotes:$value}){user_id sort_quotes}}mutation updateSettingCustomContent($userId:String!$value:Boolean!){update_user_settings_by_pk(pk_columns:{user_id:$userId}_set:{custom_content:$value}){user_id custom_content}}mutation updateSettingCampaignShowDeckId($userId:String!$value:Boolean!){update_user_settings_by_pk(pk_columns:{user_id:$userId}_set:{campaign_show_deck_id:$value}){user_id campaign_show_deck_id}}mutation updateInCollection($userId:String!$update:jsonb!){update_user_settings_by_pk(pk_columns:{user_id:$userId}_append:{in_collection:$update}){user_id in_collection}}mutation updateShowSpoilers($userId:String!$update:jsonb!){update_user_settings_by_pk(pk_columns:{user_id:$userId}_append:{show_spoilers:$update}){user_id show_spoilers}}mutation updateOnboarding($userId:String!$update:jsonb!){update_user_settings_by_pk(pk_columns:{user_id:$userId}_append:{onboarding:$update}){user_id onboarding}}mutation upsertSettings($userId:String!$in_collection:jsonb!$show_spoilers:jsonb!$onboarding:jsonb!$alphabetize:Boolean!$colorblind:Boolean!$ignore_collection:Boolean!$single_card:Boolean!$sort_quotes:Boolean!$custom_content:Boolean!$campaign_show_deck_id:Boolean!){insert_user_settings_one(object:{user_id:$userId alphabetize:$alphabetize colorblind:$colorblind ignore_collection:$ignore_collection single_card:$single_card sort_quotes:$sort_quotes custom_content:$custom_content campaign_show_deck_id:$campaign_show_deck_id in_collection:$in_collection show_spoilers:$show_spoilers onboarding:$onboarding}on_conflict:{constraint:user_settings_pkey update_columns:[alphabetize colorblind ignore_collection single_card sort_quotes custom_content campaign_show_deck_id in_collection show_spoilers onboarding]}){user_id alphabetize colorblind ignore_collection single_card sort_quotes custom_content campaign_show_deck_id onboarding in_collection show_spoilers}}");

/**
 * The name in quotes must be that of the fragment in the string above, and the type beside it is
 * taken on trust from this line. Fragments have no variables, hence the `Record<string, never>`.
 */
export const TabooSetFragmentDoc = document<TabooSetFragment, Record<string, never>>('TabooSet');
export const EncounterSetFragmentDoc = document<EncounterSetFragment, Record<string, never>>('EncounterSet');
export const PackFragmentDoc = document<PackFragment, Record<string, never>>('Pack');
export const CycleFragmentDoc = document<CycleFragment, Record<string, never>>('Cycle');
export const SingleCardFragmentDoc = document<SingleCardFragment, Record<string, never>>('SingleCard');
export const CoreCardTextFragmentDoc = document<CoreCardTextFragment, Record<string, never>>('CoreCardText');
export const UserInfoFragmentDoc = document<UserInfoFragment, Record<string, never>>('UserInfo');
export const FullChaosBagResultFragmentDoc = document<FullChaosBagResultFragment, Record<string, never>>('FullChaosBagResult');
export const IdDeckFragmentDoc = document<IdDeckFragment, Record<string, never>>('IdDeck');
/**
 * The arguments after the name are the fragments that this one spreads directly. They are
 * constants read on the spot, so a fragment has to stand below those that it uses.
 */
export const MiniDeckFragmentDoc = document<MiniDeckFragment, Record<string, never>>('MiniDeck', IdDeckFragmentDoc);
export const OutlineDeckFragmentDoc = document<OutlineDeckFragment, Record<string, never>>('OutlineDeck', MiniDeckFragmentDoc);
export const BasicDeckFragmentDoc = document<BasicDeckFragment, Record<string, never>>('BasicDeck', MiniDeckFragmentDoc);
/**
 * `IdDeck` is named although `BasicDeck` already leads to it, because this fragment spreads it
 * directly for the neighbouring decks.
 */
export const AllDeckFragmentDoc = document<AllDeckFragment, Record<string, never>>('AllDeck', BasicDeckFragmentDoc, IdDeckFragmentDoc);
export const HistoryDeckFragmentDoc = document<HistoryDeckFragment, Record<string, never>>('HistoryDeck', BasicDeckFragmentDoc, UserInfoFragmentDoc, IdDeckFragmentDoc);
/**
 * Reaches four fragments by naming two: `BasicDeck` brings in `MiniDeck`, which brings in
 * `IdDeck`. A document sent without one of them would be refused by the server.
 */
export const LatestDeckFragmentDoc = document<LatestDeckFragment, Record<string, never>>('LatestDeck', BasicDeckFragmentDoc, UserInfoFragmentDoc);
export const LatestDecksOfUserFragmentDoc = document<LatestDecksOfUserFragment, Record<string, never>>('LatestDecksOfUser', LatestDeckFragmentDoc);
export const MiniInvestigatorDataFragmentDoc = document<MiniInvestigatorDataFragment, Record<string, never>>('MiniInvestigatorData');
export const FullGuideInvestigatorDataFragmentDoc = document<FullGuideInvestigatorDataFragment, Record<string, never>>('FullGuideInvestigatorData', MiniInvestigatorDataFragmentDoc);
export const FullInvestigatorDataFragmentDoc = document<FullInvestigatorDataFragment, Record<string, never>>('FullInvestigatorData', FullGuideInvestigatorDataFragmentDoc);
/**
 * Sorts decks by owner and investigators by the time they were added, so the list keeps a steady
 * order from one answer to the next.
 */
export const MiniCampaignFragmentDoc = document<MiniCampaignFragment, Record<string, never>>('MiniCampaign', MiniDeckFragmentDoc, MiniInvestigatorDataFragmentDoc);
/**
 * Uses the largest investigator record and the list form of a deck. A field added to either of
 * them makes every campaign query and each message of the campaign subscription larger.
 */
export const FullCampaignFragmentDoc = document<FullCampaignFragment, Record<string, never>>('FullCampaign', FullInvestigatorDataFragmentDoc, LatestDeckFragmentDoc);
export const GuideInputFragmentDoc = document<GuideInputFragment, Record<string, never>>('GuideInput');
export const GuideAchievementFragmentDoc = document<GuideAchievementFragment, Record<string, never>>('GuideAchievement');
/**
 * Steps are sorted by `created_at` and then by `inserted_idx`. Steps uploaded together can have
 * the same time, and the position then decides; without it their order would be left to chance.
 */
export const FullCampaignGuideStateFragmentDoc = document<FullCampaignGuideStateFragment, Record<string, never>>('FullCampaignGuideState', GuideInputFragmentDoc, GuideAchievementFragmentDoc);

/**
 * Runs from the parts to the whole. Inputs with a position are deleted first, if that is asked
 * for, so the deletion can't hit the new ones. Then come inputs, achievements, investigator data
 * and investigators, each turning a collision into an update. The campaign is last, and therefore
 * its answer includes all of it.
 */
export const UploadNewCampaignDocument = document<UploadNewCampaignMutation, UploadNewCampaignMutationVariables>('uploadNewCampaign', FullCampaignFragmentDoc, MiniCampaignFragmentDoc, FullCampaignGuideStateFragmentDoc);
/**
 * A hook around the document, made once when the module loads. The header's rule holds for it and
 * for the hooks below: it needs a `client` among its options.
 */
export const useUploadNewCampaignMutation = mutationCall(UploadNewCampaignDocument);
export const UpdateCampaignArchivedDocument = document<UpdateCampaignArchivedMutation, UpdateCampaignArchivedMutationVariables>('updateCampaignArchived');
export const useUpdateCampaignArchivedMutation = mutationCall(UpdateCampaignArchivedDocument);
export const UpdateWeaknessSetDocument = document<UpdateWeaknessSetMutation, UpdateWeaknessSetMutationVariables>('updateWeaknessSet');
export const useUpdateWeaknessSetMutation = mutationCall(UpdateWeaknessSetDocument);
export const UpdateTarotReadingDocument = document<UpdateTarotReadingMutation, UpdateTarotReadingMutationVariables>('updateTarotReading');
export const useUpdateTarotReadingMutation = mutationCall(UpdateTarotReadingDocument);
export const UpdateCampaignDifficultyDocument = document<UpdateCampaignDifficultyMutation, UpdateCampaignDifficultyMutationVariables>('updateCampaignDifficulty');
export const useUpdateCampaignDifficultyMutation = mutationCall(UpdateCampaignDifficultyDocument);
/**
 * Stores the results in one write to one column. Nothing is appended on the server, in contrast to
 * the history of the chaos bag.
 */
export const UpdateCampaignScenarioResultsDocument = document<UpdateCampaignScenarioResultsMutation, UpdateCampaignScenarioResultsMutationVariables>('updateCampaignScenarioResults');
export const useUpdateCampaignScenarioResultsMutation = mutationCall(UpdateCampaignScenarioResultsDocument);
export const UpdateCampaignGuideVersionDocument = document<UpdateCampaignGuideVersionMutation, UpdateCampaignGuideVersionMutationVariables>('updateCampaignGuideVersion');
export const useUpdateCampaignGuideVersionMutation = mutationCall(UpdateCampaignGuideVersionDocument);
export const UpdateCampaignNotesDocument = document<UpdateCampaignNotesMutation, UpdateCampaignNotesMutationVariables>('updateCampaignNotes');
export const useUpdateCampaignNotesMutation = mutationCall(UpdateCampaignNotesDocument);
export const UpdateCampaignShowInterludesDocument = document<UpdateCampaignShowInterludesMutation, UpdateCampaignShowInterludesMutationVariables>('updateCampaignShowInterludes');
export const useUpdateCampaignShowInterludesMutation = mutationCall(UpdateCampaignShowInterludesDocument);
export const UpdateChaosBagDocument = document<UpdateChaosBagMutation, UpdateChaosBagMutationVariables>('updateChaosBag');
export const useUpdateChaosBagMutation = mutationCall(UpdateChaosBagDocument);
export const UpdateCampaignNameDocument = document<UpdateCampaignNameMutation, UpdateCampaignNameMutationVariables>('updateCampaignName');
export const useUpdateCampaignNameMutation = mutationCall(UpdateCampaignNameDocument);
/**
 * The conflict rule updates `investigator` to the value that it already has. That looks idle, but
 * with an empty list of columns the existing row would be skipped and the answer would be null
 * instead of the row.
 */
export const AddCampaignInvestigatorDocument = document<AddCampaignInvestigatorMutation, AddCampaignInvestigatorMutationVariables>('addCampaignInvestigator');
export const useAddCampaignInvestigatorMutation = mutationCall(AddCampaignInvestigatorDocument);
export const RemoveCampaignInvestigatorDocument = document<RemoveCampaignInvestigatorMutation, RemoveCampaignInvestigatorMutationVariables>('removeCampaignInvestigator');
export const useRemoveCampaignInvestigatorMutation = mutationCall(RemoveCampaignInvestigatorDocument);
/**
 * Matches on campaign, investigator and owner. Every version of the deck is a row with those three
 * values, so the whole chain goes at once.
 */
export const DeleteInvestigatorDecksDocument = document<DeleteInvestigatorDecksMutation, DeleteInvestigatorDecksMutationVariables>('deleteInvestigatorDecks');
export const useDeleteInvestigatorDecksMutation = mutationCall(DeleteInvestigatorDecksDocument);
/**
 * Inserts the record or, if it exists, updates the four trauma columns. Cards and experience
 * aren't in the list of updated columns and keep their values.
 */
export const UpdateInvestigatorTraumaDocument = document<UpdateInvestigatorTraumaMutation, UpdateInvestigatorTraumaMutationVariables>('updateInvestigatorTrauma', MiniInvestigatorDataFragmentDoc);
export const useUpdateInvestigatorTraumaMutation = mutationCall(UpdateInvestigatorTraumaDocument);
/**
 * The conflict rule names the same eleven columns that the object fills. A column added to one and
 * not to the other would be stored for new records and silently kept old for existing ones.
 */
export const UpdateInvestigatorDataDocument = document<UpdateInvestigatorDataMutation, UpdateInvestigatorDataMutationVariables>('updateInvestigatorData', FullGuideInvestigatorDataFragmentDoc);
export const useUpdateInvestigatorDataMutation = mutationCall(UpdateInvestigatorDataDocument);
/**
 * Inserts a record if there is none, so experience can be stored for an investigator whose trauma
 * was never recorded. For an existing record one column changes.
 */
export const UpdateSpentXpDocument = document<UpdateSpentXpMutation, UpdateSpentXpMutationVariables>('updateSpentXp');
export const useUpdateSpentXpMutation = mutationCall(UpdateSpentXpDocument);
export const UpdateAvailableXpDocument = document<UpdateAvailableXpMutation, UpdateAvailableXpMutationVariables>('updateAvailableXp');
export const useUpdateAvailableXpMutation = mutationCall(UpdateAvailableXpDocument);
/**
 * On a collision just `payload` is updated. An answer to a step can therefore be corrected under
 * the same id, while its place in the guide, given by `scenario` and `step`, stays fixed.
 */
export const AddGuideInputDocument = document<AddGuideInputMutation, AddGuideInputMutationVariables>('addGuideInput', GuideInputFragmentDoc);
export const useAddGuideInputMutation = mutationCall(AddGuideInputDocument);
export const RemoveGuideInputsDocument = document<RemoveGuideInputsMutation, RemoveGuideInputsMutationVariables>('removeGuideInputs');
export const useRemoveGuideInputsMutation = mutationCall(RemoveGuideInputsDocument);
/**
 * Writes `type` as `binary` for a new row. For an existing row just `bool_value` changes, so an id
 * must not be used for both kinds of achievement.
 */
export const SetBinaryAchievementDocument = document<SetBinaryAchievementMutation, SetBinaryAchievementMutationVariables>('setBinaryAchievement', GuideAchievementFragmentDoc);
export const useSetBinaryAchievementMutation = mutationCall(SetBinaryAchievementDocument);
/**
 * Writes `type` as `count` for a new row and updates just `value` for an existing one.
 */
export const SetCountAchievementDocument = document<SetCountAchievementMutation, SetCountAchievementMutationVariables>('setCountAchievement', GuideAchievementFragmentDoc);
export const useSetCountAchievementMutation = mutationCall(SetCountAchievementDocument);
/**
 * The condition and the write are one statement on the server, so no other write can slip in
 * between, as it could with a query followed by an update. The result has the alias `written`,
 * which the other guarded writes use as well.
 */
export const ReplaceInCampaignDocument = document<ReplaceInCampaignMutation, ReplaceInCampaignMutationVariables>('replaceInCampaign');
export const useReplaceInCampaignMutation = mutationCall(ReplaceInCampaignDocument);
/**
 * First inserts a bare record with no columns to update on a collision, which leaves an existing
 * one untouched. After that the guarded update always has a row to look at. Without the first step
 * a record that doesn't exist yet would look like a failed condition.
 */
export const ReplaceInInvestigatorDataDocument = document<ReplaceInInvestigatorDataMutation, ReplaceInInvestigatorDataMutationVariables>('replaceInInvestigatorData');
export const useReplaceInInvestigatorDataMutation = mutationCall(ReplaceInInvestigatorDataDocument);
/**
 * The same two steps as for investigator data. The insert sets no `payload`, so for a new step the
 * condition meets a payload that was never written, and `values` has to bring the real one.
 */
export const ReplaceGuideInputDocument = document<ReplaceGuideInputMutation, ReplaceGuideInputMutationVariables>('replaceGuideInput', GuideInputFragmentDoc);
export const useReplaceGuideInputMutation = mutationCall(ReplaceGuideInputDocument);
export const ReplaceInDeckDocument = document<ReplaceInDeckMutation, ReplaceInDeckMutationVariables>('replaceInDeck');
export const useReplaceInDeckMutation = mutationCall(ReplaceInDeckDocument);
/**
 * Reads a row of update times and a card count, so it is cheap enough to be asked before each
 * download.
 */
export const GetCardsCacheDocument = document<GetCardsCacheQuery, GetCardsCacheQueryVariables>('getCardsCache');
/**
 * The hook made by `queryCall` and the one by `lazyQueryCall` share one document; the lazy form
 * is, by the usual convention, for queries that are started by the caller and not by drawing.
 */
export const useGetCardsCacheQuery = queryCall(GetCardsCacheDocument);
export const useGetCardsCacheLazyQuery = lazyQueryCall(GetCardsCacheDocument);
/**
 * Takes cards whose `version` is at most 6 and which have no `linked` entry; the linked ones
 * arrive nested under `linked_card`. A card with a null `version` doesn't satisfy the comparison
 * and is left out. Taboo sets are limited to active ones, and cycles and packs are sorted by
 * position.
 */
export const GetCardsDocument = document<GetCardsQuery, GetCardsQueryVariables>('getCards', SingleCardFragmentDoc, CoreCardTextFragmentDoc, TabooSetFragmentDoc, EncounterSetFragmentDoc, CycleFragmentDoc, PackFragmentDoc);
export const useGetCardsQuery = queryCall(GetCardsDocument);
export const useGetCardsLazyQuery = lazyQueryCall(GetCardsDocument);
/**
 * Looks the entry up by the card's code and filters just the nested texts by language, so a
 * missing translation doesn't make the whole answer null.
 */
export const GetCardFaqDocument = document<GetCardFaqQuery, GetCardFaqQueryVariables>('getCardFaq');
export const useGetCardFaqQuery = queryCall(GetCardFaqDocument);
export const useGetCardFaqLazyQuery = lazyQueryCall(GetCardFaqDocument);
/**
 * Overwrites eight columns of an existing row and counts nothing itself: `totalDrawn` is taken as
 * sent, whereas the drawing mutations below raise it by one.
 */
export const UploadChaosBagResultsDocument = document<UploadChaosBagResultsMutation, UploadChaosBagResultsMutationVariables>('uploadChaosBagResults', FullChaosBagResultFragmentDoc);
export const useUploadChaosBagResultsMutation = mutationCall(UploadChaosBagResultsDocument);
/**
 * Sets `drawn`, `bless` and `curse` in one update, so nobody can see a bag in which the tokens are
 * cleared and the counts are still old.
 */
export const ChaosBagClearTokensDocument = document<ChaosBagClearTokensMutation, ChaosBagClearTokensMutationVariables>('chaosBagClearTokens');
export const useChaosBagClearTokensMutation = mutationCall(ChaosBagClearTokensDocument);
/**
 * Keeps the history at 20 entries. The first update deletes the entry at index 19, the second puts
 * the new one in front: 20 entries become 19 and then 20 again. With 12 entries there is nothing
 * at index 19, so they grow to 13. The order matters, and `totalDrawn` goes up by 1 on the server,
 * which keeps draws from two devices from losing a count.
 */
export const ChaosBagDrawTokenDocument = document<ChaosBagDrawTokenMutation, ChaosBagDrawTokenMutationVariables>('chaosBagDrawToken');
export const useChaosBagDrawTokenMutation = mutationCall(ChaosBagDrawTokenDocument);
/**
 * Deletes the entry at index 0, the newest, before putting the given one in front. The length of
 * the history stays the same: entries A, B, C become X, B, C. `totalDrawn` is raised by 1 here
 * too.
 */
export const UpdateChaosBagDrawTokenDocument = document<UpdateChaosBagDrawTokenMutation, UpdateChaosBagDrawTokenMutationVariables>('updateChaosBagDrawToken');
export const useUpdateChaosBagDrawTokenMutation = mutationCall(UpdateChaosBagDrawTokenDocument);
/**
 * Stores the remaining tokens and both counts in one update and raises `totalDrawn` by 1. The
 * history isn't touched.
 */
export const ReturnChaosBagTokensWithBlurseDocument = document<ReturnChaosBagTokensWithBlurseMutation, ReturnChaosBagTokensWithBlurseMutationVariables>('returnChaosBagTokensWithBlurse');
export const useReturnChaosBagTokensWithBlurseMutation = mutationCall(ReturnChaosBagTokensWithBlurseDocument);
/**
 * Also raises `totalDrawn` by 1, although tokens go back. The number is thus a count of changes to
 * the bag rather than of the tokens that are out at the moment.
 */
export const ReturnChaosBagTokensDocument = document<ReturnChaosBagTokensMutation, ReturnChaosBagTokensMutationVariables>('returnChaosBagTokens');
export const useReturnChaosBagTokensMutation = mutationCall(ReturnChaosBagTokensDocument);
/**
 * Sets both counts to a literal 0 together with the two lists. In one update, the counts can't
 * disagree with tokens left in the lists.
 */
export const ChaosBagResetBlessCurseDocument = document<ChaosBagResetBlessCurseMutation, ChaosBagResetBlessCurseMutationVariables>('chaosBagResetBlessCurse');
export const useChaosBagResetBlessCurseMutation = mutationCall(ChaosBagResetBlessCurseDocument);
export const ChaosBagSealTokensDocument = document<ChaosBagSealTokensMutation, ChaosBagSealTokensMutationVariables>('chaosBagSealTokens');
export const useChaosBagSealTokensMutation = mutationCall(ChaosBagSealTokensDocument);
export const ChaosBagSetBlessCurseDocument = document<ChaosBagSetBlessCurseMutation, ChaosBagSetBlessCurseMutationVariables>('chaosBagSetBlessCurse');
export const useChaosBagSetBlessCurseMutation = mutationCall(ChaosBagSetBlessCurseDocument);
export const ChaosBagSetTarotDocument = document<ChaosBagSetTarotMutation, ChaosBagSetTarotMutationVariables>('chaosBagSetTarot');
export const useChaosBagSetTarotMutation = mutationCall(ChaosBagSetTarotDocument);
export const ChaosBagSetDifficultyDocument = document<ChaosBagSetDifficultyMutation, ChaosBagSetDifficultyMutationVariables>('chaosBagSetDifficulty');
export const useChaosBagSetDifficultyMutation = mutationCall(ChaosBagSetDifficultyDocument);
/**
 * Finds the bag by `id`, which is given the campaign's number, and adds `known` to that. It
 * doesn't create a missing row, unlike the guarded writes for investigator data and guide inputs.
 */
export const ReplaceInChaosBagDocument = document<ReplaceInChaosBagMutation, ReplaceInChaosBagMutationVariables>('replaceInChaosBag');
export const useReplaceInChaosBagMutation = mutationCall(ReplaceInChaosBagDocument);
/**
 * Marks the new row with `base:true`. If the deck is already there, content and hash are updated
 * while owner, investigator and `vodarozer_user` stay, so a repeated upload can't hand a deck to
 * somebody else.
 */
export const InsertNewDeckDocument = document<InsertNewDeckMutation, InsertNewDeckMutationVariables>('insertNewDeck', LatestDeckFragmentDoc);
export const useInsertNewDeckMutation = mutationCall(InsertNewDeckDocument);
/**
 * Inserts the new deck and, nested in it, the old one, which is then linked through
 * `next_deck_id`. If the old deck exists, which is the usual case, its collision updates that link
 * alone and its content stays. If it doesn't, a row without content is created so that the chain
 * isn't broken.
 */
export const InsertNextLocalDeckDocument = document<InsertNextLocalDeckMutation, InsertNextLocalDeckMutationVariables>('insertNextLocalDeck', BasicDeckFragmentDoc, IdDeckFragmentDoc);
export const useInsertNextLocalDeckMutation = mutationCall(InsertNextLocalDeckDocument);
/**
 * The same nesting for decks known by number, with the constraint on `vodarozer_id` in both
 * places. `local_uuid` is set to null, and null values don't collide under a unique constraint, so
 * any number of such decks fit in a campaign.
 */
export const InsertNextVodarozErDeckDocument = document<InsertNextVodarozErDeckMutation, InsertNextVodarozErDeckMutationVariables>('insertNextVodarozErDeck', BasicDeckFragmentDoc, IdDeckFragmentDoc);
export const useInsertNextVodarozErDeckMutation = mutationCall(InsertNextVodarozErDeckDocument);
/**
 * Matches number and campaign, and changes this one version. The links to earlier and later
 * versions are columns that it doesn't set.
 */
export const UpdateVodarozErDeckDocument = document<UpdateVodarozErDeckMutation, UpdateVodarozErDeckMutationVariables>('updateVodarozErDeck', IdDeckFragmentDoc);
export const useUpdateVodarozErDeckMutation = mutationCall(UpdateVodarozErDeckDocument);
export const UpdateLocalDeckDocument = document<UpdateLocalDeckMutation, UpdateLocalDeckMutationVariables>('updateLocalDeck', IdDeckFragmentDoc);
export const useUpdateLocalDeckMutation = mutationCall(UpdateLocalDeckDocument);
/**
 * The condition goes through `other_decks`, so the rows that are deleted are those related to the
 * named deck. It is a single statement: the relation is evaluated before any of the rows
 * disappear.
 */
export const DeleteAllLocalDecksDocument = document<DeleteAllLocalDecksMutation, DeleteAllLocalDecksMutationVariables>('deleteAllLocalDecks', IdDeckFragmentDoc);
export const useDeleteAllLocalDecksMutation = mutationCall(DeleteAllLocalDecksDocument);
export const DeleteAllVodarozErDecksDocument = document<DeleteAllVodarozErDecksMutation, DeleteAllVodarozErDecksMutationVariables>('deleteAllVodarozErDecks', IdDeckFragmentDoc);
export const useDeleteAllVodarozErDecksMutation = mutationCall(DeleteAllVodarozErDecksDocument);
/**
 * First removes the key `nextDeckId` from the content of the deck that precedes this one, then
 * deletes. The order is needed, because the predecessor is found through its `next_deck`, and that
 * link leads nowhere once the deck is gone. The key has to go as the link is also recorded inside
 * the content.
 */
export const DeleteLocalDeckDocument = document<DeleteLocalDeckMutation, DeleteLocalDeckMutationVariables>('deleteLocalDeck', LatestDeckFragmentDoc, IdDeckFragmentDoc);
export const useDeleteLocalDeckMutation = mutationCall(DeleteLocalDeckDocument);
/**
 * Works in the same two steps with `vodarozer_id` in the conditions. Both steps include the
 * campaign, so the predecessor in another campaign keeps its reference.
 */
export const DeleteVodarozErDeckDocument = document<DeleteVodarozErDeckMutation, DeleteVodarozErDeckMutationVariables>('deleteVodarozErDeck', LatestDeckFragmentDoc, IdDeckFragmentDoc);
export const useDeleteVodarozErDeckMutation = mutationCall(DeleteVodarozErDeckDocument);
/**
 * Fetches contents for all versions, which can be a lot; `GetDeckOutlines` covers the same decks
 * without them.
 */
export const GetMyDecksDocument = document<GetMyDecksQuery, GetMyDecksQueryVariables>('getMyDecks', LatestDeckFragmentDoc, AllDeckFragmentDoc);
export const useGetMyDecksQuery = queryCall(GetMyDecksDocument);
export const useGetMyDecksLazyQuery = lazyQueryCall(GetMyDecksDocument);
/**
 * Spells out what `LatestDeck` and `AllDeck` would give, but with `OutlineDeck` inside. A field
 * that is added to one of those two fragments has to be added here by hand to appear in both
 * queries.
 */
export const GetDeckOutlinesDocument = document<GetDeckOutlinesQuery, GetDeckOutlinesQueryVariables>('getDeckOutlines', OutlineDeckFragmentDoc, UserInfoFragmentDoc, IdDeckFragmentDoc);
export const useGetDeckOutlinesQuery = queryCall(GetDeckOutlinesDocument);
export const useGetDeckOutlinesLazyQuery = lazyQueryCall(GetDeckOutlinesDocument);
export const GetDecksDocument = document<GetDecksQuery, GetDecksQueryVariables>('getDecks', BasicDeckFragmentDoc);
export const useGetDecksQuery = queryCall(GetDecksDocument);
export const useGetDecksLazyQuery = lazyQueryCall(GetDecksDocument);
export const GetLatestLocalDeckDocument = document<GetLatestLocalDeckQuery, GetLatestLocalDeckQueryVariables>('getLatestLocalDeck', LatestDeckFragmentDoc);
export const useGetLatestLocalDeckQuery = queryCall(GetLatestLocalDeckDocument);
export const useGetLatestLocalDeckLazyQuery = lazyQueryCall(GetLatestLocalDeckDocument);
/**
 * The condition has campaign and number, the two columns of the constraint on `vodarozer_id`, so
 * at most one deck fits.
 */
export const GetLatestVodarozErDeckDocument = document<GetLatestVodarozErDeckQuery, GetLatestVodarozErDeckQueryVariables>('getLatestVodarozErDeck', LatestDeckFragmentDoc);
export const useGetLatestVodarozErDeckQuery = queryCall(GetLatestVodarozErDeckDocument);
export const useGetLatestVodarozErDeckLazyQuery = lazyQueryCall(GetLatestVodarozErDeckDocument);
export const GetLatestDeckDocument = document<GetLatestDeckQuery, GetLatestDeckQueryVariables>('getLatestDeck', LatestDeckFragmentDoc);
export const useGetLatestDeckQuery = queryCall(GetLatestDeckDocument);
export const useGetLatestDeckLazyQuery = lazyQueryCall(GetLatestDeckDocument);
/**
 * Selects by campaign and investigator without looking at the links. If two players had decks for
 * the same investigator, both chains would be in the answer, and the `owner` in the fragment tells
 * them apart.
 */
export const GetDeckHistoryDocument = document<GetDeckHistoryQuery, GetDeckHistoryQueryVariables>('getDeckHistory', HistoryDeckFragmentDoc);
export const useGetDeckHistoryQuery = queryCall(GetDeckHistoryDocument);
export const useGetDeckHistoryLazyQuery = lazyQueryCall(GetDeckHistoryDocument);
/**
 * Spreads `MiniCampaign` three times, for the campaign and for both of its possible links, but
 * needs the fragment just once as an argument.
 */
export const GetMyCampaignsDocument = document<GetMyCampaignsQuery, GetMyCampaignsQueryVariables>('getMyCampaigns', MiniCampaignFragmentDoc);
export const useGetMyCampaignsQuery = queryCall(GetMyCampaignsDocument);
export const useGetMyCampaignsLazyQuery = lazyQueryCall(GetMyCampaignsDocument);
export const GetCampaignDocument = document<GetCampaignQuery, GetCampaignQueryVariables>('getCampaign', FullCampaignFragmentDoc);
export const useGetCampaignQuery = queryCall(GetCampaignDocument);
export const useGetCampaignLazyQuery = lazyQueryCall(GetCampaignDocument);
/**
 * Uses a condition on `id` instead of a lookup by primary key, and so returns a list.
 */
export const GetCampaignGuideDocument = document<GetCampaignGuideQuery, GetCampaignGuideQueryVariables>('getCampaignGuide', FullCampaignGuideStateFragmentDoc);
export const useGetCampaignGuideQuery = queryCall(GetCampaignGuideDocument);
export const useGetCampaignGuideLazyQuery = lazyQueryCall(GetCampaignGuideDocument);
export const GetCampaignAccessDocument = document<GetCampaignAccessQuery, GetCampaignAccessQueryVariables>('getCampaignAccess', UserInfoFragmentDoc);
export const useGetCampaignAccessQuery = queryCall(GetCampaignAccessDocument);
export const useGetCampaignAccessLazyQuery = lazyQueryCall(GetCampaignAccessDocument);
export const GetChaosBagResultsDocument = document<GetChaosBagResultsQuery, GetChaosBagResultsQueryVariables>('getChaosBagResults', FullChaosBagResultFragmentDoc);
export const useGetChaosBagResultsQuery = queryCall(GetChaosBagResultsDocument);
export const useGetChaosBagResultsLazyQuery = lazyQueryCall(GetChaosBagResultsDocument);
/**
 * Reads friends and requests in one go, so the three lists belong to the same moment and nobody
 * shows up twice because of a request that was accepted in between.
 */
export const GetProfileDocument = document<GetProfileQuery, GetProfileQueryVariables>('getProfile', UserInfoFragmentDoc);
export const useGetProfileQuery = queryCall(GetProfileDocument);
export const useGetProfileLazyQuery = lazyQueryCall(GetProfileDocument);
/**
 * Counts decks with a null `next_deck_id`, so a deck with three versions counts as one. A non-null
 * `vodarozer_id` puts a deck in the first count, a null one in the second. Campaigns are split by
 * `owner_id`, equal to the user or not, so each is in exactly one of the two groups.
 */
export const GetDeleteInformationDocument = document<GetDeleteInformationQuery, GetDeleteInformationQueryVariables>('getDeleteInformation');
export const useGetDeleteInformationQuery = queryCall(GetDeleteInformationDocument);
export const useGetDeleteInformationLazyQuery = lazyQueryCall(GetDeleteInformationDocument);
/**
 * Selects the same as `GetCampaign`, so a change to `FullCampaign` reaches both, and query and
 * live updates keep the same fields.
 */
export const CampaignDocument = document<CampaignSubscription, CampaignSubscriptionVariables>('campaign', FullCampaignFragmentDoc);
export const useCampaignSubscription = subscriptionCall(CampaignDocument);
export const CampaignAccessDocument = document<CampaignAccessSubscription, CampaignAccessSubscriptionVariables>('campaignAccess', UserInfoFragmentDoc);
export const useCampaignAccessSubscription = subscriptionCall(CampaignAccessDocument);
/**
 * Separate from the campaign's subscription, so a new step doesn't send the whole campaign again,
 * nor a change of its notes all the steps.
 */
export const CampaignGuideDocument = document<CampaignGuideSubscription, CampaignGuideSubscriptionVariables>('campaignGuide', FullCampaignGuideStateFragmentDoc);
export const useCampaignGuideSubscription = subscriptionCall(CampaignGuideDocument);
export const ChaosBagResultsDocument = document<ChaosBagResultsSubscription, ChaosBagResultsSubscriptionVariables>('chaosBagResults', FullChaosBagResultFragmentDoc);
export const useChaosBagResultsSubscription = subscriptionCall(ChaosBagResultsDocument);
/**
 * Looks the row up by `user_id`, which is the primary key of the settings.
 */
export const GetSettingsDocument = document<GetSettingsQuery, GetSettingsQueryVariables>('getSettings');
export const useGetSettingsQuery = queryCall(GetSettingsDocument);
export const useGetSettingsLazyQuery = lazyQueryCall(GetSettingsDocument);
export const GetPacksDocument = document<GetPacksQuery, GetPacksQueryVariables>('getPacks');
export const useGetPacksQuery = queryCall(GetPacksDocument);
export const useGetPacksLazyQuery = lazyQueryCall(GetPacksDocument);
/**
 * Sets one column of an existing row. The six mutations after it are built alike, which lets two
 * settings be changed at the same time without one undoing the other.
 */
export const UpdateSettingAlphabetizeDocument = document<UpdateSettingAlphabetizeMutation, UpdateSettingAlphabetizeMutationVariables>('updateSettingAlphabetize');
export const useUpdateSettingAlphabetizeMutation = mutationCall(UpdateSettingAlphabetizeDocument);
export const UpdateSettingColorblindDocument = document<UpdateSettingColorblindMutation, UpdateSettingColorblindMutationVariables>('updateSettingColorblind');
export const useUpdateSettingColorblindMutation = mutationCall(UpdateSettingColorblindDocument);
export const UpdateSettingIgnoreCollectionDocument = document<UpdateSettingIgnoreCollectionMutation, UpdateSettingIgnoreCollectionMutationVariables>('updateSettingIgnoreCollection');
export const useUpdateSettingIgnoreCollectionMutation = mutationCall(UpdateSettingIgnoreCollectionDocument);
export const UpdateSettingSingleCardDocument = document<UpdateSettingSingleCardMutation, UpdateSettingSingleCardMutationVariables>('updateSettingSingleCard');
export const useUpdateSettingSingleCardMutation = mutationCall(UpdateSettingSingleCardDocument);
export const UpdateSettingSortQuotesDocument = document<UpdateSettingSortQuotesMutation, UpdateSettingSortQuotesMutationVariables>('updateSettingSortQuotes');
export const useUpdateSettingSortQuotesMutation = mutationCall(UpdateSettingSortQuotesDocument);
export const UpdateSettingCustomContentDocument = document<UpdateSettingCustomContentMutation, UpdateSettingCustomContentMutationVariables>('updateSettingCustomContent');
export const useUpdateSettingCustomContentMutation = mutationCall(UpdateSettingCustomContentDocument);
export const UpdateSettingCampaignShowDeckIdDocument = document<UpdateSettingCampaignShowDeckIdMutation, UpdateSettingCampaignShowDeckIdMutationVariables>('updateSettingCampaignShowDeckId');
export const useUpdateSettingCampaignShowDeckIdMutation = mutationCall(UpdateSettingCampaignShowDeckIdDocument);
/**
 * Appends JSON on the server instead of setting it. For objects, keys in `update` win and the
 * others stay: `{ a: true, b: true }` with the update `{ b: false }` becomes `{ a: true, b: false
 * }`. The merge covers the top level only; a nested object is replaced as a whole.
 */
export const UpdateInCollectionDocument = document<UpdateInCollectionMutation, UpdateInCollectionMutationVariables>('updateInCollection');
export const useUpdateInCollectionMutation = mutationCall(UpdateInCollectionDocument);
export const UpdateShowSpoilersDocument = document<UpdateShowSpoilersMutation, UpdateShowSpoilersMutationVariables>('updateShowSpoilers');
export const useUpdateShowSpoilersMutation = mutationCall(UpdateShowSpoilersDocument);
/**
 * Also appended and not set. The kind of JSON matters: objects are merged by key, whereas two
 * arrays are joined, and then a repeated request would store its entries twice.
 */
export const UpdateOnboardingDocument = document<UpdateOnboardingMutation, UpdateOnboardingMutationVariables>('updateOnboarding');
export const useUpdateOnboardingMutation = mutationCall(UpdateOnboardingDocument);
/**
 * Inserts the row or overwrites all ten settings. Here the JSON columns are replaced and not
 * appended to, so entries that are missing from the variables are lost, in contrast to the three
 * mutations above.
 */
export const UpsertSettingsDocument = document<UpsertSettingsMutation, UpsertSettingsMutationVariables>('upsertSettings');
export const useUpsertSettingsMutation = mutationCall(UpsertSettingsDocument);
