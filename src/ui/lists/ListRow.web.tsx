import { useEffect, useLayoutEffect, useRef } from 'react';
import { type CellRendererProps, View, type ViewProps, type ViewStyle } from 'react-native';

/**
 * A row that the browser needn't draw while it is far from what is seen of its list. Browsers can find out by themselves
 * which rows those are, but only after a covered list has been shown again, which then is empty for a moment. So rows
 * that were seen stay drawn.
 */
export function ListRow<T>({ style, children, ...cell }: CellRendererProps<T>) {
  const row = useRef<View>(null);
  useEffect(() => {
    const element = row.current as unknown as HTMLElement;
    rows.add(element);
    sight.observe(element);
    return () => {
      rows.delete(element);
      sight.unobserve(element);
    };
  }, []);
  useLayoutEffect(() => {
    const element = row.current as unknown as HTMLElement;
    return () => {
      if (element.contains(document.activeElement)) focusScreen(element);
    };
  }, []);
  return (
    // The list keeps the row that has the focus, and views of browsers know only this name for it.
    <View ref={row} {...cell} onFocus={cell.onFocusCapture as ViewProps['onFocus']} style={[style, KEEPS_HEIGHT]}>
      {children}
    </View>
  );
}

/**
 * A list that gets further rows drops the one with the focus, if that is far away. Then its screen takes the keys, unless
 * there is a better place for them.
 */
function focusScreen(row: HTMLElement) {
  const screen = row.closest<HTMLElement>('[role="main"]');
  setTimeout(() => {
    if (document.activeElement === document.body) screen?.focus({ preventScroll: true });
  }, 100);
}

/** A row that isn't drawn stays as high as it was. */
const KEEPS_HEIGHT = { containIntrinsicHeight: 'auto 0px' } as ViewStyle;

/**
 * Rows are drawn a page ahead. In a list that was covered while the window was resized they get other heights by that,
 * and browsers can't hold the list in place if it happens at its topmost row.
 */
const AHEAD = { scrollMargin: '100%' };

const rows = new Set<HTMLElement>();

const sight = new IntersectionObserver((changes) => {
  for (const { isIntersecting, target } of changes) {
    // in a covered list nothing is seen
    if (isIntersecting || target.checkVisibility?.()) {
      (target as HTMLElement).style.contentVisibility = isIntersecting ? '' : 'auto';
    }
  }
}, AHEAD);

let width = window.innerWidth;

/**
 * In a window of another width all rows are drawn for a moment, to get their new heights while the browser holds the list
 * in place. Firefox would give them those once the list is covered, and it would move.
 */
window.addEventListener('resize', () => {
  if (window.innerWidth === width) return;
  width = window.innerWidth;
  for (const row of rows) {
    if (!row.checkVisibility?.()) continue;
    row.style.contentVisibility = '';
    sight.unobserve(row);
    sight.observe(row);
  }
});
