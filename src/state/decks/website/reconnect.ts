import type { Campaign } from '@/model/campaign';
import { type DeckId, getDeckId } from '@/model/deck';
import type { Thunk } from '../../store/createStore';
import { getAllDecks, getDeck, latestDecks } from '../../store/deckSelectors';

/** A sign-out takes the user's decks out of their campaigns, and the next sign-in of the same user puts them back. */

/** The campaigns remember whose decks they lose. */
export const forgetUser = (): Thunk => (dispatch, getState) => {
  const investigators = Object.entries(getState().decks.all).map(([uuid, deck]) => [uuid, deck.investigator_code]);
  dispatch({ type: 'VODAROZER_LOGOUT', investigators: Object.fromEntries(investigators) });
};

/** Answers what the campaign takes back. It `misses` no deck for an investigator who has got another one meanwhile. */
const reconnect =
  ({ uuid, signedOutDeckIds = [] }: Campaign, misses: (investigator: string) => boolean): Thunk<DeckId[]> =>
  (dispatch, getState) => {
    const all = getAllDecks(getState());
    const found = signedOutDeckIds.filter((id) => getDeck(all, id));
    const missed = found.flatMap((id) => getDeck(all, id) ?? []).filter((deck) => misses(deck.investigator_code));
    const deckIds = missed.map(getDeckId);
    if (found.length) dispatch({ type: 'RECONNECT_DECKS', id: { campaignId: uuid }, found, deckIds });
    return deckIds;
  };

export const reconnectCampaigns = (): Thunk => (dispatch, getState) => {
  for (const campaign of Object.values(getState().campaigns_2.all)) {
    const decks = latestDecks(getAllDecks(getState()), campaign.deckIds ?? []);
    const misses = (investigator: string) => !decks.some((deck) => deck.investigator_code === investigator);
    if (!campaign.serverId) dispatch(reconnect(campaign, misses));
  }
};

/** Those that were uploaded while the user was signed out went up without these decks. */
export const reconnectUploadedCampaigns = (): Thunk<Promise<void>> => async (dispatch, getState, sessions) => {
  const connection = sessions.connection();
  const all = getAllDecks(getState());
  // decks that were deleted meanwhile, or are another user's, would have the campaigns asked for each time
  const waiting = Object.values(getState().campaigns_2.all).filter(
    ({ serverId, signedOutDeckIds }) => serverId && signedOutDeckIds?.some((id) => getDeck(all, id)),
  );
  if (!connection || !waiting.length) return;
  // other devices may have changed who takes part
  await connection.fetch('getMyCampaigns', { userId: connection.userId });
  for (const campaign of waiting) {
    const { serverId = 0 } = campaign;
    // not for a friend who has signed in on this device
    const row = connection.views
      .campaignRows()
      .find(({ id, owner_id }) => id === serverId && owner_id === connection.userId);
    const misses = (code: string) =>
      !!row?.investigators.some(({ investigator }) => investigator === code) &&
      !row.latest_decks.some(({ deck }) => deck?.investigator === code);
    if (!row) continue;
    for (const id of dispatch(reconnect(campaign, misses))) void connection.decks.uploadCampaignDeck(serverId, id);
  }
};
