/*
 * Chooses between the ripple of Android and one drawn here for the other platforms. The drawn one
 * measures the area when a press begins, places a circle around the finger and lets it grow by a
 * keyframe animation. `pressed` controls the opacity apart from that, so a circle can still be
 * spreading while it fades.
 */
import { type ReactNode, useRef, useState } from 'react';
import {
  type ColorValue,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { isAndroid } from '@/ui/style/device';
import { Pressable } from './Pressable';
import { keyframes, TransitionView } from './TransitionView';

interface RippleTouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  rippleColor: ColorValue;
  /** Its corners also bound the ripple. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * A circle around (x, y), measured from the top left corner of the press area.
 */
interface Drop {
  id: number;
  x: number;
  y: number;
  radius: number;
}

/** Most buttons are 40 points high, and fingers need 44. */
const BESIDE = 2;

/** A press area over which colour spreads from the finger. Android has that built in. */
export function RippleTouchable({ rippleColor, style, children, ...props }: RippleTouchableProps) {
  return isAndroid ? (
    <Pressable
      accessibilityRole="button"
      hitSlop={BESIDE}
      {...props}
      android_ripple={{ color: rippleColor, foreground: true }}
      style={style}
    >
      {children}
    </Pressable>
  ) : (
    <DrawnRipple {...props} rippleColor={rippleColor} style={style}>
      {children}
    </DrawnRipple>
  );
}

/**
 * The two press handlers are taken out of `props`, because the ripple needs these events itself
 * and then calls them on.
 */
function DrawnRipple({ rippleColor, style, children, onPressIn, onPressOut, ...props }: RippleTouchableProps) {
  const area = useRef<View>(null);
  const [drop, setDrop] = useState<Drop>();
  const [pressed, setPressed] = useState(false);

  const start = (event: GestureResponderEvent) => {
    const { locationX, locationY } = event.nativeEvent;
    // only now: a list that measures each of its rows is slow to open
    area.current?.measure((_x, _y, width, height) => {
      // a press by keyboard has no place
      const [x, y] = [locationX ?? width / 2, locationY ?? height / 2];
      // The distance to the farthest corner, so that the full circle covers the area from wherever
      // it starts. In an area of 100 by 40 pressed at (20, 10) it is hypot(80, 30), about 85.
      const radius = Math.hypot(Math.max(x, width - x), Math.max(y, height - y));
      // The id is the React key of the circle: a new number mounts a new view, which starts the
      // animation from the beginning. With the same key a second press wouldn't spread again.
      setDrop((last) => ({ id: (last?.id ?? 0) + 1, x, y, radius }));
    });
    setPressed(true);
    onPressIn?.(event);
  };

  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={BESIDE}
      {...props}
      ref={area}
      onPressIn={start}
      onPressOut={(event) => {
        // The drop stays in the state, since removing it here would cut off the fade.
        setPressed(false);
        onPressOut?.(event);
      }}
      style={[style, styles.clip]}
    >
      {drop ? (
        <View style={[StyleSheet.absoluteFill, styles.noTouch]}>
          <TransitionView
            key={drop.id}
            style={[
              {
                position: 'absolute',
                left: drop.x - drop.radius,
                top: drop.y - drop.radius,
                width: 2 * drop.radius,
                height: 2 * drop.radius,
                borderRadius: drop.radius,
                backgroundColor: rippleColor,
                opacity: pressed ? 1 : 0,
              },
              SPREAD,
              TIMES,
            ]}
          />
        </View>
      ) : null}
      {children}
    </Pressable>
  );
}

/**
 * Scales the circle about its centre: a radius of 85 starts at 8.5.
 */
const SPREAD = keyframes({ transform: [{ scale: 0.1 }] }, { transform: [{ scale: 1 }] });
const TIMES = {
  animationDuration: '280ms',
  animationTimingFunction: 'ease-out',
  transitionProperty: 'opacity',
  transitionDuration: '350ms',
} as const;

/**
 * `clip` comes after the caller's style and cuts the circle at the rounded corners; `noTouch`
 * keeps the layer from catching presses.
 */
const styles = StyleSheet.create({ clip: { overflow: 'hidden' }, noTouch: { pointerEvents: 'none' } });
