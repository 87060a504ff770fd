import { weakMapMemoize } from '@reduxjs/toolkit';
import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { type CampaignId, getCampaignLastUpdated, getLastUpdated } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { ChaosBag, ChaosBagResultsModel } from '@/model/chaosBag';
import type { CampaignGuideStateModel, MiniCampaignModel, SingleCampaignModel } from '@/model/views';
import { usePlayerCards } from '../cards/playerCards';
import {
  getCampaigns,
  makeCampaignChaosBagSelector,
  makeCampaignGuideStateSelector,
  makeCampaignSelector,
  makeChaosBagResultsSelector,
  makeLatestDecksSelector,
} from '../store/campaignSelectors';
import { CampaignGuideStateLocal, ChaosBagResultsLocal, SingleCampaignLocal } from '../store/localModels';
import { useAppSelector } from '../store/store';

/** What screens read of campaigns. */

const NO_CODES: string[] = [];

/** A campaign with everything in it; nothing when it isn't there. */
export function useCampaign(id: CampaignId | undefined): SingleCampaignModel | undefined {
  const selectCampaign = useMemo(makeCampaignSelector, []);
  const selectDecks = useMemo(makeLatestDecksSelector, []);
  const campaign = useAppSelector((state) => selectCampaign(state, id?.campaignId));
  const decks = useAppSelector((state) => selectDecks(state, campaign));
  return useMemo(
    () => campaign && new SingleCampaignLocal(campaign, decks, getCampaignLastUpdated(campaign)),
    [campaign, decks],
  );
}

const newestFirst = weakMapMemoize((campaigns: MiniCampaignModel[]) =>
  [...campaigns].sort((a, b) => b.updatedAt.getTime() - a.updatedAt.getTime()),
);

/** All campaigns as items of a list, a linked pair as one, the one changed last first. */
export const useCampaigns = (): MiniCampaignModel[] => newestFirst(useAppSelector(getCampaigns));

const getChaosBagResults = makeChaosBagResultsSelector();
const getCampaignChaosBag = makeCampaignChaosBagSelector();

/** The tokens drawn and sealed; a fresh start for a campaign that never drew. */
export function useChaosBagResults(id: CampaignId): ChaosBagResultsModel {
  const results = useAppSelector((state) => getChaosBagResults(state, id.campaignId));
  return useMemo(() => new ChaosBagResultsLocal(results), [results]);
}

/** The bag of a campaign that is played without a guide. */
export const useNonGuideChaosBag = (id: CampaignId): ChaosBag =>
  useAppSelector((state) => getCampaignChaosBag(state, id.campaignId));

/** What was answered in a campaign's guide. */
export function useCampaignGuideState(id: CampaignId | undefined): CampaignGuideStateModel | undefined {
  const selectGuide = useMemo(makeCampaignGuideStateSelector, []);
  const campaignId = id?.campaignId;
  const guide = useAppSelector((state) => (campaignId ? selectGuide(state, campaignId) : undefined));
  return useMemo(() => guide && new CampaignGuideStateLocal(guide, new Date(getLastUpdated(guide))), [guide]);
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
  const [{ id, uploading }, setState] = useState({ id: initial, uploading: false });
  const { campaignId } = initial;
  const setServerId = useCallback(
    (serverId: number) => setState({ id: { campaignId, serverId }, uploading: true }),
    [campaignId],
  );
  return [id, setServerId, uploading];
}

/** Tells when the owner has deleted a shared campaign. */
export function useCampaignDeleted(campaign: SingleCampaignModel | undefined, onDeleted: () => void): void {
  const tell = useEffectEvent(onDeleted);
  const deleted = !!campaign?.deleted;
  useEffect(() => {
    if (deleted) tell();
  }, [deleted]);
}
