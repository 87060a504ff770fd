import { useMemo } from 'react';
import type { Campaign, CampaignId } from '@/model/campaign';
import type { DeckId } from '@/model/deck';
import type { LatestDeckModel, MiniDeckModel } from '@/model/views';
import { useBackendQuery, useCachedValue, useDemand, useListRefresh, useRemote } from '../account/session';
import { getServerId, makeCampaignSelector } from '../store/campaignSelectors';
import {
  getAllDecks,
  getDeck,
  getDeckToCampaignMap,
  getEffectiveDeckId,
  getMyDecksState,
  type MyDecksState,
  makeBaseDeckSelector,
  makeLatestDeckSelector,
  makeUploadingDeckSelector,
  mergeDecks,
} from '../store/deckSelectors';
import { previousVersions } from '../store/decksSlice';
import { LatestDeckLocal } from '../store/localModels';
import { useAppSelector } from '../store/store';
import { useBoundActions } from '../useBoundActions';
import { deckActions } from './deckActions';

/** What screens read of decks, and the changes of whole decks. Open edits: `deckEdits.ts`. */

function useStoredDeck(id: DeckId | undefined, campaign?: Campaign): LatestDeckModel | undefined {
  const deck = useAppSelector((state) => getDeck(getAllDecks(state), id));
  const previous = useAppSelector((state) => getDeck(getAllDecks(state), deck?.previousDeckId));
  return useMemo(() => deck && new LatestDeckLocal(deck, previous, campaign), [deck, previous, campaign]);
}

/** The id that a screen holds may be that of a local deck which was uploaded since. */
export const useEffectiveDeckId = <Id extends DeckId | undefined>(id: Id): DeckId | Id =>
  useAppSelector((state) => (id ? getEffectiveDeckId(state, id) : id));

/**
 * Which of two copies of a version to show. The backend's may come from the user's other device, the store's from a
 * time when nobody was signed in or from the deck website. An upgrade leaves the date of the version before it.
 */
function shouldUseStoreDeck(id: DeckId, userId: string | undefined, stored: LatestDeckModel, remote: LatestDeckModel) {
  if (remote.owner?.id !== userId) return false;
  if (stored.date_update > remote.date_update) return true;
  const [hasNext, hasNextThere] = [!!stored.deck.nextDeckId, !!remote.deck.nextDeckId];
  if (!id.local) return stored.date_update === remote.date_update && (hasNext || !hasNextThere);
  return !id.serverId && hasNext && !hasNextThere;
}

const useUserId = () => useRemote(({ userId }) => userId);

/** One version of a deck with the one before it; nothing when it isn't there. */
export function useDeck(given: DeckId | undefined): LatestDeckModel | undefined {
  const id = useEffectiveDeckId(given);
  const stored = useStoredDeck(id);
  const userId = useUserId();
  // Screens hand on ids without their `serverId` too, so the backend's copy is looked for by the deck's own name.
  const remote = useRemote(({ views }) => id && views.deck(id, !stored || !!id.serverId));
  const deckId = id?.serverId ?? 0;
  useDemand('getLatestDeck', deckId > 0 && !remote?.campaign ? { deckId } : undefined);
  const last = useCachedValue(remote);
  if (!id || !remote) return stored ?? (id?.serverId ? last : undefined);
  return stored && shouldUseStoreDeck(id, userId, stored, remote) ? stored : remote;
}

/** The same as its campaign has it. */
export function useCampaignDeck(
  given: DeckId | undefined,
  campaignId: CampaignId | undefined,
): LatestDeckModel | undefined {
  const id = useEffectiveDeckId(given);
  const selectCampaign = useMemo(makeCampaignSelector, []);
  const campaign = useAppSelector((state) => selectCampaign(state, campaignId?.campaignId));
  const stored = useStoredDeck(id, campaign);
  const userId = useUserId();
  const campaign_id = useAppSelector((state) => getServerId(state, campaignId));
  useDemand('getLatestLocalDeck', campaign_id && id?.local ? { campaign_id, local_uuid: id.uuid } : undefined);
  useDemand('getLatestVodarozErDeck', campaign_id && id?.id ? { campaign_id, vodarozer_id: id.id } : undefined);
  const remote = useCachedValue(
    useRemote(({ views }) => (id && campaign_id ? views.campaignDeck(campaign_id, id) : undefined)),
  );
  if (!id || !campaign_id) return stored;
  return stored && !id.local && (!remote || shouldUseStoreDeck(id, userId, stored, remote)) ? stored : remote;
}

/** Asks the backend again; rejects when it can't be reached. */
type Refresh = () => Promise<void>;

/** All versions of a deck that is shown from the backend, the first one first. */
function useRemoteVersions(deck: LatestDeckModel | undefined): [versions?: LatestDeckModel[], refresh?: Refresh] {
  const campaign_id = deck?.owner && deck.campaign_id?.serverId;
  const { refetch } = useBackendQuery(
    'getDeckHistory',
    campaign_id ? { campaign_id, investigator: deck.investigator } : undefined,
  );
  const versions = useRemote(({ views }) => (campaign_id ? views.versions(deck) : undefined));
  return [versions, versions && refetch];
}

/** The version and all before it, the newest first. Those of this device need no refresh. */
export function useDeckHistory(given: DeckId): [versions: LatestDeckModel[], refresh?: Refresh] {
  const id = useEffectiveDeckId(given);
  const [remote, refresh] = useRemoteVersions(useDeck(id));
  const all = useAppSelector(getAllDecks);
  const history = useMemo(() => {
    if (remote) return remote.slice(0, remote.findIndex((version) => version.id.uuid === id.uuid) + 1).reverse();
    const deck = getDeck(all, id);
    const versions = deck ? [deck, ...previousVersions(all, deck)] : [];
    return versions.map((version) => new LatestDeckLocal(version, getDeck(all, version.previousDeckId)));
  }, [all, id, remote]);
  return [history, refresh];
}

/** The first and the latest version of a deck, each where it is another one. */
export function useDeckEnds(id: DeckId): [first: LatestDeckModel | undefined, latest: LatestDeckModel | undefined] {
  const selectFirst = useMemo(makeBaseDeckSelector, []);
  const selectLatest = useMemo(makeLatestDeckSelector, []);
  const first = useDeck(useAppSelector((state) => selectFirst(state, id)));
  const latest = useDeck(useAppSelector((state) => selectLatest(state, id)));
  const [remote] = useRemoteVersions(useDeck(id));
  const other = (version: LatestDeckModel | undefined) => (version?.id.uuid === id.uuid ? undefined : version);
  return remote ? [other(remote[0]), other(remote.at(-1))] : [first, latest];
}

export type DeckToCampaignMap = Readonly<Record<string, Campaign>>;

/** By uuid of a deck version: the campaign that holds it. */
export const useDeckToCampaignMap = (): DeckToCampaignMap => useAppSelector(getDeckToCampaignMap);

/** The deck behind an item of a list. */
export function useLatestDeck(item: MiniDeckModel, campaigns?: DeckToCampaignMap): LatestDeckModel | undefined {
  const stored = useStoredDeck(item.id, campaigns?.[item.id.uuid]);
  const serverId = item.id.serverId && item.campaign_id?.serverId;
  const remote = useRemote(({ views }) => (serverId ? views.campaignDeck(serverId, item.id) : undefined));
  return remote ?? stored;
}

/** The latest version of each deck, the one changed last first. */
export function useMyDecks(): MyDecksState {
  const stored = useAppSelector(getMyDecksState);
  const remote = useRemote(({ views }) => views.myDecks());
  const uploaded = useRemote(({ views }) => views.uploadedDecks());
  return remote && uploaded ? mergeDecks(stored, remote, uploaded) : stored;
}

export const useMyDecksRefresh = (visible: boolean) => useListRefresh('getMyDecks', visible);

const isUploading = makeUploadingDeckSelector();

/** Whether an investigator's deck is on its way to a campaign on the account backend. */
export const useDeckUploading = (campaignId: CampaignId, investigator: string): boolean =>
  useAppSelector((state) => isUploading(state, campaignId, investigator));

/** Save, create, clone, upgrade and delete decks. */
export const useDeckActions = () => useBoundActions(deckActions);
