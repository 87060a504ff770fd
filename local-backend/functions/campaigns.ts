/*
 * Creates, shares, deletes and updates the decks of campaigns, on rows that the caller's
 * transaction hands over. A linked pair is three campaign rows: two halves that point at each
 * other, and an outer one that points at both. Requests may name any of the three; `campaignOf`
 * turns that into the outer row after checking membership, and `withHalves` spreads it out again,
 * so that access and deletion reach all three alike. Several functions accept a repeated request
 * and give the first answer again.
 */
import type { AllRows } from '../graphql/engine';
import { isMember } from '../graphql/permissions';
import type { Row, Rows } from '../graphql/tables';
import { type BackendFunction, type Call, existingUser, oneOf, Refusal, text, texts, wholeNumber } from './call';

/**
 * The outer row comes first, then the halves it points at. Callers must pass what `campaignOf`
 * returned: a half given here would leave out its sibling and the outer row.
 */
const withHalves = (rows: AllRows, campaign: Row): Rows => [
  campaign,
  ...rows.find('campaign', { id: campaign.link_a_campaign_id }),
  ...rows.find('campaign', { id: campaign.link_b_campaign_id }),
];

/** The campaign that the call names, or the pair that it is a half of. A stranger doesn't learn that it exists. */
function campaignOf({ rows, user, data }: Call): Row {
  // Both ids must fit the same row: the number finds it and the UUID confirms it. An unknown
  // campaign and one without access get the same message.
  const id = wholeNumber(data.serverId);
  const [campaign] = rows.find('campaign', { id, uuid: text(data.campaignId) });
  if (!campaign || !isMember(id, user, rows.find)) throw new Refusal('This campaign is not shared with you.');
  // Looks for an outer row that names this id as its first or second half. With halves 1 and 2
  // under campaign 3, id 2 leads to 3, while id 3 is found in no link column and stays itself.
  const pairs = ['link_a_campaign_id', 'link_b_campaign_id'].flatMap((half) => rows.find('campaign', { [half]: id }));
  return pairs[0] ?? campaign;
}

/**
 * Makes the three rows that belong together: the campaign, its chaos bag under the same id, and
 * access for the creator. `more` is spread last and carries the links of a pair.
 */
function addCampaign({ rows, user, data }: Call, uuid: unknown, more: Row = {}): Row {
  const campaign = rows.insert('campaign', { uuid: text(uuid), owner_id: user, guided: data.guided === true, ...more });
  rows.insert('chaos_bag_result', { id: campaign.id });
  rows.insert('campaign_access', { campaign_id: campaign.id, user_id: user });
  return campaign;
}

/**
 * Each half needs the id of the other, which exists only after its insert. So the second gets its
 * link at once, the first by an update, and the outer row comes last.
 */
function addPair(call: Call, { campaignIdA, campaignIdB }: Row): Row {
  const a = addCampaign(call, campaignIdA);
  const b = addCampaign(call, campaignIdB, { link_campaign_id: a.id });
  call.rows.update('campaign', { id: a.id }, { link_campaign_id: b.id });
  return addCampaign(call, call.data.campaignId, { link_a_campaign_id: a.id, link_b_campaign_id: b.id });
}

/** The rows stay readable, so that open screens notice. */
export function markDeleted(rows: AllRows, { id }: Row) {
  rows.update('campaign', { id }, { deleted: true });
  rows.remove('campaign_deck', { campaign_id: id });
}

export const campaignFunctions: Record<string, BackendFunction> = {
  'campaign-create'(call) {
    const { rows, user, data, isStrict } = call;
    // Only the caller's own campaigns that aren't deleted count as known, so the UUID of a deleted
    // one makes new rows.
    const [known] = rows.find('campaign', { owner_id: user, uuid: text(data.campaignId), deleted: false });
    if (known && isStrict) throw new Refusal('This campaign exists already.');
    // A repeat after a lost answer gets the same rows.
    const campaign = known ?? (data.linked ? addPair(call, data.linked as Row) : addCampaign(call, data.campaignId));
    const { id, link_a_campaign_id: campaignIdA, link_b_campaign_id: campaignIdB } = campaign;
    return campaignIdA ? { campaignId: id, campaignIdA, campaignIdB } : { campaignId: id };
  },

  'campaign-editAccess'(call) {
    const { rows, user, data } = call;
    const users = texts(data.users);
    const grant = oneOf(data.action, 'grant', 'revoke') === 'grant';
    // Revoking nobody but oneself is leaving, which needs no ownership. An empty list counts as
    // leaving too, and then the loops below have nothing to remove.
    const leaving = !grant && users.every((other) => other === user);
    // Whoever has no access has left already: the answer to that may have been lost.
    if (leaving && !isMember(wholeNumber(data.serverId), user, rows.find)) return;
    const campaign = campaignOf(call);
    if (campaign.owner_id !== user && !leaving)
      throw new Refusal('Only the owner of a campaign can change its players.');
    // Holds for the whole list: if the owner is among several users to revoke, none of them is
    // removed.
    if (!grant && users.includes(campaign.owner_id as string)) {
      throw new Refusal('The owner cannot leave a campaign, only delete it.');
    }
    for (const { id: campaign_id } of withHalves(rows, campaign)) {
      for (const user_id of users) {
        if (grant) {
          // One unknown user refuses the whole call, and the grants already written in this loop
          // are undone with it.
          existingUser(rows, user_id);
          const access = { campaign_id, user_id };
          if (!rows.find('campaign_access', access).length) rows.insert('campaign_access', access);
        } else {
          // Decks go together with the access, or a player who left would still have decks in the
          // campaign.
          rows.remove('campaign_access', { campaign_id, user_id });
          rows.remove('campaign_deck', { campaign_id, owner_id: user_id });
        }
      }
    }
  },

  'campaign-delete'(call) {
    const campaign = campaignOf(call);
    if (campaign.owner_id !== call.user) throw new Refusal('Only the owner of a campaign can delete it.');
    for (const each of withHalves(call.rows, campaign)) markDeleted(call.rows, each);
  },

  'campaign-uploadLocalDeck'({ rows, user, data }) {
    const vodarozer_id = wholeNumber(data.vodarozErId);
    const local = { owner_id: user, local_uuid: text(data.localDeckId) };
    // All campaigns are checked before the update, which changes every matching deck at once.
    for (const { campaign_id } of rows.find('campaign_deck', local)) {
      if (rows.find('campaign_deck', { campaign_id, vodarozer_id }).length) {
        throw new Refusal('The campaign has this deck already.');
      }
    }
    rows.update('campaign_deck', local, { vodarozer_id, local_uuid: null });
    // Searches by the new id instead of the local one. On a repeat no deck has the local UUID any
    // more, so the update does nothing and the answer is still complete.
    const decks = rows.find('campaign_deck', { owner_id: user, vodarozer_id });
    return { deckIds: decks.map(({ campaign_id }) => ({ campaignId: campaign_id })) };
  },
};
