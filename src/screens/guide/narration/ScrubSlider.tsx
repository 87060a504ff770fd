/*
 * Draws the position within a recording as a bar with a thumb, and turns drags, arrow keys and
 * screen reader actions into calls of `onSlidingComplete`. A drag lives in two places: the `touch`
 * ref holds the newest result of the arithmetic in `scrub`, and the `dragged` state holds what is
 * drawn. Grant fills both, moves advance both, and release or termination clears both. The owner
 * hears nothing of a drag until its release, while keys and actions report at once.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { translationContext } from '@/content/i18n/translate';
import { platform } from '@/platform/platform';
import { useStyle } from '@/ui/style/StyleContext';
import { parseTime } from './playerTexts';
import { clamp, type Drag, fraction, grab, move, release, THUMB } from './scrub';

/** All in seconds. */
interface ScrubSliderProps {
  value: number;
  bufferedValue: number;
  totalDuration: number;
  onSlidingComplete: (position: number) => void;
}

const KEY_STEP = 5;
const HEIGHT = 20;
/** Of the box around the thumb that takes the touch; phones reach further by `hitSlop`. */
const GRIP = 44;

export function ScrubSlider({ value, bufferedValue, totalDuration, onSlidingComplete }: ScrubSliderProps) {
  const { colors } = useStyle();
  const [width, setWidth] = useState(0);
  const [dragged, setDragged] = useState<number>();
  // moves come faster than the slider is drawn
  const touch = useRef<{ pageX: number; pageY: number; drag: Drag }>(undefined);
  const progress = fraction(value, totalDuration);

  function onGrant({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    // The start is fixed here: playback that goes on under a held thumb changes `value`, but not
    // the drag. At 50 of 100 seconds on a width of 200, x starts at 100.
    touch.current = { pageX, pageY, drag: grab(progress, width) };
    setDragged(touch.current.drag.x);
    // keeps Android's scroll view from taking the touch
    return true;
  }
  function onMove({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    const held = touch.current;
    if (!held) return;
    // The offsets count from where the touch began, not from the move before; `move` works out the
    // difference itself.
    held.drag = move(held.drag, pageX - held.pageX, pageY - held.pageY);
    setDragged(held.drag.x);
  }
  // Runs without `onRelease` when the touch is taken away: then nothing is sought, and the thumb
  // goes back to `value`.
  function letGo() {
    touch.current = undefined;
    setDragged(undefined);
  }
  function onRelease() {
    // Has to be read before `letGo` empties the ref. An x of 120 on a width of 200 gives 60 of 100
    // seconds.
    const position = touch.current && release(touch.current.drag, width, totalDuration);
    // 0 is the start of the recording and has to pass, hence the comparison with undefined.
    if (position !== undefined) onSlidingComplete(position);
    letGo();
  }

  // The clamp keeps a step inside the recording: from second 3 back gives 0, from 98 of 100
  // forward gives 100.
  const step = (direction: number) => onSlidingComplete(clamp(value + direction * KEY_STEP, totalDuration));
  const keys: object = {
    onKeyDown(event: KeyboardEvent) {
      const direction = KEYS[event.key];
      // Other keys keep their meaning in the browser, such as Tab for moving the focus.
      if (!direction) return;
      // Otherwise an arrow key would scroll the page too.
      event.preventDefault();
      step(direction);
    },
  };

  const scrubbing = dragged !== undefined;
  // A held thumb wins over playback, and `??` lets a dragged 0 count. The drag itself isn't
  // clamped: an x of 230 on a width of 200 is drawn at 200, and at full speed the finger has to
  // come back by 30 before the thumb moves.
  const x = clamp(dragged ?? progress * width, width);
  const tint = { backgroundColor: scrubbing ? colors.D30 : colors.D10 };
  return (
    <View
      accessible
      {...(platform === 'web' ? { role: 'slider', tabIndex: 0, ...keys } : { accessibilityRole: 'adjustable' })}
      aria-label={translationContext('narration').translate`Position`}
      aria-valuemin={0}
      aria-valuemax={Math.floor(totalDuration)}
      aria-valuenow={Math.floor(value)}
      aria-valuetext={parseTime(value)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.slider}
    >
      <View style={[styles.track, { width: '100%', backgroundColor: colors.L15 }]} />
      <View
        style={[styles.track, { width: fraction(bufferedValue, totalDuration) * width, backgroundColor: colors.L10 }]}
      />
      <View style={[styles.track, tint, { width: x }]} />
      <View
        testID="scrub-thumb"
        hitSlop={{ top: 5, bottom: 45, left: 33, right: 33 }}
        onStartShouldSetResponder={() => true}
        onMoveShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={onGrant}
        onResponderMove={onMove}
        onResponderRelease={onRelease}
        onResponderTerminate={letGo}
        style={[styles.grip, platform === 'web' && DRAGGABLE, { left: clamp(x, width - THUMB) - (GRIP - THUMB) / 2 }]}
      >
        <Animated.View style={[styles.thumb, tint, TRANSITION, { transform: [{ scale: scrubbing ? 2 : 1 }] }]} />
      </View>
    </View>
  );
}

/** In the slider's place, so that the text below doesn't move when a narration starts. */
export function FlatBar() {
  const { colors } = useStyle();
  return (
    <View style={styles.slider}>
      <View style={[styles.track, { width: '100%', backgroundColor: colors.L15 }]} />
    </View>
  );
}

const KEYS: Readonly<Record<string, number>> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };
/**
 * Without `touchAction` the browser would take a drag by finger for scrolling and cancel it;
 * without `userSelect` a drag could mark text.
 */
const DRAGGABLE = { touchAction: 'none', userSelect: 'none', cursor: 'pointer' } as ViewStyle;
/**
 * Milliseconds, and for the scale alone: the place of the thumb is set on the grip around it and
 * follows the finger without delay.
 */
const TRANSITION = { transitionProperty: 'transform', transitionDuration: 150 } as const;

/**
 * The tracks are absolute, so they lie on top of each other in the order they are drawn: whole
 * length, buffered, played.
 */
const styles = StyleSheet.create({
  slider: { height: HEIGHT, justifyContent: 'center' },
  track: { position: 'absolute', height: 3, borderRadius: 2 },
  grip: { position: 'absolute', width: GRIP, height: HEIGHT + 10, alignItems: 'center', justifyContent: 'center' },
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
});
