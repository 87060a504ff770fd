import type { Thunk } from '../../store/createStore';
import { getAllDecks, getDeck, getDeckUploadedCampaigns } from '../../store/deckSelectors';

/** Has uploaded campaigns hold the website's decks in place of the local ones that they replaced. Can be repeated. */
export const moveCampaignCopies = (): Thunk<Promise<void>> => async (_dispatch, getState, sessions) => {
  for (const [uuid, id] of Object.entries(getState().decks.replacedLocalIds)) {
    const deck = getDeck(getAllDecks(getState()), id);
    if (!deck?.id || !getDeckUploadedCampaigns(getState(), { uuid, local: true })) continue;
    const connection = await sessions.load();
    await connection?.reportLocalDeckUpload(uuid, deck.id);
    // the report names neither the deck's user nor its content
    connection?.decks.saved(deck);
  }
};
