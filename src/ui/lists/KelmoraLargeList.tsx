import { type ReactElement, type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import {
  FlatList,
  Keyboard,
  type LayoutChangeEvent,
  RefreshControl,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { platform } from '@/platform/platform';
import { searchBoxHeight } from '@/ui/metrics';
import type { OnScroll } from '@/ui/search/CollapsibleSearchBox';
import { KelmoraLoadingSpinner } from '@/ui/spinner/KelmoraLoadingSpinner';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { ListRow } from './ListRow';
import { type ListEntry, layOut } from './layOut';

interface KelmoraLargeListProps<T> {
  data: readonly T[];
  /** Rows are reused for other items of the list: give what it returns a key when the row keeps a state of its own. */
  renderItem: (item: T) => ReactElement | null;
  /** The exact height of a row; with it the list never measures rows. */
  heightForItem?: (item: T) => number;
  /** For tall rows: the list begins with as many as can be seen, and draws the others right after. */
  leastRowHeight?: number;
  renderHeader?: () => ReactNode;
  renderFooter?: ReactElement | (() => ReactElement | null);
  refreshing: boolean;
  /** The user pulled the list down. */
  onRefresh?: () => void;
  /** The end of the list came near. */
  onLoading?: () => void;
  onScroll?: OnScroll;
  /** No search box lies over the top of the list. */
  noSearch?: boolean;
}

/** Quick refreshes show for at least this long. */
const SHORTEST_REFRESH = 500;
const NOTHING = () => null;
/** Browsers also tell of scrolling when other rows come: whoever types a search term would lose the cursor. */
const DISMISS_KEYBOARD =
  platform === 'web' ? { onTouchMove: () => Keyboard.dismiss() } : { keyboardDismissMode: 'on-drag' as const };

/** How many times its own height a list draws. Browsers take long over a screen with many elements, and scroll steadily. */
const WINDOW = platform === 'web' ? 7 : 21;

/** The one list for anything long. */
export function KelmoraLargeList<T>(props: KelmoraLargeListProps<T>) {
  const { data, renderItem, heightForItem, renderHeader, renderFooter, onLoading, onScroll, noSearch } = props;
  const { colors, fontScale } = useStyle();
  const { height } = useWindowDimensions();
  const [pulled, refresh] = usePulled(props.onRefresh);
  const searchHeight = noSearch ? 0 : searchBoxHeight(fontScale);
  const entries = useMemo(() => layOut(data, heightForItem), [data, heightForItem]);
  const firstRows = rowsWithin(height - searchHeight, entries, props.leastRowHeight);

  const renderEntry = useCallback(({ item }: { item: ListEntry<T> }) => renderItem(item.item), [renderItem]);

  // Rows are placed below the header.
  const headerHeight = useRef(searchHeight);
  const getItemLayout = useCallback((all: ArrayLike<ListEntry<T>> | null | undefined, index: number) => {
    const layout = all?.[index]?.layout;
    return layout ? { ...layout, offset: layout.offset + headerHeight.current } : { index, offset: 0, length: 0 };
  }, []);
  // The list draws all its rows again when one of its properties is another object.
  const header = useMemo(
    () => (
      <View
        onLayout={(event: LayoutChangeEvent) => {
          headerHeight.current = event.nativeEvent.layout.height;
        }}
      >
        {noSearch ? null : (
          <View style={{ height: searchHeight }}>
            {/* Only there can the list be pulled out from under the search box. */}
            {isIOS ? <KelmoraLoadingSpinner autoPlay loop /> : null}
          </View>
        )}
        {renderHeader?.()}
      </View>
    ),
    [noSearch, searchHeight, renderHeader],
  );
  const contentStyle = useMemo(() => ({ minHeight: height }), [height]);
  return (
    <FlatList
      data={entries}
      renderItem={renderEntry}
      CellRendererComponent={ListRow}
      keyExtractor={byPlace}
      getItemLayout={heightForItem ? getItemLayout : undefined}
      ListHeaderComponent={header}
      ListFooterComponent={renderFooter ?? NOTHING}
      refreshControl={
        // browsers can't pull
        platform === 'web' ? undefined : (
          <RefreshControl
            refreshing={props.refreshing || pulled}
            onRefresh={refresh}
            tintColor={colors.background}
            progressViewOffset={searchHeight}
          />
        )
      }
      onEndReached={onLoading}
      onEndReachedThreshold={0.5}
      onScroll={onScroll}
      scrollEventThrottle={16}
      initialNumToRender={firstRows}
      windowSize={WINDOW}
      maxToRenderPerBatch={40}
      updateCellsBatchingPeriod={10}
      removeClippedSubviews
      keyboardShouldPersistTaps="always"
      {...DISMISS_KEYBOARD}
      scrollsToTop
      contentContainerStyle={contentStyle}
      style={styles.list}
    />
  );
}

/** The rows that a list begins with, and always keeps. */
function rowsWithin(height: number, entries: readonly ListEntry<unknown>[], leastRowHeight: number | undefined) {
  if (leastRowHeight) return Math.ceil(height / leastRowHeight);
  const beyond = entries.findIndex(({ layout }) => !!layout && layout.offset > height);
  return beyond > 0 ? beyond : 20;
}

const byPlace = (_: unknown, index: number) => `${index}`;

function usePulled(onRefresh: (() => void) | undefined): [pulled: boolean, refresh: () => void] {
  const [pulled, setPulled] = useState(false);
  useEffect(() => {
    if (!pulled) return;
    const timer = setTimeout(() => setPulled(false), SHORTEST_REFRESH);
    return () => clearTimeout(timer);
  }, [pulled]);
  return [
    pulled,
    () => {
      setPulled(true);
      onRefresh?.();
    },
  ];
}

const styles = StyleSheet.create({ list: { flex: 1 } });
