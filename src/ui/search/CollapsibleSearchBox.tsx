/*
 * Lays a search bar over a list and slides it away and back as the list scrolls. Each scroll event
 * goes through `onScroll` to `scrollBar`, and `setVisible` turns a changed decision into an
 * animation; the bar's state lives in a ref, so scrolling alone renders nothing. A drawer with
 * options can open under the bar, which holds the bar in place and moves the content down by the
 * drawer's height. The bar follows the list only if `children` attaches the `onScroll` it is
 * given.
 */
import { type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { searchBoxHeight } from '@/ui/metrics';
import { isAndroid } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { between, glide, useMotionValue } from '@/ui/touch/motion';
import { type BarScroll, scrollBar } from './barScroll';
import { type OnSearchChange, SearchBox, type SearchBoxHandle } from './SearchBox';

export type OnScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

interface CollapsibleSearchBoxProps {
  prompt: string;
  /**
   * A term also keeps a visible bar from leaving on the way down.
   */
  searchTerm: string;
  onSearchChange: OnSearchChange;
  /** What the drawer under the bar shows, and how high it is. */
  advancedOptions?: { controls: ReactNode; height: number };
  /** Draws the list. `showHeader` brings the bar back, `focus` puts the cursor into it. */
  children: (onScroll: OnScroll, showHeader: () => void, focus: () => void) => ReactNode;
}

/** A search bar over the top edge of a list, which leaves while the user reads on. The list keeps room for it. */
export function CollapsibleSearchBox(props: CollapsibleSearchBoxProps) {
  const { prompt, searchTerm, onSearchChange, advancedOptions, children } = props;
  const { backgroundStyle, borderStyle, fontScale, shadow } = useStyle();
  const height = searchBoxHeight(fontScale);
  const drawerHeight = advancedOptions?.height ?? 0;

  const [advancedOpen, setAdvancedOpen] = useState(false);
  // Keeps the drawer mounted after `advancedOpen` has turned false, until it has slid out of
  // sight.
  const [closing, setClosing] = useState(false);
  const bar = useRef<BarScroll>({ visible: true, decidedAt: 0 });
  const box = useRef<SearchBoxHandle>(null);
  // 1 is the bar in its place and 0 the bar gone; `opened` runs likewise from 0, drawer shut, to
  // 1, drawer down.
  const shown = useMotionValue(1);
  const opened = useMotionValue(0);

  // Written on each render and read by the callbacks below, which can so keep their identity and
  // still see current values.
  const latest = useRef({ advancedOpen, fontScale, searchTerm });
  latest.current = { advancedOpen, fontScale, searchTerm };

  const setVisible = useCallback(
    (visible: boolean) => {
      // under an open drawer the bar stays
      if (visible === bar.current.visible || latest.current.advancedOpen) return;
      bar.current = { ...bar.current, visible };
      glide(shown, visible ? 1 : 0, 350).start();
    },
    [shown],
  );
  const onScroll: OnScroll = useCallback(
    ({ nativeEvent }) => {
      const { fontScale: scale, searchTerm: term } = latest.current;
      const next = scrollBar(bar.current, nativeEvent.contentOffset.y, scale, term);
      // Only `decidedAt` is taken over here. If `visible` were stored too, `setVisible` would find
      // nothing changed and return before it starts the animation.
      bar.current = { ...bar.current, decidedAt: next.decidedAt };
      setVisible(next.visible);
    },
    [setVisible],
  );
  const showHeader = useCallback(() => setVisible(true), [setVisible]);
  const focus = useCallback(() => box.current?.focus(), []);
  // A tap during the animation interrupts it, and its callback then gets `finished` as false. So
  // an opening cut short by a close doesn't clear `closing`, which would take the drawer away
  // halfway.
  const toggleAdvanced = () => {
    setClosing(advancedOpen);
    setAdvancedOpen(!advancedOpen);
    // last, since with reduced motion it ends at once
    glide(opened, advancedOpen ? 0 : 1, 250).start(({ finished }) => finished && setClosing(false));
  };

  // With a bar of 60 and a drawer of 100, the drawer travels from -160, out of sight above the
  // bar, to 60, right below it. While it is open both ends of the bar's own slide are 0, so the
  // bar can't move. The bar's shadow fades as the drawer opens, and also as the bar leaves.
  const { slide, drawerSlide, barShadow } = useMemo(
    () => ({
      slide: { transform: [{ translateY: between(shown, advancedOpen ? 0 : -height, 0) }] },
      drawerSlide: { transform: [{ translateY: between(opened, -(height + drawerHeight), height) }] },
      barShadow: { opacity: Animated.multiply(between(opened, 1, 0), shown) },
    }),
    [shown, opened, advancedOpen, height, drawerHeight],
  );
  return (
    <View style={styles.area}>
      {/* first, as the tab key finds it; drawn over the list all the same */}
      {isAndroid && advancedOpen ? <View style={[styles.top, { height: height + drawerHeight }]} /> : null}
      <Animated.View onFocus={showHeader} style={[styles.top, styles.through, { height }, slide]}>
        <Animated.View style={[StyleSheet.absoluteFill, backgroundStyle, shadow.medium, styles.noTouch, barShadow]} />
        <SearchBox
          ref={box}
          placeholder={prompt}
          value={searchTerm}
          onChangeText={onSearchChange}
          toggleAdvanced={advancedOptions && toggleAdvanced}
          advancedOpen={advancedOpen}
        />
        {/* shut, it can't be reached by keyboard */}
        {advancedOptions && (advancedOpen || closing) ? (
          <Animated.View style={[styles.drawer, backgroundStyle, shadow.medium, { height: drawerHeight }, drawerSlide]}>
            <View style={{ height: drawerHeight }}>{advancedOptions.controls}</View>
          </Animated.View>
        ) : null}
      </Animated.View>
      <View style={[styles.content, borderStyle, advancedOpen && { marginTop: drawerHeight }]}>
        {children(onScroll, showHeader, focus)}
      </View>
    </View>
  );
}

/**
 * The drawer's negative `zIndex` puts it behind the search field, so it comes out from under the
 * bar. `box-none` lets the bar's container take no touches itself, while its children still do.
 */
const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  content: { flex: 1, borderTopWidth: StyleSheet.hairlineWidth },
  top: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  through: { pointerEvents: 'box-none' },
  noTouch: { pointerEvents: 'none' },
  drawer: {
    zIndex: -1,
    top: 0,
    position: 'absolute',
    left: 0,
    right: 0,
    paddingVertical: 8,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
});
