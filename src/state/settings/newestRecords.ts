/*
 * Builds the document that both the export and the automatic backup can save. Records come from
 * the store, and for uploaded campaigns the views of the session replace what the device stored
 * with what it last saw of them. Without a view the stored record goes in, so a backup also
 * succeeds offline.
 */
import type { Campaign } from '@/model/campaign';
import { campaignFields } from '@/model/campaignFields';
import { getDeckId } from '@/model/deck';
import { valuesOf } from '@/model/fields';
import type { SingleCampaignModel } from '@/model/views';
import type { Thunk } from '../store/createStore';
import { getBaseDeckId, getDeck } from '../store/deckSelectors';
import type { AppState } from '../store/rootReducer';
import { type BackupDocument, getBackupData } from './backups';

/** An uploaded campaign goes on away from its record on the device; what the device has seen of it since belongs there. */
function newestRecord(state: AppState, stored: Campaign, seen: SingleCampaignModel): Campaign {
  // Decks that the device does not hold drop out, as their ids would point at nothing in the
  // backup.
  const decks = seen.latestDecks().flatMap(({ id }) => getDeck(state.decks.all, id) ?? []);
  const spent = Object.entries(seen.investigatorData).map(([code, { spentXp }]) => [code, { spentXp }]);
  return {
    ...stored,
    ...valuesOf(campaignFields, seen),
    nonDeckInvestigators: seen.investigators,
    investigatorData: seen.investigatorData,
    ...(stored.guided && { adjustedInvestigatorData: Object.fromEntries(spent) }),
    deckIds: decks.map((deck) => getBaseDeckId(state, getDeckId(deck))),
    lastUpdated: seen.updatedAt,
  };
}

/** All that the user made on this device, in its newest form. */
export const backupDocument = (): Thunk<Promise<BackupDocument>> => async (_dispatch, getState, sessions) => {
  const isUploaded = ({ serverId }: Campaign) => !!serverId;
  // The session is loaded only for the sake of uploaded campaigns.
  if (getBackupData(getState()).campaigns.some(isUploaded)) {
    await sessions.load().catch((error: unknown) => console.warn('Uploaded campaigns are saved as they were', error));
  }
  // Read again, since the store may have changed during the wait.
  const state = getState();
  const data = getBackupData(state);
  const views = sessions.connection()?.views;
  const guides = new Map(data.guides.map((guide) => [guide.uuid, guide]));
  const campaigns = data.campaigns.map((campaign) => {
    const { uuid, serverId } = campaign;
    const seen = serverId && views?.campaign(serverId);
    if (!seen || seen.deleted) return campaign;
    const answers = views?.guide(serverId)?.record;
    // Filed under the device's own uuid, so these answers take the place of the stored ones
    // instead of standing beside them.
    if (answers) guides.set(uuid, { ...answers, uuid, lastUpdated: seen.updatedAt });
    return newestRecord(state, campaign, seen);
  });
  return { ...data, campaigns, guides: [...guides.values()] };
};
