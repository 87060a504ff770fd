import { type ReactElement, useCallback, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import { platform } from '@/platform/platform';
import { outOfReach } from '@/ui/focus/outOfReach';
import { pageAt } from './pagerPlace';
import { useArrowKeys } from './useArrowKeys';
import { usePagesNear } from './usePagesNear';

interface PagerProps {
  count: number;
  /** The current page; its neighbours are drawn too. */
  index: number;
  onIndexChange: (index: number) => void;
  /** Of each page. */
  width: number;
  renderPage: (index: number) => ReactElement;
}

const isWeb = platform === 'web';

/** Pages side by side, turned by swiping. Only those near the current one exist. */
export function Pager({ count, index, onIndexChange, width, renderPage }: PagerProps) {
  const list = useRef<ScrollView>(null);
  const latest = useRef({ index, onIndexChange });
  latest.current = { index, onIndexChange };

  // phones scroll again whenever this is another object
  const [start] = useState({ x: index * width, y: 0 });
  const goTo = useCallback(
    (page: number, animated: boolean) => list.current?.scrollTo({ x: page * width, animated }),
    [width],
  );
  // the first page, and the same page after the window was turned
  useLayoutEffect(() => goTo(latest.current.index, false), [goTo]);
  // a page that the owner chose, not the user's finger
  const inView = useRef(index);
  useLayoutEffect(() => {
    if (inView.current === index) return;
    inView.current = index;
    goTo(index, false);
  }, [index, goTo]);
  useArrowKeys(list, (step) => {
    const next = latest.current.index + step;
    if (next >= 0 && next < count) goTo(next, true);
  });

  const [isDrawn, onMove] = usePagesNear(index, count);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    onMove();
    const { index: current, onIndexChange: report } = latest.current;
    const next = pageAt(nativeEvent.contentOffset.x, width, count, current);
    if (next === current) return;
    latest.current.index = next;
    inView.current = next;
    report(next);
  };
  return (
    <ScrollView
      ref={list}
      horizontal
      pagingEnabled={!isWeb}
      contentOffset={start}
      // phones know their content's width a moment later
      onContentSizeChange={isWeb ? undefined : () => goTo(latest.current.index, false)}
      onScroll={onScroll}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      style={[styles.list, isWeb && SNAPPING]}
      contentContainerStyle={{ width: count * width }}
    >
      {/* Also where nothing is drawn yet: browsers turn back from a place without a page. */}
      {[index - 2, index - 1, index, index + 1, index + 2]
        .filter((page) => page >= 0 && page < count)
        .map((page) => (
          <View
            key={page}
            {...outOfReach(page !== index)}
            style={[styles.page, isWeb && SNAPPED, { left: page * width, width }]}
          >
            {isDrawn(page) ? renderPage(page) : null}
          </View>
        ))}
    </ScrollView>
  );
}

// Browsers snap by style; one swipe turns one page.
const SNAPPING = { scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain' } as object;
const SNAPPED = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as object;

const styles = StyleSheet.create({
  list: { flex: 1 },
  page: { position: 'absolute', top: 0, bottom: 0 },
});
