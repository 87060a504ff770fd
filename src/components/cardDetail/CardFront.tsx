/*
 * Lays out the front of a card: type, stats, slots and picture side by side, with the rules text
 * either among them or below. CardFront decides the places, and FrontText holds the text with its
 * notices. Flavor can come from either of the two, so their conditions have to stay opposites.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { InvestigatorImage } from '@/components/factions/InvestigatorImage';
import { translate } from '@/content/i18n/translate';
import { type Card, CardStatusType } from '@/model/card';
import { AppIcon } from '@/ui/icons/AppIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import type { ComponentId } from '@/ui/navigation/screens';
import { isTablet, TINY_PHONE } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { CardFlavorTextComponent } from '@/ui/text/CardFlavorTextComponent';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { CardMetadata, CardStats } from './CardMetadata';
import { CardTabooTextBlock } from './CardTabooTextBlock';
import { GameTextBlock } from './GameTextBlock';
import { PlayerCardImage } from './PlayerCardImage';
import { SlotIcon, slotNames } from './SlotIcon';
import { isFlavorFirst } from './sides';

interface CardFrontProps {
  componentId?: ComponentId;
  /**
   * Must be a new object when its content changes: memo compares props by identity, and a card
   * altered in place would not be drawn again.
   */
  card: Card;
  simple: boolean;
  noImage: boolean;
}

/** All that stands on the front of a card, under its header. */
export const CardFront = memo(function CardFront({ componentId, card, simple, noImage }: CardFrontProps) {
  // FrontText shows flavor when neither part of this condition holds, so it appears exactly once.
  // Changing one test without the other would print it twice or lose it.
  const flavorFirst = simple || isFlavorFirst(card);
  // Built once and placed once: inside the main column on tablets, and under the columns at full
  // width on other devices, where the column would be narrow.
  const text = <FrontText card={card} simple={simple} />;
  return (
    <>
      <View style={styles.columns}>
        <View style={styles.main}>
          <CardMetadata card={card} />
          <CardStats card={card} />
          {card.flavor && flavorFirst ? <CardFlavorTextComponent text={card.flavor} /> : null}
          {isTablet ? text : null}
        </View>
        <Slots card={card} />
        {noImage ? null : <Picture componentId={componentId} card={card} />}
      </View>
      {isTablet ? null : text}
      {card.type_code === 'scenario' && card.back_text ? (
        <GameTextBlock>
          <CardTextComponent text={card.back_text} />
        </GameTextBlock>
      ) : null}
    </>
  );
});

function Slots({ card }: { card: Card }) {
  // The icons follow real_slot, while the label read aloud uses slot. Without any icon the whole
  // picture is left out, so no empty label remains.
  const slots = slotNames(card.real_slot);
  if (!slots.length) return null;
  return (
    <NamedPicture label={translate`Slot: ${card.slot ?? ''}`} style={styles.slots}>
      {slots.map((slot) => (
        <SlotIcon key={slot} slot={slot} />
      ))}
    </NamedPicture>
  );
}

function Picture({ componentId, card }: { componentId?: ComponentId; card: Card }) {
  // Stories and scenarios have no picture here, and investigators get their own kind with a border
  // and a link to the image. Every other type falls through to the player card image.
  switch (card.type_code) {
    case 'story':
    case 'scenario':
      return null;
    case 'investigator':
      return <InvestigatorImage card={card} componentId={componentId} imageLink border />;
    default:
      return <PlayerCardImage card={card} componentId={componentId} />;
  }
}

/**
 * Victory and vengeance are compared with undefined, so a value of 0 is still written. The preview
 * notice needs a deck limit above 0, which leaves out cards that can't be put in a deck anyway,
 * and it is dropped in simple mode.
 */
function FrontText({ card, simple }: { card: Card; simple: boolean }) {
  const { typography } = useStyle();
  const notice = [typography.small, typography.bold];
  return (
    <View style={styles.text}>
      {card.text ? (
        <GameTextBlock>
          <CardTextComponent text={card.text} />
        </GameTextBlock>
      ) : null}
      {card.victory === undefined ? null : <Text style={notice}>{translate`Victory: ${card.victory}.`}</Text>}
      {card.vengeance === undefined ? null : <Text style={notice}>{translate`Vengeance: ${card.vengeance}.`}</Text>}
      {card.flavor && !simple && !isFlavorFirst(card) ? <CardFlavorTextComponent text={card.flavor} /> : null}
      {!simple && card.status === CardStatusType.PREVIEW && (card.deck_limit ?? 0) > 0 ? <PreviewNotice /> : null}
      <CardTabooTextBlock card={card} />
    </View>
  );
}

function PreviewNotice() {
  const { colors, fontScale, typography } = useStyle();
  return (
    <GameTextBlock color={colors.D10}>
      <View style={styles.notice}>
        <AppIcon name="logo" size={16 * fontScale} color={colors.D10} />
        <Text style={[typography.small, styles.shrink]}>
          {translate`This card has not yet been released, and cannot be included in VodarozER decks at this time.`}
        </Text>
      </View>
    </GameTextBlock>
  );
}

/**
 * The shrink style lets the text of the notice wrap beside its icon instead of running out of the
 * row.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: TINY_PHONE ? xs : s },
  main: { flex: 1, gap: xs },
  slots: { justifyContent: 'flex-end', gap: xs },
  text: { gap: xs },
  notice: { flexDirection: 'row', gap: xs },
  shrink: { flexShrink: 1 },
});
