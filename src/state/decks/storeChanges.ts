import { type Deck, type DeckId, getDeckId } from '@/model/deck';
import type { Connection } from '../account/session';
import type { Thunk } from '../store/createStore';
import { getDeckUploadedCampaigns, makeLatestDeckSelector } from '../store/deckSelectors';

/** Brings a change of a deck into the store and into the uploaded campaigns that hold it, wherever the deck lives. */

/**
 * Runs a change of a deck together with that of its copies in uploaded campaigns, in one step, so that both are stored
 * or neither. Only an uploaded deck that is changed right after the start has to wait for the session.
 */
export const withCopies =
  <R>(id: DeckId, change: (copies: Connection['decks'] | undefined) => R): Thunk<Promise<R>> =>
  async (_dispatch, getState, sessions) => {
    if (!sessions.connection() && getDeckUploadedCampaigns(getState(), id)) await sessions.load();
    return change(sessions.connection()?.decks);
  };

/** The session catches up on these if one of the account's campaigns turns out to hold the deck. */
const noteUncopied = (from: Deck | undefined, ...versions: Deck[]) => {
  const uuids = versions.filter(({ local }) => local).map((deck) => getDeckId(deck).uuid);
  return { type: 'SET_DECKS_UNCOPIED', uuids, uncopied: true, from } as const;
};

export const addDeck = (deck: Deck) => ({ type: 'NEW_DECK_AVAILABLE', id: getDeckId(deck), deck }) as const;

/**
 * `from` is the record that the change started from. `isWrite`: the deck's whole working copy was saved, and starts
 * again from what is stored.
 */
export const updateDeck =
  (deck: Deck, isWrite = false, from?: Deck): Thunk<Promise<Deck>> =>
  (dispatch) =>
    dispatch(
      withCopies(getDeckId(deck), (copies) => {
        dispatch({ type: 'UPDATE_DECK', id: getDeckId(deck), deck, isWrite });
        if (!copies?.saved(deck, from)) dispatch(noteUncopied(from, deck));
        return deck;
      }),
    );

/** Within `withCopies`. */
export const addUpgrade =
  ({ deck, upgradedDeck }: { deck: Deck; upgradedDeck: Deck }, copies: Connection['decks'] | undefined): Thunk<Deck> =>
  (dispatch) => {
    dispatch({ type: 'UPDATE_DECK', id: getDeckId(deck), deck });
    dispatch(addDeck(upgradedDeck));
    const { nextDeckId: _, ...from } = deck;
    if (!copies?.saved(deck, from)) dispatch(noteUncopied(from, deck, upgradedDeck));
    // The earlier versions may be on another device, so this one's store can't count them.
    copies?.upgraded({ ...upgradedDeck, scenarioCount: (deck.scenarioCount ?? 0) + 1 }, from);
    return upgradedDeck;
  };

/** All versions are also those after the given one. */
export const removeDeck =
  (id: DeckId, deleteAllVersions: boolean): Thunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(
      withCopies(id, (copies) => {
        const versions = deleteAllVersions ? (copies?.versionsOf(id).map(getDeckId) ?? []) : [];
        const latest = deleteAllVersions ? makeLatestDeckSelector()(getState(), id) : undefined;
        dispatch({ type: 'DELETE_DECK', id: latest ?? id, deleteAllVersions });
        // This device may have only some of an uploaded deck's versions, which would come back as decks of their own.
        for (const version of versions) dispatch({ type: 'DELETE_DECK', id: version, deleteAllVersions });
        copies?.deleted(id, deleteAllVersions);
      }),
    );
