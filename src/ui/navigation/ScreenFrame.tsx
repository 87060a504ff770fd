/*
 * Turns a screen's options into those of the native stack, and pads the screen's content clear of
 * the system's bars. `frameOptions` does the translation and is a plain function, so the navigator
 * can call it before the screen has rendered. `ScreenFrame` calls it again whenever the screen's
 * record or the defaults change.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import type { NavigationProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactNode, useContext, useLayoutEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeArea } from '@/ui/style/safeArea';
import { type OpenScreen, type StackRoutes, useDefaultOptions } from './openScreens';
import { mergeScreenOptions, type ScreenOptions } from './options';
import { columnLimit, ScreenColumn } from './ScreenColumn';
import type { ComponentId } from './screens';
import { TopBarButtons, TopBarTitle } from './TopBar';

export interface FrameProps {
  id: ComponentId;
  screen: OpenScreen;
  navigation: NavigationProp<StackRoutes>;
  /**
   * Not read by this frame; the one for browsers needs it for the document's title and the
   * keyboard focus.
   */
  focused: boolean;
  children: ReactNode;
}

/**
 * The system draws the top bar: what it shows is told to the navigation library. The screen ends where the system's
 * other bars begin, or the tabs, which keep clear of them by themselves.
 */
export function ScreenFrame({ id, screen, navigation, children }: FrameProps) {
  const defaults = useDefaultOptions();
  // A layout effect, so that the new options reach the navigator before the screen is painted.
  useLayoutEffect(() => navigation.setOptions(frameOptions(id, screen, defaults)), [navigation, id, screen, defaults]);
  const { left, right, bottom } = useSafeArea();
  // Finite even where the column has no limit of its own: a window 800 wide with insets of 40 on
  // either side leaves 720.
  const room = useWindowDimensions().width - left - right;
  // Outside the tabs the context is undefined. A screen that hides them reaches the window's lower
  // edge, so it needs the bottom inset again.
  const overTabs = useContext(BottomTabBarHeightContext) !== undefined && screen.options.bottomTabs?.visible !== false;
  return (
    <View style={{ flex: 1, paddingLeft: left, paddingRight: right, paddingBottom: overTabs ? 0 : bottom }}>
      <ScreenColumn limit={Math.min(columnLimit(screen.options), room)}>{children}</ScreenColumn>
    </View>
  );
}

export function frameOptions(
  id: ComponentId,
  screen: OpenScreen | undefined,
  defaults: ScreenOptions,
): NativeStackNavigationOptions {
  const { topBar: bar = {}, layout, statusBar } = mergeScreenOptions(defaults, screen?.options);
  const { leftButtons = [], rightButtons = [] } = bar;
  // Unless the options say otherwise, a left button takes the place of the back button, which also
  // turns the swipe off below.
  const backVisible = bar.backVisible ?? !leftButtons.length;
  const buttons = (list: typeof leftButtons) =>
    list.length ? () => <TopBarButtons screen={id} buttons={list} bar={bar} /> : undefined;
  return {
    title: bar.title ?? '',
    headerShown: bar.visible ?? true,
    headerTitle: bar.titleComponent || bar.subtitle ? () => <TopBarTitle bar={bar} /> : (bar.title ?? ''),
    headerTitleStyle: { color: bar.titleColor, fontFamily: bar.titleFont, fontSize: bar.titleSize },
    headerStyle: { backgroundColor: bar.background },
    headerShadowVisible: false,
    headerTintColor: bar.backColor ?? bar.buttonColor,
    headerBackTitle: bar.backTitle,
    headerBackVisible: backVisible,
    // a swipe would pass by what the screen's own button asks before it closes
    gestureEnabled: backVisible,
    headerLeft: buttons(leftButtons),
    headerRight: buttons(rightButtons),
    contentStyle: { backgroundColor: layout?.background },
    statusBarStyle: statusBar?.style,
  };
}
