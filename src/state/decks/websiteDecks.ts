import { useEffect, useRef, useState } from 'react';
import type { Deck, DeckId } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { networkStatus } from '@/platform/network';
import { useAuth } from '../account/AuthContext';
import { failureText } from '../failures';
import type { Thunk } from '../store/createStore';
import { getMyDecksState } from '../store/deckSelectors';
import { useBoundActions } from '../useBoundActions';
import { useDeck, useDeckActions } from './decks';
import { onWebsite } from './onWebsite';

/** Keeps the device's copies of the deck website's decks fresh. */

const FRESH_FOR = 600_000;

/** `cacheOk`: a list that came a short while ago will do. */
const refreshWebsiteDecks =
  (cacheOk: boolean): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { myDecks, myDecksUpdated, error } = getMyDecksState(getState());
    // in either direction: the clock may have been ahead
    const age = Math.abs(Date.now() - (myDecksUpdated?.getTime() ?? 0));
    const fresh = !error && myDecks.length > 0 && age <= FRESH_FOR;
    if (!getState().signedIn.status || (cacheOk && fresh)) return;
    await dispatch(onWebsite(({ refreshMyDecks }) => refreshMyDecks())).catch((failure: unknown) =>
      dispatch({ type: 'MY_DECKS_ERROR', error: failureText(failure) }),
    );
  };

/** For a user who comes back to the app, maybe from the website or another device. */
export const refreshOnReturn = (): Thunk<Promise<void>> => async (dispatch) => {
  // offline, it would only bring up an error
  if ((await networkStatus()).isConnected) await dispatch(refreshWebsiteDecks(false));
};

const refreshActions = { refreshWebsiteDecks };

export const useWebsiteRefresh = () => useBoundActions(refreshActions).refreshWebsiteDecks;

const onlyOnWebsite = (id: DeckId | undefined): id is DeckId => !!id && !id.local && !id.serverId;

/** Also loads what the device lacks of a website's deck. `gone`: it was deleted there, not just out of reach. */
export function useDeckWithFetch(id: DeckId): [deck: LatestDeckModel | undefined, gone: boolean] {
  const deck = useDeck(id);
  const { fetchPrivateDeck } = useDeckActions();
  const [existed, setExisted] = useState(false);
  if (deck && !existed) setExisted(true);
  const [missing] = useState(!deck && onlyOnWebsite(id) ? id : undefined);
  useEffect(() => {
    if (missing) void fetchPrivateDeck(missing).then((gone) => gone && setExisted(true));
  }, [missing, fetchPrivateDeck]);

  const previous = deck && !deck.deck.local && !deck.previousDeck ? deck.deck.previousDeckId : undefined;
  useEffect(() => {
    if (onlyOnWebsite(previous)) void fetchPrivateDeck(previous);
  }, [previous, fetchPrivateDeck]);
  return [deck, existed && !deck && onlyOnWebsite(id)];
}

/** Loads the user's own website decks among these anew, each once: they may have been changed there. */
export function useReloadedDecks(ids: readonly DeckId[]): void {
  const { vodarozErUser } = useAuth();
  const { fetchPrivateDeck } = useDeckActions();
  const asked = useRef(new Set<string>()).current;
  useEffect(() => {
    for (const id of ids) {
      if (id.local || !vodarozErUser || id.vodarozer_user !== vodarozErUser || asked.has(id.uuid)) continue;
      asked.add(id.uuid);
      void fetchPrivateDeck(id);
    }
  });
}

/** A website's deck can be changed only while its user is signed in there. */
export function useOwnsDeck(deck: Deck | undefined): boolean {
  const { vodarozEr, vodarozErUser } = useAuth();
  return !!deck?.local || (vodarozEr && (!vodarozErUser || deck?.user_id === vodarozErUser));
}
