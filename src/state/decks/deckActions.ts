import { editedValues, getPendingEdits } from '@/deck/edits';
import {
  type NewDeckValues,
  newLocalDeck,
  type SavedDeckValues,
  savedLocalDeck,
  upgradeLocalDeck,
  valuesOf,
  withValues,
} from '@/deck/localDeck';
import { type Deck, type DeckId, getDeckId, type OpenDeckEdits, type Slots } from '@/model/deck';
import { mergeDeck } from '@/model/mergeDeck';
import { newId } from '@/platform/crypto';
import type { Thunk } from '../store/createStore';
import { getAllDecks, getDeck, getDeckEdits, makeLatestDeckSelector } from '../store/deckSelectors';
import { DeckMovedOn } from './movedOn';
import { onWebsite } from './onWebsite';
import { addDeck, addUpgrade, removeDeck, updateDeck, withCopies } from './storeChanges';

/** Changes of whole decks: made, saved, upgraded, deleted. A deck of the deck website changes there first. */

/** What to save; a field that is left out stays as it is, and so does the name for an empty one. */
type DeckChangeSet = Partial<SavedDeckValues>;

function changedValues(deck: Deck, changes: DeckChangeSet): SavedDeckValues {
  const given = Object.entries(changes).filter(([, value]) => value !== undefined);
  return { ...valuesOf(deck), ...Object.fromEntries(given), name: changes.name || deck.name };
}

/**
 * Lays the changes over the deck, whatever has become of it meanwhile. `startedFrom`: they are its whole working copy,
 * made from this record, which starts again from what is stored.
 */
const saveDeckChanges =
  (deck: Deck, changes: DeckChangeSet, startedFrom?: Deck): Thunk<Promise<Deck>> =>
  async (dispatch, getState) => {
    const from = startedFrom ?? deck;
    if (deck.nextDeckId && !from.nextDeckId) {
      throw new DeckMovedOn(makeLatestDeckSelector()(getState(), getDeckId(deck)) ?? deck.nextDeckId);
    }
    const mine = withValues(from, changedValues(from, changes));
    return dispatch(
      deck.local
        ? updateDeck(savedLocalDeck(mergeDeck(from, mine, deck), new Date()), !!startedFrom, deck)
        : onWebsite((website) => website.saveDeck(getDeckId(deck), { from, mine }, !!startedFrom)),
    );
  };

const saveNewDeck =
  (values: NewDeckValues, local = true): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    if (!local) return dispatch(onWebsite((website) => website.newDeck(values)));
    const deck = newLocalDeck(values, { uuid: newId(), now: new Date() });
    dispatch(addDeck(deck));
    return deck;
  };

/** Without the tags, the experience and the other versions. */
const copiedValues = (source: Deck, name: string): SavedDeckValues & NewDeckValues => ({
  ...changedValues(source, { name, spentXp: 0, xpAdjustment: 0 }),
  investigatorCode: source.investigator_code,
  tags: undefined,
});

const saveCopy =
  (values: SavedDeckValues & NewDeckValues, local: boolean): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    if (!local) return dispatch(onWebsite((website) => website.cloneDeck(values)));
    const now = new Date();
    const deck = savedLocalDeck(withValues(newLocalDeck(values, { uuid: newId(), now }), values), now);
    dispatch(addDeck(deck));
    return deck;
  };

const saveClonedDeck = (source: Deck, name: string, local = true) => saveCopy(copiedValues(source, name), local);

/** For a working copy whose deck can't be saved any more. */
const saveEditsAsNewDeck =
  (edits: OpenDeckEdits): Thunk<Promise<Deck>> =>
  (dispatch, getState) => {
    const edited = withValues(edits.saved, changedValues(edits.saved, editedValues(edits)));
    const values = { ...copiedValues(edited, edited.name), tags: edited.tags };
    return dispatch(saveCopy(values, !!edited.local || !getState().signedIn.status));
  };

/** A copy on the deck website takes the deck's place, on the device and in its campaigns. */
const uploadLocalDeck = (deck: Deck): Thunk<Promise<Deck>> =>
  onWebsite((website) => website.uploadDeck(getDeckId(deck), { ...copiedValues(deck, deck.name), tags: deck.tags }));

/** The next version of a deck, with the exiled copies of each card taken out. */
const saveDeckUpgrade =
  (deck: Deck, xp: number, exileCounts: Slots): Thunk<Promise<Deck>> =>
  async (dispatch, getState) => {
    const id = getDeckId(deck);
    const exiled = Object.entries(exileCounts).flatMap(([code, count]) => Array<string>(Math.max(count, 0)).fill(code));
    if (!deck.local) return dispatch(onWebsite((website) => website.upgradeDeck(deck, xp, exiled)));
    return dispatch(
      withCopies(id, (copies) => {
        const newest = copies?.uploaded(id) ?? getDeck(getAllDecks(getState()), id);
        // a second next version would fork the chain
        const next = newest?.nextDeckId ?? deck.nextDeckId;
        if (next) throw new DeckMovedOn(next);
        return dispatch(addUpgrade(upgradeLocalDeck(deck, xp, exiled, { uuid: newId(), now: new Date() }), copies));
      }),
    );
  };

const deleteDeck = (id: DeckId, allVersions: boolean): Thunk<Promise<void>> =>
  id.local ? removeDeck(id, allVersions) : onWebsite((website) => website.deleteDeck(id, allVersions));

/** Removes the newest version of a deck unless it was changed since `saved`; answers whether it is gone. */
const takeBackUpgrade =
  (id: DeckId, saved: string | undefined): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const deck = getDeck(getAllDecks(getState()), id);
    const open = getDeckEdits(getState(), id);
    if (!deck?.previousDeckId || deck.nextDeckId || deck.date_update !== saved) return false;
    if (open && getPendingEdits(open).hasPendingEdits) return false;
    return dispatch(deleteDeck(id, false)).then(
      () => true,
      (error: unknown) => {
        console.log(`The upgrade ${id.uuid} could not be taken back`, error);
        return false;
      },
    );
  };

/** Loads a deck of the deck website anew. Answers whether it is gone there; after a failure all stays as it is. */
const fetchPrivateDeck =
  (id: DeckId): Thunk<Promise<boolean>> =>
  (dispatch) =>
    dispatch(onWebsite((website) => website.fetchPrivateDeck(id))).catch((error: unknown) => {
      console.log(`Deck ${id.uuid} could not be loaded`, error);
      return false;
    });

/** Forgets the device's copies of the deck website's decks. */
const clearDecks = () => ({ type: 'CLEAR_DECKS' }) as const;

export const deckActions = {
  saveDeckChanges,
  saveNewDeck,
  saveClonedDeck,
  saveEditsAsNewDeck,
  uploadLocalDeck,
  saveDeckUpgrade,
  deleteDeck,
  takeBackUpgrade,
  fetchPrivateDeck,
  clearDecks,
};
