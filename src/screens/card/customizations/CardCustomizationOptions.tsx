/*
 * Draws the customization options of a card as a block in its faction's color, one line for each
 * option. With a deck the header adds the experience that the choices cost. In view mode a deck
 * also gets a footer button that switches between the selected options and all of them; that
 * switch is the only choice kept here. Everything else the lines need is passed through from the
 * caller.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { xpString } from '@/components/decks/xpStrings';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { RoundedFactionHeader } from '@/components/factions/RoundedFactionHeader';
import { RoundedFooterButton } from '@/components/factions/RoundedFooterButton';
import { translate } from '@/content/i18n/translate';
import { customizationXp } from '@/deck/customizations';
import { factionCode } from '@/model/cardAccessors';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { useOwnWidth } from '@/ui/style/useOwnWidth';
import { CustomizationLine, type CustomizationLineProps } from './CustomizationLine';

/**
 * The three omitted props differ by line or come from the state here, so callers can't set them.
 */
interface CardCustomizationProps extends Omit<CustomizationLineProps, 'option' | 'showAll' | 'last'> {
  width: number;
}

/** The options of a customizable card, with what a deck has spent and chosen. */
export function CardCustomizationOptions({ width, ...props }: CardCustomizationProps) {
  // The default is for the footer test below. The lines get the props as they came, so a mode that
  // was left out reaches them as undefined.
  const { card, deckId, mode = 'view', choices } = props;
  const { typography } = useStyle();
  const [showAll, setShowAll] = useState(false);
  // A card without options gives a block with a header and no lines.
  const options = card.customization_options ?? [];
  const [ownWidth, onLayout] = useOwnWidth(width);
  // The header needs a width in numbers, less the padding that styles.block puts on both sides.
  // With an own width of 400 and a padding of 8 that is 384. If the padding changes, this must
  // change too.
  const blockWidth = ownWidth - 2 * s;
  return (
    <View onLayout={onLayout} style={styles.block}>
      <RoundedFactionBlock
        faction={card.faction2_code ? 'dual' : factionCode(card)}
        noSpace
        header={
          <RoundedFactionHeader faction={factionCode(card)} dualFaction={!!card.faction2_code} width={blockWidth}>
            <Text
              accessibilityRole="header"
              aria-level={2}
              style={[typography.cardName, typography.white, styles.title]}
            >
              {translate`Customizations`}
            </Text>
            {deckId ? (
              <Text style={[typography.cardName, typography.white]}>{xpString(customizationXp(choices))}</Text>
            ) : null}
          </RoundedFactionHeader>
        }
        footer={
          deckId && mode === 'view' ? (
            <RoundedFooterButton
              icon={showAll ? 'hide' : 'show'}
              title={showAll ? translate`Show selected customizations` : translate`Show all customizations`}
              onPress={() => setShowAll(!showAll)}
            />
          ) : undefined
        }
      >
        {options.map((option, i) => (
          <CustomizationLine
            key={option.index}
            {...props}
            option={option}
            showAll={showAll}
            last={i === options.length - 1}
          />
        ))}
      </RoundedFactionBlock>
    </View>
  );
}

/**
 * The title takes the free width, which pushes the experience to the right end of the header.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: s, marginBottom: s },
  title: { flex: 1, marginLeft: s },
});
