/*
 * Creates campaign records in the store and deletes them again. The creators draw fresh ids,
 * dispatch one action stamped with the current time and answer ids that hold just a campaignId,
 * without a server id. Deletion waits for the backend first if the campaign has a copy there or a
 * begun upload, and then clears the records one after the other. Decks are translated on the way
 * in by takeDecks, and their upload marks are cleared on the way out by removeLocalCampaign.
 */
import {
  type Campaign,
  type CampaignId,
  type CampaignLogTemplate,
  getCampaignId,
  halvesOf,
  type StandaloneId,
  type WeaknessSet,
} from '@/model/campaign';
import type { ChaosBag } from '@/model/chaosBag';
import type { CampaignDifficulty } from '@/model/cycles';
import type { DeckId } from '@/model/deck';
import { newId } from '@/platform/crypto';
import { connect } from '../account/session';
import { getServerId } from '../store/campaignSelectors';
import type { Thunk } from '../store/createStore';
import { getBaseDeckId, getChainIds } from '../store/deckSelectors';
import { useBoundActions } from '../useBoundActions';

/** Campaigns come and go on this device. Changes within one: `writer.ts`. */

interface NewParty {
  name: string;
  deckIds: DeckId[];
  investigatorIds: string[];
  weaknessSet: WeaknessSet;
}

interface NewCampaign extends NewParty {
  cycleCode: string;
  /** A guide asks for it later. */
  difficulty?: CampaignDifficulty;
  chaosBag: ChaosBag;
  campaignLog: CampaignLogTemplate;
  guided: boolean;
}

/** Stores the decks that only another device has. Answers the ids by which the campaign names them. */
const takeDecks =
  (deckIds: DeckId[]): Thunk<DeckId[]> =>
  (_, getState, sessions) =>
    deckIds.map((id) => {
      // The state is read anew after this call, so that a deck it has stored can be traced to its
      // first version. Without a connection the step is skipped.
      sessions.connection()?.decks.keepDeck(id);
      return getBaseDeckId(getState(), id);
    });

const newCampaign =
  (campaign: NewCampaign): Thunk<CampaignId> =>
  (dispatch) => {
    const uuid = newId();
    const deckIds = dispatch(takeDecks(campaign.deckIds));
    // deckIds has to stand after the spread, which carries the caller's own list: the later key
    // wins, so a deck handed in as version 3 is stored as version 1.
    dispatch({ type: 'NEW_CAMPAIGN', ...campaign, uuid, deckIds, now: new Date() });
    return { campaignId: uuid };
  };

const newStandalone =
  (standalone: NewParty & { standaloneId: StandaloneId }): Thunk<CampaignId> =>
  (dispatch) => {
    const uuid = newId();
    const deckIds = dispatch(takeDecks(standalone.deckIds));
    dispatch({ type: 'NEW_STANDALONE', ...standalone, uuid, deckIds, now: new Date() });
    return { campaignId: uuid };
  };

/**
 * Names one cycle for the pair and one for each half. There are no decks or investigators in it,
 * so takeDecks isn't needed here.
 */
interface NewLinkedCampaign {
  name: string;
  cycleCode: string;
  cycleCodeA: string;
  cycleCodeB: string;
  weaknessSet: WeaknessSet;
}

const newLinkedCampaign =
  (campaign: NewLinkedCampaign): Thunk<Record<'campaignId' | 'campaignIdA' | 'campaignIdB', CampaignId>> =>
  (dispatch) => {
    const [uuid, uuidA, uuidB] = [newId(), newId(), newId()];
    // One action carries all three ids, so the pair and its halves enter the store together.
    dispatch({ type: 'NEW_LINKED_CAMPAIGN', ...campaign, uuid, uuidA, uuidB, now: new Date() });
    return { campaignId: { campaignId: uuid }, campaignIdA: { campaignId: uuidA }, campaignIdB: { campaignId: uuidB } };
  };

/** Removes one record. Its decks stay, and forget that they were uploaded to it. */
export const removeLocalCampaign =
  (campaign: Campaign): Thunk =>
  (dispatch, getState) => {
    const id = getCampaignId(campaign);
    if (id.serverId) {
      // The campaign names one version of a deck, but the mark of an upload can sit on each
      // version. A deck held as version 1 with successors 2 and 3 therefore gives three actions.
      const versions = (campaign.deckIds ?? []).flatMap((deckId) => getChainIds(getState(), deckId));
      for (const deckId of versions) dispatch({ type: 'REMOVE_UPLOAD_DECK', deckId, campaignId: id });
    }
    dispatch({ type: 'DELETE_CAMPAIGN', id });
  };

/** A linked campaign goes with both halves. When the backend can't delete its copy, this fails and nothing goes. */
const deleteCampaign =
  (id: CampaignId): Thunk<Promise<void>> =>
  async (dispatch, getState, sessions) => {
    const { campaignId } = id;
    const serverId = getServerId(getState(), id);
    // An upload that was begun but not finished leaves no server id on the campaign; the record
    // then remembers the row and the user who began it. Its remote copy is deleted just when that
    // same user is connected, otherwise only the local records go.
    const begun = getState().campaigns_2.all[campaignId]?.unfinishedUpload;
    if (serverId) await (await dispatch(connect())).deleteRemoteCampaign(campaignId, serverId);
    else if (begun && begun.userId === sessions.connection()?.userId) {
      await sessions.connection()?.deleteRemoteCampaign(campaignId, begun.serverId);
    }
    // Read again, because the store can have changed during the wait. A campaign that is gone by
    // now ends the call quietly.
    const { all } = getState().campaigns_2;
    const campaign = all[campaignId];
    if (!campaign) return;
    // For a plain campaign, or a pair that has lost one half, halvesOf gives nothing and only the
    // record itself is removed; a half that is left then stays.
    for (const record of [...(halvesOf(campaign, all) ?? []), campaign]) dispatch(removeLocalCampaign(record));
  };

/** Drops the records without an id. */
const cleanBrokenCampaigns = () => ({ type: 'CLEAN_BROKEN_CAMPAIGNS' }) as const;

export const campaignActions = { newCampaign, newStandalone, newLinkedCampaign, deleteCampaign, cleanBrokenCampaigns };

export const useCampaignActions = () => useBoundActions(campaignActions);
