import { getPendingEdits } from '@/deck/edits';
import { type DeckMetaChange, ensureConsistentMeta, specialMetaSlots } from '@/deck/meta';
import type { ActionOf, StoreAction } from '@/model/actions';
import { type CustomizationDecision, encodeCustomizationDecision } from '@/model/customizations';
import type {
  Deck,
  DeckCountOperation,
  DeckCountType,
  DeckEditUpdates,
  DeckId,
  DeckMeta,
  DeckMode,
  OpenDeckEdits,
} from '@/model/deck';
import type { Thunk } from '../store/createStore';
import { getDeckEdits, getEffectiveDeckId } from '../store/deckSelectors';
import { deckActions } from './deckActions';
import { storePressedCounts } from './pressedCounts';

/** Changes of a deck's working copy and of its checklist. Without an open deck they do nothing. */

/** Which of a deck's cards: absent for the main deck; "ignore" for its copies outside the deck limit. */
export type DeckSlotMode = 'side' | 'extra' | 'ignore';

/** `editable`: false for a deck of somebody else. */
const startDeckEdit = (id: DeckId, deck: Deck, editable: boolean, mode?: DeckMode): ActionOf<'START_DECK_EDIT'> => ({
  type: 'START_DECK_EDIT',
  id,
  deck,
  editable,
  mode,
});
const followDeck = (id: DeckId, deck: Deck, editable: boolean): ActionOf<'FOLLOW_DECK'> => ({
  type: 'FOLLOW_DECK',
  id,
  deck,
  editable,
});
/** The deck website may hold what the user has discarded after a lost answer: the next edits start from what is there. */
const finishDeckEdit =
  (id: DeckId): Thunk =>
  (dispatch, getState) => {
    const { unanswered } = getDeckEdits(getState(), id) ?? {};
    dispatch({ type: 'FINISH_DECK_EDIT', id });
    if (unanswered?.length && !getDeckEdits(getState(), id)) void dispatch(deckActions.fetchPrivateDeck(id));
  };

type EditAction = Extract<
  StoreAction,
  { type: 'UPDATE_DECK_EDIT' | 'UPDATE_DECK_EDIT_COUNTS' | 'RESET_DECK_CHECKLIST' | 'SET_DECK_CHECKLIST_CARD' }
>;

/** An open screen may know the deck by the id that it had before it was uploaded. */
const inOpenDeck =
  (action: EditAction): Thunk =>
  (dispatch, getState) =>
    void dispatch({ ...action, id: getEffectiveDeckId(getState(), action.id) } as EditAction);

const updateDeckEdits = (id: DeckId, updates: DeckEditUpdates) => inOpenDeck({ type: 'UPDATE_DECK_EDIT', id, updates });

const countType = (mode: DeckSlotMode | undefined): DeckCountType =>
  mode === 'ignore' ? 'ignoreDeckLimitSlots' : (mode ?? 'slots');
const changeCount = (
  id: DeckId,
  code: string,
  mode: DeckSlotMode | undefined,
  change: { operation: DeckCountOperation; value?: number; limit?: number },
) => inOpenDeck({ type: 'UPDATE_DECK_EDIT_COUNTS', id, code, countType: countType(mode), ...change });

const setDeckSlot = (id: DeckId, code: string, value: number, mode?: DeckSlotMode) =>
  changeCount(id, code, mode, { operation: 'set', value });
/** Without a limit a deck may hold 2. */
const incDeckSlot = (id: DeckId, code: string, limit?: number, mode?: DeckSlotMode) =>
  changeCount(id, code, mode, { operation: 'inc', limit });
const decDeckSlot = (id: DeckId, code: string, mode?: DeckSlotMode) =>
  changeCount(id, code, mode, { operation: 'dec' });

const changeMeta =
  (id: DeckId, change: (meta: DeckMeta) => DeckMeta): Thunk =>
  (dispatch, getState) => {
    const edits = getDeckEdits(getState(), id);
    if (edits) dispatch(updateDeckEdits(id, { meta: change(edits.meta) }));
  };

/** Choices for the deck; one without a value goes. Card counts that a choice forces are set too. */
const updateDeckMeta =
  (id: DeckId, investigatorCode: string, changes: readonly { key: string; value?: string }[]): Thunk =>
  (dispatch) => {
    const set = changes.filter((change): change is DeckMetaChange => change.value !== undefined);
    for (const change of set) {
      for (const [code, count] of Object.entries(specialMetaSlots(investigatorCode, change) ?? {})) {
        dispatch(setDeckSlot(id, code, count));
      }
    }
    dispatch(
      changeMeta(id, (before) => {
        const meta = { ...before };
        for (const { key, value } of changes) {
          if (value === undefined) delete meta[key];
          else meta[key] = value;
        }
        return ensureConsistentMeta(investigatorCode, meta);
      }),
    );
  };

const updateDeckCustomizationChoice = (id: DeckId, code: string, decision: CustomizationDecision) =>
  changeMeta(id, (meta) => {
    const key = `cus_${code}`;
    return { ...meta, [key]: encodeCustomizationDecision(meta[key], decision) };
  });

/** The working copy as it is now; what a screen was drawn with may lack the latest presses. */
const readDeckEdits =
  (id: DeckId): Thunk<OpenDeckEdits | undefined> =>
  (_, getState) => {
    storePressedCounts();
    return getDeckEdits(getState(), id);
  };

/** Decks can be opened over each other. */
const isAnotherUnsaved =
  ({ uuid }: DeckId): Thunk<boolean> =>
  (_, getState) =>
    Object.entries(getState().deckEdits.edits).some(
      ([other, edits]) => other !== uuid && getPendingEdits(edits).hasPendingEdits,
    );

const resetDeckChecklist = (id: DeckId) => inOpenDeck({ type: 'RESET_DECK_CHECKLIST', id });
const setDeckChecklistCard = (id: DeckId, card: string, value: boolean) =>
  inOpenDeck({ type: 'SET_DECK_CHECKLIST_CARD', id, card, value });

export const deckEditActions = {
  startDeckEdit,
  followDeck,
  finishDeckEdit,
  updateDeckEdits,
  setDeckSlot,
  incDeckSlot,
  decDeckSlot,
  updateDeckMeta,
  updateDeckCustomizationChoice,
  readDeckEdits,
  isAnotherUnsaved,
  resetDeckChecklist,
  setDeckChecklistCard,
};
