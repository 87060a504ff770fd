/*
 * Measures a refresh that brings nothing new. One store saves the 500 decks, a second restores
 * them from the same storage, and the same list is then dispatched to it again. Besides the time,
 * it counts the rows that got another object and the deck records written, both with a limit of 0.
 */
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '@/state/store/createStore';
import { getDeckToCampaignMap, getMyDecksState } from '@/state/store/deckSelectors';
import { SAMPLE_DECKS } from '../../local-backend/website/sampleDecks';
import { cleanDeck, withoutLoops } from '../../src/sync/deckSite/cleanDeck';

/** The deck website lists 500 decks that the device has stored in an earlier run. */

const date = '2026-01-05T12:00:00+00:00';
/**
 * Chains of five: deck 2 links to 1 and 3, while decks 1 and 5 have null at their outer ends.
 */
const answer = JSON.stringify(
  Array.from({ length: 500 }, (_, i) => ({
    ...SAMPLE_DECKS[0],
    id: i + 1,
    user_id: 9,
    meta: '{}',
    xp_spent: null,
    date_creation: date,
    date_update: date,
    previous_deck: i % 5 ? i : null,
    next_deck: i % 5 < 4 ? i + 2 : null,
  })),
);

function listed() {
  // Parsing again makes new objects each time, so an unchanged row can't come from passing the
  // same deck twice.
  const decks = withoutLoops((JSON.parse(answer) as unknown[]).flatMap((deck) => cleanDeck(deck) ?? []));
  return { type: 'SET_MY_DECKS', decks, timestamp: new Date() } as const;
}

export default async function run() {
  const storage = memoryKeyValue();
  const earlier = createAppStore(storage);
  await earlier.persistor.restored;
  earlier.store.dispatch(listed());
  await earlier.persistor.flush();

  let written = 0;
  const { store, persistor } = createAppStore({
    ...storage,
    write(changes) {
      written += [...changes].filter(([key]) => key.includes('/all/')).length;
      return storage.write(changes);
    },
  });
  await persistor.restored;
  await persistor.flush();
  // Writes made while starting up don't count.
  written = 0;
  // a row is drawn again when its deck or the map of campaigns is another object
  const rows = () => [getMyDecksState(store.getState()).myDecks, getDeckToCampaignMap(store.getState())] as const;
  const [before, campaignsBefore] = rows();
  const started = performance.now();
  store.dispatch(listed());
  const [after, campaigns] = rows();
  const time = performance.now() - started;
  await persistor.flush();
  // If the map of campaigns is another object, every row counts as drawn again.
  const redrawn = after.filter((deck, i) => deck !== before[i] || campaigns !== campaignsBefore).length;
  return [
    { name: 'refresh of 500 unchanged website decks', value: time, unit: 'ms' },
    { name: 'rows that it draws again', value: redrawn, limit: 0, unit: 'rows' },
    { name: 'deck records that it writes', value: written, limit: 0, unit: 'records' },
  ];
}
