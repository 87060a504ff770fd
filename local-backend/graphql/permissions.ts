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

function isMember(campaign: unknown, user: string, find: Find): boolean {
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
  return table !== 'campaign_deck' || row.owner_id === user;
}

/** Campaigns come and go by the backend's functions only. */
export const mayInsertOrDelete = (table: string): boolean =>
  WRITABLE.includes(table) && table !== 'campaign' && table !== 'chaos_bag_result' && !tables[table]?.view;
