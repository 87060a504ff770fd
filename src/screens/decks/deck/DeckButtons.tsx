/*
 * Renders the Edit button and, when a handler for it is given, an Upgrade button beside it, both
 * in cells of equal width. The small line on the Edit button is worked out by editDetail, which
 * prefers unspent experience and falls back to the card counts.
 */
import { StyleSheet, View } from 'react-native';
import { unspentXp } from '@/components/decks/xpStrings';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { s } from '@/ui/style/space';

interface DeckButtonsProps {
  parsedDeck: ParsedDeck;
  onEdit: () => void;
  /** Absent where a guide upgrades the deck. */
  onUpgrade?: () => void;
}

/** The two ways to change a deck that is being viewed. */
export const DeckButtons = ({ parsedDeck, onEdit, onUpgrade }: DeckButtonsProps) => (
  <View style={styles.row}>
    <View style={styles.cell}>
      <DeckButton icon="edit" title={translate`Edit`} detail={editDetail(parsedDeck)} onPress={onEdit} />
    </View>
    {onUpgrade ? (
      <View style={styles.cell}>
        <DeckButton
          icon="upgrade"
          color="gold"
          title={translate`Upgrade`}
          detail={translate`Add scenario XP`}
          onPress={onUpgrade}
        />
      </View>
    ) : null}
  </View>
);

/** What is left to spend, or else how many cards there are. */
function editDetail(deck: ParsedDeck): string {
  // A deck without a previous version counts as 0 here even if experience is available, so it gets
  // the card counts.
  const unspent = deck.availableExperience > 0 && deck.deck?.previousDeckId ? unspentXp(deck) : 0;
  if (unspent > 0) {
    return translatePlural(pluralMessageId`${unspent} XP unspent`, `${unspent} XP unspent`, unspent);
  }
  const { normalCardCount: normalCards, totalCardCount } = deck;
  // Each number needs its own plural form, so the finished first part goes into the second
  // message: 1 and 3 give "1 card · 3 total".
  const normalCardCount = translatePlural(pluralMessageId`${normalCards} card`, `${normalCards} cards`, normalCards);
  return translatePlural(
    pluralMessageId`${normalCardCount} · ${totalCardCount} total`,
    `${normalCardCount} · ${totalCardCount} total`,
    totalCardCount,
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: s }, cell: { flex: 1, flexDirection: 'row' } });
