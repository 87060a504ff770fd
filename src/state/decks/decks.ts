import { useMemo } from 'react';
import type { Campaign, CampaignId } from '@/model/campaign';
import type { DeckId } from '@/model/deck';
import type { LatestDeckModel, MiniDeckModel } from '@/model/views';
import { makeCampaignSelector } from '../store/campaignSelectors';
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
const useEffectiveDeckId = (id: DeckId | undefined) =>
  useAppSelector((state) => (id ? getEffectiveDeckId(state, id) : undefined));

/** One version of a deck with the one before it; nothing when it isn't there. */
export const useDeck = (id: DeckId | undefined): LatestDeckModel | undefined => useStoredDeck(useEffectiveDeckId(id));

/** The same with its campaign. */
export function useCampaignDeck(
  id: DeckId | undefined,
  campaignId: CampaignId | undefined,
): LatestDeckModel | undefined {
  const selectCampaign = useMemo(makeCampaignSelector, []);
  const campaign = useAppSelector((state) => selectCampaign(state, campaignId?.campaignId));
  return useStoredDeck(useEffectiveDeckId(id), campaign);
}

/** The version and all before it, the newest first. */
export function useDeckHistory(id: DeckId): LatestDeckModel[] {
  const all = useAppSelector(getAllDecks);
  return useMemo(() => {
    const deck = getDeck(all, id);
    const versions = deck ? [deck, ...previousVersions(all, deck)] : [];
    return versions.map((version) => new LatestDeckLocal(version, getDeck(all, version.previousDeckId)));
  }, [all, id]);
}

/** The first and the latest version of a deck, each where it is another one. */
export function useDeckEnds(id: DeckId): [first: LatestDeckModel | undefined, latest: LatestDeckModel | undefined] {
  const selectFirst = useMemo(makeBaseDeckSelector, []);
  const selectLatest = useMemo(makeLatestDeckSelector, []);
  const first = useDeck(useAppSelector((state) => selectFirst(state, id)));
  return [first, useDeck(useAppSelector((state) => selectLatest(state, id)))];
}

export type DeckToCampaignMap = Readonly<Record<string, Campaign>>;

/** By uuid of a deck version: the campaign that holds it. */
export const useDeckToCampaignMap = (): DeckToCampaignMap => useAppSelector(getDeckToCampaignMap);

/** The deck behind an item of a list. */
export const useLatestDeck = (item: MiniDeckModel, campaigns?: DeckToCampaignMap): LatestDeckModel | undefined =>
  useStoredDeck(item.id, campaigns?.[item.id.uuid]);

/** The latest version of each deck, the one changed last first. */
export const useMyDecks = (): MyDecksState => useAppSelector(getMyDecksState);
export type { MyDecksState };

const isUploading = makeUploadingDeckSelector();

/** Whether an investigator's deck is on its way to a campaign on the account backend. */
export const useDeckUploading = (campaignId: CampaignId, investigator: string): boolean =>
  useAppSelector((state) => isUploading(state, campaignId, investigator));

/** Save, create, clone, upgrade and delete decks. */
export const useDeckActions = () => useBoundActions(deckActions);
