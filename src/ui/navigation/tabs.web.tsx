/*
 * Draws the tabs' screens on top of one another in views of equal size, followed by the tab bar.
 * The router's state tells which is in front; the others stay mounted and are hidden by style
 * alone. A set of the keys that have been in front decides whether a lazy tab is drawn and how a
 * hidden one is styled.
 */
import type {
  BottomTabBarProps,
  BottomTabNavigationOptions,
  BottomTabNavigatorProps,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import {
  createNavigatorFactory,
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeArea } from '@/ui/style/safeArea';
import { COVERED, UNSEEN } from './covered';

/**
 * The library's own tabs take no presses while they are covered. Every element inherits that, so choosing a tab took
 * the longer the more its lists had drawn.
 */
function WebTabs({ initialRouteName, backBehavior, children, screenOptions, tabBar }: BottomTabNavigatorProps) {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    Record<string, () => void>,
    BottomTabNavigationOptions,
    Record<string, { data: undefined }>
  >(TabRouter, { initialRouteName, backBehavior, children, screenOptions });
  const insets = useSafeArea();
  const seen = useRef(new Set<string>());
  const front = state.routes[state.index]?.key ?? '';
  // Added before the screens are drawn below, so a lazy tab appears in the same pass that first
  // chooses it.
  seen.current.add(front);
  // After going from A to B, B gets no extra style, A is COVERED, and a tab never chosen is
  // UNSEEN.
  const place = (key: string) => {
    if (key === front) return undefined;
    return [styles.below, seen.current.has(key) ? COVERED : UNSEEN];
  };
  return render(
    <View style={styles.fill}>
      <View style={styles.fill}>
        {state.routes.map(({ key }) =>
          descriptors[key]?.options.lazy && !seen.current.has(key) ? null : (
            <View key={key} style={[StyleSheet.absoluteFill, place(key)]}>
              {descriptors[key]?.render()}
            </View>
          ),
        )}
      </View>
      {tabBar?.({ state, descriptors, navigation, insets } as unknown as BottomTabBarProps)}
    </View>,
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, below: { zIndex: -1 } });

export const createTabs = createNavigatorFactory(WebTabs) as unknown as typeof createBottomTabNavigator;
