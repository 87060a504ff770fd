import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { factionCode, realCost } from '@/model/cardAccessors';
import { AppIcon } from '@/ui/icons/AppIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { costIconSize, iconSize } from '@/ui/metrics';
import { isAndroid } from '@/ui/style/device';
import { ownColors } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';
import { factionColors, factionIcon } from './factionLook';

interface CardCostIconProps {
  card: Card;
  /** White, for a coloured ground. */
  inverted?: boolean;
  /** The card is shown as the other side of a pair. */
  linked?: boolean;
}

/** The glyph of a card's level: "none" also for customizable cards, whose level grows with their upgrades. */
export const levelGlyph = ({ xp, customization_options }: Pick<Card, 'xp' | 'customization_options'>): string =>
  `level_${xp === undefined || (xp === 0 && customization_options?.length) ? 'none' : xp}`;

function label(card: Card, cost = ''): string {
  const level = card.xp ?? translate`None`;
  const { faction_name = '', encounter_name = '' } = card;
  switch (card.type_code) {
    case 'skill':
      return translate`Faction: ${faction_name}, Level: ${level}`;
    case 'asset':
    case 'event':
      return translate`Faction: ${faction_name}, Cost: ${cost}, Level: ${level}`;
    case 'investigator':
      return translate`Faction: ${faction_name}`;
    default:
      return translate`Encounter set: ${encounter_name}`;
  }
}

/** The badge of a card: its level around its cost, or around its class when it is a skill. */
export const CardCostIcon = memo(function CardCostIcon({ card, inverted, linked }: CardCostIconProps) {
  const { colors, fontScale } = useStyle();
  const side = costIconSize(fontScale);
  const size = iconSize(fontScale);
  const level = levelGlyph(card);
  const cost = realCost(card, linked);
  const ground = inverted ? 'white' : colors.background;
  const layer = [styles.layer, { width: side, lineHeight: side }];
  return (
    <NamedPicture label={label(card, cost)} style={[{ width: side, height: side }, !inverted && ownColors]}>
      {inverted ? null : <AppIcon name={`inverted_${level}`} size={size} color={colors.background} style={layer} />}
      <AppIcon
        name={inverted ? `inverted_${level}` : level}
        size={size}
        color={inverted ? 'white' : factionColors(card, colors).text}
        style={layer}
      />
      {card.type_code === 'skill' ? (
        <KelmoraIcon
          name={factionIcon(card)}
          size={size / 1.8}
          color={ground}
          style={[layer, { top: isAndroid || factionCode(card) === 'neutral' ? -3 : -5 }]}
        />
      ) : (
        <Text
          allowFontScaling={false}
          style={[layer, styles.number, { color: ground, fontSize: (size / 32) * ((card.cost ?? 0) >= 10 ? 14 : 18) }]}
        >
          {cost}
        </Text>
      )}
    </NamedPicture>
  );
});

const styles = StyleSheet.create({
  // a line as high as the badge centres its glyph without a box around it
  layer: { position: 'absolute', top: 0, left: 0, textAlign: 'center' },
  number: { top: -3, fontFamily: 'cost' },
});
