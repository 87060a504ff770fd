import { translate } from '@/content/i18n/translate';
import type { NewDeckValues, SavedDeckValues } from '@/deck/localDeck';
import { type Deck, type DeckId, getDeckId } from '@/model/deck';
import { failedWith, NOT_FOUND } from '@/model/websiteErrors';
import { withoutLoops } from '@/sync/deckSite/cleanDeck';
import { DeckSite, settle } from '@/sync/deckSite/client';
import { reportFailure } from '../../failures';
import type { AppDispatch, Thunk } from '../../store/createStore';
import { getAllDecks, getDeck, getVodarozErDecks } from '../../store/deckSelectors';
import { addDeck, addUpgrade, removeDeck, updateDeck, withCopies } from '../storeChanges';
import { moveCampaignCopies } from './campaignCopies';
import { refreshMyDecks } from './refresh';
import { handleAuthErrors } from './signIn';

/** Everything that the app does on the deck website. The store changes only after the website has. */

export { refreshMyDecks } from './refresh';
export { login, logout, verifyLogin } from './signIn';

/** For what the user is waiting for: without a token they are asked what to do. */
const site = (dispatch: AppDispatch) => new DeckSite(() => dispatch(handleAuthErrors()));

const idOf = ({ id = 0 }: Pick<DeckId, 'id'>) => id;

export const saveDeck =
  (deck: Deck, values: SavedDeckValues, isWrite: boolean): Thunk<Promise<Deck>> =>
  async (dispatch) =>
    dispatch(updateDeck(await site(dispatch).saveDeck(idOf(deck), values), isWrite));

const create =
  (values: NewDeckValues, later?: Partial<SavedDeckValues>): Thunk<Promise<Deck>> =>
  (dispatch, getState) => {
    const known = new Set(getVodarozErDecks(getState())[0].map(({ id }) => id));
    return site(dispatch).newCustomDeck(values.investigatorCode, values, known, later);
  };

export const newDeck =
  (values: NewDeckValues): Thunk<Promise<Deck>> =>
  async (dispatch) =>
    dispatch(addDeck(await dispatch(create(values)))).deck;

type CopiedValues = SavedDeckValues & NewDeckValues;

const copy = ({ sideSlots, tags, ...values }: CopiedValues) => create(values, { sideSlots, tags });

export const cloneDeck =
  (values: CopiedValues): Thunk<Promise<Deck>> =>
  async (dispatch) =>
    dispatch(addDeck(await dispatch(copy(values)))).deck;

export const uploadDeck =
  (localId: DeckId, values: CopiedValues): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    const deck = await dispatch(copy(values));
    dispatch({ type: 'REPLACE_LOCAL_DECK', localId, deck });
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
  async (dispatch) => {
    const { deck, upgradedDeck } = await site(dispatch).upgradeDeck(idOf(old), xp, exiled.join(','));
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
