/*
 * Follows one pointer with the browser's own events and reports its distance from the top of the
 * window. A press stores the pointer's id, moves and releases count only for that id, and letting
 * go clears it.
 */
import { type PointerEvent, useRef } from 'react';
import type { DragAreaProps } from './DragArea';

/** Without the gesture library, which the first screens would otherwise have to wait for. */
export function DragArea({ onTake, onMove, onLetGo, children }: DragAreaProps) {
  const finger = useRef<number>(undefined);
  const take = (event: PointerEvent) => {
    if (!event.isPrimary || event.button !== 0) return;
    finger.current = event.pointerId;
    // Moves and the release still arrive here once the pointer has left the element.
    event.currentTarget.setPointerCapture(event.pointerId);
    onTake(event.clientY);
  };
  const letGo = (event: PointerEvent) => {
    if (event.pointerId !== finger.current) return;
    finger.current = undefined;
    onLetGo(event.type === 'pointerup');
  };
  return (
    <div
      onPointerDown={take}
      onPointerMove={(event) => event.pointerId === finger.current && onMove(event.clientY)}
      onPointerUp={letGo}
      onPointerCancel={letGo}
      style={AREA}
    >
      {children}
    </div>
  );
}

/**
 * Without touchAction the browser could take the touch for scrolling and cancel the pointer.
 */
const AREA = { touchAction: 'none', userSelect: 'none', WebkitUserSelect: 'none' } as const;
