import { useLayoutEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/**
 * Properties of a page whose room for a banner comes and goes while the user is `editing`. It scrolls by as much: the
 * counter that caused the banner must stay under the finger.
 */
export function useSteadyPage(topSpace: number, editing: boolean) {
  const ref = useRef<ScrollView>(null);
  const offset = useRef(0);
  const before = useRef({ topSpace, editing });
  useLayoutEffect(() => {
    const grown = topSpace - before.current.topSpace;
    if (grown && editing && before.current.editing) {
      offset.current = Math.max(offset.current + grown, 0);
      ref.current?.scrollTo({ y: offset.current, animated: false });
    }
    before.current = { topSpace, editing };
  }, [topSpace, editing]);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };
  return { ref, onScroll, scrollEventThrottle: 16 };
}
