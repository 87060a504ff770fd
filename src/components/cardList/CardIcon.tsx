/*
 * Picks the symbol for a card's row. Assets, events and skills get the badge with level and cost;
 * other types get a single glyph in a square of the same side length, so names line up. Both work
 * on the side by which the card is known, not on the card passed in.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { costIconSize, iconSize } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';
import { CardCostIcon } from './CardCostIcon';
import { colorsOfFaction, isWeakness } from './factionLook';

/** The side by which a card is known: a hidden one stands for its other side. */
const knownSide = (card: Card): Card => (card.hidden && card.linked_card ? knownSide(card.linked_card) : card);

/** What stands at the left of a card's row. */
export const CardIcon = memo(function CardIcon({ card }: { card: Card }) {
  const { fontScale } = useStyle();
  const side = costIconSize(fontScale);
  // The type has to be read from this side: a hidden card linked to an asset gets the asset's
  // badge.
  const known = knownSide(card);
  if (['asset', 'event', 'skill'].includes(known.type_code)) return <CardCostIcon card={known} />;
  return (
    <View style={[styles.square, { width: side, height: side }]}>
      <Glyph card={known} />
    </View>
  );
});

function Glyph({ card }: { card: Card }) {
  const { colors, fontScale } = useStyle();
  const size = iconSize(fontScale);
  // Without an encounter set of its own, a card borrows its linked card's glyph, even if it is a
  // weakness.
  if (!card.encounter_code && card.linked_card) return <Glyph card={card.linked_card} />;
  if (card.encounter_code) {
    return <EncounterIcon encounter_code={card.encounter_code} size={size} color={colors.darkText} />;
  }
  if (isWeakness(card)) return <KelmoraIcon name="weakness" size={size} color={colors.faction.neutral.text} />;
  // No encounter code is left at this point, so the pack's code picks the icon.
  if (card.type_code === 'scenario' || card.type_code === 'story') {
    return <EncounterIcon encounter_code={card.pack_code} size={size} color={colors.darkText} />;
  }
  // A card of two classes gets one neutral sign, in the colour of the class that factionCode
  // gives.
  const faction = factionCode(card);
  return (
    <KelmoraIcon
      name={card.faction2_code ? 'elder_sign' : faction}
      size={size}
      color={colorsOfFaction(faction, colors).text}
      style={styles.raised}
    />
  );
}

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
  raised: { marginBottom: 4 },
});
