import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useInterval } from '@/ui/hooks/useInterval';
import { useStyle } from '@/ui/style/StyleContext';
import { dropIndex, moveItem, shiftOf } from './dragOrder';

interface DraggableListProps<T> {
  data: readonly T[];
  renderItem: (item: T, index: number) => ReactNode;
  keyExtractor: (item: T) => string;
  /** What can't be dragged still makes room for the others. */
  canDrag: (item: T) => boolean;
  /** Gets the new order when a drag ends. */
  onChanged: (data: T[]) => void;
  /** Above the rows; it scrolls with them. */
  header?: ReactNode;
}

/** With the finger so close to an edge, the list scrolls by so much in each frame. */
const EDGE = 32;
const STEP = 6;

/** A short list that the user puts in order: a touch on a row takes hold of it at once. */
export function DraggableList<T>(props: DraggableListProps<T>) {
  const { data, renderItem, keyExtractor, canDrag, onChanged, header } = props;
  const [drag, setDrag] = useState<{ from: number; to: number }>();
  const distance = useSharedValue(0);
  const heights = useRef(new Map<string, number>());
  const heightOf = (item: T) => heights.current.get(keyExtractor(item)) ?? 0;

  const box = useRef<View>(null);
  const list = useRef<ScrollView>(null);
  const view = useRef({ top: 0, bottom: 0, offset: 0, longest: 0 });
  const held = useRef({ index: 0, moved: 0, finger: 0, offset: 0 });

  /** Where the held row is now: the finger moves it, and so does the list that scrolls under it. */
  const follow = () => {
    const { index, moved, offset } = held.current;
    distance.value = moved + view.current.offset - offset;
    const to = dropIndex(data.map(heightOf), index, distance.value);
    setDrag((old) => (old?.from === index && old.to === to ? old : { from: index, to }));
    return to;
  };
  const scrollAtEdge = () => {
    const { top, bottom, offset, longest } = view.current;
    const { finger } = held.current;
    const step = finger < top + EDGE ? -STEP : finger > bottom - EDGE ? STEP : 0;
    const next = Math.min(Math.max(offset + step, 0), longest);
    if (next === offset) return;
    view.current.offset = next;
    list.current?.scrollTo({ y: next, animated: false });
    follow();
  };
  useInterval(scrollAtEdge, drag && 16);

  const gestureOf = (index: number) =>
    Gesture.Pan()
      .runOnJS(true)
      .minDistance(0)
      .onBegin(({ absoluteY }) => {
        held.current = { index, moved: 0, finger: absoluteY, offset: view.current.offset };
        box.current?.measureInWindow((_x, top, _width, height) => {
          view.current = { ...view.current, top, bottom: top + height };
          follow();
        });
      })
      .onUpdate(({ translationY, absoluteY }) => {
        held.current = { ...held.current, moved: translationY, finger: absoluteY };
        follow();
      })
      .onFinalize((_event, done) => {
        const to = done ? follow() : index;
        setDrag(undefined);
        if (to !== index) onChanged(moveItem(data, index, to));
      });

  const room = drag ? heightOf(data[drag.from] as T) : 0;
  return (
    <View ref={box} style={styles.box}>
      <ScrollView
        ref={list}
        bounces={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          view.current.offset = contentOffset.y;
          view.current.longest = contentSize.height - layoutMeasurement.height;
        }}
      >
        {header}
        {data.map((item, index) => {
          const key = keyExtractor(item);
          const row = (
            <View
              key={key}
              onLayout={({ nativeEvent }) => heights.current.set(key, nativeEvent.layout.height)}
              style={drag?.from === index && styles.held}
            >
              {drag?.from === index ? (
                <Held distance={distance}>{renderItem(item, index)}</Held>
              ) : (
                <Animated.View
                  // without a drag the rows stand in their new places at once
                  style={
                    drag && [MAKING_ROOM, { transform: [{ translateY: shiftOf(index, drag.from, drag.to, room) }] }]
                  }
                >
                  {renderItem(item, index)}
                </Animated.View>
              )}
            </View>
          );
          if (!canDrag(item)) return row;
          return (
            <GestureDetector key={key} gesture={gestureOf(index)}>
              {row}
            </GestureDetector>
          );
        })}
      </ScrollView>
    </View>
  );
}

const MAKING_ROOM = { transitionProperty: 'transform', transitionDuration: 150 } as const;

function Held({ distance, children }: { distance: SharedValue<number>; children: ReactNode }) {
  const { backgroundStyle, shadow } = useStyle();
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: distance.value }, { scale: 1.03 }] }));
  return <Animated.View style={[backgroundStyle, shadow.medium, style]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ box: { flexShrink: 1 }, held: { zIndex: 1 } });
