/*
 * Shows a square cut from a card's scan, or a symbol on a coloured ground when the card has no
 * image. The scan is placed larger than the window and shifted, and the window clips what sticks
 * out. The placeholder lies under the scan in the same window. A tap opens the whole picture only
 * if there is both an image and a componentId.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { factionColors } from '@/components/cardList/factionLook';
import { backImageUri, hasImage, imageUri } from '@/components/factions/cardImages';
import { showCardImage } from '@/components/openers/cards';
import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { Pressable } from '@/ui/touch/Pressable';

interface PlayerCardImageProps {
  /** With it a tap opens the whole picture. */
  componentId?: ComponentId;
  card: Card;
}

/**
 * Side of the square window. The crops below are measured against it, so a change here shifts what
 * they show.
 */
const SIDE = 90;
const SYMBOL_SIZE = 55;

interface Crop {
  top: number;
  left: number;
  width: number;
  height: number;
}

/** Where the scan lies behind the window, so that its artwork shows. */
const PLAYER_CARD: Crop = { top: -25, left: -25, width: 156.2, height: 217.8 };
/**
 * Offsets are negative because the scan is pulled up and to the left. For an enemy the window
 * shows the part from 35 to 125 across and from 160 to 250 down, out of 184.6 by 257.4. Types
 * without an entry use PLAYER_CARD.
 */
const CROPS = new Map<string, Crop>([
  ['treachery', { top: 0, left: -30, width: 156.2, height: 217.8 }],
  ['enemy', { top: -160, left: -35, width: 184.6, height: 257.4 }],
  ['location', { top: -35, left: -40, width: 198.8, height: 277.2 }],
  ['investigator', { top: -40, left: -15, width: 230, height: 190 }],
  ['agenda', { top: -35, left: 0, width: 224.1, height: 183.6 }],
  ['act', { top: -25, left: -136, width: 224.1, height: 183.6 }],
]);

/** A square piece of the card's artwork, or the symbol of its class or encounter set. */
export function PlayerCardImage({ componentId, card }: PlayerCardImageProps) {
  const { colors } = useStyle();
  // Returns before the componentId is looked at, so a card without an image is never a button.
  if (!hasImage(card)) {
    return (
      <View style={styles.window}>
        <ImagePlaceholder card={card} />
      </View>
    );
  }
  if (!componentId) return <ImageContent card={card} />;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={card.name}
      onPress={() => showCardImage(componentId, card, colors)}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <ImageContent card={card} />
    </Pressable>
  );
}

/**
 * The recyclingKey changes with the address, so a view that a list reuses for another card drops
 * the old picture instead of showing it until the new one loads.
 */
function ImageContent({ card }: { card: Card }) {
  // For a double-sided location the back is shown, for other cards the front.
  const uri = card.type_code === 'location' && card.double_sided ? backImageUri(card) : imageUri(card);
  return (
    <View style={styles.window}>
      <ImagePlaceholder card={card} />
      <View style={[styles.picture, CROPS.get(card.type_code) ?? PLAYER_CARD]}>
        <Image accessibilityLabel="" source={uri} recyclingKey={uri} contentFit="contain" style={styles.fill} />
      </View>
    </View>
  );
}

/** Beneath the picture, so that it also shows while that loads or when it can't be had. */
function ImagePlaceholder({ card }: { card: Card }) {
  const { colors } = useStyle();
  const { encounter_code, subtype_code, faction2_code } = card;
  // An encounter code outranks a subtype, and a subtype outranks the class: a weakness with an
  // encounter code gets the grey ground and its encounter symbol. Without either, a card of two
  // classes shows the elder sign on its faction's background.
  let ground = subtype_code ? colors.faction.neutral.background : factionColors(card, colors).background;
  let symbol = faction2_code ? 'elder_sign' : factionCode(card);
  if (encounter_code) ground = '#444';
  else if (subtype_code) symbol = 'weakness';
  return (
    <View style={[styles.placeholder, { backgroundColor: ground }]}>
      {encounter_code ? (
        <EncounterIcon encounter_code={encounter_code} size={SYMBOL_SIZE} color="#FFFFFF" />
      ) : (
        <KelmoraIcon name={symbol} size={SYMBOL_SIZE} color="#FFFFFF" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { width: SIDE, height: SIDE, borderRadius: 6, overflow: 'hidden' },
  placeholder: { ...StyleSheet.absoluteFill, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute' },
  fill: { width: '100%', height: '100%' },
  pressed: { opacity: 0.5 },
});
