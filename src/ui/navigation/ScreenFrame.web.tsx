/*
 * Draws a screen in browsers with a top bar of its own, since the navigator's header is switched
 * off there. The defaults and the screen's options are merged once and feed the bar, the
 * background and the document's title. Bar and content get the same column limit, so their edges
 * line up in a wide window.
 */
import { HeaderBackButton } from '@react-navigation/elements';
import { memo, useEffect, useMemo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useScreenFocus } from '@/ui/focus/useScreenFocus';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { noFocusRing } from '@/ui/style/focusRing';
import { useDefaultOptions } from './openScreens';
import { mergeScreenOptions } from './options';
import { centredColumn, columnLimit, ScreenColumn } from './ScreenColumn';
import type { FrameProps } from './ScreenFrame';
import type { ComponentId } from './screens';
import { scrollByKey } from './scrollFromOutside';
import { shell } from './shell';
import { TopBarButtons, type TopBarOptions, TopBarTitle } from './TopBar';

/**
 * Read when the module loads, before any screen has written its title, so the name isn't appended
 * to an earlier screen's title.
 */
const APP_NAME = document.title;
/**
 * One shared object: a fresh `{}` at each render would defeat the `memo` around `TopBar`.
 */
const NO_BAR: TopBarOptions = {};
const SCROLL_KEYS: object = { onKeyDown: scrollByKey };

/** The top bar of browsers and the screen below it. */
export function ScreenFrame({ id, screen, focused, children }: FrameProps) {
  const defaults = useDefaultOptions();
  // Memoised so that `topBar` stays the same object when only the focus changes, and `TopBar`
  // needn't render again.
  const { topBar = NO_BAR, layout } = useMemo(
    () => mergeScreenOptions(defaults, screen.options),
    [defaults, screen.options],
  );
  const { title } = topBar;
  const focus = useScreenFocus(focused);
  const limit = columnLimit(screen.options);
  // Several screens stay mounted at once, and only the focused one may name the document. One
  // without a title leaves the present title standing.
  useEffect(() => {
    if (focused && title) document.title = `${title} · ${APP_NAME}`;
  }, [focused, title]);
  return (
    <View {...focus} {...SCROLL_KEYS} style={[styles.fill, noFocusRing, { backgroundColor: layout?.background }]}>
      {topBar.visible === false ? null : (
        <View style={{ backgroundColor: topBar.background }}>
          <TopBar id={id} bar={topBar} first={screen.first} limit={limit} />
        </View>
      )}
      <ScreenColumn limit={limit}>{children}</ScreenColumn>
    </View>
  );
}

/**
 * The navigator asks for options here too, but gets none: the frame above draws the bar from the
 * screen's own record.
 */
export const frameOptions = () => ({});

interface TopBarProps {
  id: ComponentId;
  bar: TopBarOptions;
  first: boolean;
  limit: number;
}

const TopBar = memo(function TopBar({ id, bar, first, limit }: TopBarProps) {
  // The first screen of a stack has nothing to go back to, so it shows no arrow unless its options
  // ask for one. Left buttons replace the arrow even then.
  const { leftButtons = [], rightButtons = [], backVisible = !first } = bar;
  return (
    <View style={[styles.bar, centredColumn(limit)]}>
      {leftButtons.length ? (
        <TopBarButtons screen={id} buttons={leftButtons} bar={bar} />
      ) : backVisible ? (
        <HeaderBackButton
          accessibilityLabel={bar.backTitle ?? translate`Back`}
          displayMode="minimal"
          onPress={() => shell.pop(id)}
          style={styles.back}
          tintColor={bar.backColor ?? bar.buttonColor}
          // the library's own is a picture, which can't be had without a network
          backImage={({ tintColor }) => (
            <MaterialIcon name="arrow-back" size={24} color={tintColor} style={styles.arrow} />
          )}
        />
      ) : null}
      <View style={styles.title as ViewStyle}>
        <TopBarTitle bar={bar} />
      </View>
      <TopBarButtons screen={id} buttons={rightButtons} bar={bar} />
    </View>
  );
});

/**
 * With `minWidth: 0` a long title can shrink below the width of its text and doesn't push the
 * right buttons out of the bar.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 16, height: 56, paddingHorizontal: 16 },
  back: { marginHorizontal: -8 },
  arrow: { margin: 3 },
  title: { flex: 1, minWidth: 0 },
});
