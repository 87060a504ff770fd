import { weakMapMemoize } from '@reduxjs/toolkit';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { Customizations } from '@/deck/customizations';
import type { CustomizationChoice } from '@/model/customizations';
import { type DeckId, type DeckMode, getExtraDeckSlots, type OpenDeckEdits, type Slots } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { useAuth } from '../account/AuthContext';
import { getDeckChecklist, getDeckEdits } from '../store/deckSelectors';
import type { AppState } from '../store/rootReducer';
import { useAppDispatch, useAppSelector } from '../store/store';
import { useBoundActions } from '../useBoundActions';
import { type DeckSlotMode, deckEditActions } from './deckEditActions';

/** The working copy of a deck that a screen holds open. Whole decks: `decks.ts`. */

export type { DeckSlotMode };

/** Card counts, choices and everything else that can change in an open deck. */
export const useDeckEditActions = () => useBoundActions(deckEditActions);

/** The working copy of a deck that some screen holds open. */
export const useSimpleDeckEdits = (id: DeckId | undefined): OpenDeckEdits | undefined =>
  useAppSelector((state) => getDeckEdits(state, id));

/** Holds a deck open as long as the screen is there, and follows the stored deck where nothing is unsaved. */
export function useDeckEdits(
  id: DeckId,
  deck: LatestDeckModel | undefined,
  initialMode?: DeckMode,
): OpenDeckEdits | undefined {
  const actions = useDeckEditActions();
  const record = deck?.deck;
  const { userId } = useAuth();
  const editable = !deck?.owner || deck.owner.id === userId;
  const latest = useRef({ id, record, editable, mode: initialMode });
  latest.current = { id, record, editable, mode: latest.current.mode };

  // A deck that is gone for a moment stays open.
  const [loaded, setLoaded] = useState(!!record);
  if (record && !loaded) setLoaded(true);
  const { uuid } = id;
  useEffect(() => {
    const { id: opened, record: first, mode } = latest.current;
    if (!loaded || opened.uuid !== uuid || !first) return;
    actions.startDeckEdit(opened, first, latest.current.editable, mode);
    return () => actions.finishDeckEdit(opened);
  }, [actions, uuid, loaded]);
  useEffect(() => {
    if (record) actions.followDeck(latest.current.id, record, editable);
  }, [actions, record, editable]);
  return useSimpleDeckEdits(id);
}

/** One thing of an open deck. The screen is drawn again only when that changes. */
export const useOpenDeck = <T>(
  id: DeckId | undefined,
  read: (edits: OpenDeckEdits) => T,
  same?: (a: T | undefined, b: T | undefined) => boolean,
): T | undefined =>
  useAppSelector((state) => {
    const edits = getDeckEdits(state, id);
    return edits && read(edits);
  }, same);

/** The taboo list of an open deck, 0 for none. */
export const useDeckTabooSetId = (id: DeckId | undefined): number | undefined =>
  useOpenDeck(id, ({ tabooSetChange, saved }) => tabooSetChange ?? saved.taboo_id ?? 0);

const extraSlots = weakMapMemoize(getExtraDeckSlots);

function slotsOf(edits: OpenDeckEdits, mode?: DeckSlotMode): Slots {
  switch (mode) {
    case 'side':
      return edits.side;
    case 'extra':
      return extraSlots(edits.meta);
    case 'ignore':
      return edits.ignoreDeckLimitSlots;
    default:
      return edits.slots;
  }
}

function slotCount(state: AppState, id: DeckId | undefined, code: string, mode?: DeckSlotMode): number {
  const edits = getDeckEdits(state, id);
  return (edits && slotsOf(edits, mode)[code]) ?? 0;
}

const NO_SLOTS: Slots = {};

/**
 * The cards of an open deck as they were when the screen opened or last asked, so that a list of them doesn't jump
 * while their counts change.
 */
export function useDeckSnapshot(id: DeckId | undefined, mode?: DeckSlotMode): [slots: Slots, refresh: () => void] {
  const dispatch = useAppDispatch();
  const read = useCallback(
    () =>
      dispatch((_, getState) => {
        const edits = getDeckEdits(getState(), id);
        return edits ? slotsOf(edits, mode) : NO_SLOTS;
      }),
    [dispatch, id, mode],
  );
  const [slots, setSlots] = useState(read);
  return [slots, useCallback(() => setSlots(read()), [read])];
}

/** Whether the deck holds something else by now. */
export const useSnapshotOutdated = (id: DeckId, snapshot: Slots, mode?: DeckSlotMode): boolean =>
  !!useOpenDeck(id, (edits) => slotsOf(edits, mode) !== snapshot);

/** Copies of a card in an open deck, and how many of those in the main deck stand outside the deck limit. */
export function useDeckSlotCount(
  id: DeckId | undefined,
  code: string,
  mode?: DeckSlotMode,
): [count: number, ignored: number] {
  const count = useAppSelector((state) => slotCount(state, id, code, mode));
  const ignored = useAppSelector((state) => (mode ? 0 : slotCount(state, id, code, 'ignore')));
  return [count, ignored];
}

/** The choices made for the cards of a deck. They show at once; `setChoice` writes them into the open deck too. */
export function useCardCustomizations(
  id: DeckId | undefined,
  initial: Customizations | undefined,
): [choices: Customizations, setChoice: (code: string, choice: CustomizationChoice) => void] {
  const actions = useDeckEditActions();
  const [changed, setChanged] = useState<Customizations>({});
  const choices = useMemo(() => ({ ...initial, ...changed }), [initial, changed]);
  const latest = useRef(choices);
  latest.current = choices;
  const setChoice = useCallback(
    (code: string, choice: CustomizationChoice) => {
      const { index } = choice.option;
      const before = latest.current[code] ?? [];
      const xp_locked = before.find(({ option }) => option.index === index)?.xp_locked ?? 0;
      const list = [...before.filter(({ option }) => option.index !== index), { ...choice, xp_locked }].sort(
        (a, b) => a.option.index - b.option.index,
      );
      latest.current = { ...latest.current, [code]: list };
      setChanged((now) => ({ ...now, [code]: list }));
      const decision = { index, spent_xp: choice.xp_spent, choice: choice.type && choice.encodedChoice };
      if (id) actions.updateDeckCustomizationChoice(id, code, decision);
    },
    [actions, id],
  );
  return [choices, setChoice];
}

/** Whether some card is ticked in a deck's checklist. */
export const useChecklistStarted = (id: DeckId): boolean =>
  useAppSelector((state) => getDeckChecklist(state, id).length > 0);

/** Whether the card is ticked. */
export const useCardTicked = (id: DeckId, code: string): boolean =>
  useAppSelector((state) => getDeckChecklist(state, id).includes(code));
