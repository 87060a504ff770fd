import { shallowEqual } from 'react-redux';
import { errorMessage } from '@/model/errorMessage';
import { withoutLoops } from '@/sync/deckSite/cleanDeck';
import { DeckSite } from '@/sync/deckSite/client';
import type { Thunk } from '../../store/createStore';
import { getVodarozErDecks } from '../../store/deckSelectors';
import { moveCampaignCopies } from './campaignCopies';
import { forgetUser, reconnectCampaigns, reconnectUploadedCampaigns } from './reconnect';

/** Only after an answer of the website: the stored list may lack what another device has put into a campaign. */
const syncCampaigns = (): Thunk<Promise<void>> => async (dispatch, getState, sessions) => {
  try {
    await dispatch(moveCampaignCopies());
    // After "Clear cache" the store has no whole list, and what it lacks would leave the campaigns.
    const listed = () => (getState().decks.dateUpdated ? getVodarozErDecks(getState())[0] : []);
    await sessions.connection()?.syncCampaignDecksFromVodarozER(listed);
    await dispatch(reconnectUploadedCampaigns());
  } catch (error) {
    console.log('Could not sync decks at the moment', error);
  }
};

/** A failure stands in the store afterwards, and leaves the stored decks alone. `whole`: even if nothing changed. */
export const refreshMyDecks =
  (whole = false): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().decks.refreshing && !whole) return;
    dispatch({ type: 'MY_DECKS_START_REFRESH' });
    const stored = () => getVodarozErDecks(getState())[0];
    const signedOut = () => !getState().signedIn.status;
    try {
      const before = stored();
      const list = await new DeckSite().decks(before.length && !whole ? getState().decks.lastModified : undefined);
      if (signedOut()) return;
      // The list may be older than a write that ended meanwhile, and would undo it.
      if (!shallowEqual(before, stored())) return await dispatch(refreshMyDecks(true));
      const timestamp = new Date();
      if (list.cacheHit) dispatch({ type: 'MY_DECKS_CACHE_HIT', timestamp });
      else {
        const read = new Set(list.decks.map(({ id }) => id));
        const unreadable = before.filter(({ id = 0 }) => list.ids.has(id) && !read.has(id));
        const decks = withoutLoops([...list.decks, ...unreadable]);
        const { vodarozErUser } = getState().decks;
        if (vodarozErUser && decks.every(({ user_id }) => user_id !== vodarozErUser)) {
          // somebody else has signed in over the last user
          dispatch(forgetUser());
          dispatch({ type: 'VODAROZER_LOGIN' });
        }
        dispatch({ type: 'SET_MY_DECKS', decks, lastModified: list.lastModified, timestamp });
      }
      dispatch(reconnectCampaigns());
    } catch (failure) {
      const error = errorMessage(failure);
      console.log(`ERROR: ${error}`);
      if (!signedOut()) dispatch({ type: 'MY_DECKS_ERROR', error });
      return;
    }
    await dispatch(syncCampaigns());
  };
