import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { keepInside, type Place, type Size, zoomAround } from './place';
import { useWheelZoom } from './useWheelZoom';

interface PanPinchViewProps {
  frame: Size;
  /** What the content measures at scale 1, in the middle of the frame. */
  content: Size;
  maxScale?: number;
  children: ReactNode;
}

const MIN_SCALE = 1;
const DOUBLE_TAP_SCALE = 2.5;

/** Shows its content in a frame; the user moves it with one finger and enlarges it with two, or by a double tap. */
export function PanPinchView({ frame, content, maxScale = 5, children }: PanPinchViewProps) {
  const place = useSharedValue<Place>({ scale: 1, x: 0, y: 0 });
  const zoom = (factor: number, x: number, y: number, animated = false) => {
    'worklet';
    const scale = Math.max(MIN_SCALE, Math.min(maxScale, place.value.scale * factor));
    const target = zoomAround(place.value, scale, x - frame.width / 2, y - frame.height / 2);
    const next = keepInside(target, frame, content);
    place.value = animated ? withTiming(next) : next;
  };
  const pinch = Gesture.Pinch().onChange(({ scaleChange, focalX, focalY }) => zoom(scaleChange, focalX, focalY));
  const pan = Gesture.Pan().onChange(({ changeX, changeY }) => {
    const { scale, x, y } = place.value;
    place.value = keepInside({ scale, x: x + changeX, y: y + changeY }, frame, content);
  });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(({ x, y }) => zoom(place.value.scale > MIN_SCALE ? 0 : DOUBLE_TAP_SCALE, x, y, true));
  const wheel = useWheelZoom(zoom);
  const style = useAnimatedStyle(() => {
    const { scale, x, y } = place.value;
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  }, []);
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
      <View ref={wheel} style={[styles.frame, frame]}>
        <Animated.View style={[styles.content, content, style]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  // a mouse would drag pictures out of the page
  content: { pointerEvents: 'none' },
});
