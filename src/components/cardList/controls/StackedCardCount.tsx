/*
 * Draws a count as a pile of up to three overlapping cards in a box of fixed size. It keeps no
 * state: the count alone decides how many cards there are and how the front one looks.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';

interface StackedCardCountProps {
  count: number;
  showZeroCount?: boolean;
}

/** A number of copies on a small card, with further cards behind it when there are several. */
export function StackedCardCount({ count, showZeroCount }: StackedCardCountProps) {
  const { colors, shadow, typography } = useStyle();
  // Zero draws nothing unless asked for; then the card is flat, with light text.
  if (!count && !showZeroCount) return null;
  const shape = { backgroundColor: colors.L20, borderColor: colors.L10 };
  // Later siblings lie on top, so the rear cards come first: 1 copy gives one card, 2 give two, 3
  // or more give three.
  return (
    <View style={styles.box}>
      {count > 2 ? <View style={[styles.card, styles.third, shape, shadow.small]} /> : null}
      {count > 1 ? <View style={[styles.card, styles.second, shape, shadow.small]} /> : null}
      <View style={[styles.card, shape, count ? shadow.small : { backgroundColor: colors.background }]}>
        <Text
          numberOfLines={1}
          allowFontScaling={false}
          style={[typography.text, styles.count, count > 9 && styles.long, !count && typography.light]}
        >
          ×{count}
        </Text>
      </View>
    </View>
  );
}

/**
 * The box just holds the rearmost card: 4 + 32 is its height of 36, and 5 + 24 fits into its width
 * of 30.
 */
const styles = StyleSheet.create({
  box: { width: 30, height: 36 },
  card: {
    position: 'absolute',
    top: 0,
    right: 1,
    width: 24,
    height: 32,
    borderRadius: 4,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // the card has one size at every text scale
  count: { fontSize: 18, lineHeight: 22 },
  long: { fontSize: 14 },
  second: { top: 2, right: 3 },
  third: { top: 4, right: 5 },
});
