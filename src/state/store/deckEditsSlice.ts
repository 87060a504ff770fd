/*
 * Keeps the unsaved work on open decks, along with ticked checklists and running uploads. Opening
 * a deck makes a working copy or brings the existing one up to date, and counts the screens that
 * hold it. Edits apply only while such a copy exists, and the copy goes when the last screen
 * closes, so each START_DECK_EDIT needs its FINISH_DECK_EDIT. What the copy takes over from a
 * changed record is decided by `followDeck` and `freshEdits`.
 */
import { followDeck, freshEdits } from '@/deck/edits';
import type { ActionOf } from '@/model/actions';
import {
  type DeckEditUpdates,
  encodeExtraDeckSlots,
  getExtraDeckSlots,
  type OpenDeckEdits,
  type Slots,
} from '@/model/deck';
import { sliceReducer, without } from './sliceReducer';

/** Work on decks that lasts for one run of the app. Everything but the uploads is by deck uuid. */
interface DeckEditsState {
  edits: Record<string, OpenDeckEdits>;
  /** How many screens hold the deck open. */
  editting: Record<string, number>;
  /** Codes of the cards that were ticked. */
  checklist: Record<string, string[]>;
  /** Campaign UUID to the investigators whose deck is being uploaded to it. */
  deck_uploads: Record<string, string[]>;
}

type CountChange = ActionOf<'UPDATE_DECK_EDIT_COUNTS'>;

/**
 * A set value is taken as it is, without regard to the limit. Steps stay between 0 and the limit,
 * which is 2 when it is missing or 0: from 2 copies, an `inc` without a limit stays at 2.
 */
function changedCount({ operation, value = 0, limit }: CountChange, count: number): number {
  if (operation === 'set') return value;
  return operation === 'inc' ? Math.min(count + 1, limit || 2) : Math.max(count - 1, 0);
}

/** The changed fields of the edits. A card's ignored copies never exceed its copies. */
function changeCount(edits: OpenDeckEdits, action: CountChange): Partial<OpenDeckEdits> {
  const { countType, operation, code = '', value = 0 } = action;
  // The XP adjustment is a plain number without a card code or bounds, and may go below 0.
  if (countType === 'xpAdjustment') {
    const step = operation === 'inc' ? 1 : -1;
    return { xpAdjustment: operation === 'set' ? value : edits.xpAdjustment + step };
  }
  // The extra deck has no field of its own: it is decoded from the meta here and encoded back into
  // it below.
  const counts = countType === 'extra' ? getExtraDeckSlots(edits.meta) : edits[countType];
  const count = changedCount(action, counts[code] ?? 0);
  // A card without copies leaves the map instead of staying with 0.
  const changed: Slots = count ? { ...counts, [code]: count } : without(counts, code);

  switch (countType) {
    case 'extra':
      return { meta: { ...edits.meta, extra_deck: encodeExtraDeckSlots(changed) } };
    case 'side':
      return { side: changed };
    case 'slots':
      // Fewer copies pull the ignored ones down with them: 3 copies with 2 ignored, set to 1, give
      // 1 and 1. When the last copy goes, the ignored count stays in its map as 0.
      return count < (edits.ignoreDeckLimitSlots[code] ?? 0)
        ? { slots: changed, ignoreDeckLimitSlots: { ...edits.ignoreDeckLimitSlots, [code]: count } }
        : { slots: changed };
    case 'ignoreDeckLimitSlots':
      // The other direction: more ignored copies bring more copies. From 1 and 1, one more ignored
      // copy gives 2 and 2.
      return count > (edits.slots[code] ?? 0)
        ? { ignoreDeckLimitSlots: changed, slots: { ...edits.slots, [code]: count } }
        : { ignoreDeckLimitSlots: changed };
  }
}

/** A field given as nothing leaves what is there. */
const given = (updates: DeckEditUpdates): DeckEditUpdates =>
  Object.fromEntries(Object.entries(updates).filter(([, value]) => value !== undefined));

/**
 * For a deck that isn't open the state comes back as the same object.
 */
const changeEdits = (state: DeckEditsState, uuid: string, change: (edits: OpenDeckEdits) => Partial<OpenDeckEdits>) => {
  const edits = state.edits[uuid];
  return edits ? { ...state, edits: { ...state.edits, [uuid]: { ...edits, ...change(edits) } } } : state;
};

export const deckEdits = sliceReducer<DeckEditsState>(
  { edits: {}, editting: {}, checklist: {}, deck_uploads: {} },
  {
    START_DECK_EDIT: (state, { id: { uuid }, deck, mode, editable }) => {
      const open = state.edits[uuid];
      // A second screen joins the existing copy, so unsaved work survives; `mode` counts only for
      // a fresh one.
      const edits = open ? followDeck(open, deck, editable) : freshEdits(deck, editable, mode);
      return {
        ...state,
        editting: { ...state.editting, [uuid]: (state.editting[uuid] ?? 0) + 1 },
        edits: { ...state.edits, [uuid]: edits },
      };
    },
    FOLLOW_DECK: (state, { id: { uuid }, deck, editable }) => {
      const open = state.edits[uuid];
      const edits = open && followDeck(open, deck, editable);
      // When `followDeck` hands back the same object there is nothing to take over, and the state
      // stays identical.
      return !edits || edits === open ? state : { ...state, edits: { ...state.edits, [uuid]: edits } };
    },
    FINISH_DECK_EDIT: (state, { id: { uuid } }) => {
      // For a deck that was never opened this is -1, which ends in the cleanup like 0 does.
      const others = (state.editting[uuid] ?? 0) - 1;
      return others > 0
        ? { ...state, editting: { ...state.editting, [uuid]: others } }
        : { ...state, editting: without(state.editting, uuid), edits: without(state.edits, uuid) };
    },
    UPDATE_DECK_EDIT: (state, { id, updates }) => changeEdits(state, id.uuid, () => given(updates)),
    UPDATE_DECK_EDIT_COUNTS: (state, action) =>
      changeEdits(state, action.id.uuid, (edits) => changeCount(edits, action)),
    // Saving starts the copy again from the stored deck and keeps only whether it may be edited.
    // Updates that aren't a write leave unsaved work alone.
    UPDATE_DECK: (state, { id: { uuid }, deck, isWrite }) => {
      const open = state.edits[uuid];
      return isWrite && open ? { ...state, edits: { ...state.edits, [uuid]: freshEdits(deck, open.editable) } } : state;
    },

    RESET_DECK_CHECKLIST: (state, { id }) => ({ ...state, checklist: { ...state.checklist, [id.uuid]: [] } }),
    SET_DECK_CHECKLIST_CARD: (state, { id, card, value }) => {
      const ticked = state.checklist[id.uuid] ?? [];
      const changed = value ? [...ticked, card] : ticked.filter((code) => code !== card);
      return { ...state, checklist: { ...state.checklist, [id.uuid]: changed } };
    },
    DELETE_DECK: (state, { id }) => ({ ...state, checklist: without(state.checklist, id.uuid) }),
    REPLACE_LOCAL_DECK: (state, { localId, id }) => {
      // Moves the entry of the local deck to its new uuid, replacing one that is there; without an
      // entry the same map comes back.
      const moved = <T>(map: Record<string, T>) => {
        const { [localId.uuid]: entry, ...others } = map;
        return entry ? { ...others, [id.uuid]: entry } : map;
      };
      return { ...state, checklist: moved(state.checklist), edits: moved(state.edits) };
    },

    // Called once with `uploading` when an upload starts and once without it when it ends. An
    // empty list stays behind, which reads the same as no list.
    SYNC_DECK: (state, { campaignId: { campaignId }, investigator, uploading }) => {
      const now = state.deck_uploads[campaignId] ?? [];
      const changed = uploading ? [...now, investigator] : now.filter((code) => code !== investigator);
      return { ...state, deck_uploads: { ...state.deck_uploads, [campaignId]: changed } };
    },
  },
);
