/*
 * Draws a spinner in a box of rowHeight(fontScale), the same height as a CardSearchResult, so that
 * the list doesn't jump when the card's row takes over.
 */
import { StyleSheet, View } from 'react-native';
import { rowHeight } from '@/ui/metrics';
import { KelmoraLoadingSpinner } from '@/ui/spinner/KelmoraLoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';

/** Stands in the place of a card's row until the card is there. */
export function LoadingCardSearchResult({ noBorder }: { noBorder?: boolean }) {
  const { borderStyle, fontScale } = useStyle();
  return (
    <View style={[styles.row, !noBorder && styles.border, borderStyle, { height: rowHeight(fontScale) }]}>
      <KelmoraLoadingSpinner autoPlay loop size="tiny" />
    </View>
  );
}

/**
 * Hiding the overflow keeps the spinner from being drawn over neighbouring rows.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  border: { borderBottomWidth: StyleSheet.hairlineWidth },
});
