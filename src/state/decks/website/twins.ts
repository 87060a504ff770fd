import { sameContent } from '@/deck/edits';
import { type Deck, getDeckId } from '@/model/deck';
import { DeckSite, settle } from '@/sync/deckSite/client';
import type { Thunk } from '../../store/createStore';
import { removeDeck } from '../storeChanges';

/** Decks that the website has got twice, though the user wants one. */

const MINUTE = 60_000;

const madeTogether = (a: Deck, b: Deck) =>
  Math.abs(Date.parse(a.date_creation) - Date.parse(b.date_creation)) < MINUTE &&
  a.investigator_code === b.investigator_code &&
  a.name === b.name &&
  !a.previousDeckId &&
  !a.nextDeckId;

const logged = (error: unknown) => console.log('A deck may be on VodarozER twice', error);

/** How often to look again at a deck that the other device is still filling. */
const LOOKS = 4;

/**
 * The user's other device may have uploaded the same deck a moment ago. Of two that are equal in everything, the first
 * one stays, and both devices go on with it.
 */
export const firstOfTwins =
  (uploaded: Deck): Thunk<Promise<Deck>> =>
  async (_dispatch, getState) => {
    const { id = 0 } = uploaded;
    // equal decks that were listed here beside the local one are two for the user as well
    const known = getState().decks.all;
    const site = new DeckSite();
    for (let look = 1; look <= LOOKS; look++) {
      const list = await site.decks().catch(logged);
      if (!list || list.cacheHit) break;
      const earlier = list.decks.filter(
        (deck) => !!deck.id && deck.id < id && !known[getDeckId(deck).uuid] && madeTogether(deck, uploaded),
      );
      const twin = earlier.find((deck) => sameContent(deck, uploaded));
      if (twin) {
        await site.deleteDeck(id, false).catch(logged);
        return twin;
      }
      if (!earlier.length) break;
      await settle();
    }
    return uploaded;
  };

const isUntouched = ({ slots, date_creation, date_update }: Deck) =>
  !Object.keys(slots).length && date_update === date_creation;

/**
 * Browsers repeat a request by themselves when its connection breaks before the answer, so that the website may have
 * made a second, empty deck. `known`: the decks from before.
 */
export const removeRepeats =
  (made: Deck, known: readonly number[]): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const site = new DeckSite();
    const findRepeats = async () => {
      const list = await site.decks();
      if (list.cacheHit) return [];
      return list.decks.filter(
        (deck) => deck.id !== made.id && !known.includes(deck.id ?? 0) && isUntouched(deck) && madeTogether(deck, made),
      );
    };
    try {
      if (!(await findRepeats()).length) return;
      // another device may just have made one, and be slow to fill it
      await new Promise((done) => setTimeout(done, MINUTE));
      for (const repeat of await findRepeats()) {
        const id = getDeckId(repeat);
        // its user may have begun to fill it
        if (getState().deckEdits.edits[id.uuid]) continue;
        await site.deleteDeck(repeat.id ?? 0, false);
        await dispatch(removeDeck(id, false));
      }
    } catch (error) {
      logged(error);
    }
  };
