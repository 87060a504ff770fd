import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { type CampaignId, getCampaignLastUpdated, getLastUpdated } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { ChaosBag, ChaosBagResultsModel } from '@/model/chaosBag';
import type { CampaignGuideStateModel, MiniCampaignModel, SingleCampaignModel } from '@/model/views';
import { useAuth, useUserGone } from '../account/AuthContext';
import {
  type Connection,
  useBackendQuery,
  useCachedValue,
  useDemand,
  useListRefresh,
  useRemote,
} from '../account/session';
import { usePlayerCards } from '../cards/playerCards';
import {
  getCampaigns,
  getServerId,
  makeCampaignChaosBagSelector,
  makeCampaignGuideStateSelector,
  makeCampaignSelector,
  makeChaosBagResultsSelector,
  makeLatestDecksSelector,
  mergeCampaigns,
} from '../store/campaignSelectors';
import type { Thunk } from '../store/createStore';
import { CampaignGuideStateLocal, ChaosBagResultsLocal, SingleCampaignLocal } from '../store/localModels';
import { useAppSelector } from '../store/store';

/** What screens read of campaigns. */

const NO_CODES: string[] = [];

const useServerId = (id: CampaignId | undefined) => useAppSelector((state) => getServerId(state, id));

/** Something of an uploaded campaign, kept up to date with what the other players do. */
function useLive<T>(
  query: 'getCampaign' | 'getCampaignGuide' | 'getChaosBagResults',
  serverId: number | undefined,
  view: (views: Connection['views'], serverId: number) => T | undefined,
): T | undefined {
  useDemand(query, serverId ? { campaign_id: serverId } : undefined);
  return useCachedValue(useRemote(({ views }) => (serverId ? view(views, serverId) : undefined)));
}

/** A campaign with everything in it; nothing when it isn't there. */
export function useCampaign(id: CampaignId | undefined): SingleCampaignModel | undefined {
  const serverId = useServerId(id);
  const remote = useLive('getCampaign', serverId, (views, row) => views.campaign(row));
  // Whoever has opened a campaign can then draw from its bag offline.
  useDemand('getChaosBagResults', serverId ? { campaign_id: serverId } : undefined);
  const selectCampaign = useMemo(makeCampaignSelector, []);
  const selectDecks = useMemo(makeLatestDecksSelector, []);
  const campaign = useAppSelector((state) => selectCampaign(state, serverId ? undefined : id?.campaignId));
  const decks = useAppSelector((state) => selectDecks(state, campaign));
  const stored = useMemo(
    () => campaign && new SingleCampaignLocal(campaign, decks, getCampaignLastUpdated(campaign)),
    [campaign, decks],
  );
  return serverId ? remote : stored;
}

/** A screen goes on showing an uploaded campaign after a sign-out; nothing may be written by itself from that. */
export const isLeftOver =
  ({ id: { serverId } }: SingleCampaignModel): Thunk<boolean> =>
  (_dispatch, _getState, sessions) =>
    !!serverId && !sessions.connection()?.views.campaign(serverId);

const NO_CAMPAIGNS: MiniCampaignModel[] = [];

/** All campaigns as items of a list, a linked pair as one, the one changed last first. */
export function useCampaigns(): MiniCampaignModel[] {
  const remote = useRemote(({ views }) => views.campaigns()) ?? NO_CAMPAIGNS;
  return useAppSelector((state) => mergeCampaigns(getCampaigns(state), remote, state.campaigns_2.all));
}

/** By uuid what the signed-in account lists, halves included; nothing while nobody is signed in or it isn't known. */
export function useAccountCampaigns(): ReadonlySet<string> | undefined {
  const { userId } = useAuth();
  const { data } = useBackendQuery('getMyCampaigns', userId ? { userId } : undefined);
  return useMemo(() => {
    const rows = data?.users_by_pk?.campaigns.flatMap(({ campaign }) => campaign ?? []);
    return (
      rows &&
      new Set(rows.flatMap((row) => [row, row.link_a_campaign, row.link_b_campaign].flatMap((one) => one?.uuid ?? [])))
    );
  }, [data]);
}

export const useCampaignsRefresh = (visible: boolean) => useListRefresh('getMyCampaigns', visible);

const getChaosBagResults = makeChaosBagResultsSelector();

/** The tokens drawn and sealed; a fresh start for a campaign that never drew. */
export function useChaosBagResults(id: CampaignId): ChaosBagResultsModel {
  const serverId = useServerId(id);
  const remote = useLive('getChaosBagResults', serverId, (views, row) => views.chaosBagResults(row));
  const stored = useAppSelector((state) => getChaosBagResults(state, id.campaignId));
  const results = (serverId && remote) || stored;
  return useMemo(() => new ChaosBagResultsLocal(results), [results]);
}

const getCampaignChaosBag = makeCampaignChaosBagSelector();

/** The bag of a campaign that is played without a guide. */
export function useNonGuideChaosBag(id: CampaignId): ChaosBag {
  const serverId = useServerId(id);
  const remote = useLive('getCampaign', serverId, (views, row) => views.campaign(row)?.chaosBag);
  const stored = useAppSelector((state) => getCampaignChaosBag(state, id.campaignId));
  return (serverId && remote) || stored;
}

/** What was answered in a campaign's guide. */
export function useCampaignGuideState(id: CampaignId | undefined): CampaignGuideStateModel | undefined {
  const serverId = useServerId(id);
  const remote = useLive('getCampaignGuide', serverId, (views, row) => views.guide(row));
  const selectGuide = useMemo(makeCampaignGuideStateSelector, []);
  const campaignId = id?.campaignId;
  const guide = useAppSelector((state) => (campaignId ? selectGuide(state, campaignId) : undefined));
  const stored = useMemo(() => guide && new CampaignGuideStateLocal(guide, new Date(getLastUpdated(guide))), [guide]);
  return serverId ? remote : stored;
}

/** The cards of a campaign's investigators, in its order; nothing while they are read. */
export function useCampaignInvestigators(
  campaign: MiniCampaignModel | undefined,
): [investigators: Card[] | undefined, loading: boolean] {
  const codes = campaign?.investigators ?? NO_CODES;
  const [cards] = usePlayerCards(codes);
  const investigators = useMemo(() => cards && codes.flatMap((code) => cards[code] ?? []), [cards, codes]);
  return campaign && investigators ? [investigators, false] : [undefined, true];
}

/** The id that a screen holds, until the campaign gets one on the account backend. */
export function useCampaignId(
  initial: CampaignId,
): [id: CampaignId, setCampaignServerId: (serverId: number) => void, uploading: boolean] {
  const [given, setServerId] = useState<number>();
  const { campaignId } = initial;
  // An upload that was taken up again ends without anybody calling the setter.
  const serverId = useCachedValue(useServerId(initial)) ?? given;
  const id = useMemo(() => (serverId ? { campaignId, serverId } : { campaignId }), [campaignId, serverId]);
  return [id, setServerId, given !== undefined];
}

type LinkedIds<Id> = Record<'campaignId' | 'campaignIdA' | 'campaignIdB', Id>;

/** The same for a linked campaign and its halves. */
export function useLinkedCampaignId(
  initial: LinkedIds<CampaignId>,
): [ids: LinkedIds<CampaignId>, setIds: (uploaded: LinkedIds<Required<CampaignId>>) => void, uploading: boolean] {
  const [campaignId, setOwn, uploading] = useCampaignId(initial.campaignId);
  const [campaignIdA, setA] = useCampaignId(initial.campaignIdA);
  const [campaignIdB, setB] = useCampaignId(initial.campaignIdB);
  const setIds = (uploaded: LinkedIds<Required<CampaignId>>) => {
    setOwn(uploaded.campaignId.serverId);
    setA(uploaded.campaignIdA.serverId);
    setB(uploaded.campaignIdB.serverId);
  };
  return [{ campaignId, campaignIdA, campaignIdB }, setIds, uploading];
}

/** Tells when the owner has deleted a shared campaign, or the user who opened it is gone. */
export function useCampaignDeleted(campaign: SingleCampaignModel | undefined, onDeleted: () => void): void {
  const tell = useEffectEvent(onDeleted);
  const userGone = useUserGone(!!campaign?.remote);
  const deleted = !!campaign?.deleted || userGone;
  useEffect(() => {
    if (deleted) tell();
  }, [deleted]);
}
