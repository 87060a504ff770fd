import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { KelmoraSlimIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { GameTextBlock } from './GameTextBlock';

/** The change of the card's price that a taboo list makes; nothing when it makes none. */
export function tabooXpText(card: Pick<Card, 'extra_xp'>): string | undefined {
  if (!card.extra_xp) return undefined;
  return card.extra_xp > 0 ? translate`Additional XP: ${card.extra_xp}.` : translate`XP Discount: ${card.extra_xp}.`;
}

/** What the taboo list in force changes about the card. */
export function CardTabooTextBlock({ card }: { card: Card }) {
  const { colors, fontScale, typography } = useStyle();
  if (!card.taboo_set_id || card.taboo_placeholder) return null;
  const xp = tabooXpText(card);
  return (
    <GameTextBlock color={colors.taboo}>
      <View style={styles.title}>
        <KelmoraSlimIcon name="tablet" size={16 * fontScale} color={colors.taboo} />
        <Text style={typography.small}>{translate`Taboo List`}</Text>
      </View>
      {xp ? (
        <Text style={typography.small}>
          {(card.extra_xp ?? 0) > 0 ? translate`Chained - ` : translate`Unchained - `}
          {xp}
        </Text>
      ) : null}
      <TextChange card={card} />
    </GameTextBlock>
  );
}

function TextChange({ card }: { card: Card }) {
  const { typography } = useStyle();
  // the copies that a bonded card's partner brings are no part of the deck
  const forbidden = card.deck_limit === 0 && !card.bonded_from && !card.bonded_name;
  if (forbidden) return <Text style={typography.small}>{translate`Forbidden`}</Text>;
  if (!card.taboo_text_change) return null;
  return card.taboo_original_text || card.taboo_original_back_text ? (
    <Text style={typography.small}>{translate`Mutated`}</Text>
  ) : (
    <CardTextComponent text={card.taboo_text_change} />
  );
}

const styles = StyleSheet.create({ title: { flexDirection: 'row', alignItems: 'center', gap: xs } });
