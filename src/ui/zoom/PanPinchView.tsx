import { type ReactNode, useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { keepInside, type Place, placeOn, type Size, type Spot, zoomAround } from './place';
import { useDeskControls } from './useDeskControls';

interface PanPinchViewProps {
  frame: Size;
  /** What the content measures at scale 1. */
  content: Size;
  minScale?: number;
  maxScale?: number;
  /** Shown at first, and whenever this is another object. Without it the content starts in the middle. */
  spot?: Spot;
  /** Names the frame, which the keyboard can reach: arrows move, plus and minus enlarge. */
  label: string;
  children: ReactNode;
}

const DOUBLE_TAP_SCALE = 2.5;

/** Shows its content in a frame; the user moves it with one finger and enlarges it with two, or by a double tap. */
export function PanPinchView({ frame, content, minScale = 1, maxScale = 5, spot, label, children }: PanPinchViewProps) {
  const place = useSharedValue<Place>(spot ? placeOn(spot, 1, frame, content) : { scale: 1, x: 0, y: 0 });
  const settle = useEffectEvent((wanted?: Spot) => {
    place.value = wanted ? placeOn(wanted, place.value.scale, frame, content) : keepInside(place.value, frame, content);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a turn of the window the old place may lie outside
  useLayoutEffect(() => settle(spot), [spot, frame.width, frame.height]);

  const zoom = (factor: number, x: number, y: number, animated = false) => {
    'worklet';
    const scale = Math.max(minScale, Math.min(maxScale, place.value.scale * factor));
    const target = zoomAround(place.value, scale, x - frame.width / 2, y - frame.height / 2);
    const next = keepInside(target, frame, content);
    place.value = animated ? withTiming(next) : next;
  };
  const move = (changeX: number, changeY: number) => {
    'worklet';
    const { scale, x, y } = place.value;
    place.value = keepInside({ scale, x: x + changeX, y: y + changeY }, frame, content);
  };
  const pinch = Gesture.Pinch().onChange(({ scaleChange, focalX, focalY }) => zoom(scaleChange, focalX, focalY));
  const pan = Gesture.Pan().onChange(({ changeX, changeY }) => move(changeX, changeY));
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    // two quick strokes are no double tap
    .maxDistance(20)
    .onEnd(({ x, y }) => {
      const { scale } = place.value;
      zoom((Math.abs(scale - 1) > 0.01 ? 1 : DOUBLE_TAP_SCALE) / scale, x, y, true);
    });
  const controls = useDeskControls({ zoom, move });
  const style = useAnimatedStyle(() => {
    const { scale, x, y } = place.value;
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  }, []);
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
      <View ref={controls} role="group" aria-label={label} tabIndex={0} style={[styles.frame, frame]}>
        <Animated.View style={[content, style]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});
