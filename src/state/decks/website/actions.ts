import { translate } from '@/content/i18n/translate';
import { lastArrived, sameContent } from '@/deck/edits';
import { type NewDeckValues, type SavedDeckValues, valuesOf } from '@/deck/localDeck';
import { type Deck, type DeckId, getDeckId } from '@/model/deck';
import { mergeDeck } from '@/model/mergeDeck';
import { failedWith, NOT_FOUND, WebsiteError } from '@/model/websiteErrors';
import { withoutLoops } from '@/sync/deckSite/cleanDeck';
import { DeckSite, settle, upgradeName } from '@/sync/deckSite/client';
import { Refused, type UnfinishedDecks } from '@/sync/deckSite/makeOnce';
import { reportFailure } from '../../failures';
import type { AppDispatch, Thunk } from '../../store/createStore';
import {
  getAllDecks,
  getDeck,
  getDeckEdits,
  getVodarozErDecks,
  makeLatestDeckSelector,
} from '../../store/deckSelectors';
import { DeckMovedOn } from '../movedOn';
import { addDeck, addUpgrade, removeDeck, updateDeck, withCopies } from '../storeChanges';
import { moveCampaignCopies } from './campaignCopies';
import { refreshMyDecks } from './refresh';
import { handleAuthErrors } from './signIn';
import { firstOfTwins, removeRepeats } from './twins';

/** Everything that the app does on the deck website. The store changes only after the website has. */

export { refreshMyDecks } from './refresh';
export { login, logout } from './signIn';

/** For what the user is waiting for: without a token they are asked what to do. */
const site = (dispatch: AppDispatch) => new DeckSite(() => dispatch(handleAuthErrors()));

const idOf = ({ id = 0 }: Pick<DeckId, 'id'>) => id;

const unfinishedDecks =
  (): Thunk<UnfinishedDecks> =>
  (dispatch, getState): UnfinishedDecks => ({
    get: (name) => getState().decks.unfinished?.[name],
    set: (name, unfinished) => dispatch({ type: 'SET_UNFINISHED_DECK', name, unfinished }),
  });

/**
 * A refused write tells that the device's list is old: it is asked for at once, and may tell why. A next version that
 * the device itself has `begun` is no reason.
 */
const explained =
  <T>(id: DeckId, write: Promise<T>, begun = () => false): Thunk<Promise<T>> =>
  (dispatch, getState) =>
    write.catch(async (error: unknown) => {
      const isRefusal = [WebsiteError, Refused, DeckMovedOn].some((kind) => error instanceof kind);
      if (!isRefusal) throw error;
      await dispatch(refreshMyDecks(true));
      const state = getState();
      if (state.decks.error) throw error;
      const deck = getDeck(getAllDecks(state), id);
      if (deck && (!deck.nextDeckId || begun())) throw error;
      throw new DeckMovedOn(deck && (makeLatestDeckSelector()(state, id) ?? deck.nextDeckId));
    });

/** A save without an answer is remembered by the working copy that it came from. */
const sendSave =
  (id: DeckId, deck: Deck, mine: Deck): Thunk<Promise<Deck>> =>
  async (dispatch, getState) => {
    const before = getDeckEdits(getState(), id)?.unanswered ?? [];
    const remember = (unanswered: readonly Deck[]) =>
      dispatch({ type: 'UPDATE_DECK_EDIT', id, updates: { unanswered } });
    remember([...before, mine]);
    return site(dispatch)
      .saveDeck(idOf(id), valuesOf(deck))
      .catch((error: unknown) => {
        if (error instanceof Refused) remember(before);
        throw error;
      });
  };

/** The website takes whole records, so what was changed there or on another device since `from` is brought in first. */
export const saveDeck =
  (id: DeckId, { from, mine }: { from: Deck; mine: Deck }, isWrite: boolean): Thunk<Promise<Deck>> =>
  async (dispatch, getState) => {
    const merge = async () => {
      const newest = await site(dispatch).loadDeck(idOf(id));
      // it might take the save, into a version that nobody looks at
      if (newest.nextDeckId && !from.nextDeckId) throw new DeckMovedOn(newest.nextDeckId);
      const { unanswered = [] } = (isWrite && getDeckEdits(getState(), id)) || {};
      const sent = mergeDeck(lastArrived([from, ...unanswered], newest), mine, newest);
      const send = (deck: Deck) =>
        isWrite ? dispatch(sendSave(id, deck, mine)) : site(dispatch).saveDeck(idOf(id), valuesOf(deck));
      const saved = await send(sent);
      // another device may have loaded the deck before this save, and stored its own over it
      const both = mergeDeck(newest, saved, sent);
      return sameContent(both, saved) ? saved : send(both);
    };
    return dispatch(updateDeck(await dispatch(explained(id, merge())), isWrite));
  };

/** `name`: what the deck is called while it is unfinished, unless that follows from what is asked for. */
const create =
  (values: NewDeckValues, later?: Pick<SavedDeckValues, 'sideSlots' | 'tags'>, name?: string): Thunk<Promise<Deck>> =>
  async (dispatch, getState) => {
    const known = getVodarozErDecks(getState())[0].map(idOf);
    const { investigatorCode } = values;
    const asked = name ?? JSON.stringify([investigatorCode, values]);
    const unfinished = dispatch(unfinishedDecks());
    const made = await site(dispatch).newCustomDeck(asked, unfinished, known, investigatorCode, values, later);
    void dispatch(removeRepeats(made, known));
    return made;
  };

export const newDeck =
  (values: NewDeckValues): Thunk<Promise<Deck>> =>
  async (dispatch) =>
    dispatch(addDeck(await dispatch(create(values)))).deck;

type CopiedValues = SavedDeckValues & NewDeckValues;

const copy = ({ sideSlots, tags, ...values }: CopiedValues, name?: string) => create(values, { sideSlots, tags }, name);

export const cloneDeck =
  (values: CopiedValues): Thunk<Promise<Deck>> =>
  async (dispatch) =>
    dispatch(addDeck(await dispatch(copy(values)))).deck;

export const uploadDeck =
  (localId: DeckId, values: CopiedValues): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    const deck = await dispatch(firstOfTwins(await dispatch(copy(values, localId.uuid))));
    dispatch({ type: 'REPLACE_LOCAL_DECK', localId, id: getDeckId(deck), deck });
    await dispatch(moveCampaignCopies()).catch((error: unknown) => {
      console.log('The campaigns were not told of an uploaded deck', error);
      reportFailure({
        message: translate`The deck is on VodarozER now, but its shared campaigns could not be told. They will follow the next time your decks are refreshed.`,
      });
    });
    return deck;
  };

export const upgradeDeck =
  (old: Deck, xp: number, exiled: string[]): Thunk<Promise<Deck>> =>
  async (dispatch, getState) => {
    const asked = [idOf(old), xp, exiled.join(',')] as const;
    const begun = () => !!getState().decks.unfinished?.[upgradeName(...asked)];
    const next = () => !begun() && (getDeck(getAllDecks(getState()), getDeckId(old)) ?? old).nextDeckId;
    // another device may have deleted it
    if (next()) await dispatch(refreshMyDecks(true));
    const by = next();
    // a second next version would fork the chain
    if (by) throw new DeckMovedOn(by);
    const upgrade = site(dispatch).upgradeDeck(dispatch(unfinishedDecks()), ...asked);
    const { deck, upgradedDeck } = await dispatch(explained(getDeckId(old), upgrade, begun));
    const versions = { deck: { ...deck, scenarioCount: old.scenarioCount }, upgradedDeck };
    await dispatch(withCopies(getDeckId(deck), (copies) => dispatch(addUpgrade(versions, copies))));
    await settle();
    return upgradedDeck;
  };

export const deleteDeck =
  (id: DeckId, allVersions: boolean): Thunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await site(dispatch).deleteDeck(idOf(id), allVersions);
    } catch (error) {
      // deleted on the website already, or by an earlier try whose answer was lost
      if (!failedWith(error, NOT_FOUND) || !(await isGone(id).catch(() => false))) throw error;
    }
    await dispatch(removeDeck(id, allVersions));
  };

/** "Not Found" may be any fault of the website, so only the whole list of the deck's own user can tell. */
async function isGone(id: DeckId): Promise<boolean> {
  const list = await new DeckSite().decks();
  if (list.cacheHit || list.ids.has(idOf(id))) return false;
  return !id.vodarozer_user || list.decks.every(({ user_id }) => user_id === id.vodarozer_user);
}

/** Answers whether the deck is gone. */
export const fetchPrivateDeck =
  (id: DeckId): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const stored = () => getDeck(getAllDecks(getState()), id);
    const before = stored();
    try {
      const loaded = await new DeckSite().loadDeck(idOf(id));
      // a save, a deletion or a sign-out since then is newer than the answer
      if (stored() !== before || !getState().signedIn.status) return false;
      const [others] = getVodarozErDecks(getState());
      await dispatch(updateDeck(withoutLoops([...others, loaded]).at(-1) ?? loaded));
      // upgraded there: without its later versions, the deck would be missing from the list
      if (loaded.nextDeckId && !getDeck(getAllDecks(getState()), loaded.nextDeckId)) await dispatch(refreshMyDecks());
      return false;
    } catch (error) {
      if (!failedWith(error, NOT_FOUND) || !(await isGone(id))) throw error;
      await dispatch(removeDeck(id, false));
      return true;
    }
  };
