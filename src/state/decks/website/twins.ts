import { sameContent } from '@/deck/edits';
import { type Deck, getDeckId } from '@/model/deck';
import { DeckSite } from '@/sync/deckSite/client';
import type { Thunk } from '../../store/createStore';

const MINUTE = 60_000;

/**
 * The user's other device may have uploaded the same deck a moment ago. Of two that are equal in everything, the first
 * one stays, and both devices go on with it.
 */
export const firstOfTwins =
  (uploaded: Deck): Thunk<Promise<Deck>> =>
  async (_dispatch, getState) => {
    const { id = 0, investigator_code, date_creation } = uploaded;
    const known = getState().decks.all;
    const isTwin = (deck: Deck) =>
      !!deck.id &&
      deck.id < id &&
      // equal decks that were listed here beside the local one are two for the user as well
      !known[getDeckId(deck).uuid] &&
      !deck.previousDeckId &&
      !deck.nextDeckId &&
      Date.parse(date_creation) - Date.parse(deck.date_creation) < MINUTE &&
      deck.investigator_code === investigator_code &&
      sameContent(deck, uploaded);
    const logged = (error: unknown) => console.log('A deck may be on VodarozER twice', error);
    const site = new DeckSite();
    const list = await site.decks().catch(logged);
    const twin = list && !list.cacheHit && list.decks.find(isTwin);
    if (!twin) return uploaded;
    await site.deleteDeck(id, false).catch(logged);
    return twin;
  };
