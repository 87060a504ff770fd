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
import type { Connection } from '../account/session';
import type { Thunk } from '../store/createStore';
import { getAllDecks, getDeck, getDeckUploadedCampaigns, makeLatestDeckSelector } from '../store/deckSelectors';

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

/**
 * Runs a change of a deck together with that of its copies in uploaded campaigns, in one step, so that both are stored
 * or neither. Only an uploaded deck that is changed right after the start has to wait for the session.
 */
const withCopies =
  <R>(id: DeckId, change: (copies: Connection['decks'] | undefined) => R): Thunk<Promise<R>> =>
  async (_dispatch, getState, sessions) => {
    if (!sessions.connection() && getDeckUploadedCampaigns(getState(), id)) await sessions.load();
    return change(sessions.connection()?.decks);
  };

/** `isWrite`: the changes are the deck's whole working copy, which starts again from what is stored. */
const saveDeckChanges =
  (deck: Deck, changes: DeckChangeSet, isWrite = false): Thunk<Promise<Deck>> =>
  async (dispatch) => {
    requireLocal(deck);
    const saved = changedDeck(deck, changes);
    return dispatch(
      withCopies(getDeckId(saved), (copies) => {
        dispatch({ type: 'UPDATE_DECK', id: getDeckId(saved), deck: saved, isWrite });
        copies?.saved(saved);
        return saved;
      }),
    );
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
    const id = getDeckId(deck);
    const exiled = Object.entries(exileCounts).flatMap(([code, count]) => Array<string>(Math.max(count, 0)).fill(code));
    return dispatch(
      withCopies(id, (copies) => {
        // a second next version would fork the chain
        if ((copies?.uploaded(id) ?? getDeck(getAllDecks(getState()), id) ?? deck).nextDeckId || deck.nextDeckId) {
          throw new Error(translate`This deck has already been upgraded. Open its latest version to go on.`);
        }
        const versions = upgradeLocalDeck(deck, xp, exiled, { uuid: newId(), now: new Date() });
        dispatch({ type: 'UPDATE_DECK', id, deck: versions.deck });
        dispatch(addDeck(versions.upgradedDeck));
        copies?.saved(versions.deck);
        // The earlier versions may be on another device, so this one's store can't count them.
        copies?.upgraded({ ...versions.upgradedDeck, scenarioCount: (deck.scenarioCount ?? 0) + 1 });
        return versions.upgradedDeck;
      }),
    );
  };

/** All versions are also those after the given one. */
const deleteDeck =
  (id: DeckId, deleteAllVersions: boolean): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    requireLocal(id);
    await dispatch(
      withCopies(id, (copies) => {
        const versions = deleteAllVersions ? (copies?.versionsOf(id).map(getDeckId) ?? []) : [];
        const latest = deleteAllVersions ? makeLatestDeckSelector()(getState(), id) : undefined;
        dispatch({ type: 'DELETE_DECK', id: latest ?? id, deleteAllVersions });
        // This device may have only some of an uploaded deck's versions, which would come back as decks of their own.
        for (const version of versions) dispatch({ type: 'DELETE_DECK', id: version, deleteAllVersions });
        copies?.deleted(id, deleteAllVersions);
      }),
    );
  };

export const deckActions = { saveDeckChanges, saveNewDeck, saveClonedDeck, saveDeckUpgrade, deleteDeck };
