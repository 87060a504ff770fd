/*
 * Draws five coloured cards fanned out like a hand, above a text that tells how to create a deck.
 * The cards lie on the same spot and differ only in colour, icon and rotation; the fan comes from
 * turning them around a point below their lower edge.
 */
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { FactionIcon } from '@/ui/icons/FactionIcon';
import { EmptyListText } from '@/ui/lists/EmptyListText';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m, s } from '@/ui/style/space';

/**
 * The order runs from left to right, and later cards lie over earlier ones. The rotation is (i -
 * 2) * 13 degrees, so the five stand at -26, -13, 0, 13 and 26. Another number of cards would need
 * another middle than 2.
 */
const CLASSES = ['guardian', 'seeker', 'rogue', 'mystic', 'survivor'] as const;

/** What a new user sees first: a hand of one card of each class, and how to start. */
export function NoDecks() {
  const { colors, shadow } = useStyle();
  return (
    <View style={styles.page}>
      <View style={styles.hand}>
        {CLASSES.map((faction, i) => (
          <View
            key={faction}
            style={[
              styles.card,
              shadow.medium,
              { backgroundColor: colors.faction[faction].background, borderColor: colors.background },
              { transform: [{ rotate: `${(i - 2) * 13}deg` }] },
            ]}
          >
            <FactionIcon faction={faction} size={24} defaultColor="#FFFFFF" />
          </View>
        ))}
      </View>
      <EmptyListText text={translate`No decks yet.\n\nUse the + button to create a new one.`} />
    </View>
  );
}

/**
 * Cards placed absolutely give their parent no height, so the hand takes its height from this one
 * plus some room. The left edge is 130 - 72 / 2 = 94, which centres a card in the 260 of the hand.
 */
const CARD = { width: 72, height: 104 };

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: s, paddingTop: l, paddingHorizontal: m, paddingBottom: m },
  hand: { width: 260, height: CARD.height + l + m },
  card: {
    ...CARD,
    position: 'absolute',
    top: s,
    left: 130 - CARD.width / 2,
    padding: 6,
    borderWidth: 2,
    borderRadius: 8,
    transformOrigin: '50% 190%',
  },
});
