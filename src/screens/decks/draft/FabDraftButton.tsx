/*
 * Floats the draw button over the bottom right corner, with a spinner in place of the icon while
 * loading. Loading doesn't block a press, so the handler has to cope with one; the draw function
 * of useDraftHands returns early while there is no pool.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { FloatingButton } from '@/ui/buttons/FloatingButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';

interface FabDraftButtonProps {
  onPress: () => void;
  loading: boolean;
  /** There is a hand to take a card from already. */
  secondaryAction: boolean;
}

/** Draws a hand, or another one. */
export function FabDraftButton({ onPress, loading, secondaryAction }: FabDraftButtonProps) {
  const { colors } = useStyle();
  // Used for the spinner as well as the icon. It follows the same flag as the button's fill, so
  // the two colours have to be changed as a pair.
  const tint = secondaryAction ? colors.L30 : COLORS.white;
  return (
    <View style={styles.corner}>
      <FloatingButton
        color={secondaryAction ? colors.D10 : colors.warn}
        accessibilityLabel={translate`Draw`}
        onPress={onPress}
      >
        {loading ? (
          <ActivityIndicator size="small" color={tint} aria-hidden />
        ) : (
          <AppIcon name="draft" size={32} color={tint} />
        )}
      </FloatingButton>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: s + xs, bottom: s + xs },
});
