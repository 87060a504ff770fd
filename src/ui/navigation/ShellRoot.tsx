/*
 * Builds the navigation tree from the shell's root record: a root stack whose base is either one
 * screen or a set of tabs, with modals above it. The base, each tab and each modal hold a stack of
 * their own, whose routes carry only a component id. `Screen` looks up the record for that id,
 * frames its component and passes the focus down, from which `Reporter` tells listeners what
 * appears and disappears. Overlays are drawn beside the navigation container, outside any stack.
 */
import { BottomTabBar, type BottomTabBarButtonProps, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { PlatformPressable, SafeAreaProviderCompat } from '@react-navigation/elements';
import { DefaultTheme, NavigationContainer, type NavigationProp, useIsFocused } from '@react-navigation/native';
import { memo, useContext, useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { translate } from '@/content/i18n/translate';
import { afterPaint } from '@/platform/afterPaint';
import { platform } from '@/platform/platform';
import { MAX_WIDTH } from '@/ui/style/device';
import { startKeyPresses } from '@/ui/touch/keyPresses';
import { startBack } from './back';
import { FocusContext } from './hooks';
import { OverlayHost } from './OverlayHost';
import {
  emit,
  followNavigation,
  navigation,
  openScreen,
  type Root,
  type RootRoutes,
  type StackRoutes,
  topScreen,
  useDefaultOptions,
  useHidesTabs,
  useOpenScreen,
  useOverlays,
  useRoot,
} from './openScreens';
import { frameOptions, ScreenFrame } from './ScreenFrame';
import type { ComponentId } from './screens';
import { screenWrapper } from './shell';
import { createStack } from './stack';
import { createTabs } from './tabs';

/**
 * Created once for the module: navigators made during a render would be new component types each
 * time, and React would mount every screen anew.
 */
const RootStack = createStack<RootRoutes>();
const Stack = createStack<StackRoutes>();
const Tabs = createTabs<Record<ComponentId, undefined>>();

/** Everything that the shell shows: the one element that the app registers. */
export function ShellRoot() {
  const root = useRoot();
  const { layout, topBar, statusBar } = useDefaultOptions();
  useEffect(startBack, []);
  useEffect(startKeyPresses, []);
  // The library's colours are copied before being changed, because `DefaultTheme` is a shared
  // object. Colours that the options leave out keep the library's value.
  const theme = useMemo(() => {
    const colors = { ...DefaultTheme.colors };
    if (layout?.background) colors.background = layout.background;
    if (topBar?.background) colors.card = topBar.background;
    if (topBar?.titleColor) colors.text = topBar.titleColor;
    // light signs stand on a dark look; iOS then gives the top bar's own parts theirs
    return { ...DefaultTheme, dark: statusBar?.style === 'light', colors };
  }, [layout, topBar, statusBar]);
  // Must stay below the hooks, whose number may not change once a root arrives. A root with
  // another key mounts the container anew, and the old navigation state goes with it.
  if (!root) return null;
  return (
    <SafeAreaProviderCompat>
      <NavigationContainer
        key={root.key}
        ref={navigation}
        theme={theme}
        documentTitle={{ enabled: false }}
        onReady={followNavigation}
        onStateChange={followNavigation}
      >
        <RootStack.Navigator screenOptions={{ headerShown: false }}>
          <RootStack.Screen name="root">{() => <TabsOrScreen root={root} />}</RootStack.Screen>
          <RootStack.Screen
            name="modal"
            options={({ route }) => {
              // The modal's route knows only the id of the first screen in its stack, so that
              // screen's options decide how the whole modal is presented.
              const { modal, layout: own } = openScreen(route.params.first)?.options ?? {};
              // browsers take long to put a screen out of reach that is still drawn beneath
              const drawnBeneath = platform !== 'web' || own?.background === 'transparent';
              // In a browser, `overCurrentContext` with an opaque background thus becomes a
              // `fullScreenModal`; on phones it stays transparent whatever the background.
              return {
                presentation:
                  modal?.presentation === 'overCurrentContext' && drawnBeneath ? 'transparentModal' : 'fullScreenModal',
                animation: modal?.transition,
              };
            }}
          >
            {({ route }) => <StackOf first={route.params.first} />}
          </RootStack.Screen>
        </RootStack.Navigator>
      </NavigationContainer>
      <Overlays />
    </SafeAreaProviderCompat>
  );
}

function TabsOrScreen({ root: { layout, firstScreens } }: { root: Root }) {
  const { bottomTabs } = useDefaultOptions();
  // The other tabs follow once the first has been shown, so that choosing one never waits.
  const [all, setAll] = useState(false);
  // Setting `all` turns `lazy` off, which mounts the remaining tabs.
  useEffect(() => afterPaint(() => setAll(true)), []);
  // A root without tabs keeps its only first screen under the key `root`; with tabs, the keys are
  // the tabs' ids.
  if (layout.kind === 'screen') return <StackOf first={firstScreens.get('root') ?? ''} />;
  return (
    <Tabs.Navigator
      backBehavior="none"
      initialRouteName={layout.selected}
      screenOptions={{
        headerShown: false,
        lazy: !all,
        tabBarActiveTintColor: bottomTabs?.selectedColor,
        tabBarInactiveTintColor: bottomTabs?.color,
        // the bar doesn't grow with its labels
        tabBarAllowFontScaling: false,
        tabBarButton: platform === 'ios' ? TabButton : undefined,
        tabBarLabelStyle: { fontFamily: bottomTabs?.font, fontSize: 13 },
        tabBarStyle: [
          { backgroundColor: bottomTabs?.background, borderTopColor: bottomTabs?.border },
          platform === 'web' && styles.webTabs,
        ],
      }}
      tabBar={(props) => <TabBar {...props} />}
    >
      {layout.tabs.map(({ id, text, icon, testID }) => (
        <Tabs.Screen key={id} name={id} options={{ title: text, tabBarButtonTestID: testID, tabBarIcon: icon }}>
          {() => <StackOf first={firstScreens.get(id) ?? ''} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
}

/** The tabs of an iPhone held sideways are low, but nothing else takes the presses below them. */
const TabButton = (props: BottomTabBarButtonProps) => <PlatformPressable {...props} hitSlop={{ bottom: 12 }} />;

/** Stays away while the shown screen wants the whole height. */
function TabBar(props: BottomTabBarProps) {
  const hidden = useHidesTabs(topScreen(props.state));
  // the tabs stand under the screens' column
  const margin = Math.max(props.insets.left, props.insets.right, (useWindowDimensions().width - MAX_WIDTH) / 2);
  // In a narrow window the third value above is negative and the larger inset wins. If `MAX_WIDTH`
  // were 600, a window of 1000 would give 200 on both sides.
  if (hidden) return null;
  return (
    <View role="navigation">
      <Bar {...props} insets={{ ...props.insets, left: margin, right: margin }} />
    </View>
  );
}

/** Stays as it is while screens open and close within a tab. */
const Bar = memo(BottomTabBar, (before, { state, descriptors, insets }) => {
  // A tab that wasn't there before has no earlier options to match, so it makes the bar draw
  // again.
  const sameTab = ({ key }: { key: string }) =>
    shallowEqual(before.descriptors[key]?.options, descriptors[key]?.options);
  // The nested state of a tab's stack isn't compared, which is why opening a screen there doesn't
  // count as a change.
  return before.state.index === state.index && shallowEqual(before.insets, insets) && state.routes.every(sameTab);
});

/**
 * All routes share the name `screen` and are told apart by the id in their params. `first` is the
 * id of the one at the bottom.
 */
function StackOf({ first }: { first: ComponentId }) {
  const defaults = useDefaultOptions();
  return (
    <Stack.Navigator screenOptions={{ headerShown: platform !== 'web' }}>
      <Stack.Screen
        name="screen"
        initialParams={{ id: first }}
        options={({ route: { params } }) => frameOptions(params.id, openScreen(params.id), defaults)}
      >
        {({ route, navigation: own }) => <Screen id={route.params.id} navigation={own} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}

function Screen({ id, navigation: own }: { id: ComponentId; navigation: NavigationProp<StackRoutes> }) {
  // Can be undefined, which is why the last record is kept in state below.
  const current = useOpenScreen(id);
  const inFront = useIsFocused();
  const [{ screen, focused }, keep] = useState({ screen: current, focused: inFront });
  // a closed screen stays as it was until it has gone
  const open = own.getState().routes.some(({ params }) => params?.id === id);
  // Setting state while rendering makes React start this component over before its children
  // render. It ends there, as the kept values then equal the current ones. Once the id has left
  // the stack's routes, neither a missing record nor a lost focus gets through.
  if (open && current && (current !== screen || inFront !== focused)) keep({ screen: current, focused: inFront });
  const { name, component: Component, props } = screen ?? {};
  // Focus and options are left out of the dependencies: when they change, the frame renders again,
  // but the screen's element stays the same and only readers of `FocusContext` follow.
  const content = useMemo(() => {
    if (!name) return null;
    // The record can exist before its component does. `Reporter` isn't mounted meanwhile, so
    // `appeared` waits for the real screen.
    if (!Component) return <ActivityIndicator style={styles.waiting} aria-label={translate`Loading`} />;
    const Wrapper = screenWrapper();
    return (
      <Wrapper name={name}>
        <Component {...props} componentId={id} />
        <Reporter id={id} />
      </Wrapper>
    );
  }, [name, Component, props, id]);
  return screen ? (
    <ScreenFrame id={id} screen={screen} navigation={own} focused={focused}>
      <FocusContext value={focused}>{content}</FocusContext>
    </ScreenFrame>
  ) : null;
}

/** Comes after the screen, within its providers: so the screen's own listeners are there before the first event. */
function Reporter({ id }: { id: ComponentId }) {
  // Taken from the context and not from the navigator, so it follows the values that `Screen`
  // keeps.
  const focused = useContext(FocusContext);
  useEffect(() => {
    const name = openScreen(id)?.name;
    if (!focused || !name) return undefined;
    emit('appeared', { componentId: id, name });
    // Runs when the focus goes or the screen unmounts. It uses the name from when the screen
    // appeared, as the record may be gone by then, so the two events match.
    return () => emit('disappeared', { componentId: id, name });
  }, [id, focused]);
  return null;
}

/**
 * Overlays are keyed by id, so closing one doesn't mount the others anew. Later ids lie above
 * earlier ones.
 */
function Overlays() {
  const ids = useOverlays();
  return ids.length ? (
    <OverlayHost>
      {ids.map((id) => (
        <Overlay key={id} id={id} />
      ))}
    </OverlayHost>
  ) : null;
}

function Overlay({ id }: { id: ComponentId }) {
  const screen = useOpenScreen(id);
  // Unlike a screen, an overlay shows no waiting sign: nothing is drawn until its component is
  // there.
  if (!screen?.component) return null;
  const { name, component: Component, props, options } = screen;
  const Wrapper = screenWrapper();
  // With `touchThrough` the layer itself takes no touches, only its children do; otherwise it
  // keeps them from whatever lies below. No `Reporter` is mounted here, so overlays send neither
  // event from this tree.
  return (
    <View
      pointerEvents={options.layout?.touchThrough ? 'box-none' : 'auto'}
      style={[StyleSheet.absoluteFill, { backgroundColor: options.layout?.background }]}
    >
      <Wrapper name={name}>
        <Component {...props} componentId={id} />
      </Wrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  // browsers would otherwise cut off the labels' descenders
  webTabs: { height: 58 },
  waiting: { flex: 1 },
});
