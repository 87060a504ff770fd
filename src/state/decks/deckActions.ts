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
import { getAllDecks, getDeck, makeLatestDeckSelector } from '../store/deckSelectors';

/** Changes of whole decks: made, saved, upgraded, deleted. */

/** What to save; a field that is left out stays as it is. */
export type DeckChangeSet = Partial<Omit<SavedDeckValues, 'sideSlots'>> & { side?: Slots };

/** A deck of the deck website changes there first. */
function requireLocal({ local }: Pick<Deck, 'local'>): void {
  if (!local) throw new Error('This deck lives on the deck website');
}

function changedDeck(deck: Deck, changes: DeckChangeSet): Deck {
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
  const texts = { name: name || deck.name, tabooSetId, meta, description, tags };
  return updateLocalDeck(deck, { ...values, ...texts }, new Date());
}

/** `isWrite`: the changes are the deck's whole working copy, which starts again from what is stored. */
const saveDeckChanges =
  (deck: Deck, changes: DeckChangeSet, isWrite = false): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    requireLocal(deck);
    const saved = changedDeck(deck, changes);
    dispatch({ type: 'UPDATE_DECK', id: getDeckId(saved), deck: saved, isWrite });
    return saved;
  };

const addDeck = (deck: Deck) => ({ type: 'NEW_DECK_AVAILABLE', id: getDeckId(deck), deck }) as const;

const saveNewDeck =
  (values: NewDeckValues): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    const deck = newLocalDeck(values, { uuid: newId(), now: new Date() });
    dispatch(addDeck(deck));
    return deck;
  };

/** A copy without the tags, the experience and the other versions. */
const saveClonedDeck =
  (source: Deck, name: string): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    const values: NewDeckValues = {
      name,
      investigatorCode: source.investigator_code,
      slots: source.slots ?? {},
      tabooSetId: source.taboo_id,
      meta: source.meta,
      problem: source.problem,
      description: source.description_md,
    };
    const copy = newLocalDeck(values, { uuid: newId(), now: new Date() });
    const { ignoreDeckLimitSlots, sideSlots } = source;
    const deck = changedDeck(copy, { ignoreDeckLimitSlots, side: sideSlots });
    dispatch(addDeck(deck));
    return deck;
  };

/** The next version of a deck, with the exiled copies of each card taken out. */
const saveDeckUpgrade =
  (deck: Deck, xp: number, exileCounts: Slots): Thunk<Promise<Deck>> =>
  async (dispatch, getState) => {
    requireLocal(deck);
    // a second next version would fork the chain
    if ((getDeck(getAllDecks(getState()), getDeckId(deck)) ?? deck).nextDeckId) {
      throw new Error(translate`This deck has already been upgraded. Open its latest version to go on.`);
    }
    const exiled = Object.entries(exileCounts).flatMap(([code, count]) => Array<string>(Math.max(count, 0)).fill(code));
    const versions = upgradeLocalDeck(deck, xp, exiled, { uuid: newId(), now: new Date() });
    dispatch({ type: 'UPDATE_DECK', id: getDeckId(deck), deck: versions.deck });
    dispatch(addDeck(versions.upgradedDeck));
    return versions.upgradedDeck;
  };

/** All versions are also those after the given one. */
const deleteDeck =
  (id: DeckId, deleteAllVersions: boolean): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    requireLocal(id);
    const latest = deleteAllVersions ? makeLatestDeckSelector()(getState(), id) : undefined;
    dispatch({ type: 'DELETE_DECK', id: latest ?? id, deleteAllVersions });
  };

export const deckActions = { saveDeckChanges, saveNewDeck, saveClonedDeck, saveDeckUpgrade, deleteDeck };
