/*
 * A pure reducer works out the next map, and the hook keeps it in a ref as well as in state, so
 * that changes dispatched before a render build on each other. The owner hears of each change but
 * `sync`, straight from `dispatch`.
 */
import { useCallback, useRef, useState } from 'react';
import type { Slots } from '@/model/deck';

/** How a count editor reports its changes. */
export interface SlotActions {
  setSlot: (code: string, value: number) => void;
  incSlot: (code: string, max?: number) => void;
  decSlot: (code: string) => void;
}

export type SlotsChange =
  /** Back to the first counts. */
  | { type: 'clear' }
  /** The owner's own counts; it isn't told of them. */
  | { type: 'sync'; slots: Slots }
  | { type: 'set-slot'; code: string; value?: number }
  | { type: 'inc-slot'; code: string; max?: number }
  | { type: 'dec-slot'; code: string };

/**
 * Leaves `slots` unchanged and gives back either a new map or, for "clear" and "sync", the very
 * object it was handed.
 */
export function changeSlots(slots: Slots, first: Slots, keepZero: boolean, change: SlotsChange): Slots {
  if (change.type === 'clear') return first;
  if (change.type === 'sync') return change.slots;
  const { code } = change;
  const count = slots[code] ?? 0;
  // Stands for "dec-slot"; the other two kinds overwrite it.
  let next = count - 1;
  if (change.type === 'set-slot') next = change.value ?? 0;
  else if (change.type === 'inc-slot') next = change.max ? Math.min(count + 1, change.max) : count + 1;
  // With `keepZero` nothing stops at 0: one less than a missing card is stored as -1.
  if (next > 0 || keepZero) return { ...slots, [code]: next };
  const { [code]: _, ...others } = slots;
  return others;
}

/** Counts by card code. Cards without copies leave the map, unless `keepZero` is set. */
export function useSlots(
  first: Slots,
  onChange?: (slots: Slots) => void,
  keepZero = false,
): [slots: Slots, dispatch: (change: SlotsChange) => void] {
  const [shown, setShown] = useState(first);
  const slots = useRef(first);
  const latest = useRef({ first, onChange, keepZero });
  // `first` stays that of the first render, so "clear" goes back to it even if the owner passes
  // other counts later.
  latest.current = { first: latest.current.first, onChange, keepZero };
  const dispatch = useCallback((change: SlotsChange) => {
    slots.current = changeSlots(slots.current, latest.current.first, latest.current.keepZero, change);
    setShown(slots.current);
    if (change.type !== 'sync') latest.current.onChange?.(slots.current);
  }, []);
  return [shown, dispatch];
}
