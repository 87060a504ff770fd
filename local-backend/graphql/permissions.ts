import { type Find, type Row, tables } from './tables';

/** Rows of these belong to the campaign in their `campaign_id`. */
const OF_CAMPAIGN = [
  'campaign_access',
  'campaign_deck',
  'campaign_investigator',
  'guide_achievement',
  'guide_input',
  'investigator_data',
  'latest_decks',
];
/** Rows of these have the campaign's own id. */
const IS_CAMPAIGN = ['campaign', 'campaign_guide', 'chaos_bag_result', 'user_campaigns'];
/** Column that names the owner of a private row. */
const PRIVATE: Record<string, string> = {
  user_flag: 'user_id',
  user_settings: 'user_id',
  user_sent_friend_requests: 'user_id_a',
  user_received_friend_requests: 'user_id_a',
  friend_status: 'user_id_a',
};
/** Rows of these are for everybody who is signed in. */
const FOR_USERS = ['users', 'user_friends'];
const WRITABLE = [
  'campaign',
  'campaign_deck',
  'campaign_investigator',
  'chaos_bag_result',
  'guide_achievement',
  'guide_input',
  'investigator_data',
  'user_settings',
];

/** Columns that say whose a row is and where it belongs. */
const FIXED: Record<string, string[]> = {
  campaign: ['id', 'uuid', 'owner_id', 'deleted', 'link_a_campaign_id', 'link_b_campaign_id', 'link_campaign_id'],
  campaign_deck: ['id', 'campaign_id'],
  chaos_bag_result: ['id'],
};

export function isMember(campaign: unknown, user: string, find: Find): boolean {
  const owns = find('campaign', { id: campaign })[0]?.owner_id === user;
  return owns || find('campaign_access', { campaign_id: campaign, user_id: user }).length > 0;
}

export function mayRead(table: string, row: Row, user: string | undefined, find: Find): boolean {
  if (IS_CAMPAIGN.includes(table)) return user !== undefined && isMember(row.id, user, find);
  if (OF_CAMPAIGN.includes(table)) return user !== undefined && isMember(row.campaign_id, user, find);
  if (FOR_USERS.includes(table)) return user !== undefined;
  const owner = PRIVATE[table];
  return owner === undefined || (user !== undefined && row[owner] === user);
}

/** Of another user only name and friends are known, whatever the rows behind the other relations allow. */
export const mayFollow = (table: string, row: Row, relation: string, user: string | undefined): boolean =>
  table !== 'users' || relation === 'friends' || row.id === user;

export function mayWrite(table: string, row: Row, user: string | undefined, find: Find): boolean {
  if (!WRITABLE.includes(table) || !mayRead(table, row, user, find)) return false;
  // A token outlives the deletion of its account.
  if (!find('users', { id: user }).length) return false;
  if (table !== 'campaign_deck') return true;
  return row.owner_id === user && !find('campaign', { id: row.campaign_id })[0]?.deleted;
}

/** Whether the user may store `row`, as a new one or in the place of `old`. */
export function mayChange(
  table: string,
  old: Row | undefined,
  row: Row,
  user: string | undefined,
  find: Find,
): boolean {
  if (![old ?? row, row].every((form) => mayWrite(table, form, user, find))) return false;
  if (old && FIXED[table]?.some((column) => (old[column] ?? null) !== (row[column] ?? null))) return false;
  return table !== 'campaign_deck' || staysInOwnChain(row, find);
}

/** A version leads only to the same owner's versions in its campaign, and never back to itself. */
function staysInOwnChain({ id, next_deck_id, owner_id, campaign_id }: Row, find: Find): boolean {
  for (let next = next_deck_id; next != null; ) {
    const [deck] = find('campaign_deck', { id: next });
    if (next === id || deck?.owner_id !== owner_id || deck?.campaign_id !== campaign_id) return false;
    next = deck?.next_deck_id;
  }
  return true;
}

/** Campaigns come and go by the backend's functions only. */
export const mayInsertOrDelete = (table: string): boolean =>
  WRITABLE.includes(table) && table !== 'campaign' && table !== 'chaos_bag_result' && !tables[table]?.view;
