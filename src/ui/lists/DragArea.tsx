import type { ReactNode } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

export interface DragAreaProps {
  /** With the finger's distance from the top of the window, as is `onMove`. */
  onTake: (y: number) => void;
  onMove: (y: number) => void;
  /** `done` is false when the system took the finger away. */
  onLetGo: (done: boolean) => void;
  /** One view. */
  children: ReactNode;
}

/** Follows a finger from its first touch on; a list around it doesn't scroll meanwhile. */
export function DragArea({ onTake, onMove, onLetGo, children }: DragAreaProps) {
  const gesture = Gesture.Pan()
    .runOnJS(true)
    .minDistance(0)
    .onBegin(({ absoluteY }) => onTake(absoluteY))
    .onStart(({ absoluteY }) => onMove(absoluteY))
    .onUpdate(({ absoluteY }) => onMove(absoluteY))
    .onFinalize((_event, done) => onLetGo(done));
  return <GestureDetector gesture={gesture}>{children}</GestureDetector>;
}
