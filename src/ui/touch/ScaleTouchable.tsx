import { type ReactNode, useState } from 'react';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { Pressable } from './Pressable';
import { TransitionView } from './TransitionView';

interface ScaleTouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  /** How much the content grows while pressed. */
  activeScale?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A press area whose content grows for the time of the press. */
export function ScaleTouchable({
  activeScale = 1.15,
  style,
  children,
  onPressIn,
  onPressOut,
  ...props
}: ScaleTouchableProps) {
  const [pressed, setPressed] = useState(false);
  return (
    <Pressable
      accessibilityRole="button"
      {...OWN_SHAPE}
      {...props}
      onPressIn={(event) => {
        setPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setPressed(false);
        onPressOut?.(event);
      }}
    >
      <TransitionView style={[style, TRANSITION, { transform: [{ scale: pressed ? activeScale : 1 }] }]}>
        {children}
      </TransitionView>
    </Pressable>
  );
}

/** Tells the page's style sheet that a tint over the whole box would show at the corners. */
const OWN_SHAPE: object = { dataSet: { shape: '' } };
const TRANSITION = { transitionProperty: 'transform', transitionDuration: '120ms' } as const;
