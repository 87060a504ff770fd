/*
 * Shows a bar of titles above swipeable pages and keeps the two on the same tab. The hook holds
 * the chosen index and hands it to both the bar and the pager, whose presses and swipes come back
 * through one function that also tells the owner. The bar measures its titles as they are laid out
 * and uses these places to bring the chosen one into the middle when it scrolls.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Pager } from '@/ui/lists/Pager';
import { isTablet } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { motionTime } from '@/ui/touch/motion';
import { Pressable } from '@/ui/touch/Pressable';

export interface Tab {
  key: string;
  title: string;
  node: ReactNode;
}

interface TabViewOptions {
  tabs: readonly Tab[];
  /** Only for the user's own moves. */
  onTabChange?: (key: string) => void;
  /** The bar scrolls sideways, whatever the size of the text. */
  scrollEnabled?: boolean;
}

/** A bar of titles over pages that can be swiped, and a way to bring a page to the front. */
export function useTabView({
  tabs,
  onTabChange,
  scrollEnabled,
}: TabViewOptions): [view: ReactNode, select: (index: number) => void] {
  const { width } = useStyle();
  const [chosen, select] = useState(0);
  // The choice may point past the end once tabs go away: 3 with two tabs left becomes 1. With no
  // tabs the inner minimum is -1 and the outer maximum makes it 0. The stored choice itself is
  // untouched, so it counts again if the tabs return.
  const index = Math.max(0, Math.min(chosen, tabs.length - 1));
  const moveTo = (next: number) => {
    select(next);
    // An index without a tab is stored but not reported.
    const tab = tabs[next];
    if (tab) onTabChange?.(tab.key);
  };
  const view = (
    <View style={styles.fill}>
      <TabBar tabs={tabs} index={index} onPress={moveTo} scrollEnabled={scrollEnabled} />
      <Pager
        count={tabs.length}
        index={index}
        onIndexChange={moveTo}
        width={width}
        renderPage={(page) => (
          <View role="tabpanel" aria-label={tabs[page]?.title} style={styles.fill}>
            {tabs[page]?.node}
          </View>
        )}
      />
    </View>
  );
  // The bare state setter goes out, so a move by the caller skips `onTabChange`. It is also the
  // same function on every render.
  return [view, select];
}

/** Scrolls to the chosen title when it has more than the screen's width. */
function TabBar(
  props: Pick<TabViewOptions, 'tabs' | 'scrollEnabled'> & { index: number; onPress: (index: number) => void },
) {
  const { tabs, index, onPress } = props;
  const { colors, fontScale, width } = useStyle();
  // When the bar doesn't scroll, `styles.fill` makes the titles share its width equally.
  const scrolls = props.scrollEnabled || (fontScale > 1 && !isTablet);
  // The sizes already contain the font scale, so the titles turn off `allowFontScaling`, or it
  // would be applied twice.
  const font = { fontFamily: 'Alegreya-Regular', fontSize: 14 * fontScale, lineHeight: 16 * fontScale };
  const bar = useRef<ScrollView>(null);
  // Filled by `onLayout` under the tab's position, the same number as `index`. A ref, because a
  // new measurement needs no render.
  const places = useRef<Record<number, LayoutRectangle>>({});
  useEffect(() => {
    const place = places.current[index];
    // Centres the title: one at 300 that is 100 wide, on a screen of 400, scrolls to 300 - 150 =
    // 150. A bar that doesn't scroll has no ref, and nothing happens.
    if (place) bar.current?.scrollTo({ x: place.x - (width - place.width) / 2, animated: motionTime(1) > 0 });
  }, [index, width]);
  const titles = (
    <View role="tablist" style={styles.titles}>
      {tabs.map(({ key, title }, place) => {
        const selected = place === index;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={selected}
            onPress={() => onPress(place)}
            onLayout={({ nativeEvent }) => {
              places.current[place] = nativeEvent.layout;
            }}
            style={[styles.tab, !scrolls && styles.fill, { borderColor: selected ? colors.D20 : 'transparent' }]}
          >
            <Text allowFontScaling={false} style={[font, styles.title, { color: selected ? colors.D20 : colors.M }]}>
              {title}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
  return (
    <View style={{ backgroundColor: colors.L20 }}>
      {scrolls ? (
        <ScrollView ref={bar} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.grow}>
          {titles}
        </ScrollView>
      ) : (
        titles
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  grow: { flexGrow: 1 },
  titles: { flexGrow: 1, flexDirection: 'row' },
  tab: {
    flexGrow: 1,
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: m,
    paddingVertical: s,
    borderBottomWidth: 2,
  },
  title: { textAlign: 'center', textTransform: 'uppercase', letterSpacing: 0.5 },
});
