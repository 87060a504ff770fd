import equal from 'fast-deep-equal';
import { shallowEqual } from 'react-redux';
import type { UnfinishedDeck, UploadedDeck } from '@/model/actions';
import { type Deck, type DeckId, getDeckId } from '@/model/deck';
import { joinOverGaps } from '@/model/deckGaps';
import { sliceReducer, without, withoutNulls } from './sliceReducer';

/** A hand of cards to draft from. */
export interface DraftState {
  /** How many cards a hand offers. */
  size?: number;
  current?: string[];
}

/** Every deck version that the device knows: the user's own, and copies of those on the deck website. */
interface DecksState {
  /** By the `uuid` of the version's `DeckId`. */
  all: Record<string, Deck>;
  /** Local decks that their copy on the deck website replaced. */
  replacedLocalIds: Record<string, DeckId>;
  /** The user whose decks the deck website listed last. */
  vodarozErUser?: number;
  /** Milliseconds since 1970. */
  dateUpdated: number | null;
  refreshing: boolean;
  error: string | null;
  /** The deck website's time stamp of the list; without one the whole list is asked for. */
  lastModified?: string;
  /** What the account backend holds, by deck uuid. */
  syncedDecks?: Record<string, UploadedDeck>;
  /** Local versions that were changed while no uploaded campaign was known to hold them, such as signed out. */
  uncopied?: string[];
  /** What they were before. */
  uncopiedFrom?: Record<string, Deck>;
  /** By the uuid of the local deck that is uploaded, or by what was asked for. */
  unfinished?: Record<string, UnfinishedDeck>;
  draft: Record<string, DraftState>;
  /** For the extra deck. */
  extraDraft?: Record<string, DraftState>;
}

const INITIAL: DecksState = {
  all: {},
  replacedLocalIds: {},
  dateUpdated: null,
  refreshing: false,
  error: null,
  draft: {},
};

type DeckMap = Readonly<Record<string, Deck>>;

/** The versions before a deck, the latest first; a link back into the chain ends it. */
export function previousVersions(all: DeckMap, deck: Deck): Deck[] {
  const versions: Deck[] = [];
  let previous = deck.previousDeckId && all[deck.previousDeckId.uuid];
  while (previous && previous !== deck && !versions.includes(previous)) {
    versions.push(previous);
    previous = previous.previousDeckId && all[previous.previousDeckId.uuid];
  }
  return versions;
}

/** The number of steps back; a link to a version that isn't stored counts as one. */
function scenarioCount(all: DeckMap, deck: Deck): number {
  const versions = previousVersions(all, deck);
  const last = versions.at(-1) ?? deck;
  const linksOut = last.previousDeckId && !all[last.previousDeckId.uuid];
  return versions.length + (linksOut ? 1 : 0);
}

const counted = (all: DeckMap, deck: Deck): Deck => ({
  ...withoutNulls(deck),
  scenarioCount: scenarioCount(all, deck),
});

const byId = (decks: Deck[]): Record<string, Deck> =>
  Object.fromEntries(decks.map((deck) => [getDeckId(deck).uuid, deck]));

/** Adds decks, linked in any order. Unchanged ones stay the same object: they are neither written nor drawn again. */
function storeDecks(state: DecksState, kept: DeckMap, decks: Deck[]): Record<string, Deck> {
  const added = byId(decks);
  const all = { ...kept, ...added };
  for (const [uuid, deck] of Object.entries(added)) {
    const old = state.all[uuid];
    const next = counted(all, deck);
    all[uuid] = old && equal(next, old) ? old : next;
  }
  return shallowEqual(all, state.all) ? state.all : all;
}

/**
 * Only a version without a next one is listed. Where the next ones were lost, the link to them goes too, or the sound
 * versions before them would be out of reach. The deck website has its own still.
 */
export function withoutLostVersions(state: DecksState): DecksState {
  const isThere = (uuid: string) => Object.hasOwn(state.all, uuid);
  const isSound = ({ local, nextDeckId }: Deck) => !local || !nextDeckId || isThere(nextDeckId.uuid);
  if (Object.values(state.all).every(isSound)) return state;
  const mended = joinOverGaps(Object.values(state.all), isThere).map((deck) => {
    const { nextDeckId: _, ...latest } = deck;
    return isSound(deck) ? deck : latest;
  });
  return { ...state, all: byId(mended) };
}

const localDecks = (all: DeckMap) => Object.fromEntries(Object.entries(all).filter(([, deck]) => deck.local));

/**
 * What is known of uploaded campaigns stays: without it, they would miss the next change of a local deck, or that it is
 * on the deck website now. So do uploads that the same user may go on with.
 */
const withoutWebsite = ({
  all,
  replacedLocalIds,
  syncedDecks,
  uncopied,
  uncopiedFrom,
  unfinished,
}: DecksState): DecksState => ({
  ...INITIAL,
  all: localDecks(all),
  replacedLocalIds,
  syncedDecks,
  uncopied,
  uncopiedFrom,
  unfinished,
});

const DAY = 86_400_000;

/** Only an upload is taken up again after a long time. */
const lasting = ({ all, unfinished = {} }: DecksState) =>
  Object.entries(unfinished).filter(([name, { askedAt }]) => all[name] || askedAt > Date.now() - DAY);

const storeDeck = (state: DecksState, id: DeckId, deck: Deck): DecksState => {
  const next = counted(state.all, deck);
  if (equal(next, state.all[id.uuid])) return state;
  const all = { ...state.all, [id.uuid]: next };
  const { uuid = '' } = deck.previousDeckId ?? {};
  const previous = all[uuid];
  // Another device has upgraded that one. Without the link, the deck would be listed twice.
  if (previous && !previous.local && !previous.nextDeckId) all[uuid] = { ...previous, nextDeckId: id };
  return { ...state, all };
};

/** The packs to draft from have changed: hands that were offered are gone. */
const dropHands = (state: DecksState): DecksState => ({
  ...state,
  draft: Object.fromEntries(Object.entries(state.draft).map(([uuid, { size }]) => [uuid, { size }])),
});

const dropHandsOf = (state: DecksState, { uuid }: DeckId): DecksState => {
  const drop = <T extends Record<string, DraftState> | undefined>(drafts: T) =>
    drafts?.[uuid]?.current ? { ...drafts, [uuid]: { size: drafts[uuid].size } } : drafts;
  return { ...state, draft: drop(state.draft), extraDraft: drop(state.extraDraft) };
};

const setDraft = (state: DecksState, { uuid }: DeckId, mode: 'extra' | undefined, change: DraftState): DecksState => {
  const field = mode === 'extra' ? 'extraDraft' : 'draft';
  return { ...state, [field]: { ...state[field], [uuid]: { ...state[field]?.[uuid], ...change } } };
};

export const decks = sliceReducer<DecksState>(INITIAL, {
  NEW_DECK_AVAILABLE: (state, { id, deck }) => storeDeck(state, id, deck),
  UPDATE_DECK: (state, { id, deck }) => storeDeck(state, id, deck),
  DELETE_DECK: (state, { id, deleteAllVersions }) => {
    const deck = state.all[id.uuid];
    const previous = deck ? previousVersions(state.all, deck) : [];
    const removed = deleteAllVersions ? previous.map((version) => getDeckId(version).uuid) : [];
    const all = without(state.all, id.uuid, ...removed);
    const [before] = previous;
    if (before && !deleteAllVersions) {
      const { nextDeckId: _, ...latest } = before;
      all[getDeckId(before).uuid] = latest;
    }
    return { ...state, all, lastModified: undefined };
  },
  REPLACE_LOCAL_DECK: (state, { localId, id, deck }) => {
    const all = without(state.all, localId.uuid);
    return {
      ...state,
      all: deck ? { ...all, [id.uuid]: counted(state.all, deck) } : all,
      replacedLocalIds: { ...state.replacedLocalIds, [localId.uuid]: id },
    };
  },
  MY_DECKS_START_REFRESH: (state) => ({ ...state, refreshing: true, error: null }),
  MY_DECKS_CACHE_HIT: (state, { timestamp }) => ({
    ...state,
    refreshing: false,
    dateUpdated: timestamp.getTime(),
    error: null,
  }),
  MY_DECKS_ERROR: (state, { error }) => ({ ...state, refreshing: false, error, lastModified: undefined }),
  SET_UNFINISHED_DECK: (state, { name, unfinished }) => ({
    ...state,
    unfinished: { ...without(Object.fromEntries(lasting(state)), name), ...(unfinished && { [name]: unfinished }) },
  }),
  SET_MY_DECKS: (state, { decks: listed, timestamp, lastModified }) => ({
    ...state,
    all: storeDecks(state, localDecks(state.all), listed),
    vodarozErUser: listed.find((deck) => deck.user_id)?.user_id,
    dateUpdated: timestamp.getTime(),
    lastModified,
    refreshing: false,
    error: null,
  }),
  CLEAR_DECKS: (state) => ({ ...withoutWebsite(state), vodarozErUser: state.vodarozErUser }),
  VODAROZER_LOGOUT: withoutWebsite,

  SET_UPLOADED_DECKS: (state, { uploadedDecks }) => ({ ...state, syncedDecks: uploadedDecks }),
  SET_DECKS_UNCOPIED: (state, { uuids, uncopied, from }) => {
    const before = state.uncopied ?? [];
    const now = uncopied ? [...new Set([...before, ...uuids])] : before.filter((uuid) => !uuids.includes(uuid));
    if (now.length === before.length) return state;
    const [first = ''] = uuids;
    const bases = uncopied
      ? { ...state.uncopiedFrom, ...(from && !before.includes(first) && { [first]: from }) }
      : without(state.uncopiedFrom ?? {}, ...uuids);
    return { ...state, uncopied: now.filter((uuid) => state.all[uuid]), uncopiedFrom: bases };
  },
  REMOVE_UPLOAD_DECK: (state, { deckId, campaignId }) => {
    const entry = state.syncedDecks?.[deckId.uuid];
    const others = entry?.campaignId.filter((id) => id.serverId !== campaignId.serverId) ?? [];
    const syncedDecks = without(state.syncedDecks ?? {}, deckId.uuid);
    if (entry && others.length) syncedDecks[deckId.uuid] = { ...entry, campaignId: others };
    return { ...state, syncedDecks };
  },

  SET_CURRENT_DRAFT: (state, { id, mode, current }) => setDraft(state, id, mode, { current }),
  SET_CURRENT_DRAFT_SIZE: (state, { id, mode, size }) => setDraft(state, id, mode, { size }),
  CLEAR_CURRENT_DRAFT: (state, { id }) => dropHandsOf(state, id),
  // other choices may allow other cards
  UPDATE_DECK_EDIT: (state, { id, updates }) => (updates.meta ? dropHandsOf(state, id) : state),
  SET_PACK_DRAFT: dropHands,
  SYNC_IN_COLLECTION: dropHands,

  ENSURE_UUID: (state, { uuids }) => {
    const broken = Object.entries(state.all).filter(([, deck]) => deck.local && !deck.uuid);
    if (!broken.length) return state;
    const all = without(state.all, ...broken.map(([key]) => key));
    for (const [key, deck] of broken) {
      const uuid = uuids[key] ?? key;
      all[uuid] = { ...deck, uuid };
    }
    return { ...state, all };
  },
  RESTORE_COMPLEX_BACKUP: (state, { decks: restored }) => ({
    ...state,
    all: storeDecks(state, state.all, restored),
    replacedLocalIds: without(state.replacedLocalIds, ...restored.map((deck) => getDeckId(deck).uuid)),
  }),
  STATE_MIGRATION: (state, { decks: migrated }) => ({
    ...INITIAL,
    all: storeDecks(state, state.all, migrated),
  }),
});
