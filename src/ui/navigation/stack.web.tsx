import {
  createNavigatorFactory,
  type ParamListBase,
  StackActions,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
} from '@react-navigation/native-stack';
import { type ReactNode, useEffect, useReducer, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { afterPaint } from '@/platform/afterPaint';
import { outOfReach } from '@/ui/focus/outOfReach';
import { DoubleTapShield } from '@/ui/touch/DoubleTapShield';
import { COVERED } from './covered';

/**
 * The screens of these routes, then those that have just been closed. Clearing away a large screen takes long, so it waits
 * until what lay beneath can be seen.
 */
function useDrawn(routes: readonly (readonly [key: string, screen: ReactNode])[]): [key: string, screen: ReactNode][] {
  const drawn = useRef(new Map<string, ReactNode>());
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const open = new Map(routes);
  const closed = [...drawn.current].filter(([key]) => !open.has(key));
  drawn.current = new Map([...open, ...closed]);
  const left = closed.map(([key]) => key).join();
  useEffect(() => {
    if (!left) return;
    return afterPaint(() => {
      for (const key of left.split(',')) drawn.current.delete(key);
      redraw();
    });
  }, [left]);
  return [...drawn.current];
}

type InTabs = { addListener?: (event: 'tabPress', handler: () => void) => () => void };

/**
 * The library's own web stack hides covered screens with `display: none`, which makes long lists jump to their top.
 * This one keeps their layout and only hides them.
 */
function WebStack({ initialRouteName, children, screenOptions }: NativeStackNavigatorProps) {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    object,
    Record<string, () => void>,
    NativeStackNavigationOptions,
    Record<string, { data: undefined }>
  >(StackRouter, { initialRouteName, children, screenOptions });

  useEffect(
    () =>
      // Comes from the tabs around this stack, if any: a press on the shown tab leads to its first screen.
      (navigation as InTabs).addListener?.('tabPress', () => {
        const { key, index } = navigation.getState();
        if (navigation.isFocused() && index > 0) navigation.dispatch({ ...StackActions.popToTop(), target: key });
      }),
    [navigation],
  );

  const seeThrough = (i: number) =>
    descriptors[state.routes[i]?.key ?? '']?.options.presentation === 'transparentModal';
  let lowest = state.index;
  while (lowest > 0 && seeThrough(lowest)) lowest--;
  const covered = useRef(false);
  if (state.index > 0) covered.current = true;
  const drawn = useDrawn(state.routes.map(({ key }) => [key, descriptors[key]?.render()]));
  return render(
    <View style={styles.fill}>
      {drawn.map(([key, screen], i) => (
        <View
          key={key}
          // also inherited by every element, and what is hidden is out of reach anyway
          {...outOfReach(i >= lowest && i < state.index)}
          style={[StyleSheet.absoluteFill, (i < lowest || i > state.index) && COVERED]}
        >
          {screen}
          {/* screens come and go at once here */}
          {i === state.index && covered.current ? <DoubleTapShield /> : null}
        </View>
      ))}
    </View>,
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

export const createStack = createNavigatorFactory(WebStack) as unknown as typeof createNativeStackNavigator;
