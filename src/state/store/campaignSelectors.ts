/*
 * Turns the stored campaigns, guide answers and decks into the models that lists and screens read,
 * and keeps results the same object while their inputs are unchanged. For the list, decks are
 * looked up by id, wrapped in models and handed to memoized builders, one for single campaigns and
 * one for linked pairs. `mergeCampaigns` then joins that list with the backend's. The `make…`
 * functions hand out selectors for one campaign, chosen by its uuid or passed in as a record.
 */
import { createSelector, weakMapMemoize } from '@reduxjs/toolkit';
import {
  type Campaign,
  type CampaignId,
  FIXED_CHAOS_BAG_ID,
  type GuideState,
  getCampaignLastUpdated,
  getLastUpdated,
  halvesOf,
  isEmptyPair,
  type ScenarioResult,
} from '@/model/campaign';
import { type ChaosBag, type ChaosBagResults, NEW_CHAOS_BAG_RESULTS } from '@/model/chaosBag';
import { type Deck, type DeckId, getDeckId } from '@/model/deck';
import type { LatestDeckModel, MiniCampaignModel } from '@/model/views';
import { type DeckMap, getAllDecks, getDeck, latestDecks } from './deckSelectors';
import { LatestDeckLocal, type LinkedHalf, MiniCampaignLocal, MiniLinkedCampaignLocal } from './localModels';
import type { AppState } from './rootReducer';

/**
 * Shared empties. A fresh `{}` or `[]` from each call would look like a change to code that
 * compares by reference.
 */
const NO_BAG: ChaosBag = {};
const NO_DECK_IDS: DeckId[] = [];
const NO_DECKS: LatestDeckModel[] = [];

const getAllCampaigns = ({ campaigns_2 }: AppState) => campaigns_2.all;
const getAllGuides = ({ guides }: AppState) => guides.all;

/**
 * The campaign is part of the key, so a changed campaign gets new models even for decks that
 * stayed the same.
 */
const latestDeck = weakMapMemoize(
  (deck: Deck, previous: Deck | undefined, campaign: Campaign): LatestDeckModel =>
    new LatestDeckLocal(deck, previous, campaign),
);
const withPrevious = (all: DeckMap, campaign: Campaign, decks: Deck[]) =>
  decks.map((deck) => latestDeck(deck, getDeck(all, deck.previousDeckId), campaign));

/**
 * An id whose deck is not stored drops out, as `flatMap` flattens the `[]`. The default stands in
 * for a missing list but not for null, which has to be gone from the record by now.
 */
const storedDecks = (all: DeckMap, { deckIds = [] }: Campaign) => deckIds.flatMap((id) => getDeck(all, id) ?? []);

// Campaigns without a change stay the same object in a list that changed. The decks are spread to be compared one by one.
const miniCampaign = weakMapMemoize(
  (campaign: Campaign, guide: GuideState | undefined, ...decks: LatestDeckModel[]): MiniCampaignModel =>
    new MiniCampaignLocal(campaign, decks, getCampaignLastUpdated(campaign, guide)),
);

/**
 * Takes the plain decks, not models: the half is rebuilt when its campaign, its guide state or one
 * of its decks is another object.
 */
const linkedHalf = weakMapMemoize(
  (campaign: Campaign, guide: GuideState | undefined, ...decks: Deck[]): LinkedHalf => ({
    campaign,
    decks,
    updatedAt: getCampaignLastUpdated(campaign, guide),
  }),
);
/**
 * The date passed here is that of the pair's own record; the halves bring theirs in `updatedAt`.
 */
const linkedCampaign = weakMapMemoize(
  (campaign: Campaign, a: LinkedHalf, b: LinkedHalf): MiniCampaignModel =>
    new MiniLinkedCampaignLocal(campaign, getCampaignLastUpdated(campaign), a, b),
);

/** The campaigns on this device, a linked pair as one. Those that live on the account backend are listed from there. */
export const getCampaigns = createSelector(
  [getAllCampaigns, getAllGuides, getAllDecks],
  (campaigns, guides, decks): MiniCampaignModel[] => {
    const all = Object.values(campaigns);
    // Holds the campaign objects themselves, so `has` below works by identity with the values of
    // the same map.
    const inPair = new Set(all.flatMap((campaign) => halvesOf(campaign, campaigns) ?? []));
    const half = (campaign: Campaign) => linkedHalf(campaign, guides[campaign.uuid], ...storedDecks(decks, campaign));
    return all
      .filter((campaign) => !inPair.has(campaign) && !isEmptyPair(campaign, campaigns))
      .filter(({ serverId, uuid }) => !serverId && uuid !== FIXED_CHAOS_BAG_ID)
      .map((campaign) => {
        // The decks of a pair hang on its halves, so `half` looks them up by the ids of the half,
        // not of the pair.
        const halves = halvesOf(campaign, campaigns);
        if (halves) return linkedCampaign(campaign, half(halves[0]), half(halves[1]));
        const own = withPrevious(decks, campaign, storedDecks(decks, campaign));
        return miniCampaign(campaign, guides[campaign.uuid], ...own);
      });
  },
);

type ProcessedCampaign = Campaign & {
  latestScenario?: ScenarioResult;
  finishedScenarios: string[];
  lastUpdated: Date;
};

/**
 * Builds a new object on each call, so it belongs behind a memoized selector. A campaign without a
 * usable time of change counts as changed now: 1000 gives that moment, 0 gives the current time.
 */
export function processCampaign(campaign: Campaign): ProcessedCampaign {
  const { scenarioResults = [] } = campaign;
  const changed = getLastUpdated(campaign);
  return {
    ...campaign,
    latestScenario: scenarioResults.at(-1),
    finishedScenarios: scenarioResults.map(({ scenario }) => scenario),
    lastUpdated: changed > 0 ? new Date(changed) : new Date(),
  };
}

const getCampaign = ({ campaigns_2 }: AppState, uuid: string | undefined): Campaign | undefined =>
  uuid ? campaigns_2.all[uuid] : undefined;

/** Also for an id that was handed out before the campaign was uploaded. */
export const getServerId = (state: AppState, id: CampaignId | undefined): number | undefined =>
  id?.serverId ?? getCampaign(state, id?.campaignId)?.serverId;

/** Half of a pair whose other half was lost is played alone: no message would ever come from there. */
const isAlone = (state: AppState, uuid: string | undefined) =>
  !getCampaign(state, getCampaign(state, uuid)?.linkedCampaignUuid);

/**
 * `isAlone` yields a boolean, so a change inside the other half does not recompute this one; its
 * arrival or loss does. With a link to 'b' and no record 'b', the result has no link, while the
 * stored record keeps it.
 */
export const makeCampaignSelector = () =>
  createSelector([getCampaign, isAlone], (campaign, alone) => {
    if (!campaign) return undefined;
    return processCampaign(alone ? { ...campaign, linkedCampaignUuid: undefined } : campaign);
  });

const getDeckIds = (_: AppState, campaign: Campaign | undefined) => campaign?.deckIds ?? NO_DECK_IDS;

/** The latest version of each of a campaign's decks. */
export const makeLatestCampaignDeckIdsSelector = () =>
  createSelector([getAllDecks, getDeckIds], (all, ids) =>
    ids.length ? latestDecks(all, ids).map(getDeckId) : NO_DECK_IDS,
  );
/**
 * Depends on the whole campaign because the models hold it. The selector of ids above looks at
 * `deckIds` alone and so survives a change of name.
 */
export const makeLatestDecksSelector = () =>
  createSelector([getAllDecks, (_: AppState, campaign: Campaign | undefined) => campaign], (all, campaign) =>
    campaign?.deckIds?.length ? withPrevious(all, campaign, latestDecks(all, campaign.deckIds)) : NO_DECKS,
  );

const getChaosBagResults = ({ campaigns_2 }: AppState, uuid: string): ChaosBagResults =>
  campaigns_2.chaosBagResults[uuid] ?? NEW_CHAOS_BAG_RESULTS;
/**
 * Needs no memoizing: it returns a stored object or the shared constant and builds nothing.
 */
export const makeChaosBagResultsSelector = () => getChaosBagResults;

const getCampaignChaosBag = ({ campaigns_2 }: AppState, uuid: string): ChaosBag =>
  campaigns_2.all[uuid]?.chaosBag ?? NO_BAG;
export const makeCampaignChaosBagSelector = () => getCampaignChaosBag;

/** A campaign without answers gives a guide state without inputs. */
export const makeCampaignGuideStateSelector = () =>
  createSelector(
    [({ guides }: AppState, uuid: string) => guides.all[uuid], (_: AppState, uuid: string) => uuid],
    (guide, uuid): GuideState => guide ?? { uuid, inputs: [] },
  );

/** Of a campaign that is in both places the backend's copy counts, once its upload is finished. */
export const mergeCampaigns = weakMapMemoize(
  (stored: MiniCampaignModel[], remote: MiniCampaignModel[], records: Record<string, Campaign>) => {
    // While an upload is unfinished, the remote copy is dropped here, and its uuid is then missing
    // from `uuids`, which keeps the stored one. With a and b stored and a and c remote, the list
    // has the stored a during the upload and the remote a afterwards.
    const uploaded = remote.filter(({ uuid }) => !records[uuid]?.unfinishedUpload);
    const uuids = new Set(uploaded.map(({ uuid }) => uuid));
    const all = [...stored.filter(({ uuid }) => !uuids.has(uuid)), ...uploaded];
    // Newest first. Sorting works in place, which is fine on the array just built; `stored` and
    // `remote` keep their order.
    return all.sort((a, b) => b.updatedAt.getTime() - a.updatedAt.getTime());
  },
);
