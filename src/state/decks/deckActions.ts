import { translate } from '@/content/i18n/translate';
import {
  type NewDeckValues,
  newLocalDeck,
  type SavedDeckValues,
  updateLocalDeck,
  upgradeLocalDeck,
} from '@/deck/localDeck';
import { type Deck, type DeckId, getDeckId, type Slots } from '@/model/deck';
import { newId } from '@/platform/crypto';
import type { Thunk } from '../store/createStore';
import { getAllDecks, getDeck } from '../store/deckSelectors';
import { onWebsite } from './onWebsite';
import { addDeck, addUpgrade, removeDeck, updateDeck, withCopies } from './storeChanges';

/** Changes of whole decks: made, saved, upgraded, deleted. A deck of the deck website changes there first. */

/** What to save; a field that is left out stays as it is. */
type DeckChangeSet = Partial<Omit<SavedDeckValues, 'sideSlots'>> & { side?: Slots };

function changedValues(deck: Deck, changes: DeckChangeSet): SavedDeckValues {
  const {
    name,
    slots = deck.slots ?? {},
    ignoreDeckLimitSlots = deck.ignoreDeckLimitSlots ?? {},
    side = deck.sideSlots ?? {},
    problem = deck.problem ?? '',
    spentXp = deck.spentXp ?? 0,
    xpAdjustment = deck.xp_adjustment ?? 0,
    tabooSetId = deck.taboo_id,
    meta = deck.meta,
    description = deck.description_md,
    tags = deck.tags,
  } = changes;
  const values = { slots, ignoreDeckLimitSlots, sideSlots: side, problem, spentXp, xpAdjustment };
  return { ...values, name: name || deck.name, tabooSetId, meta, description, tags };
}

/** `isWrite`: the changes are the deck's whole working copy, which starts again from what is stored. */
function saveDeckChanges(deck: Deck, changes: DeckChangeSet, isWrite = false): Thunk<Promise<Deck>> {
  const values = changedValues(deck, changes);
  return deck.local
    ? updateDeck(updateLocalDeck(deck, values, new Date()), isWrite, deck)
    : onWebsite((website) => website.saveDeck(deck, values, isWrite));
}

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

const saveClonedDeck =
  (source: Deck, name: string, local = true): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    const values = copiedValues(source, name);
    if (!local) return dispatch(onWebsite((website) => website.cloneDeck(values)));
    const now = new Date();
    const deck = updateLocalDeck(newLocalDeck(values, { uuid: newId(), now }), values, now);
    dispatch(addDeck(deck));
    return deck;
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
    return dispatch(
      withCopies(id, (copies) => {
        const uploaded = deck.local ? copies?.uploaded(id) : undefined;
        // a second next version would fork the chain
        if ((uploaded ?? getDeck(getAllDecks(getState()), id) ?? deck).nextDeckId || deck.nextDeckId) {
          throw new Error(translate`This deck has already been upgraded. Open its latest version to go on.`);
        }
        return deck.local
          ? dispatch(addUpgrade(upgradeLocalDeck(deck, xp, exiled, { uuid: newId(), now: new Date() }), copies))
          : dispatch(onWebsite((website) => website.upgradeDeck(deck, xp, exiled)));
      }),
    );
  };

const deleteDeck = (id: DeckId, allVersions: boolean): Thunk<Promise<void>> =>
  id.local ? removeDeck(id, allVersions) : onWebsite((website) => website.deleteDeck(id, allVersions));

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
  uploadLocalDeck,
  saveDeckUpgrade,
  deleteDeck,
  fetchPrivateDeck,
  clearDecks,
};
