import { type ReactNode, useRef, useState } from 'react';
import { type AccessibilityActionEvent, Animated, ScrollView, StyleSheet, View } from 'react-native';
import { announceCount, countValue } from '@/ui/focus/countValue';
import { useInterval } from '@/ui/hooks/useInterval';
import { isAndroid } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { useMotionValue } from '@/ui/touch/motion';
import { TransitionView } from '@/ui/touch/TransitionView';
import { DragArea } from './DragArea';
import { dropIndex, moveItem, shiftOf } from './dragOrder';

interface DraggableListProps<T> {
  data: readonly T[];
  renderItem: (item: T, index: number) => ReactNode;
  keyExtractor: (item: T) => string;
  /** What a screen reader calls a row. */
  labelOf: (item: T) => string;
  /** What can't be dragged still makes room for the others. */
  canDrag: (item: T) => boolean;
  /** Gets the new order when a drag ends. */
  onChanged: (data: T[]) => void;
  /** Above the rows; it scrolls with them. */
  header?: ReactNode;
}

/** The row under the finger, and where both began. */
interface Hold {
  index: number;
  start: number;
  finger: number;
  offset: number;
}

/** With the finger so close to an edge, the list scrolls by so much in each frame. */
const EDGE = 32;
const STEP = 6;

const STEPS: Readonly<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1, increment: -1, decrement: 1 };

/** A short list that the user puts in order: a touch on a row takes hold of it at once. */
export function DraggableList<T>(props: DraggableListProps<T>) {
  const { data, renderItem, keyExtractor, labelOf, canDrag, onChanged, header } = props;
  const [drag, setDrag] = useState<{ from: number; to: number }>();
  const distance = useMotionValue(0);
  const heights = useRef(new Map<string, number>());
  const heightOf = (item: T) => heights.current.get(keyExtractor(item)) ?? 0;

  const box = useRef<View>(null);
  const list = useRef<ScrollView>(null);
  const view = useRef({ top: 0, bottom: 0, offset: 0, content: 0 });
  const held = useRef<Hold>(undefined);

  /** How far the held row has come: the finger moves it, and so does the list that scrolls under it. */
  const way = ({ start, finger, offset }: Hold) => finger - start + view.current.offset - offset;
  const follow = () => {
    if (!held.current) return;
    const { index } = held.current;
    distance.setValue(way(held.current));
    const to = dropIndex(data.map(heightOf), index, way(held.current));
    setDrag((old) => (old?.from === index && old.to === to ? old : { from: index, to }));
  };
  const scrollAtEdge = () => {
    if (!held.current) return;
    const { top, bottom, offset, content } = view.current;
    // not measured yet
    if (bottom === top) return;
    const longest = Math.max(content - (bottom - top), 0);
    const { finger } = held.current;
    const step = finger < top + EDGE ? -STEP : finger > bottom - EDGE ? STEP : 0;
    const next = Math.min(Math.max(offset + step, 0), longest);
    if (next === offset) return;
    view.current.offset = next;
    list.current?.scrollTo({ y: next, animated: false });
    follow();
  };
  useInterval(scrollAtEdge, drag && 16);

  const take = (index: number, finger: number) => {
    held.current = { index, start: finger, finger, offset: view.current.offset };
    follow();
    box.current?.measureInWindow((_x, top, _width, height) => {
      view.current = { ...view.current, top, bottom: top + height };
    });
  };
  const move = (finger: number) => {
    if (held.current) held.current.finger = finger;
    follow();
  };
  const letGo = (done: boolean) => {
    const hold = held.current;
    held.current = undefined;
    setDrag(undefined);
    if (!hold || !done) return;
    const to = dropIndex(data.map(heightOf), hold.index, way(hold));
    if (to !== hold.index) onChanged(moveItem(data, hold.index, to));
  };

  /** Without a finger: by the arrow keys, or by a screen reader's swipes. */
  const stepsOf = (item: T, index: number) => {
    const step = (by: number | undefined) => {
      if (!by || data[index + by] === undefined) return;
      onChanged(moveItem(data, index, index + by));
      // browsers say it by themselves
      if (isAndroid) announceCount(index + 1 + by);
    };
    return {
      accessible: true,
      focusable: true,
      accessibilityRole: 'adjustable' as const,
      'aria-label': labelOf(item),
      'aria-orientation': 'vertical',
      ...countValue(index + 1, 1, data.length),
      accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
      onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => step(STEPS[nativeEvent.actionName]),
      onKeyDown: (event: { nativeEvent: { key: string }; preventDefault(): void }) => {
        const by = STEPS[event.nativeEvent.key];
        if (by) event.preventDefault();
        step(by);
      },
    };
  };

  const room = drag ? heightOf(data[drag.from] as T) : 0;
  return (
    <View ref={box} style={styles.box}>
      <ScrollView
        ref={list}
        bounces={false}
        scrollEventThrottle={16}
        onContentSizeChange={(_width, height) => {
          view.current.content = height;
        }}
        onScroll={({ nativeEvent }) => {
          view.current.offset = nativeEvent.contentOffset.y;
        }}
      >
        {header}
        {data.map((item, index) => {
          const key = keyExtractor(item);
          const held = drag?.from === index;
          const row = (
            <View
              key={key}
              {...(canDrag(item) && stepsOf(item, index))}
              onLayout={({ nativeEvent }) => heights.current.set(key, nativeEvent.layout.height)}
              style={held && styles.held}
            >
              <Row distance={distance} held={held} shift={drag && shiftOf(index, drag.from, drag.to, room)}>
                {renderItem(item, index)}
              </Row>
            </View>
          );
          if (!canDrag(item)) return row;
          return (
            <DragArea key={key} onTake={(finger) => take(index, finger)} onMove={move} onLetGo={letGo}>
              {row}
            </DragArea>
          );
        })}
      </ScrollView>
    </View>
  );
}

const MAKING_ROOM = { transitionProperty: 'transform', transitionDuration: '150ms' } as const;

interface RowProps {
  distance: Animated.Value;
  held: boolean;
  /** How far it makes room; without a drag the rows stand in their new places at once. */
  shift: number | undefined;
  children: ReactNode;
}

/** Its views stay the same ones when the drag begins: the browser would lose the finger with the view that it holds. */
function Row({ distance, held, shift, children }: RowProps) {
  const { backgroundStyle, shadow } = useStyle();
  return (
    <Animated.View style={held && { transform: [{ translateY: distance }, { scale: 1.03 }] }}>
      <TransitionView
        style={[
          held && [backgroundStyle, shadow.medium],
          shift !== undefined && [MAKING_ROOM, { transform: [{ translateY: shift }] }],
        ]}
      >
        {children}
      </TransitionView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ box: { flexShrink: 1 }, held: { zIndex: 1 } });
